// Ballroom Bear: whoever attacks has to dance. Evolved, he dips.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {beams, FLAME, flat, GOLD, INK, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {loser} from './things.mjs';

const FUR = '#9a5c3c';

export default cardScene({
  face: {x: 168, y: 152, radius: 80},
  moves: true,
  light: {tint: '#ffdcb0', way: [0.4, -0.9], strong: 0.95, wide: 3.6, shade: '#1c0838'},
  sky: ['#3a1450', '#7a2c6c', '#e07a7c'],
  behind(cut, next) {
    cut(beams(next, [300, -40], 640, 4, 1.5, 2.4, 0.08), '#fff2d0', {alpha: 0.4, ...flat});
    for (const x of [24, 124, 260, 360]) {
      cut(`M${x - 34} 330V130C${x - 34} 70 ${x + 34} 70 ${x + 34} 130V330Z`, '#4a1c5c', {shadow: 7});
      cut(`M${x - 26} 322V132C${x - 26} 84 ${x + 26} 84 ${x + 26} 132V322Z`, '#ffc88a', {
        glow: 12,
        glowColor: FLAME,
        ...flat,
      });
    }
    cut('M-10 390C100 366 280 366 394 390V560H-10Z', '#6a2c54', {shadow: 8});
    cut(circle(192, 446, 170, 34), '#ffd0a8', {alpha: 0.4, ...flat});
    cut(
      many(16, () => circle(next() * 384, next() * 330, 2 + next() * 4)),
      '#fff0c8',
      {glow: 8, ...flat},
    );
  },
  hero(cut, {isBare, isLater}) {
    const own = cut.in({at: isLater ? [186, 172] : [168, 160], turn: isLater ? 0.22 : -0.08});
    if (!isBare) {
      own('M-96 330C-120 200 -90 84 0 76C90 84 120 200 96 330Z', FUR, {shadow: 14});
      own(
        'M-70 92C-40 120 40 120 70 92C96 150 100 230 92 340H40L8 170L-30 340H-92C-100 230 -96 150 -70 92Z',
        '#2a2468',
        {shadow: 9},
      ); // a tailcoat
      own('M-22 100L0 128L22 100L16 230H-16Z', '#fffaf0', {shadow: 4});
      own('M-30 96L0 110L30 96L28 128L0 114L-28 128Z', '#e8304a', {shadow: 5});
      own(
        many(3, (i) => circle(0, 142 + i * 26, 5)),
        GOLD,
        {shadow: 2},
      );
    }
    for (const s of [-1, 1]) {
      own(circle(s * 60, -60, 25), FUR, {shadow: 7});
      own(circle(s * 60, -58, 13), '#e8a88a', {shadow: 2});
    }
    own(circle(0, 0, 82, 76), '#a8683f', {shadow: 12});
    own(circle(0, 30, 38, 31), '#f4d4a8', {shadow: 4});
    own('M-15 14C-8 5 8 5 15 14C11 29 -11 29 -15 14Z', INK, {shadow: 3});
    own(
      isLater ? 'M-18 44C-6 50 6 50 18 44C14 62 -14 62 -18 44Z' : ribbon(xy([-14, 44, 0, 52, 14, 44]), 3, 6, 3),
      '#6a1430',
      flat,
    );
    // he wears a mask, as everybody here
    own(
      'M-72 -22C-50 -48 -18 -42 0 -28C18 -42 50 -48 72 -22C68 12 26 18 4 2C0 0 0 0 -4 2C-26 18 -68 12 -72 -22Z',
      '#e8304a',
      {shadow: 6},
    );
    for (const s of [-1, 1])
      own(
        ribbon(
          [
            [s * 18, -8],
            [s * 34, -20],
            [s * 50, -8],
          ],
          3,
          8,
          3,
        ),
        '#fffaf0',
        flat,
      );
    own(
      many(5, (i) => circle(-56 + i * 28, i % 2 ? -36 : -38, 4)),
      GOLD,
      {shadow: 2},
    );
  },
  before(cut, next, isLater) {
    // his partner came with a sword
    if (isLater) {
      loser(cut, {at: [92, 350], size: 1.1, turn: -1.12, mood: 'dizzy'});
      cut(ribbon(xy([130, 270, 90, 340, 140, 394]), 58, 52, 48), '#38308a', {shadow: 11});
      cut(circle(148, 398, 29, 26), FUR, {shadow: 7});
      cut(ribbon(xy([264, 286, 320, 226, 342, 152]), 56, 48, 42), '#38308a', {shadow: 11});
      cut(circle(344, 142, 28), FUR, {shadow: 7});
    } else {
      loser(cut, {at: [292, 300], size: 1.08, turn: 0.1});
      cut(ribbon(xy([84, 262, 40, 210, 60, 140]), 56, 48, 42), '#38308a', {shadow: 11});
      cut(circle(62, 130, 28), FUR, {shadow: 7});
      cut(ribbon(xy([238, 268, 260, 350, 320, 374]), 58, 52, 48), '#38308a', {shadow: 11});
      cut(circle(330, 378, 29, 26), FUR, {shadow: 7});
    }
    const sword = cut.in({at: isLater ? [300, 452] : [330, 462], turn: 1.5});
    sword('M-7 0L-7 -90L0 -112L7 -90L7 0Z', '#e8eefc', {shadow: 6});
    sword(rect(-20, -4, 40, 9, 4), GOLD, {shadow: 4});
    for (const [x, y, k] of [
      [30, 60, 1.2],
      [326, 66, 1],
      [352, 214, 0.8],
    ]) {
      const note = cut.in({at: [x, y], size: k, turn: 0.1});
      note(circle(-8, 16, 9, 7) + stroke(xy([0, 16, 0, -18, 16, -10]), 4.4), '#fff6c8', {
        glow: 10,
        glowColor: FLAME,
        ...flat,
      });
    }
  },
});
