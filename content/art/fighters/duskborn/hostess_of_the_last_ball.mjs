// Hostess of the Last Ball: she shows her opponent the door. A guest who hasn't left helps her. Evolved, she has two.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, many} from '../kit.mjs';
import {fist, limb, palm, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#fce0e4';
const person = faceOf(SKIN);
const HAIR = '#c82c2c';
const RED = '#ff4058';
const BLACK = '#4a1c50';

/** Guests wear a mask with a feather. They look out from behind her. */
function guest(own, tone) {
  own('M20 -40C60 -70 60 -110 30 -136C20 -100 4 -80 0 -44Z', '#ffb0c0', {shadow: 6});
  own(circle(0, 0, 62, 58), tone, {shadow: 9});
  eyes(own, {at: [-18, -6, 30, -8], r: [23, 22], look: [0.9, 0], anger: null});
  own('M-18 26C0 34 22 34 38 22C36 46 -10 50 -18 26Z', '#5c1030', flat);
}
const GUESTS = [
  {tone: '#8a5ae0', stands: [168, 104], hits: [206, 20]},
  {tone: '#d04ab0', stands: [-168, 104], hits: [226, 150]},
];
const guestsOf = ({isEvolved}) => GUESTS.slice(0, isEvolved ? 2 : 1);

function gown(own) {
  own('M-50 40C-20 20 40 20 60 40C90 90 200 110 214 200C214 226 200 240 180 240H-170C-190 240 -204 226 -204 200C-190 110 -80 90 -50 40Z', RED, {shadow: 11}); // prettier-ignore
  own('M-62 86C-20 104 40 104 74 86C100 112 130 126 150 150C60 186 -50 186 -140 150C-120 126 -90 112 -62 86Z', blend(RED, '#ffffff', 0.2), {shadow: 8}); // prettier-ignore
  own(
    many(7, (i) => circle(-132 + i * 46, 156 + 22 * Math.sin((i / 6) * Math.PI), 13)),
    GOLD,
    {shadow: 5},
  );
}

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  own('M0 110C-90 90 -150 10 -166 -70C-110 -50 -70 -20 -40 20L60 20C90 -20 130 -50 182 -74C166 10 100 90 0 110Z', BLACK, {shadow: 10}); // prettier-ignore
  own(circle(6, -120, 50, 44), HAIR, {shadow: 8});
  own('M-74 -50C-50 -92 66 -92 88 -50C102 20 74 76 12 96C-54 76 -88 20 -74 -50Z', SKIN, {shadow: 9});
  person.cheeks(own, [-42, 32, 74, 28]);
  person.mouth(own, {at: [22, 58], size: isAwake ? 0.8 : 0.66, kind: isAwake ? 'laughs' : 'roars'}, how);
  person.eyes(
    own,
    {
      at: [-24, -10, 54, -14],
      r: [31, 29],
      look: [0.8, 0],
      lids: isAwake ? 0 : 0.3,
      skin: '#c85aa0',
      anger: 0.8,
      brow: HAIR,
      iris: '#e0284c',
    },
    how,
  );
  person.nose(own, [20, 20], [15, 12]);
  own('M-88 -20C-100 -80 -50 -112 8 -112C70 -112 114 -76 100 -22C84 -56 50 -74 10 -50C-30 -76 -70 -56 -88 -20Z', HAIR, {shadow: 6}); // prettier-ignore
  own('M-58 -96L-72 -168L-30 -138L6 -186L44 -138L84 -170L72 -96C30 -110 -20 -110 -58 -96Z', GOLD, {shadow: 8});
}

const SLEEVE = blend(BLACK, '#d04ab0', 0.3);
const GLOVE = '#ffffff';

function receiving(cut, how) {
  const {isEvolved} = how;
  for (const {tone, stands} of guestsOf(how)) guest(cut.in({at: stands}), tone);
  gown(cut);
  limb(cut, [-46, 54, -120, 50, -150, isEvolved ? -20 : 90], [42, 40, 34], SLEEVE);
  if (isEvolved) palm(cut, {at: [-156, -42], turn: -0.3, skin: GLOVE, size: 0.84, flip: -1});
  else fist(cut, {at: [-150, 104], turn: 1, skin: GLOVE, size: 0.84});
  limb(cut, [56, 54, 116, 70, 148, isEvolved ? 0 : 36], [42, 40, 34], SLEEVE);
  if (isEvolved) palm(cut, {at: [158, -24], turn: 0.4, skin: GLOVE, size: 0.84});
  else pointingHand(cut, {at: [156, 28], turn: -0.1, skin: GLOVE, size: 0.94});
  head(cut.in({at: [0, -56], turn: 0.03}), how);
}
/** Her guests jump out from behind her, and punch. */
function punching(all, how) {
  const cut = leaning(all.in({at: [-110, 0]}), 0.1, [120, 236]);
  raisedArms(cut, {sleeve: SLEEVE, skin: GLOVE, size: 0.84}, [-1]);
  for (const {tone, hits} of [...guestsOf(how)].reverse()) {
    const [x, y] = hits;
    limb(cut, [x - 150, y + 40, x - 60, y + 20, x, y], [70, 84, 90], tone);
    guest(cut.in({at: hits, turn: 0.14}), tone);
    limb(cut, [x - 20, y + 52, x + 40, y + 66, x + 90, y + 34], [40, 42, 40], tone);
    fist(cut, {at: [x + 106, y + 24], turn: -0.3, skin: GLOVE, size: 1.2});
  }
  gown(cut);
  head(cut.in({at: [0, -56], turn: 0.1}), how);
}
function falling(cut, how) {
  legs(cut.in({at: [60, 40]}), {tone: SKIN, shoe: BLACK, wide: 44}, how);
  gown(cut);
  raisedArms(cut, {sleeve: SLEEVE, skin: GLOVE, size: 0.9});
  head(cut.in({at: [0, -56], turn: -0.14}), how);
}

export default fighter((cut, how) => (how.isHurt ? falling : how.strikes ? punching : receiving)(cut, how));
