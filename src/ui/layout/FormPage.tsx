/*
 * Lays out a short form: a header over a scrolling column for the fields, and the small parts that
 * go into that column. `FormPage` owns the scrolling, the keyboard padding and the way out, while
 * the parts hold no state and get everything through props. They all draw on the one style sheet
 * at the end, so a change to a margin there shows wherever the part is used.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Field } from '@/ui/forms/Field';
import { VerifyCodeInputRow, type VerifyCodeProps } from '@/ui/forms/verifyCode';
import { Header } from '@/ui/layout/Header';
import { hideMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { useInsets } from './insets';

interface Props {
  title: string;
  onBack: () => void;
  children: ReactNode;
}

/** A page with a few fields and the button that sends them. */
export function FormPage({ title, onBack, children }: Props) {
  const { bottom } = useInsets();
  // Runs for the header's arrow only. A caller that navigates by itself, say after a successful
  // send, has to hide the message on its own.
  const leave = () => {
    // What went wrong here is of no interest elsewhere.
    hideMessage();
    onBack();
  };
  // On a phone 360 points wide the side padding of 24 leaves the column 312; on wide screens it
  // stops at 420 and is centred. The bottom inset comes on top of the 24 below, so that the last
  // button can be scrolled clear of the system bar.
  return (
    <View style={styles.page}>
      <Header onBack={leave} title={title} />
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
          keyboardShouldPersistTaps="handled"
        >
          <View style={styles.column}>{children}</View>
        </ScrollView>
      </KeyboardAvoidingView>
    </View>
  );
}

/** Above a field. */
export const FieldLabel = ({ children }: { children: string }) => (
  <AppText style={[styles.label, styles.fieldLabel]}>{children}</AppText>
);

export const Heading = ({ children }: { children: string }) => (
  <AppText accessibilityRole="header" style={styles.heading}>
    {children}
  </AppText>
);

/** The code from `useSentCode` and the button for another one. */
export function CodeField(props: VerifyCodeProps) {
  // Both styles come after the spread, so they win over any that the caller passes.
  return (
    <Field>
      <VerifyCodeInputRow {...props} containerStyle={styles.codeRow} style={styles.code} />
    </Field>
  );
}

export function FormButton(props: ButtonProps) {
  // Here the spread comes last: a caller's `style` replaces the margins and the stretching instead
  // of adding to them.
  return <Button style={styles.button} {...props} />;
}

/** A label and what is known already. */
export function KnownRow({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.known}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText style={styles.value}>{value}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  content: { alignItems: 'center', paddingHorizontal: 24, paddingTop: 28 },
  column: { width: '100%', maxWidth: 420 },
  heading: {
    marginBottom: 24,
    fontSize: 22,
    lineHeight: 30,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  code: { flex: 1 },
  codeRow: { width: '100%', marginBottom: 0 },
  button: { marginTop: 20, alignSelf: 'stretch', marginBottom: 18 },
  known: { marginBottom: 18 },
  label: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  fieldLabel: { marginBottom: 8 },
  value: { marginTop: 4, fontSize: textSize.title, lineHeight: 24 },
});
