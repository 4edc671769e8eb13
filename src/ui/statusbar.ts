import { Platform, StatusBar } from 'react-native';
import { vars } from './theme';

let homeIsLight = false;

function set(style: 'light-content' | 'dark-content', background: string): void {
  StatusBar.setBarStyle(style, true);
  if (Platform.OS === 'android') StatusBar.setBackgroundColor(background, true);
}

export const setStatusBarDark = (): void => set('dark-content', 'white');
export const setStatusBarLight = (): void => set('light-content', vars.$G_navigationBar_homeColor333);

/** The home page's own style, kept for the moment when the page comes back on show. */
export function setHomeStatusBarLight(): void {
  homeIsLight = true;
}

export function setHomeStatusBarDark(): void {
  homeIsLight = false;
}

export const isHomeStatusBarStyleLight = (): boolean => homeIsLight;
