// Small pictures of all stages, for the choice of stages and for puzzles.
import {Picture, rect} from '../../lib/draw.mjs';

import {boards} from './boards.mjs';
import {flatOf} from './flats.mjs';
import {planOf} from './stage_colors.mjs';
import {curtain} from './theatre_front.mjs';
import {set} from './theatre_set.mjs';

const [W, H] = [768, 392];
const FLOOR = 190; // where the boards begin

function over(p, q, x, y, flip = false) {
  const whole = {x, y, width: q.width, height: q.height, data: new Float32Array(q.width * q.height).fill(1)};
  return p.paint(whole, (px, py) => {
    const column = flip ? x + q.width - 1 - px : px - x;
    const i = ((py - y) * q.width + column) * 4;
    const a = q.data[i + 3] || 1;
    return [q.data[i] / a, q.data[i + 1] / a, q.data[i + 2] / a, q.data[i + 3]];
  });
}
const once = (make) => {
  let made;
  return () => (made ??= make());
};
const cloth = once(() => curtain().half());

/** Stage `id` with the land of stage `from`. */
export function preview(id, from) {
  const p = new Picture(W, H);
  const [sky, floor] = [set(id), boards(planOf(id))].map((picture) => picture.half());
  p.fill(rect(0, 0, W, H), '#2a1044');
  over(p, sky.part(sky.width - W, 0, W, sky.height), 0, FLOOR - sky.height);
  over(p, floor.part((floor.width - W) >> 1, 0, W, floor.height), 0, FLOOR);
  const land = flatOf(from).half();
  over(p, land, 20, FLOOR + 20 - land.height);
  over(p, cloth(), 0, 0);
  over(p, cloth(), W - cloth().width, 0, true);
  return p.half();
}
