/** What the tabs and other features use of the messages. */
export { getAllDataFromServer, updateNotice } from './services/messages';
export { refreshUnread, useUnreadTotal } from './services/unread';
