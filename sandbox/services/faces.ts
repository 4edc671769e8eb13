import { idCardNumber } from '../data/people';
import { bodySign, decrypt, md5, unsealed } from '../wire/ciphers';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

/** The signature covers the picture's digest, not the picture. */
function pictureOf(call: SignedInCall): string {
  const { companyCode, personId, employeeId, randomUid } = fields(call.body);
  const image = text(call, 'image');
  const signed = { companyCode, personId, employeeId, randomUid, image: md5(image) };
  if (text(call, 'sign') !== bodySign(signed, text(call, 'timeStamp'))) {
    throw new Intruder('The signature over the picture does not match');
  }
  if (personId !== call.person.personId) throw new Intruder('"personId" is not the one signed in');
  // The app has no number until the employee's record has come.
  if (employeeId !== '0' && employeeId !== call.person.employeeId)
    throw new Intruder('"employeeId" is not the one signed in');
  return image || refuse('There is no face in the picture.', '照片中没有人脸。');
}

const isOwnCard = ({ person }: SignedInCall, name: unknown, number: unknown) =>
  Object.values(person.name).includes(String(name)) && number === idCardNumber;

function checkIdentity(call: SignedInCall): boolean {
  const { loginName, companyCode, appVersion, ...record } = unsealed(text(call, 'facingParam')) ?? {};
  if (record.sign !== bodySign({ loginName, companyCode, appVersion }, String(record.timeStamp))) {
    throw new Intruder('The signature of the identity does not match');
  }
  if (record.personId !== call.person.personId) throw new Intruder('"personId" is not the one signed in');
  return (
    isOwnCard(call, record.trueName, record.code) ||
    refuse('Name and card number do not match.', '姓名与证件号码不匹配。')
  );
}

/** Any picture passes for the person's face; the switch for failures makes one that does not. */
export const faces: Endpoints<SignedInCall> = {
  'GET /interfacecloud/api/v1/verifyFace/verifyPersonIdentity': checkIdentity,
  'GET /interfacecloud/api/v4/verifyFace/findIsCreateFace': ({ state, person, origin }) => {
    const face = state.faces.get(person.personId);
    return face ? { imageUrl: `${origin}/pictures/face/${face.name}.jpg` } : '';
  },
  'POST /interfacecloud/api/v4/verifyFace/detectLiveFace': (call) => Boolean(pictureOf(call)),
  'POST /interfacecloud/api/v4/verifyFace/createPersonFace': (call) => {
    const { trueName, code } = fields(call.body);
    if (trueName !== undefined && !isOwnCard(call, decrypt(trueName), decrypt(code)))
      throw new Intruder('"trueName" and "code" are not the enciphered ones of the identity');
    call.state.enrolFace(call.person, Buffer.from(pictureOf(call), 'base64'));
    return true;
  },
  'POST /interfacecloud/api/v4/verifyFace/verifyPersonFace': (call) => {
    if (!call.state.faces.has(call.person.personId))
      refuse('Your face is not enrolled yet.', '您尚未录入人脸。');
    return Boolean(pictureOf(call));
  },
  'POST /punching/api/v1/deviceCloud/getSwitch/:company/:name': () => false,
};
