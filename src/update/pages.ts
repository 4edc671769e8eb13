/** All that shows only when there is something to update, loaded in one piece: most starts never need it. */
export { default as HotUpdateDialog } from './components/HotUpdateDialog';
export { default as NewVersionModal } from './components/NewVersionModal';
export { default as WhatsNewModal } from './components/WhatsNewModal';
export { isNeedAlert } from './forcedUpdate';
export { default as ForcedUpdate } from './screens/ForcedUpdate';
