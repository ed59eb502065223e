// Cousin with a Flag: the flag storms forward, and he holds on to it. Evolved, he has it under control, more or less.
import {fighter} from '../kit.mjs';
import {blend, cheeks, circle, eyes, GOLD, line, mouth, nose, of, star} from '../parts.mjs';
import {arm, leg} from './limbs.mjs';

const SKIN = '#ffc49c';
const HAIR = '#ff7a1c';
const SHIRT = '#ffcc1c';
const BLUE = '#2f5ad0';
const RED = '#f0303c';

/** Its pole stands at 0, 0, and the cloth is at the right. */
function flag(own) {
  of(own, 'paper');
  own(line([0, 170, 0, -190], 22, 20), '#b8683c', {shadow: 7});
  own(circle(0, -200, 24), GOLD, {shadow: 6});
  of(own, 'cloth');
  own('M4 -176C60 -210 120 -130 200 -170C190 -120 196 -70 210 -20C130 20 70 -60 4 -20Z', RED, {shadow: 12});
  of(own, 'paper');
  own(star(104, -94, 44, 19, 5), GOLD, {shadow: 6});
}

function head(own, {isEvolved, isHurt}) {
  of(own, 'skin');
  for (const x of [-104, 112]) own(circle(x, 14, 26, 30), blend(SKIN, '#f0503c', 0.2), {shadow: 7});
  own('M-104 -10C-104 -90 110 -94 114 -14C118 60 70 98 6 98C-62 98 -106 56 -104 -10Z', SKIN, {shadow: 10});
  cheeks(own, [[-62, 40], [88, 36]], 26); // prettier-ignore
  mouth(own, {at: [22, 58], size: 0.94, kind: isEvolved ? 'laughs' : 'wails'}, {isHurt});
  eyes(own, {at: [[-32, -10], [64, -14]], r: [42, 39], anger: isEvolved ? 0.4 : -1, brow: '#c8481c', iris: '#2ca0e0'}, {isHurt}); // prettier-ignore
  nose(own, [20, 20], [16, 13], SKIN);
  of(own, 'hair');
  own('M-116 0C-150 -60 -130 -90 -150 -130C-110 -120 -100 -130 -96 -166C-60 -140 -40 -146 -20 -180C10 -150 40 -150 70 -170C76 -140 100 -130 130 -130C116 -90 140 -50 120 0C100 -50 60 -60 30 -50C-10 -70 -50 -70 -70 -50C-90 -50 -106 -30 -116 0Z', HAIR, {shadow: 10}); // prettier-ignore
}

export default fighter((cut, how) => {
  const legs = {tone: BLUE, shoe: RED, wide: 46};
  const arms = {sleeve: SHIRT, skin: SKIN, wide: 44};
  if (how.isEvolved) {
    flag(cut.in({at: [96, -20], turn: 0.06, size: 0.9}));
    const own = cut.in({at: [-50, 0]});
    leg(own, [-34, 150, -60, 190], legs);
    leg(own, [36, 150, 60, 190], legs);
    arm(own, [-60, 70, -130, 60, -140, 0], arms);
    of(own, 'paper');
    own('M-70 40C-90 100 -80 160 -70 170H76C90 150 90 100 76 40Z', SHIRT, {shadow: 11});
    head(own.in({at: [0, -56]}), how);
    arm(own, [60, 80, 100, 110, 126, 90], arms);
    return;
  }
  // He flies behind the pole like a second flag.
  const own = cut.in({at: [-60, 0], turn: 0.6});
  flag(cut.in({at: [56, 40], turn: 0.2, size: 0.86}));
  leg(own, [-30, 130, -80, 150], {...legs, turn: 0.5});
  leg(own, [30, 130, 30, 176], {...legs, turn: 0.3});
  of(own, 'paper');
  own('M-60 40C-80 90 -70 140 -60 150H66C80 130 80 90 66 40Z', SHIRT, {shadow: 11});
  head(cut.in({at: [-60, -70], turn: 0.1}), how);
  arm(cut, [-60, 60, -20, 110, 20, 100], arms);
  arm(cut, [-40, 40, 10, 66, 34, 40], arms);
});
