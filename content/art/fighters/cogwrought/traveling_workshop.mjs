// Traveling Workshop: its driver leans out of the window with a frying pan. Evolved, he has grown out of his house,
// wears its chimney on his cap, and lets his boots dangle.
import {leaning, poseOf} from '../acting.mjs';
import {circle, fighter, rect} from '../kit.mjs';
import {arm, leg, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';
import {BRASS, BRICK, gear, TEAL, THREAD} from './things.mjs';

const SKIN = '#a05c3c';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#ffffff';
const ROOF = '#2f62e0';
const CAP = '#ffb82c';

function head(own, {isEvolved, isHurt}) {
  own('M-88 -50C-80 -100 90 -100 98 -50C106 30 70 80 8 80C-56 80 -96 30 -88 -50Z', SKIN, {shadow: 9});
  beard(own, 'M-100 -10C-76 30 -40 26 8 20C56 26 90 26 110 -14C130 60 86 124 24 168C4 160 -40 130 -70 100C-100 70 -112 30 -100 -10Z', WHITE, [10, 0], 9); // prettier-ignore
  person.cheeks(own, [-58, 14, 80, 10], 22);
  person.mouth(own, {at: [20, 60], size: 0.82, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-30, -26, 56, -30], r: [38, 35], anger: isEvolved ? 0.2 : 0.8, brow: '#e8e0ff'}, {isHurt});
  own('M18 34C-8 14 -50 18 -76 50C-44 58 -8 56 18 42C46 56 82 58 114 46C88 16 46 14 18 34Z', '#ffffff', {shadow: 5}); // his moustache
  person.nose(own, [18, 10], [25, 19]);
}

/** His cap, with the chimney. */
function cap(own) {
  own(rect(-30, -190, 56, 90, 6), BRICK, {shadow: 7});
  own(rect(-40, -200, 76, 26, 6), BRICK, {shadow: 5});
  own(circle(10, -224, 28) + circle(44, -250, 36), WHITE, {shadow: 7});
  own('M-98 -46C-100 -140 104 -146 106 -50C60 -72 -50 -70 -98 -46Z', CAP, {shadow: 9});
  limb(own, [10, -62, 90, -64, 150, -44], [28, 32, 24], '#e08a1c');
}

function roof(own) {
  own(rect(64, -126, 40, 80, 5), BRICK, {shadow: 7});
  own('M-164 10C-150 -110 156 -110 170 10Z', ROOF, {shadow: 12});
  limb(own, [-170, 10, 176, 10], [30, 30], BRASS);
}

function house(own, wide, top) {
  own(`M${-wide} ${top}H${wide}L${wide - 14} 180H${14 - wide}Z`, TEAL, {shadow: 13});
  limb(own, [-wide, 160, wide, 160], [32, 32], BRASS);
  for (const x of [40 - wide, wide - 40]) {
    own(gear(58, 9), BRICK, {at: [x, 184], turn: 0.2, shadow: 10});
    own(circle(x, 184, 22), '#fff0d4', {shadow: 4});
  }
}

/** Its handle is at 0, 0. */
function pan(own) {
  limb(own, [0, 66, 0, -90], [28, 24], BRICK);
  own(circle(0, -144, 66), '#4a3c8c', {shadow: 10});
  own(circle(0, -144, 53), '#2c2060', {shadow: 3});
  own(circle(-10, -150, 34) + circle(16, -134, 31) + circle(12, -162, 24), WHITE, {shadow: 5});
  own(circle(0, -146, 18), CAP, {shadow: 6});
}

const ARMS = {sleeve: WHITE, skin: SKIN, wide: 46, size: 1.15};

/** The cap on his head, his elbows and hands, and the pan. */
const GROWN = {
  stands: {
    hat: {at: [0, -40]},
    rear: [-176, 100, -180, 30],
    front: [170, 130, 182, 80],
    panAt: {at: [184, 50], turn: 0.1},
  },
  strikes: {
    hat: {at: [0, -40]},
    rear: [-180, 70, -200, 0],
    front: [160, 60, 184, 40],
    panAt: {at: [200, 30], turn: 1.4, size: 1},
  },
  falls: {
    hat: {at: [-30, -56], turn: -0.3},
    rear: [-180, 60, -210, -10],
    front: [180, 90, 200, 30],
    panAt: {at: [204, 0], turn: 0.6},
  },
};
function grown(own, how) {
  const {hat, rear, front, panAt} = poseOf(GROWN, how);
  arm(own, [-100, 100, ...rear], ARMS);
  own('M-112 130C-124 70 -96 30 0 30C96 30 126 70 114 130Z', ROOF, {shadow: 10});
  house(own, 144, 88);
  limb(own, [-148, 88, 148, 88], [26, 26], BRASS);
  for (const x of [-46, 24]) leg(own, [x, 74, x + 2, 172], {tone: BRICK, shoe: CAP, wide: 52, size: 0.9});
  head(own.in({at: [0, -40]}), how);
  cap(own.in(hat));
  pan(own.in({size: 0.9, ...panAt}));
  arm(own, [110, 110, ...front], ARMS);
}

/** His head in the window, the roof, his front elbow and hand, and the pan. */
const LEANS_OUT = {
  stands: {
    face: {at: [4, 16]},
    top: {at: [0, -90], turn: -0.08},
    front: [150, 140, 176, 90],
    panAt: {at: [178, 70], turn: 0.25},
  },
  strikes: {
    face: {at: [40, 20], turn: 0.1},
    top: {at: [-10, -110], turn: -0.16},
    front: [160, 80, 194, 70],
    panAt: {at: [210, 60], turn: 1.3, size: 1.1},
  },
  falls: {
    face: {at: [0, 16]},
    top: {at: [-30, -116], turn: -0.3},
    front: [170, 100, 190, 40],
    panAt: {at: [194, 10], turn: 0.7},
  },
};
function leansOut(own, how) {
  const {face, top, front, panAt} = poseOf(LEANS_OUT, how);
  house(own, 164, -80);
  own(rect(-104, -66, 216, 196, 20), THREAD, {shadow: 4});
  head(own.in({size: 0.94, ...face}), how);
  limb(own, [-106, 132, 124, 132], [30, 30], '#fff0d4');
  roof(own.in({size: 1.1, ...top}));
  pan(own.in(panAt));
  arm(own, [90, 110, ...front], ARMS);
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = isEvolved ? all : all.in({at: [-30, 0], turn: 0.04});
  (isEvolved ? grown : leansOut)(strikes ? leaning(cut.in({at: [-70, 0]}), 0.24, [110, 240]) : cut, how);
});
