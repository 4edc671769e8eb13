import { type CompanyResponse, session } from '@/core/session';
import type { SwitchUserData } from '@/core/session/records';
import { isOwnAddress, isSameOrigin } from './origin';

const configured = ({ originConfig, standardConfig, serviceAddresses, verNine }: CompanyResponse = {}) => [
  ...Object.values({ ...originConfig }).map((entry) => entry?.configValue),
  ...Object.values({ ...standardConfig }).map((entry) => entry?.configValue),
  ...Object.values({ ...serviceAddresses }),
  verNine?.salaryAddress,
];

function modulePages() {
  const { ModuleListMap = [], ModuleListMapNew = [] } = session.loginResponseData ?? {};
  return [
    ...ModuleListMap.flatMap(({ ModuleList }) => ModuleList),
    ...ModuleListMapNew.flatMap(({ groupList }) => groupList),
  ].map((one) => one?.homeUrl);
}

/**
 * Whether a page may have the login and use the bridge: its origin is one that the tenant's configuration or module
 * list names. An address that only a page or a message brings proves nothing. `tenant` is the other company whose
 * page it is.
 */
export function isTrustedPage(address: string, tenant?: SwitchUserData): boolean {
  const named: unknown[] = [
    ...configured(session.companyResponseData),
    ...configured(tenant?.showNewConfigData),
    ...modulePages(),
    session.configCenter?.['CurrentCloud:External:GatewayAddress'],
  ];
  return isOwnAddress(address) || named.some((one) => typeof one === 'string' && isSameOrigin(address, one));
}
