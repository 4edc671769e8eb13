/** What other features use of the web pages. */
export {
  getH5OrNative,
  getHybridH5,
  getTitle,
  type H5PageLink,
  type H5PageRequest,
} from './hybridH5';
export { isOwnAddress, isSameOrigin } from './services/origin';
