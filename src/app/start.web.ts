import type { ComponentType } from 'react';
import { flushSync } from 'react-dom';
import { AppRegistry } from 'react-native';

// Refreshes the page on save.
if (__DEV__) require('expo');

export function start(Root: ComponentType): void {
  AppRegistry.registerComponent('PXLB', () => Root);
  // In one go: nothing else is there to be shown meanwhile.
  flushSync(() => AppRegistry.runApplication('PXLB', { rootTag: document.getElementById('root') }));
}
