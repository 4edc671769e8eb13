/*
 * Draws the heading shared by the about screen and the release notes. The version line is shown
 * exactly as passed in, so a caller that wants words before the number adds them itself.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import '../texts';

/** The app's icon and name above a line about its version. */
export function AppBadge({ version, onIconPress }: { version: string; onIconPress?: () => void }) {
  // Serves as the visible name and as the icon's label.
  const name = t('mobile.module.home.functions.s010330');
  // Full `activeOpacity` means that the icon doesn't dim under a finger, and it is announced as an
  // image. Only the about screen passes `onIconPress`, to count taps.
  return (
    <View style={styles.badge}>
      <Touchable accessibilityLabel={name} accessibilityRole="image" activeOpacity={1} onPress={onIconPress}>
        <Picture name="icon_logo" size={80} />
      </Touchable>
      <AppText style={styles.name}>{name}</AppText>
      <AppText style={styles.version}>{version}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { paddingTop: 36, paddingBottom: 16, alignItems: 'center' },
  name: { marginTop: 12, fontSize: 22, lineHeight: 30, fontWeight: 'bold', color: vars.$title_text_color },
  version: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
});
