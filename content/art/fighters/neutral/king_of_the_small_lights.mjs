// King of the Small Lights: a brave king, behind a very large button. Evolved, he has wings, and needs no button.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f6b48c';
const person = faceOf(SKIN, {hasLashes: false});
const RED = '#f03c34';
const ROBE = '#a83ca0';
const WHITE = '#ffffff';

function head(own, {isEvolved, strikes, isHurt}) {
  own('M-86 -40C-86 -90 96 -90 98 -40C104 40 66 76 8 76C-52 76 -92 40 -86 -40Z', SKIN, {shadow: 8});
  person.cheeks(own, [-56, 20, 78, 16]);
  beard(own, 'M-96 -10C-110 90 -60 190 10 210C80 190 124 90 106 -14C90 40 60 34 10 34C-40 34 -80 40 -96 -10Z', WHITE, [10, 10], 11); // prettier-ignore
  person.mouth(own, {at: [22, 72], size: 0.84, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'wails'}, {isHurt});
  person.eyes(
    own,
    {at: [-26, -20, 56, -24], r: [36, 33], anger: isEvolved || strikes ? 0.6 : -0.9, brow: WHITE},
    {isHurt},
  );
  person.nose(own, [20, 14], [22, 24]);
  own('M-90 -50L-104 -130L-50 -96L8 -150L64 -98L120 -134L104 -52C40 -76 -30 -74 -90 -50Z', GOLD, {shadow: 9});
  const hat = onHead(own, {isHurt});
  hat('M-190 -90C-190 -250 200 -256 206 -96C130 -120 -110 -116 -190 -90Z', RED, {shadow: 13});
  hat(circle(-100, -140, 34, 24), WHITE, {shadow: 4});
  hat(circle(10, -176, 40, 26), WHITE, {shadow: 4});
  hat(circle(124, -146, 32, 24), WHITE, {shadow: 4});
}

function match(own, isEvolved) {
  own(line([0, 90, 0, -84], 22, 22), '#2fa8b8', {shadow: 7});
  const flame = own.in({at: [0, -80], size: isEvolved ? 1.5 : 0.9});
  flame('M4 -84C40 -40 50 10 0 20C-50 14 -40 -30 -14 -44C-10 -56 -6 -70 4 -84Z', '#ff8a1c', {shadow: 8});
  flame('M4 -44C24 -20 24 6 0 10C-24 6 -18 -16 4 -44Z', '#fff4a0', {shadow: 3});
}

function button(own) {
  own(circle(0, 0, 108), GOLD, {shadow: 13});
  own(circle(0, 0, 78), blend(GOLD, '#d85c1c', 0.3), {shadow: 5});
  for (const [x, y] of [[-24, -24], [24, -24], [-24, 24], [24, 24]]) own(circle(x, y, 14), '#7a2c3c', {shadow: 0}); // prettier-ignore
}

function wings(own) {
  for (const flip of [-1, 1]) {
    const wing = own.in({flip});
    wing('M20 40C60 -60 150 -110 216 -80C240 0 160 80 20 70Z', '#a4f0e8', {shadow: 9});
    wing('M20 60C90 60 170 80 180 130C150 180 60 150 20 90Z', '#6cd8dc', {shadow: 8});
    brush(wing)(line([60, 20, 130, -30, 190, -50], 4, 12, 4), '#ffffff', 3, 0.7);
  }
}

const robe = (own) => {
  own('M-70 50C-90 120 -110 160 -104 196H104C110 160 100 120 80 50Z', ROBE, {shadow: 11});
};

const LEGS = {tone: WHITE, shoe: RED, wide: 40, size: 0.9};
const ARMS = {sleeve: ROBE, skin: SKIN};

/** He rams his button, or his match, into somebody. */
function strike(cut, how) {
  const {isEvolved} = how;
  const own = cut.in({at: [-80, 0], turn: 0.2});
  if (isEvolved) wings(own.in({at: [-30, 40], turn: 0.3, size: 0.9}));
  legs(cut.in({at: [-70, 0]}), LEGS, how);
  if (!isEvolved) match(own.in({at: [-150, 40], turn: -0.5}), isEvolved);
  arm(own, [-60, 80, -120, 100, -150, 60], {...ARMS, open: isEvolved});
  robe(own);
  if (isEvolved) match(own.in({at: [150, 70], turn: 1.2, size: 1.1}), isEvolved);
  arm(own, [60, 90, 120, 120, 150, 70], ARMS);
  head(own.in({at: [-4, -6]}), how);
  if (!isEvolved) button(cut.in({at: [150, 90], turn: 0.3, size: 1.2}));
}

function fall(cut, how) {
  if (how.isEvolved) wings(cut.in({at: [0, 40]}));
  legs(cut, LEGS, how);
  raisedArms(cut, ARMS);
  robe(cut);
  head(cut.in({at: [-4, -6]}), how);
  if (!how.isEvolved) button(cut.in({at: [110, 150], turn: 0.6, size: 0.9}));
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) return fall(cut, how);
  if (strikes) return strike(cut, how);
  if (isEvolved) wings(cut.in({at: [0, 40]}));
  legs(cut, LEGS, how);
  if (isEvolved) arm(cut, [-60, 80, -120, 110, -160, 70], {...ARMS, open: true});
  robe(cut);
  match(cut.in(isEvolved ? {at: [186, 40], turn: 0.2} : {at: [-136, 90], turn: -0.1}), isEvolved);
  if (isEvolved) arm(cut, [60, 80, 110, 120, 164, 90], {...ARMS, holds: 0.2});
  else arm(cut, [-66, 80, -110, 140, -124, 130], ARMS);
  head(cut.in({at: [-4, -6]}), how);
  if (!isEvolved) button(cut.in({at: [74, 122]}));
});
