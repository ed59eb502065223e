// The table of each stage: a box of cut paper with light at its bottom. Cards lie where it shines, sheet upon sheet
// around it is darker, and the coasts with their sights are the outermost.
import {blend, circle, color, mix, noise2, Picture, random, rect, star} from '../../lib/draw.mjs';

import {coarse, MAT, number} from './field.mjs';

// Water from the light to the edges; land: from the coast up to the heights
const CLOTHS = {
  1: {water: ['#d8ac50', '#748440', '#245a4c', '#0a2230'], land: ['#2f6a4a', '#4c8450', '#86985a'], roof: '#e07a5a'},
  2: {water: ['#e0907c', '#a04c7c', '#43306e', '#120f34'], land: ['#4e4078', '#6c5690', '#9a7aa4'], roof: '#c85a7a'},
  3: {
    water: ['#f4a444', '#c0482c', '#5e1f30', '#1a0b1a'],
    land: ['#5c2a30', '#8a4430', '#b87040'],
    roof: '#ffcf5a',
    snow: '#ffe05a'
  },
  4: {water: ['#ecb65a', '#b45c4a', '#4c386e', '#161844'], land: ['#5e4c5c', '#8a6c58', '#b89a6c'], roof: '#c8423a'},
  5: {water: ['#e8b878', '#a86c94', '#3c4894', '#121a50'], land: ['#5062a0', '#7488b8', '#a8b0c8'], roof: '#e8b04a'},
  6: {water: ['#e8a050', '#a84e44', '#50304e', '#1a1030'], land: ['#4a4c50', '#706a48', '#a08454'], roof: '#d8704a'},
  7: {water: ['#d8a858', '#4f9088', '#1f5070', '#0a1a38'], land: ['#245a62', '#3c7878', '#7c8c68'], roof: '#e08a4a'},
  9: {water: ['#eca850', '#b45450', '#43306e', '#0e153c'], land: ['#2b5468', '#42766c', '#8a8e64'], roof: '#d8594f'},
};

const [W, H] = MAT, INSET = 59, CREAM = '#fff2cf', WINDOW = '#ffd98a';
const SHEET = rect(INSET, INSET, W - 2 * INSET, H - 2 * INSET, 32);
const GOLD = {
  from: [0, 0],
  to: [0, H],
  stops: [[0, '#f6dda4'], [0.5, '#c8954e'], [1, '#f0cf8c']]
};
const FRONT = 427;  // between the two rows
const whole = (data) => ({x: 0, y: 0, width: W, height: H, data});

/** 0 in the middle of the light, 1 at the middle of each edge. */
const fromLight = (x, y) =>
    (Math.abs((x - W / 2) / (W * 0.5)) ** 2.4 + Math.abs((y - FRONT) / (H * 0.53)) ** 2.4) ** (1 / 2.4);

// ---- what a traveller would look for
const SIGHTS = {
  peak(p, place, {land, snow = CREAM}) {
    p.fill('M-34 20L0 -36L34 20Z', blend(land[1], '#141a3e', 0.3), {place, shadow: 5});
    p.fill('M-34 20L0 -36L-4 -8L4 4L-6 20Z', land[2], {place});
    p.fill('M0 -36L13 -15L5 -18L0 -10L-6 -17L-13 -15Z', blend(snow, land[2], 0.3), {place});
  },
  wood(p, place, {land}) {
    for (const [x, y, s] of [[-20, -4, 0.8], [18, -6, 0.9], [0, 6, 1.1], [-32, 8, 0.8], [30, 10, 0.8]]) {
      const at = {...place, x: place.x + x * place.scale, y: place.y + y * place.scale, scale: place.scale * s};
      p.fill('M0 -24L12 -4H6L15 12H-15L-6 -4H-12Z', blend(land[0], '#0c2030', 0.3), {place: at, shadow: 4});
      p.fill('M0 -24L-12 -4H-6L-15 12H-3Z', land[1], {place: at});
    }
  },
  castle(p, place, {land, roof}) {
    const wall = blend(land[2], CREAM, 0.2), top = blend(roof, land[0], 0.3);
    p.fill('M-30 22V-8H-20V0H-8V-20H8V0H20V-8H30V22Z', wall, {place, shadow: 6});
    p.fill('M8 22V-20H0V22ZM20 22V-8H30V22Z', blend(wall, '#3a2a58', 0.4), {place});
    p.fill('M-34 -8L-25 -26L-16 -8ZM-12 -20L0 -46L12 -20ZM16 -8L25 -26L34 -8Z', top, {place, shadow: 3});
    p.fill('M-6 22V10Q0 2 6 10V22ZM-3 -12H3V-4H-3Z', WINDOW, {place, glow: 7, glowColor: '#ff9b3d'});
  },
  lighthouse(p, place, {roof}) {
    const beam = {center: [place.x, place.y - 34 * place.scale], radius: 96 * place.scale};
    p.fill('M0 -34L96 -60V-8ZM0 -34L-96 -60V-8Z', {...beam, stops: [[0, '#ffe6a866'], [1, '#ffe6a800']]}, {place});
    p.fill('M-9 24L-5 -26H5L9 24Z', '#d8c8b4', {place, shadow: 6});
    p.fill('M-8 10L-7 -4H7L8 10ZM-8 -38L0 -50L8 -38Z', roof, {place});
    p.fill('M-5 -38H5V-27H-5Z', '#fffbe6', {place, glow: 12, glowColor: '#ffcf6a'});
  },
};

// ---- its layers
const LEVELS = [0.72, 0.83, 0.94, 1.05, 1.16];  // how far from the light each sheet begins
/** Each sheet lies above the one within it, and its shade falls there. */
function water(p, {water}) {
  const noise = noise2(31), [bright, warm, usual, dark] = water.map(color);
  const tone = (d) =>
      (d < 0.7      ? mix(bright, warm, (d / 0.7) ** 2) :
           d < 0.86 ? mix(warm, usual, (d - 0.7) / 0.16) :
                      mix(usual, dark, Math.min(1, (d - 0.86) / 0.2)));
  p.fill(rect(22, 18, W - 44, H - 44, 62), '#0a0b22', {shadow: 22});
  const open = p.cover(rect(22, 18, W - 44, H - 44, 62)), all = p.union([open]).data, height = new Float32Array(W * H);
  for (let y = 0; y < H; y++)
    for (let x = 0; x < W; x++) height[y * W + x] = fromLight(x, y) + (noise(x / 190, y / 150, 3) - 0.5) * 0.34;
  p.paint(open, (x, y) => tone(fromLight(x, y) * 0.94));
  for (const level of LEVELS) {
    const sheet = whole(height.map((v, i) => Math.max(0, Math.min(1, (v - level) * 130)) * all[i]));
    const shade = p.blur(sheet, 26);
    p.paint(whole(shade.data.map((v, i) => v * all[i])), '#08081e', {alpha: 0.5, down: 9});
    p.paint(sheet, (x, y) => tone(level * 0.75 + fromLight(x, y) * 0.25 + 0.02));
    p.paint(
        whole(sheet.data.map((v, i) => Math.max(0, v - (sheet.data[i + 3 * W] ?? 1)))), water[0],
        {alpha: 0.4 * (1.2 - level)});
  }
  return height;
}
/** Lanterns glitter on the water, and further out the moon. */
function shimmer(p) {
  const next = random(7);
  for (let i = 0; i < 700; i++) {
    const x = 70 + next() * (W - 140), y = 70 + next() * (H - 150), d = fromLight(x, y), isWarm = d < 0.78;
    const long = 7 + next() ** 2 * 34, high = 1.2 + next() * 1.8, strength = 0.3 + next() * 0.7;
    p.fill(
        `M${x - long} ${y}Q${x} ${y - high} ${x + long} ${y}Q${x} ${y + high} ${x - long} ${y}Z`,
        isWarm ? '#fff0c0' : '#b8c8ff', {alpha: strength * (isWarm ? 0.5 : 0.22)});
  }
}
/** The land in sheets of paper, darker than all that is played with. */
function coasts(p, {water, land}) {
  const noise = noise2(12), dark = color(water[3]), open = p.union([p.cover(SHEET)]).data;
  const height = new Float32Array(W * H).map((_, i) => {
    const x = i % W, y = Math.floor(i / W), aside = Math.abs(x / W - 0.5) * 2;
    return aside ** 3 * 0.72 + noise(x / 210 + 8, y / 210 + 5, 3) * 0.5 - 0.69;
  });
  land.forEach((tone, k) => {
    const part = whole(height.map((v, i) => Math.max(0, Math.min(1, (v - [0, 0.075, 0.16][k]) * 260)) * open[i]));
    const soft = p.blur(part, 16), c = color(tone);
    p.paint(whole(soft.data.map((v, i) => v * open[i])), '#050814', {alpha: 0.6, down: 5});
    p.paint(part, (x, y) => mix(c, dark, 0.3 + 0.45 * Math.min(1, Math.abs(y / H - 0.45) * 2)));
    p.paint(whole(part.data.map((v, i) => Math.max(0, v - (part.data[i - 2 * W] ?? 1)))), CREAM, {alpha: 0.3});
  });
}
function sights(p, cloth) {
  for (const [sight, x, y, scale] of [
           ['castle', 112, 300, 1.1], ['wood', 108, 420, 0.9], ['peak', 92, 530, 1], ['peak', 130, 566, 0.75],
           ['lighthouse', 122, 700, 1], ['peak', 1296, 250, 1.2], ['peak', 1334, 296, 0.9], ['wood', 1304, 400, 0.9],
           ['castle', 1306, 520, 1.15], ['wood', 1306, 660, 0.9]])
    SIGHTS[sight](p, {x, y, scale}, cloth);
}
/** A thread of gold between the two rows. */
function front(p) {
  const line = (half, high) =>
      `M${W / 2 - half} ${FRONT}L${W / 2} ${FRONT - high}L${W / 2 + half} ${FRONT}L${W / 2} ${FRONT + high}Z`;
  p.fill(line(560, 2.4), '#fff0c0', {glow: 9, glowColor: '#ff9b3d', alpha: 0.9});
  for (const x of [-560, 560]) p.fill(star(W / 2 + x, FRONT, 17, 5, 4), '#ffe3a0', {glow: 10, glowColor: '#ff9b3d'});
}
function frame(p) {
  const loop = (m, width, r) => {
    const i = m + width, k = Math.max(2, r - width);
    return rect(m, m, W - 2 * m, H - 2 * m, r) + `M${i + k} ${i}Q${i} ${i} ${i} ${i + k}V${H - i - k}` +
        `Q${i} ${H - i} ${i + k} ${H - i}H${W - i - k}Q${W - i} ${H - i} ${W - i} ${H - i - k}V${i + k}` +
        `Q${W - i} ${i} ${W - i - k} ${i}Z`;
  };
  p.fill(loop(40, 6, 46), GOLD, {shadow: 8}).fill(loop(56, 2, 34), GOLD, {alpha: 0.6});
  for (const x of [86, W - 86])
    for (const y of [84, H - 88]) p.fill(star(x, y, 27, 8, 4), '#ffe3a0', {glow: 14, glowColor: '#ff9b3d'});
}

export function mat(cloth) {
  const p = new Picture(W, H);
  for (const layer of [water, shimmer, coasts, sights, front, frame]) layer(p, cloth);
  return coarse(p);
}

export const PICTURES = Object.fromEntries(
    Object.entries(CLOTHS).map(([id, cloth]) => [`Bg/3DField${number(Number(id))}/mat.png`, () => mat(cloth)]));
