/*
 * Shows a scanned box as a row with signal bars in front and the battery at the end. The same row
 * serves for plain lists and for selection: whether `checked` is given decides if there is a
 * checkbox.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScannedBox } from '@/host/boxes/types';
import { AppText } from '@/ui/controls/text';
import { ListRow } from '@/ui/lists/ListRow';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { Disc } from './DeviceIcon';
import '../texts';

/** Each bar's height, and the signal in dBm above which it is lit. */
const bars = [
  { height: 5, above: -140 },
  { height: 8, above: -110 },
  { height: 11, above: -92 },
  { height: 14, above: -68 },
];

/**
 * Each bar compares the signal with its own threshold: -100 is above -140 and -110, so two are
 * lit. A value equal to a threshold doesn't light its bar.
 */
function SignalBarsView({ rssi = 0 }: { rssi?: number }) {
  return (
    <Disc>
      <View style={styles.bars}>
        {bars.map(({ height, above }) => (
          <View key={height} style={[styles.bar, { height }, rssi > above && styles.lit]} />
        ))}
      </View>
    </Disc>
  );
}

/**
 * The level is used both as text and as the width of the filling, so it has to be a percentage
 * from 0 to 100.
 */
function BatteryLevelView({ batteryLevel }: { batteryLevel: number }) {
  return (
    <View style={styles.battery}>
      <View style={styles.outline}>
        <View style={[styles.charge, styles.lit, { width: `${batteryLevel}%` }]} />
      </View>
      <AppText style={styles.percent}>{`${batteryLevel}%`}</AppText>
    </View>
  );
}

interface Props {
  box: ScannedBox;
  /** Given in selection mode only. */
  checked?: boolean;
  onPress?: () => void;
}

/**
 * The mark depends on `checked` being undefined, not on its being false: false is a box that can
 * be selected but isn't yet.
 */
export function ThirdGenBoxRow({ box, checked, onPress }: Props) {
  return (
    <ListRow
      arrow={false}
      checked={checked}
      end={<BatteryLevelView batteryLevel={box.batteryLevel} />}
      mark={checked === undefined ? undefined : 'checkbox'}
      onPress={onPress}
      start={<SignalBarsView rssi={box.measurePower} />}
      style={styles.row}
      subtitle={`${t('mobile.module.changebht.major')}: ${box.major}\n${box.macAddress}`}
      title={box.deviceName}
    />
  );
}

/**
 * `flex-end` lets bars of different height stand on one line. `lit` follows `bar` in the style
 * list, so its colour wins; the battery's filling uses it too.
 */
const styles = StyleSheet.create({
  row: { ...cardStyle, marginTop: 12 },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 2 },
  bar: { width: 3, borderRadius: 1, backgroundColor: vars.$G_color_line },
  lit: { backgroundColor: vars.$G_color_mainColorLight },
  battery: { alignItems: 'center', gap: 2 },
  outline: {
    width: 25,
    height: 13,
    padding: 1,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: vars.$quiet_text_color,
  },
  charge: { height: '100%', borderRadius: 1 },
  percent: { fontSize: textSize.caption, color: vars.$quiet_text_color },
});
