import { EnvConfig, getBaseUrlMobileAndlogUrl, type TenantAddressItem } from '@/core/config';
import { decrypt } from '@/core/crypto';
import { writeCopy } from '@/core/db';
import { get, type UrlBuilder } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readList } from '@/core/read';
import { asList, asRecord, asTable, asText } from '@/core/read/shapes';

const asItem = asRecord({ tenantCodeList: asList(asText), serviceAddress: asTable(asText) });

async function read(file: UrlBuilder, tag: string): Promise<TenantAddressItem[]> {
  const list: unknown = JSON.parse(await decrypt(await get<string>(file, tag)));
  if (!Array.isArray(list)) throw new Error('not an address list');
  return readList(list, asItem);
}

/**
 * Where tenants find their back ends, at least the one that is being opened. Undefined when the list can't be had: then
 * only offline punching is left.
 */
export async function getBaseMobileConfig(companyCode: string): Promise<TenantAddressItem[] | undefined> {
  const { currentEnv } = EnvConfig;
  const main = read(UrlCatalog.getBaseUrlJson(), 'getBaseUrlJson');
  const extra: Promise<TenantAddressItem[]>[] = [];
  if (currentEnv === 'test' || currentEnv === 'release') extra.push(read(UrlCatalog.getBaseUrlJsonS(), ''));
  if (currentEnv === 'test') extra.push(read(UrlCatalog.getBaseUrlJsonD(), ''));
  if (currentEnv === 'release') extra.push(read(UrlCatalog.getBaseUrlJsonPT(), ''));
  const extraLists = Promise.allSettled(extra);

  let list: TenantAddressItem[];
  try {
    list = await main;
  } catch {
    return undefined;
  }
  // Of two lines for one tenant the earlier one counts, so nobody in the main list waits for the others.
  if (companyCode && !getBaseUrlMobileAndlogUrl(list, companyCode).baseUrlMobile) {
    // An unreadable file also leaves out those after it.
    for (const one of await extraLists) {
      if (one.status === 'rejected') break;
      list = [...list, ...one.value];
    }
  }
  const data = JSON.stringify(list);
  writeCopy((tx) => tx.upsert('BaseMobileConfig', {}, { data }));
  return list;
}
