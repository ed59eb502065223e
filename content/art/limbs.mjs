// Paper arms and hands. Each part starts at its joint, so that it can be turned there.
import {blend, stroke, xy} from '../lib/draw.mjs';

import {mirror} from './paper.mjs';

/** A limb with round ends between two points. `near` and `far` are half its width at these points. */
function limb([ax, ay], [bx, by], near, far) {
  const length = Math.hypot(bx - ax, by - ay);
  const ux = (bx - ax) / length;
  const uy = (by - ay) / length;
  const at = (along, aside) =>
    [ax + ux * along - uy * aside, ay + uy * along + ux * aside].map((v) => v.toFixed(1)).join(' ');
  const side = (s) => [at(length * 0.35, s * near), at(length * 0.7, s * far), at(length, s * far)];
  const end = (along, r, s) => `C${at(along, s * Math.abs(r))} ${at(along, -s * Math.abs(r))}`;
  const [first, second, last] = side(-1);
  return (
    `M${at(0, -near)}C${first} ${second} ${last}${end(length + far * 1.33, far, -1)} ${at(length, far)}` +
    `C${side(1)[1]} ${side(1)[0]} ${at(0, near)}${end(-near * 1.33, near, 1)} ${at(0, -near)}Z`
  );
}

/** Position of the elbow relative to the shoulder, and of the hand relative to the elbow. */
export const ELBOW = [34, 40];
export const WRIST = [4, 57];

/** The upper arm. look: {sleeve, cuff, skin}. side: -1 for the other arm. */
export const upperArm = (cut, {sleeve}, side = 1) => {
  const put = (shape, ...more) => cut(side < 0 ? mirror(shape) : shape, ...more);
  put(limb([0, 0], ELBOW, 24, 14), sleeve, {shadow: 4});
  put(
    'M-17 15C-4 34 12 50 26 52C34 54 42 50 46 44C36 46 28 40 16 26C6 15 -6 8 -17 15Z',
    blend(sleeve, '#1a0c38', 0.5),
    {shadow: 0, alpha: 0.35},
  );
};
/** The forearm: a sleeve that widens towards the hand, with a hem, and the wrist. */
export const forearm = (cut, {sleeve, cuff, skin}, side = 1) => {
  const put = (shape, ...more) => cut(side < 0 ? mirror(shape) : shape, ...more);
  const fold = blend(sleeve, '#1a0c38', 0.5);
  put(limb([2, 28], [3.6, 48], 10, 10), blend(skin, '#8a3a4a', 0.1), {shadow: 3});
  put('M-14 0C-14 -18 14 -18 14 0C15 12 20 24 24 36C14 43 -10 44 -20 38C-17 26 -14 12 -14 0Z', sleeve, {shadow: 4});
  put(
    'M2 -6C8 8 13 24 17 39L23 36C20 24 15 12 14 0C13 -8 8 -12 2 -6ZM-6 6C-7 18 -9 30 -12 40L-7 41C-5 30 -4 18 -6 6Z',
    fold,
    {shadow: 0, alpha: 0.32},
  );
  if (!cuff) return;
  put('M-18.6 28C-8 34 12 33 21.4 26L25 37C14 45 -11 46 -21.4 39Z', cuff, {shadow: 3});
  put('M-19.4 31C-8 37 12 36 22.4 29L23.4 32C12 39 -9 40 -20.2 34Z', blend(cuff, '#fff6d8', 0.6), {shadow: 0});
};

/** A hand around something upright. */
export function fist(cut, {skin, isPaw}, side = 1) {
  const put = (shape, ...more) => cut(side < 0 ? mirror(shape) : shape, ...more);
  const fold = blend(skin, '#6a2438', 0.42);
  if (isPaw) {
    put('M-20 -8C-20 -26 20 -26 22 -4C24 18 10 24 0 24C-14 24 -22 12 -20 -8Z', skin, {shadow: 5});
    put([-9, 1, 11].map((y) => stroke(xy([-20, y, -8, y + 1]), 2.6)).join(''), fold, {shadow: 0});
    return;
  }
  const fingers = xy([-12, -14, -14, -4.6, -13, 4.8, -10, 14]);
  put(
    'M2 -20C16 -23 23 -12 23 0C23 13 15 21 2 20Z' + fingers.map(([x, y]) => stroke(xy([x, y, 8, y]), 10.4)).join(''),
    skin,
    {shadow: 5},
  );
  put([-9.4, 0, 9.4].map((y) => stroke(xy([-16, y, 5, y + 0.4]), 1.8)).join(''), fold, {shadow: 0});
  put(stroke(xy([16, -11, 7, -20, -6, -21]), 10.4), skin, {shadow: 3});
}
/** An empty, open hand that points down. */
export function palm(cut, {skin, isPaw}, side = -1) {
  const put = (shape, ...more) => cut(side > 0 ? mirror(shape) : shape, ...more);
  if (isPaw) {
    put('M-17 -12C-10 -20 10 -20 16 -12C24 8 18 26 0 26C-18 26 -24 8 -17 -12Z', skin, {shadow: 5});
    put([-7, 6].map((x) => stroke(xy([x, 14, x, 25]), 2.6)).join(''), blend(skin, '#6a2438', 0.42), {shadow: 0});
    return;
  }
  const fingers = [xy([-10.5, 5, -14.5, 19]), xy([-3.8, 6, -5, 25]), xy([3.4, 6, 4.6, 25]), xy([10, 5, 13.5, 19])];
  put(
    'M-13 -12C-8 -18 8 -18 12 -12C17 -4 17 4 14 9L-14 9C-17 2 -17 -6 -13 -12Z' +
      fingers.map((f) => stroke(f, 8.6)).join('') +
      stroke(xy([10, -8, 19, -1, 22, 8]), 8.8),
    skin,
    {shadow: 5},
  );
}
