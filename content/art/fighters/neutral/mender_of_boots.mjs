// Mender of Boots: he only ever finds one of the pair, so he hops into battle in it. Evolved, he has mended it so well
// that it flies.
import {poseOf, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, rect, ring, star, xy} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f8b890';
const person = faceOf(SKIN, {hasLashes: false});
const PURPLE = '#8a4ce8';
const SHIRT = '#1cb08c';
const RED = '#f0382c';
const WHITE = '#ffffff';

/** A single boot, in which he stands. Its sole is at y 0. */
function bigBoot(own) {
  own('M-110 -170H76L80 -110C150 -110 196 -70 190 -14H-116C-126 -60 -110 -110 -110 -170Z', RED, {shadow: 14});
  own(star(-16, -76, 46, 20, 5), GOLD, {shadow: 6});
  own(line([-114, -172, -16, -160, 84, -172], 46, 50, 46), '#ffc85c', {shadow: 9});
  own(rect(-124, -30, 320, 34, 12), '#3a1c40', {shadow: 7});
}

function wing(own) {
  for (const [x, y] of [[-150, -70], [-170, -10], [-140, 44]]) own(line([0, 0, x * 0.6, y * 1.1, x, y], 50, 60, 30), '#d0e0ff', {shadow: 8}); // prettier-ignore
}

function head(own, {isEvolved, strikes, isHurt}) {
  own(circle(-100, 4, 26, 30), SKIN, {shadow: 7});
  own('M-98 -40C-90 -90 100 -90 106 -40C116 40 70 84 8 84C-62 84 -104 40 -98 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-60, 36, 88, 32]);
  person.mouth(own, {at: [22, 64], size: 0.84, kind: isEvolved || strikes ? 'roars' : 'laughs'}, {isHurt});
  const at = [-34, -14, 64, -18];
  person.eyes(own, {at, r: [34, 31], anger: 0.2, brow: WHITE}, {isHurt});
  for (const [x, y] of xy(at)) own(ring(x, y, 51, 41), GOLD, {shadow: 5, holes: true}); // his glasses
  own(line([20, 36, -20, 38, -70, 24], 30, 32, 8), WHITE, {shadow: 7});
  own(line([20, 36, 64, 36, 116, 20], 30, 32, 8), WHITE, {shadow: 7});
  person.nose(own, [20, 16], [28, 22]);
  own('M-106 -46C-110 -130 -50 -170 20 -164C-50 -180 -150 -160 -170 -70C-190 -60 -206 -90 -200 -120C-180 -210 -60 -230 30 -206C100 -190 130 -120 116 -50Z', PURPLE, {shadow: 11}); // prettier-ignore
  own(line([-110, -50, 6, -76, 118, -52], 36, 40, 36), blend(PURPLE, WHITE, 0.35), {shadow: 8});
  own(circle(-186, -74, 32), GOLD, {shadow: 8});
}

function hammer(own) {
  limb(own, [0, 60, 0, -60], [24, 24], '#c87a3c');
  own(rect(-66, -106, 132, 68, 16), '#90a8f0', {shadow: 10});
}

/**
 * Where he, his boot, his hammer and his front arm are, and how his head is turned. Evolved, he kicks with the boot.
 */
const POSES = {
  stands: {place: {turn: 0.06}, hammer: {at: [176, -40], turn: 0.3}, front: [70, 40, 130, 60, 164, 10]},
  strikes: {place: {at: [-80, 0], turn: 0.24}, hammer: {at: [210, 30], turn: 1.7, size: 1.4}, front: [70, 40, 120, 60, 160, 24]}, // prettier-ignore
  falls: {place: {}, boot: {at: [40, 236], turn: -0.2}, hammer: {at: [196, -70], turn: 0.6}},
  evolved: {
    stands: {place: {turn: -0.08}, hammer: {at: [176, -40], turn: 0.3}, front: [70, 40, 130, 60, 164, 10]},
    strikes: {place: {at: [-30, 0], turn: -0.86, size: 0.9}, hammer: {at: [150, -90], turn: 0.5}, front: [70, 40, 130, 20, 146, -40], nod: 0.6}, // prettier-ignore
  },
};

export default fighter((cut, how) => {
  const {isEvolved, isHurt} = how;
  const arms = {sleeve: SHIRT, skin: SKIN, wide: 50, size: 1.1};
  const {place, boot = {at: [0, 236]}, hammer: tool, front, nod = 0} = poseOf(POSES, how);
  const own = cut.in(place);
  if (isEvolved) wing(own.in({at: [-96, 130]}));
  if (isHurt) {
    hammer(own.in(tool));
    raisedArms(own, arms);
  } else arm(own, [-60, 40, -130, 60, -150, 10], arms);
  own('M-80 10C-100 60 -90 100 -80 110H70C90 90 90 60 80 10Z', SHIRT, {shadow: 10});
  bigBoot(own.in(boot));
  head(own.in({at: [-10, -60], turn: nod}), how);
  if (isHurt) return;
  hammer(own.in(tool));
  arm(own, front, arms);
});
