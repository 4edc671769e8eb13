/*
 * Draws the parts of an overtime form that an approver may change: two check rows, the list of
 * meals and the meal breaks. `choices` holds the values of the form and what is open to change,
 * `changes` only what the approver has altered; a change is shown where there is one, else the
 * form's value. Each edit hands a new `changes` object to the caller, while local state covers
 * only what is unfolded.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { vornelKey } from '@/forms/common';
import { MealPartView, totalMinutes } from '@/forms/common/mealBreaks';
import { Button } from '@/ui/controls/Button';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import type { Choice, OvertimeChanges, OvertimeChoices } from '../services/overtimeChoices';
import '@/forms/texts';
import '../texts';

const FIRST_MEALS = 4;

interface Props {
  choices: OvertimeChoices;
  changes: OvertimeChanges;
  onChange(changes: OvertimeChanges): void;
}

/** What an approver may change of an overtime form before agreeing. */
export function OvertimeSection({ choices, changes, onChange }: Props) {
  const { compTime, deduction, meals, breaks, differ } = choices;
  // `??` keeps an emptied list as a change: after the last meal is unticked `mealIds` is [], and
  // the form's own meals don't come back.
  const mealIds = changes.mealIds ?? meals.ids;
  const parts = changes.breaks ?? breaks.all;
  // A meal that was taken is never out of sight.
  const [showsAllMeals, setShowsAllMeals] = useState(() =>
    meals.all.slice(FIRST_MEALS).some(({ id }) => mealIds.includes(id)),
  );
  const [showsBreaks, setShowsBreaks] = useState(false);
  // Breaks that are closed to change can still be unfolded to read, provided there are some; open
  // ones unfold even when there are none.
  const canUnfold = breaks.isOpen || parts.length > 0;

  // With a form value of true, the first press sets the change to false and the second to
  // undefined, which shows true again.
  const checkRow = (name: 'isCompTime' | 'deductsMeal', title: string, { isShown, isOpen, value }: Choice) =>
    isShown && (
      <ListRow
        checked={changes[name] ?? value}
        disabled={!isOpen}
        mark="checkbox"
        // A second press takes the change back, and each child form has its own value again.
        onPress={() => onChange({ ...changes, [name]: changes[name] === undefined ? !value : undefined })}
        title={title}
      />
    );
  const toggleMeal = (id: string) =>
    onChange({
      ...changes,
      mealIds: mealIds.includes(id) ? mealIds.filter((one) => one !== id) : [...mealIds, id],
    });
  const compTimeKey = vornelKey(
    'mobile.module.overtime.overtimeapplyturnoff',
    'mobile.module.verify.overtime.comptime.vornel',
  );
  // Offered only while meals are hidden: with 4 meals there is no button, with 5 the fifth waits
  // behind it.
  const viewAll = !showsAllMeals && meals.all.length > FIRST_MEALS && (
    <Button
      onPress={() => setShowsAllMeals(true)}
      size="small"
      title={t('mobile.module.detail.viewall')}
      variant="text"
    />
  );

  return (
    <>
      <Section note={differ ? t('mobile.approvals.sign.mixed') : undefined}>
        {checkRow('isCompTime', t(compTimeKey), compTime)}
        {checkRow('deductsMeal', t('mobile.module.verify.deductmealtime'), deduction)}
      </Section>
      {meals.isShown && (
        <Section end={viewAll} title={t('mobile.module.verify.overtime.meallist')}>
          {meals.all.slice(0, showsAllMeals ? undefined : FIRST_MEALS).map(({ id, title }) => (
            <ListRow
              checked={mealIds.includes(id)}
              disabled={!meals.isOpen}
              key={id}
              mark="checkbox"
              onPress={() => toggleMeal(id)}
              title={title}
            />
          ))}
        </Section>
      )}
      {breaks.isShown && (
        <Section>
          <ListRow
            arrow={false}
            end={canUnfold && <Icon name={showsBreaks ? 'ic_arrow_up' : 'ic_arrow_down'} size={18} />}
            onPress={canUnfold ? () => setShowsBreaks(!showsBreaks) : undefined}
            title={t('mobile.module.overtime.mealpart')}
            value={`${totalMinutes(parts)}${t('mobile.module.overtime.minute')}`}
          />
        </Section>
      )}
      {showsBreaks && (
        <MealPartView
          breaks={parts}
          limit={breaks.limit}
          onChange={breaks.isOpen ? (next) => onChange({ ...changes, breaks: next }) : undefined}
        />
      )}
    </>
  );
}
