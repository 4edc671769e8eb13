import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Cookie } from '@/host/cookies/types';
import { type PageEvent, readPageEvent } from '../services/pageEvents';
import { WebPage } from '../WebPage';
import type { WebPageHandle } from '../WebPage.types';

export interface ZarnWebViewHandle {
  /** The page is about to be closed. */
  destroy(): void;
  /** One step back: the page's own, else to the page before; from the first one it closes the screen. */
  backAction(): void;
  rightButtonAction(): void;
  leftButtonAction(): void;
}

interface Props {
  ref?: Ref<ZarnWebViewHandle>;
  /** `htmlString` is the page's address. */
  source: { htmlString: string; cookie?: Cookie[]; cookieAfter?: () => Cookie[] };
  /** JSON texts that the page gets when it asks for them. */
  userInfo?: { userinfo: string };
  userInfoByProdLine?: { userInfoByProdLine: string };
  /** Whether a page at that address is heard and called. */
  trusts: (address: string) => boolean;
  title: string;
  style?: StyleProp<ViewStyle>;
  onPageEvent: (event: PageEvent) => void;
  /** The phone has ended the page, and it begins anew. */
  onEnded?: () => void;
  onClose: () => void;
}

/** A page that works together with the app; the README beside tells page authors how. */
export function ZarnWebView({ ref, source, onPageEvent, onClose, ...props }: Props) {
  const page = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  const isAsked = useRef(false);

  const stepBack = async (command: 'backAction' | 'leftButtonAction') => {
    if (isAsked.current) return;
    isAsked.current = true;
    const isTaken = await page.current?.call(`zarnPage.${command}`);
    isAsked.current = false;
    if (isTaken) return;
    if (canGoBack.current) page.current?.goBack();
    else onClose();
  };
  useImperativeHandle(ref, () => ({
    destroy: () => void page.current?.call('zarnPage.destroy'),
    backAction: () => void stepBack('backAction'),
    leftButtonAction: () => void stepBack('leftButtonAction'),
    rightButtonAction: () => void page.current?.call('zarnPage.rightButtonAction'),
  }));

  const hear = (message: string) => {
    const event = readPageEvent(message);
    if (event?.name === 'getUserData') {
      page.current?.call('zarnPage.userData', { ...props.userInfo, ...props.userInfoByProdLine });
    } else if (event) onPageEvent(event);
  };
  return (
    <WebPage
      cookies={source.cookie}
      cookiesAfter={source.cookieAfter}
      onEnded={props.onEnded}
      onHistory={(can) => {
        canGoBack.current = can;
      }}
      onMessage={hear}
      ref={page}
      source={{ uri: source.htmlString }}
      style={props.style}
      title={props.title}
      trusts={props.trusts}
    />
  );
}
