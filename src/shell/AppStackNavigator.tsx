/*
 * Sets up the root stack, which starts at Splash and holds the signed-in area beside the sign-in
 * screens. The container is tied to a shared navigationRef and to the link settings, so navigation
 * can also be driven from outside a screen.
 */
import { NavigationContainer, type Theme, DefaultTheme } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { navigationRef } from '../core/navigation/navigationRef';
import { colors } from '../core/ui/theme/tokens';
import { asScreen, stackOptions } from './navigation';
import { laterScreen } from './start/laterScreen';
import { startLinks, useBrowserBack } from './start/linking';
import { Splash } from './start/Splash';

/**
 * Routes are keyed by plain strings, so a misspelt route name is not caught by the type checker.
 */
const Root = createStackNavigator<Record<string, object | undefined>>();

/**
 * Wrapped once, outside the component. Wrapping during render would create a new component type
 * each time, and React would remount the screen and lose its state.
 */
const SplashScreen = asScreen(Splash);

const SignedInScreens = laterScreen('UserRoutes');
const SignInScreens = laterScreen('AuthRoutes');
const LoginScreen = laterScreen('Login');
const KeysScreen = laterScreen('UpdateRegistrationKeys');
const PasswordScreen = laterScreen('UpdatePassword');
const CodeScreen = laterScreen('MFAScreen');

/**
 * Spreads the default colours first, so just the background differs.
 */
const theme: Theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.background } };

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
        <Root.Screen name="UserRoutes" component={SignedInScreens} />
        <Root.Screen name="AuthRoutes" component={SignInScreens} />
        <Root.Screen name="Login" component={LoginScreen} />
        <Root.Screen name="UpdateRegistrationKeys" component={KeysScreen} />
        <Root.Screen name="UpdatePassword" component={PasswordScreen} />
        <Root.Screen name="MFAScreen" component={CodeScreen} />
      </Root.Navigator>
    </NavigationContainer>
  );
}
