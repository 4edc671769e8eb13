import type { FocusKeeping } from './focus.types';

// Phones learn the same from properties of the views.
const keeping: FocusKeeping = { setInert: () => {}, takeFocus: () => () => {} };

export const { setInert, takeFocus } = keeping;
