/*
 * Lets the user agree to or refuse the lines of one shift notice, in one go or in parts. Ticks
 * select lines, a prompt asks for a remark, and answerShifts sends both. Answered lines leave the
 * local list, and the screen closes when none remain. The route's callback tells the opening
 * screen to load its list again. Without the company's switch the lines are shown with neither
 * ticks nor buttons.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { emojiFilter } from '@/core/validation';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { prompt } from '@/ui/overlays/prompt';
import { Answer, answerShifts, type ShiftLine } from './confirmations';
import '../texts';

export default function ScheduleDetail({ navigation, route }: ScreenProps<'ScheduleDetail'>) {
  const { data, callback } = route.params;
  const canAnswer = Boolean(session.companyResponseData?.verNine?.scheduleConfirmSwitch);
  // A copy of the route's lines, because those answered are taken out while the screen stays open.
  const [lines, setLines] = useState(data.lines);
  // Holds the very objects from `lines`, since membership is tested by identity.
  const [ticked, setTicked] = useState<readonly ShiftLine[]>([]);
  const [description, setDescription] = useState('');
  const { submit } = useSubmit();
  const isAll = ticked.length > 0 && ticked.length === lines.length;
  // Keeps a line when exactly one of two things holds: it was ticked, or it is the one tapped.
  // With A ticked, a tap on B gives A and B, and a further tap on A leaves B. Filtering `lines`
  // also keeps the ticks in list order.
  const toggle = (line: ShiftLine) =>
    setTicked(lines.filter((one) => ticked.includes(one) !== (one === line)));

  async function answer(status: 0 | 1, title: string) {
    const typed = await prompt({
      title,
      placeholder: t('mobile.module.notification.shift.description'),
      confirmText: t('mobile.module.common.submit'),
      value: description,
      multiline: true,
      maxLength: 200,
    });
    // Undefined means the prompt was left without an answer. An empty remark is a string and goes
    // on.
    if (typed === undefined) return;
    // Kept so that the next prompt opens with this text if the answer isn't taken.
    setDescription(typed);
    // Worked out before sending, from the same ticks that go into the request. With 3 lines and 2
    // ticked, 1 is left.
    const left = lines.filter((line) => !ticked.includes(line));
    await submit(() => answerShifts(data.id, status, ticked, emojiFilter(typed)), {
      success: t('mobile.module.notification.shift.confirmed'),
      unknown: t('mobile.module.schedule.seelist'),
      // The answered lines go and the ticks are cleared with them, as they would otherwise point
      // to lines no longer shown.
      onTaken() {
        setLines(left);
        setTicked([]);
        setDescription('');
        callback?.();
      },
      onUnknown: callback,
      // Stays on the screen while unanswered lines are left.
      leave: () => left.length === 0 && navigation.goBack(),
    });
  }

  const button = (status: 0 | 1, title: string) => (
    <Button
      disabled={ticked.length === 0}
      onPress={() => answer(status, title)}
      title={title}
      variant={status === Answer.agree ? 'primary' : 'secondary'}
    />
  );

  return (
    <Screen
      actions={[
        canAnswer && {
          title: t(isAll ? 'mobile.module.common.cancel' : 'mobile.module.common.selectall'),
          // When all lines are ticked the same action clears them.
          onPress: () => setTicked(isAll ? [] : lines),
        },
      ]}
      footer={
        canAnswer && (
          <ActionBar>
            {button(Answer.refuse, t('mobile.module.common.refuse'))}
            {button(Answer.agree, t('mobile.module.common.agree'))}
          </ActionBar>
        )
      }
      onBack={navigation.goBack}
      title={t('mobile.module.notification.shift.shiftdetail')}
    >
      <Section>
        {lines.map((line) => (
          <ListRow
            key={line.key}
            subtitle={line.classInfo}
            title={line.time}
            value={line.date}
            {...(canAnswer && {
              mark: 'checkbox',
              checked: ticked.includes(line),
              onPress: () => toggle(line),
            })}
          />
        ))}
      </Section>
    </Screen>
  );
}
