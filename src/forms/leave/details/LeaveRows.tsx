/*
 * Renders the body of a leave as blocks of rows: times and amount, custom fields, reason, and for
 * a repeating leave its single periods. The line blocks arrive from leaveLines as data, and the
 * order of the elements here is what puts the custom fields between them. The only state is
 * whether the periods are open, and since it lives inside `Periods`, the leaves of a batch fold
 * independently.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getYYYYMMDDhhmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { amountLine, unitOf } from '@/forms/common/detail/batch/childLines';
import { CustomFieldRows } from '@/forms/common/detail/CustomFieldRows';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { line } from '@/forms/common/kinds/lines';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { isRepeated, reasonLines, timeLines } from './leaveLines';
import '../texts';

/** The single periods of a leave that repeats, folded away at first. */
function Periods({ form }: { form: Fields }) {
  const [isOpen, setOpen] = useState(false);
  // The hours belong to the period, but the unit and the form type come from the form around it.
  // The number in the title keeps the titles apart, which matters because the title is also the
  // React key below.
  const periods = form.rows('LeaveFormDetail', (period, nth) => ({
    title: `${t('mobile.module.leaveapply.leaveapplyrecord')}${nth + 1}`,
    lines: [
      line('mobile.module.common.startTime', getYYYYMMDDhhmmFormat(period.dayTime('startTime'))),
      line('mobile.module.common.endTime', getYYYYMMDDhhmmFormat(period.dayTime('endTime'))),
      amountLine(unitOf(form), period.text('hours'), form.text('formType') || undefined),
    ],
  }));
  return (
    <>
      <DividerLine style={styles.line} />
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.bar}>
        <AppText style={styles.caption}>{t('mobile.module.myform.leavedetails')}</AppText>
        <AppText style={styles.link}>
          {t(isOpen ? 'mobile.module.notification.shift.collapse' : 'mobile.module.detail.expend')}
        </AppText>
        <Icon name={isOpen ? 'ic_arrow_up' : 'ic_arrow_down'} size={18} />
      </Touchable>
      {isOpen &&
        periods.map(({ title, lines }) => (
          <View key={title} style={styles.period}>
            <AppText style={styles.title}>{title}</AppText>
            <DetailLines lines={lines} />
          </View>
        ))}
    </>
  );
}

/** One leave form with a workflow history, alone or in a batch. */
export function LeaveRows({ form, formType }: { form: Fields; formType: string }) {
  // `isRepeated` looks at the form alone. The periods can therefore appear even where a system
  // parameter keeps the repeat lines out of `timeLines`.
  return (
    <>
      <DetailLines lines={timeLines(form, formType)} />
      <CustomFieldRows form={form} />
      <DetailLines lines={reasonLines(form, formType)} />
      {isRepeated(form) && <Periods form={form} />}
    </>
  );
}

/**
 * The minimum height of 44 leaves enough room for a finger, and `flex: 1` on the caption pushes
 * the link and the arrow to the end of the bar.
 */
const styles = StyleSheet.create({
  line: { width: '100%', marginTop: 8 },
  bar: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  caption: { flex: 1, fontSize: textSize.body, color: vars.$title_text_color },
  link: { fontSize: textSize.small, color: vars.$link_text_color },
  period: { marginBottom: 8, padding: 12, borderRadius: 12, backgroundColor: vars.$quiet_color },
  title: { fontSize: textSize.body, lineHeight: 21, fontWeight: 'bold', color: vars.$title_text_color },
});
