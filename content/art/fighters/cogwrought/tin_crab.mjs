// Tin Crab: it attacks sideways, and a cogwheel doesn't like it. Evolved, it has been paid, so it attacks forward.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {brush, circle, fighter, line, star} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {tin} from '../materials.mjs';
import {BRASS, cog, THREAD} from './things.mjs';

const RED = '#d8482c';
const DEEP = '#9c2444';

/** A claw that is open to the right. */
function claw(own) {
  own('M-50 10C-40 60 40 90 104 30C60 34 40 20 20 0Z', DEEP, {shadow: 8});
  tin(own, 'M-56 14C-70 -70 40 -120 116 -30C70 -34 40 -24 22 10C0 34 -40 40 -56 14Z', RED, 10);
  own(circle(-36, 6, 19), BRASS, {shadow: 5});
}

/** steps: where each leg begins and ends (x). If the crab is hurt, its legs struggle in the air. */
function legs(own, steps, {isHurt}) {
  for (const [x, foot] of steps) {
    const end = isHurt
      ? [foot * 1.15, 190, foot * 1.5, 130 + Math.abs(foot) * 0.3]
      : [(x + foot) * 0.56, 160, foot, 222];
    limb(own, [x, 130, ...end], [44, 40, 26], DEEP);
  }
}

function shell(own, {isEvolved, isHurt}) {
  for (const x of [-50, 66]) limb(own, [x * 0.8, 10, x, -90], [36, 34], DEEP);
  tin(own, 'M-166 80C-160 -20 -80 -50 6 -50C96 -50 170 -20 174 80C150 160 80 176 4 176C-76 176 -146 160 -166 80Z', RED, 14); // prettier-ignore
  brush(own)(line([-130, 40, -100, -6, -40, -28], 6, 18, 6), '#ffd0a0', 6, 0.9);
  for (const x of [-132, 140]) own(circle(x, 84, 14), BRASS, {shadow: 5});
  mouth(own, {at: [16, 84], size: isEvolved ? 1.7 : 1.4, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  own(circle(-50, -116, 66) + circle(66, -120, 62), RED, {shadow: 8});
  eyes(
    own,
    {kind: 'lamp', at: [-50, -116, 66, -120], r: [52, 48], anger: 0.8, brow: THREAD, iris: '#7cf0e0'},
    {isHurt},
  );
}

function coin(own) {
  own(circle(0, 0, 52), '#ffc81c', {shadow: 8});
  own(star(0, 0, 34, 15, 5), '#fff4a8', {shadow: 4});
}

/** How far it leans, elbow and wrist of both arms, and the places of both claws. */
const DEMANDS = {
  stands: {
    turn: 0,
    rear: [-196, 40, -190, -40],
    front: [200, 40, 194, -40],
    claws: {rear: {at: [-184, -70], turn: -1.5}, front: {at: [190, -70], turn: 1.5, flip: -1}},
  },
  strikes: {
    turn: 0.2,
    rear: [0, -60, 150, -90],
    front: [200, 120, 210, 70],
    claws: {rear: {at: [200, -90], turn: 0.2, size: 1.2}, front: {at: [240, 50], turn: -0.2, size: 1.2}},
  },
  falls: {
    turn: 0,
    rear: [-210, 50, -220, -20],
    front: [210, 30, 210, -50],
    claws: {rear: {at: [-222, -50], turn: -1.8}, front: {at: [210, -80], turn: 1.7, flip: -1}},
  },
};
/** Evolved, it has been paid, and uses both claws. */
function demands(cut, how) {
  const {turn, rear, front, claws} = poseOf(DEMANDS, how);
  const own = cut.in({at: [how.strikes ? -80 : 0, 22], turn, size: 0.87});
  legs(own, [[-100, -190], [-60, -110], [60, 110], [100, 190]], how); // prettier-ignore
  if (!how.strikes) limb(own, [-130, 60, ...rear], [48, 46, 42], DEEP);
  limb(own, [136, 60, ...front], [48, 46, 42], DEEP);
  shell(own, how);
  if (!how.strikes && !how.isHurt) coin(own.in({at: [180, -150]}));
  claw(own.in(claws.rear));
  claw(own.in(claws.front));
}

/** How far it leans, the place of the cogwheel that it carries, the front arm, and the place of its claw. */
const PINCHES = {
  stands: {
    turn: 0.06,
    cogAt: {at: [-168, -56], turn: -0.4},
    front: [160, 110, 176, 80],
    clawAt: {at: [184, 40], turn: -0.5, size: 1.1},
  },
  strikes: {
    turn: 0.24,
    cogAt: {at: [-178, -70], turn: -0.8},
    front: [190, 60, 220, 10],
    clawAt: {at: [250, 0], turn: -0.1, size: 1.7},
  },
  falls: {
    turn: 0,
    cogAt: {at: [-178, -70], turn: -0.8},
    front: [200, 70, 210, 0],
    clawAt: {at: [210, -40], turn: -1.3, size: 1.1},
  },
};
function pinches(cut, how) {
  const {turn, cogAt, front, clawAt} = poseOf(PINCHES, how);
  const own = cut.in({at: [how.strikes ? -90 : -10, 22], turn, size: 0.87});
  legs(own, [[-100, -170], [-50, -60], [40, 90], [100, 190]], how); // prettier-ignore
  limb(own, [-130, 60, -180, 40, -168, -10], [48, 46, 42], DEEP);
  cog(own.in({size: 0.7, ...cogAt}), {kind: 'wails', anger: -1});
  shell(own, how);
  limb(own, [130, 90, ...front], [48, 46, 42], DEEP);
  claw(own.in(clawAt));
}

export default fighter((cut, how) => (how.isEvolved ? demands : pinches)(cut, how));
