// Small pictures of all stages, for the choice of stages and for puzzles.
import {color, Picture, rect} from '../../lib/draw.mjs';

import {boards} from './boards.mjs';
import {flatOf} from './flats.mjs';
import {landColorOf, planOf} from './stage_colors.mjs';
import {curtain} from './theatre_front.mjs';
import {BEYOND, set} from './theatre_set.mjs';

const [W, H] = [768, 392];
const FLOOR = 190; // where the boards begin

/** Lays a picture on another one, mirrored if `flip` is true. tone: a colour that it is multiplied by */
function over(p, q, x, y, {flip = false, tone = '#ffffff'} = {}) {
  const whole = {x, y, width: q.width, height: q.height, data: new Float32Array(q.width * q.height).fill(1)};
  const tint = color(tone);
  return p.paint(whole, (px, py) => {
    const column = flip ? x + q.width - 1 - px : px - x;
    const i = ((py - y) * q.width + column) * 4;
    const a = q.data[i + 3] || 1;
    return [0, 1, 2, 3].map((k) => (k < 3 ? (q.data[i + k] / a) * tint[k] : q.data[i + k]));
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
  const [sky, floor, land] = [set(id), boards(planOf(id)), flatOf(from)].map((picture) => picture.half());
  p.fill(rect(0, 0, W, H), '#2a1044');
  over(p, sky.part(sky.width - (BEYOND >> 1) - W, 0, W, sky.height), 0, FLOOR - sky.height);
  p.fill(rect(0, FLOOR - 26, W, 26), planOf(id).paper[1]); // the sea
  over(p, floor.part((floor.width - W) >> 1, 0, W, floor.height), 0, FLOOR);
  over(p, land, 0, FLOOR + 10 - land.height, {tone: landColorOf(id)});
  over(p, cloth(), 0, 0);
  over(p, cloth(), W - cloth().width, 0, {flip: true});
  return p.half();
}
