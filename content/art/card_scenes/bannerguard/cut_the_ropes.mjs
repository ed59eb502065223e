// Cut the Ropes: a recruit cuts a rope bridge with huge scissors, and the enemy on it falls.
import {circle, polygon, ring, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {foe, recruit} from './things.mjs';

const ROPE = '#e8c080';

/** The scissors, and the arms of the recruit who holds them. */
function scissors(cut) {
  const own = cut.in({at: [192, 272], turn: -0.42});
  own('M-6 0L44 -92L54 -88L12 8Z', '#dce4fa', {shadow: 8});
  own('M-6 0L92 -44L94 -34L4 14Z', '#f8fbff', {shadow: 6});
  own(ribbon(xy([0, 4, -34, 34, -60, 40]), 14, 11, 12) + ribbon(xy([2, 0, -42, 2, -66, -6]), 14, 11, 12), '#3a78c0', {
    shadow: 6,
  });
  own(ring(-76, 46, 23, 13) + ring(-84, -12, 23, 13), '#3a78c0', {shadow: 6});
  own(star(2, 3, 8, 5, 6), GOLD, {shadow: 3});
  for (const [x, y] of [
    [118, 298],
    [136, 344],
  ]) {
    cut(
      ribbon(
        [
          [84, 292],
          [98, y - 4],
          [x, y],
        ],
        24,
        20,
        18,
      ),
      '#d8a848',
      {shadow: 5},
    );
    cut(circle(x + 6, y, 13), '#e6b682', {shadow: 4});
  }
}

export default cardScene({
  face: {x: 266, y: 320, radius: 48},
  isFlat: true,
  light: {tint: '#ffe8b0', way: [0.6, -0.75], strong: 0.95, wide: 3.6, shade: '#2a1250'},
  sky: ['#3a2c78', '#c8587a', '#ffb070'],
  behind(cut, next) {
    cut(...shine([300, 90], 280, '#ffe0a0', 'd0'), {add: true, ...flat});
    cut(beams(next, [300, 90], 640, 12, 1, 3.4, 0.05), '#fff0c0', {alpha: 0.25, ...flat});
    // the gorge
    cut('M394 110L330 128L318 210L340 300L322 400L344 560H394Z', '#8a3f6c', {shadow: 9});
    cut('M210 560L226 470L250 440L290 460L330 436L394 470V560Z', '#5a2c64', {shadow: 8});
    // the rest of the bridge hangs from the other side
    cut(ribbon(xy([350, 126, 330, 200, 300, 262, 262, 300]), 6, 6, 5), ROPE, {shadow: 5});
    for (let i = 0; i < 6; i++)
      cut(polygon(xy([-26, -6, 26, -6, 26, 6, -26, 6])), '#a86a44', {
        at: [344 - i * 14, 150 + i * 27],
        turn: 0.5 + i * 0.1,
        shadow: 6,
      });
  },
  hero(cut) {
    foe(cut.in({at: [268, 328], turn: 0.62, size: 0.98}));
  },
  before(cut, next) {
    for (const [x, y, turn] of [
      [214, 262, 0.9],
      [322, 420, -0.5],
      [196, 400, 0.3],
    ])
      cut(polygon(xy([-30, -7, 30, -7, 30, 7, -30, 7])), '#b8784c', {at: [x, y], turn, shadow: 9});
    // the recruit's side
    cut('M-10 330C50 312 110 316 150 330L160 372L138 430L152 560H-10Z', '#6a2c5c', {shadow: 14});
    cut('M-10 330C50 308 110 314 152 330L150 350C100 336 40 336 -10 352Z', '#7ab058', {shadow: 5});
    cut(stroke(xy([150, 340, 146, 204]), 22), '#8a5238', {shadow: 9});
    cut(
      many(3, (i) => stroke(xy([134, 226 + i * 9, 160, 224 + i * 9]), 8)),
      ROPE,
      {shadow: 3},
    );
    recruit(cut, [76, 226], 1.28, {spear: false, mood: 'glad', look: [1, 0.5], skin: '#e6b682', turn: -0.06});
    scissors(cut);
    // the rope's two ends
    cut(ribbon(xy([150, 216, 186, 204, 216, 196]), 10, 10, 9), ROPE, {shadow: 5});
    cut(ribbon(xy([350, 126, 310, 176, 262, 190]), 8, 9, 9), ROPE, {shadow: 5});
    cut(
      many(4, (i) => stroke(xy([262, 190, 244 - i * 2, 178 + i * 9]), 3)),
      ROPE,
      flat,
    );
    cut(star(234, 190, 36, 9, 8), '#fff8d0', {glow: 24, glowColor: '#ff8a3a', ...flat});
    cut(
      many(5, () => star(210 + next() * 70, 130 + next() * 60, 4 + next() * 6, 1.6, 4)),
      '#fff8d0',
      flat,
    );
  },
});
