// Winding Apprentice: a girl has grown so much that she lifts the ceiling, and three toys watch her. Evolved, she is so
// tall that she winds up the moon with a key.
import {circle, rect, ring, stroke, xy} from '../../../lib/draw.mjs';
import {cloud, stars, town} from '../backdrops.mjs';
import {arm, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {BRICK, cogling, TEAL} from './things.mjs';

const SKIN = '#f0c4a0';

const ARM = {wide: 24, sleeve: '#fffaf0', cuff: BRICK, skin: SKIN, size: 1.2, hand: 'open'};

function apprentice(cut, pose) {
  const face = head(cut, {
    ...pose,
    size: 0.98,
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
}

function body(cut, isBare) {
  if (!isBare)
    cut('M70 560C72 430 90 330 126 284C148 262 236 262 258 284C294 330 312 430 314 560Z', '#3a6ab8', {shadow: 13});
  cut('M126 286C148 262 236 262 258 286L264 350H120Z', '#fffaf0', {shadow: 7});
  cut('M140 326H244L252 560H132ZM142 280L160 274L164 332H146ZM242 280L224 274L220 332H238Z', TEAL, {shadow: 7});
  neck(cut, [192, 238], [192, 270], 28, SKIN);
}

function bear(own) {
  own(circle(-34, -36, 16) + circle(34, -36, 16), '#a8683f', {shadow: 5});
  own(circle(0, 0, 50, 46), '#b87848', {shadow: 9});
  own(circle(0, 16, 21, 16), '#f4d4a8', {shadow: 3});
  own(circle(-17, -10, 5, 7) + circle(17, -10, 5, 7) + circle(0, 9, 7, 5), INK, flat);
  own(circle(0, 22, 4, 4), '#8a2438', flat);
}

function knight(own) {
  own('M-36 70C-40 34 -24 24 0 22C24 24 40 34 36 70Z', '#5a74b8', {shadow: 8});
  own('M-38 10C-46 -48 46 -48 38 10C26 30 -26 30 -38 10Z', '#b8c4e4', {shadow: 8});
  own('M-30 -12H30V8H-30Z', '#1c1a40', flat);
  own(circle(-12, -4, 6) + circle(12, -4, 6), '#ffe070', {glow: 5, ...flat});
  own('M-4 -34C-14 -62 18 -74 38 -54C24 -54 14 -46 8 -34Z', BRICK, {shadow: 5});
}

const MOON = [308, 158];

/** The bow of the moon's key, 100 wide */
const CLOVER =
  'M0 -15C-6 -53 -54 -49 -50 -18C-48 -8 -41 -2 -33 0C-41 2 -48 8 -50 18C-54 49 -6 53 0 15C6 53 54 49 50 18C48 8 41 2 33 0C41 -2 48 -8 50 -18C54 -49 6 -53 0 -15Z';

export default cardScene({
  face: {x: 192, y: 190, radius: 74},
  light: {tint: '#ffe4b0', way: [-0.6, -0.8], strong: 0.95, wide: 3.4, shade: '#1c1450'},
  sky: ['#4a8ad0', '#a8d0e8', '#ffe0b8'],
  behind(cut) {
    cut(...shine([60, 60], 260, '#fffbe0', 'c0'), {add: true, ...flat});
    const wood = '#8a5064';
    for (let i = 0; i < 7; i++) cut(rect(-14 + i * 60, -20, 57, 580, 3), i % 2 ? wood : '#98607a', {shadow: 4});
    // her height, week by week
    cut(rect(336, 60, 26, 400, 3), '#fff0d0', {shadow: 6});
    cut(
      many(12, (i) => stroke(xy([338, 84 + i * 30, i % 3 ? 348 : 358, 84 + i * 30]), 4)),
      BRICK,
      flat,
    );
  },
  hero(cut, {isBare}) {
    body(cut, isBare);
    apprentice(cut, {at: [192, 190], tilt: -0.1, turned: [0, 2], gaze: [0.4, -0.9], face: ['wide', 'up', 'grin']});
  },
  before(cut) {
    cut('M-10 -20H394V58L192 72L-10 58Z', '#6a3c54', {shadow: 13});
    cut('M-10 52L160 66L186 82L204 60L394 54V76L210 86L186 108L164 90L-10 78Z', '#a86a5c', {shadow: 8}); // the ceiling gives way
    arm(cut, xy([132, 304, 40, 250, 76, 118]), {...ARM, side: 1});
    arm(cut, xy([252, 304, 344, 250, 308, 118]), {...ARM, side: -1});
    cogling(cut, {at: [70, 412], size: 0.84, turn: -0.1, mood: 'awed', gaze: [5, -7]});
    bear(cut.in({at: [192, 424], size: 0.98}));
    knight(cut.in({at: [316, 416]}));
    cut(
      many(4, (i) => ribbon(xy([150 + i * 28, 356 + (i % 2) * 6, 152 + i * 28, 344 + (i % 2) * 6]), 5, 3)),
      '#fff6c8',
      flat,
    );
  },
  later: {
    face: {x: 146, y: 196, radius: 70},
    light: {tint: '#e8f4ff', way: [0.8, -0.55], strong: 1, wide: 3.6, shade: '#0a0a48'},
    sky: ['#0e1450', '#3a3a98', '#c87ab0'],
    behind(cut, next) {
      stars(cut, next, 70, 330);
      cut(...shine(MOON, 210, '#fff0c0', 'c0'), {add: true, ...flat});
      cut(circle(...MOON, 70), '#fff4d0', {glow: 34, glowColor: '#ffd88a', ...flat});
      cut(circle(280, 130, 10) + circle(336, 186, 13) + circle(328, 118, 7), '#e8d0a0', flat);
      cloud(cut, [30, 330], 1.1, '#a88ad8');
      cloud(cut, [350, 350], 1.2, '#a88ad8');
    },
    hero(cut, {isBare}) {
      const own = cut.in({at: [-46, 16]});
      body(own, isBare);
      apprentice(own, {at: [192, 184], tilt: 0.12, turned: [7, -2], gaze: [1, -0.3], face: ['open', 'up', 'laugh']});
    },
    before(cut) {
      // the moon's key
      cut(circle(308, 186, 12) + 'M302 190H314L318 212H298Z', '#5a4a7a', flat);
      cut(stroke(xy([308, 196, 308, 262]), 13), GOLD, {shadow: 7});
      cut(CLOVER, GOLD, {at: [308, 284], shadow: 6});
      cut(rect(-9, -9, 18, 18, 2), '#8a4a3c', {at: [308, 284], turn: 0.785, ...flat});
      arm(cut, xy([208, 320, 290, 392, 310, 292]), {...ARM, hand: 'fist', side: -1});
      knight(cut.in({at: [60, 276], size: 0.52}));
      town(cut, 446, 1.5, '#3a2c74');
      cut('M-10 442H394V540H-10Z', '#2a205c', {shadow: 4});
      cogling(cut, {at: [200, 420], size: 0.5, mood: 'awed', gaze: [5, -8]});
      bear(cut.in({at: [110, 424], size: 0.5}));
    },
  },
});
