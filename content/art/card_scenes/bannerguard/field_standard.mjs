// Field Standard: a red flag stands on a round dial of stone, like the pointer of a sundial. Where its shadow has
// passed, recruits have got up.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {CROWN} from './crown.mjs';
import {RED, recruit, WINE} from './things.mjs';

const FOOT = [178, 326];

function dial(cut) {
  cut(circle(192, 372, 206, 100), '#7a5a78', {shadow: 14});
  cut(circle(192, 356, 206, 100), '#e8c8a0', {shadow: 6});
  cut(circle(192, 354, 184, 86), '#f8e4c0', {shadow: 4});
  cut(circle(192, 352, 92, 42), '#e0b888', {shadow: 4});
  for (let i = 0; i < 24; i++) {
    const a = (i / 24) * Math.PI * 2;
    const at = (far) => [192 + Math.cos(a) * far, 354 + Math.sin(a) * far * 0.47];
    cut(stroke([at(i % 2 ? 172 : 160), at(180)], i % 2 ? 2.4 : 5), '#a86848', flat);
  }
  cut(`M${FOOT[0] - 8} ${FOOT[1]}L300 414L344 404L${FOOT[0] + 8} ${FOOT[1] - 4}Z`, '#5a2c5c', {alpha: 0.75, ...flat});
  cut('M232 362L268 350C300 372 330 360 368 384L340 426C306 410 290 416 262 398Z', '#5a2c5c', {alpha: 0.75, ...flat});
}

/** A stone with as many dots as turns have passed. */
function stone(cut, [x, y], count) {
  cut(`M${x - 40} ${y}V${y + 24}C${x - 30} ${y + 42} ${x + 30} ${y + 42} ${x + 40} ${y + 24}V${y}Z`, '#8a6a94', {
    shadow: 8,
  });
  cut(circle(x, y, 40, 15), '#c8a8c0', {shadow: 4});
  cut(
    many(count, (i) => circle(x + (i - (count - 1) / 2) * 15, y + 25, 5)),
    GOLD,
    {shadow: 2},
  );
}

function standard(cut) {
  const [x, y] = FOOT;
  cut(
    stroke(
      [
        [x, y],
        [x - 10, 84],
      ],
      13,
    ),
    '#8a5034',
    {shadow: 10},
  );
  cut(circle(x - 10, 78, 15), GOLD, {shadow: 7});
  cut(`M${x - 22} ${y + 8}C${x - 14} ${y - 30} ${x + 14} ${y - 30} ${x + 22} ${y + 8}Z`, GOLD, {shadow: 7});
  cut(
    'M172 92C214 62 250 122 300 98C334 82 356 96 384 84L372 232C340 246 322 228 290 244C246 264 214 206 180 234Z',
    RED,
    {shadow: 16},
  );
  cut('M214 86C236 92 246 106 266 106C258 150 260 200 270 246C250 244 232 220 214 220C206 170 206 124 214 86Z', WINE, {
    alpha: 0.45,
    ...flat,
  });
  cut(ribbon(xy([180, 222, 214, 206, 246, 240, 290, 232, 322, 218, 372, 222]), 9, 9, 9, 9), GOLD, {shadow: 3});
  cut(CROWN, GOLD, {at: [286, 162], turn: -0.1, size: 0.84, shadow: 7});
}

export default cardScene({
  face: {x: 262, y: 160, radius: 100},
  isFlat: true,
  light: {tint: '#fff4b0', way: [-0.85, -0.5], strong: 1, wide: 4, shade: '#3c0c48'},
  sky: ['#3a68c8', '#f09a80', '#ffe49c'],
  behind(cut, next) {
    cut(circle(64, 150, 58), '#fffbd8', {glow: 50, glowColor: '#ffa04a', ...flat});
    cut(beams(next, [64, 150], 520, 14, 0, 6.28, 0.06), '#fff8c8', {alpha: 0.3, ...flat});
    cut('M-10 540V296C80 262 220 290 394 256V540Z', '#6a9a6c', {shadow: 7});
    const tents = many(4, (i) => `M${6 + i * 34} 292l20 -34l20 34Z`);
    cut(tents, '#fff0d8', {shadow: 5});
    dial(cut);
  },
  hero: standard,
  before(cut) {
    stone(cut, [58, 404], 1);
    recruit(cut, [58, 322], 0.72, {look: [0.8, -0.3]});
    stone(cut, [176, 440], 2);
    recruit(cut, [176, 350], 0.8, {skin: '#dfa872', look: [0.8, -0.2]});
    // the third one is only just getting up
    const [x, y] = [314, 420];
    stone(cut, [x, y], 3);
    recruit(cut, [x, y - 52], 0.8, {mood: 'oh', skin: '#f4c8a0', spear: false, look: [-0.7, -0.9], turn: 0.1});
    cut(`M${x - 42} ${y}C${x - 30} ${y + 18} ${x + 30} ${y + 18} ${x + 42} ${y}V${y + 16}H${x - 42}Z`, '#c8a8c0', {
      shadow: 5,
    });
    cut(rect(x - 42, y + 12, 84, 26, 8), '#8a6a94', {shadow: 3});
    cut(circle(x - 15, y + 25, 5) + circle(x, y + 25, 5) + circle(x + 15, y + 25, 5), GOLD, {shadow: 2});
  },
});
