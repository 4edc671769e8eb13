import type { CardHost } from './types';

/** What the card before the camera says. */
export const card = { lines: [] as string[] };

export const canReadCards: CardHost['canReadCards'] = true;
export const isCardSimulated: CardHost['isCardSimulated'] = true;
export const recognizeCard: CardHost['recognizeCard'] = async () => card.lines;
