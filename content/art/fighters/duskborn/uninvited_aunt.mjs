// Uninvited Aunt: her opponent has grown so much, and will now be kissed. Evolved, she has knitted something, and it
// has to be worn.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {catsMouth, ear} from '../beasts.mjs';
import {blend, circle, fighter, flat, line, many} from '../kit.mjs';
import {boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f8c4a8';
const person = faceOf(SKIN);
const WHITE = '#f8f4ff';
const PURPLE = '#9a3ad0';
const ORANGE = '#ff9a34';
const SHOES = '#7a3a5c';

/** Her cat sleeps around her neck. */
function stole(own, how) {
  own(line([-96, 10, -40, 46, 40, 50, 110, 14], 50, 58, 58, 44), ORANGE, {shadow: 8});
  const put = own.in({at: [-70, 44], size: 0.5});
  ear(put, {at: [-40, -40], size: 0.6, turn: -0.3, tone: ORANGE, lining: '#ffd0a0'});
  ear(put, {at: [44, -40], size: 0.6, turn: 0.3, tone: ORANGE, lining: '#ffd0a0'});
  put(circle(0, 0, 84, 70), ORANGE, {shadow: 7});
  put(line([-56, -6, -34, 8, -12, -6], 8, 13, 8) + line([16, -6, 38, 8, 60, -6], 8, 13, 8), '#6a2c34', flat);
  catsMouth(put, {at: [4, 28], size: 0.8, tone: '#6a2c34'}, how);
}

/** Two closed lips. */
function lips(own) {
  own('M38 58C44 78 74 78 80 58C70 64 48 64 38 58Z', '#e04a70', {shadow: 4});
  own('M32 56C38 36 52 34 59 43C66 34 80 36 86 56C72 66 46 66 32 56Z', '#f0587c', {shadow: 4});
  own(line([36, 57, 59, 61, 82, 57], 2, 4, 2), '#a01c48', flat);
}

/** It flies from her mouth. */
function kiss(own) {
  own('M0 56C-70 8 -58 -52 -26 -52C-8 -52 0 -36 0 -28C0 -36 8 -52 26 -52C58 -52 70 8 0 56Z', '#ff4a78', {shadow: 8});
  own(circle(-28, -24, 9, 7), '#ffc0d4', flat);
}

function head(own, how) {
  const {isEvolved, isHurt} = how;
  own(
    many(8, (i) => circle(-92 + (i % 2) * 200, -50 + i * 13, 32)),
    WHITE,
    {shadow: 8},
  );
  own('M-92 -40C-60 -92 76 -92 104 -40C120 22 82 90 12 92C-60 90 -106 22 -92 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-54, 34, 90, 28], 30);
  if (isEvolved || isHurt) {
    person.mouth(own, {at: [26, 52], size: 0.9, kind: 'laughs'}, how);
    person.eyes(own, {at: [-26, -14, 62, -18], r: [31, 29], anger: 0.5, brow: WHITE, iris: '#9a5ae0'}, how);
  } else {
    lips(own);
    if (how.strikes) kiss(own.in({at: [186, 20], size: 1.3, turn: 0.3}));
    own(line([-62, -18, -30, 4, 4, -18], 8, 15, 8) + line([38, -22, 68, -2, 98, -24], 8, 15, 8), '#4a1c3c', flat);
    own(line([-64, -48, -34, -60, 0, -50], 8, 15, 8) + line([38, -52, 70, -64, 98, -54], 8, 15, 8), WHITE, flat);
  }
  person.nose(own, [24, 10], [22, 17]);
  if (isEvolved)
    for (const [x, y] of [[-80, -70], [88, -72], [-42, -98], [50, -98], [4, -108]]) own(line([x - 14, y, x + 14, y], 50, 50), '#ff6aa0', {shadow: 8}); // prettier-ignore
  else {
    for (const [x, y, r, tone] of [[-50, -138, 36, '#ff8a2c'], [62, -140, 34, '#7ac83c'], [6, -156, 42, '#f0344c']]) own(circle(x, y, r), tone, {shadow: 7}); // prettier-ignore
    own('M-90 -70C-90 -120 -50 -130 6 -130C70 -130 104 -114 102 -70Z', PURPLE, {shadow: 7});
    own('M-166 -66C-80 -96 100 -98 180 -72C170 -28 100 -44 8 -44C-80 -44 -150 -24 -166 -66Z', PURPLE, {shadow: 9});
  }
}

function knitting(own) {
  own('M-150 -10C-60 40 80 40 170 -30L190 40C180 70 190 110 184 150C120 170 70 130 0 132C-60 130 -110 150 -166 140C-160 90 -170 40 -150 -10Z', '#22b0b8', {shadow: 9}); // prettier-ignore
  for (const [x, y, tone] of [[-110, 50, '#ffd040'], [-40, 62, '#ff8ac0'], [40, 56, '#ffd040'], [118, 34, '#ff8ac0'], [-76, 108, '#ff8ac0'], [4, 104, '#ffd040'], [84, 98, '#ff8ac0'], [152, 88, '#ffd040']]) own(circle(x, y, 19), tone, flat); // prettier-ignore
}

const SLEEVE = blend(PURPLE, '#ffffff', 0.14);

function coat(own) {
  own('M-70 20C-30 0 60 0 86 20C130 90 130 160 120 206C40 230 -80 230 -160 206C-160 140 -120 80 -70 20Z', PURPLE, {shadow: 11}); // prettier-ignore
}
/** An arm in `pose` that holds what she has knitted. */
function holdKnitting(own, pose) {
  limb(own, pose, [58, 56, 50], SLEEVE);
  const [x, y] = pose.slice(-2);
  fist(own, {at: [x + 6, y + 14], turn: 1, skin: SKIN, flip: Math.sign(x)});
}
function reachOut(own, far) {
  limb(own, [70, 46, 130, 50, 170 + far, 30], [58, 54, 48], blend(PURPLE, '#2a1050', 0.2));
  palm(own, {at: [190 + far, 8], turn: 0.5, skin: SKIN, size: 0.86});
  limb(own, [-60, 70, 10, 150, 130 + far, 140], [62, 62, 52], SLEEVE);
  palm(own, {at: [162 + far, 132], turn: 1, skin: SKIN, size: 0.96});
}

function greeting(cut, how) {
  for (const x of [-70, 30]) boot(cut, {at: [x, 240], tone: SHOES});
  coat(cut);
  if (how.isEvolved) {
    knitting(cut.in({at: [10, 80]}));
    holdKnitting(cut, [-70, 50, -150, 50, -160, 70]);
    holdKnitting(cut, [84, 50, 160, 30, 186, 50]);
  } else reachOut(cut, 0);
  stole(cut, how);
  head(cut.in({at: [0, -68], turn: 0.1}), how);
}
/** She kisses her opponent, or pulls the knitting over it. */
function striking(cut, how) {
  const still = cut.in({at: [-110, 0]});
  legs(still, {tone: WHITE, shoe: SHOES}, how);
  const own = leaning(still, 0.4);
  coat(own);
  if (!how.isEvolved) reachOut(own, 60);
  stole(own, how);
  head(own.in({at: [20, -68], turn: -0.2}), how);
  if (!how.isEvolved) return;
  knitting(own.in({at: [236, -20], turn: -0.3}));
  holdKnitting(own, [-40, 80, 40, 110, 96, 30]);
  holdKnitting(own, [84, 50, 150, 0, 210, -40]);
}
function falling(cut, how) {
  legs(cut.in({at: [10, 30]}), {tone: WHITE, shoe: SHOES}, how);
  coat(cut);
  raisedArms(cut, {sleeve: SLEEVE, skin: SKIN, wide: 56});
  stole(cut, how);
  head(cut.in({at: [0, -68], turn: -0.1}), how);
}

export default fighter((cut, how) => (how.isHurt ? falling : how.strikes ? striking : greeting)(cut, how));
