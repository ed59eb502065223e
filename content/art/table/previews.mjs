// Small pictures of all stages, for the choice of stages and for puzzles.
import {Picture} from '../../lib/draw.mjs';

import {boards} from './boards.mjs';
import {LOOKS, setNameOf} from './sets.mjs';
import {ROWS} from './stages.mjs';
import {curtain} from './theatre_front.mjs';
import {BEYOND, set} from './theatre_set.mjs';

const [W, H] = [768, 392];
const WINDOW = 960; // the width of a small window of 16:9
const FLOOR = 190; // where the boards begin

/** Lays a picture on another one, mirrored if `flip` is true. */
function over(p, q, x, y, {flip = false} = {}) {
  const whole = {x, y, width: q.width, height: q.height, data: new Float32Array(q.width * q.height).fill(1)};
  return p.paint(whole, (px, py) => {
    const column = flip ? x + q.width - 1 - px : px - x;
    const i = ((py - y) * q.width + column) * 4;
    const a = q.data[i + 3] || 1;
    return [0, 1, 2, 3].map((k) => (k < 3 ? q.data[i + k] / a : q.data[i + k]));
  });
}
const once = (make) => {
  let made;
  return () => (made ??= make());
};
const drape = once(() => curtain().half());

/** A set, small. */
function preview(name) {
  const p = new Picture(W, H);
  const [cloth, floor] = [set(name), boards(name)].map((picture) => picture.half());
  const left = cloth.width - (BEYOND >> 1) - (WINDOW + W) / 2; // its middle is that of a window
  over(p, cloth.part(left, 0, W, cloth.height), 0, FLOOR - cloth.height);
  over(p, floor.part((floor.width - W) >> 1, 0, W, floor.height), 0, FLOOR);
  over(p, drape(), 0, 0);
  over(p, drape(), W - drape().width, 0, {flip: true});
  return p.half();
}
const previews = Object.fromEntries(Object.keys(LOOKS).map((name) => [name, () => preview(name)]));
const two = (n) => String(n).padStart(2, '0');
export const PICTURES = Object.fromEntries([
  ...ROWS.map(({id}) => [`Ui/BattleStage/BattleStage_${two(id)}.png`, previews[setNameOf(id)]]),
  // one for each group of puzzles
  ...[1, 2].map((id) => [`Ui/Puzzle/Thumbnail/puzzle_thumbnail_${two(id)}.png`, previews[setNameOf(id)]]),
]);
