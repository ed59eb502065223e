// The parts of sovereign_of_the_red_banner.mjs: an old queen, her teacup, her banner, and soldiers who cling to it.
import {blend, circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, hand, INK, many, ribbon} from '../kit.mjs';
import {recruit, RED as SLEEVE} from './things.mjs';

const SKIN = '#eaa67e';
const HAIR = '#fbf6fc';
const STRAND = '#b4a2d6';
const EYELID = blend(SKIN, '#7a2a8a', 0.52);
const BROW = '#8a74b8';
const LIPS = '#a81838';
const GLOVE = '#fbf8ff';
const RED = '#d02a3a';
const DEEP = '#7c1232'; // folds in red cloth
const FUR = '#fff8ee';
/** A spot of the fur. */
const spot = (x, y) => `M${x} ${y}l4 13l-8 1Z`;
const SPOTS = '#3a2038';

// ---- her head. The face's middle is at 0, 0
const FACE =
  'M-46 -34C-46 -104 46 -104 46 -34C46 -12 62 4 58 30C54 54 26 62 0 62C-26 62 -54 54 -58 30C-62 4 -46 -12 -46 -34Z';
const FRINGE = 'M-52 -20C-66 -66 -36 -86 0 -86C36 -86 66 -66 52 -20C45 -50 27 -66 0 -68C-27 -66 -45 -50 -52 -20Z';
/** Beside her ears: places and sizes. */
const CURLS = [
  [-60, -14, 23],
  [60, -14, 23],
  [-61, 18, 17],
  [61, 18, 17],
];

const spiral = ([x, y, r]) =>
  ribbon(
    Array.from({length: 14}, (_, i) => {
      const far = r * (0.7 - i * 0.04);
      return [x - Math.sign(x) * Math.cos(i * 0.5) * far, y + Math.sin(i * 0.5) * far];
    }),
    1,
    4.6,
    4,
    1,
  );

/** Hair behind the head: a high tower, and curls beside the ears. */
function hair(own) {
  own(
    many(4, (i) => circle(...CURLS[i])),
    HAIR,
    {shadow: 7},
  );
  own(
    many(4, (i) => spiral(CURLS[i])),
    STRAND,
    flat,
  );
  own('M-58 -20C-74 -70 -50 -136 0 -138C50 -136 74 -70 58 -20Z', HAIR, {shadow: 9});
}

function fringe(own) {
  own(FRINGE, HAIR, {shadow: 5});
  own(
    ribbon(xy([-40, -58, -16, -76, 14, -77]), 1, 5, 1) + ribbon(xy([4, -72, 28, -66, 45, -46]), 1, 5, 1),
    STRAND,
    flat,
  );
}

const MOUTHS = {
  sip: [['M-14 41C-9 33 -3 36 0 37.6C3 36 9 33 14 41C9 49 -9 49 -14 41Z', LIPS]],
  smile: [
    [ribbon(xy([-22, 40, -4, 46, 16, 41, 29, 28]), 3, 7, 7, 3) + ribbon(xy([24, 24, 30, 28, 33, 34]), 2, 5, 2), LIPS],
  ],
};

/** An eye whose outer corner is on the right. x, y: where it looks; closed: how far its lid is down, from 0 to 1 */
function eye(own, [x, y], closed) {
  const lid = -20 + closed * 38;
  own(circle(0, 0, 18, 20), '#ffffff', {shadow: 2});
  own(circle(x * 8, y * 8, 8.6, 10), INK, flat);
  own(circle(x * 8 - 3 * Math.sign(own.place.sx), y * 8 - 2, 3.2), '#ffffff', flat); // on the same side of both eyes
  own(`M-21 ${lid}C-21 -31 21 -31 22 ${lid - 2}C10 ${lid + 4} -10 ${lid + 4} -21 ${lid}Z`, EYELID, {shadow: 3});
  own(ribbon(xy([-20, lid, 0, lid + 3, 20, lid - 2, 29, lid - 8]), 2, 5.4, 5, 1), INK, flat);
}

function features(own, {aside, gaze, closed, brows, mouth}) {
  const turned = own.in({at: aside});
  turned(circle(-38, 22, 15, 12) + circle(38, 22, 15, 12), '#f0505e', {alpha: 0.5, ...flat});
  [-1, 1].forEach((side, i) => {
    const half = turned.in({at: [side * 21, -10], flip: side});
    eye(half, [gaze[0] * side, gaze[1]], closed[i]);
    half(ribbon(xy([-17, 4, 2, -6, 23, 5]), 6, 12, 4), BROW, {at: [0, brows[i][0]], turn: brows[i][1], shadow: 3});
  });
  for (const [shape, tone] of MOUTHS[mouth]) turned(shape, tone, flat);
  turned('M-5 -6C-7 4 -13 9 -11 15C-9 21 9 21 11 14C12 9 6 4 5 -6Z', blend(SKIN, '#e0504c', 0.14), {shadow: 3});
}

/** The middle of its lower edge is at 0, 0. Her hair fills it. */
function crown(cut) {
  cut('M-46 -2L-60 -56L-32 -36L-20 -74L0 -42L20 -74L32 -36L60 -56L46 -2C20 10 -20 10 -46 -2Z', GOLD, {shadow: 8});
  cut('M-47 -4C-20 8 20 8 47 -4L50 -18C22 -6 -22 -6 -50 -18Z', '#fff0b8', {shadow: 3});
  cut('M0 -42L11 -26L0 -10L-11 -26Z', '#e0343a', {shadow: 3});
  cut(circle(-60, -58, 8) + circle(60, -58, 8) + circle(-20, -77, 9) + circle(20, -77, 9), '#fff0b8', {shadow: 4});
}

/**
 * Her head. Call behind() before the body is drawn, and front() afterwards. look:
 *   aside    how far the features are moved
 *   gaze     where the pupils are, from -1 to 1
 *   closed   how far each lid is down, from 0 to 1
 *   brows    height and angle of each
 *   mouth    one of MOUTHS
 */
export function queenHead(cut, {look, ...place}) {
  const own = cut.in(place);
  return {
    behind: () => hair(own),
    front() {
      own(FACE, SKIN, {shadow: 8});
      features(own, look);
      fringe(own);
      crown(own.in({at: [-5, -94], size: 0.76, turn: -0.07}));
      own(circle(-59, 38, 6.4) + circle(59, 38, 6.4), '#fff6dc', {shadow: 4});
    },
  };
}

// ---- her clothes. Her neck is at 0, 0
export function robe(cut) {
  cut(ribbon(xy([4, -20, 2, 20]), 66, 74), blend(SKIN, '#6a2038', 0.36), {shadow: 4});
  cut('M-66 16C-104 44 -116 130 -124 270H124C116 130 104 44 66 16C34 4 -34 4 -66 16Z', RED, {shadow: 14});
  for (const side of [-1, 1])
    cut(ribbon(xy([side * 50, 60, side * 64, 140, side * 62, 270]), 1, 9, 14), DEEP, {alpha: 0.55, ...flat});
  cut('M-20 40H20L26 270H-26Z', FUR, {shadow: 5});
  cut(
    many(6, (i) => spot(i % 2 ? 6 : -8, 70 + i * 24)),
    SPOTS,
    flat,
  );
}

/** A collar of fur with dark spots. */
export function fur(cut) {
  const way = xy([-78, 20, -42, 34, 0, 40, 42, 34, 78, 20]);
  cut(
    many(9, (i) => circle(-80 + i * 20, 24 + 18 * Math.sin((i * Math.PI) / 8), 19)),
    FUR,
    {shadow: 9},
  );
  cut(ribbon(way, 22, 30, 30, 22), FUR, flat);
  cut(
    many(8, (i) => spot(-66 + i * 19, 22 + 16 * Math.sin(((i + 0.5) * Math.PI) / 8) + (i % 2) * 12 - 6)),
    SPOTS,
    flat,
  );
}

/** From the shoulder to the elbow and the wrist. */
export function sleeve(cut, [shoulder, elbow, wrist]) {
  cut(ribbon([shoulder, elbow], 46, 50, 46), RED, {shadow: 8});
  cut(ribbon([elbow, wrist], 46, 44, 40), RED, {shadow: 8});
  const [dx, dy] = [wrist[0] - elbow[0], wrist[1] - elbow[1]];
  const cuff = cut.in({at: wrist, turn: Math.atan2(dy, dx)});
  cuff(ribbon(xy([-2, -20, 0, 0, -2, 20]), 16, 18, 16), FUR, {shadow: 5});
}

// ---- what she holds
/** Her cup, and the hand at its handle on the left. The middle of its rim is at 0, 0, and her wrist at -92, 52. */
export function teaCup(cut) {
  cut(ribbon(xy([-88, 46, -76, 28]), 26, 30), GLOVE, {shadow: 5});
  cut(ribbon(xy([-82, 26, -98, 10, -104, -16]), 15, 14, 12), GLOVE, {shadow: 4}); // the little finger
  cut(ribbon(xy([-30, 8, -58, 4, -54, 32, -24, 34]), 9, 9, 8), GOLD, {shadow: 4});
  cut('M-38 0C-36 38 -20 52 0 52C20 52 36 38 38 0Z', '#3c9cdc', {shadow: 8});
  cut(ribbon(xy([-35, 14, 0, 25, 35, 14]), 5, 7, 5), GOLD, flat);
  cut(star(2, 37, 10, 3.5, 4), '#fff6dc', flat);
  cut(circle(0, 0, 39, 9), '#fff6dc', {shadow: 3});
  cut(circle(0, 1, 32, 6), '#a85a28', flat);
  for (const way of [xy([-80, 36, -60, 40, -50, 32]), xy([-80, 26, -62, 26, -48, 20])])
    cut(ribbon(way, 16, 14, 11), GLOVE, {shadow: 4});
  cut(ribbon(xy([-82, 18, -66, 6, -48, 4]), 15, 13, 10), GLOVE, {shadow: 4});
}

/** The pole, whose tip is at 0, 0, down to the ground, and her hand on it. */
export function pole(cut) {
  cut(stroke(xy([0, 4, 0, 560]), 13), '#8a5432', {shadow: 8});
  cut('M0 -30L13 -4L0 12L-13 -4Z', GOLD, {shadow: 4});
}
export const poleHand = (cut, place) => hand(cut, 'fist', {skin: GLOVE, size: 1.5, ...place});

/** The cloth of the banner. hem: points of its golden edge; at: where its star is, if it is seen */
export function cloth(cut, {shape, folds, hem, at}) {
  cut(shape, RED, {shadow: 12});
  for (const fold of folds) cut(fold, DEEP, {alpha: 0.5, ...flat});
  cut(ribbon(hem, 10, 12, 12, 10), GOLD, {shadow: 3});
  if (at) cut(star(...at, 35, 12.5, 4), '#ffe9b0', {shadow: 5});
}

/** A soldier who hangs down from something at 0, 0. */
export function clinging(cut, {skin, ...mood}) {
  recruit(cut, [0, 62], 1, {skin, spear: false, ...mood});
  for (const side of [-1, 1]) {
    cut(ribbon(xy([side * 27, 104, side * 46, 60, side * 10, 2]), 18, 15, 13), SLEEVE, {shadow: 5});
    cut(circle(side * 9, 0, 11), skin, {shadow: 4});
  }
}
