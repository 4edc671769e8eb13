export { CustomFieldList } from './CustomFieldList';
export {
  type CustomFields,
  customFieldsBody,
  customFieldsProblem,
  hasRow,
  noCustomFields,
  readCustomFields,
  withoutLowerLevels,
} from './customFields';
