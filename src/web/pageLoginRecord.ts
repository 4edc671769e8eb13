import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';

/**
 * What a page's `appLoginInfo` gets: the login, with the employee's fields at its top level. The token that signs in
 * by itself stays here.
 */
export function pageLoginRecord(): object {
  const { ModuleListMap, userInfo, loginPwd, refreshToken, ...login } = fieldsOf(
    session.loginResponseData,
  ).wire;
  const { SessionId, UserID, PersonID, EmployeeTypeId, ...employee } = fieldsOf(userInfo).wire;
  return { ...login, ...employee };
}
