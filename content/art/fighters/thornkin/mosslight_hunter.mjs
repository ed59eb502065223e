// Mosslight Hunter: she takes aim, and a Moss Light that can't wait is the tip of her arrow. Evolved, a second one
// rides on her head.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {blend, fighter, line, stroke, xy} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {leaf, mossLight} from './things.mjs';

const SKIN = '#c07a50';
const person = faceOf(SKIN);
const HAIR = '#4a2236';
const GREEN = '#1f8a6a';
const WOOD = '#e08a3c';
const SLEEVE = blend(GREEN, '#ffffff', 0.16);
const TROUSERS = blend(GREEN, '#102050', 0.25);
const BOOTS = '#c85a34';

function head(own, how) {
  const {isEvolved} = how;
  own('M-20 -104C-90 -110 -130 -60 -124 10C-120 60 -150 90 -176 96C-130 130 -60 120 -30 80L60 40Z', HAIR, {shadow: 10});
  own('M-70 -40C-56 -96 74 -96 92 -40C108 10 92 70 40 90C-20 98 -80 60 -80 6C-80 -12 -76 -26 -70 -40Z', SKIN, {shadow: 9}); // prettier-ignore
  person.cheeks(own, [-34, 34, 78, 28]);
  person.mouth(
    own,
    {at: [36, 54], size: isEvolved ? 0.8 : 0.66, kind: isEvolved ? 'laughs' : how.strikes ? 'roars' : 'smirks'},
    how,
  );
  person.eyes(
    own,
    {
      at: [-8, -10, 66, -14],
      r: [32, 29],
      look: [0.9, 0.2],
      lids: isEvolved ? 0 : 0.24,
      skin: SKIN,
      anger: 0.7,
      brow: HAIR,
      iris: '#3ab85a',
    },
    how,
  );
  person.nose(own, [40, 20], [19, 15]);
  own('M-100 -10C-112 -90 -40 -122 20 -114C80 -110 108 -70 102 -30C70 -70 0 -80 -40 -50C-66 -34 -80 -20 -100 -10Z', HAIR, {shadow: 7}); // prettier-ignore
  own('M-112 0C-120 -100 -60 -150 10 -148C70 -146 120 -100 112 -46C70 -84 0 -96 -40 -66C-70 -46 -84 -20 -112 0Z', '#3fa84a', {shadow: 8}); // prettier-ignore
  leaf(own, {at: [-56, -96], turn: 0.5, size: 0.7}, '#a8e86a');
  if (isEvolved) mossLight(own, {at: [4, -124], size: 0.9}, {kind: 'laughs', anger: 0.2}, how);
}

const string = (own, [x, y]) => own(stroke(xy([118, -176, x, y, 118, 206]), 7), '#fff4d0', {shadow: 3});
function bow(own, [x, y], arrow, how) {
  own(line([110, -186, 152, -120, 166, 10, 152, 150, 110, 216], 18, 30, 36, 30, 18), WOOD, {shadow: 9});
  own(line([x - 20, y, 200 + arrow, y - 4], 12, 12), '#fff4d0', {shadow: 5});
  mossLight(own, {at: [222 + arrow, 18], size: how.isEvolved || arrow ? 1.3 : 0.94, turn: 0.1}, {}, how);
}
function body(own) {
  own('M-62 20C-50 0 50 0 62 26C76 70 70 120 78 176C30 196 -50 192 -84 170C-66 120 -80 70 -62 20Z', GREEN, {
    shadow: 10,
  });
}

function aiming(own, how) {
  limb(own, [-20, 140, -84, 170, -112, 216], [50, 46, 38], blend(GREEN, '#102050', 0.4));
  boot(own, {at: [-120, 238], tone: BOOTS, turn: 0.12});
  limb(own, [20, 140, 66, 176, 54, 216], [52, 48, 40], TROUSERS);
  boot(own, {at: [56, 240], tone: BOOTS});
  limb(own, [-44, 50, -150, 66, -96, 26], [46, 42, 36], blend(GREEN, '#102050', 0.2));
  string(own, [-84, 24]);
  body(own);
  bow(own, [-84, 24], 0, how);
  fist(own, {at: [-82, 26], size: 0.78, skin: SKIN});
  limb(own, [20, 56, 90, 64, 144, 26], [46, 42, 36], SLEEVE);
  fist(own, {at: [158, 20], size: 0.84, skin: SKIN});
  head(own.in({at: [-20, -104], turn: 0.03}), how);
}
function shooting(own, how) {
  legs(own, {tone: TROUSERS, shoe: BOOTS}, how);
  const leant = leaning(own, 0.2);
  arm(leant, [-44, 50, -130, 60, -196, 0], {sleeve: SLEEVE, skin: SKIN, open: true, flip: -1, size: 0.8});
  body(leant);
  string(leant, [112, 24]);
  bow(leant, [112, 24], 84, how);
  arm(leant, [20, 56, 90, 50, 136, 22], {sleeve: SLEEVE, skin: SKIN, size: 0.84});
  head(leant.in({at: [-10, -104], turn: -0.06}), how);
}
function falling(own, how) {
  legs(own, {tone: TROUSERS, shoe: BOOTS}, how);
  raisedArms(own, {sleeve: SLEEVE, skin: SKIN, size: 0.8}, [-1]);
  body(own);
  const dropped = own.in({at: [60, -120], turn: 0.9, size: 0.9});
  string(dropped, [126, 30]);
  bow(dropped, [126, 30], 0, how);
  arm(own, [20, 56, 110, 60, 158, -16], {sleeve: SLEEVE, skin: SKIN, size: 0.84});
  head(own.in({at: [-20, -104], turn: -0.2}), how);
}

export const draw = (cut, how) => {
  const draw = how.isHurt ? falling : how.strikes ? shooting : aiming;
  draw(cut.in({at: [-36, 0]}), how);
};
export default fighter(draw);
