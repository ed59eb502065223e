// Ballroom Bear: on the tip of one toe, he asks his opponent for a dance. It will be a short one. Evolved, he has found
// a partner.
import {leaning, poseOf} from '../acting.mjs';
import {hindPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, INK, line} from '../kit.mjs';
import {arm, leg, limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const FUR = '#c8743c';
const PALE = '#ffe0ac';
const COAT = '#3448b8';
const RED = '#f0344c';
const SKIN = '#f8c09c';
const knightsFace = faceOf(SKIN, {hasLashes: false});

function head(own, how) {
  const {isEvolved, strikes, isHurt} = how;
  for (const x of [-84, 88]) {
    own(circle(x, -76, 38), FUR, {shadow: 8});
    own(circle(x, -72, 20), '#f0a07c', {shadow: 3});
  }
  fur(own, 'M-112 0C-114 -76 -66 -102 4 -102C74 -102 118 -76 116 0C112 62 66 88 4 88C-58 88 -108 62 -112 0Z', FUR, {from: [20, 20]}); // prettier-ignore
  own('M-108 -40C-60 -66 80 -70 114 -44C124 10 90 28 52 8C36 0 8 0 -6 10C-50 34 -110 14 -108 -40Z', RED, {shadow: 7});
  own('M-34 44C-34 12 0 2 36 2C74 2 106 12 106 42C98 78 64 80 38 76C4 80 -24 78 -34 44Z', PALE, {shadow: 7});
  if (isEvolved || strikes || isHurt) mouth(own, {at: [38, 62], size: 0.8, kind: strikes ? 'roars' : 'laughs'}, how);
  else own(line([6, 50, 36, 62, 76, 44], 5, 9, 5), '#5a2030', flat);
  eyes(
    own,
    {
      kind: 'dark',
      iris: '#9a4a24',
      at: [-38, -20, 64, -24],
      r: [32, 30],
      look: [0.7, 0],
      lids: isEvolved || strikes ? 0 : 0.4,
      skin: RED,
      anger: null,
    },
    how,
  );
  own(circle(40, 14, 29, 20), INK, {shadow: 5});
  brush(own)(circle(48, 6, 9, 5), '#ffffff', 2, 0.8);
}

/** A knight who has learnt to dance. The bear lifts him, and he kicks to the right. Turned upright, he stands. */
function partner(own, how) {
  const sleeve = '#ffd84c';
  const look = {sleeve, skin: SKIN, wide: 44, size: 0.78, open: true};
  arm(own, [-70, -16, -40, -70, -4, -112], look);
  const [rear, rearTurn] = how.isHurt ? [[130, 24, 184, 24], -1.6] : [[130, 30, 170, 70], -0.9];
  leg(own, [70, 10, ...rear], {tone: '#18a89c', shoe: RED, wide: 58, size: 0.76, turn: rearTurn});
  const [kick, turn] = how.strikes ? [[104, -30, 140, -62], -2.3] : [[140, -8, how.isHurt ? 184 : 214, -20], -1.6];
  leg(own, [70, 0, ...kick], {tone: '#20c4b4', shoe: RED, wide: 60, size: 0.84, turn});
  own('M-96 -40C-50 -64 50 -66 92 -44C112 0 106 36 82 50C20 64 -60 58 -96 36Z', '#ff5c9c', {shadow: 9});
  own(line([54, -52, 66, 0, 54, 52], 22, 24, 22), sleeve, {shadow: 5});
  const face = own.in({size: 1.3, at: [-130, -56], turn: how.isHurt ? -1.5 : how.strikes ? -0.9 : 0});
  face(circle(0, -14, 56, 52), '#8c4424', {shadow: 9});
  face(circle(5, 8, 52, 50), SKIN, {shadow: 5});
  knightsFace.mouth(face, {at: [8, 32], size: 0.5}, how);
  knightsFace.eyes(face, {at: [-14, 0, 28, -2], r: [17, 16], anger: null}, how);
  face(line([-10, -56, -40, -90, -80, -80], 18, 28, 14), RED, {shadow: 6});
  arm(own, [-84, 0, -140, 40, -196, 40], look);
}

/** The free leg with its paw, the arms without their shoulders, and the partner. */
const POSES = {
  stands: {leg: [-120, 180, -176, 150], rear: [-166, -20, -160, -130], front: [140, 76, 186, 30]},
  strikes: {leg: [-130, 130, -230, 90], rear: [40, -10, 214, -40], front: [160, 60, 244, 70]},
  falls: {leg: [80, 190, 150, 120], rear: [-170, 20, -216, -60], front: [160, 20, 200, -70]},
  evolved: {
    stands: {leg: [-120, 180, -176, 150], rear: [-166, -40, -56, -152], front: [176, -40, 124, -160], partner: {at: [20, -196], turn: -0.04, size: 0.94, flip: -1}}, // prettier-ignore
    strikes: {leg: [-130, 130, -230, 90], rear: [60, 20, 158, -90], front: [180, 30, 222, -90], partner: {at: [184, -176], turn: 0.59, size: 0.78}}, // prettier-ignore
    falls: {front: [150, 76, 216, 50], partner: {at: [166, -128], turn: 1.5, size: 0.7}},
  },
};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const pose = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-86, 0]}) : all;
  const cut = strikes ? leaning(still, 0.46, [10, 160]) : still;
  const {leg: free, partner: held} = pose;
  limb(cut, [-40, 140, ...free], [76, 60, 50], '#2a3690');
  const [x, y] = free.slice(2);
  hindPaw(
    cut,
    isHurt
      ? {at: [x + 16, y + 10], turn: -1.2, tone: FUR}
      : {at: [x - 14, y + 10], turn: 2.4, flip: -1, size: 0.9, tone: FUR},
  );
  const standing = still.in({at: [isHurt ? -66 : strikes ? 84 : 62, 0]});
  limb(standing, [10, 150, 16, 210], [76, 50], '#2a3690');
  standing('M-16 188C-10 180 40 180 48 188C50 214 40 240 22 240C2 240 -14 214 -16 188Z', FUR, {shadow: 7});
  cut('M-70 120C-120 150 -140 190 -150 226C-100 220 -60 200 -30 160Z', COAT, {shadow: 8});
  cut('M-80 10C-30 -10 60 -10 90 10C130 60 126 130 90 166C40 190 -50 190 -84 160C-124 120 -120 60 -80 10Z', COAT, {shadow: 11}); // prettier-ignore
  cut('M10 6C-10 60 -10 130 20 172C80 170 100 130 100 90C100 50 80 20 64 6Z', PALE, {shadow: 5});
  const sleeve = blend(COAT, '#ffffff', 0.1);
  limb(cut, [-76, 36, ...pose.rear], [66, 60, 52], sleeve);
  limb(cut, [84, 40, ...pose.front], [66, 60, 52], sleeve);
  if (isEvolved && strikes) partner(cut.in(held), how);
  head(cut.in({at: [0, isEvolved && !strikes ? -58 : -84], turn: strikes ? -0.24 : 0.1}), how);
  if (isEvolved && !strikes) partner(cut.in(held), how);
  for (const [x, y] of [pose.rear.slice(2), pose.front.slice(2)]) cut(circle(x, y - 6, 38, 36), FUR, {shadow: 7});
  const tie = [36, isEvolved && !strikes ? 48 : 20];
  cut('M0 0L-44 -26V26ZM0 0L44 -26V26Z', RED, {at: tie, shadow: 5});
  cut(circle(...tie, 13), '#b81c3c', {shadow: 4});
});
