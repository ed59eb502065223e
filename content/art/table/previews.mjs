// Small pictures of all stages, for the choice of stages and for puzzles.
import {blend, color, Picture, rect} from '../../lib/draw.mjs';

import {boards} from './boards.mjs';
import {flatOf} from './flats.mjs';
import {landmark} from './horizons.mjs';
import {colorsOf, hasColors} from './stage_colors.mjs';
import {curtain} from './theatre_front.mjs';
import {SET, set} from './theatre_set.mjs';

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
/** The middle of a picture at half its size. */
const middleOf = (picture) => {
  const half = picture.half();
  return half.part((half.width - W) >> 1, 0, W, half.height);
};
const once = (make) => {
  let made;
  return () => (made ??= make());
};
const floor = once(() => middleOf(boards()));
const cloth = once(() => curtain().half());

/** Stage `id` with the scene of stage `from`. tint: the colour of its light, if it uses that stage's pictures. */
export function preview(id, from, tint = '#ffffff') {
  const p = new Picture(W, H);
  const sky = middleOf(set(id, colorsOf(id, from)));
  p.fill(rect(0, 0, W, H), '#2a1044');
  over(p, sky, 0, FLOOR - (SET[1] >> 1));
  over(p, floor(), 0, FLOOR);
  let mark = landmark(id)?.make();
  while (mark?.height > 150) mark = mark.half();
  if (mark) over(p, mark, 500, FLOOR + 4 - mark.height);
  for (const isRight of [false, true]) {
    const flat = flatOf(from, isRight).half();
    over(p, flat, isRight ? W - 20 - flat.width : 20, FLOOR + 20 - flat.height, isRight);
  }
  over(p, cloth(), 0, 0);
  over(p, cloth(), W - cloth().width, 0, true);
  const small = p.half();
  const light = color(hasColors(id) ? '#ffffff' : blend(tint, '#ffffff', 0.7));
  for (let i = 0; i < small.data.length; i++) small.data[i] *= light[i & 3];
  return small;
}
