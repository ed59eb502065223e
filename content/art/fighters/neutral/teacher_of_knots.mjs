// Teacher of Knots: today's lesson is a very large one, and it is flying. Evolved, she teaches with both hands.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, rect} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#a0623e';
const person = faceOf(SKIN);
const ROPE = '#ffc22c';
const BLUE = '#2f62d8';
const WHITE = '#ffffff';
const RED = '#f0383c';

/** A bow that is wider than a head. */
function knot(own) {
  for (const s of [-1, 1]) {
    own(`M0 0L${s * 34} 84L${s * 54} 66L${s * 78} 72L${s * 22} -10Z`, blend(ROPE, '#e0602c', 0.4), {shadow: 7});
    own(`M0 -8C${s * 30} -70 ${s * 84} -78 ${s * 96} -44C${s * 106} -10 ${s * 92} 40 ${s * 66} 40C${s * 40} 40 ${s * 20} 20 0 8Z`, ROPE, {shadow: 9}); // prettier-ignore
    own(`M${s * 22} -6C${s * 40} -36 ${s * 70} -40 ${s * 74} -18C${s * 74} 8 ${s * 50} 16 ${s * 22} -6Z`, blend(ROPE, '#c8441c', 0.5), {shadow: 0}); // prettier-ignore
  }
  own(circle(0, 0, 27, 30), blend(ROPE, '#ffffff', 0.3), {shadow: 7});
}
const rope = (own, points) => {
  own(line(points, 22, 22), ROPE, {shadow: 7});
};

function head(own, {isEvolved, strikes, isHurt}) {
  for (const [x, y, r] of [[-104, 40, 34], [-124, 84, 30], [-136, 124, 24]]) own(circle(x, y, r), WHITE, {shadow: 7}); // prettier-ignore
  own('M-98 -40C-90 -90 100 -90 108 -40C120 50 70 90 8 90C-64 90 -106 50 -98 -40Z', SKIN, {shadow: 10});
  person.cheeks(own, [-60, 34, 88, 30]);
  person.mouth(
    own,
    {at: [24, 56], size: isEvolved ? 1 : 0.8, kind: isEvolved || strikes ? 'roars' : 'smirks'},
    {isHurt},
  );
  const look = isEvolved || strikes ? {} : {lids: 0.3, skin: blend(SKIN, '#1c0c40', 0.3)};
  person.eyes(own, {at: [-32, -18, 64, -22], r: [38, 35], ...look, anger: 0.5, brow: WHITE}, {isHurt});
  person.nose(own, [22, 14], [26, 19]);
  own(circle(10, -152, 32), GOLD, {shadow: 8});
  own('M-102 -50C-110 -160 116 -166 116 -54Z', BLUE, {shadow: 10});
  own(line([-104, -50, 8, -70, 118, -54], 40, 44, 40), blend(BLUE, WHITE, 0.35), {shadow: 8});
}

const shirt = (own) => {
  own('M-80 30C-96 100 -110 150 -104 184H110C116 150 100 100 88 30Z', WHITE, {shadow: 12});
  for (const y of [90, 142]) own(rect(-96, y, 196, 26, 8), BLUE, {shadow: 0});
  own(line([-76, 40, 6, 66, 84, 38], 40, 46, 40), RED, {shadow: 8});
};

const LEGS = {tone: '#3c2c78', shoe: RED, wide: 48};
const ARMS = {sleeve: WHITE, skin: SKIN, wide: 58, size: 1.15};

/** The knot lands. Evolved, there are two. */
function strike(cut, how) {
  const own = cut.in({at: [-100, 0], turn: 0.2});
  legs(cut.in({at: [-90, 0]}), LEGS, how);
  if (how.isEvolved) {
    rope(own, [170, -60, 200, -110, 240, -110]);
    knot(own.in({at: [250, -120]}));
    arm(own, [60, 30, 130, -20, 160, -60], ARMS);
  } else arm(own, [-70, 70, -150, 70, -170, 0], ARMS);
  shirt(own);
  head(own.in({at: [0, -70]}), how);
  rope(own, [150, 60, 210, 10, 270, 40]);
  knot(own.in({at: [276, 46], size: 1.3}));
  arm(own, [80, 80, 120, 110, 150, 70], ARMS);
}

/** She still holds the rope, and the knot flies. */
function fall(cut, how) {
  legs(cut, LEGS, how);
  raisedArms(cut, ARMS);
  shirt(cut);
  head(cut.in({at: [0, -70]}), how);
  rope(cut, [176, -40, 216, -70, 226, -120]);
  knot(cut.in({at: [228, -150], size: 0.9}));
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) return fall(cut, how);
  if (strikes) return strike(cut, how);
  legs(cut, LEGS, how, {rear: [-50, 160, -80, 190], front: [50, 160, 72, 190]});
  if (isEvolved) {
    rope(cut, [-170, 40, -200, -20, -180, -100]);
    knot(cut.in({at: [-176, -120], size: 0.9}));
    arm(cut, [-70, 70, -130, 110, -160, 70], ARMS);
  } else arm(cut, [-70, 80, -126, 130, -166, 120], {...ARMS, open: true, flip: -1});
  shirt(cut);
  head(cut.in({at: [0, -70]}), how);
  rope(cut, [160, 50, 200, -20, 184, -100]);
  knot(cut.in({at: [180, -130]}));
  arm(cut, [80, 70, 130, 110, 156, 76], ARMS);
});
