// Moss Light: it is as light as a thought, and wants to box. Evolved, it charges on a ladybird.
import {leaning, legs, poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, INK, line, many} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {fur, shaggy} from '../materials.mjs';
import {leaf} from './things.mjs';

const MOSS = '#94c83c';
const DEEP = '#5c9c34';
const SHOES = blend(DEEP, '#106a50', 0.5);

/** Elbow and fist of both arms, and how large the front fist is. */
const ARMS = {
  stands: {rear: [-160, 60, -150, -14], front: [150, 100, 192, 36], size: 1.06},
  strikes: {rear: [-190, 60, -210, -10], front: [180, 70, 252, 30], size: 1.9},
  falls: {rear: [-170, 20, -200, -60], front: [160, 50, 196, -40], size: 1.06},
};

function light(own, how) {
  const {isEvolved, strikes} = how;
  const {rear, front, size} = poseOf(ARMS, how);
  limb(own, [-100, 50, ...rear], [36, 34, 32], DEEP);
  fist(own, {at: rear.slice(2), turn: -0.9, skin: MOSS});
  leaf(own, {at: [14, -124], turn: 0.9, size: 1.2});
  leaf(own, {at: [-4, -124], turn: -0.5, size: 1}, '#6ac83c');
  const moss = shaggy([0, -150, 50, -122, 104, -92, 140, -44, 150, 14, 134, 70, 96, 112, 50, 134, 0, 142, -50, 134, -96, 112, -134, 70, -150, 14, -140, -44, -104, -92, -50, -122], 20); // prettier-ignore
  fur(own, moss, MOSS, {from: [20, 0], step: 48});
  brush(own)(circle(20, 14, 92, 82), '#f4f8a0', 26, 0.96); // it shines from within
  cheeks(own, [-80, 40, 118, 34], 24);
  mouth(own, {at: [24, 70], size: 0.94, kind: isEvolved ? 'laughs' : strikes ? 'roars' : 'grits'}, how);
  eyes(own, {at: [-40, -8, 72, -14], r: [44, 40], look: [0.8, 0], anger: 1, brow: '#2c6a20', iris: '#b8501c'}, how);
  limb(own, [100, 80, ...front], [36, 34, 32], DEEP);
  fist(own, {at: front.slice(2), turn: strikes ? -0.1 : -0.5, skin: MOSS, size});
}

function ladybird(own, how) {
  for (const x of [-110, -20, 70]) own(line([x, 190, x + 30, 222, x + 6, 238], 26, 22, 18), INK, {shadow: 5});
  own(line([180, 110, 206, 66, 236, 60], 12, 10, 22), INK, {shadow: 5});
  own(circle(170, 164, 68, 60), '#3a2c6c', {shadow: 8});
  own('M-200 206C-200 90 -110 60 -20 60C80 60 150 100 156 206Z', '#f0343c', {shadow: 10});
  own(
    many(4, (i) => circle(-140 + i * 76, i % 2 ? 170 : 136, 24, 22)),
    INK,
    {shadow: 0},
  );
  mouth(own, {at: [186, 196], size: how.strikes ? 0.7 : 0.5, kind: how.strikes ? 'roars' : 'laughs'}, how);
  eyes(own, {at: [156, 150, 206, 146], r: [21, 19], anger: 0.6, brow: '#8a7ae0'}, how);
}

function riding(cut, how) {
  const {strikes, isHurt} = how;
  const own = strikes ? leaning(cut.in({at: [-50, 0]}), 0.32, [150, 230]) : cut;
  ladybird(isHurt ? own.in({at: [0, 350], turn: Math.PI, flip: -1}) : own, how); // it falls on its back
  const place = strikes ? {at: [30, -50], turn: 0.1} : isHurt ? {at: [-20, -20]} : {at: [-30, -60], turn: 0.08};
  light(own.in({size: 0.86, ...place}), how);
}

export default fighter((cut, how) => {
  if (how.isEvolved) return riding(cut, how);
  if (how.strikes || how.isHurt) {
    legs(cut, {tone: DEEP, shoe: SHOES, wide: 38, size: 0.9}, how);
    light(cut.in(how.strikes ? {at: [10, 20], turn: 0.2} : {at: [-10, 26]}), how);
    return;
  }
  limb(cut, [-50, 140, -76, 200], [38, 32], DEEP);
  boot(cut, {at: [-80, 232], size: 0.9, turn: 0.3, tone: SHOES});
  limb(cut, [40, 140, 56, 210], [38, 32], DEEP);
  boot(cut, {at: [54, 240], size: 0.9, tone: SHOES});
  light(cut.in({at: [-10, 26], turn: 0.06}), how);
});
