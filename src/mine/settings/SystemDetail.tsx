/*
 * Explains one permission and shows whether the phone grants it, with a button that leads to the
 * phone's settings. The route carries only a number, which is matched against `permissionKinds` to
 * find the permission and its texts. `usePermission` then supplies the state and reads it again
 * when the app returns to the foreground, so a change made in the settings shows up without
 * reopening the screen. Until the first answer, the row has neither mark nor verdict.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { permissions } from '@/host/permissions';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { openPhoneSettings, permissionKinds, usePermission } from './permissions';
import '../texts';

export default function SystemDetail({ navigation, route }: ScreenProps<'SystemDetail'>) {
  // The number has to belong to a listed permission. One that is missing or unknown, such as 5,
  // shows the location permission instead of failing.
  const permission =
    permissions.find((one) => permissionKinds[one].type === route.params?.type) ?? 'location';
  const isGranted = usePermission(permission);
  const title = t(permissionKinds[permission].title);
  // An unknown state also picks the refusal text here, but the row below shows only the title
  // while `isGranted` is undefined.
  const state = t(
    isGranted
      ? 'mobile.module.mine.system.systemmanagerment.detail'
      : 'mobile.module.mine.system.systemmanagerment.detail.not',
  );
  // Built for an unknown state too, as the red error icon; the comparison with undefined in
  // `start` keeps it hidden until there is an answer.
  const mark = isGranted ? (
    <Icon name="checkbox_selected" size={32} />
  ) : (
    <Icon color={vars.$danger_text_color} name="error" size={32} />
  );
  // The title is set into the placeholder of the text: '{0}: allowed' with 'Camera' becomes
  // 'Camera: allowed'. The button works in all three states and, while the answer is pending, has
  // the same wording as for a refusal.
  return (
    <Screen onBack={navigation.goBack} title={title}>
      <Section>
        <ListRow
          start={isGranted !== undefined && mark}
          style={styles.state}
          subtitle={t(permissionKinds[permission].purpose)}
          title={isGranted === undefined ? title : state.replace('{0}', title)}
        />
      </Section>
      <Button
        onPress={openPhoneSettings}
        style={styles.button}
        title={t(
          isGranted
            ? 'mobile.module.mine.system.systemmanagerment.authority'
            : 'mobile.module.mine.system.open',
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  state: { paddingVertical: 18 },
  button: { marginTop: 20, marginHorizontal: vars.$page_horizontal_space },
});
