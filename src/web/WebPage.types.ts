import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A page at an address, or a text that the back end sends as HTML. No script of such a text is run. */
export type WebPageSource = { uri: string; headers?: Record<string, string> } | { html: string };

export interface WebPageHandle {
  /** To the page before, within the web page's own history. */
  goBack(): void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  source: WebPageSource;
  /** What a screen reader calls the page. */
  title: string;
  style?: StyleProp<ViewStyle>;
  /** Each address that the page goes to. A browser tells only those of the app's own origin. */
  onNavigate?: (address: string) => void;
  /** Whether there is a page to go back to. */
  onHistory?: (canGoBack: boolean) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** In place of the offer to try again. */
  onError?: () => void;
}
