/*
 * Keeps two short lists on the phone, past search texts and the labels of picked projects, and
 * opens the project search with them. Both lists come from one factory and share a table, told
 * apart by a flag, the company and the user. A pick comes back as a position, is turned into its
 * project for the caller, and then has its label remembered for the next opening.
 */
import { LocalStore, writeCopy } from '@/core/db';
import { NavigationService } from '@/core/navigation';
import type { Fields } from '@/core/read';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';
import type { Choice } from '@/forms/common/apply';

const RECOMMEND_CODE_AMOUNT = 3;
const HISTORY_LENGTH = 5;

export const readProjects = (reply: Fields): Choice[] =>
  reply.rows('CustomerList', (row) => ({ id: row.text('CustId', 'Id'), label: row.text('CustName') }));

/** A short list of the person's own on the phone, oldest first, in which each text stands once. */
function recentList(recommend: boolean, length: number) {
  // A function, because the lists are made once when the module loads, while the company and user
  // can change with each sign-in.
  const own = () => ({
    recommend,
    companyCode: getHomeCompanyCode(),
    user_id: session.loginResponseData?.UserID ?? '',
  });
  const rows = () => LocalStore.where('ProjectCode', own());
  const all = () => rows().map(({ code }) => code);
  const without = (text: string) => all().filter((code) => code !== text);
  const store = (codes: string[]) =>
    writeCopy((tx) => {
      // The whole list is rewritten, so row order stays the order of use. The slice keeps the
      // newest: a sixth search drops the oldest of five.
      tx.delete(rows());
      for (const code of codes.slice(-length)) tx.create('ProjectCode', { code, ...own() });
    });
  return {
    all,
    // A text that is already listed moves to the end and does not appear twice.
    add: (text: string) => store([...without(text), text]),
    remove: (text: string) => store(without(text)),
  };
}

export const searchHistory = recentList(false, HISTORY_LENGTH);
const pickedCodes = recentList(true, RECOMMEND_CODE_AMOUNT);

export function openProjectSearch(projects: readonly Choice[], onPick: (project: Choice) => void): void {
  const projectCodeData = projects.map(({ label }) => label);
  NavigationService.goToRouterName('ProjectCodeSearchPage', {
    projectCodeData,
    // A project may have closed since, or belong to another company.
    recommendCodeArray: pickedCodes.all().filter((code) => projectCodeData.includes(code)),
    onPick(position) {
      // The search knows labels only, and two projects may share one, so the position finds the
      // right project.
      const project = projects[position]!;
      onPick(project);
      pickedCodes.add(project.label);
    },
  });
}

export interface ListedCode {
  code: string;
  position: number;
}

/** The codes that hold every word of the text; those that start with it come first. */
export function searchCodes(codes: readonly ListedCode[], text: string): ListedCode[] {
  // A blank text gives one empty word, which every code holds, so the full list stays in its
  // order.
  const query = text.trim().toLowerCase();
  const words = query.split(/\s+/);
  const rank = ({ code }: ListedCode) => (code.toLowerCase().startsWith(query) ? 0 : 1);
  return codes
    .filter(({ code }) => words.every((word) => code.toLowerCase().includes(word)))
    .sort((a, b) => rank(a) - rank(b));
}
