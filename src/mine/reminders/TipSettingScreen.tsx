/*
 * Lets a person switch reminders before and after work on or off and choose how many minutes ahead
 * or afterwards they come. Both sections are drawn from `choices`, a copy of the local store held
 * in state. Switching, adding and deleting all end in `change`, which writes to the store, reads
 * the choices back and then renews the reminders. Switching on and adding a time ask for
 * permission first, whereas switching off and deleting go ahead without it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { allowReminders } from '@/host/reminders';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { SwipeRow } from '@/ui/lists/SwipeRow';
import { SwitchRow } from '@/ui/lists/SwitchRow';
import { Icon } from '@/ui/media/icon';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { explainRefusal } from '../settings/permissions';
import { itemText, renewReminders } from './CommuteReminderService';
import { addTime, MOST_TIMES, readChoices, removeTime, switchDuty } from './choices';
import { pickMinutes } from './pickMinutes';
import type { Duty } from './planReminders';
import '../icons';
import '../texts';

const texts = {
  on: {
    title: 'mobile.module.mine.tipsetting.gotoworksmenutitle',
    subtitle: 'mobile.module.mine.tipsetting.gotoworkssubmenutitle',
    add: 'mobile.module.mine.tipsetting.addgotoworks',
  },
  off: {
    title: 'mobile.module.mine.tipsetting.goofworksmenutitle',
    subtitle: 'mobile.module.mine.tipsetting.goofworkssubmenutitle',
    add: 'mobile.module.mine.tipsetting.addgoofworks',
  },
};

/**
 * A permission request that fails counts as a refusal, because its rejection is turned into false.
 * The explanation is awaited, so callers learn of the refusal after that has finished.
 */
async function isAllowed(): Promise<boolean> {
  if (await allowReminders().catch(() => false)) return true;
  await explainRefusal(
    t('mobile.module.mine.tipsetting.refused'),
    t('mobile.module.mine.tipsetting.refused.hint'),
  );
  return false;
}

/**
 * Swiping and the button at the end of the row run the same `onDelete`. The button's label
 * includes the time, since "delete" alone would sound alike on each row to a screen reader.
 */
function TimeRow({ text, onDelete }: { text: string; onDelete: () => unknown }) {
  const title = t('mobile.module.common.delete');
  return (
    <SwipeRow actions={[{ title, danger: true, onPress: onDelete }]} name={text}>
      <ListRow
        end={
          <Touchable accessibilityLabel={`${title}, ${text}`} onPress={onDelete} style={styles.delete}>
            <Icon color={vars.$quiet_text_color} name="delete" size={18} />
          </Touchable>
        }
        icon="alert_icon_clock"
        title={t('mobile.module.mine.tipsetting.clock')}
        value={text}
      />
    </SwipeRow>
  );
}

export default function TipSettingScreen({ navigation }: ScreenProps<'TipSettingUi' | 'TipSettingUiNewUI'>) {
  // `readChoices` is passed without being called, so React runs it to set up the state and not
  // again at each render.
  const [choices, setChoices] = useState(readChoices);

  // The new choices are shown before the renewal is awaited, so the rows change even when the
  // schedule can't be loaded. In that case the warning takes the place of the success message. If
  // `write` throws, the state stays as it was; if the renewal throws, the choice has already been
  // stored and shown.
  const change = async (write: () => void, success?: string) => {
    try {
      write();
      setChoices(readChoices());
      if (!(await renewReminders())) showMessage('warning', t('mobile.module.mine.tipsetting.noschedule'));
      else if (success) showMessage('success', success);
    } catch {
      showMessage('error', t('mobile.module.mine.tipsetting.failed'));
    }
  };
  const turn = async (duty: Duty, isOn: boolean) => {
    // After a refusal nothing is written, so the switch, which is drawn from `choices`, stays off.
    if (!isOn || (await isAllowed())) await change(() => switchDuty(duty, isOn));
  };
  const add = async (duty: Duty) => {
    const minutes = await pickMinutes(duty);
    // Choosing 30 when 30 is already listed ends here silently, before permission is asked. The
    // rows use their minutes as React keys, so the minutes within a section have to differ.
    if (minutes === undefined || choices[duty].minutes.includes(minutes) || !(await isAllowed())) return;
    await change(() => addTime(duty, minutes), t('mobile.module.mine.tipsetting.success'));
  };

  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.tipsetting.title')}>
      {(['on', 'off'] as const).map((duty) => {
        const { isOn, minutes } = choices[duty];
        return (
          <Section key={duty}>
            <SwitchRow
              isOn={isOn}
              onChange={(next) => turn(duty, next)}
              subtitle={t(texts[duty].subtitle)}
              title={t(texts[duty].title)}
            />
            {isOn &&
              minutes.map((one) => (
                <TimeRow
                  key={one}
                  onDelete={() => change(() => removeTime(duty, one))}
                  text={itemText(duty, one)}
                />
              ))}
            {isOn && minutes.length < MOST_TIMES && (
              <ListRow
                arrow={false}
                icon="alert_icon_add"
                onPress={() => add(duty)}
                title={t(texts[duty].add)}
              />
            )}
          </Section>
        );
      })}
      <AppText style={styles.note}>{t('mobile.module.mine.tipsetting.alertTitle')}</AppText>
    </Screen>
  );
}

/**
 * The negative margin of `delete` cancels its padding: the icon of 18 takes up 18 in the row, but
 * can be touched over 18 + 2 × 12 = 42.
 */
const styles = StyleSheet.create({
  delete: { margin: -12, padding: 12 },
  note: {
    margin: 20,
    fontSize: textSize.note,
    lineHeight: 18,
    textAlign: 'center',
    color: vars.$quiet_text_color,
  },
});
