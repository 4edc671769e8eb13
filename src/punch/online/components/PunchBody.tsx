import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { setInert } from '@/ui/controls/focus';
import { useInsets } from '@/ui/layout/insets';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { vars } from '@/ui/theme';
import type { Punching } from '../services/usePunch';
import { PunchButton } from './PunchButton';
import { PunchSuccessBadge } from './PunchSuccessBadge';
import { ScanAgainButton } from './ScanAgainButton';

interface Props {
  punching: Punching;
  /** A press opens the camera. */
  isByCode?: boolean;
  /** The last punch was only just made. */
  cannotClock: () => void;
  above: ReactNode;
  below?: ReactNode;
  /** Stays in sight when a success covers the rest. */
  children: ReactNode;
}

/** The button in the middle of a punch page, and the success that spreads from it. */
export function PunchBody({ punching, isByCode, cannotClock, above, below, children }: Props) {
  const { punch, state, press } = punching;
  const Button = isByCode ? ScanAgainButton : PunchButton;
  const { bottom } = useInsets();
  const [middle, setMiddle] = useState(300);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setMiddle(layout.y + layout.height / 2);

  const isDone = state.step.is === 'done';
  const covered = useRef<View>(null);
  useLayoutEffect(() => setInert(covered.current, isDone), [isDone]);
  return (
    <View style={styles.body}>
      <WatermarkOverlay scope="S010010" />
      {/* In a low window, or with large letters, the button has to stay in reach. */}
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 12 }]}
      >
        <View ref={covered} style={styles.covered}>
          {above}
          <View onLayout={measure} style={styles.stage}>
            <Button onPress={press} punch={punch} state={state} />
          </View>
          {below}
        </View>
        <PunchSuccessBadge clickCallback={cannotClock} from={middle} state={state} />
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, overflow: 'hidden', backgroundColor: vars.$G_color_white },
  content: { flexGrow: 1 },
  covered: { flexGrow: 1 },
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
