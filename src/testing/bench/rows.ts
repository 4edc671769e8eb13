import { act, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { settle } from '../backEnd';

const WIDTH = 390;
const VIEWPORT = 700;

const named = (name: string) => (node: ReactTestInstance) =>
  typeof node.type === 'function' && node.type.name === name;

const layout = (y: number, height: number) => ({
  nativeEvent: { layout: { x: 0, y, width: WIDTH, height } },
});

/**
 * The most rows that the longest visible `FlatList` or `SectionList` has mounted while it is scrolled from its
 * start to its end. Tests have no layout, so this plays the phone's part, with rows of the given height.
 * `atEachStop` may count what else there is.
 */
export async function mostRowsMounted(rowHeight = 60, atEachStop: () => void = () => {}): Promise<number> {
  await settle();
  const lengthOf = ({ props }: ReactTestInstance): number => props.getItemCount(props.data);
  const [list] = screen.UNSAFE_root.findAll(named('VirtualizedList')).sort(
    (a, b) => lengthOf(b) - lengthOf(a),
  );
  if (!list) throw new Error('No FlatList or SectionList is on the screen');
  const scrollView = () => list.findAll(({ type }) => String(type) === 'RCTScrollView')[0]!.props;
  const rows = () => list.findAll(named('CellRenderer'));

  let most = 0;
  let timeStamp = 0;
  for (const share of [0, 0.25, 0.5, 0.75, 1]) {
    const height = lengthOf(list) * rowHeight;
    const y = Math.max(0, height - VIEWPORT) * share;
    timeStamp += 1000;
    await act(async () => {
      scrollView().onLayout(layout(0, VIEWPORT));
      scrollView().onContentSizeChange(WIDTH, height);
      scrollView().onScroll({
        timeStamp,
        nativeEvent: {
          contentOffset: { x: 0, y },
          contentSize: { width: WIDTH, height },
          layoutMeasurement: { width: WIDTH, height: VIEWPORT },
        },
      });
    });
    // The list fills its window batch by batch.
    for (let before = '', now = 'start'; now !== before; ) {
      await act(async () => {
        for (const { props } of rows()) {
          props.onCellLayout?.(layout(props.index * rowHeight, rowHeight), props.cellKey, props.index);
        }
      });
      await settle();
      const mounted = rows().map(({ props }) => props.index);
      most = Math.max(most, mounted.length);
      [before, now] = [now, mounted.join()];
    }
    atEachStop();
  }
  return most;
}
