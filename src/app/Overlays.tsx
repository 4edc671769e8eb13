import { type ComponentType, useEffect, useState } from 'react';
import { type AppEvents, on } from '@/core/events';
import { lazyComponent } from '@/ui/layout/lazy';

export interface OverlayProps<E extends keyof AppEvents> {
  /** What came with the latest event; a new one is a new object. */
  notice: { payload: AppEvents[E] };
  close(): void;
}

type Loader<E extends keyof AppEvents> = () => Promise<{ default: ComponentType<OverlayProps<E>> }>;
type Table = { [E in keyof AppEvents]?: Loader<E> };

/**
 * Dialogs and buttons that lie above every screen, by the event that brings them up; later lines lie higher.
 * Their code is loaded when the event first arrives.
 */
export const overlayTable: Table = {
  serviceControlDisplay: () => import('@/home/tab/components/ServiceEntry'),
  PUNCHES_UNCLAIMED: () => import('@/punch/offline/components/UnclaimedPunches'),
  AGREEMENTS_DUE: () => import('@/login/agreements/components/AgreementsDue'),
  HOT_UPDATE: () => import('@/update/pages').then(({ HotUpdateDialog }) => ({ default: HotUpdateDialog })),
};

function Overlay<E extends keyof AppEvents>({ event, load }: { event: E; load: Loader<E> }) {
  const [notice, setNotice] = useState<OverlayProps<E>['notice']>();
  const [Content] = useState(() => lazyComponent(event, load));
  useEffect(() => on(event, (payload) => setNotice({ payload })), [event]);
  return notice && <Content close={() => setNotice(undefined)} notice={notice} />;
}

export function Overlays({ table = overlayTable }: { table?: Table }) {
  return Object.entries(table).map(([event, load]) => (
    <Overlay event={event as keyof AppEvents} key={event} load={load as Loader<keyof AppEvents>} />
  ));
}
