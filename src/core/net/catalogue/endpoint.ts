import { AppConfig, EnvConfig, type ServiceAddress, secureAddress, settings } from '@/core/config';
import { serviceAddressNames } from '@/core/config/appConfig';
import type { UrlBuilder } from '@/core/net/types';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { encodeQuery, type Query } from './query';

const tenant = new CompanyHelper();

/** What a path takes from the app itself at the moment of the request. */
const own = {
  /** The tenant's older API. */
  api: (apiBase: string) => apiBase,
  formApi: (apiBase: string) => tenant.getZud4appapiUrl(apiBase),
  punchApi: (apiBase: string) => tenant.getZud4apppunchUrl(apiBase),
  availabilityApi: () => tenant.getScheduleJavaUrl(AppConfig.scheduleAddress),
  /** One customer has an API of its own for some of these calls. */
  customerApi: (apiBase: string) => (tenant.isCompanyKelDor() && AppConfig.javaUrl) || apiBase,
  /** A tenant may keep its payroll elsewhere. */
  payrollApi: (apiBase: string) =>
    secureAddress(session.companyResponseData?.verNine?.salaryAddress || apiBase),
  baseUrlMobile: () => EnvConfig.baseUrlMobile,
  mobilePlatformAddress: () => EnvConfig.mobilePlatformAddress,
  ServerTimeUrl: () => EnvConfig.ServerTimeUrl,
  integralUrl: () => EnvConfig.integralUrl,
  /** The build's own gateway, whatever the tenant's. */
  environmentCloud: () => EnvConfig.baseUrlCloud,
  offlinePunchHost: () => secureAddress(settings.offlinePunchHost),
  employmentHost: () => secureAddress(settings.employmentHost),

  memberSite: () => AppConfig.vornelUrl,

  token: (_apiBase: string, token: string) => token,
  loginToken: () => session.loginResponseData?.SessionId ?? '',
  tenant: () => encodeURIComponent(tenant.getCompanyCode()),
  generation: () => tenant.getBusinessSystemVersion(),
  ownPersonId: () => encodeURIComponent(session.loginResponseData?.PersonID ?? ''),
  accrual: () => {
    const { isUsedAccrual = false, isUseNewCalculate = false } = session.companyResponseData?.verSeven ?? {};
    return `&isUsedAccrual=${isUsedAccrual}&isUseNewCalculate=${isUseNewCalculate}`;
  },
};

type Own = keyof typeof own | ServiceAddress;

/** A path that starts at an address known to the app, or a function where the tenant decides on the path. */
export type Endpoint = `{${Own}}${string}` | ((...args: never[]) => UrlBuilder | string);

const insertions: Record<string, ((apiBase: string, token: string) => string) | undefined> = {
  ...Object.fromEntries(serviceAddressNames.map((name) => [name, () => AppConfig[name]])),
  ...own,
};

type Argument<Name> = Name extends 'record'
  ? [record?: Query]
  : Name extends 'prefix'
    ? [prefix: string]
    : Name extends 'companyCode'
      ? [companyCode: string]
      : [value: string | number];

/** The parameters of an endpoint: the names in its path that the app doesn't fill in by itself, in their order. */
export type Arguments<Path> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name extends Own
    ? Arguments<Rest>
    : [...Argument<Name>, ...Arguments<Rest>]
  : [];

/**
 * Turns a path into a catalogue entry. Names in braces are filled in when the URL is built:
 * `{record}` as a query, `{prefix}` as it is, any other parameter encoded as one value.
 */
export function endpoint<const Path extends string>(path: Path): (...args: Arguments<Path>) => UrlBuilder {
  return (...args) =>
    (apiBase, token) => {
      let next = 0;
      return path.replace(/\{(\w+)\}/g, (_, name: string) => {
        const insertion = insertions[name];
        if (insertion) return insertion(apiBase, token);
        const value: unknown = args[next++];
        if (name === 'record') return encodeQuery(value as Query | undefined);
        const text = String(value ?? '');
        return name === 'prefix' ? text : encodeURIComponent(text);
      });
    };
}
