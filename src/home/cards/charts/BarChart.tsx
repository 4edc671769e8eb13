/*
 * Draws amounts by column as stacked or neighbouring bars, with dashes for series of type line.
 * The legend above and the columns of touch areas share one state, the chosen column, which
 * decides whether the legend shows totals or that day's amounts. The plot below the touch areas
 * takes no part in this: it turns the series into bars and dashes, picks an axis that reaches the
 * highest of them, and lets the bars grow once when it mounts.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Line, Rect, Svg } from '@/ui/media/svg';
import { textSize, vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import { ticksUpTo } from './scale';
import { barsOf, colorsOf, type Series } from './series';
import '../texts';

/**
 * The axis value 0 lies at HEIGHT and the top tick at TOP, which leaves room for the upper half of
 * the top tick's text.
 */
const HEIGHT = 150;
const TOP = 8;
/** An empty week has an axis too. */
const LEAST = 4;
/**
 * Both the width of the tick texts and the start of the touch areas, so that these lie over the
 * columns drawn beside the axis.
 */
const AXIS = 26;
const LABELS = 26;

/**
 * Rounding to two places removes the noise of float sums, and Number drops trailing zeros: 0.1 +
 * 0.2 becomes "0.30", then 0.3. A missing amount counts as 0.
 */
const hours = (amount = 0) => withUnitLetter(Number(amount.toFixed(2)), 'h');

interface Props {
  /**
   * The whole width, axis included; the columns share what is left.
   */
  width: number;
  /** Names of the columns. */
  labels: string[];
  /** The column that stands out. */
  marked?: number;
  /**
   * Values are matched to labels by index.
   */
  series: Series[];
}

/** Hours by day. A press on a day shows its amounts in the place of the totals. */
export function BarChart({ width, labels, marked, series }: Props) {
  // Undefined means that no day is chosen. Column 0 is a real choice, so tests must compare with
  // undefined and not rely on truthiness.
  const [chosen, setChosen] = useState<number>();
  // For values 8 and 7.5 this gives 15.5 with no day chosen, and 7.5 once column 1 is.
  const amounts = series.map(({ values }) =>
    chosen === undefined ? values.reduce((total, value) => total + value, 0) : values[chosen],
  );
  return (
    <View style={{ width }}>
      <View style={styles.legend}>
        {series.length === 0 && <AppText style={styles.name}>{t('mobile.module.home.chart.none')}</AppText>}
        {colorsOf(series).map((color, i) => (
          <View key={series[i]!.name} style={styles.entry}>
            <AppText numberOfLines={1} style={styles.amount}>
              {hours(amounts[i])}
            </AppText>
            <View style={styles.key}>
              <View
                style={[series[i]!.type === 'line' ? styles.dash : styles.dot, { backgroundColor: color }]}
              />
              <AppText numberOfLines={1} style={styles.name}>
                {series[i]!.name}
              </AppText>
            </View>
          </View>
        ))}
      </View>
      <View>
        <Plot columns={labels.length} series={series} width={width} />
        <View style={styles.columns}>
          {labels.map((label, column) => {
            // The drawing is hidden from screen readers, so each column's label has to carry its
            // amounts in words. The label is the key as well, and must be distinct.
            const values = series.map((one) => `${one.name} ${hours(one.values[column])}`);
            return (
              <Touchable
                accessibilityLabel={[label, ...values].join(', ')}
                accessibilityState={{ selected: chosen === column }}
                key={label}
                onPress={() => setChosen(chosen === column ? undefined : column)}
                style={[styles.column, chosen === column && styles.chosen]}
              >
                <AppText
                  allowFontScaling={false}
                  numberOfLines={1}
                  style={[styles.label, column === marked && styles.marked]}
                >
                  {label}
                </AppText>
              </Touchable>
            );
          })}
        </View>
      </View>
    </View>
  );
}

/** Drawn from left to right, and mirrored as a whole where the text runs the other way. */
function Plot({ width, columns, series }: { width: number; columns: number; series: Series[] }) {
  // Held in state so that one animated value lasts through all renders; a new one each time would
  // put the bars back to nothing.
  const [rise] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growth = glide(rise, 1, 450, false, Easing.out(Easing.cubic));
    growth.start();
    return () => growth.stop();
  }, [rise]);

  const { bars, places } = barsOf(series);
  // A dash is drawn for amounts above zero only, so a day with nothing planned has no mark on the
  // axis line.
  const marks = series
    .filter(({ type }) => type === 'line')
    .flatMap(({ values }) => values.map((value, column) => ({ value, column })))
    .filter(({ value }) => value > 0);
  // Stacked bars count with their upper end, so the axis covers the whole stack. With no series at
  // all LEAST is the highest value, and the axis still has a length to divide by.
  const ticks = ticksUpTo(Math.max(LEAST, ...bars.map(({ to }) => to), ...marks.map(({ value }) => value)));
  // Svg counts downwards, so higher values get smaller results. With 8 as the top tick, 0 lies at
  // 150, 4 at 79 and 8 at 8.
  const y = (value: number) => TOP + (HEIGHT - TOP) * (1 - value / ticks.at(-1)!);
  const inner = width - AXIS;
  const room = inner / columns;
  // The bars of a column take at most 60% of its room, and none is wider than 20. With a room of
  // 50, two places get 15 each, while a single one is held at 20.
  const bar = Math.min(20, (room * 0.6) / places);
  const middle = (column: number) => room * (column + 0.5);

  return (
    <View aria-hidden style={styles.plot}>
      <View style={styles.axis}>
        {ticks.map((tick) => (
          <AppText allowFontScaling={false} key={tick} style={[styles.tick, { top: y(tick) - 8 }]}>
            {String(tick)}
          </AppText>
        ))}
      </View>
      <View style={session.isRTL && styles.mirrored}>
        <Svg height={HEIGHT + 1} width={inner}>
          {ticks.map((tick) => (
            <Line
              key={tick}
              stroke={tick === 0 ? vars.$G_color_axisLine_Echart : vars.$hairline_color}
              x1={0}
              x2={inner}
              y1={y(tick)}
              y2={y(tick)}
            />
          ))}
        </Svg>
        <Animated.View style={[StyleSheet.absoluteFill, styles.bars, { transform: [{ scaleY: rise }] }]}>
          <Svg height={HEIGHT} width={inner}>
            {bars.map(({ color, column, place, from, to }) => {
              // Pieces of a stack stand a little apart.
              const height = Math.max(1, y(from) - y(to) - (from > 0 ? 1.5 : 0));
              // The group is centred on its column: with two bars of 15 around a middle of 25,
              // they start at 10.5 and 25.5, each 14 wide. The upper edge stays true to the value,
              // and the gap in a stack is taken from the lower end. The least height of 1 keeps
              // tiny amounts visible.
              return (
                <Rect
                  fill={color}
                  height={height}
                  key={`${column} ${place} ${from}`}
                  rx={Math.min(4, height / 2)}
                  width={bar - 1}
                  x={middle(column) + bar * (place - places / 2) + 0.5}
                  y={y(to)}
                />
              );
            })}
          </Svg>
        </Animated.View>
        <View style={StyleSheet.absoluteFill}>
          <Svg height={HEIGHT} width={inner}>
            {marks.map(({ value, column }) => (
              <Line
                key={`${column} ${value}`}
                stroke="#5B6472"
                strokeLinecap="round"
                strokeWidth={2}
                x1={middle(column) - (bar * places) / 2 - 3}
                x2={middle(column) + (bar * places) / 2 + 3}
                y1={y(value)}
                y2={y(value)}
              />
            ))}
          </Svg>
        </View>
      </View>
    </View>
  );
}

/**
 * The bars scale from HEIGHT, the zero line, so they grow upwards from the axis; another origin
 * would make them float while they grow. The touch areas divide the width evenly, as the plot
 * does, and must keep doing so to match the bars.
 */
const styles = StyleSheet.create({
  legend: {
    minHeight: 52,
    paddingVertical: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    rowGap: 8,
  },
  // As wide whatever it says, so that nothing moves when a day is chosen.
  entry: { flexGrow: 1, flexBasis: '28%' },
  key: { flexDirection: 'row', alignItems: 'center' },
  dot: { marginEnd: 6, width: 8, height: 8, borderRadius: 4 },
  dash: { marginEnd: 6, width: 12, height: 3, borderRadius: 1.5 },
  name: { flexShrink: 1, fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  amount: { fontSize: 19, lineHeight: 25, fontWeight: 'bold', color: vars.$title_text_color },
  plot: { height: HEIGHT + LABELS, flexDirection: 'row' },
  axis: { width: AXIS },
  tick: { position: 'absolute', start: 0, fontSize: 11, lineHeight: 16, color: vars.$quiet_text_color },
  mirrored: { transform: [{ scaleX: -1 }] },
  bars: { transformOrigin: `50% ${HEIGHT}px` },
  columns: { position: 'absolute', top: 0, bottom: 0, start: AXIS, end: 0, flexDirection: 'row' },
  column: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', borderRadius: 10 },
  chosen: { backgroundColor: '#18211C0D' },
  label: { height: LABELS - 4, fontSize: textSize.caption, lineHeight: 18, color: vars.$quiet_text_color },
  marked: { fontWeight: 'bold', color: vars.$link_text_color },
});
