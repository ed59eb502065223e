// Highwayman with Manners: "Your purse, please. And how is your mother?" Evolved, he has both.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, hand, head, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';

const SKIN = '#b87a54';

export default cardScene({
  face: {x: 180, y: 176, radius: 60},
  moves: true,
  light: {tint: '#d8e4ff', way: [0.65, -0.75], strong: 0.95, wide: 3.4, shade: '#0e0a3c'},
  sky: ['#141850', '#3a3a88', '#9a6a9c'],
  behind(cut, next) {
    cut(circle(300, 92, 56), '#f8f6ff', {glow: 30, glowColor: '#7a9af0', ...flat});
    cut(
      many(30, () => circle(next() * 384, next() * 200, 0.8 + next() * 1.5)),
      '#ffffff',
      flat,
    );
    cut('M-10 330C80 290 200 320 394 280V560H-10Z', '#2c2c68', {shadow: 7});
    for (const [x, lean] of xy([20, 30, 366, -24]))
      cut(
        ribbon(xy([x, 400, x + lean * 0.3, 200, x + lean, 20]), 34, 24, 8) +
          ribbon(
            [
              [x + lean * 0.4, 170],
              [x + lean * 1.6, 110],
              [x + lean * 2, 60],
            ],
            12,
            8,
            2,
          ),
        '#16123c',
        {shadow: 7},
      );
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare) {
      cut(ribbon(xy([130, 270, 60, 300, 40, 400, -20, 440]), 80, 120, 130, 110), '#8a1c44', {shadow: 12});
      cut('M70 560C72 420 88 320 120 272C142 250 220 250 242 272C276 320 290 420 294 560Z', '#2a5a5c', {shadow: 13});
    }
    cut('M120 274C142 250 220 250 242 274L248 346H112Z', '#2f6a6c', {shadow: 7});
    cut('M152 262L181 344L210 262Z', '#fffaf0', {shadow: 4});
    cut(
      many(
        3,
        (i) =>
          `M${166 - i * 3} ${272 + i * 20}C${174} ${284 + i * 20} ${188} ${284 + i * 20} ${196 + i * 3} ${272 + i * 20}L${190} ${292 + i * 20}H${172}Z`,
      ),
      '#ffffff',
      {shadow: 4},
    );
    neck(cut, [180, 216], [180, 256], 28, SKIN);
    const face = head(cut, {
      at: [180, 176],
      size: 0.8,
      tilt: isLater ? 0.1 : -0.1,
      turned: [-4, 4],
      gaze: [-0.5, 0.6],
      face: isLater ? ['smile', 'up', 'smile'] : ['open', 'up', 'smile'],
      skin: SKIN,
      hair: '#2a1424',
      eye: '#4ab08a',
      jaw: 'oval',
      cut: 'swept',
      wears: (put) => {
        if (!isLater) return; // his hat is off, of course
        put('M-110 -34C-70 -70 -40 -50 0 -56C40 -50 70 -70 110 -34C70 -22 -70 -22 -110 -34Z', '#3a1c5c', {shadow: 9});
        put('M-46 -44C-50 -96 50 -96 46 -44C20 -56 -20 -56 -46 -44Z', '#4a2874', {shadow: 6});
        put('M30 -70C60 -130 110 -120 130 -80C100 -92 70 -76 48 -54Z', '#f0485a', {shadow: 6});
      },
    });
    face.behind();
    face.front();
    // a scarf hides who he is, and not that he smiles
    cut('M138 186C156 200 204 200 222 186C230 220 206 262 180 270C154 262 130 220 138 186Z', '#e0344c', {shadow: 7});
    cut(
      many(9, (i) => circle(152 + (i % 3) * 28, 206 + Math.floor(i / 3) * 17, 4)),
      '#fff0e4',
      flat,
    );
    cut(ribbon(xy([156, 224, 180, 238, 204, 224]), 2, 5, 2), '#8a1430', flat);
  },
  before(cut, next, isLater) {
    const look = {wide: 24, sleeve: '#3a8284', cuff: '#fffaf0', skin: SKIN, size: 1.15};
    if (!isLater) {
      const hat = cut.in({at: [330, 232], turn: 0.34, size: 1.05});
      hat('M-84 8C-50 -26 -30 -8 0 -14C30 -8 50 -26 84 8C50 22 -50 22 -84 8Z', '#3a1c5c', {shadow: 10});
      hat('M-38 -2C-42 -50 42 -50 38 -2C18 8 -18 8 -38 -2Z', '#4a2874', {shadow: 6});
      hat('M24 -26C46 -84 90 -78 104 -44C82 -54 58 -38 40 -14Z', '#f0485a', {shadow: 6});
    }
    arm(cut, isLater ? xy([238, 292, 306, 350, 266, 390]) : xy([238, 292, 316, 340, 308, 258]), {
      ...look,
      hand: isLater ? 'open' : 'pinch',
      side: -1,
    });
    // the coach door, and the lady in it
    cut('M-10 356H394V560H-10Z', '#7a1c3c', {shadow: 14});
    cut(rect(-10, 350, 404, 17), GOLD, {shadow: 6});
    cut(rect(24, 388, 130, 120, 8) + rect(230, 388, 130, 120, 8), '#96284a', {shadow: 4});
    const purse = cut.in({at: isLater ? [226, 372] : [94, 334], turn: 0.1, size: 1.15});
    purse('M-34 10C-38 -16 -16 -26 0 -26C16 -26 38 -16 34 10C30 40 -30 40 -34 10Z', '#f0b43a', {shadow: 9});
    purse('M-16 -24C-30 -44 -10 -40 0 -34C10 -40 30 -44 16 -24Z', '#f8d070', {shadow: 4});
    purse(stroke(xy([-17, -24, 17, -24]), 6), '#c8304a', {shadow: 3});
    purse(star(0, 8, 12, 5, 5), '#fff6d0', flat);
    if (isLater) {
      // a letter for her mother
      const note = cut.in({at: [92, 330], turn: -0.16, size: 1.1});
      note(rect(-44, -28, 88, 58, 4), '#fffaf0', {shadow: 9});
      note(stroke(xy([-42, -26, 0, 8, 42, -26]), 3), '#c8b098', flat);
      note('M0 20C-20 4 -10 -12 0 0C10 -12 20 4 0 20Z', '#e0344c', {shadow: 3});
    }
    arm(cut, xy([122, 292, 60, 300, 104, 352]), {...look, hand: 'open', side: 1});
    cut(ribbon(xy([-20, 440, 20, 400, 40, 372]), 50, 46, 40), '#8a68c4', {shadow: 9});
    cut(ribbon(xy([14, 364, 42, 360, 66, 374]), 12, 15, 12), '#fffaf0', {shadow: 4});
    hand(cut, 'pinch', {skin: '#fffaf4', fold: '#b8a8c8', at: [58, 344], turn: 3.5, size: 1.2});
    for (let i = 0; i < 5; i++) {
      // flowers for the trouble
      const [x, y] = [270 + (i % 3) * 24, 328 - Math.floor(i / 3) * 20];
      cut(
        stroke(
          [
            [x, y],
            [296, 392],
          ],
          4,
        ),
        '#4a9a5c',
        {shadow: 2},
      );
      cut(star(x, y, 15, 9, 5), ['#ffffff', '#ffd060', '#f0a0c0'][i % 3], {shadow: 5});
      cut(circle(x, y, 5), i % 3 ? '#c8503c' : '#f0b43a', flat);
    }
  },
});
