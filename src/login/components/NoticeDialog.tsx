/*
 * Frames a titled message with its answer buttons in a modal box, for the login's notices to fill.
 * The caller opens and closes it through `ref`, which goes straight on to the box. Title and
 * content are laid out here, while the props that describe the buttons pass untouched to
 * `DialogActions`.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { DialogActions, type DialogActionsProps } from '@/ui/overlays/DialogActions';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { panelStyle, textSize, vars } from '@/ui/theme';

interface NoticeDialogProps extends DialogActionsProps {
  ref?: Ref<ModalHandle>;
  title: string;
  children: ReactNode;
  onClosed?: () => void;
}

/** Something that has to be answered: neither the back key nor a tap beside it closes it. */
export function NoticeDialog({ ref, title, children, onClosed, ...answers }: NoticeDialogProps) {
  return (
    <ModalBox
      animationDuration={0}
      backKeyToClose={false}
      label={title}
      onClosed={onClosed}
      ref={ref}
      style={styles.area}
    >
      <View style={styles.panel}>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <ScrollView bounces={false} style={styles.scroll}>
          {children}
        </ScrollView>
        <DialogActions {...answers} />
      </View>
    </ModalBox>
  );
}

/**
 * Each paragraph brings its own bottom margin, so several can follow one another in a dialog
 * without spacers.
 */
export function NoticeText({ children }: { children: ReactNode }) {
  return <AppText style={styles.text}>{children}</AppText>;
}

/**
 * The panel can't outgrow the area, and `scroll` is the part that shrinks, so a long text scrolls
 * while the title and buttons stay in view. An area 375 wide leaves the panel 375 - 48 = 327
 * instead of 360.
 */
const styles = StyleSheet.create({
  area: { padding: 24, alignItems: 'center' },
  panel: { ...panelStyle, width: 360, maxWidth: '100%', maxHeight: '100%', padding: 24 },
  title: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    marginBottom: 12,
    color: vars.$title_text_color,
  },
  scroll: { flexGrow: 0, flexShrink: 1, marginBottom: 8 },
  text: { fontSize: textSize.body, lineHeight: 23, marginBottom: 14, color: vars.$quiet_text_color },
});
