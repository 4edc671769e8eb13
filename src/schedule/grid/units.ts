import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';

export interface Unit {
  unitId: string;
  unitName: string;
}

const SCHEDULING_AUTHORITY = '1';

/** All units of that name; without a text, those right below the parent. */
export async function getUnits(search: string, parentId: string, tag: string): Promise<Unit[]> {
  const reply = await get(UrlCatalog.ManagerFormSearchGet(search, parentId, SCHEDULING_AUTHORITY), tag);
  return fieldsOf(reply).rows('list', (row) => ({
    unitId: row.text('unitId'),
    unitName: row.text('unitName'),
  }));
}
