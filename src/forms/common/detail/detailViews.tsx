/*
 * Chooses the component that shows a form's detail by its kind key and puts off loading that
 * component's code. A table maps keys to import functions; a key without an entry gets the plain
 * view. Rendering and early fetching both call the import functions of that table.
 */
import type { ComponentType } from 'react';
import { details as appeals } from '@/forms/appeals/details';
import { details as client } from '@/forms/client/details';
import { details as hr } from '@/forms/hr/details';
import { details as leave } from '@/forms/leave/details';
import { details as overtime } from '@/forms/overtime/details';
import { details as revocation } from '@/forms/revocation/details';
import { details as shifts } from '@/forms/shifts/details';
import { details as travel } from '@/forms/travel/details';
import { FailedState, LoadingState } from '@/ui/layout/LoadState';
import { lazyComponent } from '@/ui/layout/lazy';
import type { DetailProps, DetailViews } from '../kinds/types';
import { PlainDetailView } from './PlainDetailView';

/**
 * On a duplicate key the later spread wins, so an area that defines 'Others:2' itself would
 * replace the entry above it.
 */
const loaders: DetailViews = {
  'Others:2': () => import('./DeviceChangeDetailView'),
  ...appeals,
  ...client,
  ...hr,
  ...leave,
  ...overtime,
  ...revocation,
  ...shifts,
  ...travel,
};

/**
 * Keeps one component per key. A new component type on a later render would make React unmount the
 * view and lose its state.
 */
const views = new Map<string, ComponentType<DetailProps>>();

export function detailViewOf(kindKey: string): ComponentType<DetailProps> {
  // Own keys only: a kind key such as 'constructor' must not find what the object inherits.
  const load = Object.hasOwn(loaders, kindKey) && loaders[kindKey];
  if (!load) return PlainDetailView;
  if (!views.has(kindKey)) {
    const failed = (_: DetailProps, retry: () => void) => <FailedState onRetry={retry} />;
    views.set(kindKey, lazyComponent(kindKey, load, { waiting: () => <LoadingState />, failed }));
  }
  return views.get(kindKey)!;
}

/** Fetches the view's code while the form is on its way. A failure shows when the view is rendered. */
export const prepareDetailView = (kindKey: string): void => void loaders[kindKey]?.().catch(() => {});
