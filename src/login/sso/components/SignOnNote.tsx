import { ScrollView, StyleSheet, View } from 'react-native';
import { SubmitButton } from '@/ui/buttons';
import { Picture } from '@/ui/picture';
import { AppText } from '@/ui/text';
import '@/ui/pictures';
import { vars } from '@/ui/theme';

interface Props {
  picture: string;
  title?: string;
  text: string;
  button: string;
  onPress: () => unknown;
}

/** In the place of the company's page: why it isn't there, and what to do. */
export function SignOnNote({ picture, title, text, button, onPress }: Props) {
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <Picture name={picture} size={120} />
      {title && (
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
      )}
      <AppText accessibilityLiveRegion="polite" style={styles.text}>
        {text}
      </AppText>
      <View style={styles.button}>
        <SubmitButton onPressBtn={onPress} title={button} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 28, paddingBottom: 96 },
  title: { marginTop: 20, fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  text: {
    marginTop: 12,
    maxWidth: 320,
    fontSize: 15,
    lineHeight: 23,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch', maxWidth: 420, marginTop: 12 },
});
