/*
 * Lets a person narrow a list of forms by dates and form types, and hands the result back through
 * callbacks without asking the back end itself. All choices gather in one draft state, so the
 * caller learns nothing until OK sends the draft to onDone or the reset button sends fresh
 * defaults to onReset. While "recent" is selected the draft holds empty dates, and real ones are
 * filled in only on the way out. Picking a date ends "recent", and OK accepts two dates or none,
 * but not one alone.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getYYYYMMDDFormat } from '@/core/dates';
import type { FormType } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Chip, Chips } from '@/ui/controls/Chip';
import { Card } from '@/ui/layout/Card';
import type { HeaderProps } from '@/ui/layout/Header';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { pickDate } from '@/ui/pickers/pickDate';
import { kindOf } from '../kinds';
import { defaultFilter } from './filter';
import '@/forms/texts';

export interface FilterChoice {
  /** In the order in which they were chosen. */
  codes: readonly string[];
  isRecent: boolean;
  /**
   * '' means no date. Both ends are compared as text, so they need a form that sorts by time, such
   * as '2020-03-05'.
   */
  startDate: string;
  endDate: string;
}

interface Props {
  types: readonly FormType[];
  start: FilterChoice;
  header: Pick<HeaderProps, 'onBack' | 'actions' | 'variant'>;
  /** "Recent" can only be left by picking dates, so there always is a range. */
  needsRange?: boolean;
  latestDate?: string;
  onDone(choice: FilterChoice): void;
  onReset(choice: FilterChoice): void;
}

export function defaultChoice(): FilterChoice {
  const { startDate, endDate } = defaultFilter();
  return { codes: [], isRecent: true, startDate, endDate };
}

export function FilterResetDoneBar({
  onResetPress,
  onDonePress,
}: Record<'onResetPress' | 'onDonePress', () => void>) {
  return (
    <ActionBar>
      <Button onPress={onResetPress} title={t('mobile.module.myform.reset')} variant="secondary" />
      <Button onPress={onDonePress} title={t('mobile.module.common.ok')} />
    </ActionBar>
  );
}

/** The two kinds of trip share one name in the app; where a company has both, the back end's tell them apart. */
function labelOf({ Type, Description }: FormType, all: readonly FormType[]): string {
  const key = kindOf({ formType: Type })?.name;
  // Compares text keys, not codes: if two listed types lead to the same key, both fall back to
  // their Description, while either one alone gets the translated name.
  const isShared = all.some((other) => other.Type !== Type && kindOf({ formType: other.Type })?.name === key);
  return key && !isShared ? t(key) : Description;
}

const noDates = { startDate: '', endDate: '' };
const ends = {
  startDate: 'mobile.module.common.startTime',
  endDate: 'mobile.module.common.endTime',
} as const;

export function FilterPage({ types, start, header, needsRange, latestDate, onDone, onReset }: Props) {
  // Recent choices arrive with real dates; blanking them leaves the two date chips unselected.
  // `start` only seeds the state, so a later change of the prop has no effect.
  const [choice, setChoice] = useState(start.isRecent ? { ...start, ...noDates } : start);
  const { codes, isRecent, startDate, endDate } = choice;
  // Merges into the latest state, so a date that arrives after the picker's await doesn't undo
  // types toggled meanwhile.
  const change = (part: Partial<FilterChoice>) => setChoice((before) => ({ ...before, ...part }));

  const toggle = (code: string) =>
    change({ codes: codes.includes(code) ? codes.filter((one) => one !== code) : [...codes, code] });

  const pickEnd = async (end: keyof typeof ends) => {
    const value = choice[end] || startDate || endDate || undefined;
    const date = await pickDate({ title: t(ends[end]), value, max: latestDate });
    if (!date) return;
    const range = { startDate, endDate, [end]: date };
    // An empty end must be excluded, since '2020-03-05' > '' is true. An empty start needs no such
    // check, and equal days pass.
    const isReversed = range.endDate !== '' && range.startDate > range.endDate;
    if (isReversed) showMessage('warning', t('mobile.module.revoke.starttimelow'));
    // Only the end just picked is cleared: with start 2020-03-05, picking end 2020-03-04 keeps the
    // start and leaves the end ''.
    change({ isRecent: false, [end]: isReversed ? '' : date });
  };

  const done = () => {
    // The two negations differ exactly when one date is set and the other is empty.
    if (!startDate !== !endDate) showMessage('warning', t('mobile.module.myform.completetimemessage'));
    else onDone(isRecent ? { ...defaultChoice(), codes } : choice);
  };

  return (
    <Screen
      {...header}
      footer={<FilterResetDoneBar onDonePress={done} onResetPress={() => onReset(defaultChoice())} />}
      title={t('mobile.module.myform.nav.menu.picker')}
    >
      <Card title={t('mobile.module.myform.datasection')}>
        <Chips style={styles.chips}>
          <Chip
            onPress={() => change({ ...noDates, isRecent: needsRange || !isRecent })}
            selected={isRecent}
            title={t('mobile.module.myform.recenttwomonth')}
          />
        </Chips>
        <Chips style={styles.chips}>
          {(['startDate', 'endDate'] as const).map((end) => (
            <Chip
              icon="ic_arrow_down"
              key={end}
              onPress={() => pickEnd(end)}
              selected={choice[end] !== ''}
              title={getYYYYMMDDFormat(choice[end]) || t(ends[end])}
            />
          ))}
        </Chips>
      </Card>
      <Card title={t('mobile.module.verify.formtext')}>
        <Chips style={styles.chips}>
          {types.map((type) => (
            <Chip
              key={type.Type}
              onPress={() => toggle(type.Type)}
              selected={codes.includes(type.Type)}
              title={labelOf(type, types)}
            />
          ))}
        </Chips>
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ chips: { marginTop: 8 } });
