/*
 * Turns an address, and for a POST its content, into the exact request that the host will send.
 * The `Surroundings` passed in supply session, tenant, time and nonce, so both entry points work
 * on one snapshot. Each decides whether the address belongs to the cloud forwarding service, signs
 * what it has built, and merges the cloud or plain headers with the common ones. A GET has its
 * query rewritten before signing; a POST has its content extended instead. Header values are made
 * sendable last.
 */
import { encodeBase64 } from '@/core/crypto';
import type { RequestOptions } from '@/host/http/types';
import { encodeQuery } from './catalogue/query';
import { requestSign } from './sign';
import { isAddressList, isOn, type Surroundings } from './surroundings';

/** A request as it leaves the app; a second attempt sends the very same. */
export interface Prepared {
  /**
   * For a GET this can differ from the address passed in, as the query may have been rewritten.
   */
  url: string;
  options: RequestOptions;
}

type Headers = Record<string, string>;
type Items = Record<string, string>;

/**
 * Fragments looked for anywhere in the address, with upper and lower case told apart. A shorter
 * fragment therefore covers more addresses.
 */
const loginPaths = [
  // Also covers "usercenter/app/user".
  'usercenter/app/use',
  'Other/GetSysParaInfo',
  'login/login',
  'privacy-protocol/getCommonAndStoreConfigNew',
  'user/app/loginmode',
  'Login/OauthValidate',
  'adfsLogin/ssoLogin',
  'login/messageLogin',
  'privacy-protocol/getTenantKey',
  'showNewConfigEncrypt',
  'appUserInfo/saveVersionEffectiveInfo',
  'Login/UserBaseInfoWithSign',
  'app/person/',
  'login/updateForPhoneInfoChange',
  'privacy-protocol/getCommonPrivacy',
  'usercenter/user/userPrivacyProtocol',
  'saveRegistrationIdToRedis',
  'usercenter/user/usernamebymobile',
  'sms/timestamp',
];

const punchPaths = [
  'deviceCloud/app',
  'timeService/getServerTime',
  'analysisBaiduMapAddres',
  'app/SubmitEmployeeAttendanceDataByMAP',
  'smsLanguageTemplat',
];

function sceneOf(url: string): string | undefined {
  const has = (path: string) => url.includes(path);
  // Login goes first because `deviceCloud/app` in the punch list also matches
  // `deviceCloud/app/login/login`.
  if (loginPaths.some(has)) return 'login';
  return punchPaths.some(has) ? 'punch' : undefined;
}

/**
 * decodeURIComponent throws on a malformed escape such as `%E5%`. Such text is kept as written, so
 * one bad item does not stop the request.
 */
function decodeItem(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/**
 * Empty pieces are dropped, an item without `=` gets an empty value, and of two items with one
 * name the last wins.
 */
function parseQuery(query: string): Items {
  const items = query.split('&').filter(Boolean);
  return Object.fromEntries(
    items.map((item) => {
      // Only the first `=` separates: `a=b=c` gives the name `a` and the value `b=c`.
      const [name = ''] = item.split('=', 1);
      return [decodeItem(name), decodeItem(item.slice(name.length + 1))];
    }),
  );
}

/** What the cloud forwarding service wants to know with every call. */
function callerFields({ app, generation, companyCode, userId }: Surroundings): Items {
  return {
    apiAddress: app.desApiAddress,
    zudFlag: generation,
    appVersion: app.appVersion,
    companyCode,
    userId,
  };
}

/** The item `source` names the path on the tenant's server; it and the other items travel in a header. */
function forward(url: string, s: Surroundings): { url: string; target: string } {
  // An address without a query gives an empty record here and still receives the caller's fields.
  const [base, query = ''] = url.split('?');
  // `source=Form/List&a=1&b=2` gives the target `Form/List?a=1&b=2`. The caller's fields go into
  // the address alone, where they replace items of the same name.
  const { source, ...items } = parseQuery(query);
  return {
    url: `${base}?${encodeQuery({ ...items, ...callerFields(s) })}`,
    target: source === undefined ? '' : `${source}?${encodeQuery(items)}`,
  };
}

/**
 * On these addresses the token item is emptied whatever its value, even if it is not the present
 * session's token.
 */
const tokenItemPaths = ['v7/modules', 'api/appHomeConfigurationList', 'v2/getEmployeeAttendanceData'];

/** Takes the session token out of the query, where servers and proxies would write it down; a header carries it. */
function withoutToken(url: string, token: string): string {
  if (url.includes('sessionId=')) {
    // The token may stand in the address raw or percent-encoded. Without a session, or if neither
    // form occurs, the address stays untouched.
    const written = token && [token, encodeURIComponent(token)].find((one) => url.includes(one));
    if (!written) return url;
    const item = `sessionId=${written}`;
    // The whole item is tried first, so that a path with the same text in it survives:
    // `/TOKEN/a?sessionId=TOKEN` loses only the second one.
    return url.includes(item) ? url.replace(item, 'sessionId=') : url.replace(written, '');
  }
  if (tokenItemPaths.some((path) => url.includes(path))) {
    // Covers item names ending in lower-case `token`. `$1` puts separator and name back, so
    // `?token=abc&b=1` becomes `?token=&b=1`.
    return url.replace(/([?&][^&=]*token=)[^&]*/g, '$1');
  }
  // Here `value` is itself an encoded query. Its inner `=` is written `%3D`, which is why the
  // first check does not see it.
  if (url.includes('value=') && url.includes('sessionId')) {
    const start = url.indexOf('?') + 1;
    const items = parseQuery(url.slice(start));
    const inner = parseQuery(items.value ?? '');
    // Returning early keeps the order and the encoding of an address that needs no change.
    if (inner.sessionId === undefined) return url;
    return url.slice(0, start) + encodeQuery({ ...items, value: encodeQuery({ ...inner, sessionId: '' }) });
  }
  return url;
}

/**
 * The values are raw here and may hold any characters; `sendable` encodes them at the end.
 */
function cloudHeaders({ app, generation, companyCode, timeZone }: Surroundings): Headers {
  return {
    interfaceZudFlag: generation,
    interfaceApiAddress: app.desApiAddress,
    tenant: companyCode,
    interfaceShiftAddress: app.desScheduleAddress,
    interfaceJavaUrl: app.javaUrl,
    Authorization: `Bearer ${app.sessionId}`,
    interfaceMSGCenterAddress: app.desMSGCenterAddress,
    interfaceUserCenterAddress: app.userCenterAddress,
    singleLoginAddress: app.desBaseSSOCenter,
    zarnLanguage: app.appLanguage,
    reportAddress: app.desAnnualAddress,
    coreHRAddress: app.desCoreHRAddress,
    newPermissionUrl: app.desNewPermissionAddress,
    interfaceScheduleJavaServerAddress: app.desScheduleJavaServerAddress,
    deviceCloudAddress: app.desDeviceAddress,
    serverAddresses: app.serverInnerAddresses,
    timezone: timeZone,
    serverAttendanceJavaAdderss: app.serverAttendanceJavaAdderssDes,
    javaApppunchServerAddress: app.javaApppunchServerAddressDes,
    interfaceConfigCenterAddress: app.desInterfaceConfigCenterAddress,
  };
}

/**
 * The language goes out under two header names with the same value.
 */
function plainHeaders({ app, companyCode, timeZone }: Surroundings): Headers {
  return {
    tenant: companyCode,
    Authorization: `Bearer ${app.sessionId}`,
    zarnLanguage: app.appLanguage,
    Zarn_language: app.appLanguage,
    timezone: timeZone,
  };
}

function commonHeaders(url: string, sign: string, s: Surroundings): Headers {
  const trace = encodeBase64(s.traceId);
  const app = encodeBase64('App');
  const scene = sceneOf(url);
  // Spread last by both callers, so these win over a header of the same name. Without a scene the
  // `X-SCENE` header is left out altogether rather than sent empty.
  return {
    timestamp: String(s.now),
    'app-nonce': s.nonce,
    sign,
    'X-ORIGIN': 'App',
    'X-Correlation-ID': s.correlationId,
    ...(scene && { 'X-SCENE': scene }),
    sw8: ['1', trace, trace, '0', app, app, app, encodeBase64('127.0.0.1:8080')].join('-'),
  };
}

/** Headers are plain ASCII: browsers refuse anything else, and a line break would start another header. */
function sendable(headers: Headers): Headers {
  // Whole runs are matched, not single characters: encodeURIComponent throws on half a surrogate
  // pair, and a run keeps both halves of an emoji together. A `%` is left alone, so text that is
  // already encoded is not encoded twice.
  const encode = (value: string) => value.replace(/[^\x20-\x7e]+/g, encodeURIComponent);
  return Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, encode(value)]));
}

export function prepareGet(address: string, s: Surroundings): Prepared {
  const { requestTimeout } = s.app;
  // Leaves before any signing or header work, so these requests carry neither session nor tenant.
  if (isAddressList(address, s)) {
    return { url: address, options: { method: 'GET', timeOut: requestTimeout / 3 } };
  }
  const forwarded = isOn(address, s.app.baseUrlCloud) ? forward(address, s) : undefined;
  // Must come after forwarding, which writes the query anew, and before signing, because the
  // signature has to fit the address that is sent.
  const url = withoutToken(forwarded?.url ?? address, s.app.sessionId);
  // Time and nonce are the same ones that commonHeaders sends along with the signature.
  const sign = requestSign(url, undefined, String(s.now), s.nonce);
  const headers = {
    ...(forwarded ? { ...cloudHeaders(s), Url: forwarded.target } : plainHeaders(s)),
    ...commonHeaders(url, sign, s),
  };
  return {
    url,
    options: {
      method: 'GET',
      timeOut: requestTimeout,
      headers: sendable(headers),
      tenant: s.companyCode,
    },
  };
}

/** `target` is the path on a tenant's server that the cloud forwarding service is to call. */
export function preparePost(
  url: string,
  content: unknown,
  target: string | undefined,
  s: Surroundings,
): Prepared {
  const isCloud = isOn(url, s.app.baseUrlCloud);
  const wantsCaller = !target && (isCloud || url.startsWith('api/v1/login/updateForPhoneInfoChange'));
  // A list has no place for the caller's fields.
  const isRecord = content == null || (typeof content === 'object' && !Array.isArray(content));
  // Spreading null or undefined adds nothing, so a call without content sends just the caller's
  // fields. Being spread last, these replace fields of the same name in the content.
  const whole = wantsCaller && isRecord ? { ...content, ...callerFields(s) } : content;
  const body = whole == null ? undefined : JSON.stringify(whole);
  // Without a body there is nothing to sign and the header stays empty. Otherwise the serialized
  // text is signed, so `body` must not be serialized again later.
  const sign = body === undefined ? '' : requestSign(url, body, String(s.now), s.nonce);
  const headers: Headers = {
    ...(isCloud ? cloudHeaders(s) : plainHeaders(s)),
    ...commonHeaders(url, sign, s),
  };
  if (target) headers.Url = target;
  // Has to follow the merge above, since it replaces the Bearer credential. It uses the same time
  // as the `timestamp` header.
  if (url.includes('usercenter/app/encrypt/userinfo')) {
    headers.Authorization = `Basic ${encodeBase64(`app:${s.companyCode}:${s.clientPassword}:${s.now}`)}`;
  }
  // The added time counts characters of the body in full steps of 10,000: 9,999 add nothing,
  // 25,000 add two seconds, and from 1,200,000 on it stays at 120.
  return {
    url,
    options: {
      method: 'POST',
      // A weak line carries 10 kB a second. Nobody waits much longer than that for a photo, even if a form holds five.
      timeOut: s.app.requestTimeout + 1000 * Math.min(120, Math.floor((body?.length ?? 0) / 10_000)),
      headers: sendable(headers),
      body,
      tenant: s.companyCode,
    },
  };
}
