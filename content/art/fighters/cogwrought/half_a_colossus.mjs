// Half a Colossus: one half of it is sewn, and attacks. The other half is a plan, and comes along. Evolved, it is
// complete, and bursts through the plan.
import {leaning, legs, poseOf} from '../acting.mjs';
import {fighter, flat, line, ring} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {cloth} from '../materials.mjs';
import {BRICK, clothHead, SACK, seam, TEAL} from './things.mjs';

const PLAN = '#2c6cf0';
const CHALK = '#ffffff';

function plannedHalf(cut, how) {
  const [elbow, hand] = how.isHurt ? [[-160, 40], [-200, -20]] : [[-150, 70], [-164, 120]]; // prettier-ignore
  const way = [-70, 60, ...elbow, ...hand];
  limb(cut, way, [76, 72, 68], CHALK);
  limb(cut, way, [56, 52, 48], PLAN);
  fist(cut, {at: [hand[0] - 2, hand[1] + (how.isHurt ? -26 : 26)], turn: 1.6, size: 1.2, skin: PLAN});
}

/** Chalk lines where an eye, half of a mouth and a patch will be. */
function chalk(own) {
  own(ring(-54, -26, 36, 25), CHALK, flat);
  own(line([-96, -84, -56, -90, -24, -72], 11, 11), CHALK, flat);
  own(line([0, 50, -40, 46, -46, 70, 0, 78], 9, 9), CHALK, flat);
}

/** Both arms of the complete colossus. */
const COMPLETE = {
  stands: {rear: [-90, 60, -170, 40, -172, -60], front: [90, 60, 170, 40, 172, -60]},
  strikes: {rear: [-60, 60, 90, -50, 190, -40], front: [90, 90, 170, 110, 230, 50]},
  falls: {rear: [-90, 60, -190, 50, -220, -20], front: [90, 60, 190, 20, 210, -60]},
};
function complete(all, how) {
  const {rear, front} = poseOf(COMPLETE, how);
  const {strikes} = how;
  const cut = strikes ? leaning(all.in({at: [-60, 0]}), 0.3, [0, 200]) : all;
  const arms = {wide: 66, size: strikes ? 1.9 : 1.5};
  const rearArm = () => arm(cut, rear, {...arms, sleeve: SACK, skin: SACK});
  const frontArm = () => arm(cut, front, {...arms, sleeve: TEAL, skin: TEAL});
  rearArm();
  if (!strikes) frontArm();
  cloth(cut, 'M-106 20L-106 210L106 210L106 20Z', SACK, 13);
  cloth(cut, 'M0 20L0 210L106 210L106 20Z', TEAL, 4);
  seam(cut, [0, 40], [0, 160], 4);
  clothHead(cut.in({at: [0, -94], size: 1.24}), {kind: 'roars'}, how);
  if (strikes) frontArm();
  plan(all);
}

/** The plan, which it has torn. */
function plan(own) {
  own('M-196 110L-150 150L-110 116L-66 158L-20 124L30 160L76 118L120 152L196 104L190 240H-190Z', CHALK, {shadow: 12});
  own('M-190 134L-150 170L-110 136L-66 178L-20 144L30 180L76 138L120 172L190 126L184 232H-184Z', PLAN, {shadow: 3});
  own(line([-70, 184, -70, 216, -26, 216], 11, 11, 11) + line([40, 184, 40, 216, 84, 216], 11, 11, 11), CHALK, flat);
}

/** The arm of the sewn half, and how large its fist is. */
const HALF = {
  stands: {front: [80, 70, 150, 116, 186, 80], size: 1.5},
  strikes: {front: [80, 70, 170, 50, 240, 0], size: 2.3},
  falls: {front: [80, 70, 170, 50, 200, -30], size: 1.5},
};
function half(all, how) {
  const {front, size} = poseOf(HALF, how);
  const own = how.strikes ? leaning(all, 0.26) : all;
  const stance = {rear: [-50, 130, -60, 180], front: [50, 130, 66, 180]};
  legs(all, {tone: TEAL, rearTone: PLAN, shoe: BRICK, wide: 74, size: 1.2}, how, stance);
  plannedHalf(own, how);
  cloth(own, 'M0 20L106 20C118 80 114 130 104 160C60 172 30 172 0 172Z', TEAL);
  own('M0 20H-116C-128 80 -124 130 -112 170C-60 182 -30 182 0 182Z', CHALK, {shadow: 9});
  own('M0 20H-106C-118 80 -114 130 -104 160C-60 172 -30 172 0 172Z', PLAN, {shadow: 4});
  const head = own.in({at: [0, -94], size: 1.24});
  clothHead(head, {kind: 'roars'}, how);
  head('M0 -123C-50 -124 -98 -116 -118 -105C-136 -60 -138 30 -126 110C-80 124 -40 125 0 124Z', CHALK, {shadow: 9});
  head('M0 -113C-50 -114 -90 -106 -110 -97C-126 -60 -128 30 -118 102C-80 114 -40 115 0 114Z', PLAN, {shadow: 4});
  chalk(head);
  seam(own, [0, 40], [0, 170], 4);
  arm(own, front, {sleeve: SACK, skin: SACK, wide: 66, size});
}

export default fighter((cut, how) => {
  if (how.isEvolved) complete(cut, how);
  else half(cut.in({at: [how.strikes ? -80 : -22, 12], turn: 0.06, size: 0.95}), how);
});
