import { registerRootComponent } from 'expo';
import { AppRegistry, Platform } from 'react-native';
import { RootApp } from '@/app/RootApp';
import { beginStartUp } from '@/login/services/startUp';

// Only the app's own logs record anything in a release.
if (!__DEV__) {
  for (const level of ['info', 'log', 'warn', 'debug', 'error'] as const) console[level] = () => {};
}

// The phone asks for the app by this name, Expo's development app and the browser by their own.
AppRegistry.registerComponent('PXLB', () => RootApp);
registerRootComponent(RootApp);
// Not earlier: with inline requires, the line above is what runs `expo`, which installs the loader for `import()`.
beginStartUp();

// Both conditions are constants to the bundler, which leaves the file out of every other build.
if (Platform.OS === 'web' && process.env.EXPO_PUBLIC_ZARN_E2E === '1') void import('@/app/e2eDriver');
