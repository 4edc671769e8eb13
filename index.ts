import registerRootComponent from 'expo/src/launch/registerRootComponent';
import { AppRegistry } from 'react-native';
import { RootApp } from '@/app/RootApp';

// Only the app's own logs record anything in a release.
if (!__DEV__) {
  for (const level of ['info', 'log', 'warn', 'debug', 'error'] as const) console[level] = () => {};
}

AppRegistry.registerComponent('PXLB', () => RootApp);
// The development app asks for "main" instead; the browser starts here.
registerRootComponent(RootApp);
