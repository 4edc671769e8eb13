/*
 * Shows each meal break with its two times and its length, and lets them be edited when `onChange`
 * is given. It keeps no state: a picked time goes through `pickBreakTime`, and the parent gets a
 * whole new array to pass back as `breaks`. A refused time only shows a message.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { FormSection } from '@/ui/forms/FormSection';
import { OptionCard } from '@/ui/forms/OptionCard';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { pickTime } from '@/ui/pickers/pickDate';
import { vars } from '@/ui/theme';
import { isComplete, type MealBreak, minutesOf, pickBreakTime } from './mealBreaks';
import '@/forms/texts';

interface Props {
  breaks: readonly MealBreak[];
  /** The shortest break and the unit of all, in minutes. */
  limit?: number;
  /** Without it the breaks are read-only. */
  onChange?(breaks: MealBreak[]): void;
}

const sides = { startTime: 'mobile.module.common.startTime', endTime: 'mobile.module.common.endTime' };

/** The meal breaks of an overtime form, a section each. */
export function MealPartView({ breaks, limit, onChange }: Props) {
  // Works on the breaks of the render in which the card was pressed. If the picker gives no time,
  // nothing changes.
  const pickSide = async (index: number, side: keyof MealBreak) => {
    const { [side]: own, startTime } = breaks[index]!;
    // Opens at the side's own time, else at the start: for a break of 12:00 without an end, the
    // end picker opens at 12:00.
    const time = await pickTime({ title: t(sides[side]), value: own || startTime || '00:00' });
    if (!time) return;
    const picked = pickBreakTime(breaks, index, side, time, limit);
    if ('problem' in picked) return showMessage('error', picked.problem);
    // The refusal of the last pick would still be on show.
    hideMessage();
    onChange?.(picked.breaks);
  };

  // A new break is refused while another lacks a time. `every` is true for an empty list, so the
  // first one can be added.
  const add = () => {
    if (breaks.every(isComplete)) onChange?.([...breaks, { startTime: '', endTime: '' }]);
    else showMessage('error', t('mobile.module.overtime.pleaseentercomplete'));
  };

  return (
    <>
      {breaks.map((one, index) => {
        // Numbered by place and also used as the key: once break 1 is deleted, the former break 2
        // takes over its title and key.
        const title = `${t('mobile.module.overtime.mealpart')} ${index + 1}`;
        // Undefined when read-only, so the section has no delete button. The filter compares
        // objects, not times, so another break with equal times stays.
        const remove = onChange && (
          <Button
            label={t('mobile.apply.deleteitem', { title })}
            onPress={() => onChange(breaks.filter((other) => other !== one))}
            size="small"
            textStyle={styles.danger}
            title={t('mobile.module.common.delete')}
            variant="text"
          />
        );
        // The minutes card can't be pressed, as its value follows from the times: 12:00-12:45
        // shows 45, and a break without an end shows 0.
        return (
          <FormSection end={remove} key={title} title={title}>
            {(['startTime', 'endTime'] as const).map((side) => (
              <OptionCard
                detailText={one[side]}
                key={side}
                onPress={onChange && (() => pickSide(index, side))}
                placeholder={t('mobile.module.overtime.overtimeapplypicker')}
                title={t(sides[side])}
              />
            ))}
            <OptionCard detailText={String(minutesOf(one))} title={t('mobile.module.overtime.mealminutes')} />
          </FormSection>
        );
      })}
      {onChange && (
        <Button
          onPress={add}
          style={styles.add}
          title={t('mobile.module.overtime.mealpart.add')}
          variant="tinted"
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  danger: { color: vars.$danger_text_color },
  add: { marginTop: 12, marginHorizontal: vars.$page_horizontal_space },
});
