// Hands of people. They point down: the palm is at 0, 0, the wrist above it, and the thumb on the right.
import {blend, stroke, xy} from '../lib/draw.mjs';

import {mirror, moved} from './paper.mjs';
import {many, ribbon} from './ribbons.mjs';

const flat = {shadow: 0};
const BACK =
  'M-7.4 -18C-7.6 -12 -13 -8 -13.8 0C-14.2 6 -13 9.4 -10.4 11C-5 14 7 14 11.6 10C13.8 6 13 -1 11.4 -5C9.6 -9 7.6 -12 7.4 -18C4 -20 -4 -20 -7.4 -18Z';
const between = ([ax, ay], [bx, by], t) => [ax + (bx - ax) * t, ay + (by - ay) * t];
const far = ([ax, ay], [bx, by]) => Math.hypot(bx - ax, by - ay);
// The joints of the fingers from the little one to the index finger and of the thumb, and the fold around its ball.
const FINGERS = {
  open: [
    xy([-10.2, 5, -16, 12.6, -18.6, 18.6, -18.4, 25]),
    xy([-4.4, 8, -7.6, 19.6, -8, 26.6, -6, 33]),
    xy([2.6, 8.6, 2.2, 21.6, 3.4, 29, 6.6, 35.6]),
    xy([9, 6, 14.8, 17, 18, 23.6, 19, 30.4]),
    xy([2.6, -7, 12.4, -4.6, 21, 0.4, 26, 8.4]),
    xy([-1.6, -11, 0, -3, 6, 1.6, 14, 3]),
  ],
  palm: [
    xy([-10, 5, -14.2, 13, -16, 18.6, -15.6, 24.4]),
    xy([-3.8, 8, -5.4, 19, -5.8, 25.6, -4.6, 31.8]),
    xy([3, 8.6, 2.8, 21, 3, 28, 4, 34.2]),
    xy([9.2, 6, 12.6, 17, 14, 23.4, 14, 29.8]),
    xy([2.6, -7, 12, -4, 18.6, 2.6, 20, 11.4]),
    xy([-1.6, -11, 0, -3, 7, 2.4, 14.6, 8]),
  ],
  // holds something small at 10, 33
  pinch: [
    xy([-9.8, 4, -17, 10, -22, 14, -27, 16.6]),
    xy([-5, 7.6, -11.4, 18, -14.6, 24.6, -16.4, 31]),
    xy([1.6, 8.6, -2.6, 21.6, -4, 29, -3.4, 36.4]),
    xy([7.6, 6.6, 5.4, 17.6, 5.6, 25.4, 10, 32]),
    xy([2.6, -7, 13, -2, 19.6, 8.6, 18.8, 20, 12.4, 31]),
    xy([-1.6, -11, 0, -3, 6, 2, 12.6, 9]),
  ],
  // around something round on its right
  curl: [
    xy([-9, 6, -5.6, 16.6, 0.4, 22, 8, 24.4]),
    xy([-7.6, 2.6, -1, 13, 7, 18, 15.4, 19.6]),
    xy([-5, -1, 2.4, 7.4, 11, 11.4, 20, 12]),
    xy([-2, -5, 6, 1, 14, 3.6, 22, 3]),
    xy([2, -10, 11, -14.6, 19.6, -14.6, 27, -9.6]),
  ],
};
FINGERS.back = FINGERS.palm;
const INDEX = xy([9.2, 5, 10.8, 18, 11.6, 29, 12, 39.6]);
const finger = (way) => ribbon(way, 9.6, 9, 9.2, 8.2, 8.2, 6.6);
const thumbOf = (way) => ribbon(way, 12, 12.4, 10, 9.2, 9, 6.8);
/** The place after t joints. */
const along = (way, t) => {
  const i = Math.min(way.length - 2, Math.floor(t));
  return between(way[i], way[i + 1], t - i);
};
/** The nail at the end of a finger. */
const nail = (way) => {
  const [from, tip] = way.slice(-2);
  const [x, y] = tip;
  const [dx, dy] = tip.map((v, k) => (v - from[k]) / far(from, tip));
  return ribbon(xy([x - dx * 2.4, y - dy * 2.4, x + dx * 1.2, y + dy * 1.2]), 3.8, 4);
};
/** Lines between neighbouring fingers, as far as these touch. */
const gaps = (ways, wide = 9.4) =>
  many(3, (i) => {
    const pairs = Array.from({length: 13}, (_, k) => [ways[i], ways[i + 1]].map((way) => along(way, k / 4)));
    const parted = pairs.findIndex((pair) => far(...pair) > wide);
    const touching = pairs.slice(1, parted < 0 ? pairs.length : Math.max(3, parted));
    const line = touching.map((pair) => between(...pair, 0.5));
    return ribbon(line, 0.6, 1.7, 1.8);
  });

/** A hand around something upright, seen from its fingertips. The wrist is on the left, or below. */
function fistLayers(skin) {
  const heel = 'M-12 -8C-17 -3 -17.6 8 -13.6 14C-8 19 2 18.6 7 15C11 6 10 -10 6 -14C0 -17 -8 -14 -12 -8Z';
  const fingers = [
    ribbon(xy([11.4, 12.8, 4, 14, -4, 13]), 8, 8.6, 7),
    ribbon(xy([15.4, 5.2, 5, 6.6, -6, 6]), 9.2, 9.6, 8),
    ribbon(xy([16.8, -3.6, 5, -2.4, -7, -2.4]), 9.4, 9.8, 8),
    ribbon(xy([14, -12.2, 4, -11.6, -6, -9]), 9.2, 9.8, 8),
  ];
  return [
    [heel + fingers.join(''), skin, {shadow: 5}],
    ...fingers.map((one) => [one, skin, {shadow: 2.6}]),
    [ribbon(xy([-8.6, 9.6, -10.8, 3, -6.4, -3.6, 1, -6.6, 8, -8]), 12, 12.6, 10.6, 9.2, 8.8, 6.4), skin, {shadow: 4}],
  ];
}
/** A hand whose fingers are folded into its palm. */
function foldedLayers(skin, isPointing) {
  const fingers = [xy([-10.4, 9.4, -9, 0.6]), xy([-3.8, 12.4, -3.4, 1]), xy([3, 13, 2.8, 1]), xy([9.6, 11, 8.6, 0.6])];
  const folded = fingers.slice(0, isPointing ? 3 : 4).map((way) => ribbon(way, 8.8, 8.6, 7.4));
  return [
    ...folded.map((one) => [one, skin, {shadow: 2}]),
    [ribbon(xy([6, -12, 13, -5, 10.6, 2.6, 1.6, 4.6]), 10, 11, 9.6, 9, 6.4), skin, {shadow: 4}],
  ];
}
// ---- soft hands, with short round fingers and few lines. They go with faces like those of toys
const SOFT_BACK =
  'M-8.6 -18C-9 -13 -15 -9 -16 0C-16.6 8 -12 15 -3 16C7 17 15 13 15.4 4C15.6 -5 9.4 -12 8.6 -18C4 -20 -4 -20 -8.6 -18Z';
const softFinger = (way) => ribbon(way, 11, 10.8, 10.2, 8.6);
const softThumb = (way) => ribbon(way, 12, 12.6, 11.4, 9.2);
/** The joints of a finger of another length. */
const stretched = ([from, ...way], by) => [from, ...way.map((at) => between(from, at, by))];
const foldOf = (skin) => blend(skin, '#9a3a3c', 0.5);
/** A hand around something upright: the fingers come from the right, and the thumb lies over them. */
function softFist(skin) {
  const heel = 'M-15 -7C-18 -1 -19 6 -16 13C-12 21 0 23 9 19C17 10 16 -10 8 -19C-2 -21 -13 -18 -15 -7Z';
  const fingers = [
    [17, -13.4, 12.6],
    [19.4, -4.2, 12.8],
    [18.6, 5.2, 12.4],
    [14.6, 13.8, 11],
  ].map(([x, y, wide]) => ribbon(xy([x - 3, y, 4, y + 1, -5, y + 0.6]), wide, wide, wide * 0.9));
  const lines = [-8.6, 0.8, 9.8].map((y) => ribbon(xy([21, y, 12, y + 1, 3, y + 0.8]), 1.4, 2, 0.8)).join('');
  return [
    [heel + fingers.join(''), skin, {shadow: 5}],
    [lines, foldOf(skin), {alpha: 0.7, ...flat}],
    [ribbon(xy([-9, 12, -11.6, 3, -7, -5, 2, -8.6, 8, -9]), 14, 15, 14, 12.4, 10.6), skin, {shadow: 4}],
  ];
}
/** The same for a hand whose fingers are folded into its palm. */
function softFolded(skin, isPointing) {
  const lines = [-6.6, 0.4, 7].map((x) => ribbon(xy([x, 17, x * 0.94, 11, x * 0.9, 5]), 1.4, 2, 0.8)).join('');
  return [
    [SOFT_BACK + (isPointing ? ribbon(stretched(INDEX, 0.84), 13, 12.6, 11.6, 10) : ''), skin, {shadow: 5}],
    [lines, foldOf(skin), {alpha: 0.7, ...flat}],
    [ribbon(xy([8, -11, 14, -3, 10, 3.6, 0, 5]), 12, 14, 12.4, 10), skin, {shadow: 4}],
  ];
}
function softLayers(kind, skin, arm) {
  if (kind === 'fist') return softFist(skin);
  const wrist = arm ? [[ribbon([[0, -10], [0, -17], arm], 17, 17, 18), skin, {shadow: 4}]] : []; // prettier-ignore
  if (kind === 'point' || kind === 'closed') return [...wrist, ...softFolded(skin, kind === 'point')];
  const ways = FINGERS[kind].map((way) => stretched(way, 1.1).map(([x, y]) => [x * 1.16, y]));
  const fingers = ways.slice(0, 4);
  return [
    ...wrist,
    [SOFT_BACK + fingers.map(softFinger).join('') + softThumb(ways[4]), skin, {shadow: 5}],
    [gaps(fingers, 11), foldOf(skin), {alpha: 0.6, ...flat}],
  ];
}

/** The joints of a steel glove. */
const plates = (ways) =>
  ways
    .flatMap((way) => way.slice(1).map((at, i) => [between(way[i], at, 0.8), way[i], at]))
    .map(([[x, y], from, to]) => {
      const [dx, dy] = [0, 1].map((k) => ((to[k] - from[k]) / far(from, to)) * 3.6);
      return ribbon(xy([x - dy, y + dx, x + dx * 0.3, y + dy * 0.3, x + dy, y - dx]), 0.8, 1.5, 0.8);
    })
    .join('');
/** The sheets of paper of a hand: shape, colour and options of each. */
function layersOf(kind, {skin, fold = blend(skin, '#6a2438', 0.45), wrist, glove, isSoft}) {
  if (typeof kind === 'function') return kind(skin);
  // without a wrist, its angle isn't a number
  const arm = Number.isFinite(wrist) && [Math.sin(wrist) * -38, Math.cos(wrist) * -38];
  if (isSoft) return softLayers(kind, skin, arm);
  if (kind === 'fist') return fistLayers(skin);
  const back = BACK + (arm ? ribbon([[0, -10], [0, -17], arm], 15, 15, 17) : '');
  const shade = arm
    ? [[ribbon([between([0, 0], arm, 0.72), arm], 15, 17), blend(skin, '#5a2450', 0.5), {alpha: 0.3, ...flat}]]
    : [];
  if (kind === 'point' || kind === 'closed') {
    const isPointing = kind === 'point';
    return [[back + (isPointing ? finger(INDEX) : ''), skin, {shadow: 5}], ...shade, ...foldedLayers(skin, isPointing)];
  }
  const ways = FINGERS[kind];
  const fingers = ways.slice(0, 4);
  const thumb = thumbOf(ways[4]);
  if (kind === 'curl') {
    const sheets = [...fingers.map(finger), thumb].map((one) => [one, skin, {shadow: 3}]);
    return [[back, skin, {shadow: 5}], ...shade, ...sheets];
  }
  const lines = gaps(fingers) + (glove === 'steel' ? plates(fingers) : '');
  const sheet = back + fingers.map(finger).join('');
  if (kind !== 'back')
    return [
      [sheet + thumb, skin, {shadow: 5}],
      ...shade,
      [lines + ribbon(ways[5], 0.6, 1.8, 2.2, 1.6), fold, {alpha: 0.6, ...flat}],
    ];
  const nails = glove ? [] : [[ways.slice(0, 5).map(nail).join(''), blend(skin, '#fff4f0', 0.6), flat]];
  return [
    [thumb, skin, {shadow: 5}],
    [sheet, skin, {shadow: 4}],
    ...shade,
    [lines, fold, {alpha: 0.6, ...flat}],
    ...nails,
  ];
}

/**
 * Draws a hand at a place. kind: 'open', 'palm', 'back', 'pinch', 'curl', 'point', 'closed', 'fist': around something
 * upright, or a function of the skin's colour that returns the layers of another hand.
 *   fold     the colour of the lines between its fingers
 *   wrist    how far the hand is turned against the arm. If given, a piece of the arm is drawn, too, which a sleeve
 *            covers
 *   glove    'cloth' or 'steel'
 *   isSoft   with short round fingers
 */
export function hand(cut, kind, {skin, fold, wrist, glove, isSoft, ...place}) {
  const own = cut.in(place);
  for (const layer of layersOf(kind, {skin, fold, wrist: wrist * (place.flip ?? 1), glove, isSoft})) own(...layer);
}

// ---- hands of puppets, which have joints. side: 1 for the hand that can hold a thing, -1 for the free one
const PAWS = {
  fist: [
    'M-20 -8C-20 -26 20 -26 22 -4C24 18 10 24 0 24C-14 24 -22 12 -20 -8Z',
    [-9, 1, 11].map((y) => stroke(xy([-20, y, -8, y + 1]), 2.6)).join(''),
  ],
  palm: [
    'M-17 -12C-10 -20 10 -20 16 -12C24 8 18 26 0 26C-18 26 -24 8 -17 -12Z',
    [-7, 6].map((x) => stroke(xy([x, 14, x, 25]), 2.6)).join(''),
  ],
};
const pawLayers = ([shape, claws], skin) => [
  [shape, skin, {shadow: 5}],
  [claws, blend(skin, '#6a2438', 0.42), flat],
];
const puppetHand =
  (kind, size, usual) =>
  (cut, {skin, isPaw, isSoft}, side = usual) => {
    const layers = isPaw ? pawLayers(PAWS[kind], skin) : layersOf(kind, {skin, isSoft});
    for (const [shape, ...more] of layers) {
      const sized = isPaw ? shape : moved(shape, 0, 0, 0, size);
      cut(side === usual ? sized : mirror(sized), ...more);
    }
  };
/** A hand around something upright. */
export const fist = puppetHand('fist', 1, 1);
/** An empty, open hand that points down. */
export const palm = puppetHand('palm', 0.84, -1);
