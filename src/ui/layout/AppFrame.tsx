/*
 * Wraps the screens in the safe area, the stage and the dialog host, and draws the other overlays
 * after them as later siblings, so that they lie on top. The screens render at once, while the
 * overlays may join later.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { initialWindowMetrics, type Metrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '@/ui/overlays/DialogHost';
import { MessageBar } from '@/ui/overlays/MessageBar';
import { Alert } from '@/ui/overlays/SessionAlert';
import { WaitingOverlay } from '@/ui/overlays/WaitingOverlay';
import { OVERLAYS_AFTER_MS } from '@/ui/theme/platform';
import { Loading } from './LoadingLine';
import { Stage } from './Stage';
import '@/ui/texts';

// Without any, nothing would be drawn until the phone has told.
const unmeasured: Metrics = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** What lies around and over every screen: dialogs, message bar, loading line and session alert. */
export function AppFrame({ children }: { children: ReactNode }) {
  // With a delay of 0 the overlays are there from the first render; otherwise the timer below adds
  // them.
  const [hasOverlays, setHasOverlays] = useState(OVERLAYS_AFTER_MS === 0);
  useEffect(() => {
    const timer = setTimeout(() => setHasOverlays(true), OVERLAYS_AFTER_MS);
    // Unmounting before the delay is over cancels the pending state change.
    return () => clearTimeout(timer);
  }, []);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? unmeasured}>
      <Stage>
        <DialogHost>{children}</DialogHost>
        {hasOverlays && (
          <>
            <WaitingOverlay />
            <MessageBar />
            <Loading />
            <Alert />
          </>
        )}
      </Stage>
    </SafeAreaProvider>
  );
}
