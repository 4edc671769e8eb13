/*
 * Shows a single picture in a modal that its owner opens and closes through a ref. The address is
 * kept in state after closing, which is why it can be opened again without one.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { AppImage } from './image';
import '@/ui/texts';

export interface PictureViewHandle {
  /** Without an address the last picture is shown again. */
  open(uri: string): void;
  close(): void;
}

/** One picture over the whole screen; a tap closes it. */
export function PictureViewModal({ ref }: { ref?: Ref<PictureViewHandle> }) {
  // The touch area gets the full screen height outright, because the picture inside has no size of
  // its own and grows to fill it.
  const { height } = useScreenSize();
  const [uri, setUri] = useState('');
  const box = useRef<ModalHandle>(null);
  const close = () => box.current?.close();
  // Rebuilt on each render, but an older handle works just as well: it uses nothing but the state
  // setter and the `box` ref.
  useImperativeHandle(ref, () => ({
    open(next) {
      // An empty address leaves the state alone. Before the first real one the modal opens without
      // a picture.
      if (next) setUri(next);
      box.current?.open();
    },
    close,
  }));
  return (
    <ModalBox
      animationDuration={0}
      backdropOpacity={0.6}
      label={t('mobile.ui.viewer.image', { number: 1 })}
      ref={box}
    >
      <Touchable
        accessibilityLabel={t('mobile.module.common.close')}
        activeOpacity={1}
        onPress={close}
        style={[styles.area, { height }]}
      >
        {uri !== '' && <AppImage resizeMode="contain" source={{ uri }} style={styles.picture} />}
      </Touchable>
    </ModalBox>
  );
}

const styles = StyleSheet.create({ area: { width: '100%' }, picture: { flex: 1 } });
