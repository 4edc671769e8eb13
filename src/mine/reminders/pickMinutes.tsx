/*
 * Asks for a number of minutes from 1 to 59 on a wheel in a sheet. `present` shows the sheet and
 * passes it the callbacks for an answer and for cancelling; confirming answers with the newest
 * choice, and the summary shows it as the reminder list would.
 */
import { t } from '@/core/i18n';
import { present } from '@/ui/overlays/present';
import { PickerSheet } from '@/ui/pickers/PickerSheet';
import { useChoice } from '@/ui/pickers/useChoice';
import { Wheel } from '@/ui/pickers/Wheel';
import { itemText } from './CommuteReminderService';
import type { Duty } from './planReminders';
import '../texts';

/**
 * The wheel counts from 0 and the minutes from 1, so the initial 30 is at index 29.
 */
const MINUTES = Array.from({ length: 59 }, (_, at) => String(at + 1));

function MinutesSheet({
  duty,
  onAnswer,
  onCancel,
}: {
  duty: Duty;
  onAnswer: (minutes: number) => void;
  onCancel: () => void;
}) {
  const [minutes, setMinutes, newest] = useChoice(() => 30);
  const title = t(
    duty === 'on'
      ? 'mobile.module.mine.tipsetting.pickergototitle'
      : 'mobile.module.mine.tipsetting.pickergooftitle',
  );
  return (
    <PickerSheet
      onCancel={onCancel}
      onConfirm={() => onAnswer(newest.current)}
      summary={itemText(duty, minutes)}
      title={title}
    >
      <Wheel
        index={minutes - 1}
        items={MINUTES}
        label={title}
        onChange={(index) => setMinutes(() => index + 1)}
      />
    </PickerSheet>
  );
}

export const pickMinutes = (duty: Duty) =>
  present<number>((answer, cancel) => <MinutesSheet duty={duty} onAnswer={answer} onCancel={cancel} />);
