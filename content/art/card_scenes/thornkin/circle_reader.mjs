// Circle Reader: "It says you will trip." Evolved, it says that it told him so.
import {circle, polygon, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {stone, toadstool, tufts} from './things.mjs';

const SKIN = '#7a4a34';
const SIGN = stroke(xy([-12, 10, 0, -22, 12, 10]), 6) + stroke(xy([-16, -8, 16, -8]), 6);

export default cardScene({
  face: {x: 146, y: 150, radius: 60},
  moves: true,
  light: {tint: '#d8ffb0', way: [0.2, 0.95], strong: 0.9, wide: 3.4, shade: '#0c1044'},
  sky: ['#101848', '#1c4464', '#3a8a74'],
  behind(cut, next) {
    cut(circle(310, 76, 44), '#f8f8e0', {glow: 28, glowColor: '#8ae0c0', ...flat});
    for (const [x, wide] of xy([16, 70, 90, 30, 250, 28, 370, 80]))
      cut(ribbon(xy([x, -20, x + 8, 220, x - 6, 460]), wide * 0.8, wide * 0.7, wide * 1.4), '#0e2448', {shadow: 7});
    cut(...shine([140, 330], 260, '#8aff6a', 'b0'), {add: true, ...flat});
    cut('M-10 380C90 350 280 356 394 384V560H-10Z', '#1c5a54', {shadow: 8});
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare)
      cut('M20 560C20 400 40 300 84 254C108 232 186 232 210 254C252 300 270 400 272 560Z', '#2f3f94', {shadow: 13});
    cut('M84 256C108 232 186 232 210 256L218 330H76Z', '#3a4ca8', {shadow: 7});
    neck(cut, [146, 194], [146, 238], 30, SKIN);
    cut(ribbon(xy([102, 246, 146, 278, 192, 246]), 14, 20, 14), '#f0d8a0', {shadow: 5});
    cut(polygon(xy([146, 262, 158, 280, 146, 300, 134, 280])), '#c8ff7a', {glow: 14, glowColor: '#5ad03a', ...flat});
    const face = head(cut, {
      at: [146, 150],
      size: 0.78,
      tilt: 0.08,
      turned: [5, 6],
      gaze: isLater ? [0.8, 0.6] : [0, 0.9],
      face: isLater ? ['open', 'up', 'smirk'] : ['low', 'up', 'small'],
      skin: SKIN,
      hair: '#f0ecf8',
      eye: '#8ae03a',
      jaw: 'long',
      cut: 'bob',
      mark: 'lines',
      nose: 'hook',
      wears: (put) => {
        put(
          'M-56 10C-74 -60 -50 -116 0 -116C50 -116 74 -60 56 10C60 -30 46 -62 0 -66C-46 -62 -60 -30 -56 10Z',
          '#4a5cc0',
          {shadow: 9},
        );
        put('M-50 -20C-46 -56 -20 -66 0 -66C20 -66 46 -56 50 -20C40 -44 20 -56 0 -56C-20 -56 -40 -44 -50 -20Z', GOLD, {
          shadow: 3,
        });
        put(star(0, -86, 15, 5, 4), '#e8ffb0', {glow: 10, glowColor: '#5ad03a', ...flat});
      },
    });
    face.behind();
    face.front();
  },
  before(cut, next, isLater) {
    const look = {wide: 24, sleeve: '#4a5cc0', cuff: GOLD, skin: SKIN, size: 1.15};
    cut(...shine([120, 370], 130, '#c8ff8a', 'c0'), {add: true, ...flat});
    stone(cut, [122, 402], 1.5, SIGN);
    arm(cut, xy([84, 270, 24, 350, 76, 346]), {...look, hand: 'open', side: 1});
    arm(cut, isLater ? xy([208, 270, 262, 330, 180, 352]) : xy([208, 270, 256, 284, 236, 210]), {
      ...look,
      hand: isLater ? 'open' : 'point',
      side: isLater ? -1 : 1,
    });
    // he looked up
    cut(ribbon(xy([394, 430, 340, 400, 300, 430, 270, 470]), 17, 15, 12, 6), '#5a3a34', {shadow: 7}); // the root
    const own = cut.in(isLater ? {at: [304, 402], turn: 0.1, size: 1.12} : {at: [288, 318], turn: -0.66, size: 1.12});
    if (!isLater)
      own(
        ribbon(xy([20, 80, 60, 120, 110, 106]), 26, 22, 20) + ribbon(xy([-10, 84, 10, 140, 56, 160]), 26, 22, 20),
        '#4a3a6c',
        {shadow: 7},
      );
    own('M-46 110C-50 56 -34 36 0 34C34 36 50 56 46 110Z', '#d8583c', {shadow: 10});
    if (!isLater)
      own(
        ribbon(xy([-36, 54, -78, 40, -104, 60]), 22, 18, 16) + ribbon(xy([36, 54, 62, 10, 50, -40]), 22, 18, 16),
        '#e87a54',
        {shadow: 7},
      );
    own('M-44 0C-46 -52 46 -52 44 0C46 34 26 48 0 48C-26 48 -46 34 -44 0Z', '#f0b890', {shadow: 9});
    const helm = own.in(isLater ? {at: [-6, -8], turn: -0.3} : {at: [16, -42], turn: 0.5});
    helm('M-50 0C-56 -64 56 -64 50 0C26 -16 -26 -16 -50 0Z', '#98a8d4', {shadow: 7});
    if (isLater) {
      own(
        many(
          2,
          (i) =>
            stroke(xy([-24 + i * 32, -4, -10 + i * 32, 10]), 4.4) +
            stroke(xy([-24 + i * 32, 10, -10 + i * 32, -4]), 4.4),
        ),
        INK,
        flat,
      );
      own(ribbon(xy([-10, 30, -3, 26, 4, 31, 11, 27]), 3, 4, 3), '#7a1f34', flat);
      for (let i = 0; i < 5; i++)
        own(star(Math.cos(i * 1.26) * 58, -58 + Math.sin(i * 1.26) * 17, 11, 5, 5), '#ffe070', {glow: 8, ...flat});
    } else {
      own(circle(-16, 0, 13, 15) + circle(15, 0, 13, 15), '#ffffff', flat);
      own(circle(-21, 3, 6, 7) + circle(10, 3, 6, 7), INK, flat);
      own(circle(-4, 27, 9, 11), '#7a1f34', flat);
    }
    toadstool(cut, [30, 476], 0.9);
    cut(tufts(next, 506, 24), '#0e3a44', {shadow: 6});
  },
});
