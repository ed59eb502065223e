// Clockwork Puppet: it has nearly run down, and keeps its eyes open with coffee. Evolved, it is wound up, and runs.
import {leaning, legs, poseOf} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line} from '../kit.mjs';
import {arm, leg, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {BRICK, key, TEAL} from './things.mjs';

export const WOOD = '#fcd2aa';
const person = faceOf(WOOD, {hasLashes: false});
const GRAIN = blend(WOOD, '#a04a20', 0.6);
const HAIR = '#fff6e4';
const COFFEE = '#a8582c';
const NAVY = blend(TEAL, '#1c1050', 0.5);

/** A toy soldier's tall hat. */
function hat(own) {
  own('M-92 -56L-100 -176C-50 -196 58 -196 108 -176L98 -56Z', BRICK, {shadow: 10});
  own(line([-100, -172, 4, -188, 108, -172], 14, 16, 14) + circle(4, -118, 24), GOLD, {shadow: 5});
  own(line([-112, -52, 4, -72, 118, -52], 24, 30, 24), NAVY, {shadow: 7});
}

/** isSleepy: its eyes fall shut, as on its card */
export function head(own, how) {
  const {isEvolved, strikes, isSleepy} = how;
  own(circle(-106, 14, 34, 46) + circle(112, 14, 30, 44), HAIR, {shadow: 8});
  own(circle(0, 0, 114, 112), WOOD, {shadow: 12});
  own(line([-34, 76, -32, 104], 5, 4) + line([62, 74, 58, 102], 5, 4), GRAIN, flat); // a puppet's chin
  person.cheeks(own, [-66, 36, 88, 32], 24);
  person.mouth(own, {at: [14, 62], size: 0.84, kind: isEvolved || strikes ? 'laughs' : 'smirks'}, how);
  const look = isSleepy ? {anger: -0.3, lids: 0.34, skin: WOOD} : {anger: isEvolved || strikes ? 0.2 : -0.5};
  person.eyes(own, {at: [-34, -10, 58, -14], r: [38, 35], brow: '#8a3c24', iris: '#2c90d8', ...look}, how);
  own(circle(12, 24, 15, 13), blend(WOOD, GRAIN, 0.2), {shadow: 5}); // a red one would look drunk
  hat(onHead(own, how));
}

/** A steaming cup. */
function cup(own) {
  for (const x of [-20, 18]) own(line([x, -62, x + 14, -82, x - 8, -102, x + 8, -126], 9, 13, 13, 5), '#fff8f0', flat);
  own(line([40, -22, 82, -24, 78, 16, 34, 22], 15, 15, 15), TEAL, {shadow: 5});
  own('M-52 -44H52C54 22 34 46 0 46C-34 46 -54 22 -52 -44Z', '#ffffff', {shadow: 9});
  own(circle(0, -44, 52, 17), '#f0e4ff', {shadow: 3});
  own(circle(0, -43, 42, 11), COFFEE, flat);
}

/** Puffed breeches, and two legs that run. */
function runningLegs(own) {
  leg(own, [-40, 14, -76, 42, -108, 26], {tone: NAVY, shoe: BRICK, wide: 40, turn: 0.9});
  leg(own, [40, 4, 88, 6, 96, 34], {tone: NAVY, shoe: BRICK, wide: 40, turn: -0.2});
  limb(own, [0, -16, -30, 6, -58, 28], [72, 76, 54], blend(BRICK, '#1c0c40', 0.2));
  limb(own, [-12, -14, 30, -4, 66, 4], [80, 80, 54], BRICK);
}

function body(own) {
  own('M-66 10C-86 90 -80 150 -70 168H72C84 150 88 90 70 10Z', TEAL, {shadow: 12});
  own(circle(8, 124, 14), '#ffe070', {shadow: 4});
}

const ARMS = {sleeve: TEAL, skin: WOOD, wide: 46, size: 1.15};

/** Both arms, and the cup. */
const SLEEPS = {
  stands: {rear: [-56, 60, -96, 110, -90, 150], front: [50, 80, 76, 130, 112, 124], cupAt: {at: [164, 96]}},
  strikes: {
    rear: [-56, 60, -130, 50, -180, -10],
    front: [50, 80, 120, 60, 160, 0],
    cupAt: {at: [-204, -64], turn: -0.75},
  },
  falls: {rear: [-56, 60, -130, 40, -170, -20], front: [50, 80, 130, 90, 160, 30], cupAt: {at: [206, 4], turn: 0.2}},
};
/** Stiff as it is, it falls on the opponent from head to foot, and spills nothing. */
function sleeps(all, how) {
  const {rear, front, cupAt} = poseOf(SLEEPS, how);
  const cut = how.strikes ? leaning(all.in({at: [-130, 0]}), 0.8, [30, 240]) : all;
  key(cut.in({at: [-40, 110], turn: -1.1}));
  legs(cut, {tone: NAVY, shoe: BRICK}, {isHurt: how.isHurt}); // they stand, even if it strikes
  body(cut);
  head(cut.in({at: [24, -96], turn: 0.22}), how);
  cup(cut.in(cupAt));
  arm(cut, rear, ARMS);
  arm(cut, front, ARMS);
}

/** How far it leans, and both arms. */
const RUNS = {
  stands: {turn: 0.1, rear: [-50, 60, -120, 60, -140, 0], front: [54, 80, 130, 110, 176, 80]},
  strikes: {turn: 0.5, rear: [-50, 60, -130, 40, -180, 70], front: [54, 80, 130, 50, 200, -20]},
  falls: {turn: -0.1, rear: [-50, 60, -130, 30, -170, -40], front: [54, 80, 140, 60, 190, 0]},
};
function runs(cut, how) {
  const {turn, rear, front} = poseOf(RUNS, how);
  const own = cut.in({at: [0, -14], turn, size: 0.94});
  key(own.in({at: [-50, 100], turn: -1.1}));
  arm(own, rear, ARMS);
  body(own);
  head(own.in({at: [6, -100]}), how);
  arm(own, front, how.strikes ? {...ARMS, size: 1.7} : ARMS);
  runningLegs(cut.in(how.isHurt ? {at: [30, 160], turn: -0.4} : {at: [how.strikes ? -80 : -6, 154]}));
}

export default fighter((cut, how) => (how.isEvolved ? runs : sleeps)(cut, how));
