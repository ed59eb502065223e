// Archivist Maelin: "Shh!" An opponent that goes on talking gets the book on its head. Evolved, she opens it, and a
// ghost comes out.
import {legs, raisedArms} from '../acting.mjs';
import {eyes, glasses, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, rect} from '../kit.mjs';
import {boot, fist, limb, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffd4b0';
const person = faceOf(SKIN);
const HAIR = '#e03c3c';
const BLUE = '#2f78d8';
const LEATHER = '#8a4ac0';
const SHOE = '#a83a6c';

function head(own, how) {
  const {isEvolved} = how;
  own(circle(-6, -130, 54, 48), HAIR, {shadow: 8});
  own(line([-86, -150, 70, -92], 17, 17), GOLD, {shadow: 5});
  own(circle(-4, -16, 102, 96), HAIR, {shadow: 10});
  for (const side of [-1, 1]) own(line([side * 84, -10, side * 104, 40, side * 88, 84], 34, 30, 10), HAIR, {shadow: 6});
  own('M-84 -10C-80 -60 -20 -66 20 -70C60 -66 92 -50 94 -8C98 60 50 96 6 96C-40 96 -84 60 -84 -10Z', SKIN, {shadow: 9});
  person.cheeks(own, [-46, 36, 76, 32]);
  // a fringe, and strands that run to the bun
  own('M-92 -4C-92 -70 -40 -96 16 -94C70 -94 100 -60 98 -6C84 -40 60 -56 34 -62C-10 -30 -60 -40 -92 -4Z', HAIR, {shadow: 6}); // prettier-ignore
  own(line([-64, -58, -40, -84, -14, -100], 3, 7, 3) + line([70, -54, 46, -84, 14, -100], 3, 7, 3) + line([8, -64, 4, -84, 0, -100], 3, 7, 3), '#a82034', flat); // prettier-ignore
  person.mouth(
    own,
    {
      at: [26, 58],
      size: isEvolved ? 0.84 : how.strikes ? 0.8 : 0.5,
      turn: -0.08,
      kind: isEvolved ? 'laughs' : how.strikes ? 'roars' : 'grits',
    },
    how,
  );
  const look = {at: [-20, -8, 62, -12], r: [33, 30]};
  person.eyes(own, {...look, anger: isEvolved ? 0.5 : 0.9, brow: '#a02038', iris: '#3a78e0'}, how);
  if (!how.isHurt) glasses(own, look);
  person.nose(own, [28, 22], [14, 12]);
}

function dress(own, isJumping) {
  if (!isJumping) {
    boot(own, {at: [-44, 240], tone: '#8a2c5c'});
    boot(own, {at: [38, 240], tone: SHOE});
  }
  own('M-46 20H50C60 80 76 150 84 204C30 218 -40 218 -84 204C-76 150 -60 80 -46 20Z', BLUE, {shadow: 12});
  own('M-52 26L4 76L58 26L40 10H-34Z', '#fffaf0', {shadow: 6});
}

const closedBook = (own) => {
  own(rect(-96, -66, 192, 132, 14), LEATHER, {shadow: 10});
  own(rect(-84, 34, 184, 24, 6), '#fff0d0', {shadow: 4});
  own(rect(-96, -66, 26, 132, 10), blend(LEATHER, '#2a0850', 0.3), {shadow: 4});
  own(rect(-42, -44, 114, 56, 8), '#fff0d0', {shadow: 4}); // its label, with a title
  own(line([-24, -26, 54, -26], 9, 9) + line([-24, -6, 26, -6], 9, 9), '#5a2c8a', flat);
  own('M40 40H66V92L53 78L40 92Z', GOLD, {shadow: 4}); // a bookmark
};

function hushes(own, how) {
  limb(own, [-44, 70, -130, 60, -156, 0, -140, -70], [46, 46, 42, 38], blend(BLUE, '#140c50', 0.25));
  dress(own);
  closedBook(own.in({at: [-130, -140], turn: -0.36}));
  fist(own, {at: [-140, -84], turn: -1.2, skin: SKIN, size: 0.95});
  head(own.in({at: [20, -56], turn: 0.05, size: 1.04}), how);
  const sleeve = blend(BLUE, '#ffffff', 0.16);
  limb(own, [40, 80, 84, 116, 132, 134], [44, 44, 42], sleeve);
  limb(own, [132, 134, 116, 104, 88, 80], [42, 40, 36], sleeve);
  pointingHand(own, {at: [70, 70], turn: -1.62, skin: SKIN, size: 0.84});
}

function ghost(own, how) {
  const pale = '#d8f4ff';
  if (how.strikes) limb(own, [0, -40, 110, -130, 180, -110], [54, 50, 46], pale);
  else limb(own, [-40, 40, -120, 0, -130, -70], [54, 48, 44], pale);
  own('M0 190C-50 150 -90 90 -96 0C-100 -90 -50 -130 6 -130C70 -130 112 -80 106 0C100 90 50 130 0 190Z', pale, {shadow: 12}); // prettier-ignore
  limb(own, how.strikes ? [50, 60, 120, 90, 170, 60] : [50, 40, 130, 20, 150, -50], [54, 48, 44], pale);
  if (how.strikes)
    for (const at of [
      [206, -100],
      [196, 48],
    ])
      fist(own, {at, turn: 0.1, skin: pale, size: 1.3});
  brush(own)(circle(30, -84, 40, 22), '#ffffff', 10, 0.9);
  mouth(own, {at: [24, 36], size: 0.95, kind: 'roars'}, how);
  eyes(own, {at: [-24, -40, 60, -44], r: [31, 28], anger: 0.9, brow: '#3f78c0'}, how);
}

function reads(own, how) {
  ghost(own.in(how.strikes ? {at: [84, -80], turn: 0.4} : {at: [132, -88], turn: 0.08, size: 0.92}), how);
  const she = own.in({at: [how.strikes ? -150 : -110, 0]});
  dress(she);
  head(she.in({at: [0, -50], turn: -0.05}), how);
  own('M20 60L140 104L270 50L262 124L140 176L28 136Z', LEATHER, {shadow: 10});
  own('M32 40C70 30 120 50 140 84C166 46 220 28 258 32L252 100C210 100 170 116 140 150C110 120 70 108 36 112Z', '#fff6e0', {shadow: 6}); // prettier-ignore
  limb(she, [46, 70, 60, 130, 116, 128], [46, 44, 38], blend(BLUE, '#ffffff', 0.16));
  fist(she, {at: [132, 120], turn: -0.3, skin: SKIN, size: 0.9});
}

/** An opponent that still talks gets the book on its head, or the ghost's fists. */
function slams(own, how) {
  legs(own, {tone: BLUE, shoe: SHOE, size: 0.9, lean: 0.3}, how);
  limb(own, [-30, 60, 60, -130, 150, -110], [46, 44, 38], blend(BLUE, '#140c50', 0.25));
  dress(own, true);
  head(own.in({at: [10, -56], turn: -0.1, size: 1.04}), how);
  closedBook(own.in({at: [236, -30], turn: 1.1, size: 1.24}));
  fist(own, {at: [160, -104], turn: 0.4, skin: SKIN});
  limb(own, [40, 76, 110, 90, 150, 30], [46, 44, 38], blend(BLUE, '#ffffff', 0.16));
  fist(own, {at: [164, 14], turn: -0.5, skin: SKIN});
}

function falls(own, how) {
  closedBook(own.in({at: [196, -80], turn: 0.5, size: 0.8}));
  raisedArms(own, {sleeve: BLUE, skin: SKIN});
  legs(own, {tone: BLUE, shoe: SHOE}, how);
  dress(own, true);
  head(own.in({at: [10, -56]}), how);
}

export default fighter((cut, how) => {
  if (how.isHurt) falls(cut, how);
  else if (how.isEvolved) reads(cut, how);
  else if (how.strikes) slams(cut.in({at: [-110, 0], turn: 0.3}), how);
  else hushes(cut, how);
});
