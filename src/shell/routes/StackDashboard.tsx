import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentProps, ComponentType } from 'react';
import { featureRoutes } from '../../core/navigation/routeNames';
import { Dashboard } from '../dashboard/Dashboard';
import { asScreen, stackOptions } from '../navigation';
import { Updatepassword } from '../password/Updatepassword';
import { Settings } from '../settings/Settings';
import { lazyScreen } from './lazyScreen';
import { NotYetScreen } from './NotYetScreen';
import { recordOfRoute } from './recordOfRoute';
import { featureScreens } from './routeTable';

const Main = createStackNavigator<Record<string, object | undefined>>();

const DashboardScreen = asScreen(Dashboard);
const SettingsScreen = asScreen(Settings);
const PasswordScreen = asScreen(Updatepassword);

const notYet = (feature: string) =>
  function NotYet({ navigation }: Pick<ComponentProps<typeof NotYetScreen>, 'navigation'>) {
    return <NotYetScreen feature={feature} navigation={navigation} />;
  };

const screens: [string, ComponentType<object>][] = Object.entries(featureRoutes).flatMap(([feature, names]) => {
  const missing = notYet(feature);
  return names.map((name): [string, ComponentType<object>] => {
    const load = featureScreens[name];
    return [name, asScreen(load ? lazyScreen(load) : missing)];
  });
});

export function StackDashboard() {
  return (
    <Main.Navigator initialRouteName="DashboardScreen" screenOptions={stackOptions}>
      <Main.Screen name="DashboardScreen" component={DashboardScreen} />
      <Main.Screen name="settings" component={SettingsScreen} />
      <Main.Screen name="Updatepassword" component={PasswordScreen} />
      {screens.map(([name, component]) => (
        <Main.Screen key={name} name={name} component={component} getId={recordOfRoute} />
      ))}
    </Main.Navigator>
  );
}
