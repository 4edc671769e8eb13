/*
 * Wraps FieldReasonModal and hands it a small avatar with the name of the person in the session.
 * The other props pass through as they came.
 */
import { StyleSheet, View } from 'react-native';
import { session } from '@/core/session';
import { FieldReasonModal, type ReasonProps } from '@/punch/online/components/FieldReasonModal';
import { AppText } from '@/ui/controls/text';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { textSize, vars } from '@/ui/theme';

/** Asks for the remark of a field punch. Nobody has signed in with a password, so it shows whose punch it will be. */
export function OfflineRemarkModal(props: ReasonProps) {
  // Without a login the names are undefined, and the label stays empty.
  const { EmpID, EmpName, EnglishName } = session.loginResponseData?.userInfo ?? {};
  const person = (
    <View style={styles.person}>
      <EmployeeAvatar
        EmpID={EmpID}
        EmpName={EmpName}
        EnglishName={EnglishName}
        style={styles.avatar}
        textStyle={styles.letter}
      />
      <AppText numberOfLines={1} style={styles.name}>
        {EmpName || EnglishName}
      </AppText>
    </View>
  );
  // Stands after the spread, so it replaces a person that came with the props.
  return <FieldReasonModal {...props} person={person} />;
}

/**
 * A long name shrinks and is cut within 42% of the width, which leaves room beside it.
 */
const styles = StyleSheet.create({
  person: { maxWidth: '42%', flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 24, height: 24, borderRadius: 12 },
  letter: { fontSize: textSize.caption },
  name: {
    flexShrink: 1,
    marginStart: 6,
    fontSize: textSize.body,
    lineHeight: 20,
    color: vars.$quiet_text_color,
  },
});
