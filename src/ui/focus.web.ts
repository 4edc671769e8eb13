/*
 * Makes parts of a page inert and moves the browser's focus into a dialog and back.
 */
import type { FocusKeeping } from './focus.types';

const dom = (view: unknown) => view as HTMLElement | null;

export const setInert: FocusKeeping['setInert'] = (part, inert) => {
  const element = dom(part);
  if (element) element.inert = inert;
};

export const takeFocus: FocusKeeping['takeFocus'] = (view) => {
  const dialog = dom(view);
  const before = document.activeElement as HTMLElement | null;
  // An input inside that already has the focus keeps it, and closing then restores nothing.
  if (!dialog || dialog.contains(before)) return () => {};
  dialog.tabIndex = -1;
  dialog.style.outline = 'none';
  dialog.focus();
  // The page below is still inert while the dialog closes.
  return () => setTimeout(() => before?.focus());
};
