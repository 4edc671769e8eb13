export {
  type Application,
  type ApplyParams,
  ApplyScreen,
  applyScreen,
  type Submission,
  SubmitBar,
} from './ApplyScreen';
export { type Check, firstProblem, need, positiveAmount, positiveAmountProblem, typedTotal } from './checks';
export { type Change, createForm, type Form, useForm, useValues } from './Form';
export { BareRows, type Block, FormRows } from './FormRows';
export { getLookup, type LookupOption, sendToGateway } from './gateway';
export { type Item, itemList, newItem } from './itemList';
export type { Row } from './Row';
export { rowsFor } from './rows';
export type { Choice } from './rows/chosen';
export { emptyPhone, type Phone, phoneText } from './rows/typed';
