// How the small folk walk below the deck's cards, from those who skip under cheap ones to those who nearly break down under
// expensive ones. The middle of a face is at 0, 0, the road is at y 116, and the hands are at y -76.
import {flat, INK, ribbon} from '../art/card_scenes/kit.mjs';
import {circle, stroke, xy} from '../lib/draw.mjs';

/**
 * mood   of the face, see MOODS
 * gaze   where they look, from -1 to 1
 * turn   how far they lean
 * low    how far they go down on their knees
 * feet   of the left and right leg: place, and height above the road
 */
export const POSES = [
  {mood: 'laugh', gaze: [0.6, -0.4], turn: 0.1, low: -15, feet: xy([-34, 20, 16, 2])},
  {mood: 'glad', gaze: [0.8, 0], turn: -0.13, low: -13, feet: xy([-10, 0, 40, 32])},
  {mood: 'song', gaze: [0, 0], turn: -0.08, low: -12, feet: xy([-18, 0, 30, 18])},
  {mood: 'glad', gaze: [-0.7, 0.1], turn: 0.06, low: -12, feet: xy([-26, 12, 20, 0])},
  {mood: 'oh', gaze: [0, -1], turn: -0.05, low: -10, feet: xy([-14, 0, 20, 8])},
  {mood: 'fright', gaze: [0.5, 0.9], turn: 0.3, low: 2, feet: xy([-48, 30, 2, 0])},
  {mood: 'stern', gaze: [0.8, 0.2], turn: 0.1, low: -8, feet: xy([-30, 8, 24, 0])},
  {mood: 'puff', gaze: [-0.5, -0.6], turn: -0.15, low: 0, feet: xy([-10, 0, 34, 4])},
  {mood: 'strain', gaze: [0, 0], turn: 0.1, low: 8, feet: xy([-36, 0, 28, 0])},
  {mood: 'done', gaze: [0, -0.6], turn: -0.04, low: 16, feet: xy([-38, 0, 38, 0])},
];

const SMILE = 'M-12 11C-5 14 5 14 12 11C10 26 -10 26 -12 11Z';
const GRIT = 'M-14 11C-5 8 5 8 14 11V20C5 23 -5 23 -14 20Z';
/** Mouths, and eyes that aren't simply open. tired: drops of sweat */
const MOODS = {
  laugh: {mouth: SMILE, eyes: 'happy'},
  glad: {mouth: SMILE},
  oh: {mouth: circle(0, 18, 6, 7)},
  song: {mouth: circle(5, 16, 4, 4.4), eyes: 'happy'},
  fright: {mouth: circle(0, 19, 9, 8), size: 1.3},
  stern: {mouth: stroke(xy([-9, 16, 9, 14]), 3.4), brows: 0.34},
  puff: {mouth: circle(0, 16, 3.6), size: 1.15, cheeks: 1.6, isTired: true, brows: -0.2},
  strain: {mouth: GRIT, eyes: 'tight', cheeks: 1.4, isTired: true, isGritting: true},
  done: {mouth: 'M-10 12C-4 9 4 9 10 12C9 20 -9 20 -10 12Z', tongue: true, cheeks: 1.3, isTired: true, brows: -0.4},
};
const EYES = {
  happy: (s, x) => ribbon(xy([x - 8, 3, x, -6, x + 8, 3]), 3, 4, 3),
  tight: (s, x) => ribbon(xy([x + s * 7, -7, x - s * 5, 0, x + s * 7, 6]), 3, 4, 3),
};
const DROP = 'M0 -11C6 -2 7 6 0 7C-7 6 -6 -2 0 -11Z';
export function face(own, {mood, gaze}, {ink = INK, mouth = '#7a1f34', apart = 12} = {}) {
  const {mouth: shape, eyes, size = 1, brows, cheeks = 1, isTired, isGritting, tongue} = MOODS[mood];
  const [dx, dy] = gaze.map((by) => by * 4);
  own(circle(-21, 11, 7 * cheeks, 5 * cheeks) + circle(21, 11, 7 * cheeks, 5 * cheeks), '#f0404e', {
    alpha: 0.25 + 0.2 * cheeks,
    ...flat,
  });
  for (const s of [-1, 1]) {
    if (eyes) own(EYES[eyes](s, s * apart), ink, flat);
    else {
      own(circle(s * apart, -1, 9 * size, 10.5 * size), '#fffdf6', flat);
      own(circle(s * apart + dx, dy - 1, 5.4, 6.6), ink, flat);
      own(circle(s * apart + dx - 1.6, dy - 3.6, 2), '#ffffff', flat);
    }
    if (brows) own(stroke(xy([s * 4, -13 + brows * 10, s * 21, -13 - brows * 10]), 4), ink, flat);
  }
  own(shape, isGritting ? '#fffdf6' : mouth, flat);
  if (isGritting) own(stroke(xy([-14, 15.5, 14, 15.5]), 1.8) + [-7, 0, 7].map((x) => stroke(xy([x, 10, x, 21]), 1.8)).join(''), mouth, flat); // prettier-ignore
  if (tongue) own('M-4 16H6C7 27 4 31 1 31C-3 31 -5 26 -4 16Z', '#ff7c84', flat);
  if (isTired) for (const at of xy([40, -16, -41, 0])) own(DROP, '#bff0ff', {at, shadow: 2});
}

/** Legs with shoes. `own` has its middle in the face. */
export function legs(own, {low, feet}, [cloth, shoe], wide = 17) {
  const road = 116 - low;
  feet.forEach(([x, lift], i) => {
    const s = i ? 1 : -1;
    const [hip, foot] = [s * 13, road - lift];
    const knee = [(hip + x) / 2 + s * Math.max(0, low + 12) * 0.5, (76 + foot) / 2 - 4];
    own(ribbon([[hip, 76], knee, [x, foot - 9]], wide, wide, wide - 2), cloth, {shadow: 4});
    const tilt = lift > 15 ? s * -0.5 : 0;
    own('M-12 1C-13 -12 8 -15 14 -8C17 -6 17 -2 16 1Z', shoe, {at: [x, foot], turn: tilt, shadow: 3});
  });
}
/** The height of the raised hands. */
export const reach = ({low}) => -76 - low;
export function arms(own, look, sleeve, skin, wide = 17) {
  const hand = reach(look);
  for (const s of [-1, 1]) {
    own(ribbon(xy([s * 22, 46, s * 43, 18, s * 36, hand + 5]), wide, wide - 2, wide - 4), sleeve, {shadow: 5});
    own(circle(s * 36, hand, 10), skin, {shadow: 4});
  }
}
