import { createHandOff } from './handOff';
import { fetchRequest } from './http';
import type { TokenHost } from './token.types';

/** Tests open no pages, so no cookies are kept. */
export const { doToken } = createHandOff(fetchRequest) satisfies TokenHost;
