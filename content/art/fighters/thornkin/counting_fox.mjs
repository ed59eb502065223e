// Counting Fox: it shows the opponent two fingers, and its tail is a 2. Evolved, it has counted to nine tails, each with a
// blue flame.
import {ear, hindPaw} from '../beasts.mjs';
import {fighter} from '../kit.mjs';
import {blend, brush, circle, eyes, GOLD, INK, limb, line, mouth, of, ring} from '../parts.mjs';

const flat = {shadow: 0};
const FUR = '#f47a28';
const DARK = '#6a2440';
const CREAM = '#fff2da';
const COAT = '#1f8a72';

function tailLikeATwo(own) {
  of(own, 'paper');
  own(line([0, 196, -90, 204, -176, 196, -150, 128, -92, 76, -104, 6, -168, -2, -190, 54], 60, 70, 64, 62, 66, 70, 62, 26), FUR, {shadow: 10}); // prettier-ignore
  own(line([-130, -6, -172, 0, -190, 56], 62, 64, 24), CREAM, {shadow: 5});
}

function nineTails(own) {
  of(own, 'paper');
  for (const i of [0, 8, 1, 7, 2, 6, 3, 5, 4]) {
    const put = own.in({at: [0, 70], turn: (i - 4) * 0.32, size: 0.84});
    put('M-14 0C-20 -90 -54 -170 -46 -230C-40 -270 40 -270 46 -230C54 -170 20 -90 14 0Z', i % 2 ? FUR : '#e05a20', {shadow: 9}); // prettier-ignore
    put('M-46 -222C-44 -252 -20 -262 0 -262C20 -262 44 -252 46 -222C30 -196 16 -222 0 -196C-16 -222 -30 -196 -46 -222Z', CREAM, {shadow: 4}); // prettier-ignore
    put('M0 -242C-30 -252 -26 -286 0 -318C26 -286 30 -252 0 -242Z', '#3aa0ff', {shadow: 5});
    put('M0 -248C-14 -254 -12 -272 0 -290C12 -272 14 -254 0 -248Z', '#e8faff', flat);
  }
}

function head(own, {isEvolved, isHurt}) {
  ear(own, {at: [-62, -66], turn: -0.3, tone: FUR, lining: DARK});
  ear(own, {at: [46, -76], turn: 0.16, tone: FUR, lining: DARK});
  own('M-92 -30C-84 -98 74 -106 92 -34C104 -4 160 0 162 28C160 62 100 84 40 84C-10 92 -70 86 -132 62C-112 44 -98 10 -92 -30Z', FUR, {shadow: 10}); // prettier-ignore
  own('M-132 62C-104 44 -60 24 -20 34C20 40 40 10 84 6C110 4 160 2 162 28C160 62 100 84 40 84C-10 92 -70 86 -132 62Z', CREAM, {shadow: 5}); // prettier-ignore
  mouth(own, {at: [66, 52], size: isEvolved ? 0.84 : 0.8, turn: -0.1, kind: isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  eyes(own, {at: [[-24, -18], [56, -24]], r: [30, 28], lids: isEvolved ? 0 : 0.3, skin: FUR, anger: 0.5, brow: DARK, iris: '#3aa860'}, {isHurt}); // prettier-ignore
  of(own, 'paper');
  own(ring(-24, -18, 45, 36) + ring(56, -24, 43, 34), GOLD, {shadow: 5});
  own(circle(152, 14, 25, 21), INK, {shadow: 5});
  brush(own)(circle(158, 5, 8, 5), '#ffffff', 2, 0.8);
}

/** A paw that shows two fingers. */
function two(own) {
  of(own, 'paper');
  own(line([-8, 0, -24, -72], 28, 30), DARK, {shadow: 6});
  own(line([10, 0, 28, -70], 28, 30), DARK, {shadow: 6});
  own(circle(0, 8, 36, 34), DARK, {shadow: 5});
  own(line([-22, 18, 18, 12], 20, 22), blend(DARK, '#ffffff', 0.14), {shadow: 4});
}

export default fighter((cut, how) => {
  if (how.isEvolved) nineTails(cut);
  else tailLikeATwo(cut);
  limb(cut, [-26, 150, -34, 214], [50, 46], DARK);
  hindPaw(cut, {at: [-34, 240], tone: DARK});
  limb(cut, [44, 150, 56, 214], [50, 46], DARK);
  hindPaw(cut, {at: [58, 240], tone: DARK});
  of(cut, 'paper');
  cut('M-58 20C-40 -10 60 -10 80 20C104 80 104 150 92 196H-66C-84 140 -80 70 -58 20Z', COAT, {shadow: 10});
  cut('M10 10C20 70 40 120 56 150C72 110 80 60 76 10Z', CREAM, {shadow: 4});
  limb(cut, [-40, 60, -76, 108, -30, 138], [48, 46, 40], blend(COAT, '#ffffff', 0.12));
  of(cut, 'paper');
  cut(circle(-18, 140, 26, 24), DARK, {shadow: 6});
  limb(cut, [62, 56, 120, 96, 162, 60], [50, 46, 42], blend(COAT, '#ffffff', 0.12));
  two(cut.in({at: [180, 30], turn: 0.16, size: 1.1}));
  head(cut.in({at: [-6, -84], turn: -0.05}), how);
});
