// Admiral of Paper Boats: she is seven, and orders the attack. Evolved, she leads it herself, with an umbrella.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, polygon, star, xy} from '../kit.mjs';
import {arm, limb, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#c87c4c';
const person = faceOf(SKIN);
const HAIR = '#6a2c2c';
const COAT = '#ffcc1c';
const PAPER = '#ffffff';
const FOLD = '#b8ccf8';
const RED = '#f0383c';

function head(own, {isEvolved, isHurt}) {
  for (const side of [-1, 1]) {
    own(line([side * 100, 10, side * 136, 50, side * 150, 110], 46, 54, 30), HAIR, {shadow: 8});
    own(circle(side * 146, 92, 24, 18), RED, {shadow: 6});
  }
  own(circle(4, -16, 122, 106), HAIR, {shadow: 10});
  own('M-96 -20C-90 -60 100 -64 106 -20C112 54 70 92 8 92C-60 92 -102 50 -96 -20Z', SKIN, {shadow: 8});
  person.cheeks(own, [-62, 36, 88, 32], 24);
  person.mouth(own, {at: [22, 56], size: isEvolved ? 0.96 : 0.86, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-30, -10, 64, -14], r: [38, 35], anger: 0.9, brow: HAIR}, {isHurt});
  person.nose(own, [22, 18], [15, 12]);
  own(polygon(xy([-110, -60, 4, -190, 118, -64])), PAPER, {shadow: 10});
  own(polygon(xy([4, -190, 118, -64, 30, -70])), FOLD, {shadow: 0});
  own(polygon(xy([-170, -30, -110, -96, 116, -100, 184, -36, 10, -62])), PAPER, {shadow: 9});
  own(circle(0, -92, 32), '#2f62d8', {shadow: 5});
  own(star(0, -92, 25, 9, 4), GOLD, {shadow: 3});
}

function umbrella(own) {
  own(line([0, 100, 0, -70], 16, 16), '#8a4a3c', {shadow: 6});
  own('M-130 -50C-120 -170 120 -170 130 -50C100 -74 70 -70 44 -50C20 -72 -20 -72 -44 -50C-70 -70 -100 -74 -130 -50Z', RED, {shadow: 11}); // prettier-ignore
  own('M-44 -50C-40 -100 -20 -130 0 -140C20 -130 40 -100 44 -50C20 -72 -20 -72 -44 -50Z', PAPER, {shadow: 4});
}

function boat(own) {
  own(polygon(xy([-210, -50, -60, 10, 90, 4, 220, -80, 130, 80, -130, 80])), PAPER, {shadow: 13});
  own(polygon(xy([-210, -50, -60, 10, -130, 80])), FOLD, {shadow: 6});
  own(polygon(xy([220, -80, 90, 4, 130, 80])), blend(FOLD, PAPER, 0.4), {shadow: 6});
}

const ARMS = {sleeve: COAT, skin: SKIN, wide: 52};
const LEGS = {tone: COAT, shoe: RED, size: 1.1};
const STANCE = {rear: [-40, 150, -56, 186], front: [40, 140, 84, 160], turns: [0, -0.4]};

/** She points at the opponent, or pokes them. */
function pointingArm(own, strikes) {
  limb(own, [64, 80, 130, 84, ...(strikes ? [190, 30] : [176, 62])], [54, 50, 44], COAT);
  pointingHand(own, {
    at: strikes ? [212, 14] : [196, 50],
    turn: strikes ? 0 : -0.1,
    size: strikes ? 1.6 : 1.1,
    skin: SKIN,
  });
}

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const isAboard = isEvolved && !isHurt;
  const cut = strikes ? all.in({at: [-64, 0]}) : all;
  const own = cut.in({turn: strikes ? 0.16 : 0, ...(isAboard ? {at: [-16, -6], size: 0.9} : {})});
  if (isAboard) umbrella(own.in(strikes ? {at: [176, 40], turn: 1.5, size: 1.3} : {at: [176, 30], turn: 0.7}));
  else legs(cut, LEGS, how, STANCE);
  if (isHurt) raisedArms(own, ARMS);
  else
    arm(own, strikes || isAboard ? [-60, 80, -140, 60, -170, 0] : [-60, 90, -126, 130, -160, 160], {
      ...ARMS,
      open: true,
      flip: -1,
    });
  own('M-70 40C-90 110 -120 150 -116 176H116C120 150 96 110 78 40Z', COAT, {shadow: 11});
  own(circle(20, 110, 11), RED, {shadow: 3});
  own(circle(24, 148, 11), RED, {shadow: 3});
  head(own.in({at: [0, -48]}), how);
  if (isHurt) return;
  if (isAboard) arm(own, strikes ? [64, 80, 110, 90, 130, 50] : [64, 80, 120, 110, 160, 80], ARMS);
  else pointingArm(own, strikes);
  if (isAboard) boat(all.in({at: [0, 146], turn: strikes ? 0.14 : 0}));
});
