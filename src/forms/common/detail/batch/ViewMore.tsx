/*
 * Draws the bar below a partly shown list, with a link and the count of what is shown out of the
 * total. It decides nothing itself: the caller leaves it out once nothing more is to come.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Section } from '@/ui/layout/Section';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '@/forms/texts';

/**
 * onPress may return anything, so a plain state change and a load that returns a promise both fit.
 */
export function ViewMore({ shown, total, onPress }: { shown: number; total: number; onPress(): unknown }) {
  const title = t('mobile.module.home.noModule.viewMore');
  return (
    <Section>
      <Touchable accessibilityLabel={title} onPress={() => onPress()} style={styles.bar}>
        <AppText style={styles.link}>{title}</AppText>
        <AppText style={styles.count}>{t('mobile.forms.batch.shown', { shown, total })}</AppText>
        <Icon name="ic_arrow_down" size={18} />
      </Touchable>
    </Section>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  link: { fontSize: textSize.body, color: vars.$link_text_color },
  count: { fontSize: textSize.note, color: vars.$quiet_text_color },
});
