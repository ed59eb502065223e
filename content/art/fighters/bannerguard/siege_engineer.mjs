// Siege Engineer: the fuse burns, and she holds her ears and can't wait. The cannonball can't, either. Evolved, she
// rides on it.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, star} from '../kit.mjs';
import {boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffcdae';
const person = faceOf(SKIN);
const HAIR = '#f07a24';
const TEAL = '#1f9a9c';
const RED = '#e0343c';
const IRON = '#6c68b4';
const BROWN = '#8a4a3c';
const EYES = [-24, -8, 66, -10];

/** They are pushed up on her forehead. */
function goggles(own) {
  own(line([-104, -64, 16, -96, 106, -68], 24, 28, 24), BROWN, {shadow: 5});
  for (const x of [-26, 56]) {
    own(circle(x, -86, 38, 34), GOLD, {shadow: 6});
    own(circle(x, -86, 26, 23), '#6ae0e8', {shadow: 3});
  }
}

function head(own, {isEvolved, strikes, isHurt}) {
  own(circle(-8, -134, 44, 38), HAIR, {shadow: 8});
  own(circle(-6, -16, 108, 100), HAIR, {shadow: 10});
  own('M-84 -22C-66 -66 74 -72 96 -26C110 22 92 82 26 90C-40 90 -92 46 -84 -22Z', SKIN, {shadow: 8});
  person.cheeks(own, [-48, 42, 84, 36]);
  person.eyes(
    own,
    {at: EYES, r: [34, 32], look: [0.45, isEvolved ? -0.1 : 0.5], anger: isEvolved ? 0.7 : -0.3, brow: '#8a3414'},
    {isHurt},
  );
  person.nose(own, [30, 26], [18, 14]);
  person.mouth(own, {at: [26, 58], size: 0.72, kind: isEvolved || strikes ? 'laughs' : 'grits'}, {isHurt});
  goggles(own);
}

/** The cannonball's face looks to the right. */
function ball(own, r) {
  own(circle(0, 0, r), IRON, {shadow: 9});
  const put = own.in({at: [r * 0.14, 0], size: r / 70});
  put('M-46 -34L-8 -20L-10 -2C-26 4 -42 -6 -46 -34ZM50 -34L14 -20L14 -2C30 4 46 -6 50 -34Z', '#ffe04a', flat);
  put('M-42 10C-14 22 20 22 48 8C44 40 22 52 2 52C-20 52 -38 38 -42 10Z', '#ffe04a', flat);
  put(line([-36, 30, 0, 36, 42, 28], 3, 4, 3), INK, flat);
}

const blast = (own, r) => {
  own(star(0, 0, r, r * 0.56, 9), '#ff8a24', {shadow: 6});
  own(star(0, 0, r * 0.66, r * 0.4, 9), '#ffe04a', flat);
};

function cannon(own, {strikes}) {
  own(line([-120, 6, -20, 0, 30, 0], 104, 130, 150), '#d9823a', {shadow: 10});
  if (!strikes) {
    own(star(-128, -66, 46, 24, 9), '#ffe04a', {shadow: 4});
    own(star(-128, -66, 26, 14, 9), '#fffbe6', flat);
  }
  own(circle(34, 0, 84, 92), GOLD, {shadow: 8});
  own(circle(42, 0, 68, 76), '#3a1a3c', {shadow: 3});
  if (strikes) {
    blast(own.in({at: [104, 0]}), 120);
    ball(own.in({at: [222, 0], turn: 0.1}), 86);
  } else ball(own.in({at: [50, 0]}), 62);
  own(circle(-70, 68, 54), BROWN, {shadow: 8});
  own(circle(-70, 68, 20), GOLD, {shadow: 5});
}

const body = (own) => {
  own('M-96 30C-80 0 30 0 46 30C60 90 50 150 30 176H-84C-106 140 -108 80 -96 30Z', TEAL, {shadow: 10});
};
const scarf = (own) => {
  own('M-90 22C-50 -6 20 -6 52 22C40 54 -70 54 -90 22Z', RED, {shadow: 7});
};

/** When the cannon goes off, she is thrown back. */
function behindCannon(cut, how) {
  const {strikes} = how;
  const own = strikes ? cut.in({at: [-130, 0]}) : cut;
  const she = strikes ? own.in({turn: -0.22, at: [-20, -20]}) : own;
  limb(she, [-70, 130, -100, 180, -104, 214], [50, 44, 38], blend(TEAL, '#1c0c40', 0.35));
  boot(she, {at: [-118, 240], tone: RED});
  body(she);
  limb(she, [-84, 52, -172, 30, -154, -46], [46, 44, 36], TEAL);
  limb(she, [30, 52, 150, 34, 134, -42], [46, 44, 36], blend(TEAL, '#ffffff', 0.12));
  scarf(she);
  head(she.in({at: [-26, -74]}), how);
  palm(she, {at: [-148, -66], turn: 0.5, flip: -1, skin: SKIN, size: 0.95});
  palm(she, {at: [128, -62], turn: -0.2, skin: SKIN, size: 0.95});
  cannon(own.in({at: strikes ? [80, 130] : [58, 124], turn: -0.1}), how);
}

/** She holds on to the ball with one hand and both legs. Where it hits, stars fly. */
function onBall(cut, how) {
  const {strikes} = how;
  const own = strikes ? cut.in({turn: 0.36, at: [-10, -36]}) : cut.in({turn: 0.1, at: [0, -6]});
  own('M-10 40C-90 40 -160 90 -226 60C-206 100 -230 130 -260 150C-210 156 -180 170 -190 212C-130 190 -60 220 0 210Z', '#ff8a24', {shadow: 8}); // prettier-ignore
  own('M-10 80C-70 80 -110 110 -170 104C-140 130 -160 150 -150 176C-100 160 -50 190 0 180Z', '#ffe04a', flat);
  limb(own, [-50, 20, -130, 0, -158, -76], [50, 46, 38], blend(TEAL, '#1c0c40', 0.2));
  fist(own, {at: [-160, -96], turn: -1.4, skin: SKIN});
  limb(own, [40, 50, 130, 66, 182, 112], [56, 52, 42], blend(BROWN, '#1c0c40', 0.2));
  boot(own, {at: [190, 152], tone: RED, turn: -0.5});
  ball(own.in({at: [34, 148], turn: 0.3}), 112);
  if (strikes) {
    own(star(142, 232, 56, 25, 5) + star(164, 92, 42, 19, 5), '#ffe04a', {shadow: 6});
    own(star(64, 270, 36, 16, 5), '#fffbe6', {shadow: 5});
  }
  own('M-66 -6C-40 -30 40 -30 56 -6C66 20 62 50 50 72H-64C-78 50 -76 10 -66 -6Z', TEAL, {shadow: 10});
  limb(own, [-26, 58, -74, 100, -78, 150], [62, 54, 42], BROWN);
  boot(own, {at: [-76, 192], tone: RED, turn: 0.1});
  limb(own, [36, 6, 90, -4, 126, 18, 132, 48], [46, 46, 44, 38], blend(TEAL, '#ffffff', 0.12));
  fist(own, {at: [130, 68], turn: 1.7, skin: SKIN, size: 0.92});
  own('M-62 -12C-40 -34 36 -34 52 -12C40 16 -46 16 -62 -12Z', RED, {shadow: 7});
  head(own.in({at: [2, -108], turn: strikes ? -0.1 : 0}), how);
}

function falls(cut, how) {
  const own = cut.in({at: [10, 0]});
  ball(own.in({at: [176, -40], turn: 0.3}), 56);
  raisedArms(own, {sleeve: TEAL, skin: SKIN});
  legs(own, {tone: TEAL, shoe: RED}, how);
  body(own.in({at: [26, 0]}));
  scarf(own.in({at: [20, 0]}));
  head(own.in({at: [0, -74]}), how);
}

export const draw = (cut, how) => (how.isHurt ? falls : how.isEvolved ? onBall : behindCannon)(cut, how);
export default fighter(draw);
