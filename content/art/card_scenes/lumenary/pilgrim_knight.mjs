// Pilgrim Knight: she reaches for the end of the road, which has a face and runs away. Evolved, she rides on it.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, INK, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir, neck} from '../things.mjs';

const SKIN = '#a86a48';
const HAIR = '#4a2430';
const RED = '#e8403c';

/** She looks to the right. */
function herHead(cut, pose) {
  const face = profile(cut, {size: 0.92, flip: -1, skin: SKIN, hair: HAIR, eye: '#3a9a5c', lid: 'open', ...pose});
  face('M-30 -40C20 -70 62 -40 60 -20C64 14 58 44 44 56C24 56 14 44 16 26C30 12 28 -20 14 -28Z', HAIR, {shadow: 8});
  face('M-44 -34C-48 -110 60 -112 62 -18C40 -36 -14 -42 -44 -34Z', '#98a4c8', {shadow: 8});
  face('M-47 -38C-14 -46 42 -40 64 -20L62 -6C40 -26 -14 -32 -46 -24Z', GOLD, {shadow: 4});
  face('M-4 -92C-10 -136 50 -150 96 -104C62 -110 38 -98 24 -82Z', RED, {shadow: 7});
  face(circle(24, -2, 7), GOLD, {shadow: 3});
}

/** A grey road with white edges and a dashed line. */
function road(own, way, widths) {
  own(ribbon(way, ...widths), '#f4f2ff', {shadow: 13});
  own(ribbon(way, ...widths.map((wide) => wide * 0.86)), '#7478a4', flat);
  for (const [i, [x, y]] of way.slice(1, -1).entries()) {
    const [fromX, fromY] = way[i];
    const [dx, dy] = [(x - fromX) * 0.3, (y - fromY) * 0.3];
    own(stroke(xy([x - 2.6 * dx, y - 2.6 * dy, x - 1.5 * dx, y - 1.5 * dy]), 7), '#ffe27a', flat);
    own(stroke(xy([x - dx * 0.7, y - dy * 0.7, x + dx * 0.2, y + dy * 0.2]), 7), '#ffe27a', flat);
  }
}

/** The end of the road: a face with a signpost on it. */
function roadEnd(own) {
  own('M-44 20C-56 -30 -30 -54 4 -52C40 -52 54 -24 42 20Z', '#9498c0', {shadow: 9});
  for (const x of [-18, 16]) {
    own(circle(x, -16, 13, 15), '#ffffff', {shadow: 3});
    own(circle(x - 5, -13, 6, 8), INK, flat);
  }
  own('M-18 4C-8 22 8 22 16 4C6 9 -8 9 -18 4Z', '#8a3a34', flat);
  own(circle(-34, 4, 8, 5) + circle(32, 4, 8, 5), '#f0705e', {alpha: 0.6, ...flat});
  own(stroke(xy([22, -46, 34, -104]), 7), '#8a5a3c', {shadow: 5});
  own('M6 -108L64 -100L76 -84L60 -72L4 -80Z', '#c8844c', {shadow: 6});
  own(stroke(xy([16, -92, 54, -87]), 5), '#fff0d0', flat);
}

/** With the stamps of a pilgrim. */
function shield(own) {
  own('M-62 -76C-20 -60 20 -60 62 -76C74 10 50 74 0 100C-50 74 -74 10 -62 -76Z', '#8a98cc', {shadow: 13});
  own('M-52 -62C-18 -48 18 -48 52 -62C60 10 42 62 0 86C-42 62 -60 10 -52 -62Z', '#fff6e0', {shadow: 3});
  own('M-34 -20L-20 -40L-6 -20Z', '#3a8a5c', flat);
  own(circle(22, -26, 12), '#f0a03a', flat);
  own('M-26 30C-44 14 -34 -2 -26 8C-18 -2 -8 14 -26 30Z', '#e0405a', flat);
  own(star(16, 14, 15, 6, 5), '#3a6ac0', flat);
  own(stroke(xy([-8, 46, 16, 56]), 7), '#8a5ab0', flat);
}

export default cardScene({
  face: {x: 136, y: 166, radius: 58},
  light: {tint: '#fff0b8', way: [0.75, -0.6], strong: 0.95, wide: 3.4, shade: '#1c1c5c'},
  sky: ['#4a7ad0', '#a8c0e8', '#ffe0b0'],
  behind(cut) {
    cut(...shine([320, 90], 260, '#fff6d0', 'e0'), {add: true, ...flat});
    cut('M-10 300L60 220L120 270L200 196L290 270L350 226L394 260V400H-10Z', '#8a9ad8', {shadow: 6});
    cut('M-10 340C90 306 200 330 394 300V560H-10Z', '#7ab868', {shadow: 7});
    cut(
      [
        [20, 336, 22],
        [50, 330, 16],
        [366, 306, 22],
      ]
        .map((f) => fir(...f))
        .join(''),
      '#3a7a5c',
      {shadow: 4},
    );
  },
  hero(cut, {isBare}) {
    if (!isBare) {
      cut(ribbon(xy([96, 230, 30, 280, 20, 380, -30, 430]), 60, 90, 110, 90), '#3a5ab0', {shadow: 11});
      cut('M84 240C96 218 176 218 190 240C208 320 210 420 216 560H56C62 420 66 320 84 240Z', RED, {shadow: 12});
      cut('M126 240H150L160 560H112Z', GOLD, {shadow: 4});
    }
    cut('M86 240C98 216 174 216 188 240L194 320H80Z', RED, {shadow: 8});
    cut(star(138, 278, 24, 8, 4), GOLD, {shadow: 5});
    neck(cut, [138, 204], [138, 232], 34, SKIN);
    herHead(cut, {at: [136, 166], tilt: -0.06, lips: 'calm', brow: 0.3});
  },
  before(cut) {
    // the road
    const way = xy([-30, 470, 90, 436, 200, 450, 310, 420, 330, 340, 296, 290]);
    road(cut, way, [120, 104, 90, 82, 74, 66]);
    roadEnd(cut.in({at: way.at(-1), turn: 0.1, size: 1.1}));
    // its legs
    for (const [x, lean] of xy([286, -14, 330, 12]))
      cut(ribbon(xy([x, 440, x + lean, 466, x + lean * 2.2, 474]), 11, 9, 14), '#5a5e8c', {shadow: 5});
    shield(cut.in({at: [52, 352], turn: -0.1, size: 0.9}));
    const arms = {wide: 23, sleeve: '#c8d2ee', cuff: GOLD, skin: SKIN, size: 1.15};
    arm(cut, xy([172, 256, 226, 300, 250, 238]), {...arms, hand: 'open', side: -1});
  },
  later: {
    face: {x: 214, y: 190, radius: 60},
    light: {tint: '#fff0c0', way: [-0.6, -0.75], strong: 0.95, wide: 3.4, shade: '#3a1460'},
    sky: ['#3a2a8c', '#e0709a', '#ffd08a'],
    behind(cut) {
      cut(circle(310, 170, 64), '#fff4c8', {glow: 50, glowColor: '#ff9a6a', ...flat});
      for (const [x, y, size] of [
        [40, 470, 1.5],
        [200, 500, 1.7],
        [350, 480, 1.4],
        [330, 110, 0.7],
      ])
        cut(
          many(5, (i) => circle(x + (i - 2) * 34 * size, y - (i % 2) * 14 * size, 36 * size, 24 * size)),
          '#ffe0e8',
          {shadow: 6},
        );
    },
    hero(cut, {isBare}) {
      const own = cut.in({at: [350, 24], flip: -1});
      if (!isBare) {
        own(ribbon(xy([104, 240, 50, 262, 10, 250, -50, 290]), 60, 80, 76, 50), '#3a5ab0', {shadow: 11});
        own('M84 240C96 218 176 218 190 240C204 300 206 360 210 420H70C74 360 72 300 84 240Z', RED, {shadow: 12});
        own('M126 240H150L154 420H118Z', GOLD, {shadow: 4});
      }
      own('M86 240C98 216 174 216 188 240L194 320H80Z', RED, {shadow: 8});
      own(star(138, 278, 24, 8, 4), GOLD, {shadow: 5});
      neck(own, [138, 204], [138, 232], 34, SKIN);
      herHead(own, {at: [136, 166], tilt: -0.14, lips: 'open', brow: 0.1});
    },
    before(cut) {
      const own = cut.in({at: [390, 14], flip: -1});
      const way = xy([-40, 400, 60, 452, 160, 416, 250, 420, 310, 380, 318, 322]);
      road(own, way, [60, 84, 92, 92, 84, 76]);
      own(ribbon(xy([190, 370, 236, 390, 232, 440, 262, 456]), 42, 36, 28, 24), '#b8c4e4', {shadow: 8}); // her leg
      roadEnd(own.in({at: [316, 302], turn: 0.12, size: 1.16}));
      const sword = own.in({at: [286, 176], turn: 0.5});
      sword('M-9 -18L-10 -140L0 -166L10 -140L9 -18Z', '#f4f8ff', {glow: 12, glowColor: '#ffd08a', shadow: 6});
      sword('M-26 -24C-12 -16 12 -16 26 -24L24 -10C10 -4 -10 -4 -24 -10ZM-5 -12H5V26H-5Z', GOLD, {shadow: 4});
      arm(own, xy([212, 266, 276, 262, 284, 184]), {
        wide: 23,
        sleeve: '#c8d2ee',
        cuff: GOLD,
        skin: SKIN,
        size: 1.15,
        hand: 'fist',
        grip: 0.4,
        side: -1,
      });
    },
  },
});
