// Hostess of the Last Ball: she shows her opponent the door. Some of her guests haven't left: they live in her gown.
// Evolved, she opens it.
import {flyingArms, leaning, legs} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, GOLD, many, of} from '../kit.mjs';
import {fist, limb, palm, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#fce0e4';
const person = faceOf(SKIN);
const HAIR = '#c82c2c';
const RED = '#ff4058';
const BLACK = '#4a1c50';

function gown(own, isEvolved) {
  of(own, 'paper');
  own('M-50 40C-20 20 40 20 60 40C90 90 200 110 214 200C214 226 200 240 180 240H-170C-190 240 -204 226 -204 200C-190 110 -80 90 -50 40Z', RED, {shadow: 11}); // prettier-ignore
  const wide = isEvolved ? 130 : 86;
  own(`M8 96C${8 + wide * 0.5} 130 ${8 + wide} 180 ${8 + wide} 238H${8 - wide}C${8 - wide} 180 ${8 - wide * 0.5} 130 8 96Z`, '#3a1448', {shadow: 0}); // prettier-ignore
  const guests = isEvolved ? [[6, 154], [-56, 208], [64, 206]] : [[-10, 206]]; // prettier-ignore
  for (const [x, y] of guests)
    eyes(own, {
      at: [x - 18, y, x + 24, y - 2],
      r: [20, 19],
      look: [0.9, 0],
      anger: isEvolved ? 1 : null,
      brow: '#ffd02c',
    });
  of(own, 'paper');
  for (const side of [-1, 1])
    own(
      many(4, (i) => circle(8 + side * (wide * 0.4 + i * 0.2 * wide + 8), 122 + i * 32, 14)),
      GOLD,
      {shadow: 5},
    );
}

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  of(own, 'paper');
  own('M0 110C-90 90 -150 10 -166 -70C-110 -50 -70 -20 -40 20L60 20C90 -20 130 -50 182 -74C166 10 100 90 0 110Z', BLACK, {shadow: 10}); // prettier-ignore
  of(own, 'hair');
  own(circle(6, -120, 50, 44), HAIR, {shadow: 8});
  of(own, 'skin');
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
  of(own, 'hair');
  own('M-88 -20C-100 -80 -50 -112 8 -112C70 -112 114 -76 100 -22C84 -56 50 -74 10 -50C-30 -76 -70 -56 -88 -20Z', HAIR, {shadow: 6}); // prettier-ignore
  of(own, 'paper');
  own('M-58 -96L-72 -168L-30 -138L6 -186L44 -138L84 -170L72 -96C30 -110 -20 -110 -58 -96Z', GOLD, {shadow: 8});
}

const SLEEVE = blend(BLACK, '#d04ab0', 0.3);
const GLOVE = '#ffffff';

function receiving(cut, how) {
  const {isEvolved} = how;
  gown(cut, isEvolved);
  limb(cut, [-46, 54, -120, 50, -150, isEvolved ? -20 : 90], [42, 40, 34], SLEEVE);
  if (isEvolved) palm(cut, {at: [-156, -42], turn: -0.3, skin: GLOVE, size: 0.84, flip: -1});
  else fist(cut, {at: [-150, 104], turn: 1, skin: GLOVE, size: 0.84});
  limb(cut, [56, 54, 116, 70, 148, isEvolved ? 0 : 36], [42, 40, 34], SLEEVE);
  if (isEvolved) palm(cut, {at: [158, -24], turn: 0.4, skin: GLOVE, size: 0.84});
  else pointingHand(cut, {at: [156, 28], turn: -0.1, skin: GLOVE, size: 0.94});
  head(cut.in({at: [0, -56], turn: 0.03}), how);
}
/** Her guests help her. */
function punching(all, how) {
  const cut = leaning(all.in({at: [-70, 0]}), 0.14, [120, 236]);
  flyingArms(cut, {sleeve: SLEEVE, skin: GLOVE, size: 0.84});
  gown(cut, how.isEvolved);
  head(cut.in({at: [0, -56], turn: 0.1}), how);
  const fists = how.isEvolved ? [[44, 150, 250, 60, '#d04ab0'], [90, 214, 280, 176, '#8a5ae0']] : [[56, 196, 262, 130, '#8a5ae0']]; // prettier-ignore
  for (const [x, y, u, v, tone] of fists) {
    limb(cut, [x, y, (x + u) / 2, (y + v) / 2 + 24, u, v], [50, 56, 56], tone);
    fist(cut, {at: [u + 16, v - 4], turn: -0.2, skin: tone, size: 1.6});
  }
}
function falling(cut, how) {
  legs(cut.in({at: [60, 40]}), {tone: SKIN, shoe: BLACK, wide: 44}, how);
  gown(cut, how.isEvolved);
  flyingArms(cut, {sleeve: SLEEVE, skin: GLOVE, size: 0.9});
  head(cut.in({at: [0, -56], turn: -0.14}), how);
}

export default fighter((cut, how) => (how.isHurt ? falling : how.strikes ? punching : receiving)(cut, how));
