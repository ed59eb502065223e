// Clockwork Puppet: it has nearly run down, falls asleep on its feet, and pours its coffee over the opponent. Evolved,
// it is wound up, and runs so fast that its legs are a cloud.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, circle, fighter, flat, of, rect} from '../kit.mjs';
import {arm, boot, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {BRICK, key, TEAL} from './things.mjs';

const WOOD = '#ffd08c';
const person = faceOf(WOOD, {hasLashes: false});
const HAIR = '#9a3430';
const NAVY = blend(TEAL, '#1c1050', 0.5);

/** Its lower jaw hangs on a hinge. */
function jaw(own, open) {
  of(own, undefined);
  own(rect(-32, 44, 88, 30 + open, 8), '#5c1030', flat);
  own(rect(-22, 42, 68, 11, 3), '#fff8ea', flat);
  of(own, 'skin');
  own(rect(-38, 62 + open, 100, 46, 16), blend(WOOD, '#ffffff', 0.3), {shadow: 8});
}

function head(own, how) {
  const {isEvolved, isHurt} = how;
  of(own, 'skin');
  own(circle(0, 0, 124, 114), WOOD, {shadow: 12});
  person.cheeks(own, [-72, 40, 96, 36], 26);
  if (isHurt) person.mouth(own, {at: [10, 68], size: 0.8}, how);
  else jaw(own, isEvolved ? 22 : 0);
  const mood = isEvolved
    ? {anger: 0.7}
    : {anger: null, look: [0.3, 0.7], lids: 0.6, skin: blend(WOOD, '#d0604c', 0.35)};
  person.eyes(own, {at: [-40, -10, 64, -14], r: [42, 39], brow: HAIR, iris: '#2ca0e0', ...mood}, how);
  person.nose(own, [14, 22], [20, 16]);
  of(own, 'hair');
  own(
    'M-130 10C-156 -150 146 -170 134 -6C116 -40 100 -56 76 -52C50 -70 20 -50 -4 -62C-40 -72 -70 -40 -90 -44C-110 -36 -120 -14 -130 10Z',
    HAIR,
    {shadow: 9},
  );
}

/** A cup that is tipped over to the right. */
function cup(own) {
  limb(own, [40, -30, 62, 10, 58, 80], [40, 34, 44], '#8a4420', 'paper');
  const put = own.in({turn: 1});
  of(own, 'paper');
  put('M-52 -44H52C54 22 34 46 0 46C-34 46 -54 22 -52 -44Z', '#ffffff', {shadow: 9});
  put(circle(0, -44, 52, 17), '#8a4420', {shadow: 3});
}

/** It runs so fast that one sees dust instead of legs. */
function dust(own) {
  boot(own, {at: [-104, 36], turn: 0.9, tone: BRICK});
  boot(own, {at: [96, 20], turn: -0.5, tone: BRICK});
  of(own, 'paper');
  for (const [x, y, r] of [[-70, 0, 46], [70, 4, 44], [-26, 20, 50], [30, 20, 52]]) own(circle(x, y, r), '#fff0d4', {shadow: 8}); // prettier-ignore
}

function body(own) {
  of(own, 'paper');
  own('M-66 10C-86 90 -80 150 -70 168H72C84 150 88 90 70 10Z', TEAL, {shadow: 12});
  own(circle(8, 124, 14), '#ffe070', {shadow: 4});
}

const ARMS = {sleeve: TEAL, skin: WOOD, wide: 46, size: 1.15};

/** Both arms, and the cup. */
const SLEEPS = {
  stands: {rear: [-56, 60, -96, 110, -90, 150], front: [50, 80, 76, 130, 112, 124], cupAt: {at: [164, 96]}},
  strikes: {rear: [-56, 60, -120, 80, -150, 30], front: [50, 80, 110, 60, 140, 0], cupAt: {at: [150, -50], turn: -0.4}},
  falls: {rear: [-56, 60, -130, 40, -170, -20], front: [50, 80, 130, 90, 160, 30], cupAt: {at: [180, -30], turn: -0.9}},
};
/** Stiff as it is, it falls on the opponent from head to foot. */
function sleeps(all, how) {
  const {rear, front, cupAt} = poseOf(SLEEPS, how);
  const cut = how.strikes ? leaning(all.in({at: [-130, 0]}), 0.8, [30, 240]) : all;
  key(cut.in({at: [-40, 110], turn: -1.1}));
  legs(cut, {tone: NAVY, shoe: BRICK}, {isHurt: how.isHurt}); // they stand, even if it strikes
  body(cut);
  head(cut.in({at: [24, -96], turn: 0.22}), how);
  arm(cut, rear, ARMS);
  cup(cut.in(cupAt));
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
  dust(cut.in(how.isHurt ? {at: [30, 160], turn: -0.4} : {at: [how.strikes ? -80 : -6, 154]}));
}

export default fighter((cut, how) => (how.isEvolved ? runs : sleeps)(cut, how));
