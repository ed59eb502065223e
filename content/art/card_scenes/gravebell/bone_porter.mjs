// Bone Porter: he carries a skeleton and its luggage on his back. Evolved, the skeleton carries him.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {burst, cloud} from '../backdrops.mjs';
import {arm, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {lantern, skull} from './things.mjs';

const BONE = '#f8eee0';
const SKIN = '#f4c0a0';

function porter(cut, pose) {
  const face = head(cut, {
    size: 0.76,
    ...pose,
    skin: SKIN,
    hair: '#c8602c',
    eye: '#4a8a4a',
    jaw: 'broad',
    cut: 'short',
    nose: 'bulb',
    beard: 'full',
    wears: (put) => {
      put('M-49 -34C-56 -92 56 -92 49 -34C20 -50 -20 -50 -49 -34Z', '#e8a83a', {shadow: 6});
      put('M-51 -32C-20 -52 20 -52 51 -32L49 -20C20 -38 -20 -38 -49 -20Z', '#a8502c', {shadow: 4});
    },
  });
  face.behind();
  face.front();
}

function redHat(own) {
  own('M-46 4C-20 -8 20 -8 46 4C20 16 -20 16 -46 4Z', '#c8304a', {shadow: 6});
  own('M-25 0C-26 -32 26 -32 25 0C12 6 -12 6 -25 0Z', '#e8506a', {shadow: 4});
  own(circle(20, -8, 8) + circle(28, -14, 6), '#fff0c8', {shadow: 3});
}

/** An arm of the skeleton. turn: of its hand. */
function bonyArm(cut, way, turn) {
  cut(ribbon(way, 16, 11, 12), BONE, {shadow: 7});
  const fingers = cut.in({at: way.at(-1), turn});
  fingers(
    many(4, (i) => ribbon(xy([0, i * 7 - 10, -17, i * 8 - 13, -30, i * 8 - 10]), 7, 6, 4)),
    BONE,
    {shadow: 4},
  );
}

function luggage(cut) {
  const pack = cut.in({at: [262, 250], turn: 0.1});
  pack(stroke(xy([-70, 200, -62, -90]), 10) + stroke(xy([96, 200, 104, -90]), 10), '#7a4a34', {shadow: 8});
  pack(rect(-62, 40, 170, 90, 10), '#a84838', {shadow: 10});
  pack(rect(-40, 40, 13, 90) + rect(70, 40, 13, 90), GOLD, {shadow: 3});
  pack(rect(52, -64, 54, 104, 6), '#8a5a34', {shadow: 8}); // a clock
  pack(circle(79, -34, 20), '#fff8e4', {shadow: 3});
  pack(stroke(xy([79, -34, 79, -47]), 3) + stroke(xy([79, -34, 88, -30]), 3) + circle(79, 16, 8), INK, flat);
}

export default cardScene({
  face: {x: 196, y: 232, radius: 104},
  isFlat: true,
  down: -44,
  light: {tint: '#ffe8b8', way: [-0.8, -0.5], strong: 0.9, wide: 3.4, shade: '#120c34'},
  sky: ['#232a62', '#7a5490', '#ffb088'],
  behind(cut) {
    cut(...shine([40, 230], 260, '#ffd8a0', 'e0'), {add: true, ...flat});
    cut(circle(46, 250, 46), '#fff2d0', {glow: 26, glowColor: '#ff9a5a', ...flat});
    cut('M-10 330C60 280 130 310 190 330C260 290 330 280 394 310V560H-10Z', '#5a3f74', {shadow: 8});
    cut(
      many(6, (i) => `M${20 + i * 62} ${326 - (i % 2) * 16}v-22c0 -16 22 -16 22 0v22Z`),
      '#8a78a8',
      {shadow: 4},
    );
  },
  hero(cut, {isBare}) {
    if (!isBare) luggage(cut);
    // the skeleton
    cut(ribbon(xy([254, 250, 270, 300, 262, 372]), 12, 12), BONE, {shadow: 7});
    cut(
      many(4, (i) => ribbon(xy([226, 292 + i * 20, 262, 282 + i * 20, 300 - i * 4, 294 + i * 20]), 7, 12, 6)),
      BONE,
      {shadow: 6},
    );
    cut('M50 640C64 400 88 316 152 310C216 316 246 400 262 640Z', '#2f7068', {shadow: 13});
    cut('M118 330C130 370 174 370 186 330L204 640H98Z', '#e8c88a', {shadow: 5});
    neck(cut, [150, 276], [150, 322], 34, SKIN);
    porter(cut, {at: [150, 236], tilt: -0.14, turned: [-7, 0], gaze: [0.7, -0.6], face: ['glad', 'up', 'laugh']});
    skull(cut, [244, 208], 1.16, {turn: -0.34, look: [-5, 3]});
    redHat(cut.in({at: [226, 156], turn: -0.38, size: 1.4}));
  },
  before(cut) {
    // it holds on to the porter
    bonyArm(cut, xy([238, 290, 204, 350, 140, 348]), 0.2);
    for (const s of [-1, 1]) {
      const own = cut.in({at: [152, 0], flip: s});
      own(ribbon(xy([52, 314, 58, 360, 48, 420, 60, 520]), 15, 15, 15), '#8a4a34', {shadow: 6});
      arm(own, xy([72, 344, 104, 430, 52, 404]), {
        wide: 25,
        sleeve: '#3a8a7c',
        cuff: '#f0dcb8',
        skin: SKIN,
        hand: 'fist',
        side: -1,
        size: 1.15,
      });
    }
    lantern(cut, [40, 430], 1.1);
  },
  later: {
    face: {x: 206, y: 196, radius: 104},
    down: 0,
    light: {tint: '#fffbe0', way: [-0.6, -0.8], strong: 1, wide: 3.6, shade: '#0c2450'},
    sky: ['#2a8ad0', '#8ad8e8', '#f8ffe0'],
    behind(cut, next) {
      burst(cut, next, [60, 80], '#fffbe0', {count: 12});
      cloud(cut, [330, 130], 0.8);
      cut('M-10 540V330C90 280 280 290 394 330V540Z', '#6ab870', {shadow: 8});
      cut('M120 540C150 440 190 400 170 330L210 326C240 400 270 440 310 540Z', '#f4dca8', {shadow: 4});
      cut('M0 0L40 -6L56 10L40 26L0 20Z', '#c88a50', {at: [318, 300], shadow: 5}); // a signpost
      cut(rect(326, 296, 9, 90), '#8a5a34', {shadow: 5});
    },
    hero(cut) {
      // the porter, who is carried
      cut('M188 430C180 320 210 262 268 258C326 264 352 320 340 410C300 440 230 440 188 430Z', '#2f7068', {shadow: 12});
      porter(cut, {
        at: [272, 186],
        size: 0.8,
        tilt: 0.2,
        turned: [-6, 4],
        gaze: [-0.9, 0.5],
        face: ['wide', 'up', 'oh'],
      });
      cut(ribbon(xy([150, 262, 156, 340, 150, 440]), 18, 16), BONE, {shadow: 7});
      cut(
        many(4, (i) => ribbon(xy([84 + i * 4, 318 + i * 24, 152, 300 + i * 24, 220 - i * 4, 318 + i * 24]), 9, 15, 9)),
        BONE,
        {shadow: 6},
      );
      cut(ribbon(xy([78, 300, 150, 282, 224, 300]), 14, 17, 14), BONE, {shadow: 7});
      skull(cut, [142, 206], 1.56, {turn: -0.08, look: [3, 2], isOpen: true});
      redHat(cut.in({at: [136, 134], turn: -0.12, size: 1.8}));
    },
    before(cut) {
      const arms = {wide: 25, sleeve: '#3a8a7c', cuff: '#f0dcb8', skin: SKIN};
      arm(cut, xy([250, 288, 206, 350, 128, 330]), {...arms, hand: 'back', side: 1});
      for (const s of [-1, 1]) {
        const own = cut.in({at: [152, 0], flip: s});
        own(ribbon(xy([104, 400, 62, 424, 104, 470]), 44, 40, 34), '#7a4a34', {shadow: 9}); // the porter's knees
      }
      bonyArm(cut, xy([82, 300, 30, 372, 72, 424]), 3.3);
      bonyArm(cut, xy([222, 300, 284, 372, 250, 424]), 0);
    },
  },
});
