/*
 * Answers what an app asks around a login: the person's own record, the system parameters, and
 * several calls that are merely confirmed. The state it writes is `newestLogin`, the last
 * `authorization` header saved for a person. A session compares its own header with that one to
 * learn whether a later login has taken its place.
 */
import { departments } from '../data/people';
import { languageOf } from '../data/text';
import { bodyIsSigned, sealed } from '../wire/ciphers';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

function employeeRecord(call: SignedInCall): string {
  // `language` is left out because it is not part of what was signed; counting it in would make
  // the check fail.
  if (!bodyIsSigned(fields(call.body), ['language']))
    throw new Intruder('The signature of the request does not match');
  const person = call.state.person(call.tenant.code, text(call, 'loginName'));
  // The two are compared as objects, not by id. An unknown name gives no person and ends in the
  // same refusal.
  if (person !== call.person) return refuse('You can only read your own record.', '只能查看本人的信息。');
  const language = languageOf(text(call, 'language'));
  // A department that is not in the list leaves `DeptName` undefined, and a tenant without an
  // `employeeType` gets "1".
  return sealed({
    LoginName: person.loginName,
    EmpID: person.employeeId,
    EmpName: person.name[language],
    EnglishName: person.name.en,
    phoneNumber: person.phone,
    areaCode: person.areaCode,
    HeadImgUrl: person.photoUrl ?? '',
    Position: person.position[language],
    DeptId: person.department,
    DeptName: departments[person.department]?.[language],
    Gender: { en: person.female ? 'Female' : 'Male', zh: person.female ? '女' : '男' }[language],
    isFemale: person.female,
    BirthDay: '1994-05-17',
    CardNum: person.cardNumber,
    EmployeeTypeId: call.tenant.employeeType ?? '1',
  });
}

/**
 * The tenant's own parameters are spread last so that they win over these defaults. A default
 * written below the spread could no longer be changed by a tenant.
 */
export const systemParameters = ({ tenant }: SignedInCall): Record<string, unknown> => ({
  IsRepeatNum: '1',
  AttendanceParameter: 1,
  IsUseReplaceClass: 0,
  LeaveAttachmentAmount: '2',
  OTAttachmentAmount: '2',
  ExceptionAttachmentAmount: '2',
  CancelAttachmentAmount: '2',
  TravelAttachmentAmount: '2',
  IsAllowLeaveApproveAttAmt: '1',
  // Despite its name, "N" lets applicants withdraw their forms.
  IsAllowRevoke: 'N',
  IsShowOTType: '1',
  OTDayTypeIsVisible: 'Y',
  showCostDepartment: true,
  CustomerIsVisible: 'Y',
  IsAllowOverTimeApproveAttAmt: '1',
  IsNeedRejectComment: 'Y',
  IsNeedRefuseComment: 'Y',
  istickLook: 'Y',
  istickExamine: 'Y',
  SupportUpdate: 'Y',
  SupportType: 'Y',
  SupportTypeRequired: 'Y',
  SupportHours: 'Y',
  dcpAndNewPerson: 'true',
  ...tenant.parameters,
});

const done = () => true;

/** Asked for within a login, also by someone who is not let in yet. */
export const duringLogin: Endpoints<SignedInCall> = {
  'POST /workforce/Login/UserBaseInfoWithSign': employeeRecord,
  'GET /workforce/Other/GetSysParaInfo': systemParameters,
  'POST /interfacecloud/api/v1/login/updateForPhoneInfoChange': done,
};

export const ownSession: Endpoints<SignedInCall> = {
  'POST /interfacecloud/api/v1/login/updateEmployeeRedis': done,
  // Nobody belongs to Vornel's store system, which lies outside the sandbox.
  'GET /interfacecloud/api/v1/vornel/getShopInfo': () => null,
  'POST /interfacecloud/api/v1/registration/saveRegistrationIdToRedis': done,
  'GET /mobilesaas/v1/login/saveLoginInfoForSingle': ({ state, person, headers }) => {
    // Each save replaces the one before, so an older session then gets `flag` false. Until
    // something is saved for the person, `flag` is false for any header.
    state.newestLogin.set(person, headers.authorization);
    return true;
  },
  'GET /mobilesaas/v1/login/checkLoginInfoForSingle': ({ state, person, headers }) => ({
    flag: state.newestLogin.get(person) === headers.authorization,
  }),
  'GET /mobilesaas/v1/login/logout': done,
  'POST /mobilesaas/v1/appUserInfo/saveAppUserInfo': done,
  'POST /accounts/usercenter/user/appSettings': done,
  'POST /interfacecloud/api/v1/quick/checkbBindOtherUserByCompany': (call) => {
    const owner = call.state.personByPhone(call.tenant.code, text(call, 'areaCode') + text(call, 'phoneNum'));
    // True only if the number belongs to somebody else at this tenant; a free number and the
    // caller's own both give false.
    return owner !== undefined && owner !== call.person;
  },
};
