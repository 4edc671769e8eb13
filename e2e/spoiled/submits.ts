/*
 * Describes which forms can be submitted, by whom, how they are filled in and which request counts
 * as the sending. The two lists hold the data; the small helpers above them turn button names,
 * titles and values into steps on a page. The code that runs a submit reaches its route through
 * visitOf, calls fill, then send or the Submit button, and matches the request against url. Steps
 * run strictly in order, because many of them open a picker that must close before the next.
 */
import type { Page } from 'playwright-core';
import { addDays, dateText } from '../../sandbox/data/times';
import { payPassword } from '../../sandbox/wallet/accounts';
import { attach } from '../attach';
import type { Flow } from '../harness';
import { tours } from '../routes/index';
import type { Visit, Visitor } from '../routes/visit';

/**
 * Only route and url are required. A step that is left out falls back on the tour, the Submit
 * button or nothing at all.
 */
export interface Submit {
  route: string;
  /** How it is reached, where not as on its tour. */
  visit?: Visit;
  /** Every text box that is still empty afterwards gets a text of its own. */
  fill?(page: Page): Promise<unknown>;
  /** The press that sends; "Submit" unless given. */
  send?(page: Page): Promise<unknown>;
  /** Brings back the dialog in which the text was typed. */
  again?(page: Page): Promise<unknown>;
  /** The request that counts. */
  url: RegExp;
}

/**
 * Adds the submits to a visitor, so that one sign-in serves the whole group.
 */
export interface Submitter extends Visitor {
  submits: Submit[];
}

/**
 * The submit's own visit wins; otherwise the first tour that knows the route supplies it. A route
 * without a visit of its own must be on some tour, or the result is undefined despite its type.
 */
export const visitOf = ({ route, visit }: Submit): Visit =>
  visit ?? tours.flatMap(({ visits }) => (visits as Record<string, Visit>)[route] ?? [])[0]!;

/**
 * Takes the match latest in the document. A string must fit the whole name, while a pattern may
 * fit part of it.
 */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();
/**
 * Returns the step instead of taking it, so it can stand in the lists below or be called at once
 * with a page. A press waits for its button, so names may refer to what the press before opens.
 */
const press =
  (...names: (string | RegExp)[]) =>
  async (page: Page) => {
    for (const name of names) await button(page, name).click();
  };
/**
 * The title here may match part of a label, unlike in choose.
 */
const type = (page: Page, name: string, text: string) =>
  page.getByRole('textbox', { name }).last().fill(text);

/**
 * Opens a picker by its title and takes an option, or confirms what the picker offers.
 */
async function choose(page: Page, title: string, option?: string) {
  // After the title there may be a star, then a comma or the end. So "Date" finds "Date *, ..."
  // but not "Date of event".
  await button(page, new RegExp(`^${title}( \\*)?(,|$)`)).click();
  const answer = option ? page.getByRole('radio', { name: option }) : button(page, 'Confirm');
  await answer.click();
  // The next picker may have a Confirm button too, so this one has to be gone first.
  await answer.waitFor({ state: 'hidden' });
}

/**
 * Moves the hour wheel on by the given number of steps from where it stands, so the result depends
 * on the time the form starts with.
 */
async function turn(page: Page, title: string, hours: number) {
  await button(page, new RegExp(`^${title}`)).click();
  for (let hour = 0; hour < hours; hour++)
    await page.getByRole('slider', { name: /^hour/i }).press('ArrowDown');
  await button(page, 'Confirm').click();
  await button(page, 'Confirm').waitFor({ state: 'hidden' });
}

/** Fills in by title: a choice is `[option]`, or `[]` for what the picker offers first. */
const filling =
  (values: Record<string, string | [string?]>, more?: (page: Page) => Promise<unknown>) =>
  async (page: Page) => {
    // Goes in the order in which the values are written, which matters where one choice decides
    // what the next offers.
    for (const [title, value] of Object.entries(values)) {
      await (typeof value === 'string' ? type(page, title, value) : choose(page, title, value[0]));
    }
    // Runs last, for steps such as a photo or a declaration that are no titled value.
    await more?.(page);
  };

async function addPhoto(page: Page) {
  await attach(page);
  // The photo counts as attached only when its own button shows; sending earlier could leave it
  // out.
  await button(page, 'Photo 1').waitFor();
}

/**
 * Taken once on load, so that the visits, the pickers and the grid cell below speak of the same
 * day.
 */
const today = dateText(new Date());
/**
 * Opens a leave form as if from a shift of today from 09:00 to 18:00, so it has its times without
 * a picker.
 */
const shift = { params: { data: { ShiftDate: today, TimeFrom: '09:00', TimeTo: '18:00' } } };
const leave = (route: string): Submit => ({ route, visit: shift, url: /SubmitEmployeeLeave/i });
const overtime = (route: string): Submit => ({
  route,
  // Puts the end two hours on, which gives the request a length.
  fill: (page) => turn(page, 'End time', 2),
  url: /SubmitEmployeeOverTime/i,
});
/**
 * These screens send with OK, so the default Submit button would not be found.
 */
const signOff = (route: string): Submit => ({ route, send: press('OK'), url: /signOff/i });
/**
 * The pattern ignores case and takes either a submit or a cancel request, such as
 * "cancelLeaveRequest".
 */
const revoke = (route: string): Submit => ({ route, url: /submit|cancel\w*Request/i });

/**
 * Leaves the grid in selection mode with today's cell of one employee marked, which the tools
 * pressed in send need. It takes the whole phone, since it opens a screen itself.
 */
async function pickCell({ page, open }: Flow) {
  await open('BasicSchedule');
  await button(page, 'Choose a unit').click();
  await page.getByPlaceholder('Search units').fill('Riverside store');
  await page.keyboard.press('Enter');
  await press('Riverside store', 'Schedule')(page);
  await page.getByLabel(new RegExp(`^Joy Lin, ${today}`)).click();
}

/**
 * Leave, overtime, travel and similar applications, under the companies whose variants of a form
 * they are. Without a company the visitor is one of the default sandbox.
 */
export const applications: Submitter[] = [
  {
    as: 'employee',
    submits: [
      leave('LeaveApplyCloud'),
      overtime('OvertimeApply'),
      {
        route: 'OvertimeApplyCloud',
        // The end time comes first, then the titled values, and last the checkbox for having read
        // the terms.
        async fill(page) {
          await turn(page, 'End time', 2);
          await filling({
            'Work area': ['Warehouse'],
            Station: ['Cold store'],
            'People on site': '3',
            'Taxi fare': '12',
          })(page);
          await page.getByRole('checkbox', { name: 'I have read it and agree' }).click();
        },
        url: /SubmitEmployeeOverTime/i,
      },
      {
        route: 'OnBusinessCloud',
        // Eighteen steps on the hour wheel make the trip long; the project is picked from a list
        // by the start of its code.
        async fill(page) {
          await turn(page, 'End time', 18);
          await press(/^Project code/, /^P-2/)(page);
          await type(page, 'Companions', '2');
        },
        url: /Submit.*Travel/i,
      },
      revoke('NewRevokeDetailCloud'),
      { route: 'ExceptionSubmit', url: /SubmitEmployeeException/i },
      { route: 'ChangeShiftSubmit', url: /SubmitShift/i },
      { route: 'EnableSubmit', visit: { params: { data: addDays(today, 12) } }, url: /SubmitAvailableTime/i },
      {
        route: 'ScheduleDetail',
        fill: press('Select all', 'Agree'),
        again: press('Agree'),
        url: /saveShiftNewsConfirm/i,
      },
      { route: 'Suggestions', url: /FeedbackToJira/i },
    ],
  },
  { as: 'employee', company: 'sandbox2', submits: [leave('LeaveApply')] },
  {
    as: 'employee',
    company: 'platform',
    submits: [{ route: 'OnBusiness', fill: press(/^Project/, 'P-2118 Own brand'), url: /Submit.*Travel/i }],
  },
  { as: 'employee', company: 'tamsel', submits: [revoke('NewRevokeDetail')] },
  {
    as: 'employee',
    company: 'vornel',
    submits: [leave('LeaveApplyVornel'), overtime('OvertimeApplyVornel')],
  },
  { as: 'employee', company: 'tarvo', submits: [leave('LeaveApplyTarvo')] },
  {
    as: 'employee',
    company: 'brevik',
    submits: [leave('LeaveApplyBrevik'), overtime('OvertimeApplyBrevik')],
  },
];

/** The client's own forms, sign-offs, shifts and payouts. */
export const others: Submitter[] = [
  {
    as: 'employee',
    company: 'client',
    submits: [
      {
        route: 'CongratulationApply',
        fill: filling(
          {
            Occasion: [],
            'Date of event': [],
            Gift: ['Tea set'],
            Relationship: ['Myself'],
            'Their date of birth': [],
          },
          addPhoto,
        ),
        url: /ccSubsidy\/apply/,
      },
      {
        route: 'ForeignLanguageSubsidy',
        fill: filling({ Language: ['Korean'], 'Total tuition': '1200', 'Subsidy claimed': '12' }, addPhoto),
        url: /trainingSubsidy\/apply/,
      },
      {
        route: 'EmployeeResignCloud',
        fill: filling(
          {
            'Last day': [],
            'Bank account': '0622202020011223344',
            'Reason for leaving': ['Moving away'],
            'Contact number': '13800000021',
          },
          addPhoto,
        ),
        url: /resignation\/apply/,
      },
      {
        route: 'PregnancyApply',
        fill: filling({ 'Due date': [] }, async (page) => {
          // The switch comes before the declaration, which has to be opened and confirmed before
          // the form can go on.
          await page.getByRole('switch').click();
          await button(page, 'the declaration').click();
          // Refuse shows that the declaration is open. Without this wait, Confirm could be looked
          // for too early.
          await button(page, 'Refuse').waitFor();
          await button(page, 'Confirm').click();
          // The ticked checkbox is the sign that the declaration was accepted; only then is the
          // photo added.
          await page.getByRole('checkbox', { checked: true }).waitFor();
          await addPhoto(page);
        }),
        url: /pregnancyInfo\/apply/,
      },
      {
        route: 'EducationSubsidyCloud',
        fill: filling(
          { 'Claimed for': ['Tuition'], Grade: '2', Term: ['Spring term'], Amount: '1500' },
          addPhoto,
        ),
        url: /childrenSubsidy\/apply/,
      },
      {
        route: 'SelfDevelopment',
        fill: filling(
          { Year: [today.slice(0, 4)], Quarter: ['Second quarter'], Date: [], 'Amount used': '1200' },
          addPhoto,
        ),
        url: /selfDevelopmentSubsidy\/apply/,
      },
      {
        route: 'ShorterWorkHour',
        fill: filling(
          { Reason: ['Pregnancy'], 'Start date': [], 'End date': [], 'Contact number': '13800000055' },
          addPhoto,
        ),
        url: /SubmitShorteningHours/,
      },
      {
        route: 'StoreSupport',
        // Employee and unit come from lists with their own steps, so they are picked by hand
        // before the titled values are filled in.
        async fill(page) {
          // The last press opens the units below a region, where the store is ticked and then
          // confirmed.
          await press(/^Employee no\./, /^Howard Chen/, /^Supported unit/, 'Units below East region')(page);
          await page.getByRole('checkbox', { name: 'S07-Lakeside store' }).click();
          await button(page, 'Confirm').click();
          await filling({
            'Start date': [],
            'End date': [],
            'Type of support': ['Busy days'],
            'Hours of support': '7',
            'Distance in km': '3',
            Area: ['Shop floor'],
            Task: ['Till'],
          })(page);
          // Confirms that the employee was asked, as the last step before sending.
          await page.getByRole('checkbox', { name: 'The employee has been asked.' }).click();
        },
        url: /InsertSupport|v2\/POST/,
      },
    ],
  },
  {
    as: 'manager',
    submits: [
      signOff('ApproveUi'),
      signOff('RejectUi'),
      { route: 'ShopRefuse', send: press('OK'), url: /ScheduleApproval/ },
      { route: 'ShopScheduleList', send: press(/^(Approve|Agree)$/), url: /ScheduleApproval/ },

      { route: 'ModifyScheduleTime', send: press(/^(Save|Submit|Confirm|OK)$/), url: /post-info|Schedule/i },
      {
        route: 'BasicSchedule',
        visit: { presses: [pickCell] },
        // Choosing the shift is itself the sending press; no Confirm follows.
        async send(page) {
          await button(page, 'Set shift').click();
          await page.getByRole('radio', { name: /^Night shift/ }).click();
        },
        url: /post-info|Schedule/i,
      },
      {
        route: 'BasicSchedule',
        visit: { presses: [pickCell] },
        send: press('Delete', 'Confirm'),
        url: /deleteSchedule/,
      },
      {
        route: 'MultipleWithdraw',
        // The amount typed here is the one that send waits to see as ¥10.00.
        fill: (page) => type(page, 'Amount', '10'),
        async send(page) {
          await button(page, 'Pay out').click();
          // The password goes to whatever has the focus, so the payment sheet with the amount must
          // be up before typing.
          await page.getByText('¥10.00').last().waitFor();
          // Typed key by key without naming a box, and no button is pressed afterwards: the last
          // digit sends.
          await page.keyboard.type(payPassword);
        },
        url: /wallet\/withdraw/,
      },
    ],
  },
];
