/*
 * Connects both generations of trip forms to the server's routes and to the roster. Importing the
 * module has a side effect: it registers a callback that turns a person's trips, of either kind,
 * into roster items. The two handlers that submit a form are wrapped in `filedOnce`; the ones that
 * only read are not.
 */
import { itemsOf } from '../forms/book';
import { showInRoster } from '../schedule/roster';
import { filedOnce } from '../wire/filedOnce';
import type { Service } from '../wire/service';
import { olderTrip, trip } from './kinds';
import { configuration, initialInfo, shiftOfDay, submitTrip, validHours } from './newer';
import { duration, submitOlderTrip, typeList } from './older';

showInRoster((state, { personId }) => {
  const person = state.people.find((one) => one.personId === personId);
  // A trip that is still waiting for approval is left out, and a personId that matches nobody
  // gives no items instead of an error.
  return (person ? [...itemsOf(state, trip, person), ...itemsOf(state, olderTrip, person)] : [])
    .filter(({ status }) => status === 'COMPLETED')
    .map(({ data: { type, from, to } }) => ({ type: 'L', name: type.name, from, to }));
});

const cloud = '/interfacecloud/api/v1';

export const travel: Service = {
  signedIn: {
    [`GET ${cloud}/travel/getEmployeeBusinessTravelInitializedInfo`]: initialInfo,
    [`GET ${cloud}/travel/getBusinessTravelConfigurationInfo`]: configuration,
    [`GET ${cloud}/attendance/getShifyData`]: shiftOfDay,
    [`GET ${cloud}/travel/getEmployeeValidTravelHours`]: validHours,
    [`POST ${cloud}/travel/submitEmployeeBusinessTravelFormRequest`]: filedOnce(submitTrip),
    'GET /workforce/Travel/GetEmployeeCanApplyTravelTypeList': typeList,
    'GET /workforce/Travel/GetEmployeeTravelTimeNew': duration,
    'POST /workforce/Travel/SubmitEmployeeTravelFormRequestNew': filedOnce(submitOlderTrip),
  },
};
