// The Counting Fox in its waistcoat, large: in the first story it wakes, and after a victory it takes a bath.
import {blend, circle, polygon, ring, star, xy} from '../lib/draw.mjs';
import {line} from './brushes.mjs';
import {flat, GOLD, INK, many} from './card_scenes/kit.mjs';
import {onto} from './leader_heads/faces.mjs';

export const FUR = '#f47a28';
export const CREAM = '#fff2da';
export const SOCK = '#7a2c40';
const PAD = '#ffb4a0';
export const COAT = '#1f9a80';
const CAP = '#5a4ce0';

export const HEAD =
  'M0 -128C70 -130 128 -92 142 -34C150 0 176 26 208 36C194 50 182 56 168 58C182 70 188 82 190 96C170 98 154 98 140 94C118 146 62 172 0 172C-62 172 -118 146 -140 94C-154 98 -170 98 -190 96C-188 82 -182 70 -168 58C-182 56 -194 50 -208 36C-176 26 -150 0 -142 -34C-128 -92 -70 -130 0 -128Z';
export const CHEEKS =
  'M0 -22C16 -4 40 -2 66 4C110 14 150 34 208 36C194 50 182 56 168 58C182 70 188 82 190 96C170 98 154 98 140 94C118 146 62 172 0 172C-62 172 -118 146 -140 94C-154 98 -170 98 -190 96C-188 82 -182 70 -168 58C-182 56 -194 50 -208 36C-150 34 -110 14 -66 4C-40 -2 -16 -4 0 -22Z';
const MOUTH = 'M0 36C22 48 52 46 70 34C92 62 82 152 0 156C-82 152 -92 62 -70 34C-52 46 -22 48 0 36Z';

export function ear(own, place) {
  const put = own.in(place);
  put('M-48 18C-50 -40 -22 -98 12 -124C40 -90 56 -30 50 22Z', FUR, {shadow: 9});
  put('M-24 -82C-12 -104 0 -116 12 -124C28 -106 40 -82 46 -56L28 -72L16 -58L2 -78L-10 -68Z', SOCK, flat);
  put('M-24 12C-24 -14 -12 -36 6 -50C22 -34 30 -10 26 14Z', '#c8485a', {shadow: 3});
}
function laugh(own) {
  own(MOUTH, '#5c1030', {shadow: 3});
  const inside = onto(own, MOUTH);
  inside(circle(0, 62, 50, 30), '#3a0824', 0.8, 8);
  own('M-50 132C-56 96 -30 84 -4 94C24 82 54 98 50 132C34 150 -34 150 -50 132Z', '#f4707c', {shadow: 4});
  inside(line([0, 100, 2, 120, 0, 140], 3, 6, 2), '#b83c54', 0.8, 1);
  own('M-54 42L-42 72L-30 46ZM54 42L42 72L30 46Z', '#fffdf4', {shadow: 3});
  own(line([-70, 34, -52, 46, -22, 48, 0, 34, 22, 48, 52, 46, 70, 34], 3, 6, 6, 5, 6, 6, 3), SOCK, flat);
}
function smile(own) {
  const lips = 'M-58 56C-30 78 30 78 58 56C56 112 24 132 0 132C-24 132 -56 112 -58 56Z';
  own(lips, '#5c1030', {shadow: 3});
  onto(own, lips)(circle(0, 130, 36, 30), '#f4707c', 0.95, 2);
  own('M-40 64L-29 86L-17 70ZM40 64L29 86L17 70Z', '#fffdf4', {shadow: 3});
  own(line([-72, 46, -58, 58, -28, 70, 0, 71, 28, 70, 58, 58, 72, 46], 3, 6, 6, 6, 6, 6, 3), SOCK, flat);
}
/**
 * An open eye: its middle, and half its width and height. gaze: how far it looks to the right and down, 1 for its edge;
 * isFierce: the brow presses its lid down
 */
export function openEye(own, [x, y, wide, high], [aside, down], isFierce) {
  const white = circle(x, y, wide, high);
  own(white, '#fffdf6', {shadow: 4});
  const paint = onto(own, white);
  const spot = (u, v, r, tone, flat = 1) =>
    paint(circle(x + (aside + u) * wide, y + (down + v) * high, r * wide, r * high * flat), tone);
  spot(0, 0, 0.63, '#2f9a58');
  spot(0, 0.23, 0.45, '#8ae070', 0.7);
  spot(0, -0.02, 0.4, INK);
  spot(0.17, -0.23, 0.19, '#ffffff');
  spot(-0.17, 0.23, 0.09, '#ffffff');
  if (!isFierce) return;
  const at = (u, v) => [x + u * wide, y + v * high];
  const lid = [at(-1.2, -0.9), at(0, -0.4), at(1.2, -0.05)];
  paint(polygon([at(-2, -2), at(2, -2), ...lid.toReversed()]), blend(FUR, SOCK, 0.3));
  paint(line(lid.flat(), 7, 8, 8), INK);
}
function shutEye(own, [x, y]) {
  own(line([x - 39, y + 14, x - 23, y - 4, x + 1, y - 10, x + 25, y - 2, x + 39, y + 16], 5, 11, 12, 11, 5), INK, flat);
}
/** The golden rims of glasses: the middle of each, and half its width and height. */
export function rims(own, lenses, wide = 10) {
  const by = wide / 2;
  for (const [x, y, u, v] of lenses)
    own(circle(x, y, u + by, v + by) + circle(x, y, by - u, v - by), GOLD, {shadow: by}); // the second circle is a hole
}
/**
 * Its eyes and glasses. isOpen: for the left and the right eye; gaze: how far it looks to the right; to the left if
 * negative
 */
function eyes(own, isOpen, gaze) {
  [
    [-66, -40],
    [67, -40],
  ].forEach((at, i) => {
    if (isOpen[i]) openEye(own, [...at, 40, 44], [0.2 * gaze, 0.04]);
    else shutEye(own, at);
  });
  own(line([-104, -98, -76, -112, -40, -100], 6, 15, 8) + line([38, -84, 70, -92, 102, -76], 7, 14, 6), SOCK, flat);
  rims(own, [[-66, -40, 55, 55], [68, -38, 52, 52]]); // prettier-ignore
  own(line([-12, -46, 0, -54, 16, -46], 8, 9, 8), GOLD, {shadow: 4});
}
/** A nightcap, whose end swings aside. */
function nightcap(own) {
  const cloth =
    'M-60 -112C-52 -180 34 -214 108 -204C186 -198 246 -158 252 -92L232 -88C216 -132 182 -148 146 -136C136 -124 136 -106 138 -84C84 -118 0 -132 -60 -112Z'; // prettier-ignore
  own(cloth, CAP, {shadow: 9});
  const paint = onto(own, cloth);
  const stripes = [
    [-14, -210, 26, -170, 44, -100],
    [70, -230, 96, -180, 104, -90],
    [146, -230, 150, -180, 140, -120],
    [220, -200, 200, -160, 180, -120],
    [264, -146, 240, -132, 210, -126],
  ];
  for (const stripe of stripes) paint(line(stripe, 21, 21, 19), '#7ad4e8', 0.95);
  const cuff = line([-66, -102, 0, -130, 72, -124, 138, -80], 24, 32, 32, 24);
  own(cuff, '#8a7cf8', {shadow: 7});
  const ribs = many(11, (i) => line([-62 + i * 19.6, -150, -60 + i * 19.6, -70], 4, 4));
  onto(own, cuff)(ribs, CAP, 0.6, 1);
  own(star(244, -64, 34, 15, 5, 0.3), '#ffd84a', {shadow: 7});
}
/** A pointed hat of striped paper, for parties. */
function partyHat(own) {
  const hat = own.in({at: [12, -108], turn: 0.16});
  const paper = 'M-66 6C-40 24 40 24 66 6L4 -118Z';
  hat(paper, '#f0406c', {shadow: 9});
  const paint = onto(hat, paper);
  for (const y of [-90, -50, -6]) paint(line([-80, y + 20, 0, y + 6, 80, y - 26], 17, 20, 17), '#ffd84a', 0.95);
  paint(line([50, 30, 6, -118], 34, 4), '#7a1040', 0.4, 9);
  hat(star(4, -116, 30, 14, 7, 0.2), '#7ae0f0', {shadow: 6});
}
/** An open paw. */
function paw(own) {
  for (const [x, y] of xy([-40, -24, -15, -46, 16, -46, 41, -24])) own(circle(x, y, 20, 24), SOCK, {shadow: 5});
  own(circle(0, 8, 46, 42), SOCK, {shadow: 5});
  for (const [x, y] of xy([-40, -26, -15, -49, 16, -49, 41, -26])) own(circle(x, y, 10.5, 13), PAD, {shadow: 2});
  own('M0 -18C17 -18 32 4 30 20C25 36 10 28 0 28C-10 28 -25 36 -30 20C-32 4 -17 -18 0 -18Z', PAD, {shadow: 2});
}
/** A short arm that comes out of the waistcoat, with tufts at its elbow and shoulder. side: 1 for the right one */
function arm(own, side, [x, y]) {
  const on = own.in({flip: side});
  const limb = [84, 236, 150, 246, 196, 204, x, y];
  const tufts = [
    [150, 262, 176, 284, 206, 286],
    [176, 246, 206, 262, 236, 256],
    [196, 222, 228, 230, 254, 214],
    [116, 272, 134, 296, 160, 304],
  ];
  const fur = line(limb, 104, 106, 98, 70) + tufts.map((way) => line(way, 50, 34, 2)).join('');
  on(fur, FUR, {shadow: 9});
  const paint = onto(on, fur);
  paint(line([90, 292, 160, 298, 226, 262, x + 44, y], 30, 44, 40, 12), '#a8243c', 0.62, 10);
  paint(line([104, 196, 150, 200, 172, 172, x - 18, y + 10], 8, 18, 18, 8), '#ffc060', 0.75, 6);
  for (const [u, v] of xy([118, 226, 150, 250, 176, 214, 200, 240, 212, 182, 146, 210, 232, 206]))
    paint(line([u - 8, v - 6, u, v + 3, u + 11, v + 5], 1, 6, 1), '#d0401c', 0.6, 1);
  // the sock of dark fur ends in tufts
  const sock = [[-30, 52], [-4, 62], [24, 50]].map(([u, v]) => line([x + u * 0.7, y + 10, x + u, y + v], 34, 3)).join(''); // prettier-ignore
  on(line([x, y + 22, x + 2, y - 40], 70, 60) + sock, SOCK, {shadow: 4});
  paw(on.in({at: [x + 5, y - 50], turn: 0.16, size: 1.2}));
}
/** A pocket with its flap, on the right half of the waistcoat. */
function pocket(half) {
  half('M54 338L104 326L100 384C84 394 66 394 52 388Z', blend(COAT, '#0c5a68', 0.3), {shadow: 4});
  half('M48 334L110 318L109 342L82 356L50 356Z', blend(COAT, '#8af0b0', 0.22), {shadow: 5});
  half(circle(82, 345, 5), GOLD, {shadow: 3});
}
export function chest(own) {
  own('M-96 470C-116 390 -150 300 -130 214C-76 150 76 150 130 214C150 300 116 390 96 470Z', FUR, {shadow: 10});
  for (const side of [-1, 1]) {
    const half = own.in({flip: side});
    const cloth = 'M66 170C84 244 66 312 4 360L4 480H100C118 390 152 310 138 222C122 190 94 174 66 170Z';
    half(cloth, COAT, {shadow: 8});
    const paint = onto(half, cloth);
    // woven stripes, the seam at its side, and folds
    for (let x = 16; x < 150; x += 19) paint(line([x + 12, 160, x + 10, 300, x - 8, 480], 2.6, 2.6, 2.6), '#8af0c0', 0.34, 0.6); // prettier-ignore
    for (let y = 184; y < 480; y += 19) paint(line([0, y + 8, 150, y - 8], 2, 2), '#0a4a5c', 0.34, 0.6);
    paint(line([112, 300, 96, 390, 84, 480], 3, 4, 3), '#0a4a50', 0.8, 1);
    paint(line([140, 280, 124, 390, 104, 480], 10, 34, 30), '#0a3a60', 0.55, 9);
    // the armhole's hem, and that of the front
    half(line([92, 178, 124, 196, 141, 234, 138, 276], 9, 14, 14, 8), blend(COAT, '#063c50', 0.4), {shadow: 5});
    half(line([66, 170, 80, 234, 60, 306, 4, 360], 11, 13, 13, 10), GOLD, {shadow: 4});
    for (let i = 0; i < 5; i++) paint(line([94 - i * 3, 222 + i * 22, 93 - i * 4, 232 + i * 22], 3, 3), '#f8e8a0', 0.9);
    pocket(half);
  }
  own('M-96 146C-104 180 -102 204 -114 232L-82 226L-86 264L-54 250L-50 290L-24 272L0 318L24 272L50 290L54 250L86 264L82 226L114 232C102 204 104 180 96 146Z', CREAM, {shadow: 9}); // prettier-ignore
  for (const way of [[-70, 196, -66, 220, -70, 240], [-36, 214, -34, 240, -38, 264], [0, 220, 2, 256, 0, 290], [36, 214, 36, 240, 38, 264], [70, 196, 68, 220, 70, 240]]) own(line(way, 1, 5, 1), '#d8a8b0', {alpha: 0.5, ...flat}); // prettier-ignore
  // the watch's chain, from a button to a pocket
  const chain = xy([6, 392, 22, 406, 40, 410, 58, 404, 72, 390, 80, 372]);
  for (const [x, y] of chain) own(ring(x, y, 9, 5), '#ffe27a', {shadow: 3});
  for (const y of [384, 424]) {
    own(circle(0, y, 11), GOLD, {shadow: 5});
    own(circle(-3, y - 3, 4), '#fffbe0', flat);
  }
}
/** It is behind the fox. */
export function tail(own) {
  const tufts = [[200, 110, 226, 118, 246, 106], [180, 140, 206, 158, 230, 154], [150, 164, 172, 188, 198, 192]]; // prettier-ignore
  const fur = line([60, 150, 130, 168, 180, 116, 186, 34, 152, -40], 50, 76, 98, 92, 10);
  own(fur + tufts.map((way) => line(way, 44, 26, 2)).join(''), FUR, {shadow: 10});
  const paint = onto(own, fur);
  for (const [x, y] of xy([160, 104, 184, 92, 172, 134, 202, 74, 146, 148, 196, 112]))
    paint(line([x - 4, y - 12, x + 1, y + 2, x - 4, y + 14], 1, 6, 1), '#c8381c', 0.6, 1);
  own('M233 46C241 -8 200 -54 136 -62C160 -34 150 0 140 46C155 34 166 38 174 58C184 38 197 38 206 60C214 40 222 38 233 46Z', CREAM, {shadow: 4}); // prettier-ignore
}
const LOOKS = {
  // it yawns, and one eye is awake already
  yawning: {isOpen: [true, false], hat: nightcap, mouth: laugh},
  bathing: {isOpen: [false, false], hat: partyHat, mouth: laugh},
  // in battles
  stands: {isOpen: [true, true], gaze: 1.6, aside: 22, mouth: smile},
  peers: {isOpen: [true, true], gaze: -2}, // its mouth is behind a lamp's glass
  falls: {isOpen: [false, false], mouth: laugh},
};
export function foxHead(own, look) {
  const {isOpen, gaze = -1, aside = 0, hat, mouth} = LOOKS[look];
  ear(own, {at: [-92, -84], turn: -0.42, flip: -1, size: 1.06});
  ear(own, {at: [92, -84], turn: 0.42, size: 0.96});
  own(HEAD, FUR, {shadow: 12});
  own(CHEEKS, CREAM, {shadow: 4});
  const face = own.in({at: [aside, 0]});
  mouth?.(face.in({at: [0.6 * aside, 0]}));
  const nose = face.in({at: [0.8 * aside, 0]});
  nose('M-34 0C-26 -20 26 -20 34 0C32 20 14 32 0 32C-14 32 -32 20 -34 0Z', INK, {shadow: 5});
  nose(circle(-11, -3, 10, 5.4), '#ffffff', {...flat, alpha: 0.85});
  eyes(face, isOpen, gaze);
  hat?.(own);
}
/** The fox from the waist up. It yawns and stretches its arms. */
export function fox(own) {
  arm(own, -1, [240, 100]);
  arm(own, 1, [250, 112]);
  chest(own);
  foxHead(own.in({at: [0, 10], turn: -0.08}), 'yawning');
}
/** The toes of a paw that holds a thing from behind. They come around its right edge, which is at 0, 0. */
export function toes(own) {
  for (const [y, long] of xy([34, 44, 11, 56, -13, 56, -36, 46])) {
    own(line([8, y, 22 - long, y], 28, 26), SOCK, {shadow: 6});
    own(line([24 - long, y - 6, 21 - long, y, 24 - long, y + 6], 1, 4, 1), '#ffd0b0', {...flat, alpha: 0.8}); // a claw
  }
}
