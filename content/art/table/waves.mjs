// The moving parts of the sea on a stage: rows of paper waves, and the sun's reflection.
import {noise2, Picture, random} from '../../lib/draw.mjs';

import {number} from './field.mjs';
import {SCENE_COLORS} from './stage_colors.mjs';

export const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));
const asideOf = (p, x) => Math.abs(x / p.width - 0.5) * 2;

/**
 * A sheet of paper whose upper edge is a row of waves, with the light and shadow on it. No wave is like the next one. In
 * the middle of the picture, behind the cards, the sheet is flat and has little contrast.
 */
export function cutWave(p, y, high, seed) {
  const next = random(seed);
  const noise = noise2(seed);
  const rise = (x) => smooth((asideOf(p, x) - 0.2) * 1.7);
  const level = (x) => y + high * rise(x) * (0.9 - 2.2 * noise(x / 330, seed, 2));
  let x = -90 * next();
  let path = `M${x} ${y + 220}V${level(x)}`;
  while (x < p.width) {
    const long = 74 + 120 * next();
    const [from, to] = [level(x), level(x + long)];
    const deep = high * (0.12 + 0.85 * rise(x + long / 2)) * (long / 130);
    path += `C${x + long * 0.12} ${from + deep} ${x + long * 0.62} ${Math.max(from, to) + deep} ${x + long} ${to}`;
    x += long;
  }
  const mask = p.cover(`${path}V${y + 220}Z`, undefined, 60);
  const {data, width} = mask;
  const of = (at) => ({...mask, data: data.map(at)});
  const [near, wide] = [p.blur(mask, 10).data, p.blur(mask, 34).data];
  const isAbove = (i) => mask.y + Math.floor(i / width) < y + 2 * high + 12;
  const calm = (i) => 0.16 + 0.84 * rise(mask.x + (i % width));
  return {
    mask,
    rim: of((v, i) => Math.max(0, v - (data[i - 2 * width] ?? 0)) * calm(i)),
    shadow: of(
      (v, i) =>
        isAbove(i) && (1 - v) * (0.5 * (near[i + 4 * width] ?? 0) + 0.9 * (wide[i + 10 * width] ?? 0)) * calm(i),
    ),
    light: of((v, i) => {
      const below = (mask.y + Math.floor(i / width) - y) / 105;
      return v * (0.5 * (1 - (wide[i - 6 * width] ?? 0)) + 0.42 * smooth(1 - below)) * smooth(6 - 6 * below) * calm(i);
    }),
  };
}

export const WAVE = [1600, 190];
/** Light and shadow of a row of waves, for water of any colour. */
function wave(seed) {
  const p = new Picture(...WAVE);
  const {rim, shadow, light} = cutWave(p, 74, 32, seed);
  p.paint(shadow, '#0a0833', {alpha: 0.8});
  p.paint(light, '#ffffff', {alpha: 0.8});
  p.paint(rim, '#ffffff', {alpha: 0.6});
  return p;
}

export const GLITTER = [560, 720];
/** The sun's reflection: flakes of gold paper, at the horizon and in front of the player. Behind cards there are few. */
function glitter() {
  const p = new Picture(...GLITTER);
  const [wide, high] = GLITTER;
  const next = random(41);
  for (let y = 6; y < high - 10; y += 6 + (16 * y) / high) {
    const near = y / high;
    const shine = 0.08 + 0.92 * (1 - smooth((near - 0.02) * 8)) + 0.8 * smooth((near - 0.68) * 8);
    for (let i = 0; i < 3; i++) {
      const x = wide / 2 + (next() + next() - 1) * (150 + 90 * near);
      const long = (10 + 44 * next() ** 2) * (0.7 + 0.7 * near);
      const thick = 1.4 + 2 * near;
      const path = `M${x - long} ${y}Q${x} ${y - thick} ${x + long} ${y}Q${x} ${y + thick} ${x - long} ${y}Z`;
      p.fill(path, next() < 0.3 ? '#fff0b8' : '#ffc060', {alpha: shine * (0.5 + 0.5 * next())});
    }
  }
  return p;
}

export const PICTURES = Object.fromEntries(
  SCENE_COLORS.flatMap(([id]) => [
    [`Bg/3DField${number(id)}/wave0.png`, () => wave(3)],
    [`Bg/3DField${number(id)}/wave1.png`, () => wave(8)],
    [`Bg/3DField${number(id)}/glitter.png`, glitter],
  ]),
);
