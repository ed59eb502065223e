// What is around a scene's texts: a panel of dark paper with a golden line, and the speaker's name on a ribbon over its
// upper edge.
import {blend, down, noise2, Picture, rect, stroke, star, xy} from '../lib/draw.mjs';

const GOLD = down(10, 190, '#ffe2a0', '#c8843c');
const [TOP, FOOT] = ['#35256a', '#1c1240'];
/** Only its middle is stretched, about five times. So the paper has fibres that lie flat. */
function panel() {
  const [w, h, c] = [560, 212, 22];
  const p = new Picture(w, h);
  const k = c * 0.55;
  const sheet = (by) => {
    const [l, t, r, b] = [8 + by, 6 + by, w - 8 - by, h - 14 - by];
    return (
      `M${l + c} ${t}H${r - c}C${r - c} ${t + k} ${r - k} ${t + c} ${r} ${t + c}V${b - c}C${r - k} ${b - c} ${r - c} ${b - k} ${r - c} ${b}` +
      `H${l + c}C${l + c} ${b - k} ${l + k} ${b - c} ${l} ${b - c}V${t + c}C${l + k} ${t + c} ${l + c} ${t + k} ${l + c} ${t}Z`
    );
  };
  const line = (from, to, tone, alpha) => p.fill(sheet(from) + sheet(to), tone, {place: {holes: true}, alpha});
  p.fill(sheet(0), '#0c0620', {shadow: 7});
  p.fill(sheet(0), down(6, h - 14, TOP, blend(TOP, FOOT, 0.6), FOOT));
  const noise = noise2(23);
  const inside = p.cover(sheet(3));
  p.paint(inside, (x, y) => {
    const fibre = noise(x * 0.11 + 40, y * 0.42 + 40, 2) - 0.5;
    return fibre > 0 ? [fibre * 0.3, fibre * 0.24, fibre * 0.36, fibre * 0.3] : [0, 0, 0, -fibre * 0.34];
  });
  line(0, 3.4, GOLD, 1);
  line(3.4, 5, '#0c0620', 0.5);
  line(10, 11.6, '#f0c888', 0.42);
  for (const x of [25, w - 25]) for (const y of [23, h - 31]) p.fill(star(x, y, 9, 3, 4), '#ffe6ae', {shadow: 2});
  return {picture: p, border: [70, 0, 70, 0]};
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
  // only in the corners, because a line would touch the feet of letters
  const corner = (x, way) => [18, 70].map((y) => stroke(xy([x, y, x + way * 20, y]), 1.8)).join('');
  const thread = corner(26, 1) + corner(w - 26, -1);
  return {picture: p.fill(thread, '#a8632c', {alpha: 0.7}), border: [52, 0, 52, 0]};
}
/** A quiet button, which leaves the picture visible. */
function button() {
  const [w, h] = [96, 64];
  const p = new Picture(w, h);
  p.fill(rect(3, 3, w - 6, h - 6, 26), '#1c1346a0');
  p.fill(rect(3, 3, w - 6, h - 6, 26) + rect(5, 5, w - 10, h - 10, 24), GOLD, {place: {holes: true}, alpha: 0.7});
  return {picture: p, border: [34, 0, 34, 0]};
}
/** For the atlas of the stories. */
export const sprites = () => ({scene_window: panel(), scene_name: ribbon(), scene_button: button()});
