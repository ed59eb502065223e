// Lighthouse Sister: she carries her lamp up four hundred steps twice a night, so it hits hard. Evolved, she dazzles the
// opponent.
import {bodyOnLegs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, many} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {lamp} from './lights.mjs';

const SKIN = '#a0623e';
const HAIR = '#4a2434';
const person = faceOf(SKIN);
const BLUE = '#2c6ee0';
const WHITE = '#fffaf6';
const SHOE = '#4a5cd0';
const [SLEEVE, FAR] = [blend(BLUE, '#ffffff', 0.14), blend(BLUE, '#1c0c40', 0.2)];

function head(own, {isEvolved, isHurt, strikes}) {
  own(many(7, (i) => circle(-96 + Math.sin(i * 2) * 10, -70 + i * 26, 40)) + circle(0, -60, 112, 70), HAIR, {
    shadow: 9,
  });
  own('M-68 -24C-40 -76 70 -80 92 -28C104 26 88 82 30 90C-36 88 -80 40 -68 -24Z', SKIN, {shadow: 6});
  person.cheeks(own, [-34, 36, 80, 32], 18);
  person.mouth(own, {at: [30, 54], size: 0.76, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  person.eyes(own, {at: [-14, -10, 60, -14], r: [34, 31], anger: 0.5, brow: '#4a2434'}, {isHurt});
  person.nose(own, [30, 20], [20, 16]);
  own(
    many(5, (i) => circle(-70 + i * 36, -62 - Math.sin(i * 0.8) * 12, 26)),
    HAIR,
    {shadow: 6},
  );
  own('M-104 -76C-130 -160 -50 -176 16 -172C90 -172 140 -140 108 -80Z', BLUE, {shadow: 9});
  own(line([-106, -78, 4, -98, 110, -80], 32, 36, 32), WHITE, {shadow: 6});
  own('M0 -84C60 -104 124 -92 160 -52C120 -48 60 -58 0 -60Z', FAR, {shadow: 7});
}

function gown(own) {
  own('M-70 20C-30 0 50 0 74 20C96 90 120 150 114 206C40 222 -50 222 -118 206C-114 150 -96 80 -70 20Z', BLUE, {shadow: 11}); // prettier-ignore
  own(line([-88, 120, 0, 134, 92, 120], 20, 22, 20), GOLD, {shadow: 5});
  own('M-66 16C-30 4 40 4 72 16C60 56 -50 60 -66 16Z', WHITE, {shadow: 6});
}
/** It shines from the lamp at 0, 0. */
function beam(own) {
  own('M0 -20L180 -120C210 -60 210 50 180 110L0 20Z', '#ffe45a', {shadow: 8});
  own('M10 -12L186 -66C194 -20 194 10 186 52L10 12Z', '#fffbd0', flat);
}

function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: FAR, shoe: SHOE}, how);
  arm(own, [-50, 50, -130, 40, -170, -20], {sleeve: FAR, skin: SKIN});
  gown(own.in({size: 0.84, at: [0, 14]}));
  head(own.in({at: [0, -88], turn: -0.12}), how);
  if (how.isEvolved) beam(cut.in({at: [160, 40], turn: 0.1}));
  lamp(cut.in({at: [150, -60], turn: -0.3, size: how.isEvolved ? 1.2 : 1.7}));
  arm(own, [60, 50, 110, 0, 170, -60], {sleeve: SLEEVE, skin: SKIN});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: FAR, shoe: SHOE}, how);
  gown(own.in({size: 0.84, at: [0, 14]}));
  raisedArms(own, {sleeve: SLEEVE, skin: SKIN});
  head(own.in({at: [0, -88]}), how);
  lamp(own.in({at: [-10, -320], turn: -0.1})); // it is on her head
}

export default fighter((cut, how) => {
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  const own = cut.in({at: [how.isEvolved ? -70 : -30, 0]});
  for (const x of [-60, 40]) boot(own, {at: [x, 240], tone: SHOE});
  gown(own);
  limb(own, [-64, 56, -140, 100, -92, 134], [52, 48, 42], FAR);
  fist(own, {at: [-80, 136], turn: 0.2, skin: SKIN, size: 0.95});
  head(own.in({at: [0, -88], turn: 0.05}), how);
  limb(own, [66, 56, 130, 70, 164, 0], [52, 48, 42], SLEEVE);
  if (how.isEvolved) beam(own.in({at: [180, 66]}));
  lamp(own.in({at: [170, -26], size: 1.1}));
  fist(own, {at: [166, -14], turn: -0.8, skin: SKIN});
});
