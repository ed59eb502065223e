// The panel for a scene's texts: dark paper in a golden frame. The speaker's name is on a ribbon over its upper edge.
import {circle, down, Picture, rect, stroke, xy} from '../lib/draw.mjs';

const GOLD = down(10, 190, '#ffe2a0', '#c8843c');
/** A sheet whose corners are cut out. far: from the picture's edge; r: of the corners. */
function plaque(w, h, far, r) {
  const [x, y, k] = [w - far, h - far, r * 0.55];
  return (
    `M${far + r} ${far}H${x - r}C${x - r} ${far + k} ${x - k} ${far + r} ${x} ${far + r}V${y - r}` +
    `C${x - k} ${y - r} ${x - r} ${y - k} ${x - r} ${y}H${far + r}C${far + r} ${y - k} ${far + k} ${y - r} ${far} ${y - r}` +
    `V${far + r}C${far + k} ${far + r} ${far + r} ${far + k} ${far + r} ${far}Z`
  );
}
function panel() {
  const [w, h] = [200, 200];
  const p = new Picture(w, h);
  p.fill(plaque(w, h, 12, 22), down(12, 188, '#43307ef4', '#241a54f4'), {shadow: 10});
  p.fill(plaque(w, h, 12, 22) + plaque(w, h, 16.5, 22), GOLD, {place: {holes: true}});
  p.fill(plaque(w, h, 24, 22) + plaque(w, h, 26, 22), GOLD, {place: {holes: true}, alpha: 0.5});
  for (const [x, y] of xy([19, 19, w - 19, 19, 19, h - 19, w - 19, h - 19])) p.fill(circle(x, y, 7), GOLD, {shadow: 3});
  return {picture: p, border: [56, 56, 56, 56]};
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
export const sprites = () => ({scene_window: panel(), scene_name: ribbon(), scene_button: button()});
