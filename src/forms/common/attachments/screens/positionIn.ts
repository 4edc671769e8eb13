/** The nearest position that the list has. */
export const positionIn = (list: readonly unknown[], wanted: string | number): number =>
  Math.max(0, Math.min(Number.parseInt(String(wanted), 10) || 0, list.length - 1));
