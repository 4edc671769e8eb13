import {
  type ReactNode,
  type Ref,
  use,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { onBackKey } from '@/host/app';
import { announce } from '@/ui/controls/announce';
import { takeFocus } from '@/ui/controls/focus';
import { useCover } from '@/ui/controls/taps';
import { Touchable } from '@/ui/controls/touchable';
import { useSides } from '@/ui/layout/insets';
import { glide } from '@/ui/theme/motion';
import { Covered, Portal } from './DialogHost';

export interface ModalHandle {
  open(): void;
  close(): void;
}

export interface ModalBoxProps {
  ref?: Ref<ModalHandle>;
  /** Opens and closes it by state, in place of the reference. */
  visible?: boolean;
  children?: ReactNode;
  position?: 'center' | 'top' | 'bottom';
  backdropOpacity?: number;
  /** Milliseconds of the opening and closing animation. */
  animationDuration?: number;
  /** A swipe down closes it. */
  swipeToClose?: boolean;
  backdropPressToClose?: boolean;
  /** Back key and Escape close it, unless the user has to answer. */
  backKeyToClose?: boolean;
  /** The user wants it gone; in place of closing it. */
  onDismiss?: () => void;
  /** Lies over all other dialogs. */
  onTop?: boolean;
  /** Style of the area that holds the panel. */
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the dialog. */
  label?: string;
  onOpened?: () => void;
  onClosed?: () => void;
}

const SWIPE = 60;
const HASTY_MS = 1000;

/** A hasty second press of the back key would also leave the screen below the dialog that the first one closed. */
function dropHastyBackKeys(): void {
  const stop = onBackKey(() => true);
  setTimeout(stop, HASTY_MS);
}

type Phase = 'closed' | 'open' | 'leaving';

/** The base of every dialog: opened and closed by `visible`, or by calls on its reference. */
export function ModalBox({ ref, visible, ...props }: ModalBoxProps) {
  const { animationDuration = 200, onTop, onOpened, onClosed } = props;
  const [phase, setPhase] = useState<Phase>('closed');
  const closed = phase === 'closed';
  const close = useCallback(() => {
    setPhase((now) => (now === 'closed' || animationDuration === 0 ? 'closed' : 'leaving'));
  }, [animationDuration]);
  useImperativeHandle(ref, () => ({ open: () => setPhase('open'), close }), [close]);
  const covered = use(Covered);

  useEffect(() => {
    if (visible) setPhase('open');
    else if (visible === false) close();
  }, [visible, close]);

  const wasClosed = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for each change
  useEffect(() => {
    if (closed === wasClosed.current) return;
    wasClosed.current = closed;
    if (closed) onClosed?.();
    else onOpened?.();
  }, [closed]);

  if (closed) return null;
  return (
    <Portal onTop={onTop}>
      <OpenBox
        {...props}
        animationDuration={animationDuration}
        covered={covered}
        leaving={phase === 'leaving'}
        onClose={props.onDismiss ?? close}
        onGone={() => setPhase('closed')}
      />
    </Portal>
  );
}

interface OpenBoxProps extends Omit<ModalBoxProps, 'ref'> {
  animationDuration: number;
  covered: boolean;
  leaving: boolean;
  onClose: () => void;
  onGone: () => void;
}

function OpenBox(props: OpenBoxProps) {
  const {
    children,
    position = 'center',
    backdropOpacity = 0.4,
    animationDuration,
    covered,
    leaving,
    style,
    label,
  } = props;
  const {
    swipeToClose = false,
    backdropPressToClose = false,
    backKeyToClose = true,
    onClose,
    onGone,
  } = props;
  const [shown] = useState(() => new Animated.Value(animationDuration > 0 ? 0 : 1));
  const box = useRef<View>(null);

  useCover(!covered);
  useEffect(() => takeFocus(box.current), []);
  const sayLabel = useEffectEvent(() => announce(label));
  useEffect(() => {
    if (!covered) sayLabel();
  }, [covered]);

  const pressBack = useEffectEvent(() => {
    if (backKeyToClose) {
      onClose();
      dropHastyBackKeys();
    }
    return true;
  });
  // Not at each drawing: the key belongs to whoever asked for it last.
  useEffect(() => (covered ? undefined : onBackKey(pressBack)), [covered]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one movement for each change of direction
  useEffect(() => {
    if (animationDuration === 0) return;
    const movement = glide(shown, leaving ? 0 : 1, animationDuration);
    movement.start(({ finished }) => finished && leaving && onGone());
    return () => movement.stop();
  }, [leaving]);

  const swipe = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 10 && dy > Math.abs(dx),
        onPanResponderRelease: (_, { dy }) => dy > SWIPE && onClose(),
      }).panHandlers,
    [onClose],
  );

  const from = { center: 12, top: -40, bottom: 40 }[position];
  const { start, end } = useSides();
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  const dimmed = shown.interpolate({ inputRange: [0, 1], outputRange: [0, backdropOpacity] });
  return (
    <View style={StyleSheet.absoluteFill}>
      <Animated.View style={[styles.backdrop, { start: -start, end: -end, opacity: dimmed }]} />
      {backdropPressToClose && (
        <Touchable
          accessibilityRole="none"
          accessible={false}
          activeOpacity={1}
          onPress={onClose}
          style={StyleSheet.absoluteFill}
          tabIndex={-1}
          testID="backdrop"
        />
      )}
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.area}>
        <Animated.View
          pointerEvents="box-none"
          style={[styles.area, styles[position], style, { opacity: shown, transform: [{ translateY }] }]}
          {...(swipeToClose && swipe)}
        >
          <View
            accessibilityLabel={label}
            accessibilityViewIsModal
            aria-modal
            pointerEvents="box-none"
            ref={box}
            role="dialog"
            style={styles.content}
          >
            {children}
          </View>
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Dims the whole screen, also what is taken beside the pages.
  backdrop: { position: 'absolute', top: 0, bottom: 0, backgroundColor: '#000' },
  area: { flex: 1 },
  center: { justifyContent: 'center' },
  top: { justifyContent: 'flex-start' },
  bottom: { justifyContent: 'flex-end' },
  content: { alignItems: 'center', maxWidth: '100%', maxHeight: '100%' },
});
