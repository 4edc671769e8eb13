import type { Locator, Page } from 'playwright-core';

/** Somewhat more than the app's guard against double taps wants: what has just opened may still be moving. */
const LOOK = { ms: 420, px: 80 };

interface Watched {
  lastPress?: MouseEvent;
  /** When the dialog or page of that press, or another dialog, made room for what lies below. */
  uncoveredAt: number;
  addedAt: WeakMap<Node, number>;
}

/** Runs in the page: how long a person would still look at what has just come under the finger. */
function restOfLook(element: HTMLElement | SVGElement, { ms, px }: typeof LOOK): number {
  // A message that is still sliding in may come between the finger and what it presses.
  const message = document.querySelector('[data-testid^="message "]')?.parentElement;
  if (message && Number(getComputedStyle(message).opacity) < 1) return ms;
  const { lastPress: last, uncoveredAt, addedAt } = globalThis as unknown as Watched;
  const pressed = last?.target as Element | undefined;
  if (!last || element.contains(pressed!)) return 0;
  const restSince = (moment: number) => Math.max(0, ms - (performance.now() - moment));
  // The click would do so first, and may bring it there as well. Then a list draws more rows.
  const before = element.getBoundingClientRect().y;
  (element as { scrollIntoViewIfNeeded?(): void }).scrollIntoViewIfNeeded?.();
  const { x, y, width, height } = element.getBoundingClientRect();
  if (y !== before) return 50;
  if (Math.hypot(x + width / 2 - last.clientX, y + height / 2 - last.clientY) < px) {
    // The dialog that was answered may still be there.
    const over = document.elementFromPoint(x + width / 2, y + height / 2)?.closest('[aria-modal=true]');
    if (over && !over.contains(element)) return ms;
    let shownAt = uncoveredAt;
    for (let part: Node | null = element; part; part = part.parentNode) {
      shownAt = Math.max(shownAt, addedAt.get(part) ?? 0);
    }
    return restSince(Math.max(shownAt, last.timeStamp));
  }
  // A sheet may still be on its way to where the last press was.
  const sheetOf = (part?: Element) => part?.closest('[aria-modal=true]');
  return sheetOf(element) !== sheetOf(pressed) ? restSince(last.timeStamp) : 0;
}

function watchPage(): void {
  // The page's own clicks, such as on a file input, have no count.
  const remember = (event: MouseEvent) => event.detail > 0 && Object.assign(globalThis, { lastPress: event });
  addEventListener('click', remember, { capture: true });
  const watched = globalThis as unknown as Watched;
  Object.assign(watched, { uncoveredAt: 0, addedAt: new WeakMap() });
  const hasCovered = (node: Node) =>
    node.contains((watched.lastPress?.target ?? null) as Node | null) ||
    (node instanceof Element && node.querySelector('[aria-modal=true]') !== null);
  const noteChanges = (changes: MutationRecord[]) => {
    const now = performance.now();
    for (const { addedNodes, removedNodes } of changes) {
      for (const node of addedNodes) watched.addedAt.set(node, now);
      if ([...removedNodes].some(hasCovered)) watched.uncoveredAt = now;
    }
  };
  new MutationObserver(noteChanges).observe(document, { childList: true, subtree: true });
}

let isSlowed = false;

/** Lets `click` press what the press before has brought no sooner than people do. */
export async function pressLikePeople(page: Page): Promise<void> {
  await page.context().addInitScript(watchPage);
  if (isSlowed) return;
  isSlowed = true;
  const locators: Locator = Object.getPrototypeOf(page.locator('body'));
  const { click } = locators;
  locators.click = async function (this: Locator, options) {
    for (let looks = 0; looks < 10; looks++) {
      const rest = await this.evaluate(restOfLook, LOOK, { timeout: options?.timeout });
      if (rest === 0) break;
      await this.page().waitForTimeout(rest);
    }
    return click.call(this, options);
  };
}
