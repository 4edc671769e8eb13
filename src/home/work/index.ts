/** What the tabs and other pages of the home use of the work tab. */
export { FeatureIcon } from './FeatureIcon';
export { FunctionPage } from './FunctionPage';
