// The Late Guest: an opponent that says no to those eyes gets the bowl on its head. Evolved, he has found a spoon.
import {legs} from '../acting.mjs';
import {blend, circle, fighter, flat, line} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffc09c';
const person = faceOf(SKIN, {hasLashes: false});
const CLOAK = '#8a58e0';
const FUR = '#7c4a54';
const GLOVE = '#ff9a24';
const BOWL = '#2f7cf0';
const WHITE = '#ffffff';

function bowl(own, isFull) {
  own('M-110 -30H110C110 50 50 84 0 84C-50 84 -110 50 -110 -30Z', BOWL, {shadow: 12});
  own(circle(0, -30, 112, 30), blend(BOWL, WHITE, 0.5), {shadow: 7});
  own(circle(0, -28, 92, 20), isFull ? '#ffb02c' : '#1c3c9c', {shadow: 0});
  for (const x of [-56, 0, 56]) own(circle(x, 30 - Math.abs(x) * 0.1, 13), '#ffd84c', {shadow: 0});
}

function steam(own) {
  for (const x of [-44, 6, 56])
    own(line([x, -50, x + 16, -72, x - 8, -94, x + 8, -118], 8, 15, 13, 4), WHITE, {...flat, alpha: 0.8});
}

/** It looks out of his pocket. */
function invitation(own) {
  own('M-34 -44H34V30H-34Z', '#fff4dc', {shadow: 6});
  own(line([-32, -42, 0, -14, 32, -42], 6, 6, 6), '#d8a878', flat);
  own(circle(0, -14, 12), BOWL, flat);
  own('M-46 4H46V40C46 60 -46 60 -46 40Z', blend(CLOAK, WHITE, 0.2), {shadow: 6});
}

function spoon(own) {
  own(line([0, 110, 0, -60], 26, 22), '#e0a05c', {shadow: 8});
  own(circle(0, -100, 50, 62), '#e0a05c', {shadow: 10});
  own(circle(0, -100, 32, 42), '#a8602c', {shadow: 0});
}

function head(own, {isEvolved, strikes, isHurt}) {
  own('M-100 -30C-100 -90 106 -94 112 -34C120 40 70 106 8 106C-64 106 -106 40 -100 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-64, 34, 90, 30], 30);
  person.mouth(
    own,
    {at: [20, 64], size: isEvolved || strikes ? 0.7 : 0.6, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'wails'},
    {isHurt},
  );
  person.eyes(
    own,
    {
      at: [-40, -18, 54, -22],
      r: [44, 41],
      look: isEvolved || strikes ? [0.4, -0.1] : [0.5, -0.5],
      anger: isEvolved || strikes ? 0.5 : -1,
      brow: WHITE,
      iris: '#3c9cf0',
    },
    {isHurt},
  );
  own(line([22, 38, -24, 42, -70, 90], 36, 46, 12), WHITE, {shadow: 8});
  own(line([22, 38, 70, 40, 116, 84], 36, 46, 12), WHITE, {shadow: 8});
  person.nose(own, [22, 20], [26, 21]);
  for (const side of [-1, 1])
    own(line([side * 124, -50, side * 142, 10, side * 130, 76], 60, 66, 44), FUR, {shadow: 9});
  own('M-130 -50C-140 -150 150 -156 142 -54C60 -80 -50 -80 -130 -50Z', FUR, {shadow: 11});
  own('M-104 -100C-100 -180 -40 -176 0 -176C60 -180 116 -170 118 -104C100 -80 90 -100 70 -104C50 -90 30 -80 10 -100C-20 -110 -30 -80 -54 -88C-70 -110 -90 -80 -104 -100Z', WHITE, {shadow: 9}); // prettier-ignore
}

const cloak = (own) => {
  own('M-90 30C-150 110 -150 170 -130 200H136C156 170 150 110 100 30Z', CLOAK, {shadow: 12});
  own(line([-96, 40, 8, 72, 108, 40], 50, 56, 50), '#28b478', {shadow: 9});
};

const LEGS = {tone: '#4a3478', shoe: '#8a4c3c', wide: 50};
const ARMS = {sleeve: CLOAK, skin: GLOVE, wide: 62, size: 1.1};

/** Somebody gets the bowl on the head, or the spoon. */
function strike(cut, how) {
  const own = cut.in({at: [-90, 0], turn: 0.2});
  legs(cut.in({at: [-80, 0]}), LEGS, how);
  if (how.isEvolved) arm(own, [-90, 80, -170, 70, -190, 0], ARMS);
  else arm(own, [60, 40, 150, -40, 210, -70], ARMS);
  cloak(own);
  head(own.in({at: [0, -64]}), how);
  if (how.isEvolved) spoon(own.in({at: [180, 50], turn: 1.2, size: 1.2}));
  else bowl(own.in({at: [236, 6], turn: 2.5, size: 1.16}), false);
  arm(own, how.isEvolved ? [100, 80, 130, 110, 150, 60] : [90, 90, 130, 110, 156, 76], ARMS);
}

/** Now the bowl is on his own head. */
function fall(cut, how) {
  legs(cut, LEGS, how);
  arm(cut, [-70, 70, -160, 100, -222, 50], {...ARMS, open: true, flip: -1});
  arm(cut, [70, 70, 150, 90, 200, 30], {...ARMS, open: true});
  cloak(cut);
  head(cut.in({at: [0, -44]}), how);
  bowl(cut.in({at: [0, -176], turn: 3, size: 1.1}), false);
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) return fall(cut, how);
  if (strikes) return strike(cut, how);
  legs(cut, LEGS, how);
  cloak(cut);
  head(cut.in({at: [0, -64]}), how);
  if (isEvolved) {
    bowl(cut.in({at: [-70, 146], turn: -0.06, size: 0.9}), true);
    arm(cut, [-110, 80, -180, 140, -150, 170], ARMS);
    spoon(cut.in({at: [190, 0], turn: 0.24}));
    arm(cut, [100, 80, 150, 110, 178, 80], {...ARMS, holds: 0.24});
    return;
  }
  invitation(cut.in({at: [-40, 112], turn: -0.1, size: 0.9}));
  arm(cut, [-100, 90, -110, 160, -40, 160], ARMS);
  bowl(cut.in({at: [90, 130], turn: 0.06}), true);
  steam(cut.in({at: [90, 130]}));
  arm(cut, [100, 80, 190, 100, 190, 140], {...ARMS, turn: 0.4});
});
