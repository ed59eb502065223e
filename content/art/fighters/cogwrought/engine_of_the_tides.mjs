// Engine of the Tides: a bull of iron with a furnace for a belly. Evolved, it comes on a wave, and a colossus rides on
// it.
import {fighter} from '../kit.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {blend, brush, circle, eyes, line, many, of, polygon, rect} from '../parts.mjs';
import {BRASS, clothHead, TEAL, THREAD} from './things.mjs';

const flat = {shadow: 0};
const RED = '#f0442c';
const DARK = blend(RED, '#7a0c5c', 0.4);
const HORN = '#fff0d0';

function jaws(own, {isEvolved, isHurt}) {
  const high = isHurt ? 0.6 : isEvolved ? 1.2 : 1;
  const put = own.in({at: [10, 62]});
  of(put, undefined);
  put(rect(-82, -32 * high, 164, 68 * high, 18), THREAD, flat);
  put(rect(-60, 6 * high, 120, 24 * high, 12), '#ffa01c', flat);
  if (isHurt) return;
  of(put, 'paper');
  put(many(4, (i) => polygon([[-78 + i * 40, -34 * high], [-42 + i * 40, -34 * high], [-60 + i * 40, 8]])), HORN, {shadow: 3}); // prettier-ignore
}

function head(own, how) {
  of(own, 'paper');
  for (const flip of [-1, 1])
    own('M70 -10C130 -10 156 -60 132 -150C210 -90 214 30 90 50Z', HORN, {at: [4, -20], flip, shadow: 10});
  own('M-108 -90C-60 -120 70 -122 116 -92C130 -20 128 60 106 112H-94C-120 60 -122 -20 -108 -90Z', RED, {shadow: 13});
  own('M-18 -116H28V-20H-18Z', BRASS, {shadow: 6});
  jaws(own, how);
  eyes(own, {at: [[-42, -30], [60, -34]], r: [42, 38], anger: 1, brow: THREAD, iris: '#ff9a1c'}, how); // prettier-ignore
}

function furnace(own) {
  of(own, 'paper');
  own(circle(0, 0, 72), BRASS, {shadow: 9});
  own(circle(0, 0, 56), '#f0401c', flat);
  own(circle(0, 12, 42, 38), '#ffa01c', flat);
  own(circle(0, 24, 26, 22), '#fff4a0', flat);
  own(rect(-29, -54, 16, 108, 6) + rect(13, -54, 16, 108, 6), THREAD, {shadow: 4});
}

function body(own) {
  of(own, 'paper');
  own('M-110 0C-150 40 -130 150 -96 176H100C136 150 156 40 116 0Z', DARK, {shadow: 13});
  furnace(own.in({at: [4, 100]}));
}

function wave(own) {
  of(own, 'paper');
  own('M-210 240C-220 180 -180 150 -120 166C-50 190 0 204 60 184C100 160 140 136 196 146C214 170 214 210 206 240Z', '#1c9ce8', {shadow: 13}); // prettier-ignore
  brush(own)(line([-150, 206, -60, 222, 60, 216, 160, 186], 6, 14, 14, 6), '#a8f0ff', 5, 0.9);
  of(own, 'paper');
  for (const [x, y, r] of [[-186, 176, 28], [-140, 164, 32], [-92, 178, 26]]) own(circle(x, y, r), '#ffffff', {shadow: 7}); // prettier-ignore
}

export default fighter((all, how) => {
  const arms = {sleeve: TEAL, skin: BRASS, wide: 62, size: 1.5};
  if (how.isEvolved) {
    const own = all.in({at: [0, 50], size: 0.86});
    clothHead(own.in({at: [6, -236], size: 0.66}), {kind: 'laughs', anger: 0.3}, how);
    arm(own, [-100, 50, -180, 60, -190, -10], arms);
    arm(own, [106, 50, 180, 60, 196, -10], arms);
    body(own);
    head(own.in({at: [0, -70], turn: -0.06}), how);
    wave(all);
    return;
  }
  const cut = all.in({at: [-10, 14], size: 0.94});
  leg(cut, [-60, 150, -76, 180], {tone: DARK, shoe: THREAD, wide: 70, size: 1.2});
  leg(cut, [64, 150, 76, 180], {tone: DARK, shoe: THREAD, wide: 70, size: 1.2});
  arm(cut, [-100, 50, -170, 70, -176, 110], arms);
  body(cut);
  head(cut.in({at: [10, -74], turn: 0.1}), how);
  arm(cut, [100, 50, 150, 110, 176, 100], arms);
});
