import type { SqlJsStatic } from 'sql.js';

/** What the stubbed libraries answer from. The test fills it in before it loads the app. */
export const device = {
  sqlite: undefined as SqlJsStatic | undefined,
  position: { longitude: 0, latitude: 0 },
};
