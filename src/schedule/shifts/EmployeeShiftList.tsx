/*
 * Lets the user pick one of their own shifts from radio rows. The route's fromPage decides which
 * list is loaded, and toPage decides how the choice is handed on: 0 opens ApplyShift with it,
 * while other values emit it as an event and go back.
 */
import { useState } from 'react';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { showMessage } from '@/ui/overlays/message';
import { getShiftsToOffer, getShiftsToSwap, type ShiftRecord } from './pool';
import { ShiftRow } from './ShiftRow';
import '../texts';

/**
 * Own shifts carry no id, so date and start time tell them apart. Comparing objects would fail,
 * since the shift from the route needn't be the object in the loaded list.
 */
const keyOf = ({ date, from }: ShiftRecord) => `${date} ${from}`;

export default function EmployeeShiftList({ navigation, route }: ScreenProps<'EmployeeShiftList'>) {
  const { toPage, fromPage, otherID, ShiftDate } = route.params;
  // With toPage -1 the shift now in the form starts out ticked.
  const [chosen, setChosen] = useState(toPage === -1 ? ShiftDate : undefined);
  const shifts = useLatest(otherID, {
    load: (id, { tag }) => (fromPage === 'ApplyShift' ? getShiftsToOffer(tag) : getShiftsToSwap(id, tag)),
  });

  function done() {
    if (!chosen) return showMessage('error', t('mobile.module.changeshift.emptyshift'));
    if (toPage === 0) return navigation.navigate('ApplyShift', { data: chosen });
    // OwnShiftForm listens for this event and takes the shift as its choice.
    emit('selectMyShift', chosen);
    navigation.goBack();
  }

  return (
    <Screen
      actions={[{ title: t('mobile.module.common.ok'), onPress: done }]}
      empty={{ title: t('mobile.module.changeshift.noshift') }}
      onBack={navigation.goBack}
      onRefresh={shifts.reload}
      state={shifts}
      title={t('mobile.module.changeshift.myshift')}
    >
      {(own) => (
        <Section>
          {own.map((shift) => (
            <ShiftRow
              checked={chosen !== undefined && keyOf(chosen) === keyOf(shift)}
              key={keyOf(shift)}
              onPress={() => setChosen(shift)}
              shift={shift}
            />
          ))}
        </Section>
      )}
    </Screen>
  );
}
