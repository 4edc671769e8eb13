/*
 * Draws the part of the form that says when the leave takes place: mode, dates, times and the
 * resulting duration. The layout decides which rows exist and which can be changed, while the
 * values come from the timing's draft. Each row opens a picker and sends the answer to
 * timing.edit, then the new draft comes back through the props. No row keeps a value of its own.
 */
import { getHHmmFormat, getYYYYMMDDFormat, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { FormSection } from '@/ui/forms/FormSection';
import { OptionCard } from '@/ui/forms/OptionCard';
import { SwitchCard } from '@/ui/forms/SwitchCard';
import { pick } from '@/ui/pickers/pick';
import { pickDate, pickDateTime, pickTime } from '@/ui/pickers/pickDate';
import type { Timing } from '../hooks/useDraft';
import type { Mode } from '../services/records';
import { endOf, startOf, withoutSeconds } from '../services/span';
import type { Layout, Variant } from '../variants/Variant';
import { DurationProblem, DurationRows } from './DurationRows';
import '@/forms/texts';
import '../texts';

interface Props {
  timing: Timing;
  layout: Layout;
}

/**
 * With a single mode there is nothing to choose, so the row shows it without reacting to a press.
 */
function ModeRow({ timing, layout, modeNames }: Props & Pick<Variant, 'modeNames'>) {
  const { mode } = timing.draft;
  const title = t('mobile.module.leaveapply.leaveapplymodal');
  // A variant need not name each mode; one without a name gets the default text.
  const label = (one: Mode) => t(modeNames[one] ?? 'mobile.module.leaveapply.leaveapplymodaldefault');
  async function choose() {
    // Only the modes of the present layout are offered, and that list can differ from one layout
    // to the next.
    const next = await pick({ title, options: layout.modes, label, isSelected: (one) => one === mode });
    if (next) timing.edit({ is: 'mode', mode: next });
  }
  return (
    <OptionCard
      detailText={label(mode)}
      isRequired
      onPress={layout.modes.length > 1 ? choose : undefined}
      title={title}
    />
  );
}

/**
 * Serves both ends of the span, with or without a time of day. The end's name doubles as the kind
 * of edit to send.
 */
function DateRow({ timing, layout, end }: Props & { end: 'start' | 'end' }) {
  const { span } = timing.draft;
  const title = t(end === 'start' ? 'mobile.module.common.startdate' : 'mobile.module.common.enddate');
  const hasTime = layout.dates === 'dateTime';
  // Without times the field name is built from the end, so 'start' reads span.startDate and 'end'
  // reads span.endDate. With times, startOf or endOf gives the value for that end of the span.
  const value = hasTime ? (end === 'start' ? startOf : endOf)(span) : span[`${end}Date`];
  async function choose() {
    // The picker and the formatter further down both follow hasTime, as the value has a different
    // form in each case. Change them together.
    const picked = await (hasTime ? pickDateTime : pickDate)({ title, value });
    // Confirming the value already shown sends no edit.
    if (picked && picked !== value) timing.edit({ is: end, value: picked });
  }
  const shown = hasTime ? getYYYYMMDDhhmmFormat(value) : getYYYYMMDDFormat(value);
  return <OptionCard detailText={shown} isRequired onPress={choose} title={title} />;
}

/**
 * A time row can be there just to be read: the layout shows it for any truthy setting, but only
 * 'picked' makes it required and lets it open the picker.
 */
function TimeRow({ timing, layout, end }: Props & { end: 'startTime' | 'endTime' }) {
  const title = t(end === 'startTime' ? 'mobile.module.common.startTime' : 'mobile.module.common.endTime');
  // Seconds are dropped before the value goes to the picker, and the answer is compared with this
  // short form. Comparing it with the full time could make an unchanged choice look new.
  const value = withoutSeconds(timing.draft.span[end]);
  const isPicked = layout[end] === 'picked';
  async function choose() {
    const picked = await pickTime({ title, value });
    if (picked && picked !== value) timing.edit({ is: end, value: picked });
  }
  return (
    <OptionCard
      // Times that the back end settles are still those of the last answer.
      detailText={!isPicked && !timing.duration ? '–' : getHHmmFormat(value)}
      isRequired={isPicked}
      onPress={isPicked ? choose : undefined}
      title={title}
    />
  );
}

/**
 * Puts the rows in their fixed order, with the duration right after the dates and times it depends
 * on. The problem notice sits below the section and not inside it, so it isn't drawn as one more
 * row.
 */
export function SpanSection({ modeNames, ...props }: Props & Pick<Variant, 'modeNames'>) {
  const { timing, layout } = props;
  // The switches need only the draft and edit. The rows take the whole timing, since some also
  // look at the duration.
  const { draft, edit } = timing;
  return (
    <>
      <FormSection>
        {layout.modes.length > 0 && <ModeRow {...props} modeNames={modeNames} />}
        {layout.defaultShift && (
          <SwitchCard
            onPress={(isOn) => edit({ is: 'defaultShift', isOn })}
            switchState={draft.byDefaultShift}
            title={draft.type.defaultShiftTitle || t('mobile.leave.defaultshift')}
          />
        )}
        <DateRow {...props} end="start" />
        {layout.endDate && <DateRow {...props} end="end" />}
        {layout.startTime && <TimeRow {...props} end="startTime" />}
        {layout.endTime && <TimeRow {...props} end="endTime" />}
        <DurationRows {...props} />
        {layout.flexible && (
          <SwitchCard
            note={t('mobile.leave.flexible.note')}
            onPress={(isOn) => edit({ is: 'flexible', isOn })}
            switchState={draft.isFlexible}
            title={t('mobile.module.leaveapply.leaveapplyflextime')}
          />
        )}
      </FormSection>
      <DurationProblem timing={timing} />
    </>
  );
}
