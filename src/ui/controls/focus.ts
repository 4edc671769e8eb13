import type { FocusKeeping } from './focus.types';

// Only browsers need this. On phones `accessibilityViewIsModal` and `importantForAccessibility` do the same.
const keeping: FocusKeeping = { setInert: () => {}, takeFocus: () => () => {}, keepFocus: () => () => {} };

export const { setInert, takeFocus, keepFocus } = keeping;
