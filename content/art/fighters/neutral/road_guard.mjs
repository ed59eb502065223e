// Road Guard: every stone on the road is his friend, so he throws them gently. Evolved, he rides the largest.
import {legs, raisedArms} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f0a878';
const person = faceOf(SKIN, {hasLashes: false});
const TUNIC = '#3c78d8';
const SILVER = '#a4b8f4';
const WHITE = '#ffffff';
const RED = '#e8343c';
const STONE = '#9a8ce0';

/** A stone that joins the fight. It is 200 wide. */
function stone(own, how) {
  own('M-100 20C-110 -40 -60 -84 0 -84C64 -84 108 -44 100 24C94 70 50 80 0 80C-50 80 -92 70 -100 20Z', STONE, {shadow: 12}); // prettier-ignore
  mouth(own, {at: [14, 40], size: 0.7, kind: 'roars'}, how);
  eyes(own, {at: [-26, -18, 48, -22], r: [30, 27], anger: 0.7, brow: '#4a2c90'}, how);
}

function head(own, {isEvolved, isHurt}) {
  own('M-120 0C-150 100 -150 170 -100 226C-40 200 110 170 128 70C134 30 124 10 116 0Z', WHITE, {shadow: 12});
  own('M-96 -20C-96 -90 110 -90 112 -20C116 40 70 70 10 70C-56 70 -96 40 -96 -20Z', SKIN, {shadow: 8});
  person.cheeks(own, [-62, 18, 86, 14], 26);
  person.mouth(own, {at: [24, 84], size: 0.84, kind: 'laughs'}, {isHurt});
  for (const to of [-94, 128]) own(line([18, 44, (to + 18) / 2, 42, to, 76], 44, 44, 8), WHITE, {shadow: 7});
  person.eyes(own, {at: [-28, 0, 60, -4], r: [28, 26], anger: null}, {isHurt});
  own(line([-84, -26, -44, -50, -4, -38], 14, 32, 18), WHITE, {shadow: 7});
  own(line([116, -30, 76, -54, 38, -40], 14, 32, 18), WHITE, {shadow: 7});
  person.nose(own, [22, 16], [34, 27]);
  own('M-128 -130C-100 -220 -20 -240 20 -236C80 -232 130 -200 146 -136L100 -110H-80Z', RED, {shadow: 8});
  own('M-116 -46C-130 -176 130 -184 130 -50C60 -76 -50 -74 -116 -46Z', SILVER, {shadow: 11});
  brush(own)(circle(66, -110, 26, 14), '#ffffff', 8, 0.8);
  own(line([10, -148, 18, -70], 30, 34), GOLD, {shadow: 6});
  own(line([-122, -42, 10, -70, 134, -46], 28, 32, 28), GOLD, {shadow: 7});
}

function spear(own) {
  own(line([0, 150, 0, -130], 18, 18), '#c87a3c', {shadow: 7});
  own('M0 -210C26 -170 32 -140 22 -112H-22C-32 -140 -26 -170 0 -210Z', SILVER, {shadow: 8});
}

const tunic = (own) => {
  own('M-90 20C-120 120 -90 180 0 180C90 180 110 120 80 20Z', TUNIC, {shadow: 10});
};

const LEGS = {tone: blend(TUNIC, '#1c0c50', 0.4), shoe: '#a8502c', size: 1.1};
const ARMS = {sleeve: TUNIC, skin: SKIN, wide: 50, size: 1.1};

function rides(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {at: [-70, -50], turn: 0.2, size: 0.78} : {at: [-20, -46], size: 0.74});
  stone(cut.in({at: [0, 130], size: 1.36, turn: strikes ? 0.36 : 0}), how);
  arm(own, [-60, 60, -150, 60, -170, 0], {...ARMS, open: true});
  tunic(own);
  spear(own.in(strikes ? {at: [190, 50], turn: 1.4, size: 1.2} : {at: [190, -10], turn: 0.2}));
  arm(own, strikes ? [70, 60, 130, 90, 190, 50] : [70, 60, 140, 70, 170, 20], ARMS);
  head(own.in({at: [0, -50]}), how);
}

function throws(cut, how) {
  const own = cut.in({at: [-100, 0], turn: 0.18});
  legs(cut.in({at: [-90, 0]}), LEGS, how);
  arm(own, [60, 30, 150, -30, 220, -40], {...ARMS, open: true});
  tunic(own);
  head(own.in({at: [-20, -46]}), how);
  stone(cut.in({at: [170, 40], size: 1.16, turn: 0.3}), how);
  arm(own, [60, 90, 130, 130, 180, 110], {...ARMS, open: true});
}

/** One of his friends has fallen on him. */
function falls(cut, how) {
  legs(cut, LEGS, how);
  raisedArms(cut, ARMS);
  tunic(cut);
  head(cut.in({at: [-20, -46]}), how);
  stone(cut.in({at: [70, 150], size: 0.84, turn: 0.4}), how);
}

export default fighter((cut, how) => {
  if (how.isHurt) return falls(cut, how);
  if (how.isEvolved) return rides(cut, how);
  if (how.strikes) return throws(cut, how);
  legs(cut, LEGS, how, {rear: [-40, 150, -70, 184], front: [40, 150, 60, 184]});
  arm(cut, [-60, 60, -140, 80, -150, 20], {...ARMS, open: true});
  tunic(cut);
  arm(cut, [60, 70, 160, 60, 160, -20], {...ARMS, open: true});
  head(cut.in({at: [-34, -46]}), how);
  stone(cut.in({at: [156, -140], size: 0.8, turn: 0.14}), how);
});
