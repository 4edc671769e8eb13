/*
 * Draws a bar with two stacked shares and a row of dots for the pages of a carousel. Both can be
 * moved through a ref, which sets state inside the component, so a parent can update them without
 * rendering itself again. For the bar, shares set that way hold until the parent passes different
 * ones as props.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { vars } from '@/ui/theme';

interface Shares {
  /** The first share, a fraction of the track. */
  widthSecond?: number;
  /** The second share, inside the first. */
  widthThird?: number;
  /** What the track leaves free of `widthFirst`. */
  spacing?: number;
}

interface StackedBarHandle {
  onResetData(widthSecond: number, widthThird: number, spacing: number): void;
}

interface StackedBarProps extends Shares {
  ref?: Ref<StackedBarHandle>;
  /** As wide as its parent when not given. */
  widthFirst?: number;
  height?: number;
  borderRadius?: number;
  colorFirst?: string;
  colorSecond?: string;
  colorThird?: string;
}

/**
 * 0.25 gives "25%".
 */
const percent = (share: number): `${number}%` => `${share * 100}%`;

/** Up to two shares of a whole, such as the hours applied for and those approved. */
export function StackedProgressBar({ ref, widthFirst, ...props }: StackedBarProps) {
  const { height = 16, borderRadius = 15, colorFirst = '#cccccc', colorSecond = '#14BE4B' } = props;
  // Empty until `onResetData` is first called; from then on it goes before the props.
  const [own, setOwn] = useState<Shares>();
  const [seen, setSeen] = useState(props);
  // New shares from the parent end those set through the ref, but the spacing set there stays.
  // This runs during render, so React starts over before anything outdated is shown. `setSeen` is
  // needed to make the comparison equal the next time; without it the render would repeat without
  // end.
  if (seen.widthSecond !== props.widthSecond || seen.widthThird !== props.widthThird) {
    setSeen(props);
    setOwn((shares) => shares && { spacing: shares.spacing });
  }
  useImperativeHandle(ref, () => ({
    onResetData: (widthSecond, widthThird, spacing) => setOwn({ widthSecond, widthThird, spacing }),
  }));

  // Say the props are 0.5 and 0.25 and `onResetData(0.8, 0.6, 30)` is called: the bar shows 0.8
  // and 0.6 with spacing 30. If the parent then passes 0.4 as the first share, it shows 0.4 and
  // 0.25, still with 30.
  const { widthSecond = 0, widthThird = 0, spacing = 20 } = { ...props, ...own };
  const shape = { height, borderRadius };
  // Spacing is the total for both sides: 20 leaves 10 on each side of a stretched bar, and turns a
  // `widthFirst` of 300 into 280.
  const place =
    widthFirst === undefined
      ? ({ alignSelf: 'stretch', marginHorizontal: spacing / 2 } as const)
      : { width: widthFirst - spacing };
  // Screen readers hear the first share alone, as a whole percentage. The second share is drawn
  // later and so lies on top of the first.
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(widthSecond * 100)}
      style={[shape, place, { backgroundColor: colorFirst }]}
    >
      <View style={[shape, styles.share, { width: percent(widthSecond), backgroundColor: colorSecond }]} />
      <View
        style={[
          shape,
          styles.share,
          { width: percent(widthThird), backgroundColor: props.colorThird ?? '#10c64b' },
        ]}
      />
    </View>
  );
}

/**
 * The props come last and may replace the slim height and the grey.
 */
export function StackedProgressBarSlim(props: StackedBarProps) {
  return <StackedProgressBar colorFirst="#e5e5e5" height={6} {...props} />;
}

export interface PageDotsHandle {
  updatePosition(page: number): void;
}

interface PageDotsProps {
  ref?: Ref<PageDotsHandle>;
  /** The number of pages. */
  banner?: number;
  isAnnouncement?: boolean;
}

/** One dot for each page of a carousel. */
export function PageDotsIndicator({ ref, banner, isAnnouncement }: PageDotsProps) {
  const [position, updatePosition] = useState(0);
  // The state setter stays the same for the component's life, so the handle is made once. Pages
  // count from 0, and a number beyond the last dot marks none.
  useImperativeHandle(ref, () => ({ updatePosition }), []);
  // Without a page count, or with 0, two dots are drawn. The row is hidden from screen readers.
  return (
    <View aria-hidden style={[styles.dots, isAnnouncement && styles.announcement]}>
      {Array.from({ length: banner || 2 }, (_, page) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          key={page}
          style={[styles.dot, page === position && styles.marked]}
        />
      ))}
    </View>
  );
}

/**
 * `start` lets the shares grow from the right in right-to-left languages, and `maxWidth` keeps a
 * share above 1 within the track.
 */
const styles = StyleSheet.create({
  share: { position: 'absolute', start: 0, top: 0, maxWidth: '100%' },
  dots: {
    paddingVertical: 11,
    paddingHorizontal: 16,
    gap: 6,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  announcement: { width: 279, marginTop: 5 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#C9D1CC' },
  marked: { width: 16, backgroundColor: vars.$G_color_mainColorLight },
});
