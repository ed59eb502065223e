// The window with a scene's texts: a strip of night-blue paper with a golden thread, and a ribbon with the speaker's name.
import {circle, down, Picture, rect, star, stroke, xy} from '../lib/draw.mjs';

const GOLD = '#e8c47a';

function strip() {
  const [w, h, m] = [260, 220, 16];
  const p = new Picture(w, h);
  const sheet = rect(m, m - 4, w - 2 * m, h - 2 * m, 18);
  p.fill(sheet, '#05071e', {shadow: 16, alpha: 0.5});
  p.fill(sheet, down(m, h - m, '#2b2a66f2', '#1d1b50f6', '#141238fa'));
  const line = (by, r) => rect(m + by, m - 4 + by, w - 2 * (m + by), h - 2 * (m + by), r);
  p.fill(line(0, 18) + line(2, 16), '#8a86d8', {place: {holes: true}, alpha: 0.6});
  p.fill(line(9, 11) + line(11, 9), GOLD, {place: {holes: true}, alpha: 0.75});
  for (const x of [m + 10, w - m - 10])
    for (const y of [m + 6, h - m - 14]) p.fill(circle(x, y, 13), '#1d1b50').fill(star(x, y, 13, 4, 4), '#ffe6a8');
  return {picture: p, border: [50, 50, 50, 50]};
}
function ribbon() {
  const [w, h] = [220, 104];
  const p = new Picture(w, h);
  for (const [end, way] of [
    [4, 1],
    [w - 4, -1],
  ])
    p.fill(`M${end} 32H${end + way * 44}V88H${end}L${end + way * 12} 60Z`, '#a8632c', {shadow: 6});
  p.fill(rect(20, 12, w - 40, 64, 5), down(12, 76, '#ffe2a0', '#f0b860'), {shadow: 9});
  const thread = [20, 67].map((y) => stroke(xy([26, y, w - 26, y]), 1.8)).join('');
  return {picture: p.fill(thread, '#a8632c', {alpha: 0.7}), border: [52, 0, 52, 0]};
}
/** For the atlas of the stories. */
export const sprites = () => ({scene_window: strip(), scene_name: ribbon()});
