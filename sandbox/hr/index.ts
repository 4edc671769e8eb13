/*
 * Ties the requests of signed-in callers about subsidies, shorter hours and store support to their
 * handlers. The GET routes look things up, while the POST routes file or correct a form and are
 * wrapped in `filedOnce`. The personnel module is imported without a name because it exports
 * nothing: loading it is what defines its form kinds, so the import must stay although nothing
 * here refers to it.
 */
import { filedOnce } from '../wire/filedOnce';
import type { Service } from '../wire/service';
import './personnel';
import { applyForSelfDevelopment, personBenefit } from './selfDevelopment';
import { applyForShorterHours, listReasons } from './shorterHours';
import { applyForSupport, correctHours } from './storeSupport';
import { listCustomFields, listPersons, listTypes, listUnits } from './supportLists';

export const hrForms: Service = {
  signedIn: {
    'GET /interfacecloud/api/v1/personbenefit/subsidyType/code/SELFDEVELOPMENT/app': personBenefit,
    'POST /interfacecloud/api/v1/personBenefit/selfDevelopmentSubsidy/apply/app':
      filedOnce(applyForSelfDevelopment),
    'GET /workforce/ShorteningHours/GetShorteningHoursReason': listReasons,
    'POST /workforce/ShorteningHours/SubmitShorteningHoursFormRequest': filedOnce(applyForShorterHours),
    'GET /workforce/v4.1.1/Support/GetSupportPerson': listPersons,
    'GET /workforce/Statistics/GetStairDepartmentSearchInfo': listUnits,
    'GET /attendance/v4.1.1/Support/getSupportType': listTypes,
    'GET /attendance/personnel/PersonSupport/GetCustomFields': listCustomFields,
    'POST /workforce/v4.1.1/Support/InsertSupport': filedOnce(applyForSupport),
    'POST /interfacecloud/api/v2/POST': filedOnce(correctHours),
  },
  scenarios: { manystaff: { supportStaff: 5000 } },
};
