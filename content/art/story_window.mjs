// What lies below a scene's texts: the picture gets darker towards its lower edge. The speaker's name is on a ribbon.
import {down, Picture, rect, stroke, xy} from '../lib/draw.mjs';

function shade() {
  const [w, h] = [32, 220];
  const p = new Picture(w, h);
  const stops = xy([0, '#12103a00', 0.2, '#12103a28', 0.42, '#12103a8c', 0.62, '#12103ac8', 1, '#0c0a2ce8']);
  p.fill(rect(0, 0, w, h), {from: [0, 0], to: [0, h], stops});
  return {picture: p, border: [4, 0, 4, 0]};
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
export const sprites = () => ({scene_window: shade(), scene_name: ribbon()});
