// Traveling Workshop: its driver leans out of the window of his railway engine with a frying pan. Evolved, he has grown through
// its roof, and wears its chimney on his cap.
import {leaning, poseOf} from '../acting.mjs';
import {circle, fighter, flat, line, rect} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';
import {BRASS, BRICK, TEAL, THREAD} from './things.mjs';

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

/** A flat roof that is wider than the cab, with a chimney. */
function roof(own) {
  own(rect(74, -92, 44, 70, 4), BRICK, {shadow: 7});
  own(rect(62, -104, 68, 24, 4), BRICK, {shadow: 5});
  own(circle(84, -130, 24) + circle(52, -152, 32), WHITE, {shadow: 7});
  own(rect(-110, -48, 150, 30, 4), '#8cc4ff', {shadow: 5}); // skylights
  own('M-184 14L-160 -26H160L184 14Z', ROOF, {shadow: 10});
}

/** A window with a cross, in a wall. */
function pane(own, [left, top, wide, high]) {
  own(rect(left - 9, top - 9, wide + 18, high + 18, 5), '#fff0d4', {shadow: 5});
  own(rect(left, top, wide, high, 2), '#8ce4ff', flat);
  own(rect(left + wide / 2 - 4, top, 8, high) + rect(left, top + high / 2 - 4, wide, 8), '#fff0d4', flat);
}

/** The cab of a railway engine, with wheels, a lamp and a cowcatcher. */
function cab(own, top) {
  own('M120 150H176L216 226H120Z', BRICK, {shadow: 8});
  for (const x of [142, 164]) own(line([x, 160, x + 18, 216], 6, 6), THREAD, flat);
  own(rect(-160, top, 316, 180 - top, 6), TEAL, {shadow: 12});
  own(rect(-172, 148, 344, 30, 4), BRICK, {shadow: 7});
  own(circle(164, 162, 26), BRASS, {shadow: 6});
  own(circle(168, 162, 16), '#fff6b0', flat);
  for (const x of [-104, 0, 96]) {
    own(circle(x, 196, 44), '#4a3c8c', {shadow: 8});
    own(circle(x, 196, 30), '#fff0d4', flat);
    own(line([x - 30, 196, x + 30, 196], 8, 8) + line([x, 166, x, 226], 8, 8), '#4a3c8c', flat);
    own(circle(x, 196, 12), BRASS, {shadow: 3});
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
    hat: {at: [0, -70]},
    rear: [-176, 100, -180, 30],
    front: [130, 110, 176, 90],
    panAt: {at: [202, 76], turn: 0.1},
    holds: 0.1,
  },
  strikes: {
    hat: {at: [0, -70]},
    rear: [-180, 70, -200, 0],
    front: [160, 60, 184, 40],
    panAt: {at: [200, 30], turn: 1.4, size: 1},
    holds: 1.4,
  },
  falls: {
    hat: {at: [-30, -86], turn: -0.3},
    rear: [-180, 60, -210, -10],
    front: [140, 90, 184, 60],
    panAt: {at: [206, 44], turn: 0.3},
    holds: 0.3,
  },
};
function grown(own, how) {
  const {hat, rear, front, panAt, holds} = poseOf(GROWN, how);
  arm(own, [-90, 40, ...rear], ARMS);
  own('M-104 80C-110 20 -80 0 0 0C80 0 112 20 106 80Z', WHITE, {shadow: 10});
  cab(own, 50);
  for (const x of [-126, -34, 58]) pane(own, [x, 84, 62, 48]);
  own('M-184 66L-160 30H160L184 66Z', ROOF, {shadow: 8});
  own('M-112 30L-84 50L-56 34L-20 54L16 36L54 54L84 36L116 30Z', THREAD, flat); // he has broken through
  head(own.in({at: [0, -70]}), how);
  cap(own.in(hat));
  pan(own.in({size: 0.9, ...panAt}));
  arm(own, [100, 40, ...front], {...ARMS, holds});
}

/** His head in the window, the roof, his front elbow and hand, and the pan. */
const LEANS_OUT = {
  stands: {
    face: {at: [-38, 16]},
    top: {at: [0, -92]},
    front: [110, 130, 160, 106],
    panAt: {at: [186, 92], turn: 0.2},
    holds: 0.2,
  },
  strikes: {
    face: {at: [-24, 20], turn: 0.1},
    top: {at: [0, -92]},
    front: [160, 80, 194, 70],
    panAt: {at: [210, 60], turn: 1.3, size: 1.1},
    holds: 1.3,
  },
  falls: {
    face: {at: [-40, 16]},
    top: {at: [0, -92]},
    front: [120, 110, 170, 70],
    panAt: {at: [192, 52], turn: 0.4},
    holds: 0.4,
  },
};
function leansOut(own, how) {
  const {face, top, front, panAt, holds} = poseOf(LEANS_OUT, how);
  cab(own, -90);
  own(rect(-142, -76, 212, 214, 8), '#fff0d4', {shadow: 5});
  own(rect(-130, -64, 188, 202, 3), THREAD, flat);
  pane(own, [96, -62, 40, 84]);
  head(own.in({size: 0.86, ...face}), how);
  own(rect(-150, 120, 228, 24, 4), '#fff0d4', {shadow: 6});
  roof(own.in(top));
  pan(own.in(panAt));
  arm(own, [40, 110, ...front], {...ARMS, holds});
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = isEvolved ? all : all.in({at: [-30, 0], turn: 0.04});
  (isEvolved ? grown : leansOut)(strikes ? leaning(cut.in({at: [-70, 0]}), 0.24, [110, 240]) : cut, how);
});
