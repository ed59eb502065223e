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
const PAD = '#f0a08c';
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
      lids: isEvolved ? 0 : 0.3,
      skin: FUR,
      anger: 0.5,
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
/** An open paw with its pads, which slaps. */
function slap(own) {
  of(own, 'paper');
  const toes = [[-34, -22], [-13, -40], [13, -40], [34, -22]]; // prettier-ignore
  own(circle(0, 6, 42, 38) + toes.map(([x, y]) => circle(x, y, 17, 19)).join(''), DARK, {shadow: 6});
  const pads = toes.map(([x, y]) => circle(x * 0.96, y - 1, 8, 10)).join('');
  own('M0 -12C14 -12 26 6 24 18C20 30 8 24 0 24C-8 24 -20 30 -24 18C-26 6 -14 -12 0 -12Z' + pads, PAD, flat);
}

/**
 * ankles  the rear one, the front one
 * rear    the rear arm: elbow and wrist
 * front   the same of the front arm, whose paw shows two fingers
 * turn    how far this paw is turned
 * tails   how far the tails are turned
 */
const POSES = {
  stands: {ankles: [[-34, 214], [56, 214]], rear: [-76, 108, -18, 140], front: [120, 96, 162, 60], turn: 0.16, tails: 0}, // prettier-ignore
  falls: {ankles: [[60, 220], [136, 140]], rear: [-110, 70, -170, -20], front: [140, 30, 180, -60], turn: 0.3, tails: -0.3}, // prettier-ignore
};

function legs(own, ankles, {isHurt}) {
  ankles.forEach(([x, y], i) => {
    limb(own, [i ? 44 : -26, 150, x, y], [50, 46], DARK);
    hindPaw(own, {at: isHurt ? [x + 24, y + 8] : [x, 240], turn: isHurt ? -1 : 0, tone: DARK});
  });
}

function coat(own) {
  of(own, 'paper');
  own('M-58 20C-40 -10 60 -10 80 20C104 80 104 150 92 196H-66C-84 140 -80 70 -58 20Z', COAT, {shadow: 10});
  own('M10 10C20 70 40 120 56 150C72 110 80 60 76 10Z', CREAM, {shadow: 4});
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

/** A bent limb: two straight parts, so that its elbow or knee is seen. */
function bent(own, [x0, y0, x1, y1, x2, y2], [from, middle, to], tone) {
  limb(own, [x0, y0, x1, y1], [from, middle], tone);
  limb(own, [x1, y1, x2, y2], [middle, to], tone);
}
/** Its blow is one line, from the rear foot through its back to the paw, which is close to the viewer and large. */
function lunge(cut, how) {
  const own = cut.in({at: [-34, 34], size: 0.86});
  const sleeve = blend(COAT, '#ffffff', 0.12);
  if (how.isEvolved) nineTails(own.in({at: [-84, -10], turn: -0.72, size: 1.12}), 0.26);
  else tailLikeATwo(own.in({at: [-150, -40], turn: 0.3, size: 0.9}));
  // the rear arm swings back, and the rear leg pushes
  bent(own, [-40, -20, -150, -66, -196, 12], [50, 46, 42], blend(COAT, '#1c0c40', 0.2));
  of(own, 'paper');
  own(circle(-200, 26, 32, 30), DARK, {shadow: 6});
  bent(own, [-110, 120, -196, 150, -290, 196], [64, 52, 42], blend(DARK, '#1c0c40', 0.25));
  hindPaw(own, {at: [-296, 238], turn: 0.34, tone: blend(DARK, '#1c0c40', 0.2)});
  bent(own, [-70, 130, 62, 118, 30, 206], [66, 60, 46], DARK);
  hindPaw(own, {at: [34, 240], size: 1.1, tone: DARK});
  of(own, 'paper');
  own('M-30 -74C-110 -50 -160 20 -196 140C-150 132 -140 150 -120 172C-90 150 -60 160 -26 168C-10 110 50 90 96 30C110 -20 60 -80 -30 -74Z', COAT, {shadow: 10}); // prettier-ignore
  own('M40 -60C60 -10 30 50 -16 100C30 84 70 66 96 30C108 -8 80 -46 40 -60Z', CREAM, {shadow: 4});
  head(own.in({at: [44, -122], turn: 0.1, size: 1.08}), how);
  bent(own, [6, -2, 86, 74, 214, 44], [56, 62, 70], sleeve);
  slap(own.in({at: [262, 34], turn: 0.2, size: 1.8}));
}

export default fighter((cut, how) => {
  if (how.strikes) return lunge(cut, how);
  const pose = poseOf(POSES, how);
  if (how.isEvolved) nineTails(cut.in({turn: pose.tails}));
  else tailLikeATwo(cut.in({turn: pose.tails / 3}));
  legs(cut, pose.ankles, how);
  coat(cut);
  arms(cut, pose);
  head(cut.in({at: [-6, -84], turn: -0.05}), how);
});
