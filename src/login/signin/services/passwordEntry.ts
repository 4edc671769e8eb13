import type { Account } from './prefill';

/** What the person has typed, or the phone has kept. */
export interface PasswordEntry extends Account {
  /** The phone has kept the password, and nobody has changed it. */
  isKept: boolean;
  /** There may be letters of a kept password in it, so nobody may look at it. */
  isHidden?: boolean;
  /** Letters of a kept password that may still stand in the field, which takes a moment to follow. */
  rest?: string;
}

function countAlike(one: string, other: string): number {
  let count = 0;
  while (count < one.length && one[count] === other[count]) count += 1;
  return count;
}

const reversed = (text: string) => text.split('').reverse().join('');

/**
 * The field's new text. A kept password goes as a whole as soon as somebody changes it, and what was typed into it
 * remains. `entered` is what the phone says was put in, where it does.
 */
export function retype(now: PasswordEntry, text: string, entered?: string): PasswordEntry {
  const { name, password, isKept } = now;
  // Password managers also fill in what is there already.
  if (isKept && text === password) return now;
  const rest = isKept ? password : now.rest;
  if (!rest) {
    const isHidden = now.isHidden && text !== '' && text !== entered;
    return { name, password: text, isKept: false, isHidden };
  }
  const typed = isKept ? '' : password;
  const start = countAlike(rest, text);
  const end = countAlike(reversed(rest.slice(start)), reversed(text.slice(start)));
  const between = text.slice(start, text.length - end);
  // iPhones put the first letter in the place of a masked text, and password managers a whole new one.
  const hasFollowed = text.length <= typed.length + 1;
  // A key changes one letter of what stands there. More than that, or none, means that the field has followed by now.
  const grown = text.length - typed.length - rest.length;
  const isClean = !isKept && (Math.abs(grown) > 1 || (text === rest && !typed));
  const isNew = isClean || (start + end < rest.length && (hasFollowed || !typed.includes(between)));
  if (isNew || text === entered) {
    const isTyped = isClean || text.length > 1 ? hasFollowed : text === entered;
    return { name, password: text, isKept: false, isHidden: start + end > 0 && !isTyped };
  }
  const left = text.slice(0, start) + text.slice(text.length - end);
  return { name, password: between, isKept: false, rest: left };
}

/** A kept password belongs to its own account only. */
export function rename(now: PasswordEntry, name: string): PasswordEntry {
  if (!now.isKept) return { ...now, name };
  return name === now.name ? now : { name, password: '', isKept: false, rest: now.password };
}
