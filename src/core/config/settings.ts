import { ownOrigin } from './ownOrigin';

/**
 * What a deployment decides; `.env` holds the stand-in back end's values.
 * The bundler puts a value in only where its name is written out in full.
 */
const gateway = host(process.env.EXPO_PUBLIC_ZARN_GATEWAY) || ownOrigin;
const isStandIn = process.env.EXPO_PUBLIC_ZARN_ENVIRONMENT === 'sandbox';
const standInStore = isStandIn ? `${gateway}/store/` : '';
const fileHosts = (process.env.EXPO_PUBLIC_ZARN_FILE_HOSTS ?? '').split(',').map(host);

export const settings = {
  gateway,
  h5Host: host(process.env.EXPO_PUBLIC_ZARN_H5_HOST) || gateway,
  biHost: host(process.env.EXPO_PUBLIC_ZARN_BI_HOST) || gateway,
  healthHost: host(process.env.EXPO_PUBLIC_ZARN_HEALTH_HOST) || gateway,
  logHost: host(process.env.EXPO_PUBLIC_ZARN_LOG_HOST) || gateway,
  eventHost: host(process.env.EXPO_PUBLIC_ZARN_EVENT_HOST) || gateway,
  punchHost: host(process.env.EXPO_PUBLIC_ZARN_PUNCH_HOST) || gateway,
  offlinePunchHost: host(process.env.EXPO_PUBLIC_ZARN_OFFLINE_PUNCH_HOST) || gateway,
  employmentHost: host(process.env.EXPO_PUBLIC_ZARN_EMPLOYMENT_HOST) || gateway,
  spmHost: host(process.env.EXPO_PUBLIC_ZARN_SPM_HOST) || gateway,
  memberHost: host(process.env.EXPO_PUBLIC_ZARN_MEMBER_HOST) || gateway,
  /** Tells how to install other apps that features need. */
  helpHost: host(process.env.EXPO_PUBLIC_ZARN_HELP_HOST) || gateway,
  schoolUrl: process.env.EXPO_PUBLIC_ZARN_SCHOOL_URL ?? '',
  /** Where some customers' people report problems; empty: nowhere. */
  issueReportUrl: process.env.EXPO_PUBLIC_ZARN_ISSUE_REPORT_URL ?? '',
  /** Two customers' people sign in on pages of their own. */
  quellinSignInUrl: process.env.EXPO_PUBLIC_ZARN_QUELLIN_SIGNIN_URL || `${gateway}/customers/quellin/signin`,
  corvantaSignInUrl:
    process.env.EXPO_PUBLIC_ZARN_CORVANTA_SIGNIN_URL || `${gateway}/customers/corvanta/signin`,
  demoSiteUrl: process.env.EXPO_PUBLIC_ZARN_DEMO_SITE_URL || `${gateway}/demo/`,
  /** The app's own page in a store, for iPhones and for Android; empty: it is in none. */
  appStoreUrl: process.env.EXPO_PUBLIC_ZARN_APP_STORE_URL || standInStore,
  appMarketUrl: process.env.EXPO_PUBLIC_ZARN_APP_MARKET_URL || standInStore,
  /** The public register of websites, which About links to; and the first page of the web-view debug tool. */
  filingUrl:
    process.env.EXPO_PUBLIC_ZARN_FILING_URL ||
    (isStandIn ? `${gateway}/filing/` : 'https://beian.miit.gov.cn/'),
  filingNumber: process.env.EXPO_PUBLIC_ZARN_FILING_NUMBER ?? '',
  testPageUrl: process.env.EXPO_PUBLIC_ZARN_TEST_PAGE_URL || `${gateway}/h5/plain?eruda=true`,
  /** Where the map's tiles lie, with {z}, {x} and {y}; the system they are drawn in; and whom they must name. */
  mapTiles: process.env.EXPO_PUBLIC_ZARN_MAP_TILES || `${gateway}/tiles/{z}/{x}/{y}`,
  mapSystem: process.env.EXPO_PUBLIC_ZARN_MAP_SYSTEM === 'gcj02' ? ('gcj02' as const) : ('wgs84' as const),
  mapCredit: process.env.EXPO_PUBLIC_ZARN_MAP_CREDIT ?? '',
  /** The outside speech coach: its page where a tenant names none, the account there, and that account's picture. */
  coachUrl: process.env.EXPO_PUBLIC_ZARN_COACH_URL ?? '',
  coachAccount: process.env.EXPO_PUBLIC_ZARN_COACH_ACCOUNT ?? '',
  coachAvatar: process.env.EXPO_PUBLIC_ZARN_COACH_AVATAR ?? '',
  /** The domain whose pages get the login, where the config centre names none. */
  cookieDomain: process.env.EXPO_PUBLIC_ZARN_COOKIE_DOMAIN ?? '',
  /** Each holds a copy of the tenant address list; the first is the one in everyday use. */
  fileHosts: [0, 1, 2, 3].map((i) => fileHosts[i] || fileHosts[0] || gateway),

  environment: process.env.EXPO_PUBLIC_ZARN_ENVIRONMENT || 'release',
  otherEnvironments: process.env.EXPO_PUBLIC_ZARN_OTHER_ENVIRONMENTS || '[]',

  desKey: process.env.EXPO_PUBLIC_ZARN_DES_KEY ?? '',
  aesKey: process.env.EXPO_PUBLIC_ZARN_AES_KEY ?? '',
  PBKDF2Salt: process.env.EXPO_PUBLIC_ZARN_PBKDF2_SALT ?? '',
  userCenterPassword: process.env.EXPO_PUBLIC_ZARN_USER_CENTER_PASSWORD ?? '',
  walletMD5Key: process.env.EXPO_PUBLIC_ZARN_WALLET_MD5_KEY ?? '',
  walletAESkey: process.env.EXPO_PUBLIC_ZARN_WALLET_AES_KEY ?? '',
  multipleWalletKey: process.env.EXPO_PUBLIC_ZARN_PAYMENT_KEY ?? '',
  logProjectId: process.env.EXPO_PUBLIC_ZARN_LOG_PROJECT_ID ?? '',
  logApiKey: process.env.EXPO_PUBLIC_ZARN_LOG_API_KEY ?? '',
  logKey: process.env.EXPO_PUBLIC_ZARN_LOG_KEY ?? '',
  storeDesKey: process.env.EXPO_PUBLIC_ZARN_STORE_DES_KEY ?? '',
  storePwdKey: process.env.EXPO_PUBLIC_ZARN_STORE_MARKER ?? '',

  /** Company codes whose agreements are asked for again whenever the app comes back on screen. */
  privacyTenants: (process.env.EXPO_PUBLIC_ZARN_PRIVACY_TENANTS ?? '')
    .toLowerCase()
    .split(',')
    .filter(Boolean),
};

/** Hosts are given with or without a closing slash. */
function host(value: string | undefined): string {
  return (value ?? '').trim().replace(/\/+$/, '');
}
