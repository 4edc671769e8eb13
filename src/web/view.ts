/** For features that show a page in a screen of their own. Apart from the index, which the start loads. */
export { ZarnWebView, type ZarnWebViewHandle } from './components/ZarnWebView';
export { isSameOrigin } from './services/origin';
