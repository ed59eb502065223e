import {color, mix} from '../../lib/draw.mjs';

/** Goes from 0 to 1 as t does, but slowly at both ends. */
export const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));
/** Returns a function that returns the colour at a place from 0 to 1 between these colours. */
export function between(colors) {
  const tones = colors.map(color);
  return (t) => {
    const at = Math.max(0, Math.min(1, t)) * (tones.length - 1);
    const i = Math.min(tones.length - 2, Math.floor(at));
    return mix(tones[i], tones[i + 1], at - i);
  };
}
