// Losaria's lantern on its pole, and the trail of light that it leaves.
import {blend, circle, ring, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat, GOLD, many, ribbon, shine} from '../card_scenes/kit.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {through} from '../menu/beings.mjs';

import {near} from './near.mjs';

const WOOD = '#54281f';
const TRIM = blend(GOLD, '#ffb820', 0.6);

/** The lantern hangs from the end of a pole that comes from the left. It shines on what is there already. */
export function lantern(cut, {at, ...place}) {
  const fading = xy([0, '#ffb050ff', 0.16, '#ff9a40a0', 0.32, '#ff8a4048', 0.6, '#f0705014', 1, '#e0605000']);
  cut(circle(...at, 420), {center: at, radius: 420, stops: fading}, {add: true, ...flat});
  const on = cut.in({at, ...place});
  const pole = line([-250, 36, -150, -26, -60, -84, -22, -104, 2, -104, 8, -88], 13, 12, 11, 10, 9, 6);
  on(pole, '#c08a58', {shadow: 6});
  onto(on, pole)(line([-250, 41, -150, -21, -60, -79, -22, -99], 5, 5, 5, 3), '#5c2c44', 0.75, 1);
  on(ring(1, -82, 10, 6), TRIM, {shadow: 3});
  const glass = 'M-24 -36H24C34 -14 32 16 20 36H-20C-32 16 -34 -14 -24 -36Z';
  on(glass, '#ffb83c', {glow: 20, glowColor: '#ff9c38', ...flat});
  onto(on, glass)(circle(0, 4, 18, 29), '#fffbe0', 1, 6);
  on(line([-11, -36, -15, 0, -9, 36], 3, 3, 3) + line([11, -36, 15, 0, 9, 36], 3, 3, 3), WOOD, flat);
  on(line([-24, -36, -31, -2, -20, 36], 4, 4, 4) + line([24, -36, 31, -2, 20, 36], 4, 4, 4), WOOD, {shadow: 2});
  on('M-24 34H24L18 48H-18Z', WOOD, {shadow: 4});
  on(line([-24, 35, 0, 36, 24, 35], 5, 6, 5), TRIM, {shadow: 3});
  on('M-38 -33L0 -74L38 -33Z', WOOD, {shadow: 5});
  on('M0 -74L38 -33H12Z', '#9a5038', flat);
  on(line([-38, -33, 0, -31, 38, -33], 5, 6, 5), TRIM, {shadow: 3});
  on(...shine([0, 4], 50, '#ffc860', '90'), {add: true, ...flat});
}

const SPARKS = 46;
/** A trail that gets wider along its way. points: x, y, x, y */
export function lightTrail(cut, next, points) {
  const way = through(xy(points));
  const all = Array.from({length: 61}, (_, i) => way(i / 60));
  near(cut, 11, (soft) => soft(ribbon(all, 20, 44, 58, 64, 70, 60), '#ff8a3a', {alpha: 0.6, ...flat}));
  near(cut, 3, (soft) => soft(ribbon(all, 10, 20, 27, 32, 36, 30), '#ffd98a', {alpha: 0.95, ...flat}));
  near(cut, 1.6, (soft) => soft(ribbon(all, 2, 6, 9, 12, 14, 12), '#fffbe6', flat));
  const spark = (i) => {
    const [u, v] = way((i + next()) / SPARKS);
    const size = 3 + next() ** 3 * 13;
    const far = 14 + next() ** 2 * 60;
    return star(u + (next() - 0.5) * far, v + (next() - 0.5) * far, size, size * 0.26, 4);
  };
  cut(many(SPARKS, spark), '#fff4c8', {glow: 5, glowColor: '#ffab4a', ...flat});
}
