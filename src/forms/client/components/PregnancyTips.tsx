/*
 * Shows the remarks on the pregnancy form as a card with one block of text.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { textSize, vars } from '@/ui/theme';
import '../texts';

const tips = [
  'mobile.module.pregnancy.apply.tips1',
  'mobile.module.pregnancy.apply.tips2',
  'mobile.module.pregnancy.apply.tips3',
];

/**
 * The keys are translated during rendering, not when the module loads, so the texts follow the
 * language in use by then. The three tips become one text with a line break between them.
 */
export const PregnancyTips = () => (
  <Card title={t('mobile.module.common.remark')}>
    <AppText style={styles.tips}>{tips.map((key) => t(key)).join('\n')}</AppText>
  </Card>
);

const styles = StyleSheet.create({
  tips: { fontSize: textSize.small, lineHeight: 22, color: vars.$quiet_text_color },
});
