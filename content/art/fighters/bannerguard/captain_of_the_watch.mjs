// Captain of the Watch: he sleeps on his feet, and salutes the opponent. Evolved, he has woken up, and nobody should
// have done that.
import {legs, poseOf, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, many} from '../kit.mjs';
import {boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffb898';
const person = faceOf(SKIN, {hasLashes: false});
const GREY = '#c8bcf0';
const RED = '#e2303c';
const CAP = '#d4dcff';
const STRIPE = '#3f78e4';
const GLOVE = '#f4f0ff';
const EYES = {at: [-22, -6, 66, -10], r: [35, 32]};

/** Where the tip of his nightcap hangs. */
const TIPS = {
  stands: {tip: [-120, -120, -176, -20]},
  strikes: {tip: [90, -190, 160, -140]},
  falls: {tip: [-120, -120, -176, -20]},
  evolved: {stands: {tip: [-150, -130, -214, -76]}, strikes: {tip: [-150, -130, -214, -76]}},
};
function cap(own, how) {
  const hat = onHead(own, how);
  const {tip} = poseOf(TIPS, how);
  hat('M-104 -40C-100 -150 40 -190 104 -52C60 -76 -50 -72 -104 -40Z', CAP, {shadow: 9});
  hat(line([-10, -100, ...tip], 120, 74, 36), CAP, {shadow: 8});
  hat(line([-66, -138, -50, -104, -66, -64], 26, 34, 26), STRIPE, {shadow: 3});
  hat(line([30, -136, 48, -106, 46, -76], 26, 34, 26), STRIPE, {shadow: 3});
  hat(circle(...tip.slice(2), 32), STRIPE, {shadow: 7});
  hat(line([-100, -42, -10, -74, 102, -52], 24, 28, 24), STRIPE, {shadow: 5});
}

function head(own, how) {
  const {isEvolved, isHurt} = how;
  own('M-100 -30C-134 0 -130 50 -96 70C-60 60 -40 20 -50 -30Z', GREY, {shadow: 9});
  own('M-80 -30C-50 -66 74 -70 94 -34C114 20 106 86 36 104C-44 102 -96 40 -80 -30Z', SKIN, {shadow: 8});
  person.cheeks(own, [-50, 30, 88, 26]);
  const isAwake = isEvolved || isHurt;
  person.mouth(own, {at: [26, 74], size: isEvolved ? 0.9 : 0.62, kind: isEvolved ? 'roars' : 'oh'}, how);
  if (isAwake) person.eyes(own, {...EYES, anger: 0.9, brow: '#b4a8d8'}, how);
  else {
    own(line([-56, -6, -22, 14, 10, -8], 8, 14, 8) + line([40, -10, 68, 8, 94, -14], 8, 14, 8), INK, flat);
    own(line([-58, -36, -24, -50, 6, -38], 12, 20, 12) + line([44, -42, 70, -54, 96, -44], 12, 20, 12), GREY, {
      shadow: 4,
    });
  }
  own(
    'M30 28C0 14 -40 40 -72 34C-100 30 -104 4 -96 -8C-124 10 -124 50 -92 66C-50 82 6 74 30 54C56 74 100 78 132 58C160 40 156 0 134 -14C142 6 130 30 106 34C80 38 56 16 30 28Z',
    GREY,
    {shadow: 7},
  );
  person.nose(own, [32, 16], [30, 24]);
  cap(own, how);
}

function halberd(own) {
  own(line([0, 150, 0, -130], 20, 20), '#b06a3c', {shadow: 6});
  own('M-6 -120C30 -150 70 -140 86 -150C100 -100 96 -60 80 -20C60 -44 30 -46 -6 -60Z', '#c4ccf0', {shadow: 8});
  own('M-20 -110L0 -190L20 -110Z', '#e8ecff', {shadow: 6});
}

const body = (own) => {
  own('M-96 20C-60 -20 70 -20 104 20C150 90 144 170 108 200C50 214 -60 214 -104 200C-140 160 -136 80 -96 20Z', RED, {shadow: 11}); // prettier-ignore
  own(
    many(3, (i) => line([-6, 76 + i * 42, 48, 82 + i * 42, 100, 74 + i * 42], 15, 17, 15)),
    GOLD,
    {shadow: 5},
  );
  own(circle(-92, 36, 38, 24) + circle(98, 36, 38, 24), GOLD, {shadow: 8});
};
const boots = (own) => {
  boot(own, {at: [-84, 238], tone: '#4a2a60', size: 1.05});
  boot(own, {at: [32, 238], tone: '#5a3474', size: 1.05});
};

/** When he strikes, he topples over, fast asleep. */
function sleeps(cut, how) {
  const own = how.strikes
    ? cut.in({at: [-180, 196], turn: 0.86}).in({at: [0, -240]})
    : cut.in({turn: 0.13, at: [0, 2]});
  boots(own);
  limb(own, [-92, 44, -134, 100, -112, 150], [54, 48, 42], blend(RED, '#ffffff', 0.1));
  fist(own, {at: [-110, 164], turn: 1.5, skin: GLOVE, size: 0.9});
  body(own);
  head(own.in({at: [0, -74], turn: 0.14}), how);
  limb(own, [96, 50, 176, 20, 146, -70], [54, 48, 40], blend(RED, '#ffffff', 0.1));
  palm(own, {at: [128, -104], turn: -0.9, skin: GLOVE});
}

function isAwake(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {turn: 0.24, at: [-90, 10]} : {turn: -0.06, at: [0, 2]});
  boots(own);
  if (!strikes) {
    limb(own, [-90, 50, -160, 70, -176, 20], [56, 50, 42], blend(RED, '#40103c', 0.3));
    halberd(own.in({at: [-186, 10], turn: -0.16}));
    fist(own, {at: [-180, 14], turn: -1.6, skin: GLOVE});
  }
  body(own);
  head(own.in({at: [0, -74], turn: -0.04}), how);
  const hand = strikes ? [170, 66] : [190, 30];
  limb(own, [96, 50, 140, strikes ? 100 : 70, ...hand], [54, 48, 40], blend(RED, '#ffffff', 0.1));
  if (strikes) {
    halberd(own.in({at: [176, 60], turn: 1.5, size: 1.1}));
    limb(own, [-90, 50, -70, 130, 40, 84], [56, 50, 42], blend(RED, '#40103c', 0.2));
    fist(own, {at: [58, 72], skin: GLOVE});
  }
  fist(own, {at: [hand[0] + 14, hand[1] - 10], turn: strikes ? 0 : -0.6, skin: GLOVE});
}

function falls(own, how) {
  raisedArms(own, {sleeve: RED, skin: GLOVE});
  legs(own, {tone: RED, shoe: '#5a3474'}, how);
  body(own);
  head(own.in({at: [0, -74]}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.isEvolved ? isAwake : sleeps)(cut, how));
