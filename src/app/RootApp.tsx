import { useEffect, useState } from 'react';
import { loadFirstTexts, useTexts } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { onBackKey } from '@/host/app';
import { keepSplash } from '@/host/splash';
import { AppFrame } from '@/ui/layout/AppFrame';
import { AlertManager } from '@/ui/overlays/alert';
import { listen, readPhone } from './listeners';
import { Overlays } from './Overlays';
import { RootNavigator } from './RootNavigator';

// The launch screen takes it away.
keepSplash();

/** The splash stays until the language's texts are there, so that no English flashes up. */
export function RootApp() {
  const [loading, setLoading] = useState(loadFirstTexts);
  useEffect(() => void loading?.then(() => setLoading(undefined)), [loading]);
  return loading ? null : <App />;
}

function App() {
  useTexts();
  useEffect(() => {
    localActionLog('打开APP');
    readPhone().catch(() => {});
    const stopListening = listen();
    // The navigator has added its own already, so this one is asked first.
    const stopBackKey = onBackKey(() => {
      localActionLog('点击手机返回键');
      return AlertManager.getAlertView()?.isShow ?? false;
    });
    return () => {
      stopListening();
      stopBackKey();
    };
  }, []);
  return (
    <AppFrame>
      <RootNavigator />
      <Overlays />
    </AppFrame>
  );
}
