// Folding Scribe: he aims a letter, folded into a paper plane, like a javelin. Evolved, he has folded
// a swan, and rides it.
import {legs, raisedArms} from '../acting.mjs';
import {glasses, onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#a86a48';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#fbf6ff';
const COAT = '#e0446c';
const TEAL = '#1fa8a8';

/** It flies to the right. */
function plane(own) {
  own('M-150 -74L200 0L-60 10Z', '#dfe8ff', {shadow: 8});
  own('M-110 4L200 0L-90 66Z', '#8fa6e6', {shadow: 8});
  own('M-184 34L200 0L-80 -12Z', '#ffffff', {shadow: 8});
}

function head(own, {isEvolved, isHurt}) {
  own(circle(-84, 8, 24, 28), SKIN, {shadow: 8});
  own('M-88 -10C-90 -80 -50 -92 4 -92C70 -92 96 -50 94 0C92 60 50 92 0 92C-50 92 -86 50 -88 -10Z', SKIN, {shadow: 9});
  person.cheeks(own, [-50, 30, 84, 22]);
  beard(own, 'M-92 16C-50 40 -30 26 0 26C40 26 70 30 98 4C110 70 70 160 -30 170C-10 140 -20 130 -40 120C-80 100 -96 60 -92 16Z', WHITE, [10, 0], 8); // prettier-ignore
  person.mouth(
    own,
    {at: [28, 74], size: isEvolved ? 0.84 : 0.62, turn: -0.1, kind: isEvolved ? 'laughs' : 'roars'},
    {isHurt},
  );
  beard(own, 'M22 30C0 20 -40 26 -64 56C-30 66 0 60 22 48C50 60 90 54 116 34C90 20 50 20 22 30Z', WHITE, [22, 10], 6);
  const look = {at: [-22, -10, 58, -14], r: [30, 28]};
  person.eyes(own, {...look, anger: isEvolved ? -0.2 : 0.8, brow: WHITE}, {isHurt});
  if (!isHurt) glasses(own, look);
  person.nose(own, [26, 18], [14, 16]);
  const hat = onHead(own, {isHurt});
  hat('M-92 -42C-100 -120 -60 -140 0 -142C64 -142 100 -110 94 -50C40 -72 -40 -70 -92 -42Z', TEAL, {shadow: 10});
  hat(line([-88, -50, 0, -68, 76, -68, 138, -42], 20, 26, 32, 24), '#14567c', {shadow: 6});
  hat(circle(26, -106, 18), GOLD, {shadow: 4});
}

const SHOE = '#7c48a0';
const SLEEVE = blend(COAT, '#ffffff', 0.16);
const coat = (own) => own('M-50 50H54C78 100 86 160 84 200C30 212 -60 212 -104 194C-92 130 -70 90 -50 50Z', COAT, {shadow: 10}); // prettier-ignore

function aims(own, how) {
  boot(own, {at: [-84, 236], tone: '#6a3a8a', turn: 0.2});
  boot(own, {at: [52, 240], tone: SHOE});
  coat(own);
  limb(own, [-46, 84, -138, 50, -134, -60, -96, -150], [48, 46, 42, 40], blend(COAT, '#3a0840', 0.25));
  head(own.in({at: [14, -28], turn: 0.04, size: 0.94}), how);
  plane(own.in({at: [6, -192], turn: -0.08}));
  fist(own, {at: [-92, -176], turn: -0.4, skin: SKIN, size: 0.95});
  limb(own, [50, 100, 110, 130, 150, 96], [44, 42, 38], SLEEVE);
  fist(own, {at: [164, 84], turn: -0.4, skin: SKIN, size: 0.85});
}

/** The plane has just left his fingers. */
function throws(cut, how) {
  const own = cut.in({at: [-130, 0], turn: 0.3});
  legs(own, {tone: COAT, shoe: SHOE, lean: 0.3}, how);
  arm(own, [-46, 90, -130, 90, -170, 40], {sleeve: blend(COAT, '#3a0840', 0.25), skin: SKIN});
  coat(own);
  head(own.in({at: [14, -28], turn: -0.12, size: 0.94}), how);
  arm(own, [50, 96, 110, 90, 150, 40], {sleeve: SLEEVE, skin: SKIN, open: true, turn: 0.3});
  plane(own.in({at: [286, -16], turn: -0.14, size: 0.9}));
}

/** Its neck, and its head with the beak. It pecks when he strikes. */
function swansHead(own, {strikes}) {
  const [neck, at, turn] = strikes
    ? ['M40 170L150 40L236 0L262 36L176 90L120 200Z', [256, 12], 0.3]
    : ['M40 170L150 60L146 -50L186 -50L206 70L120 200Z', [170, -56], 0];
  own(neck, '#ffffff', {shadow: 9});
  const head = own.in({at, turn});
  head('M28 -22L92 10L24 22Z', '#ff8a2c', {shadow: 6});
  head('M-40 6L-14 -40L34 -26L30 22L-20 30Z', '#ffffff', {shadow: 6});
  head(circle(8, -8, 8, 10), '#2c2050', flat);
}

/** He sits between the wings of the swan. */
function rides(cut, how) {
  const own = how.strikes ? cut.in({at: [-60, 0], turn: 0.1}) : cut.in({at: [-16, 0]});
  own('M-90 150L-250 30L-130 60L-30 150Z', '#b8c8f4', {shadow: 9}); // its far wing
  own('M-96 46C-90 0 60 0 74 50C90 90 84 130 70 150H-90C-104 110 -104 80 -96 46Z', COAT, {shadow: 10});
  limb(own, [-70, 60, -150, 20, -168, -50], [48, 44, 40], blend(COAT, '#3a0840', 0.25));
  fist(own, {at: [-170, -74], turn: -1.4, skin: SKIN, size: 0.95});
  head(own.in({at: [0, -78], turn: -0.06}), how);
  swansHead(own, how);
  own('M-210 110L-60 130L160 130L110 236H-110Z', '#dfe8ff', {shadow: 10});
  own('M-230 70L70 130L-40 214Z', '#ffffff', {shadow: 9}); // its wing
  own('M70 130L-40 214L20 150Z', '#8fa6e6', flat);
  arm(own, [56, 70, 96, 100, 130, 84], {sleeve: SLEEVE, skin: SKIN, size: 0.9});
}

function falls(own, how) {
  plane(own.in({at: [190, -90], turn: -0.4, size: 0.8}));
  raisedArms(own, {sleeve: COAT, skin: SKIN});
  legs(own, {tone: COAT, shoe: SHOE}, how);
  coat(own);
  head(own.in({at: [14, -28], size: 0.94}), how);
}

export default fighter((cut, how) =>
  (how.isHurt ? falls : how.isEvolved ? rides : how.strikes ? throws : aims)(cut, how),
);
