// Old Lighthouse Keeper: nobody fights him before he has finished his cocoa. Evolved, he has finished it, and swings
// the lighthouse.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, flat, line, rect, ring} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f0a27c';
const person = faceOf(SKIN, {hasLashes: false});
const BLUE = '#2f6ad0';
const RED = '#f04a44';
const WHITE = '#ffffff';

function head(own, {isEvolved, isHurt}) {
  own('M-92 -40C-92 -100 104 -100 106 -40C112 40 70 70 10 70C-56 70 -96 40 -92 -40Z', SKIN, {shadow: 8});
  person.cheeks(own, [-60, 12, 84, 8]);
  beard(own, 'M-104 -20C-124 70 -80 130 10 134C100 130 136 70 116 -24C100 30 60 30 14 30C-40 30 -84 30 -104 -20Z', WHITE, [12, -10], 11); // prettier-ignore
  person.mouth(own, {at: [24, 66], size: isEvolved ? 0.9 : 0.6, kind: isEvolved ? 'roars' : 'smirks'}, {isHurt});
  const look = isEvolved ? {anger: 0.8} : {lids: 0.5, skin: blend(SKIN, '#a83c50', 0.25), anger: 0.1};
  person.eyes(own, {at: [-28, -26, 60, -30], r: [34, 31], ...look, brow: WHITE}, {isHurt});
  person.nose(own, [22, 8], [36, 27]);
  own(circle(10, -160, 36, 32), WHITE, {shadow: 8});
  own('M-96 -66C-100 -170 110 -176 112 -70Z', RED, {shadow: 10});
  own(line([-100, -66, 8, -84, 114, -70], 42, 46, 42), blend(RED, '#ffffff', 0.3), {shadow: 8});
}

function mug(own) {
  own(ring(-48, 0, 32, 17), WHITE, {shadow: 6, holes: true});
  own(rect(-46, -50, 96, 100, 16), WHITE, {shadow: 9});
  own(circle(2, -48, 46, 14), '#7a3420', {shadow: 3});
  own('M-46 8C-34 -14 -22 -14 -10 4C2 -14 14 -14 26 4C34 -8 42 -10 50 -4V20C42 14 34 16 26 28C14 10 2 10 -10 28C-22 10 -34 10 -46 32Z', BLUE, flat); // prettier-ignore
}

/** From its foot at 0, 0 up. Its roof is pointed, and a lamp is lit below it. */
function lighthouse(own) {
  own('M-72 20L-42 -184H42L72 20Z', WHITE, {shadow: 12});
  own('M-63 -40L-55 -96H55L63 -40Z', RED, {shadow: 4});
  own('M-20 20V-10C-20 -34 20 -34 20 -10V20Z', '#7a4a34', {shadow: 4});
  own('M-17 -118V-142C-17 -164 17 -164 17 -142V-118Z', '#ffd83c', {shadow: 4});
  own(rect(-42, -256, 84, 70, 4), '#ffe04a', {shadow: 8});
  own(line([-14, -250, -14, -190], 7, 7) + line([14, -250, 14, -190], 7, 7), BLUE, flat);
  own(rect(-62, -198, 124, 22, 4), BLUE, {shadow: 7});
  own('M-66 -246L0 -336L66 -246Z', BLUE, {shadow: 8});
}

const coat = (own) => {
  own('M-120 50C-110 0 110 0 124 50C140 110 130 160 110 180H-104C-130 160 -136 110 -120 50Z', BLUE, {shadow: 12});
};

const ARMS = {sleeve: BLUE, skin: SKIN, wide: 62, size: 1.2};
const LEGS = {tone: '#3a2c6c', shoe: '#ffb82c', wide: 60, size: 1.15};

function holdsMug(own) {
  mug(own.in({at: [-70, 96], turn: -0.1}));
  arm(own, [-96, 70, -166, 90, -118, 118], {...ARMS, size: 1});
}

/** He shoves somebody away without spilling a drop, or hits them with the lighthouse. */
function strike(cut, how) {
  const own = cut.in({at: [-90, 16], turn: 0.14, size: 0.94});
  legs(cut.in({at: [-80, 0]}), LEGS, how);
  if (how.isEvolved) arm(own, [-90, 60, -170, 60, -186, -10], ARMS);
  coat(own);
  head(own.in({at: [-6, -70]}), how);
  if (how.isEvolved) {
    lighthouse(own.in({at: [160, -10], turn: 0.86, size: 1.05}));
    return arm(own, [90, 70, 140, 70, 160, 10], ARMS);
  }
  arm(own, [100, 60, 180, 50, 240, 20], {...ARMS, size: 2, open: true, turn: -0.9});
  holdsMug(own);
}

function fall(cut, how) {
  if (!how.isEvolved) mug(cut.in({at: [200, -86], turn: 0.9}));
  legs(cut, LEGS, how);
  raisedArms(cut, ARMS);
  coat(cut);
  if (how.isEvolved) lighthouse(cut.in({at: [196, -10], turn: 0.5, size: 0.8}));
  head(cut.in({at: [-6, -70]}), how);
}

export const draw = (cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) return fall(cut, how);
  if (strikes) return strike(cut, how);
  const own = isEvolved ? cut.in({at: [10, 30], size: 0.88}) : cut;
  legs(own, LEGS, how);
  if (isEvolved) {
    lighthouse(own.in({at: [-136, 10], turn: -0.24}));
    arm(own, [-90, 60, -150, 90, -140, 30], ARMS);
  }
  coat(own);
  head(own.in({at: [-6, -70]}), how);
  if (isEvolved) return arm(own, [100, 60, 170, 60, 186, -10], ARMS);
  arm(own, [100, 60, 150, 60, 180, 20], {...ARMS, open: true});
  holdsMug(own);
};
export default fighter(draw);
