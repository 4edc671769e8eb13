/** What the tabs and other pages use of the work tab. */
export { FeatureCard } from './FeatureGrid';
export { FeatureIcon } from './FeatureIcon';
export { FunctionPage } from './FunctionPage';
