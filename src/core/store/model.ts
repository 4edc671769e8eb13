/** A named piece of the store: its first state, and the operations that make a new state from the old one. */
export interface Model {
  state: object;
  reducers: Record<string, (state: never, ...payload: never[]) => object>;
}
