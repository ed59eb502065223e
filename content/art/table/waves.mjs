// The moving parts of the sea on a stage: rows of paper waves, and the sun's reflection.
import {Picture, polygon, random} from '../../lib/draw.mjs';

import {number} from './field.mjs';
import {SCENE_COLORS} from './stage_colors.mjs';

export const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));
const asideOf = (p, x) => Math.abs(x / p.width - 0.5) * 2;

/** A row of waves across a picture, which are flat in the middle: the paper, its upper rim, and its shadow above. */
export function cutWave(p, y, high, long) {
  let path = `M${-long * 0.3} ${y + 150}V${y}`;
  for (let x = -long * 0.3; x < p.width; x += long) {
    const deep = high * (0.3 + 0.9 * Math.min(1, asideOf(p, x + long / 2)) ** 1.5);
    path += `C${x + long * 0.22} ${y + deep} ${x + long * 0.72} ${y + deep} ${x + long} ${y}`;
  }
  const mask = p.cover(`${path}V${y + 150}Z`, undefined, 40);
  const {data, width} = mask;
  const of = (at) => ({...mask, data: data.map(at)});
  const blurred = p.blur(mask, 18).data;
  const isAbove = (i) => mask.y + Math.floor(i / width) < y + high + 8;
  const calm = (i) => 0.3 + 0.7 * smooth((asideOf(p, mask.x + (i % width)) - 0.12) * 1.6);
  return {
    mask,
    rim: of((v, i) => Math.max(0, v - (data[i - 3 * width] ?? 0)) * calm(i)),
    shadow: of((v, i) => isAbove(i) && (1 - v) * (blurred[i + 6 * width] ?? 0) * calm(i)),
    calm,
  };
}

export const WAVE = [1600, 130];
/** Light and shadow of a row of waves, for water of any colour. */
function wave() {
  const p = new Picture(...WAVE);
  const {mask, rim, shadow, calm} = cutWave(p, 36, 21, 118);
  const {data, width} = mask;
  const light = data.map((v, i) => v * calm(i) * Math.max(0, 1 - (mask.y + Math.floor(i / width) - 36) / 84) ** 2.5);
  p.paint(shadow, '#0a0833', {alpha: 0.62});
  p.paint({...mask, data: light}, '#ffffff', {alpha: 0.32});
  p.paint(rim, '#ffffff', {alpha: 0.62});
  return p;
}

export const GLITTER = [560, 720];
/** The sun's reflection: flakes of gold paper. Those near the player are larger. */
function glitter() {
  const p = new Picture(...GLITTER);
  const [wide, high] = GLITTER;
  const next = random(41);
  for (let y = 10; y < high - 10; y += 9 + (14 * y) / high) {
    const near = y / high;
    for (let i = 0; i < 2; i++) {
      const x = wide / 2 + (next() + next() - 1) * (130 + 90 * near);
      const long = (12 + 46 * next() ** 2) * (0.8 + 0.6 * near);
      const thick = 1.6 + 1.7 * near;
      const flake = [
        [x - long, y],
        [x - long * 0.4, y - thick],
        [x + long * 0.5, y - thick * 0.8],
        [x + long, y],
      ];
      p.fill(polygon([...flake, [x, y + thick]]), next() < 0.3 ? '#fff0b8' : '#ffc45e', {alpha: 0.5 + 0.4 * next()});
    }
  }
  return p;
}

export const PICTURES = Object.fromEntries(
  SCENE_COLORS.flatMap(([id]) => [
    [`Bg/3DField${number(id)}/wave.png`, wave],
    [`Bg/3DField${number(id)}/glitter.png`, glitter],
  ]),
);
