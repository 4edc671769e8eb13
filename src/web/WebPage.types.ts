import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Cookie } from '@/host/cookies/types';

/** A page at an address, or a text that the back end sends as HTML, which is cleaned and gets a page around it. */
type WebPageSource = { uri: string; headers?: Record<string, string> } | { html: string };

export interface WebPageHandle {
  /** To the page before, within the web page's own history. A browser returns to the first page. */
  goBack(): void;
  /** Calls a function of the page, such as "zarnPage.backAction". False when it has none, or doesn't answer. */
  call(name: string, data?: unknown): Promise<boolean>;
  /** Pauses what the page plays, or lets it go on. A browser can only ask the page to. */
  setPaused(isPaused: boolean): void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  source: WebPageSource;
  /** What a screen reader calls the page. */
  title: string;
  style?: StyleProp<ViewStyle>;
  /** Each address that the page goes to. A browser tells only those of the app's own origin, and what pages tell. */
  onNavigate?: (address: string) => void;
  /** Whether there is a page to go back to. */
  onHistory?: (canGoBack: boolean) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** In place of the offer to try again. */
  onError?: () => void;
  /** The phone has ended the page to get memory. Once on show it begins anew, and knows nothing of before. */
  onEnded?: () => void;

  /** What the page says to the app. Without it, the two don't talk with each other. */
  onMessage?: (message: string) => void;
  /** Whether to talk with a page at that address, if not only with those of the opened page's own origin. */
  trusts?: (address: string) => boolean;
  /** Name of the function by which the page hands texts to `onMessage`; the app puts it into each page. */
  receiver?: string;
  /** Variables of the opened origin's pages. A browser can only send them as the message `zarnGlobals`. */
  globals?: Record<string, string>;
  /** Set before the page loads. */
  cookies?: readonly Cookie[];
  /** Set when the page closes, in place of its own. */
  cookiesAfter?: () => readonly Cookie[];
  /** Whoever `doToken` has handed over is signed in there. iPhones keep the cookies of requests from pages otherwise. */
  sharedCookiesEnabled?: boolean;
  /** An https page loads nothing over http, not even images. A browser decides that itself. */
  blocksMixedContent?: boolean;
  /** Begins without cookies and leaves none. A browser can't do that. */
  isPrivate?: boolean;
  /** How the app calls itself in the pages' statistics. */
  userAgent?: string;
}
