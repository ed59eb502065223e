// Pearl Thief: at night, she pulls a necklace away from a sleeping lady. Evolved, she has stolen the moon.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';

const SKIN = '#f0bc98';
const VIOLET = '#4a2a7c';

const ARM = {wide: 22, sleeve: '#3a2f74', cuff: GOLD, skin: SKIN, size: 1.1};

const thief = (cut, pose) =>
  head(cut, {
    skin: SKIN,
    hair: '#d8502c',
    eye: '#3ab07a',
    jaw: 'heart',
    cut: 'bob',
    eyes: [1.24, 1, 0.16],
    wears: (put) => {
      put('M-50 -44C-20 -70 20 -70 50 -44C56 -84 20 -104 0 -104C-20 -104 -56 -84 -50 -44Z', VIOLET, {shadow: 7});
      put('M-34 -86L-48 -124L-12 -100ZM34 -86L48 -124L12 -100Z', VIOLET, {shadow: 5});
      put(ribbon(xy([-50, -46, 0, -67, 50, -46]), 7, 9, 7), GOLD, {shadow: 3});
    },
    ...pose,
  });

function mask(cut) {
  cut(
    'M-56 -14C-40 -34 -14 -30 0 -20C14 -30 40 -34 56 -14C52 14 20 18 2 2C-14 18 -52 14 -56 -14ZM-36 -10C-32 4 -12 6 -6 -6C-14 -20 -30 -20 -36 -10ZM8 -6C14 6 34 4 38 -10C30 -20 16 -20 8 -6Z',
    '#1a1240',
    {holes: true, shadow: 3},
  );
}

/** isWarm: the thief has touched it, so it glows. */
function pearl(cut, at, isWarm, size = 9) {
  cut(circle(...at, size), isWarm ? '#ffd0c0' : '#f4f8ff', {shadow: 4});
  if (isWarm) cut(circle(...at, (size * 5) / 9), '#ff7a6a', {glow: 9, ...flat});
  cut(circle(at[0] - 3, at[1] - 3, 2.4), '#ffffff', flat);
}

function openWindow(cut) {
  cut(circle(290, 92, 66), '#f4f8ff', {glow: 34, glowColor: '#6a9af0', ...flat});
  cut(circle(272, 80, 12) + circle(312, 108, 8) + circle(300, 68, 6), '#c8d4f4', flat);
  cut(
    many(7, (i) => `M${-20 + i * 62} 340V${250 + (i % 3) * 26}l30 -26l30 26V340Z`),
    '#1c2460',
    {shadow: 5},
  );
  cut(rect(-10, -20, 58, 420) + rect(336, -20, 60, 420), '#6a3a6c', {shadow: 12});
  cut(rect(30, -20, 18, 420) + rect(336, -20, 18, 420), '#a8648c', {shadow: 6});
}

function sneaking(cut, {isBare}) {
  if (!isBare) {
    cut(
      'M92 250C40 280 20 340 10 420C40 396 60 400 84 420C100 396 130 396 150 420H250C270 396 300 400 320 420C330 396 356 396 376 416C362 330 340 270 288 250Z',
      VIOLET,
      {shadow: 12},
    );
    cut(ribbon(xy([150, 330, 90, 330, 70, 400]), 54, 44, 32), '#221a4c', {shadow: 9}); // over the sill
  }
  cut('M116 250C140 222 240 222 264 250C270 310 262 350 252 400H128C118 350 110 310 120 262Z', '#2a2258', {shadow: 10});
  cut('M162 226C172 276 208 276 218 226Z', SKIN, {shadow: 3});
  neck(cut, [190, 200], [190, 232], 28, SKIN);
  const face = thief(cut, {
    at: [190, 164],
    size: 0.76,
    tilt: -0.1,
    turned: [-3, 4],
    gaze: [-0.3, 0.7],
    face: ['open', 'doubt', 'smile'],
  });
  face.behind();
  face.front();
  mask(cut.in({at: [188, 160], turn: -0.1, size: 0.76}));
}

function sleeper(cut) {
  cut('M-10 400H394V560H-10Z', '#e8ecfc', {shadow: 14});
  cut('M-10 452C90 420 200 440 394 426V560H-10Z', '#6a7ac8', {shadow: 8});
  const lady = cut.in({at: [96, 404], turn: -0.2});
  lady('M-90 30C-96 -10 96 -20 96 26C90 60 -84 64 -90 30Z', '#fffaff', {shadow: 8});
  lady(circle(-14, -4, 50, 46), '#f4d0bc', {shadow: 8});
  lady('M-64 -8C-72 -66 42 -70 38 -8C10 -36 -36 -36 -64 -8Z', '#f0a0b8', {shadow: 6});
  lady(circle(-12, -56, 11), '#fff0f4', {shadow: 4});
  lady(ribbon(xy([-40, 2, -30, 8, -20, 2]), 2, 5, 2) + ribbon(xy([-2, 2, 8, 8, 18, 2]), 2, 5, 2), '#4a2438', flat);
  lady(circle(-8, 22, 5, 5), '#a8384a', flat);
  lady(circle(-40, 14, 8, 5) + circle(22, 14, 8, 5), '#f0606e', {alpha: 0.5, ...flat});
}

function necklaceInHerHands(cut) {
  const pearls = xy([142, 424, 190, 436, 250, 400, 290, 330, 282, 254]);
  const count = 21;
  for (let i = 0; i < count; i++) {
    const t = (i / count) * (pearls.length - 1);
    const [a, b] = [pearls[Math.floor(t)], pearls[Math.floor(t) + 1]];
    const at = [0, 1].map((k) => a[k] + (b[k] - a[k]) * (t % 1));
    pearl(cut, at, i > 9);
  }
  arm(cut, xy([252, 268, 334, 302, 298, 232]), {...ARM, hand: 'pinch', side: 1});
  arm(cut, xy([126, 262, 82, 306, 162, 250]), {...ARM, hand: 'point', side: 1, grip: 0.5}); // a finger on her lips
  // the sleeper's "zz"
  cut(
    many(2, (i) => {
      const [x, y] = [30 + i * 26, 300 - i * 30];
      return stroke(xy([x, y, x + 16, y, x, y + 18, x + 16, y + 18]), 4);
    }),
    '#ffffff',
    {alpha: 0.85, ...flat},
  );
}

/** There is a black hole where the moon was. */
function moonlessSky(cut, next) {
  cut(
    many(60, () => circle(next() * 384, next() * 380, 0.8 + next() * 1.8)),
    '#ffffff',
    flat,
  );
  cut(circle(322, 96, 44), '#ffd0e0', {glow: 16, glowColor: '#ff8ab0', ...flat});
  cut(circle(322, 96, 41), '#180a30', flat);
  cut(...shine([200, 340], 260, '#ffd8a0', '90'), {add: true, ...flat});
  for (let i = 0; i < 7; i++) {
    const [x, y] = [-20 + i * 62, 330 + ((i * 37) % 50)];
    cut(`M${x} 560V${y}l30 -30l30 30V560Z`, i % 2 ? '#6a2464' : '#52184f', {shadow: 6});
    cut(rect(x + 22, y + 16, 15, 20, 2), '#ffd070', {glow: 7, ...flat});
  }
}

function triumphant(cut, {isBare}) {
  const face = thief(cut, {
    at: [180, 180],
    size: 0.86,
    tilt: 0.1,
    turned: [3, 3],
    gaze: [0.4, 0.5],
    face: ['open smile', 'up', 'grin'],
  });
  if (!isBare)
    cut(
      'M110 280C50 270 20 230 -20 250C0 300 -10 350 20 380C10 430 30 480 40 560H330C340 480 330 420 350 390C340 340 300 290 250 280Z',
      VIOLET,
      {shadow: 13},
    );
  cut('M104 280C130 250 230 250 256 280C272 350 270 440 276 560H84C90 440 88 350 104 280Z', '#2a2258', {shadow: 10});
  cut('M148 256C160 312 200 312 212 256Z', SKIN, {shadow: 3});
  neck(cut, [180, 220], [180, 260], 32, SKIN);
  face.behind();
  face.front();
  mask(cut.in({at: [182, 177], turn: 0.1, size: 0.86}));
}

/** The moon hangs on her necklace. */
function stolenMoon(cut) {
  for (const s of [-1, 1]) for (let i = 0; i < 7; i++) pearl(cut, [182 + s * (52 - i * 3.6), 268 + i * 13], i > 2, 8);
  cut(circle(186, 404, 92), '#fff6d8', {glow: 50, glowColor: '#ffb070', ...flat});
  cut(
    circle(186, 404, 92),
    {
      center: [160, 370],
      radius: 130,
      stops: [
        [0, '#ffffff'],
        [0.6, '#fff0c8'],
        [1, '#f0b890'],
      ],
    },
    {shadow: 6},
  );
  for (const [x, y, r] of [
    [150, 376, 15],
    [216, 362, 11],
    [226, 420, 19],
    [170, 434, 12],
  ])
    cut(circle(x, y, r, r * 0.9), '#e8c8a0', flat);
  arm(cut, xy([118, 300, 40, 370, 110, 428]), {...ARM, wide: 25, size: 1.2, hand: 'palm', grip: -0.3, side: -1});
  arm(cut, xy([246, 300, 326, 370, 262, 428]), {...ARM, wide: 25, size: 1.2, hand: 'palm', grip: 0.3});
}

export default cardScene({
  face: {x: 190, y: 164, radius: 60},
  light: {tint: '#d8e4ff', way: [0.6, -0.8], strong: 0.95, wide: 3.4, shade: '#0c0a38'},
  sky: ['#141a50', '#2c3a84', '#5a6ab4'],
  behind: openWindow,
  hero: sneaking,
  before(cut) {
    sleeper(cut);
    necklaceInHerHands(cut);
  },
  later: {
    face: {x: 180, y: 178, radius: 68},
    light: {tint: '#ffe0b0', way: [0.1, 0.95], strong: 1, wide: 3.8, shade: '#1c0838'},
    sky: ['#180a3c', '#5c1c64', '#e06a80'],
    behind: moonlessSky,
    hero: triumphant,
    before: stolenMoon,
  },
});
