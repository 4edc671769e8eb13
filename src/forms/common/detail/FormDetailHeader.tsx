/*
 * Draws the two cards at the top of a form's detail. The values start from the `head` that was
 * read with the detail, and a caller may replace single ones through its own `head`, `title` or
 * `statusWord`. The company's settings in the session then decide whether position and unit are
 * shown, and `isBatch` changes the captions of the second card and drops the status line from the
 * first.
 */
import { StyleSheet, View } from 'react-native';
import { getYYYYMMDDFormat, spellDate } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { readFlag } from '@/core/read';
import { session } from '@/core/session';
import { Tag } from '@/ui/controls/Tag';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { textSize, vars } from '@/ui/theme';
import { statusTone } from '../cards/statusTone';
import { kindName } from '../kinds';
import { ApproverFaces } from './ApproverFaces';
import { FormNumberRow } from './FormNumberRow';
import type { FormDetail, Head } from './readFormDetail';
import '@/forms/texts';

export interface HeaderProps {
  detail: FormDetail;
  /** The kind's name, unless given: a leave shows its leave type. */
  title?: string;
  /** In place of what the reply's usual fields say. */
  head?: Partial<Head>;
  /**
   * Replaces the word in the tag only; the tag's tone still follows `status`. An empty string
   * counts as given and leaves the tag without text.
   */
  statusWord?: string;
  /** Names the creator and shows no status: each child form has its own. */
  isBatch?: boolean;
}

/**
 * Both label sets have the same keys, so the second card picks one set and needs no further cases.
 */
const applicantLabels = {
  title: 'mobile.module.myform.applicantInformation',
  name: 'mobile.module.entry.applyname',
  position: 'mobile.module.official.position',
  unit: 'mobile.module.official.unitname',
};

const creatorLabels = {
  title: 'mobile.module.verify.batchbasicinformation',
  name: 'mobile.module.verify.batchcreatorname',
  position: 'mobile.module.verify.batchcreatorposition',
  unit: 'mobile.module.verify.batchcreatordepartment',
};

/**
 * Takes a date written as year, month and day with two digits each: `slice(8)` of '2025-03-07' is
 * '07', and `Number` makes that 7. The circle has a fixed size, hence no font scaling, and it is
 * hidden from screen readers because the full date stands beside it.
 */
function DateCircle({ date }: { date: string }) {
  return (
    <View aria-hidden style={styles.circle}>
      <AppText allowFontScaling={false} style={styles.day}>
        {Number(date.slice(8))}
      </AppText>
      <AppText allowFontScaling={false} style={styles.month}>
        {spellDate(date, { month: 'short' })}
      </AppText>
    </View>
  );
}

/** The first two cards of every detail: what the form is and who has it, and who applied. */
export function FormDetailHeader({
  detail,
  title = kindName(detail),
  head,
  statusWord,
  isBatch,
}: HeaderProps) {
  // The later spread wins, so `head` overrides field by field and what it leaves out stays as
  // read. A key passed as undefined would override as well.
  const { status, appliedOn, number, name, position, unit } = { ...detail.head, ...head };
  // The empty object stands in while the session holds no company data; position is then hidden
  // and unit shown.
  const { showJobInfo, verNine } = session.companyResponseData ?? {};
  // The two settings have opposite defaults. A missing `showDepartmentInfo` shows the unit,
  // whereas the position needs a `showJobInfo` that equals 1 as a number, so '1' will do and
  // undefined will not.
  const showsUnit = verNine?.showDepartmentInfo === undefined || readFlag(verNine.showDepartmentInfo);
  const labels = isBatch ? creatorLabels : applicantLabels;
  const none = t('mobile.module.myform.none');
  return (
    <>
      <Card>
        <View style={styles.top}>
          {appliedOn !== '' && <DateCircle date={appliedOn} />}
          <View style={styles.texts}>
            <AppText accessibilityRole="header" style={styles.title}>
              {title}
            </AppText>
            <AppText style={styles.quiet}>
              {`${t('mobile.module.myform.search.requesttime')} ${getYYYYMMDDFormat(appliedOn)}`}
            </AppText>
          </View>
        </View>
        {!isBatch && (
          <View style={styles.state}>
            <Tag text={statusWord ?? FormConsts.getStatusName(status) ?? ''} tone={statusTone(status)} />
            {detail.formType !== FormConsts.FORMTYPE_OTHER && <ApproverFaces faces={detail.approval.faces} />}
          </View>
        )}
        {number !== '' && (
          <>
            <DividerLine style={styles.line} />
            <FormNumberRow number={number} />
          </>
        )}
      </Card>
      <Card title={t(labels.title)}>
        <DetailRow label={t(labels.name)} value={name} />
        {Number(showJobInfo) === 1 && <DetailRow label={t(labels.position)} value={position || none} />}
        {showsUnit && <DetailRow label={t(labels.unit)} value={unit || none} />}
      </Card>
    </>
  );
}

/**
 * `texts` takes the width that the circle leaves, so a long title wraps beside it.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  circle: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$page_tint_color,
  },
  day: { fontSize: 20, lineHeight: 22, fontWeight: 'bold', color: vars.$link_text_color },
  month: { fontSize: 11, lineHeight: 13, color: vars.$link_text_color },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: vars.$title_text_color },
  quiet: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  state: { marginTop: 12, flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { width: '100%', marginTop: 12, marginBottom: 8 },
});
