// Toymender's Cart: a girl holds out her hand from a cart that is full already. Evolved, she sits on the largest
// passenger's head, and waves a flag under fireworks.
import {circle, ring, stroke, xy} from '../../../lib/draw.mjs';
import {firework, stars, town} from '../backdrops.mjs';
import {arm, flat, GOLD, hand, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {BRICK, colossusHead, TEAL, wheel} from './things.mjs';

const SKIN = '#dca07a';

function bear(own) {
  own(circle(-34, -38, 17) + circle(34, -38, 17), '#9a5c3c', {shadow: 5});
  own(circle(0, 0, 52, 50), '#a86a44', {shadow: 9});
  own(circle(0, 16, 22, 18), '#f0cca0', {shadow: 3});
  own(circle(-18, -8, 5.4, 7) + circle(18, -8, 5.4, 7) + circle(0, 8, 8, 6), INK, flat);
}

function ghost(own) {
  own('M-34 60C-40 -50 40 -50 34 60L20 48L6 60L-8 48L-20 60Z', '#eef4ff', {shadow: 8});
  own(circle(-11, 2, 5, 7) + circle(12, 2, 5, 7) + circle(0, 20, 5, 6), INK, flat);
}

function knight(own) {
  own('M-38 40C-50 0 -26 -30 0 -30C26 -30 50 0 38 40Z', '#8a9ac8', {shadow: 8});
  own('M-30 0H30V20H-30Z', '#1c1a40', flat);
  own(circle(-12, 10, 6) + circle(12, 10, 6), '#ffe070', {glow: 6, ...flat});
  own('M-4 -28C-10 -56 24 -66 36 -46C22 -46 12 -38 8 -28Z', BRICK, {shadow: 5});
}

function tinker(cut, pose) {
  const face = head(cut, {
    ...pose,
    size: 0.78,
    skin: SKIN,
    hair: '#3a1c28',
    eye: '#4a9a5a',
    jaw: 'round',
    cut: 'braids',
    nose: 'button',
    mark: 'freckles',
    wears: (put) => {
      put('M-54 -34C-60 -104 60 -104 54 -34C20 -56 -20 -56 -54 -34Z', '#3f9a5c', {shadow: 7});
      put(
        'M-58 -30C-26 -56 26 -56 58 -30C64 -22 60 -14 52 -16C22 -38 -22 -38 -52 -16C-60 -14 -64 -22 -58 -30Z',
        '#2a7048',
        {shadow: 5},
      );
      put(ring(0, -70, 13, 8), GOLD, {shadow: 3});
    },
  });
  face.behind();
  face.front();
}

function cartSide(cut) {
  cut('M-10 384L394 372V470L-10 486Z', TEAL, {shadow: 13});
  cut('M-10 380L394 366V384L-10 398Z', '#f0c060', {shadow: 6});
  cut(
    many(5, (i) => stroke(xy([40 + i * 78, 398, 42 + i * 78, 476]), 3)),
    '#1c5a68',
    flat,
  );
  wheel(cut, [66, 486], 62, 12, '#c88a4a', 0.2);
  wheel(cut, [330, 480], 62, 12, '#c88a4a', 0.5);
}

// On the colossus's head. The girl is drawn larger, and made smaller here.
const SEAT = {at: [38, 21], size: 0.8};

export default cardScene({
  face: {x: 176, y: 176, radius: 60},
  light: {tint: '#ffe0a8', way: [-0.6, -0.8], strong: 0.95, wide: 3.4, shade: '#1c1248'},
  sky: ['#3a2c74', '#b05a84', '#ffb884'],
  behind(cut) {
    cut(...shine([90, 120], 300, '#ffd8a0', 'c0'), {add: true, ...flat});
    cut('M-10 330C100 290 260 300 394 330V560H-10Z', '#6a4a7c', {shadow: 8});
    cut(stroke(xy([-10, 40, 120, 62, 260, 56, 394, 30]), 3), '#3a2450', flat);
    for (let i = 0; i < 6; i++)
      cut(circle(30 + i * 66, 66 + 6 * Math.sin(i), 13, 15), ['#ffd060', '#ff8a6a', '#7ae0c0'][i % 3], {
        glow: 20,
        ...flat,
      });
    bear(cut.in({at: [66, 180]}));
    colossusHead(cut, {at: [318, 170], size: 0.62, turn: 0.08, gaze: [-7, 4]});
    ghost(cut.in({at: [268, 92]}));
    knight(cut.in({at: [132, 96], turn: -0.1}));
  },
  hero(cut, {isBare}) {
    cut('M104 560C100 400 96 300 116 270C136 248 216 248 236 270C256 300 252 400 248 560Z', '#e07a3c', {shadow: 12});
    cut('M138 262C140 340 146 420 142 560H210C206 420 212 340 214 262Z', '#3f6aa0', {shadow: 6});
    neck(cut, [176, 218], [176, 254], 30, SKIN);
    cut(ribbon(xy([134, 258, 176, 282, 218, 258]), 14, 20, 14), '#fff0c8', {shadow: 5});
    tinker(cut, {at: [176, 176], tilt: -0.1, turned: [4, 3], gaze: [0.3, 0.5], face: ['glad', 'up', 'merry']});
    if (!isBare)
      arm(cut, xy([120, 284, 50, 320, 66, 372]), {
        wide: 24,
        sleeve: '#f09050',
        cuff: '#fff0c8',
        skin: SKIN,
        hand: 'fist',
        grip: 1.4,
        side: 1,
      });
  },
  before(cut) {
    cartSide(cut);
    // her outstretched hand
    cut(ribbon(xy([230, 282, 290, 300, 262, 332]), 50, 54, 60), '#f09050', {shadow: 12});
    cut(ribbon(xy([232, 332, 262, 344, 294, 334]), 17, 20, 17), '#fff0c8', {shadow: 6});
    hand(cut, 'open', {skin: SKIN, at: [256, 376], turn: 0.14, size: 2.1, flip: -1});
  },
  later: {
    face: {x: 192, y: 146, radius: 50},
    light: {tint: '#ffe8a0', way: [0.7, -0.7], strong: 1, wide: 3.4, shade: '#08083c'},
    sky: ['#0a1048', '#1c3a8c', '#3a80b8'],
    behind(cut, next) {
      stars(cut, next, 60, 330);
      firework(cut, [318, 120], 62, '#ff9a5a');
      firework(cut, [56, 176], 46, '#7affd8');
      firework(cut, [330, 250], 34, '#ffe070');
      town(cut, 400, 1.5, '#22307c');
      ghost(cut.in({at: [62, 288], size: 0.9, turn: -0.1}));
      knight(cut.in({at: [340, 372], size: 1.05, turn: 0.1}));
      colossusHead(cut, {at: [194, 352], size: 1.02, turn: -0.04, gaze: [2, -9]});
      bear(cut.in({at: [48, 384], size: 0.95, turn: -0.08}));
    },
    hero(all, {isBare}) {
      const cut = all.in(SEAT);
      cut('M124 292C124 244 140 218 192 214C244 218 260 244 260 292C230 304 154 304 124 292Z', '#e07a3c', {shadow: 12});
      neck(cut, [192, 196], [192, 226], 30, SKIN);
      cut(ribbon(xy([152, 226, 192, 248, 232, 226]), 14, 20, 14), '#fff0c8', {shadow: 5});
      if (!isBare)
        for (const s of [-1, 1]) {
          cut(ribbon(xy([192 + s * 30, 284, 192 + s * 44, 300, 192 + s * 34, 336]), 38, 32, 24), '#3f6aa0', {
            shadow: 8,
          });
          cut(ribbon(xy([192 + s * 34, 338, 192 + s * 50, 346]), 24, 20), '#5a2c34', {shadow: 5});
        }
      tinker(cut, {at: [192, 156], tilt: 0.08, turned: [3, -3], gaze: [0.7, -0.8], face: ['wide', 'up', 'laugh']});
    },
    before(all) {
      cartSide(all.in({at: [0, 40]}));
      const cut = all.in(SEAT);
      cut(stroke(xy([300, 330, 292, 120]), 7), '#8a5a3c', {shadow: 5});
      cut('M292 118L376 140L296 176Z', TEAL, {shadow: 8});
      cut(circle(320, 146, 11), GOLD, {shadow: 3});
      const look = {wide: 23, sleeve: '#f09050', cuff: '#fff0c8', skin: SKIN};
      arm(cut, xy([244, 246, 302, 300, 297, 226]), {...look, hand: 'fist', side: -1});
      arm(cut, xy([140, 246, 96, 292, 124, 312]), {...look, hand: 'back', side: 1});
    },
  },
});
