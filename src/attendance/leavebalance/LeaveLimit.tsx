/*
 * Shows the person's leave types as folding cards, each opening into its grants with their
 * balance, bar and dates of validity. useLatest loads the types and its state goes to Screen,
 * which hands the loaded list to the function inside it. The texts and the share of the bar come
 * from balances, so the only state kept here is which cards are open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { StackedProgressBarSlim } from '@/ui/controls/progress';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { textSize, vars } from '@/ui/theme';
import { FoldRow } from '../FoldRow';
import { balanceLine, fillShare, type Grant, getLeaveTypes, type LeaveType } from './balances';
import '../texts';

/**
 * The warning colour covers zero as well as negative balances, but it shows only for the negative
 * ones: fillShare gives 0 at zero and a full bar below it.
 */
function LeaveLimitBranch({ grant }: { grant: Grant }) {
  return (
    <View style={styles.grant}>
      <AppText style={styles.name}>{grant.name}</AppText>
      <AppText style={styles.small}>{balanceLine(grant)}</AppText>
      <View style={styles.bar}>
        <StackedProgressBarSlim
          colorSecond={Number(grant.remain) > 0 ? vars.$G_color_mainColorLight : vars.$aux_waring_color}
          spacing={0}
          widthSecond={fillShare(grant)}
        />
      </View>
      <View style={styles.dates}>
        <AppText style={styles.small}>{grant.validFrom}</AppText>
        <AppText style={styles.small}>{grant.validTo}</AppText>
      </View>
    </View>
  );
}

function LeaveTypeCard({ type, isFirst }: { type: LeaveType; isFirst: boolean }) {
  // isFirst is just the starting value. Each card keeps its own state afterwards, so opening one
  // leaves the others as they are.
  const [isOpen, setOpen] = useState(isFirst);
  return (
    <Section>
      <FoldRow
        isOpen={isOpen}
        onPress={() => setOpen(!isOpen)}
        subtitle={balanceLine(type)}
        title={type.name}
      />
      {isOpen && type.grants.map((grant) => <LeaveLimitBranch grant={grant} key={grant.key} />)}
    </Section>
  );
}

export default function LeaveLimit({ navigation }: ScreenProps<'LeaveLimit'>) {
  // The key is a constant because the request takes nothing from the screen's params.
  const types = useLatest('balances', { load: (_, { tag }) => getLeaveTypes(tag) });
  return (
    <Screen
      empty={{
        title: t('mobile.module.leaveapply.leaveapplynodata'),
        text: t('mobile.module.leaveapply.leaveapplynodatadesc'),
      }}
      onBack={navigation.goBack}
      state={types}
      title={t('mobile.module.leavelimit.valid')}
    >
      {(list) => list.map((type, at) => <LeaveTypeCard isFirst={at === 0} key={type.key} type={type} />)}
    </Screen>
  );
}

const styles = StyleSheet.create({
  grant: { padding: 16, gap: 2 },
  name: { fontSize: textSize.body, lineHeight: 21, fontWeight: '600', color: vars.$title_text_color },
  small: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  bar: { marginTop: 8, marginBottom: 4 },
  dates: { flexDirection: 'row', justifyContent: 'space-between' },
});
