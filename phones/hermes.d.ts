/** What Hermes has beyond ES2022. It lacks `toSorted` and `Object.groupBy`, which Node has, so no test misses them. */
interface Array<T> {
  findLast<S extends T>(test: (value: T, index: number, all: T[]) => value is S): S | undefined;
  findLast(test: (value: T, index: number, all: T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, all: T[]) => unknown): number;
  toReversed(): T[];
  toSpliced(start: number, deleteCount?: number, ...items: T[]): T[];
  with(index: number, value: T): T[];
}

interface ReadonlyArray<T>
  extends Pick<T[], 'findLast' | 'findLastIndex' | 'toReversed' | 'toSpliced' | 'with'> {}

// What React Native has but leaves out of its own types.
declare function atob(base64: string): string;
declare function btoa(bytes: string): string;
declare function setTimeout(resolve: (value: unknown) => void, ms?: number): number;
declare const performance: {
  now(): number;
  measure?(name: string, options: { start: number; duration?: number; end?: number }): unknown;
};
interface RequestInit {
  cache?: 'no-store';
  redirect?: 'error';
}
