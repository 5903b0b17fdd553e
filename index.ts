import { registerRootComponent } from 'expo';
import { isSignInWindow } from './src/core/identity';
import { App } from './src/shell/App';

if (!isSignInWindow()) registerRootComponent(App);
