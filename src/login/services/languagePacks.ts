import dayjs from 'dayjs';
import { EnvConfig } from '@/core/config';
import { getALPLocalData, setALPLocalData } from '@/core/db/localCaches';
import { emit } from '@/core/events';
import { getLocale, setLanguagePacks, type TableKey, type Texts } from '@/core/i18n';
import { CompanyHelper } from '@/core/tenant';
import { fetchRequest } from '@/host/http';
import type { HttpFailure } from '@/host/http/types';

/** The folder of each language on the pack server. */
const folders: Record<TableKey, string> = {
  zh: 'ZH-CN',
  tw: 'ZH-TW',
  en: 'EN-US',
  ja: 'JA-JP',
  de: 'DE-DE',
  fr: 'FR-FR',
  ko: 'KO-KR',
  th: 'TH-TH',
  vi: 'VI-VN',
  hk: 'ZH-HK',
  ar: 'ARABIC',
};

/** The pack server's table of contents: a stamp for the common packs and one per tenant that has its own. */
interface Index {
  static?: { hash?: string };
  dynamic?: { tenant: string; hash?: string }[];
}

interface Kept extends Index {
  /** The languages that haven't arrived yet. */
  missing?: TableKey[];
}

/** The one in use comes first. */
const languages = () => new Set([getLocale(), ...(Object.keys(folders) as TableKey[])]);

type Packs = Partial<Record<TableKey, Texts>>;

async function load<T extends object>(file: string): Promise<T> {
  const now = dayjs().format('YYYYMMDDHHmmss');
  const content = await fetchRequest(`${EnvConfig.ALPAddress}${file}?v=${now}`, {
    method: 'GET',
    timeOut: 30000,
  });
  if (!content || typeof content !== 'object') throw new Error('not a language file');
  return content as T;
}

/** Not every tenant has wordings of its own in every language. */
function noneIfMissing(failure: Partial<HttpFailure>): Texts {
  if (failure.errorCode !== 404) throw failure;
  return {};
}

async function loadLanguage(folder: string, tenant: string | undefined): Promise<Texts> {
  const [common, own] = await Promise.all([
    load<Texts>(`${folder}/static.json`),
    tenant ? load<Texts>(`${folder}/${tenant}.json`).catch(noneIfMissing) : {},
  ]);
  return { ...common, ...own };
}

const stampOf = (index: Index | undefined, tenant: string) => ({
  common: index?.static?.hash ?? '',
  own: index?.dynamic?.find((one) => one.tenant === tenant)?.hash ?? '',
});

/**
 * Puts the wordings published for this tenant over the app's own texts: at once those kept on the phone, and, when
 * newer ones are out, those of each language as it arrives. Whatever fails leaves the texts as they are.
 */
export async function updateLanguagePacks(): Promise<void> {
  const companyCode = new CompanyHelper().getCompanyCode();
  const tenant = companyCode.toUpperCase();
  const kept = getALPLocalData() as { data?: Packs; timeStamp?: Kept } | undefined;
  let packs = kept?.data ?? {};
  setLanguagePacks(packs);
  try {
    const index = await load<Index>('config.json');
    const now = stampOf(index, tenant);
    const before = stampOf(kept?.timeStamp, tenant);
    const isNew = !kept?.data || now.common !== before.common || now.own !== before.own;
    const missing = new Set(isNew ? languages() : kept.timeStamp?.missing);

    const hasOwn = index.dynamic?.some((one) => one.tenant === tenant);
    let hasArrived = false;
    // All at once they would share a weak line until none gets through.
    for (const key of [...missing]) {
      const texts = await loadLanguage(folders[key], hasOwn ? tenant : undefined).catch(() => undefined);
      // Another tenant may have been loaded meanwhile.
      if (new CompanyHelper().getCompanyCode() !== companyCode) return;
      if (!texts) continue;
      hasArrived = true;
      missing.delete(key);
      packs = { ...packs, [key]: texts };
      setLanguagePacks(packs);
      setALPLocalData(packs, { ...index, missing: [...missing] });
    }
    if (hasArrived) emit('Privacy_Server_Updated');
  } catch {
    // The next load of the tenant tries again.
  }
}
