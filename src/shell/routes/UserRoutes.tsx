import { createDrawerNavigator } from '@react-navigation/drawer';
import { useEffect } from 'react';
import type { ScreenNavigation } from '../../base/screenBase';
import { finishSignIn } from '../../core/storage/pendingSignIn';
import { DrewerEx } from '../drawer/DrewerEx';
import { StackDashboard } from './StackDashboard';

const Drawer = createDrawerNavigator();

/** Everything behind the sign-in: the drawer's menu beside one stack of screens. */
export function UserRoutes() {
  useEffect(() => {
    void finishSignIn();
  }, []);

  return (
    <Drawer.Navigator
      screenOptions={{ headerShown: false, drawerType: 'slide', drawerStyle: { width: 300 } }}
      drawerContent={({ navigation }) => (
        <DrewerEx
          navigation={navigation as unknown as ScreenNavigation & { closeDrawer: () => void }}
          route={{ key: 'menu', name: 'menu' }}
        />
      )}
    >
      <Drawer.Screen name="Dashboard" component={StackDashboard} />
    </Drawer.Navigator>
  );
}
