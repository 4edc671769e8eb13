/** A named piece of the store: its first state, and the operations that make a new state from the old one. */
export interface Model {
  state: object;
  reducers: Record<string, (state: never, ...payload: never[]) => object>;
}

type Setters<S> = {
  [K in keyof S & string as `set${Capitalize<K>}`]: (state: S, value: S[K]) => S;
};

/** Most models are plain fields: each gets its setter (`showPicker`: `setShowPicker`), and `resetState` empties all. */
export function fields<S extends object>(
  initial: S,
): { state: S; reducers: Setters<S> & { resetState(): S } } {
  const reducers: Record<string, (state: S, value: never) => S> = { resetState: () => initial };
  for (const key of Object.keys(initial)) {
    reducers[`set${key[0]?.toUpperCase()}${key.slice(1)}`] = (state, value) => ({ ...state, [key]: value });
  }
  return { state: initial, reducers: reducers as unknown as Setters<S> & { resetState(): S } };
}
