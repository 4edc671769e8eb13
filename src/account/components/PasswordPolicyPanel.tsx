/*
 * Loads the tenant's password rules and lists them in a tinted panel, the first five until the
 * person asks for more. The rules come from getPasswordPolicy through useLatest, and one local
 * flag switches between the short and the full list. Without rules the panel draws nothing, so a
 * form can place it without handling that case.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import { getPasswordPolicy } from '../services/newPassword';
import '../texts';
import '@/ui/texts';

/** Shown at first; the others on request. */
const FEW = 5;

/** The tenant's rules for passwords. The back end checks them; without an answer there is nothing to see. */
export function PasswordPolicyPanel() {
  const { data } = useLatest('rules', { load: (_, { tag }) => getPasswordPolicy(tag) });
  // Each rule's text also serves as its React key, so the texts have to differ from one another.
  const rules = data ?? [];
  const [isExpanded, setExpanded] = useState(false);
  // Caps the scrolling list at 40 percent of the screen height, so at 320 on a screen 800 high.
  const { height } = useScreenSize();

  // This return has to stay below the hooks, since React needs the same hooks in the same order at
  // each render.
  if (rules.length === 0) return null;
  return (
    <View style={styles.panel}>
      <AppText style={styles.title}>{t('mobile.module.security.passwordpolicy')}</AppText>
      <ScrollView nestedScrollEnabled style={{ maxHeight: height * 0.4 }}>
        {(isExpanded ? rules : rules.slice(0, FEW)).map((rule) => (
          <View key={rule} style={styles.rule}>
            <AppText style={styles.text}>•</AppText>
            <AppText style={[styles.text, styles.wide]}>{rule}</AppText>
          </View>
        ))}
      </ScrollView>
      {rules.length > FEW && (
        <Touchable hitSlop={8} onPress={() => setExpanded(!isExpanded)} style={styles.more}>
          <AppText style={styles.moreText}>
            {t(`mobile.module.common.${isExpanded ? 'collapse' : 'viewall'}`)}
          </AppText>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 20, padding: 14, borderRadius: 8, backgroundColor: '#FFF7E6' },
  title: {
    marginBottom: 6,
    fontSize: textSize.small,
    lineHeight: 20,
    fontWeight: 'bold',
    color: vars.$quiet_text_color,
  },
  rule: { flexDirection: 'row', gap: 6 },
  text: { fontSize: textSize.small, lineHeight: 22, color: vars.$quiet_text_color },
  wide: { flex: 1 },
  more: { alignSelf: 'flex-start', marginTop: 6 },
  moreText: { fontSize: textSize.small, lineHeight: 20, color: vars.$link_text_color },
});
