// Counting Fox: it shows the opponent two fingers, and its tail is a 2. Evolved, it has counted to nine tails, each
// with a blue flame.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {hindPaw} from '../beasts.mjs';
import {foxHead} from '../../counting_fox.mjs';
import {foxHeadAside} from '../../fox_aside.mjs';
import {blend, circle, fighter, flat, GOLD, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const FUR = '#f47a28';
const DARK = '#6a2440';
const CREAM = '#fff2da';
const SOCK = '#8c3048';
const GLOVE = '#f0243c';
const COAT = '#1f8a72';

function tailLikeATwo(own) {
  own(line([0, 196, -90, 204, -176, 196, -150, 128, -92, 76, -104, 6, -168, -2, -190, 54], 60, 70, 64, 62, 66, 70, 62, 26), FUR, {shadow: 10}); // prettier-ignore
  own(line([-130, -6, -172, 0, -190, 56], 62, 64, 24), CREAM, {shadow: 5});
}

/** spread: the angle between two tails */
function nineTails(own, spread = 0.32) {
  for (const i of [0, 8, 1, 7, 2, 6, 3, 5, 4]) {
    const put = own.in({at: [0, 70], turn: (i - 4) * spread, size: 0.84});
    put('M-14 0C-20 -90 -54 -170 -46 -230C-40 -270 40 -270 46 -230C54 -170 20 -90 14 0Z', i % 2 ? FUR : '#e05a20', {shadow: 9}); // prettier-ignore
    put('M-46 -222C-44 -252 -20 -262 0 -262C20 -262 44 -252 46 -222C30 -196 16 -222 0 -196C-16 -222 -30 -196 -46 -222Z', CREAM, {shadow: 4}); // prettier-ignore
    put('M0 -242C-30 -252 -26 -286 0 -318C26 -286 30 -252 0 -242Z', '#3aa0ff', {shadow: 5});
    put('M0 -248C-14 -254 -12 -272 0 -290C12 -272 14 -254 0 -248Z', '#e8faff', flat);
  }
}

const head = (own, {isHurt}) => foxHead(own.in({size: 0.66}), isHurt ? 'falls' : 'stands');

/** A paw that shows two short fingers. */
function two(own) {
  own(line([-10, 0, -24, -42], 30, 30), DARK, {shadow: 6});
  own(line([10, 0, 26, -40], 30, 30), DARK, {shadow: 6});
  own(circle(0, 8, 36, 34), DARK, {shadow: 5});
  own(line([-22, 18, 18, 12], 20, 22), blend(DARK, '#ffffff', 0.14), {shadow: 4});
}
/** A boxing glove that comes towards the viewer. Its thumb is below, and its cuff at the lower left. */
function glove(own) {
  own(line([-134, 14, -84, 10], 104, 132), CREAM, {shadow: 8});
  own(line([-126, -36, -124, 62], 14, 14), GLOVE, flat);
  const leather =
    'M-104 34C-128 -34 -100 -120 -14 -130C78 -140 136 -82 126 0C120 68 72 112 2 114C-54 114 -90 84 -104 34Z';
  own(leather, GLOVE, {shadow: 14});
  const paint = onto(own, leather);
  paint(line([-100, 60, -40, 120, 60, 112, 124, 40], 50, 70, 64, 40), '#6a0434', 0.75, 18);
  paint(line([-74, -66, -20, -104, 46, -102], 16, 34, 16), '#ffb8a8', 0.5, 10);
  const thumb = line([-86, 46, -44, 50, 4, 30, 40, 10], 58, 70, 64, 46);
  own(thumb, GLOVE, {shadow: 12});
  const onThumb = onto(own, thumb);
  onThumb(line([-80, 84, -30, 86, 40, 44], 20, 28, 16), '#6a0434', 0.7, 9);
  onThumb(line([-60, 26, -20, 22, 20, 4], 8, 14, 6), '#ffb8a8', 0.5, 6);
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
  own('M-58 20C-40 -10 60 -10 80 20C98 56 100 94 92 126C50 138 -26 138 -68 126C-78 94 -76 56 -58 20Z', COAT, {
    shadow: 10,
  });
  own('M10 10C20 52 34 82 50 106C66 80 78 46 76 10Z', CREAM, {shadow: 4});
}

function arms(own, {rear, front, turn}) {
  const sleeve = blend(COAT, '#ffffff', 0.12);
  limb(own, [-40, 60, ...rear], [48, 46, 40], sleeve);
  own(circle(...rear.slice(-2), 28, 26), DARK, {shadow: 6});
  const [x, y] = front.slice(-2);
  limb(own, [62, 56, ...front], [50, 46, 42], sleeve);
  two(own.in({at: [x + 18, y - 30], turn, size: 1.1}));
}

/**
 * A blow with its whole body: one line leads from its rear foot through hips and shoulder into its glove. What is nearer
 * to the viewer is larger.
 */
function punch(cut, {isEvolved}) {
  const shade = (tone) => blend(tone, '#3c0c40', 0.3);
  const modelled = (way, widths, tone) => {
    const shape = line(way, ...widths);
    cut(shape, tone, {shadow: 10});
    const paint = onto(cut, shape);
    const moved = (by) => way.map((v, i) => v + (i % 2 ? by : 0));
    paint(line(moved(widths[0] * 0.44), ...widths.map((w) => w * 0.4)), blend(tone, '#50084c', 0.6), 0.55, 12);
    paint(line(moved(-widths[0] * 0.24), ...widths.map((w) => w * 0.24)), blend(tone, '#ffe890', 0.5), 0.4, 12);
  };
  // tail and coat-tails fly behind it
  if (isEvolved) nineTails(cut.in({at: [-140, 56], turn: -0.94, size: 1.02}), 0.22);
  else {
    cut(line([-120, 100, -204, 92, -262, 26, -262, -50, -318, -112], 40, 76, 96, 86, 8), FUR, {shadow: 10});
    cut('M-309 -14C-300 -50 -304 -84 -330 -122C-276 -112 -222 -76 -215 -20L-234 -32L-250 -8L-268 -30L-286 -4Z', CREAM, {shadow: 5}); // prettier-ignore
  }
  cut('M-96 92C-160 92 -230 62 -330 82L-306 100L-322 126C-240 118 -170 146 -100 144Z', shade(COAT), {shadow: 8});
  cut(line([-322, 124, -240, 120, -170, 142, -110, 146], 8, 12, 12), GOLD, {shadow: 4});
  // one leg pushes from behind, and the knee of the other one is bent
  modelled([-96, 122, -204, 166, -280, 206], [108, 84, 54], shade(FUR));
  hindPaw(cut, {at: [-300, 228], turn: 0.5, size: 1.1, tone: shade(SOCK)});
  modelled([72, 146, 74, 202], [82, 56], FUR);
  modelled([-70, 130, 20, 126, 70, 142], [104, 100, 88], FUR);
  hindPaw(cut, {at: [80, 236], size: 1.2, tone: SOCK});
  // its coat
  const coat = 'M-146 122C-150 66 -120 10 -56 -4C4 -10 66 4 76 54C72 104 36 146 -24 172C-86 176 -136 162 -146 122Z';
  cut(coat, COAT, {shadow: 10});
  const onCoat = onto(cut, coat);
  for (let x = -240; x < 60; x += 19) onCoat(line([x + 110, -20, x, 220], 2.6, 2.6), '#8af0c0', 0.34, 0.6);
  onCoat(line([-160, 160, -60, 180, 40, 110], 40, 50, 34), '#0a3a60', 0.6, 12);
  cut('M-112 0L-104 46L-82 38L-74 72L-54 62L-40 108L-20 70L0 80L2 52L30 40L30 0Z', CREAM, {shadow: 6}); // its ruff
  cut(line([-144, 116, -106, 156, -24, 172], 14, 17, 14), GOLD, {shadow: 5});
  const sleeve = blend(COAT, '#ffffff', 0.12);
  foxHeadAside(cut.in({at: [-60, -112], turn: 0.16, size: 0.78}), 'strikes');
  // the other fist guards its chin
  modelled([-112, 70, -176, 104, -176, 52], [70, 62, 54], sleeve);
  glove(cut.in({at: [-160, 22], turn: -1.3, size: 0.46}));
  // its shoulder leads into the blow
  modelled([44, 58, 98, 64, 166, 46], [102, 84, 100], sleeve);
  cut(line([46, 7, 6, 16, -8, 58, 8, 102, 36, 116], 8, 15, 17, 15, 8), blend(COAT, '#063c50', 0.4), {shadow: 5});
  glove(cut.in({at: [243, 30], turn: -0.06, size: 0.94}));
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
