// Rows of paper waves between the sun and the stage.
import {noise2, Picture, random} from '../../lib/draw.mjs';

export const WAVE = [2600, 96];
/** A row of waves. It is white with soft shade, so that it can have any colour. */
function wave() {
  const p = new Picture(...WAVE);
  const [wide, high] = WAVE;
  const next = random(8);
  const noise = noise2(3);
  const level = (x) => 22 + 16 * (noise(x / 420, 1, 2) - 0.5);
  let x = -60;
  let path = `M${x} ${high + 40}V${level(x)}`;
  while (x < wide) {
    const long = 230 + 120 * next();
    const [from, to] = [level(x), level(x + long)];
    path += `C${x + long * 0.14} ${from + long * 0.08} ${x + long * 0.64} ${to + long * 0.09} ${x + long} ${to}`;
    x += long;
  }
  path += `V${high + 40}Z`;
  const body = {
    from: [0, 20],
    to: [0, high],
    stops: [
      [0, '#f0ecfa'],
      [1, '#b4acd4'],
    ],
  };
  return p.fill(path, '#ffffff', {shadow: 8}).fill(path, body, {place: {x: 0, y: 3}});
}

export const PICTURES = {'app/Images/Stage/wave.png': wave};
