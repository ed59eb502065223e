// The faces of leaders at home, made of the same parts as all others. They are turned a little to the left. The middle of
// such a face is at 0, 0, and it reaches from x -46 to 46 and from y -84 to 44.
import {blend, circle, stroke, xy} from '../lib/draw.mjs';

import {browOf, EYES, layEye, layNose, MOUTHS, NOSES, shadeOf} from './faces.mjs';
import {moved} from './paper.mjs';

const FLAT = {shadow: 0};
const FACE =
  'M-39 -54C-45 -46 -46 -36 -43 -28C-46 -20 -47 -10 -44 1C-42 13 -37 25 -24 38C-17 45 -8 45 -1 41' +
  'C14 33 31 21 39 4C45 -10 47 -30 43 -46C34 -86 -28 -86 -39 -54Z';
/** The side that lies in the shade. */
const SHADE =
  'M43 -46C47 -30 45 -10 39 4C31 21 14 33 -1 41C10 32 22 22 22 12C21 2 31 -4 28 -18C24 -34 32 -44 28 -62C36 -60 41 -54 43 -46Z';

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

/** form: gives the bare skin its forms */
export function face(cut, {skin, palette, ears, nose = 'small'}, colors, form) {
  if (ears) {
    cut('M36 -22C56 -42 76 -50 96 -50C88 -24 64 0 38 6Z', skin, {shadow: 6});
    cut('M44 -17C58 -32 70 -39 84 -42C76 -24 60 -8 46 -2C52 -9 50 -15 44 -17Z', shadeOf(skin), {...FLAT, alpha: 0.3});
  }
  cut(FACE, skin, {shadow: 7});
  cut(SHADE, shadeOf(skin), {...FLAT, alpha: 0.2});
  layNose(cut, moved(NOSES[nose], -13, 0), skin);
  form();
  MARKS[palette]?.(cut, colors);
}

/** An eye with a bright iris. look: how far the pupil is from the middle; its outer corner is on the right. */
function eye(picture, place, iris, look) {
  layEye(picture, place, {...EYES.open, size: 1.06}, iris, look, false);
  const side = Math.sign(place.sx); // highlights are on the same side of both eyes
  const [x, y] = [look[0] + 1, look[1] - 2.4];
  const shine = blend(iris, '#ffe28a', 0.3);
  picture.fill(`M${x - 6.4} ${y + 1.6}C${x - 3} ${y + 4.6} ${x + 3} ${y + 4.6} ${x + 6.4} ${y + 1.6}C${x + 5.6} ${y + 8.6} ${x - 5.6} ${y + 8.6} ${x - 6.4} ${y + 1.6}Z`, shine, {place}); // prettier-ignore
  picture.fill(circle(x - 3.2 * side, y - 3, 3.4) + circle(x + 3.4 * side, y + 3.4, 1.5), '#ffffff', {place});
}
/** They look at the player, although the face is turned to the cards. */
export function eyes(picture, at, {eye: iris}) {
  eye(picture, at([13, -9], {turn: -0.05, wide: 0.96, tall: 0.98}), iris, [-1.2, 2.8]);
  eye(picture, at([-25, -8], {turn: 0.05, wide: -0.78, tall: 0.98}), iris, [0.4, 2.8]);
}
/** Both brows are raised, one of them higher. */
export function brows(picture, at, leader) {
  const {hair, brow: [thick] = [1]} = leader;
  const shape = browOf(leader);
  const tone = blend(hair, '#20140c', 0.66);
  const tall = 0.9 + 0.3 * thick;
  picture.fill(shape, tone, {place: at([14, -36], {turn: -0.12, wide: 1.2, tall})});
  picture.fill(shape, tone, {place: at([-26, -29.5], {turn: 0.02, wide: -0.94, tall})});
}
/** A broad smile, higher on one side, with a dimple. */
export function mouth(picture, at) {
  const place = at([-9, 23], {turn: -0.03, wide: 1.12, tall: 1.12});
  for (const [shape, tone] of MOUTHS.merry) picture.fill(shape, tone, {place});
  picture.fill('M17 -13C21 -11 22 -6 19.500 -3C20 -7 19.500 -10 17 -13Z', MOUTHS.merry[0][1], {place, alpha: 0.7});
}
