// The game's name: thick letters cut by hand, which lean on each other. The traveller's lantern is one of them.
import {blend, circle, Picture, rect, xy} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {cutter, flat, ribbon} from './card_scenes/kit.mjs';
import {edge, lay} from './paper.mjs';

/** Width and height, in units of a screen 720 high. */
export const NAME_SIZE = [960, 300];
const Q =
  'M-4 -57C34 -60 59 -34 58 -2C58 14 53 28 45 38C62 50 88 52 118 38C106 66 62 80 22 54C-30 68 -62 38 -60 -2C-58 -34 -38 -55 -4 -57ZM-2 -25C-18 -24 -26 -14 -26 0C-26 16 -16 27 -1 27C14 26 24 14 24 -1C23 -16 14 -26 -2 -25Z';
const U =
  'M-50 -50L-6 -55L-9 -40L-15 -34L-13 8C-12 20 -6 25 2 25C12 25 17 18 17 8L13 -34L6 -40L6 -52L50 -54L49 -39L43 -34L46 8C46 38 28 52 2 53C-26 54 -43 38 -43 10L-44 -32L-51 -37Z';
const V =
  'M-58 -51L-10 -54L-11 -40L-17 -36L3 10L19 -36L13 -41L13 -54L57 -50L56 -37L48 -33L17 51L-15 53L-49 -35L-58 -38Z';
const E =
  'M-42 -50L36 -55L41 -20L27 -19L21 -29L-4 -28L-3 -14L22 -16L23 10L-3 11L-2 26L24 25L31 12L45 14L40 52L-41 53L-42 39L-34 35L-35 -33L-42 -37Z';
const L = 'M-44 -55L4 -52L4 -39L-4 -35L-2 24L20 22L28 2L44 4L42 50L-43 54L-43 40L-35 36L-36 -36L-44 -40Z';
/** From back to front: each leans on those before. */
const LETTERS = [
  {shape: Q, at: [150, 140], turn: -0.05, size: 1.78},
  {shape: U, at: [312, 122], turn: 0.05, size: 1.52},
  {shape: E, at: [680, 128], turn: 0.06, size: 1.52},
  {shape: L, at: [820, 136], turn: -0.05, size: 1.7},
  {shape: V, at: [536, 138], turn: -0.03, size: 1.66},
];
/** The traveller's lantern is the letter between U and V. */
const LANTERN = {at: [424, 134], turn: -0.05, size: 1.5};
// its glass, then its roof and its foot
const GLASS = 'M-21 -34H21L25 0L21 34H-21L-25 0Z';
const METAL = ['M-6 -62L6 -62L12 -54L32 -44L32 -32L-32 -32L-32 -44L-12 -54Z', 'M-24 32H24L34 42V54H-34V42Z'];
const METAL_SHEETS = METAL.map((shape) => ({...LANTERN, shape}));
/** A dark plate behind the letters, which fills the gaps between them. */
const PLATE = 'M262 54L372 54L400 90L480 90L500 72L570 72L620 100L840 100L840 204L560 222L400 216L250 200Z';

const DARK = '#25093c';
const DEPTH = 13; // how thick the letters are
const LIGHT = {tint: '#fffbe0', way: [-0.5, -0.85], shade: '#d8642c', strong: 0.9};

function drawLantern(own) {
  own(GLASS, '#ffe27a', {shadow: 0, glow: 14, glowColor: '#ff9a2c'});
  own(circle(0, 4, 15, 25), '#fffbe0', flat);
  const bars = [-9.5, 9.5].map((x) => ribbon(xy([x, -34, x * 1.25, 0, x, 34]), 3, 3));
  own(bars.join(''), '#c8642c', {...flat, alpha: 0.8});
  for (const shape of METAL) own(shape, '#ffc63e', {shadow: 5});
}

/** Draws the name. w: its width in pixels */
export function gameName(w = 1440) {
  const k = w / NAME_SIZE[0];
  const p = new Picture(w, NAME_SIZE[1] * k);
  const place = {x: 0, y: 0, scale: k};
  /** The mask of a sheet. by: how far it is moved down, and a little to the right */
  const cover = ({shape, at: [x, y], turn, size}, by = 0) =>
    p.cover(shape, {x: (x + by * 0.35) * k, y: (y + by) * k, turn, scale: size * k, holes: true}, 2);
  /** The masks of a sheet and its side. */
  const thick = (sheet) => [0, DEPTH / 2, DEPTH].map((by) => cover(sheet, by));
  /** One mask that reaches further than these on all sides. Its edge is sharp again after the blur. */
  const grown = (masks, by) => {
    const mask = p.blur(p.union(masks), by * k);
    return {...mask, data: mask.data.map((v) => Math.max(0, Math.min(1, v * 8 - 0.5)))};
  };
  const sides = (sheet) => {
    for (let by = DEPTH; by > 0; by -= 0.5) p.paint(cover(sheet, by), blend('#ea6a34', '#a03a34', by / DEPTH));
  };
  const lantern = [...METAL_SHEETS, {...LANTERN, shape: GLASS}];
  const rim = grown([...[...LETTERS, ...lantern].flatMap(thick), p.cover(PLATE, place)], 15);
  p.paint(p.blur(rim, 20 * k), '#0c0428', {alpha: 0.8});
  p.paint(rim, DARK);
  for (const letter of LETTERS) {
    p.paint(grown(thick(letter), 4), DARK);
    sides(letter);
    const {shape, at, turn, size} = letter;
    const face = cover(letter);
    const sheet = new Picture(p.width, p.height);
    paintOn(sheet, {light: LIGHT, size: 1.6 * k}, (on) =>
      cutter(on, place, LIGHT)(shape, '#ffe291', {at, turn, size, holes: true, shadow: 4}),
    );
    lay(p, sheet, face);
    const [top, foot] = [-55, 55].map((v) => (at[1] + v * size) * k);
    const stops = xy([0, '#fffefaf0', 0.46, '#fff6d080', 0.66, '#ffc83c40', 1, '#ff961ec0']);
    p.paint(face, {from: [0, top], to: [0, foot], stops});
    edge(p, face, '#ffffff', 3.4 * k, LIGHT.way, 0.95);
    edge(p, face, '#d8581c', 3 * k, [0.5, 0.85], 0.6);
  }
  p.paint(grown(lantern.flatMap(thick), 4), DARK);
  METAL_SHEETS.forEach(sides);
  paintOn(p, {light: LIGHT, size: k}, (on) => drawLantern(cutter(on, place, LIGHT).in(LANTERN)));
  return p;
}

/** The window's icon: the first letter on a card with a night sky. */
export function icon(size = 128) {
  const picture = new Picture(size, size);
  const scale = size * 0.0045;
  const [x, y] = [size * 0.5 - 29 * scale, size * 0.5 - 6 * scale];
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
  picture.paint(picture.cover(Q, {x, y, scale, holes: true}), gold);
  return picture;
}
