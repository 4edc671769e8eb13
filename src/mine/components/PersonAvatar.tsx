/*
 * Draws a person through the shared avatar as a circle whose text grows with it: a size of 50
 * gives radius 25 and font size 23.
 */
import type { UserInfo } from '@/core/session';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { nameOf } from '../services/person';

export function PersonAvatar({ person, size }: { person: UserInfo; size: number }) {
  const name = nameOf(person);
  return (
    <EmployeeAvatar
      actor={person.HeadImgUrl}
      EmpID={person.EmpID}
      EmpName={name}
      EnglishName={name}
      style={{ width: size, height: size, borderRadius: size / 2 }}
      textStyle={{ fontSize: Math.round(size * 0.46) }}
    />
  );
}
