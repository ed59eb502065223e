// What is around a scene's texts: a golden thread above them, which fades at both ends, and the speaker's name on a ribbon
// over it. The texts themselves lie on the picture, whose foot is dark (scene_foot.mjs).
import {down, Picture, rect, stroke, xy} from '../lib/draw.mjs';

const GOLD = down(10, 190, '#ffe2a0', '#c8843c');
function thread() {
  const [w, h, y] = [200, 120, 12];
  const p = new Picture(w, h);
  const fading = (tone) => ({
    from: [0, 0],
    to: [w, 0],
    stops: xy([0, `${tone}00`, 0.4, tone, 0.6, tone, 1, `${tone}00`]),
  });
  p.fill(rect(0, y - 1, w, 2), fading('#f4c878'));
  return {picture: p, border: [80, 30, 80, 30]};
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
/** A quiet button, which leaves the picture visible. */
function button() {
  const [w, h] = [96, 64];
  const p = new Picture(w, h);
  p.fill(rect(3, 3, w - 6, h - 6, 26), '#1c1346a0');
  p.fill(rect(3, 3, w - 6, h - 6, 26) + rect(5, 5, w - 10, h - 10, 24), GOLD, {place: {holes: true}, alpha: 0.7});
  return {picture: p, border: [34, 0, 34, 0]};
}
/** For the atlas of the stories. */
export const sprites = () => ({scene_window: thread(), scene_name: ribbon(), scene_button: button()});
