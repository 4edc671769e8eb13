import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { SignOnPage } from '@/core/routes';
import { AppText, LabeledDivider } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable, useSinglePress } from '@/ui/touchable';
import '../texts';

interface Props {
  pages: SignOnPage[];
  onPress: (page: SignOnPage) => void;
  /** The usual way in, not one beside the forms. */
  isMain?: boolean;
}

export const OtherWays = () => (
  <View style={styles.other}>
    <LabeledDivider content={t('mobile.module.multiplelogin.otherbuttonhint')} textStyle={styles.hint} />
  </View>
);

/** One button for each sign-in page of the company's own. */
export function SignOnButtons({ pages, onPress, isMain }: Props) {
  return (
    <View style={styles.list}>
      {pages.map((page) => (
        <RoundButton
          isMain={isMain}
          key={page.weburl}
          onPress={() => onPress(page)}
          title={page.displayName ?? ''}
        />
      ))}
    </View>
  );
}

export function RoundButton({
  title,
  onPress,
  isMain,
}: {
  title: string;
  onPress: () => void;
  isMain?: boolean;
}) {
  return (
    <Touchable
      accessibilityLabel={title}
      onPress={useSinglePress(onPress)}
      style={[styles.button, isMain && styles.main]}
    >
      <AppText numberOfLines={2} style={[styles.title, isMain && styles.mainTitle]}>
        {title}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  other: { marginTop: 20, marginBottom: 16 },
  hint: { fontSize: 13, color: '#8A909C' },
  list: { alignSelf: 'stretch', gap: 12 },
  button: {
    alignSelf: 'stretch',
    minHeight: 48,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: '#D5DAE1',
    alignItems: 'center',
    justifyContent: 'center',
  },
  main: { borderWidth: 0, backgroundColor: vars.$G_button_background_normal },
  title: { fontSize: 16, textAlign: 'center' },
  mainTitle: { fontWeight: 'bold', color: vars.$G_color_white },
});
