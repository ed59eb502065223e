// Pearl Thief: on tiptoe, with a pearl as large as a pumpkin, she reaches for the next one. Evolved, she has stolen the
// moon.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {ear} from '../beasts.mjs';
import {blend, brush, circle, fighter, flat, line} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffc8a4';
const person = faceOf(SKIN);
const HAIR = '#ff7a2c';
const PURPLE = '#8a44d8';
const MASK = '#5430a0';
const GLOVE = '#5a2a9c';

function pearl(own) {
  own(circle(0, 0, 92), '#ffe4f0', {shadow: 10});
  brush(own)(circle(-26, -40, 30, 19), '#ffffff', 4, 1);
}
function moon(own) {
  own(circle(0, 0, 108), '#ffe88a', {shadow: 11});
  own(circle(-30, -26, 23, 20) + circle(36, 30, 27, 24) + circle(-34, 50, 16, 14), '#f0b84c', flat);
}

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  own('M-100 -30C-124 20 -120 70 -110 96L-40 90L60 90L124 92C132 60 130 10 112 -30Z', HAIR, {shadow: 9});
  own('M-78 -40C-50 -84 70 -84 92 -40C106 20 84 80 12 92C-64 80 -94 20 -78 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-42, 44, 78, 40]);
  person.mouth(own, {at: [26, 56], size: isAwake ? 0.9 : 0.7, kind: isAwake ? 'laughs' : 'smirks'}, how);
  own('M-92 -36C-50 -54 80 -58 108 -40C118 10 80 26 44 12C30 6 10 6 -4 14C-50 32 -94 14 -92 -36Z', MASK, {shadow: 6});
  if (how.isHurt)
    own(line([-46, -28, -18, -12, -46, 4], 8, 12, 8) + line([76, -32, 48, -16, 76, 0], 8, 12, 8), '#ffe8dc', flat); // prettier-ignore
  else
    person.eyes(
      own,
      {
        at: [-30, -10, 60, -14],
        r: [32, 30],
        look: [0.9, 0.2],
        lids: isAwake ? 0 : 0.3,
        skin: MASK,
        anger: null,
        iris: '#3ac0a0',
      },
      how,
    );
  person.nose(own, [26, 22], [16, 13]);
  own('M-98 0C-104 -80 110 -84 112 -4C96 -30 90 -50 60 -52C10 -40 -50 -44 -98 0Z', HAIR, {shadow: 6});
  for (const [x, turn] of [[-66, -0.4], [74, 0.4]]) ear(own, {at: [x, -80], turn, size: 0.8, tone: PURPLE, lining: '#ff9ac8'}); // prettier-ignore
  own('M-108 -26C-110 -100 -60 -126 6 -126C80 -126 124 -100 118 -28C70 -64 -60 -66 -108 -26Z', PURPLE, {shadow: 8});
}

const SLEEVE = blend(PURPLE, '#ffffff', 0.14);

function body(own) {
  own('M-56 30C-20 10 50 10 68 30C84 80 70 130 66 170C20 190 -30 190 -56 168C-60 120 -74 80 -56 30Z', PURPLE, {
    shadow: 10,
  });
}

function sneaking(cut, how) {
  const {isEvolved} = how;
  limb(cut, [-20, 140, -100, 160, -110, 206], [54, 46, 38], blend(PURPLE, '#2a1050', 0.3));
  boot(cut, {at: [-118, 230], tone: GLOVE, turn: 0.5, size: 0.9});
  limb(cut, [30, 140, 96, 140, 84, 206], [56, 48, 40], PURPLE);
  boot(cut, {at: [94, 236], tone: GLOVE, turn: 0.2, size: 0.94});
  if (!isEvolved) pearl(cut.in({at: [-138, 30]}));
  body(cut);
  if (isEvolved) {
    moon(cut.in({at: [10, 106]}));
    for (const side of [-1, 1]) {
      limb(cut, [side * 56 + 4, 50, side * 130 + 6, 50, side * 112 + 10, 124], [46, 44, 38], SLEEVE);
      fist(cut, {at: [side * 96 + 10, 136], turn: 1.9, skin: GLOVE, flip: side});
    }
    head(cut.in({at: [0, -78], turn: 0.04, size: 1.06}), how);
    return;
  }
  limb(cut, [-50, 60, -104, 124, -164, 100], [46, 44, 38], SLEEVE);
  fist(cut, {at: [-176, 96], turn: 2.6, skin: GLOVE, size: 0.84});
  limb(cut, [56, 60, 110, 84, 150, 50], [46, 44, 38], SLEEVE);
  palm(cut, {at: [168, 28], turn: 0.8, skin: GLOVE, size: 0.9});
  head(cut.in({at: [0, -66], turn: 0.1}), how);
}
/** What she stole is round and heavy. */
function bowling(all, how) {
  const still = all.in({at: [-90, 0]});
  legs(still, {tone: PURPLE, shoe: GLOVE}, how);
  const cut = leaning(still, 0.34);
  body(cut);
  head(cut.in({at: [0, -70], turn: -0.16}), how);
  (how.isEvolved ? moon : pearl)(cut.in({at: [272, 20], size: 1.1}));
  arm(cut, [-40, 70, 40, 130, 150, 90], {sleeve: SLEEVE, skin: GLOVE, open: true, flip: -1});
  arm(cut, [56, 60, 110, 40, 164, 10], {sleeve: SLEEVE, skin: GLOVE, open: true});
}
function falling(cut, how) {
  legs(cut, {tone: PURPLE, shoe: GLOVE}, how);
  body(cut);
  raisedArms(cut, {sleeve: SLEEVE, skin: GLOVE});
  (how.isEvolved ? moon : pearl)(cut.in({at: [30, 130]})); // it falls on her
  head(cut.in({at: [0, -76], turn: -0.1}), how);
}

export default fighter((cut, how) => (how.isHurt ? falling : how.strikes ? bowling : sneaking)(cut, how));
