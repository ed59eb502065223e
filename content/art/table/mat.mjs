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
  const [ember, rose, dusk, clear, deep, gold, night] = [
    blend(sky[2], blend(theirs, '#ff8a48', 0.5), 0.55),
    blend(theirs, sky[1], 0.42),
    blend(sky[1], sea[2], 0.45),
    blend(mine, '#ffffff', 0.06),
    blend(mine, sea[3], 0.6),
    blend(light, '#ffbe5c', 0.7),
    blend(sea[3], '#0c0e3c', 0.55),
  ].map(color);
  return (x, y, lift = 0) => {
    const t = y / H;
    const aside = Math.abs(x - C) / C;
    const theirHalf = mix(mix(ember, rose, smooth(t * 5)), dusk, smooth((t - 0.14) * 3.4 + 0.5 * aside));
    const myHalf = mix(clear, deep, smooth((t - 0.5) * 1.3 + 0.9 * aside ** 2));
    let c = mix(theirHalf, myHalf, smooth((y - SEAM) / 26 + 0.5));
    c = mix(c, night, 0.8 * smooth((aside - 0.3) * 1.45));
    const path = Math.exp(-((aside / (0.15 + 0.12 * t)) ** 2)) * (0.72 - 0.5 * smooth(t * 1.5));
    const lamps = 0.34 * smooth((t - 0.74) / 0.2) * Math.exp(-((aside / 0.62) ** 4));
    return mix(c, gold, Math.min(0.9, path + lamps + lift));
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
    const mask = p.cover(crest(y, 13 + 6 * k, 104 + 20 * k, (k % 2) * 0.5 + 0.2), undefined, 26);
    const shadow = p.blur(mask, 16);
    const fade = (py) => Math.max(0, Math.min(1, (y + 120 - py) / 110));
    const strength = (px) => 0.25 + 0.75 * smooth((Math.abs(px - C) / C - 0.12) * 1.6);
    p.paint(shadow, (px, py) => [0.04, 0.03, 0.2, (isSeam ? 0.5 : 0.42) * fade(py) * strength(px)], {down: -7});
    p.paint(mask, (px, py) => [...tone(px, py, 0.2 * fade(py) ** 2 * strength(px)).slice(0, 3), fade(py)]);
    const {data, width} = mask;
    const edge = {...mask, data: data.map((v, i) => Math.max(0, v - (data[i - 2 * width] ?? 0)))};
    p.paint(edge, (px, py) => [...rim.slice(0, 3), fade(py) * (isSeam ? 0.8 : 0.16 + 0.4 * strength(px))]);
  });
}
/** The sun's reflection: flakes of gold paper. */
function glitter(p, {light}) {
  const next = random(41);
  const gold = blend(light, '#ffd884', 0.6);
  for (let y = 22; y < H - 60; y += 6 + (9 * y) / H) {
    const near = y / H;
    for (let i = 0; i < 3; i++) {
      const x = C + (next() + next() - 1) * (150 + 130 * near);
      const long = (14 + 54 * next() ** 2) * (0.8 + 0.7 * near);
      const thick = 2 + 3.4 * near;
      p.fill(`M${x - long} ${y}Q${x} ${y - thick} ${x + long} ${y}Q${x} ${y + thick} ${x - long} ${y}Z`, gold, {
        alpha: 0.25 + 0.45 * next(),
      });
    }
  }
}
/** The islet of the thing that players can touch. */
function islet(p, {land, light}) {
  const [x, y] = [(half - 488) * K, row(-362)];
  const bank = (wide, high) => `M${x - wide} ${y}C${x - wide} ${y - high} ${x - wide * 0.3} ${y - high * 1.3} ${x} ${y - high}C${x + wide * 0.4} ${y - high * 1.4} ${x + wide} ${y - high * 0.8} ${x + wide} ${y}C${x + wide} ${y + high} ${x - wide} ${y + high * 1.1} ${x - wide} ${y}Z`;
  p.fill(bank(84, 25), blend(light, '#ffe0b0', 0.5), {alpha: 0.55, shadow: 10});
  p.fill(bank(78, 21), blend('#c88a5c', land[1], 0.25), {shadow: 5});
}
function mat(colors) {
  const p = new Picture(W, H);
  waves(p, colors);
  glitter(p, colors);
  islet(p, colors);
  return coarse(p);
}

export const PICTURES = Object.fromEntries(
  COLORS.map(([id, colorsOf]) => [`Bg/3DField${number(id)}/mat.png`, () => mat(colorsOf())]),
);
