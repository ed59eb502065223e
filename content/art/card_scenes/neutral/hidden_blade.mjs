// Hidden Blade: somebody offers a rose, whose stalk is a dagger.
import {blend, circle, GOLD, line, rect} from '../../fighters/kit.mjs';
import {fist, limb} from '../../fighters/limbs.mjs';
import {onto} from '../../leader_heads/faces.mjs';
import {closeUp, hills, lightBehind, personsHead} from '../closeups.mjs';
import {flat, many} from '../kit.mjs';

const SKIN = '#f0d0c0';
const SILK = '#8c2c7c';
const HAIR = '#3c2050';

const LOCKS = 'M-104 10C-124 -90 -60 -136 14 -134C96 -132 134 -80 118 14C108 -20 96 -42 70 -56C40 -34 -20 -30 -60 -46C-84 -34 -96 -16 -104 10Z'; // prettier-ignore
function hair(own) {
  own(LOCKS, HAIR, {shadow: 8});
  const paint = onto(own, LOCKS);
  paint(
    line([70, -56, 40, -100, -10, -124], 4, 9, 3) + line([-60, -46, -40, -90, 0, -120], 3, 8, 3),
    '#8c5cac',
    0.7,
    1,
  );
}

function rose(own) {
  own(line([0, 0, -6, 110], 11, 11), '#2f8a4c', {shadow: 5});
  own('M-4 60C-50 56 -64 26 -62 10C-30 10 -8 30 -4 60Z', '#3fa05c', {shadow: 6});
  const tones = ['#b81c3c', '#d02c48', '#e8485c', '#f8788c'];
  for (const [x, y, r, tone] of [[-32, 4, 38, 0], [34, 4, 38, 0], [0, 20, 42, 1], [-20, -20, 34, 1], [22, -18, 34, 2], [0, 0, 34, 2], [-4, -8, 20, 3]]) own(circle(x, y, r, r * 0.92), tones[tone], {shadow: 7}); // prettier-ignore
}

function blade(own) {
  own('M-19 0L-17 130L0 172L17 130L19 0Z', '#e8eeff', {shadow: 10});
  own('M0 0V172L17 130L19 0Z', '#94a4dc', flat);
}

function gallant(cut) {
  const own = cut.in({at: [154, 274]});
  const robe = 'M-96 60C-50 22 62 22 108 60C130 120 130 200 132 260H-124C-120 200 -120 120 -96 60Z';
  own(robe, SILK, {shadow: 11});
  for (const [x, y] of [[-70, 110], [-34, 170], [-88, 196], [40, 180]]) onto(own, robe)(many(5, (i) => circle(x + Math.cos(i * 1.257) * 12, y + Math.sin(i * 1.257) * 12, 8)), GOLD); // prettier-ignore
  own(line([-60, 52, 6, 96, 72, 52], 34, 40, 34), '#ffe8d8', {shadow: 6});
  own(circle(6, 104, 16), GOLD, {shadow: 4});
  const head = own.in({at: [-10, -62], size: 0.94, turn: 0.06});
  head('M-100 -20C-130 50 -120 100 -86 116C-40 100 70 100 104 112C130 90 130 40 112 -20Z', HAIR, {shadow: 8});
  personsHead(head, {skin: SKIN, kind: 'smirks', lids: 0.3, look: [0.9, 0], anger: 0.2, brow: HAIR, iris: '#8c4cb4'});
  hair(head);
  limb(own, [96, 100, 160, 156, 160, 60], [64, 72, 76], blend(SILK, '#ffffff', 0.1));
  own(rect(-46, -13, 92, 26, 12), GOLD, {at: [158, 34], shadow: 6});
  blade(own.in({at: [140, 4], turn: 0.14}));
  rose(own.in({at: [146, -112], turn: 0.1, size: 0.92}));
  fist(own, {at: [152, -2], turn: -1.45, skin: SKIN, size: 0.92});
}

export default closeUp(gallant, {
  face: {x: 150, y: 214, radius: 86},
  light: {shade: '#2c0c40'},
  sky: ['#2c1c5c', '#744484', '#e08c94'],
  behind(cut, next) {
    lightBehind(cut, next, '#ffc8a8');
    hills(cut, [400, '#54306c'], [440, '#3c2058']);
  },
});
