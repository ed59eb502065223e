// Three-Wish Sprite: it grants its opponent a wish, by throwing it. Evolved, it has one for each hand.
import {leaning, poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, line} from '../kit.mjs';
import {limb, palm} from '../limbs.mjs';
import {leaf} from './things.mjs';

const SKIN = '#ffd85a';
const FLAME = '#ff7a1c';
const FIRE =
  'M0 46C-34 40 -44 2 -22 -20C-18 -8 -12 -4 -6 -4C-14 -30 2 -46 16 -56C14 -32 44 -14 38 18C34 38 20 46 0 46Z';
const HEART = 'M0 42C-68 0 -38 -52 0 -22C38 -52 68 0 0 42Z';

function wish(own, place, tone, shape) {
  const put = own.in(place);
  put(circle(0, 0, 66), tone, {shadow: 9});
  put(shape, '#fff8dc', {shadow: 4});
  brush(put)(line([-46, -18, -34, -38, -14, -50], 6, 12, 6), '#ffffff', 2, 0.9);
}

function head(own, how) {
  const {isEvolved} = how;
  own('M-90 -30C-120 -90 -80 -130 -84 -180C-60 -164 -50 -150 -44 -136C-36 -180 -10 -206 20 -226C10 -190 30 -170 40 -146C52 -162 60 -172 60 -194C100 -150 120 -90 90 -30Z', FLAME, {shadow: 10}); // prettier-ignore
  own('M-70 -6C-110 -50 -140 -56 -176 -54C-156 -10 -120 26 -70 30ZM80 -6C110 -44 134 -52 166 -54C152 -10 124 26 80 30Z', SKIN, {shadow: 8}); // prettier-ignore
  own('M-94 -30C-84 -90 84 -94 98 -30C110 20 70 90 14 96C-50 92 -104 30 -94 -30Z', SKIN, {shadow: 9});
  cheeks(own, [-52, 28, 82, 24]);
  mouth(own, {at: [22, 46], size: 0.96, kind: isEvolved || how.strikes ? 'roars' : 'laughs'}, how);
  eyes(own, {at: [-28, -14, 58, -18], r: [34, 31], look: [0.8, 0], anger: 0.8, brow: '#c03c10', iris: '#2fb060'}, how);
  own('M-84 -44C-80 -90 -40 -100 -30 -112C-24 -96 -12 -88 0 -84C10 -104 30 -116 50 -124C46 -100 84 -90 90 -44C60 -74 -50 -76 -84 -44Z', '#ffb02c', {shadow: 5}); // prettier-ignore
  own(line([14, 14, 30, 20], 18, 14), blend(SKIN, '#ff6a2c', 0.5), flat);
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

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const pose = poseOf(POSES, how);
  const cut = strikes ? leaning(all.in({at: [-60, 0]}), 0.3) : all;
  cut('M-62 80C-40 150 60 140 10 178C-20 200 -70 186 -116 222C-40 250 90 252 120 186C134 140 100 110 72 76Z', FLAME, {
    shadow: 10,
  });
  cut('M-60 40C-40 10 50 10 68 40C80 90 60 130 10 136C-44 130 -74 90 -60 40Z', '#ffb02c', {shadow: 8});
  const arms = () =>
    [pose.rear, pose.front].forEach(([u, v, x, y, turn], i) => {
      limb(cut, [i ? 56 : -48, 60, u, v, x, y], [42, 36, 32], SKIN);
      const at = [x + Math.sin(turn) * 22, y - Math.cos(turn) * 22];
      palm(cut, {at, turn, size: 0.8, skin: SKIN, flip: i ? 1 : -1});
    });
  if (!strikes) arms();
  head(cut.in({at: [4, -50], turn: 0.04}), how);
  if (strikes) arms();
  const size = strikes ? 1.2 : 1;
  pose.wishes
    .slice(0, isEvolved ? 2 : 1)
    .forEach((at, i) => wish(cut, {at, size}, i ? '#f04ae0' : '#ff2c4c', i ? HEART : FIRE));
  for (const turn of [2.4, 3.9, 3.14])
    leaf(cut, {at: [4, 36], turn, size: 0.74}, turn === 3.14 ? '#6ac83c' : '#2f9a4a');
});
