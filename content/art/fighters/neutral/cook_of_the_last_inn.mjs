// Cook of the Last Inn: everybody gets soup, and a guest who complains gets the ladle. Evolved, a dumpling with
// views of its own sits in it.
import {legs, poseOf, raisedArms} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, line} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffd4bc';
const person = faceOf(SKIN);
const GREEN = '#2cac7c';
const HAIR = '#b8b0e0';
const WHITE = '#ffffff';
const STEEL = '#a8c0f0';

function head(own, {isEvolved, strikes, isHurt}) {
  own(circle(4, -4, 120, 92), HAIR, {shadow: 10});
  own('M-98 -20C-90 -70 104 -74 110 -20C118 56 72 94 8 94C-62 94 -106 50 -98 -20Z', SKIN, {shadow: 8});
  person.cheeks(own, [-62, 34, 90, 30], 28);
  person.mouth(
    own,
    {at: [22, 62], size: isEvolved ? 0.9 : 0.74, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  person.eyes(own, {at: [-30, -10, 62, -14], r: [34, 31], anger: isEvolved ? 0.2 : 1, brow: '#7a6cb0'}, {isHurt});
  person.nose(own, [22, 20], [28, 22]);
  own('M-112 -2C-126 -80 -60 -108 6 -108C74 -108 134 -80 118 -2C104 -44 70 -66 30 -74C-10 -50 -90 -50 -112 -2Z', HAIR, {shadow: 8}); // prettier-ignore
  own('M-70 -80C-84 -130 -104 -168 -70 -184C-40 -206 50 -206 82 -184C116 -168 96 -130 82 -80Z', WHITE, {shadow: 9});
  own(line([-30, -90, -36, -164], 7, 10) + line([40, -90, 46, -164], 7, 10), '#d8d0f0', flat);
  own(line([-72, -78, 6, -90, 84, -78], 30, 34, 30), GREEN, {shadow: 6});
}

function dumpling(own, how) {
  own('M-72 40C-84 -20 -50 -50 -16 -62C-10 -84 14 -84 20 -62C54 -50 84 -20 72 40C40 60 -40 60 -72 40Z', '#fff0cc', {shadow: 8}); // prettier-ignore
  for (const [x, by] of [[-22, -14], [2, 0], [26, 14]]) own(line([x * 0.4, -58, x + by, -34], 8, 5), '#e8b880', flat); // prettier-ignore
  eyes(own, {at: [-18, -6, 32, -8], r: [21, 20], anger: how.strikes ? 0.8 : null, brow: '#a8642c'}, how);
  own('M-12 22C4 28 20 28 34 20C32 40 -6 44 -12 22Z', '#8a2438', flat);
}

/** The ladle's bowl is at 0, 0, and its handle goes down. */
function ladle(own, how) {
  own(line([62, -20, 76, 60, 60, 210], 24, 22, 24), STEEL, {shadow: 7});
  if (how.isEvolved) dumpling(own.in({at: [0, how.strikes ? -66 : -50]}), how);
  own('M-86 -20H86C90 50 40 76 0 76C-40 76 -90 50 -86 -20Z', STEEL, {shadow: 11});
  own(line([-84, -18, 84, -18], 20, 20), blend(STEEL, WHITE, 0.6), {shadow: 5});
}

/** Both arms, and the ladle. If he is hurt, his arms fly. */
const POSES = {
  stands: {
    rear: [-80, 80, -140, 120, -166, 60],
    front: [90, 80, 150, 90, 170, 40],
    ladleAt: {at: [-252, -62], turn: -0.25, size: 0.86},
  },
  strikes: {
    rear: [-80, 80, -160, 60, -180, -10],
    front: [90, 80, 120, 100, 160, 10],
    ladleAt: {at: [248, -101], turn: 0.9, size: 0.86},
  },
  falls: {ladleAt: {at: [-190, -70], turn: -0.5, flip: -1, size: 0.8}},
  evolved: {
    stands: {
      rear: [-80, 80, -150, 130, -100, 140],
      front: [90, 80, 140, 130, 176, 90],
      ladleAt: {at: [238, -60], flip: -1, size: 0.92},
      holds: 0,
    },
  },
};
const ARMS = {sleeve: GREEN, skin: SKIN, wide: 60, size: 1.15};
const STANCE = {rear: [-50, 160, -96, 176], front: [40, 160, 56, 190], turns: [0.4, 0]};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {rear, front, ladleAt, holds} = poseOf(POSES, how);
  const cut = strikes ? all.in({at: [-80, 0]}) : all;
  const own = strikes ? cut.in({turn: 0.2}) : cut;
  const isInFront = strikes || (isEvolved && !isHurt); // the ladle
  legs(cut, {tone: WHITE, shoe: '#a84c2c', wide: 46}, how, STANCE);
  if (!isInFront) ladle(cut.in(ladleAt), how);
  if (isHurt) raisedArms(cut, ARMS);
  else arm(own, rear, ARMS);
  own('M-90 30C-130 100 -140 150 -130 190H136C144 150 130 100 100 30Z', GREEN, {shadow: 12});
  own('M-40 60C-50 110 -60 150 -56 184H100C100 150 90 110 76 60Z', WHITE, {shadow: 8});
  head(own.in({at: [0, -60]}), how);
  if (isInFront) ladle(cut.in(ladleAt), how);
  if (!isHurt) arm(own, front, {...ARMS, holds});
});
