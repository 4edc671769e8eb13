/*
 * Shows approvers by their faces, one at a chosen size or several in an overlapping row. The row
 * is a single image to a screen reader, labelled with the names.
 */
import { StyleSheet, View } from 'react-native';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { vars } from '@/ui/theme';
import type { Approver } from './approval';

/**
 * Limits the faces but not the label: of seven approvers five are drawn and seven are named.
 */
const MOST_FACES = 5;

/**
 * Radius and letters follow the size: 32 gives a circle of radius 16 and letters of 14.4.
 */
export function ApproverAvatar({ approver, size }: { approver: Approver; size: number }) {
  const { photo, employeeId, name } = approver;
  return (
    <EmployeeAvatar
      actor={photo}
      EmpID={employeeId}
      EmpName={name}
      EnglishName={name}
      style={{ width: size, height: size, borderRadius: size / 2 }}
      textStyle={{ fontSize: size * 0.45 }}
    />
  );
}

/**
 * The keys join person and place, so one person may appear twice as long as the places differ.
 */
export function ApproverFaces({ faces }: { faces: readonly Approver[] }) {
  if (faces.length === 0) return null;
  return (
    <View
      accessibilityLabel={faces.map(({ name }) => name).join(', ')}
      accessible
      role="img"
      style={styles.row}
    >
      {faces.slice(0, MOST_FACES).map((approver, nth) => (
        <View
          key={`${approver.personId} ${approver.placeId}`}
          style={[styles.ring, nth > 0 && styles.behind]}
        >
          <ApproverAvatar approver={approver} size={28} />
        </View>
      ))}
    </View>
  );
}

/**
 * A ring is 32 wide, a face of 28 and a border of 2 on each side, hence the radius of 16. Each
 * further one adds 32 − 9 = 23, so five take 124.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  ring: { borderWidth: 2, borderRadius: 16, borderColor: vars.$G_color_white },
  behind: { marginStart: -9 },
});
