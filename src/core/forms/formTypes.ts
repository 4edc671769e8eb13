import { isDD } from '@/core/common';
import { on } from '@/core/events';
import { getCurrentLanguage, getLocale, t } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readRecord, readRows, readTexts } from '@/core/read';
import { whenUserLeaves } from '@/core/session';
import { FormConsts } from './FormConsts';

export interface FormType {
  Type: string;
  /** The name shown, in the language of the request. */
  Description: string;
}

interface NamedType {
  Id: string;
  Name: string;
}

const readFormTypes = (list: unknown): FormType[] =>
  readRows(list, (row) =>
    row.text('Type') ? { Type: row.text('Type'), Description: row.text('Description') } : undefined,
  );

const readNamedTypes = (list: unknown): NamedType[] =>
  readRows(list, (row) => ({ Id: row.text('Id'), Name: row.text('Name') }));

export interface ApproveAuth {
  agree: boolean;
  reject: boolean;
  refuse: boolean;
}

/** The functions that a user must hold to agree to, reject or refuse a form. A trip counts as a leave. */
const rightCodes: Readonly<Record<string, Readonly<Record<keyof ApproveAuth, string>> | undefined>> = {
  [FormConsts.FORMTYPE_PROCESSLEAVEFORM]: codesOf('001'),
  [FormConsts.FORMTYPE_processTravelForm]: codesOf('001'),
  [FormConsts.FORMTYPE_PROCESSBUSINESSTRAVELFORM]: codesOf('001'),
  [FormConsts.FORMTYPE_PROCESSOVERTIMEFORM]: codesOf('002'),
  [FormConsts.FORMTYPE_ExceptionHandlingprocess]: codesOf('009'),
  [FormConsts.FORMTYPE_PROCESSCANCELFORM]: codesOf('011'),
};

function codesOf(form: string) {
  const code = (action: string) => `900110030${form}${action}`;
  return { agree: code('001'), reject: code('002'), refuse: code('003') };
}

/** Whoever holds none gets an empty list. Anything but a list of codes says nothing about the rights. */
function readRights(reply: unknown): string[] {
  const codes = readTexts(reply).filter((text) => /^\d{15}$/.test(text));
  const isList = Array.isArray(reply) && (codes.length > 0 || reply.length === 0);
  if (!isList) throw new RequestError({ text: t('mobile.module.network.common.error') });
  return codes;
}

const nothing = () => ({
  authorized: [] as readonly FormType[],
  forApply: [] as readonly FormType[],
  leaveApplyTypes: [] as readonly NamedType[],
  overTimeTypes: [] as readonly NamedType[],
  rights: [] as readonly string[],
});

/** What the signed-in user's requests have answered. Replaced when somebody else signs in, so late answers are lost. */
let cache = nothing();
let lastLoad = 0;

whenUserLeaves(() => {
  cache = nothing();
});

const nameIn = (types: readonly NamedType[], id: string) => types.find((type) => type.Id === id)?.Name ?? '';

/** Which forms exist for the user, what their types are called, and what the user may do with them. */
export const FormTypeService = {
  /** 0 for simplified Chinese, in which people go by their Chinese names. */
  getLanguage: () => (getLocale() === 'zh' ? 0 : 1),

  getTypes: () => cache.authorized,
  getMyFormTypes: () => cache.forApply,
  getUserApplyTypes: () => cache.forApply,
  getUserApprovalTypes: () => cache.authorized,

  /** Loads the lists anew; what can't be loaded stays as it was. `done` is called in any case. */
  async sendRequestFormTypes(done?: () => void): Promise<void> {
    const own = cache;
    const load = ++lastLoad;
    const query = { language: await getCurrentLanguage() };
    const [authorized, forApply] = await Promise.allSettled([
      get(UrlCatalog.getFormTypes(query)),
      get(UrlCatalog.getMyFormTypes(query)),
    ]);
    // A later load may be in another language, and done already.
    if (load === lastLoad) {
      if (authorized.status === 'fulfilled') own.authorized = readFormTypes(authorized.value);
      if (forApply.status === 'fulfilled') own.forApply = readFormTypes(forApply.value);
    }
    done?.();
  },

  async requestOverTimeTypeAndLeaveApplyType(): Promise<void> {
    const own = cache;
    const types = readRecord(await get(UrlCatalog.getLeaveApplyTypesAndOverTimeTypes()));
    own.leaveApplyTypes = readNamedTypes(types.leaveApplyTypes);
    own.overTimeTypes = readNamedTypes(types.overTimeTypes);
  },

  getLeaveTypeByLeaveId: (id: string) => nameIn(cache.leaveApplyTypes, id),
  getOverTimeTypeById: (id: string) => nameIn(cache.overTimeTypes, id),

  /** Loads the user's approval rights; until then there are none. */
  async getFormApproveAuth(): Promise<void> {
    const own = cache;
    own.rights = readRights(await get(UrlCatalog.getFormApproveAuthByFormType({})));
  },

  isFiveTypeForm: (formType: string) => rightCodes[formType] !== undefined,

  /** Forms without rights of their own can be agreed to and rejected by every approver, but not refused. */
  getFormApproveAuthByFormType(formType: string): ApproveAuth {
    const codes = rightCodes[formType];
    if (!codes) return { agree: true, reject: true, refuse: false };
    const holds = (code: string) => cache.rights.includes(code);
    return { agree: holds(codes.agree), reject: holds(codes.reject), refuse: holds(codes.refuse) };
  },

  /** Whether a batch of agreeing ("A"), rejecting ("R") or refusing ("F") must leave the form out. */
  isSkippedInBatch(formType: string, action: 'A' | 'R' | 'F'): boolean {
    const { agree, reject, refuse } = FormTypeService.getFormApproveAuthByFormType(formType);
    return !{ A: agree, R: reject, F: refuse }[action];
  },

  isShowBatchRefuse: () =>
    Object.keys(rightCodes).some((formType) => FormTypeService.getFormApproveAuthByFormType(formType).refuse),

  isDD,
};

// The names of the types come in the language of the request.
on('changeLanguage', () => {
  if (cache.authorized.length > 0) void FormTypeService.sendRequestFormTypes();
  if (cache.leaveApplyTypes.length + cache.overTimeTypes.length > 0)
    FormTypeService.requestOverTimeTypeAndLeaveApplyType().catch(() => {});
});
