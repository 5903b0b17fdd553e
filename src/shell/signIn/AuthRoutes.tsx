/*
 * Builds the stack of screens for a person who isn't signed in. No initial route is named, so it
 * starts with the one listed first, the registration keys.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { UpdateRegistrationKeys } from '../keys/UpdateRegistrationKeys';
import { asScreen, stackOptions } from '../navigation';
import { Updatepassword } from '../password/Updatepassword';
import { Login } from './Login';

const Auth = createStackNavigator<Record<string, object | undefined>>();

const KeysScreen = asScreen(UpdateRegistrationKeys);
const LoginScreen = asScreen(Login);
/**
 * The same component is registered here as "UpdatePassword" and in the signed-in stack as
 * "Updatepassword", so navigation calls must use the spelling of their own stack.
 */
const PasswordScreen = asScreen(Updatepassword);

/** What a person sees while nobody is signed in. */
export function AuthRoutes() {
  return (
    <Auth.Navigator screenOptions={stackOptions}>
      <Auth.Screen name="UpdateRegistrationKeys" component={KeysScreen} />
      <Auth.Screen name="Login" component={LoginScreen} />
      <Auth.Screen name="UpdatePassword" component={PasswordScreen} />
    </Auth.Navigator>
  );
}
