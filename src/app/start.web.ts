import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { loadScripts } from './scripts';

// The development server brings its own loader, with refreshing on save.
if (__DEV__) require('expo');
else Object.assign(globalThis, { __loadBundleAsync: loadScripts });

export function start(Root: ComponentType): void {
  AppRegistry.registerComponent('PXLB', () => Root);
  AppRegistry.runApplication('PXLB', { rootTag: document.getElementById('root') });
}
