/*
 * Draws the login's illustrations as vector shapes and registers them by name when the module
 * loads. Screens then ask for a picture by that name, so they import this module for its effect
 * and take nothing from it. Within a picture, later shapes cover earlier ones, which makes the
 * order of the elements part of the drawing. All coordinates lie between 0 and 120, and size is
 * left to whoever shows the picture.
 */
import { addPictures } from '@/ui/media/picture';
import { Circle, Ellipse, G, Path, Rect } from '@/ui/media/svg';

const green = '#14BE4B';
const light = '#74D486';
const pale = '#CDEFD6';
const tint = '#EAF8EE';
/**
 * Outlines the white tower, which would otherwise hardly stand out from the pale circle behind it.
 */
const grey = '#DCE1E8';

/**
 * Round caps lengthen a stroke by half its width at both ends. A window drawn as `M45 51h5` at
 * width 5 therefore reaches from 42.5 to 52.5, and the next one, starting at 57.5, begins at 55: a
 * gap of 2.5.
 */
const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * Everything stands on the ground line at y 104: the tower is 30 + 74, the left block 62 + 42 and
 * the right one 70 + 34. A building that changes its height needs a new `y` to match. The green
 * roof band repeats the tower's corner radius of 5, so that no white shows at its corners.
 */
const company_top = (
  <>
    <Circle cx="60" cy="58" fill={tint} r="50" />
    <Circle cx="92" cy="24" fill="#FFE3B8" r="7" />
    <Path d="M19 48h11a4 4 0 0 0 0-8 6.5 6.5 0 0 0-12.5-1.5 4.8 4.8 0 0 0 1.5 9.5z" fill="#fff" />
    <Rect fill={pale} height="42" rx="3" width="24" x="16" y="62" />
    <Path d="M23 72h10M23 81h10M23 90h10" stroke="#fff" strokeWidth="4" {...round} />
    <Rect fill={pale} height="34" rx="3" width="24" x="82" y="70" />
    <Path d="M89 80h10M89 89h10" stroke="#fff" strokeWidth="4" {...round} />
    <Rect fill="#fff" height="74" rx="5" stroke={grey} strokeWidth="1.5" width="48" x="36" y="30" />
    <Path d="M36 42v-7a5 5 0 0 1 5-5h38a5 5 0 0 1 5 5v7z" fill={green} />
    <Path
      d="M45 51h5M57.5 51h5M70 51h5M45 61h5M57.5 61h5M70 61h5M45 71h5M70 71h5"
      stroke={light}
      strokeWidth="5"
      {...round}
    />
    <Path d="M52 104V84a4 4 0 0 1 4-4h8a4 4 0 0 1 4 4v20z" fill={green} />
    <Path d="M64 93v2" stroke="#fff" strokeWidth="2" {...round} />
    <Path d="M8 104h104" stroke={light} strokeWidth="2.5" {...round} />
    <Path d="M108 104v-7M12 104v-6" stroke={light} strokeWidth="2" {...round} />
    <Circle cx="108" cy="92" fill={light} r="6" />
    <Circle cx="12" cy="94" fill={light} r="5" />
  </>
);

/**
 * Spread before a shape's own props, so that those win: the phone sets `rx` to 8 after it, while
 * the calendar keeps 6.
 */
const card = { fill: '#fff', rx: 6 } as const;
const deep = '#0A7F37';
const shade = '#C4EBCF';

/** A phone that has just punched, and the ways of doing so around it. */
const page_1_1 = (
  <>
    <Ellipse cx="60" cy="107" fill={shade} rx="34" ry="4" />
    <Circle cx="60" cy="58" fill={shade} r="44" />
    <Rect height="78" width="42" x="39" y="24" {...card} rx={8} />
    <Rect fill={tint} height="60" rx="4" width="34" x="43" y="33" />
    <Circle cx="60" cy="58" fill={green} r="12" />
    <Path d="M54.5 58.5l4 4 7.5-8" stroke="#fff" strokeWidth="3" {...round} />
    <Path d="M51 80h18M55 86h10" stroke={green} strokeWidth="2.5" {...round} />
    <Path d="M56 28.5h8M57 97.5h6" stroke={green} strokeWidth="1.5" {...round} />
    <G>
      <Circle cx="21" cy="44" fill="#fff" r="12" />
      <Path d="M21 51c-4-4-6-6.5-6-9.5a6 6 0 0 1 12 0c0 3-2 5.5-6 9.5z" fill="#FF9F43" />
      <Circle cx="21" cy="41.5" fill="#fff" r="2" />
    </G>
    <G>
      <Circle cx="99" cy="36" fill="#fff" r="12" />
      <Path
        d="M92.5 34.5a9.5 9.5 0 0 1 13 0M95.5 38a5.2 5.2 0 0 1 7 0"
        stroke={green}
        strokeWidth="2.2"
        {...round}
      />
      <Circle cx="99" cy="41.5" fill={green} r="1.5" />
    </G>
    <G>
      <Circle cx="97" cy="80" fill="#fff" r="12" />
      <Path
        d="M91.5 74.5h4v4h-4zM98.5 74.5h4v4h-4zM91.5 81.5h4v4h-4zM99 82h1M102 85h.5M102 81.5h.5M99 85.5h.5"
        stroke={deep}
        strokeWidth="1.8"
        {...round}
      />
    </G>
  </>
);

/** A week's shifts with a request on top that has been approved. */
const page_2_1 = (
  <>
    <Ellipse cx="60" cy="107" fill={shade} rx="38" ry="4" />
    <Circle cx="60" cy="58" fill={shade} r="44" />
    <Rect height="66" width="66" x="20" y="26" {...card} />
    <Path d="M20 40v-8a6 6 0 0 1 6-6h54a6 6 0 0 1 6 6v8z" fill={green} />
    <Path d="M36 22v8M70 22v8" stroke="#fff" strokeWidth="3.5" {...round} />
    <Path
      d="M30 51h6M43 51h6M56 51h6M69 51h6M30 63h6M43 63h6M30 75h6M43 75h6"
      stroke={tint}
      strokeWidth="7"
      {...round}
    />
    <Path d="M43 63h6M56 51h6" stroke={green} strokeWidth="7" {...round} />
    <Rect fill="#fff" height="46" rx="6" stroke={shade} strokeWidth="1.5" width="44" x="60" y="56" />
    <Circle cx="71" cy="68" fill={tint} r="5.5" />
    <Path d="M81 66h15M81 71h9M67 81h29M67 87h17" stroke="#C4CCD4" strokeWidth="2.5" {...round} />
    <Circle cx="102" cy="98" fill="#fff" r="11" />
    <Circle cx="102" cy="98" fill={green} r="8.5" />
    <Path d="M98 98.5l3 3 5.5-6" stroke="#fff" strokeWidth="2.5" {...round} />
  </>
);

// The constants' names become the picture names. The guide asks for `page_1_1` and `page_2_1` as
// strings, so renaming a constant here means changing its `pages` list too.
addPictures({ company_top, page_1_1, page_2_1 });
