// biome-ignore-all lint/correctness/noComponentHookFactories: called once for each screen, never while rendering
import { type ReactNode, useState } from 'react';
import { useLatest } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { isRecordKnown, knownRecord, type LoginRecord } from './services/loginRecords';

/** A screen that decides by one of the login's records. It opens at once where the session has that, and else waits. */
export function withRecord<P extends { navigation: Navigation }>(
  record: LoginRecord,
  title: () => string,
  Content: (props: P) => ReactNode,
) {
  return function ScreenWithRecord(props: P) {
    // Once open it stays so: what the person has entered mustn't go with a change of the session.
    const [isKnown, setKnown] = useState(() => isRecordKnown(record));
    const state = useLatest(isKnown ? undefined : record, {
      load: (_, { isFresh }) => knownRecord(record, isFresh).then(() => true),
      onData: setKnown,
    });
    if (isKnown) return <Content {...props} />;
    return <Screen onBack={() => props.navigation.goBack()} state={state} title={title()} />;
  };
}
