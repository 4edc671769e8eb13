/*
 * Shows a fixed note with an icon and a way back. It takes no parameters and loads nothing, so it
 * can stand in for a form of whatever kind.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { textSize, vars } from '@/ui/theme';
import { SourceIcon } from '../components/SourceIcon';
import { looks } from '../services/looks';
import '../texts';

/** Where a message leads whose form the app can't show. */
export default function EmptyPage({ navigation }: ScreenProps<'EmptyPage'>) {
  // The look is copied with another icon. Changing `looks.other` itself would alter the icon
  // wherever else that shared look is used.
  return (
    <Screen
      ground="white"
      onBack={navigation.goBack}
      title={t('mobile.module.notification.unsupported.title')}
    >
      <View style={styles.note}>
        <SourceIcon look={{ ...looks.other, icon: 'noti_computer' }} size={88} />
        <AppText style={styles.text}>{t('mobile.module.notification.unsupported.text')}</AppText>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  note: { paddingTop: 140, paddingHorizontal: 32, alignItems: 'center', gap: 20 },
  text: { fontSize: textSize.large, lineHeight: 23, color: vars.$quiet_text_color, textAlign: 'center' },
});
