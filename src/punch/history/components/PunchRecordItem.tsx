/*
 * Draws one entry as a card beside its piece of the time line. `badgeOf` picks at most one state,
 * whose tag stands beside the time or, where times aren't shown, beside the type. `PhotoLine` is
 * mounted only if the entry names a picture and the company's setting permits it; it finds the
 * source to show and hands that to `onPicture` on a press.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { isUnclear, PunchConfig } from '@/punch/core';
import { Tag } from '@/ui/controls/Tag';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { AppImage } from '@/ui/media/image';
import { textSize, vars } from '@/ui/theme';
import type { DayEntry } from '../services/day';
import { typeLabel, usePunchPhoto } from '../services/labels';
import '../../texts';

/**
 * Holds text keys, not texts, so they are translated on rendering. `as const` keeps each tone a
 * literal type instead of a plain string.
 */
const badges = {
  unclear: { text: 'mobile.module.clock.history.unclear', tone: 'warning' },
  waiting: { text: 'mobile.module.clock.history.waiting', tone: 'warning' },
  verifying: { text: 'mobile.module.myform.state.verifying', tone: 'info' },
  refused: { text: 'mobile.module.myform.state.refused', tone: 'danger' },
} as const;

/**
 * The order decides when several states apply: an entry that is waiting and has status 7 shows
 * `waiting`, not `refused`. Statuses other than 7 and 8 get no badge of their own.
 */
function badgeOf(entry: DayEntry) {
  const { isWaiting, punchStatus } = entry;
  if (isWaiting) return badges.waiting;
  if (isUnclear(entry)) return badges.unclear;
  if (punchStatus === 8) return badges.verifying;
  return punchStatus === 7 ? badges.refused : undefined;
}

const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.line}>
    <AppText style={styles.label}>{t(label)}</AppText>
    {children}
  </View>
);

/**
 * Without `lines` the text may wrap as far as it needs.
 */
const Value = ({ children, lines }: { children: string; lines?: number }) => (
  <AppText numberOfLines={lines} style={styles.value}>
    {children}
  </AppText>
);

/**
 * A component of its own because of the hook: `PunchRecordItem` can leave out the whole component
 * by a condition, but not a hook call within itself.
 */
function PhotoLine({ entry, onPress }: { entry: DayEntry; onPress: (source: string) => void }) {
  const source = usePunchPhoto(entry.clockpicture);
  // `upload` is text, and only '1' counts as sent. Any other value dims the photo and changes its
  // spoken label.
  const isSent = entry.upload === '1';
  // Without a source the label goes too, so no empty line is left in the card.
  if (!source) return null;
  // The dimming layer lies inside the touchable, so a photo that hasn't been sent can still be
  // opened.
  return (
    <Line label="mobile.module.common.attachment">
      <Touchable
        accessibilityLabel={t(
          isSent ? 'mobile.module.common.attachment' : 'mobile.module.clock.history.photowaiting',
        )}
        onPress={() => onPress(source)}
        style={styles.photo}
      >
        <AppImage source={{ uri: source }} style={StyleSheet.absoluteFill} />
        {!isSent && <View style={[StyleSheet.absoluteFill, styles.dimmed]} />}
      </Touchable>
    </Line>
  );
}

interface Props {
  entry: DayEntry;
  /** Its place among the day's punches: the time line runs from the first to the last. */
  isFirst: boolean;
  isLast: boolean;
  /**
   * Gets the source that `usePunchPhoto` found, not the entry's `clockpicture`.
   */
  onPicture: (source: string) => void;
}

/** One punch on the day's time line. */
export function PunchRecordItem({ entry, isFirst, isLast, onPicture }: Props) {
  const { devicename, address, deviceTypeDesc, clockpicture } = entry;
  const badge = badgeOf(entry);
  // `||` rather than `??`, so that an empty server time also falls back to `cardtime`.
  const time = formatToLocalDateTime(entry.servertime || entry.cardtime, { showDate: false });
  // Built once and placed by `showTime`: in the head if there is one, otherwise in the type's
  // line. It therefore never appears twice and isn't lost with the head.
  const mark = badge && <Tag text={t(badge.text)} tone={badge.tone} />;
  const showTime = PunchConfig.isDisplayTimeOnPunchRecord();
  // A setting that is absent counts as 1 and shows the photo. `Number` makes 0 and '0' alike, and
  // both hide it.
  const showPhoto =
    clockpicture !== '' && Number(session.companyResponseData?.verNine?.enableAttachment ?? 1) !== 0;
  // The ends of the time line are made transparent, not left out, so the dot keeps its height in
  // the first row. A day's only punch is first and last at once and shows just the dot.
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.track}>
        <View style={[styles.above, isFirst && styles.hidden]} />
        <View style={styles.dot} />
        <View style={[styles.below, isLast && styles.hidden]} />
      </View>
      <View style={styles.card}>
        <WatermarkOverlay scope="S010482" />
        {showTime && (
          <View style={styles.head}>
            <AppText style={styles.time}>{`${t('mobile.module.login.punchtime')}: ${time}`}</AppText>
            {mark}
          </View>
        )}
        <Line label="mobile.module.clock.update.history.cardtype">
          <Value>{typeLabel(entry.cardtype)}</Value>
          {!showTime && mark}
        </Line>
        <Line label="mobile.module.clock.update.history.device">
          <Value>{devicename || t('mobile.module.clock.update.record.devicename.empty')}</Value>
        </Line>
        <Line label="mobile.module.clock.update.history.address">
          <Value lines={5}>{address || '-'}</Value>
        </Line>
        {deviceTypeDesc !== '' && (
          <Line label="mobile.module.clock.update.history.origin">
            <Value lines={5}>{deviceTypeDesc}</Value>
          </Line>
        )}
        {showPhoto && <PhotoLine entry={entry} onPress={onPicture} />}
      </View>
    </View>
  );
}

/**
 * The track is as tall as the row, including the card's bottom margin, and `below` fills what
 * remains under the dot. That way the line reaches the next row without a gap. `overflow` on the
 * card clips the watermark to the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingEnd: 14 },
  track: { width: 38, alignItems: 'center' },
  above: { width: 2, height: 20, backgroundColor: '#d8dde3' },
  below: { flex: 1, width: 2, backgroundColor: '#d8dde3' },
  hidden: { backgroundColor: 'transparent' },
  dot: {
    width: 12,
    height: 12,
    borderWidth: 3,
    borderColor: vars.$G_color_mainColorLight,
    borderRadius: 6,
    backgroundColor: '#fff',
  },
  card: {
    flex: 1,
    marginBottom: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 12,
    gap: 7,
    overflow: 'hidden',
    backgroundColor: vars.$G_color_white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  time: { flexShrink: 1, fontSize: textSize.large, fontWeight: 'bold', color: vars.$main_text_color },
  line: { flexDirection: 'row', gap: 12 },
  label: { width: 84, fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  value: { flex: 1, fontSize: textSize.small, lineHeight: 20, color: '#43515c' },
  photo: { width: 44, height: 58, borderRadius: 6, overflow: 'hidden', backgroundColor: '#e8ecef' },
  dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
