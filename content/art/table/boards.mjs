// The floor of the stage: a warm pool of light in the middle, where cards stand, in a deep colour. Wooden boards that
// run towards the horizon are only hinted, so that nothing competes with the cards.
import {Picture, random} from '../../lib/draw.mjs';

import {STAGE} from './field.mjs';
import {between, smooth} from './smooth.mjs';
import {PLANS} from './stage_colors.mjs';

const {half, far, near} = STAGE;
const SCALE = 0.85; // pixels for each unit of the table
/** The size of the picture. */
export const BOARDS = [Math.round(2 * half * SCALE), Math.round((far - near) * SCALE)];
// in units of the table
const VANISHING = 610; // how far away all boards would meet
const WIDTH = 176; // of each board at the front
/** The pool of light: its middle, how far it reaches, and the part of it that is equally bright. */
const POOL = {at: [0, -30], reach: [1120, 520], even: 0.14};

/** Returns the light on a place: 0 in the middle of the pool, 1 where it is dark. */
function poolAt(x, y) {
  const {at, reach, even} = POOL;
  return smooth((Math.hypot((x - at[0]) / reach[0], (y - at[1]) / reach[1]) - even) / (1 - even));
}
/** Returns how bright the wood is at a place: around 0, and below that in the gaps between boards. */
function wood() {
  const next = random(4);
  const tones = Array.from({length: 40}, next);
  return (x, y) => {
    const scale = (VANISHING - y) / (VANISHING - near); // how wide boards are here
    const along = x / scale / WIDTH + 20.5; // one board is exactly in the middle
    const index = Math.floor(along);
    const gap = smooth(2 - Math.min(along - index, index + 1 - along) * WIDTH * scale);
    return 0.05 * (tones.at(index % tones.length) - 0.5) - 0.11 * gap;
  };
}
export function boards({floor}) {
  const woodAt = wood();
  const colorAt = between(floor);
  return new Picture(...BOARDS).each((px, py) => {
    const [x, y] = [px / SCALE - half, far - py / SCALE];
    const bright = 1 + woodAt(x, y);
    const [r, g, b] = colorAt(poolAt(x, y));
    return [r * bright, g * bright, b * bright, 1];
  });
}

export const PICTURES = Object.fromEntries(
  Object.entries(PLANS).map(([name, plan]) => [`app/Images/Stage/boards_${name}.png`, () => boards(plan)]),
);
