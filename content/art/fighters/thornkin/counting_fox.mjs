// Counting Fox: it shows the opponent two fingers, and its tail is a 2. Evolved, it has counted to nine tails, each
// with a blue flame.
import {poseOf} from '../acting.mjs';
import {ear, hindPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, INK, line, of, ring} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const FUR = '#f47a28';
const DARK = '#6a2440';
const CREAM = '#fff2da';
const SOCK = '#8c3048';
const PAW = '#a4505a';
const PAD = '#ffc4a8';
const COAT = '#1f8a72';

function tailLikeATwo(own) {
  of(own, 'paper');
  own(line([0, 196, -90, 204, -176, 196, -150, 128, -92, 76, -104, 6, -168, -2, -190, 54], 60, 70, 64, 62, 66, 70, 62, 26), FUR, {shadow: 10}); // prettier-ignore
  own(line([-130, -6, -172, 0, -190, 56], 62, 64, 24), CREAM, {shadow: 5});
}

/** spread: the angle between two tails */
function nineTails(own, spread = 0.32) {
  of(own, 'paper');
  for (const i of [0, 8, 1, 7, 2, 6, 3, 5, 4]) {
    const put = own.in({at: [0, 70], turn: (i - 4) * spread, size: 0.84});
    put('M-14 0C-20 -90 -54 -170 -46 -230C-40 -270 40 -270 46 -230C54 -170 20 -90 14 0Z', i % 2 ? FUR : '#e05a20', {shadow: 9}); // prettier-ignore
    put('M-46 -222C-44 -252 -20 -262 0 -262C20 -262 44 -252 46 -222C30 -196 16 -222 0 -196C-16 -222 -30 -196 -46 -222Z', CREAM, {shadow: 4}); // prettier-ignore
    put('M0 -242C-30 -252 -26 -286 0 -318C26 -286 30 -252 0 -242Z', '#3aa0ff', {shadow: 5});
    put('M0 -248C-14 -254 -12 -272 0 -290C12 -272 14 -254 0 -248Z', '#e8faff', flat);
  }
}

function head(own, how) {
  const {isEvolved, strikes} = how;
  ear(own, {at: [-62, -66], turn: -0.3, tone: FUR, lining: DARK});
  ear(own, {at: [46, -76], turn: 0.16, tone: FUR, lining: DARK});
  own('M-92 -30C-84 -98 74 -106 92 -34C104 -4 160 0 162 28C160 62 100 84 40 84C-10 92 -70 86 -132 62C-112 44 -98 10 -92 -30Z', FUR, {shadow: 10}); // prettier-ignore
  own('M-132 62C-104 44 -60 24 -20 34C20 40 40 10 84 6C110 4 160 2 162 28C160 62 100 84 40 84C-10 92 -70 86 -132 62Z', CREAM, {shadow: 5}); // prettier-ignore
  mouth(
    own,
    {at: [66, 52], size: isEvolved ? 0.84 : 0.8, turn: -0.1, kind: isEvolved || strikes ? 'laughs' : 'smirks'},
    how,
  );
  eyes(
    own,
    {
      at: [-24, -18, 56, -24],
      r: [30, 28],
      lids: strikes ? 0.2 : isEvolved ? 0 : 0.3,
      skin: FUR,
      anger: strikes ? 0.9 : 0.5,
      brow: DARK,
      iris: '#3aa860',
    },
    how,
  );
  of(own, 'paper');
  own(ring(-24, -18, 45, 36) + ring(56, -24, 43, 34), GOLD, {shadow: 5}); // glasses
  own(circle(152, 14, 25, 21), INK, {shadow: 5});
  brush(own)(circle(158, 5, 8, 5), '#ffffff', 2, 0.8);
}

/** A paw that shows two short fingers. */
function two(own) {
  of(own, 'paper');
  own(line([-10, 0, -24, -42], 30, 30), DARK, {shadow: 6});
  own(line([10, 0, 26, -40], 30, 30), DARK, {shadow: 6});
  own(circle(0, 8, 36, 34), DARK, {shadow: 5});
  own(line([-22, 18, 18, 12], 20, 22), blend(DARK, '#ffffff', 0.14), {shadow: 4});
}
/** An open paw that hits somebody at the right. It is close to the viewer, who sees its pads. */
function slap(own) {
  of(own, 'paper');
  own('M-136 -44C-110 -62 -70 -56 -46 -44L-50 46C-76 60 -116 58 -140 38Z', COAT, {shadow: 10});
  own('M-74 -60C-60 -70 -42 -66 -36 -58C-24 -22 -24 22 -40 58C-50 68 -68 68 -78 58C-64 22 -64 -22 -74 -60Z', GOLD, {shadow: 7}); // prettier-ignore
  const paw = own.in({at: [14, 4], turn: 0.5, size: 1.16});
  const toes = [[-45, -22], [-17, -48], [18, -48], [46, -22]]; // prettier-ignore
  for (const [x, y] of toes) paw(circle(x, y, 20, 24), PAW, {shadow: 6});
  paw(circle(0, 10, 47, 42), PAW, {shadow: 6});
  for (const [x, y] of toes) paw(circle(x, y - 3, 10, 13), PAD, flat);
  paw('M0 -16C17 -16 32 6 30 22C25 38 10 30 0 30C-10 30 -25 38 -30 22C-32 6 -17 -16 0 -16Z', PAD, flat);
}

/**
 * ankles  the rear one, the front one
 * rear    the rear arm: elbow and wrist
 * front   the same of the front arm, whose paw shows two fingers
 * turn    how far this paw is turned
 * tails   how far the tails are turned
 */
const POSES = {
  stands: {ankles: [[-66, 196], [66, 184]], rear: [-76, 108, -18, 140], front: [120, 96, 162, 60], turn: 0.16, tails: 0}, // prettier-ignore
  falls: {ankles: [[60, 220], [136, 140]], rear: [-110, 70, -170, -20], front: [140, 30, 180, -60], turn: 0.3, tails: -0.3}, // prettier-ignore
};

function legs(own, ankles, {isHurt}) {
  ankles.forEach(([x, y], i) => {
    limb(own, [i ? 42 : -32, 112, x, y], [60, 44], FUR);
    hindPaw(own, {at: isHurt ? [x + 24, y + 8] : [x, y + 44], turn: isHurt ? -1 : i * -0.2, size: 1.1, tone: SOCK});
  });
}

function coat(own) {
  of(own, 'paper');
  own('M-58 20C-40 -10 60 -10 80 20C98 56 100 94 92 126C50 138 -26 138 -68 126C-78 94 -76 56 -58 20Z', COAT, {
    shadow: 10,
  });
  own('M10 10C20 52 34 82 50 106C66 80 78 46 76 10Z', CREAM, {shadow: 4});
}

function arms(own, {rear, front, turn}) {
  const sleeve = blend(COAT, '#ffffff', 0.12);
  limb(own, [-40, 60, ...rear], [48, 46, 40], sleeve);
  of(own, 'paper');
  own(circle(...rear.slice(-2), 28, 26), DARK, {shadow: 6});
  const [x, y] = front.slice(-2);
  limb(own, [62, 56, ...front], [50, 46, 42], sleeve);
  two(own.in({at: [x + 18, y - 30], turn, size: 1.1}));
}

/** It flies at its opponent like an arrow: its legs are stretched behind it, and its paw comes first. */
function leap(cut, how) {
  of(cut, 'paper');
  for (const [x, y, long] of [
    [-196, -34, 120],
    [-204, 62, 170],
    [-204, 160, 150],
  ])
    // a trail of speed
    cut(line([x, y, x - long * 0.5, y + long * 0.1, x - long, y + long * 0.2], 40, 24, 6), '#ffe6a0', flat);
  const own = cut.in({at: [32, -6], size: 0.9});
  if (how.isEvolved) nineTails(own.in({at: [-120, 10], turn: -0.86, size: 0.84}), 0.2);
  else tailLikeATwo(own.in({at: [-130, -50], turn: 0.1, size: 0.8}));
  limb(own, [-110, 70, -180, 88, -226, 92], [70, 54, 42], blend(FUR, '#1c0c40', 0.25));
  hindPaw(own, {at: [-274, 86], turn: 1.5, size: 1.1, tone: blend(SOCK, '#1c0c40', 0.25)});
  limb(own, [-100, 100, -170, 142, -222, 168], [84, 62, 48], FUR);
  hindPaw(own, {at: [-274, 184], turn: 1.3, size: 1.25, tone: SOCK});
  of(own, 'paper');
  // the coat: its tails fly, and a belt holds it
  own('M-90 10C-150 -24 -210 -20 -262 -50C-256 -10 -240 20 -206 40C-224 44 -240 44 -256 40C-226 90 -150 104 -90 100Z', blend(COAT, '#1c0c40', 0.2), {shadow: 9}); // prettier-ignore
  own('M110 -40C40 -70 -70 -40 -128 26C-146 60 -140 110 -112 136C-40 140 70 120 130 70Z', COAT, {shadow: 10});
  own('M130 70C70 120 -10 136 -70 138C-20 110 40 80 80 30Z', CREAM, {shadow: 4});
  own(line([-96, -6, -112, 60, -84, 138], 22, 24, 22), GOLD, {shadow: 5});
  head(own.in({at: [20, -96], turn: 0.08, size: 1.1}), how);
  slap(own.in({at: [256, 44], turn: -0.12, size: 1.05}));
}

export default fighter((cut, how) => {
  if (how.strikes) return leap(cut, how);
  const pose = poseOf(POSES, how);
  if (how.isEvolved) nineTails(cut.in({turn: pose.tails}));
  else tailLikeATwo(cut.in({turn: pose.tails / 3}));
  legs(cut, pose.ankles, how);
  coat(cut);
  arms(cut, pose);
  head(cut.in({at: [-6, -84], turn: -0.05}), how);
});
