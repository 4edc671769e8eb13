/*
 * Fetches the stores, the weeks to choose from and the preview of a store's schedule. The preview
 * arrives as sections with rows inside and leaves as one flat list, in which each row carries the
 * id and heading of its section. What a section's key means depends on the view, so the view
 * steers the request, the headings and the paging.
 */
import { AppConfig } from '@/core/config';
import { getHHmmFormat } from '@/core/dates';
import type { DayRange } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import type { Page } from '@/core/paged';
import { fieldsOf, readDay, readRows, readTime } from '@/core/read';
import { accrualFlags } from '@/core/session/requestFields';
import { dateWithWeekday } from '../common/dayTexts';
import '../texts';

export interface Store {
  unitId: string;
  unitCode: string;
  unitName: string;
}

/**
 * The numbers are what the request sends as its type, so they must stay as the back end knows
 * them.
 */
const PreviewType = { month: 0, week: 1, day: 2 } as const;
export type PreviewView = keyof typeof PreviewType;

export interface PreviewQuery extends DayRange {
  unitId: string;
  view: PreviewView;
}

export interface PreviewRow {
  /**
   * Built from page, section and row, as in '2 0 3', so it stays unique when pages are joined. It
   * describes a position, not a person or shift.
   */
  id: string;
  /** Two sections may have the same heading: people share names. */
  sectionId: string;
  heading: string;
  shiftDate: string;
  empName: string;
  shift?: { name: string; from: string; to: string };
  /** Undefined on a day without leave. */
  leave?: { leaveName: string; startTime: string; endTime: string }[];
}

export const getStores = async (tag: string): Promise<Store[]> =>
  readRows(await get(UrlCatalog.getStandardPreviewShoplists(), tag), (row) => ({
    unitId: row.text('unitId'),
    unitCode: row.text('unitCode'),
    unitName: row.text('unitName'),
  }));

export const getWeeks = async (tag: string) =>
  readRows(await get(UrlCatalog.getWeekSelect(), tag), (row) => ({
    startDate: row.day('startDate'),
    endDate: row.day('endDate'),
    isCurrent: row.flag('isCurrentWeek'),
  }));

/** The back end's key, in every language. */
const NOT_SCHEDULED = '未排班';

/**
 * A month's key is shown as it stands. The other views expect a date or a time, and fall back to
 * the raw key if it cannot be read as one.
 */
function headingOf(key: string, view: PreviewView): string {
  if (view === 'month') return key;
  // Must come before the parsing: this key is neither a day nor a time and would otherwise be
  // shown untranslated.
  if (key === NOT_SCHEDULED) return t('mobile.module.home.schedule.noscheduling');
  const [day, time] = [readDay(key), readTime(key)];
  if (view === 'week') return day ? dateWithWeekday(day) : key;
  return time ? getHHmmFormat(time) : key;
}

export async function getPreview(
  { view, ...asked }: PreviewQuery,
  pageIndex: number,
  tag: string,
): Promise<Page<PreviewRow>> {
  // The view was taken out of the spread fields above, so it goes out only as its number in type.
  const query = {
    ...asked,
    ...accrualFlags(),
    type: PreviewType[view],
    pageIndex,
    pageSize: 31,
    scheduleUrl: AppConfig.desScheduleAddress,
  };
  const reply = fieldsOf(await get(UrlCatalog.getStandardPreviewShopDetailNew(query), tag));
  // Shift and leave are read independently, so a row can have both, either or neither.
  const sections = reply.rows('data', (section, sectionAt) =>
    section.rows('data', (row, at) => ({
      id: `${pageIndex} ${sectionAt} ${at}`,
      sectionId: `${pageIndex} ${sectionAt}`,
      heading: headingOf(section.text('key'), view),
      shiftDate: row.day('shiftDate'),
      empName: row.text('empName'),
      shift: row.flag('isSchedule')
        ? { name: row.text('shiftType'), from: row.time('shiftTimeFrom'), to: row.time('shiftTimeTo') }
        : undefined,
      leave: row.flag('isLeaveEvent')
        ? row.rows('leaveEventInfo', (leave) => ({
            leaveName: leave.text('leaveName'),
            startTime: leave.text('startTime'),
            endTime: leave.text('endTime'),
          }))
        : undefined,
    })),
  );
  // Only the month view loads further pages: with totalPage 3, page 2 has more and page 3 has not.
  // A missing total ends the list.
  return { rows: sections.flat(), hasMore: view === 'month' && pageIndex < (reply.number('totalPage') ?? 0) };
}
