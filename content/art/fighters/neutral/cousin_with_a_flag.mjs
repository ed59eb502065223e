// Cousin with a Flag: the flag storms forward, and he holds on to it. Evolved, he has it under control, more or less.
import {CROWN} from '../../card_scenes/bannerguard/crown.mjs';
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm, leg} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffc49c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#ff7a1c';
const SHIRT = '#ffcc1c';
const BLUE = '#2f5ad0';
const RED = '#f0303c';

/** Its pole stands at 0, 0, and the cloth is at the right. */
function flag(own) {
  own(line([0, 170, 0, -190], 22, 20), '#b8683c', {shadow: 7});
  own(circle(0, -200, 24), GOLD, {shadow: 6});
  own('M4 -176C60 -210 120 -130 200 -170C190 -120 196 -70 210 -20C130 20 70 -60 4 -20Z', RED, {shadow: 12});
  own(CROWN, GOLD, {at: [106, -92], turn: 0.06, shadow: 6});
}

function head(own, {isEvolved, strikes, isHurt}) {
  for (const x of [-104, 112]) own(circle(x, 14, 26, 30), blend(SKIN, '#f0503c', 0.2), {shadow: 7});
  own('M-104 -10C-104 -90 110 -94 114 -14C118 60 70 98 6 98C-62 98 -106 56 -104 -10Z', SKIN, {shadow: 10});
  person.cheeks(own, [-62, 40, 88, 36], 26);
  person.mouth(own, {at: [22, 58], size: 0.94, kind: strikes ? 'roars' : 'laughs'}, {isHurt});
  person.eyes(
    own,
    {at: [-32, -10, 64, -14], r: [42, 39], anger: isEvolved ? 0.4 : -0.4, brow: '#c8481c', iris: '#2ca0e0'},
    {isHurt},
  );
  person.nose(own, [20, 20], [16, 13]);
  own('M-116 0C-150 -60 -130 -90 -150 -130C-110 -120 -100 -130 -96 -166C-60 -140 -40 -146 -20 -180C10 -150 40 -150 70 -170C76 -140 100 -130 130 -130C116 -90 140 -50 120 0C100 -50 60 -60 30 -50C-10 -70 -50 -70 -70 -50C-90 -50 -106 -30 -116 0Z', HAIR, {shadow: 10}); // prettier-ignore
}

const shirt = (own) => {
  own('M-66 40C-84 96 -76 150 -66 164H70C86 144 86 96 72 40Z', SHIRT, {shadow: 11});
};

const LEGS = {tone: BLUE, shoe: RED, wide: 46};
const ARMS = {sleeve: SHIRT, skin: SKIN, wide: 44};

/** He flies behind the pole like a second flag, until it hits somebody. */
function isDragged(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {at: [-56, -24], turn: 1.1} : {at: [-60, 0], turn: 0.6});
  flag(cut.in(strikes ? {at: [90, 50], turn: 1.4, size: 0.96} : {at: [56, 40], turn: 0.2, size: 0.86}));
  leg(own, [-30, 130, -80, 150], {...LEGS, turn: 0.5});
  leg(own, [30, 130, 30, 176], {...LEGS, turn: 0.3});
  shirt(own);
  head(cut.in({at: [strikes ? -76 : -60, -70], turn: 0.1}), how);
  const arms = {...ARMS, holds: strikes ? undefined : 0.2};
  arm(cut, [-60, 60, -20, 110, 20, strikes ? 70 : 100], arms);
  arm(cut, strikes ? [-40, 40, 30, 30, 74, 50] : [-40, 40, 10, 66, 34, 40], arms);
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) {
    flag(cut.in({at: [190, 0], flip: -1, turn: 0.4, size: 0.9}));
    legs(cut, LEGS, how);
    raisedArms(cut, ARMS);
    shirt(cut);
    return head(cut.in({at: [0, -56]}), how);
  }
  if (!isEvolved) return isDragged(cut, how);
  flag(cut.in(strikes ? {at: [70, 10], turn: 1, size: 1.02} : {at: [96, -20], turn: 0.06, size: 0.9}));
  const own = cut.in({at: [strikes ? -100 : -50, 0], turn: strikes ? 0.14 : 0});
  if (strikes) legs(cut.in({at: [-90, 0]}), LEGS, how);
  else for (const [x, ankle] of [[-34, -60], [36, 60]]) leg(own, [x, 150, ankle, 190], LEGS); // prettier-ignore
  arm(own, strikes ? [-60, 70, -140, 70, -170, 20] : [-60, 70, -130, 60, -140, 0], ARMS);
  shirt(own);
  head(own.in({at: [0, -56]}), how);
  if (strikes) arm(own, [60, 80, 120, 90, 150, 40], ARMS);
  else arm(own, [60, 80, 100, 110, 126, 90], {...ARMS, holds: 0.06});
});
