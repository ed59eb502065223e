// The stage on which cards act: a sea of cut paper in the light of a low sun. It is calm where the cards are, and the
// paper waves are higher at the sides. The opponent's half mirrors the evening sky, the player's half is clear blue or
// green. theatre.mjs draws what stands around it.
import {blend, color, mix, Picture} from '../../lib/draw.mjs';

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

/** The colour of the water at each pixel, from the horizon to the front. */
function water({sky, sides: [theirs, mine], sea, light}) {
  const [ember, rose, dusk, clear, deep, gold, glow, foam, violet, night] = [
    blend(sky[2], blend(theirs, '#ff8a48', 0.5), 0.55),
    blend(theirs, '#ff7468', 0.42),
    blend(theirs, '#7a3a9c', 0.45),
    blend(mine, sea[2], 0.1),
    blend(mine, sea[3], 0.8),
    blend(light, '#ffb04c', 0.75),
    blend(sky[2], '#ff8a78', 0.5),
    blend(mine, '#dff0ff', 0.6),
    blend(blend(sky[1], theirs, 0.3), '#220f4c', 0.66),
    blend(sea[3], '#0c0e3c', 0.55),
  ].map(color);
  return (x, y, lift = 0) => {
    const t = y / H;
    const aside = Math.min(1, Math.abs(x - C) / SIDE);
    const theirHalf = mix(mix(ember, rose, smooth(t * 4)), dusk, 0.7 * smooth((t - 0.1) * 2.6 + 0.5 * aside));
    const myHalf = mix(clear, deep, smooth((t - 0.5) * 1.7 + 0.9 * aside ** 2));
    let c = mix(theirHalf, myHalf, smooth((y - SEAM) / 26 + 0.5));
    c = mix(c, t < SEAM / H ? violet : night, 0.8 * smooth((aside - 0.3) * 1.45));
    const path = Math.exp(-((aside / (0.36 - 0.12 * t)) ** 2)) * (0.66 - 0.58 * smooth(t * 1.9));
    c = mix(c, mix(gold, glow, smooth(t * 2.2)), path);
    return mix(c, mix(gold, foam, smooth(t * 2)), lift);
  };
}
/** The first paper wave of the player's half. The other waves move, see stage_theatre.mjs. */
function seam(p, {light}, tone) {
  const wave = cutWave(p, SEAM, 25, 144);
  p.paint(wave.shadow, '#0a0833', {alpha: 0.7});
  p.paint(wave.mask, (x, y) => tone(x, Math.max(y, SEAM + 14), 0.3 * Math.max(0, 1 - (y - SEAM) / 90) ** 3));
  p.paint(wave.rim, blend(light, '#ffffff', 0.3), {alpha: 0.85});
}
/** The stage in these colours. */
export function mat(colors) {
  const p = new Picture(W, H);
  const tone = water(colors);
  p.each((x, y) => tone(x, y));
  seam(p, colors, tone);
  return coarse(p);
}

export const PICTURES = Object.fromEntries(
  COLORS.map(([id, colorsOf]) => [`Bg/3DField${number(id)}/mat.png`, () => mat(colorsOf())]),
);
