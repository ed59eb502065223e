// The stage on which cards act: a sea of cut paper in the light of a low sun. It is calm where the cards are, and the
// paper waves are higher at the sides. The opponent's half mirrors the evening sky, the player's half is clear blue or
// green. theatre.mjs draws what stands around it.
import {blend, color, mix, noise2, Picture} from '../../lib/draw.mjs';

import {coarse, number, STAGE} from './field.mjs';
import {COLORS} from './stage_colors.mjs';
import {cutWave, smooth} from './waves.mjs';

const {half, far, near} = STAGE;
const K = 0.85; // pixels for each unit of the table
const W = Math.round(2 * half * K);
const H = Math.round((far - near) * K);
export const SHEET = [W, H]; // its size in pixels
const C = W / 2;
const SIDE = 980 * K; // the curtains are further out
const row = (y) => (far - y) * K;
const SEAM = row(22); // between both sides

/** The colour of the water at each pixel, from the horizon to the front. It is darkest and calmest behind the cards. */
function water({sky, sides: [theirs, mine], sea, light}) {
  const [rose, dusk, plum, clear, deep, night, gold] = [
    blend(blend(sky[2], theirs, 0.3), '#ff8f70', 0.3),
    blend(theirs, '#8a3f8c', 0.52),
    blend(theirs, '#46246c', 0.68),
    blend(mine, sea[2], 0.3),
    blend(blend(mine, sea[3], 0.6), '#22326c', 0.35),
    blend(sea[3], '#10123e', 0.5),
    blend(light, '#ffb860', 0.6),
  ].map(color);
  const ripple = noise2(5);
  const swell = noise2(17);
  return (x, y, isMine = y > SEAM + 60) => {
    const t = y / H;
    const aside = Math.min(1, Math.abs(x - C) / SIDE);
    const shore = smooth((aside - 0.42) * 2.6); // beside the cards
    const theirHalf = mix(mix(plum, dusk, 0.3 + 0.7 * shore), rose, 1 - smooth(t * 3.9 + 0.3 * aside));
    const myHalf = mix(mix(deep, clear, 0.16 + 0.7 * shore), night, 0.75 * smooth((t - 0.66) * 2.6));
    const c = isMine ? myHalf : theirHalf;
    const road = Math.exp(-((aside / (0.3 + 0.08 * t)) ** 2)) * (1.1 * Math.exp(-t * 4.6) + 0.05);
    const soft =
      0.05 * (swell(x / 260, y / 60, 1) - 0.5) + 0.05 * (ripple(x / (50 + 90 * t), y / (4 + 7 * t), 1) - 0.5);
    return mix(c, gold, Math.min(0.92, road)).map((v, i) => (i < 3 ? v * (1 + 2.4 * soft) + 0.3 * soft : v));
  };
}
/** The first paper wave of the player's half. The other waves move, see stage_theatre.mjs. */
function seam(p, {light}, tone) {
  const wave = cutWave(p, SEAM, 24, 5);
  p.paint(wave.shadow, '#0a0833', {alpha: 0.8});
  p.paint(wave.mask, (x, y) => tone(x, y, true));
  p.paint(wave.light, blend(light, '#a8d0ff', 0.7), {alpha: 0.5});
  p.paint(wave.rim, blend(light, '#ffffff', 0.3), {alpha: 0.8});
}
/** The stage in these colours. */
export function mat(colors) {
  const p = new Picture(W, H);
  const tone = water(colors);
  p.each((x, y) => tone(x, y));
  seam(p, colors, tone);
  return coarse(p, 80); // the water hides the steps
}

export const PICTURES = Object.fromEntries(
  COLORS.map(([id, colorsOf]) => [`Bg/3DField${number(id)}/mat.png`, () => mat(colorsOf())]),
);
