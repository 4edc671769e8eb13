/*
 * Draws one picture and registers it on import, after the shared pictures have been loaded for
 * their own registration.
 */
import { addPictures } from '@/ui/media/picture';
import '@/ui/media/pictures';
import { Circle, Path, Rect } from '@/ui/media/svg';

const green = '#14BE4B';
const grey = '#DCE1E8';

/**
 * Later shapes cover earlier ones: the green-edged box starts at x 76 and so overlaps the grey
 * one, which ends at 90.
 */
const qr_determine = (
  <>
    <Circle cx="60" cy="58" fill="#EAF8EE" r="50" />
    <Rect fill="#fff" height="50" rx="5" stroke={grey} strokeWidth="2" width="76" x="14" y="30" />
    <Path d="M42 80h20l3 12H39z" fill={grey} />
    <Path d="M32 93h40" stroke={grey} strokeLinecap="round" strokeWidth="4" />
    <Path d="M34 44h12v12H34zM56 44h12v12H56zM34 62h12v8H34zM56 62h4v8h-4zM65 62h3v8h-3z" fill="#CDEFD6" />
    <Rect fill="#fff" height="52" rx="6" stroke={green} strokeWidth="3" width="30" x="76" y="50" />
    <Path
      d="M84.5 76l4.5 4.5 8.500-9"
      fill="none"
      stroke={green}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth="4"
    />
  </>
);

// The constant's name is the picture's name, so renaming one renames the other.
addPictures({ qr_determine });
