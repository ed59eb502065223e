// The table of each stage: a paper sea at dusk, wave behind wave, with a low moon and its path. It is calm and deep, so
// that cards are what shines; the rows lie in the light of a lantern, and the coasts with their sights are outermost.
import {blend, circle, color, hex, mix, noise2, Picture, random, rect, star} from '../../lib/draw.mjs';

import {coarse, MAT, number} from './field.mjs';

// Sea: from the horizon to the front; land: from the coast up to the heights
const CLOTHS = {
  1: {sea: ['#3e6460', '#24505a', '#143648', '#0a1e32'], land: ['#2f6a4a', '#4c8450', '#86985a'], roof: '#e07a5a'},
  2: {sea: ['#74487c', '#4a3874', '#2a2c62', '#131a42'], land: ['#4e4078', '#6c5690', '#9a7aa4'], roof: '#c85a7a'},
  3: {
    sea: ['#7c3444', '#54283e', '#341e38', '#190f26'],
    land: ['#5c2a30', '#8a4430', '#b87040'],
    roof: '#ffcf5a',
    snow: '#ffe05a'
  },
  4: {sea: ['#6c4a6c', '#443c70', '#273262', '#131c44'], land: ['#5e4c5c', '#8a6c58', '#b89a6c'], roof: '#c8423a'},
  5: {sea: ['#7c669a', '#4c5898', '#2a4480', '#15285c'], land: ['#5062a0', '#7488b8', '#a8b0c8'], roof: '#e8b04a'},
  6: {sea: ['#6c4258', '#483252', '#2b2848', '#151632'], land: ['#4a4c50', '#706a48', '#a08454'], roof: '#d8704a'},
  7: {sea: ['#346a78', '#215070', '#14385a', '#0a203c'], land: ['#245a62', '#3c7878', '#7c8c68'], roof: '#e08a4a'},
  9: {sea: ['#743e70', '#463272', '#242e64', '#0e1b46'], land: ['#2b5468', '#42766c', '#8a8e64'], roof: '#d8594f'},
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
const HORIZON = 168, BOARD = rect(22, 18, W - 44, H - 44, 62), MOON = {
  x: 432,
  y: 128,
  r: 50
};
const tones = (colors, t) => {
  const at = Math.max(0, Math.min(0.999, t)) * (colors.length - 1), k = Math.floor(at);
  return mix(colors[k], colors[k + 1], at - k);
};
/** From 0 to 1: the lantern's light is a pool where the rows meet. */
const lampAt = (x, y) => Math.exp(-((((x - W / 2) / 560) ** 2 + ((y - FRONT - 20) / 245) ** 2) ** 1.9));

function sky(p, {sea}) {
  const [rose, , , night] = sea.map(color);
  p.fill(BOARD, '#0a0b22', {shadow: 22});
  p.fill(BOARD, {from: [0, 30], to: [0, HORIZON], stops: [[0, hex(night)], [1, blend(sea[0], sea[2], 0.3)]]});
  const next = random(5);
  for (let i = 0; i < 46; i++) {
    const x = 90 + next() * (W - 180), y = 68 + next() * 74;
    p.fill(circle(x, y, 0.8 + next() * 1.3), CREAM, {alpha: 0.3 + next() * 0.5});
  }
  const {x, y, r} = MOON;
  p.fill(circle(x, y, r), '#ffe6b8', {glow: 40, glowColor: blend(hex(rose), '#ffc890', 0.5)});
  for (const [dx, dy, size] of [[-16, -12, 9], [14, -20, 6], [8, 4, 11]])
    p.fill(circle(x + dx, y + dy, size), '#e8c494', {alpha: 0.5});
}
/** Each sheet of waves lies before the one behind it, and throws its shade there. */
function waves(p, {sea}) {
  const colors = sea.map(color), gold = color('#e89c48'), night = color(sea[3]), open = p.union([p.cover(BOARD)]).data,
        next = random(23);
  const sheets = 11;
  for (let k = 0; k < sheets; k++) {
    const far = k / (sheets - 1), y = HORIZON + (H - 60 - HORIZON) * far ** 1.12, long = 92 + 88 * far,
          high = 9 + 17 * far;
    let x = -long * (k % 2 ? 0.5 : 0.95), path = `M${x} ${H}V${y}`;
    while (x < W) {
      const step = long * (0.8 + next() * 0.4), crest = y + (next() - 0.5) * high * 0.5;
      path += `C${x + step * 0.3} ${y + high * 1.25} ${x + step * 0.74} ${y + high * 1.2} ${x + step} ${crest}`;
      x += step;
    }
    const sheet = p.union([p.cover(`${path}V${H}Z`)]), cut = (mask) => whole(mask.data.map((v, i) => v * open[i]));
    p.paint(cut(p.blur(sheet, 22)), '#06071c', {alpha: 0.5});
    const own = tones(colors, far * 0.94 + 0.05), deep = tones(colors, far * 0.94 + 0.25);
    p.paint(cut(sheet), (px, py) => {
      const low = Math.min(1, Math.max(0, (py - y) / 120));
      const lit = lampAt(px, py);
      return mix(mix(mix(own, deep, low), night, 0.62 * (1 - lit)), gold, (0.7 - 0.14 * low) * lit);
    });
    const edge = whole(sheet.data.map((v, i) => Math.max(0, v - (sheet.data[i - 2 * W] ?? 1)) * open[i]));
    p.paint(
        edge, (px, py) => mix(tones(colors, far * 0.7), color('#ffe6c8'), 0.2 + 0.55 * lampAt(px, py)), {alpha: 0.55});
  }
}
/** The moon's path, wider the nearer it comes. */
function path(p) {
  const next = random(7);
  for (let i = 0; i < 260; i++) {
    const far = next() ** 1.25, y = HORIZON + 8 + far * (H - 90 - HORIZON), wide = 22 + 92 * far;
    const aside = (next() + next() - 1), x = MOON.x + aside * wide, long = (9 + 30 * next()) * (0.6 + far * 0.8);
    const high = 2.2 + 2.4 * far;
    p.fill(
        `M${x - long} ${y}Q${x} ${y - high} ${x + long} ${y}Q${x} ${y + high} ${x - long} ${y}Z`, '#ffe8c0',
        {alpha: (1 - Math.abs(aside)) * (1 - 0.3 * far)});
  }
}
/** The land in sheets of paper, darker than all that is played with. */
function coasts(p, {sea, land}) {
  const noise = noise2(12), dark = color(sea[3]), open = p.union([p.cover(SHEET)]).data;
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
           ['castle', 128, 330, 1.6], ['wood', 116, 452, 1.25], ['peak', 112, 560, 1.4], ['peak', 158, 590, 0.9],
           ['lighthouse', 132, 716, 1.5], ['peak', 1282, 250, 1.6], ['peak', 1322, 296, 1.1], ['wood', 1304, 410, 1.3],
           ['castle', 1292, 548, 1.65], ['wood', 1298, 690, 1.3]])
    SIGHTS[sight](p, {x, y, scale}, cloth);
}
/** A thread of gold between the two rows. */
function front(p) {
  const line = (half, high) =>
      `M${W / 2 - half} ${FRONT}L${W / 2} ${FRONT - high}L${W / 2 + half} ${FRONT}L${W / 2} ${FRONT + high}Z`;
  p.fill(line(520, 2), '#ffe3a0', {glow: 6, glowColor: '#c8743d', alpha: 0.8});
  for (const x of [-520, 520]) p.fill(star(W / 2 + x, FRONT, 17, 5, 4), '#ffe3a0', {glow: 10, glowColor: '#ff9b3d'});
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
  for (const layer of [sky, waves, path, coasts, sights, front, frame]) layer(p, cloth);
  return coarse(p);
}

export const PICTURES = Object.fromEntries(
    Object.entries(CLOTHS).map(([id, cloth]) => [`Bg/3DField${number(Number(id))}/mat.png`, () => mat(cloth)]));
