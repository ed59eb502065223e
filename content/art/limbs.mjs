// The arms of puppets. Each part starts at its joint, so that it can be turned there.
import {blend, xy} from '../lib/draw.mjs';

import {mirror} from './paper.mjs';
import {ribbon} from './ribbons.mjs';
import {forearmOf} from './sleeves.mjs';

export {fist, palm} from './hands.mjs';

/** Position of the elbow relative to the shoulder, and of the hand relative to the elbow. */
export const ELBOW = [34, 40];
export const WRIST = [4, 57];
const ELBOW_TIP = [38.2, 45]; // it is only seen while the arm is bent

const UPPER = ribbon([[0, 0], [16, 21], ELBOW], 47, 46, 40, 35, 28) + ribbon([ELBOW, ELBOW_TIP], 28, 23);
const CUFF = 40; // below the elbow
const FOREARM = forearmOf((x, y) => [x + (CUFF + y) * 0.07, CUFF + y], CUFF, {elbow: 14.6, bell: 1.2}).path;
const FOREARM_TOP = ribbon([[0, -1], [0, 1]], 28, 28); // prettier-ignore

/** The upper arm. look: {sleeve, cuff, skin}. side: -1 for the other arm. */
export const upperArm = (cut, {sleeve}, side = 1) => {
  const put = (shape, ...more) => cut(side < 0 ? mirror(shape) : shape, ...more);
  put(UPPER, sleeve, {shadow: 4});
  put(
    'M-17 15C-4 34 12 50 26 52C34 54 42 50 46 44C36 46 28 40 16 26C6 15 -6 8 -17 15Z',
    blend(sleeve, '#1a0c38', 0.5),
    {shadow: 0, alpha: 0.35},
  );
};
/** The forearm: a sleeve that is narrow at the wrist, with a hem, and a piece of the arm. */
export const forearm = (cut, {sleeve, cuff, skin}, side = 1) => {
  const put = (shape, ...more) => cut(side < 0 ? mirror(shape) : shape, ...more);
  const fold = blend(sleeve, '#1a0c38', 0.5);
  put(ribbon(xy([2, 28, 3.4, 39]), 17, 15.6), blend(skin, '#8a3a4a', 0.06), {shadow: 2});
  put(FOREARM + FOREARM_TOP, sleeve, {shadow: 4});
  put(
    'M2 -6C8 6 12 20 12.6 36L16 34C17 22 17 10 14 0C13 -8 8 -12 2 -6ZM-6 6C-7 16 -7 26 -6 36L-2 37C-3 26 -3 16 -6 6Z',
    fold,
    {shadow: 0, alpha: 0.32},
  );
  if (!cuff) return;
  put('M-10.4 30C-4 34 10 33.4 16 28.6L17.4 38.6C10 44.6 -5 45 -11.4 40.4Z', cuff, {shadow: 3});
  put('M-10.8 32.6C-4 36.6 10 36 16.4 31.2L16.8 33.8C10 38.6 -4 39.2 -11 35.2Z', blend(cuff, '#fff6d8', 0.6), {shadow: 0}); // prettier-ignore
};
