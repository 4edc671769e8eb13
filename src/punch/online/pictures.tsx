/*
 * Adds the drawing `punch_empty` to the shared pictures as a side effect of being imported, so a
 * page that names it must import this module.
 */
import { addPictures } from '@/ui/media/picture';
import { Circle, Ellipse, Path, Rect } from '@/ui/media/svg';

/**
 * An attribute written after the spread wins, as `strokeWidth="2"` does on the sheet.
 */
const line = { stroke: '#DCE1E8', strokeLinecap: 'round', strokeLinejoin: 'round', strokeWidth: 3 } as const;

addPictures({
  punch_empty: (
    <>
      <Circle cx="60" cy="56" fill="#EAF8EE" r="46" />
      <Ellipse cx="60" cy="106" fill="#EEF1F5" rx="34" ry="4" />
      <Rect fill="#fff" height="72" rx="10" width="42" x="39" y="24" {...line} strokeWidth="2" />
      <Path d="M55 32h10M54 88h12" {...line} />
      <Circle cx="60" cy="59" fill="#CDEFD6" r="15" />
      <Path d="M60 50v9l6 4" fill="none" {...line} stroke="#14BE4B" strokeWidth="3.5" />
      <Path d="M22 38v8M18 42h8M98 30v6M95 33h6" {...line} stroke="#74D486" strokeWidth="2.5" />
    </>
  ),
});
