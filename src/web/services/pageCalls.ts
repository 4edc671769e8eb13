/** A page that says nothing for so long hangs, or is still loading. */
const PATIENCE_MS = 1000;

/** JSON that can stand in a script of any page. */
export const scriptSafe = (value: unknown): string =>
  (JSON.stringify(value) ?? 'undefined').replace(
    /[<\u2028\u2029]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** The app's calls to functions of a page, which answers each by its number. */
export class PageCalls {
  private waiting = new Map<number, (isTaken: boolean) => void>();
  private made = 0;

  /** Resolves with whether the page has taken the call. */
  make(send: (id: number) => void): Promise<boolean> {
    const id = ++this.made;
    return new Promise((resolve) => {
      const timer = setTimeout(() => this.settle(id, false), PATIENCE_MS);
      this.waiting.set(id, (isTaken) => {
        clearTimeout(timer);
        resolve(isTaken);
      });
      send(id);
    });
  }

  /** False when the message is no such answer. */
  hear(message: string): boolean {
    if (!message.includes('"zarnCalled":')) return false;
    try {
      const { zarnCalled, taken } = JSON.parse(message);
      this.settle(zarnCalled, taken === true);
      return true;
    } catch {
      return false;
    }
  }

  private settle(id: number, isTaken: boolean): void {
    this.waiting.get(id)?.(isTaken);
    this.waiting.delete(id);
  }
}

/** In the page. Web views from before 2020 don't know "?.", and run nothing of a script that has one. */
const isFunction = (name: string): string => {
  const [owner] = name.split('.');
  return `typeof (window.${owner} && window.${name}) === 'function'`;
};

/** Calls `name`, such as "zarnPage.backAction", in the page that is on show, if that is of the right origin. */
export function callScript(origin: string, id: number, name: string, data: unknown): string {
  return `if (location.origin === ${scriptSafe(origin)}) {
  const taken = ${isFunction(name)};
  window.ReactNativeWebView.postMessage('{"zarnCalled":${id},"taken":' + taken + '}');
  if (taken) window.${name}(${scriptSafe(data)});
}
true;`;
}

export const globalsScript = (origin: string, globals: Record<string, string>): string =>
  `if (location.origin === ${scriptSafe(origin)}) Object.assign(window, ${scriptSafe(globals)}); true;`;

export const voiceCall = (isPaused: boolean) => (isPaused ? 'zarnPage.pauseVoice' : 'zarnPage.resumeVoice');

/** Only what was playing goes on. A page that makes its own sound has a function for it. */
export const pauseScript = (
  isPaused: boolean,
) => `document.querySelectorAll('audio, video').forEach((media) => {
  if (${isPaused} && !media.paused) { media.zarnPaused = true; media.pause(); }
  if (${!isPaused} && media.zarnPaused) { media.zarnPaused = false; media.play(); }
});
if (${isFunction(voiceCall(isPaused))}) window.${voiceCall(isPaused)}();
true;`;
