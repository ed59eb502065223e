// Tin Crab: it attacks sideways, and a cogwheel doesn't like it. Evolved, it has been paid, so it attacks forward.
import {fighter} from '../kit.mjs';
import {brush, circle, eyes, limb, line, mouth, of, star} from '../parts.mjs';
import {BRASS, cog, THREAD} from './things.mjs';

const RED = '#ff4a2c';
const DEEP = '#c01c44';

/** A claw that is open to the right. */
function claw(own) {
  of(own, 'paper');
  own('M-50 10C-40 60 40 90 104 30C60 34 40 20 20 0Z', DEEP, {shadow: 8});
  own('M-56 14C-70 -70 40 -120 116 -30C70 -34 40 -24 22 10C0 34 -40 40 -56 14Z', RED, {shadow: 10});
  own(circle(-36, 6, 19), BRASS, {shadow: 5});
}

function legs(own, steps) {
  for (const [x, foot] of steps) limb(own, [x, 130, (x + foot) * 0.56, 160, foot, 222], [44, 40, 26], DEEP, 'paper');
}

function shell(own, {isEvolved, isHurt}) {
  for (const x of [-50, 66]) limb(own, [x * 0.8, 10, x, -90], [36, 34], DEEP, 'paper');
  of(own, 'paper');
  own('M-166 80C-160 -20 -80 -50 6 -50C96 -50 170 -20 174 80C150 160 80 176 4 176C-76 176 -146 160 -166 80Z', RED, {shadow: 14}); // prettier-ignore
  brush(own)(line([-130, 40, -100, -6, -40, -28], 6, 18, 6), '#ffd0a0', 6, 0.9);
  for (const x of [-132, 140]) own(circle(x, 84, 14), BRASS, {shadow: 5});
  mouth(own, {at: [16, 84], size: isEvolved ? 1.7 : 1.4, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  of(own, 'skin');
  own(circle(-50, -116, 66) + circle(66, -120, 62), RED, {shadow: 8});
  eyes(own, {at: [[-50, -116], [66, -120]], r: [52, 48], anger: 0.8, brow: THREAD}, {isHurt}); // prettier-ignore
}

function coin(own) {
  of(own, 'paper');
  own(circle(0, 0, 52), '#ffc81c', {shadow: 8});
  own(star(0, 0, 34, 15, 5), '#fff4a8', {shadow: 4});
}

export default fighter((cut, how) => {
  if (how.isEvolved) {
    const own = cut.in({at: [0, 22], size: 0.87});
    legs(own, [[-100, -190], [-60, -110], [60, 110], [100, 190]]); // prettier-ignore
    limb(own, [-130, 60, -196, 40, -190, -40], [48, 46, 42], DEEP, 'paper');
    limb(own, [136, 60, 200, 40, 194, -40], [48, 46, 42], DEEP, 'paper');
    shell(own, how);
    coin(own.in({at: [180, -150]}));
    claw(own.in({at: [-184, -70], turn: -1.5}));
    claw(own.in({at: [190, -70], turn: 1.5, flip: -1}));
    return;
  }
  const own = cut.in({at: [-10, 22], turn: 0.06, size: 0.87});
  legs(own, [[-100, -170], [-50, -60], [40, 90], [100, 190]]); // prettier-ignore
  limb(own, [-130, 60, -180, 40, -168, -10], [48, 46, 42], DEEP, 'paper');
  cog(own.in({at: [-168, -56], turn: -0.4, size: 0.7}), {kind: 'wails', anger: -1});
  shell(own, how);
  limb(own, [130, 90, 160, 110, 176, 80], [48, 46, 42], DEEP, 'paper');
  claw(own.in({at: [184, 40], turn: -0.5, size: 1.1}));
});
