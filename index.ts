import { RootApp } from '@/app/RootApp';
import { start } from '@/app/start';

// Only the app's own logs record anything in a release.
if (!__DEV__) {
  for (const level of ['info', 'log', 'warn', 'debug', 'error'] as const) console[level] = () => {};
}

start(RootApp);
