/** What the tabs and other features use of the messages. */
export {
  getAllDataFromServer,
  getpopupMessage,
  type PopupMessage,
  updateNotice,
  updatePopupMessage,
} from './services/messages';
export { refreshUnread, useUnreadTotal } from './services/unread';
