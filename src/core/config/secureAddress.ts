import { settings } from './settings';

const parts = /^(https?):\/\/([^/?#]*)(.*)$/is;
const local =
  /^(localhost|[^.:]+|.+\.local|127\.[\d.]+|10\.[\d.]+|192\.168\.[\d.]+|172\.(1[6-9]|2\d|3[01])\.[\d.]+|\[::1\])$/;

const hostName = (authority: string) =>
  authority
    .toLowerCase()
    .replace(/:\d*$/, '')
    .replace(/^127\.0\.0\.1$/, 'localhost');

/** Only a stand-in back end on this machine or in the local network may be spoken to without encryption. */
function isStandIn(authority: string): boolean {
  const name = hostName(authority);
  return local.test(name) && name === hostName(parts.exec(settings.gateway)?.[2] ?? '');
}

/** An address as the app uses it: encrypted, its host in lower case. Other texts stay as they are. */
export function secureAddress(address: string): string {
  const [, scheme, authority = '', rest = ''] = parts.exec(address.trim()) ?? [];
  if (!scheme) return address;
  const plain = scheme.toLowerCase() === 'http' && isStandIn(authority);
  return `${plain ? 'http' : 'https'}://${authority.toLowerCase()}${rest}`;
}
