/*
 * Puts a layer over the app when one of the listed events is sent. For each event an Overlay stays
 * mounted and listens, but renders nothing until a payload arrives; the content then gets the
 * notice and a close function that clears it.
 */
import { useEffect, useState } from 'react';
import { type AppEvents, type OverlayLoader, type OverlayProps, type OverlayTable, on } from '@/core/events';
import { lazyComponent } from '@/ui/layout/lazy';

/** Later lines lie higher. */
const overlayTable: OverlayTable = {
  serviceControlDisplay: () => import('@/home/tab/components/ServiceEntry'),
  IMAGE_WITH_SCREENSHOT: () => import('@/mine/feedback/FeedbackPrompt'),
  PUNCHES_UNCLAIMED: () => import('@/punch/offline/components/UnclaimedPunches'),
  AGREEMENTS_DUE: () => import('@/login/agreements/components/AgreementsDue'),
  // This module has no default export to use, so the dialog is wrapped as one, the shape the other
  // loaders give.
  HOT_UPDATE: () => import('@/update/pages').then(({ HotUpdateDialog }) => ({ default: HotUpdateDialog })),
};

function Overlay<E extends keyof AppEvents>({ event, load }: { event: E; load: OverlayLoader<E> }) {
  // The payload sits in an object of its own, so an event whose payload is empty or false still
  // opens the overlay.
  const [notice, setNotice] = useState<OverlayProps<E>['notice']>();
  // Made once and kept in state: a new component type at each render would remount the content and
  // lose its state.
  const [Content] = useState(() => lazyComponent(event, load));
  useEffect(() => on(event, (payload) => setNotice({ payload })), [event]);
  return notice && <Content close={() => setNotice(undefined)} notice={notice} />;
}

export function Overlays() {
  return Object.entries(overlayTable).map(([event, load]) => (
    <Overlay event={event as keyof AppEvents} key={event} load={load as OverlayLoader<keyof AppEvents>} />
  ));
}
