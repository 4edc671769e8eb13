/** What the tabs and other features use of the messages. */
export { getpopupMessage, type PopupMessage, updatePopupMessage } from './services/messages';
export { followReportLinks } from './services/reportLinks';
export { type MessageWay, routePushedMessage } from './services/routing';
export { markSourceRead, refreshUnread, refreshUnreadTotal, useUnreadTotal } from './services/unread';
