export { useFaceSetting } from './services/useFaceSetting';
