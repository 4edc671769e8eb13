// biome-ignore-all lint/suspicious/noArrayIndexKey: these lists have no ids, and never change their order
import { getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { readDay } from '@/core/read';
import { TypeDescription } from '@/forms/common/TypeDescription';
import { FormSection } from '@/ui/forms/FormSection';
import { OptionCard } from '@/ui/forms/OptionCard';
import { pick } from '@/ui/pickers/pick';
import { LINKS } from '@/web/useMeasuringPage';
import type { Draft } from '../services/draft';
import type { LeaveType } from '../services/records';
import type { Layout } from '../variants/Variant';
import '@/forms/texts';
import '../texts';

interface Props {
  types: LeaveType[];
  draft: Draft;
  layout: Layout;
  /**
   * The group is the entry of the main list and the type is the one that takes effect. For an
   * entry without a second level both are the same object.
   */
  onChoose(group: LeaveType, type: LeaveType): void;
}

/**
 * Marks the chosen option by identity, so the draft must hold objects from this very list. An
 * equal copy would leave nothing marked.
 */
const pickType = (title: string, options: LeaveType[], chosen: LeaveType) =>
  pick({ title, options, label: ({ name }) => name, isSelected: (option) => option === chosen });

/**
 * Shows the chosen type, and a second row for the level below it when the type in effect is not
 * the group itself. Birthdays of the type come first in a section of their own; they can't be
 * pressed and are numbered from 1. A date that can't be formatted is shown as it came.
 */
export function TypeSection({ types, draft: { group, type }, layout, onChoose }: Props) {
  const title = t('mobile.module.leaveapply.leaveapplytype');
  const secondTitle = t('mobile.module.leaveapply.secondleaveapplytype');

  // Picking the present group again does nothing, so it can't throw away a second type chosen
  // earlier.
  async function chooseGroup() {
    const next = await pickType(title, types, group);
    // A new group with children A and B is reported with A already in effect if the layout has
    // levels. Without levels or children the group stands for itself, and the second row
    // disappears.
    if (next && next !== group) onChoose(next, (layout.hasLevels && next.children[0]) || next);
  }
  // Offers only the children of the present group, and the group is passed along unchanged. Unlike
  // the first row it also reports a type that was already chosen, so the caller has to cope with a
  // repeat.
  async function chooseSecond() {
    const next = await pickType(secondTitle, group.children, type);
    if (next) onChoose(group, next);
  }

  return (
    <>
      {layout.birthdays && type.birthdays.length > 0 && (
        <FormSection>
          {type.birthdays.map((date, at) => (
            <OptionCard
              detailText={getYYYYMMDDFormat(readDay(date)) || date}
              key={at}
              title={`${t('mobile.module.leaveapply.leaveapplychildrenbirthdate')}${at + 1}`}
            />
          ))}
        </FormSection>
      )}
      <FormSection>
        <OptionCard
          detailText={group.name}
          isRequired
          note={layout.description === 'text' ? type.description : undefined}
          onPress={chooseGroup}
          placeholder={t('mobile.module.leaveapply.leaveapplytypedefault')}
          title={title}
        />
        {type !== group && (
          <OptionCard
            detailText={type.name}
            onPress={chooseSecond}
            placeholder={t('mobile.module.leaveapply.secondleaveapplytypedefault')}
            title={secondTitle}
          />
        )}
        {layout.description === 'page' && <TypeDescription links={LINKS} text={type.description} />}
      </FormSection>
    </>
  );
}
