// Traveling Workshop: its driver leans out of the window with a frying pan. Evolved, he has grown out of his house,
// wears its roof as a hat, and there are pancakes.
import {fighter} from '../kit.mjs';
import {arm} from '../neutral/limbs.mjs';
import {cheeks, circle, eyes, limb, mouth, nose, of, rect} from '../parts.mjs';
import {BRASS, BRICK, gear, TEAL, THREAD} from './things.mjs';

const SKIN = '#a05c3c';
const WHITE = '#ffffff';
const ROOF = '#2f62e0';

function head(own, {isEvolved, isHurt}) {
  of(own, 'skin');
  own('M-88 -50C-80 -100 90 -100 98 -50C106 30 70 80 8 80C-56 80 -96 30 -88 -50Z', SKIN, {shadow: 9});
  of(own, 'beard');
  own('M-100 -10C-76 30 -40 26 8 20C56 26 90 26 110 -14C130 60 90 122 12 122C-70 122 -120 60 -100 -10Z', WHITE, {shadow: 9}); // prettier-ignore
  cheeks(own, [[-58, 14], [80, 10]], 22); // prettier-ignore
  mouth(own, {at: [20, 60], size: 0.82, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(own, {at: [[-30, -26], [56, -30]], r: [38, 35], anger: isEvolved ? 0.2 : 0.8, brow: '#e8e0ff'}, {isHurt}); // prettier-ignore
  nose(own, [18, 10], [25, 19], SKIN);
}

function roof(own) {
  of(own, 'paper');
  own(rect(64, -96, 40, 80, 5), BRICK, {shadow: 7});
  own('M-170 10L-30 -130L20 -130L176 10Z', ROOF, {shadow: 12});
  limb(own, [-170, 10, 176, 10], [30, 30], BRASS, 'paper');
}

function house(own, wide, top) {
  of(own, 'paper');
  own(`M${-wide} ${top}H${wide}L${wide - 14} 180H${14 - wide}Z`, TEAL, {shadow: 13});
  limb(own, [-wide, 160, wide, 160], [32, 32], BRASS, 'paper');
  of(own, 'paper');
  for (const x of [40 - wide, wide - 40]) {
    own(gear(58, 9), BRICK, {at: [x, 184], turn: 0.2, shadow: 10});
    own(circle(x, 184, 22), '#fff0d4', {shadow: 4});
  }
}

/** Its handle is at 0, 0. */
function pan(own, hasPancakes) {
  limb(own, [0, 30, 0, -50], [24, 22], BRICK, 'paper');
  of(own, 'paper');
  own(circle(0, -104, 66), '#4a3c8c', {shadow: 10});
  own(circle(0, -104, 50), '#2c2060', {shadow: 3});
  if (!hasPancakes) return;
  own(circle(0, -104, 46), '#ffb03c', {shadow: 8});
  own(rect(-15, -120, 30, 30, 6), '#fff8a8', {turn: 0.1, shadow: 6});
}

export default fighter((cut, how) => {
  const arms = {sleeve: WHITE, skin: SKIN, wide: 46, size: 1.15};
  if (how.isEvolved) {
    arm(cut, [-100, 100, -176, 100, -180, 30], arms);
    house(cut, 140, 50);
    head(cut.in({at: [0, -40]}), how);
    roof(cut.in({at: [0, -114], size: 0.86, turn: -0.06}));
    pan(cut.in({at: [184, 50], turn: 0.1, size: 0.9}), true);
    arm(cut, [110, 110, 170, 130, 182, 80], arms);
    return;
  }
  const own = cut.in({at: [-30, 0], turn: 0.04});
  house(own, 164, -80);
  of(own, 'paper');
  own(rect(-104, -66, 216, 196, 20), THREAD, {shadow: 4});
  head(own.in({at: [4, 16], size: 0.94}), how);
  limb(own, [-106, 132, 124, 132], [30, 30], '#fff0d4', 'paper');
  roof(own.in({at: [0, -90], turn: -0.08, size: 1.1}));
  pan(own.in({at: [178, 70], turn: 0.25}), false);
  arm(own, [90, 110, 150, 140, 176, 90], arms);
});
