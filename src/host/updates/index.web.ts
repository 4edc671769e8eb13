import type { UpdatesHost } from './types';

/** A browser gets the newest scripts with every start. */
export const checkForUpdate: UpdatesHost['checkForUpdate'] = async () => false;

export const downloadUpdate: UpdatesHost['downloadUpdate'] = async () => {};

export const installNow: UpdatesHost['installNow'] = async () => location.reload();
