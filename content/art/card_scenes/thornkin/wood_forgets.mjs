// The Wood Forgets: a soldier's hand turns into leaves. Behind him, two others have turned into leaves already.
import {blend, rect, stroke, xy} from '../../../lib/draw.mjs';
import {moved} from '../../paper.mjs';
import {beams, flat, GOLD, head, many, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {sleevedArm} from '../sleeves.mjs';
import {neck} from '../things.mjs';
import {LEAF, trunk, tufts} from './things.mjs';

const STEEL = '#a4b6d4';
const RED = '#e04a3c';

/** Leaves that the wind carries along `way`. They spread, and change from the first of `tones` to the last. */
function driftingLeaves(cut, next, count, way, tones) {
  for (let i = 0; i < count; i++) {
    const t = (i / count) ** 0.8 * (way.length - 1.001);
    const [[x, y], [toX, toY]] = [way[Math.floor(t)], way[Math.floor(t) + 1]];
    const part = t % 1;
    const aside = () => (next() - 0.5) * (26 + t * 56);
    const at = [x + (toX - x) * part + aside(), y + (toY - y) * part + aside()];
    const tone = tones[Math.min(tones.length - 1, Math.floor((i / count) * tones.length + next() * 0.8))];
    cut(LEAF, tone, {at, turn: next() * 6.3, size: 0.42 + next() * 0.36 + t * 0.1, shadow: 5});
  }
}

/** A soldier of leaves, beside his spear. */
function soldierOfLeaves(cut, next, [x, y], size, tone) {
  const within = (count, wide, top, high) =>
    many(count, () =>
      moved(LEAF, x + (next() - 0.5) * wide * size, y + (top + next() * high) * size, next() * 6.3, 0.34 * size),
    );
  cut(within(26, 44, -18, 40) + within(60, 84, 36, 120), tone, {shadow: 3});
  cut(stroke(xy([x - 54 * size, y + 150 * size, x - 54 * size, y - 50 * size]), 5 * size), '#5a4a3c', {shadow: 3});
}

function armour(cut) {
  cut(
    'M92 330C40 380 20 470 14 560H300C330 500 346 470 338 428C310 440 316 410 288 416C290 384 262 388 236 336Z',
    RED,
    {shadow: 14},
  );
  cut('M70 560C66 440 84 350 128 322H196C236 350 246 440 244 560Z', STEEL, {shadow: 11});
  cut('M160 330L166 560H156L152 330Z', blend(STEEL, '#1c2c54', 0.5), {alpha: 0.7, ...flat});
  cut('M84 420C130 446 190 446 242 420V446C190 470 130 470 82 446Z', '#8a5a3c', {shadow: 5});
  cut(rect(146, 432, 32, 30, 4), GOLD, {shadow: 4});
  cut('M54 396C44 336 76 306 126 318C132 356 104 392 54 396Z', blend(STEEL, '#ffffff', 0.2), {shadow: 10});
  cut('M110 312C136 338 190 338 216 312L226 336C190 364 132 364 100 336Z', RED, {shadow: 7});
}

export default cardScene({
  face: {x: 156, y: 226, radius: 92},
  light: {tint: '#f8ffb8', way: [0.75, -0.6], strong: 1, wide: 3.8, shade: '#0c2048'},
  sky: ['#0a3040', '#2a7c6c', '#d0ec98'],
  behind(cut, next) {
    cut(...shine([330, 130], 300, '#fbffb0', 'f0'), {add: true, ...flat});
    for (const [x, wide, tone] of [
      [250, 26, '#58a088'],
      [110, 34, '#2f7468'],
      [372, 40, '#3c8070'],
      [16, 64, '#154450'],
    ])
      trunk(cut, x, wide, tone);
    cut(beams(next, [390, -40], 700, 8, 1.7, 2.7, 0.05), '#fbffc0', {alpha: 0.28, ...flat});
    cut('M-10 540V372C90 340 280 380 394 350V540Z', '#2f7c54', {shadow: 8});
    soldierOfLeaves(cut, next, [304, 252], 0.74, '#5cae5a');
    soldierOfLeaves(cut, next, [360, 262], 0.56, '#86c468');
  },
  hero(cut, {isBare}) {
    const face = head(cut, {
      at: [156, 226],
      size: 0.84,
      tilt: 0.1,
      turned: [7, 2],
      gaze: [1, 0.3],
      face: ['wide', 'sad', 'oh'],
      skin: '#e8b08a',
      hair: '#7a3c28',
      eye: '#4a8a5a',
      jaw: 'oval',
      cut: 'short',
      nose: 'straight',
      wears: (put) => {
        put('M-52 -34C-60 -108 60 -108 52 -34C26 -52 -26 -52 -52 -34Z', STEEL, {shadow: 8});
        put('M-56 -36C-28 -56 28 -56 56 -36L55 -24C28 -42 -28 -42 -55 -24Z', GOLD, {shadow: 4});
        put('M-4 -90C-30 -118 -70 -112 -84 -78C-60 -90 -30 -84 0 -72Z', RED, {shadow: 6});
      },
    });
    face.behind();
    neck(cut, [156, 262], [156, 306], 46, '#e8b08a');
    if (!isBare) armour(cut.in({at: [0, -28]}));
    face.front();
    if (isBare) return;
    sleevedArm(cut, xy([212, 326, 258, 388, 288, 346]), {
      wide: 22,
      sleeve: STEEL,
      cuff: GOLD,
      skin: '#e8b08a',
      hand: 'open',
      size: 1.3,
    });
  },
  before(cut, next) {
    const hand = xy([326, 296, 344, 220, 320, 130, 230, 80, 60, 70]);
    driftingLeaves(cut, next, 76, hand, ['#f4c090', '#f4a050', '#f4c040', '#c8e05a', '#8ad050']);
    driftingLeaves(cut, next, 34, xy([262, 440, 320, 400, 380, 290]), [RED, '#f0703c', '#f4b040']);
    for (const [x, y, turn, size, tone] of [
      [30, 470, 0.8, 1.9, '#e8843c'],
      [356, 480, -1, 2.2, '#8acc50'],
      [250, 490, 1.6, 1.4, '#d84a3c'],
    ])
      cut(LEAF, tone, {at: [x, y], turn, size, shadow: 12});
    cut(tufts(next, 512, 30), '#0e3a40', {shadow: 4});
  },
});
