/*
 * Binds the routes of the client's own forms to their handlers. The five that file a form are
 * wrapped in filedOnce, while the lookups, the list of subsidy types and the last pregnancy are
 * bound directly.
 */
import { filedOnce } from '../wire/filedOnce';
import type { Service } from '../wire/service';
import {
  applyForChildren,
  applyForCongratulation,
  applyForTraining,
  applyToResign,
  lastPregnancy,
  reportPregnancy,
} from './applications';
import { lookUp } from './lookups';
import { listSubsidyTypes } from './subsidyTypes';

/**
 * A handler that ends in handIn belongs inside filedOnce like the others here, since it adds a
 * form to the book each time it runs.
 */
export const clientForms: Service = {
  signedIn: {
    'POST /interfacecloud/api/v1/external/lookup-app': lookUp,
    'GET /interfacecloud/api/v1/personbenefit/subsidyType/all/app': listSubsidyTypes,
    'POST /interfacecloud/api/v1/personBenefit/ccSubsidy/apply/app': filedOnce(applyForCongratulation),
    'POST /interfacecloud/api/v1/workflow/resignation/resignation/apply/app': filedOnce(applyToResign),
    'GET /interfacecloud/api/v1/appworkflow/pregnancyInfo': lastPregnancy,
    'POST /interfacecloud/api/v1/pregnancy/pregnancyInfo/apply': filedOnce(reportPregnancy),
    'POST /interfacecloud/api/v1/vornel/personBenefit/trainingSubsidy/apply': filedOnce(applyForTraining),
    'POST /interfacecloud/api/v1/vornel/personBenefit/childrenSubsidy/apply': filedOnce(applyForChildren),
  },
};
