// Patchwork Colossus: a giant of patched cloth has four arms: a baker's, a smith's, a tailor's and a guard's. Evolved,
// it holds an umbrella over a town in the rain.
import {rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {canopy} from '../backdrops.mjs';
import {beams, flat, GOLD, hand, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {house} from '../things.mjs';
import {BRICK, colossusHead, SACK, TEAL} from './things.mjs';

// shoulder, elbow, hand; sleeve, glove
const ARMS = [
  [xy([112, 290, 38, 262, 50, 150]), '#fffaf0', '#e8b83c', 'baker'],
  [xy([272, 290, 346, 262, 334, 150]), '#3a5cb0', '#d8583c', 'smith'],
  [xy([106, 360, 28, 400, 70, 330]), '#8a5ad0', '#52b07c', 'tailor'],
  [xy([278, 360, 356, 400, 316, 350]), '#5a74b8', '#d8c8f0', 'guard'],
];

function tool(own, trade) {
  if (trade === 'baker') own(stroke(xy([0, 40, 0, -40]), 8) + rect(-11, -84, 22, 56, 11), '#e8b878', {shadow: 7});
  if (trade === 'smith') {
    own(stroke(xy([0, 40, 0, -50]), 9), '#8a5a3c', {shadow: 6});
    own(rect(-34, -80, 68, 34, 6), '#b8c4e4', {shadow: 8});
  }
  if (trade === 'tailor') {
    own('M-5 30L-2 -66L2 -66L5 30Z', '#f0f4ff', {shadow: 5});
    own(ribbon(xy([0, -60, 30, -40, 22, 10, 44, 40]), 3, 3, 3), BRICK, flat);
  }
}

function guardsShield(cut, place) {
  const shield = cut.in(place);
  shield('M-52 -64C-18 -50 18 -50 52 -64C62 10 42 62 0 84C-42 62 -62 10 -52 -64Z', GOLD, {shadow: 13});
  shield('M-42 -50C-16 -40 16 -40 42 -50C50 8 34 50 0 70C-34 50 -50 8 -42 -50Z', '#fffaf0', {shadow: 3});
  shield('M0 -42V70C-34 50 -50 8 -42 -50C-28 -44 -14 -42 0 -42Z', BRICK, flat);
  shield(star(0, 6, 22, 9, 5), GOLD, {shadow: 4});
}

function body(cut) {
  cut('M84 560C80 420 90 320 116 282C150 258 234 258 268 282C294 320 304 420 300 560Z', SACK, {shadow: 14});
  cut('M192 262C226 262 256 270 268 282C294 320 304 420 300 560H192Z', TEAL, {shadow: 5});
  cut(
    many(8, (i) => stroke(xy([180, 290 + i * 30, 204, 288 + i * 30]), 6)),
    '#5a2c24',
    flat,
  );
  cut('M104 380L160 372L164 430L100 438Z', BRICK, {shadow: 5});
  cut('M0 18C-28 -4 -16 -28 0 -12C16 -28 28 -4 0 18Z', '#e8304a', {at: [236, 350], size: 1.2, shadow: 6}); // a heart
}

/** It is sewn from patches. */
function umbrella(cut) {
  cut(stroke(xy([330, 60, 330, 330]), 10), '#8a5a3c', {shadow: 7});
  canopy(cut, {top: 10, hem: 146, from: -16, to: 404, tones: [BRICK, GOLD, TEAL, '#8a5ad0', '#f0e0c0', BRICK]});
  const seams = many(5, (i) =>
    many(4, (k) => stroke(xy([46 + i * 70, 134 - k * 18, 62 + i * 70 + (2 - i) * 2, 132 - k * 18]), 3.4)),
  );
  cut(seams, '#5a2c24', flat);
}

export default cardScene({
  face: {x: 192, y: 176, radius: 88},
  light: {tint: '#ffe8b0', way: [-0.6, -0.8], strong: 0.95, wide: 3.6, shade: '#2a1450'},
  sky: ['#4a3a9c', '#c8608c', '#ffc08a'],
  behind(cut, next) {
    cut(...shine([192, 180], 290, '#ffe0a0', 'd0'), {add: true, ...flat});
    cut(beams(next, [192, 190], 640, 14, 0, 6.283, 0.05), '#fff4d0', {alpha: 0.35, ...flat});
    cut('M-10 400C100 370 280 370 394 400V560H-10Z', '#6a4a8c', {shadow: 8});
    for (const [x, size] of xy([34, 1.1, 350, 1.2, 78, 0.8, 312, 0.8])) house(cut, [x, 402], size, '#4a3070');
  },
  hero(cut, {isBare}) {
    if (!isBare) body(cut);
    colossusHead(cut, {at: [192, 176], size: 0.9, mood: 'stern', gaze: [4, 2]});
  },
  before(cut) {
    for (const [way, sleeve, skin, trade] of ARMS) {
      const at = way[2];
      const s = at[0] < 192 ? -1 : 1;
      tool(cut.in({at, turn: s * 0.08}), trade);
      cut(ribbon(way, 52, 42, 36), sleeve, {shadow: 11});
      cut(
        many(3, (i) =>
          stroke(
            [
              [way[0][0] + s * (4 + i * 15), way[0][1] - 24],
              [way[0][0] + s * (2 + i * 15), way[0][1] - 8],
            ],
            4,
          ),
        ),
        '#5a2c24',
        flat,
      );
      hand(cut, 'curl', {skin, at: [at[0], at[1] - 12], turn: 3.1, size: 1.3, flip: -s});
    }
    guardsShield(cut, {at: [306, 398], turn: 0.06});
  },
  later: {
    face: {x: 186, y: 226, radius: 88},
    isFlat: true,
    light: {tint: '#ffd890', way: [0, 0.98], strong: 1, wide: 3.8, shade: '#081848'},
    sky: ['#0c1c4c', '#1f4a80', '#3a7a9c'],
    behind(cut, next) {
      cut('M60 -10L96 60L76 66L120 150L70 84L92 78L44 -10Z', '#e8f8ff', {
        at: [-50, 130],
        size: 1.2,
        glow: 30,
        glowColor: '#8ac8ff',
        ...flat,
      });
      const rain = many(70, () => {
        const [x, y] = [next() * 400, next() * 440];
        return stroke(xy([x, y, x - 9, y + 30]), 2.4);
      });
      cut(rain, '#a8d8f8', {alpha: 0.55, ...flat});
      cut(...shine([192, 400], 260, '#ffb85a', 'f0'), {add: true, ...flat});
    },
    hero(cut) {
      body(cut.in({at: [-6, 52]}));
      colossusHead(cut, {at: [186, 226], size: 0.9, turn: -0.07, gaze: [2, 9]});
    },
    before(cut) {
      umbrella(cut);
      cut(ribbon(xy([272, 340, 352, 372, 334, 300]), 50, 42, 36), '#3a5cb0', {shadow: 11});
      hand(cut, 'fist', {skin: '#d8583c', at: [330, 282], size: 1.5, flip: 1});
      for (let i = 0; i < 5; i++) house(cut, [104 + i * 44, 440 - (i % 2) * 8], i % 2 ? 1.6 : 1.3, '#6a4a8c');
      cut(ribbon(xy([100, 340, 6, 400, 92, 444]), 52, 46, 38), '#fffaf0', {shadow: 12});
      hand(cut, 'back', {skin: '#e8b83c', at: [114, 446], turn: -1.5, size: 1.4, flip: -1});
      cut(ribbon(xy([290, 380, 376, 420, 300, 450]), 52, 46, 38), '#5a74b8', {shadow: 12});
      hand(cut, 'back', {skin: '#d8c8f0', at: [278, 450], turn: 1.5, size: 1.4});
    },
  },
});
