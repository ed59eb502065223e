// Losaria's head: a face in the light of her lantern, and hair with a few bold locks. Units and parts are those of classes.mjs.
import {blend, circle} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {moved} from '../paper.mjs';

import {onto, outline, soft} from './faces.mjs';

const HAIR = '#f8c64e';
const SHADE = '#d0604c'; // of skin

/** Draws with less of the round form that each sheet gets. */
const flatter = ({picture}, by, draw) => {
  const {depth} = picture;
  picture.depth = depth * by;
  draw();
  picture.depth = depth;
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
      paint(line(beside(-0.16), ...thin(0.16)), blend(tone, '#fffbe0', 0.6), 0.5, 1.4);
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
const LOOSE = [
  [[28, -126, 10, -98, -18, -76, -48, -62], HAIR],
  [[28, -126, 34, -98, 50, -76, 74, -64], DIM],
];
const front = (own, look) => {
  const onSkin = onto(own, look.face);
  for (const sheet of [SWEEP, FAR_SWEEP]) onSkin(moved(sheet, -2, 11), SHADE, 0.5, 2);
  flatter(own, 0.5, () => {
    own(FAR_SWEEP, DIM, {shadow: 4});
    own(SWEEP, HAIR, {shadow: 5});
  });
  const far = onto(own, FAR_SWEEP);
  far(line([34, -138, 72, -108, 100, -62, 108, 20], 2, 9, 10, 2), PALE, 0.5, 1.4);
  const near = onto(own, SWEEP);
  near(line([30, -140, -20, -112, -78, -76, -100, -20, -106, 50], 2, 8, 10, 9, 2), DIM, 1, 1);
  near(line([20, -146, -40, -130, -92, -84, -112, -30], 2, 13, 14, 2), PALE, 0.55, 1.6);
  near(line([36, -122, 0, -98, -40, -80, -68, -72], 1, 6, 6, 1), PALE, 0.5, 1);
  near(circle(40, -126, 14, 16), DIM, 0.7, 5); // the parting
  near(line([30, -126, 6, -112, -44, -92, -80, -66, -94, -20], 1, 4, 5, 4, 1), DEEP, 0.6, 0.6);
  near(line([30, -146, -30, -136, -78, -100, -104, -50], 1, 3, 4, 1), DEEP, 0.5, 0.6);
  // two thin locks that have come loose
  for (const [way, tone] of LOOSE) {
    onSkin(moved(line(way, 2, 12, 10, 1.4), -2, 7), SHADE, 0.4, 2);
    flatter(own, 0.5, () => own(line(way, 2, 12, 10, 1.4), tone, {shadow: 3}));
    onto(own, line(way, 2, 12, 10, 1.4))(line(way, 1, 4, 3, 0.6), PALE, 0.8, 0.6);
  }
};

// ---- the face, in the light of a lantern in front of her
const GLEAM = '#fff2cc';
/** Shade on the cheek that looks away, light on the other one, and lids. */
const modelled = (own, {face}) => {
  const paint = onto(own, face);
  paint('M-110 -70C-66 -40 -74 58 22 112L-20 140H-130Z', SHADE, 0.34, 13);
  for (const [x, wide] of [[-32, 33], [55, 28]]) paint(circle(x, -20, wide, 17), SHADE, 0.2, 7); // prettier-ignore
  paint(circle(84, 8, 13, 44), GLEAM, 0.6, 9);
  paint(circle(18, 92, 17, 7), GLEAM, 0.4, 5);
  paint(circle(18, 79, 12, 3), SHADE, 0.3, 2);
};
/** A small nose whose tip looks at the light. */
const nose = (own, {face}) => {
  const paint = onto(own, face);
  paint(line([21, 16, 18, 26, 19, 36], 2, 7, 9), SHADE, 0.3, 4);
  paint(line([28, 20, 30, 25, 31, 30], 3, 6, 8), GLEAM, 0.7, 1.8);
  paint(line([18, 35, 26, 40, 35, 35], 2.4, 5, 2), blend(SHADE, '#7a2430', 0.3), 0.8, 0.7);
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
/** wide: how thick its light is; large: the boat's size */
export const halo = (on, {wide = 7, large = 1.2} = {}) => {
  const arc = (from, to) =>
    Array.from({length: 33}, (_, i) => from + ((to - from) * i) / 32).flatMap((t) => [
      Math.cos(t) * 88,
      Math.sin(t) * 23,
    ]);
  const hoop = (from, to, glow) => {
    const band = (width) => line(arc(from, to), width, width, width);
    on(band(wide), '#ffe08a', {glow, glowColor: '#ffb43c', ...flat});
    on(band(wide - 3.6), '#fffdf0', flat);
  };
  hoop(0, 2 * Math.PI, 14);
  boat(on.in({at: [0, 14], size: large}));
  // The front of the hoop hides the hull's lower edge.
  const hullHalf = Math.asin(0.302 * large); // as an angle
  hoop(Math.PI / 2 - hullHalf, Math.PI / 2 + hullHalf, 4);
};
const hat = (own) => halo(own.in({at: [8, -172], turn: -0.06}));

export const losaria = {
  skin: '#fccc9e',
  hair: HAIR,
  eye: '#d4801c',
  hasLashes: true,
  eyeSize: 1.14,
  opened: {wide: {high: 27, low: 20, lid: 5, iris: 0.96}}, // surprised, but warm
  brow: [11, 0, -0.03],
  browTone: '#9a5622',
  rests: 'smile',
  lips: {at: [15, 64], size: 0.9},
  face: outline({cheek: 3, jaw: -2, chin: -5, long: 112}),
  mark: modelled,
  draws: {nose},
  size: 0.87, // compared with heads of other leaders
  back,
  front,
  hat,
};
