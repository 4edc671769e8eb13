/*
 * Draws the two pictures of the face notices and registers them by name when the module is
 * imported. The done picture is the same face with a green tick laid over it.
 */
import { addPictures } from '@/ui/media/picture';
import { Circle, Ellipse, Path } from '@/ui/media/svg';

/**
 * Four separate corners of a square from 30 to 90 across and 28 to 88 down, centred on the circle
 * at 60, 58.
 */
const corners =
  'M30 44v-8a8 8 0 0 1 8-8h8M74 28h8a8 8 0 0 1 8 8v8M90 72v8a8 8 0 0 1-8 8h-8M46 88h-8a8 8 0 0 1-8-8v-8';
const stroke = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const face = (
  <>
    <Circle cx="60" cy="58" fill="#EAF8EE" r="50" />
    <Ellipse cx="60" cy="114" fill="#EEF1F5" rx="32" ry="3" />
    <Ellipse cx="60" cy="57" fill="#fff" rx="17" ry="21" stroke="#DCE1E8" strokeWidth="2" />
    <Circle cx="53" cy="54" fill="#3a3f49" r="2" />
    <Circle cx="67" cy="54" fill="#3a3f49" r="2" />
    <Path d="M53 66q7 5 14 0" {...stroke} stroke="#3a3f49" strokeWidth="2" />
    <Path d={corners} {...stroke} stroke="#14BE4B" strokeWidth="4" />
  </>
);

addPictures({
  face_frame: face,
  face_done: (
    <>
      {face}
      <Circle cx="86" cy="84" fill="#14BE4B" r="14" stroke="#fff" strokeWidth="3" />
      <Path d="m80 84 4.500 4.500 8-9" {...stroke} stroke="#fff" strokeWidth="3.500" />
    </>
  ),
});
