/** What the tabs of one browser have to know of each other. On a phone there is only one app. */
export interface TabsHost {
  /** Other tabs hear of the work until the returned function is called, or until this tab is gone. */
  startWork(name: string): () => void;
  /** The names of what other tabs have begun within the last minute. */
  workElsewhere(): Promise<ReadonlySet<string>>;
}
