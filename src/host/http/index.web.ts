import { createTransport } from './transport';

export const { fetchRequest, AbortRequest } = createTransport((url, init) =>
  // The session travels in a header of its own, and an answer kept from before is no answer.
  fetch(url, { ...init, credentials: 'omit', cache: 'no-store' }),
);
