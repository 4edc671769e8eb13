export { CustomFieldList } from './CustomFieldList';
export {
  type CustomFields,
  customFieldsBody,
  customFieldsProblem,
  hasRow,
  noCustomFields,
  readCustomFields,
  withLevelsAfresh,
} from './customFields';
