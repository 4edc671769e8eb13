/** The other app icons by their numbers, each from one colour to another. `scripts/app-icons.ts` draws their files. */
export const iconColors: Record<number, [from: string, to: string]> = {
  7: ['#4DA8FF', '#1560D8'],
  8: ['#3AD6CB', '#0A9396'],
  9: ['#A78BFA', '#6434D6'],
  10: ['#FF8FB8', '#E0347C'],
  11: ['#FF7A6B', '#D6281E'],
  12: ['#FFC24B', '#F07C00'],
  13: ['#9AA7B4', '#586573'],
  14: ['#3B4440', '#101513'],
};
