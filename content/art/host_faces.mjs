// The faces of leaders at home, made of the same parts as all others. They are turned a little to the left. The middle of
// such a face is at 0, 0, and it reaches from x -46 to 46 and from y -84 to 44.
import {blend, circle, stroke, xy} from '../lib/draw.mjs';

import {browOf, EYES, layEye, layNose, LINE, NOSES, shadeOf} from './faces.mjs';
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

const TEETH = '#fff6e4';
/**
 * How they look at the dragon that they try to hold back. lids: one of EYES; lift: how high the brows are; worry: how much
 * the inner ends of brows and eyes are raised; mouth: shapes and colours
 */
const REACTIONS = {
  // laughs, although it isn't funny for the fox
  thorn: {
    lids: 'wide',
    lift: 2,
    worry: 0.34,
    mouth: [
      ['M-20 -9C-8 -4 9 -5 20 -12C23 9 12 21 0 21C-13 21 -23 8 -20 -9Z', LINE],
      ['M-17 -7.4C-6 -3 8 -4 17.6 -10L15.6 -3C7 0.6 -7 0.8 -15 -1.6Z', TEETH],
      ['M-12 13C-5 6.5 6 6.5 12 11.500C8 20 -7 20 -12 13Z', '#e8706a'],
    ],
  },
  // pulls with clenched teeth
  banner: {
    lids: 'open',
    lift: -5,
    worry: -0.24,
    mouth: [
      ['M-19 -6C-8 -4 8 -6 19 -11C22 2 14 10 0 10C-13 10 -22 5 -19 -6Z', LINE],
      ['M-16.6 -4C-7 -2 8 -4 17 -8.600C18 1 12 7.6 0 7.600C-11 7.6 -18 4 -16.6 -4Z', TEETH],
      [
        stroke(xy([-17, 2, 0, 2.6, 17, -2]), 1.4) + [-9, 0, 9].map((x) => stroke(xy([x, -4, x, 8]), 1.2)).join(''),
        '#b8808a',
      ],
    ],
  },
  // can't believe it
  rune: {
    lids: 'wide',
    lift: 4,
    worry: 0.26,
    mouth: [
      ['M0 -11C9 -11 12 -3 11 6C9 17 -9 17 -11 6C-12 -3 -9 -11 0 -11Z', LINE],
      ['M-8 9C-4 4 4 4 8 9C5 15 -5 15 -8 9Z', '#e8706a'],
    ],
  },
};

/** An eye with a bright iris. look: how far the pupil is from the middle; its outer corner is on the right. */
function eye(picture, place, lids, iris, look) {
  layEye(picture, place, {...EYES[lids], size: 1.08}, iris, look, false);
  const side = Math.sign(place.sx); // highlights are on the same side of both eyes
  const [x, y] = [look[0] + 1, look[1] - 2.4];
  const shine = blend(iris, '#ffe28a', 0.3);
  picture.fill(`M${x - 6} ${y + 1.6}C${x - 3} ${y + 4.6} ${x + 3} ${y + 4.6} ${x + 6} ${y + 1.6}C${x + 5.4} ${y + 8} ${x - 5.4} ${y + 8} ${x - 6} ${y + 1.6}Z`, shine, {place}); // prettier-ignore
  picture.fill(circle(x - 3.2 * side, y - 3, 3.2) + circle(x + 3.4 * side, y + 3.4, 1.5), '#ffffff', {place});
}
export function eyes(picture, at, {eye: iris, palette}) {
  const {lids, worry} = REACTIONS[palette];
  const turn = worry * 0.5;
  eye(picture, at([13, -9], {turn, wide: 0.96, tall: 0.98}), lids, iris, [-6, 1.4]);
  eye(picture, at([-25, -8], {turn: -turn, wide: -0.78, tall: 0.98}), lids, iris, [5.6, 1.4]);
}
export function brows(picture, at, leader) {
  const {hair, palette, brow: [thick] = [1]} = leader;
  const {lift, worry} = REACTIONS[palette];
  const shape = browOf(leader);
  const tone = blend(hair, '#20140c', 0.66);
  const tall = 0.9 + 0.3 * thick;
  picture.fill(shape, tone, {place: at([14, -34 - lift], {turn: worry, wide: 1.2, tall})});
  picture.fill(shape, tone, {place: at([-26, -31 - lift], {turn: -worry, wide: -0.94, tall})});
}
export function mouth(picture, at, {palette}) {
  const place = at([-9, 19], {turn: -0.03});
  for (const [shape, tone] of REACTIONS[palette].mouth) picture.fill(shape, tone, {place});
}
