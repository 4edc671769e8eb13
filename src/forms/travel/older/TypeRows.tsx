/*
 * Lets a person choose the type of trip and its mode, and reports both through one onChange. A new
 * type brings its own first mode along, while a new mode leaves the type out, so the parent keeps
 * the current one.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { TypeDescription } from '@/forms/common/TypeDescription';
import { OptionCard } from '@/ui/forms/OptionCard';
import { pick } from '@/ui/pickers/pick';
import { LINKS } from '@/web/useMeasuringPage';
import { firstModeOf, type LegacyType } from './legacyTrip';
import { Mode, type Period } from './period';
import '../texts';

interface Props {
  types: readonly LegacyType[];
  type: LegacyType;
  mode: Mode;
  onChange(change: Partial<Period>, type?: LegacyType): void;
}

const modeName = (mode: Mode) => FormConsts.getLeaveMode(String(mode)) ?? '';

export function TypeRows({ types, type, mode, onChange }: Props) {
  const typeTitle = t('mobile.module.onbusiness.traveltypetitletext');
  const modeTitle = t('mobile.module.onbusiness.modal');
  const chooseType = async () => {
    const chosen = await pick({
      title: typeTitle,
      options: types,
      label: ({ label }) => label,
      isSelected: (one) => one === type,
    });
    // The old mode may not exist in the new type, so the two change in one call.
    if (chosen && chosen !== type) onChange({ mode: firstModeOf(chosen) }, chosen);
  };
  const chooseMode = async () => {
    const chosen = await pick({
      title: modeTitle,
      options: type.modes,
      label: modeName,
      isSelected: (one) => one === mode,
    });
    // Compared with undefined because whole days are mode 0, which a plain truth test would take
    // for no choice.
    if (chosen === undefined || chosen === mode) return;
    // Times settled for the former mode are dropped. With both at 00:00 on the same day
    // periodProblem objects, so no duration is asked until a person picks times.
    onChange({ mode: chosen, ...(chosen === Mode.flexible && { startTime: '00:00', endTime: '00:00' }) });
  };
  // With flexible as the single mode there is nothing to choose. A type without modes keeps the
  // row, but disabled.
  const isOnlyFlexible = mode === Mode.flexible && type.modes.length === 1;
  return (
    <>
      <OptionCard detailText={type.label} isRequired onPress={chooseType} title={typeTitle} />
      <TypeDescription links={LINKS} text={type.description} />
      {!isOnlyFlexible && (
        <OptionCard
          detailText={modeName(mode)}
          disabled={type.modes.length === 0}
          onPress={chooseMode}
          title={modeTitle}
        />
      )}
    </>
  );
}
