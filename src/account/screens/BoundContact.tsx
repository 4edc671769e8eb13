/*
 * Shows the contact bound to the signed-in account, with a button to the matching binding screen
 * where the security rules allow a change. The route name selects phone or e-mail, and binding
 * maps it to the target route. describe reads the contact from the session and the permissions
 * from securityRules at each render, and the screen lays out what it returns.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { addIcons, Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { securityRules, shownEmail, shownPhone } from '../services/security';
import '../texts';

// Registers both drawings while the module loads, so the names are in place before the screen
// renders an Icon with them.
addIcons({
  bound_phone: { d: 'M8 2h8a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2h-8a2 2 0 0 1-2-2v-16a2 2 0 0 1 2-2zM12 18h.01' },
  bound_email: {
    d: 'M22 7l-8.991 5.727a2 2 0 0 1-2.009 0L2 7M4 4h16a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2h-16a2 2 0 0 1-2-2v-12a2 2 0 0 1 2-2z',
  },
});

/**
 * Pairs each display route with the one that changes its contact; a person in the NewUI phone
 * layout stays in it. The keys also form the screen's route type, and "as const" keeps the values
 * as literal route names instead of plain strings.
 */
const binding = {
  ChangePhone: 'BindPhone',
  ChangePhoneNewUI: 'BindPhoneNewUI',
  ChangeEmail: 'BindEmail',
} as const;

/**
 * Gathers the texts for one kind of contact. change is the button's label, or a falsy value where
 * changing is not allowed, so it both shows and names the button. Without a session the contact is
 * an empty string, which still passes through shownEmail or shownPhone.
 */
function describe(isEmail: boolean) {
  const { phoneNumber = '', email = '' } = session.loginResponseData?.userInfo ?? {};
  const { mayChangePhone, mayChangeEmail } = securityRules();
  return isEmail
    ? {
        title: t('mobile.module.forgetpsd.email'),
        state: t('mobile.module.forgetpsd.bind.email'),
        contact: shownEmail(email),
        change: mayChangeEmail && t('mobile.module.forgetpsd.changeemail'),
      }
    : {
        title: t('mobile.module.forgetpsd.bindphonenumber'),
        state: t('mobile.module.forgetpsd.bind'),
        contact: t('mobile.module.forgetpsd.yourphone') + shownPhone(phoneNumber),
        change: mayChangePhone && t('mobile.module.forgetpsd.change'),
      };
}

/** The phone number or e-mail address that the account has, and the way to another. */
export default function BoundContact({ navigation, route }: ScreenProps<keyof typeof binding>) {
  // Both phone routes take the phone branch. ChangePhoneNewUI, for example, gets the bound_phone
  // icon, and its button opens BindPhoneNewUI with from set to 'change'.
  const isEmail = route.name === 'ChangeEmail';
  const { title, state, contact, change } = describe(isEmail);
  return (
    <Screen contentStyle={styles.page} ground="white" onBack={navigation.goBack} title={title}>
      <View style={styles.mark}>
        <Icon
          color={vars.$link_text_color}
          name={isEmail ? 'bound_email' : 'bound_phone'}
          size={44}
          strokeWidth={1.5}
        />
      </View>
      <AppText style={styles.quiet}>{state}</AppText>
      <AppText style={styles.contact}>{contact}</AppText>
      {change && (
        <Button
          onPress={() => navigation.navigate(binding[route.name], { from: 'change' })}
          title={change}
          variant="secondary"
        />
      )}
      {!isEmail && (
        <AppText style={[styles.quiet, styles.foot]}>{t('mobile.module.mine.bindphone.tips')}</AppText>
      )}
    </Screen>
  );
}

/**
 * The automatic top margin of foot takes up any free height, which pushes the phone tips towards
 * the bottom of the page.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 64, paddingHorizontal: 24 },
  mark: {
    marginBottom: 24,
    padding: 26,
    borderRadius: 48,
    alignSelf: 'center',
    backgroundColor: vars.$page_tint_color,
  },
  quiet: { fontSize: textSize.small, lineHeight: 20, textAlign: 'center', color: vars.$quiet_text_color },
  contact: {
    marginTop: 6,
    marginBottom: 36,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  foot: { marginTop: 'auto', paddingTop: 24 },
});
