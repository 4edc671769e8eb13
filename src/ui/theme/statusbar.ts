import { StatusBar } from 'react-native';

let homeIsLight = false;

export const setStatusBarDark = (): void => StatusBar.setBarStyle('dark-content', true);
export const setStatusBarLight = (): void => StatusBar.setBarStyle('light-content', true);

/** The home page's own style, kept for the moment when the page comes back on show. */
export function setHomeStatusBarLight(): void {
  homeIsLight = true;
}

export function setHomeStatusBarDark(): void {
  homeIsLight = false;
}

export const isHomeStatusBarStyleLight = (): boolean => homeIsLight;
