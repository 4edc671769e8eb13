import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { Sheet } from '@/ui/overlays/Sheet';
import { vars } from '@/ui/theme';
import { ROW } from './Wheel';
import '@/ui/texts';

interface PickerSheetProps {
  ref?: Ref<ModalHandle>;
  title?: string;
  /** One above each wheel. */
  captions?: string[];
  /** What the wheels say together. */
  summary?: string;
  children: ReactNode;
  onCancel: () => void;
  onConfirm: () => void;
}

/** Slides in from below with its wheels; leaving it by any other way than "confirm" cancels. */
export function PickerSheet({
  ref,
  title,
  captions,
  summary,
  children,
  onCancel,
  onConfirm,
}: PickerSheetProps) {
  return (
    <Sheet backdropPressToClose label={title} onDismiss={onCancel} ref={ref}>
      <View style={styles.head}>
        <Touchable onPress={onCancel} style={styles.button}>
          <AppText style={styles.cancel}>{t('mobile.module.common.cancel')}</AppText>
        </Touchable>
        <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <Touchable onPress={onConfirm} style={[styles.button, styles.end]}>
          <AppText style={styles.confirm}>{t('mobile.module.common.confirm')}</AppText>
        </Touchable>
      </View>
      <DividerLine />
      {summary !== undefined && <AppText style={styles.summary}>{summary}</AppText>}
      {captions && (
        <View aria-hidden style={styles.wheels}>
          {captions.map((caption) => (
            <AppText allowFontScaling={false} key={caption} style={styles.caption}>
              {caption}
            </AppText>
          ))}
        </View>
      )}
      <View style={styles.wheels}>
        <View style={styles.window} />
        {children}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6 },
  button: { minWidth: 78, height: 52, paddingHorizontal: 12, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  cancel: { fontSize: 16, color: vars.$quiet_text_color },
  confirm: { fontSize: 16, fontWeight: 'bold', color: vars.$link_text_color },
  title: { flex: 1, fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
  summary: { marginTop: 14, fontSize: 15, textAlign: 'center' },
  caption: { flex: 1, marginTop: 14, fontSize: 12, textAlign: 'center', color: vars.$quiet_text_color },
  wheels: { flexDirection: 'row', paddingHorizontal: 16 },
  window: {
    position: 'absolute',
    top: ROW * 2,
    start: 16,
    end: 16,
    height: ROW,
    borderRadius: 10,
    backgroundColor: vars.$quiet_color,
  },
});
