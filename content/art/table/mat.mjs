// The stage on which cards act: a sea of cut paper in the light of a low sun. It is calm where the cards are, and the
// paper waves are higher at the sides. The opponent's half mirrors the evening sky, the player's half is clear blue or
// green. theatre.mjs draws what stands around it.
import {blend, color, mix, noise2, Picture, random} from '../../lib/draw.mjs';

import {coarse, number, STAGE} from './field.mjs';
import {COLORS} from './stage_colors.mjs';

const {half, far, near} = STAGE;
const K = 0.85; // pixels for each unit of the table
const W = Math.round(2 * half * K);
const H = Math.round((far - near) * K);
export const SHEET = [W, H]; // its size in pixels
const C = W / 2;
const row = (y) => (far - y) * K;
const SEAM = row(22); // between both sides
const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));

/** The colour of the water at each pixel, from the horizon to the front. */
function water({sky, sides: [theirs, mine], sea, light}) {
  const [ember, rose, dusk, clear, deep, gold, glow, foam, violet, night] = [
    blend(sky[2], blend(theirs, '#ff8a48', 0.5), 0.55),
    blend(theirs, '#ff7a6a', 0.3),
    blend(blend(sky[1], theirs, 0.4), sea[2], 0.3),
    blend(mine, sea[2], 0.1),
    blend(mine, sea[3], 0.74),
    blend(light, '#ffb04c', 0.75),
    blend(sky[2], '#ff8a78', 0.5),
    blend(mine, '#dff0ff', 0.6),
    blend(blend(sky[1], theirs, 0.3), '#220f4c', 0.66),
    blend(sea[3], '#0c0e3c', 0.55),
  ].map(color);
  return (x, y, lift = 0) => {
    const t = y / H;
    const aside = Math.abs(x - C) / C;
    const theirHalf = mix(mix(ember, rose, smooth(t * 4)), dusk, 0.7 * smooth((t - 0.1) * 2.6 + 0.5 * aside));
    const myHalf = mix(clear, deep, smooth((t - 0.5) * 1.3 + 0.9 * aside ** 2));
    let c = mix(theirHalf, myHalf, smooth((y - SEAM) / 26 + 0.5));
    c = mix(c, t < SEAM / H ? violet : night, 0.8 * smooth((aside - 0.3) * 1.45));
    const path = Math.exp(-((aside / (0.36 - 0.12 * t)) ** 2)) * (0.66 - 0.58 * smooth(t * 1.9));
    c = mix(c, mix(gold, glow, smooth(t * 2.2)), path);
    return mix(c, mix(gold, foam, smooth(t * 2)), lift);
  };
}
/** A row of paper waves, from one side to the other. They are flat in the middle. */
function crest(y, high, long, shift) {
  let x = -long * shift;
  let path = `M${x} ${y + 140}V${y}`;
  while (x < W) {
    const aside = Math.min(1, Math.abs(x + long / 2 - C) / C);
    const deep = high * (0.3 + 0.9 * aside ** 1.5);
    path += `C${x + long * 0.22} ${y + deep} ${x + long * 0.72} ${y + deep} ${x + long} ${y}`;
    x += long;
  }
  return `${path}V${y + 140}Z`;
}
function waves(p, colors) {
  const tone = water(colors);
  p.each((x, y) => [...tone(x, y).slice(0, 3), 1]);
  const rim = color(blend(colors.light, '#ffffff', 0.3));
  const rows = [250, 140, 22, -130, -275, -410];
  rows.forEach((at, k) => {
    const y = row(at);
    const isSeam = at === 22;
    const mask = p.cover(crest(y, 13 + 6 * k, 104 + 20 * k, (k % 2) * 0.5 + 0.2), undefined, 40);
    const shadow = p.blur(mask, 20);
    const fade = (py) => Math.max(0, Math.min(1, (y + 120 - py) / 110));
    const strength = (px) => 0.25 + 0.75 * smooth((Math.abs(px - C) / C - 0.12) * 1.6);
    p.paint(shadow, (px, py) => [0.04, 0.03, 0.2, (isSeam ? 0.7 : 0.6) * fade(py) * strength(px)], {down: -7});
    p.paint(mask, (px, py) => [...tone(px, py, 0.34 * fade(py) ** 3 * strength(px)).slice(0, 3), fade(py)]);
    const {data, width} = mask;
    const edge = {...mask, data: data.map((v, i) => Math.max(0, v - (data[i - 3 * width] ?? 0)))};
    p.paint(edge, (px, py) => [...rim.slice(0, 3), fade(py) * (isSeam ? 0.8 : 0.16 + 0.4 * strength(px))]);
  });
}
/** The sun's reflection: flakes of gold paper. */
function glitter(p, {light}) {
  const next = random(41);
  const gold = blend(light, '#ffc462', 0.75);
  for (let y = 22; y < H - 60; y += 6 + (9 * y) / H) {
    const near = y / H;
    for (let i = 0; i < 3; i++) {
      const x = C + (next() + next() - 1) * (150 + 130 * near);
      const long = (14 + 54 * next() ** 2) * (0.8 + 0.7 * near);
      const thick = 2 + 3.4 * near;
      p.fill(`M${x - long} ${y}Q${x} ${y - thick} ${x + long} ${y}Q${x} ${y + thick} ${x - long} ${y}Z`, gold, {
        alpha: 0.4 + 0.45 * next(),
      });
    }
  }
}
function mat(colors) {
  const p = new Picture(W, H);
  waves(p, colors);
  glitter(p, colors);
  return coarse(p);
}

export const PICTURES = Object.fromEntries(
  COLORS.map(([id, colorsOf]) => [`Bg/3DField${number(id)}/mat.png`, () => mat(colorsOf())]),
);
