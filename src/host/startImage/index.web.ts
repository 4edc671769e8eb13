import type { StartImageHost } from './types';

const keyOf = (name: string) => `zarn.${name}`;

/** The browser keeps pictures by itself, so their addresses will do. */
export const saveStartImage: StartImageHost['saveStartImage'] = async (name, url) =>
  localStorage.setItem(keyOf(name), url);
export const removeStartImage: StartImageHost['removeStartImage'] = (name) =>
  localStorage.removeItem(keyOf(name));
export const startImage: StartImageHost['startImage'] = (name) => localStorage.getItem(keyOf(name)) ?? '';
