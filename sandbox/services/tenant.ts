import { environment } from '../data/addresses';
import { boxKey, totpKey } from '../data/boxes';
import {
  configurationOf,
  findTenant,
  loginModes,
  otherLanguages,
  type Tenant,
  tenants,
} from '../data/tenants';
import { shareOfState } from '../state';
import { sealed } from '../wire/ciphers';
import { Bare, bare, type Call, type Endpoints, fields, page, refuse, text } from '../wire/endpoint';
import type { Command } from '../wire/service';

function tenantNamed(code: string): Tenant {
  return (
    findTenant(code) ?? refuse(`There is no company with the code "${code}".`, `没有代码为“${code}”的公司。`)
  );
}

const configValues: Record<string, string> = {
  'Disable.Tamper.Secret.Key': boxKey,
  'TOTP.Secret.Key': totpKey,
  'System.Domain.Url': 'localhost',
  'ZarnMap.Config.Provider': 'amap',
  'ZarnMap.Config.AK.iOS': 'sandbox-map-key',
  'AndroidConfig.WebView.Engine': 'system',
  'Account:Date:Date': 'YYYY-MM-DD',
  'Account:Date:Time': 'HH:mm:ss',
};

/** Keys without a value are missing in the answer. */
function configCentre({ body, query, state, origin }: Call): Record<string, string> {
  if (query.tenant) tenantNamed(query.tenant);
  // Only with it there are pages for help.
  const gateway: Record<string, string> = state.scenario.help
    ? { 'CurrentCloud:External:GatewayAddress': origin }
    : {};
  const values = { ...configValues, ...gateway };
  const asked = fields(body).configKey;
  const names = Array.isArray(asked) ? asked.map(String) : [];
  return Object.fromEntries(names.flatMap((name) => (values[name] ? [[name, values[name]]] : [])));
}

const demoSite = page(
  `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Zarn</title>
<body style="font: 16px/1.6 system-ui, sans-serif; margin: 32px 24px; color: #3a3f49">
<h1>See Zarn at work</h1><p>Shifts, punches and approvals of a whole week, in three minutes.</p>
<h1>了解 Zarn</h1><p>三分钟了解一周的排班、打卡与审批。</p>`,
);

const carePage = (title: string, text: string, link = '') =>
  page(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<body style="font: 16px/1.6 system-ui, sans-serif; margin: 24px; color: #3a3f49">
<h1>${title}</h1><p>${text}</p>${link}`,
  );

/** Static files, read without any header. */
export const files: Endpoints = {
  'GET /data/cloudDESDate.json': ({ origin }) =>
    bare({
      data: sealed([
        { tenantCodeList: tenants.map((tenant) => tenant.code), serviceAddress: environment(origin) },
      ]),
    }),
  'GET /demo/': () => demoSite,
  'GET /care/': () =>
    carePage(
      'Employee care and benefits · 员工关怀与福利',
      'This page stands in for a web page of the company’s. 此页面代替公司自己的网页。</p><p>Talk to somebody in confidence, day and night. 全天候保密咨询。',
      '<a href="talk">Who will answer? · 谁来接听？</a>',
    ),
  'GET /care/talk': () =>
    carePage('Who will answer · 谁来接听', 'A counsellor, never your manager. 专业咨询师，而非您的主管。'),
  'GET /micro-chat/index.html': () =>
    carePage('Customer service · 在线客服', 'Hello! What can we do for you? 您好，请问有什么可以帮您？'),
  'GET /ai-assistant-h5-new-calculation/': () =>
    carePage('Assistant · 智能助手', 'You have 3 days of annual leave left. 您还有3天年假。'),
  'GET /filing/': () =>
    carePage(
      'Register of websites · 备案查询',
      'A release opens the public register here. 正式版将在此打开备案查询网站。',
    ),
  'GET /store/': () =>
    carePage(
      'App store · 应用商店',
      'Here a phone would install the newest release. 手机将在此安装最新版本。',
    ),
  /** No company has texts of its own. */
  'GET /language/SAASAPP/config.json': () => new Bare('', 'text/plain', 404),
};

const received = () => bare({ result: true });

/** Reports that the app sends past its request layer. */
export const logs: Endpoints = {
  'POST /analysis/api/dataanalysis/cardlog': received,
  'POST /analysis/api/dataanalysis/moduleclicklog': received,
  'POST /api/v2/events': received,
};

const ofEveryTenant = shareOfState((): Pick<Tenant, 'languages'> => ({}));

export const tenantCommands: Record<string, Command> = {
  /** Until the next reset, every company offers every language. */
  'POST /sandbox/languages': ({ state }) =>
    Object.assign(ofEveryTenant(state), { languages: otherLanguages }),
};

export const beforeLogin: Endpoints = {
  'POST /interfaceservice/api/v2/configCenter': configCentre,
  'GET /mobilesaas/v1/showNewConfigEncrypt': (call) => {
    const tenant = { ...tenantNamed(text(call, 'companyCode')), ...ofEveryTenant(call.state) };
    return sealed(configurationOf(tenant, call.origin, call.state.scenario.update));
  },
  'GET /mobilesaas/v1/privacy-protocol/getTenantKey': (call) => {
    tenantNamed(text(call, 'tenantCode'));
    return { UsercenterPlatform_UsercenterConfig_IntlCallingCode: '86', storedProtocolEnabled_app: 'true' };
  },
  'GET /accounts/usercenter/user/app/loginmode': (call) => loginModes(tenantNamed(text(call, 'tenant'))),
  // Nothing at the start.
  'GET /mobileplatformapi/api/v2/company/info/': (call) => ({
    company: {
      homeImageType: 0,
      logoUrl: '',
      scope: '',
      display: '',
      styleColor: '',
      ...tenantNamed(text(call, 'companyCode')).watermark,
    },
  }),
  'POST /mobilesaas/v1/reservationExperience': () => true,
  /** Store apps that have the app; people may need one before they can sign in. */
  'GET /mobilesaas/v1/api/getStoresPackageArray': ({ state }) => {
    const stores = ['com.huawei.appmarket', 'com.xiaomi.market', 'com.sec.android.app.samsungapps'];
    if (state.scenario.empty) return {};
    return state.scenario.update === 'later' ? stores : { data: stores };
  },
  'POST /mobilesaas/v1/appUserInfo/saveVersionEffectiveInfo': () => true,
  // The session has ended by the time it is sent.
  'GET /mobilesaas/v1/login/logoutForNotification': () => true,
};
