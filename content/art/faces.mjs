// The parts of faces: shape, nose, eyes, brows and mouth.
import {blend, circle, color, hex, stroke, xy} from '../lib/draw.mjs';

import {moved, within} from './paper.mjs';

export const INK = '#24142c';
export const LINE = '#741c35'; // of a mouth
export const TEETH = '#fff6e4';

/** The colour that shades a skin. */
export const shadeOf = (skin) => hex(color(skin).map((part, i) => part * [0.58, 0.14, 0.16, 1][i]));

/** Shapes from the brow to the chin. */
export const JAWS = {
  oval: 'M-42 -28C-44 -78 44 -78 42 -28C43 6 24 34 0 41C-24 34 -43 6 -42 -28Z',
  heart: 'M-43 -28C-45 -78 45 -78 43 -28C43 2 28 40 0 40C-28 40 -43 2 -43 -28Z',
  square: 'M-42 -28C-44 -78 44 -78 42 -28C44 6 39 22 22 35C13 41 -13 41 -22 35C-39 22 -44 6 -42 -28Z',
  long: 'M-39 -30C-41 -80 41 -80 39 -30C41 10 26 41 0 47C-26 41 -41 10 -39 -30Z',
  broad: 'M-47 -28C-49 -80 49 -80 47 -28C49 8 34 37 0 41C-34 37 -49 8 -47 -28Z',
  round: 'M-46 -26C-46 -78 46 -78 46 -26C48 15 27 37 0 37C-27 37 -48 15 -46 -26Z',
  sharp: 'M-40 -30C-43 -78 43 -78 40 -30L38 0C31 20 13 37 0 46C-13 37 -31 20 -38 0Z',
  jowls: 'M-40 -30C-42 -78 42 -78 40 -30C45 -8 55 16 42 32C24 45 -24 45 -42 32C-55 16 -45 -8 -40 -30Z',
  narrow: 'M-35 -32C-37 -80 37 -80 35 -32C36 10 22 46 0 53C-22 46 -36 10 -35 -32Z',
  chin: 'M-41 -28C-43 -78 43 -78 41 -28C42 2 37 18 27 30C22 52 -22 52 -27 30C-37 18 -42 2 -41 -28Z',
};
/** Hair around the mouth. */
const MOUSTACHE = 'M0 12C-10 6 -30 8 -42 26C-30 26 -16 26 -7 19L0 17L7 19C16 26 30 26 42 26C30 8 10 6 0 12Z';
export const BEARDS = {
  full: 'M-42 -14C-42 30 -22 66 2 74C26 64 44 28 42 -14C36 8 28 15 15 15C6 9 -6 9 -13 15C-27 15 -36 8 -42 -14Z',
  goatee: `M-18 30C-10 26 10 26 18 30C21 48 11 68 0 76C-11 68 -21 48 -18 30Z${MOUSTACHE}`,
  long: 'M-42 -14C-46 30 -36 76 -20 108C-10 130 10 130 20 106C36 74 46 28 42 -14C36 8 28 15 15 15C6 9 -6 9 -13 15C-27 15 -36 8 -42 -14Z',
  moustache: MOUSTACHE,
  forked:
    'M-42 -14C-48 30 -40 64 -28 96C-14 80 -6 66 0 56C6 66 14 80 28 96C40 64 48 30 42 -14C36 8 28 15 15 15C6 9 -6 9 -13 15C-27 15 -36 8 -42 -14Z',
  whiskers: `M-43 -24C-56 8 -52 40 -20 44C-27 28 -31 14 -33 0ZM43 -24C56 8 52 40 20 44C27 28 31 14 33 0Z${MOUSTACHE}`,
};
/** Noses that point to the left. Each is a plane of shade: one side of the bridge, and what lies below the tip. */
export const NOSES = {
  small: 'M-1 -3C-2 2 -7 4 -6.4 7.4C-5 10 3 10 5.6 7.4C1 7.4 -1 4 -1 -3Z',
  straight: 'M0 -19C-1 -7 -7 2 -6.6 6.4C-5 10 3 10 6 7.4C1.6 5 -0.4 -4 0 -19Z',
  broad:
    'M-11 4C-10.6 -1 -7.4 -1 -6.6 2C-5 6.4 5 6.4 6.6 2C7.4 -1 10.6 -1 11 4C11 10 6 8.4 0 10.4C-6 8.4 -11 10 -11 4Z',
  sharp: 'M1.6 -18L-8 7L5 10L-1 4.6Z',
  bulb: 'M-9.4 2C-10.4 13 10.4 13 9.4 2C7 8 -7 8 -9.4 2Z',
  hook: 'M1 -20C-6 -15 -10.4 -2 -8.4 11C-5 13 1 10.6 5 7C-1 7.4 -4 4 -2.6 -4C-2 -10 -1 -15 1 -20Z',
  button: 'M-6.4 4C-6.4 11 6.4 11 6.6 4C4 7.4 -4 7.4 -6.4 4Z',
};
/** Lays a nose on a face. place: as in `cut` */
export const layNose = (cut, nose, skin, place) => cut(nose, shadeOf(skin), {...place, shadow: 0, alpha: 0.34});
/** Marks on a face: shape, and a colour. Without one, the figure's accent is used. */
export const MARKS = {
  scar: [stroke(xy([-29, -40, -24, -22]), 2.6) + stroke(xy([-22, 6, -18, 17]), 2.6), '#a4443c'],
  stripes: [
    [-1, 1].map((s) => [0, 8].map((y) => stroke(xy([s * 40, 2 + y, s * 24, 7 + y]), 3.6)).join('')).join(''),
    '#f0a83a',
  ],
  tear: ['M22 9C27 16 27 21 22 22C17 21 17 16 22 9Z', '#58b89a'],
  shadow: ['M-64 -10C-40 -2 -26 8 -19 21C-32 17 -44 16 -64 18ZM64 -10C40 -2 26 8 19 21C32 17 44 16 64 18Z', '#6a2c64'], // hollow cheeks
  lines: [
    [-1, 1]
      .map(
        (s) =>
          stroke(xy([s * 33, 4, s * 24, 8, s * 14, 6]), 1.8) +
          stroke(xy([s * 15, 11, s * 21, 19, s * 20, 28]), 2) +
          stroke(xy([s * 33, -2, s * 38, -5]), 1.8),
      )
      .join('') + stroke(xy([-19, -38, 0, -41, 19, -38]), 1.8),
    '#7a3a34',
  ],
  freckles: [
    xy([-30, 7, -24, 11, -19, 6, -26, 4, 30, 7, 24, 11, 19, 6, 26, 4])
      .map(([x, y]) => circle(x, y, 1.7))
      .join(''),
    '#a2502c',
  ],
};
const WHITE = 'M-16 3C-13 -9 -2 -14 8 -11C15 -9 18 -3 18 2C12 9 -7 10 -16 3Z';
const LID =
  'M-18 5C-15 -9 -4 -16.6 7 -14.6C15 -12.6 19.4 -6 19.4 2C19 3.6 17 3.6 16.4 2C13 -5 8 -8.5 1 -8.5C-7 -8.5 -13 -3 -18 5Z';
/** Eyes whose outer corner is on the right. size: of the pupil; way: where it looks, whatever the pose says */
export const EYES = {
  open: {white: WHITE, lid: LID},
  wide: {
    white: 'M-15 -1C-13 -18 14 -20 18 -3C18 13 -13 15 -15 -1Z',
    lid: 'M-18 -2C-15 -25 16 -27 20.5 -4C20 -1 18 -1 17 -4C11 -18 -9 -17 -18 -2Z',
    size: 0.86,
  },
  aside: {
    white: 'M-16 2C-10 -4 10 -6 18 0C14 11 -9 12 -16 2Z',
    lid: 'M-19 4C-15 -10 14 -15 22 0C21 4 19 4 17 2C8 -3 -8 -2 -19 4Z',
    way: [0.9, 0.4],
  },
  sad: {
    white: 'M-16 -3C-8 -11 12 -7 18 4C11 11 -9 11 -16 -3Z',
    lid: 'M-19 -5C-9 -17 15 -14 22 6C21 9 18 8 17 6C8 -4 -6 -7 -19 -5Z',
  },
  low: {
    white: 'M-16 3C-8 0 10 -1 18 2C12 11 -8 12 -16 3Z',
    lid: 'M-19 4C-13 -7 14 -10 22 1C21 5 19 5 17 3.6C8 1.4 -8 1.4 -19 4Z',
  },
  shut: {lid: 'M-18 -3C-10 6 11 7 20 -4C23 -5 24 -2 22 0C12 13 -12 12 -18 -3Z'},
  glad: {
    // the cheek covers the lower part
    white: 'M-16 6C-13 -13 13 -15 18 5C8 2 -6 2 -16 6Z',
    lid: 'M-18 7C-15 -20 16 -22 20.5 4C20 7 18 7 16.5 4C10 -11 -9 -11 -18 7Z',
  },
  smile: {lid: 'M-18 5C-12 -13 14 -14 21 4C21 8 18 8 16 5C9 -5 -8 -4 -18 5Z'},
  hurt: {lid: 'M18 -12C21 -13 22 -9 20 -8L3 0L20 9C22 11 20 14 17 13L-11 2C-13 1 -13 -1 -11 -2Z'},
};
/** Draws one of EYES. look: how far the pupil is from the middle */
export function layEye(picture, place, {white, lid, size = 1}, iris, look) {
  if (white) {
    const [x, y] = look;
    const sheet = picture.cover(white, place);
    picture.paint(sheet, '#fff6e4');
    const inside = (shape, tone) => picture.paint(within(picture.cover(shape, place), sheet), tone);
    inside(moved(lid, 0, 3.4), '#cdbccb');
    inside(circle(x + 1, y - 2.4, 8.4 * size, 9.8 * size), blend(iris, '#140c24', 0.8));
    inside(circle(x + 1 - 3 * Math.sign(place.sx), y - 4, 2.7), '#ffffff');
  }
  picture.fill(lid, INK, {place});
}
/** Rogues and warriors have a beard, or eyes and brows that slant towards the nose. All others are gentle. */
export const isGentle = ({beard, eyes = [1, 1, 0], brow = [1, 0, 0]}) => !beard && eyes[2] + brow[2] < 0.1;
/** Brows. Their outer end is on the right. */
export const BROW = 'M-14 1C-14 -4.5 -6 -7 1 -6C8 -5 13 -1 16 4.6C8 0.4 0 -0.6 -10 2.2C-12 2.8 -14 2.6 -14 1Z';
export const GENTLE_BROW = 'M-14 3C-11 -3.6 -4 -7 3 -6.2C9 -5.4 13.6 -1 16.6 5C11 1 6 -1.4 0.6 -1.8C-5 -2 -9 0 -14 3Z';
export const browOf = (looks) => (isGentle(looks) ? GENTLE_BROW : BROW);
// height and angle; the second pair is for the other brow
export const BROWS = {level: [0, 0], up: [-6, -0.1], angry: [5, 0.4], sad: [-4, -0.42], doubt: [4, 0.2, -9, -0.16]};
const TONGUE_TONE = '#e0665e';
const TONGUE = 'M-7.4 5.6C-3 2.6 4 2.6 8 5C5 9 -4.6 9.4 -7.4 5.6Z';
export const MOUTHS = {
  calm: [['M-13 -3.6C-6 2 6 2 13 -3.6C15 -4.6 16 -2 14 -0.4C7 6 -7 6 -14 -0.4C-16 -2 -15 -4.6 -13 -3.6Z', LINE]],
  smile: [
    [
      'M-14 -5.8C-8 2.6 8 2.6 14 -5.8C15.2 -7 16.6 -6 15.8 -4.4C9 6.6 -9 6.6 -15.8 -4.4C-16.6 -6 -15.2 -7 -14 -5.8Z',
      LINE,
    ],
  ],
  laugh: [
    ['M-15 -7C-6 -4 6 -4 16 -8C15 14 -12 15 -15 -7Z', LINE],
    ['M-13 -5.4C-6 -3 6 -3 14 -6.4L12 -1C5 1 -6 1 -11 -1Z', TEETH],
    [TONGUE, TONGUE_TONE],
  ],
  hurt: [['M-13 6C-9 -5 -4 1 0 -3C4 -7 9 -4 13 4C8 2 5 1 2 4C-2 8 -7 2 -13 6Z', LINE]],
  cry: [
    ['M-13 9C-12 -11 12 -11 13 9C6 5 -6 5 -13 9Z', LINE],
    ['M-8 -3C-4 -7 4 -7 8 -3L7 0C3 -2 -3 -2 -7 0Z', TEETH],
  ],
  oh: [[circle(0, 1, 6.4, 8.4), LINE]],
  frown: [['M-12 6C-7 -5 7 -6 13 4C13 7 11 7 9 5C4 0 -4 0 -12 6Z', LINE]],
  small: [['M-7 0C-2 -2 4 0 9 -3C11 -3 11 0 9 1C4 4 -3 4 -7 0Z', LINE]],
  grin: [
    ['M-17 -6C-8 -2 8 -2 18 -9C17 11 -11 13 -17 -6Z', LINE],
    ['M-14 -3.6C-6 -0.4 7 -0.6 15 -5.6C13 6 -9 8 -14 -3.6Z', TEETH],
  ],
  giggle: [
    ['M-10 -4C-4 -1 4 -1 10 -5C10 11 -9 11 -10 -4Z', LINE],
    ['M-5 4.6C-2 2 3 2 6 4C4 7.4 -3 7.6 -5 4.6Z', TONGUE_TONE],
  ],
  merry: [
    ['M-17 -7C-7 -3 7 -4 17 -9C17 13 -12 15 -17 -7Z', LINE],
    ['M-14 -5.4C-6 -2 6 -3 14.6 -7L13 -1.4C6 1.4 -6 1.6 -11.6 -0.4Z', TEETH],
    [TONGUE, TONGUE_TONE],
  ],
  firm: [['M-14 -3C-6 2 6 2 15 -5C17 -6 18 -3 16 -1C8 6 -8 7 -14 -3Z', LINE]],
  level: [['M-13 -1C-5 0 5 0 13 -2C15 -2 15 2 13 2.4C5 4 -6 4 -13 -1Z', LINE]],
  fang: [
    ['M-13 0C-4 4 6 2 15 -7C17 -8 18 -5 16 -2C9 8 -5 9 -13 0Z', LINE],
    ['M5 3L12 -1L10 10Z', TEETH],
  ],
  wry: [
    ['M-14 -3C-6 1 7 2 17 -8C18 8 -8 12 -14 -3Z', LINE],
    ['M-10 -0.6C-4 2.6 8 2.4 14 -3.6C12 5 -5 7 -10 -0.6Z', TEETH],
  ],
  pout: [['M-8 3C-5 -4 5 -5 9 1C10 4 8 5 6 4C2 1 -3 1 -8 3Z', LINE]],
  smirk: [['M-12 1C-3 4 7 1 14 -8C16 -9 18 -6 16 -3C9 7 -4 9 -12 1Z', LINE]],
};
// what gentle people show instead of crooked smiles
const EVEN = {smirk: 'smile', firm: 'calm', wry: 'merry'};
/** The shapes of somebody's mouth. */
export function lipsOf(looks, mouth) {
  const name = mouth === 'calm' ? (looks.rests ?? mouth) : mouth;
  return MOUTHS[(isGentle(looks) && EVEN[name]) || name];
}
/** Expressions of a leader: eyes (both alike, or one for each side), brows, mouth. */
export const FACES = {
  skin_01: ['open', 'level', 'calm'],
  skin_02: ['hurt', 'angry', 'hurt'],
  skin_03: ['smile', 'up', 'smile'],
  skin_04: ['wide', 'up', 'oh'],
  skin_05: ['sad', 'sad', 'frown'],
  skin_06: ['open', 'angry', 'small'],
  skin_07: ['glad', 'up', 'laugh'],
  skin_08: ['open smile', 'doubt', 'smile'],
  skin_09: ['aside', 'doubt', 'small'],
  skin_10: ['wide', 'sad', 'cry'],
};
