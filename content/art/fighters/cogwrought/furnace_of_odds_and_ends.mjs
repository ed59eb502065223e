// Furnace of Odds and Ends: it has a spoon, and is hungry for the opponent. Evolved, it has eaten enough to lift a
// bridge.
import {fighter} from '../kit.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {blend, brush, cheeks, circle, eyes, limb, line, many, of, polygon, rect} from '../parts.mjs';
import {BRASS, BRICK, TEAL} from './things.mjs';

const flat = {shadow: 0};
const IRON = '#5a50c8';
const DARK = blend(IRON, '#1c0840', 0.45);

/** Its mouth is the furnace's door. */
function door(own, isHurt) {
  const high = isHurt ? 0.7 : 1;
  const put = own.in({at: [14, 80]});
  of(put, 'paper');
  put(circle(0, 0, 118, 74 * high), BRASS, {shadow: 8});
  put(circle(0, 0, 98, 56 * high), '#e8301c', flat);
  put(circle(0, 18 * high, 78, 36 * high), '#ff9a1c', flat);
  put(circle(0, 28 * high, 50, 24 * high), '#fff08c', flat);
  if (isHurt) return;
  put(many(4, (i) => polygon([[-70 + i * 37, -46], [-41 + i * 37, -46], [-55 + i * 37, -8]])), '#fff8ea', {shadow: 3}); // prettier-ignore
}

function spoon(own) {
  limb(own, [0, 40, 0, -70], [24, 22], '#b8c8f0', 'paper');
  of(own, 'paper');
  own(circle(0, -108, 40, 52), '#dce8ff', {shadow: 9});
  own(circle(0, -110, 24, 35), '#94a8e0', {shadow: 3});
}

function bridge(own) {
  of(own, 'paper');
  for (const x of [-150, -50, 50, 150]) own(rect(x - 13, -66, 26, 70, 5), BRASS, {shadow: 5});
  limb(own, [-180, -50, 0, -74, 180, -50], [22, 24, 22], BRASS, 'paper');
  limb(own, [-190, 16, 0, -14, 190, 16], [46, 50, 46], BRICK, 'paper');
}

function chimney(own) {
  of(own, 'paper');
  own(circle(-112, -204, 34) + circle(-72, -214, 30), '#ffffff', {shadow: 8});
  own(rect(-104, -190, 56, 100, 6), DARK, {shadow: 8});
  own(rect(-114, -192, 76, 28, 8), BRASS, {shadow: 6});
}

function stove(own, {isEvolved, isHurt}) {
  of(own, 'paper');
  own('M-140 60C-150 -60 -90 -150 8 -150C106 -150 160 -60 152 60C146 150 90 176 6 176C-80 176 -134 150 -140 60Z', IRON, {shadow: 14}); // prettier-ignore
  brush(own)(line([-112, 10, -96, -60, -56, -104], 6, 20, 6), '#b8b8ff', 6, 0.8);
  door(own, isHurt);
  cheeks(own, [[-92, 0], [118, -4]], 24); // prettier-ignore
  eyes(own, {at: [[-34, -56], [66, -60]], r: [44, 40], anger: isEvolved ? 0.3 : 0.8, brow: '#2c1068', iris: '#ff7a1c'}, {isHurt}); // prettier-ignore
}

export default fighter((cut, how) => {
  const legs = {tone: DARK, wide: 48};
  const arms = {sleeve: DARK, skin: TEAL, wide: 40, size: 1.2};
  leg(cut, [-60, 150, -70, 190], {...legs, shoe: BRICK});
  leg(cut, [56, 150, 66, 190], {...legs, shoe: BRASS});
  if (how.isEvolved) {
    bridge(cut.in({at: [0, -170]}));
    stove(cut.in({at: [0, 34], size: 0.92}), how);
    arm(cut, [-120, 60, -186, 10, -170, -90], arms);
    arm(cut, [126, 60, 190, 10, 174, -90], arms);
    return;
  }
  chimney(cut);
  arm(cut, [-120, 60, -176, 70, -176, 120], arms);
  stove(cut, how);
  spoon(cut.in({at: [180, 10], turn: 0.12}));
  arm(cut, [130, 70, 176, 100, 180, 50], arms);
});
