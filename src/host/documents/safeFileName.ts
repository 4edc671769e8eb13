/** A back end's file name must not lead out of its folder. The end is kept, for the extension. */
export const safeFileName = (name: string): string =>
  [...name.replace(/^.*[/\\]/s, '').replace(/[\p{Cc}:*?"<>|%#]/gu, '_')]
    .slice(-60)
    .join('')
    .replace(/^[.\s]+/, '') || 'file';
