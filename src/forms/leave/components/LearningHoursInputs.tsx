/*
 * Draws one decimal input for each entry of a fixed table and reports both values together. The
 * texts live with the caller: typedHours settles what a keystroke leaves in the field, and
 * onChange hands back a whole new pair.
 */
import { t } from '@/core/i18n';
import { FormSection } from '@/ui/forms/FormSection';
import { InputCard } from '@/ui/forms/InputCard';
import { showMessage } from '@/ui/overlays/message';
import type { Filled } from '../services/draft';
import { typedHours } from '../services/typedNumbers';
import '@/forms/texts';
import '../texts';

type Hours = Pick<Filled, 'classHours' | 'officeHours'>;

/**
 * "as const" keeps each name a literal type, so hours[name] type-checks as a field of Hours.
 */
const rows = [
  {
    name: 'classHours',
    title: 'mobile.module.leaveapply.leaveapplylessonperiod',
    notANumber: 'mobile.module.leaveapply.leaveapplylessonperiodnotnum',
  },
  {
    name: 'officeHours',
    title: 'mobile.module.leaveapply.leaveapplyadministrativeoffice',
    notANumber: 'mobile.module.leaveapply.leaveapplyadministrativeofficenotnum',
  },
] as const;

/** Teachers say how much of their leave is classes and how much office work. */
export function LearningHoursInputs({ hours, onChange }: { hours: Hours; onChange(hours: Hours): void }) {
  return (
    <FormSection>
      {rows.map(({ name, title, notANumber }) => (
        <InputCard
          isRequired
          key={name}
          keyboardType="decimal-pad"
          onChangeText={(typed) => {
            // The current text goes in beside the typed one, and what comes back is stored even
            // when there is a problem, so the field shows the settled text and not the raw
            // keystrokes.
            const { text, problem } = typedHours(typed, hours[name], t(notANumber));
            if (problem) showMessage('error', problem);
            onChange({ ...hours, [name]: text });
          }}
          title={t(title)}
          value={hours[name]}
        />
      ))}
    </FormSection>
  );
}
