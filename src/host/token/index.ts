import { createTransport } from '@/host/http/transport';
import { createHandOff } from './handOff';
import type { TokenHost } from './types';

/** Phones and browsers alike keep cookies where their web pages find them. Nobody else is to get the login. */
const { fetchRequest } = createTransport((url, init) =>
  fetch(url, { ...init, credentials: 'include', cache: 'no-store', redirect: 'error' }),
);

export const { doToken } = createHandOff(fetchRequest) satisfies TokenHost;
