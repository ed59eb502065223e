// Acorn Smith: her hammer is larger than she is, and it is on its way. Evolved, it is red-hot.
import {leaning, legs, poseOf} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, GOLD, line} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#c87a48';
const person = faceOf(SKIN);
const HAIR = '#f05a1c';
const GREEN = '#1f9a7c';
const APRON = '#8a1c40';

function hammer(own, isHot) {
  own(line([0, 150, 0, -60], 26, 26), '#e8a45c', {shadow: 7});
  own('M-104 -150C-110 -170 100 -170 106 -150V-50C100 -34 -100 -34 -104 -50Z', isHot ? '#ff6a1c' : '#8aa0d8', {shadow: 10}); // prettier-ignore
  own('M64 -164C100 -172 124 -164 124 -150V-50C124 -34 100 -30 64 -38Z', isHot ? '#ffd84a' : '#c8d8ff', {shadow: 5});
}

const braid = (own, points) => {
  for (let i = 0; i < points.length; i++) own(circle(...points[i], 30 - i * 3), HAIR, {shadow: 6});
};

function head(own, how) {
  braid(own, [[-92, 30], [-122, 52], [-154, 58], [-180, 46]]); // prettier-ignore
  own('M-96 0C-100 -60 100 -60 104 0L96 50H-90Z', HAIR, {shadow: 6});
  own('M-82 -30C-60 -76 74 -78 92 -30C110 30 84 86 10 92C-70 86 -98 30 -82 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-48, 36, 80, 32]);
  person.mouth(own, {at: [24, 52], size: 0.86, kind: how.isEvolved || how.strikes ? 'roars' : 'grits'}, how);
  person.eyes(
    own,
    {at: [-24, -4, 58, -8], r: [30, 28], look: [0.8, 0], anger: 0.9, brow: '#b0341c', iris: '#3ab07c'},
    how,
  );
  person.nose(own, [24, 18], [19, 15]);
  acornCap(onHead(own, how));
}
function acornCap(own) {
  own(line([10, -120, 30, -160], 22, 28), '#8a4a28', {shadow: 6});
  own('M-122 -24C-124 -110 -60 -140 8 -140C80 -140 132 -104 128 -24C80 -60 -70 -62 -122 -24Z', '#b0702c', {shadow: 9});
  brush(own)(line([-90, -66, -20, -96, 60, -96], 6, 14, 6), '#ffd08a', 5, 0.8);
}

/** Where she stands, the hammer, both hands, and both elbows. */
const POSES = {
  stands: {x: 44, hammer: {at: [-136, -56], turn: -0.44}, hands: [[-98, 38], [-86, 70]], elbows: [[-30, 110], [0, 110]]},
  strikes: {x: -60, hammer: {at: [200, 106], turn: 1.66, size: 1.16}, hands: [[78, 96], [142, 100]], elbows: [[-10, 136], [104, 130]]},
  falls: {x: 44, hammer: {at: [-210, 10], turn: -1.1}, hands: [[-150, 54], [180, -50]], elbows: [[-100, 60], [140, 40]]},
  evolved: {
    stands: {x: -40, hammer: {at: [164, 0], turn: 0.46, size: 0.9}, hands: [[120, 74], [148, 36]], elbows: [[60, 110], [90, 110]]},
  },
}; // prettier-ignore

export default fighter((cut, how) => {
  const {isEvolved, strikes} = how;
  const {x, hammer: place, hands, elbows} = poseOf(POSES, how);
  const still = cut.in({at: [x, 0]});
  const own = strikes ? leaning(still, 0.3) : still;
  if (!strikes) hammer(own.in(place), isEvolved);
  const stance = {rear: [-30, 150, -66, 180, -82, 190], front: [40, 150, 66, 180, 62, 190], turns: [0.16, 0]};
  legs(still, {tone: '#6a5ab0', shoe: '#7a4a2c'}, how, stance);
  own('M-66 40C-30 20 50 20 74 40C96 90 92 150 80 196C30 210 -30 210 -72 196C-90 150 -86 90 -66 40Z', GREEN, {shadow: 10}); // prettier-ignore
  own('M-34 70C0 60 50 60 70 70C86 110 84 160 74 194C30 206 -10 206 -44 194C-50 150 -48 110 -34 70Z', APRON, {
    shadow: 6,
  });
  own(circle(20, 96, 15), GOLD, {shadow: 4});
  head(own.in({at: [12, -58], turn: isEvolved ? 0.1 : -0.04}), how);
  if (strikes) hammer(own.in(place), isEvolved);
  hands.forEach(([x, y], i) => {
    limb(own, [i ? 58 : -56, 70, ...elbows[i], x, y + 6], [46, 44, 38], blend(GREEN, '#ffffff', 0.16));
    fist(own, {at: [x, y], turn: isEvolved || strikes ? -0.8 : 0.4, flip: isEvolved ? 1 : -1, skin: SKIN, size: 0.84});
  });
});
