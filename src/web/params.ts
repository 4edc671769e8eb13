/** A web page that works together with the app. */
export interface BridgePageParams {
  title?: string;
  webUrl: string;
  /** Called when the page has changed what the opener shows, and with `isRefreshBack` also when it closes. */
  listCallBack?: () => void;
  isRefreshBack?: boolean;
  /** The page is a notice, which has settings; `notiData` tells which one was read. */
  isFromNotice?: boolean;
  notiData?: { AgentID?: string };
  /**
   * The address came with a message. A foreign one opens in the browser: under the app's own bar, a page that asks for
   * the password would look like a part of the app.
   */
  isMessageLink?: boolean;
  /** The company that the page belongs to, if not the one that the person is signed in to. */
  switchTenant?: string;
  /** The person had no proved identity yet: `identifyCallback` is called when the page closes. */
  noIdentify?: boolean;
  identifyCallback?: () => void;
}
