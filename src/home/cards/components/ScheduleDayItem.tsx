import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Icon } from '@/ui/icon';
import { textEnd } from '@/ui/platform';
import { AppText, DividerLine } from '@/ui/text';
import { vars } from '@/ui/theme';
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
        <Row amounts={[amount]} key={i} name={name} times={[time]} />
      ))}
      {kind !== 'tasks' &&
        supportsOf(data).map((unit) => (
          <View key={unit} style={styles.row}>
            <AppText style={styles.label}>{t('mobile.module.home.schedule.supportUnit')}</AppText>
            <AppText style={styles.unit}>{unit}</AppText>
          </View>
        ))}
    </View>
  );
}

function FreeDay({ text, isShowOnleft }: { text: string; isShowOnleft?: boolean }) {
  return (
    <View style={[styles.free, !isShowOnleft && styles.centered]}>
      <Icon name="schedule_rest" size={28} />
      <AppText style={styles.freeText}>{text}</AppText>
    </View>
  );
}

interface RowProps {
  name: string;
  times: string[];
  amounts: string[];
  isShift?: boolean;
}

function Row({ name, times, amounts, isShift }: RowProps) {
  return (
    <View style={styles.row}>
      <AppText numberOfLines={2} style={[styles.name, isShift && styles.strong]}>
        {name}
      </AppText>
      <AppText style={[styles.times, isShift && styles.strong]}>{times.join('\n')}</AppText>
      <AppText style={styles.amount}>{amounts.join('\n')}</AppText>
    </View>
  );
}

function Shift({ day }: { day: DayAnswer }) {
  const spans = spansOf(day);
  if (spans.length === 0) return null;
  return (
    <Row
      amounts={spans.map(({ hours }) => `${hours}h`)}
      isShift
      name={day.shiftName || day.ShiftName || ''}
      times={spans.map(({ time }) => time)}
    />
  );
}

function Tasks({ day }: { day: DayAnswer }) {
  const tasks = day.taskList ?? [];
  const longest = Math.max(...tasks.map(({ hours }) => Number(hours) || 0), 1);
  return (
    <View style={styles.tasks}>
      {Boolean(day.supportUnitName) && (
        <>
          <View style={styles.row}>
            <AppText style={[styles.name, styles.strong]}>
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
            <AppText numberOfLines={1} style={[styles.name, styles.taskName]}>
              {taskName}
            </AppText>
            <AppText style={styles.taskTime}>{timeRange(startTime, endTime)}</AppText>
          </View>
          <View style={styles.taskHead}>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${((Number(hours) || 0) / longest) * 100}%` }]} />
            </View>
            <AppText style={styles.amount}>{`${hours ?? 0}h`}</AppText>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  day: { paddingHorizontal: vars.$page_horizontal_space, paddingVertical: 8 },
  free: { height: 68, flexDirection: 'row', alignItems: 'center' },
  centered: { justifyContent: 'center' },
  freeText: { marginStart: 12, fontSize: 16 },
  row: { minHeight: 40, paddingVertical: 8, flexDirection: 'row' },
  name: { flex: 1, marginEnd: 8, fontSize: 15, lineHeight: 22 },
  strong: { fontWeight: 'bold' },
  times: { width: 130, fontSize: 15, lineHeight: 22 },
  amount: { width: 56, fontSize: 15, lineHeight: 22, color: '#7A808B', textAlign: textEnd },
  label: { flex: 1, marginEnd: 8, fontSize: 14, lineHeight: 20, color: '#7A808B' },
  unit: { flexShrink: 1, maxWidth: 200, fontSize: 14, lineHeight: 20, textAlign: textEnd },
  tasks: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: '#F0F2F5',
    borderRadius: 8,
  },
  task: { paddingVertical: 7 },
  taskHead: { flexDirection: 'row', alignItems: 'center' },
  taskName: { fontSize: 14, lineHeight: 20, fontWeight: 'bold' },
  taskTime: { fontSize: 14, lineHeight: 20, color: '#7A808B' },
  track: { flex: 1, height: 8, borderRadius: 4, backgroundColor: '#F0F2F5' },
  bar: { height: 8, borderRadius: 4, backgroundColor: vars.$G_color_mainColorLight },
});
