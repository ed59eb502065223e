// Arms and hands of paper. Each part hangs from its joint, so that it can be turned there.
import {blend, stroke} from '../lib/draw.mjs';

/** The same shape on the other side; it may have no commands but M, L, C and Z. */
export const mirror = (path) => path.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) => `${- x} ${y}`);

/** From one place to another with round ends, as wide as `near` and `far` to each side. */
function limb([ax, ay], [bx, by], near, far) {
  const length = Math.hypot(bx - ax, by - ay), ux = (bx - ax) / length, uy = (by - ay) / length;
  const at =
      (along, aside) => [ax + ux * along - uy * aside, ay + uy * along + ux * aside].map((v) => v.toFixed(1)).join(' ');
  const side = (s) => [at(length * 0.35, s * near), at(length * 0.7, s * far), at(length, s * far)];
  const end = (along, r, s) => `C${at(along, s * Math.abs(r))} ${at(along, -s * Math.abs(r))}`;
  const [first, second, last] = side(-1);
  return `M${at(0, -near)}C${first} ${second} ${last}${end(length + far * 1.33, far, -1)} ${at(length, far)}` +
      `C${side(1)[1]} ${side(1)[0]} ${at(0, near)}${end(-near * 1.33, near, 1)} ${at(0, -near)}Z`;
}

/** Where the elbow lies from the shoulder, and the hand from the elbow. */
export const ELBOW = [34, 40], WRIST = [4, 50];

/** The arm above the elbow; look: {sleeve, cuff, skin}. side: -1 for the other arm. */
export const upperArm = (cut, {sleeve}, side = 1) => {
  const shape = limb([0, 0], ELBOW, 22, 16.5);
  cut(side < 0 ? mirror(shape) : shape, sleeve, {shadow: 7});
};
/** Below it: a sleeve that narrows to its cuff, and the wrist. */
export const forearm = (cut, {sleeve, cuff, skin}, side = 1) => {
  const put = (shape, ...more) => cut(side < 0 ? mirror(shape) : shape, ...more);
  put(limb([2, 24], [3.6, 42], 9.5, 9.5), blend(skin, '#8a3a4a', 0.16), {shadow: 3});
  put(limb([0, 0], [2, 25], 16.5, 12), sleeve, {shadow: 6});
  if (!cuff) return;
  put('M-14 14C-6 19 10 19 18 13L18 28C10 33 -4 33 -12 29Z', cuff, {shadow: 4});
  put('M-13.6 18C-6 23 10 23 18 17L18 20C10 26 -5 26 -13.2 21Z', blend(cuff, '#fff6d8', 0.6), {shadow: 0});
};

/** A hand that is closed around what stands upright in it. */
export function fist(cut, {skin, isPaw}, side = 1) {
  const put = (shape, ...more) => cut(side < 0 ? mirror(shape) : shape, ...more), fold = blend(skin, '#6a2438', 0.42);
  if (isPaw) {
    put('M-20 -8C-20 -26 20 -26 22 -4C24 18 10 24 0 24C-14 24 -22 12 -20 -8Z', skin, {shadow: 5});
    put([-9, 1, 11].map((y) => stroke([[-20, y], [-8, y + 1]], 2.6)).join(''), fold, {shadow: 0});
    return;
  }
  const fingers = [[-12, -14], [-14, -4.6], [-13, 4.8], [-10, 14]];
  put('M2 -20C16 -23 23 -12 23 0C23 13 15 21 2 20Z' + fingers.map(([x, y]) => stroke([[x, y], [8, y]], 10.4)).join(''),
      skin, {shadow: 5});
  put([-9.4, 0, 9.4].map((y) => stroke([[-16, y], [5, y + 0.4]], 1.8)).join(''), fold, {shadow: 0});
  put(stroke([[16, -11], [7, -20], [-6, -21]], 10.4), skin, {shadow: 3});
}
/** A free hand, open and pointing down. */
export function palm(cut, {skin, isPaw}, side = -1) {
  const put = (shape, ...more) => cut(side > 0 ? mirror(shape) : shape, ...more);
  if (isPaw) {
    put('M-17 -12C-10 -20 10 -20 16 -12C24 8 18 26 0 26C-18 26 -24 8 -17 -12Z', skin, {shadow: 5});
    put([-7, 6].map((x) => stroke([[x, 14], [x, 25]], 2.6)).join(''), blend(skin, '#6a2438', 0.42), {shadow: 0});
    return;
  }
  const fingers = [[[-10.5, 5], [-14.5, 19]], [[-3.8, 6], [-5, 25]], [[3.4, 6], [4.6, 25]], [[10, 5], [13.5, 19]]];
  put('M-13 -12C-8 -18 8 -18 12 -12C17 -4 17 4 14 9L-14 9C-17 2 -17 -6 -13 -12Z' +
          fingers.map((f) => stroke(f, 8.6)).join('') + stroke([[10, -8], [19, -1], [22, 8]], 8.8),
      skin, {shadow: 5});
}
