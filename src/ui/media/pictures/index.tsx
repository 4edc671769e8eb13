/*
 * Builds drawings as constant SVG elements on the 120 x 120 grid that Picture sets up, and enters
 * them into its table by name when the module is first imported; before that, Picture finds no
 * entry and leaves its box empty. Later siblings paint over earlier ones, so their order is the
 * stacking order. Shared line styles are spread into the shapes, and an attribute written after
 * the spread replaces the one from it. No element here has state or an id, so one drawing can
 * stand in several places at once.
 */
import { addPictures } from '../picture';
import { Circle, Ellipse, Path, Rect } from '../svg';

/** Pictures that several screens show. Import this file where one of them is used. */

const green = '#14BE4B';
const light = '#74D486';
const pale = '#CDEFD6';
const tint = '#DFF4E5';
const grey = '#DCE1E8';
const orange = '#FF9F43';

const line = { stroke: grey, strokeLinecap: 'round', strokeLinejoin: 'round', strokeWidth: 3 } as const;
/**
 * Keeps the round ends and joins of the grey line, in white for signs on a coloured disc.
 */
const strong = { ...line, stroke: '#fff', strokeWidth: 4 } as const;

/**
 * The disc ends at y 56 + 46 = 102, just where the flat ellipse begins (106 - 4), so the houses of
 * the company picture have their feet at 102.
 */
const ground = (
  <>
    <Circle cx="60" cy="56" fill={tint} r="46" />
    <Ellipse cx="60" cy="106" fill="#EEF1F5" rx="34" ry="4" />
  </>
);

/**
 * The sign is a path in the coordinates of the whole picture, not of the badge, so it has to be
 * laid around 88, 82. The white disc leaves a rim of 17 - 13 = 4 that parts the badge from what is
 * below it.
 */
const badge = (color: string, sign: string) => (
  <>
    <Circle cx="88" cy="82" fill="#fff" r="17" />
    <Circle cx="88" cy="82" fill={color} r="13" />
    <Path d={sign} {...strong} strokeWidth="3.5" />
  </>
);
/**
 * Spans 83.5 to 92.5 across and 77.5 to 86.5 down, so its middle is the badge's centre.
 */
const cross = 'M83.5 77.5l9 9M92.5 77.500l-9 9';
const tick = 'M82 82.500l4.5 4.5 8-9';

const empty = (
  <>
    {ground}
    <Rect fill={pale} height="58" rx="8" transform="rotate(-9 56 58)" width="46" x="32" y="30" />
    <Rect fill="#fff" height="64" rx="8" width="50" x="38" y="28" {...line} strokeWidth="2" />
    <Circle cx="51" cy="43" fill={light} r="5" />
    <Path d="M61 43h16M48 57h29M48 67h29M48 77h17" {...line} />
    <Path d="M20 34v8M16 38h8M100 26v6M97 29h6" {...line} stroke={light} strokeWidth="2.5" />
  </>
);

const network_error = (
  <>
    {ground}
    <Path
      d="M40 82a17 17 0 0 1-2-33.900A24 24 0 0 1 84 44a19.5 19.5 0 0 1 1 38z"
      fill="#fff"
      stroke={grey}
      strokeWidth="2"
    />
    <Path d="M46 58a20 20 0 0 1 28 0M52 65a11.5 11.5 0 0 1 16 0" {...line} stroke={light} strokeWidth="4" />
    <Circle cx="60" cy="72" fill={green} r="3" />
    {badge(orange, cross)}
  </>
);

const company = (
  <>
    {ground}
    <Rect fill={pale} height="44" rx="4" width="26" x="68" y="58" />
    <Path d="M76 68h10M76 77h10M76 86h10" stroke="#fff" strokeLinecap="round" strokeWidth="4" />
    <Rect fill="#fff" height="74" rx="6" width="44" x="30" y="28" {...line} strokeWidth="2" />
    <Path
      d="M40 41h6M58 41h6M40 53h6M58 53h6M40 65h6M58 65h6"
      stroke={light}
      strokeLinecap="round"
      strokeWidth="6"
    />
    <Path d="M45 102V86a4 4 0 0 1 4-4h6a4 4 0 0 1 4 4v16z" fill={green} />
    <Path d="M22 102V90" {...line} />
    <Circle cx="22" cy="84" fill={light} r="9" />
  </>
);

const success = (
  <>
    {ground}
    <Circle cx="60" cy="56" fill={pale} r="34" />
    <Circle cx="60" cy="56" fill={green} r="26" />
    <Path d="M48.5 56.500l8 8 15.5-16.5" {...strong} strokeWidth="5.5" />
    <Path d="M18 30l5 3M102 30l-5 3M14 66h6M100 66h6" {...line} stroke={light} />
    <Circle cx="30" cy="17" fill={orange} r="2.5" />
    <Circle cx="92" cy="14" fill={light} r="3" />
  </>
);

const location = (
  <>
    {ground}
    <Path d="M26 66l22-8 24 8 22-8v32l-22 8-24-8-22 8z" fill="#fff" {...line} strokeWidth="2" />
    <Path d="M48 58v32M72 66v32" {...line} strokeWidth="2" />
    <Path d="M34 82c8-6 16 2 26-2s12-6 26-6" {...line} stroke={pale} strokeWidth="4" />
    <Path d="M60 78C50 66 43 58 43 47a17 17 0 0 1 34 0c0 11-7 19-17 31z" fill={green} />
    <Circle cx="60" cy="47" fill="#fff" r="7" />
  </>
);

const welcome = (
  <>
    {ground}
    <Rect fill="#fff" height="78" rx="10" width="44" x="38" y="22" {...line} strokeWidth="2" />
    <Path d="M56 28h8" {...line} strokeWidth="2.5" />
    <Circle cx="60" cy="53" fill={tint} r="15" />
    <Path d="M60 45v8l5 4" {...line} stroke={green} strokeWidth="3.5" />
    <Rect fill={green} height="11" rx="5.5" width="28" x="46" y="79" />
    <Rect fill="#fff" height="20" rx="10" width="34" x="76" y="34" {...line} strokeWidth="2" />
    <Path d="M86 44l4.5 4.5 9-9" {...line} stroke={green} strokeWidth="3.5" />
    <Path d="M18 62v8M14 66h8M26 28v6M23 31h6" {...line} stroke={light} strokeWidth="2.5" />
  </>
);

const popup = (
  <>
    <Circle cx="60" cy="60" fill={tint} r="54" />
    <Path
      d="M36 78c6-6 7-12 7-23a17 17 0 0 1 34 0c0 11 1 17 7 23a2 2 0 0 1-1.5 3.500h-45A2 2 0 0 1 36 78z"
      fill={green}
    />
    <Path d="M53 88a7.5 7.5 0 0 0 14 0" {...line} stroke={green} strokeWidth="4.5" />
    <Circle cx="78" cy="41" fill="#fff" r="10" />
    <Circle cx="78" cy="41" fill={orange} r="7" />
  </>
);

/**
 * Only three corners get a square; the badge takes the place of the fourth.
 */
const qrcode_failure = (
  <>
    <Rect fill={tint} height="92" rx="18" width="92" x="14" y="14" />
    <Path d="M32 32h18v18H32zM70 32h18v18H70zM32 70h18v18H32z" {...line} stroke={green} strokeWidth="5" />
    <Path d="M60 34v12M34 60h12M60 60h10M60 74v14" {...line} stroke={light} strokeWidth="5" />
    {badge('#FD4E48', cross)}
  </>
);

/**
 * The shoulders close with an arc of radius 60, like the disc behind them, and so follow its lower
 * edge instead of sticking out.
 */
const default_avatar = (
  <>
    <Circle cx="60" cy="60" fill="#E4E8ED" r="60" />
    <Circle cx="60" cy="47" fill="#fff" r="20" />
    <Path d="M22 106a38 34 0 0 1 76 0 60 60 0 0 1-76 0z" fill="#fff" />
  </>
);

const done = (
  <>
    {ground}
    <Rect fill="#fff" height="64" rx="8" width="50" x="36" y="28" {...line} strokeWidth="2" />
    <Path d="M47 44h28M47 56h28M47 68h16" {...line} />
    {badge(green, tick)}
  </>
);

// The test of the names loads a file only if this call begins a line, so it must not be indented.
// A name already in the table would be replaced.
addPictures({
  empty,
  nodata: empty,
  network_error,
  company,
  success,
  location,
  welcome,
  popup,
  qrcode_failure,
  default_avatar,
  done,
});
