// Losaria's head in the first story scene, where she looks at the creature that she wakes. It is the head of
// leader_heads/losaria.mjs, seen from near: hair with strands, and a face with the light of her lantern and of the card.
import {blend, circle, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {nose, onto} from '../leader_heads/faces.mjs';
import {losaria} from '../leader_heads/losaria.mjs';
import {moved} from '../paper.mjs';

export const SKIN = '#ffb98a'; // deeper than elsewhere, because the lantern brightens it
export const RED = '#b4304c'; // the deep shade of skin
const LINES = '#5a2018';
const HAIR = losaria.hair;
const AMBER = '#c8641c';
const PALE = '#fff4b0';

// ---- hair
/**
 * Strands between two lines with the same number of points. Towards `to`, they get darker. pale: how clearly the bright
 * ones are seen
 */
function strands(paint, from, to, count, wide = 6, pale = 0.75) {
  for (let i = 0; i < count; i++) {
    const t = (i + 0.5) / count;
    const way = from.map((v, k) => v + (to[k] - v) * t);
    const isPale = i % 3 === 1;
    const thick = wide * [0.5, 1, 0.3, 0.4, 0.7][i % 5];
    const [tone, alpha] = isPale ? [PALE, pale * (1 - t * 0.7)] : [AMBER, 0.16 + t * 0.34];
    paint(line(way, 0.4, thick, thick, 0.4), tone, alpha, 0.9);
  }
}
/** The lines along both sides of a lock. */
function sidesOf(way, wide) {
  const points = xy(way);
  const side = (by) =>
    points.flatMap(([x, y], i) => {
      const [from, to] = [points[Math.max(0, i - 1)], points[Math.min(points.length - 1, i + 1)]];
      const long = Math.hypot(to[0] - from[0], to[1] - from[1]) * 2;
      return [x - ((to[1] - from[1]) / long) * wide[i] * by, y + ((to[0] - from[0]) / long) * wide[i] * by];
    });
  return [side(0.84), side(-0.84)];
}
/** Locks from back to front: the tone, the points, and the width at each. */
function locks(own, all) {
  for (const [tone, way, ...wide] of all) {
    const end = way.length - 2;
    const strand = way.map((v, i) => v + (i < end ? [2, 3] : [8, 15])[i % 2]); // it leaves the lock near its tip
    const shape = line(way, ...wide) + line(strand, ...wide.map((v) => Math.max(1, v * 0.6)));
    own(shape, tone, {shadow: 8});
    const paint = onto(own, shape);
    const [left, right] = sidesOf(way, wide).sort((a, b) => a[2] - b[2]);
    paint(line(right, ...wide.map((v) => v * 0.5)), AMBER, 0.42, 5);
    strands(paint, left, right, 7, 4, 0.5);
  }
}
// shades of her hair, from bright to dark
const DIM = blend(HAIR, '#c8601c', 0.26);
const DEEP = blend(HAIR, '#b0441c', 0.5);
const DEEPEST = '#b4502c';
export const hairBehind = (own) => {
  own('M-98 40C-124 -60 -96 -148 6 -148C104 -148 126 -60 104 40C60 70 -60 70 -98 40Z', DEEPEST, {shadow: 8});
  locks(own, [
    [DEEP, [-84, -30, -112, 30, -92, 84, -112, 132, -146, 150], 40, 46, 38, 26, 2],
    [DIM, [-88, -60, -128, 10, -112, 70, -142, 116, -186, 118], 40, 54, 48, 32, 2],
    [DIM, [-92, 0, -106, 46, -92, 96, -104, 134, -128, 164], 20, 26, 24, 16, 2],
    [HAIR, [-84, -90, -134, -30, -130, 26, -162, 66, -206, 58], 40, 52, 46, 30, 2],
    [HAIR, [-70, -124, -124, -90, -132, -36, -158, -2, -194, -14], 30, 42, 38, 25, 2],
    [DEEP, [86, -30, 108, 30, 92, 80, 106, 120, 130, 136], 36, 42, 34, 24, 2],
    [DIM, [90, -60, 122, 10, 108, 62, 128, 98, 156, 98], 36, 46, 40, 28, 2],
    [HAIR, [80, -100, 120, -50, 116, 8, 134, 40, 158, 36], 30, 42, 38, 25, 2],
  ]);
  own('M70 -90L100 -60L106 10L98 34L70 34Z', DEEPEST, flat); // beside her face
};
// Her hair is parted above her nose, and falls to both sides.
const SWEEP =
  'M36 -152C48 -112 20 -78 -22 -66C-50 -60 -74 -50 -84 -26C-88 -6 -88 14 -94 34C-98 52 -108 64 -122 72C-130 30 -134 -26 -122 -72C-106 -126 -52 -158 6 -158C20 -158 30 -156 36 -152Z';
const FAR_SWEEP =
  'M26 -154C30 -116 56 -82 82 -62C94 -46 94 -16 97 12C99 32 106 46 120 54C128 16 128 -40 116 -82C102 -130 64 -156 26 -154Z';
const hairInFront = (own) => {
  const onSkin = onto(own, FACE);
  for (const sheet of [SWEEP, FAR_SWEEP]) onSkin(moved(sheet, 2, 13), RED, 0.42, 4);
  own(FAR_SWEEP, DIM, {shadow: 5});
  const far = onto(own, FAR_SWEEP);
  far(line([34, -134, 60, -88, 92, -48, 100, 30], 14, 24, 20, 6), AMBER, 0.5, 6);
  strands(far, [38, -152, 82, -132, 110, -84, 122, -20, 118, 54], [30, -146, 50, -100, 86, -62, 96, 0, 116, 52], 7);
  own(SWEEP, HAIR, {shadow: 7});
  const near = onto(own, SWEEP);
  near(line([44, -126, 6, -74, -66, -54, -90, 10, -114, 66], 14, 24, 26, 16, 4), AMBER, 0.5, 6);
  strands(near, [30, -154, -20, -154, -96, -108, -126, -40, -120, 70], [42, -140, 16, -80, -70, -50, -90, 10, -114, 68], 10); // prettier-ignore
};

// ---- face: it is turned a little to the right, so its middle line bends from the parting over the nose to the chin
const FACE =
  'M-86 -24C-92 -94 -46 -120 8 -120C62 -120 94 -92 89 -38C87 -20 87 -8 91 8C96 34 84 62 62 82C48 95 32 102 14 102C-14 102 -42 92 -62 70C-80 50 -85 10 -86 -24Z';
/** The lantern lights its left half, and the card its chin and right cheek. */
function skin(own) {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.3;
  own(FACE, SKIN, {shadow: 12});
  picture.depth = depth;
  const paint = onto(own, FACE);
  paint('M110 -130V130H-60C10 120 60 90 70 40C76 0 74 -60 60 -130Z', RED, 0.26, 16);
  paint(circle(-30, -20, 56, 60), '#ffe6b4', 0.55, 24);
  paint(circle(-54, 40, 24, 17), '#ff5a48', 0.42, 10);
  paint(circle(74, 40, 16, 15), '#ff5a4c', 0.26, 8);
  paint(line([93, 30, 86, 58, 62, 84, 24, 101, -20, 99], 2, 11, 16, 11, 2), '#ffc860', 0.85, 4);
}
/** gaze: the middle of the iris; side: 1 for the near eye, -1 for the far one, which is mirrored */
function eye(own, gaze, side) {
  const shape = 'M-25 4C-26 -16 -15 -30 1 -30C17 -30 26 -16 25 5C24 15 13 20 0 19C-13 19 -24 14 -25 4Z';
  own(shape, '#fffaf0', flat);
  const paint = onto(own, shape);
  const [x, y] = gaze;
  paint(circle(x, y, 20.5, 23), '#6a2412');
  paint(circle(x, y + 1, 18, 20.4), '#c8680f');
  paint(circle(x, y + 10, 14, 11), '#ffc23c', 0.95, 2);
  paint(circle(x, y, 10.6, 13), INK);
  paint('M-40 -60H40V-20C20 -25 -20 -25 -40 -20Z', '#6a3a7c', 0.4, 4); // the lid's shadow
  paint(circle(x - side * 6, y - 8, 6.4, 7), '#ffffff');
  paint(circle(x + side * 6, y + 9, 3), '#ffffff');
  own(line([-28, 1, -25, -15, -12, -29, 5, -31, 20, -22, 27, -5], 3, 7, 7.4, 6.4, 5, 2), LINES, flat);
  if (side > 0) own('M-20 -24C-26 -19 -32 -18 -38 -20C-36 -13 -31 -9 -25 -9Z', LINES, flat); // the far lashes are hidden
  own(line([-20, 18, 0, 22, 20, 18], 1, 3, 1), blend(SKIN, RED, 0.34), flat); // a cheek that smiles
}
const BROW = blend(HAIR, '#6a2010', 0.6);
function smile(own) {
  const on = own.in({at: [13, 59]});
  const lips = 'M-33 -11C-16 -3 14 -3 33 -13C37 12 22 31 2 31C-18 31 -35 14 -33 -11Z';
  on(lips, '#6a1028', flat);
  const paint = onto(on, lips);
  paint(circle(2, 30, 20, 14), '#f4707a');
  paint('M-50 -40H50L36 -12C20 9 -14 10 -36 -9Z', '#fff8ec');
  on(line([-38, -15, -33, -11, -15, -5, 14, -5, 33, -13, 38, -18], 1, 3.6, 4, 4, 3.6, 1), LINES, flat);
}
/** Her face, with the hair in front of it and her halo. */
export function face(own) {
  skin(own);
  eye(own.in({at: [-31, 0], size: 1.16}), [9, -1], 1);
  eye(own.in({at: [54, 0], size: 1.14, flip: -0.86}), [-9, -1], -1);
  smile(own);
  nose(own.in({at: [-4, 2], size: 0.84}), {...losaria, skin: SKIN});
  hairInFront(own);
  own(line([-60, -39, -46, -51, -28, -56, -10, -54], 4, 8.4, 8.6, 6), BROW, flat);
  own(line([36, -55, 50, -60, 65, -56, 77, -44], 6, 8.4, 7.6, 3), BROW, flat);
  losaria.hat(own);
}
