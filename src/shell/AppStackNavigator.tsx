import { NavigationContainer, type Theme, DefaultTheme } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { navigationRef } from '../core/navigation/navigationRef';
import { colors } from '../core/ui';
import { UpdateRegistrationKeys } from './keys/UpdateRegistrationKeys';
import { asScreen, stackOptions } from './navigation';
import { Updatepassword } from './password/Updatepassword';
import { UserRoutes } from './routes/UserRoutes';
import { Login } from './signIn/Login';
import { MFAScreen } from './signIn/MFAScreen';
import { startLinks, useBrowserBack } from './start/linking';
import { Splash } from './start/Splash';

const Root = createStackNavigator<Record<string, object | undefined>>();
const Auth = createStackNavigator<Record<string, object | undefined>>();

const SplashScreen = asScreen(Splash);
const KeysScreen = asScreen(UpdateRegistrationKeys);
const LoginScreen = asScreen(Login);
const CodeScreen = asScreen(MFAScreen);
const PasswordScreen = asScreen(Updatepassword);

const theme: Theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.background } };

function AuthRoutes() {
  return (
    <Auth.Navigator screenOptions={stackOptions}>
      <Auth.Screen name="UpdateRegistrationKeys" component={KeysScreen} />
      <Auth.Screen name="Login" component={LoginScreen} />
      <Auth.Screen name="UpdatePassword" component={PasswordScreen} />
    </Auth.Navigator>
  );
}

/**
 * The sign-in screens stand here a second time: signing out replaces the whole stack by one of them, from wherever
 * the person is.
 */
export function AppStackNavigator() {
  useBrowserBack();
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      {...startLinks}
      documentTitle={{ formatter: () => 'Care' }}
      // The drawer's menu opens routes of the stack inside the drawer.
      navigationInChildEnabled
    >
      <Root.Navigator initialRouteName="Splash" screenOptions={stackOptions}>
        <Root.Screen name="Splash" component={SplashScreen} />
        <Root.Screen name="UserRoutes" component={UserRoutes} />
        <Root.Screen name="AuthRoutes" component={AuthRoutes} />
        <Root.Screen name="Login" component={LoginScreen} />
        <Root.Screen name="UpdateRegistrationKeys" component={KeysScreen} />
        <Root.Screen name="UpdatePassword" component={PasswordScreen} />
        <Root.Screen name="MFAScreen" component={CodeScreen} />
      </Root.Navigator>
    </NavigationContainer>
  );
}
