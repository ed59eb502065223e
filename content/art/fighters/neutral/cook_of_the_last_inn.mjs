// Cook of the Last Inn: everybody gets soup, and a guest who complains gets the ladle. Evolved, somebody already sits
// in it.
import {flyingArms, legs, poseOf} from '../acting.mjs';
import {blend, circle, fighter, line, of} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f4b088';
const person = faceOf(SKIN);
const GREEN = '#2cac7c';
const RED = '#f0383c';
const HAIR = '#b8b0e0';
const WHITE = '#ffffff';
const STEEL = '#a8c0f0';

function head(own, {isEvolved, strikes, isHurt}) {
  of(own, 'hair');
  own(circle(4, 10, 126, 100), HAIR, {shadow: 10});
  of(own, 'skin');
  own('M-98 -20C-90 -70 104 -74 110 -20C118 56 72 94 8 94C-62 94 -106 50 -98 -20Z', SKIN, {shadow: 8});
  person.cheeks(own, [-62, 34, 90, 30], 28);
  person.mouth(
    own,
    {at: [22, 62], size: isEvolved ? 0.9 : 0.74, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  person.eyes(own, {at: [-30, -10, 62, -14], r: [34, 31], anger: isEvolved ? 0.2 : 1, brow: '#7a6cb0'}, {isHurt});
  person.nose(own, [22, 20], [28, 22]);
  of(own, 'cloth');
  own('M-116 -30C-130 -140 -50 -160 6 -160C70 -160 140 -130 124 -34C60 -76 -50 -74 -116 -30Z', RED, {shadow: 10});
  for (const [x, y] of [[-64, -88], [6, -116], [76, -90]]) own(circle(x, y, 15), WHITE, {shadow: 0}); // prettier-ignore
}

function guest(own, how) {
  const person = faceOf(SKIN);
  of(own, 'paper');
  own('M-50 60C-56 -10 56 -10 50 60Z', '#2f72e8', {shadow: 7});
  of(own, 'skin');
  own(circle(0, -30, 48, 44), SKIN, {shadow: 7});
  person.mouth(own, {at: [8, -8], size: 0.34}, how);
  person.eyes(own, {at: [-14, -34, 22, -36], r: [16, 15], anger: null}, how);
  of(own, 'hat');
  own('M-50 -44C-50 -104 52 -104 52 -46C20 -60 -20 -60 -50 -44Z', '#ffc02c', {shadow: 6});
}

/** The ladle's bowl is at 0, 0, and its handle goes down. */
function ladle(own, how) {
  of(own, 'paper');
  own(line([62, -20, 76, 60, 60, 210], 24, 22, 24), STEEL, {shadow: 7});
  if (how.isEvolved) guest(own.in({at: [0, how.strikes ? -70 : -46]}), how);
  of(own, 'paper');
  own('M-86 -20H86C90 50 40 76 0 76C-40 76 -90 50 -86 -20Z', STEEL, {shadow: 11});
  own(line([-84, -18, 84, -18], 20, 20), blend(STEEL, WHITE, 0.6), {shadow: 5});
}

/** Both arms, and the ladle. If he is hurt, his arms fly. */
const POSES = {
  stands: {
    rear: [-80, 80, -160, 110, -200, 50],
    front: [90, 80, 150, 90, 170, 40],
    ladleAt: {at: [-164, -120], turn: -0.04, flip: -1, size: 0.94},
  },
  strikes: {
    rear: [-80, 80, -160, 60, -180, -10],
    front: [90, 80, 120, 100, 160, 10],
    ladleAt: {at: [226, 10], turn: 1.8, size: 1.06},
  },
  falls: {ladleAt: {at: [-190, -70], turn: -0.5, flip: -1, size: 0.8}},
  evolved: {
    stands: {rear: [-80, 80, -150, 130, -100, 140], front: [90, 80, 160, 130, 226, 90], ladleAt: {at: [160, -70]}},
  },
};
const ARMS = {sleeve: GREEN, skin: SKIN, wide: 60, size: 1.15};
const STANCE = {rear: [-50, 160, -96, 176], front: [40, 160, 56, 190], turns: [0.4, 0]};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {rear, front, ladleAt} = poseOf(POSES, how);
  const cut = strikes ? all.in({at: [-80, 0]}) : all;
  const own = strikes ? cut.in({turn: 0.2}) : cut;
  const isInFront = strikes || (isEvolved && !isHurt); // the ladle
  legs(cut, {tone: WHITE, shoe: '#a84c2c', wide: 46}, how, STANCE);
  if (!isInFront) ladle(cut.in(ladleAt), how);
  if (isHurt) flyingArms(cut, ARMS);
  else arm(own, rear, ARMS);
  of(own, 'cloth');
  own('M-90 30C-130 100 -140 150 -130 190H136C144 150 130 100 100 30Z', GREEN, {shadow: 12});
  own('M-40 60C-50 110 -60 150 -56 184H100C100 150 90 110 76 60Z', WHITE, {shadow: 8});
  head(own.in({at: [0, -60]}), how);
  if (isInFront) ladle(cut.in(ladleAt), how);
  if (!isHurt) arm(own, front, ARMS);
});
