// Arms whose shoulder lies inside the coat.
import {arm} from './kit.mjs';

/** The same as `arm`, but through shoulder, elbow and wrist, with a wider sleeve. wide: half its width at the shoulder. */
export function sleevedArm(cut, [shoulder, elbow, wrist], {wide, hand = 'fist', size = wide / 20, ...more}) {
  const [dx, dy] = [wrist[0] - elbow[0], wrist[1] - elbow[1]];
  const far = (14 * size) / Math.hypot(dx, dy);
  arm(cut, [shoulder, elbow, [wrist[0] + dx * far, wrist[1] + dy * far]], {wide: wide * 0.9, hand, size, ...more});
}
