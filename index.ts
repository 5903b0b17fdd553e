import NetInfo from '@react-native-community/netinfo';
import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { ignoreSecondTaps } from './src/core/device/secondTaps';
import { pressBySpace } from './src/core/device/spaceKey';
import { forgetBrokenSignIns, isSignInWindow } from './src/core/identity';
import { App } from './src/shell/App';

// Screens hand callbacks to the screens they open; nothing stores the navigation's state.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

if (!isSignInWindow()) {
  // It would ask an address of another company again and again, for an answer that nobody uses.
  NetInfo.configure({ reachabilityShouldRun: () => false });
  forgetBrokenSignIns();
  ignoreSecondTaps();
  pressBySpace();
  registerRootComponent(App);
}
