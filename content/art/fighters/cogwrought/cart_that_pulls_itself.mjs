// Cart That Pulls Itself: the cart does the work, and the horse gives advice. Evolved, the road has ended, and the
// horse has a parachute.
import {leaning, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {circle, fighter, flat, polygon} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {tin} from '../materials.mjs';
import {BRICK, TEAL, wheels} from './things.mjs';

const COAT = '#d8703c';
const MANE = '#6a1c40';
const MUZZLE = '#ffd8b0';
const STRAW = '#ffd45c';

/** Sunglasses hide what it thinks, unless it is hurt. */
function horse(own, {isEvolved, isHurt}) {
  limb(own, [-60, 130, -70, 20, -20, -30], [120, 110, 90], COAT);
  limb(own, [-96, 90, -110, 0, -70, -60], [40, 54, 40], MANE);
  own('M-86 -40C-90 -110 20 -130 60 -70C110 -60 160 -40 158 6C150 54 70 60 20 44C-40 50 -84 20 -86 -40Z', COAT, {shadow: 12}); // prettier-ignore
  own('M62 -62C110 -60 162 -44 160 6C150 52 90 58 56 48C34 10 34 -40 62 -62Z', MUZZLE, {shadow: 6});
  own(circle(132, -24, 9, 11), MANE, flat);
  if (isHurt) {
    eyes(own, {kind: 'dark', iris: '#8a4a24', at: [-36, -46, 32, -50], r: [32, 30], anger: null}, {isHurt});
    mouth(own, {at: [100, 22], size: 0.6}, {isHurt});
  } else {
    mouth(own, {at: [102, 22], size: 0.7, turn: -0.1, kind: isEvolved ? 'laughs' : 'smirks'});
    own('M-74 -72L76 -84C80 -40 60 -20 34 -22C14 -24 8 -40 2 -52C-4 -36 -14 -18 -36 -18C-64 -20 -76 -40 -74 -72Z', '#2c1c4c', {shadow: 7}); // prettier-ignore
    own(polygon([[-54, -62], [-32, -64], [-48, -40]]), '#a8c8ff', flat); // prettier-ignore
  }
}

function strawHat(own) {
  own('M-64 -90C-60 -170 40 -176 50 -98Z', STRAW, {shadow: 8});
  limb(own, [-112, -78, -10, -104, 96, -94], [24, 34, 24], STRAW);
}

function cart(own, {isEvolved, strikes, isHurt}) {
  tin(own, 'M-176 54H186L166 178H-146Z', TEAL, 13);
  limb(own, [-180, 54, 190, 54], [30, 30], STRAW);
  wheels(own);
  mouth(own, {at: [10, 142], size: 0.84, kind: isEvolved ? 'wails' : strikes ? 'roars' : 'grits'}, {isHurt});
  eyes(
    own,
    {
      kind: 'lamp',
      iris: '#ffe06c',
      at: [-26, 92, 60, 90],
      r: [36, 34],
      anger: isEvolved ? -1 : 0.8,
      look: isEvolved ? [0.2, 0.7] : undefined,
      brow: '#0c3c5c',
    },
    {isHurt},
  );
}

function parachute(own) {
  limb(own, [0, 0, 0, 170], [18, 18], MANE);
  own('M-190 20C-180 -100 180 -100 190 20C140 -4 110 -4 66 20C30 -2 -30 -2 -66 20C-110 -4 -140 -4 -190 20Z', BRICK, {shadow: 12}); // prettier-ignore
  own('M-66 20C-60 -30 -40 -60 0 -70C40 -60 60 -30 66 20C30 -2 -30 -2 -66 20Z', '#fff4dc', {shadow: 5});
}

/** Where the horse and its hat are, and the cart's arm. */
const PULLS = {
  stands: {rider: {at: [-20, -56]}, hat: {}, fist: [140, 96, 176, 130, 196, 80]},
  strikes: {rider: {at: [20, -60], turn: 0.3}, hat: {at: [-30, -20], turn: -0.2}, fist: [140, 96, 200, 90, 256, 40]},
  falls: {rider: {at: [-50, -80], turn: -0.3}, hat: {at: [-40, 0], turn: -0.35}, fist: [140, 96, 210, 90, 220, 10]},
};
function pulls(all, how) {
  const {rider, hat, fist} = poseOf(PULLS, how);
  const cut = all.in({at: [-34, 0]});
  const own = how.strikes ? leaning(cut.in({at: [-50, 0]}), 0.26, [96, 240]) : cut.in({turn: -0.05});
  const horseAndHat = own.in({size: 1.08, ...rider});
  horse(horseAndHat, how);
  strawHat(horseAndHat.in(hat));
  cart(own, how);
  arm(own, fist, {sleeve: BRICK, skin: '#ffffff', wide: 44, size: how.strikes ? 1.7 : 1.3});
}

/** The parachute, the cart that hangs on it, and the horse in the cart. */
const DROPS = {
  stands: {canopy: {at: [-10, -160]}, load: {at: [0, 18], turn: 0.06}, rider: {at: [-20, -20]}},
  strikes: {
    canopy: {at: [-110, -150], turn: -0.5},
    load: {at: [10, 50], turn: 0.4},
    rider: {at: [90, -30], turn: 0.2, size: 1.1},
  },
  falls: {canopy: {at: [40, -170], turn: 0.4}, load: {at: [0, 18], turn: -0.2}, rider: {at: [-50, -50], turn: -0.3}},
};
function drops(cut, how) {
  const {canopy, load, rider} = poseOf(DROPS, how);
  parachute(cut.in(canopy));
  const own = cut.in({size: 0.9, ...load});
  horse(own.in({size: 0.86, ...rider}), how);
  cart(own, how);
}

export default fighter((cut, how) => (how.isEvolved ? drops : pulls)(cut, how));
