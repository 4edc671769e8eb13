/** The address the app was loaded from; a phone has none. */
export const ownOrigin: string = '';
