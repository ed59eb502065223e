// Losaria's head in the first story scene, where her lantern wakes a creature. It is the head of
// leader_heads/losaria.mjs, seen from near: the lantern is on the right, and her hair flies to the left.
import {blend, circle} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {losaria} from '../leader_heads/losaria.mjs';
import {moved} from '../paper.mjs';

export const SKIN = '#ffb98a'; // deeper than elsewhere, because the lantern brightens it
const RED = '#b4304c'; // the deep shade of skin
const DUSK = '#7c2c78'; // shade that looks towards the night
const GLOW = '#ffe9b4'; // skin in the lantern's light
const LINES = '#5a2018';

// ---- hair, from bright to dark
const HAIR = losaria.hair;
const PALE = '#ffe57c';
const AMBER = '#c8601c';
const DIM = blend(HAIR, '#d87a1c', 0.24);
const DEEP = blend(HAIR, '#c0541c', 0.46);
const DEEPEST = '#8c3436';
/** Bold locks from back to front: the tone, the points, and the width at each. Each has a dark and a bright side. */
function locks(own, all) {
  for (const [tone, way, ...wide] of all) {
    const shape = line(way, ...wide);
    own(shape, tone, {shadow: 9});
    const paint = onto(own, shape);
    const beside = (by) => way.map((v, i) => (i % 2 ? v + by * wide[(i - 1) / 2] : v));
    const thin = (by) => wide.map((v) => Math.max(1, v * by));
    paint(line(beside(0.36), ...thin(0.56)), blend(tone, '#a83c2c', 0.5), 0.6, 4);
    paint(line(beside(0.12), ...thin(0.07)), AMBER, 0.7, 0.6);
    paint(line(beside(-0.24), ...thin(0.2)), blend(tone, PALE, 0.75), 0.85, 1.4);
    paint(line(beside(-0.06), ...thin(0.06)), blend(tone, PALE, 0.6), 0.7, 0.6);
  }
}
export const hairBehind = (own) => {
  own('M-96 56C-134 -50 -104 -152 8 -152C104 -152 124 -70 108 30C74 84 -60 96 -96 56Z', DEEPEST, {shadow: 8});
  locks(own, [
    [DEEP, [88, -40, 110, 20, 98, 70, 112, 108, 140, 114], 36, 44, 36, 22, 2],
    [DEEP, [-50, 50, -88, 92, -132, 94, -176, 128], 56, 60, 40, 2],
    [DEEP, [-64, 0, -118, 54, -174, 46, -224, 84], 60, 68, 50, 2],
    [DIM, [-74, -54, -138, 4, -196, -6, -262, 36], 60, 72, 54, 2],
    [DIM, [88, -80, 118, -30, 112, 30, 134, 62, 160, 58], 32, 42, 36, 22, 2],
    [HAIR, [-66, -106, -138, -62, -196, -68, -250, -34, -286, -48], 56, 70, 56, 30, 2],
    [HAIR, [-34, -136, -110, -124, -166, -134, -214, -112, -240, -128], 36, 50, 40, 22, 2],
  ]);
};
// Her hair is parted above her nose, and falls to both sides.
const SWEEP =
  'M42 -154C50 -124 20 -96 -22 -82C-52 -72 -74 -56 -83 -26C-86 0 -88 20 -100 40C-112 58 -134 66 -156 58C-138 40 -136 4 -132 -30C-126 -104 -70 -164 4 -164C22 -164 36 -162 42 -154Z';
const FAR_SWEEP =
  'M30 -156C34 -118 58 -88 80 -68C94 -52 92 -22 98 6C102 28 110 42 126 46C132 14 130 -44 118 -84C104 -132 68 -158 30 -156Z';
const hairInFront = (own) => {
  const onSkin = onto(own, FACE);
  for (const sheet of [SWEEP, FAR_SWEEP]) onSkin(moved(sheet, -5, 14), RED, 0.46, 4);
  own(FAR_SWEEP, blend(HAIR, PALE, 0.15), {shadow: 5});
  const far = onto(own, FAR_SWEEP);
  far(line([28, -128, 52, -88, 80, -56, 88, 0, 104, 40], 10, 18, 16, 10, 4), AMBER, 0.55, 4);
  far(line([48, -146, 92, -110, 116, -50, 118, 20], 3, 12, 12, 2), PALE, 0.9, 1.5);
  far(line([40, -138, 74, -100, 100, -54, 106, 10], 1, 4, 4, 1), AMBER, 0.6, 0.6);
  own(SWEEP, HAIR, {shadow: 8});
  const near = onto(own, SWEEP);
  near(line([-60, -166, -124, -106, -136, -20, -150, 60], 30, 60, 54, 36), '#8c2c54', 0.62, 11);
  near(line([46, -122, 10, -80, -54, -58, -84, -22, -104, 40, -150, 62], 12, 22, 22, 18, 16, 6), AMBER, 0.7, 4);
  near(line([36, -150, 6, -116, -50, -94, -88, -54, -104, 4], 4, 20, 24, 18, 2), PALE, 0.85, 3);
  for (const way of [
    [40, -138, 8, -100, -48, -78, -86, -40, -104, 20],
    [20, -158, -40, -132, -90, -90, -114, -30, -118, 36],
    [-6, -162, -70, -136, -112, -84, -126, -20],
  ])
    near(line(way, 1, 5, 5, 4, 1), AMBER, 0.7, 0.8);
};

// ---- face: it is turned to the right, so the far cheek stands out, and the chin is right of the middle
const FACE =
  'M-89 -20C-95 -94 -46 -122 8 -122C60 -122 88 -96 87 -56C87 -42 82 -34 84 -20C96 -6 102 16 96 38C91 58 78 72 66 84C55 95 42 101 24 101C0 101 -32 96 -56 76C-82 54 -90 18 -89 -20Z';
/** The planes that look towards the lantern are bright, and those that look away get violet. */
function skin(own) {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.2;
  own(FACE, SKIN, {shadow: 12});
  picture.depth = depth;
  const paint = onto(own, FACE);
  paint('M-110 -130H-34C-72 -70 -70 -20 -54 20C-40 58 -8 84 36 96L30 130H-110Z', DUSK, 0.5, 8);
  paint('M-110 -130H-66C-86 -50 -84 10 -66 46C-50 74 -20 96 20 104L0 130H-110Z', DUSK, 0.5, 6);
  paint('M4 -120C20 -90 24 -60 20 -34C20 -10 24 -2 26 6L46 16C60 0 110 10 110 -20V-130Z', GLOW, 0.62, 6); // forehead
  paint('M110 -10C76 -2 62 18 62 40C66 56 62 70 56 84C60 96 50 108 40 120H120Z', '#fff0b8', 0.9, 5); // far cheek and jaw
  paint(circle(-10, 36, 26, 15), GLOW, 0.6, 8); // near cheek
  paint(circle(-36, 42, 26, 16), '#ff4048', 0.5, 9);
  paint(circle(80, 36, 13, 13), '#ff5a3c', 0.5, 6);
  paint(circle(36, 87, 19, 8), GLOW, 0.8, 5); // chin
  paint(line([10, 79, 28, 83, 46, 78], 2, 6, 2), RED, 0.34, 2.5); // below her lip
}
const SHADE = blend(SKIN, '#a0285c', 0.34);
/** gaze: the middle of the iris; side: 1 for the near eye, -1 for the far one, which is mirrored; lid: how far it is down */
function eye(own, gaze, side, lid) {
  const shape = 'M-26 4C-27 -16 -15 -31 1 -31C17 -31 27 -16 26 5C24 16 13 21 0 20C-13 20 -25 15 -26 4Z';
  own(shape, '#fff8ec', flat);
  const paint = onto(own, shape);
  const [x, y] = gaze;
  paint(circle(x, y, 21, 23.4), '#5c1c10');
  paint(circle(x, y + 1, 18.4, 20.8), '#c8640f');
  paint(circle(x + side * 4, y + 9, 13, 11), '#ffc83c', 0.95, 2);
  paint(circle(x, y, 10.4, 12.6), INK);
  const top = -31 + lid;
  const edge = [-30, 2, -25, -13 + lid * 0.5, -13, top + 2, 5, top - 1, 20, top + 9, 28, -5 + lid * 0.2];
  paint(`M-40 -60H40V${top + 16}C20 ${top + 8} -16 ${top + 8} -40 ${top + 20}Z`, '#5a2a7c', 0.42, 4); // the lid's shadow
  paint(`M-40 -60H40V-4L27 -6C20 ${top + 8} 12 ${top} 2 ${top}C-12 ${top} -22 ${top + 12} -28 2L-40 6Z`, SHADE); // the lid
  paint(circle(x + side * 7, y - 7, 6.6, 7), '#ffffff');
  paint(circle(x - side * 7, y + 10, 3), '#ffffff', 0.9);
  own(line(edge, 3, 7, 8.4, 7.6, 6, 2.4), LINES, flat);
  if (side > 0) own(`M-20 ${top + 5}C-27 ${top + 9} -34 ${top + 9} -41 ${top + 5}C-39 -8 -33 -3 -26 -4Z`, LINES, flat); // the far lashes are hidden
  own(line([-21, 20, 0, 24, 21, 19], 1, 3.4, 1), blend(SKIN, RED, 0.45), flat); // a cheek that smiles
}
const BROW = '#8c3c16';
/** A closed mouth, whose near corner is higher: she knows what comes next. */
function smile(own) {
  const on = own.in({at: [27, 58], size: 0.94});
  on(line([-14, 12, 6, 17, 24, 10], 2, 8, 2), '#f0806c', {alpha: 0.7, ...flat}); // lower lip
  on(line([-40, -12, -30, -2, -12, 6, 8, 7, 24, 1, 35, -9], 3, 6, 6.6, 6.6, 5.6, 2), '#7a1630', flat);
  on(line([-45, -19, -42, -11, -36, -7], 2, 5, 2), '#a83450', flat); // dimple
}
/** The lantern lights its right side, and it casts a shadow on the near cheek. */
function nose(own) {
  const paint = onto(own, FACE);
  paint('M22 -8C18 6 4 14 8 30C16 40 34 42 46 36C32 30 26 10 22 -8Z', '#a82c50', 0.4, 3);
  const tip = 'M28 2C32 8 48 12 50 25C51 36 40 40 31 38C20 40 14 32 18 23C22 16 26 12 28 2Z';
  own(tip, blend(SKIN, '#ff5a44', 0.2), flat);
  const on = onto(own, tip);
  on(circle(41, 21, 8, 9), GLOW, 0.95, 2.5);
  on(line([14, 32, 30, 41, 48, 37], 4, 7, 4), '#b03050', 0.75, 2);
  own(circle(43, 20, 3.6, 2.8), '#ffffff', {alpha: 0.85, ...flat});
}
export const halo = losaria.hat;
/** Her face, with the hair in front of it. */
export function face(own) {
  skin(own);
  eye(own.in({at: [-31, -1], size: 1.34}), [11, 0], 1, 5);
  eye(own.in({at: [58, -3], size: 1.26, flip: -0.76}), [-11, 0], -1, 11);
  smile(own);
  nose(own);
  hairInFront(own);
  own(line([-70, -54, -56, -70, -32, -78, -6, -66], 3, 9, 10, 5), BROW, flat); // raised
  own(line([38, -45, 52, -52, 68, -52, 82, -45], 5, 8.6, 7.6, 3), BROW, flat);
}
