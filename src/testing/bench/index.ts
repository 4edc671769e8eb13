/** For `*.bench.tsx` files: counts, which are the same on every machine. `npm run bench` finds them by name. */
export { countRenders } from './renders';
export { report } from './report';
export { countRequests, countRoundTrips } from './requests';
export { mostRowsMounted } from './rows';
