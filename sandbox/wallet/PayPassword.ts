/*
 * Deciphers and compares six-digit pay passwords and keeps the count that leads to a lock. The
 * lock is a moment compared with the clock, so it runs out without a timer.
 */
import { decrypt } from '../wire/ciphers';
import { Intruder } from '../wire/gate';

const TRIES = 5;
const LOCK_MS = 3 * 3600_000;

function digits(cipher: unknown): string {
  const password = decrypt(cipher) ?? '';
  if (!/^\d{6}$/.test(password)) throw new Intruder('A pay password is six digits, enciphered');
  return password;
}

/** Five wrong ones in a row lock it for three hours, or until it is reset. */
export class PayPassword {
  lockedUntil = 0;
  private wrong = 0;

  constructor(private value = '') {}

  get isSet(): boolean {
    return this.value !== '';
  }

  get isLocked(): boolean {
    return this.lockedUntil > Date.now();
  }

  set(cipher: unknown): void {
    this.value = digits(cipher);
    this.wrong = 0;
    this.lockedUntil = 0;
  }

  lock(): void {
    // Starting the count anew gives five tries again once the lock has run out.
    this.wrong = 0;
    this.lockedUntil = Date.now() + LOCK_MS;
  }

  check(cipher: unknown): 'right' | 'wrong' | 'locked' {
    // Comes first, so during a lock even the right password is answered with 'locked'.
    if (this.isLocked) return 'locked';
    if (digits(cipher) === this.value) {
      this.wrong = 0;
      return 'right';
    }
    // The first four misses return 'wrong'; the fifth locks and already answers 'locked'. A
    // malformed password throws before this and is not counted.
    if (++this.wrong < TRIES) return 'wrong';
    this.lock();
    return 'locked';
  }
}
