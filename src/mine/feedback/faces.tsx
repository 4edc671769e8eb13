/*
 * Registers five drawn faces when it is imported, so a page needs the import alone to show them by
 * name.
 */
import { addPictures } from '@/ui/media/picture';
import { Circle, Path } from '@/ui/media/svg';

const ink = '#6B4A12';

/** From a frown to a smile. */
const face = (bend: number) => (
  <>
    <Circle cx="60" cy="60" fill="#FFD45C" r="56" />
    <Circle cx="42" cy="48" fill={ink} r="6" />
    <Circle cx="78" cy="48" fill={ink} r="6" />
    <Path
      d={`M38 ${80 - bend * 3}q22 ${bend * 13} 44 0`}
      stroke={ink}
      strokeLinecap="round"
      strokeWidth="6"
    />
  </>
);

// A bend of -2 starts the mouth at 86 and pulls it up by 26.
addPictures({
  emoticon1: face(-2),
  emoticon2: face(-1),
  emoticon3: face(0),
  emoticon4: face(1),
  emoticon5: face(2),
});
