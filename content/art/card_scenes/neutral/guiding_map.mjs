// Guiding Map: a traveller looks over the edge of a map, which has a large cross on it.
import {blend, circle, GOLD, line, stroke, xy} from '../../fighters/kit.mjs';
import {onto} from '../../leader_heads/faces.mjs';
import {closeUp, hills, lightBehind, personsHead} from '../closeups.mjs';
import {flat, many} from '../kit.mjs';

const SKIN = '#a86c48';
const RED = '#d8342c';
const CAP = '#3a8a86';

function cap(own) {
  own('M-100 -34C-112 -140 -20 -158 20 -154C90 -150 128 -100 112 -38C60 -62 -40 -64 -100 -34Z', CAP, {shadow: 10});
  own(line([-104, -36, -40, -58, 20, -62, 70, -58, 116, -40], 30, 34, 36, 34, 30), GOLD, {shadow: 7});
  own(circle(22, -158, 24), GOLD, {shadow: 7});
}

const PAPER = 'M-170 -62L-86 -84L0 -64L86 -84L170 -62L162 150L86 132L0 152L-86 132L-162 150Z';
function map(own) {
  own(PAPER, '#fff0cc', {shadow: 16});
  const paint = onto(own, PAPER);
  paint('M-86 -90L0 -64V160L-86 132ZM86 -90L180 -62V160L86 132Z', '#d8a868', 0.34);
  paint(line([-180, -10, -110, 6, -60, -20, -20, -90], 16, 16, 14, 12), '#6cb4d0');
  paint('M60 -30L94 -74L128 -30Z', '#8c8cb8');
  paint(
    many(7, (i) => circle(-128 + i * 26, 96 - 44 * Math.sin(i * 0.56), 9, 8)),
    RED,
  );
  paint(stroke(xy([66, 10, 114, 62]), 20) + stroke(xy([114, 10, 66, 62]), 20), RED);
}

function traveller(cut) {
  const own = cut.in({at: [192, 212], size: 0.92});
  own('M-120 330C-130 160 -80 90 0 88C80 90 130 160 120 330Z', CAP, {shadow: 10});
  own(line([-94, -20, -98, 30, -84, 66], 40, 44, 20) + line([106, -24, 108, 26, 96, 60], 36, 40, 18), '#3c2030', {shadow: 6}); // prettier-ignore
  personsHead(own, {skin: SKIN, kind: 'laughs', look: [0.2, 0.9], anger: -0.2, brow: '#3c2030'});
  cap(own);
  map(own.in({at: [0, 148], size: 0.98}));
  for (const side of [-1, 1]) {
    const hand = own.in({at: [side * 148, 200], flip: side});
    for (const y of [-34, -12, 10, 31])
      hand(line([24, y, -18, y + 2], 26, 23), blend(SKIN, '#ffffff', 0.06), {shadow: 5});
    hand(line([30, -30, 44, 20, 70, 90], 40, 50, 60), CAP, {shadow: 6});
  }
}

export default closeUp(traveller, {
  face: {x: 198, y: 204, radius: 88},
  sky: ['#dc8848', '#ffbc70', '#fff0b8'],
  behind(cut, next) {
    lightBehind(cut, next, '#fffbd8');
    cut('M-10 400L60 226L120 300L180 214L250 300L320 220L394 320V560H-10Z', '#e0a070', flat);
    hills(cut, [350, '#c08050'], [410, '#94584c']);
  },
});
