// Road Guard: every stone on the road is his friend, so he throws them gently. Evolved, he rides the largest.
import {onto} from '../../leader_heads/faces.mjs';
import {legs, raisedArms} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, fighter, flat, GOLD, line, many} from '../kit.mjs';
import {arm, leg} from '../limbs.mjs';
import {beard, boulder, ironHat} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#e89c6c';
const person = faceOf(SKIN, {hasLashes: false});
const TUNIC = '#3468b8';
const MAIL = '#b8bcd0';
const STEEL = '#a8b0cc';
const WHITE = '#f4eee8';
const RED = '#d8343c';

/** A stone that joins the fight. It is 230 wide. */
function stone(own, how) {
  boulder(own);
  mouth(own, {at: [14, 38], size: 0.74, kind: 'laughs'}, how);
  eyes(own, {at: [-30, -16, 52, -20], r: [29, 27], anger: 0.5, brow: '#4c4870', iris: '#5c9c3c'}, how);
}

/** A feather that is blown back. It stands on 0, 0. */
function plume(own) {
  const shape = 'M-14 10C-24 -60 -70 -96 -170 -84C-130 -76 -122 -66 -116 -54C-140 -56 -152 -50 -162 -40C-110 -40 -70 -10 -52 20C-30 34 0 30 14 10C12 -4 0 -8 -14 10Z'; // prettier-ignore
  own(shape, RED, {shadow: 9});
  const paint = onto(own, shape);
  paint(line([0, 16, -40, -34, -80, -62, -150, -76], 7, 6, 4, 1), '#ffb09c', 0.8);
  paint(
    many(5, (i) => line([-24 - i * 22, -16 - i * 11, -40 - i * 24, 12 - i * 13], 5, 1)),
    '#7c1030',
    0.6,
  );
}

export function helmet(own) {
  plume(own.in({at: [0, -164], turn: -0.42, size: 0.9}));
  ironHat(own);
}

const BEARD = 'M-100 4C-122 60 -112 120 -74 158C-76 146 -74 140 -70 132C-50 170 -14 196 34 222C40 196 50 182 64 168C64 176 64 182 62 190C104 150 124 80 112 0C96 34 60 46 14 46C-36 46 -80 36 -100 4Z'; // prettier-ignore
function head(own, {isHurt}) {
  own('M-96 -20C-96 -90 110 -90 112 -20C116 40 70 76 10 76C-56 76 -96 40 -96 -20Z', SKIN, {shadow: 8});
  person.cheeks(own, [-62, 22, 86, 18], 24);
  beard(own, BEARD, WHITE, [14, 10], 11);
  person.mouth(own, {at: [26, 78], size: 0.8, kind: 'laughs'}, {isHurt});
  for (const side of [-1, 1]) {
    const lip = own.in({at: [20, 48], flip: side});
    beard(
      lip,
      'M-6 -8C20 -20 60 -8 76 12C88 24 104 22 114 12C108 46 70 56 38 40C20 30 6 18 -6 12Z',
      WHITE,
      [-30, -30],
      6,
    );
  }
  person.eyes(own, {at: [-30, 0, 62, -4], r: [32, 30], anger: null, iris: '#3c88c8'}, {isHurt});
  own(line([-74, -28, -40, -46, -4, -34], 6, 20, 10), WHITE, {shadow: 4});
  own(line([108, -32, 76, -50, 40, -36], 6, 20, 10), WHITE, {shadow: 4});
  person.nose(own, [24, 22], [24, 20]);
  helmet(own);
}

function spear(own) {
  const shaft = line([0, 150, 0, -130], 18, 18);
  own(shaft, '#a8643c', {shadow: 7});
  onto(own, shaft)(line([-4, 150, -3, 0, -4, -130], 3, 5, 3), '#5c2430', 0.5);
  own('M0 -216C28 -170 32 -140 14 -112H-14C-32 -140 -28 -170 0 -216Z', STEEL, {shadow: 8});
  own('M2 -206C26 -170 28 -140 12 -114H2Z', '#e4e8f8', flat);
  own(line([-14, -108, 14, -108], 16, 16), GOLD, {shadow: 4});
}

const tunic = (own) => {
  const shape = 'M-88 20C-104 90 -110 150 -100 176C-40 190 50 190 104 176C108 140 104 90 80 20Z';
  own(shape, TUNIC, {shadow: 10});
  const paint = onto(own, shape);
  paint(line([-120, 152, 0, 168, 120, 152], 12, 12, 12), '#f0d488');
  paint(line([-50, 90, -62, 140], 3, 9) + line([40, 100, 48, 146], 3, 9), '#142c6c', 0.5, 2);
};

const LEGS = {tone: blend(TUNIC, '#1c0c50', 0.4), shoe: '#8a4a30', size: 1.1};
const ARMS = {sleeve: MAIL, skin: SKIN, wide: 50, size: 1.1};

/** He sits on a saddle, with a leg on each side. */
function rides(cut, how) {
  const {strikes} = how;
  const mount = cut.in({at: [strikes ? 30 : 0, 126], size: 1.42, turn: strikes ? 0.26 : 0});
  const own = cut.in(strikes ? {at: [-40, -84], turn: 0.2, size: 0.68} : {at: [-30, -92], size: 0.68});
  arm(own, [-60, 60, -150, 60, -170, 0], {...ARMS, open: true});
  stone(mount, how);
  mount('M-92 -52C-70 -104 30 -112 60 -76C30 -66 -10 -50 -92 -52Z', RED, {shadow: 6});
  tunic(own);
  leg(own, strikes ? [-40, 150, -110, 170, -130, 230] : [-50, 150, -124, 170, -140, 236], LEGS);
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

export const draw = (cut, how) => {
  if (how.isHurt) return falls(cut, how);
  if (how.isEvolved) return rides(cut, how);
  if (how.strikes) return throws(cut, how);
  legs(cut, LEGS, how, {rear: [-40, 150, -70, 184], front: [40, 150, 60, 184]});
  arm(cut, [-60, 60, -140, 80, -150, 20], {...ARMS, open: true});
  tunic(cut);
  arm(cut, [60, 70, 160, 60, 160, -20], {...ARMS, open: true});
  head(cut.in({at: [-34, -46]}), how);
  stone(cut.in({at: [156, -140], size: 0.8, turn: 0.14}), how);
};
export default fighter(draw);
