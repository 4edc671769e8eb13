import type { ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from './DialogHost';
import { Loading } from './LoadingLine';
import { MessageBar } from './MessageBar';
import { Alert } from './SessionAlert';
import { Stage } from './Stage';

/** What lies around and over every screen: dialogs, message bar, loading line and session alert. */
export function AppFrame({ children }: { children: ReactNode }) {
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <Stage>
        <DialogHost>{children}</DialogHost>
        <MessageBar />
        <Loading />
        <Alert />
      </Stage>
    </SafeAreaProvider>
  );
}
