// Borrowed Champion: the crowd sees his front, the player his back. Evolved, the roses fly.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, beams, FLAME, flat, GOLD, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const SKIN = '#b8744c';

export default cardScene({
  face: {x: 196, y: 146, radius: 56},
  moves: true,
  light: {tint: '#ffd8a0', way: [0, -0.95], strong: 1, wide: 3.6, shade: '#1c0838'},
  sky: ['#2a1040', '#7a2050', '#f07050'],
  behind(cut, next) {
    cut(beams(next, [60, -30], 640, 4, 0.7, 1.5, 0.07) + beams(next, [324, -30], 640, 4, 1.6, 2.4, 0.07), '#fff0c8', {
      alpha: 0.3,
      ...flat,
    });
    cut(...shine([192, 210], 260, '#ffb060', 'c0'), {add: true, ...flat});
    // the arena
    for (let row = 0; row < 4; row++) {
      const y = 178 + row * 40;
      cut(
        many(
          11,
          (i) =>
            circle(-8 + i * 40 + (row % 2) * 20, y - 8 * Math.sin(i * 0.6), 13) +
            rect(-24 + i * 40 + (row % 2) * 20, y + 6 - 8 * Math.sin(i * 0.6), 32, 40, 12),
        ),
        ['#8a2c5c', '#a83a5c', '#742450', '#9a3460'][row],
        {shadow: 5},
      );
    }
    cut('M-10 330C90 306 290 306 394 330V560H-10Z', '#e8a060', {shadow: 10});
    cut(
      many(12, (i) => `M${i * 36 - 20} 326l18 -4v34l-9 -8l-9 8Z`),
      '#c83050',
      {shadow: 4},
    );
  },
  hero(cut, {isBare, isLater}) {
    const look = {wide: 34, sleeve: SKIN, cuff: '#7a3a2c', skin: SKIN, size: 1.4, hand: 'fist'};
    if (!isBare)
      for (const s of [-1, 1])
        arm(
          cut,
          [
            [192 + s * 72, 246],
            [192 + s * 148, 226],
            [192 + s * (isLater ? 128 : 132), isLater ? 120 : 136],
          ],
          {...look, side: -s},
        );
    cut('M92 560C96 420 84 340 96 260C120 216 164 212 192 212C220 212 264 216 288 260C300 340 288 420 292 560Z', SKIN, {
      shadow: 13,
    });
    cut(
      ribbon(xy([192, 232, 188, 330, 192, 460]), 3, 8, 4) +
        ribbon(xy([120, 270, 146, 306, 178, 300]), 2, 6, 2) +
        ribbon(xy([264, 270, 238, 306, 206, 300]), 2, 6, 2),
      '#7a3a34',
      {alpha: 0.6, ...flat},
    );
    cut(stroke(xy([100, 250, 280, 440]), 24), '#7a3a2c', {shadow: 7});
    cut('M98 456C130 470 254 470 286 456L294 520H90Z', '#c8203c', {shadow: 8});
    cut(ribbon(xy([96, 456, 192, 474, 288, 456]), 17, 20, 17), GOLD, {shadow: 5});
    cut(ribbon(xy([196, 186, 194, 222]), 56, 70), SKIN, {shadow: 5});
    // he grins over his shoulder
    const face = profile(cut, {
      at: [196, 146],
      size: 0.96,
      flip: isLater ? -1 : 1,
      tilt: 0.04,
      skin: SKIN,
      hair: '#2a1420',
      eye: '#4ab08a',
      lid: isLater ? 'shut' : 'open',
      lips: 'smile',
    });
    face('M-46 16C-34 28 -18 22 -4 10C8 -2 14 -6 16 -12C24 0 26 24 8 40C-16 56 -46 48 -48 34Z', '#2a1420', {shadow: 4});
    face('M-34 -56C-38 -98 50 -106 56 -34C60 0 48 22 32 30C34 6 30 -10 20 -20C0 -24 -22 -36 -34 -56Z', '#2a1420', {
      shadow: 6,
    });
    face(circle(16, -100, 22, 20), '#2a1420', {shadow: 6});
    face(stroke(xy([-2, -86, 34, -84]), 9), '#e8304c', {shadow: 3});
    face(circle(22, 8, 6), GOLD, {shadow: 3});
  },
  before(cut, next, isLater) {
    const note = cut.in({at: [196, 344], turn: -0.07, size: 1.08});
    note('M-56 -66C-20 -72 20 -60 58 -66L60 62C46 74 30 56 12 68C-8 78 -30 60 -58 70Z', '#fff2d4', {shadow: 11});
    note(stroke(xy([-34, -44, 36, -44]), 9), '#c8203c', flat);
    note(
      many(4, (i) => stroke(xy([-40, -22 + i * 15, 42 - (i % 2) * 22, -22 + i * 15]), 4)),
      '#a89098',
      flat,
    );
    note(ribbon(xy([-40, 48, -28, 36, -18, 50, -6, 38, 4, 48]), 3, 3, 3), '#2a3a8a', flat);
    note(star(34, 46, 17, 13, 10), '#d8303c', {shadow: 4});
    // and the knife that holds it
    const knife = cut.in({at: [206, 282], turn: 0.36, size: 1.12});
    knife('M-9 0L9 0L2 40L-3 40Z', '#e8f0ff', {shadow: 5});
    knife(rect(-24, -8, 48, 10, 4), GOLD, {shadow: 6});
    knife(rect(-7, -54, 14, 48, 5), '#7a1c38', {shadow: 7});
    knife(circle(0, -60, 10), '#e8304c', {glow: 10, glowColor: FLAME});
    for (let i = 0; i < (isLater ? 15 : 0); i++) {
      const rose = cut.in({at: [next() * 384, 40 + next() * 400], turn: next() * 6, size: 0.7 + next() * 0.5});
      rose(stroke(xy([0, 0, 4, 44]), 4), '#3a8a4a', {shadow: 4});
      rose(circle(0, -6, 14), '#e8203c', {shadow: 5});
      rose(ribbon(xy([-6, -4, 0, -12, 7, -6, 0, 0]), 3, 3, 2), '#8a1028', flat);
    }
    cut(
      many(24, () => rect(next() * 384, next() * 420, 5, 9, 1)),
      '#ffe070',
      {alpha: 0.9, ...flat},
    );
  },
});
