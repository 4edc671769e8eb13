/*
 * Binds the overtime routes to their handlers for signed-in calls. Questions are answered without
 * filing anything; only the submission files a form, and it goes through filedOnce. The scenario
 * replaces the default number of child forms in the seeded batch, 6, with 500.
 */
import { filedOnce } from '../wire/filedOnce';
import type { Service } from '../wire/service';
import { clockHours, datedHours, preset, reasonSwitch, rule } from './questions';
import { submit } from './submit';

export const overtimeForms: Service = {
  signedIn: {
    'GET /interfacecloud/api/v1/overtime/getOverTimePreSetInfo': preset,
    'GET /interfacecloud/api/v1/overtime/getEmployeeOverTimeRule': rule,
    'POST /interfacecloud/api/v1/overtime/getEmployeeActualOTHours': datedHours,
    'POST /workforce/v2/OverTime/GetEmployeeActualOTHours': clockHours,
    'GET /workforce/attendance/overtime-params/config': () => ({ isShowTimetype: true }),
    'GET /interfacecloud/api/v2/GET': reasonSwitch,
    'POST /interfacecloud/api/v1/overtime/submitEmployeeOverTimeFormRequest': filedOnce(submit),
  },
  scenarios: { overtimebatch: { overtimeBatch: 500 } },
};
