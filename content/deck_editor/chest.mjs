// The toy chest below the road, in which the collection's cards stand. It is plain, because the cards are bright.
import {blend, down, Picture, rect} from '../lib/draw.mjs';
import {LANDS} from './lands.mjs';
import {CHEST, DENSITY} from './sizes.mjs';

const [WIDTH, HEIGHT] = CHEST.map((v) => Math.round(v * DENSITY));
const RIM = 16; // the rim's lower edge

/** The lining of each class. */
const LININGS = ['#1c3038', '#2a1c44', '#1e2050', '#34182c', '#1c2a44', '#2c1634', '#203058', '#1a3038'];

export function chest(clan) {
  const lining = LININGS[clan - 1];
  const p = new Picture(WIDTH, HEIGHT, down(RIM, HEIGHT, blend(lining, LANDS[clan - 1].sky[1], 0.5), lining));
  p.fill(rect(-20, 0, WIDTH + 40, RIM), down(0, RIM, '#a8744c', '#5a3630'), {shadow: 18});
  return p.fill(rect(-20, 0, WIDTH + 40, 2), '#ffe4b0', {alpha: 0.7});
}
