// Bell Diver: he reaches for a golden bell on the seabed. Evolved, he rings it above the water.
import {circle, rect, ring, star, xy} from '../../../lib/draw.mjs';
import {burst} from '../backdrops.mjs';
import {arm, beams, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {house, neck} from '../things.mjs';
import {GHOST_LIGHT} from './things.mjs';

const SUIT = '#c8743c';

const soundWaves = (own) =>
  own(
    many(3, (i) => ring(0, 0, 78 + i * 26, 75 + i * 26)),
    '#a8ffe0',
    {alpha: 0.5, glow: 8, glowColor: GHOST_LIGHT, ...flat},
  );

const bell = (own) => {
  own(ring(0, -62, 15, 8), '#b07828', {shadow: 4});
  own(circle(0, 44, 13), '#8a5a20', {shadow: 5});
  own('M0 -56C36 -56 30 -6 56 34C30 46 -30 46 -56 34C-30 -6 -36 -56 0 -56Z', GOLD, {glow: 30, glowColor: GHOST_LIGHT});
  own('M-46 16C-20 28 20 28 46 16L52 26C24 38 -24 38 -52 26Z', '#b07828', {shadow: 3});
  own(star(0, -14, 16, 5, 4), '#fffbe0', flat);
};

const ARM = {wide: 27, sleeve: SUIT, cuff: GOLD, skin: '#f0c8a8', size: 1.15};

const diver = (cut, pose) =>
  head(cut, {
    ...pose,
    skin: '#f0c8a8',
    hair: '#e4e8f4',
    eye: '#3a78b8',
    jaw: 'round',
    cut: 'short',
    nose: 'bulb',
    beard: 'whiskers',
    wears: () => {},
  });

function helmetInHisHand(cut) {
  const own = cut.in({at: [70, 400], turn: -0.3, size: 0.76});
  own(circle(0, 0, 84), '#d8a040', {shadow: 14});
  own(circle(0, 0, 60), '#8a5a24', {shadow: 5});
  own(circle(0, 0, 52), '#0e3a60', {shadow: 3});
  own('M-36 -20C-30 -40 -12 -46 6 -44C-12 -36 -22 -24 -28 -8Z', '#ffffff', {alpha: 0.6, ...flat});
  own(
    many(8, (i) => circle(Math.cos(i * 0.785) * 72, Math.sin(i * 0.785) * 72, 5)),
    '#fff0c0',
    {shadow: 3},
  );
}

const gull = (cut, at, size) =>
  cut('M0 0C-14 -20 -34 -18 -44 -6C-30 -8 -14 -2 0 10C14 -2 30 -8 44 -6C34 -18 14 -20 0 0Z', '#ffffff', {
    at,
    size,
    shadow: 4,
  });

function helmetWithFace(cut) {
  cut(circle(216, 176, 84), '#d8a040', {shadow: 14});
  cut(circle(216, 176, 64), '#8a5a24', {shadow: 5});
  cut(circle(212, 178, 57), '#0e3a60', {shadow: 3});
  diver(cut, {
    at: [210, 184],
    size: 0.58,
    tilt: -0.2,
    turned: [-8, 5],
    gaze: [-0.9, 0.6],
    face: ['wide', 'up', 'oh'],
  }).front();
  cut(ring(214, 177, 66, 56), GOLD, {shadow: 6});
  cut(
    many(8, (i) => circle(214 + Math.cos(i * 0.785) * 74, 177 + Math.sin(i * 0.785) * 74, 5)),
    '#fff0c0',
    {shadow: 3},
  );
  cut('M172 150C180 130 200 122 216 124C196 132 184 144 180 162Z', '#ffffff', {alpha: 0.6, ...flat});
  cut(circle(300, 150, 17, 22), '#b07828', {shadow: 7});
}

export default cardScene({
  face: {x: 216, y: 176, radius: 74},
  light: {tint: '#c8fff0', way: [0.4, -0.9], strong: 0.9, wide: 3.6, shade: '#04143c'},
  sky: ['#2a9ab0', '#12528a', '#081c4c'],
  behind(cut, next) {
    cut(beams(next, [300, -60], 640, 9, 1.2, 2.6, 0.05), '#d8fff8', {alpha: 0.2, ...flat});
    cut('M-10 470C20 380 60 400 90 440C130 380 190 420 230 452C280 400 340 396 394 430V560H-10Z', '#0c2a5c', {
      shadow: 8,
    });
    // a sunken ship
    cut('M228 380L390 330V470H250C240 440 232 410 228 380Z', '#1a3a64', {shadow: 8});
    cut('M320 350L300 214L312 212L334 346ZM304 240L262 262L308 270Z', '#1a3a64', {shadow: 6});
  },
  hero(cut, {isBare}) {
    if (!isBare) {
      cut(ribbon(xy([262, 130, 330, 90, 300, 20, 350, -30]), 9, 9, 9), '#e8c070', {shadow: 6}); // his air hose
      cut(ribbon(xy([286, 250, 360, 250, 392, 180]), 70, 58, 50), '#a85a34', {shadow: 10}); // his legs
      cut(ribbon(xy([270, 280, 340, 320, 404, 280]), 74, 60, 52), SUIT, {shadow: 10});
    }
    cut('M176 238C210 214 280 216 304 250C320 290 300 324 262 330C214 332 176 290 176 238Z', SUIT, {shadow: 12});
    cut(ribbon(xy([162, 238, 212, 268, 274, 244]), 20, 28, 20), GOLD, {shadow: 8});
    helmetWithFace(cut);
  },
  before(cut, next) {
    cut(...shine([76, 384], 170, '#7affd8', 'b0'), {add: true, ...flat});
    const own = cut.in({at: [76, 384], turn: 0.3, size: 0.84});
    soundWaves(own);
    bell(own);
    arm(cut, xy([190, 270, 150, 330, 104, 316]), {...ARM, hand: 'open', side: 1});
    cut(
      many(14, () => ring(120 + next() * 240, 20 + next() * 300, 5 + next() * 7, 4 + next() * 5)),
      '#e0ffff',
      {alpha: 0.7, ...flat},
    );
  },
  later: {
    face: {x: 152, y: 228, radius: 68},
    light: {tint: '#fff4c0', way: [0.7, -0.7], strong: 1, wide: 3.8, shade: '#3a1c5c'},
    sky: ['#f08a6a', '#ffc880', '#fff8d0'],
    behind(cut, next) {
      burst(cut, next, [300, 160], '#fffbe0', {count: 20, alpha: 0.6});
      cut('M-10 540V330H394V540Z', '#e8a078', {shadow: 5});
      cut('M-10 330C30 300 60 310 96 322L110 330ZM394 330V300L340 290L310 322L290 330Z', '#a8607c', {shadow: 4});
      for (const [x, y] of xy([20, 316, 60, 322, 350, 308, 376, 314])) house(cut, [x, y], 0.7, '#7a4070');
      cut(
        many(24, () => rect(next() * 384, 340 + next() * 100, 20 + next() * 50, 3)),
        '#fff6c8',
        {alpha: 0.8, ...flat},
      );
      soundWaves(cut.in({at: [290, 214], size: 1.1}));
      gull(cut, [70, 120], 0.9);
      gull(cut, [128, 90], 0.6);
    },
    hero(cut, {isBare}) {
      const face = diver(cut, {
        at: [152, 228],
        size: 0.9,
        tilt: -0.08,
        turned: [5, -3],
        gaze: [0.8, -0.9],
        face: ['open', 'up', 'laugh'],
      });
      face.behind();
      cut('M34 560C36 420 56 334 106 310H204C254 334 270 420 274 560Z', SUIT, {shadow: 14});
      neck(cut, [152, 272], [152, 304], 42, '#f0c8a8');
      cut(ribbon(xy([92, 310, 152, 340, 212, 310]), 24, 32, 24), GOLD, {shadow: 8});
      if (!isBare)
        cut(
          xy([110, 320, 152, 334, 194, 320])
            .map((p) => circle(...p, 5))
            .join(''),
          '#fff0c0',
          {shadow: 3},
        );
      face.front();
    },
    before(cut, next) {
      bell(cut.in({at: [290, 214], turn: 0.34, size: 1.1}));
      arm(cut, xy([222, 352, 344, 318, 316, 150]), {...ARM, hand: 'fist', side: -1});
      helmetInHisHand(cut);
      arm(cut, xy([72, 352, 10, 420, 84, 452]), {...ARM, hand: 'back', side: -1});
      cut('M-10 540V456C60 436 130 470 200 452C270 436 330 464 394 446V540Z', '#4a8ab0', {shadow: 9});
      for (let i = 0; i < 12; i++)
        cut('M0 -14C8 -2 8 8 0 9C-8 8 -8 -2 0 -14Z', '#d8fbff', {
          at: [30 + next() * 250, 290 + next() * 150],
          size: 0.6 + next() * 0.6,
          shadow: 3,
        });
    },
  },
});
