// Circle Reader: her ring of moss shows her what will happen, and she smiles about it. Evolved, the ring is golden. What
// she puts through a ring is as large as it looks there.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, many, star} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#bd7a50';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#f4f2ff';
const BLUE = '#3458d8';
const SLEEVE = blend(BLUE, '#ffffff', 0.14);
const MOSS = '#4cc83c';
const SKY = '#bfe6ff';

/** A ring of moss, or a golden one. Its middle is at 0, 0, and the sky is in it. */
function ringOfSky(own, {isEvolved}) {
  if (isEvolved) own(circle(0, 0, 92), '#ffd040', {shadow: 8});
  else own(many(14, (i) => circle(Math.cos(i * 0.449) * 76, Math.sin(i * 0.449) * 76, 21)), MOSS, {shadow: 7}); // prettier-ignore
  own(circle(0, 0, 70), SKY, flat);
  own(star(6, 0, 44, 15, 4), '#fff8d0', flat);
}

function head(own, how) {
  const {isEvolved, strikes, isHurt} = how;
  own('M-104 -40C-130 20 -126 80 -100 104C-70 112 -50 100 -40 80L60 80C80 104 110 106 122 92C136 50 130 0 110 -40Z', HAIR, {shadow: 10}); // prettier-ignore
  own('M-80 -40C-60 -80 70 -84 96 -40C110 16 86 78 16 94C-60 80 -94 16 -80 -40Z', SKIN, {shadow: 9});
  modelling(own);
  person.cheeks(own, [-46, 34, 72, 32], 17);
  if (isHurt) person.mouth(own, {at: [18, 62], size: 0.6}, how);
  else knowingSmile(own.in({at: [18, 58]}));
  own('M-104 30C-120 -50 -80 -108 0 -112C80 -112 124 -60 112 4C104 -30 84 -50 50 -56C20 -36 -30 -36 -66 -30C-84 -14 -86 20 -104 30Z', HAIR, {shadow: 6}); // prettier-ignore
  bun(own);
  person.eyes(
    own,
    {
      at: [-24, 2, 58, -2],
      r: [27, 25],
      look: strikes ? [0.7, 0.1] : [0.6, -0.3],
      lids: isHurt ? 0 : 0.3,
      anger: strikes ? 0.5 : isEvolved ? 0.1 : 0.2,
      brow: '#e8e4ff',
      iris: '#7a4a20',
    },
    how,
  );
  person.nose(own, [22, 26], [15, 13]);
}
/** Warm light on her forehead and cheekbones, and the wrinkles of somebody who smiles often. */
function modelling(own) {
  const put = brush(own);
  put(circle(30, -34, 44, 16) + circle(70, 20, 18, 12) + circle(-38, 22, 18, 12), '#ffd09a', 14, 0.5);
  put(circle(-66, 40, 20, 40), blend(SKIN, '#5c1c34', 0.6), 16, 0.5);
  const wrinkle = blend(SKIN, '#5c1c34', 0.45);
  own(line([-62, 12, -72, 18], 3, 2) + line([-61, 5, -72, 6], 3, 2), wrinkle, flat);
  own(line([-20, 40, -28, 52, -26, 64], 2, 4, 2) + line([60, 38, 68, 48, 66, 58], 2, 4, 2), wrinkle, flat);
}
function knowingSmile(own) {
  const lips = blend(SKIN, '#a02c40', 0.5);
  own('M-30 -4C-14 2 -8 -3 0 0C8 -4 16 0 34 -10C24 14 -12 20 -30 -4Z', lips, flat);
  own(line([-36, -8, -26, 0, 2, 6, 28, -2, 40, -15], 3, 5, 5, 5, 3), blend(SKIN, '#4a0c26', 0.8), flat);
}
/** Her hair is tied up with a ribbon, and a star is pinned to it. */
function bun(own) {
  own(circle(-34, -150, 66, 58), HAIR, {shadow: 9});
  own(line([-84, -104, -30, -114, 30, -112], 22, 28, 22), BLUE, {shadow: 6});
  own(star(-56, -64, 38, 15, 4), GOLD, {shadow: 5});
}

function robe(own) {
  own('M-60 30C-30 10 50 10 70 30C100 100 116 160 118 212C50 228 -60 228 -126 212C-110 150 -90 90 -60 30Z', BLUE, {shadow: 10}); // prettier-ignore
  own(line([-52, 40, 8, 90, 66, 40], 20, 24, 20), GOLD, {shadow: 5});
  own(line([-112, 200, 0, 212, 106, 200], 18, 20, 18), GOLD, flat);
}

function reading(cut, how) {
  for (const x of [-46, 40]) boot(cut, {at: [x, 240], tone: GOLD});
  robe(cut.in({size: 0.88}));
  limb(cut, [-46, 56, -120, 100, -90, 150], [50, 50, 50], SLEEVE);
  fist(cut, {at: [-82, 160], turn: 0.4, skin: SKIN, size: 0.9});
  head(cut.in({at: [-20, -50], turn: 0.05}), how);
  ringOfSky(cut.in({at: [178, -84], size: how.isEvolved ? 0.9 : 0.76}), how);
  limb(cut, [52, 60, 130, 96, 162, 30], [50, 50, 44], SLEEVE);
  fist(cut, {at: [168, 4], turn: -1.4, skin: SKIN, size: 0.8});
}
function punching(cut, how) {
  legs(cut, {tone: BLUE, shoe: GOLD}, how);
  const own = leaning(cut.in({at: [-70, 0]}), 0.24);
  raisedArms(own, {sleeve: SLEEVE, skin: SKIN}, [-1]);
  robe(own);
  head(own.in({at: [-20, -50], turn: -0.04}), how);
  limb(own, [52, 60, 120, 70, 180, 40], [50, 50, 46], SLEEVE);
  ringOfSky(own.in({at: [200, 40]}), how);
  fist(own, {at: [236, 40], skin: SKIN, size: 1.6});
}
function ducking(cut, how) {
  legs(cut, {tone: BLUE, shoe: GOLD}, how);
  raisedArms(cut, {sleeve: SLEEVE, skin: SKIN});
  robe(cut.in({size: 0.86}));
  head(cut.in({at: [-20, -50], turn: -0.1}), how);
  ringOfSky(cut.in({at: [92, 158], size: 0.46}), how); // at her belt
}

export const draw = (cut, how) => (how.isHurt ? ducking : how.strikes ? punching : reading)(cut, how);
export default fighter(draw);
