// Echo Courier: she shouts so loud that it hits the opponent. Evolved, she blows a horn as large as herself.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, of} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {bang} from '../things.mjs';

const SKIN = '#c4703c';
const person = faceOf(SKIN);
const HAIR = '#ff6a1c';
const BLUE = '#2c50d8';
const FAR_BLUE = blend(BLUE, '#1c0858', 0.3);

const braid = (own, points) => {
  of(own, 'hair');
  for (const [i, [x, y]] of points.entries()) own(circle(x, y, 34 - i * 4, 30 - i * 3), HAIR, {shadow: 6});
};

function head(own, {isEvolved, isHurt}) {
  braid(own, [[-104, -10], [-142, -24], [-176, -50], [-200, -84]]); // prettier-ignore
  of(own, 'hair');
  own(circle(-20, -30, 100, 90), HAIR, {shadow: 8});
  of(own, 'skin');
  if (isEvolved) own('M-80 -40C-76 -90 92 -90 100 -40C116 20 90 76 14 78C-60 76 -90 20 -80 -40Z', SKIN, {shadow: 9});
  else own('M-80 -40C-76 -90 92 -90 100 -40C118 30 104 106 18 110C-64 106 -94 30 -80 -40Z', SKIN, {shadow: 9});
  const r = isEvolved ? [32, 30] : [26, 24];
  if (isEvolved) {
    person.cheeks(own, [-30, 30, 76, 26], 34);
    person.mouth(own, {at: [50, 50], size: 0.7, kind: 'oh'}, {isHurt});
  } else person.mouth(own, {at: [20, 54], size: 1.05, kind: 'roars'}, {isHurt});
  person.eyes(own, {at: [-26, -36, 58, -40], r, anger: isEvolved ? 0.6 : 0.9, brow: '#a8340c'}, {isHurt});
  person.nose(own, [22, -10], [18, 14]);
  of(own, 'hat');
  own('M-104 -54C-110 -150 110 -156 112 -62C50 -88 -50 -84 -104 -54Z', BLUE, {shadow: 8});
  own(line([-102, -56, 6, -84, 114, -64], 26, 28, 26), GOLD, {shadow: 6});
  own(circle(12, -116, 20), GOLD, {shadow: 5});
}

function horn(own) {
  of(own, 'paper');
  own('M0 -14C80 -18 130 -40 176 -104L206 100C150 46 80 20 0 14Z', '#ffc02c', {shadow: 10});
  own(circle(192, -2, 38, 106), '#ffe07c', {shadow: 6, turn: -0.1});
  own(circle(196, -2, 24, 84), '#b8501c', {shadow: 0, turn: -0.1});
}

const LIGHT = blend(BLUE, '#ffffff', 0.14);

const body = (own) => {
  of(own, 'paper');
  own('M-66 40C-50 10 60 10 76 40C100 90 100 140 86 172H-76C-96 140 -90 90 -66 40Z', BLUE, {shadow: 10});
};
const collar = (own) => {
  of(own, 'paper');
  own(line([-58, 36, 10, 56, 76, 34], 24, 26, 24), GOLD, {shadow: 6});
};

/** Her shout hits like a fist. Evolved, it comes out of the horn. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: BLUE, shoe: '#8a3c2c'}, how);
  arm(own, [-50, 60, -120, 30, -190, 40], {sleeve: FAR_BLUE, skin: SKIN, open: true});
  body(own);
  if (how.isEvolved) {
    bang(own, {at: [304, -90], size: 1.05});
    head(own.in({at: [-6, -74], turn: -0.2, size: 1.14}), how);
    collar(own);
    horn(own.in({at: [60, -18], turn: -0.3, size: 1.06}));
    arm(own, [-54, 80, 30, 130, 106, 34], {sleeve: LIGHT, skin: SKIN, wide: 50});
    return;
  }
  bang(own, {at: [160, -64], size: 1.3});
  head(own.in({at: [30, -92], turn: -0.2, size: 1.16}), how);
  collar(own);
  arm(own, [-50, 70, -100, 130, -170, 120], {sleeve: LIGHT, skin: SKIN, wide: 50, open: true});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: BLUE, shoe: '#8a3c2c'}, how);
  arm(own, [-50, 60, -130, 80, -180, 40], {sleeve: FAR_BLUE, skin: SKIN, open: true});
  body(own);
  head(own.in({at: [6, how.isEvolved ? -64 : -92]}), how);
  collar(own);
  if (how.isEvolved) horn(own.in({at: [20, -330], turn: 1.6, size: 0.9})); // it sits on her head
  arm(own, [60, 60, 150, 50, 180, -20], {sleeve: LIGHT, skin: SKIN, open: true});
}

export default fighter((own, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(own, how);
  if (how.isHurt) return falling(own, how);
  limb(own, [-30, 140, -76, 166, -110, 186], [48, 44, 38], FAR_BLUE);
  boot(own, {at: [-128, 206], tone: '#8a3c2c', turn: 0.5});
  limb(own, [30, 140, 44, 180, 40, 216], [50, 46, 40], BLUE);
  boot(own, {at: [38, 240], tone: '#8a3c2c'});
  if (!isEvolved) {
    limb(own, [60, 60, 150, 70, 150, 10], [48, 46, 38], FAR_BLUE);
    palm(own, {at: [146, -12], turn: 0.1, skin: SKIN, flip: -1});
  }
  body(own);
  head(own.in(isEvolved ? {at: [-6, -74], turn: -0.1, size: 1.14} : {at: [6, -92], turn: 0.04}), how);
  collar(own);
  if (isEvolved) {
    horn(own.in({at: [64, -18], turn: -0.2, size: 1.06}));
    limb(own, [-54, 80, 30, 130, 106, 44], [50, 48, 40], LIGHT);
    fist(own, {at: [114, -4], turn: -0.9, skin: SKIN});
  } else {
    limb(own, [-56, 70, -130, 80, -112, 10], [50, 48, 40], LIGHT);
    palm(own, {at: [-104, -14], turn: 0.2, skin: SKIN});
  }
});
