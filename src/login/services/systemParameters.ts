import { AppConfig } from '@/core/config';
import { getConfig, writeCopy } from '@/core/db';
import { keepAnswer, keptAnswer } from '@/core/keptAnswers';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readJson, readRecord } from '@/core/read';
import { session, type VerSeven } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { soonOr } from './patience';

/** What a tenant has set for its forms and approvals: which fields show, which need an attachment. */
type SystemParameters = Record<string, string>;

/** Of any tenant; `verSeven` is that section of its configuration. */
export function getSysParaInfoFromServer(
  companyCode: string,
  verSeven?: VerSeven,
): Promise<SystemParameters> {
  return get<SystemParameters>(
    UrlCatalog.getSysParaInfo({
      loginName: '',
      appVersion: AppConfig.appVersion,
      companyCode,
      isUsedAccrual: verSeven?.isUsedAccrual ?? false,
      isUseNewCalculate: verSeven?.isUseNewCalculate ?? false,
    }),
    'getSysParaInfo',
  );
}

/** Tells something of the person. All else is the company's, whoever has asked. */
const PERSONAL = 'isPregnancyTimeControl';
const OWN = 'ownParameters';

const ownParameters = () => keptAnswer<SystemParameters>(OWN, '');

function keep(name: string, { [PERSONAL]: own, ...ofCompany }: SystemParameters): void {
  const value = JSON.stringify(ofCompany);
  if (value !== getConfig(name)?.value) writeCopy((tx) => tx.upsert('Config', { name }, { value }));
  if (own !== ownParameters()?.[PERSONAL]) keepAnswer(OWN, '', { [PERSONAL]: own });
}

function keptParameters(name: string): SystemParameters | undefined {
  const kept = getConfig(name)?.value;
  if (!kept) return undefined;
  const { [PERSONAL]: _, ...ofCompany } = readRecord(readJson(kept));
  return { ...(ofCompany as SystemParameters), ...ownParameters() };
}

const keptName = () => `sysParaInfo_${new CompanyHelper().getCompanyCode()}`;

async function load(): Promise<SystemParameters> {
  const login = session.loginResponseData;
  const name = keptName();
  const answer = getSysParaInfoFromServer(
    new CompanyHelper().getCompanyCode(),
    session.companyResponseData?.verSeven,
  );
  const parameters = readRecord(await answer) as SystemParameters;
  // Whoever has signed in since is somebody else.
  if (login === session.loginResponseData) keep(name, parameters);
  return parameters;
}

/** Of the current tenant; the last ones known when the back end can't tell. */
export async function getSysParaInfoWithLocal(): Promise<SystemParameters> {
  const kept = keptParameters(keptName());
  return kept ? soonOr(load(), kept).catch(() => kept) : load();
}

/** Brings the session's parameters up to date. Rejects when nobody can tell them. */
export async function getFormSettingInfo(): Promise<SystemParameters> {
  const reply = session.loginResponseData;
  const parameters = await getSysParaInfoWithLocal();
  if (reply) reply.SysParaInfo = parameters;
  return parameters;
}
