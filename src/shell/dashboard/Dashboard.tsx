import type { ScreenProps } from '../../base/screenBase';
import { useFirebaseNotificationListener } from '../../core/push/useFirebaseNotificationListener';
import { DashboardClass } from './DashboardClass';

/** Push messages are set up when the dashboard first opens: then it is known for whom. */
export function Dashboard(props: ScreenProps) {
  useFirebaseNotificationListener();
  return <DashboardClass {...props} />;
}
