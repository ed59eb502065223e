// Three-Wish Sprite: it grants its opponent a wish, by throwing it. Evolved, it has one for each hand.
import {onto} from '../../leader_heads/faces.mjs';
import {leaning, poseOf} from '../acting.mjs';
import {blend, circle, fighter, flat, line, ring} from '../kit.mjs';
import {limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {leaf} from './things.mjs';

const SKIN = '#f4cc9c';
const person = faceOf(SKIN, {hasLashes: false});
const SLEEVE = '#eca02c';
const FLAME = '#e8702c';
const FIRE =
  'M0 46C-34 40 -44 2 -22 -20C-18 -8 -12 -4 -6 -4C-14 -30 2 -46 16 -56C14 -32 44 -14 38 18C34 38 20 46 0 46Z';
const HEART = 'M0 42C-68 0 -38 -52 0 -22C38 -52 68 0 0 42Z';

/** A bubble with what somebody wishes for */
function wish(own, place, tone, shape) {
  const put = own.in(place);
  const glass = circle(0, 0, 66);
  put(glass, blend(tone, '#ffffff', 0.3), {shadow: 9});
  const paint = onto(put, glass);
  paint(ring(0, 0, 74, 52), blend(tone, '#3c0c50', 0.3), 0.9, 8);
  put(shape, '#fff4dc', {size: 0.8, shadow: 5});
  paint(line([-48, -16, -38, -36, -18, -50], 4, 12, 4), '#ffffff', 0.9, 1);
  paint(line([20, 54, 40, 42, 52, 22], 2, 7, 2), '#ffffff', 0.6, 1);
}

const HAIR = 'M-90 -30C-120 -90 -80 -130 -84 -180C-60 -164 -50 -150 -44 -136C-36 -180 -10 -206 20 -226C10 -190 30 -170 40 -146C52 -162 60 -172 60 -194C100 -150 120 -90 90 -30Z'; // prettier-ignore
function head(own, how) {
  const {isEvolved} = how;
  own(HAIR, FLAME, {shadow: 10});
  const paint = onto(own, HAIR);
  paint(line([-60, -40, -74, -90, -76, -150], 40, 24, 3) + line([10, -50, -14, -130, 10, -204], 60, 44, 4) + line([66, -50, 74, -110, 64, -170], 40, 26, 3), '#f8ac34', 1, 3); // prettier-ignore
  paint(line([-58, -40, -70, -84, -74, -120], 18, 12, 2) + line([10, -50, -4, -120, 8, -170], 28, 20, 2) + line([66, -50, 72, -100, 68, -136], 18, 12, 2), '#ffe884', 1, 3); // prettier-ignore
  for (const flip of [-1, 1]) {
    const ear = own.in({at: [4, 0], flip});
    ear('M76 -6C106 -44 130 -54 166 -56C152 -10 120 26 76 30Z', SKIN, {shadow: 8});
    ear('M88 2C108 -20 126 -32 146 -38C134 -12 112 12 88 18Z', blend(SKIN, '#c8503c', 0.4), flat);
  }
  own('M-94 -30C-84 -90 84 -94 98 -30C110 20 70 90 14 96C-50 92 -104 30 -94 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-52, 30, 82, 26]);
  person.mouth(own, {at: [22, 54], size: 0.94, kind: isEvolved || how.strikes ? 'roars' : 'laughs'}, how);
  person.eyes(own, {at: [-30, -12, 58, -16], r: [36, 33], anger: 0.8, brow: '#a8481c', iris: '#2fa060'}, how);
  person.nose(own, [24, 20], [13, 11]);
  const fringe = 'M-86 -40C-84 -90 -44 -102 -34 -118C-28 -100 -12 -90 0 -86C10 -106 30 -120 50 -128C46 -104 84 -90 92 -40C78 -62 66 -68 50 -70C36 -74 22 -60 10 -62C-8 -74 -24 -64 -40 -68C-60 -66 -74 -56 -86 -40Z'; // prettier-ignore
  own(fringe, '#f4983c', {shadow: 5});
  onto(own, fringe)(line([-60, -60, -44, -86, -34, -110], 12, 9, 2) + line([30, -64, 36, -90, 46, -118], 14, 10, 2), '#ffd870', 0.9, 1); // prettier-ignore
}

const RAISED = {rear: [-120, 50, -150, -10, -0.2], wishes: [[-168, -100]]};
/** The arms without their shoulders, how far their hands are turned, and where the wishes are. */
const POSES = {
  stands: {...RAISED, front: [104, 90, 146, 60, 1.1]},
  strikes: {rear: [-130, 80, -190, 60, -1], front: [130, 60, 196, 40, 1.4], wishes: [[270, 34]]},
  falls: {rear: [-130, 40, -180, -30, -0.7], front: [130, 40, 176, -30, 0.6], wishes: [[-236, -90], [230, -100]]},
  evolved: {
    stands: {...RAISED, front: [130, 50, 160, -10, 0.2], wishes: [[-168, -100], [180, -100]]},
    strikes: {rear: [20, 110, 140, 120, 1.6], front: [130, 10, 180, -20, 1.2], wishes: [[226, 124], [264, -34]]},
  },
}; // prettier-ignore

export const draw = (all, how) => {
  const {isEvolved, strikes} = how;
  const pose = poseOf(POSES, how);
  const cut = strikes ? leaning(all.in({at: [-60, 0]}), 0.3) : all;
  const tail = 'M-62 80C-40 150 60 140 10 178C-20 200 -70 186 -116 222C-40 250 90 252 120 186C134 140 100 110 72 76Z';
  cut(tail, FLAME, {shadow: 10});
  const paint = onto(cut, tail);
  paint(line([20, 90, 76, 150, 60, 206, -10, 226, -90, 222], 50, 40, 34, 18, 3), '#f8ac34', 0.9, 6);
  paint(line([40, 110, 84, 160, 56, 206, 0, 220], 10, 12, 9, 2), '#ffe884', 0.8, 3);
  cut('M-60 40C-40 10 50 10 68 40C80 90 60 130 10 136C-44 130 -74 90 -60 40Z', SLEEVE, {shadow: 8});
  const arms = () =>
    [pose.rear, pose.front].forEach(([u, v, x, y, turn], i) => {
      limb(cut, [i ? 56 : -48, 60, u, v, x, y], [46, 40, 36], SLEEVE);
      const at = [x + Math.sin(turn) * 22, y - Math.cos(turn) * 22];
      palm(cut, {at, turn, size: 0.8, skin: SKIN, flip: i ? 1 : -1});
    });
  if (!strikes) arms();
  head(cut.in({at: [4, -50], turn: 0.04}), how);
  if (strikes) arms();
  const size = strikes ? 1.2 : 1;
  pose.wishes
    .slice(0, isEvolved ? 2 : 1)
    .forEach((at, i) => wish(cut, {at, size}, i ? '#e050c0' : '#e84444', i ? HEART : FIRE));
  for (const turn of [2.4, 3.9, 3.14])
    leaf(cut, {at: [4, 36], turn, size: 0.74}, turn === 3.14 ? '#6ac83c' : '#2f9a4a');
};
export default fighter(draw);
