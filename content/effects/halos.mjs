// The light behind an evolving card: a sun cut from layers of paper. Its rays have a shape and colours of the card's class.
import {circle, Picture, ring} from '../lib/draw.mjs';

/**
 * By class, neutral cards first: a ray that is 1 long and points up, its fold, and colours from the rim to the middle.
 */
export const RAYS = [
  ['M-0.17 0L0 -1L0.17 0Z', 'M0 -1L0.17 0H0Z', ['#1b3c8c', '#3f86e6', '#ffe6a0']],
  [
    'M0 0C0.24 -0.3 0.22 -0.68 0 -1C-0.22 -0.68 -0.24 -0.3 0 0Z',
    'M0 0C0.24 -0.3 0.22 -0.68 0 -1Z',
    ['#0c4a38', '#38a552', '#f2ffa0'],
  ],
  [
    'M-0.12 0L-0.16 -0.98L0 -0.84L0.16 -0.98L0.12 0Z',
    'M0 0V-0.84L0.16 -0.98L0.12 0Z',
    ['#7c1230', '#e2402c', '#ffd566'],
  ],
  ['M-0.07 0L-0.14 -0.72L0 -1L0.14 -0.72L0.07 0Z', 'M0 0V-1L0.14 -0.72L0.07 0Z', ['#33208c', '#8458ee', '#f6d2ff']],
  [
    'M-0.13 0C-0.27 -0.42 0.08 -0.5 -0.03 -1C0.22 -0.76 0.26 -0.36 0.13 0Z',
    'M0.02 0C0.1 -0.4 0.12 -0.7 -0.03 -1C0.22 -0.76 0.26 -0.36 0.13 0Z',
    ['#7e1a14', '#f0601c', '#ffe060'],
  ],
  [
    'M-0.07 0C-0.08 -0.5 -0.2 -0.7 -0.19 -0.92L-0.09 -0.9L0 -1L0.09 -0.9L0.19 -0.92C0.2 -0.7 0.08 -0.5 0.07 0Z',
    'M0 0V-1L0.09 -0.9L0.19 -0.92C0.2 -0.7 0.08 -0.5 0.07 0Z',
    ['#261f66', '#6658c4', '#b6ffe0'],
  ],
  [
    'M-0.1 0C-0.32 -0.4 -0.12 -0.86 0.17 -1C0.03 -0.72 0.06 -0.36 0.13 0Z',
    'M0.02 0C-0.1 -0.4 -0.04 -0.8 0.17 -1C0.03 -0.72 0.06 -0.36 0.13 0Z',
    ['#560a34', '#cf264c', '#ffc59c'],
  ],
  [
    'M-0.09 0C-0.18 -0.5 -0.08 -0.86 0 -1C0.08 -0.86 0.18 -0.5 0.09 0Z',
    'M0 0V-1C0.08 -0.86 0.18 -0.5 0.09 0Z',
    ['#3a4c94', '#f2b430', '#fffbe2'],
  ],
  [
    'M-0.14 0L-0.13 -0.78L-0.09 -0.97H0.09L0.13 -0.78L0.14 0Z',
    'M0 0V-0.97H0.09L0.13 -0.78L0.14 0Z',
    ['#0b4250', '#1fa2ac', '#ffd48c'],
  ],
];

const SIZE = 768;
/** clan: 0 for neutral cards. */
export function halo(clan) {
  const [ray, fold, [rim, tone, light]] = RAYS[clan];
  // All sheets are lit from behind the card.
  const lit = (near, far) => [
    [0.3, near],
    [0.62, tone],
    [far, rim],
  ];
  const hot = [
    [0.3, '#ffffff'],
    [0.5, light],
    [0.72, tone],
  ];
  const half = SIZE / 2;
  const p = new Picture(SIZE, SIZE);
  const from = (stops) => ({center: [half, half], radius: half, stops});
  const crown = (count, turn, scale, stops, shade, shadow) => {
    for (const [shape, ink, depth, alpha] of [
      [ray, from(stops), shadow, 1],
      [fold, shade, 0, 0.35],
    ])
      for (let i = 0; i < count; i++)
        p.fill(shape, ink, {
          place: {x: half, y: half, turn: ((i + turn) * 2 * Math.PI) / count, scale: scale * half},
          shadow: depth,
          alpha,
        });
  };
  crown(14, 0.5, 0.98, lit(tone, 0.98), rim, 0);
  crown(14, 0, 0.84, lit(light, 0.96), rim, 8);
  crown(14, 0.5, 0.67, hot, tone, 7);
  const disc = [
    [0, '#ffffff'],
    [0.36, light],
    [0.5, tone],
  ];
  p.fill(circle(half, half, 0.46 * half), from(disc), {shadow: 9});
  return p.fill(ring(half, half, 0.445 * half, 0.428 * half), '#fff6d8', {glow: 6, glowColor: light});
}
