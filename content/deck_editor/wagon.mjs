// The back of the supply wagon that stands before the road. The collection's cards are on its shelf. It is dark and plain,
// because the cards are bright.
import {blend, circle, down, Picture, polygon, random, rect} from '../lib/draw.mjs';
import {CLOTHS, LANDS} from './lands.mjs';
import {DENSITY, WAGON} from './sizes.mjs';

const [WIDTH, HEIGHT] = WAGON.map((v) => Math.round(v * DENSITY));
const RAIL = 17; // the height of the rail at the top
const PLANK = 118;
const WOOD = '#5a3430';

function planks(p, tone) {
  const next = random(5);
  for (let x = -30; x < WIDTH; x += PLANK) {
    p.fill(rect(x, 0, PLANK, HEIGHT), blend(tone, next() < 0.5 ? '#000000' : '#ffb070', 0.09 * next()));
    for (let i = 0; i < 5; i++) {
      const [at, from, long] = [x + PLANK * (0.12 + 0.76 * next()), HEIGHT * next(), 90 + 160 * next()];
      p.fill(polygon([[at, from], [at + 2, from + long / 2], [at, from + long], [at - 1, from + long / 2]]), '#160818', {alpha: 0.25}); // prettier-ignore
    }
    p.fill(rect(x, 0, 3, HEIGHT), '#140816', {alpha: 0.6});
    p.fill(rect(x + 3, 0, 2, HEIGHT), '#ffc890', {alpha: 0.1});
  }
}
/** The rolled-up cover of the wagon hangs below its rail in scallops. */
function cover(p, cloth) {
  const wide = WIDTH / 36;
  const scallops = (by) =>
    Array.from({length: 36}, (_, i) => {
      const x = i * wide;
      return `M${x} 0H${x + wide}V${RAIL + 6 + by}C${x + wide * 0.85} ${RAIL + 24 + by} ${x + wide * 0.15} ${RAIL + 24 + by} ${x} ${RAIL + 6 + by}Z`;
    }).join('');
  p.fill(scallops(3), '#f0c070', {shadow: 16});
  p.fill(scallops(0), down(RAIL, RAIL + 22, blend(cloth, '#1c0830', 0.45), blend(cloth, '#1c0830', 0.12)));
}
function rail(p) {
  p.fill(rect(-20, -10, WIDTH + 40, RAIL + 10), down(0, RAIL, '#c08a58', '#6e4236'), {shadow: 8});
  p.fill(rect(-20, 0, WIDTH + 40, 2), '#ffe4b0', {alpha: 0.8});
  for (let x = PLANK / 2; x < WIDTH; x += PLANK * 2)
    p.fill(circle(x, RAIL / 2 + 1, 4.5), down(4, 14, '#ffe6a8', '#a8743c'), {shadow: 3});
}
export function wagon(clan) {
  const p = new Picture(WIDTH, HEIGHT);
  planks(p, blend(WOOD, LANDS[clan - 1].sky[0], 0.5));
  const center = [WIDTH / 2, 150];
  const stops = [
    [0, '#ffb87030'],
    [1, '#ffb87000'],
  ];
  p.fill(rect(0, 0, WIDTH, HEIGHT), {center, radius: 1100, stops}, {add: true});
  cover(p, CLOTHS[clan - 1]);
  rail(p);
  return p;
}
