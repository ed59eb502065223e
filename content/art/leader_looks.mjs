// Kinds of hair, and the colours and things of each leader.
import {circle} from '../lib/draw.mjs';

export const GOLD = '#e6bd62';
export const GLOW = '#ff9b3d';

const curls = (n, make) => Array.from({length: n}, (_, i) => circle(...make(i / (n - 1) - 0.5, i))).join('');

/** Hair by its cut: the part behind the head, and the part over the brow. */
export const HAIR = {
  curls: [
    curls(13, (t, i) => [Math.sin(t * 4.4) * 58, -34 - Math.cos(t * 4.4) * 56, i % 2 ? 27 : 23]) + circle(0, -30, 60),
    curls(9, (t, i) => [Math.sin(t * 3) * 43, -30 - Math.cos(t * 3) * 41, i % 2 ? 15 : 13]),
  ],
  braids: [
    'M-50 -40C-56 -98 52 -98 52 -38C60 -8 56 14 44 24H-44C-56 14 -60 -10 -50 -40Z',
    'M-44 -10C-54 -74 -26 -88 0 -86C26 -88 54 -74 44 -10C41 -40 30 -56 0 -66C-30 -56 -41 -40 -44 -10Z' +
      [-1, 1].map((s) => curls(6, (t, i) => [s * (50 + i * 1.5), 2 + i * 17, 12.5 - i * 0.9, 10.5])).join(''),
  ],
  bun: [
    circle(2, -104, 29, 25) + 'M-46 -34C-52 -94 52 -94 46 -34C48 -14 44 -2 38 4H-38C-44 -2 -48 -14 -46 -34Z',
    'M-43 -18C-50 -72 -18 -92 2 -86C22 -92 50 -72 43 -18C38 -44 24 -58 2 -60C-22 -58 -38 -44 -43 -18Z',
  ],
  wild: [
    'M-54 -36C-58 -100 58 -100 54 -36C70 20 62 90 84 150C40 130 30 110 20 60L-20 60C-30 110 -44 134 -86 150C-62 90 -70 20 -54 -36Z',
    'M-46 -20C-54 -78 -20 -88 2 -84C26 -88 54 -76 46 -20C56 0 50 18 62 34C46 28 38 8 40 -30C36 -33 30 -31 25 -28C27 -34 26 -39 24 -43C18 -33 8 -29 -2 -28C1 -34 2 -38 2 -44C-8 -34 -18 -30 -28 -30C-27 -34 -26 -37 -26 -40C-32 -36 -37 -32 -40 -26C-38 6 -46 26 -62 32C-50 16 -56 0 -46 -20Z',
  ],
  peak: [
    'M-46 -34C-52 -94 52 -94 46 -34C58 10 50 40 56 64C40 56 36 50 34 40L-34 40C-36 50 -40 56 -56 64C-50 40 -58 10 -46 -34Z',
    'M-42 -12C-54 -72 -26 -88 0 -86C26 -88 54 -72 42 -12C41 -40 32 -56 17 -60C9 -57 4 -48 0 -38C-4 -48 -9 -57 -17 -60C-32 -56 -41 -40 -42 -12Z',
  ],
  blunt: [
    'M-50 -40C-56 -98 52 -98 52 -38C64 0 62 40 46 54L-46 54C-62 40 -62 0 -50 -40Z',
    'M-46 6C-58 -88 58 -88 46 6C40 -8 40 -24 39 -32C20 -26 -20 -26 -39 -32C-40 -24 -40 -8 -46 6Z',
  ],
  tousled: [
    'M-46 -34C-52 -94 52 -94 46 -34C50 -14 48 4 40 12L-40 12C-48 4 -50 -14 -46 -34Z',
    'M-45 -8C-60 -36 -50 -56 -60 -72C-44 -72 -40 -82 -36 -96C-22 -88 -14 -92 -4 -106C4 -94 14 -90 30 -98C30 -86 42 -78 58 -76C48 -60 60 -36 45 -8C42 -24 39 -34 33 -38C28 -31 20 -30 14 -39C8 -30 -4 -28 -10 -38C-16 -30 -26 -30 -31 -38C-38 -34 -42 -24 -45 -8Z',
  ],
  long: [
    'M-54 -36C-58 -100 58 -100 54 -36C70 20 62 90 84 150C40 130 30 110 20 60H-20C-30 110 -44 134 -86 150C-62 90 -70 20 -54 -36Z',
    'M-42 -22C-48 -72 -8 -80 4 -74C-10 -62 -30 -52 -34 -14C-38 6 -46 24 -58 30C-46 8 -42 0 -42 -22ZM42 -22C48 -72 14 -80 0 -74C12 -62 28 -54 32 -18C36 4 46 24 60 28C46 8 42 0 42 -22Z',
  ],
  bob: [
    'M-50 -40C-56 -98 52 -98 52 -38C62 -8 58 26 40 40H-42C-58 24 -60 -10 -50 -40Z',
    'M-42 -20C-52 -84 54 -88 44 -20C38 -44 28 -56 10 -58C-10 -46 -32 -48 -42 -20Z',
  ],
  short: [
    'M-46 -34C-52 -94 52 -94 46 -34C48 -14 44 -2 38 4H-38C-44 -2 -48 -14 -46 -34Z',
    'M-43 -24C-52 -70 -30 -88 -6 -84C20 -92 50 -72 43 -22C38 -40 34 -48 26 -52C18 -46 6 -46 -4 -54C-14 -44 -28 -46 -32 -42C-38 -38 -41 -32 -43 -24Z',
  ],
  swept: [
    'M-46 -34C-52 -94 52 -94 46 -34C54 0 46 24 40 34H-40C-46 24 -54 0 -46 -34Z',
    'M-43 -18C-50 -72 -18 -90 2 -70C22 -90 50 -70 43 -18C36 -42 20 -52 0 -62C-20 -52 -36 -42 -43 -18Z',
  ],
};

/**
 * By leader. The names of parts are those in puppets.mjs (holds, behind). Their heads are in leader_heads.
 *   colors   instead of the palette's: dark, middle, light, accent
 *   tilt     of the head, in radians
 */
export const LEADERS = {
  1: {palette: 'thorn', holds: 'spear', tilt: 0.05},
  2: {palette: 'banner', holds: 'sword', tilt: -0.04},
  3: {palette: 'rune', holds: 'staff', tilt: 0.08},
  4: {palette: 'ember', holds: 'hammer', tilt: 0},
  5: {palette: 'bell', holds: 'bell', tilt: -0.11},
  6: {palette: 'dusk', holds: 'candle', tilt: 0.06},
  7: {palette: 'lumen', holds: 'lantern', tilt: 0.09},
  8: {palette: 'cog', holds: 'hammer', tilt: -0.08},
  500002: {palette: 'dusk', holds: 'sword', tilt: 0.05},
  500010: {palette: 'dusk', holds: 'staff', tilt: -0.05},
  500008: {palette: 'lumen', holds: 'lantern', tilt: -0.05},
  // the spirit that protects Losaria
  500009: {palette: 'lumen', colors: ['#5a74c8', '#a9c4f6', '#f4f8ff', '#d6e6ff'], holds: 'candle', behind: 'wings'},
  500011: {palette: 'rune', colors: ['#3a0f45', '#c8488f', '#ffeaf1', '#ffc94f'], holds: 'quill', behind: 'fan'},
  500021: {palette: 'thorn', colors: ['#2c2350', '#3f7a62', '#ffe9b8', '#ff9a4a'], holds: 'lantern', tilt: -0.06},
  500022: {palette: 'banner', colors: ['#1d2a4c', '#5a7aa8', '#f2f7ff', '#d9483f'], holds: 'hammer'},
  500024: {
    palette: 'ember',
    colors: ['#4a1430', '#c8402f', '#fff0cc', '#ffb02e'],
    holds: 'candle',
    behind: 'fan',
    tilt: 0.05,
  },
  500025: {palette: 'bell', colors: ['#2a3358', '#8fa8cc', '#f6fbff', '#7fe0d8'], holds: 'bell', tilt: -0.08},
  500026: {palette: 'dusk', colors: ['#1c1030', '#6a2a6c', '#ffe3f0', '#e8b04a'], holds: 'quill', behind: 'wings'},
  500028: {palette: 'cog', colors: ['#1c3a4c', '#2fa39a', '#fff2d0', '#ff7a6a'], holds: 'staff', tilt: 0.07},
};
