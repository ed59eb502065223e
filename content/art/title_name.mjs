// The game's name: thick letters cut by hand, which lean on each other. The traveller's lantern is one of them.
import {blend, circle, Picture, rect, xy} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {cutter, flat, many, ribbon} from './card_scenes/kit.mjs';
import {edge, lay, moved, without} from './paper.mjs';

/** Width and height, in units of the screen. */
export const NAME = [960, 300];
/** Shape around 0, 0, place, turn and size; from back to front, so that each leans on the one before. */
const LETTERS = {
  Q: [
    'M-4 -57C34 -60 59 -34 58 -2C58 14 53 28 45 38C62 50 88 52 118 38C106 66 62 80 22 54C-30 68 -62 38 -60 -2C-58 -34 -38 -55 -4 -57ZM-2 -25C-18 -24 -26 -14 -26 0C-26 16 -16 27 -1 27C14 26 24 14 24 -1C23 -16 14 -26 -2 -25Z',
    [150, 140],
    -0.05,
    1.78,
  ],
  U: [
    'M-50 -50L-6 -55L-9 -40L-15 -34L-13 8C-12 20 -6 25 2 25C12 25 17 18 17 8L13 -34L6 -40L6 -52L50 -54L49 -39L43 -34L46 8C46 38 28 52 2 53C-26 54 -43 38 -43 10L-44 -32L-51 -37Z',
    [312, 122],
    0.05,
    1.52,
  ],
  V: [
    'M-58 -51L-10 -54L-11 -40L-17 -36L3 10L19 -36L13 -41L13 -54L57 -50L56 -37L48 -33L17 51L-15 53L-49 -35L-58 -38Z',
    [536, 138],
    -0.03,
    1.66,
  ],
  E: [
    'M-42 -50L36 -55L41 -20L27 -19L21 -29L-4 -28L-3 -14L22 -16L23 10L-3 11L-2 26L24 25L31 12L45 14L40 52L-41 53L-42 39L-34 35L-35 -33L-42 -37Z',
    [680, 128],
    0.06,
    1.52,
  ],
  L: [
    'M-44 -55L4 -52L4 -39L-4 -35L-2 24L20 22L28 2L44 4L42 50L-43 54L-43 40L-35 36L-36 -36L-44 -40Z',
    [820, 136],
    -0.05,
    1.7,
  ],
};
/** The lantern between them: middle, turn and size. */
const LANTERN = {at: [424, 134], turn: -0.05, size: 1.5};
const CAP = 'M-6 -62L6 -62L12 -54L32 -44L32 -32L-32 -32L-32 -44L-12 -54Z';
const BASE = 'M-24 32H24L34 42V54H-34V42Z';
const GLASS = 'M-21 -34H21L25 0L21 34H-21L-25 0Z';
/** Fills the gaps between letters. */
const PLATE = 'M262 54L372 54L400 90L480 90L500 72L570 72L620 100L840 100L840 204L560 222L400 216L250 200Z';
const SIDE = '#a03a34';
const DARK = '#25093c';
const DEPTH = 13;

function lamp(own) {
  own(GLASS, '#ffe27a', {shadow: 0, glow: 14, glowColor: '#ff9a2c'});
  own(circle(0, 4, 15, 25), '#fffbe0', flat);
  own(many(2, (i) => `M${[-11, 8][i]} -34H${[-8, 11][i]}L${[-10, 13][i]} 0L${[-8, 11][i]} 34H${[-11, 8][i]}L${[-13, 10][i]} 0Z`), '#c8642c', {...flat, alpha: 0.8}); // prettier-ignore
  own(CAP, '#ffc63e', {shadow: 5});
  own(BASE, '#ffc63e', {shadow: 5});
}

/** w: width in pixels */
export function gameName(w = 1440) {
  const k = w / NAME[0];
  const p = new Picture(w, NAME[1] * k);
  const place = {x: 0, y: 0, scale: k};
  const cover = (shape, [x, y], turn, size, by = 0) =>
    p.cover(shape, {x: (x + by * 0.35) * k, y: (y + by) * k, turn, scale: size * k, holes: true}, 2);
  const all = (by) =>
    p.union([
      ...Object.values(LETTERS).map(([shape, at, turn, size]) => cover(shape, at, turn, size, by)),
      ...[CAP, GLASS, BASE].map((shape) => cover(shape, LANTERN.at, LANTERN.turn, LANTERN.size, by)),
    ]);
  // a dark rim around all of them, so that they are one thing
  const grown = (mask, by) => {
    const soft = p.blur(mask, by * k);
    return {...soft, data: soft.data.map((v) => Math.max(0, Math.min(1, v * 8 - 0.5)))};
  };
  const body = p.union([all(0), all(DEPTH / 2), all(DEPTH), p.cover(PLATE, place)]);
  const margin = {x: 0, y: 0, width: p.width, height: p.height, data: new Float32Array(p.width * p.height)};
  const whole = p.union([margin, body]);
  const rim = grown(whole, 15);
  p.paint(p.blur(rim, 20 * k), '#0c0428', {alpha: 0.8});
  p.paint(rim, DARK);
  const letter = ([shape, at, turn, size]) => {
    for (let by = DEPTH; by > 0; by -= 0.5) p.paint(cover(shape, at, turn, size, by), blend('#ea6a34', SIDE, by / DEPTH));
    const sheet = new Picture(p.width, p.height);
    paintOn(sheet, {light: {tint: '#fffbe0', way: [-0.5, -0.85], shade: '#c03a10', strong: 0.8}, size: k * 1.6}, (on) =>
      cutter(on, place, {tint: '#ffffff', way: [-0.5, -0.85], strong: 0.9, wide: 3})(shape, '#ffcf3f', {at, turn, size, holes: true, shadow: 4}),
    ); // prettier-ignore
    const face = cover(shape, at, turn, size);
    lay(p, sheet, face);
    const top = (at[1] - 55 * size) * k;
    p.paint(face, {from: [0, top], to: [0, top + 110 * size * k], stops: xy([0, '#fffdf0e0', 0.36, '#fff2b060', 0.6, '#ffb02000', 1, '#ff7a1890'])}); // prettier-ignore
    edge(p, face, '#ffffff', 3.4 * k, [-0.5, -0.85], 0.95);
    edge(p, face, '#d8581c', 3 * k, [0.5, 0.85], 0.6);
  };
  const {Q, U, V, E, L} = LETTERS;
  const gap = (item) => {
    // a dark line where a letter lies on the one before
    const mask = p.union([0, DEPTH].map((by) => cover(item[0], item[1], item[2], item[3], by)));
    const wide = p.union([margin, mask]);
    p.paint(grown(wide, 4), DARK);
  };
  for (const item of [Q, U, E, L, V]) {
    gap(item);
    letter(item);
  }
  const {at, turn, size} = LANTERN;
  [CAP, GLASS, BASE].forEach((shape) => gap([shape, at, turn, size]));
  for (let by = DEPTH; by > 0; by -= 0.5)
    for (const shape of [CAP, BASE]) p.paint(cover(shape, at, turn, size, by), blend('#ea6a34', SIDE, by / DEPTH));
  paintOn(p, {light: {tint: '#fffbe0', way: [-0.5, -0.85], shade: '#c03a10'}, size: k}, (on) => lamp(cutter(on, place, {tint: '#ffffff', wide: 3}).in(LANTERN))); // prettier-ignore
  return p;
}

/** The window's icon: the first letter on a card with a night sky. */
export function icon(size = 128) {
  const picture = new Picture(size, size);
  const scale = size * 0.0062;
  const [x, y] = [size * 0.46, size * 0.47];
  const night = {
    from: [0, 0],
    to: [0, size],
    stops: [
      [0, '#3a3f9a'],
      [0.6, '#1c1d5c'],
      [1, '#5a2f6e'],
    ],
  };
  picture.fill(rect(4, 4, size - 8, size - 8, size * 0.2), '#f2c878');
  picture.fill(rect(9, 9, size - 18, size - 18, size * 0.17), night);
  const gold = {
    from: [0, y - 50 * scale],
    to: [0, y + 50 * scale],
    stops: [
      [0, '#fffdf0'],
      [0.5, '#ffe3a0'],
      [1, '#e9a94a'],
    ],
  };
  picture.paint(picture.cover(LETTERS.Q[0], {x, y, scale, holes: true}), gold);
  return picture;
}

