import { type HeaderAction, ScreenHeader } from '../../../core/ui';
import { dayText } from './answers';

interface Props {
  title: string;
  /** Several people can have a report of the same incident: the header tells whose it is. */
  report: { firstName?: string; lastName?: string; incidentDate?: string };
  right?: HeaderAction | false;
  onBack: () => void;
}

export function ReportHeader({ title, report, right, onBack }: Props) {
  const { firstName, lastName, incidentDate } = report;
  const about = [[firstName, lastName].filter(Boolean).join(' '), dayText(incidentDate)].filter(Boolean).join(', ');
  return <ScreenHeader left="back" onLeft={onBack} title={title} subtitle={about} right={right || undefined} />;
}
