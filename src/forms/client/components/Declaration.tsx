/*
 * Lets the user confirm a declaration in two ways that end in the same `onChange`. Ticking the box
 * reports directly; the link opens the page with the words and hands it two callbacks for agreeing
 * and refusing. The component keeps no state of its own, so the box shows whatever the parent
 * passes back as `checked`.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { Button } from '@/ui/controls/Button';
import { Checkbox } from '@/ui/controls/Checkbox';
import { useSkin } from '@/ui/forms/skin';
import { vars } from '@/ui/theme';
import '../texts';

/** Confirmed by its box, or on the page that has its words. */
export function Declaration({ checked, onChange }: { checked: boolean; onChange(checked: boolean): void }) {
  const route = useSkin() === 'newer' ? 'ConfirmationDetailNew' : 'ConfirmationDetail';
  // Refusing on the page also clears a box that was ticked before.
  const read = () =>
    NavigationService.goToRouterName(route, {
      agreeCallBack: () => onChange(true),
      refuseCallBack: () => onChange(false),
    });
  return (
    <View style={styles.line}>
      <Checkbox checked={checked} label={t('mobile.module.common.confirm')} onChange={onChange} />
      <Button
        onPress={read}
        style={styles.link}
        title={t('mobile.module.pregnancy.apply.confirmation')}
        variant="text"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    marginTop: 8,
    marginHorizontal: vars.$page_horizontal_space + 4,
    flexDirection: 'row',
    alignItems: 'center',
  },
  link: { flexShrink: 1, paddingHorizontal: 4 },
});
