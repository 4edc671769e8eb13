import type { Locator, Page } from 'playwright-core';

/** Somewhat more than what the app takes for a double tap: what has just opened may still be moving. */
const LOOK = { ms: 420, px: 80 };

/** Runs in the page: how long a person would still look at what has just come under the finger. */
function restOfLook(element: HTMLElement | SVGElement, { ms, px }: typeof LOOK): number {
  // A message that is still sliding in may come between the finger and what it presses.
  const message = document.querySelector('[data-testid^="message "]')?.parentElement;
  if (message && Number(getComputedStyle(message).opacity) < 1) return ms;
  const { lastPress: last } = globalThis as { lastPress?: MouseEvent };
  const pressed = last?.target as Element | undefined;
  if (!last || element.contains(pressed!)) return 0;
  const rest = Math.max(0, ms - (performance.now() - last.timeStamp));
  // A sheet may still be on its way to where the last press was.
  const sheetOf = (part?: Element) => part?.closest('[aria-modal=true]');
  if (sheetOf(element) !== sheetOf(pressed)) return rest;
  // The click would do so first, and may bring it there as well.
  (element as { scrollIntoViewIfNeeded?(): void }).scrollIntoViewIfNeeded?.();
  const { x, y, width, height } = element.getBoundingClientRect();
  const distance = Math.hypot(x + width / 2 - last.clientX, y + height / 2 - last.clientY);
  return distance < px ? rest : 0;
}

function rememberPresses(): void {
  // The page's own clicks, such as on a file input, have no count.
  const remember = (event: MouseEvent) => event.detail > 0 && Object.assign(globalThis, { lastPress: event });
  addEventListener('click', remember, { capture: true });
}

let isSlowed = false;

/** Lets `click` press what the press before has brought no sooner than people do. */
export async function pressLikePeople(page: Page): Promise<void> {
  await page.context().addInitScript(rememberPresses);
  if (isSlowed) return;
  isSlowed = true;
  const locators: Locator = Object.getPrototypeOf(page.locator('body'));
  const { click } = locators;
  locators.click = async function (this: Locator, options) {
    const rest = await this.evaluate(restOfLook, LOOK, { timeout: options?.timeout });
    if (rest > 0) await this.page().waitForTimeout(rest);
    return click.call(this, options);
  };
}
