// Borrowed Champion: his opponent may admire him and his medal. Evolved, he has won a cup, and will use it.
import {leaning, legs} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, star} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#e08a4c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#4a2438';
const RED = '#e8283c';
const BLUE = '#4a5ce8';

/** A bent arm with a muscle like a ball. */
function strongArm(own, side, [x, y]) {
  limb(own, [side * 110, 20, side * 190, 26, x, y], [84, 72, 56], SKIN);
  own(circle(side * 158, 2, 48, 44), blend(SKIN, '#ffffff', 0.1), {shadow: 6});
  fist(own, {at: [x, y - 10], turn: -1.57, skin: SKIN, flip: side, size: 1.1});
}

/** It hangs from a ribbon around his neck, and swings there. */
function medal(neck, turn) {
  const own = neck.in({turn}).in({at: [0, 92]});
  own('M-62 -92L-36 -96L12 -6H-14ZM62 -92L36 -96L-12 -6H14Z', '#fff8e4', {shadow: 6});
  own(circle(0, 26, 44), GOLD, {shadow: 8});
  own(circle(0, 26, 31), '#ffe27a', {shadow: 3});
  own(star(0, 26, 24, 11, 5), '#fff8e0', {shadow: 4});
}

function cup(own) {
  own(line([-56, -90, -100, -80, -80, -30, -30, -20], 18, 18, 18) + line([30, -20, 80, -30, 100, -80, 56, -90], 18, 18, 18), GOLD, {shadow: 7}); // prettier-ignore
  own('M-70 -120H70C76 -40 40 -6 14 0V40H44V64H-44V40H-14V0C-40 -6 -76 -40 -70 -120Z', '#ffd02c', {shadow: 9});
  own(star(0, -66, 34, 15, 5), '#fff8e0', {shadow: 4});
}

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  own('M-80 -30C-84 -96 90 -98 92 -30L84 30H-74Z', HAIR, {shadow: 7});
  own('M-72 -26C-50 -76 66 -78 86 -28C96 20 84 70 10 76C-60 70 -84 20 -72 -26Z', SKIN, {shadow: 9});
  own('M-80 0C-60 30 60 30 94 -4C106 60 70 106 10 108C-50 106 -94 60 -80 0Z', HAIR, {shadow: 7});
  person.cheeks(own, [-46, 18, 76, 14]);
  person.mouth(own, {at: [24, 54], size: isAwake ? 0.9 : 0.74, kind: isAwake ? 'roars' : 'laughs'}, how);
  person.eyes(
    own,
    {at: [-20, -18, 52, -22], r: [27, 25], look: [0.8, 0], lids: isAwake ? 0 : 0.4, skin: SKIN, anger: 0.4, brow: HAIR},
    how,
  );
  person.nose(own, [22, 10], [21, 18]);
  own('M-82 -26C-92 -84 -50 -112 8 -112C66 -112 104 -82 94 -30C84 -52 72 -60 56 -58C30 -70 -20 -68 -48 -54C-66 -54 -76 -44 -82 -26Z', HAIR, {shadow: 7}); // prettier-ignore
}

function frontArm(own, {isEvolved, strikes}) {
  if (!strikes) {
    if (isEvolved) cup(own.in({at: [176, -156], turn: 0.1, size: 0.8}));
    return strongArm(own, 1, isEvolved ? [176, -94] : [176, -74]);
  }
  if (isEvolved) cup(own.in({at: [286, 60], turn: 1.7, size: 1.1}));
  limb(own, [110, 20, 170, 30, 226, 40], [84, 76, 60], SKIN);
  own(circle(150, 8, 50, 44), blend(SKIN, '#ffffff', 0.1), {shadow: 6});
  fist(own, {at: [240, 42], skin: SKIN, size: isEvolved ? 1.5 : 2});
}

export default fighter((all, how) => {
  const {strikes, isHurt} = how;
  const still = strikes ? all.in({at: [-80, 0]}) : all;
  const cut = strikes ? leaning(still, 0.26) : still;
  legs(still, {tone: SKIN, shoe: RED}, how);
  strongArm(cut, -1, strikes || isHurt ? [-230, -50] : [-176, -74]);
  if (!strikes) frontArm(cut, how);
  cut('M-140 -10C-90 -40 90 -40 146 -10C160 50 110 110 84 170H-76C-104 110 -156 50 -140 -10Z', SKIN, {shadow: 10});
  cut('M-104 -22C-70 30 70 30 110 -22L128 -8C134 50 104 100 88 160H-80C-100 100 -130 50 -124 -8Z', BLUE, {shadow: 7});
  cut('M-84 146C-40 160 50 160 92 146C94 180 84 200 76 206H14L4 190L-6 206H-72C-84 190 -88 170 -84 146Z', RED, {
    shadow: 7,
  });
  cut(line([-80, 144, 4, 156, 88, 144], 26, 30, 26), GOLD, {shadow: 6});
  medal(cut.in({at: [4, -22]}), isHurt ? 0.24 : 0.04);
  head(cut.in({at: [0, -92], turn: 0.05}), how);
  if (strikes) frontArm(cut, how);
});
