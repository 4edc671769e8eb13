import { useSyncExternalStore } from 'react';
import { type NavigateAction, NavigationService } from '@/core/navigation';
import type { Model } from './model';
import type { Models } from './models';
import { initialSlice, type RootSlice, rootReducer, type SliceAction } from './rootReducer';

export type RootState = { [N in keyof Models]: Models[N]['state'] } & { rootReducer: RootSlice };

type Operation<T> = (dispatch: Dispatch, getState: () => RootState) => T;
type Payload<R> = R extends (state: never, ...payload: infer P) => unknown ? P : never;

export type Dispatch = {
  (action: NavigateAction | SliceAction): void;
  <T>(operation: Operation<T>): T;
} & {
  [N in keyof Models]: {
    [R in keyof Models[N]['reducers']]: (...payload: Payload<Models[N]['reducers'][R]>) => void;
  };
};

let state: Record<string, object> = { rootReducer: initialSlice };
const listeners = new Set<() => void>();

function put(name: string, next: object): void {
  if (next === state[name]) return;
  state = { ...state, [name]: next };
  for (const listener of [...listeners]) listener();
}

function run(action: NavigateAction | SliceAction | Operation<unknown>): unknown {
  if (typeof action === 'function') return action(dispatch, getState);
  if (action.type === 'NAVIGATE') {
    NavigationService.goToUncheckedName(action.componentName, action.params);
  } else {
    put('rootReducer', rootReducer(state.rootReducer as RootSlice, action));
  }
  return undefined;
}

/** Changes the store: `dispatch.todayModel.setData(day, true)`, or an action record. */
export const dispatch = run as Dispatch;

export const getState = () => state as RootState;

export const RootStore = {
  dispatch,
  getState,

  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  /** A model that two groups share is added once and keeps its state. */
  add(group: Record<string, Model>): void {
    for (const [name, model] of Object.entries(group)) {
      if (name in state) continue;
      state = { ...state, [name]: model.state };
      const operations = Object.entries(model.reducers).map(([reducer, reduce]) => [
        reducer,
        (...payload: never[]) => put(name, reduce(state[name] as never, ...payload)),
      ]);
      Object.defineProperty(dispatch, name, { value: Object.fromEntries(operations) });
    }
  },
};

/** The part of the store that a component needs; it is drawn again when that part changes. */
export function useRootState<T>(select: (state: RootState) => T): T {
  return useSyncExternalStore(RootStore.subscribe, () => select(getState()));
}

export function useModel<N extends keyof Models>(name: N): RootState[N] {
  return useRootState((all) => all[name]);
}
