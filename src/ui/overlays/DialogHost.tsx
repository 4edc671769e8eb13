import {
  createContext,
  type ReactNode,
  use,
  useId,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { setInert } from '@/ui/controls/focus';
import { forgetTap } from '@/ui/controls/taps';
import { Presented } from './present';

interface Layer {
  id: string;
  content: ReactNode;
  /** Lies over the others, whenever they were opened. */
  onTop: boolean;
  covered: boolean;
}

/** True for a screen with another one over it. Its dialogs are out of sight as well until it is back on show. */
export const Covered = createContext(false);

/** True in a dialog that the host draws, which gets each change of its content one drawing late. */
export const HandedOver = createContext(false);

let layers: readonly Layer[] = [];
let hosts = 0;
const listeners = new Set<() => void>();

export const isDialogOpen = (): boolean => layers.length > 0;

function setLayers(next: readonly Layer[]): void {
  layers = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Draws its children over the whole app, wherever in the tree they stand, so that a dialog also covers
 * the tab bar and still lies under the message bar. Without a host they are drawn in place.
 */
export function Portal({ children, onTop = false }: { children: ReactNode; onTop?: boolean }) {
  const id = useId();
  const hosted = hosts > 0;
  const covered = use(Covered);

  useLayoutEffect(() => {
    if (!hosted) return;
    const layer = { id, content: children, onTop, covered };
    const known = layers.some((other) => other.id === id);
    setLayers(known ? layers.map((other) => (other.id === id ? layer : other)) : [...layers, layer]);
  }, [hosted, id, children, onTop, covered]);

  useLayoutEffect(() => () => setLayers(layers.filter((layer) => layer.id !== id)), [id]);

  return hosted ? null : <View style={StyleSheet.absoluteFill}>{children}</View>;
}

/**
 * A part of the app that nobody can reach while something lies over it. Where views may collapse, the phone would
 * take all that is in it out of its native parent and put it back whenever that changes.
 */
function Reachable({
  reachable,
  children,
  over,
  covered,
}: {
  reachable: boolean;
  children: ReactNode;
  over?: boolean;
  covered?: boolean;
}) {
  const view = useRef<View>(null);
  useLayoutEffect(() => setInert(view.current, !reachable), [reachable]);
  return (
    <View
      accessibilityElementsHidden={!reachable}
      collapsable={false}
      importantForAccessibility={reachable ? 'auto' : 'no-hide-descendants'}
      ref={view}
      style={[over ? StyleSheet.absoluteFill : styles.app, covered && styles.covered]}
    >
      {children}
    </View>
  );
}

/** Holds the app's screens and shows the dialogs over them. */
export function DialogHost({ children }: { children: ReactNode }) {
  const shown = useSyncExternalStore(subscribe, () => layers);
  useLayoutEffect(() => {
    hosts += 1;
    return () => {
      hosts -= 1;
    };
  }, []);

  const inOrder = [...shown.filter((layer) => !layer.onTop), ...shown.filter((layer) => layer.onTop)];
  const top = inOrder.findLast((layer) => !layer.covered);
  return (
    // A list that begins to scroll cancels the touch.
    <View onTouchCancel={forgetTap} style={styles.app}>
      <Reachable reachable={!top}>{children}</Reachable>
      <Presented />
      {inOrder.map((layer) => (
        <Reachable covered={layer.covered} key={layer.id} over reachable={layer === top}>
          <HandedOver value={true}>{layer.content}</HandedOver>
        </Reachable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 }, covered: { display: 'none' } });
