// Ballroom Bear: on the tip of one toe, he asks his opponent for a dance. It will be a short one. Evolved, he has found
// a partner.
import {leaning, poseOf} from '../acting.mjs';
import {hindPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, INK, line, of} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const FUR = '#c8743c';
const PALE = '#ffe0ac';
const COAT = '#3448b8';
const RED = '#f0344c';
const SKIN = '#f8c09c';
const knightsFace = faceOf(SKIN, {hasLashes: false});

function head(own, how) {
  const {isEvolved, strikes, isHurt} = how;
  of(own, 'paper');
  for (const x of [-84, 88]) {
    own(circle(x, -76, 38), FUR, {shadow: 8});
    own(circle(x, -72, 20), '#f0a07c', {shadow: 3});
  }
  own('M-112 0C-114 -76 -66 -102 4 -102C74 -102 118 -76 116 0C112 62 66 88 4 88C-58 88 -108 62 -112 0Z', FUR, {shadow: 11}); // prettier-ignore
  own('M-108 -40C-60 -66 80 -70 114 -44C124 10 90 28 52 8C36 0 8 0 -6 10C-50 34 -110 14 -108 -40Z', RED, {shadow: 7});
  own('M-34 44C-34 12 0 2 36 2C74 2 106 12 106 42C98 78 64 80 38 76C4 80 -24 78 -34 44Z', PALE, {shadow: 7});
  if (isEvolved || strikes || isHurt) mouth(own, {at: [38, 62], size: 0.8, kind: strikes ? 'roars' : 'laughs'}, how);
  else own(line([6, 50, 36, 62, 76, 44], 5, 9, 5), '#5a2030', flat);
  eyes(
    own,
    {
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

/** A knight who has learnt to dance. He lies on the bear's hands. */
function partner(own, how) {
  const steel = '#b8c8ec';
  limb(own, [60, 0, 140, 20, 190, -6], [60, 44, 40], steel, 'paper');
  of(own, 'paper');
  own(line([-90, 10, -120, 60], 36, 34) + line([184, 4, 206, -36], 40, 34), '#8a9cd0', {shadow: 6});
  own('M-100 -40C-40 -56 60 -50 90 -30C100 0 96 30 80 40C20 52 -60 50 -100 36Z', steel, {shadow: 9});
  own(circle(-140, -10, 66, 62), '#d8e4ff', {shadow: 9});
  own(circle(-130, 4, 44, 40), SKIN, flat);
  knightsFace.mouth(own, {at: [-126, 24], size: 0.4}, how);
  knightsFace.eyes(own, {at: [-146, -4, -112, -6], r: [16, 15], anger: null}, how);
  own(line([-150, -70, -180, -100, -220, -90], 20, 30, 14), RED, {shadow: 6});
}

/** The free leg with its paw, the arms without their shoulders, and the partner. */
const POSES = {
  stands: {leg: [-120, 180, -176, 150], rear: [-166, -20, -160, -130], front: [140, 76, 186, 30]},
  strikes: {leg: [-130, 130, -230, 90], rear: [40, -10, 214, -40], front: [160, 60, 244, 70]},
  falls: {leg: [80, 190, 150, 120], rear: [-170, 20, -216, -60], front: [160, 20, 200, -70], partner: {at: [50, 150], turn: 0.3, size: 0.9}}, // prettier-ignore
  evolved: {
    stands: {leg: [-120, 180, -176, 150], rear: [-166, -40, -56, -152], front: [176, -40, 124, -160], partner: {at: [6, -196], turn: -0.04, size: 0.94}}, // prettier-ignore
    strikes: {leg: [-130, 130, -230, 90], rear: [20, 30, 120, 20], front: [130, 90, 190, 100], partner: {at: [206, 50], turn: 0.04, size: 0.9, flip: -1}}, // prettier-ignore
  },
};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const pose = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-86, 0]}) : all;
  const cut = strikes ? leaning(still, 0.46, [10, 160]) : still;
  const {leg, partner: held} = pose;
  limb(cut, [-40, 140, ...leg], [76, 60, 50], '#2a3690');
  const [x, y] = leg.slice(2);
  hindPaw(
    cut,
    isHurt
      ? {at: [x + 16, y + 10], turn: -1.2, tone: FUR}
      : {at: [x - 14, y + 10], turn: 2.4, flip: -1, size: 0.9, tone: FUR},
  );
  limb(still, [10, 150, 16, 210], [76, 50], '#2a3690');
  of(cut, 'paper');
  still('M-16 188C-10 180 40 180 48 188C50 214 40 240 22 240C2 240 -14 214 -16 188Z', FUR, {shadow: 7});
  cut('M-70 120C-120 150 -140 190 -150 226C-100 220 -60 200 -30 160Z', COAT, {shadow: 8});
  cut('M-80 10C-30 -10 60 -10 90 10C130 60 126 130 90 166C40 190 -50 190 -84 160C-124 120 -120 60 -80 10Z', COAT, {shadow: 11}); // prettier-ignore
  cut('M10 6C-10 60 -10 130 20 172C80 170 100 130 100 90C100 50 80 20 64 6Z', PALE, {shadow: 5});
  const sleeve = blend(COAT, '#ffffff', 0.1);
  limb(cut, [-76, 36, ...pose.rear], [66, 60, 52], sleeve);
  limb(cut, [84, 40, ...pose.front], [66, 60, 52], sleeve);
  if (isEvolved && strikes) partner(cut.in(held), how);
  head(cut.in({at: [0, isEvolved && !strikes ? -58 : -84], turn: strikes ? -0.24 : 0.1}), how);
  if (isEvolved && !strikes) partner(cut.in(held), how);
  of(cut, 'paper');
  for (const [x, y] of [pose.rear.slice(2), pose.front.slice(2)]) cut(circle(x, y - 6, 38, 36), FUR, {shadow: 7});
  const tie = [36, isEvolved && !strikes ? 48 : 20];
  cut('M0 0L-44 -26V26ZM0 0L44 -26V26Z', RED, {at: tie, shadow: 5});
  cut(circle(...tie, 13), '#b81c3c', {shadow: 4});
});
