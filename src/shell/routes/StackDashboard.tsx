/*
 * Builds the one stack of signed-in screens. Dashboard, settings and password are imported
 * directly, while the features' screens are listed from the route names and wrapped to load later.
 * Each screen sits in an Entry, which passes on whether it is in front.
 */
import { useIsFocused } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { useHeldFocus } from '../../core/hooks/useHeldFocus';
import { useScreenReadOut } from '../../core/hooks/useReadOut';
import type { FeatureScreens } from '../../core/navigation/featureScreens';
import { featureRoutes } from '../../core/navigation/routeNames';
import { Dashboard } from '../dashboard/Dashboard';
import { asScreen, stackOptions } from '../navigation';
import { Updatepassword } from '../password/Updatepassword';
import { Settings } from '../settings/Settings';
import { lazyScreen } from './lazyScreen';
import { recordOfRoute } from './recordOfRoute';
import { features } from './routeTable';

const Main = createStackNavigator<Record<string, object | undefined>>();

/**
 * Wrapped once, when the module is read: wrapping while drawing would give the navigator a new
 * component type each time, and the screen would lose its state.
 */
const DashboardScreen = asScreen(Dashboard);
const SettingsScreen = asScreen(Settings);
const PasswordScreen = asScreen(Updatepassword);

/**
 * Flattens the names of each feature into pairs of name and component. Screens of one feature
 * share its load function, which is called only inside the callback given to lazyScreen.
 */
const screens = Object.entries(featureRoutes).flatMap(([feature, names]) => {
  const load: () => Promise<FeatureScreens> = features[feature as keyof typeof featureRoutes];
  // The `!` rests on the route table, whose type demands a screen for each name of a feature.
  return names.map((name) => [name, asScreen(lazyScreen(async () => (await load())[name]!))] as const);
});

/**
 * A covered screen stays mounted in the stack, so the hooks must be told when it loses the front.
 */
function Entry({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  useHeldFocus(!isFocused);
  useScreenReadOut(isFocused);
  return children;
}

/**
 * Feature routes get their getId from recordOfRoute, so opening another record adds an entry
 * instead of changing the params of the open one.
 */
export function StackDashboard() {
  return (
    <Main.Navigator
      initialRouteName="DashboardScreen"
      screenOptions={stackOptions}
      screenLayout={({ children }) => <Entry>{children}</Entry>}
    >
      <Main.Screen name="DashboardScreen" component={DashboardScreen} />
      <Main.Screen name="settings" component={SettingsScreen} />
      <Main.Screen name="Updatepassword" component={PasswordScreen} />
      {screens.map(([name, component]) => (
        <Main.Screen key={name} name={name} component={component} getId={recordOfRoute} />
      ))}
    </Main.Navigator>
  );
}
