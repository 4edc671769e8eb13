import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { Picture } from '@/ui/media/picture';
import { vars } from '@/ui/theme';
import { useOwnWayBack } from './returning';
import '@/ui/media/pictures';

interface Props {
  navigation: Navigation;
  title: string;
  text: string;
  detail?: string;
  button?: string;
  /** Every way out: the steps below this page are spent. */
  onLeave: () => void;
  children?: ReactNode;
}

/** The last page of something that has worked. */
export function ResultPage({ navigation, title, text, detail, button, onLeave, children }: Props) {
  useOwnWayBack(navigation, onLeave);
  return (
    <Screen contentStyle={styles.page} ground="white" onBack={onLeave} title={title}>
      <Picture name="success" size={160} />
      <AppText accessibilityRole="header" style={styles.text}>
        {text}
      </AppText>
      {children}
      {detail && <AppText style={styles.detail}>{detail}</AppText>}
      <Button onPress={onLeave} style={styles.button} title={button ?? t('mobile.module.common.finish')} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingTop: 56 },
  text: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  detail: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: vars.$quiet_text_color },
  button: { alignSelf: 'stretch', marginTop: 28 },
});
