/**
 * Lets both scripts be imported without types; what they export is `any`.
 */
declare module 'tracking/build/tracking-min.js';
declare module 'tracking/build/data/face-min.js';
