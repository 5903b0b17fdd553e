import { createDrawerNavigator, type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import { type ReactNode, type Ref, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenNavigation } from '../../base/screenBase';
import { useHeldFocus } from '../../core/hooks/useHeldFocus';
import { followSignOuts } from '../../core/session';
import { finishSignIn } from '../../core/storage/pendingSignIn';
import { DrewerEx } from '../drawer/DrewerEx';
import { StackDashboard } from './StackDashboard';

const Drawer = createDrawerNavigator();

/** The menu and the screen lie side by side: nobody should reach the one out of sight by keyboard or by ear. */
const Side = ({ ref, isAway, children }: { ref?: Ref<View>; isAway: boolean; children: ReactNode }) => (
  <View
    ref={ref}
    tabIndex={-1}
    aria-hidden={isAway}
    importantForAccessibility={isAway ? 'no-hide-descendants' : 'auto'}
    // For browsers: the Tab key passes it by.
    {...({ inert: isAway } as object)}
    style={styles.side}
  >
    {children}
  </View>
);

function Menu({ navigation }: DrawerContentComponentProps) {
  const isOpen = useDrawerStatus() === 'open';
  const menu = useRef<View>(null);
  useHeldFocus(isOpen, menu);
  return (
    <Side ref={menu} isAway={!isOpen}>
      <DrewerEx
        navigation={navigation as unknown as ScreenNavigation & { closeDrawer: () => void }}
        route={{ key: 'menu', name: 'menu' }}
      />
    </Side>
  );
}

const Screens = () => (
  <Side isAway={useDrawerStatus() === 'open'}>
    <StackDashboard />
  </Side>
);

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
      <Drawer.Screen name="Dashboard" component={Screens} />
    </Drawer.Navigator>
  );
}

const styles = StyleSheet.create({ side: { flex: 1, ...({ outlineStyle: 'none' } as object) } });
