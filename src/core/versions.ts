/** Whether a version such as "26.10.1" comes after the other. Parts that are missing or no numbers count as 0. */
export function isNewerVersion(version: string | undefined, than: string | undefined): boolean {
  const parts = (text = '') => text.split('.').map((part) => Number.parseInt(part, 10) || 0);
  const [a, b] = [parts(version), parts(than)];
  const at = Array.from({ length: Math.max(a.length, b.length) }, (_, i) => (a[i] ?? 0) - (b[i] ?? 0));
  return (at.find((difference) => difference !== 0) ?? 0) > 0;
}
