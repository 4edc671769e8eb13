import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Sheet } from '@/ui/overlays/Sheet';
import { SheetHeader } from '@/ui/overlays/SheetHeader';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { ROW } from './Wheel';

interface PickerSheetProps {
  title?: string;
  /** One above each wheel. */
  captions?: string[];
  /** What the wheels say together. */
  summary?: string;
  /** The wheels spell a date or a time, which runs from left to right in every language. */
  isFigure?: boolean;
  children: ReactNode;
  onCancel: () => void;
  onConfirm: () => void;
}

/** Slides in from below with its wheels; leaving it by any other way than "confirm" cancels. */
export function PickerSheet(props: PickerSheetProps) {
  const { title, captions, summary, children, onCancel, onConfirm } = props;
  const row = props.isFigure ? leftToRight(styles.wheels) : { style: styles.wheels };
  return (
    <Sheet backdropPressToClose label={title} onDismiss={onCancel} visible>
      <SheetHeader onCancel={onCancel} onConfirm={onConfirm} title={title} />
      {summary !== undefined && <AppText style={styles.summary}>{summary}</AppText>}
      {captions && (
        <View aria-hidden {...row}>
          {captions.map((caption) => (
            <AppText allowFontScaling={false} key={caption} style={styles.caption}>
              {caption}
            </AppText>
          ))}
        </View>
      )}
      <View {...row}>
        <View style={styles.window} />
        {children}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  summary: { marginTop: 14, fontSize: textSize.body, textAlign: 'center' },
  caption: {
    flex: 1,
    marginTop: 14,
    fontSize: textSize.caption,
    textAlign: 'center',
    color: vars.$quiet_text_color,
  },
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
