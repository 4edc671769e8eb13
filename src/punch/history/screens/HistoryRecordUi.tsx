/*
 * Shows the punches that this phone has kept of one day, chosen in a strip of the last seven. The
 * chosen date is the only state: the strip sets it, and each render reads that day's punches from
 * the phone, without a request to the back end. The list then draws a card for each row, whose tag
 * tells how its upload stands.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import type { Row } from '@/core/db';
import { t } from '@/core/i18n';
import { allRows } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { getPhonePunches, phoneDate, Upload } from '@/punch/core';
import { Tag } from '@/ui/controls/Tag';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { PagedList } from '@/ui/lists/PagedList';
import { textSize, vars } from '@/ui/theme';
import { WeekDateStrip } from '../components/WeekDateStrip';
import { typeLabel } from '../services/labels';
import '../../texts';

type PunchRow = Row<'CardRecord'>;

/**
 * The label has a fixed width, so that the values of a card's lines start at the same place. A
 * long value is cut to one line.
 */
const Line = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.line}>
    <AppText style={styles.label}>{t(label)}</AppText>
    <AppText numberOfLines={1} style={styles.value}>
      {value}
    </AppText>
  </View>
);

/**
 * The server's time goes before the phone's where there is one, and the date is left out because
 * the strip above tells it. A row whose offlineresult is none of the three states gets no tag. An
 * empty address or device name is replaced by a text that says so.
 */
const PunchCard = ({
  cardtime,
  servertime,
  address,
  devicename,
  cardtype,
  offlineresult,
  offlineresultMsg,
}: PunchRow) => (
  <View style={styles.card}>
    <WatermarkOverlay scope="S010482" />
    <View style={styles.head}>
      <AppText style={styles.time}>
        {`${t('mobile.module.login.punchtime')}: ${formatToLocalDateTime(servertime || cardtime, { showDate: false })}`}
      </AppText>
      {offlineresult === Upload.waiting && (
        <Tag text={t('mobile.module.clock.history.waiting')} tone="warning" />
      )}
      {offlineresult === Upload.unclear && (
        <Tag text={t('mobile.module.clock.history.unclear')} tone="warning" />
      )}
      {offlineresult === Upload.refused && (
        <Tag text={t('mobile.module.myform.state.refused')} tone="danger" />
      )}
    </View>
    {offlineresultMsg !== '' && <AppText style={styles.refusal}>{offlineresultMsg}</AppText>}
    <DividerLine />
    <Line
      label="mobile.module.clock.update.history.address"
      value={address || t('mobile.module.clock.update.record.address.empty')}
    />
    <Line
      label="mobile.module.clock.update.history.device"
      value={devicename || t('mobile.module.clock.update.record.devicename.empty')}
    />
    <Line label="mobile.module.clock.update.history.cardtype" value={typeLabel(cardtype)} />
  </View>
);

/** The punches of the last seven days that this phone has kept. */
export default function HistoryRecordUi({ navigation }: ScreenProps<'HistoryRecordUi'>) {
  // Goes into the list's content and not around the page, so that cards scroll down to the edge
  // and the last one can still be moved clear of it.
  const { bottom } = useInsets();
  // React calls phoneDate itself, for the first render only. The strip starts with today selected
  // too, so both agree until a day is pressed.
  const [date, setDate] = useState(phoneDate);
  // The keys below are places in this very array, found by identity: "2026-05-31 0", "2026-05-31
  // 1". The date in them keeps the rows of two days from sharing a key.
  const punches = getPhonePunches(date);
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.clock.update.history.title')} />
      <WeekDateStrip onSelected={setDate} />
      <DividerLine />
      <PagedList
        canRefresh={false}
        contentContainerStyle={{ paddingBottom: bottom }}
        empty={{ title: t('mobile.module.clock.update.history.empty') }}
        // Two punches may share their second, and a stored row has no id.
        paged={allRows(punches, (row) => `${date} ${punches.indexOf(row)}`)}
        renderRow={(row) => <PunchCard {...row} />}
      />
    </View>
  );
}

/**
 * The card hides what overflows, which clips the watermark to its round corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f4f6f8' },
  card: {
    marginTop: 10,
    marginHorizontal: 12,
    padding: 14,
    borderRadius: 12,
    gap: 9,
    overflow: 'hidden',
    backgroundColor: vars.$G_color_white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  refusal: { fontSize: textSize.small, color: vars.$quiet_text_color },
  time: { fontSize: textSize.title, fontWeight: 'bold', color: vars.$main_text_color },
  line: { flexDirection: 'row', gap: 12 },
  label: { width: 84, fontSize: textSize.body, color: '#43515c' },
  value: { flex: 1, fontSize: textSize.body, color: vars.$link_text_color },
});
