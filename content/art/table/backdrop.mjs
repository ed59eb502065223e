// What stands behind the stage lies in a blue night, so that followers stand out. Only its lamps shine.
import {blend, color, hex} from '../../lib/draw.mjs';

/** Along the edges of its sheets, from the right. */
export const LIGHT = {tint: '#ffc0a8', way: [0.9, -0.45], strong: 0.5, wide: 3, shade: '#1a0c48'};

const MOONLIGHT = color('#7a68b8'); // it falls on everything that has no light of its own
const HAZE = ['#3c2c7c', 0.36]; // its colour, and how much of it lies before everything
const BLUR = 4.5; // in pixels
const DUSK = [0.64, 0.56, 0.82]; // how much red, green and blue is left, even of lamps and the sky

const atNight = (tone) => blend(hex(color(tone).map((v, i) => v * (MOONLIGHT[i] ?? 1))), ...HAZE);
/** Returns a `cut` whose sheets lie in moonlight. What glows keeps its colour. */
export const moonlit = (cut) =>
  Object.assign((shape, tone, more = {}) => cut(shape, more.glow ? tone : atNight(tone), more), cut, {
    in: (within) => moonlit(cut.in(within)),
  });

/** Changes a picture so that nothing on it is as clear as a follower. */
export function blurAndDim(p) {
  const {width, height, data} = p;
  for (let k = 0; k < 4; k++) {
    const channel = new Float32Array(width * height).map((_, i) => data[i * 4 + k]);
    p.blur({width, height, data: channel}, BLUR).data.forEach((v, i) => (data[i * 4 + k] = v * (DUSK[k] ?? 1)));
  }
  return p;
}
