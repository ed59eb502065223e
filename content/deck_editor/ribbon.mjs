// The ribbon with the deck's name, and the fingers of the leader who looks over its upper edge.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat} from '../art/card_scenes/kit.mjs';
import {within} from '../art/paper.mjs';
import {leaderOf} from '../results/busts.mjs';
import {fingers} from '../results/holds.mjs';
import {blend, Picture, polygon} from '../lib/draw.mjs';
import {CLOTHS} from './class_colors.mjs';
import {HANDS, LIGHT} from './leader.mjs';
import {DENSITY, RIBBON} from './sizes.mjs';

const HAND_SCALE = 0.62;
const [WIDTH, HEIGHT] = RIBBON.map((v) => Math.round(v * DENSITY));
const TOP = 18; // above the middle of the cloth, for fingers and shadows
const HIGH = 94; // of the cloth
const HALF = 262; // from its middle to its fold
const FOLD = 44; // how far the ends go on behind the cloth
const TAIL = [92, 16]; // how far its ends stand out, and how far they hang below it

const MIDDLE = WIDTH / 2;
/** How far the cloth hangs at x. */
const bow = (x) => 9 * ((x - MIDDLE) / HALF) ** 2;
/** The cloth between two places. by: how far inside its edge; dip: how much lower it hangs; notch: at `to` */
function cloth(from, to, by = 0, dip = 0, notch = 0) {
  const way = Math.sign(to - from);
  const steps = Array.from({length: 25}, (_, i) => from + way * by + ((to - from - way * 2 * by) * i) / 24);
  const at = (x, y) => [x, TOP + dip + bow(x) + y];
  return polygon([
    ...steps.map((x) => at(x, by)),
    ...(notch ? [at(to - way * (notch + by), HIGH / 2)] : []),
    ...[...steps].reverse().map((x) => at(x, HIGH - by)),
  ]);
}
/** Light and shade on the waves of the cloth. */
function folds(p, tone) {
  const front = p.cover(cloth(MIDDLE - HALF, MIDDLE + HALF, 5));
  const fold = (x, half, color, alpha) => {
    const [from, to] = [MIDDLE + x * HALF - half, MIDDLE + x * HALF + half];
    const shape = polygon([[from, 0], [to, 0], [to - 16, HEIGHT], [from - 16, HEIGHT]]); // prettier-ignore
    p.paint(within(p.blur(p.cover(shape, undefined, 60), 24), front), color, {alpha});
  };
  for (const x of [-0.93, 0.97]) fold(x, 24, blend(tone, '#1c0430', 0.8), 0.5);
  for (const x of [-0.72, 0.76]) fold(x, 26, blend(tone, '#ffd0a0', 0.6), 0.4);
}
export function ribbon(clan) {
  const tone = blend(CLOTHS[clan - 1], '#1c0834', 0.22);
  const p = new Picture(WIDTH, HEIGHT);
  const face = {x: MIDDLE, y: HEIGHT / 2, radius: 160};
  paintOn(p, {light: LIGHT, face}, (sheet) => {
    const cut = cutter(sheet, {x: 0, y: 0, scale: 1}, LIGHT);
    const [far, low] = TAIL;
    for (const s of [-1, 1]) {
      const [from, to] = [MIDDLE + s * (HALF - FOLD), MIDDLE + s * (HALF + far)];
      cut(cloth(from, to, 0, low, 34), '#94704c', {shadow: 8});
      cut(cloth(from, to, 4, low, 34), blend(tone, '#1c0834', 0.35), {shadow: 2});
      const [edge, y] = [MIDDLE + s * HALF, TOP + 9 + HIGH];
      cut(polygon([[edge, y - 3], [edge - s * FOLD, y - 5], [edge - s * FOLD, y + low - 3]]), blend(tone, '#10041c', 0.75), flat); // prettier-ignore
    }
    cut(cloth(MIDDLE - HALF, MIDDLE + HALF), '#c89a58', {shadow: 10});
    cut(cloth(MIDDLE - HALF, MIDDLE + HALF, 4), tone, {shadow: 3});
  });
  folds(p, tone);
  return paintOn(p, {light: LIGHT, face, size: 2}, (sheet) => {
    const own = cutter(sheet, {x: MIDDLE, y: TOP, scale: HAND_SCALE}, LIGHT);
    for (const s of [-1, 1])
      fingers(own, leaderOf(clan, LIGHT), {at: [(s * HANDS) / HAND_SCALE, 4], turn: -Math.PI / 2, size: 1.5, flip: 1});
  });
}
