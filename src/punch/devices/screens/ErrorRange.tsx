/*
 * Lets the user pick a deviation range, either a preset or a custom number of metres. The two
 * share one piece of state: a defined preset is the ticked row, and undefined means the custom
 * field counts. Typing passes through a filter at each change, and the amount is read and checked
 * only on confirming, after which the choice goes to the route's callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Checkbox } from '@/ui/controls/Checkbox';
import { AppText } from '@/ui/controls/text';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import { AppTextInput } from '@/ui/forms/inputs';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showMessage } from '@/ui/overlays/message';
import {
  choiceOf,
  customTextOf,
  presetOf,
  presetRanges,
  RULES,
  rangeTitle,
  readRange,
  takesRange,
} from '../services/errorRange';
import '../texts';

export default function ErrorRange({ navigation, route }: ScreenProps<'ErrorRange'>) {
  const { errorRangeValue, callback } = route.params;
  /** Undefined while the custom row is ticked. */
  const [preset, setPreset] = useState(presetOf(errorRangeValue));
  // Undefined until the user types, which lets choose tell typed text from a value that was merely
  // shown. An emptied field holds '' and stays empty, since ?? falls back only on null or
  // undefined.
  const [typed, setTyped] = useState<string>();
  const shown = typed ?? customTextOf(errorRangeValue);

  // A refused change sets no state, so the field keeps the text it had. An accepted one also ticks
  // the custom row.
  const type = (text: string) => {
    if (!takesRange(text, shown)) return;
    setTyped(text);
    setPreset(undefined);
  };
  const choose = () => {
    // Text left in the field is neither read nor checked while a preset is ticked.
    const entry = preset === undefined && typed ? readRange(typed) : undefined;
    if (entry?.problem) return showMessage('error', amountProblemText(entry.problem, RULES));
    // The first defined value wins: the preset, the amount read, the raw text, then the incoming
    // value if the field shows it. With the custom row ticked and the field untouched,
    // errorRangeValue is thus passed on as it came. No choice means a prompt, and the screen stays
    // open.
    const choice = choiceOf(preset ?? entry?.amount ?? typed ?? (shown && errorRangeValue));
    if (!choice) return showMessage('error', t('mobile.module.setup.prompt.placeholder'));
    callback(choice);
    navigation.goBack();
  };
  const custom = t('mobile.module.checkinrules.custom');
  return (
    <Screen
      footer={
        <ActionBar>
          <Button onPress={choose} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.checkinrules.deviationrange')}
    >
      <Section>
        {presetRanges.map((metres) => (
          <ListRow
            checked={metres === preset}
            key={metres}
            mark="radio"
            onPress={() => setPreset(metres)}
            title={rangeTitle(metres)}
          />
        ))}
      </Section>
      <Section title={custom}>
        <View style={styles.row}>
          <AppTextInput
            accessibilityLabel={custom}
            keyboardType="decimal-pad"
            onChangeText={type}
            placeholder={t('mobile.module.setup.prompt.placeholder')}
            style={styles.input}
            value={shown}
          />
          <AppText>{t('mobile.module.checkinrules.meter').trim()}</AppText>
          <Checkbox
            checked={preset === undefined}
            hideLabel
            label={custom}
            onChange={() => setPreset(undefined)}
            variant="radio"
          />
        </View>
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, paddingStart: 16, paddingEnd: 6, flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, minWidth: 0 },
});
