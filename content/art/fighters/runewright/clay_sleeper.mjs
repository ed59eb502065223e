// Clay Sleeper: it sleeps on its feet, and will soon fall on the opponent. Only the bird in its hair is ready to fight.
// Evolved, the alarm clock has rung, and flies.
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, INK, line, rect} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';

const CLAY = '#c894d4';
const SHADE = '#9a66b4';
const MOSS = '#6ac04a';
const BIRD = '#2a9af0';

function clock(own) {
  own(circle(-44, -66, 32, 26) + circle(44, -66, 32, 26), '#ffc83a', {shadow: 8});
  own(circle(0, 0, 82), '#e8343c', {shadow: 10});
  own(circle(0, 0, 60), '#fffaf0', flat);
  own(line([0, 4, 0, -40], 13, 11) + line([0, 4, 28, 18], 13, 11), INK, flat);
}

function bird(own, how) {
  own('M-50 30C-80 10 -90 -6 -96 -30C-70 -24 -50 -24 -40 -20C-30 -70 40 -70 50 -16C54 30 20 50 -10 50C-30 50 -40 44 -50 30Z', BIRD, {shadow: 8}); // prettier-ignore
  own('M40 -18L92 0L44 20Z', '#ffb02a', {shadow: 5});
  eyes(own, {kind: 'wild', iris: '#ffd03a', at: [-6, -18, 30, -20], r: [17, 15], anger: 1}, how);
}

function head(own, how) {
  const {isEvolved} = how;
  bird(own.in({at: [-20, -150], size: 1.05, turn: isEvolved ? -0.3 : 0}), how);
  own('M-100 -134C-60 -110 30 -110 72 -134C76 -90 40 -66 -14 -66C-70 -66 -104 -90 -100 -134Z', '#a8703c', {shadow: 10});
  own('M-132 10C-134 -70 -70 -104 0 -104C80 -104 134 -64 134 12C134 80 80 112 0 112C-80 112 -130 80 -132 10Z', CLAY, {shadow: 12}); // prettier-ignore
  own('M-126 -20C-130 -80 -60 -112 0 -110C60 -112 112 -84 124 -34C90 -50 80 -70 56 -66C30 -60 20 -84 -10 -78C-40 -74 -50 -50 -76 -52C-100 -52 -110 -40 -126 -20Z', MOSS, {shadow: 8}); // prettier-ignore
  cheeks(own, [-76, 36, 108, 34], 28);
  if (isEvolved || how.isHurt) {
    mouth(own, {at: [28, 66], size: 1.05, kind: 'roars'}, how);
    eyes(own, {at: [-34, -10, 72, -14], r: [40, 37], anger: 0.8, brow: '#5c2c78', iris: '#3a9a4a'}, how);
  } else {
    sleep(own);
  }
  own(circle(22, 22, 34, 26), '#9c5cc4', {shadow: 6}); // its nose
  brush(own)(circle(30, 12, 12, 6), '#fff4e4', 2.4, 0.85);
  if (!isEvolved && !how.isHurt) {
    own(circle(112, 62, 42), '#a8ecff', {shadow: 5}); // a bubble, as sleepers have them in comics
    own(circle(126, 46, 11, 9), '#ffffff', flat);
  }
}
function sleep(own) {
  own(line([-74, -2, -36, 18, 0, 0], 9, 15, 9) + line([46, -2, 80, 16, 112, -4], 9, 15, 9), INK, flat);
  own(circle(40, 74, 25, 22), '#5c1030', flat);
}

const body = (own) => {
  own('M-90 10C-140 80 -150 204 -100 214C-40 224 50 224 104 214C150 204 140 80 90 10Z', blend(CLAY, SHADE, 0.4), {shadow: 12}); // prettier-ignore
  brush(own)(circle(20, 130, 60, 50), '#f4d4ff', 20, 0.5);
  own('M-128 130C-100 150 -80 120 -50 146C-20 166 0 130 30 148C60 164 90 128 130 134C142 180 134 210 104 216C50 226 -40 226 -100 216C-136 206 -138 170 -128 130Z', MOSS, {shadow: 8}); // prettier-ignore
};
const feet = (own) => own(rect(-104, 180, 90, 60, 28) + rect(20, 180, 90, 60, 28), SHADE, {shadow: 8});
const bodysArm = (own, points, tone = CLAY) => limb(own, points, [84, 76, 64], tone);

/** When it strikes, it falls over. */
function sleeps(cut, how) {
  const {strikes} = how;
  const at = strikes ? [-180, 156] : [0, 210];
  const own = cut.in({at, turn: strikes ? 1.02 : 0.14}).in({at: [0, -210]});
  if (strikes) feet(own);
  else feet(cut);
  bodysArm(own, [-90, 50, -140, 110, -126, 176], SHADE);
  body(own);
  bodysArm(own, strikes ? [104, 70, 190, 60, 216, -10] : [104, 70, 164, 130, 146, 190]);
  head(own.in({at: [10, -56], turn: 0.16}), how);
}

/** When it strikes, the alarm clock does. */
function isAwake(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {at: [-100, 0], turn: 0.26} : {turn: 0.02});
  feet(own);
  const hand = strikes ? [196, -30] : [-188, -74];
  if (!strikes) {
    bodysArm(own, [-90, 60, -180, 40, -190, -50], SHADE);
    clock(own.in({at: [-186, -140], turn: -0.3}));
    fist(own, {at: hand, turn: -1.4, skin: CLAY, size: 1.25});
  } else bodysArm(own, [-90, 60, -180, 90, -210, 40], SHADE);
  body(own);
  if (!strikes) bodysArm(own, [96, 80, 176, 116, 206, 60]);
  head(own.in({at: [10, -56], turn: -0.04}), how);
  if (strikes) {
    bodysArm(own, [96, 60, 160, 40, 190, -10]);
    clock(own.in({at: [270, 30], turn: 1.2, size: 1.2}));
    fist(own, {at: hand, turn: 0.6, skin: CLAY, size: 1.3});
  } else fist(own, {at: [212, 40], turn: -0.5, skin: CLAY, size: 1.25});
}

function falls(own, how) {
  bodysArm(own, [-80, 60, -160, 60, -200, -10], SHADE);
  fist(own, {at: [-206, -30], turn: -1.9, skin: CLAY, size: 1.2});
  bodysArm(own, [-30, 180, 60, 220, 110, 210], SHADE);
  bodysArm(own, [40, 160, 140, 160, 190, 120]);
  body(own);
  bodysArm(own, [90, 60, 170, 40, 200, -30]);
  fist(own, {at: [208, -50], turn: -1.2, skin: CLAY, size: 1.2});
  head(own.in({at: [0, -56]}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.isEvolved ? isAwake : sleeps)(cut, how));
