import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readTexts } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper, getHomeCompanyCode } from '@/core/tenant';

/** A card by its module code; `flag` is false for one that the person has switched off. */
export interface CardEntry {
  id: string;
  flag: boolean;
}

const LEAVE_BALANCE = 'S010030';

const unsaved: readonly CardEntry[] = ['C010010', 'S010300', 'S010020', LEAVE_BALANCE].map((id) => ({
  id,
  flag: true,
}));

function owner() {
  const loginname = session.loginResponseData?.userInfo?.LoginName;
  return loginname ? { loginname, companycode: getHomeCompanyCode() } : undefined;
}

function saved(): CardEntry[] {
  const own = owner();
  const rows = own ? [...LocalStore.where('homePageConfig', own)] : [];
  return rows.sort((a, b) => a.index - b.index).map(({ id, flag }) => ({ id, flag }));
}

/** The module codes of the cards that the tenant has for this person. */
export async function offeredCards(tag?: string): Promise<string[]> {
  const companyCode = new CompanyHelper().getCompanyCode();
  // The session travels in a header; the back end still wants to see the item.
  const query = { companyCode, language: AppConfig.appLanguage, token: '' };
  return readTexts(await get(UrlCatalog.homeConfigList(query), tag));
}

/** Puts the offered cards into the person's order. New ones come last, switched on. */
export function arrangeCards(offered: readonly string[]): CardEntry[] {
  // Whatever the list says, a switch of its own decides on this card.
  const hasLeaveBalance = session.companyResponseData?.verNine?.vacationQuota === true;
  const codes = new Set(offered);
  if (hasLeaveBalance) codes.add(LEAVE_BALANCE);
  else codes.delete(LEAVE_BALANCE);

  const own = saved();
  const known = new Map((own.length > 0 ? own : unsaved).map((entry) => [entry.id, entry]));
  const inOrder = [...known.keys()].filter((id) => codes.has(id));
  return [...new Set([...inOrder, ...codes])].map((id) => known.get(id) ?? { id, flag: true });
}

/** Which cards the home page shows, and in which order: the tenant's list as the person has arranged it. */
export const HomeCardConfig = {
  getData: async (): Promise<CardEntry[]> => arrangeCards(await offeredCards()),

  /** The cards that are switched on, as they were saved; asks nobody. */
  getDataForHomePage: (): string[] =>
    saved()
      .filter(({ flag }) => flag)
      .map(({ id }) => id),

  saveData(list: readonly CardEntry[]): void {
    const own = owner();
    if (!own) return;
    LocalStore.write((tx) => {
      tx.delete(LocalStore.where('homePageConfig', own));
      for (const [index, { id, flag }] of list.entries())
        tx.create('homePageConfig', { id, flag, index, ...own });
    });
  },
};
