/*
 * Lets the user repeat the leave, either a number of times or until a date. The draft's repeat
 * value drives what is drawn: undefined means the switch is off, a count brings up the stepper,
 * and an until value brings up the end date row. Every change leaves through edit, so nothing is
 * stored here.
 */
import { getNowDateFromValueType, getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { FormSection } from '@/ui/forms/FormSection';
import { OptionCard } from '@/ui/forms/OptionCard';
import { SwitchCard } from '@/ui/forms/SwitchCard';
import { showMessage } from '@/ui/overlays/message';
import { pick } from '@/ui/pickers/pick';
import { pickDate } from '@/ui/pickers/pickDate';
import { type Draft, type Edit, once, type Repeat } from '../services/draft';
import { repeatEndProblem } from '../services/span';
import type { Layout } from '../variants/Variant';
import { RepeatCountStepper } from './RepeatCountStepper';
import '../texts';

interface Props {
  draft: Draft;
  layout: Layout;
  edit(edit: Edit): void;
}

/**
 * An empty until means that an end date is wanted but not chosen yet. Since the checks compare
 * with undefined, it still counts as the date kind and its row appears with a placeholder.
 */
const kinds: Repeat[] = [once, { until: '' }];

const kindName = ({ until }: Repeat) =>
  t(
    until === undefined
      ? 'mobile.module.leaveapply.leaverepeat.time'
      : 'mobile.module.leaveapply.leaverepeat.date',
  );

export function RepeatSection({ draft: { repeat, span }, layout, edit }: Props) {
  // The layout has the last word: even a draft that holds a repeat shows nothing if the layout has
  // none.
  if (!layout.repeat) return null;
  const kindTitle = t('mobile.module.leaveapply.leaverepeattype');
  const endTitle = t('mobile.module.leaveapply.leaverepeat.enddate');

  async function chooseKind(chosen: Repeat) {
    // The draft's repeat is usually not one of the two objects in the list, as it carries its own
    // count or date, so kinds are matched by name.
    const isSelected = (kind: Repeat) => kindName(kind) === kindName(chosen);
    const kind = await pick({ title: kindTitle, options: kinds, label: kindName, isSelected });
    // Picking the present kind again must do nothing. With a date already chosen, the option {
    // until: '' } has the same name, and storing it would wipe that date.
    if (kind && !isSelected(kind)) edit({ is: 'repeat', repeat: kind });
  }

  async function chooseEnd() {
    // Uses || so that the empty until of a fresh choice also falls back to a day worked out from
    // the start date.
    const value = repeat?.until || getNowDateFromValueType(span.startDate, '1');
    const until = await pickDate({ title: endTitle, value });
    if (!until) return;
    // The date is checked against the span before it is stored. A refused one only brings up the
    // message, and the earlier end date stays.
    const problem = repeatEndProblem(span, until);
    if (problem) showMessage('error', problem);
    else edit({ is: 'repeat', repeat: { until } });
  }

  return (
    <FormSection>
      <SwitchCard
        onPress={(isOn) => edit({ is: 'repeats', isOn })}
        switchState={repeat !== undefined}
        title={t('mobile.module.leaveapply.leaveapplyisrepeat')}
      />
      {repeat && layout.repeat === 'countOrDate' && (
        <OptionCard detailText={kindName(repeat)} onPress={() => chooseKind(repeat)} title={kindTitle} />
      )}
      {repeat?.count !== undefined && (
        <RepeatCountStepper
          count={repeat.count}
          onChange={(count) => edit({ is: 'repeat', repeat: { count } })}
        />
      )}
      {repeat?.until !== undefined && (
        <OptionCard
          detailText={getYYYYMMDDFormat(repeat.until)}
          isRequired
          onPress={chooseEnd}
          placeholder={t('mobile.module.overtime.overtimeapplypicker')}
          title={endTitle}
        />
      )}
    </FormSection>
  );
}
