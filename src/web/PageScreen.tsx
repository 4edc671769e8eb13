import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import type { Navigation } from '@/core/routes';
import { onBackKey } from '@/host/app';
import type { HeaderProps } from '@/ui/layout/Header';
import { type Empty, EmptyState, FailedState, type Loadable } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { PageLoading } from './PageState';
import { turned } from './services/turned';
import { WebPage } from './WebPage';
import type { WebPageHandle, WebPageProps } from './WebPage.types';

interface Props
  extends Pick<HeaderProps, 'actions'>,
    Pick<WebPageProps, 'title' | 'onMessage' | 'isPrivate' | 'globals'> {
  navigation: Navigation;
  /** The page's address, or the request for it. An empty one shows `empty`. */
  address: string | Loadable<string>;
  empty?: Empty;
  headers?: Record<string, string>;
  /** A function of the page that is called after each load, in pages of the opened origin only. */
  startUp?: { call: string; record: object };
  /** For pages whose history says nothing: whether this address lies below the first page. Undefined: as before. */
  isSubPage?: (address: string) => boolean | undefined;
  /** The close button shows on the first page too. */
  isAlwaysClosable?: boolean;
  isTurned?: boolean;
  pageRef?: RefObject<WebPageHandle | null>;
}

/** A web page under a bar. Back leaves its sub-pages first, then the screen. */
export function PageScreen({ navigation, title, address, startUp, isSubPage, onMessage, ...props }: Props) {
  const ownRef = useRef<WebPageHandle>(null);
  const page = props.pageRef ?? ownRef;
  const [canGoBack, setCanGoBack] = useState(false);
  const [place, setPlace] = useState<LayoutRectangle>();

  const close = () => navigation.goBack();
  const stepBack = () => {
    if (!canGoBack) return close();
    // Should the page not move, the next press leaves.
    setCanGoBack(false);
    page.current?.goBack();
  };
  const pressBackKey = useEffectEvent(() => {
    if (!canGoBack || !navigation.isFocused()) return false;
    stepBack();
    return true;
  });
  useEffect(() => onBackKey(() => pressBackKey()), []);

  // In a browser a page can't be called before it has spoken, which may be after it has loaded.
  const isDue = useRef(false);
  const callStartUp = async () => {
    if (!startUp || !isDue.current) return;
    isDue.current = false;
    isDue.current = !(await page.current?.call(startUp.call, startUp.record));
  };
  const hear = (message: string) => {
    void callStartUp();
    onMessage?.(message);
  };

  const content = () => {
    const asked = typeof address === 'string' ? undefined : address;
    const uri = asked ? asked.data : String(address);
    if (asked?.isLoading) return <PageLoading />;
    if (!uri && asked) return <FailedState error={asked.error} onRetry={asked.reload} />;
    if (!uri) return <EmptyState {...props.empty} />;
    return (
      <WebPage
        globals={props.globals}
        isPrivate={props.isPrivate}
        onHistory={isSubPage ? undefined : setCanGoBack}
        onLoadEnd={() => {
          isDue.current = true;
          void callStartUp();
        }}
        onMessage={startUp || onMessage ? hear : undefined}
        onNavigate={isSubPage && ((shown) => setCanGoBack((before) => isSubPage(shown) ?? before))}
        ref={page}
        source={{ uri, headers: props.headers }}
        style={props.isTurned && place && turned(place)}
        title={title}
      />
    );
  };
  return (
    <Screen
      actions={props.actions}
      ground="white"
      onBack={stepBack}
      onClose={canGoBack || props.isAlwaysClosable ? close : undefined}
      scroll={false}
      title={title}
    >
      <View onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout)} style={styles.place}>
        {content()}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
