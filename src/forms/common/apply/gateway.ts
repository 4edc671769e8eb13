import { handIn } from '@/core/handIn';
import { post, type UrlBuilder } from '@/core/net';
import { outcomeOf } from '@/core/outcome';
import { readRows } from '@/core/read';
import { session } from '@/core/session';
import type { Choice } from './rows/chosen';

export interface LookupOption extends Choice {
  code: string;
  /** Undefined where the back end doesn't say. */
  isValid?: boolean;
  /** "YYYY-MM-DD HH:mm", or "" for no bound. */
  effectDate: string;
  expireDate: string;
}

/** One of the gateway's option lists, such as "lookup-TERM", unfiltered. */
export async function getLookup(url: UrlBuilder, code: string): Promise<LookupOption[]> {
  const [options = []] = readRows(await post(url, { CodeList: [code] }), (group) =>
    group.rows('val', (row) => ({
      id: row.text('value'),
      label: row.text('label'),
      code: row.text('code'),
      isValid: row.has('isValid') ? row.flag('isValid') : undefined,
      effectDate: row.dayTime('effectDate'),
      expireDate: row.dayTime('expireDate'),
    })),
  );
  return options;
}

/** Hands an HR or subsidy form to the gateway, in the wrapper that they share. */
export async function sendToGateway(url: UrlBuilder, saveData: object, more?: { isSubmit: true }) {
  const personId = session.loginResponseData?.PersonID;
  const body = {
    formNo: '',
    processInstanceId: '',
    source: 'app',
    ...more,
    saveData: { personId, ...saveData },
  };
  return outcomeOf(await handIn(url, body));
}
