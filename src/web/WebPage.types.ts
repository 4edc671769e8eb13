import type { StyleProp, ViewStyle } from 'react-native';

/** A page at an address, or a text that the back end sends as HTML. No script of such a text is run. */
export type WebPageSource = { uri: string; headers?: Record<string, string> } | { html: string };

export interface WebPageProps {
  source: WebPageSource;
  /** What a screen reader calls the page. */
  title: string;
  style?: StyleProp<ViewStyle>;
  /** Each address that the page goes to. A browser tells only those of the app's own origin. */
  onNavigate?: (address: string) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** In place of the offer to try again. */
  onError?: () => void;
}
