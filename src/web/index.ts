/** What other features use of the web pages. */
export {
  getH5OrNative,
  getHybridH5,
  getTitle,
  type H5PageLink,
  type H5PageRequest,
  USER_THERE,
} from './hybridH5';
export { isOwnAddress, isSameOrigin } from './services/origin';
