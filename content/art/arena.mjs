// The place of the arena's battles: rows of lit arches, and the steps for the boxes.
import {blend, circle, down, Picture, polygon, random, rect} from '../lib/draw.mjs';

import {lantern, sky} from './scenery.mjs';

const GOLD = '#e8c47a';

/** Pictures above and below the boxes. */
export function stepSprites() {
  const size = 320;
  const rays = new Picture(size, size);
  const m = size / 2;
  for (let i = 0; i < 14; i++) {
    const at = (turn, r) => [m + Math.cos(turn) * r, m + Math.sin(turn) * r];
    const turn = (i * Math.PI) / 7;
    const wide = i % 2 ? 0.07 : 0.12;
    rays.fill(polygon([[m, m], at(turn - wide, m), at(turn + wide, m)]), {
      center: [m, m],
      radius: m,
      stops: [
        [0, '#fff6d8e0'],
        [0.5, '#ffd98a66'],
        [1, '#ffc46a00'],
      ],
    });
  }
  const step = new Picture(64, 96);
  step.fill(rect(0, 0, 64, 96, 4), down(0, 96, '#7a5a86', '#2a2760'));
  step.fill(rect(0, 0, 64, 8, 3), GOLD);
  return {rays: {picture: rays}, step: {picture: step, border: [12, 12, 12, 16]}};
}

/** Rows of lit arches around a sandy ground, under the moon. */
export function stadium(
  w = 1280,
  h = 720,
  {palette = {sky: ['#0d1236', '#2c2c66', '#8a5a86'], light: '#fff0d0'}, moon = [0.83, 0.33, 0.235], seed = 4} = {},
) {
  const p = new Picture(w, h);
  const s = h / 720;
  const next = random(seed);
  sky(p, palette, {seed, moon: [moon[0] * w, moon[1] * h, moon[2] * h], stars: 150, clouds: 0.35, shine: 0.7});
  const tiers = [
    [0.36, '#3a3270', '#2a2458', 34],
    [0.47, '#453a78', '#31285e', 40],
    [0.6, '#52407e', '#3a2c62', 48],
    [0.75, '#5c447e', '#2a1f50', 0],
  ];
  tiers.forEach(([level, top, low, arch], tier) => {
    const y = (x) => h * level - 26 * s * (1 - ((x / w - 0.42) / 0.6) ** 2);
    const points = [[-9, h + 9]];
    for (let x = -9; x <= w + 18; x += w / 64) points.push([x, y(x)]);
    p.fill(polygon([...points, [w + 18, h + 9]]), down(h * level - 26 * s, h * level + 130 * s, top, low), {
      shadow: 16 * s,
    });
    for (let x = (tier % 2) * 35 * s; arch && x < w + 40; x += 70 * s) {
      const at = y(x) + 26 * s;
      const ww = arch * 0.42 * s;
      const hh = arch * s;
      const warm = blend('#ffb860', '#ff9a50', next());
      p.fill(circle(x, at + ww, ww) + rect(x - ww, at + ww, 2 * ww, hh - ww), down(at, at + hh, '#ffe0a0', warm), {
        glow: 9 * s,
        glowColor: '#ff9a4c',
        alpha: 0.92,
      });
    }
  });
  for (const [x, y, size] of [
    [0.65, 0.2, 40],
    [0.95, 0.15, 26],
    [0.08, 0.12, 30],
    [0.3, 0.08, 22],
  ])
    lantern(p, x * w, y * h, size * s, {light: '#ffe0a0'}, (x - 0.5) * 0.3);
  return p;
}
