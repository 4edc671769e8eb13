/*
 * Draws one day of a schedule from its answer, or a loading view while there is none. kindOf picks
 * the main part: a free day, a list of tasks, or a shift. Leave and the like follow as rows below
 * it, and then the units where the person helps out. Shift and those entries share Row, which
 * takes texts that are ready to show, while Tasks draws a frame of its own with bars that compare
 * the hours.
 */
import { StyleSheet, View } from 'react-native';
import { listOf } from '@/core/common';
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';
import '../icons';
import { type DayAnswer, entriesOf, kindOf, spansOf, supportsOf, timeRange } from '../services/schedule';
import '../texts';
import { CardLoadingView } from './CardLoadingView';

interface Props {
  /** Undefined while the day is on its way. */
  data?: DayAnswer;
  /** A day without work stands at the left instead of in the middle. */
  isShowOnleft?: boolean;
}

/** What a person does on one day: the shift or its tasks, leave, overtime and trips, and where he helps out. */
export function ScheduleDayItem({ data, isShowOnleft }: Props) {
  if (!data) return <CardLoadingView loadingStyle="scheduleView" />;
  // The kind decides only the main part. The entries below it are drawn for each kind, so a day of
  // rest can still show a row of overtime. The units come from supportsOf except on a day of
  // tasks, because Tasks writes its own unit at the top and it would stand there twice.
  const kind = kindOf(data);
  return (
    <View style={styles.day}>
      {kind === 'none' && (
        <FreeDay isShowOnleft={isShowOnleft} text={t('mobile.module.home.schedule.noscheduling')} />
      )}
      {kind === 'rest' && (
        <FreeDay isShowOnleft={isShowOnleft} text={t('mobile.module.home.schedule.restschedule')} />
      )}
      {kind === 'tasks' && <Tasks day={data} />}
      {kind === 'shift' && <Shift day={data} />}
      {entriesOf(data).map(({ name, time, amount }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two entries may be alike
        <Row key={i} name={name} spans={[{ time, amount }]} />
      ))}
      {kind !== 'tasks' &&
        supportsOf(data).map((unit) => (
          <View key={unit} style={styles.pair}>
            <AppText style={styles.label}>{t('mobile.module.home.schedule.supportUnit')}</AppText>
            <AppText style={styles.unit}>{unit}</AppText>
          </View>
        ))}
    </View>
  );
}

/**
 * Used both for a day without a schedule and for a day of rest; only the text differs. It is
 * centred unless isShowOnleft is set, so leaving the prop out gives the middle.
 */
function FreeDay({ text, isShowOnleft }: { text: string; isShowOnleft?: boolean }) {
  return (
    <View style={[styles.free, !isShowOnleft && styles.centered]}>
      <Icon name="schedule_rest" size={28} />
      <AppText style={styles.freeText}>{text}</AppText>
    </View>
  );
}

/**
 * Row formats nothing itself: the callers hand over the times and amounts as finished texts.
 * isShift changes only the look, with larger times and another colour at the edge.
 */
interface RowProps {
  name: string;
  /**
   * One line for each span. An empty time is allowed, and the name then takes its place on that
   * line.
   */
  spans: { time: string; amount: string }[];
  isShift?: boolean;
}

/** The times first: they are what people look for. */
function Row({ name, spans, isShift }: RowProps) {
  // Without any time the name already stands on the line of the amount, so the smaller name below
  // is left out, or it would appear twice. An entry "Leave" with an empty time is one line; with a
  // time it is two, the time above and "Leave" below.
  const hasTime = spans.some(({ time }) => time);
  return (
    <View style={styles.row}>
      <View style={[styles.edge, isShift && styles.shiftEdge]} />
      <View style={styles.texts}>
        {spans.map(({ time, amount }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the spans are in the order of the day
          <View key={i} style={styles.span}>
            <AppText numberOfLines={2} style={[styles.time, isShift && styles.shiftTime]}>
              {time || name}
            </AppText>
            <AppText style={styles.amount}>{amount}</AppText>
          </View>
        ))}
        {hasTime && (
          <AppText numberOfLines={2} style={styles.name}>
            {name}
          </AppText>
        )}
      </View>
    </View>
  );
}

function Shift({ day }: { day: DayAnswer }) {
  const spans = spansOf(day);
  // A shift without spans draws nothing at all, not even its name, since Row hangs the name on its
  // spans.
  if (spans.length === 0) return null;
  return (
    <Row
      isShift
      name={day.shiftName || day.ShiftName || ''}
      spans={spans.map(({ time, hours }) => ({ time, amount: withUnitLetter(hours, 'h') }))}
    />
  );
}

/**
 * Draws the tasks in the order in which they come. The line with the unit and the divider under it
 * appear only if the unit has a name; a missing code leaves just the dash and the name.
 */
function Tasks({ day }: { day: DayAnswer }) {
  const tasks = listOf(day.taskList);
  // The bars are measured against the longest task, but against no less than one hour. The 1 also
  // keeps the divisor above zero when there are no tasks or none has hours. Tasks of 2 and 4 hours
  // get 50% and 100%; a single task of 0.5 gets 50%, not the full width. Hours that are not a
  // number count as 0 and give an empty bar.
  const longest = Math.max(...tasks.map(({ hours }) => Number(hours) || 0), 1);
  return (
    <View style={styles.tasks}>
      {Boolean(day.supportUnitName) && (
        <>
          <View style={styles.pair}>
            <AppText style={[styles.label, styles.strong]}>
              {t('mobile.module.home.schedule.supportUnit')}
            </AppText>
            <AppText style={[styles.unit, styles.strong]}>
              {`${day.supportUnitCode ?? ''} - ${day.supportUnitName}`}
            </AppText>
          </View>
          <DividerLine />
        </>
      )}
      {tasks.map(({ taskName, startTime, endTime, hours }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a task may come twice a day
        <View key={i} style={styles.task}>
          <View style={styles.taskHead}>
            <AppText numberOfLines={1} style={styles.taskName}>
              {taskName}
            </AppText>
            <AppText style={styles.taskTime}>{timeRange(startTime, endTime)}</AppText>
          </View>
          <View style={styles.taskHead}>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${((Number(hours) || 0) / longest) * 100}%` }]} />
            </View>
            <AppText style={styles.amount}>{withUnitLetter(hours ?? 0, 'h')}</AppText>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * In a style array the later entry wins, so shiftEdge, shiftTime and strong hold only what differs
 * from the style before them and must stay behind it. The track takes the width that the amount
 * leaves free, and the bar's percentage is a share of that.
 */
const styles = StyleSheet.create({
  day: { paddingHorizontal: vars.$page_horizontal_space, paddingVertical: 4 },
  free: { height: 68, flexDirection: 'row', alignItems: 'center' },
  centered: { justifyContent: 'center' },
  freeText: { marginStart: 12, fontSize: textSize.large, fontWeight: '600' },
  row: { marginVertical: 6, flexDirection: 'row' },
  edge: { width: 4, marginEnd: 12, borderRadius: 2, backgroundColor: vars.$G_chart_leave },
  shiftEdge: { backgroundColor: vars.$G_color_mainColorLight },
  texts: { flex: 1 },
  span: { flexDirection: 'row', alignItems: 'baseline' },
  time: { flex: 1, marginEnd: 8, fontSize: textSize.body, lineHeight: 22, fontWeight: '600' },
  shiftTime: { fontSize: 20, lineHeight: 27, fontWeight: 'bold', color: vars.$title_text_color },
  amount: { fontSize: textSize.body, lineHeight: 22, color: vars.$quiet_text_color, textAlign: textEnd },
  name: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  pair: { minHeight: 36, paddingVertical: 8, flexDirection: 'row' },
  label: { flex: 1, marginEnd: 8, fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  strong: { fontWeight: 'bold', color: vars.$main_text_color },
  unit: { flexShrink: 1, maxWidth: 200, fontSize: textSize.small, lineHeight: 20, textAlign: textEnd },
  tasks: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: vars.$hairline_color,
    borderRadius: 12,
  },
  task: { paddingVertical: 7 },
  taskHead: { flexDirection: 'row', alignItems: 'center' },
  taskName: { flex: 1, marginEnd: 8, fontSize: textSize.small, lineHeight: 20, fontWeight: 'bold' },
  taskTime: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  track: { flex: 1, height: 8, marginEnd: 10, borderRadius: 4, backgroundColor: vars.$quiet_color },
  bar: { height: 8, borderRadius: 4, backgroundColor: vars.$G_color_mainColorLight },
});
