// Practiced Steps: under the moon, an owl dances with a Moss Light.
import {eyes} from '../../fighters/faces.mjs';
import {blend, brush, circle, line} from '../../fighters/kit.mjs';
import {limb} from '../../fighters/limbs.mjs';
import {fur, shaggy} from '../../fighters/materials.mjs';
import {crownOfLeaves, mossLight} from '../../fighters/thornkin/things.mjs';
import {disc} from '../backdrops.mjs';
import {bushes, closeUp, hills, lightBehind, woods} from '../closeups.mjs';
import {flat, shine} from '../kit.mjs';

const BROWN = '#b86c3c';
const DARK = blend(BROWN, '#3c1030', 0.4);
const CREAM = '#ffe8c0';
const BEAK = '#ffac2c';

/** A wing that is stretched out to the right. Its feathers are like fingers. */
function wing(own) {
  for (const [x, y] of [[120, 74], [156, 42], [172, 2], [160, -38]]) own(line([30, 20, x * 0.8, y * 0.8, x, y], 46, 46, 24), DARK, {shadow: 6}); // prettier-ignore
  own('M-40 -20C0 -60 80 -62 122 -32C132 -2 114 40 76 50C20 58 -20 50 -40 20Z', BROWN, {shadow: 7});
}

function owlsHead(own) {
  const skull = shaggy([0, -92, 48, -96, 104, -128, 106, -70, 122, -14, 112, 40, 70, 84, 4, 96, -62, 84, -106, 40, -116, -14, -100, -70, -98, -128, -44, -96], 12); // prettier-ignore
  fur(own, skull, BROWN, {from: [4, 20]});
  own(circle(-46, -2, 62, 64) + circle(56, -4, 60, 62), CREAM, {shadow: 6});
  eyes(own, {at: [-40, -4, 56, -6], r: [44, 42], look: [0.9, 0.1], anger: 0, brow: DARK, iris: '#f0a01c'});
  own('M-12 28C-4 14 24 14 32 28C30 50 18 66 10 72C2 66 -10 50 -12 28Z', BEAK, {shadow: 6});
  brush(own)(circle(-84, 52, 20, 14) + circle(94, 48, 20, 14), '#f0503c', 9, 0.5);
  crownOfLeaves(own, {at: [4, -84], wide: 78, size: 0.66});
}

function owl(cut) {
  const own = cut.in({turn: -0.05});
  limb(own, [-20, 160, -26, 230], [30, 26], BEAK);
  limb(own, [40, 150, 96, 176, 112, 140], [32, 28, 24], BEAK);
  wing(own.in({at: [-70, 60], flip: -1, turn: 0.5, size: 0.9}));
  wing(own.in({at: [76, 70], turn: -0.4, size: 0.9}));
  fur(own, 'M-84 10C-116 90 -80 186 4 190C88 186 120 90 92 10Z', BROWN, {step: 50});
  fur(own, shaggy([4, 20, 52, 40, 66, 90, 48, 146, 4, 166, -40, 146, -60, 90, -46, 40], 10), CREAM, {step: 44, shadow: 6}); // prettier-ignore
  owlsHead(own.in({at: [0, -60], turn: 0.1}));
}

export default closeUp(owl, {
  place: {at: [176, 270], size: 0.94},
  face: {x: 178, y: 204, radius: 92},
  light: {tint: '#f4ffd0', shade: '#1c1448'},
  sky: ['#143c74', '#2c749c', '#84c8b8'],
  behind(cut, next) {
    lightBehind(cut, next, '#d8f8d0', {rays: 0});
    disc(cut, [214, 176], 128, '#fff8d8', '#a0e8c8');
    woods(cut, ['#2c749c', '#143c70']);
    hills(cut, [404, '#20608c']);
  },
  before(cut) {
    cut(...shine([326, 282], 90, '#d8ff80', 'e0'), {add: true, ...flat});
    mossLight(cut, {at: [326, 282], turn: 0.14, size: 0.98}, {kind: 'laughs', anger: null});
    bushes(cut, '#10305c', 514);
  },
});
