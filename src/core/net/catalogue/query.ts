/** The items of a request. Those without a value are left out. */
export type Query = Readonly<Record<string, string | number | boolean | null | undefined>>;

/** Items in the order of their names, as the back end's signature check expects them. */
export function encodeQuery(items: Query = {}): string {
  return Object.keys(items)
    .filter((name) => items[name] != null)
    .sort()
    .map((name) => `${encodeURIComponent(name)}=${encodeURIComponent(String(items[name]))}`)
    .join('&');
}
