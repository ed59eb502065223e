// The faces of leaders, in battles and at home. They are turned a little to the left. The middle of such a face is at
// 0, 0, and it reaches from x -46 to 46 and from y -84 to 44.
import {blend, circle, ring, stroke, xy} from '../lib/draw.mjs';

import {AROUND_MOUTH, beardLocks, moustache} from './beards.mjs';
import {
  BROWS,
  browOf,
  EYES,
  INK,
  layNose,
  LINE,
  MOUTHS,
  NOSES,
  shadeOf,
  TEETH,
  TONGUE_TONE as TONGUE,
} from './faces.mjs';
import {GOLD} from './leader_looks.mjs';
import {strip} from './locks.mjs';
import {moved, within} from './paper.mjs';

const FLAT = {shadow: 0};

/** By jaw: how much wider cheeks, jaw and chin are than those of a heart, and how much longer the face is. */
const JAWS = {
  heart: [0, 0, 0, 0],
  oval: [0, 2, 1, 2],
  square: [0, 5, 4, 1],
  long: [-1, -1, 0, 7],
  broad: [2, 9, 8, 2],
  round: [3, 7, 0, -4],
  sharp: [1, -5, -5, 8],
};
const outlineOf = ([cheek, jaw, chin, long]) =>
  `M-39 -54C-45 -46 -46 -36 -43 -28C-46 -20 ${-47 - cheek} -10 ${-44 - cheek} 1` +
  `C${-42 - jaw} 13 ${-37 - jaw} ${25 + long} ${-24 - chin} ${38 + long}` +
  `C-17 ${45 + long} -8 ${45 + long} ${-1 + chin} ${41 + long}` +
  `C${14 + jaw} ${33 + long} ${31 + jaw} 21 39 4C45 -10 47 -30 43 -46C34 -86 -28 -86 -39 -54Z`;
/** The side that lies in the shade. */
const SHADE =
  'M43 -46C47 -30 45 -10 39 4C31 21 14 33 -1 41C10 32 22 22 22 12C21 2 31 -4 28 -18C24 -34 32 -44 28 -62C36 -60 41 -54 43 -46Z';

const LEAF = 'M0 0C4 -4 4.500 -11 0 -19C-4.500 -11 -4 -4 0 0Z';
const DOTS = xy([-32, 8, -26, 12, -37, 13, -20, 7, 8, 8, 15, 12, 22, 7, 27, 13, 18, 17]);
/** Paint, scars and the like, by `mark` in a leader's looks. c: colours of the clothes */
const MARKS = {
  // three painted leaves below the eye
  leaves: (cut, c) => {
    const leaves = xy([14, 0.5, 21, 0.35, 28, 0.2]);
    const painted = leaves.map(([x, turn]) => moved(LEAF, x, 21 - (x - 14) * 0.5, turn, 0.6)).join('');
    cut(painted, blend(c.middle, '#0f6a4a', 0.45), {...FLAT, alpha: 0.95});
  },
  scar: (cut) => cut(stroke(xy([25, 14, 29, 25]), 2.8), '#f4cdb0', {...FLAT, alpha: 0.9}),
  // on the cheek
  star: (cut, c) => cut('M24 4L26 9L31 11L26 13L24 18L22 13L17 11L22 9Z', c.accent, {...FLAT, alpha: 0.9}),
  stripes: (cut) =>
    cut(stroke(xy([16, 9, 34, 3]), 4) + stroke(xy([18, 17, 33, 12]), 4) + stroke(xy([-42, 2, -31, 8]), 4), '#ffb43a', {
      ...FLAT,
      alpha: 0.9,
    }),
  tear: (cut, c) => cut('M22 9C28 17 28 23 22 24C16 23 16 17 22 9Z', c.accent, FLAT),
  // hollow cheeks
  shadow: (cut) =>
    cut('M42 2C32 8 20 12 14 24C24 24 34 16 42 2ZM-45 4C-38 10 -34 16 -31 25C-38 20 -43 12 -45 4Z', '#6a2c64', {
      ...FLAT,
      alpha: 0.34,
    }),
  freckles: (cut) =>
    cut(DOTS.map(([x, y], i) => circle(x, y, 1.7 + (i % 3) * 0.3)).join(''), '#a2502c', {...FLAT, alpha: 0.7}),
};
/** At the eyes and beside the mouth. */
const WRINKLES =
  strip(xy([-24, 9, -30, 15, -32, 24, -29, 32]), 1.3) +
  strip(xy([6, 10, 12, 15, 14, 23, 11, 32]), 1.3) +
  strip(xy([33, -9, 39, -13]), 1) +
  strip(xy([33, -5, 40, -5]), 1) +
  strip(xy([5, 6, 14, 9, 24, 5]), 1);

/** A head without hair, eyes, brows and mouth. colors: of the clothes; formSkin: paints light and shade on bare skin */
export function face(cut, look, colors, formSkin) {
  const {skin, ears, jaw, nose = 'small', mark, beard, isOld} = look;
  if (ears) {
    cut('M36 -22C56 -42 76 -50 96 -50C88 -24 64 0 38 6Z', skin, {shadow: 6});
    cut('M44 -17C58 -32 70 -39 84 -42C76 -24 60 -8 46 -2C52 -9 50 -15 44 -17Z', shadeOf(skin), {...FLAT, alpha: 0.3});
  }
  cut(outlineOf(JAWS[jaw] ?? JAWS.heart), skin, {shadow: 7});
  cut(SHADE, shadeOf(skin), {...FLAT, alpha: 0.2});
  layNose(cut, moved(NOSES[nose], -13, 0), skin);
  formSkin();
  if (isOld) cut(WRINKLES, shadeOf(skin), {...FLAT, alpha: 0.5});
  MARKS[mark]?.(cut, colors);
  if (beard) beardLocks(cut, look);
}

/**
 * Eyes that aren't shut, by expression. up, low: height above and below their middle; size: of the iris; way: where it
 * looks, instead of at the player; turn: of the eye
 */
const OPEN_EYES = {
  open: {up: 13, low: 14},
  wide: {up: 20, low: 17, size: 0.78},
  aside: {up: 9, low: 12, way: [8, 1]},
  sad: {up: 11, low: 13, turn: 0.24},
  glad: {up: 18, low: -1, way: [2, -3]},
  wild: {up: 21, low: 13, size: 0.74, turn: -0.2},
};
/** Lays the white of an eye. Returns a function that paints shapes on it. */
export function layWhite(picture, place, shape) {
  const white = picture.cover(shape, place);
  picture.paint(white, '#fffaf0');
  return (part, tone) => picture.paint(within(picture.cover(part, place), white), tone);
}
/** An eye, whose outer corner is on the right. gaze: how far the iris is from the middle */
function layLargeEye(picture, place, {up, low, size = 1, isMan}, iris, gaze) {
  const inside = layWhite(
    picture,
    place,
    `M-17 1C-17 ${-up * 0.72} -10 ${-up} 1 ${-up}C13 ${-up} 18 ${-up * 0.6} 18 1C17 ${low * 0.7} 9 ${low} 0 ${low}C-10 ${low} -17 ${low * 0.7} -17 1Z`,
  );
  const side = Math.sign(place.sx); // eyes are mirrored, but their highlights aren't
  const [x, y] = [gaze[0] * side, gaze[1]];
  inside(`M-20 ${-up - 2}H20V${-up + 5}C8 ${-up + 3} -8 ${-up + 3} -20 ${-up + 8}Z`, '#cdbccb');
  inside(circle(x, y, 12 * size, 13.4 * size), blend(iris, '#0c1430', 0.45));
  inside(circle(x, y + 2.6, 9.6 * size, 9 * size), blend(iris, '#f4ffb0', 0.3));
  inside(circle(x, y, 6 * size, 7.4 * size), INK);
  inside(circle(x + 3.6 * side, y - 5, 3.8) + circle(x - 4 * side, y + 5, 1.7), '#ffffff');
  const lashes = isMan ? '' : `L28 ${-up * 0.5}C26 ${-up * 0.1} 23 2 18.5 2.4`;
  const thick = isMan ? 2.6 : 4.2;
  if (low < 0) picture.fill(`M-18 3C-13 ${low} 11 ${low} 19 2C11 ${low + 2} -11 ${low + 2} -18 3Z`, '#7a2a4a', {place, alpha: 0.6}); // prettier-ignore
  picture.fill(
    `M-19 3C-19 ${-up * 0.8} -9 ${-up - thick} 2 ${-up - thick}C13 ${-up - thick} 19 ${-up * 0.84} 21 ${-up * 0.42}${lashes}` +
      `L18.5 2.4C18 ${-up * 0.6} 12 ${-up + 0.6} 1 ${-up + 0.6}C-9 ${-up + 0.6} -15 ${-up * 0.6} -19 3Z`,
    INK,
    {place},
  );
}
const GAZE = [2, 2]; // to the player
const BASE = 1.2; // the usual size of eyes in looks
/** at: as onHead in leader_heads.mjs returns it; looks: the eyes of a face in FACES, such as "open" or "open smile" */
export function eyes(picture, at, {eye: iris, eyes: [wide, tall, slant] = [BASE, BASE, 0], isMan, gaze = GAZE}, looks) {
  const each = looks.split(' ');
  for (const [place, name, s, narrow] of [
    [[14, -8], each.at(-1), 1, 1],
    [[-25, -7], each[0], -1, 0.8],
  ]) {
    const {way = gaze, turn = 0, ...look} = OPEN_EYES[name] ?? {};
    const size = {turn: s * (turn - slant), wide: (s * narrow * wide) / BASE, tall: tall / BASE};
    if (OPEN_EYES[name]) layLargeEye(picture, at(place, size), {...look, isMan}, iris, way);
    else picture.fill(EYES[name].lid, INK, {place: at(place, {...size, tall: 1})});
  }
}
export function brows(picture, at, look, name) {
  const {hair, brow: [thick, up, slant] = [1, 0, 0], eyes: [, tall] = [0, BASE]} = look;
  const shape = browOf(look);
  const tone = blend(hair, '#20140c', 0.66);
  // sad brows are steeper than in stories, because they are seen from afar
  const [dy, turn, otherDy = dy, otherTurn = turn] = name === 'sad' ? [-4, -0.56] : BROWS[name];
  const raised = 3 + (tall - 1) * 14; // above large eyes
  const size = {wide: 1.2, tall: 0.9 + 0.34 * thick};
  picture.fill(shape, tone, {place: at([14, -29 + up + otherDy - raised], {...size, turn: -otherTurn - slant})});
  picture.fill(shape, tone, {place: at([-25, -27 + up + dy - raised], {...size, wide: -0.96, turn: turn + slant})});
}
/** Mouths that MOUTHS in faces.mjs doesn't have. */
const LOUD = {
  // speaks
  talk: [
    ['M-13 -6C-5 -9 6 -9 13 -7C15 6 9 13 0 13C-9 13 -15 6 -13 -6Z', LINE],
    ['M-12 -5C-5 -8 6 -8 12 -6L12 -2C5 -4 -5 -4 -12 -1Z', TEETH],
    ['M-8 9C-4 4 5 4 8 8C4 13 -4 13 -8 9Z', TONGUE],
  ],
  // shouts with all its might
  roar: [
    ['M-23 -10C-10 -5 10 -7 24 -15C29 8 18 26 2 26C-14 26 -25 10 -23 -10Z', LINE],
    ['M-21 -7C-9 -2 10 -4 23 -11L22 -2C9 3 -9 4 -20 1Z', TEETH],
    ['M-13 18C-7 8 10 7 15 15C9 25 -6 26 -13 18Z', TONGUE],
  ],
};
/** The chin of a face that shouts. */
const DROPPED_JAW = 'M-21 3C-28 18 -19 35 1 35C22 35 31 14 25 -1Z';
export function mouth(picture, at, look, name) {
  const place = at([-9, 23], {turn: -0.03, wide: 1.12, tall: 1.12});
  const shapes = LOUD[name] ?? MOUTHS[name === 'calm' ? (look.rests ?? name) : name];
  if (name === 'roar' && !look.beard) picture.fill(DROPPED_JAW, look.skin, {place, shadow: 5 * Math.abs(place.sy)});
  if (look.beard) picture.fill(AROUND_MOUTH, blend(look.skin, '#9a3a3a', 0.3), {place});
  for (const [shape, tone] of shapes) picture.fill(shape, tone, {place});
  if (look.beard) moustache(picture, at([0, 0]), look);
}
export const glasses = (cut) =>
  cut(ring(-25, -6, 19, 16.6) + ring(15, -7, 22, 19) + stroke(xy([-7, -9, -5, -9]), 2.6), GOLD, {shadow: 3});
