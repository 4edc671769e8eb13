import type { ComponentType } from 'react';
import { flushSync } from 'react-dom';
import { AppRegistry } from 'react-native';
import { loadScripts } from './scripts';

// The development server brings its own loader, with refreshing on save.
if (__DEV__) require('expo');
else Object.assign(globalThis, { __loadBundleAsync: loadScripts });

export function start(Root: ComponentType): void {
  AppRegistry.registerComponent('PXLB', () => Root);
  // In one go: nothing else is there to be shown meanwhile.
  flushSync(() => AppRegistry.runApplication('PXLB', { rootTag: document.getElementById('root') }));
}
