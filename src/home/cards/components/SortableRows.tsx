import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import '../icons';
import '../texts';

const ROW = 72;

function moved<T>(list: readonly T[], from: number, to: number): T[] {
  const rest = list.filter((_, i) => i !== from);
  return [...rest.slice(0, to), list[from]!, ...rest.slice(to)];
}

interface Props<T> {
  items: readonly T[];
  nameOf: (item: T) => string;
  onSort: (items: T[]) => void;
  /** While a row is held the page must not scroll: on iOS it would go along with the finger. */
  onHold: (isHeld: boolean) => void;
  children: (item: T) => ReactNode;
}

/** Rows that change places: one is dragged by its handle, or moved with the arrow keys. */
export function SortableRows<T extends { id: string }>({
  items,
  nameOf,
  onSort,
  onHold,
  children,
}: Props<T>) {
  /** While a row is dragged, the others only make room; the order changes when it is let go. */
  const [drag, setDrag] = useState<{ from: number; to: number }>();
  const within = (place: number) => Math.min(items.length - 1, Math.max(0, place));
  const move = (from: number, to: number) => {
    setDrag(undefined);
    if (within(to) !== from) onSort(moved(items, from, within(to)));
  };
  return (
    <View>
      {items.map((item, place) => {
        const { from, to } = drag ?? { from: place, to: place };
        const room = place > from && place <= to ? -ROW : place < from && place >= to ? ROW : 0;
        return (
          <SortableRow
            count={items.length}
            isDragging={drag !== undefined}
            key={item.id}
            name={nameOf(item)}
            onHold={onHold}
            onDrag={(way) => setDrag({ from: place, to: within(place + way) })}
            onMove={(way) => move(place, place + way)}
            place={place}
            room={room}
          >
            {children(item)}
          </SortableRow>
        );
      })}
    </View>
  );
}

interface RowProps {
  name: string;
  place: number;
  count: number;
  isDragging: boolean;
  /** How far it has stepped aside. */
  room: number;
  onHold: (isHeld: boolean) => void;
  /** Both get the way in rows. */
  onDrag: (way: number) => void;
  onMove: (way: number) => void;
  children: ReactNode;
}

function SortableRow(props: RowProps) {
  const { name, place, count, isDragging, room } = props;
  const [offset] = useState(() => new Animated.Value(0));
  const [isHeld, setHeld] = useState(false);
  const now = useRef(props);
  now.current = props;

  useEffect(() => {
    if (isHeld) return;
    if (isDragging) return void glide(offset, room, 120).start();
    offset.setValue(0);
    // Only the end of an animation tells React Native where the row lies now, and so where it takes presses.
    glide(offset, 0, 0).start();
  }, [isDragging, isHeld, offset, room]);

  const [{ panHandlers }] = useState(() => {
    const hold = (isNow: boolean) => {
      setHeld(isNow);
      now.current.onHold(isNow);
    };
    const drop = (way: number) => {
      hold(false);
      now.current.onMove(way);
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => hold(true),
      onPanResponderMove: (_, { dy }) => {
        offset.setValue(dy);
        now.current.onDrag(Math.round(dy / ROW));
      },
      onPanResponderRelease: (_, { dy }) => drop(Math.round(dy / ROW)),
      onPanResponderTerminate: () => drop(0),
      onPanResponderTerminationRequest: () => false,
    });
  });

  // A row that changes its place loses the focus.
  const handle = useRef<View>(null);
  const movedByKey = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each change of place
  useEffect(() => {
    if (movedByKey.current) handle.current?.focus();
    movedByKey.current = false;
  }, [place]);
  const step = (way: number) => {
    movedByKey.current = true;
    now.current.onMove(way);
  };
  const onKeyDown = (event: { key: string; preventDefault(): void }) => {
    const way = { ArrowUp: -1, ArrowDown: 1 }[event.key];
    if (!way) return;
    event.preventDefault();
    step(way);
  };

  return (
    <Animated.View style={[styles.row, isHeld && styles.held, { transform: [{ translateY: offset }] }]}>
      {props.children}
      <View
        {...panHandlers}
        {...({ onKeyDown } as object)}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        accessibilityLabel={t('mobile.module.home.homeconfig.move', { card: name })}
        accessibilityRole="adjustable"
        aria-valuemax={count}
        aria-valuemin={1}
        aria-valuenow={place + 1}
        aria-valuetext={t('mobile.module.home.homeconfig.place', { place: place + 1, count })}
        accessible
        focusable
        onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
        ref={handle}
        style={[styles.handle, untouched]}
      >
        <Icon name="ic_sort" size={22} />
      </View>
    </Animated.View>
  );
}

/** Keeps the browser from scrolling the page with the handle. */
const untouched = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  row: { height: ROW, flexDirection: 'row', alignItems: 'center' },
  held: {
    zIndex: 1,
    borderRadius: vars.$card_radius,
    backgroundColor: '#fff',
    boxShadow: vars.$float_shadow,
  },
  handle: { width: 56, height: ROW, alignItems: 'center', justifyContent: 'center' },
});
