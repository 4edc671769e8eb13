/*
 * Shows one payslip as a card: package name and currency, the amount, the period, then the
 * subjects with their detail lines. Subjects and details share `Line`, which differs between them
 * only in text style. Figures are displayed as they arrive; nothing is added up or checked against
 * the total here.
 */
import { StyleSheet, View } from 'react-native';
import { getYYYYMMDDFormat } from '@/core/dates';
import { signMix, t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { textSize, vars } from '@/ui/theme';
import type { PayLine, Payslip } from './payslips';
import '../texts';

/**
 * `accessible` joins name and amount into one element, so a screen reader speaks them together.
 * The left-to-right mark before the amount keeps a leading minus, as in '-12.50', on the left in
 * right-to-left languages.
 */
function Line({ line, isSubject }: { line: PayLine; isSubject?: boolean }) {
  const style = isSubject ? styles.subjectText : styles.detailText;
  return (
    <View accessible style={styles.line}>
      <AppText style={[style, styles.name]}>{line.name}</AppText>
      <AppText style={style}>{`\u200e${line.amount}`}</AppText>
    </View>
  );
}

export function PayslipCard({
  payslip: { name, currency, amount, from, to, details },
}: {
  payslip: Payslip;
}) {
  // Without a currency the suffix after the name is left out.
  return (
    <Card>
      <AppText style={styles.quiet}>
        {name}
        {currency && signMix(t('mobile.module.salary.packagenamedesc'), currency)}
      </AppText>
      <AppText style={styles.net}>{amount}</AppText>
      <AppText style={styles.quiet}>
        {`${getYYYYMMDDFormat(from)} ${t('mobile.module.salary.salaryto')} ${getYYYYMMDDFormat(to)}`}
      </AppText>
      {details.map((subject) => (
        <View key={subject.id} style={styles.subject}>
          <Line isSubject line={subject} />
          {subject.details.map((detail) => (
            <Line key={detail.id} line={detail} />
          ))}
        </View>
      ))}
      <AppText
        style={[styles.quiet, styles.privacy]}
      >{`—  ${t('mobile.module.salary.protectprivacy')}  —`}</AppText>
    </Card>
  );
}

/**
 * `name` takes the free width, which pushes the amounts to the far edge and makes long names wrap.
 */
const styles = StyleSheet.create({
  quiet: { fontSize: textSize.small, lineHeight: 20, textAlign: 'center', color: vars.$quiet_text_color },
  net: {
    marginVertical: 4,
    fontSize: 36,
    lineHeight: 44,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  subject: { marginTop: 16, paddingTop: 14, gap: 8, borderTopWidth: 1, borderColor: vars.$hairline_color },
  line: { flexDirection: 'row', gap: 16 },
  name: { flex: 1 },
  subjectText: {
    fontSize: textSize.title,
    lineHeight: 24,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  detailText: { fontSize: textSize.body, lineHeight: 21, color: vars.$quiet_text_color },
  privacy: { marginTop: 20, fontSize: textSize.caption },
});
