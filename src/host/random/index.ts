/*
 * Hands the array to expo-crypto, imported as fill because the export has its name.
 */
import { getRandomValues as fill } from 'expo-crypto';
import type { RandomHost } from './types';

export const getRandomValues: RandomHost['getRandomValues'] = (array) => fill(array);
