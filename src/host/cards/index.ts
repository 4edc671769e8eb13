import { requireOptionalNativeModule } from 'expo';
import type { CardHost } from './types';

/** Recognition kits are licensed per customer: a build that has one offers it as a native module of this name. */
const kit = requireOptionalNativeModule<Pick<CardHost, 'recognizeCard'>>('ZarnCardReader');

export const canReadCards: CardHost['canReadCards'] = kit !== null;
export const isCardSimulated: CardHost['isCardSimulated'] = false;
export const recognizeCard: CardHost['recognizeCard'] = async (...card) =>
  kit ? kit.recognizeCard(...card) : [];
