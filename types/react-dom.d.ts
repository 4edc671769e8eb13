/** The one thing that the browser's start needs of it. */
declare module 'react-dom' {
  export function flushSync(work: () => void): void;
}
