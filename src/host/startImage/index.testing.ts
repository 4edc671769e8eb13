/*
 * Keeps each url in a map in place of a picture, so startImage returns exactly what was saved;
 * offline, saving rejects before the map changes.
 */
import type { StartImageHost } from './types';

/** The pictures by name, and whether new ones arrive. */
export const startImages = { kept: new Map<string, string>(), offline: false };

export const saveStartImage: StartImageHost['saveStartImage'] = async (name, url) => {
  if (startImages.offline) throw new Error('No network');
  startImages.kept.set(name, url);
};
export const removeStartImage: StartImageHost['removeStartImage'] = (name) =>
  void startImages.kept.delete(name);
export const startImage: StartImageHost['startImage'] = (name) => startImages.kept.get(name) ?? '';
