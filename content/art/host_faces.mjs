// The faces of leaders at home, and their eyes everywhere. They are seen larger than other faces, so they have lids, lips
// and light of their own. A face at home is turned a little to the left. Its middle is at 0, 0, and it reaches from
// x -46 to 46 and from y -84 to 44.
import {blend, circle, stroke, xy} from '../lib/draw.mjs';

import {moved, within} from './paper.mjs';

const INK = '#24142c';
const FLAT = {shadow: 0};
const FACE =
  'M-39 -54C-45 -46 -46 -36 -43 -28C-46 -20 -47 -10 -44 1C-42 13 -37 25 -24 38C-17 45 -8 45 -1 41' +
  'C14 33 31 21 39 4C45 -10 47 -30 43 -46C34 -86 -28 -86 -39 -54Z';

const LEAF = 'M0 0C4 -4 4.500 -11 0 -19C-4.500 -11 -4 -4 0 0Z';
const freckles = xy([-30, 9, -25, 6.5, -36, 6.5, 1, 8, 6, 5.5, 10, 9.5, -18, 1, -10, 2])
  .map(([x, y], i) => circle(x, y, 1.1 + (i % 3) * 0.25))
  .join('');
/** What makes each of them unmistakable. */
const MARKS = {
  // three painted leaves below the eye, and freckles
  thorn: (cut, c) => {
    cut(freckles, '#b0643c', {...FLAT, alpha: 0.6});
    const leaves = xy([14, 0.5, 21, 0.35, 28, 0.2]);
    const painted = leaves.map(([x, turn]) => moved(LEAF, x, 21 - (x - 14) * 0.5, turn, 0.6)).join('');
    cut(painted, blend(c.middle, '#0f6a4a', 0.45), {...FLAT, alpha: 0.95});
  },
  // a scar through the brow
  banner: (cut) =>
    cut(stroke(xy([22, -38, 27, -24]), 2.4) + stroke(xy([29, 0, 31, 9]), 2.2), '#f4cdb0', {...FLAT, alpha: 0.9}),
  // a star on the cheek
  rune: (cut, c) => cut('M24 4L26 9L31 11L26 13L24 18L22 13L17 11L22 9Z', c.accent, {...FLAT, alpha: 0.9}),
};

export function face(cut, {skin, palette, ears}, colors) {
  const red = (by) => blend(skin, '#9a3a44', by);
  if (ears) {
    cut('M36 -22C56 -42 76 -50 96 -50C88 -24 64 0 38 6Z', skin, {shadow: 6});
    cut('M44 -17C58 -32 70 -39 84 -42C76 -24 60 -8 46 -2C52 -9 50 -15 44 -17Z', red(0.5), {...FLAT, alpha: 0.7});
  }
  cut(FACE, skin, {shadow: 7});
  cut('M43 -46C47 -30 45 -10 39 4C31 21 14 33 -1 41C14 26 26 12 29 -8C31 -26 34 -40 43 -46Z', red(0.55), {
    ...FLAT,
    alpha: 0.26,
  });
  for (const [x, wide] of xy([-33, 0.8, 18, 1]))
    for (const size of [13, 10, 7]) cut(circle(x, 10, size * wide, size * 0.66), '#f2574f', {...FLAT, alpha: 0.11});
  // the side of the nose, its lower edge and its tip
  cut('M-7 -10C-9 -4 -10 0 -9 5C-6 8 -4 7 -3 5C-2 0 -4 -6 -7 -10Z', red(0.5), {...FLAT, alpha: 0.3});
  cut(
    'M-19 6C-22 10 -18 13 -13.500 12C-9 14 -4 12 -4 8C-7 10.500 -10 9.500 -12.500 9.500C-15 10.500 -18 10 -19 6Z',
    red(0.62),
    FLAT,
  );
  cut(circle(-15, 3.5, 2.4, 3), blend(skin, '#fff6e6', 0.6), {...FLAT, alpha: 0.5});
  MARKS[palette]?.(cut, colors);
}

// An eye, looked at from the front. Its outer corner is on the right.
const WHITE = 'M-15 3C-12 -11 0 -15 9 -11C14 -8.500 16 -4 17 0C12 10.500 -6 12.500 -15 3Z';
const LASH =
  'M-17 4C-14 -12 -1 -19 10 -15C14 -13 17 -10 23 -12C22 -8 20 -6 18 -4.500C18.500 -2.500 18.500 -1 17 1' +
  'C14 -7 9 -11 2 -11.500C-6 -12 -12 -7 -17 4Z';
const LID = 'M-17 4C-14 -12 -1 -18 10 -14C14 -12 17 -7 17.500 1C14 -7 9 -11 2 -11.500C-6 -12 -12 -7 -17 4Z';
/** look: the direction of the eye. */
export function drawEye(picture, place, iris, look, hasLashes = true) {
  const put = (shape, tone, more) => picture.fill(shape, tone, {place, ...more});
  const height = Math.abs(place.sy);
  put(WHITE, {
    from: [0, place.y - 11 * height],
    to: [0, place.y + 8 * height],
    stops: xy([0, '#b8aecb', 0.5, '#fffaf0']),
  });
  const white = picture.cover(WHITE, place);
  const inside = (shape, tone, alpha = 1) => picture.paint(within(picture.cover(shape, place), white), tone, {alpha});
  const [x, y] = look;
  inside(circle(x, y, 9.6, 10.8), blend(iris, '#04141c', 0.75));
  inside(circle(x, y, 8.4, 9.6), {
    from: [0, place.y - 11 * height],
    to: [0, place.y + 9 * height],
    stops: [
      [0, blend(iris, '#06241c', 0.6)],
      [0.55, iris],
      [1, blend(iris, '#f4ff9a', 0.72)],
    ],
  });
  inside(circle(x, y, 4, 5), '#120c20');
  put('M-14 4C-6 11.500 10 10.500 17 1C11 12.500 -6 14 -14 4Z', INK, {alpha: 0.4});
  put(hasLashes ? LASH : LID, INK);
  put(circle(x - 3.4, y - 4.4, 3, 3.4) + circle(x + 3.6, y + 4, 1.5), '#ffffff');
  put('M-13 -12C-5 -21 8 -23 18 -16C9 -20 -4 -18.500 -13 -12Z', INK, {alpha: 0.26});
}
/** at: converts a position on the face to a place on the picture. */
export function eyes(picture, at, {eye: iris}) {
  drawEye(picture, at([12, -9], {turn: -0.05}), iris, [-1, -2]);
  drawEye(picture, at([-27, -8], {wide: -0.78, turn: 0.05}), iris, [2, -2]);
}
/** One brow is raised. */
export function brows(picture, at, {hair, brow: [thick] = [1]}) {
  const tone = blend(hair, '#20140c', 0.66);
  const shape = 'M-17 3C-10 -5 4 -8.500 22 2C8 -3.500 -5 -1 -15 6.500C-18 7.500 -19 5 -17 3Z';
  const tall = 0.85 + 0.3 * thick;
  picture.fill(shape, tone, {place: at([13, -33], {turn: -0.03, tall})});
  picture.fill(shape, tone, {place: at([-27, -28], {wide: -0.74, turn: -0.03, tall})});
}
/** A smile that is higher on one side. */
export function mouth(picture, at) {
  const place = at([-9, 24]);
  const put = (shape, tone, alpha) => picture.fill(shape, tone, {place, alpha});
  put('M-14 -2C-8 0 4 0 16 -6C14 5 5 10 -3 9.500C-9 9 -13 4 -14 -2Z', '#7c1c34');
  put('M-12 -1.500C-6 0.500 5 0 14.500 -4.500C13 -0.500 7 3 0 3.500C-6 3.500 -10 2 -12 -1.500Z', '#fffaf0');
  put('M-8 7.500C-4 5 4 4.500 9 4C4 9.500 -4 10 -8 7.500Z', '#ee8482');
  put('M-16 -3.500C-8 -2.500 4 -2.500 18 -8.500C12 -2.500 4 0 -3 0C-9 0 -13 -1 -16 -3.500Z', '#a83648');
  put('M-7 12C-3 13.500 3 13 7 10.500C4 14.500 -4 15.500 -7 12Z', '#9a3a44', 0.36);
  put('M17 -11.500C20 -9.500 20 -6 18 -4C18.500 -7 18 -9 17 -11.500Z', '#9a3a44', 0.6);
}
