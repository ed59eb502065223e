// Small pictures of all stages, for the choice of stages and for puzzles.
import {blend, color, Picture, rect} from '../../lib/draw.mjs';

import {framed, paletteOf, piecesOf} from './field.mjs';
import {landmark} from './horizons.mjs';
import {mat} from './mat.mjs';
import {COLORS, SCENE_COLORS} from './stage_colors.mjs';
import {curtain, HORIZON, set} from './theatre.mjs';

const [W, H] = [768, 392];

function over(p, q, x, y, flip = false) {
  const whole = {x, y, width: q.width, height: q.height, data: new Float32Array(q.width * q.height).fill(1)};
  return p.paint(whole, (px, py) => {
    const column = flip ? x + q.width - 1 - px : px - x;
    const i = ((py - y) * q.width + column) * 4;
    const a = q.data[i + 3] || 1;
    return [q.data[i] / a, q.data[i + 1] / a, q.data[i + 2] / a, q.data[i + 3]];
  });
}
const middleOf = (p, top, high) => p.part((p.width - W) >> 1, top, W, high);

/** Stage `id` with the scene of stage `from`. tint: the colour of its light, if it uses that stage's pictures. */
export function preview(id, scene, from, tint = '#ffffff') {
  const own = new Map(COLORS).get(id);
  const colors = own ? own() : new Map(SCENE_COLORS).get(from);
  const shore = HORIZON >> 1;
  const p = new Picture(W, H);
  const sea = middleOf(mat(colors).half(), 0, 400).data;
  p.paint(p.cover(rect(0, shore, W, H - shore)), (x, y) => {
    const i = (Math.floor((y - shore) * 1.6) * W + x) * 4; // seen from a lower place than in battles
    return sea.subarray(i, i + 4);
  });
  over(p, middleOf(set(colors).half(), 0, 165), 0, 0);
  const pieces = piecesOf(scene, paletteOf(scene));
  for (const [name, x] of [
    ['house', 200],
    ['mark', 568],
  ]) {
    const [wide, high, draw] = pieces[name];
    let picture = name === 'mark' ? landmark(id)?.make() : null;
    if (!picture) draw((picture = new Picture(wide, high)), wide, high, paletteOf(scene));
    if (name === 'mark' && scene.isFramed && !landmark(id)) framed(picture);
    while (picture.height > 150) picture = picture.half();
    over(p, picture, x - (picture.width >> 1), shore + 4 - picture.height);
  }
  const cloth = curtain(from).half().part(24, 100, 150, H);
  over(p, cloth, 0, 0);
  over(p, cloth, W - cloth.width, 0, true);
  const small = p.half();
  const light = color(own ? '#ffffff' : blend(tint, '#ffffff', 0.7));
  for (let i = 0; i < small.data.length; i++) small.data[i] *= light[i & 3];
  return small;
}
