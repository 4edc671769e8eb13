/*
 * Asks the back end for the help page's address, the questions of a category and the answers to a
 * question. Each call awaits the language before it builds its query and passes the caller's `tag`
 * on to `get`. Nothing is caught here, so a failed request rejects towards the screen.
 */
import { checkHttp, getCompanyCode } from '@/core/common';
import { getCurrentLanguage } from '@/core/i18n';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readRows, readText } from '@/core/read';

export interface Problem {
  questionId: string;
  description: string;
}

/** Null when the company has no help page. */
export async function getHelpUrl(tag: string): Promise<string | null> {
  const query = { helpCenterLan: await getCurrentLanguage(), companyCode: getCompanyCode() };
  const address = readText(await get(UrlCatalog.getUserHelperUrl(query), tag));
  return checkHttp(address) ? address : null;
}

export async function getProblems(questionType: number, search: string, tag: string): Promise<Problem[]> {
  const query = { questionType, search, language: await getCurrentLanguage(), companyCode: getCompanyCode() };
  // A search outranks the category. Without one, 0 reads `commonList`, 1 `managerList`, and 2 or
  // anything else `normalList`.
  const list = search ? 'searchList' : (['commonList', 'managerList'][questionType] ?? 'normalList');
  return fieldsOf(await get(UrlCatalog.getProblems(query), tag)).rows(list, (row) => ({
    questionId: row.text('questionId'),
    description: row.text('description'),
  }));
}

export async function getAnswers(
  questionId: string,
  tag: string,
): Promise<{ number: number; text: string }[]> {
  const query = { questionId, language: await getCurrentLanguage(), companyCode: getCompanyCode() };
  const texts = readRows(await get(UrlCatalog.getAnswers(query), tag), (row) => row.text('description'));
  // Numbers come from the order of the reply, starting at 1.
  return texts.map((text, at) => ({ number: at + 1, text }));
}
