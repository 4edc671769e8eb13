import type { FocusKeeping } from './focus.types';

// Phones learn the same from properties of the views.
const keeping: FocusKeeping = { setInert: () => {}, takeFocus: () => () => {}, keepFocus: () => () => {} };

export const { setInert, takeFocus, keepFocus } = keeping;
