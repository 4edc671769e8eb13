/*
 * Loads shift notices and sends the user's answers to them. Both requests carry the same sender
 * fields, and the replies are turned into the types below, so screens don't handle wire names. An
 * answer gives the notice's id and names the chosen lines by their time text.
 */
import { getCompanyCode } from '@/core/common';
import { EnvConfig } from '@/core/config';
import { post, postAnswer } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import { readRows } from '@/core/read';
import { ownPersonId } from '@/core/session/requestFields';

/** Three columns, shown as they come. `time` is also what an answer names the line by. */
export interface ShiftLine {
  key: number;
  time: string;
  classInfo: string;
  date: string;
}

export interface ShiftNews {
  id: string;
  time: string;
  lines: ShiftLine[];
  comment: string;
}

/**
 * Agreeing is 0, so a status must be compared with these values and not tested for truth.
 */
export const Answer = { agree: 0, refuse: 1 } as const;

/**
 * Read once when the module loads. Reading the clock inside noticePageAddress would give a new
 * address at each render.
 */
const startedAt = Date.now();

/** Fetched anew once in each run of the app. */
export const noticePageAddress = () => `${EnvConfig.baseUrlMobile}schduleInfo/schdule.html?t=${startedAt}`;

/**
 * A function, so that person and company are read at the time of each request.
 */
const sender = () => ({ PersonId: ownPersonId(), companyCode: getCompanyCode() });

export const getShiftNews = async (tag: string): Promise<ShiftNews[]> =>
  readRows(await post(UrlCatalog.getShiftConfirmationList(), sender(), tag), (row) => ({
    id: row.text('id'),
    time: row.text('time'),
    comment: row.text('shiftComment'),
    lines: row.rows('shiftList', (line, key) => ({
      key,
      time: line.text('time'),
      classInfo: line.text('classInfo'),
      date: line.dayText('date'),
    })),
  }));

export async function answerShifts(Id: string, Status: 0 | 1, lines: readonly ShiftLine[], Msg: string) {
  // The field Date gets the lines' `time` texts, not their `date`; two ticked lines give an array
  // of two.
  const body = { ...sender(), Id, Status, Date: lines.map(({ time }) => time), Msg };
  return outcomeOf(await postAnswer(UrlCatalog.ShiftConfirmation(), body));
}
