// Twinblade Duelist: one blade asks, the other one answers. Evolved, she leaps, and doesn't even look.
import {legs, raisedArms} from '../acting.mjs';
import {blend, fighter, flat, GOLD, INK, line} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#a0643e';
const person = faceOf(SKIN);
const LIDS = blend(SKIN, '#5a2a6a', 0.3);
const HAIR = '#34285c';
const ROBE = '#6a3cc8';
const SASH = '#f03c4c';

function head(own, {isEvolved, strikes, isHurt}) {
  own(line([-30, -100, -70, -146, -10, -176, 70, -150, 120, -170], 44, 56, 56, 44, 8), HAIR, {shadow: 8});
  own('M-104 40C-130 -60 -90 -124 0 -126C90 -126 116 -60 100 10L60 -40L-60 60C-70 80 -96 76 -104 40Z', HAIR, {shadow: 9}); // prettier-ignore
  own('M-72 -30C-30 -60 60 -70 88 -36C106 10 90 60 40 92C-20 86 -84 40 -72 -30Z', SKIN, {shadow: 8});
  person.cheeks(own, [-40, 36, 80, 30], 15);
  const [at, r] = [[-14, -4, 62, -8], [35, 31]]; // prettier-ignore
  if (isEvolved && !isHurt)
    own(line([-46, -8, -14, 14, 18, -8], 8, 14, 8) + line([36, -10, 64, 8, 90, -12], 8, 14, 8), INK, flat);
  else person.eyes(own, {at, r, look: [0.8, 0], anger: 0.9, brow: HAIR, lids: 0.28, skin: LIDS}, {isHurt});
  person.mouth(own, {at: [36, 56], size: 0.66, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  person.nose(own, [36, 24], [15, 13]);
  own('M-84 10C-96 -90 90 -110 98 -20C60 -30 30 -50 14 -74C0 -40 -50 -20 -84 10Z', HAIR, {shadow: 8});
}

const hilt = (own) => {
  own(line([-30, 0, 20, 0], 20, 20), '#5a2a4c', {shadow: 4});
  own(line([26, -34, 26, 34], 20, 20), GOLD, {shadow: 6});
};
/** The blade that answers is straight. It points to the right. */
function answer(own) {
  own('M26 -24H170L226 0L170 24H26Z', '#ffb070', {shadow: 8});
  own('M30 -10H166L190 0H30Z', '#fff6d8', flat);
  hilt(own);
}
/** The other one is a question mark. */
function question(own) {
  own(line([26, 0, 84, 0, 110, 40, 160, 52, 196, 14, 180, -40, 136, -56], 34, 40, 42, 42, 40, 34, 12), '#6ae0ff', {shadow: 8}); // prettier-ignore
  hilt(own);
}

const body = (own) => {
  own('M-64 20C-30 0 50 0 72 20C84 80 80 130 74 180C30 196 -30 190 -66 176C-76 120 -76 70 -64 20Z', ROBE, {shadow: 11});
  own('M-20 6L30 70L66 10Z', '#fff6f0', {shadow: 3});
  own(line([-72, 126, 0, 140, 78, 122], 32, 36, 32), SASH, {shadow: 7});
};
const SLEEVE = blend(ROBE, '#ffffff', 0.14);

function threatens(own, how) {
  const {isEvolved} = how;
  const back = isEvolved ? [-30, 150, -110, 140, -150, 180] : [-30, 150, -84, 180, -116, 212];
  limb(own, back, [60, 52, 42], blend(ROBE, '#1c0c40', 0.3));
  boot(own, {at: isEvolved ? [-160, 216] : [-130, 238], turn: isEvolved ? 0.9 : 0.3, tone: SASH});
  limb(own, [-50, 40, -116, 50, -150, 6], [50, 46, 38], blend(ROBE, '#1c0c40', 0.2));
  const front = isEvolved ? [30, 150, 110, 140, 96, 196] : [30, 150, 96, 164, 90, 212];
  limb(own, front, [64, 58, 46], ROBE);
  boot(own, {at: isEvolved ? [94, 226] : [88, 240], turn: isEvolved ? 0.3 : 0, tone: SASH});
  body(own);
  head(own.in({at: [0, -92], turn: 0.06}), how);
  question(own.in({at: [-160, -14], turn: -1.8}));
  fist(own, {at: [-156, -8], turn: -1.7, skin: SKIN, size: 0.95});
  limb(own, [60, 50, 96, 80, 124, 50], [50, 46, 40], SLEEVE);
  answer(own.in({at: [138, 40], turn: isEvolved ? -0.8 : -0.5, size: 0.9}));
  fist(own, {at: [134, 42], turn: isEvolved ? -0.8 : -0.5, skin: SKIN, size: 0.95});
}

/** One blade thrusts. Evolved, both do. */
function thrusts(own, how) {
  const {isEvolved} = how;
  legs(own, {tone: ROBE, shoe: SASH, size: 1.1, lean: 0.3}, how);
  const rear = isEvolved ? [60, -150, 150, -96] : [-130, 40, -176, -20];
  limb(own, [-50, 40, ...rear], [50, 46, 38], blend(ROBE, '#1c0c40', 0.2));
  question(own.in({at: rear.slice(-2), turn: isEvolved ? 0 : -2.2, size: 1.1}));
  fist(own, {at: rear.slice(-2), turn: isEvolved ? 0 : -2.2, skin: SKIN, size: 0.95});
  body(own);
  head(own.in({at: [6, -80], turn: -0.12}), how);
  limb(own, [60, 50, 110, 60, 168, 36], [50, 46, 40], SLEEVE);
  answer(own.in({at: [186, 30], turn: -0.2, size: 1.14}));
  fist(own, {at: [184, 30], turn: -0.2, skin: SKIN});
}

function falls(own, how) {
  question(own.in({at: [-190, -20], turn: -2}));
  answer(own.in({at: [186, -60], turn: -0.9, size: 0.9}));
  raisedArms(own, {sleeve: ROBE, skin: SKIN});
  legs(own, {tone: ROBE, shoe: SASH}, how);
  body(own);
  head(own.in({at: [0, -92]}), how);
}

export const draw = (cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const lean = strikes ? {turn: 0.3, at: [-90, 10]} : isEvolved ? {turn: -0.1, at: [0, 10]} : {at: [-10, 24]};
  (isHurt ? falls : strikes ? thrusts : threatens)(cut.in({size: 0.9, ...lean}), how);
};
export default fighter(draw);
