// Crossroads: a traveller weighs a map against a dagger.
import {blend, circle, GOLD, line, rect, stroke, xy} from '../../fighters/kit.mjs';
import {fist, limb} from '../../fighters/limbs.mjs';
import {onto} from '../../leader_heads/faces.mjs';
import {closeUp, hills, lightBehind, personsHead} from '../closeups.mjs';
import {flat} from '../kit.mjs';

const SKIN = '#e8b080';
const COAT = '#d0443c';
const STRAW = '#f4c868';

function strawHat(own) {
  own('M-78 -62C-84 -160 96 -166 96 -66C50 -46 -36 -44 -78 -62Z', STRAW, {shadow: 9});
  own(line([-80, -70, 10, -52, 98, -74], 24, 28, 24), '#3a6a9a', {shadow: 5});
  const brim = 'M-158 -40C-110 -84 130 -90 172 -48C130 -22 60 -30 10 -28C-50 -26 -110 -16 -158 -40Z';
  own(brim, STRAW, {shadow: 11});
  onto(own, brim)(line([-150, -40, -60, -54, 80, -58, 164, -48], 3, 7, 7, 3), '#b87c34', 0.5, 1);
}

/** The middle of a rolled-out map, 110 wide. */
function map(own) {
  const paper = 'M-58 -42L-20 -52L20 -42L58 -52V42L20 52L-20 42L-58 52Z';
  own(paper, '#fff0cc', {shadow: 10});
  const paint = onto(own, paper);
  paint('M-20 -60L20 -50V60L-20 50Z', '#d8a868', 0.4);
  paint(line([-44, 30, -16, 8, 4, 22, 28, -8], 9, 9, 9, 9), '#4c8cc0');
  paint(stroke(xy([22, -32, 46, -10]), 10) + stroke(xy([46, -32, 22, -10]), 10), '#d8342c');
}

function dagger(own) {
  own('M-18 0L-15 -100L0 -132L15 -100L18 0Z', '#e4ecff', {shadow: 9});
  own('M0 0V-132L15 -100L18 0Z', '#94a4dc', flat);
  own(rect(-38, -6, 76, 18, 8), GOLD, {shadow: 6});
  own(line([0, 14, 0, 56], 20, 20), '#8c2c44', {shadow: 5});
}

function traveller(cut) {
  const own = cut.in({at: [192, 274]});
  own('M-96 60C-50 22 62 22 108 60C130 120 130 200 132 260H-124C-120 200 -120 120 -96 60Z', COAT, {shadow: 11});
  own(line([-60, 52, 6, 92, 72, 52], 30, 36, 30), '#3a6a9a', {shadow: 6});
  const head = own.in({at: [-4, -56], size: 0.86});
  own(circle(-78, -52, 26, 40) + circle(80, -56, 26, 40), '#8c4a2c', {shadow: 6});
  personsHead(head, {skin: SKIN, kind: 'smirks', look: [0.9, -0.1], anger: -0.3, brow: '#8c4a2c', iris: '#3c8c8c'});
  strawHat(head);
  map(own.in({at: [-122, 6], turn: -0.12, size: 1.2}));
  dagger(own.in({at: [134, 40], turn: 0.12, size: 1.24}));
  for (const side of [-1, 1]) {
    limb(own, [side * 96 + 6, 92, side * 146, 140, side * 132, 94], [58, 54, 48], blend(COAT, '#ffffff', 0.1));
    fist(own, {at: [side * 132, 74], turn: -1.57, flip: side, skin: SKIN, size: 0.86});
  }
}

/** Two roads that part behind the traveller. */
const roads = (cut, tone) => cut(line([192, 600, 190, 430, 70, 340, -30, 310], 190, 130, 56, 30) + line([192, 600, 194, 430, 314, 340, 414, 310], 190, 130, 56, 30), tone, flat); // prettier-ignore

export default closeUp(traveller, {
  face: {x: 188, y: 214, radius: 82},
  light: {shade: '#2c1050'},
  sky: ['#44a0b4', '#8cd0c0', '#f0f4c4'],
  behind(cut, next) {
    lightBehind(cut, next, '#fffce0');
    hills(cut, [316, '#7cc09c'], [350, '#4c9c8c']);
    roads(cut, '#f0e0a8');
  },
});
