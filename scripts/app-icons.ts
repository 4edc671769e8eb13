/** Draws the alternate app icons into assets/icons: `npx tsx scripts/app-icons.ts`. */
import { join } from 'node:path';
import { launch } from '../e2e/browser';
import { iconColors } from '../src/mine/settings/iconColors';

/**
 * The ground runs from the first colour at the top to the second at the bottom. Without a size of
 * its own, the square drawing fills the page's width.
 */
const iconOf = ([from, to]: [string, string]) => `<body style="margin:0">
  <svg viewBox="0 0 120 120" style="display:block" stroke-width="14" stroke-linecap="round">
    <linearGradient id="ground" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    <rect width="120" height="120" fill="url(#ground)"/>
    <path d="M81 39L39 81" stroke="#fff" opacity="0.62"/><path d="M39 39H81M39 81H81" stroke="#fff"/>
  </svg>`;

async function draw(): Promise<void> {
  const browser = await launch();
  // A screenshot covers the viewport, so this sets the size of the icons.
  const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
  for (const [type, colors] of Object.entries(iconColors)) {
    // One page serves all icons, so each drawing must be captured before the next replaces it.
    await page.setContent(iconOf(colors));
    await page.screenshot({ path: join(__dirname, `../assets/icons/switchicon${type}.png`) });
  }
  await browser.close();
}

void draw();
