// What stands behind the stage lies in a blue night, so that followers stand out. Only its lamps shine.
import {blend, color, hex} from '../../lib/draw.mjs';

const MOONLIGHT = color('#7a68b8'); // it falls on everything that has no light of its own
const HAZE = ['#3c2c7c', 0.36]; // its colour, and how much of it lies before everything
const BLUR = 4.5; // in pixels
const DUSK = [0.72, 0.6, 0.82]; // how much of red, green and blue is left of everything, lamps and sky, too

const atNight = (tone) => blend(hex(color(tone).map((v, i) => v * (MOONLIGHT[i] ?? 1))), ...HAZE);
/** Returns a `cut` whose sheets lie in moonlight. What glows keeps its colour. */
export const nightly = (cut) =>
  Object.assign((shape, tone, more = {}) => cut(shape, more.glow ? tone : atNight(tone), more), cut, {
    in: (within) => nightly(cut.in(within)),
  });

/** Darkens a picture and softens its edges, so that nothing there is as clear as a follower. */
export function softened(p) {
  const {width, height, data} = p;
  for (let k = 0; k < 4; k++) {
    const channel = new Float32Array(width * height).map((_, i) => data[i * 4 + k]);
    p.blur({width, height, data: channel}, BLUR).data.forEach((v, i) => (data[i * 4 + k] = v * (DUSK[k] ?? 1)));
  }
  return p;
}
