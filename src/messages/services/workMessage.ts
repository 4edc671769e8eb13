import type { Fields } from '@/core/read';

/** The `messageType` of a work message. */
export const MessageConsts = {
  workNotice: 1,
  workCustomNoti: 2,
  workFormUnSigned: 3,
  workFormApprove: 4,
  workFormReject: 5,
  workFormCancel: 6,
  workContract: 7,
  workAgreement: 8,
  workAttendSheet: 9,
  workSchedule: 10,
  workAuthrotize: 11,
  workFormRefuse: 12,
  workCoin: 13,
  workAnnual: 14,
  workUndersign: 15,
  healthReport: 16,
  richNotification: 19,
  shiftApprove: 20,
  CCNotification: 21,
  attendanceConfirm: 22,
  workScheduleLead: 27,
  appPocketNews: 28,
} as const;

/** A work message, a to-do or a pushed message. */
export interface WorkMessage {
  messageId: string;
  /** 0 where it has none. */
  messageType: number;
  title: string;
  msgContent: string;
  pushTime: string;
  formType: string;
  processId: string;
  workItemId: string;
  /** Its form still waits for the person. */
  isWaiting: boolean;
  /** The end of a page's address. Present but empty: it can only be handled on a computer. */
  h5Url?: string;
  h5UrlFlag?: number;
  h5FullUrl: string;
  /** Empty: the current company's. */
  companyCode: string;
  personId: string;
}

export function readWorkMessage(row: Fields): WorkMessage {
  const { h5Url } = row.wire;
  return {
    messageId: row.text('messageId'),
    messageType: row.number('messageType') ?? 0,
    title: row.text('title'),
    msgContent: row.text('msgContent'),
    pushTime: row.text('pushTime'),
    formType: row.text('formType'),
    processId: row.text('processId'),
    workItemId: row.text('workItemId'),
    isWaiting: row.text('isHistory') === '0',
    h5Url: typeof h5Url === 'string' ? h5Url : undefined,
    h5UrlFlag: row.number('h5UrlFlag'),
    h5FullUrl: row.text('h5FullUrl'),
    companyCode: row.text('companyCode'),
    personId: row.text('personId'),
  };
}
