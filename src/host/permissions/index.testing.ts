/*
 * Permissions for tests, held in memory: each is granted unless the shared `granting` object lists
 * it, and visits to the settings are only counted.
 */
import type { Permission, PermissionsHost } from './types';

/** `silent` ones never answer. */
export const granting = { refused: [] as Permission[], silent: [] as Permission[], settingsOpened: 0 };

export const permissions: PermissionsHost['permissions'] = ['location', 'camera', 'notifications'];

/**
 * `silent` is looked at first, so it wins over `refused`.
 */
export const hasPermission: PermissionsHost['hasPermission'] = async (permission) =>
  granting.silent.includes(permission) ? new Promise(() => {}) : !granting.refused.includes(permission);

export const gotoSelfSetting: PermissionsHost['gotoSelfSetting'] = async () => {
  granting.settingsOpened += 1;
  return true;
};
