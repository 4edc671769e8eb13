/*
 * Fetches the later pages of a batch and reads the child forms out of a reply. The first page goes
 * through the same reader, so all pages have one shape.
 */
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import type { FormDetail } from '../readFormDetail';

/**
 * Also tells when the end is reached: of 12 child forms two pages cover 10, so more are offered;
 * three cover 15.
 */
export const PAGE_SIZE = 5;

export const pageOfChildren = (reply: unknown): Fields[] =>
  fieldsOf(reply).rows('formDetailList', (row) => row);

/** A further page of a batch's child forms; the first came with the form. */
export async function getBatchDetailForServer({ head, formType }: FormDetail, pageIndex: number) {
  const { verSeven, verNine } = session.companyResponseData ?? {};
  const reply = await post(UrlCatalog.getFormsDetailByCloud(), {
    processId: head.id,
    workItemId: head.workItemId,
    formType,
    pageSize: PAGE_SIZE,
    pageIndex,
    SessionId: session.loginResponseData?.SessionId,
    whetherUseNewPermissions: verNine?.whetherUseNewPermissions,
    isUseNewCalculate: verSeven?.isUseNewCalculate,
    IsUseNewWorkflow: false,
    isUsedAccrual: verSeven?.isUsedAccrual,
    isHistory: false,
    EntranceOfFormDetail: 0,
  });
  return pageOfChildren(reply);
}
