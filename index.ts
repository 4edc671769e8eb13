import { RootApp } from '@/app/RootApp';
import { start } from '@/app/start';
import { beginStartUp } from '@/login/services/startUp';

// Only the app's own logs record anything in a release.
if (!__DEV__) {
  for (const level of ['info', 'log', 'warn', 'debug', 'error'] as const) console[level] = () => {};
}

beginStartUp();
start(RootApp);
