// Keeper of the Long Watch: the opponent can't hide from her spyglass. Evolved, she blows her horn at them.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {bang} from '../things.mjs';

export const SKIN = '#ffcdb0';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#efe8ff';
export const BLUE = '#4a50d8';
export const RED = '#f0583c';

export function head(own, {isEvolved, isHurt}) {
  own('M-90 -40C-130 20 -120 120 -130 190C-90 210 -50 200 -40 170L-30 -20Z', HAIR, {shadow: 8});
  own('M-84 -40C-50 -70 74 -74 92 -40C112 20 96 84 24 94C-46 92 -100 40 -84 -40Z', SKIN, {shadow: 9});
  if (isEvolved && !isHurt)
    own(circle(-34, 50, 40, 36) + circle(86, 42, 32, 32), blend(SKIN, '#ff4a3c', 0.5), {shadow: 6});
  else person.mouth(own, {at: [20, 66], size: 0.7, kind: 'laughs'}, {isHurt});
  person.eyes(own, {at: [-24, -12, 62, -16], r: [36, 33], look: [0.8, 0], anger: 0.8, brow: '#b0a0e0'}, {isHurt});
  person.nose(own, [30, 24], [27, 22]);
  own('M-80 -50C-60 -150 0 -170 60 -160C-40 -180 -150 -160 -164 -60C-150 -30 -110 -40 -80 -50Z', BLUE, {shadow: 7});
  own('M-102 -44C-100 -150 20 -190 70 -150C100 -124 110 -90 108 -52C50 -80 -50 -76 -102 -44Z', BLUE, {shadow: 9});
  own(circle(-146, -50, 30), '#fffaf2', {shadow: 7});
  own(line([-102, -40, 0, -74, 110, -50], 30, 34, 30), '#ffc428', {shadow: 6});
}

const BRASS = '#f0a024';

/** The end of a spyglass that is held to an eye. */
function eyepiece(own) {
  own(circle(0, 0, 15, 36), '#ffe48a', {shadow: 6});
}

/** A spyglass. Its narrow end is at 0, 0. */
function spyglass(own) {
  own(line([0, 0, 60, 0], 50, 70), BRASS, {shadow: 7});
  own(line([56, 0, 110, 0], 96, 124), GOLD, {shadow: 8});
  own(circle(136, 0, 98, 104), '#ffc428', {shadow: 9});
  own(circle(140, 0, 78, 84), '#3a64c8', {shadow: 4});
  own('M84 58C150 40 196 -10 202 -52C222 0 204 74 146 84C118 84 96 74 84 58Z', '#6ab4f4', flat);
  own(star(124, -24, 34, 11, 4) + star(168, 22, 22, 8, 4), '#fff6c0', flat); // the stars that she watches
}

/** A horn that is blown at 0, 0. */
function horn(own) {
  own(line([0, 0, 50, 40, 110, 30, 160, -30], 26, 46, 80, 120), '#ffc428', {shadow: 9});
  own(circle(176, -48, 66, 88), '#ffe48a', {shadow: 8});
  own(circle(184, -50, 46, 66), '#b8501c', flat);
}

const LIGHT = blend(BLUE, '#ffffff', 0.14);

const coat = (own) => {
  own('M-76 20C-40 0 50 0 80 20C104 90 116 150 108 204C40 218 -50 218 -112 204C-116 150 -100 80 -76 20Z', BLUE, {shadow: 11}); // prettier-ignore
  own('M-56 10C-20 0 40 0 66 10C70 50 50 84 10 92C-40 84 -60 50 -56 10Z', RED, {shadow: 6});
};

/** The spyglass jumps out, right into a face. Evolved, the horn bangs. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: RED, shoe: '#4a4ab8'}, how);
  const [near, far] = [
    {sleeve: LIGHT, skin: SKIN, wide: 54},
    {sleeve: blend(BLUE, '#1c0848', 0.3), skin: SKIN},
  ];
  arm(own, [-50, 50, -130, 60, -190, strikes ? 90 : 30], {...far, open: true});
  coat(own.in({size: 0.86, at: [0, 14]}));
  const top = own.in({at: [0, -74], turn: strikes ? -0.2 : 0});
  head(top, how);
  if (!strikes) {
    if (isEvolved) horn(own.in({at: [170, -60], turn: -0.5, size: 0.8}));
    else spyglass(own.in({at: [70, -90], turn: -0.5, size: 0.9}));
    arm(own, [60, 60, 140, 60, 180, 0], {...near, open: true});
  } else if (isEvolved) {
    bang(own, {at: [290, -110]});
    horn(top.in({at: [44, 56], size: 1.2}));
    arm(own, [-40, 60, 20, 120, 110, 50], near);
  } else {
    own(line([74, -104, 170, -88], 44, 60), BRASS, {shadow: 7});
    eyepiece(own.in({at: [64, -106], turn: 0.1}));
    spyglass(own.in({at: [150, -86], turn: -0.06, size: 1.1}));
    arm(own, [-40, 60, 30, 110, 150, -20], near);
  }
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({at: [-60, 0], turn: isEvolved ? -0.04 : 0.1});
  boot(own, {at: [-64, 240], tone: '#3a3a9c'});
  boot(own, {at: [40, 236], tone: '#4a4ab8'});
  coat(own);
  head(own.in({at: [0, -74], turn: isEvolved ? -0.06 : 0.06}), how);
  if (isEvolved) horn(own.in({at: [44, -18], size: 1.06}));
  else {
    spyglass(own.in({at: [90, -98], turn: -0.04}));
    eyepiece(own.in({at: [70, -96]}));
  }
  limb(own, isEvolved ? [-70, 56, -60, 110, 30, 50] : [-70, 56, -130, 100, -84, 140], [54, 50, 42], LIGHT);
  fist(own, {at: isEvolved ? [56, 34] : [-70, 142], turn: isEvolved ? -0.9 : 0.2, skin: SKIN});
  limb(own, isEvolved ? [76, 56, 130, 70, 144, 50] : [76, 56, 140, 60, 136, -10], [54, 50, 42], LIGHT);
  fist(own, {at: isEvolved ? [142, 34] : [130, -38], turn: -1.3, skin: SKIN});
});
