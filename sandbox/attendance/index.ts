/*
 * Binds the attendance routes to their handlers. Where a path carries a prefix after "Exception",
 * a wrapper first compares it with the one that the tenant's configuration names, and the handler
 * runs only if they agree. The other routes lead straight to handlers that make their own checks.
 */
import { configurationOf } from '../data/tenants';
import { fields, type SignedInCall } from '../wire/endpoint';
import { filedOnce } from '../wire/filedOnce';
import { Intruder } from '../wire/gate';
import type { Service } from '../wire/service';
import { reasonList, submitAppeal } from './appeals';
import { exceptionCounts, exceptionList } from './exceptions';
import {
  calendar,
  confirmationOf,
  confirmPeriod,
  dayEvents,
  punchTimes,
  statistics,
  totals,
} from './statistics';

type Handler = (call: SignedInCall) => unknown;

/**
 * The prefix sits two levels down in the configuration, which is untyped, so each level goes
 * through fields(). A tenant without the setting has the empty prefix.
 */
function ownPrefix({ tenant }: SignedInCall): unknown {
  const { apiPrefix } = fields(configurationOf(tenant, '').originConfig);
  return fields(apiPrefix).configValue ?? '';
}

/** Clients with a leave module of their own get their punch times from the common controller. */
const punchTimePrefix = (call: SignedInCall) => (call.tenant.versions?.S010030 ? '' : ownPrefix(call));

/**
 * Takes the rule for the prefix as a parameter because one tenant can need two: with S010030 set,
 * punch times are expected under the empty prefix, while the statistics still need the configured
 * one.
 */
const prefixed =
  (handle: Handler, prefixOf = ownPrefix): Handler =>
  (call) => {
    if (call.path.prefix !== prefixOf(call)) {
      throw new Intruder(`"${call.tenant.code}" has no controller Exception${call.path.prefix}`);
    }
    return handle(call);
  };

/**
 * For an appeal, the prefix check is the outer layer, so a call to the wrong controller is turned
 * down before filedOnce or submitAppeal sees it. The two mobilesaas routes have no prefix in their
 * path; their handlers compare the controller in "ioname" instead.
 */
export const attendance: Service = {
  signedIn: {
    'GET /workforce/Exception:prefix/GetAttendanceStatistics': prefixed(statistics),
    'GET /workforce/Exception:prefix/GetEmployeePunchTimeInfo': prefixed(punchTimes, punchTimePrefix),
    'GET /workforce/attendancestatistics/getEmployeeAttendanceDataForH5': totals,
    'GET /workforce/attendancestatistics/getAttendanceStatisticsEvents': calendar,
    'GET /workforce/attendancestatistics/getAttendanceEventsDetail': dayEvents,
    'GET /workforce/attendance/attendanceComfirmed': (call) => ({ isComfirmed: confirmationOf(call) }),
    'POST /workforce/attendance/attendanceComfirmed/save': confirmPeriod,

    'GET /mobilesaas/v1/api/schedule/getEmployeeException': exceptionCounts,
    'GET /mobilesaas/v1/api/schedule/getEmployeeExceptionList': exceptionList,
    'GET /workforce/Exception/GetEmployeeExceptionReasonList': reasonList,
    'POST /workforce/Exception:prefix/SubmitEmployeeExceptionFormRequst': prefixed(filedOnce(submitAppeal)),
  },
};
