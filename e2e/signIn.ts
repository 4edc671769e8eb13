import type { Page } from 'playwright-core';

/** From the first start to the question for the company. */
export async function begin(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Agree', exact: true }).click();
  await page.getByRole('button', { name: 'Skip' }).click();
}

/** From the first start to the login screen of a company. */
export async function enterCompany(page: Page, code = 'sandbox'): Promise<void> {
  await begin(page);
  await page.getByRole('textbox', { name: 'Company code' }).fill(code);
  await page.getByRole('button', { name: 'Submit' }).click();
}

/** From the login screen to the tabs. */
export async function signIn(page: Page, name = 'employee'): Promise<void> {
  await page.getByRole('textbox', { name: 'User name' }).fill(name);
  await page.getByRole('textbox', { name: 'Password' }).fill('sandbox');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByRole('tab').first().waitFor();
}

/** From the first start to the tabs at rest: what they load a second later takes all the connections that a browser has. */
export async function enterTabs(page: Page): Promise<void> {
  await enterCompany(page);
  await signIn(page);
  await page.waitForTimeout(1500);
  await page.waitForLoadState('networkidle');
}
