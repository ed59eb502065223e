// Losaria's head, drawn like a toy: large eyes, a tiny nose, and hair in a few bold locks. Units and parts are those of
// faces.mjs.
import {blend, circle} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {moved} from '../paper.mjs';

import {onto, soft} from './faces.mjs';

export {onto};

const SKIN = '#fbcfa6';
const HAIR = '#f8c64e';
const SHADE = '#d0604c'; // of skin
const INK = '#4a2030';
const ROSE = '#f4685c';
const FACE =
  'M-88 -24C-92 -98 -46 -124 8 -124C64 -124 92 -94 90 -30C91 -14 93 6 88 26C80 66 52 102 21 102C-14 102 -56 82 -74 46C-84 26 -87 0 -88 -24Z';

/** Draws with less of the round form that each sheet gets. */
const flatter = ({picture}, by, draw) => {
  const {depth} = picture;
  picture.depth = depth * by;
  draw();
  picture.depth = depth;
};

// ---- the face
const skin = (own, {face}) => {
  flatter(own, 0.3, () => own(face, SKIN, {shadow: 8}));
  const paint = onto(own, face);
  paint('M-110 -130H-70C-84 -60 -78 30 -40 66C-14 90 30 96 60 74L40 130H-110Z', SHADE, 0.24, 8); // away from the light
  for (const [at, size] of [[[-46, 44], [25, 17]], [[74, 44], [17, 16]]]) soft(own, at, size, ROSE, 0.62); // prettier-ignore
};
const nose = (own) => {
  soft(own, [35, 33], [12, 9], ROSE, 0.5);
  own(line([27, 34, 33, 40, 42, 36], 1.6, 4.4, 1.6), blend(SKIN, '#a83c40', 0.7), flat);
};

// ---- eyes. The near one is 50 wide, with the nose at its right
/** high, low: how far the eye is open above and below its middle */
const eyeShape = (high, low) =>
  `M-25 4C-26 ${4 - high * 0.62} -14 ${-high} 1 ${-high}C16 ${-high} 26 ${4 - high * 0.62} 25 4C25 ${low * 0.7} 14 ${low} 1 ${low}C-14 ${low} -25 ${low * 0.7} -25 4Z`;
const SHUT = {
  smile: line([-27, 12, -18, -4, 0, -11, 18, -5, 27, 11], 3, 8, 8.4, 8, 3),
  hurt: line([-26, -14, 0, -4, 22, 4, 0, 11, -24, 18], 3, 8, 8, 8, 3),
  shut: line([-29, 1, -17, 12, 0, 16, 17, 12, 27, 2], 3, 7.4, 8.4, 7.4, 3),
};
/** tilt: how far the inner end is down; iris: its size; gaze: where the eye looks */
const OPEN = {
  open: {},
  wide: {high: 36, low: 32, iris: 0.86},
  worried: {high: 32, tilt: -0.12, gaze: [0.3, 0.1]},
  sad: {high: 20, tilt: -0.2, gaze: [0.1, 0.3]},
  wild: {high: 20, tilt: 0.2, gaze: [0.3, 0]},
  starry: {high: 35, low: 31, iris: 1.12, hasStars: true},
  aside: {high: 24, gaze: [-0.7, 0]},
  glad: {low: 19},
  low: {high: 14, gaze: [0.1, 0.6]},
};
const EACH = {wink: ['open', 'smile'], 'open smile': ['open', 'smile']};
function openEye(own, {eye, isTearful}, {high = 30, low = 28, tilt = 0, iris = 1, hasStars, gaze: [aside, down]}) {
  const put = own.in({turn: tilt});
  const shape = eyeShape(high, low);
  put(shape, '#fffaf2', flat);
  const paint = onto(put, shape);
  const [x, y] = [aside * 11, down * 10 - 1];
  const r = 21.4 * iris;
  paint(circle(x, y, r, r * 1.2), blend(eye, INK, 0.5));
  paint(circle(x, y + 2, r * 0.86, r * 1.04), eye);
  paint(circle(x, y + r * 0.66, r * 0.62, r * 0.44), '#ffc860', 0.9, 2);
  paint(circle(x, y, r * 0.56, r * 0.7), '#2c1020');
  paint(circle(x + 7, y - 9, hasStars ? 8.6 : 7), '#ffffff');
  if (hasStars) paint(circle(x - 7, y + 11, 4), '#ffffff');
  if (isTearful) paint(line([-24, low - 8, 0, low - 1, 22, low - 8], 3, 9, 3), '#d8f0ff');
  // the lid, whose lashes point away from the nose
  const top = (x, by) => [x, 4 - high * by];
  put(line([-36, -high * 0.36, ...top(-25, 0.5), ...top(-14, 0.98), 1, -high - 1, ...top(16, 0.98), ...top(26, 0.3)], 1, 7, 8.6, 8.6, 7, 2), INK, flat); // prettier-ignore
}
const PLACES = [
  {at: [-31, 0], size: 1.14},
  {at: [60, 0], size: 1.14, flip: -0.84},
];
const eyes = (own, look, name, gaze) => {
  PLACES.forEach((at, i) => {
    const eye = own.in(at);
    const kind = EACH[name]?.[i] ?? name;
    if (SHUT[kind]) return eye(SHUT[kind], INK, flat);
    const [x, y] = OPEN[kind].gaze ?? gaze?.map((by) => by * 0.5) ?? [0.26, 0.04];
    openEye(eye, look, {...OPEN[kind], gaze: [i ? -x : x, y]});
  });
};

// ---- brows
const BROWS = {level: [0, 0], up: [8, -0.06], angry: [-7, 0.32], sad: [5, -0.34], doubt: [9, -0.1, -5, 0.2]};
const brows = (own, look, name) => {
  const [near, turn, far = near, farTurn = turn] = BROWS[name];
  const shape = line([-23, 6, -8, -3, 8, -4, 23, 3], 2, 7, 7.4, 3);
  own(shape, '#9a5622', {at: [-34, -53 - near], turn, ...flat});
  own(shape, '#9a5622', {at: [63, -53 - far], turn: -farTurn, flip: -0.82, ...flat});
};

// ---- hair
const DEEP = blend(HAIR, '#b04a20', 0.44);
const DIM = blend(HAIR, '#c05a20', 0.24);
const PALE = blend(HAIR, '#fff8d0', 0.6);
/** Lays bold locks, from back to front: the points of each with its widths. Each has one stroke of light and one of shade. */
const locks = (own, all) =>
  flatter(own, 0.5, () => {
    for (const [tone, way, ...wide] of all) {
      const shape = line(way, ...wide);
      own(shape, tone, {shadow: 5});
      const most = Math.max(...wide);
      const beside = (by) => way.map((v, i) => (i % 2 ? v : v + by * most));
      const paint = onto(own, shape);
      const thin = (by) => wide.map((v) => v * by);
      paint(line(beside(0.3), ...thin(0.3)), blend(tone, '#b04a20', 0.36), 0.7, 1.4);
      paint(line(beside(-0.16), ...thin(0.16)), blend(tone, '#fffbe0', 0.6), 0.8, 1);
    }
  });
const back = (own) => {
  own('M-98 40C-124 -60 -96 -148 6 -148C104 -148 126 -60 104 40C60 70 -60 70 -98 40Z', DEEP, {shadow: 8});
  locks(own, [
    [DEEP, [-84, -30, -112, 30, -92, 84, -112, 132, -146, 150], 40, 46, 38, 26, 2],
    [DIM, [-88, -60, -128, 10, -112, 70, -142, 116, -186, 118], 40, 54, 48, 32, 2],
    [HAIR, [-84, -90, -134, -30, -130, 26, -162, 66, -206, 58], 40, 52, 46, 30, 2],
    [blend(HAIR, PALE, 0.2), [-70, -124, -124, -90, -132, -36, -158, -2, -194, -14], 30, 42, 38, 25, 2],
    [DEEP, [86, -30, 112, 30, 96, 80, 114, 124, 146, 140], 36, 42, 34, 24, 2],
    [DIM, [90, -60, 126, 10, 114, 66, 142, 106, 180, 104], 36, 46, 40, 28, 2],
    [HAIR, [80, -100, 122, -50, 120, 10, 144, 46, 178, 40], 30, 42, 38, 25, 2],
  ]);
};
const SWEEP =
  'M46 -116C30 -94 -16 -74 -70 -62C-82 -42 -84 -10 -90 22C-94 44 -104 58 -118 66C-126 30 -130 -26 -118 -70C-102 -124 -50 -154 8 -152C40 -151 54 -134 46 -116Z';
const FAR_SWEEP =
  'M26 -122C36 -96 62 -70 86 -56C94 -40 94 -16 97 12C99 32 106 46 118 54C126 16 126 -40 114 -80C98 -128 56 -154 8 -152C6 -140 14 -126 26 -122Z';
const front = (own, look) => {
  const onSkin = onto(own, look.face);
  for (const sheet of [SWEEP, FAR_SWEEP]) onSkin(moved(sheet, -2, 11), SHADE, 0.5, 2);
  flatter(own, 0.5, () => {
    own(FAR_SWEEP, DIM, {shadow: 4});
    own(SWEEP, HAIR, {shadow: 5});
  });
  const far = onto(own, FAR_SWEEP);
  far(line([34, -138, 72, -108, 100, -62, 108, 20], 2, 9, 10, 2), PALE, 0.7, 1);
  const near = onto(own, SWEEP);
  near(line([30, -140, -20, -112, -78, -76, -100, -20, -106, 50], 2, 8, 10, 9, 2), DIM, 1, 1);
  near(line([20, -146, -40, -130, -92, -84, -112, -30], 2, 13, 14, 2), PALE, 0.9, 1);
  near(line([36, -122, 0, -98, -40, -80, -68, -72], 1, 6, 6, 1), PALE, 0.8, 1);
};

// ---- a halo of light, on which a paper boat sails with its lantern, because she keeps the harbour's
const boat = (own) => {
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
  const on = own.in({at: [8, -172], turn: -0.06});
  const arc = (from, to) =>
    Array.from({length: 33}, (_, i) => from + ((to - from) * i) / 32).flatMap((t) => [
      Math.cos(t) * 88,
      Math.sin(t) * 23,
    ]);
  const hoop = (from, to, glow) => {
    on(line(arc(from, to), 7, 7, 7), '#ffe08a', {glow, glowColor: '#ffb43c', ...flat});
    on(line(arc(from, to), 3.4, 3.4, 3.4), '#fffdf0', flat);
  };
  hoop(0, 2 * Math.PI, 14);
  boat(on.in({at: [0, 14], size: 1.2}));
  hoop(1.2, 1.94, 4); // the hull lies in it
};

// ---- the mouth: one line, or a simple opening
const CLOSED = {
  smile: [-27, -8, -14, 4, 2, 8, 17, 4, 30, -12],
  calm: [-17, -2, -6, 4, 8, 4, 20, -4],
  smirk: [-16, 3, 0, 6, 14, 1, 26, -12],
  firm: [-16, 2, 2, 2, 20, 0],
  pout: [-15, 7, -4, -1, 8, -1, 19, 6],
  wobble: [-19, 6, -9, -2, 2, 4, 12, -2, 22, 4],
};
const OPENINGS = {
  talk: 'M-17 -4C-8 -8 12 -9 21 -7C22 8 13 17 2 17C-9 17 -17 8 -17 -4Z',
  giggle: 'M-24 -9C-10 -3 14 -4 28 -12C30 10 18 22 3 22C-13 22 -25 10 -24 -9Z',
  laugh: 'M-30 -12C-12 -5 16 -6 34 -16C37 12 22 30 3 30C-17 30 -32 14 -30 -12Z',
  roar: 'M-22 -12C-10 -18 16 -19 26 -14C34 4 26 28 3 29C-20 28 -31 8 -22 -12Z',
  cry: 'M-22 17C-26 -4 -12 -14 2 -14C18 -14 28 -4 26 15C14 8 -10 9 -22 17Z',
  oh: circle(4, 5, 10, 13),
  hurt: 'M-17 9C-20 -5 -8 -11 4 -11C17 -12 26 -6 25 4C22 12 12 11 3 11C-7 11 -15 16 -17 9Z',
};
const ALIKE = {merry: 'laugh', grin: 'giggle', frown: 'pout', small: 'firm'}; // names of other people's mouths
const mouth = (own, look, name) => {
  const kind = name === 'calm' ? look.rests : (ALIKE[name] ?? name);
  const on = own.in({at: [27, 62]});
  if (CLOSED[kind]) return on(line(CLOSED[kind], 3, 5.4, 5.4, 3), '#9c2c3c', flat);
  const opening = OPENINGS[kind];
  on(opening, '#8c2036', flat);
  onto(on, opening)(circle(4, 25, 19, 14), '#f4766c');
};

export const losaria = {
  skin: SKIN,
  hair: HAIR,
  eye: '#a85a1e',
  face: FACE,
  rests: 'smile',
  size: 0.87, // compared with heads of other leaders
  back,
  front,
  hat,
  draws: {skin, nose, eyes, brows, mouth},
};
