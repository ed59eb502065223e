// Icons for the counters beside leaders, and those that leaders put on cards.
import {circle, Picture, polygon, rect, star, stroke, xy} from '../../lib/draw.mjs';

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

export const counterSprites = () => ({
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
