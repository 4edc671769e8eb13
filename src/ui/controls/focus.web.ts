import type { FocusKeeping } from './focus.types';

const dom = (view: unknown) => view as HTMLElement | null;
const focused = () => document.activeElement as HTMLElement | null;

export const setInert: FocusKeeping['setInert'] = (part, inert) => {
  const element = dom(part);
  if (element) element.inert = inert;
};

/** On a part as a whole, for the next key to lead to its first control. */
function focusPart(part: HTMLElement): void {
  part.tabIndex = -1;
  part.style.outline = 'none';
  // It may still be on its way in.
  part.focus({ preventScroll: true });
}

export const takeFocus: FocusKeeping['takeFocus'] = (view) => {
  const dialog = dom(view);
  const before = focused();
  if (!dialog || dialog.contains(before)) return () => {};
  focusPart(dialog);
  // The page below is still inert while the dialog closes.
  return () => setTimeout(() => before?.focus());
};

const places = new WeakMap<HTMLElement, HTMLElement>();

export const keepFocus: FocusKeeping['keepFocus'] = (view) => {
  const screen = dom(view);
  if (!screen) return () => {};
  if (!screen.contains(focused())) {
    const place = places.get(screen);
    if (place?.isConnected) place.focus({ preventScroll: true });
    else focusPart(screen);
  }
  return () => {
    const place = focused();
    if (place && place !== screen && screen.contains(place)) places.set(screen, place);
  };
};
