export { type FaceSetting, useFaceSetting } from './services/useFaceSetting';
