// Comet Caller: she shouts into her tin, because the comet is late. Evolved, it has come, and she pushes it at the
// opponent.
import {legs, raisedArms} from '../acting.mjs';
import {eyes, glasses, mouth, onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, many, star} from '../kit.mjs';
import {arm, fist, limb, palm, restingArm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f6c8a8';
const person = faceOf(SKIN);
const PINK = '#f0487c';
const WHITE = '#fff6fa';
const BLUE = '#4a5ae0';
const CURLER = '#ff9ac0';
const ICE = '#8ae4ff';

function head(own, how) {
  const {isEvolved} = how;
  own(
    many(3, (i) => circle(-92 + i * 4, -20 + i * 40, 27, 22)),
    CURLER,
    {shadow: 8},
  );
  own(circle(0, 6, 98, 90), SKIN, {shadow: 9});
  person.cheeks(own, [-50, 42, 82, 38]);
  person.mouth(own, {at: [32, 60], size: isEvolved ? 0.9 : 0.8, turn: -0.1, kind: isEvolved ? 'laughs' : 'roars'}, how);
  const look = {at: [-20, -4, 64, -8], r: [32, 29]};
  person.eyes(own, {...look, anger: isEvolved ? 0.2 : 0.7, brow: '#a088c8'}, how);
  if (!how.isHurt) glasses(own, look);
  person.nose(own, [28, 26], [19, 15]);
  const hat = onHead(own, how);
  hat('M-98 -34C-110 -120 -50 -150 20 -146C-60 -170 -150 -130 -176 -30C-150 -50 -120 -50 -98 -34Z', blend(BLUE, '#1c0c60', 0.2), {shadow: 8}); // prettier-ignore
  hat(star(-176, -16, 40, 20, 5), GOLD, {shadow: 8});
  hat('M-100 -36C-110 -110 -50 -150 10 -148C70 -146 104 -100 98 -40C40 -70 -40 -66 -100 -36Z', BLUE, {shadow: 10});
  hat(
    many(6, (i) => circle(-92 + i * 37, -44 - 20 * Math.sin((i * Math.PI) / 5), 25)),
    WHITE,
    {shadow: 6},
  );
}

const slippers = (own) => {
  for (const x of [-62, 58]) {
    own(line([x + 18, 206, x + 4, 172], 18, 14) + line([x + 40, 206, x + 44, 174], 18, 14), WHITE, {shadow: 5});
    own(circle(x + 18, 220, 48, 22), WHITE, {shadow: 8});
  }
};
function gown(own, isFlying) {
  if (!isFlying) slippers(own);
  own('M-70 30H70C120 70 140 140 130 206C50 224 -60 224 -134 206C-142 140 -120 70 -70 30Z', PINK, {shadow: 12});
  own(
    many(7, (i) => circle(-78 + i * 26, 52 + 16 * Math.sin((i * Math.PI) / 6), 24)),
    WHITE,
    {shadow: 6},
  );
}

function tin(own) {
  own('M-56 -40L50 -66V66L-56 40Z', '#d8e0f8', {shadow: 10});
  own('M-30 -46L20 -59V59L-30 46Z', '#ff7a2a', flat);
  own(circle(50, 0, 26, 68), '#f4f8ff', {shadow: 6});
  own(circle(52, 0, 18, 56), '#4a3a8a', flat);
}

function comet(own, how) {
  own('M-60 -84C-150 -120 -200 -110 -270 -60C-230 -60 -220 -50 -214 -30C-250 -20 -270 0 -280 40C-220 0 -160 30 -70 70Z', '#4a9aff', {shadow: 8}); // prettier-ignore
  own(circle(0, 0, 112, 106), ICE, {shadow: 12});
  brush(own)(circle(30, -50, 44, 22), '#ffffff', 12, 0.8);
  mouth(own, {at: [24, 44], size: 0.8, kind: 'laughs'}, how);
  eyes(own, {at: [-20, -16, 64, -18], r: [27, 25], anger: null}, how);
}

const SLEEVE = blend(PINK, '#ffffff', 0.14);
const REAR_ARM = {sleeve: SLEEVE, skin: SKIN, wide: 54};

/** When she strikes, the opponent gets the tin on the head. */
function calls(cut, how) {
  const {strikes} = how;
  const own = strikes ? cut.in({at: [-100, 0], turn: 0.3}) : cut;
  gown(own);
  restingArm(own, [-68, 88, -150, 118, -108, 160], REAR_ARM);
  head(own.in({at: [-6, -60], turn: -0.1}), how);
  tin(own.in(strikes ? {at: [230, -30], turn: 1.2, size: 1.5} : {at: [142, -26], turn: -0.14, size: 1.1}));
  const hand = strikes ? [172, -40] : [134, 28];
  limb(own, [60, 90, ...(strikes ? [150, 70] : [130, 110]), hand[0], hand[1] + 18], [58, 54, 44], SLEEVE);
  fist(own, {at: hand, turn: strikes ? -0.4 : -1.2, skin: SKIN, size: 0.95});
}

/** When she strikes, she lets the comet go. */
function pushes(own, how) {
  const {strikes} = how;
  const she = own.in(strikes ? {at: [-150, 0], turn: 0.3} : {at: [-110, 0], turn: 0.08});
  comet(own.in(strikes ? {at: [206, 40], size: 1.04, turn: 0.24} : {at: [150, -10], size: 0.96, turn: 0.34}), how);
  if (strikes) arm(she, [-64, 84, -140, 90, -170, 30], {...REAR_ARM, open: true, flip: -1});
  gown(she);
  head(she.in({at: [0, -60]}), how);
  const hand = strikes ? [168, -6] : [148, 26];
  if (!strikes) restingArm(she, [-68, 88, -150, 118, -108, 160], REAR_ARM);
  limb(she, [56, 88, 104, 106, hand[0] - 16, hand[1] + 12], [58, 54, 46], SLEEVE);
  palm(she, {at: hand, turn: strikes ? 1 : 0.8, skin: SKIN});
}

function falls(own, how) {
  tin(own.in({at: [196, -90], turn: -0.8}));
  raisedArms(own, {sleeve: PINK, skin: SKIN});
  legs(own, {tone: PINK, shoe: WHITE}, how);
  gown(own, true);
  head(own.in({at: [0, -60]}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.isEvolved ? pushes : calls)(cut, how));
