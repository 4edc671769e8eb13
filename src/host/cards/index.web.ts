/*
 * Lets the sandbox supply a card's lines by the side that is wanted; the picture is ignored, and
 * no answer gives an empty list.
 */
import { askSandbox, canSimulate } from '@/host/shared/surroundings';
import type { CardHost } from './types';

export const canReadCards: CardHost['canReadCards'] = canSimulate;
export const isCardSimulated: CardHost['isCardSimulated'] = canSimulate;
export const recognizeCard: CardHost['recognizeCard'] = async (_, wanted) =>
  (await askSandbox<string[]>('readcard', { wanted })) ?? [];
