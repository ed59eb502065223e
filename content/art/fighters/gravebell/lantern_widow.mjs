// Lantern Widow: very cool, she keeps a wisp on her palm, and it can't wait to be thrown. Evolved, the two dance a
// tango.
import {bodyOnLegs} from '../acting.mjs';
import {blend, brush, circle, fighter, line} from '../kit.mjs';
import {arm, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {wisp} from './things.mjs';

const SKIN = '#ffd4bc';
const person = faceOf(SKIN);
const HAIR = '#2c1850';
const VEIL = '#b084ff';
const GOWN = '#5438e8';

function head(own, {isEvolved, isHurt, strikes}) {
  own(circle(4, -20, 104, 100), HAIR, {shadow: 8});
  own('M-70 -30C-60 -86 80 -90 92 -34C98 30 60 84 14 88C-40 84 -76 30 -70 -30Z', SKIN, {shadow: 8});
  person.cheeks(own, [-42, 28, 76, 24], 18);
  person.eyes(
    own,
    {
      at: [-22, -12, 54, -16],
      r: [32, 29],
      lids: strikes ? 0.12 : isEvolved ? 0.3 : 0.46,
      skin: '#b490ec',
      anger: 0.1,
      brow: HAIR,
    },
    {isHurt},
  );
  if (isEvolved || isHurt || strikes) person.mouth(own, {at: [24, 52], size: 0.62}, {isHurt});
  else own('M2 44C12 36 20 42 24 44C30 38 42 36 52 42C46 62 12 64 2 44Z', '#e4203c', {shadow: 3});
  brush(own)(line([18, 10, 30, 20, 20, 26], 3, 7, 3), '#d8586c', 2, 0.8);
  own('M-74 10C-100 -90 -30 -124 30 -108C70 -100 100 -70 98 -30C60 -40 30 -60 10 -84C-10 -50 -50 -30 -74 10Z', HAIR, {shadow: 6}); // prettier-ignore
}

const LIGHT = blend(GOWN, '#ffffff', 0.16);

/** Her long hair, hat, gown and head. top: where her head is */
function figure(own, top, how) {
  top('M0 -130C-100 -136 -150 -60 -142 30C-140 120 -164 200 -166 290C-130 320 -80 300 -20 240L60 60L90 -70C70 -110 40 -128 0 -130Z', HAIR, {shadow: 10}); // prettier-ignore
  own('M-56 10H50C60 90 110 150 142 234C60 246 -60 246 -140 236C-110 150 -70 90 -56 10Z', GOWN, {shadow: 10});
  own(line([-50, 14, 0, 30, 50, 8], 30, 34, 30), '#fffaff', {shadow: 6});
  head(top.in({size: 1.1}), how);
  top('M-84 -96C-90 -190 70 -200 88 -104Z', VEIL, {shadow: 8});
  top('M-176 -66C-130 -130 130 -146 178 -86C120 -92 -100 -78 -176 -66Z', VEIL, {shadow: 9});
  top(circle(-60, -124, 26), '#ff6a9c', {shadow: 5});
}

/** The wisp hits like a ball, or knocks her over. */
function acting(cut, how) {
  const {isEvolved, isHurt} = how;
  const own = bodyOnLegs(cut, {tone: GOWN, shoe: VEIL}, how);
  if (isHurt) arm(own, [-44, 50, -130, 50, -190, 0], {sleeve: blend(GOWN, '#1c0848', 0.3), skin: SKIN, open: true});
  figure(own.in({size: 0.84}), own.in({at: [-4, -94], turn: isHurt ? 0.1 : 0.5, size: 0.94}), how);
  if (isHurt) {
    arm(own, [40, 50, 130, 50, 170, -20], {sleeve: LIGHT, skin: SKIN, open: true});
    wisp(own.in({at: [-90, -210], size: isEvolved ? 0.8 : 0.62, turn: -0.4}), {}, how);
    return;
  }
  arm(own, [40, 50, 90, 90, 160, 20], {sleeve: LIGHT, skin: SKIN, open: true});
  wisp(own.in({at: [270, -30], size: isEvolved ? 1.2 : 1}), {kind: 'roars', anger: 1, lean: -180}, how);
}

export default fighter((own, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(own, how);
  const her = own.in({at: [isEvolved ? -50 : -30, 0]});
  figure(her, her.in({at: [-10, -112], turn: isEvolved ? -0.16 : 0}), how);
  if (isEvolved) {
    wisp(own.in({at: [142, 6], size: 1.05, turn: 0.14}), {kind: 'laughs', anger: -0.4, look: [-0.7, -0.3]}, how);
    limb(her, [-44, 50, -130, 60, -170, -10], [50, 46, 36], LIGHT);
    palm(her, {at: [-178, -34], turn: -0.3, skin: SKIN});
    limb(her, [30, 40, 70, 140, 160, 140], [48, 46, 36], LIGHT);
    fist(her, {at: [180, 138], turn: -0.1, skin: SKIN});
    return;
  }
  wisp(own.in({at: [164, -62], size: 0.76, turn: 0.1}), {kind: 'roars', anger: 1}, how);
  limb(her, [-44, 50, -96, 110, -50, 140], [50, 46, 38], LIGHT);
  fist(her, {at: [-36, 142], turn: -0.2, skin: SKIN, size: 0.9});
  limb(her, [30, 44, 84, 136, 160, 106], [50, 46, 36], LIGHT);
  palm(her, {at: [186, 70], turn: 1.3, skin: SKIN, size: 0.95});
});
