// The Wood Forgets: sleepy trees close over a path. The footprints on it fade, and only a helmet is left of who came here.
import {circle, GOLD, line, many} from '../../fighters/kit.mjs';
import {helmet} from '../../fighters/neutral/road_guard.mjs';
import {bushes, closeUp, lightBehind} from '../closeups.mjs';
import {flat} from '../kit.mjs';

import {LEAF, toadstool} from './things.mjs';

const BARK = '#3c7c84';
const DARK = '#0c2438';

/** A tree that bends over the path. It stands at the left, or at the right with flip -1. */
function tree(cut, {flip, x, size = 1, tone}) {
  const own = cut.in({at: [flip < 0 ? 384 - x : x, 470 * (1 - size)], size, flip});
  for (const way of [
    [40, 150, 90, 116, 130, 118, 156, 146],
    [30, 220, 84, 196, 112, 204],
  ])
    own(line(way, 44, 30, 17, 4), tone, {shadow: 6});
  own(line([-24, 570, 8, 440, -4, 300, 20, 170, 90, 70, 200, 26], 190, 112, 108, 100, 76, 30), tone, {shadow: 10});
  return own;
}

/** A hollow with a sleepy smile, in a trunk of the first row. */
function sleeper(tree) {
  const own = tree.in({at: [4, 36], size: 0.86});
  for (const x of [-14, 26])
    own(line([x - 15, 246, x - 8, 254, x, 257, x + 8, 254, x + 15, 246], 4, 7, 8, 7, 4), DARK, flat);
  own('M-22 282C-8 292 22 292 36 280C34 302 22 312 8 312C-8 312 -20 302 -22 282Z', DARK, flat);
}

/** The path to the light. Its footprints get fainter. */
function path(cut) {
  cut('M-20 560V384C80 352 300 352 404 384V560Z', '#2c8c5c', {shadow: 5});
  cut('M96 560C130 480 268 452 226 404C204 380 186 374 188 358H204C210 370 240 376 270 404C316 452 300 500 330 560Z', '#f4e4a4', {shadow: 4}); // prettier-ignore
  for (const [i, [x, y]] of [
    [230, 492],
    [268, 470],
    [236, 442],
    [266, 430],
    [240, 406],
    [238, 388],
  ].entries())
    cut(circle(x, y, 13 - i * 1.6, 8 - i), '#7c5c48', {alpha: 0.85 - i * 0.13, ...flat});
}

function wood(cut) {
  path(cut);
  for (const flip of [1, -1]) tree(cut, {flip, x: 92, size: 0.66, tone: '#3c9480'});
  for (const flip of [1, -1]) sleeper(tree(cut, {flip, x: 30, tone: BARK}));
  const crown = (y, r) => many(11, (i) => circle(i * 40 - 8, y - 30 * Math.sin((i / 10) * Math.PI), r + 8 * (i % 2)));
  cut(crown(44, 40), '#1c7860', {shadow: 9});
  cut(crown(10, 36), '#2ca068', {shadow: 8});
}

export default closeUp(wood, {
  face: {x: 192, y: 242, radius: 132},
  isFlat: true,
  light: {tint: '#f8ffc8', shade: '#1c1c54'},
  sky: ['#144c54', '#2c8474', '#78c890'],
  behind(cut, next) {
    lightBehind(cut, next, '#f4ffa8', {at: [194, 300], far: 190, rays: 9});
  },
  before(cut) {
    cut('M-20 560V432C30 410 130 416 176 452C204 476 214 520 216 560Z', '#58b84c', {shadow: 7});
    helmet(cut.in({at: [112, 430], size: 0.5, turn: -0.42}));
    toadstool(cut, [318, 462], 1);
    for (const [x, y, turn] of [
      [250, 190, 0.7],
      [160, 236, -0.9],
      [232, 286, 1.6],
    ])
      cut(LEAF, GOLD, {at: [x, y], turn, size: 0.5, shadow: 3});
    bushes(cut, '#14484c', 510);
  },
});
