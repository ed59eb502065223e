// Losaria's head in the first story scene, where she wakes a fox. It is the head of leader_heads/losaria.mjs, seen from
// near: large locks with gleams, and a face with the light of her lantern.
import {blend, circle, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {nose, onto} from '../leader_heads/faces.mjs';
import {losaria} from '../leader_heads/losaria.mjs';
import {moved} from '../paper.mjs';

export const SKIN = '#ffb98a'; // deeper than elsewhere, because the lantern brightens it
const SHADE = '#b0405c'; // of crisp shadows on skin
const GLOW = '#fff0a8'; // the lantern's light on edges
const LINES = '#5a2018';
const HAIR = losaria.hair;
const AMBER = '#c8641c';
const PALE = '#fff4b0';

// ---- hair: a few large locks, which the wind of the magic blows to the left
/** A line beside the middle of a lock. by: how far towards its side, from -1 to 1 */
function beside(way, wide, by) {
  const points = xy(way);
  return points.flatMap(([x, y], i) => {
    const [from, to] = [points[Math.max(0, i - 1)], points[Math.min(points.length - 1, i + 1)]];
    const long = Math.hypot(to[0] - from[0], to[1] - from[1]) * 2;
    return [x - ((to[1] - from[1]) / long) * wide[i] * by, y + ((to[0] - from[0]) / long) * wide[i] * by];
  });
}
/** Locks from back to front: the tone, the points, and the width at each. Each has one shade and one gleam. */
function locks(own, all) {
  for (const [tone, way, ...wide] of all) {
    const shape = line(way, ...wide);
    own(shape, tone, {shadow: 8});
    const paint = onto(own, shape);
    const outer = Math.sign(-way[0]);
    paint(line(beside(way, wide, -outer), ...wide.map((v) => v * 0.56)), AMBER, 0.36, 1.2);
    const gleam = wide.map((v, i) => (i % (wide.length - 1) ? v * 0.2 : 0.4));
    paint(line(beside(way, wide, outer * 0.5), ...gleam), PALE, 0.8, 2);
  }
}
// shades of her hair, from bright to dark
const DIM = blend(HAIR, '#d8781c', 0.16);
const DEEP = blend(HAIR, '#c0581c', 0.36);
const DEEPEST = '#b4502c';
export const hairBehind = (own) => {
  own('M-98 40C-124 -60 -96 -148 6 -148C104 -148 126 -60 104 40C60 70 -60 70 -98 40Z', DEEPEST, {shadow: 8});
  locks(own, [
    [DEEP, [-60, 10, -84, 70, -108, 112, -156, 134], 60, 64, 44, 1],
    [DIM, [-76, -50, -110, 30, -140, 74, -194, 84], 60, 78, 54, 1],
    [HAIR, [-64, -112, -112, -66, -148, -22, -206, -4], 60, 70, 46, 1],
    [DEEP, [84, -20, 104, 40, 86, 92, 34, 128], 50, 56, 44, 1],
    [DIM, [78, -96, 116, -30, 116, 40, 78, 98], 40, 52, 42, 1],
  ]);
  own('M70 -90L100 -60L106 10L98 34L70 34Z', DEEPEST, flat); // beside her face
};
// Her hair is parted above her nose, and falls to both sides.
const SWEEP =
  'M36 -152C40 -128 14 -110 -22 -100C-58 -89 -80 -64 -86 -26C-92 10 -112 40 -164 48C-146 30 -140 4 -138 -24C-136 -108 -66 -160 6 -160C20 -160 30 -158 36 -152Z';
const FAR_SWEEP =
  'M26 -156C30 -128 56 -100 78 -78C90 -62 92 -20 92 8C94 18 94 26 90 36C112 30 126 6 126 -24C126 -104 76 -158 26 -156Z';
const hairInFront = (own) => {
  const onSkin = onto(own, FACE);
  for (const sheet of [SWEEP, FAR_SWEEP]) onSkin(moved(sheet, -3, 15), SHADE, 0.62, 0.6);
  own(FAR_SWEEP, DIM, {shadow: 5});
  const far = onto(own, FAR_SWEEP);
  far('M26 -156C30 -128 56 -100 78 -78C90 -62 92 -20 92 8L84 50C114 20 114 -30 100 -70C80 -96 48 -112 26 -156Z', AMBER, 0.5, 1.2); // prettier-ignore
  far(line([66, -132, 98, -96, 114, -46], 0.4, 11, 0.4), PALE, 0.85, 2);
  own(SWEEP, HAIR, {shadow: 7});
  const near = onto(own, SWEEP);
  near('M40 -150C30 -130 0 -122 -40 -109C-86 -92 -102 -56 -106 -14C-110 14 -130 38 -170 50L-60 40L-60 -70L40 -90Z', AMBER, 0.36, 1); // prettier-ignore
  near(line([0, -144, -62, -132, -104, -90, -120, -34], 0.4, 15, 13, 0.4), PALE, 0.85, 2.4);
};

// ---- face: it is turned a little to the right, so its middle line bends from the parting over the nose to the chin
const FACE =
  'M-86 -24C-92 -94 -46 -124 8 -124C62 -124 94 -92 89 -38C87 -20 90 -8 95 10C100 38 88 68 66 88C52 100 36 105 18 105C-14 105 -46 94 -66 70C-82 50 -85 10 -86 -24Z';
/** The lantern lights its right half. */
function skin(own) {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.3;
  own(FACE, SKIN, {shadow: 12});
  picture.depth = depth;
  const paint = onto(own, FACE);
  paint('M-110 -130V130H40C0 106 -44 92 -62 56C-74 30 -78 -20 -74 -130Z', SHADE, 0.36, 0.8);
  paint(circle(-46, 36, 19, 12), '#ff5a48', 0.42, 5);
  paint(line([97, 4, 98, 36, 86, 66, 62, 91, 24, 105], 1, 13, 16, 11, 1), GLOW, 1, 0.7);
}
/**
 * gaze: the middle of the iris; side: 1 for the near eye, -1 for the far one, which is mirrored; top, low: how far its
 * lids are from its middle
 */
function eye(own, {gaze: [x, y], side, top, low}) {
  const up = (part) => -top * part;
  const shape = `M-25 4C-26 ${up(0.5)} -15 ${up(1)} 1 ${up(1)}C17 ${up(1)} 26 ${up(0.5)} 25 5C22 ${low - 3} 13 ${low} 0 ${low}C-13 ${low} -22 ${low - 3} -25 4Z`;
  const lid = [-28, 1, -25, up(0.5), -12, up(0.97), 5, up(1.03), 20, up(0.73), 27, -4];
  own(shape, '#fffaf0', flat);
  const paint = onto(own, shape);
  paint(circle(x, y, 19, 22), '#6a2412');
  paint(circle(x, y + 1, 16.4, 19.2), '#d8740f');
  paint(circle(x, y + 9, 11, 8), '#ffc23c', 1, 1);
  paint(circle(x, y, 10.4, 13), INK);
  paint(line(lid, 11, 13, 13, 13, 13, 11), '#6a3a7c', 0.42, 0.6); // the lid's shadow
  paint(circle(x + side * 5, y - 7, 5.6, 6), '#ffffff');
  paint(circle(x - side * 6, y + 7, 2.6), '#ffffff');
  own(line(lid, 3, 8, 9, 8, 6, 2), LINES, flat);
  if (side > 0) own('M-20 -20C-26 -16 -33 -16 -41 -21C-39 -10 -32 -4 -25 -4Z', LINES, flat); // the far lashes are hidden
}
const BROW = blend(HAIR, '#6a2010', 0.66);
/** She laughs towards the fox, so her mouth is higher and wider at his side. */
function laugh(own) {
  const lips = 'M-4 47C18 52 46 49 73 33C82 58 66 95 39 96C14 97 -2 76 -4 47Z';
  own(lips, '#5c0c28', flat);
  const paint = onto(own, lips);
  paint('M2 94C10 72 30 70 42 77C52 67 68 68 80 80L60 112H6Z', '#f4707a');
  paint('M-14 38L78 18L74 42C50 57 22 61 -1 57Z', '#fff8ec');
  own(line([-12, 40, -4, 47, 18, 50, 46, 46, 73, 33, 78, 24], 0.6, 2.6, 3.4, 3.4, 2.6, 0.6), LINES, flat);
  own(line([79, 46, 75, 74, 56, 93], 0.5, 4.6, 0.5), GLOW, flat);
}
/** Her face, with the hair in front of it and her halo. */
export function face(own) {
  skin(own);
  eye(own.in({at: [-20, -8], size: 1.2}), {gaze: [7, -4], side: 1, top: 29, low: 17});
  eye(own.in({at: [58, -10], size: 1.16, flip: -0.74}), {gaze: [-7, -4], side: -1, top: 28, low: 16});
  laugh(own);
  own('M22 20C18 32 28 39 43 34C35 33 27 29 22 20Z', SHADE, flat); // the shadow of her nose
  nose(own.in({at: [9, -10], size: 0.96}), {...losaria, skin: SKIN});
  hairInFront(own);
  own(line([-56, -62, -42, -80, -20, -87, 6, -76], 2, 10, 11, 1), BROW, flat);
  own(line([42, -66, 56, -74, 69, -70, 79, -57], 1, 10, 9, 2), BROW, flat);
  losaria.hat(own);
}
