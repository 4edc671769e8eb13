/*
 * Draws the sketches for the help articles and registers them by name as soon as the module is
 * imported, which is why it exports nothing. Both kinds share one background: `rows` shows a list
 * with something at the end of each row, `map` a plan with an area and a dot.
 */
import type { ReactNode } from 'react';
import { addPictures } from '@/ui/media/picture';
import { Circle, G, Path, Rect } from '@/ui/media/svg';

const green = '#14BE4B';
const grey = '#D5DCD7';
/**
 * Spread before a shape's own props, so `clock` can still set a thinner stroke.
 */
const line = { strokeLinecap: 'round', strokeLinejoin: 'round', strokeWidth: 3 } as const;

/** Sketches of screens without words, so that they serve every language. */
const sketch = (content: ReactNode) => (
  <>
    <Rect fill="#EFF3F0" height="120" rx="10" width="120" />
    {content}
  </>
);

/**
 * The shift lets `end` use the row's own coordinates, where 13 is the middle of its height.
 */
const row = (y: number, end: ReactNode) => (
  <G transform={`translate(10 ${y})`}>
    <Rect fill="#fff" height="26" rx="6" width="100" />
    <Path d="M9 9h38M9 17h24" stroke={grey} {...line} />
    {end}
  </G>
);

/**
 * The track runs from 70 to 92, and the knob sits 6 from either end: at 86 or 76.
 */
const toggle = (isOn: boolean) => (
  <>
    <Rect fill={isOn ? green : grey} height="12" rx="6" width="22" x="70" y="7" />
    <Circle cx={isOn ? 86 : 76} cy="13" fill="#fff" r="4.500" />
  </>
);
const plus = <Path d="M76 13h12M82 7v12" stroke={green} {...line} />;
const clock = (
  <Path d="M74 13a8 8 0 1 0 16 0a8 8 0 1 0-16 0M82 9v4l3 2" stroke={green} {...line} strokeWidth="2" />
);
const tick = <Path d="M75 13l5 5 9-10" stroke={green} {...line} />;

/**
 * Rows are 26 high and start 33 apart, which leaves gaps of 7.
 */
const rows = (first: ReactNode, second: ReactNode, third: ReactNode) =>
  sketch(
    <>
      {row(14, first)}
      {row(47, second)}
      {row(80, third)}
    </>,
  );

const map = (x: number, y: number) =>
  sketch(
    <>
      <Path d="M4 84h112M30 4v112M4 30h112" stroke="#fff" strokeWidth="6" />
      <Circle cx="66" cy="60" fill={green} fillOpacity="0.18" r="30" stroke={green} />
      <Circle cx={x} cy={y} fill="#1F5FBF" r="5" stroke="#fff" strokeWidth="2" />
    </>,
  );

// The names must match `picture` in `articles`. The first dot, at 70/56, lies inside the circle of
// radius 30 around 66/60; the second, at 18/100, lies outside.
addPictures({
  homecardconfig: rows(toggle(true), toggle(false), toggle(true)),
  remind_icon1: rows(toggle(true), plus, toggle(false)),
  remind_icon2: rows(toggle(true), clock, plus),
  approvalcard: rows(tick, tick, null),
  address_icon1: map(70, 56),
  address_icon2: map(18, 100),
});
