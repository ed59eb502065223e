// Losaria's head. It is turned towards what she shows to players, and its forms are planes of light and shade. Units and
// parts are those of faces.mjs.
import {blend, circle} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {moved} from '../paper.mjs';

import {mouth as usualMouth, onto, soft} from './faces.mjs';

export {onto};

const SKIN = '#f9cba0';
const HAIR = '#f6cb62';
const SHADE = '#a8405c'; // of skin
const INK = '#5a2a22';
const FACE =
  'M-84 -40C-84 -104 -40 -122 10 -122C58 -122 84 -94 83 -50C83 -38 77 -28 77 -14C79 -2 86 8 83 24C80 46 68 68 52 88C42 101 32 110 20 110C0 109 -34 90 -56 62C-76 38 -84 4 -84 -40Z';

// ---- the face
const skin = (own, look) => {
  own('M-96 -8C-108 -22 -112 4 -104 20C-98 34 -84 36 -78 26Z', blend(SKIN, SHADE, 0.2), {shadow: 4}); // an ear
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.5; // its forms are painted below
  own(look.face, SKIN, {shadow: 8});
  picture.depth = depth;
  const paint = onto(own, look.face);
  const light = '#fff0cc';
  // the side that looks away from the light, from the temple over the cheek to the jaw
  paint(
    'M-100 -130L-50 -130C-62 -90 -66 -50 -62 -16C-60 14 -48 34 -26 56C-12 74 0 92 26 116L-60 130L-110 60Z',
    SHADE,
    0.26,
    14,
  );
  paint('M-40 60C-16 88 4 98 24 99C40 97 50 86 60 72L62 124H-50Z', SHADE, 0.15, 9); // below the jaw
  for (const [at, size] of [[[-30, -8], [36, 26]], [[54, -10], [26, 24]]]) soft(own, at, size, SHADE, 0.3); // prettier-ignore
  soft(own, [34, -70], [50, 40], light, 0.55);
  soft(own, [-18, 30], [32, 20], light, 0.5); // cheekbones
  soft(own, [66, 20], [15, 22], light, 0.4);
  soft(own, [-30, 42], [32, 19], '#f0605c', 0.38);
  soft(own, [66, 42], [18, 18], '#f0605c', 0.36);
  soft(own, [24, 97], [20, 10], light, 0.6); // the chin
  soft(own, [26, 84], [20, 6], SHADE, 0.3);
};
const nose = (own) => {
  const paint = onto(own, FACE);
  paint('M24 -22C22 0 16 18 14 30C16 40 26 42 36 40C32 30 30 6 32 -18Z', SHADE, 0.42, 4); // the side in the shade
  paint('M16 36C24 44 40 44 48 36C46 48 22 50 16 36Z', SHADE, 0.5, 3);
  soft(own, [36, 4], [6, 30], '#fff4d8', 0.6);
  soft(own, [40, 28], [9, 9], '#fff4d8', 0.8);
  own(line([15, 31, 18, 38, 25, 38], 1, 3.4, 1), blend(SKIN, '#7a2038', 0.6), flat);
  own(line([34, 40, 42, 39, 47, 33], 1, 2.6, 1), blend(SKIN, '#7a2038', 0.5), flat);
};

// ---- eyes. The near one is 50 wide, with the nose at its right
const EYE = 'M-27 4C-20 -8 -8 -15 4 -14C15 -13 22 -5 25 6C17 12 6 14 -4 13C-14 12 -22 9 -27 4Z';
const GLAD_EYE = 'M-27 5C-20 -8 -8 -15 4 -14C15 -13 22 -5 25 6C16 8 6 9 -4 9C-14 9 -22 8 -27 5Z';
const WIDE_EYE = 'M-26 4C-22 -13 -9 -23 4 -22C16 -21 23 -9 25 5C18 17 6 21 -4 20C-14 19 -22 13 -26 4Z';
const lidOf = (high) =>
  `M-38 -3C-33 2 -30 2 -26 4C-20 ${-4 - high * 0.4} -9 ${-high + 5} 4 ${-high + 5}C14 ${-high + 5} 21 -4 26 7C26 -8 17 ${-high - 1.6} 4 ${-high - 2.6}C-9 ${-high - 3} -20 ${-high * 0.8} -28 -6C-32 -3 -35 -3 -38 -3Z`;
const SHUT = {
  smile: line([-28, 9, -18, -5, 0, -10, 17, -5, 26, 8], 3, 7, 7, 6, 2),
  hurt: line([-26, -14, 0, -5, 24, 3, 0, 7, -24, 13], 3, 7, 7, 7, 3),
  shut: line([-31, -1, -18, 9, 0, 12, 16, 9, 26, 1], 3, 6, 7, 5, 2),
};
const OPEN = {
  open: {},
  wide: {isWide: true},
  worried: {isWide: true, tilt: -0.12, gaze: [0.36, 0.12]},
  sad: {lid: 5, tilt: -0.16, gaze: [0.14, 0.4]},
  wild: {lid: 3, tilt: 0.14, gaze: [0.34, 0]},
  starry: {isWide: true, iris: 1.14},
  aside: {lid: 3, gaze: [-0.5, 0]},
  glad: {isGlad: true},
  low: {lid: 9, gaze: [0.2, 0.5]},
};
const EACH = {wink: ['open', 'smile'], 'open smile': ['open', 'smile']};
function openEye(own, {eye, isTearful}, {lid = 0, tilt = 0, iris = 1, isWide, isGlad, gaze: [aside, down]}) {
  const put = own.in({turn: tilt});
  const shape = isWide ? WIDE_EYE : isGlad ? GLAD_EYE : EYE;
  const high = isWide ? 22 : 14;
  put(line([-25, -high * 0.9, -8, -high - 9, 8, -high - 9, 24, -high * 0.6], 1, 3, 3, 1), blend(SKIN, SHADE, 0.6), {alpha: 0.7, ...flat}); // prettier-ignore
  put(shape, '#fdf1e8', flat);
  const paint = onto(put, shape);
  const [x, y] = [aside * 20 - 1, down * 12 - 2 + lid * 0.4];
  const r = 15.4 * iris;
  paint(circle(x, y, r, r * 1.08), blend(eye, '#34100c', 0.72));
  paint(circle(x, y + 1.4, r * 0.84, r * 0.9), eye);
  paint(circle(x, y + r * 0.56, r * 0.6, r * 0.4), '#ffd878', 0.8, 2);
  paint(circle(x, y, r * 0.46, r * 0.5), '#2a1018');
  paint(`M-40 -40H40V${-high + 12 + lid}C20 ${-high + 6 + lid} -14 ${-high + 4 + lid} -40 ${8 + lid}Z`, '#5a3060', 0.42, 2); // prettier-ignore
  paint(circle(x + 5.4, y - 5.4, 4.2), '#ffffff');
  paint(circle(x - 5, y + 6, 2), '#fff4d0');
  if (isTearful) paint(line([-24, 11, 0, 15, 20, 10], 3, 6, 3), '#e8f8ff');
  if (lid) paint(`M-44 -40H44V${lid - high + 6}C24 ${lid - high} -14 ${lid - high} -44 ${lid + 4}Z`, blend(SKIN, SHADE, 0.16)); // prettier-ignore
  put(line([-20, 14, -4, isGlad ? 12 : isWide ? 22 : 16, 10, isWide ? 19 : 13.6, 23, 8], 0.6, 2, 2, 0.6), blend(SKIN, SHADE, 0.6), {alpha: 0.8, ...flat}); // prettier-ignore
  put(lidOf(high - lid), INK, flat);
}
const NEAR = {at: [-27, -4], size: 1.08};
const FAR = {at: [54, -5], size: 1.04};
const eyes = (own, look, name, gaze) => {
  [NEAR, FAR].forEach((at, i) => {
    const eye = own.in({...at, flip: i ? -0.76 : 1});
    const kind = EACH[name]?.[i] ?? name;
    if (SHUT[kind]) return eye(SHUT[kind], INK, flat);
    const [x, y] = OPEN[kind].gaze ?? gaze?.map((by) => by * 0.42) ?? [0.26, 0.04];
    openEye(eye, look, {...OPEN[kind], gaze: [i ? -x : x, y]});
  });
};

// ---- brows
const BROWS = {level: [0, 0], up: [7, -0.06], angry: [-7, 0.26], sad: [5, -0.28], doubt: [8, -0.1, -3, 0.14]};
const brows = (own, look, name) => {
  const [near, turn, far = near, farTurn = turn] = BROWS[name];
  const shape = line([-34, 7, -16, -4, 8, -5, 30, 3], 1.4, 5, 6.6, 4);
  own(shape, '#a8702c', {at: [-30, -42 - near], turn, shadow: 1.5});
  own(shape, '#a8702c', {at: [57, -43 - far], turn: -farTurn, flip: -0.74, shadow: 1.5});
};

// ---- hair
const DEEP = blend(HAIR, '#a0522c', 0.42);
const DIM = blend(HAIR, '#8a3c1c', 0.11);
const PALE = blend(HAIR, '#fff6cc', 0.5);
/** Lays locks, from back to front: the points of each with its widths. */
const locks = (own, all) => {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.5; // or thin locks would get dark on one side
  for (const [tone, way, ...wide] of all) {
    const shape = line(way, ...wide);
    own(shape, tone, {shadow: 4});
    const shifted = (by) => way.map((v, i) => (i % 2 ? v : v + by));
    const most = Math.max(...wide);
    const paint = onto(own, shape);
    paint(line(shifted(most * 0.26), 1, most * 0.3, 1), blend(tone, '#8a3c1c', 0.4), 0.5, 2);
    paint(line(shifted(-most * 0.14), 1, most * 0.2, 1), blend(tone, '#fffbe0', 0.6), 0.6, 1.4);
  }
  picture.depth = depth;
};
const back = (own) => {
  const mid = blend(HAIR, '#a0522c', 0.2);
  own('M-50 -122C-132 -110 -136 -20 -132 30C-138 80 -158 120 -122 162C-84 178 -60 140 -40 132H50C70 142 92 176 122 156C148 116 128 70 122 30C124 -30 124 -112 60 -122Z', DEEP, {shadow: 10}); // prettier-ignore
  locks(own, [
    [DEEP, [-60, 10, -84, 60, -62, 110, -82, 180], 20, 46, 40, 2],
    [mid, [-90, -60, -124, 0, -104, 60, -136, 116, -104, 190], 20, 48, 50, 40, 2],
    [HAIR, [-104, -50, -142, 16, -122, 70, -156, 118, -142, 164], 14, 34, 36, 28, 2],
    [DEEP, [64, 10, 86, 60, 66, 110, 86, 172], 20, 42, 38, 2],
    [mid, [84, -60, 112, 0, 96, 60, 124, 112, 96, 180], 20, 42, 46, 36, 2],
    [HAIR, [96, -50, 126, 16, 112, 66, 142, 112, 130, 154], 12, 28, 32, 26, 2],
  ]);
};
const SWEEP =
  'M26 -116C4 -84 -30 -66 -58 -48C-74 -34 -80 -10 -82 14C-86 44 -92 70 -112 96C-132 60 -116 10 -122 -30C-124 -100 -70 -152 2 -151C22 -150 30 -130 26 -116Z';
const FAR_SWEEP =
  'M18 -120C36 -96 64 -84 80 -64C92 -46 94 -20 94 6C94 34 98 58 112 82C124 50 112 14 114 -24C114 -92 80 -153 4 -151C0 -142 10 -128 18 -120Z';
const front = (own, look) => {
  const onSkin = onto(own, look.face);
  const all = [
    [DIM, [16, -138, -46, -128, -98, -80, -108, -10, -100, 50, -124, 112], 8, 30, 38, 34, 26, 2],
    [HAIR, [22, -128, -30, -106, -76, -66, -88, -8, -84, 44, -98, 88], 6, 30, 32, 24, 16, 1],
    [PALE, [24, -126, 2, -92, -36, -66, -70, -44], 6, 26, 22, 1],
    [HAIR, [22, -128, 18, -98, 0, -74, -24, -56], 6, 22, 16, 1],
    [DIM, [18, -138, 70, -124, 100, -76, 104, -10, 100, 44, 118, 98], 8, 26, 32, 28, 22, 2],
    [PALE, [20, -128, 50, -108, 84, -80, 98, -30, 95, 14, 102, 52], 6, 24, 20, 14, 11, 1],
  ];
  for (const sheet of [SWEEP, FAR_SWEEP]) onSkin(moved(sheet, -4, 11), '#a0304c', 0.42, 4);
  for (const [, way, ...wide] of all.slice(2, 4)) onSkin(moved(line(way, ...wide), -5, 12), '#a0304c', 0.42, 3);
  for (const sheet of [SWEEP, FAR_SWEEP]) own(sheet, blend(HAIR, '#8a3c1c', 0.2), {shadow: 4});
  locks(own, all);
  soft(own, [-50, -104], [46, 16], '#fffbe0', 0.6);
  soft(own, [72, -100], [28, 20], '#fffbe0', 0.7);
};

// ---- a halo of light, on which a paper boat sails with its lantern, because she keeps the harbour's
export const boat = (own) => {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.3; // or its folds would get round
  own('M-17 -8L1 -47L20 -8Z', '#fff6e4', {shadow: 3});
  own('M1 -47L20 -8H4Z', '#f0b8a0', flat);
  own('M-39 -19L-17 -9H20L42 -21L24 10H-20Z', '#f2604e', {shadow: 4});
  own('M-39 -19L-17 -9H20L42 -21L37 -12L21 -1H-18L-34 -11Z', '#ff9478', flat);
  picture.depth = depth;
  soft(own, [-2, -18], [17, 17], '#ffc050', 0.7);
  own('M-2 -34C8 -24 8 -10 -2 -9C-12 -10 -12 -22 -2 -34Z', '#ffc83c', flat);
  own('M-2 -24C3 -18 3 -11 -2 -11C-7 -11 -7 -17 -2 -24Z', '#fffbe0', flat);
};
const hat = (own) => {
  const halo = own.in({at: [8, -168], turn: -0.1});
  const {picture, place} = halo;
  const scale = Math.abs(place.sy);
  const hoop = (wide, high, by) => circle(0, 0, wide, high) + circle(0, 0, wide - by, high - by * 0.7);
  const glow = (shape, tone, alpha, blur) => {
    const mask = picture.cover(shape, {...place, holes: true}, 2 * blur * scale);
    picture.paint(picture.blur(mask, Math.max(1, blur * scale)), tone, {alpha, isFlat: true});
  };
  glow(hoop(88, 25, 16), '#ffb43c', 0.7, 18);
  glow(hoop(84, 22, 10), '#ffe08a', 0.9, 5);
  glow(hoop(82, 20, 5), '#fffdf0', 1, 1);
  boat(halo.in({at: [36, 14], turn: 0.16, size: 1.3}));
};

// ---- the mouth, with lips if it is closed
const mouth = (own, look, name) => {
  const kind = name === 'calm' ? look.rests : name;
  if (kind !== 'smile') return usualMouth(own, look, name);
  const on = own.in({at: [26, 67], size: 0.94});
  on('M-27 -5C-14 -3 -8 -7 -1 -7C3 -7 4 -5 7 -5C11 -8 17 -6 29 -9C22 9 13 16 1 16C-10 15 -20 8 -27 -5Z', '#dc7870', {alpha: 0.75, ...flat}); // prettier-ignore
  on(line([-32, -8, -18, 1, 0, 4, 16, 1, 32, -12], 1, 4, 4, 3, 1), '#8a2c3c', flat);
  soft(on, [4, 9], [10, 3.6], '#ffd0bc', 0.8);
};

export const losaria = {
  skin: SKIN,
  hair: HAIR,
  eye: '#b8681c',
  face: FACE,
  rests: 'smile',
  size: 0.87, // compared with heads of other leaders
  lips: {at: [27, 66], size: 0.7},
  back,
  front,
  hat,
  draws: {skin, nose, eyes, brows, mouth},
};
