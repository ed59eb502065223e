// Hair made of locks: strips of paper with light on them. Heads are turned a little to the left, and the middle of the
// face is at 0, 0.
import {blend, color, polygon, xy} from '../lib/draw.mjs';

import {through} from './menu/beings.mjs';

/** A strip along a curve through these points, with a pointed end. wide: half its width where it is widest */
export function strip(places, wide) {
  const at = through(places);
  const side = (s) =>
    Array.from({length: 33}, (_, i) => {
      const t = i / 32;
      const [x, y] = at(t);
      const [[ax, ay], [bx, by]] = [Math.max(0, t - 0.02), Math.min(1, t + 0.02)].map(at);
      const w = (s * wide * Math.sin(Math.PI * (0.2 + 0.8 * t)) ** 0.8) / Math.hypot(bx - ax, by - ay);
      return [x - (by - ay) * w, y + (bx - ax) * w];
    });
  return polygon([...side(1), ...side(-1).reverse()]);
}
/** A lock of hair. tone: from 0, the shaded side, to 3, the lit one; way: x, y, x, y… */
const lock = (wide, tone, ...way) => [xy(way), wide, tone];
const mirrored = (list) => list.map(([way, wide, tone]) => [way.map(([x, y]) => [-x, y]), wide, tone]);

const BEHIND = 'M-50 -30C-58 -98 58 -98 54 -30C62 10 60 40 46 62C26 76 -28 76 -44 60C-60 38 -58 6 -50 -30Z';
const SHORT = 'M-47 -32C-54 -96 54 -96 50 -30C53 -8 48 14 38 22H-36C-46 12 -50 -8 -47 -32Z';
const CAP = 'M-47 -26C-56 -82 -22 -92 4 -90C30 -92 58 -80 50 -24C42 -50 24 -62 4 -62C-18 -62 -40 -50 -47 -26Z';
/** Hair that is parted on the right. */
const PARTED = [
  lock(10, 1, 16, -87, -10, -80, -36, -60, -47, -26, -49, 14, -60, 48),
  lock(9, 1, 16, -87, 38, -76, 51, -50, 53, -14, 50, 22, 63, 58),
  lock(12, 2, 16, -87, -4, -78, -28, -62, -42, -36, -47, -4),
  lock(10, 2, 15, -88, 33, -74, 45, -50, 49, -20, 45, 10),
  lock(12, 3, 17, -88, 4, -74, -16, -60, -33, -44, -44, -20),
  lock(9, 3, 14, -88, 28, -72, 39, -52, 45, -28),
  lock(11, 2, 18, -88, 12, -72, -4, -58, -22, -48, -37, -38),
  lock(8, 1, 18, -88, 16, -70, 6, -57, -8, -50, -23, -46),
];
const WAVES = [
  lock(15, 1, 34, -50, 56, 0, 50, 44, 70, 86, 62, 128),
  lock(14, 2, 30, -60, 60, -14, 58, 26, 76, 60, 70, 98),
  lock(14, 3, 22, -40, 46, 20, 42, 64, 54, 106, 44, 140),
];
const CURTAIN = [
  lock(11, 1, 2, -88, -30, -78, -50, -46, -46, -8, -56, 28, -48, 66),
  lock(12, 2, 2, -86, -20, -70, -39, -46, -45, -18, -52, 8, -50, 34),
  lock(10, 3, 1, -82, -12, -62, -30, -47, -42, -26, -47, -6),
];
/** One side of straight hair. */
const STRAIGHT = [
  lock(13, 1, 34, -40, 58, 10, 60, 54, 54, 92),
  lock(13, 2, 26, -40, 47, 14, 48, 60, 42, 98),
  lock(10, 3, 40, -40, 62, 4, 66, 40, 64, 72),
];
/** By cut: the hair behind the head (back) and above the brow (cap). Each has a shape, and locks from back to front. */
const HAIRCUTS = {
  wild: {
    back: [
      BEHIND,
      [
        lock(15, 2, 30, -64, 60, -14, 66, 34, 90, 62, 116, 62),
        lock(17, 1, 34, -50, 58, 18, 70, 70, 98, 98, 126, 106),
        lock(17, 3, 28, -40, 52, 30, 56, 82, 80, 122, 110, 140),
        lock(15, 2, 18, -30, 40, 50, 38, 100, 56, 136, 84, 152),
        lock(14, 2, -30, -64, -58, -18, -60, 26, -78, 56, -108, 62),
        lock(15, 1, -30, -50, -54, 14, -54, 60, -72, 92, -104, 104),
        lock(15, 3, -22, -40, -44, 30, -42, 76, -54, 108, -80, 126),
      ],
    ],
    cap: [CAP, PARTED],
  },
  bob: {
    back: [
      BEHIND,
      [
        lock(15, 1, 30, -60, 58, -16, 60, 24, 78, 46, 100, 44),
        lock(15, 2, 22, -50, 50, 4, 50, 40, 62, 60, 82, 64),
        lock(15, 1, -30, -60, -58, -16, -58, 22, -70, 42, -92, 42),
        lock(15, 2, -22, -50, -48, 4, -46, 38, -56, 58, -76, 62),
      ],
    ],
    cap: [CAP, PARTED],
  },
  // a few wide locks, which a hot wind blows to the right
  blown: {
    back: [
      BEHIND,
      [
        lock(15, 1, -26, -60, -56, -22, -55, 22, -40, 66),
        lock(25, 2, 16, -70, 68, -62, 102, -36, 142, -52),
        lock(28, 1, 14, -30, 74, -14, 110, 18, 156, 6),
        lock(27, 3, 20, 0, 60, 32, 96, 62, 138, 60),
      ],
    ],
    cap: [
      CAP,
      [
        lock(11, 1, 16, -84, 42, -70, 53, -42, 52, -14),
        lock(15, 2, 26, -88, -6, -82, -38, -62, -53, -10),
        lock(12, 3, 30, -88, 10, -74, -14, -65, -40, -54),
      ],
    ],
  },
  // parted in the middle, in calm waves
  long: {back: [BEHIND, [...mirrored(WAVES), ...WAVES]], cap: [CAP, [...CURTAIN, ...mirrored(CURTAIN)]]},
  // straight, and cut above the eyes
  blunt: {
    back: [
      'M-52 -30C-60 -100 60 -100 57 -30C66 10 66 50 62 76L-58 76C-62 50 -62 8 -52 -30Z',
      [...mirrored(STRAIGHT), ...STRAIGHT],
    ],
    cap: [
      CAP,
      [
        lock(9, 1, -20, -84, -42, -60, -47, -20, -45, 28),
        lock(9, 1, 22, -84, 46, -60, 50, -20, 48, 30),
        // they overlap, and end in one line
        ...[-37, -22, -7, 9, 25, 39].map((x, i) =>
          lock(13, 2 + (i % 2), x * 0.3 + 2, -88, x * 0.8, -74, x, -50, x * 0.98, -22 - Math.abs(x) * 0.05),
        ),
      ],
    ],
  },
  // combed back from a peak
  peak: {
    back: [
      SHORT,
      [
        lock(12, 1, 34, -40, 54, -6, 54, 18, 66, 38),
        lock(11, 2, 26, -30, 46, 10, 46, 32, 54, 52),
        lock(11, 1, -34, -40, -50, -8, -50, 16, -60, 34),
      ],
    ],
    cap: [
      'M-45 -18C-56 -82 -22 -94 4 -92C30 -94 58 -80 49 -16C46 -40 38 -58 20 -63C8 -62 0 -52 -7 -42C-12 -54 -20 -62 -28 -61C-38 -54 -44 -40 -45 -18Z',
      [
        lock(7, 1, -30, -59, -40, -52, -45, -32, -46, -8),
        lock(9, 1, 22, -61, 40, -54, 48, -30, 47, 0),
        lock(9, 2, -8, -45, -20, -66, -38, -70, -50, -50),
        lock(10, 3, -7, -44, -12, -70, -26, -84, -42, -80),
        lock(10, 2, -6, -44, 2, -70, 12, -88, 4, -98),
        lock(10, 3, -5, -46, 10, -70, 30, -82, 44, -76),
        lock(9, 2, -3, -48, 18, -66, 40, -66, 52, -48),
      ],
    ],
  },
  short: {
    back: [SHORT, []],
    cap: [
      CAP,
      [
        lock(7, 1, -40, -56, -46, -36, -45, -18, -42, -6),
        lock(8, 1, 42, -60, 50, -38, 48, -14, 43, 6),
        lock(9, 2, 20, -84, 0, -74, -24, -66, -42, -48),
        lock(9, 3, 22, -84, 14, -68, -4, -58, -24, -54),
        lock(9, 2, 16, -86, 34, -76, 44, -58, 46, -38),
        lock(8, 2, 22, -84, 26, -70, 20, -58, 8, -52),
      ],
    ],
  },
  tousled: {
    back: [
      SHORT,
      [
        lock(14, 1, -20, -50, -46, -52, -60, -62, -74, -54),
        lock(14, 1, 20, -50, 50, -54, 64, -66, 80, -58),
        lock(13, 1, 30, -30, 50, -24, 60, -16, 72, -18),
        lock(13, 1, -28, -30, -48, -22, -56, -14, -66, -14),
      ],
    ],
    cap: [
      CAP,
      [
        lock(8, 1, -38, -56, -46, -38, -47, -20, -52, -4),
        lock(9, 1, 40, -56, 50, -38, 50, -16, 57, 2),
        lock(13, 2, -18, -60, -40, -74, -50, -92, -66, -98),
        lock(13, 2, 24, -60, 44, -78, 54, -96, 72, -100),
        lock(14, 3, -6, -60, -20, -84, -22, -104, -36, -116),
        lock(14, 3, 16, -60, 28, -86, 28, -106, 44, -120),
        lock(14, 2, 6, -58, 4, -86, 10, -108, 2, -124),
        lock(10, 2, 10, -80, -10, -72, -26, -58, -30, -40),
        lock(10, 3, 18, -80, 8, -64, -4, -54, -10, -38),
        lock(9, 1, 24, -80, 28, -64, 24, -52, 18, -42),
      ],
    ],
  },
  swept: {
    back: [
      BEHIND,
      [
        lock(14, 1, 30, -60, 58, -20, 58, 20, 74, 48),
        lock(14, 2, 22, -50, 48, 4, 48, 40, 58, 66),
        lock(13, 1, -30, -60, -54, -16, -54, 20, -64, 44),
      ],
    ],
    cap: [
      CAP,
      [
        lock(8, 1, -36, -62, -46, -40, -46, -14, -54, 12),
        lock(9, 1, 38, -66, 51, -40, 50, -6, 60, 22),
        lock(11, 2, -34, -58, -30, -84, -4, -98, 24, -92),
        lock(11, 3, -30, -54, -20, -78, 10, -90, 38, -78),
        lock(11, 2, -24, -52, -4, -74, 26, -78, 48, -56),
        lock(9, 3, -18, -52, 6, -66, 34, -62, 50, -34),
      ],
    ],
  },
};
const haircutOf = ({cut}) => HAIRCUTS[cut] ?? HAIRCUTS.bob;

/** Light on hair. It is violet on dark hair, which would otherwise look grey. */
const shineOf = (hair) => (Math.max(...color(hair).slice(0, 3)) < 0.45 ? '#b47ad0' : '#fff6c8');
/** The four tones of hair, from its shaded side to its lit one. */
export const tonesOf = ({hair, shade = '#3a1650'}) => [
  blend(hair, shade, 0.74),
  blend(hair, shade, 0.4),
  hair,
  blend(hair, shineOf(hair), 0.4),
];
function drawLocks(cut, look, list, rim) {
  const tones = tonesOf(look);
  for (const [places, wide, tone] of list) {
    cut(strip(places, wide), tones[tone], {shadow: 7, rim});
    const light = places.slice(0, -1).map(([x, y]) => [x + wide * 0.22, y - 1]);
    cut(strip(light, wide * 0.2), blend(tones[tone], shineOf(look.hair), 0.55), {shadow: 0, alpha: 0.55});
  }
}
export function backHair(cut, look) {
  const [shape, list] = haircutOf(look).back;
  cut(shape, tonesOf(look)[0], {shadow: 9});
  drawLocks(cut, look, list, 2.4);
}
/** Hair above the brow, with its shadow. */
export function fringe(cut, look) {
  const [cap, list] = haircutOf(look).cap;
  if (cap === CAP)
    cut(
      'M-41 -40C-40 -70 40 -70 43 -40C43 -26 40 -20 38 -16C30 -34 14 -30 8 -26C-6 -28 -26 -26 -38 -10C-42 -20 -42 -32 -41 -40Z',
      blend(look.skin, '#a04a48', 0.6),
      {shadow: 0, alpha: 0.34},
    );
  cut(cap, look.hair, {shadow: 5});
  drawLocks(cut, look, list, 1.2);
}
