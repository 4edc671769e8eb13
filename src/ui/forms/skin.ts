import { createContext, use } from 'react';

/** The older layout has a row's title beside its value, the newer one above it. */
export type Skin = 'older' | 'newer';

export const SkinContext = createContext<Skin>('older');

export const useSkin = (): Skin => use(SkinContext);
