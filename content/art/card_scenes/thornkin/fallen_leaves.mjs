// Fallen Leaves: an earthworm with glasses and a nightcap reads a dry leaf like a book.
import {eyes, glasses, mouth} from '../../fighters/faces.mjs';
import {blend, brush, circle, line, many, stroke, xy} from '../../fighters/kit.mjs';
import {onto} from '../../leader_heads/faces.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';
import {LEAF} from './things.mjs';

const WORM = '#f0948c';
const CAP = '#3c6cc0';
const PAGE =
  'M0 90C-6 74 -10 66 -12 58C-44 68 -74 44 -70 8C-84 -4 -84 -28 -66 -38C-62 -66 -34 -76 -18 -70L0 -104L18 -70C34 -76 62 -66 66 -38C84 -28 84 -4 70 8C74 44 44 68 12 58C8 66 4 76 8 92Z';

/** A leaf with a few lines of large writing. */
function page(cut, place) {
  const own = cut.in(place);
  own(PAGE, '#ffc03c', {shadow: 12});
  const paint = onto(own, PAGE);
  paint(line([0, 90, 2, 0, 0, -100], 7, 6, 2), '#a8501c', 0.8);
  for (const side of [-1, 1])
    paint(
      many(4, (i) => stroke(xy([side * 14, -34 + i * 22, side * [44, 54, 54, 40][i], -40 + i * 22]), 8)),
      '#8a3c28',
      0.85,
    );
}

function nightcap(own) {
  const shape = 'M-92 -34C-96 -110 -30 -140 40 -130C110 -122 150 -70 148 -14C126 -40 104 -50 88 -40C30 -70 -40 -66 -92 -34Z'; // prettier-ignore
  own(shape, CAP, {shadow: 10});
  onto(own, shape)(line([70, -120, 96, -80, 100, -30], 4, 12, 4), blend(CAP, '#1c0c50', 0.5), 0.6, 3);
  own(line([-98, -30, -50, -58, 0, -66, 50, -60, 96, -36], 30, 34, 36, 34, 30), '#fff4e0', {shadow: 7});
  own(circle(148, 0, 27), '#fff4e0', {shadow: 7});
}

function worm(cut) {
  const body = line([216, 540, 208, 420, 200, 260], 150, 144, 136);
  cut(body, WORM, {shadow: 12});
  for (const y of [402, 450]) onto(cut, body)(line([130, y, 208, y + 16, 290, y], 5, 13, 5), '#b8485c', 0.55, 2);
  cut(line([132, 318, 200, 346, 268, 318], 40, 46, 40), CAP, {shadow: 8}); // a scarf
  cut(line([248, 326, 268, 372, 262, 410], 36, 40, 44), CAP, {shadow: 7});
  cut(line([242, 394, 284, 398], 9, 9), '#fff4e0', {shadow: 0});
  const own = cut.in({at: [196, 208], turn: -0.06});
  own('M-96 -10C-100 -80 -54 -108 4 -108C64 -108 104 -74 100 -6C100 56 56 92 4 92C-52 92 -94 54 -96 -10Z', WORM, {shadow: 10}); // prettier-ignore
  brush(own)(circle(-66, 46, 24, 17) + circle(72, 42, 24, 17), '#f04c5c', 10, 0.5);
  const look = {at: [-38, -2, 44, -4], r: [36, 35]};
  mouth(own, {at: [4, 60], size: 0.56, kind: 'laughs'});
  eyes(own, {...look, look: [-0.8, 0.9], anger: null, iris: '#4c8c3c'});
  glasses(own, look, '#ffd070');
  nightcap(own);
}

export default closeUp(worm, {
  face: {x: 196, y: 262, radius: 132},
  sky: ['#c8542c', '#f0943c', '#ffd880'],
  behind(cut, next) {
    lightBehind(cut, next, '#fff0b0');
    hills(cut, [370, '#c8642c'], [430, '#94402c']);
  },
  before(cut, next) {
    for (let i = 0; i < 16; i++)
      cut(LEAF, ['#e0583c', '#f0943c', '#c83c3c', '#f0b83c'][i % 4], {
        at: [i * 26 - 4, 512 + (i % 3) * 12],
        turn: (next() - 0.5) * 2,
        size: 1.8,
        shadow: 7,
      });
    page(cut, {at: [190, 410], size: 1.5, turn: -0.08});
  },
});
