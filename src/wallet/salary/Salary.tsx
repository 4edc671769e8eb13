/*
 * Shows the payslips of one month to a person who arrives with a valid grant, and a way back to
 * the gesture screen to anyone else. Choosing a month changes the key of `useLatest`, which loads
 * that month's payslips; each answer also brings the range that the month picker may offer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getYYYYMMFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { returnTo } from '@/esign/steps';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { usePageReport } from '@/ui/layout/usePageReport';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { ListRow } from '@/ui/lists/ListRow';
import { pickRecentMonth, thisMonth } from '../components/months';
import { admits } from './gesture';
import { PayslipCard } from './PayslipCard';
import { getSalaryInformation } from './payslips';
import '../icons';
import '../texts';

export default function Salary({ navigation, route }: ScreenProps<'Salary'>) {
  // The grant is judged together with the key of this route, not by its presence alone.
  const isAdmitted = admits(route.params?.grant, route.key);
  const [month, setMonth] = useState(thisMonth);
  // Undefined until the first answer, and the month row stays hidden for as long, since the picker
  // needs the range.
  const [monthRange, setMonthRange] = useState<number>();
  const salary = useLatest(isAdmitted ? month : undefined, {
    load: (monthNum, { tag }) => getSalaryInformation(monthNum, tag),
    onData: (data) => setMonthRange(data.monthRange),
  });
  usePageReport('MySalary');
  // Used by the title bar and by `useOwnWayBack`, so both ways of leaving end in the same place.
  const backToTab = () => returnTo(navigation);
  useOwnWayBack(navigation, backToTab);
  const bar = { title: t('mobile.module.home.functions.s010110'), onBack: backToTab };

  // Has to stay below the hooks, which must run in the same order on every render.
  if (!isAdmitted) {
    const action = { title: t('mobile.module.common.next'), onPress: () => navigation.replace('MySalary') };
    return (
      <Screen {...bar}>
        <EmptyState action={action} title={t('mobile.module.salary.shut')} />
      </Screen>
    );
  }
  // Closing the picker without a choice keeps the current month. The watermark comes after the
  // screen so that it lies on top of the payslips.
  return (
    <View style={styles.page}>
      <Screen
        {...bar}
        empty={{ title: t('mobile.module.salary.nosalarydata') }}
        isEmpty={({ payslips }) => payslips.length === 0}
        onRefresh={salary.reload}
        state={salary}
        top={
          monthRange !== undefined && (
            <Section>
              <ListRow
                icon="choose_month"
                onPress={async () => setMonth((await pickRecentMonth(month, monthRange)) ?? month)}
                title={t('mobile.module.salary.salarymonthlabel')}
                value={getYYYYMMFormat(month)}
              />
            </Section>
          )
        }
      >
        {({ payslips }) => payslips.map((payslip) => <PayslipCard key={payslip.id} payslip={payslip} />)}
      </Screen>
      <WatermarkOverlay />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
