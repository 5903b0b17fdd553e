import { createDrawerNavigator, type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import { useEffect } from 'react';
import { View } from 'react-native';
import type { ScreenNavigation } from '../../base/screenBase';
import { followSignOuts } from '../../core/session';
import { finishSignIn } from '../../core/storage/pendingSignIn';
import { DrewerEx } from '../drawer/DrewerEx';
import { StackDashboard } from './StackDashboard';

const Drawer = createDrawerNavigator();

/** The menu lies beside the screen while it is closed; nobody should reach it there by keyboard or by ear. */
function Menu({ navigation }: DrawerContentComponentProps) {
  const isClosed = useDrawerStatus() === 'closed';
  return (
    <View
      aria-hidden={isClosed}
      importantForAccessibility={isClosed ? 'no-hide-descendants' : 'auto'}
      // For browsers: the Tab key passes it by.
      {...({ inert: isClosed } as object)}
      style={{ flex: 1 }}
    >
      <DrewerEx
        navigation={navigation as unknown as ScreenNavigation & { closeDrawer: () => void }}
        route={{ key: 'menu', name: 'menu' }}
      />
    </View>
  );
}

/** Everything behind the sign-in: the drawer's menu beside one stack of screens. */
export function UserRoutes() {
  useEffect(() => {
    void finishSignIn();
    return followSignOuts();
  }, []);

  return (
    <Drawer.Navigator
      screenOptions={{ headerShown: false, drawerType: 'slide', drawerStyle: { width: 300 } }}
      drawerContent={(props) => <Menu {...props} />}
    >
      <Drawer.Screen name="Dashboard" component={StackDashboard} />
    </Drawer.Navigator>
  );
}
