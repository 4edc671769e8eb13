/*
 * Draws the head of the offline punch page: who is punching, a hint, a button that tries the back
 * end again, and the strip of punches beneath. The person is read from the session at each render,
 * while the state of the retry comes from the parent. It keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { PunchHistoryStrip } from '@/punch/online/components/PunchHistoryStrip';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { textSize, vars } from '@/ui/theme';
import '../../texts';

// Always the same element: the page goes on drawing for a moment when it is left, and then this would ask the back end.
const today = <PunchHistoryStrip />;

/**
 * The parent has to say that nobody is known, because the session isn't empty then: during offline
 * punching it holds a login whose UserID is "unKnown".
 */
interface Props {
  /** Nobody is known who could be punching. */
  isUnknown: boolean;
  /**
   * While true, the retry button is faded, disabled and announced as busy.
   */
  isTrying: boolean;
  onRetry: () => void;
}

/** Whose punches these are, and what becomes of them. */
export function OfflineHeader({ isUnknown, isTrying, onRetry }: Props) {
  // Without a login or its userInfo the empty object makes these undefined, where destructuring
  // would otherwise throw.
  const { EmpID, EmpName, EnglishName, LoginName } = session.loginResponseData?.userInfo ?? {};
  // An empty name counts as missing: with EmpName "" and EnglishName "Ann" this gives "Ann".
  // isUnknown goes before whatever names the session holds.
  const name = isUnknown ? t('mobile.module.clock.offline.nobody') : EmpName || EnglishName || LoginName;
  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <EmployeeAvatar
          EmpID={EmpID}
          EmpName={EmpName}
          EnglishName={EnglishName}
          style={styles.avatar}
          textStyle={styles.letter}
        />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <AppText style={styles.hint}>
            {t(`mobile.module.clock.offline.${isUnknown ? 'nobodyhint' : 'hint'}`)}
          </AppText>
        </View>
        <Touchable aria-busy={isTrying} disabled={isTrying} onPress={onRetry} style={styles.retry}>
          <AppText
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.retryText, isTrying && styles.trying]}
          >
            {t('mobile.module.clock.offline.retry')}
          </AppText>
        </Touchable>
      </View>
      {today}
    </View>
  );
}

/**
 * The header has a least height and no fixed one, so larger system fonts can stretch it. The retry
 * button keeps its font size and at most 120 points of width, which leaves the rest of the row to
 * the name and the hint.
 */
const styles = StyleSheet.create({
  header: { minHeight: 128, backgroundColor: vars.$G_navigationBar_homeColor333 },
  person: { flexGrow: 1, paddingHorizontal: 18, flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 44, height: 44, borderRadius: 22 },
  letter: { fontSize: textSize.heading },
  texts: { flex: 1, marginHorizontal: 12 },
  name: { fontSize: textSize.title, lineHeight: 23, fontWeight: '600', color: vars.$G_color_white },
  hint: { marginTop: 1, fontSize: textSize.note, lineHeight: 17, color: 'rgba(255, 255, 255, 0.82)' },
  retry: {
    minHeight: 40,
    maxWidth: 120,
    paddingHorizontal: 14,
    borderRadius: 20,
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
  retryText: { fontSize: textSize.small, fontWeight: '600', color: vars.$G_color_white },
  trying: { opacity: 0.5 },
});
