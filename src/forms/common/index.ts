import '@/forms/texts';

export { detailParamsFor } from './cards/detailParamsFor';
export { FormCard } from './cards/FormCard';
export { mayDecidePhoneChange } from './detail/actionsFor';
export { waitingApprover } from './detail/approval';
export { readApprovalList } from './detail/readApprovalList';
export { type ChildForm, childrenWaitingFor, type FormDetail, readFormDetail } from './detail/readFormDetail';
export { kindName } from './kinds';
export {
  dateTimeOf,
  systemParameter,
  vornelKey,
  wireTypeOf,
} from './kinds/formFields';

export { FormSearchPage } from './lists/FormSearchPage';
export { readStatusCounts } from './lists/FormStatusSlideMenu';
export { defaultFilter, type FormFilter, filterTitle, openFilter, rangeOf } from './lists/filter';
export { type Cursor, type FormRow, useFormPages } from './lists/formPages';
export { MyFormSearchItem } from './lists/MyFormSearchItem';
export { useApproveRights, useFormTypes } from './lists/useFormTypes';
export type { FormDetailParams, FormItem, SignAction, SignParams } from './params';
