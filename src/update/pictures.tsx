/*
 * Draws a rocket from vector shapes and registers it as upload_rocket when the module loads;
 * nothing is exported, so it is imported for that effect.
 */
import { addPictures } from '@/ui/media/picture';
import { Circle, Path } from '@/ui/media/svg';

/**
 * Later shapes cover earlier ones, so the white body hides the inner edges of flame and fins.
 */
const upload_rocket = (
  <>
    <Circle cx="60" cy="60" fill="#fff" opacity="0.14" r="56" />
    <Circle cx="60" cy="60" fill="#fff" opacity="0.14" r="40" />
    <Path d="M53 84h14l-2 11q-5 9-5 9t-5-9z" fill="#FFB84D" />
    <Path d="M46 58L34 72v14l14-7zM74 58l12 14v14l-14-7z" fill="#BFEFCD" />
    <Path d="M60 16c12 10 18 25 18 40 0 10-3 20-7 28H49c-4-8-7-18-7-28 0-15 6-30 18-40z" fill="#fff" />
    <Circle cx="60" cy="50" fill="#14BE4B" r="9" />
    <Circle cx="60" cy="50" fill="#CDEFD6" r="5" />
    <Path
      d="M16 40v10M11 45h10M100 30v8M96 34h8M102 92v6"
      opacity="0.8"
      stroke="#fff"
      strokeLinecap="round"
      strokeWidth="2.5"
    />
  </>
);

addPictures({ upload_rocket });
