// Teacher of Knots: today's lesson is a very large one, and it is flying. Evolved, she teaches with both hands.
import {fighter} from '../kit.mjs';
import {blend, cheeks, circle, eyes, GOLD, line, mouth, nose, of, rect, ring} from '../parts.mjs';
import {arm, leg} from './limbs.mjs';

const SKIN = '#8a4c34';
const ROPE = '#ffd08c';
const BLUE = '#2f62d8';
const WHITE = '#ffffff';
const RED = '#f0383c';

/** A knot as large as a head. */
function knot(own) {
  of(own, 'paper');
  own(circle(0, 0, 70), blend(ROPE, '#8a3c2c', 0.4), {shadow: 12});
  for (const y of [-36, 0, 36]) own(line([-52, y, 0, y + 8, 52, y], 30, 34, 30), ROPE, {shadow: 6});
  for (const x of [-18, 18]) own(line([x, -62, x + 6, 0, x, 62], 30, 34, 30), ROPE, {shadow: 6});
}
const rope = (own, points) => {
  of(own, 'paper');
  own(line(points, 22, 22), ROPE, {shadow: 7});
};

function head(own, {isEvolved, isHurt}) {
  of(own, 'hair');
  for (const [x, y, r] of [[-104, 40, 34], [-124, 84, 30], [-136, 124, 24]]) own(circle(x, y, r), WHITE, {shadow: 7}); // prettier-ignore
  of(own, 'skin');
  own('M-98 -40C-90 -90 100 -90 108 -40C120 50 70 90 8 90C-64 90 -106 50 -98 -40Z', SKIN, {shadow: 10});
  cheeks(own, [[-60, 34], [88, 30]]); // prettier-ignore
  mouth(own, {at: [24, 56], size: isEvolved ? 1 : 0.8, kind: isEvolved ? 'roars' : 'smirks'}, {isHurt});
  const look = isEvolved ? {} : {lids: 0.3, skin: blend(SKIN, '#1c0c40', 0.3)};
  eyes(own, {at: [[-32, -18], [64, -22]], r: [38, 35], ...look, anger: 0.5, brow: WHITE}, {isHurt}); // prettier-ignore
  nose(own, [22, 14], [26, 19], SKIN);
  of(own, 'paper');
  own(ring(-104, 44, 30, 17), GOLD, {shadow: 5, holes: true});
  of(own, 'hat');
  own(circle(10, -152, 32), GOLD, {shadow: 8});
  own('M-102 -50C-110 -160 116 -166 116 -54Z', BLUE, {shadow: 10});
  own(line([-104, -50, 8, -70, 118, -54], 40, 44, 40), blend(BLUE, WHITE, 0.35), {shadow: 8});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  const legs = {tone: '#3c2c78', shoe: RED, wide: 48};
  const arms = {sleeve: WHITE, skin: SKIN, wide: 58, size: 1.15};
  leg(cut, [-50, 160, -80, 190], legs);
  leg(cut, [50, 160, 72, 190], legs);
  if (isEvolved) {
    rope(cut, [-170, 40, -200, -20, -180, -100]);
    knot(cut.in({at: [-176, -120], size: 0.9}));
    arm(cut, [-70, 70, -130, 110, -160, 70], arms);
  } else arm(cut, [-70, 70, -140, 120, -100, 140], arms);
  of(cut, 'paper');
  cut('M-80 30C-96 100 -110 150 -104 184H110C116 150 100 100 88 30Z', WHITE, {shadow: 12});
  for (const y of [90, 142]) cut(rect(-96, y, 196, 26, 8), BLUE, {shadow: 0});
  cut(line([-76, 40, 6, 66, 84, 38], 40, 46, 40), RED, {shadow: 8});
  head(cut.in({at: [0, -70]}), how);
  rope(cut, [160, 50, 200, -20, 184, -100]);
  knot(cut.in({at: [180, -130]}));
  arm(cut, [80, 70, 130, 110, 156, 76], arms);
});
