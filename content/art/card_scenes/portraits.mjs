// Faces seen half from the side: they look to the left. Legendary people have them, because they show more character
// than `head` in kit.mjs. A head reaches from x -46 to 62 and from y -84 to 60, without crown and mane.
import {blend, circle, xy} from '../../lib/draw.mjs';
import {EYES, layEye} from '../faces.mjs';
import {flat, ribbon} from './kit.mjs';

const LASHES = '#24142c';
/** The face, its side in the shade, and the nose. */
const FORM = {
  face: 'M-38 -46C-42 -36 -43 -28 -41 -20C-40 -16 -39 -12 -40 -8C-44 -2 -45 8 -42 16C-39 26 -34 33 -30 40C-26 50 -20 55 -12 55C-3 55 7 48 17 38C31 27 40 18 43 4C46 -10 46 -30 40 -48C26 -76 -24 -78 -38 -46Z',
  shade: 'M43 -50C48 -10 42 18 17 38C7 48 -3 55 -12 55C4 46 16 32 24 16C32 4 34 -8 33 -20C36 -34 32 -48 26 -60L43 -50Z',
  nose: 'M-17 -18C-17 -9 -21 -1 -26 7C-29 12 -26 15 -21 14C-17 16 -12 15 -11 11C-12 6 -12 1 -12 -6C-12 -12 -11 -14 -10 -18Z',
};
/** The near brow and the far one, from the nose outwards. */
const BROWS = [xy([-6, -25, 6, -34, 21, -38, 38, -28]), xy([-19, -23, -28, -29, -42, -24])];
const INSIDE = '#4c0c24';
const TEETH = '#fff8ec';
/** The shapes of each mouth, with their colours. The first shape has the colour of the person's lips. */
const MOUTHS = {
  // one corner is higher
  grin: [
    ['M-30 27C-22 31 -5 30 10 20C9 36 -5 45 -15 44C-24 43 -29 36 -30 27Z'],
    ['M-29 29C-21 32 -5 31 9 22C8 35 -5 43 -15 42C-23 41 -28 36 -29 29Z', INSIDE],
    ['M-27 30.600C-19 34 -5 33 7 25C6 30 2 33 -1 35C-10 38 -20 38 -25 35Z', TEETH],
  ],
  smile: [
    ['M-28 29C-24 28 -20 28 -16.600 30C-11 28 -3 28 5 25C2 34 -6 39 -14 39C-21 39 -25 36 -28 29Z'],
    ['M-32 28C-24 33 -20 33 -16 33.600C-8 33 0 30 10 23C4 34 -7 36 -15 36C-22 36 -28 34 -32 28Z', INSIDE],
  ],
};

function eyes(own, iris, [x, y]) {
  for (const [at, sx, sy, turn, far] of [
    [[-27, -8], -0.54, 0.86, 0.06, 6],
    [[8, -8], 0.88, 0.92, -0.08, 7],
  ]) {
    const {place} = own.in({at, turn});
    const look = [x * far * Math.sign(sx), y * 4];
    layEye(own.picture, {...place, sx: place.sx * sx, sy: place.sy * sy}, EYES.open, iris, look);
  }
  own('M18 -15C25 -15 31 -20 34 -26C36 -17 31 -7 23 -5Z', LASHES, flat);
}

/**
 * Draws a face. own: the head's cut function; eye, brow, lips: their colours; mouth: one of MOUTHS; gaze: as in `head`
 */
export function portrait(own, {skin, eye, brow, lips, mouth, gaze}) {
  const shade = blend(skin, '#5c1440', 0.6);
  const blush = blend(skin, '#ff5a48', 0.5);
  own(FORM.face, skin, {shadow: 7});
  own(FORM.shade, shade, {alpha: 0.42, ...flat});
  own(circle(-27, -9, 13, 10) + circle(9, -9, 19, 12), shade, {alpha: 0.3, ...flat});
  own('M2 6C14 2 26 4 33 -2C32 10 22 20 10 20C6 16 2 12 2 6Z', blush, {alpha: 0.42, ...flat});
  eyes(own, eye, gaze);
  own(FORM.nose, blend(skin, '#ffd8a0', 0.16), {shadow: 3});
  own('M-9 -20C-12 -7 -9 4 -8 11C-7 16 -11 18 -16 17C-12 10 -15 0 -14 -18Z', shade, {alpha: 0.4, ...flat});
  own(circle(-15, 14.6, 2.8, 1.4), shade, flat);
  const [near, far] = BROWS;
  own(ribbon(near, 6, 8, 6, 1) + ribbon(far, 6, 6.6, 1.4), brow, {shadow: 2});
  for (const [shape, tone = lips] of MOUTHS[mouth]) own(shape, tone, flat);
}

/** Hair that is combed back from the brow, over the ear. tones: of the hair, and of its strands */
export function combedHair(own, [hair, strands]) {
  own(
    'M-42 -40C-46 -84 30 -96 52 -56C64 -30 62 10 50 34C46 42 38 44 34 40C42 24 40 8 34 -6C30 -20 30 -34 20 -46C4 -58 -24 -58 -42 -40Z',
    hair,
    {shadow: 7},
  );
  for (const way of [
    xy([-34, -52, -6, -66, 28, -54, 46, -20]),
    xy([0, -62, 28, -56, 46, -24, 48, 16]),
    xy([22, -44, 36, -24, 42, 4, 42, 28]),
  ])
    own(ribbon(way, 1, 5, 4, 1), strands, {alpha: 0.8, ...flat});
}

/** Hair that flies to the right, behind the head. tones: as in `combedHair` */
export function flyingMane(own, [hair, strands]) {
  for (const [way, tone] of [
    [xy([10, -40, 60, -66, 96, -52, 140, -76]), strands],
    [xy([20, 20, 58, 30, 88, 18, 124, 34]), strands],
    [xy([14, -22, 62, -34, 100, -18, 150, -34]), hair],
    [xy([14, 4, 60, 0, 94, 10, 138, -2]), hair],
  ])
    own(ribbon(way, 50, 52, 30, 2), tone, {shadow: 7});
}
