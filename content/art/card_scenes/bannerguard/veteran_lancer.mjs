// Veteran Lancer: over the hedge, and Patience has seen it all before. Evolved, she lets go of the reins.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, INK, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {RED} from './things.mjs';

const SKIN = '#e0a884';
const HORSE = '#d8dcec';

export default cardScene({
  face: {x: 150, y: 142, radius: 52},
  moves: true,
  light: {tint: '#fff0b8', way: [0.75, -0.6], strong: 0.95, wide: 3.4, shade: '#241454'},
  sky: ['#3a7ac0', '#a8d0d8', '#ffe0a0'],
  behind(cut, next) {
    cut(...shine([340, 100], 280, '#fff4c8', 'e0'), {add: true, ...flat});
    cut('M-10 380C70 330 160 360 240 336C300 320 350 330 394 316V560H-10Z', '#6aa85a', {shadow: 7});
    cut(
      many(12, () => {
        const [x, y] = [next() * 260 - 20, 40 + next() * 320];
        return ribbon(xy([x, y, x + 60, y - 12, x + 130, y - 22]), 1, 4, 1);
      }),
      '#ffffff',
      {alpha: 0.55, ...flat},
    );
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare) {
      // the horse jumps
      cut(ribbon(xy([40, 420, -10, 440, -30, 400]), 20, 40, 6), '#8a8fb8', {shadow: 7});
      cut(ribbon(xy([60, 392, 150, 344, 250, 302]), 116, 124, 108), HORSE, {shadow: 13});
      cut(ribbon(xy([80, 420, 30, 440, 20, 500]), 58, 38, 24), '#b8bcd8', {shadow: 8});
    }
    cut(ribbon(xy([110, 200, 60, 230, 30, 210, -30, 250]), 50, 70, 80, 100), RED, {shadow: 10}); // her cloak
    cut('M112 208C124 188 184 188 198 208C214 250 212 290 204 326H116C104 290 102 250 112 208Z', '#c8d0e8', {
      shadow: 10,
    });
    neck(cut, [152, 176], [154, 204], 32, SKIN);
    const face = profile(cut, {
      at: [150, 142],
      size: 0.84,
      flip: -1,
      tilt: isLater ? -0.16 : 0.02,
      skin: SKIN,
      hair: '#a8a8c0',
      eye: '#3a78b8',
      lid: isLater ? 'shut' : 'open',
      lips: isLater ? 'open' : 'smile',
    });
    face(
      ribbon(xy([-14, -3, -6, 0, -1, 5]), 1, 2.4, 1) + ribbon(xy([-14, 2, -8, 7, -4, 13]), 1, 2.4, 1),
      '#9a5a4c',
      flat,
    );
    face(
      many(7, (i) => circle(34 + i * 9, 14 + i * 13, 13 - i)),
      '#e8e8f4',
      {shadow: 5},
    ); // a grey braid
    face('M-42 -32C-46 -106 56 -110 58 -24C58 0 50 16 38 20C38 -6 26 -22 6 -28C-14 -32 -28 -34 -42 -32Z', '#aab6dc', {
      shadow: 7,
    });
    face('M-44 -30C-20 -42 30 -40 58 -14L56 -2C30 -26 -20 -30 -42 -20Z', GOLD, {shadow: 3});
    face('M-6 -92C-10 -130 40 -150 86 -112C56 -112 34 -102 22 -84Z', '#f04a4a', {shadow: 6});
    if (isBare) return;
    cut(ribbon(xy([156, 320, 196, 352, 168, 416]), 50, 42, 32), '#7a3a5c', {shadow: 9});
    cut('M148 408H186L206 430C204 438 150 438 148 432Z', '#4a2434', {shadow: 5});
  },
  before(cut, next, isLater) {
    // Patience
    cut(ribbon(xy([216, 330, 254, 250, 280, 190]), 112, 84, 62), HORSE, {shadow: 12});
    for (const [x, y, r] of [
      [204, 262, 25],
      [216, 230, 24],
      [232, 200, 23],
      [250, 172, 21],
    ])
      cut(circle(x, y, r), '#8a90c4', {shadow: 7});
    // her lance
    const lance = cut.in({at: [216, 276], turn: isLater ? -0.5 : -0.26});
    lance('M-150 -7L210 -4L252 0L210 4L-150 7Z', '#fff0d0', {shadow: 9});
    lance(
      many(7, (i) => `M${-120 + i * 46} -7L${-102 + i * 46} -7L${-112 + i * 46} 7L${-130 + i * 46} 7Z`),
      RED,
      flat,
    );
    lance('M30 -19L44 0L30 19L20 0Z', GOLD, {shadow: 5});
    lance('M204 -5C170 -50 130 -24 92 -48L108 -18L96 4C130 10 170 12 204 3Z', RED, {shadow: 7});
    const own = cut.in({at: [306, 196], turn: 0.3});
    own('M-30 -52L-26 -92L-4 -56ZM-8 -54L2 -94L18 -52Z', HORSE, {shadow: 5});
    own(
      'M-40 -46C0 -72 40 -48 60 -14C76 8 96 20 94 40C90 58 66 60 50 50C20 44 -20 40 -40 16C-54 -8 -52 -32 -40 -46Z',
      HORSE,
      {shadow: 10},
    );
    own('M60 10C80 14 96 24 94 40C90 58 66 60 50 50C48 34 50 18 60 10Z', '#f0b8b8', {shadow: 3});
    own(circle(80, 32, 4, 3) + ribbon(xy([58, 50, 72, 50, 84, 44]), 2, 4, 2), '#6a4a70', flat);
    own(circle(14, -16, 14, 15), '#ffffff', {shadow: 3});
    own(circle(18, -11, 7, 8), INK, flat);
    own('M-2 -14C0 -36 30 -36 30 -14C20 -20 8 -20 -2 -14Z', '#b8bcd8', {shadow: 3}); // it isn't impressed
    own(stroke(xy([30, -36, 50, 44]), 7) + stroke(xy([-34, -10, 40, 20]), 6), '#b8303c', {shadow: 3});
    cut(ribbon(xy([280, 330, 340, 300, 356, 356]), 50, 36, 26), HORSE, {shadow: 9});
    cut(ribbon(xy([262, 366, 316, 366, 316, 420]), 48, 34, 24), '#c4c8e0', {shadow: 9});
    cut('M342 348H370L374 372H344ZM304 412H330L334 436H306Z', '#4a3454', {shadow: 5});
    const look = {wide: 21, sleeve: '#aab6dc', cuff: GOLD, skin: SKIN, size: 1.05};
    if (isLater) arm(cut, xy([126, 226, 62, 190, 58, 120]), {...look, hand: 'open', side: -1});
    arm(cut, xy([182, 226, 228, 330, 222, 274]), {...look, hand: 'fist', side: -1, grip: 1.2});
    // the hedge
    for (let i = 0; i < 9; i++)
      cut(circle(i * 50 - 10, 472 + (i % 2) * 14, 44), i % 2 ? '#3a8a4c' : '#4a9c54', {shadow: 8});
    cut(
      many(14, (i) => circle(10 + i * 28, 446 + ((i * 37) % 40), 6)),
      '#ffe8f0',
      {shadow: 3},
    );
  },
});
