// Decisive Order: three words, and a finger.
import {polygon, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, hand, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {foe, recruit, RED} from './things.mjs';

export default cardScene({
  face: {x: 130, y: 216, radius: 90},
  isFlat: true,
  light: {tint: '#ffe8b0', way: [0.6, -0.75], strong: 0.95, wide: 3.4, shade: '#2a0c40'},
  sky: ['#4a1c44', '#a83a4c', '#f0a05a'],
  behind(cut, next) {
    cut(...shine([216, 230], 290, '#ffd890', 'd0'), {add: true, ...flat});
    cut(beams(next, [216, 230], 640, 15, 0, 6.283, 0.05), '#fff0c0', {alpha: 0.35, ...flat});
    // the map that all of it is about
    cut('M-10 360C100 336 280 336 394 360V560H-10Z', '#f0d8a4', {shadow: 12});
    cut(ribbon(xy([-10, 420, 90, 400, 200, 430, 394, 396]), 14, 18, 16, 14), '#7ac0c8', {shadow: 2});
    cut(
      many(9, (i) => rect(30 + i * 38, 384 - 12 * Math.sin(i * 0.9), 20, 6, 2)),
      '#c8404c',
      flat,
    );
  },
  hero(cut) {
    foe(cut.in({at: [122, 212], turn: -0.52, size: 1.5}));
  },
  before(cut, next) {
    cut(star(226, 232, 74, 30, 11), '#ffb03a', {glow: 30, glowColor: '#ff6a2a', ...flat});
    cut(star(226, 232, 46, 20, 9), '#fffbe0', flat);
    cut(ribbon(xy([384, 120, 430, 100]), 110, 140), RED, {shadow: 13});
    cut(ribbon(xy([356, 78, 378, 124, 384, 178]), 20, 25, 20), GOLD, {shadow: 7});
    hand(cut, 'point', {skin: '#fffaf4', fold: '#b8a8c8', at: [320, 168], turn: 0.98, size: 2.7});
    const words = cut.in({at: [262, 54], turn: -0.04});
    words('M-104 -34H92C106 -34 106 34 92 34H60L74 62L30 34H-104C-118 34 -118 -34 -104 -34Z', '#fffdf4', {shadow: 9});
    words(
      many(3, (i) => rect(-88 + i * 60, -10, 44, 20, 6)),
      '#4a1c44',
      flat,
    );
    for (let i = 0; i < 11; i++)
      cut(polygon(xy([-9, 5, -3, -10, 9, -5, 6, 8])), i % 2 ? '#5a4a9c' : '#f0e4d0', {
        at: [70 + next() * 190, 90 + next() * 230],
        turn: next() * 6,
        size: 0.7 + next(),
        shadow: 5,
      });
    recruit(cut, [66, 396], 0.98, {mood: 'oh', look: [0.3, -1]});
    recruit(cut, [192, 404], 1.04, {mood: 'glad', look: [0, -1], skin: '#8a5638'});
    recruit(cut, [316, 396], 0.98, {mood: 'oh', look: [-0.5, -1], skin: '#f0c8a0'});
    cut(stroke(xy([176, 282, 150, 300]), 5) + stroke(xy([160, 262, 130, 272]), 5), '#fff6d0', {alpha: 0.8, ...flat});
  },
});
