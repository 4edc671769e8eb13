/*
 * Loads the address of the company's help page and shows it in a web view, or offers the built-in
 * topics where there is none. Going back is handed to the page while one is mounted and leaves the
 * screen otherwise. The page can also ask to be closed, through its own event.
 */
import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { isSameOrigin, ZarnWebView, type ZarnWebViewHandle } from '@/web/view';
import { getHelpUrl } from './helpService';
import '../texts';

/** The company's help pages. They get neither the login nor anything about the person. */
export default function HelpCenter({ navigation }: ScreenProps<'HelpCenter'>) {
  const address = useLatest('help', { load: (_, { tag }) => getHelpUrl(tag) });
  const page = useRef<ZarnWebViewHandle>(null);
  // Once set it stays set: from then on a close button is offered beside the arrow, which goes on
  // stepping within the page.
  const [hasStepped, setStepped] = useState(false);
  // The ref is read when the screen is removed, because the page mounts later than this effect
  // runs.
  useEffect(() => navigation.addListener('beforeRemove', () => page.current?.destroy()), [navigation]);
  const close = () => navigation.goBack();
  const back = () => {
    if (!page.current) return close();
    setStepped(true);
    page.current.backAction();
  };
  // Until an address is there, the ordinary way back applies.
  useOwnWayBack(navigation, back, Boolean(address.data));
  const title = t('mobile.module.home.help.helpcenter');
  return (
    <Screen
      empty={{
        title: t('mobile.module.common.empty'),
        action: {
          title: t('mobile.module.home.help.topics'),
          // Replacing keeps this empty screen out of the way back from the topics.
          onPress: () => navigation.replace('HelpTopics'),
        },
      }}
      onBack={back}
      onClose={hasStepped ? close : undefined}
      scroll={false}
      state={address}
      title={title}
    >
      {(htmlString) => (
        <ZarnWebView
          onClose={close}
          onPageEvent={({ name }) => name === 'CLOSE_WEBVIEW' && close()}
          ref={page}
          source={{ htmlString }}
          title={title}
          trusts={(other) => isSameOrigin(other, htmlString)}
        />
      )}
    </Screen>
  );
}
