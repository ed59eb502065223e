// Winding Apprentice: three are watching, so she grows. Evolved, she has outgrown the workshop.
import {circle, polygon, rect, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {BRICK, cogling, TEAL} from './things.mjs';

const SKIN = '#f0c4a0';

export default cardScene({
  face: {x: 192, y: 190, radius: 74},
  moves: true,
  light: {tint: '#ffe4b0', way: [-0.6, -0.8], strong: 0.95, wide: 3.4, shade: '#1c1450'},
  sky: ['#4a8ad0', '#a8d0e8', '#ffe0b8'],
  behind(cut, next, isLater) {
    cut(...shine([60, 60], 260, '#fffbe0', 'c0'), {add: true, ...flat});
    const wood = '#8a5064';
    if (!isLater)
      for (let i = 0; i < 7; i++) cut(rect(-14 + i * 60, -20, 57, 580, 3), i % 2 ? wood : '#98607a', {shadow: 4});
    else {
      cut(
        many(4, (i) => circle(40 + i * 96, 110 + (i % 2) * 22, 34) + circle(70 + i * 96, 116 + (i % 2) * 22, 26)),
        '#ffffff',
        {alpha: 0.85, shadow: 5},
      );
      for (let i = 0; i < 7; i++)
        cut(
          `M${-14 + i * 60} 560V${330 + (i % 2) * 20}L${14 + i * 60} ${308 + (i % 3) * 12}L${43 + i * 60} ${334 - (i % 2) * 16}V560Z`,
          i % 2 ? wood : '#98607a',
          {shadow: 6},
        );
    }
    // her height, week by week
    if (!isLater) {
      cut(rect(336, 60, 26, 400, 3), '#fff0d0', {shadow: 6});
      cut(
        many(12, (i) =>
          stroke(
            [
              [338, 84 + i * 30],
              [i % 3 ? 348 : 358, 84 + i * 30],
            ],
            4,
          ),
        ),
        BRICK,
        flat,
      );
    }
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare)
      cut('M70 560C72 430 90 330 126 284C148 262 236 262 258 284C294 330 312 430 314 560Z', '#3a6ab8', {shadow: 13});
    cut('M126 286C148 262 236 262 258 286L264 350H120Z', '#fffaf0', {shadow: 7});
    cut('M140 326H244L252 560H132ZM142 280L160 274L164 332H146ZM242 280L224 274L220 332H238Z', TEAL, {shadow: 7});
    neck(cut, [192, 238], [192, 270], 28, SKIN);
    const face = head(cut, {
      at: [192, 190],
      size: 0.98,
      tilt: isLater ? 0.08 : -0.1,
      turned: [0, isLater ? 6 : 2],
      gaze: isLater ? [0, 1] : [0.4, -0.9],
      face: isLater ? ['glad', 'up', 'laugh'] : ['wide', 'up', 'grin'],
      skin: SKIN,
      hair: '#8a5ad0',
      eye: '#3ab0a0',
      jaw: 'round',
      cut: 'braids',
      nose: 'button',
      mark: 'freckles',
      wears: (put) => {
        put('M-48 -42C-20 -62 20 -62 48 -42L47 -56C20 -74 -20 -74 -47 -56Z', '#5a3a34', {shadow: 4});
        for (const x of [-19, 19]) {
          put(circle(x, -62, 18), GOLD, {shadow: 5});
          put(circle(x, -62, 12), '#a8f4f0', flat);
        }
      },
    });
    face.behind();
    face.front();
  },
  before(cut, next, isLater) {
    const look = {wide: 24, sleeve: '#fffaf0', cuff: BRICK, skin: SKIN, size: 1.2, hand: 'open'};
    // the ceiling
    if (isLater) {
      const roof = cut.in({at: [192, 66], turn: 0.12});
      roof('M-120 24L0 -44L120 24L104 40L0 -18L-104 40Z', '#c8503c', {shadow: 12}); // she wears it
      roof('M-92 30L0 -22L92 30Z', '#e8705a', {shadow: 3});
      roof(rect(40, -46, 22, 40), '#8a4a44', {shadow: 5});
      for (let i = 0; i < 9; i++)
        cut(polygon(xy([-26, -5, 24, -7, 27, 5, -24, 7])), '#a86a5c', {
          at: [(i % 2 ? 300 : 14) + next() * 70, 170 + next() * 190],
          turn: next() * 3,
          size: 0.6 + next() * 0.5,
          shadow: 7,
        });
      arm(cut, xy([132, 304, 60, 330, 52, 258]), {...look, side: -1});
      arm(cut, xy([252, 304, 324, 330, 332, 258]), {...look, side: 1});
    } else {
      cut('M-10 -20H394V58L192 72L-10 58Z', '#6a3c54', {shadow: 13});
      cut('M-10 52L160 66L186 82L204 60L394 54V76L210 86L186 108L164 90L-10 78Z', '#a86a5c', {shadow: 8}); // it gives way
      arm(cut, xy([132, 304, 40, 250, 76, 118]), {...look, side: 1});
      arm(cut, xy([252, 304, 344, 250, 308, 118]), {...look, side: -1});
    }
    // they only watch
    cogling(cut, {at: [70, 412], size: 0.84, turn: -0.1, mood: 'awed', gaze: [5, -7]});
    const bear = cut.in({at: [192, 424], size: 0.98});
    bear(circle(-34, -36, 16) + circle(34, -36, 16), '#a8683f', {shadow: 5});
    bear(circle(0, 0, 50, 46), '#b87848', {shadow: 9});
    bear(circle(0, 16, 21, 16), '#f4d4a8', {shadow: 3});
    bear(circle(-17, -10, 5, 7) + circle(17, -10, 5, 7) + circle(0, 9, 7, 5), INK, flat);
    bear(circle(0, 22, 4, 4), '#8a2438', flat);
    const knight = cut.in({at: [316, 416]});
    knight('M-36 70C-40 34 -24 24 0 22C24 24 40 34 36 70Z', '#5a74b8', {shadow: 8});
    knight('M-38 10C-46 -48 46 -48 38 10C26 30 -26 30 -38 10Z', '#b8c4e4', {shadow: 8});
    knight('M-30 -12H30V8H-30Z', '#1c1a40', flat);
    knight(circle(-12, -4, 6) + circle(12, -4, 6), '#ffe070', {glow: 5, ...flat});
    knight('M-4 -34C-14 -62 18 -74 38 -54C24 -54 14 -46 8 -34Z', BRICK, {shadow: 5});
    cut(
      many(4, (i) =>
        ribbon(
          [
            [150 + i * 28, 356 + (i % 2) * 6],
            [152 + i * 28, 344 + (i % 2) * 6],
          ],
          5,
          3,
        ),
      ),
      '#fff6c8',
      flat,
    );
  },
});
