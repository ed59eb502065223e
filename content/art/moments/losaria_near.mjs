// Losaria's head in the first story scene, where she looks at the creature that she wakes. It is the head of
// leader_heads/losaria.mjs, seen from near: hair with strands, and a face with the light of her lantern and of the card.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {nose, onto} from '../leader_heads/faces.mjs';
import {losaria} from '../leader_heads/losaria.mjs';
import {moved} from '../paper.mjs';

export const SKIN = '#ffb98a'; // deeper than elsewhere, because the lantern brightens it
const RED = '#b4304c'; // the deep shade of skin
const LINES = '#4a1420';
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
    [DEEP, [86, -30, 112, 30, 96, 80, 114, 124, 146, 140], 36, 42, 34, 24, 2],
    [DIM, [90, -60, 126, 10, 114, 66, 142, 106, 180, 104], 36, 46, 40, 28, 2],
    [HAIR, [80, -100, 122, -50, 120, 10, 144, 46, 178, 40], 30, 42, 38, 25, 2],
  ]);
  own('M70 -90L100 -60L106 10L98 34L70 34Z', DEEPEST, flat); // beside her face
};
// Her hair is parted above the far eye, and falls to both sides.
const SWEEP =
  'M44 -150C40 -104 -8 -76 -70 -62C-82 -42 -84 -10 -90 22C-94 44 -104 58 -118 66C-126 30 -130 -26 -118 -70C-102 -124 -50 -156 8 -156C24 -156 36 -154 44 -150Z';
const FAR_SWEEP =
  'M30 -152C34 -110 58 -74 86 -56C94 -40 94 -16 97 12C99 32 106 46 118 54C126 16 126 -40 114 -80C100 -128 66 -154 30 -152Z';
const hairInFront = (own) => {
  const onSkin = onto(own, losaria.face);
  for (const sheet of [SWEEP, FAR_SWEEP]) onSkin(moved(sheet, 2, 17), RED, 0.5, 5);
  own(FAR_SWEEP, DIM, {shadow: 5});
  const far = onto(own, FAR_SWEEP);
  far(line([34, -134, 60, -80, 92, -44, 100, 30], 14, 24, 20, 6), AMBER, 0.5, 6);
  strands(far, [38, -152, 82, -132, 110, -84, 122, -20, 118, 54], [30, -146, 50, -90, 86, -56, 96, 0, 116, 52], 9);
  own(SWEEP, HAIR, {shadow: 7});
  const near = onto(own, SWEEP);
  near(line([42, -136, 10, -86, -72, -60, -88, 10, -112, 62], 14, 24, 26, 16, 4), AMBER, 0.5, 6);
  strands(near, [34, -152, -20, -152, -92, -108, -122, -40, -118, 64], [44, -146, 16, -94, -72, -60, -88, 10, -114, 64], 12); // prettier-ignore
};

// ---- face
/** The lantern lights its left half, and the card its chin and right cheek. Between them lies red shade. */
function skin(own) {
  const {face} = losaria;
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.3;
  own(face, SKIN, {shadow: 12});
  picture.depth = depth;
  const paint = onto(own, face);
  paint('M60 -130C78 -60 70 10 40 60C20 92 -30 100 -70 80L-40 130H110V-130Z', RED, 0.42, 22);
  paint(circle(-44, -34, 50, 60), '#ffe0a0', 0.6, 22);
  paint(circle(-50, 40, 25, 17), '#ff4a3c', 0.5, 9);
  paint(circle(74, 36, 18, 14), '#ff3c3c', 0.42, 8);
  paint(circle(-56, 30, 12, 7), '#fff0c8', 0.5, 5);
  // light of the card
  paint(line([92, 34, 84, 58, 60, 88, 22, 108, -20, 106], 2, 13, 20, 15, 2), '#ffc040', 0.9, 4);
  paint(line([92, 38, 84, 60, 62, 90, 24, 109], 1, 6, 8, 2), '#fff6c0', 0.8, 2);
}
/** lid: how far the upper lid is down; cheek: how far the lower lid is up; side: where the nose is, 1 for the right */
function eye(own, {lid, cheek, gaze: [x, y], side}) {
  const [high, low] = [27, 23 - cheek]; // how far it reaches above and below its middle
  const shape = `M-28 3C-28 ${-high * 0.6} -15 ${-high} 1 ${-high}C17 ${-high} 28 ${-high * 0.6} 27 3C27 ${low * 0.7} 14 ${low} 0 ${low}C-15 ${low} -27 ${low * 0.7} -28 3Z`;
  own(moved(shape, 0, 0, 0, 1.14), blend(SKIN, RED, 0.4), {...flat, alpha: 0.45}); // the eye lies deeper
  own(shape, '#fffaf0', flat);
  const paint = onto(own, shape);
  paint(circle(x, y, 21.5, 23), '#5a1c10');
  paint(circle(x, y + 1, 18.6, 20), '#d06a10');
  paint(circle(x, y + 9, 15, 11.5), '#ffc838', 0.95, 2);
  for (let i = 0; i < 9; i++) {
    const angle = 0.3 + (i / 8) * 2.54;
    paint(line([x + Math.cos(angle) * 9, y + Math.sin(angle) * 10, x + Math.cos(angle) * 17, y + Math.sin(angle) * 18], 1.4, 2), '#fff0a0', 0.6, 0.6); // prettier-ignore
  }
  paint(circle(x, y, 10.6, 12.6), INK);
  paint(`M-40 -60H40V${lid - 10}C20 ${lid - high + 8} -20 ${lid - high + 8} -40 ${lid - 10}Z`, '#5a2a6c', 0.5, 4); // its shadow
  paint(circle(x - side * 7, y - 8, 6.6, 7.4), '#ffffff');
  paint(star(x + side * 7, y + 9, 6.4, 2.2, 4), '#ffffff');
  const top = lid - high;
  paint(`M-40 -60H40V4L29 3C22 ${top * 0.8} 14 ${top} 0 ${top}C-14 ${top} -22 ${top * 0.7} -29 3L-40 4Z`, blend(SKIN, RED, 0.3)); // prettier-ignore
  own(line([-29, 3, -19, top * 0.66, 0, top - 1, 18, top * 0.72, 29, 3], 5, 8, 8.6, 7, 2.6), LINES, flat);
  own(line([-18, low * 0.84, 2, low + 3, 20, low * 0.8], 1, 3.4, 1), blend(SKIN, RED, 0.6), flat);
  const lash = (u, v, up) => own(line([u, v, u - 9, v - 4, u - 16, v - up], 7, 5, 1), LINES, flat);
  if (side > 0) lash(-27, 0, 13); // the other eye is too near to the hair
  lash(-23, top * 0.5, 18);
}
const BROW = blend(HAIR, '#6a2010', 0.62);
function smile(own) {
  const on = own.in({at: [10, 60], turn: -0.04, size: 0.86});
  const lips = 'M-31 -5C-15 3 14 -3 38 -22C47 2 32 38 6 37C-15 36 -29 16 -31 -5Z';
  on(line([-20, 38, 4, 45, 26, 34], 2, 6, 2), blend(SKIN, RED, 0.5), {...flat, alpha: 0.6}); // below the lip
  on(lips, '#5c0c28', flat);
  const paint = onto(on, lips);
  paint(circle(6, 32, 22, 14), '#f4606c');
  paint(circle(2, 27, 10, 4), '#ffa8a0', 0.8, 2);
  paint('M-50 -40H50L42 -9C22 8 -10 14 -34 4Z', '#fff8ea');
  paint('M-50 -40H50L42 -19C18 0 -14 5 -34 -3Z', '#c88aa0', 0.7, 2);
  // one corner is pulled up
  on(line([-38, -11, -31, -5, -14, 0, 14, -5, 38, -22, 43, -31], 1, 4, 4.4, 4.4, 5, 1), LINES, flat);
}
/** Her face, with the hair in front of it and her halo. */
export function face(own) {
  skin(own);
  const on = own.in({at: [0, 6]}); // she looks down at the card
  eye(on.in({at: [-38, -2], size: 1.26}), {lid: 1, cheek: 0, gaze: [8, 6], side: 1});
  eye(on.in({at: [50, -2], size: 1.26, flip: -0.96}), {lid: 2, cheek: 3, gaze: [-9, 5], side: -1});
  smile(on);
  nose(on, {...losaria, skin: SKIN});
  hairInFront(own);
  own(line([-50, -48, -34, -63, -12, -68, 6, -62], 4, 9, 9, 4), BROW, flat); // one brow is raised
  own(line([46, -57, 64, -62, 82, -52], 4, 9, 4), BROW, flat);
  losaria.hat(own);
}
