/**
 * The registry of all models, by name. A feature adds the types of its own here, by declaration merging, and calls
 * `RootStore.add` in the same file, so that a model only costs something once its feature is open.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Models {}
