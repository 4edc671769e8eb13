/**
 * In a browser, the page's origin is the gateway unless one is configured.
 */
export const ownOrigin: string = globalThis.location.origin;
