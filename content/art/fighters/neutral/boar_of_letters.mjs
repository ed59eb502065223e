// Boar of Letters: a gentleman with a fork, who finds the opponent well written. Evolved, he recites his own poem.
import {legs, poseOf, raisedArms} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, GOLD, line, rect, ring} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {fur} from '../materials.mjs';

const FUR = '#b8543c';
const COAT = '#1c9c6c';
const PINK = '#ffb0a4';
const HAIR = '#4a1c3c';
const WHITE = '#ffffff';
const HOOF = '#5a2444';

function tusk(own, flip) {
  own('M20 66C60 66 76 36 70 0C54 26 34 36 10 40Z', WHITE, {at: [30, 30], flip, shadow: 7});
}

function wreath(own) {
  for (const side of [-1, 1])
    for (const [x, y, turn] of [[30, -118, -0.3], [76, -104, 0.1], [112, -70, 0.6]]) // prettier-ignore
      own('M-34 0C-10 -30 20 -26 40 0C20 24 -10 26 -34 0Z', '#4cd044', {at: [side * x, y], turn: side * turn, flip: side, shadow: 7}); // prettier-ignore
}

function head(own, {isEvolved, strikes, isHurt}) {
  for (const flip of [-1, 1]) {
    const ear = own.in({at: [flip * 84, -80], flip});
    ear('M-30 30C-30 -20 0 -60 50 -64C66 -20 50 30 20 50Z', FUR, {shadow: 8});
    ear('M-8 18C-4 -10 14 -34 38 -38C46 -10 34 18 14 30Z', PINK, {shadow: 4});
  }
  fur(own, 'M-124 10C-130 -70 -70 -106 0 -106C78 -106 130 -70 128 6C130 80 80 112 0 112C-76 112 -122 80 -124 10Z', FUR, {from: [20, 20]}); // prettier-ignore
  if (isEvolved) wreath(own);
  else {
    own('M-60 -84C-70 -140 10 -150 60 -140C96 -130 90 -100 60 -84C20 -70 -20 -70 -60 -84Z', HAIR, {shadow: 8});
  }
  cheeks(own, [-80, 40, 110, 36], 22);
  mouth(own, {at: [30, 84], size: isEvolved ? 1 : 0.8, kind: isEvolved || strikes ? 'roars' : 'laughs'}, {isHurt});
  const at = [-40, -22, 70, -26];
  eyes(
    own,
    {
      kind: 'dark',
      iris: '#7a8a3c',
      at,
      r: [33, 42],
      lids: isEvolved || strikes ? 0 : 0.34,
      skin: blend(FUR, HAIR, 0.3),
      anger: 0,
      brow: HAIR,
    },
    {isHurt},
  );
  own(ring(70, -26, 62, 47), GOLD, {at: isHurt ? [50, -30] : [0, 0], shadow: 6, holes: true}); // his monocle
  own(circle(28, 34, 62, 38), PINK, {shadow: 9});
  own(circle(8, 34, 10, 15), '#8a2448', {shadow: 0});
  own(circle(50, 34, 10, 15), '#8a2448', {shadow: 0});
  tusk(own, 1);
  tusk(own.in({at: [-4, 0]}), -1);
}

function fork(own) {
  own(line([0, 150, 0, -60], 24, 20), '#c8d4ff', {shadow: 7});
  own(rect(-50, -90, 100, 36, 16), '#c8d4ff', {shadow: 7});
  for (const x of [-38, 0, 38]) own(line([x, -70, x, -150], 22, 14), '#c8d4ff', {shadow: 6});
}

function poem(own) {
  own('M-66 -90C-20 -110 30 -76 74 -94L66 84C20 100 -30 70 -74 92Z', '#fff4dc', {shadow: 10});
  for (const y of [-44, 0, 44]) own(line([-40, y, 40, y], 14, 14), '#a878c8', {shadow: 0});
}

/** Both arms, and where the fork is, or the poem if he is evolved. If he is hurt, his arms fly. */
const POSES = {
  stands: {
    rear: [-70, 70, -150, 110, -110, 130],
    front: [76, 70, 120, 110, 156, 80],
    held: {at: [176, -20], turn: 0.2},
    holds: 0.2,
  },
  strikes: {
    rear: [-70, 70, -150, 60, -170, 0],
    front: [76, 70, 120, 110, 154, 70],
    held: {at: [146, 70], turn: 1.5, size: 1.35},
  },
  falls: {held: {at: [180, -40], turn: 0.5, size: 0.9}},
  evolved: {
    stands: {
      rear: [-70, 70, -140, 130, -160, 90],
      front: [76, 70, 140, 70, 180, 10],
      held: {at: [-160, 30], turn: -0.2},
    },
    strikes: {held: {at: [236, 10], turn: 0.2, size: 1.3}},
  },
};
const ARMS = {sleeve: COAT, skin: HOOF, wide: 50};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {rear, front, held, holds} = poseOf(POSES, how);
  const cut = strikes ? all.in({at: [-70, 0]}) : all;
  const own = strikes ? cut.in({turn: 0.14}) : cut;
  const hold = () => (isEvolved ? poem : fork)(own.in(held));
  const isInFront = strikes || (!isEvolved && !isHurt);
  legs(cut, {tone: '#3c3478', shoe: HOOF, wide: 44}, how);
  if (!isInFront) hold();
  if (isHurt) raisedArms(own, ARMS);
  else arm(own, rear, ARMS);
  own('M-76 30C-120 90 -110 170 -80 180H90C116 160 120 90 84 30Z', COAT, {shadow: 11});
  own('M-40 20L14 150L70 20Z', WHITE, {shadow: 7});
  head(own.in({at: [0, -74], size: 1.04}), how);
  if (isInFront) hold();
  if (!isHurt) arm(own, front, {...ARMS, holds});
});
