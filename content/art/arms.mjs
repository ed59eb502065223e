// Arms of people who are seen large. A sleeve is one sheet from the shoulder to the cuff, and the hand comes out of it.
// All places are in units of `cut`.
import {blend, circle, Picture, polygon, rect, xy} from '../lib/draw.mjs';

import {cutter, many, ribbon} from './card_scenes/kit.mjs';
import {edge, lay, within, without} from './paper.mjs';

const flat = {shadow: 0};
/** Runs in the same direction as ribbons. Otherwise they would cut holes into each other. */
const disc = ([x, y], r) => circle(x, y, r, -r);
const between = ([ax, ay], [bx, by], t) => [ax + (bx - ax) * t, ay + (by - ay) * t];
const unit = ([ax, ay], [bx, by]) => {
  const long = Math.hypot(bx - ax, by - ay) || 1;
  return [(bx - ax) / long, (by - ay) / long];
};

// Half the width of a sleeve: from the shoulder to the elbow, and on to the wrist.
const UPPER = [1.08, 1.06, 0.96, 0.8];
const LOWER = [0.8, 0.9, 0.84, 0.72, 0.66, 0.74];
const widthAt = (widths, t) => {
  const i = Math.min(widths.length - 2, Math.floor(t * (widths.length - 1)));
  return widths[i] + (widths[i + 1] - widths[i]) * (t * (widths.length - 1) - i);
};
const LINE = Array.from({length: 9}, (_, i) => i / 4 - 1);

/** How an elbow is bent. bent: 0 for a straight arm; inside: the direction of its inner side. */
function bendOf([from, elbow, wrist]) {
  const [a, b] = [unit(elbow, from), unit(elbow, wrist)];
  const cos = Math.max(-0.99, Math.min(0.6, a[0] * b[0] + a[1] * b[1]));
  const inside = unit([0, 0], [a[0] + b[0], a[1] + b[1]]);
  return {ways: [a, b], bent: Math.min(1, 1 + cos), inside, crook: Math.sqrt((1 + cos) / (1 - cos))};
}
/**
 * The shape of a sleeve: upper arm, forearm with the elbow's tip, and at(x, y), a place beside the end of the sleeve,
 * with y towards the hand.
 */
function cutSleeve(way, wide, bell) {
  const [from, elbow, wrist] = way;
  const {bent, inside} = bendOf(way);
  const upper = many(16, (i) => disc(between(from, elbow, i / 15), wide * widthAt(UPPER, i / 15)));
  const [dx, dy] = unit(elbow, wrist);
  const at = (x, y) => [wrist[0] + dy * x + dx * y, wrist[1] - dx * x + dy * y];
  const long = Math.hypot(wrist[0] - elbow[0], wrist[1] - elbow[1]);
  const side = LINE.map((u) => (u + 1) / 2).map((t) => [
    wide * widthAt(LOWER, t) * (1 + (bell - 1) * t ** 1.6),
    -long * (1 - t),
  ]);
  const end = side.at(-1)[0];
  const tip = [0, 1].map((k) => elbow[k] - inside[k] * wide * 0.26 * bent);
  return {
    upper,
    lower:
      disc(elbow, wide * LOWER[0]) +
      disc(tip, wide * 0.62) +
      polygon([
        ...side.map(([x, y]) => at(-x, y)),
        ...LINE.map((u) => at(u * end, end * 0.28 * (1 - u * u))),
        ...side.reverse().map(([x, y]) => at(x, y)),
      ]),
    at,
    end,
  };
}
/** Folds across both halves of a sleeve. They start at its inner side, where the elbow presses the cloth together. */
function folds(way, wide) {
  const {ways, bent, inside, crook} = bendOf(way);
  const lines = [
    [0, 0.3, 1.1],
    [0, 0.85, 0.7],
    [1, 0.5, 0.9],
  ].map(([half, far, long]) => {
    const [dx, dy] = ways[half];
    const aside = Math.sign(inside[0] * -dy + inside[1] * dx) || 1;
    const place = (along, across) => {
      const [x, y] = [wide * (crook * 0.85 + far + along), wide * across * aside];
      return [way[1][0] + dx * x - dy * y, way[1][1] + dy * x + dx * y];
    };
    return ribbon([place(0, 1), place(0.06, 1 - long * 0.5), place(0.3, 1 - long)], wide * 0.34, wide * 0.2, 0.6);
  });
  return [lines.join(''), 0.26 * bent];
}

// A hand that points down: its palm is at 0, 0, and its thumb on the right.
const PALM =
  'M-10 -34C-9 -24 -10 -18 -13 -11C-16 -5 -16 4 -13 11C-7 15 6 15 13 11C16 4 16 -5 13 -11C10 -18 9 -24 10 -34Z';
// The ways of its fingers from the little one to the index finger, and of its thumb.
const HANDS = {
  open: [
    xy([-10.5, 7, -17, 17, -23, 24]),
    xy([-4.4, 9, -8, 22, -12, 32]),
    xy([2.6, 9, 3, 23, 2, 36]),
    xy([9.4, 7, 14, 19, 16, 32]),
    xy([6, -9, 19, -4, 28, 7]),
  ],
  palm: [
    xy([-10, 6, -12.6, 17, -12, 26]),
    xy([-3.8, 8, -5, 22, -4, 33]),
    xy([3, 8, 3, 23, 4, 35]),
    xy([9.4, 6, 10.6, 19, 11.4, 30]),
    xy([7, -10, 17, -2, 19, 11]),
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
const INDEX = xy([9.4, 6, 11.4, 23, 12, 41]);
const FOLDED = [-10.4, -3.8, 2.8, 9.2];
const finger = (way) => ribbon(way, 10.6, 9.4, 6.6);
/** The nail at the end of a finger. */
const nail = ([, [ax, ay], [bx, by]]) => {
  const [dx, dy] = unit([ax, ay], [bx, by]);
  return ribbon(xy([bx - dx * 2.6, by - dy * 2.6, bx + dx * 1.6, by + dy * 1.6]), 4.4, 4.8);
};
/** kind: one of HANDS, 'back', 'point' or 'closed'. */
function openHand(cut, kind, skin) {
  const fold = blend(skin, '#6a2438', 0.45);
  const shade = ['M-13 -36H13V-21C4 -16 -4 -16 -13 -21Z', blend(skin, '#5a2450', 0.5), {alpha: 0.4, ...flat}];
  const isBack = kind === 'back';
  const ways = HANDS[isBack ? 'palm' : kind];
  if (!ways) {
    cut(PALM + (kind === 'point' ? finger(INDEX) : ''), skin, {shadow: 5});
    cut(...shade);
    for (const x of kind === 'point' ? FOLDED.slice(0, 3) : FOLDED)
      cut(ribbon(xy([x, 13, x * 0.94, 2]), 10, 9), skin, {shadow: 3});
    cut(ribbon(xy([11, -12, 14, 2, 1, 6]), 11, 11, 8), skin, {shadow: 3});
    return;
  }
  cut(PALM + ways.map(finger).join('') + ribbon(ways[4], 14, 11, 8), skin, {shadow: 5});
  cut(...shade);
  const gaps = many(3, (i) => {
    const [[a, b], [c, d]] = [ways[i], ways[i + 1]];
    return ribbon(xy([(a[0] + c[0]) / 2, a[1] - 2, (b[0] + d[0]) / 2, a[1] + 7]), 1, 2.2);
  });
  cut(gaps + (isBack ? '' : ribbon(xy([3, -13, 9, -4, 10, 6]), 0.8, 2, 0.8)), fold, {alpha: 0.55, ...flat});
  if (isBack) cut(ways.map(nail).join(''), blend(skin, '#fff4f0', 0.6), flat);
}
/** A hand around something upright. wrist: where the arm comes from. */
function grip(cut, wrist, skin) {
  const back = 'M-18 -12C-21 0 -19 14 -11 20C0 25 12 24 18 16C23 8 23 -8 18 -15C10 -21 -11 -21 -18 -12Z';
  cut(back + ribbon([wrist, [0, 3]], 20, 27), blend(skin, '#8a3a4a', 0.1), {shadow: 5});
  for (const [y, x, wide] of [
    [15, -7, 10.4],
    [5.6, -11, 11.2],
    [-4, -12, 11.4],
    [-13, -9, 10.6],
  ])
    cut(ribbon(xy([16, y - 1, x, y + 1]), wide * 0.9, wide), skin, {shadow: 3});
  cut(ribbon(xy([-14, 15, -18, -2, -9, -17, 6, -20]), 12, 13, 11, 8), skin, {shadow: 4});
}

/**
 * An arm through three points: shoulder, elbow, hand.
 *   wide          half the width at the shoulder
 *   hand          'open', 'palm', 'back', 'pinch', 'curl', 'point', 'closed', or 'fist': around something upright
 *   grip          how far the hand is turned; thumb: -1 for the other side
 *   bell          how much the sleeve widens towards the hand
 *   dress         lays clothes over the shoulder. Its parameter is the upper arm with its shadow, which they cover
 */
export function drawArm(
  cut,
  [from, elbow, to],
  {wide = 26, sleeve, cuff, skin, hand = 'open', grip: turn = 0, thumb = 1, size = 1.35, bell = 1, dress},
) {
  const {picture, place, light} = cut;
  const [dx, dy] = unit(elbow, to);
  const back = (far) => [to[0] - dx * far * size, to[1] - dy * far * size];
  const way = [from, elbow, back(24)];
  const {upper, lower, at, end} = cutSleeve(way, wide, bell);
  const scale = Math.abs(place.sy);
  const dark = blend(sleeve, '#1a0c38', 0.62);
  cut(upper, sleeve, {shadow: 7});
  cut(lower, sleeve, {shadow: 5});
  const sheet = picture.cover(upper + lower, place, 2);
  const crease = (path, alpha) => picture.paint(within(picture.cover(path, place), sheet), dark, {alpha});
  edge(picture, sheet, dark, wide * 0.34 * scale, [-light.way[0], -light.way[1]], 0.3);
  crease(...folds(way, wide));
  crease(
    ribbon([at(-end * 0.5, -8), at(-end * 0.3, -34)], 5, 0.6) + ribbon([at(end * 0.4, -8), at(end * 0.2, -28)], 5, 0.6),
    0.32,
  );
  const shadowed = picture.cover(cutSleeve(way, wide + 20, 1).upper, place, 2);
  const forearm = picture.cover(lower, place, 2);
  dress?.(without(shadowed, forearm));

  // The hand is in front of everything but its own sleeve.
  const hands = new Picture(picture.width, picture.height);
  const own = cutter(hands, place, light);
  if (hand === 'fist') {
    const flip = dx < 0 ? -1 : 1;
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    const wrist = [-25 * (dx * cos + dy * sin) * flip, -25 * (dy * cos - dx * sin)];
    grip(own.in({at: to, turn, size, flip}), wrist, skin);
  } else openHand(own.in({at: to, turn: Math.atan2(dy, dx) - Math.PI / 2 + turn, size, flip: thumb}), hand, skin);
  const everywhere = picture.cover(rect(0, 0, picture.width, picture.height));
  lay(picture, hands, without(everywhere, forearm));

  if (cuff) {
    const line = (y, by) => LINE.map((u) => at(u * end * by, y + end * 0.28 * (1 - u * u)));
    const band = (y, low, by) => polygon([...line(y, by), ...line(low, by).reverse()]);
    cut(band(-12, 2, 1.1), cuff, {shadow: 4});
    cut(band(-9, -6.5, 1.08), blend(cuff, '#fff6d8', 0.6), flat);
  }
}
