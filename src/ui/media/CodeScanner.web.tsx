/*
 * Reads codes in a browser, either from the real camera or, where `canSimulate` holds, from
 * simulated surroundings. A switch over the picture changes between the two, and just one of them
 * is mounted at a time. The real camera waits until its decoder has been prepared.
 */
import { CameraView } from 'expo-camera';
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import decoder from 'zxing-wasm/reader/zxing_reader.wasm';
import { t } from '@/core/i18n';
import { canSimulate, getSurroundings } from '@/host/shared/surroundings';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize } from '@/ui/theme';
import type { CodeScannerProps } from './CodeScanner.types';
import '@/ui/texts';

const LOOK_MS = 500;
const settings = { barcodeTypes: ['qr' as const] };

/** Browsers without a decoder get one that comes with the app, instead of one from a public server. */
async function prepareDecoder(): Promise<void> {
  // With a built-in detector the import below is never loaded.
  if ('BarcodeDetector' in globalThis) return;
  const { prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({
    overrides: {
      // Only the binary is redirected: a path such as `zxing_reader.wasm` gives the bundled
      // `decoder`, other files keep their usual folder.
      locateFile: (path: string, folder: string) => (path.endsWith('.wasm') ? decoder : folder + path),
    },
  });
}

/** Sees what the sandbox holds before the simulated phone. */
function SimulatedCamera({ isOn, onCode }: CodeScannerProps) {
  // Holds the newest callback, so a parent that passes a new function on each render doesn't
  // restart the interval.
  const report = useRef(onCode);
  report.current = onCode;
  useEffect(() => {
    if (!isOn) return;
    // Clearing the timer can't stop a request that is under way. This flag drops an answer that
    // arrives after the scanner was turned off.
    let isLooking = true;
    const timer = setInterval(async () => {
      const code = (await getSurroundings())?.code;
      // The same code is reported again on every round while it lies there, as `onCode` has to
      // expect from a camera too.
      if (code && isLooking) report.current(code);
    }, LOOK_MS);
    return () => {
      isLooking = false;
      clearInterval(timer);
    };
  }, [isOn]);
  return null;
}

export const CodeScanner = ((props) => {
  const { isOn, onCode, style } = props;
  const [isSimulated, setSimulated] = useState(canSimulate);
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    // The override has to be in place before the camera first decodes. `finally` lets the camera
    // appear even if the preparation failed.
    if (!isSimulated) prepareDecoder().finally(() => setReady(true));
  }, [isSimulated]);
  return (
    <View style={style}>
      {isSimulated && <SimulatedCamera {...props} />}
      {!isSimulated && isReady && (
        <CameraView
          barcodeScannerSettings={settings}
          facing="back"
          onBarcodeScanned={isOn ? ({ data }) => onCode(data) : undefined}
          style={StyleSheet.absoluteFill}
        />
      )}
      {canSimulate && (
        <Touchable
          accessibilityRole="switch"
          aria-checked={isSimulated}
          onPress={() => setSimulated(!isSimulated)}
          style={styles.which}
        >
          <AppText style={styles.text}>{t(`mobile.ui.camera.${isSimulated ? 'simulated' : 'own'}`)}</AppText>
        </Touchable>
      )}
    </View>
  );
}) satisfies ComponentType<CodeScannerProps>;

const styles = StyleSheet.create({
  which: {
    position: 'absolute',
    bottom: 24,
    alignSelf: 'center',
    zIndex: 1,
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
  text: { fontSize: textSize.note, color: '#fff' },
});
