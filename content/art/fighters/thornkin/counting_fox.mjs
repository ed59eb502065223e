// Counting Fox: it shows the opponent two fingers, and its tail is a 2. Evolved, it has counted to nine tails, each
// with a blue flame.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {ear, hindPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, INK, line, of, ring} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const FUR = '#f47a28';
const DARK = '#6a2440';
const CREAM = '#fff2da';
const SOCK = '#8c3048';
const GLOVE = '#f0243c';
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

const SKULL = 'M-92 -30C-84 -98 74 -106 92 -34C104 -4 160 0 162 28C160 62 100 84 40 84C-10 92 -70 86 -132 62C-112 44 -98 10 -92 -30Z'; // prettier-ignore
const CHEEKS = 'M-132 62C-104 44 -60 24 -20 34C20 40 40 10 84 6C110 4 160 2 162 28C160 62 100 84 40 84C-10 92 -70 86 -132 62Z'; // prettier-ignore

/** Large figures need more than what `eyes` draws: light in the iris, and the shade of the brows. */
function shineOfEyes(own) {
  for (const [x, y, r] of [
    [-24, -18, 30],
    [56, -24, 28],
  ]) {
    const paint = onto(own, circle(x, y, r, r * 1.1));
    paint(line([x - 34, y - 30, x + 34, y - 30], 26, 26), '#7a60b8', 0.6, 5);
    paint(circle(x + 13, y + 10, 11, 5), '#b8ff80', 0.9, 1.6);
    paint(circle(x + 19, y - 7, 6.4), '#ffffff', 1, 0.5);
  }
}
function head(own, how) {
  const {isEvolved, strikes} = how;
  // the wind of a blow bends them back
  ear(own, {at: strikes ? [-58, -36] : [-62, -66], turn: strikes ? -0.9 : -0.3, size: strikes ? 1.16 : 1, tone: FUR, lining: DARK}); // prettier-ignore
  ear(own, {at: strikes ? [26, -52] : [46, -76], turn: strikes ? -0.5 : 0.16, size: strikes ? 1.16 : 1, tone: FUR, lining: DARK}); // prettier-ignore
  own(SKULL, FUR, {shadow: 10});
  own(CHEEKS, CREAM, {shadow: 5});
  if (strikes) {
    const paint = onto(own, SKULL);
    paint(line([-112, 40, -92, 0, -84, -50], 34, 40, 20), '#b8203c', 0.55, 14);
    paint(line([-56, -78, 0, -90, 60, -72], 12, 26, 12), '#ffd070', 0.75, 9);
    paint(line([-130, 74, -40, 92, 60, 88, 140, 66], 16, 34, 34, 16), '#b0688c', 0.6, 10);
    paint(circle(116, 14, 30, 9), '#ffffff', 0.9, 6);
  }
  mouth(
    own,
    {
      at: [66, 52],
      size: strikes ? 1 : isEvolved ? 0.84 : 0.8,
      turn: -0.1,
      kind: isEvolved || strikes ? 'laughs' : 'smirks',
    },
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
  if (strikes) shineOfEyes(own);
  own(ring(-24, -18, 45, 36) + ring(56, -24, 43, 34), GOLD, {shadow: 5}); // glasses
  if (strikes) own(line([-72, -66, -30, -58, 6, -34], 10, 22, 16) + line([94, -66, 62, -60, 32, -36], 10, 22, 16), DARK, {shadow: 4}); // prettier-ignore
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
/** A boxing glove that comes towards the viewer. Its thumb is below, and its cuff at the lower left. */
function glove(own) {
  of(own, 'paper');
  own(line([-134, 14, -84, 10], 104, 132), CREAM, {shadow: 8});
  own(line([-126, -36, -124, 62], 14, 14), GLOVE, flat);
  of(own, 'glow');
  const leather =
    'M-104 34C-128 -34 -100 -120 -14 -130C78 -140 136 -82 126 0C120 68 72 112 2 114C-54 114 -90 84 -104 34Z';
  own(leather, GLOVE, {shadow: 14});
  const paint = onto(own, leather);
  paint(line([-100, 60, -40, 120, 60, 112, 124, 40], 50, 70, 64, 40), '#6a0434', 0.75, 18);
  paint(line([-74, -66, -20, -104, 46, -102], 16, 34, 16), '#ffffff', 0.85, 8);
  paint(circle(84, -70, 14, 11), '#ffffff', 0.7, 5);
  const thumb = line([-86, 46, -44, 50, 4, 30, 40, 10], 58, 70, 64, 46);
  own(thumb, GLOVE, {shadow: 12});
  const onThumb = onto(own, thumb);
  onThumb(line([-80, 84, -30, 86, 40, 44], 20, 28, 16), '#6a0434', 0.7, 9);
  onThumb(line([-60, 26, -20, 22, 20, 4], 8, 14, 6), '#ffffff', 0.7, 5);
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

/** A blow with its whole body: from its feet, far behind, everything becomes larger up to its glove. */
function punch(cut, how) {
  const shade = (tone) => blend(tone, '#3c0c40', 0.3);
  const modelled = (way, widths, tone, material = 'sleeve') => {
    const shape = line(way, ...widths);
    of(cut, material);
    cut(shape, tone, {shadow: 10});
    const paint = onto(cut, shape);
    const moved = (by) => way.map((v, i) => v + (i % 2 ? by : 0));
    paint(line(moved(widths[0] * 0.44), ...widths.map((w) => w * 0.4)), '#a01c48', 0.55, 12);
    paint(line(moved(-widths[0] * 0.26), ...widths.map((w) => w * 0.16)), '#ffd890', 0.75, 7);
  };
  // tail, legs and the other arm stream behind it
  modelled([-110, 40, -190, 20, -250, -60, -320, -90], [60, 100, 112, 30], FUR);
  of(cut, 'paper');
  cut(line([-262, -66, -292, -84, -342, -98], 108, 84, 8), CREAM, {shadow: 5});
  if (how.isEvolved)
    cut('M-330 -118C-356 -130 -372 -112 -392 -104C-368 -94 -346 -76 -326 -84Z', '#3aa0ff', {shadow: 5});
  modelled([-110, 90, -196, 130, -286, 140], [92, 76, 50], shade(FUR));
  hindPaw(cut, {at: [-304, 132], turn: 2.8, size: 1.05, tone: shade(SOCK)});
  modelled([-90, 120, -160, 186, -236, 226], [104, 84, 54], FUR);
  hindPaw(cut, {at: [-254, 222], turn: 2.6, size: 1.15, tone: SOCK});
  modelled([-60, 20, -110, -10, -176, 20], [60, 58, 50], shade(FUR));
  glove(cut.in({at: [-206, 22], turn: 2.9, size: 0.42}));
  // its waistcoat
  of(cut, 'paper');
  const coat = 'M44 -30C0 -64 -90 -30 -140 40C-164 84 -154 132 -112 150C-50 156 30 134 66 70C76 36 66 -8 44 -30Z';
  cut(coat, COAT, {shadow: 10});
  const onCoat = onto(cut, coat);
  onCoat(line([-140, 160, -40, 166, 70, 100], 44, 56, 40), '#06405c', 0.75, 14);
  onCoat(line([-110, 20, -50, -30, 20, -40], 10, 20, 10), '#8af0b0', 0.7, 8);
  cut(line([-140, 62, -120, 110, -98, 148], 18, 22, 18), GOLD, {shadow: 5});
  head(cut.in({at: [-84, -150], turn: 0.14, size: 1.18}), how);
  // its shoulder leads into the blow
  modelled([-10, 36, 60, 62, 150, 62], [104, 88, 92], FUR);
  glove(cut.in({at: [214, 62], turn: 0.1, size: 1.18}));
}

export default fighter((cut, how) => {
  if (how.strikes) return punch(cut, how);
  const pose = poseOf(POSES, how);
  if (how.isEvolved) nineTails(cut.in({turn: pose.tails}));
  else tailLikeATwo(cut.in({turn: pose.tails / 3}));
  legs(cut, pose.ankles, how);
  coat(cut);
  arms(cut, pose);
  head(cut.in({at: [-6, -84], turn: -0.05}), how);
});
