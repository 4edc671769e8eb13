/*
 * Draws a sheet of chips for month, outcome and form type and turns the chosen ones into a history
 * query. Presses on chips only alter the local `choice`; the caller hears of it through `onDone`,
 * from the OK or the reset button. Neither button closes the sheet: the caller decides that
 * through `visible`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import { wireTypeOf } from '@/forms/common';
import { Button } from '@/ui/controls/Button';
import { Chip, Chips } from '@/ui/controls/Chip';
import { SectionTitle } from '@/ui/layout/Section';
import { Sheet } from '@/ui/overlays/Sheet';
import { SheetHeader } from '@/ui/overlays/SheetHeader';
import { vars } from '@/ui/theme';
import type { HistoryQuery } from '../services/approvalListService';
import '../texts';

/**
 * The keys go into the query's `formStatus`, and their order is the order of the chips.
 */
const outcomes = {
  COMPLETED: 'mobile.module.verify.handleresult.completed',
  REJECT: 'mobile.module.myform.state.rejected',
  SKIP: 'mobile.module.myForms.approveState.Skip',
  AUTOCOMPLETED: 'mobile.module.myForms.approveState.old.automaticApproval',
  FORCECOMPLETED: 'mobile.module.myForms.approveState.old.compulsionPassed',
};

/**
 * Month offsets as strings, in the form in which the query takes them: '0' is this month, '-1' the
 * one before.
 */
const months = [
  ['0', 'mobile.module.myform.currentmonth'],
  ['-1', 'mobile.module.myform.lastmonth'],
] as const;

/** Codes stand in the order in which they were chosen. */
const noChoice = { types: [] as string[], outcomes: [] as string[], month: '0' };

/**
 * Joins codes with a bar, so ['REJECT', 'SKIP'] becomes 'REJECT|SKIP'. With no codes the result is
 * empty and `||` puts the code for all in its place: no choice means no restriction.
 */
const joined = (codes: string[]) => codes.join('|') || FormConsts.FORMSTATUS_ALL;

interface Props {
  visible: boolean;
  onClose(): void;
  onDone(query: HistoryQuery): void;
}

/** Its chips keep their state while it is closed. */
export function VerifyHistoryFilterPanel({ visible, onClose, onDone }: Props) {
  const [choice, setChoice] = useState(noChoice);

  // Takes the choice as an argument because a state set here can't be read until the next render.
  // Reset passes `noChoice` and so sends the unrestricted query at once.
  const finish = (final: typeof choice) => {
    setChoice(final);
    onDone({
      formType: joined(final.types.map(wireTypeOf)),
      formStatus: joined(final.outcomes),
      monthIndex: final.month,
    });
  };

  // `group` names the field of `choice` that a press changes. A chosen code is taken out, a new
  // one goes to the end: with Overtime pressed before Leave, the query holds them in that order.
  const chip = (group: 'types' | 'outcomes', code: string, title: string) => {
    const codes = choice[group];
    const selected = codes.includes(code);
    const next = selected ? codes.filter((one) => one !== code) : [...codes, code];
    return (
      <Chip
        key={code}
        onPress={() => setChoice({ ...choice, [group]: next })}
        selected={selected}
        title={title}
      />
    );
  };

  const title = t('mobile.module.myform.nav.menu.picker');
  return (
    <Sheet backdropPressToClose label={title} onDismiss={onClose} panelStyle={styles.panel} visible={visible}>
      <SheetHeader onCancel={onClose} title={title} />
      <ScrollView>
        <SectionTitle title={t('mobile.module.myform.datasection')} />
        <Chips style={styles.chips}>
          {months.map(([month, key]) => (
            <Chip
              key={month}
              onPress={() => setChoice({ ...choice, month })}
              selected={choice.month === month}
              title={t(key)}
            />
          ))}
        </Chips>
        <SectionTitle title={t('mobile.module.myform.formstatus')} />
        <Chips style={styles.chips}>
          {Object.entries(outcomes).map(([code, key]) => chip('outcomes', code, t(key)))}
        </Chips>
        <SectionTitle title={t('mobile.module.verify.formtext')} />
        <Chips style={styles.chips}>
          {FormTypeService.getTypes().map(({ Type, Description }) => chip('types', Type, Description))}
        </Chips>
      </ScrollView>
      <View style={styles.buttons}>
        <Button
          onPress={() => finish(noChoice)}
          style={styles.button}
          title={t('mobile.module.myform.reset')}
          variant="secondary"
        />
        <Button onPress={() => finish(choice)} style={styles.button} title={t('mobile.module.common.ok')} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 70 },
  chips: { marginTop: 8, marginHorizontal: vars.$page_horizontal_space },
  buttons: { paddingTop: 12, paddingHorizontal: vars.$page_horizontal_space, gap: 10, flexDirection: 'row' },
  button: { flex: 1 },
});
