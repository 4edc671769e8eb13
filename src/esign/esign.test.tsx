/*
 * Tests the registration with the e-signature service, from plain checks of ID numbers and card
 * texts up to whole screens. The flows run against the back end that withBackEnd sets up: command
 * steers it, and requests shows what reached it. Single replies are replaced by spying on get or
 * post. The helpers find fields and buttons by their accessible names, so the English texts are
 * part of what has to hold.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { encrypt } from '@/core/crypto';
import { on } from '@/core/events';
import * as net from '@/core/net/request';
import { session } from '@/core/session';
import { card } from '@/host/cards/index.testing';
import { dataOf } from '@/host/images/index.testing';
import { command, renderInApp, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { idCardNumber } from '../../sandbox/data/people';
import { CardPhotoCapture } from './CardPhotoCapture';
import { CheckIdCard } from './services/CheckIdCard';
import { cardIn, uploadCard } from './services/cards';
import { openCertification } from './services/certification';
import { isComplete } from './services/registration';
import { getUserVerifyInformation, isRegistered } from './services/status';

withBackEnd();
// A spy on get or post that outlived its test would answer for the back end in the next one.
afterEach(() => jest.restoreAllMocks());

const type = async (label: string | RegExp, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);
/**
 * Throws at once when the button is missing, whereas press waits for it to appear.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = async (name: string | RegExp) => {
  fireEvent.press(await screen.findByRole('button', { name }));
  await settle();
};
/**
 * Reads the code from the back end, so one must have been sent before; with an empty list this
 * throws.
 */
const typeCode = async () => {
  const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
  await type('Enter the code', codes[0]!.code);
};
const fillForm = async () => {
  await type(/name\.?$/i, 'Joy Lin');
  await type('ID card number', idCardNumber);
  await type(/mobile number\.?$/i, '13800000001');
};

// Both 18 and 15 characters are accepted, but not 16. The last character has to fit the rest:
// 11010519491231002X passes, and the same number ending in 1 does not. Month 13 and day 32 are
// refused, yet 30 February in 310101199002300011 passes. A small "x" or a leading blank is refused
// too, so input has to be tidied before the check, as IdNumberField does for the letter.
test.each([
  ['11010519491231002X', true],
  ['110105491231002', true],
  ['310101199002300011', true],
  ['910105490000002', true],
  ['830000199201300022', true],
  ['830000199201300021', false],
  ['921840198108030024', true],
  ['965840198108030025', true],
  ['971840198108030023', false],
  ['11010519491231002x', false],
  ['110105194912310021', false],
  [' 11010519491231002X', false],
  ['160105491231002', false],
  ['110105491331002', false],
  ['110105491232002', false],
  ['1101054912310021', false],
  [undefined, false],
])('%p is an ID number: %s', (number, flag) => expect(CheckIdCard(number).flag).toBe(flag));

// Blanks inside the label and the number are ignored, and the "x" becomes a capital. A label with
// nothing after it leaves the name out instead of giving an empty one. Text that fits no side
// yields no face, which callers take as not recognized.
test.each([
  [
    ['姓 名 林悦', '公民身份号码 110105 19491231 002x'],
    { face: 'front', name: '林悦', id_number: '11010519491231002X' },
  ],
  [['姓名', '性别 女', '11010519491231002X'], { face: 'front', id_number: '11010519491231002X' }],
  [['签发机关 北京市公安局'], { face: 'back' }],
  [['Menu'], {}],
])('a card that says %p', (lines, read) => expect(cardIn(lines, false)).toEqual(read));

test.each([
  ['manager', 'sandbox', true, 'BestSignRegisterInfo'],
  ['employee', 'sandbox', false, 'NewPhoneRegister'],
  ['manager', 'cfca', true, 'person-certify'],
  // Has an ID number on record, but no certificate.
  ['employee', 'cfca', false, 'certify-identify'],
])('%s of %s is registered: %s, which leads to %s', async (name, company, expected, page) => {
  await signIn(name, company);
  const status = await getUserVerifyInformation();
  expect(isRegistered(status)).toBe(expected);
  // Only navigate is provided, so openCertification would fail here if it called anything else on
  // navigation.
  const navigate = jest.fn();
  openCertification({ navigate } as never, status);
  // The call is searched as JSON because the page may be the route's name or stand somewhere in
  // its parameters.
  expect(JSON.stringify(navigate.mock.lastCall)).toContain(page);
});

test('a record of somebody else counts as none, and one that cannot be read as a failure', async () => {
  await signIn();
  // The reply is encrypted so that it can be read; only its personId is wrong for whoever is
  // signed in.
  const get = jest.spyOn(net, 'get').mockResolvedValue(await encrypt('{"personId":7,"identity":"1"}'));
  expect(isRegistered(await getUserVerifyInformation())).toBe(false);
  expect(session.bestSignInfoData).toBeUndefined();
  // This reply cannot be decrypted. It has to reject, because taking it for "no record" would
  // offer registration to somebody who may already have one.
  get.mockResolvedValue('garbled');
  await expect(getUserVerifyInformation()).rejects.toThrow();
});

// Undefined means that no bank card is asked for, while an empty string is a field still to be
// filled in.
test.each([
  [undefined, true],
  ['6222020200112233445', true],
  ['', false],
  ['6222 0202', false],
])('an applicant with the bank card %p is complete: %s', (bankCard, expected) => {
  expect(isComplete({ name: 'Joy Lin', identity: idCardNumber, phone: '13800000001', bankCard })).toBe(
    expected,
  );
});

test('a card picture counts as uploaded only with an id', async () => {
  await signIn();
  expect(await uploadCard({ picture: dataOf('card') })).toMatch(/\.jpg$/);
  // A reply without an id must reject, or a form would keep a picture that has no attachment
  // behind it.
  jest.spyOn(net, 'post').mockResolvedValue(null);
  await expect(uploadCard({ picture: dataOf('card') })).rejects.toThrow();
});

test('a code is only sent for a whole form, and any edit discards it', async () => {
  await signIn();
  await renderScreen('NewPhoneRegisterNewUI');
  await type(/mobile number\.?$/i, '13800000001');
  expect(button('Get code')).toBeDisabled();
  await fillForm();
  // CheckIdCard refuses the small "x", so the button is enabled only if the field has passed on
  // the capital.
  await type('ID card number', '11010519491231002x');
  expect(button('Get code')).toBeEnabled();
  await fillForm();
  await press('Get code');
  await typeCode();
  expect(button('Confirm')).toBeEnabled();
  await type(/name\.?$/i, '林悦');
  // The code is entered again in full, so its length cannot be what disables the button. It was
  // requested for Joy Lin, and the name has changed since.
  await typeCode();
  expect(button('Confirm')).toBeDisabled();
});

test('a registration for the points survives a failed code, and returns without a success page', async () => {
  await signIn('employee', 'wallet');
  const heard = jest.fn();
  const stop = on('RegisterIntegral', heard);
  const app = await renderScreen(
    'NewPhoneRegister',
    { backAct: 'IntegralView' },
    { below: [{ name: 'IntegralView' }], stubs: ['IntegralView'] },
  );
  await fillForm();
  // The first request for a code fails, once. The flow has to go on to the code page anyway, where
  // "Get code" asks again.
  await command('fault', { match: 'ForVcode', kind: 'status', times: 1 });
  await press('Next');
  // The applicant is passed on as Held, so the ID number must not be readable in the route's
  // parameters.
  expect(JSON.stringify(app.top())).not.toContain(idCardNumber);
  await press('Get code');
  await typeCode();
  await press('Next');
  stop();
  // The route named by backAct is on top again, and not BestSignRegisterSuccess.
  expect(app.top().name).toBe('IntegralView');
  expect(heard).toHaveBeenCalledWith({ name: 'Joy Lin', mobile: '13800000001', identity: idCardNumber });
  // The list matches only if there was exactly one such request. Its type is 'integration' because
  // the registration returns to a page for points.
  expect(await requests('ValidateVcode')).toMatchObject([
    { body: { type: 'integration', signatureStates: expect.any(String) } },
  ]);
});

// Each row names the number already on record for that person and the status field in which the
// new one must turn up.
test.each([
  ['longname', 'NewRetryBindPhone', '13800000007', 'bankCardPhoneNum'],
  ['manager', 'RetryBindPhone', '13800000002', 'mobile'],
] as const)(
  '%s registers again by %s, but not with the same number',
  async (name, route, recorded, field) => {
    await signIn(name);
    const app = await renderScreen(route);
    const phone = await screen.findByPlaceholderText(/number/i);
    fireEvent.changeText(phone, recorded);
    await press('Next');
    await screen.findByText('This is the number you are registered with already.');
    fireEvent.changeText(phone, '13900000009');
    await new Promise((done) => setTimeout(done, 600));
    await press('Next');
    await typeCode();
    await press('Next');
    expect(app.top().name).toBe('BestSignRegisterSuccess');
    await app.open('BestSignRegisterInfo');
    // Both texts begin with a left-to-right mark. Of 13900000009 the first three and last two
    // digits stay visible, with six stars between; the ID number below keeps six and two around
    // ten stars.
    expect(await screen.findByText(/^\u200e139\*{6}09$/)).toBeTruthy();
    expect(screen.getByText(/^\u200e\d{6}\*{10}\d\d$/)).toBeTruthy();
    expect((await getUserVerifyInformation())[field]).toBe('13900000009');
  },
);

test('a typed number gets one code, which leads on to name and ID number', async () => {
  await signIn('nophone');
  // A configured area code takes precedence over the remembered one and over 86, so this
  // eight-digit number is judged as one of area 852.
  session.tenantCenterConfig = { areaCode: 852 };
  const app = await renderScreen('PhoneRegister');
  fireEvent.changeText(await screen.findByPlaceholderText(/number/i), ' 51234567 ');
  await press('Next');
  await typeCode();
  await press('Next');
  expect(app.top()).toMatchObject({ name: 'BestSignRegister', params: { phoneNum: '51234567' } });
  // The code is sent before the code page opens, so a second request would mean that the page had
  // sent another by itself.
  expect(await requests('sendSMSMobile')).toHaveLength(1);
});

test('the back of an ID card is counted as a scan, and fills in nothing', async () => {
  await signIn();
  await renderScreen('BestSignRegister', { phoneNum: '13800000001' });
  // A period of validity stands on the back of the card, which holds neither name nor number. The
  // scan is reported all the same, but both fields stay empty and "Next" stays disabled.
  card.lines = ['有效期限 2020-2040'];
  await press('Scan ID card');
  await settle();
  await press('Take picture');
  await screen.findByText('The ID card could not be read. Please try again.');
  expect(await requests('identifycard')).toHaveLength(1);
  expect(button('Next')).toBeDisabled();
});

test('a card’s side is uploaded into its own slot, whichever was pressed', async () => {
  await signIn();
  const onChange = jest.fn();
  await renderInApp(<CardPhotoCapture onChange={onChange} pictures={{}} slots={['front', 'back']} />);
  // The id arrives as a number here, and onChange is expected to get it as the string '41'.
  jest.spyOn(net, 'post').mockResolvedValue(41);
  card.lines = ['有效期限 2020-2040'];
  await press('Side with the photo');
  // The first "Take picture" is the choice in the action sheet, the second the button on the
  // camera page.
  await press('Take picture');
  await settle();
  await press('Take picture');
  // The upload starts from the scan's callback, which nobody awaits, so the result may come after
  // the press has settled.
  await waitFor(() =>
    expect(onChange).toHaveBeenCalledWith({ back: { imageid: '41', url: expect.any(String) } }),
  );
});
