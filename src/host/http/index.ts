import { createTransport } from './transport';

export const { fetchRequest, AbortRequest } = createTransport((url, init) =>
  fetch(url, {
    ...init,
    // Phones keep answers as browsers do, but know no `cache` option.
    headers: { ...init.headers, 'Cache-Control': 'no-cache, no-store' },
    // The session travels in a header of its own.
    credentials: 'omit',
  }),
);
