// Hands of people. They point down: the palm is at 0, 0, the wrist above it, and the thumb on the right.
import {blend, stroke, xy} from '../lib/draw.mjs';

import {mirror, moved} from './paper.mjs';
import {many, ribbon} from './ribbons.mjs';

const flat = {shadow: 0};
const BACK = 'M-9.6 -15C-14 -8 -15 3 -12.5 10C-7 14 6 14 12.5 10C15 3 14 -8 9.6 -15C6 -19 -6 -19 -9.6 -15Z';
const between = ([ax, ay], [bx, by], t) => [ax + (bx - ax) * t, ay + (by - ay) * t];
// The ways of the fingers from the little one to the index finger, and of the thumb.
const FINGERS = {
  open: [
    xy([-10.5, 6, -17, 15, -23, 22]),
    xy([-4.2, 8.5, -7.6, 21, -11.6, 30.5]),
    xy([3, 8.5, 3.6, 22, 3, 34.5]),
    xy([9.6, 6.5, 14, 18, 16.6, 30]),
    xy([6, -9, 18.6, -4, 27, 6]),
  ],
  palm: [
    xy([-10, 6, -12.6, 15, -12, 23]),
    xy([-3.8, 8, -4.8, 20, -3.8, 30]),
    xy([3, 8, 3.4, 21, 4.6, 32]),
    xy([9.4, 6, 11.2, 17, 12.4, 27]),
    xy([7, -10, 17, -2, 19, 10]),
  ],
  // holds something small at 10, 33
  pinch: [
    xy([-10, 6, -17, 15, -26, 20]),
    xy([-5, 8, -12, 20, -18, 30]),
    xy([1, 9, -4, 23, -5, 36]),
    xy([7, 8, 5, 22, 10, 32]),
    xy([7, -8, 20, 10, 12, 31]),
  ],
  // around something round on its right
  curl: [
    xy([-8, 7, -3, 20, 8, 25]),
    xy([-6, 4, 1, 16, 15, 20]),
    xy([-4, 0, 5, 10, 20, 12]),
    xy([-2, -5, 8, 2, 22, 3]),
    xy([6, -13, 18, -15, 27, -9]),
  ],
};
FINGERS.back = FINGERS.palm;
const INDEX = xy([9.2, 6, 11.2, 23, 12, 40]);
const FOLDED = [-10.2, -3.8, 2.6, 9];
const finger = (way) => ribbon(way, 9.8, 8.8, 6);
/** The nail at the end of a finger. */
const nail = ([, [ax, ay], [bx, by]]) => {
  const long = Math.hypot(bx - ax, by - ay);
  const [dx, dy] = [(bx - ax) / long, (by - ay) / long];
  return ribbon(xy([bx - dx * 2.4, by - dy * 2.4, bx + dx * 1.4, by + dy * 1.4]), 4, 4.4);
};
/** Lines between neighbouring fingers, as far as these touch. */
const gaps = (ways, part) =>
  many(3, (i) => {
    const [from, to] = [0, 2].map((k) => between(ways[i][k], ways[i + 1][k], 0.5));
    const at = (t) => between(from, to, t);
    return ribbon([at(-0.06), at(part / 2), at(part)], 0.8, 1.9, 0.8);
  });

/** A hand around something upright, seen from its fingertips. */
function fistLayers(skin, fold) {
  const fingers = xy([-9.6, -11.6, -12, -3.6, -11.6, 4.4, -8.8, 11.8]).map(([x, y], i) =>
    ribbon(xy([12, y * 0.94, x, y]), 9, i === 3 ? 7.8 : 9.2),
  );
  const lines = xy([-13, -7.6, -14, 0.4, -12, 8.2]).map(([x, y]) =>
    ribbon(xy([x, y, 0, y + 0.6, 10, y * 0.9]), 1.8, 1.5, 0.6),
  );
  return [
    [
      `M-4 -16C-8 -6 -8 8 -3 15.6C4 18 12 16 16.4 10C20 3 19.6 -6 16 -12.4C10 -17.4 2 -18.4 -4 -16Z${fingers.join('')}`,
      skin,
      {shadow: 5},
    ],
    [lines.join(''), fold, {alpha: 0.7, ...flat}],
    [ribbon(xy([13.6, -8, 8.6, -15, 0, -16.4, -6.4, -13.4]), 9, 9, 8.4, 6.6), skin, {shadow: 3}],
  ];
}
/** The joints of a steel glove. */
const plates = (ways) =>
  ways
    .flatMap(([from, middle, to]) =>
      [between(from, middle, 0.5), middle, between(middle, to, 0.5)].map((at) => [at, from, to]),
    )
    .map(([[x, y], [ax, ay], [bx, by]]) => {
      const long = Math.hypot(bx - ax, by - ay) / 3.6;
      const [dx, dy] = [(bx - ax) / long, (by - ay) / long];
      return ribbon(xy([x - dy, y + dx, x + dx * 0.3, y + dy * 0.3, x + dy, y - dx]), 0.8, 1.5, 0.8);
    })
    .join('');
/** The sheets of paper of a hand: shape, colour and options of each. */
function layersOf(kind, {skin, fold = blend(skin, '#6a2438', 0.45), wrist, glove}) {
  if (kind === 'fist') return fistLayers(skin, fold);
  // without a wrist, its angle isn't a number
  const arm = Number.isFinite(wrist) && [Math.sin(wrist) * -38, Math.cos(wrist) * -38];
  const back = BACK + (arm ? ribbon([[0, -6], arm], 21, 17) : '');
  const shade = arm
    ? [[ribbon([between([0, 0], arm, 0.72), arm], 15, 17), blend(skin, '#5a2450', 0.5), {alpha: 0.3, ...flat}]]
    : [];
  if (kind === 'point' || kind === 'closed') {
    const isPointing = kind === 'point';
    return [
      [back + (isPointing ? finger(INDEX) : ''), skin, {shadow: 5}],
      ...shade,
      ...(isPointing ? FOLDED.slice(0, 3) : FOLDED).map((x) => [
        ribbon(xy([x, 12.6, x * 0.94, 2.6]), 9, 8.4),
        skin,
        {shadow: 3},
      ]),
      [ribbon(xy([10.4, -12, 13, 1, 1, 5.4]), 10.4, 10, 7.4), skin, {shadow: 3}],
    ];
  }
  const ways = FINGERS[kind];
  const thumb = ribbon(ways[4], 12.6, 10, 7);
  const fingers = ways.slice(0, 4).map(finger);
  if (kind === 'curl')
    return [
      [back, skin, {shadow: 5}],
      ...shade,
      ...fingers.map((one) => [one, skin, {shadow: 3}]),
      [thumb, skin, {shadow: 4}],
    ];
  const isBack = kind === 'back';
  const lines = [gaps(ways, isBack || kind === 'palm' ? 0.86 : 0.34)];
  if (!isBack && !glove) lines.push(ribbon(xy([3, -12, 8.6, -4, 9.4, 5]), 0.8, 2, 0.8));
  if (glove === 'steel') lines.push(plates(ways));
  return [
    [back + fingers.join('') + thumb, skin, {shadow: 5}],
    ...shade,
    [lines.join(''), fold, {alpha: 0.56, ...flat}],
    ...(isBack && !glove ? [[ways.map(nail).join(''), blend(skin, '#fff4f0', 0.6), flat]] : []),
  ];
}

/**
 * Draws a hand at a place. kind: 'open', 'palm', 'back', 'pinch', 'curl', 'point', 'closed', or 'fist': around something
 * upright.
 *   fold     the colour of the lines between its fingers
 *   wrist    with a piece of the arm, which a sleeve covers: how far the hand is turned against the arm
 *   glove    'cloth' or 'steel'
 */
export function hand(cut, kind, {skin, fold, wrist, glove, ...place}) {
  const own = cut.in(place);
  for (const layer of layersOf(kind, {skin, fold, wrist: wrist * (place.flip ?? 1), glove})) own(...layer);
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
  (cut, {skin, isPaw}, side = usual) => {
    const layers = isPaw ? pawLayers(PAWS[kind], skin) : layersOf(kind, {skin});
    for (const [shape, ...more] of layers) {
      const sized = isPaw ? shape : moved(shape, 0, 0, 0, size);
      cut(side === usual ? sized : mirror(sized), ...more);
    }
  };
/** A hand around something upright. */
export const fist = puppetHand('fist', 1, 1);
/** An empty, open hand that points down. */
export const palm = puppetHand('palm', 0.84, -1);
