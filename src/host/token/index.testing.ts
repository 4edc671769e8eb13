import { fetchRequest } from '@/host/http';
import { createHandOff } from './handOff';
import type { TokenHost } from './types';

/** Tests open no pages, so no cookies are kept. */
export const { doToken } = createHandOff(fetchRequest) satisfies TokenHost;
