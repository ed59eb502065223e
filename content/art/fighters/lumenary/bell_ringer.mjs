// Bell Ringer: she winds up, and the opponent is the bell. Evolved, she has brought a real one.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, rect} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#d88c5c';
const person = faceOf(SKIN);
const HAIR = '#5a2a3c';
const TEAL = '#169c9c';
const WHITE = '#fffaf2';
const MUFF = '#ffc23a';

function head(own, {isEvolved, isHurt}) {
  own(
    many(4, (i) => circle(-96 - i * 8, 44 + i * 32, 26 - i)),
    HAIR,
    {shadow: 7},
  );
  own(circle(0, -14, 104, 98), HAIR, {shadow: 9});
  own('M-80 -20C-40 -76 60 -80 92 -24C110 30 96 86 24 92C-46 92 -94 40 -80 -20Z', SKIN, {shadow: 8});
  person.cheeks(own, [-44, 40, 86, 36], 15);
  person.mouth(own, {at: [28, 60], size: 0.78, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-18, -6, 62, -10], r: [36, 33], anger: 0.8, brow: HAIR}, {isHurt});
  person.nose(own, [28, 24], [18, 14]);
  own(circle(0, -136, 32), TEAL, {shadow: 6}); // it is a woollen hat
  own('M-104 -40C-96 -150 92 -156 108 -46C60 -100 -50 -96 -104 -40Z', WHITE, {shadow: 8});
  own(circle(-84, 6, 40, 48), MUFF, {shadow: 9});
  own(circle(-76, 6, 22, 28), '#fff0c0', flat);
  own(circle(108, -2, 22, 42), MUFF, {shadow: 8});
}

/** A wooden hammer. Its handle begins at 0, 0 and points up. */
function hammer(own) {
  own(line([0, 60, 0, -110], 24, 24), '#d89858', {shadow: 6});
  own(rect(-86, -190, 172, 104, 20), '#b8642e', {shadow: 10});
  own(rect(-92, -194, 34, 112, 12) + rect(58, -194, 34, 112, 12), GOLD, {shadow: 6});
}

function bell(own) {
  own(circle(0, 96, 28), '#c8701c', {shadow: 6});
  own(circle(0, -74, 22), GOLD, {shadow: 5});
  own('M-44 -50C-20 -74 20 -74 44 -50C64 -10 56 30 96 70C60 96 -60 96 -96 70C-56 30 -64 -10 -44 -50Z', '#ffc428', {shadow: 10}); // prettier-ignore
  own(line([-88, 64, 0, 84, 88, 64], 18, 22, 18), '#ffe68a', {shadow: 5});
}

const LIGHT = blend(TEAL, '#ffffff', 0.12);
const FAR = blend(TEAL, '#1c0c40', 0.2);

const coat = (own) => {
  own('M-74 20C-40 0 50 0 78 20C100 90 112 150 104 200C40 214 -50 214 -108 200C-112 150 -98 80 -74 20Z', TEAL, {shadow: 11}); // prettier-ignore
  own('M-26 30C0 24 50 24 66 30C84 90 90 150 88 204C50 212 0 212 -36 206C-40 140 -38 80 -26 30Z', WHITE, {shadow: 6});
};

const NEAR_ARM = {sleeve: LIGHT, skin: SKIN, wide: 52};
const LEGS = {tone: WHITE, shoe: '#944a5a'};

function stands(cut, how) {
  const {isEvolved} = how;
  const own = cut.in({at: [10, 0], turn: isEvolved ? 0 : -0.06});
  boot(own, {at: [-80, 240], tone: '#7a3c4c'});
  boot(own, {at: [40, 240], tone: '#944a5a'});
  limb(own, [-66, 50, -126, 60, -128, -10], [52, 48, 40], FAR);
  hammer(own.in({at: [-134, -20], turn: isEvolved ? -0.1 : -0.26, size: 0.9}));
  fist(own, {at: [-132, -24], turn: -1.9, skin: SKIN, size: 0.95});
  coat(own);
  head(own.in({at: [0, -74], turn: isEvolved ? 0.05 : -0.03}), how);
  if (isEvolved) {
    limb(own, [66, 50, 110, 70, 142, 20], [52, 48, 40], LIGHT);
    bell(own.in({at: [164, 96], turn: -0.3}));
    fist(own, {at: [146, 8], turn: -0.8, skin: SKIN});
  } else {
    limb(own, [66, 50, 116, 74, 152, 44], [52, 48, 40], LIGHT);
    own(line([158, 16, 218, -10], 26, 21), SKIN, {shadow: 6}); // a finger that points at the opponent
    fist(own, {at: [160, 38], turn: -0.4, skin: SKIN});
  }
}

/** The hammer comes down. Evolved, she strikes the bell with it. */
function strikes(cut, how) {
  const {isEvolved} = how;
  const own = bodyOnLegs(cut, LEGS, how);
  coat(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [0, -74]}), how);
  if (isEvolved) bell(own.in({at: [250, 56], turn: -0.4}));
  hammer(own.in(isEvolved ? {at: [120, 10], turn: 0.9} : {at: [160, 20], turn: 1.7, size: 1.1}));
  arm(own, [-50, 60, 20, 110, isEvolved ? 90 : 126, 30], NEAR_ARM);
}

/** Evolved, the bell comes down on her. */
function falls(cut, how) {
  const own = bodyOnLegs(cut, LEGS, how);
  hammer(own.in({at: [-180, 30], turn: -1}));
  arm(own, [-60, 60, -130, 90, -170, 50], {sleeve: FAR, skin: SKIN});
  coat(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [0, -74]}), how);
  if (how.isEvolved) bell(own.in({at: [10, -210], turn: -0.1}));
  arm(own, [60, 60, 140, 60, 170, -20], {...NEAR_ARM, open: true});
}

export default fighter((cut, how) => (how.isHurt ? falls : how.strikes ? strikes : stands)(cut, how));
