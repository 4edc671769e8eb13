import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { cleanName } from '@/core/validation';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { findFace } from '../services/faces';
import type { Form } from '../services/forms';

interface Props {
  form: Form;
  /** The account or the phone number as typed so far. */
  who: string;
  style?: StyleProp<ViewStyle>;
}

/** The face of the person who is about to sign in, if the phone knows it. */
export function LoginHeadImage({ form, who, style }: Props) {
  const face = findFace(form, cleanName(who));
  return (
    <View aria-hidden style={[styles.place, style]}>
      <View style={styles.halo} />
      <EmployeeAvatar
        actor={face?.headImgUrl}
        EmpID={face?.empID}
        EmpName={face?.empName}
        EnglishName={face?.englishName}
        style={styles.face}
        textStyle={styles.letter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: 130, alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', width: 122, height: 122, borderRadius: 61, backgroundColor: '#EAF8EE' },
  face: { width: 90, height: 90, borderRadius: 45 },
  letter: { fontSize: 30 },
});
