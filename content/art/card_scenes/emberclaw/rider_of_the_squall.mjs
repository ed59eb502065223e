// Rider of the Squall: no saddle, no reins, no hands. Evolved, she stands.
import {circle, polygon, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {eye, puffs} from './things.mjs';

const BOLT = xy([8, -44, -20, 6, -3, 6, -12, 46, 22, -10, 4, -10, 16, -44]);
const SKIN = '#e0a478';

export default cardScene({
  face: {x: 232, y: 138, radius: 52},
  moves: true,
  light: {tint: '#e0f8ff', way: [-0.7, -0.7], strong: 0.95, wide: 3.4, shade: '#10184c'},
  sky: ['#141a4a', '#34509a', '#6a94c0'],
  behind(cut, next) {
    cut(...shine([70, 130], 280, '#e8fbff', 'd0'), {add: true, ...flat});
    puffs(
      cut,
      [
        [300, 20, 70],
        [370, 60, 70],
        [220, -10, 60],
        [140, -20, 50],
      ],
      '#2c3a74',
      10,
    );
    for (let i = 0; i < 15; i++) {
      const [x, y] = [next() * 300, next() * 480];
      cut(ribbon(xy([x, y, x + 70, y - 12, x + 150, y - 6]), 1, 4, 1), '#ffffff', {alpha: 0.45, ...flat});
    }
    cut(polygon(BOLT), '#fff2a0', {at: [344, 150], size: 1.5, turn: 0.3, glow: 24, glowColor: '#ffc02a', ...flat});
  },
  hero(cut, {isBare, isLater}) {
    const up = isLater ? -22 : 0;
    const own = cut.in({at: [0, up]});
    const face = head(own, {
      at: [232, 138],
      size: 0.64,
      tilt: -0.16,
      turned: [-6, 0],
      face: isLater ? ['smile', 'up', 'laugh'] : ['glad', 'up', 'laugh'],
      gaze: [-0.8, 0],
      skin: SKIN,
      hair: '#b8402c',
      eye: '#3a8ac0',
      jaw: 'round',
      cut: 'tousled',
      mark: 'freckles',
      wears: (put) => {
        put('M-47 -42C-20 -62 20 -62 47 -42L46 -56C20 -76 -20 -76 -46 -56Z', '#5a3a34', {shadow: 4});
        for (const x of [-19, 19])
          (put(circle(x, -60, 18), GOLD, {shadow: 5}), put(circle(x, -60, 12), '#8af0ff', flat));
      },
    });
    if (!isBare) own(ribbon(xy([250, 190, 320, 180, 350, 220, 410, 196]), 20, 34, 30, 44), '#e8483c', {shadow: 9}); // her scarf
    face.behind();
    neck(own, [232, 168], [236, 196], 24, SKIN);
    own('M196 206C206 192 266 192 280 208C292 250 288 290 282 330H204C196 290 188 250 196 206Z', '#f08a2a', {
      shadow: 10,
    });
    own(ribbon(xy([202, 200, 238, 218, 274, 200]), 18, 24, 18), '#e8483c', {shadow: 6});
    const look = {wide: 19, sleeve: '#f8a03a', cuff: '#fff0d0', skin: SKIN, hand: 'open', size: 1};
    arm(own, xy([272, 214, 326, 232, 348, 172]), {...look, side: -1});
    arm(own, xy([206, 214, 142, 222, 116, 162]), {...look});
    face.front();
    if (isBare) return;
    if (isLater) own('M210 320L200 400H232L240 330ZM250 320L262 400H294L280 320Z', '#4a5a94', {shadow: 7});
    else own(ribbon(xy([230, 326, 200, 360, 216, 420]), 46, 40, 30), '#4a5a94', {shadow: 8});
  },
  before(cut, next, isLater) {
    // the horse is weather
    const own = cut.in({at: [0, isLater ? 26 : 0]});
    puffs(
      own,
      [
        [300, 400, 66],
        [360, 380, 60],
        [236, 420, 66],
        [170, 420, 60],
      ],
      '#b4c6ee',
      12,
    );
    own(ribbon(xy([214, 430, 170, 360, 140, 300, 104, 262]), 150, 112, 78, 62), '#c0d0f0', {shadow: 13});
    own(
      'M150 236C120 216 92 232 70 262C50 290 20 310 16 334C16 354 40 362 62 352C90 346 116 334 136 312C156 290 168 254 150 236Z',
      '#dce6fa',
      {shadow: 10},
    );
    own('M118 240L112 196L140 228ZM142 244L152 200L166 244Z', '#dce6fa', {shadow: 6});
    eye(own, [92, 282], 13, [-0.7, 0.2], '#3a78d0');
    own(stroke(xy([74, 262, 104, 256]), 5), '#8a9cc8', flat);
    own(circle(32, 334, 5, 4), '#5a6a9c', flat);
    own(ribbon(xy([26, 350, 44, 348, 60, 338]), 3, 5, 2), '#5a6a9c', flat);
    for (const puff of [
      [228, 376, 34],
      [208, 334, 33],
      [190, 294, 31],
      [172, 256, 27],
      [150, 226, 22],
    ])
      puffs(own, [puff], '#ffffff', 8);
    own(ribbon(xy([130, 420, 76, 420, 60, 470]), 44, 30, 24), '#c0d0f0', {shadow: 9});
    for (const [x, y, turn] of [
      [52, 424, 0.7],
      [132, 470, 0.2],
    ])
      own(polygon(BOLT), '#fff2a0', {at: [x, y], turn, size: 0.9, glow: 18, glowColor: '#ffc02a', ...flat});
    cut(
      many(9, () => circle(next() * 384, 440 + next() * 70, 16 + next() * 20)),
      '#e8f0ff',
      {shadow: 6},
    );
  },
});
