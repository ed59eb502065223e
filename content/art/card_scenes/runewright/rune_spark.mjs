// Rune Spark: a spark on the tip of a finger sets an enemy's helmet on fire.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, hand, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {flame, rune, spark} from './things.mjs';

/** Lightning from one place to another. */
const bolt = (next, [ax, ay], [bx, by]) =>
  ribbon(
    Array.from({length: 7}, (_, i) => {
      const off = i % 6 ? 26 : 0;
      return [ax + ((bx - ax) * i) / 6 + (next() - 0.5) * off, ay + ((by - ay) * i) / 6 + (next() - 0.5) * off];
    }),
    7,
    5,
    2,
  );

function burningEnemy(cut) {
  const own = cut.in({at: [322, 352], turn: 0.16});
  own('M-58 130C-58 70 -40 42 0 40C40 42 58 70 58 130Z', '#4a5aa0', {shadow: 10});
  own('M-42 0C-44 -52 44 -52 42 0C44 34 22 46 0 46C-22 46 -44 34 -42 0Z', '#f0b890', {shadow: 7});
  own('M-48 2C-54 -60 54 -60 48 2C20 -14 -20 -14 -48 2Z', '#8a96c4', {shadow: 5});
  own(circle(-16, 4, 11, 13) + circle(14, 4, 11, 13), '#fffaf0', flat);
  own(circle(-20, 1, 5, 6) + circle(10, 1, 5, 6), '#1a1430', flat);
  own(circle(-3, 29, 8, 10), '#7a1f34', flat);
  own(stroke(xy([0, -46, 4, -66]), 8), '#3a2430', {shadow: 3});
  flame(own, [6, -80], 1.1);
}

export default cardScene({
  face: {x: 160, y: 190, radius: 70},
  isFlat: true,
  light: {tint: '#b8f8ff', way: [0.1, -0.95], strong: 1, wide: 3.6, shade: '#0a0c3c'},
  sky: ['#0c1040', '#242a78', '#5a4aa0'],
  behind(cut, next) {
    cut(...shine([160, 190], 300, '#3ac8ff', 'c0'), {add: true, ...flat});
    for (let i = 0; i < 9; i++)
      cut(rune(i, 5), '#4a5ac0', {
        at: [40 + (i % 3) * 150, 60 + Math.floor(i / 3) * 130],
        size: 1.3,
        turn: next() - 0.5,
        ...flat,
      });
    for (let i = 0; i < 7; i++)
      cut(bolt(next, [160, 190], [160 + Math.cos(i * 0.9) * 210, 190 + Math.sin(i * 0.9) * 190]), '#a8f4ff', {
        alpha: 0.8,
        glow: 10,
        glowColor: '#2a9af0',
        ...flat,
      });
  },
  hero(cut) {
    spark(cut, [156, 204], 1.5, -0.12);
  },
  before(cut, next) {
    hand(cut, 'point', {skin: '#d89a74', at: [196, 436], turn: Math.PI - 0.02, size: 3.6, flip: 1});
    cut('M120 500C150 476 240 476 272 500L300 560H96Z', '#6a3aa8', {shadow: 12});
    cut(ribbon(xy([116, 502, 196, 482, 276, 502]), 14, 17, 14), GOLD, {shadow: 6});
    burningEnemy(cut);
    cut(bolt(next, [214, 220], [322, 262]), '#e8ffff', {glow: 14, glowColor: '#2a9af0', ...flat});
    cut(star(324, 264, 26, 8, 7), '#ffffff', {glow: 16, glowColor: '#2a9af0', ...flat});
    cut(
      many(10, () => star(next() * 300, 60 + next() * 300, 3 + next() * 6, 1.4, 4)),
      '#e8ffff',
      flat,
    );
  },
});
