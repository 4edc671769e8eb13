import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import type { Trouble } from '../services/usePunch';
import '../../texts';

/** Stays until the next press, so that nobody goes away believing that the punch was made. */
export function PunchTrouble({ text, isUnclear, isLongAgo }: Trouble) {
  return (
    <View accessibilityRole="alert" style={styles.note}>
      <Icon color={vars.$G_color_errorColor} name="error" size={24} />
      <View style={styles.texts}>
        {/* It would be read of today's punch. The text names its own. */}
        {!isLongAgo && (
          <AppText numberOfLines={2} style={styles.title}>
            {t(`mobile.module.clock.punch.${isUnclear ? 'unclear' : 'notdone'}`)}
          </AppText>
        )}
        <AppText numberOfLines={4} style={styles.text}>
          {text}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexShrink: 1,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 14,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#FFEDEC',
  },
  texts: { flexShrink: 1, marginStart: 10 },
  title: { fontSize: textSize.body, lineHeight: 20, fontWeight: 'bold', color: '#C4231D' },
  text: { fontSize: textSize.note, lineHeight: 17, color: '#7A2B28' },
});
