// Lamp Oil Peddler: he holds up his lights, and the first drop is free. Evolved, he sells a bottle of night.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, rect, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {flame} from '../things.mjs';

const SKIN = '#c88050';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#4a2430';
const COAT = '#8440d0';
const SHIRT = '#18a090';

/** A flame behind glass. */
function lamp(own) {
  own('M-26 10C-50 -20 -44 -62 -24 -84H24C44 -62 50 -20 26 10Z', '#fff6c8', {shadow: 6});
  flame(own, {at: [0, -8], size: 0.66});
  own(line([-30, -24, -30, -48, -20, -66], 6, 9, 6), '#ffffff', flat);
  own(line([-28, -86, 28, -86], 20, 20) + line([-30, 6, 30, 6], 22, 22), GOLD, {shadow: 5});
}

function head(own, {isEvolved, isHurt, strikes}) {
  own('M-74 -40C-50 -70 64 -74 84 -40C100 20 90 80 26 96C-40 86 -86 30 -74 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-44, 30, 82, 26], 15);
  person.mouth(own, {at: [32, 66], size: 0.7, kind: 'laughs'}, {isHurt});
  const [at, r] = [[-16, -12, 60, -16], [35, 32]]; // prettier-ignore
  person.eyes(own, {at, r, look: [0.85, 0], anger: -0.3, brow: HAIR}, {isHurt});
  person.nose(own, [36, 22], [26, 20]);
  const hat = own.in(isHurt ? {at: [-26, -10], turn: -0.3} : {at: [0, -18]});
  lamp(hat.in({at: [8, -164]}));
  hat('M-70 -60C-80 -140 -40 -170 10 -160C60 -170 96 -140 84 -60Z', COAT, {shadow: 9});
  hat(line([-72, -74, 6, -64, 84, -76], 28, 30, 28), GOLD, {shadow: 5});
  hat('M-134 -66C-90 -50 -50 -64 6 -64C60 -64 104 -52 146 -70C136 -26 90 -24 6 -34C-70 -24 -126 -22 -134 -66Z', COAT, {shadow: 9}); // prettier-ignore
}

const OIL = {glass: '#d4f6ff', liquid: '#ff8a1c', sparks: '#fff27a'};
const NIGHT = {glass: '#b4d4ff', liquid: '#2c3cc0', sparks: '#ffe45a'};

/** A flask with a flat foot, a glass neck and a wide lip. */
function bottle(own, {glass, liquid, sparks}, isOpen) {
  if (!isOpen) own('M-13 -72H13L10 -46H-10Z', '#e8b45c', {shadow: 3}); // the cork
  own('M-12 -52H12V-22L48 42C52 52 48 58 38 58H-38C-48 58 -52 52 -48 42L-12 -22Z', glass, {shadow: 6});
  own('M-18 -4H18L42 42C44 48 42 51 36 51H-36C-42 51 -44 48 -42 42Z', liquid, flat);
  own(star(-12, 30, 17, 6, 4) + star(16, 20, 12, 4.5, 4), sparks, flat);
  own(rect(-22, -56, 44, 12, 4), GOLD, {shadow: 3});
}

const FAR = blend(COAT, '#1c0c40', 0.2);
const LIGHT = blend(COAT, '#ffffff', 0.12);

const closedCoat = (own) => {
  own('M-76 20C-40 0 50 0 80 20C110 90 120 150 110 206H-112C-118 150 -104 80 -76 20Z', COAT, {shadow: 11});
  own('M-20 6C0 0 30 0 46 6C60 70 60 140 54 206H-30C-34 140 -34 70 -20 6Z', SHIRT, {shadow: 5});
};

/** What splashes out of a bottle at 0, 0, to the right: light, or the night. */
function splash(own, {liquid, sparks}) {
  own('M-10 -16C30 -34 54 -74 104 -84C86 -62 84 -48 92 -40C112 -50 132 -46 150 -30C126 -28 112 -14 110 0C126 8 136 24 134 46C112 26 88 24 70 32C40 36 10 30 -10 16Z', liquid, {shadow: 6}); // prettier-ignore
  own(star(62, -10, 32, 11, 4), sparks, flat);
  own(star(108, -82, 30, 12, 4) + star(152, -26, 26, 10, 4) + star(134, 46, 28, 11, 4), sparks, {shadow: 3});
}

/** He splashes light, or the night. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: SHIRT, shoe: '#8a3c30'}, how);
  arm(own, [-60, 50, -130, 60, -180, strikes ? 90 : 30], {sleeve: FAR, skin: SKIN, open: true});
  closedCoat(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [6, -66]}), how);
  const content = isEvolved ? NIGHT : OIL;
  if (strikes) splash(own.in({at: [300, -20], turn: -0.14}), content);
  bottle(
    own.in({size: 1.7, ...(strikes ? {at: [212, -8], turn: 1.42} : {at: [190, -80], turn: 0.5})}),
    content,
    strikes,
  );
  arm(own, strikes ? [50, 70, 110, 90, 178, 34] : [60, 60, 140, 70, 170, 0], {sleeve: LIGHT, skin: SKIN, wide: 54});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({turn: isEvolved ? 0 : 0.06});
  boot(own, {at: [-74, 240], tone: '#7a3430'});
  boot(own, {at: [36, 240], tone: '#8a3c30'});
  if (!isEvolved) {
    closedCoat(own);
    head(own.in({at: [0, -66], turn: 0.04}), how);
    for (const side of [-1, 1]) {
      bottle(own.in({at: [side * 176, -60], turn: side * 0.1, size: 1.5}), OIL);
      arm(own, [side * 66, 56, side * 130, 90, side * 172, 44], {sleeve: side < 0 ? FAR : LIGHT, skin: SKIN, wide: 54});
    }
    return;
  }
  limb(own, [-70, 60, -140, 110, -84, 136], [58, 54, 46], FAR);
  closedCoat(own);
  fist(own, {at: [-78, 138], turn: 0.1, skin: SKIN});
  head(own.in({at: [-14, -66], turn: 0.04}), how);
  limb(own, [70, 60, 130, 90, 168, 60], [58, 54, 44], LIGHT);
  bottle(own.in({at: [184, -20], turn: 0.1, size: 1.9}), NIGHT);
  fist(own, {at: [168, 76], turn: -1.2, skin: SKIN});
});
