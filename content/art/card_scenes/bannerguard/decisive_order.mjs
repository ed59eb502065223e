// Decisive Order: a huge pointing finger flicks a horned raider away. Three recruits watch.
import {circle, polygon, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, cutter, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {recruit, RED} from './things.mjs';

const HORNS =
  'M-30 -14C-58 -14 -70 -36 -62 -62C-54 -46 -42 -38 -24 -36ZM30 -14C58 -14 70 -36 62 -62C54 -46 42 -38 24 -36Z';

/** He flies through the air. */
function raider(own) {
  const mail = '#4a4a98';
  const skin = '#e8b48c';
  const boot = (x, y, turn, flip) =>
    own('M-14 -14H14V8C26 8 36 14 36 26H-14Z', '#5a3424', {at: [x, y], turn, flip, size: 0.95, shadow: 6});
  own(ribbon(xy([-18, 96, -48, 116, -42, 150]), 36, 30, 24), '#38306a', {shadow: 7});
  boot(-40, 156, 0.5, -1);
  own(ribbon(xy([20, 96, 52, 112, 76, 144]), 36, 30, 24), '#38306a', {shadow: 7});
  boot(82, 150, -0.7, 1);
  for (const s of [-1, 1]) {
    own(ribbon(xy([s * 30, 46, s * 74, 40, s * 88, -6]), 32, 26, 20), mail, {shadow: 7});
    own(
      circle(s * 90, -18, 13) +
        many(4, (i) => ribbon(xy([s * 90, -18, s * (90 + (i - 1.5) * 13), -40 + Math.abs(i - 1.5) * 4]), 9, 8)),
      skin,
      {shadow: 5},
    );
  }
  own('M-40 34C-50 70 -44 108 0 110C44 108 50 70 40 34C22 18 -22 18 -40 34Z', mail, {shadow: 9});
  own('M-46 84C-20 96 20 96 46 84L44 98C18 108 -18 108 -44 98Z', GOLD, {shadow: 3});
  own(HORNS, '#f6ead2', {shadow: 6});
  own('M-38 -8C-42 36 -24 50 0 50C24 50 42 36 38 -8Z', skin, {shadow: 8});
  own('M-39 4C-46 40 -26 72 0 74C26 72 46 40 39 4C30 16 18 14 0 14C-18 14 -30 16 -39 4Z', '#c8582c', {shadow: 5});
  own(circle(0, 34, 13, 16), '#4c1024', flat);
  own(ribbon(xy([-8, 45, 0, 42, 8, 45]), 5, 8, 5), '#e0707a', flat);
  own(circle(0, 12, 9, 7), '#d8906c', {shadow: 2});
  own(circle(-15, -3, 12, 13) + circle(15, -3, 12, 13), '#ffffff', {shadow: 2});
  own(circle(-10, -1, 4) + circle(20, -1, 4), INK, flat);
  own('M-42 -10C-46 -62 46 -62 42 -10C22 -22 -22 -22 -42 -10Z', '#38306a', {shadow: 5});
  own('M-43 -12C-22 -24 22 -24 43 -12L42 -2C20 -14 -20 -14 -42 -2Z', GOLD, {shadow: 3});
}

/** A white glove that points to the left. Its fingertip is at -112, -17. */
function glove(cut) {
  const {picture, place, light} = cut;
  const own = cutter(picture, {...place, scale: Math.abs(place.sy)}, {...light, way: [-0.3, -0.9], shade: '#8a6a9a'});
  const white = '#fffaf2';
  own(ribbon(xy([66, 4, 130, 4]), 84, 112), RED, {shadow: 12});
  own(
    'M62 -36C36 -46 4 -46 -18 -36L-98 -31C-116 -30 -116 -4 -98 -4L-24 -2C-26 20 -20 44 4 50C28 54 48 48 62 42Z',
    white,
    {shadow: 10},
  );
  for (const [y, x] of [
    [42, -8],
    [25, -16],
    [7, -20],
  ])
    own(ribbon(xy([16, y, x, y]), 21, 21), white, {shadow: 4});
  own(ribbon(xy([44, -12, 20, 2, -6, 8]), 28, 25, 20), white, {shadow: 6});
  own(
    many(3, (i) => stroke(xy([30 + i * 3, -30 + i * 9, 50, -27 + i * 9]), 2.4)),
    '#b09ac0',
    flat,
  );
  own(ribbon(xy([60, -42, 67, 4, 60, 50]), 20, 24, 20), GOLD, {shadow: 7});
}

/** What the order says, in signs: the raider, the way out, and how soon. */
function order(cut) {
  cut('M-112 -34H112C128 -34 128 34 112 34H104L118 66L66 34H-112C-128 34 -128 -34 -112 -34Z', '#fffdf4', {shadow: 9});
  const ink = '#7a1434';
  cut(HORNS + 'M-34 8C-38 -46 38 -46 34 8ZM-34 14H34V24H-34Z', ink, {at: [-74, 6], size: 0.62, ...flat});
  cut('M-34 0L-4 -24V-10H32V10H-4V24Z', ink, {at: [6, 0], ...flat});
  cut('M-9 -27H9L5 8H-5Z' + circle(0, 19, 6.5), ink, {at: [78, 0], ...flat});
}

export default cardScene({
  face: {x: 104, y: 214, radius: 80},
  isFlat: true,
  light: {tint: '#ffe8b0', way: [0.6, -0.75], strong: 0.95, wide: 3.4, shade: '#2a0c40'},
  sky: ['#4a1c44', '#a83a4c', '#f0a05a'],
  behind(cut, next) {
    cut(...shine([206, 250], 290, '#ffd890', 'd0'), {add: true, ...flat});
    cut(beams(next, [206, 250], 640, 15, 0, 6.283, 0.05), '#fff0c0', {alpha: 0.35, ...flat});
    // a map, on which they stand
    cut('M-10 380C100 356 280 356 394 380V560H-10Z', '#f0d8a4', {shadow: 12});
    cut(ribbon(xy([-10, 430, 90, 410, 200, 440, 394, 406]), 14, 18, 16, 14), '#7ac0c8', {shadow: 2});
    cut(
      many(9, (i) => rect(30 + i * 38, 394 - 12 * Math.sin(i * 0.9), 20, 6, 2)),
      '#c8404c',
      flat,
    );
  },
  hero(cut) {
    raider(cut.in({at: [104, 214], turn: -0.3, size: 0.98}));
  },
  before(cut, next) {
    cut(star(188, 262, 50, 22, 11), '#ffb03a', {glow: 26, glowColor: '#ff6a2a', ...flat});
    cut(star(188, 262, 30, 14, 9), '#fffbe0', flat);
    glove(cut.in({at: [304, 262], turn: 0.06, size: 1.04}));
    order(cut.in({at: [200, 112], turn: -0.03}));
    for (let i = 0; i < 7; i++)
      cut(polygon(xy([-9, 5, -3, -10, 9, -5, 6, 8])), i % 2 ? '#5a4a9c' : GOLD, {
        at: [150 + next() * 80, 190 + next() * 130],
        turn: next() * 6,
        size: 0.6 + next() * 0.5,
        shadow: 5,
      });
    recruit(cut, [66, 432], 0.9, {mood: 'oh', look: [0.3, -1], spear: false});
    recruit(cut, [192, 438], 0.96, {mood: 'glad', look: [0, -1], skin: '#dfa872', spear: false});
    recruit(cut, [316, 432], 0.9, {mood: 'oh', look: [-0.5, -1], skin: '#f0c8a0', spear: false});
  },
});
