import { AppConfig, EnvConfig, settings } from '@/core/config';
import { guid, randomRange } from '@/core/crypto';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getTimeZone } from '@/host/locale';

const tenant = new CompanyHelper();

/** Everything outside a request that decides on its form and on what its answer means, as it is now. */
export function surroundings() {
  return {
    app: { ...AppConfig },
    environment: { ...EnvConfig },
    companyCode: tenant.getCompanyCode(),
    generation: tenant.getBusinessSystemVersion(),
    isCompanyIn40: tenant.isCompanyIn40(),
    userId: session.loginResponseData?.UserID ?? '',
    timeZone: getTimeZone(),
    clientPassword: settings.userCenterPassword,
    now: Date.now(),
    nonce: randomRange(32),
    correlationId: randomRange(32),
    traceId: guid(),
  };
}

export type Surroundings = ReturnType<typeof surroundings>;

/** Whether the URL lies on a base address; that one may have been kept in other letters than it is used with. */
export function isOn(url: string, base: string): boolean {
  return base !== '' && (url.includes(base) || url.includes(base.toLowerCase()));
}

interface Addresses {
  app: Pick<typeof AppConfig, 'cloudDataJSONS' | 'cloudDataJSOND' | 'cloudDataJSONPT'>;
  environment: Pick<typeof EnvConfig, 'cloudDataJson'>;
}

/** The static files that tell where each tenant has its back end. */
export function isAddressList(
  url: string,
  { app, environment }: Addresses = { app: AppConfig, environment: EnvConfig },
): boolean {
  const { cloudDataJSONS, cloudDataJSOND, cloudDataJSONPT } = app;
  return [environment.cloudDataJson, cloudDataJSONS, cloudDataJSOND, cloudDataJSONPT].includes(url);
}
