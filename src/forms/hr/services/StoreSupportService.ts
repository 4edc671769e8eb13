/*
 * Talks to the back end about store supports: it lists people and units, reads the support types
 * and custom fields, and hands in new supports and corrections. Each call builds its address from
 * `urls`; replies to lookups are read field by field into plain rows, while the two that hand
 * something in return an outcome. Lists come back as a `Page`, with a total only for people.
 */
import { AppConfig } from '@/core/config';
import { handIn } from '@/core/handIn';
import { get, type UrlBuilder } from '@/core/net';
import { encodeQuery, type Query } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import type { Page } from '@/core/paged';
import { fieldsOf, readRows } from '@/core/read';
import type { Choice } from '../../common/apply';
import { readCustomFields } from '../../common/custom';

export interface SupportPerson {
  personId: string;
  employeeId: string;
  trueName: string;
  unitId: string;
  unitName: string;
  /** A photo in Base64, or ''. */
  imageValue: string;
}

export interface SupportUnit {
  unitId: string;
  unitCode: string;
  unitName: string;
}

const PAGE_SIZE = 20;
/** The right under which the back end lists units for a support. */
const SUPPORT_AUTHORITY = 5;

/** The two lists' paths begin with a slash although the base ends in one; the signature covers both. */
const urls = {
  getStoreSupportPersonList: (query: Query) => (api, sessionId) =>
    `${api}/v4.1.1/Support/GetSupportPerson?sessionId=${sessionId}&${encodeQuery(query)}`,
  GetStoreSupportDepartmentInfo: (query: Query) => (api) =>
    `${api}/Statistics/GetStairDepartmentSearchInfo?${encodeQuery(query)}`,
  submitStoreSupport: () => (api) => `${api}v4.1.1/Support/InsertSupport`,
  // This builder and the next two ignore the API base they are offered and take theirs from
  // AppConfig.
  getSupportType: () => () => `${AppConfig.AttendanceJavaAdderss}v4.1.1/Support/getSupportType`,
  getSupportCustomFields: () => () =>
    `${AppConfig.AttendanceJavaAdderss}personnel/PersonSupport/GetCustomFields`,
  // The target is an address inside a query, so it is encoded; otherwise a '&' or '?' in it would
  // be read as part of the outer address.
  baseUrlCloudPOST: (target: string) => () =>
    `${AppConfig.baseUrlCloud}api/v2/POST?forwardUrl=${encodeURIComponent(target)}`,
} satisfies Record<string, (input: never) => UrlBuilder>;

/**
 * A missing code or name leaves no stray dash: 'S07' and 'Lakeside store' give 'S07-Lakeside
 * store', a name alone just the name.
 */
export const unitTitle = ({ unitCode, unitName }: SupportUnit) =>
  [unitCode, unitName].filter(Boolean).join('-');

export const StoreSupportService = {
  async getPersons(search: string, page: number, tag: string): Promise<Page<SupportPerson>> {
    const query = { search, pageNum: page, pageSize: PAGE_SIZE };
    const reply = fieldsOf(await get(urls.getStoreSupportPersonList(query), tag));
    const rows = reply.rows('data', (row) => ({
      personId: row.text('personId'),
      employeeId: row.text('employeeId'),
      trueName: row.text('trueName'),
      unitId: row.text('unitId'),
      unitName: row.text('unitName'),
      imageValue: row.text('imageValue'),
    }));
    // The total sits in a record of its own beside the rows and counts beyond this page of 20.
    return { rows, total: reply.record('page').number('total') };
  },

  /** Those that match `searchValue`, or else those below `unitId`; '' stands for the top. */
  async getUnits(searchValue: string, unitId: string, tag: string): Promise<Page<SupportUnit>> {
    const query = { searchValue, unitId, authOrityID: SUPPORT_AUTHORITY };
    const rows = fieldsOf(await get(urls.GetStoreSupportDepartmentInfo(query), tag)).rows('list', (row) => ({
      unitId: row.text('unitId'),
      unitCode: row.text('unitCode'),
      unitName: row.text('unitName'),
    }));
    // Units are asked for without a page number, so there is no total to pass on.
    return { rows };
  },

  getTypes: async (): Promise<Choice[]> =>
    readRows(await get(urls.getSupportType()), (row) => ({
      id: row.text('itemId'),
      label: row.text('itemValue'),
    })),

  getCustomFields: async (tag: string) => readCustomFields(await get(urls.getSupportCustomFields(), tag)),

  submit: async (body: object) => outcomeOf(await handIn(urls.submitStoreSupport(), body)),

  // Goes through the relay: the target server is part of the relay's address, and the path on that
  // server is handed over separately. `newValue` must already be formatted, as the body is passed
  // on unchanged.
  async correct(body: { id: string; newValue: string; remark: string }) {
    const relay = urls.baseUrlCloudPOST(AppConfig.serverAttendanceJavaAdderssDes);
    return outcomeOf(await handIn(relay, body, '/v4.1.1/Support/saveSupportPerson'));
  },
};
