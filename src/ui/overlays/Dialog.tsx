import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { AppImage } from '@/ui/media/image';
import { Picture } from '@/ui/media/picture';
import { panelStyle, textSize, vars } from '@/ui/theme';
import { DialogActions, type DialogActionsProps } from './DialogActions';
import { ModalBox, type ModalBoxProps } from './ModalBox';

export interface DialogProps
  extends DialogActionsProps,
    Pick<ModalBoxProps, 'ref' | 'visible' | 'position' | 'onTop' | 'backdropPressToClose'> {
  title?: string;
  message?: ReactNode;
  /** The name of one of our pictures, or the address of an image. */
  picture?: string;
  /** Below the message: a field, a list. */
  children?: ReactNode;
  /** What the back key does in place of the cancel button, or the only button; null for nothing. */
  onDismiss?: (() => unknown) | null;
}

function DialogPicture({ picture }: { picture: string }) {
  return /[:/]/.test(picture) ? (
    <AppImage source={{ uri: picture }} style={[styles.picture, styles.image]} />
  ) : (
    <Picture name={picture} size={72} style={styles.picture} />
  );
}

/** Its buttons don't close it: their handlers do, once they are done. */
export function Dialog({
  title,
  message,
  picture,
  children,
  confirm,
  cancel,
  stacked,
  onDismiss,
  ...box
}: DialogProps) {
  const wayOut = cancel ?? confirm;
  const dismiss = () => {
    if (onDismiss !== undefined) onDismiss?.();
    else if (!confirm.busy && !wayOut.disabled) wayOut.onPress();
  };
  return (
    <ModalBox
      animationDuration={0}
      label={title || (typeof message === 'string' ? message : undefined)}
      onDismiss={dismiss}
      {...box}
    >
      <View style={styles.panel}>
        {/* On a small screen long texts scroll, and the buttons stay in reach. */}
        <ScrollView
          alwaysBounceVertical={false}
          contentContainerStyle={styles.texts}
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
        >
          {picture ? <DialogPicture picture={picture} /> : null}
          {Boolean(title) && (
            <AppText accessibilityRole="header" style={styles.title}>
              {title}
            </AppText>
          )}
          {Boolean(message) && <AppText style={[styles.message, !title && styles.alone]}>{message}</AppText>}
          {children}
        </ScrollView>
        <DialogActions cancel={cancel} confirm={confirm} stacked={stacked} />
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  panel: { ...panelStyle, flexShrink: 1, marginVertical: 24, padding: 20 },
  scroll: { flexGrow: 0, marginBottom: 12 },
  texts: { paddingTop: 6, paddingBottom: 10, gap: 8 },
  picture: { alignSelf: 'center', marginBottom: 4 },
  image: { width: 51, height: 43, borderRadius: 4 },
  title: {
    fontSize: textSize.heading,
    lineHeight: 25,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  message: { fontSize: textSize.body, lineHeight: 22, color: vars.$quiet_text_color, textAlign: 'center' },
  alone: { fontSize: textSize.large, lineHeight: 23, color: vars.$title_text_color },
});
