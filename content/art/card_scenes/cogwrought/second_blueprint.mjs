// Second Blueprint: a woman holds a blueprint of two small cogwheels with faces, and one of them is already climbing
// out.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {BRICK, cogling, gear, TEAL} from './things.mjs';

const SKIN = '#8a5438';

function rolledPlans(cut) {
  for (const [x, tone, size] of [
    [30, BRICK, 1],
    [74, GOLD, 0.8],
    [316, TEAL, 0.9],
    [356, BRICK, 1],
  ]) {
    cut(rect(-13, -70, 26, 72, 8), '#6a9ad8', {at: [x, 90], size, turn: 0.06, shadow: 7});
    cut(rect(-14, -40, 28, 9), tone, {at: [x, 90], size, turn: 0.06, shadow: 2});
  }
}

function blueprint(cut) {
  const plan = cut.in({at: [192, 356], turn: -0.03});
  plan(
    'M-166 -84C-110 -96 -56 -76 0 -84C56 -92 110 -74 166 -86L168 118C110 130 56 108 0 118C-56 128 -110 108 -168 120Z',
    '#2a6ac8',
    {shadow: 15},
  );
  plan(
    many(9, (i) =>
      stroke(
        [
          [-150 + i * 37, -82],
          [-150 + i * 37, 114],
        ],
        1.4,
      ),
    ) +
      many(5, (i) =>
        stroke(
          [
            [-164, -56 + i * 38],
            [164, -56 + i * 38],
          ],
          1.4,
        ),
      ),
    '#8ac0ff',
    {alpha: 0.6, ...flat},
  );
  for (const x of [-80, 80]) {
    plan(gear(62, 10), '#bfe8ff', {at: [x, 16], glow: 14, glowColor: '#3ac8ff', ...flat});
    plan(gear(57, 10), '#2a6ac8', {at: [x, 16], ...flat});
  }
  cogling(plan, {at: [-80, 0], size: 1.12, turn: -0.12, gaze: [6, -5]});
  cogling(plan, {at: [80, 16], size: 0.96, turn: 0.1, mood: 'awed', gaze: [-6, -5]});
  for (const s of [-1, 1])
    plan(
      ribbon(
        [
          [-80 + s * 56, 6],
          [-80 + s * 78, -14],
          [-80 + s * 72, -44],
        ],
        10,
        9,
        12,
      ),
      '#8a5430',
      {shadow: 5},
    );
}

export default cardScene({
  face: {x: 192, y: 150, radius: 66},
  isFlat: true,
  light: {tint: '#c8f4ff', way: [0, 0.95], strong: 0.95, wide: 3.4, shade: '#140c44'},
  sky: ['#2a1c5c', '#5a3474', '#a85a74'],
  behind(cut) {
    cut(...shine([192, 330], 310, '#5ac8ff', 'b0'), {add: true, ...flat});
    cut(rect(-10, 90, 404, 11), '#4a2850', {shadow: 7});
    rolledPlans(cut);
  },
  hero(cut) {
    cut('M40 560C44 410 70 300 114 252C140 230 244 230 270 252C314 300 340 410 344 560Z', '#e0783c', {shadow: 13});
    neck(cut, [192, 200], [192, 240], 32, SKIN);
    cut(ribbon(xy([144, 242, 192, 272, 240, 242]), 15, 21, 15), '#fff0c8', {shadow: 5});
    const face = head(cut, {
      at: [192, 150],
      size: 0.84,
      tilt: -0.34,
      turned: [0, 8],
      gaze: [0, 1],
      face: ['wide', 'up', 'laugh'],
      skin: SKIN,
      hair: '#f0c040',
      eye: '#3a9ac8',
      jaw: 'oval',
      cut: 'wild',
      nose: 'broad',
      hasGlasses: true,
      wears: (put) => {
        put(stroke(xy([-60, -58, 54, -84]), 9), '#f0b43a', {shadow: 5});
        put('M54 -90L72 -88L56 -78Z', '#2a1a2c', {shadow: 2});
        put(circle(-62, -57, 7), '#f08a8a', {shadow: 2});
      },
    });
    face.behind();
    face.front();
  },
  before(cut) {
    blueprint(cut);
    const look = {wide: 25, sleeve: '#f0904c', cuff: '#fff0c8', skin: SKIN, size: 1.2, hand: 'fist'};
    arm(cut, xy([116, 272, 20, 300, 32, 366]), {...look, side: 1, grip: 0.1});
    arm(cut, xy([268, 272, 364, 300, 352, 362]), {...look, side: -1, grip: -0.1});
    cut(stroke(xy([60, 486, 150, 470]), 9), '#f0b43a', {shadow: 5});
    cut(circle(300, 480, 20, 7), '#fff0d8', {shadow: 4});
    cut('M282 446H318L314 482H286Z', BRICK, {shadow: 6});
  },
});
