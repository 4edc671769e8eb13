import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** The phone asks for the app by the first name, the framework's development app by one of its own. */
export function start(Root: ComponentType): void {
  AppRegistry.registerComponent('PXLB', () => Root);
  registerRootComponent(Root);
}
