// Echo Courier: she listens and runs with a letter, which is loud when it arrives. Evolved, she blows a horn as large as herself.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, rect} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {bang} from '../things.mjs';

const SKIN = '#c4703c';
const person = faceOf(SKIN);
const HAIR = '#ff6a1c';
const BLUE = '#2c50d8';
const FAR_BLUE = blend(BLUE, '#1c0858', 0.3);

const braid = (own, points) => {
  for (const [i, [x, y]] of points.entries()) own(circle(x, y, 34 - i * 4, 30 - i * 3), HAIR, {shadow: 6});
};

export function head(own, {isEvolved, isHurt}) {
  braid(own, [[-104, -10], [-142, -24], [-176, -50], [-200, -84]]); // prettier-ignore
  own(circle(-20, -30, 100, 90), HAIR, {shadow: 8});
  own('M-80 -40C-76 -90 92 -90 100 -40C116 20 90 76 14 78C-60 76 -90 20 -80 -40Z', SKIN, {shadow: 9});
  if (isEvolved) {
    person.cheeks(own, [-30, 30, 76, 26], 34);
    person.mouth(own, {at: [50, 48], size: 0.5, kind: 'oh'}, {isHurt});
  } else person.mouth(own, {at: [26, 42], size: 0.58, kind: 'smirks'}, {isHurt});
  person.eyes(own, {at: [-24, -20, 58, -24], r: [26, 24], anger: 0, brow: '#a8340c'}, {isHurt});
  person.nose(own, [24, 10], [14, 11]);
  own('M-92 -66C-40 -90 60 -92 106 -70C112 -50 108 -34 100 -24C92 -46 70 -58 40 -62C0 -60 -50 -56 -70 -4C-90 -16 -98 -40 -92 -66Z', HAIR, {shadow: 6}); // prettier-ignore
  own('M-104 -54C-110 -150 110 -156 112 -62C50 -88 -50 -84 -104 -54Z', BLUE, {shadow: 8});
  own(line([-102, -56, 6, -84, 114, -64], 26, 28, 26), GOLD, {shadow: 6});
  own(circle(12, -116, 20), GOLD, {shadow: 5});
}

function letter(own) {
  own(rect(-70, -46, 140, 92, 8), '#fff6e0', {shadow: 8});
  own(line([-66, -40, 0, 14, 66, -40], 7, 7), '#d8b48c', flat);
  own(circle(0, 10, 19), '#f0446c', {shadow: 4});
}

const HEART = 'M0 40C-62 -6 -50 -50 -24 -46C-8 -44 0 -30 0 -24C0 -30 8 -44 24 -46C50 -50 62 -6 0 40Z';
/** An open letter, out of which hearts fly to the right. */
function greeting(own) {
  own('M-60 -50L-112 0L-60 50Z', '#ffe8c0', {shadow: 6}); // its flap
  own(rect(-62, -52, 84, 104, 8), '#fff6e0', {shadow: 8});
  own(line([18, -46, -26, 0, 18, 46], 7, 7), '#d8b48c', flat);
  // everything hangs together, or it would be cut off
  for (const [x, y, size, turn, tone] of [
    [36, -40, 0.66, -0.5, '#ffd02c'],
    [40, 44, 0.66, 0.5, '#2cd4c0'],
    [78, -88, 0.84, -0.3, '#ff8cc0'],
    [86, 88, 0.84, 0.4, '#ff8cc0'],
    [132, -56, 0.62, 0.3, '#2cd4c0'],
    [138, 56, 0.62, -0.1, '#ffd02c'],
    [90, 0, 1.4, 0.2, '#ff3c74'],
  ])
    own(HEART, tone, {at: [x, y], size, turn, shadow: 6});
}

function horn(own) {
  own('M0 -14C80 -18 130 -40 176 -104L206 100C150 46 80 20 0 14Z', '#ffc02c', {shadow: 10});
  own(circle(192, -2, 38, 106), '#ffe07c', {shadow: 6, turn: -0.1});
  own(circle(196, -2, 24, 84), '#b8501c', {shadow: 0, turn: -0.1});
}

const LIGHT = blend(BLUE, '#ffffff', 0.14);

const body = (own) => {
  own('M-66 40C-50 10 60 10 76 40C100 90 100 140 86 172H-76C-96 140 -90 90 -66 40Z', BLUE, {shadow: 10});
};
const collar = (own) => {
  own(line([-58, 36, 10, 56, 76, 34], 24, 26, 24), GOLD, {shadow: 6});
};

/** Her letter is a loud greeting. Evolved, a bang comes out of the horn. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: BLUE, shoe: '#8a3c2c'}, how);
  if (how.isEvolved) arm(own, [-50, 60, -120, 60, -160, 20], {sleeve: FAR_BLUE, skin: SKIN});
  body(own);
  if (how.isEvolved) {
    bang(own, {at: [304, -90], size: 1.05});
    head(own.in({at: [-6, -60], turn: -0.2, size: 1.14}), how);
    collar(own);
    horn(own.in({at: [60, -18], turn: -0.3, size: 1.06}));
    arm(own, [-54, 80, 30, 130, 106, 34], {sleeve: LIGHT, skin: SKIN, wide: 50});
    return;
  }
  head(own.in({at: [0, -54], turn: -0.16, size: 1.08}), how);
  collar(own);
  greeting(own.in({at: [226, -20], turn: -0.3, size: 1.1}));
  arm(own, [50, 70, 100, 96, 158, 50], {sleeve: LIGHT, skin: SKIN, wide: 50});
  arm(own, [-50, 70, -110, 110, -150, 70], {sleeve: LIGHT, skin: SKIN, wide: 50});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: BLUE, shoe: '#8a3c2c'}, how);
  arm(own, [-50, 60, -130, 90, -160, 50], {sleeve: FAR_BLUE, skin: SKIN});
  body(own);
  head(own.in({at: [6, -54], size: 1.08}), how);
  collar(own);
  if (how.isEvolved)
    horn(own.in({at: [20, -330], turn: 1.6, size: 0.9})); // it sits on her head
  else letter(own.in({at: [196, -60], turn: 0.4}));
  arm(own, [60, 60, 130, 70, 160, 0], {sleeve: LIGHT, skin: SKIN});
}

export function running(own, how) {
  const {isEvolved} = how;
  limb(own, [-30, 140, -76, 166, -110, 186], [48, 44, 38], FAR_BLUE);
  boot(own, {at: [-128, 206], tone: '#8a3c2c', turn: 0.5});
  limb(own, [30, 140, 64, 176, 66, 216], [50, 46, 40], BLUE);
  boot(own, {at: [66, 240], tone: '#8a3c2c'});
  body(own);
  head(own.in(isEvolved ? {at: [-6, -60], turn: -0.1, size: 1.14} : {at: [0, -54], turn: 0.04, size: 1.1}), how);
  collar(own);
  if (isEvolved) {
    horn(own.in({at: [64, -18], turn: -0.2, size: 1.06}));
    limb(own, [-54, 80, 30, 130, 106, 44], [50, 48, 40], LIGHT);
    fist(own, {at: [114, -4], turn: -0.9, skin: SKIN});
  } else {
    letter(own.in({at: [184, 50], turn: -0.2}));
    arm(own, [56, 80, 80, 120, 120, 90], {sleeve: LIGHT, skin: SKIN});
    arm(own, [-56, 76, -136, 60, -112, -6], {sleeve: LIGHT, skin: SKIN, open: true, turn: 0.3, size: 0.9}); // at her ear
  }
}

export default fighter((own, how) => {
  if (how.strikes) striking(own, how);
  else if (how.isHurt) falling(own, how);
  else running(own, how);
});
