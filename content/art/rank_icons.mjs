// The emblems of the ranks: enamel in the colour of the rank, and in gold what the rank is called after. Below it are
// three gems on the rim. Those that are lit count the steps within the rank.
import {blend, circle, down, Picture, polygon, rect, ring, star} from '../lib/draw.mjs';

import {emboss, facets} from './relief.mjs';

const TIERS = ['#c8642c', '#a87434', '#e88a2c', '#cc4338', '#3c78d0', '#7c54cc', '#10a08a', '#e09a1c'];
const STEPS = 4; // of each rank below the masters
/** The first rank without steps. One more is above it. */
export const MASTER = 25;

/** Shapes for emboss() in hundredths of the emblem, from the middle of the enamel: [path, height, round edge]. */
const flame = (x, y, s) =>
  `M${x} ${y - 17 * s}C${x + 2 * s} ${y - 10 * s} ${x + 9 * s} ${y - 6 * s} ${x + 8 * s} ${y + 2 * s}C${x + 7 * s} ${y + 8 * s} ${x - 7 * s} ${y + 8 * s} ${x - 8 * s} ${y + 2 * s}C${x - 9 * s} ${y - 5 * s} ${x - 2 * s} ${y - 8 * s} ${x} ${y - 17 * s}Z`; // prettier-ignore
const THINGS = {
  candle: [
    ['M-20 17C-20 26 20 26 20 17L17 14H-17Z', 3, 2],
    ['M17 18C30 18 30 6 19 7V10C25 9 25 15 16 15Z', 3, 1],
    ['M-8 -7C-8 -10 8 -10 8 -7V16H-8Z', 4, 3],
    ['M-8 -7C-4 -5 -5 3 -2.5 3C0 3 -1 -4 2 -4C5 -4 4 -1 6 -1C8 -1 8 -5 8 -7C8 -10 -8 -10 -8 -7Z', 2.5, 1],
    [flame(0, -17, 0.92), 4, 3],
    [flame(0, -14.5, 0.42), -2, 1],
  ],
  lantern: [
    [ring(0, -23, 6, 3.4), 3, 1],
    ['M-16 -12C-24 -4 -24 10 -15 18H15C24 10 24 -4 16 -12Z', 5, 5],
    [
      'M-7 -11C-11 -3 -11 10 -7 17L-5.4 17C-9 9 -9 -3 -5.4 -11ZM7 -11C11 -3 11 10 7 17L5.4 17C9 9 9 -3 5.4 -11Z',
      -3,
      0.8,
    ],
    ['M-15 -17H15L18 -11H-18Z', 4, 1.5],
    [rect(-16, 16, 32, 6, 2), 4, 1.5],
  ],
  beacon: [
    [flame(-10, -3, 0.9), 3, 3],
    [flame(10, -3, 0.9), 3, 3],
    [flame(0, -8, 1.3), 4, 3],
    [flame(0, -4, 0.6), -2.5, 1],
    ['M-21 1H21L15 14H-15Z', 4, 2],
    ['M-11 3H-8L-6 12H-8ZM-1.5 3H1.5L1 12H-1ZM11 3H8L6 12H8Z', -3, 0.8],
    ['M-11 14H-7L-11 25H-15ZM11 14H7L11 25H15ZM-2 14H2V23H-2Z', 3, 1],
  ],
  lighthouse: [
    ['M-9 -17L-33 -25V-9ZM9 -17L33 -25V-9Z', 2, 1],
    ['M-18 25C-16 17 16 17 18 25Z', 3, 2],
    ['M-7 -11H7L11 21H-11Z', 5, 4],
    ['M-7.8 -4H7.8L8.8 4H-8.8ZM-9.8 12H9.8L10.6 18H-10.6Z', -2.5, 0.7],
    [rect(-10, -13, 20, 4, 1), 4, 1],
    [rect(-5, -21, 10, 8, 1), 3, 2],
    ['M-9 -21L0 -30L9 -21Z', 4, 1.5],
  ],
};
const EMBLEMS = ['spark', 'candle', 'lantern', 'beacon', 'lighthouse', 'star'];
/** What the rank is called after, in gold. */
function emblem(p, [x, y], u, name) {
  const shadow = 2.2 * u;
  if (name === 'spark') {
    facets(p, [x, y], 23 * u, 9 * u, 4, {shadow, turn: Math.PI / 4});
    facets(p, [x, y], 34 * u, 10 * u, 4, {shadow});
  } else if (name === 'star') facets(p, [x, y + 1.5 * u], 29 * u, 12.5 * u, 5, {shadow});
  else {
    const shapes = THINGS[name].map(([path, high, soft]) => [path, high * u, soft * u]);
    emboss(p, shapes, {shadow, place: {x, y, scale: name === 'lighthouse' ? 0.94 * u : u}});
  }
}

/** A gem in a golden setting. Without light, it is dark glass. */
function gem(p, x, y, r, isLit, tones = ['#fff6c8', '#ffc93c', '#f07a1c']) {
  p.fill(circle(x, y, r * 1.42), down(y - r * 1.4, y + r * 1.4, '#fff0bc', '#e0a040', '#8a4c1c'), {shadow: r * 0.6});
  p.fill(circle(x, y, r * 1.08), '#3a1430');
  if (!isLit) return p.fill(circle(x, y + r * 0.1, r * 0.8), '#5c3450');
  p.fill(circle(x, y, r), down(y - r, y + r, ...tones), {glow: r * 1.1, glowColor: '#ffd24a'});
  return p.fill(circle(x - r * 0.25, y - r * 0.34, r * 0.34), '#ffffff', {alpha: 0.95});
}

export function rankIcon(rank, size) {
  const isSmall = size < 200;
  const p = new Picture(size, size);
  const c = size / 2;
  const isMaster = rank >= MASTER;
  const tier = isMaster ? rank - MASTER + 6 : Math.floor((rank - 1) / STEPS);
  const tone = TIERS[tier];
  const u = size / 100;
  p.fill(star(c, c, 47 * u, 41.5 * u, 16), down(0, size, '#fff6d0', '#f0bc58', '#8e5420'), {shadow: 4 * u});
  p.fill(ring(c, c, 39.6 * u, 38.4 * u), '#fffbe4', {alpha: 0.8});
  p.fill(circle(c, c, 37 * u), blend(tone, '#1c0830', 0.66));
  p.fill(circle(c, c + 0.6 * u, 35 * u), {
    center: [c, c - 12 * u],
    radius: 50 * u,
    stops: [
      [0, blend(tone, '#fff0c0', 0.42)],
      [0.5, tone],
      [1, blend(tone, '#1c0830', 0.6)],
    ],
  });
  // engraved rays: a dark cut, and light on its far edge
  const rays = (by) =>
    Array.from({length: 24}, (_, i) => {
      const at = (a, r) => [c + by + Math.sin(a) * r * u, c + by - Math.cos(a) * r * u];
      const a = ((i + 0.5) * Math.PI) / 12;
      return polygon([at(a, 12), at(a - 0.016, 33), at(a + 0.016, 33)]);
    }).join('');
  p.fill(rays(0.5 * u), blend(tone, '#fff0c0', 0.6), {alpha: 0.5});
  p.fill(rays(0), blend(tone, '#1c0830', 0.75), {alpha: 0.8});
  if (isMaster) {
    const shadow = 2.2 * u;
    if (rank > MASTER) facets(p, [c, c], 27 * u, 13 * u, 8, {shadow, turn: Math.PI / 8});
    facets(p, [c, c], 31 * u, 12 * u, 8, {shadow});
    gem(p, c, c, 7 * u, true, rank > MASTER ? ['#ffc0b0', '#f03048', '#8a0c34'] : ['#d8fff0', '#28c8a0', '#0c6a5c']);
    return p;
  }
  emblem(p, [c, c - 4.5 * u], 0.92 * u, EMBLEMS[tier]);
  const steps = (rank - 1) % STEPS;
  const r = isSmall ? 6.4 * u : 5.2 * u; // larger on small emblems, where they would be lost
  const [wide, high] = [r * 10, r * 3.3];
  const middle = isSmall ? 85 * u : 88 * u; // on the rim, below the star
  const [x, top] = [c - wide / 2, middle - high / 2];
  p.fill(rect(x, top, wide, high, high / 2), down(top, top + high, '#fff0bc', '#e0a040', '#8a4c1c'), {shadow: 3 * u});
  p.fill(rect(x + 1.6 * u, top + 1.6 * u, wide - 3.2 * u, high - 3.2 * u, high / 2), '#4a1a38');
  for (let i = 0; i < STEPS - 1; i++) gem(p, c + (i - 1) * r * 3, middle, r, i < steps);
  return p;
}

const two = (n) => String(n).padStart(2, '0');
export const PICTURES = Object.fromEntries(
  Array.from({length: MASTER + 1}, (_, i) => i + 1).flatMap((rank) => [
    [`Uilang/RankIcon/S/icon_rank_${two(rank)}_s.png`, () => rankIcon(rank, 128).half()],
    [`Uilang/RankIcon/L/icon_rank_${two(rank)}_l.png`, () => rankIcon(rank, 512).half()],
  ]),
);
