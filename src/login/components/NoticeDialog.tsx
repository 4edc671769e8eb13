import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ModalBox, type ModalHandle } from '@/ui/ModalBox';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable, useSinglePress } from '@/ui/touchable';

interface Answer {
  title: string;
  onPress: () => unknown;
  /** The answer that leads on. */
  main?: boolean;
}

interface NoticeDialogProps {
  ref?: Ref<ModalHandle>;
  title: string;
  children: ReactNode;
  answers: Answer[];
  onClosed?: () => void;
}

/** Something that has to be answered: neither the back key nor a tap beside it closes it. */
export function NoticeDialog({ ref, title, children, answers, onClosed }: NoticeDialogProps) {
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
        <View style={styles.answers}>
          {answers.map((answer) => (
            <AnswerButton key={answer.title} {...answer} />
          ))}
        </View>
      </View>
    </ModalBox>
  );
}

function AnswerButton({ title, onPress, main }: Answer) {
  const press = useSinglePress(() => onPress());
  return (
    <Touchable accessibilityLabel={title} onPress={press} style={[styles.answer, main && styles.main]}>
      <AppText style={[styles.answerText, main && styles.mainText]}>{title}</AppText>
    </Touchable>
  );
}

export function NoticeText({ children }: { children: ReactNode }) {
  return <AppText style={styles.text}>{children}</AppText>;
}

const styles = StyleSheet.create({
  area: { padding: 24, alignItems: 'center' },
  panel: {
    width: 360,
    maxWidth: '100%',
    maxHeight: '100%',
    padding: 24,
    borderRadius: 16,
    backgroundColor: vars.$G_color_white,
  },
  title: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', marginBottom: 12 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  text: { fontSize: 15, lineHeight: 23, marginBottom: 12, color: '#5A606B' },
  answers: { flexDirection: 'row', gap: 12, marginTop: 12 },
  answer: {
    flex: 1,
    minHeight: 46,
    paddingHorizontal: 8,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F2F4F6',
  },
  main: { backgroundColor: vars.$G_button_background_normal },
  answerText: { fontSize: 16, textAlign: 'center' },
  mainText: { color: vars.$G_color_white, fontWeight: 'bold' },
});
