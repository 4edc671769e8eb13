import { EnvConfig, settings } from '@/core/config';
import { session } from '@/core/session';

/** Scheme, host and port of a web address. */
export function originOf(address: string): string | undefined {
  const [, scheme = '', authority = ''] = /^(https?):\/\/([^/?#\\]+)/i.exec(address) ?? [];
  // What stands before an "@" is a name, however much it looks like a host.
  if (!authority || authority.includes('@')) return undefined;
  const usualPort = scheme.toLowerCase() === 'https' ? /:443$/ : /:80$/;
  return `${scheme}://${authority.replace(usualPort, '')}`.toLowerCase();
}

/** Addresses without a host have no origin to share. */
export function isSameOrigin(address: string, other: string): boolean {
  const origin = originOf(address);
  return origin !== undefined && origin === originOf(other);
}

/** The domain that the pages of the back end share. */
export const pageDomain = (): string =>
  (session.configCenter?.['System.Domain.Url'] || settings.cookieDomain).toLowerCase().replace(/^\./, '');

export function isInDomain(address: string, domain: string): boolean {
  const host = originOf(address)?.replace(/^https?:\/\/|:\d+$/g, '') ?? '';
  return domain !== '' && (host === domain || host.endsWith(`.${domain}`));
}

/** Whether an address belongs to the tenant's back end: to one of its services, or at least to its domain. */
export function isOwnAddress(address: string): boolean {
  const origin = originOf(address);
  if (!origin) return false;
  const { serviceAddresses, standardConfig } = session.companyResponseData ?? {};
  const known: unknown[] = [
    ...Object.values(serviceAddresses ?? {}),
    ...Object.values(EnvConfig),
    standardConfig?.h5ApiAddress?.configValue,
  ];
  if (known.some((one) => typeof one === 'string' && originOf(one) === origin)) return true;
  return origin.startsWith('https:') && isInDomain(address, pageDomain());
}
