import { findUser } from '@/core/accounts';
import { LocalStore } from '@/core/db';
import type { Form } from './forms';

export interface Face {
  headImgUrl: string;
  empName: string;
  englishName: string;
  empID: string;
}

/** The person that the account or the phone number belongs to, if it has signed in on this phone. */
export function findFace(form: Form, key: string): Face | undefined {
  if (!key) return undefined;
  if (form === 'password') {
    const user = findUser(key);
    return user && faceOf(user, user.emp_id);
  }
  const login = LocalStore.first('CodeLogin', { phoneNum: key });
  if (!login) return undefined;
  // The picture is kept with the account.
  return faceOf(login.head_url ? login : (LocalStore.first('User', { name: login.name }) ?? login), '');
}

const faceOf = (row: { head_url: string; emp_name: string; english_name: string }, empID: string): Face => ({
  headImgUrl: row.head_url,
  empName: row.emp_name,
  englishName: row.english_name,
  empID,
});
