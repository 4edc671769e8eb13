/*
 * Drives both travel application forms through the rendered screen and checks the request bodies
 * that reach the test back end. The helpers find rows by accessibility label, act on them and let
 * the app settle, so a test reads as a list of user steps. Date pickers are replaced by a mock
 * that answers with mockPicked, and photos come from images.next, so both must be set before the
 * press that uses them. Faults are ordered through command before the request they should hit. The
 * last test calls getDuration directly, without a screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Linking } from 'react-native';
import * as net from '@/core/net/request';
import { session } from '@/core/session';
import { network } from '@/host/http/index.testing';
import { images, photo } from '@/host/images/index.testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { page } from '@/web/WebPage.testing';
import { getDuration } from './older/legacyTravelService';
import { Mode } from './older/period';

/**
 * Jest lifts the mock factory above the imports and lets it refer to outer variables like this one
 * only when their names begin with "mock". The value is read at each call, so a test can change it
 * between picks.
 */
let mockPicked = '';
jest.mock('@/ui/pickers/pickDate', () => ({
  pickDate: async () => mockPicked,
  pickDateTime: async () => mockPicked,
}));
jest.setTimeout(60_000);
withBackEnd();

const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD');
/**
 * The title goes into a regular expression, so callers escape brackets, as for the trip length.
 * After it only an optional " *" and then a comma or the end may follow, which keeps "Amount" from
 * matching a longer title.
 */
const fields = (title: string) => screen.queryAllByLabelText(new RegExp(`^${title}( \\*)?(,|$)`));
const type = (title: string, text: string, nth = 0) => fireEvent.changeText(fields(title)[nth]!, text);
/**
 * Cuts the label up to its first comma and space: "Total, 1,234.60 CNY" becomes "1,234.60 CNY".
 * The result is undefined when no such row is on the screen, which can prove that a row is hidden.
 */
const shown = (title: string) => fields(title)[0]?.props.accessibilityLabel.replace(/^.*?, /, '');
const sent = async () => (await requests('TravelFormRequest')).map(({ body }) => body);

async function press(name: string | RegExp) {
  fireEvent.press(await screen.findByRole('button', { name }));
  await settle();
}
async function choose(title: string, option: string, nth = 0) {
  fireEvent.press(fields(title)[nth]!);
  fireEvent.press(await screen.findByRole('radio', { name: option }));
  await settle();
}
async function setDate(title: string, value: string, nth = 0) {
  // Must come before the press, because the mocked picker answers with whatever is stored by then.
  mockPicked = value;
  fireEvent.press(fields(title)[nth]!);
  await settle();
}
async function attach(...names: string[]) {
  images.next = names.map((name) => photo(name));
  await press('Add attachment');
  await press('Choose from album');
}

describe('the newer form', () => {
  async function fillIn(company = 'sandbox') {
    await signIn('employee', company);
    const app = await renderScreen('OnBusinessCloud');
    await settle();
    type('Destination', 'Ningbo');
    await press(/^Project code/);
    await press('P-2118 Own brand');
    await setDate('End time', `${day(2)} 18:00`);
    type('Purpose', 'Fair');
    type('Itinerary', 'There and back');
    return app;
  }

  test('sends the amounts as they stand, and sends them once', async () => {
    const app = await fillIn();
    // Three expenses, of which the third stays without an amount. Deleting the second must
    // therefore leave 0.10 as the total and bring the blank amount up to index 1; had the last row
    // gone instead, 1,234.5 would still be there.
    for (let nth = 0; nth < 3; nth++) {
      await press('Add an expense');
      await choose('Expense type', 'Hotel', nth);
      await setDate('End date', day(1), nth);
    }
    type('Amount', '0.10');
    type('Amount', '1,234.5', 1);
    expect(shown('Total')).toBe('1,234.60 CNY');
    await press('Delete Expense 2');
    expect([shown('Total'), fields('Amount')[1]?.props.value]).toEqual(['0.10 CNY', '']);

    await choose('Currency', 'USD', 1);
    await press('Ask for an advance');
    // The advance sent in the end is 1234567.89, so neither the 50 typed before the deletion nor
    // the third decimal of the last entry may arrive.
    type('Advance 1', '50');
    await press('Delete Advance');
    await press('Ask for an advance');
    type('Advance 2', '1 234 567,89');
    type('Advance 2', '1,234,567.899');
    await attach('a', 'b');
    type('Amount', '1.2.3', 1);
    await press('Submit');
    expect(screen.getByText(/^Expense 2: /)).toBeTruthy();

    type('Amount', '12,5', 1);
    await setDate('Start date', day(1));
    await setDate('End date', day(2));
    type('Description', 'Two nights');
    const submit = screen.getByRole('button', { name: 'Submit' });
    // Both presses happen before the app settles. toMatchObject also compares the length of
    // arrays, so a second request body would fail the expectation below.
    fireEvent.press(submit);
    fireEvent.press(submit);
    await settle();
    expect(await sent()).toMatchObject([
      {
        custId: 'project-4',
        destination: 'Ningbo',
        purpose: 'Fair',
        tripDescription: 'There and back',
        startTime: '09:00',
        endTime: '18:00',
        travelDetailList: [
          {
            costCategoryId: 'hotel',
            startDate: day(1),
            endDate: day(2),
            agenda: 'Two nights',
            costAmount: '0.10',
            currency: 'CNY',
          },
          { costAmount: '12.50', currency: 'USD' },
        ],
        travelAdvanceList: [{ advanceCurrenyId: 'currency-USD', advanceTotalAmount: '1234567.89' }],
        configurateInfoList: [{ fieldValue: '10' }, { fieldValue: '' }, { fieldValue: day(0) }],
        attachmentList: [expect.any(String), expect.any(String)],
      },
    ]);
    expect(screen.getByText('Your trip was handed in.')).toBeTruthy();
    expect(app.top().name).toBe('Opener');
  });

  test('a late shift leaves a picked start alone, and keeps the token out of its address', async () => {
    await signIn();
    // The shift takes three seconds, so that the start is picked while its answer is still on the
    // way. The test therefore waits for the text "Domestic" instead of settling first.
    await command('fault', { match: 'getShifyData', kind: 'slow', ms: 3000 });
    await renderScreen('OnBusinessCloud');
    await screen.findByText('Domestic');
    await setDate('Start time', `${day(0)} 14:00`);
    expect(await requests('getShifyData')).toHaveLength(1);
    expect(shown('Start time')).toMatch(/14:00/);
    expect(network.sent.findLast((one) => one.includes('getShifyData'))).not.toContain(
      session.loginResponseData?.SessionId,
    );
  });

  test('submit waits for the hours of a new type; after a lost answer the entries stay', async () => {
    const app = await fillIn('sandbox2');
    const domestic = Number(shown('Trip length \\(hours\\)'));
    await command('fault', { match: 'ValidTravelHours', kind: 'slow', ms: 1000 });
    await command('fault', { match: 'TravelFormRequest', kind: 'lost' });
    // Pressed directly, without the settling in choose, so that the pending "…" can be seen.
    // Submit then comes while the hours are still being worked out, and the body must carry the
    // new figure, eight more than for the domestic trip.
    fireEvent.press(fields('Trip type')[0]!);
    fireEvent.press(await screen.findByRole('radio', { name: 'Abroad' }));
    await screen.findByText('…');
    await press('Submit');
    const [body] = await sent();
    expect(body).toMatchObject({ id: 'abroad', totalHours: (domestic + 8).toFixed(2) });
    expect(body).not.toHaveProperty('configurateInfoList');
    expect(screen.getByText(/Look in My forms/)).toBeTruthy();
    expect([app.top().name, fields('Destination')[0]?.props.value]).toEqual(['OnBusinessCloud', 'Ningbo']);
  });

  test('nothing is sent until the company’s own fields have loaded', async () => {
    // The refusal applies once, so "Try again" gets the fields. In the last expectation the empty
    // objects match whatever the other two fields hold.
    await command('fault', { match: 'ConfigurationInfo', kind: 'refuse', text: 'Not now', times: 1 });
    await fillIn();
    await press('Submit');
    expect(await sent()).toEqual([]);
    await press('Try again');
    await choose('Travelling by', 'Plane');
    await press('Submit');
    expect(await sent()).toMatchObject([{ configurateInfoList: [{ fieldValue: '20' }, {}, {}] }]);
  });
});

describe('the older form', () => {
  async function open(
    params?: { ExceptionDate?: string; refreshListCallback?(): void },
    parameters: Record<string, string> = {},
    company = 'sandbox0',
  ) {
    await signIn('employee', company);
    // Parameters can be overridden only after signing in, since they are written into the login
    // data, and they have to be in place before the screen is rendered.
    Object.assign(session.loginResponseData!.SysParaInfo!, parameters);
    const app = await renderScreen('OnBusiness', params);
    await settle();
    type('Place of work', ' Ningbo 🚄');
    type('What is planned', 'Fair');
    return app;
  }

  test('days become hours once, however often it is sent; hidden advances are not asked for', async () => {
    const refreshListCallback = jest.fn();
    await open({ refreshListCallback });
    await setDate('End date', day(3));
    expect(shown('Trip length \\(days\\)')).toBe('3');
    await press('Add an expense');
    type('Amount', '300');
    type('Description', 'Lunch🍜');
    // Two refused attempts come before the one that is sent. Three days at 8 hours make 24; a
    // conversion repeated on each attempt would have multiplied the figure again.
    await press('Submit');
    expect(screen.getByText('Expense 1: Please choose the expense type.')).toBeTruthy();
    await choose('Expense type', 'Meals');
    await press('Submit');
    expect(screen.getByText('A trip of this length needs an attachment.')).toBeTruthy();
    await attach('invitation');
    await press('Submit');
    const [body] = await sent();
    expect(body).toMatchObject({
      TotalHour: 24,
      TotalHours: 3,
      Destination: 'Ningbo',
      costBelong: '',
      TravelDetailList: [{ CostAmount: '300.00', StartDate: '', Agenda: 'Lunch' }],
      TravelAdvanceList: [],
    });
    expect(body).not.toHaveProperty('CustId');
    expect(refreshListCallback).toHaveBeenCalledTimes(1);
  });

  test('everything that was filled in arrives', async () => {
    await open({}, {}, 'platform');
    await choose('Charged to', 'Head office');
    await press(/^Project/);
    await press('P-2118 Own brand');
    type('Whom you meet', 'Suppliers');
    await choose('Trip type', 'Local errand');
    await setDate('End time', `${day(2)} 16:30`);
    await press('Add an expense');
    await choose('Expense type', 'Meals');
    await setDate('Start date', day(1));
    await setDate('End date', day(2));
    type('Flight number', 'MU5137');
    await choose('Currency', 'USD');
    type('Amount', '300');
    type('USD', '250');
    await press('Submit');
    expect(await sent()).toMatchObject([
      {
        EndTime: '16:30',
        TripDescription: 'Fair',
        Remark: 'Suppliers',
        costBelong: '2',
        CustId: 'project-4',
        TravelDetailList: [
          { CostCategoryId: 'meals', StartDate: day(1), EndDate: day(2), FlightNumber: 'MU5137' },
        ],
        TravelAdvanceList: [{ advanceCurrenyId: 'currency-USD', advanceTotalAmount: '250.00' }],
      },
    ]);
  });

  test('nobody has to attach a photo where the company allows none', async () => {
    // The three-day trip that needed an attachment above goes through here, because the
    // parameter's 0 takes away the demand as well as the button.
    await open({}, { LeaveAttachmentAmount: '0' });
    await setDate('End date', day(3));
    expect(screen.queryByRole('button', { name: 'Add attachment' })).toBeNull();
    await press('Submit');
    expect(await sent()).toHaveLength(1);
  });

  test('the rows follow the type and the part of the day', async () => {
    await open({ ExceptionDate: day(-7) });
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    page.props?.onMessage?.(JSON.stringify({ type: 'url', data: 'tel:110' }));
    expect(openURL).toHaveBeenCalledWith('tel:110');
    await setDate('Start date', day(0));
    expect(shown('End date')).toBe(shown('Start date'));
    await choose('Part of the day', 'Second half of the day');
    expect([shown('End date'), shown('End time'), shown('Trip length \\(days\\)')]).toEqual([
      undefined,
      '18:00',
      '0.5',
    ]);

    await choose('Trip type', 'Local errand');
    expect(fields('Part of the day')).toEqual([]);
    // 19:00 lies after the end at 18:00, so nothing may be sent. From 16:30 the span is 1.5 hours,
    // which TotalHour carries, while TotalHours holds 2.
    await setDate('Start time', `${day(0)} 19:00`);
    await press('Submit');
    expect(await sent()).toEqual([]);
    await setDate('Start time', `${day(0)} 16:30`);
    await press('Submit');
    expect(await sent()).toMatchObject([{ LeaveMode: 3, StartTime: '16:30', TotalHour: 1.5, TotalHours: 2 }]);
  });

  test('a trip that is taken with a warning closes the form, and shows the warning', async () => {
    const app = await open();
    // The first trip has to be handed in, or the second would have nothing to overlap.
    await press('Submit');
    await app.open('OnBusiness');
    await settle();
    type('Place of work', 'Ningbo');
    type('What is planned', 'Fair');
    await press('Submit');
    expect(screen.getByText(/overlaps another trip/)).toBeTruthy();
    expect(app.top().name).toBe('Opener');
  });

  test('half a day that ends after midnight keeps one date', async () => {
    const times = { startTime: '02:00', endTime: '06:00' };
    // The answer puts the end on the next day, yet the period must come back with the date it was
    // asked for, or half a day would span two dates.
    jest.spyOn(net, 'get').mockResolvedValueOnce({ ...times, startDate: day(0), endDate: day(1), hour: 0.5 });
    const period = { mode: Mode.secondHalf, startDate: day(0), endDate: day(0), ...times };
    const duration = await getDuration({ leaveId: 'TRIP', LeaveUnit: '0', ...period }, '');
    expect(duration.period).toEqual(period);
  });
});
