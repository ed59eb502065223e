// The planks that carry each side's counts, icons for the counters beside leaders, and those that leaders put on cards.
import {circle, down, Picture, polygon, random, rect, star, stroke, xy} from '../../lib/draw.mjs';

const W = 72;
const C = W / 2;
const INK = '#fffbe8';
const badge = (top, bottom, draw) => {
  const p = new Picture(W, W);
  p.fill(circle(C, C, 32), '#0b0c22', {shadow: 4});
  p.fill(circle(C, C, 30), '#f0d48a');
  p.fill(circle(C, C, 26), {from: [0, 8], to: [0, W - 8], stops: xy([0, top, 1, bottom])});
  draw?.(p);
  return {picture: p};
};
const crown = (points) => polygon([[18, 48], [18, 26], [27, 35], ...points, [45, 35], [54, 26], [54, 48]]);

/** A plank of a sign. It hangs on two ropes from the one above it. */
function plank() {
  const [wide, high, top] = [200, 100, 12];
  const p = new Picture(wide, high);
  for (const x of [30, wide - 30])
    p.fill(rect(x - 3.5, 0, 7, top + 12, 3), '#e8b45a', {shadow: 4}).fill(rect(x - 2.5, 0, 2, top + 12), '#fff0b8');
  const shape = (by) => rect(4 + by, top + by, wide - 8 - 2 * by, high - top - 6 - 2 * by, 12 - by);
  p.fill(shape(0), '#2a0c24', {shadow: 6});
  p.fill(shape(1), down(top, high, '#ffe09a', '#d08a3a', '#8a4a28'));
  p.fill(shape(4), down(top, high, '#9a5444', '#74363c', '#4e2236'));
  const next = random(4);
  for (let y = top + 14; y < high - 14; y += 9)
    p.fill(rect(14, y + next() * 4, wide - 28, 2, 1), next() < 0.5 ? '#3c1628' : '#b06a50', {alpha: 0.3});
  p.fill(rect(14, top + 5, wide - 28, 2, 1), '#ffd8b0', {alpha: 0.5});
  return {picture: p, border: [48, 36, 48, 20]};
}

export const counterSprites = () => ({
  battle_plank: plank(),
  battle_icon_commander: badge('#e8b04a', '#8a5218', (p) => p.fill(crown([[C, 20]]), INK)),
  battle_icon_officer: badge('#6a9ae0', '#2a4a9a', (p) =>
    p.fill(polygon(xy([20, 22, 52, 22, 52, 38, C, 54, 20, 38])), INK),
  ),
  battle_icon_levin: badge('#9a7ae8', '#40287c', (p) =>
    p.fill(polygon(xy([40, 16, 23, 39, 34, 39, 30, 56, 49, 32, 38, 32])), INK),
  ),
  battle_info_charge: badge('#5a8ae8', '#26347c', (p) => p.fill(star(C, C, 23, 8, 6), '#a8ccff', {alpha: 0.45})),
  battle_info_cost: badge('#4ac08a', '#166048'),
  battle_info_attack: badge('#5a8ae8', '#223c8c'),
  battle_info_life: badge('#e0604f', '#7a1f24'),
  // an eye, on panels that mark cards while the player presses them
  battle_info_look: badge('#5a7ad0', '#26347c', (p) => {
    p.fill('M14 36C24 20 48 20 58 36C48 52 24 52 14 36Z', INK);
    p.fill(circle(C, C, 9), '#26347c').fill(circle(C + 3, C - 3, 3), INK);
  }),
  battle_info_chain: (() => {
    // a lock around the missing number
    const p = new Picture(W, W);
    p.fill(stroke(xy([22, 32, 22, 18, 30, 9, 42, 9, 50, 18, 50, 32]), 7), '#b8b4cc', {shadow: 4});
    p.fill(rect(10, 25, 52, 42, 9), '#b8b4cc', {shadow: 4});
    p.fill(rect(14, 29, 44, 34, 6), '#2a2748');
    return {picture: p};
  })(),
});
