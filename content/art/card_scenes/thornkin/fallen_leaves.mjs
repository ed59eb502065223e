// Fallen Leaves: the wind lifts old leaves from their heap, and the writing on them glows. An earthworm with glasses would
// have liked to finish the page.
import {eyes, glasses, mouth} from '../../fighters/faces.mjs';
import {circle, line, many, stroke, xy} from '../../fighters/kit.mjs';
import {onto} from '../../leader_heads/faces.mjs';
import {closeUp, hills, lightBehind, wind} from '../closeups.mjs';
import {flat} from '../kit.mjs';

import {LEAF} from './things.mjs';

const PAGE =
  'M0 90C-6 74 -10 66 -12 58C-44 68 -74 44 -70 8C-84 -4 -84 -28 -66 -38C-62 -66 -34 -76 -18 -70L0 -104L18 -70C34 -76 62 -66 66 -38C84 -28 84 -4 70 8C74 44 44 68 12 58C8 66 4 76 8 92Z';
const TONES = ['#f0603c', '#ffb03c', '#d83c4c', '#ffd050'];

/** A leaf with a few lines of large writing, which glows. */
function page(cut, place, tone, ink = '#fffbd0') {
  const own = cut.in(place);
  own(PAGE, tone, {glow: 16, glowColor: '#ff9c3c'});
  own(PAGE, tone, {shadow: 10});
  const paint = onto(own, PAGE);
  paint(line([4, 96, 2, 0, 0, -100], 8, 7, 2), '#a03c1c', 0.8);
  const lines = many(4, (i) =>
    [-1, 1].map((side) => stroke(xy([side * 15, -34 + i * 23, side * [44, 56, 54, 38][i], -42 + i * 23]), 9)).join(''),
  );
  own(lines, ink, {...flat, ...(ink === '#fffbd0' && {glow: 7, glowColor: '#ffe070'})});
}

/** The leaves rise from the heap in a wide curve, and get larger. */
function whirl(cut) {
  for (const [i, [x, y, turn, size]] of [
    [300, 392, 1.9, 0.8],
    [338, 338, 0.7, 0.9],
    [50, 306, -0.9, 0.8],
    [42, 118, -0.4, 0.8],
    [128, 74, 1.2, 0.7],
    [250, 414, -1.2, 0.7],
  ].entries())
    cut(LEAF, TONES[i % 4], {at: [x, y], turn, size, shadow: 5});
  page(cut, {at: [98, 350], size: 0.62, turn: -0.7}, '#d83c4c');
  page(cut, {at: [318, 132], size: 0.56, turn: 0.6}, '#f0603c');
  page(cut, {at: [194, 216], size: 1.36, turn: 0.2}, '#ffb42c', '#7c2438');
}

function worm(cut) {
  const own = cut.in({at: [284, 446], size: 0.36});
  own(line([0, 150, 6, 70, 0, 0], 150, 150, 160), '#f0948c', {shadow: 12});
  const look = {at: [-38, -2, 44, -4], r: [36, 35]};
  mouth(own, {at: [4, 60], size: 0.56, kind: 'oh'});
  eyes(own, {...look, look: [-0.6, -0.9], anger: null, iris: '#4c8c3c'});
  glasses(own, look, '#ffd070');
}

export default closeUp(whirl, {
  face: {x: 194, y: 212, radius: 128},
  isFlat: true,
  sky: ['#3c2c7c', '#9c4080', '#e8705c'],
  behind(cut, next) {
    lightBehind(cut, next, '#ff9c5c', {at: [194, 340], far: 230, rays: 0, strong: '90'});
    cut(circle(194, 340, 104), '#ffe08c', flat);
    hills(cut, [384, '#a04470'], [436, '#6c2c5c']);
    wind(cut, '#ffe0b0', [20, 180, 130], [236, 290, 140], [60, 60, 200]);
  },
  before(cut, next) {
    worm(cut);
    for (let i = 0; i < 32; i++)
      cut(LEAF, TONES[i % 4], {
        at: [(i % 16) * 26 - 4, (i < 16 ? 496 : 524) + Math.abs((i % 16) - 8) * 2],
        turn: (next() - 0.5) * 2.4,
        size: 1.3,
        shadow: 6,
      });
  },
});
