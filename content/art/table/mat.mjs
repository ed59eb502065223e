// The table of each stage: an old map of cut paper in the light of lanterns. Cards lie on open sea, where the light is
// warm; coasts with their sights to both sides, and the edges are dark.
import {blend, circle, color, mix, noise2, Picture, rect, ring, star} from '../../lib/draw.mjs';

import {coarse, MAT, number} from './field.mjs';

// lit: the sea below the lamps, sea: beside them, deep: at the edges; land: from the coast up to the heights; beast:
// who swims there, if it's no whale
const CLOTHS = {
  1: {lit: '#8a8a44', sea: '#2a5a50', deep: '#0b2430', land: ['#3f8a58', '#74ac58', '#c0cc70'], roof: '#e07a5a'},
  2: {
    lit: '#945a70',
    sea: '#4a346c',
    deep: '#151033',
    land: ['#6a5494', '#9476b0', '#cca4c4'],
    roof: '#c85a7a',
    beast: 'serpent'
  },
  3: {
    lit: '#b05a30',
    sea: '#5e242a',
    deep: '#1c0b18',
    land: ['#7c3a32', '#b45636', '#e89048'],
    roof: '#ffcf5a',
    snow: '#ffe05a',
    beast: 'serpent'
  },
  4: {lit: '#c88a46', sea: '#56406e', deep: '#181a44', land: ['#8a6e5c', '#c09a64', '#ecd090'], roof: '#c8423a'},
  5: {lit: '#b8957c', sea: '#4c5aa4', deep: '#182260', land: ['#7488c4', '#a2b4dc', '#e4e4ec'], roof: '#e8b04a'},
  6: {lit: '#c47a42', sea: '#5e3450', deep: '#1e1230', land: ['#5c6a58', '#98904e', '#d8b870'], roof: '#d8704a'},
  7: {
    lit: '#8a7450',
    sea: '#245660',
    deep: '#0c1e32',
    land: ['#2f7674', '#54a094', '#bcb078'],
    roof: '#e08a4a',
    beast: 'serpent'
  },
  9: {lit: '#d88e4c', sea: '#4c3c70', deep: '#121a44', land: ['#35787a', '#66aa7c', '#d6c878'], roof: '#d8594f'},
};

const [W, H] = MAT, INSET = 59, CREAM = '#fff2cf', WINDOW = '#ffd98a';
const SHEET = rect(INSET, INSET, W - 2 * INSET, H - 2 * INSET, 32);
const GOLD = {
  from: [0, 0],
  to: [0, H],
  stops: [[0, '#f6dda4'], [0.5, '#c8954e'], [1, '#f0cf8c']]
};
const whole = (data) => ({x: 0, y: 0, width: W, height: H, data});

/** 0 below the lamps over the middle, 1 in the corners. */
const fromLamps = (x, y) => Math.min(1, Math.hypot((x - W / 2) / (W * 0.6), (y - H * 0.5) / (H * 0.74)));
/** Lanterns beside the table light the coasts. */
const onCoasts = (x, y) => Math.max(0, 1 - Math.hypot((Math.min(x, W - x) - 90) / 330, (y - H * 0.42) / 420));

/** The map's heights: below 0 is sea. */
function heights() {
  const noise = noise2(31), data = new Float32Array(W * H);
  for (let y = 0; y < H; y++)
    for (let x = 0; x < W; x++) {
      const aside = Math.abs(x / W - 0.5) * 2;
      data[y * W + x] = noise(x / 250 + 8, y / 250 + 5, 3) * 0.62 + aside ** 3 * 0.72 - (x < W / 2 ? 0.6 : 0.66);
    }
  return data;
}

// ---- what a traveller would look for
const SIGHTS = {
  peak(p, place, {land, snow = CREAM}) {
    p.fill('M-34 20L0 -36L34 20Z', blend(land[1], '#141a3e', 0.3), {place, shadow: 5});
    p.fill('M-34 20L0 -36L-4 -8L4 4L-6 20Z', land[2], {place});
    p.fill('M0 -36L13 -15L5 -18L0 -10L-6 -17L-13 -15Z', snow, {place});
  },
  wood(p, place, {land}) {
    for (const [x, y, s] of [[-20, -4, 0.8], [18, -6, 0.9], [0, 6, 1.1], [-32, 8, 0.8], [30, 10, 0.8]]) {
      const at = {...place, x: place.x + x * place.scale, y: place.y + y * place.scale, scale: place.scale * s};
      p.fill('M0 -24L12 -4H6L15 12H-15L-6 -4H-12Z', blend(land[0], '#0c2030', 0.3), {place: at, shadow: 4});
      p.fill('M0 -24L-12 -4H-6L-15 12H-3Z', land[1], {place: at});
    }
  },
  castle(p, place, {land, roof}) {
    const wall = blend(land[2], CREAM, 0.45);
    p.fill('M-30 22V-8H-20V0H-8V-20H8V0H20V-8H30V22Z', wall, {place, shadow: 6});
    p.fill('M8 22V-20H0V22ZM20 22V-8H30V22Z', blend(wall, '#3a2a58', 0.4), {place});
    p.fill('M-34 -8L-25 -26L-16 -8ZM-12 -20L0 -46L12 -20ZM16 -8L25 -26L34 -8Z', roof, {place, shadow: 3});
    p.fill('M-6 22V10Q0 2 6 10V22ZM-3 -12H3V-4H-3Z', WINDOW, {place, glow: 7, glowColor: '#ff9b3d'});
  },
  lighthouse(p, place, {roof}) {
    const beam = {center: [place.x, place.y - 34 * place.scale], radius: 96 * place.scale};
    p.fill('M0 -34L96 -60V-8ZM0 -34L-96 -60V-8Z', {...beam, stops: [[0, '#ffe6a888'], [1, '#ffe6a800']]}, {place});
    p.fill('M-9 24L-5 -26H5L9 24Z', CREAM, {place, shadow: 6});
    p.fill('M-8 10L-7 -4H7L8 10ZM-8 -38L0 -50L8 -38Z', roof, {place});
    p.fill('M-5 -38H5V-27H-5Z', '#fffbe6', {place, glow: 12, glowColor: '#ffcf6a'});
  },
  ship(p, place, {roof}) {
    p.fill('M-46 24Q-20 32 0 24Q20 32 48 24', CREAM, {place, alpha: 0.2});
    p.fill('M-34 8H36L24 24H-24Z', '#7a4630', {place, shadow: 6});
    p.fill('M-34 8H36L33 12H-31Z', '#e8b46a', {place});
    p.fill('M-3 6V-38Q-22 -20 -28 2Q-14 -4 -3 6Z', CREAM, {place, shadow: 4});
    p.fill('M2 6V-42Q26 -26 30 2Q14 -4 2 6Z', blend(CREAM, '#e8a060', 0.35), {place, shadow: 4});
    p.fill('M0 -42V-54L16 -48Z', roof, {place});
  },
  serpent(p, place, {land, roof}) {
    const skin = blend(land[1], '#ffffff', 0.15);
    p.fill('M-50 2L-42 -12L-36 2ZM-22 -6L-12 -24L-4 -6ZM10 -20L2 -32L18 -32ZM24 -38L20 -52L36 -42Z', roof, {place});
    p.fill('M-58 16Q-56 -4 -43 -4Q-30 -4 -28 16ZM-26 16Q-24 -14 -11 -14Q2 -14 4 16Z', skin, {place, shadow: 5});
    p.fill('M10 16Q4 -42 32 -42Q42 -42 58 -30L54 -24L36 -24Q26 -20 36 16Z', skin, {place, shadow: 5});
    p.fill(circle(36, -33, 3), '#fffbe6', {place, glow: 4});
    p.fill('M-64 18H46V15H-64Z', CREAM, {place, alpha: 0.35});
  },
  whale(p, place, {land, sea}) {
    p.fill(
        'M-34 10C-30 -18 6 -20 20 0C26 6 32 0 30 -14L38 -8L46 -14C46 4 38 14 22 18H-26C-32 18 -34 14 -34 10Z',
        blend(land[0], CREAM, 0.3), {place, shadow: 5});
    p.fill('M-34 10C-20 14 0 14 18 10Q24 10 28 16L22 18H-26C-32 18 -34 14 -34 10Z', CREAM, {place, alpha: 0.5});
    p.fill('M-12 -18Q-22 -34 -30 -26Q-22 -26 -13 -14ZM-10 -18Q-4 -36 6 -28Q-2 -28 -9 -14Z', CREAM, {place, alpha: 0.7});
    p.fill(circle(-22, 2, 2.4), sea, {place});
  },
};

// ---- its layers
/** The opponent's half is a little redder, the player's greener. */
function ground(p, {lit, sea, deep}) {
  p.fill(rect(22, 18, W - 44, H - 44, 62), '#0a0b22', {shadow: 22});
  const [bright, usual, dark, red, green] = [lit, sea, deep, '#b0304a', '#1f9a8a'].map(color);
  p.fill(rect(22, 18, W - 44, H - 44, 62), (x, y) => {
    const d = fromLamps(x, y), glow = Math.max(0, Math.cos(Math.min(1, d / 0.82) * Math.PI) * 0.5 + 0.5);
    const c = mix(mix(usual, dark, Math.min(1, Math.max(0, d - 0.42) / 0.5)), bright, glow);
    const side = Math.max(-1, Math.min(1, (y / H - 0.5) * 3));
    return mix(c, side < 0 ? red : green, Math.abs(side) * 0.1 * (1 - d));
  });
}
/** Water that follows the coast, and the land in sheets of paper. */
function coasts(p, {deep, land}) {
  const height = heights(), open = p.union([p.cover(SHEET)]), [foam, dark, warm] = [CREAM, deep, '#ffb868'].map(color);
  const above = (level) => whole(height.map((v, i) => Math.max(0, Math.min(1, (v - level) * 260)) * open.data[i]));
  p.paint(open, (x, y) => {
    const v = height[y * W + x], line = -v * 22, ink = 1 - Math.abs(line - Math.round(line)) / 0.09;
    return [foam[0], foam[1], foam[2], v < 0 && line < 4.5 ? Math.max(0, ink * (1 + v * 5)) * 0.3 : 0];
  });
  land.forEach((tone, k) => {
    const part = above([0, 0.075, 0.16][k]), soft = p.blur(part, 14), c = color(tone);
    p.paint(whole(soft.data.map((v, i) => v * open.data[i])), '#050814', {alpha: 0.6, down: 5});
    p.paint(part, (x, y) => {
      const lamp = onCoasts(x, y);
      return mix(mix(c, dark, 0.62 - 0.6 * lamp), warm, 0.16 * lamp);
    });
    p.paint(whole(part.data.map((v, i) => Math.max(0, v - (part.data[i - 2 * W] ?? 1)))), CREAM, {alpha: 0.5});
  });
}
/** The sights, and a way from coast to coast. */
function journey(p, cloth) {
  const way = Array.from({length: 64}, (_, i) => {
    const t = i / 63;
    return [210 + t * 960, 240 + Math.sin(t * 5.2 + 0.4) * 90 + t * 330];
  });
  p.fill(way.flatMap(([x, y], i) => (i % 2 ? [] : [circle(x, y, 3.4)])).join(''), '#ffdf9a', {alpha: 0.4});
  for (const [sight, x, y, scale] of [
           ['castle', 128, 300, 1.25], ['wood', 120, 420, 1], ['peak', 96, 520, 1.1], ['peak', 140, 560, 0.8],
           ['lighthouse', 160, 690, 1.1], ['ship', 300, 250, 1.2], [cloth.beast ?? 'whale', 310, 700, 1.2],
           ['lighthouse', 1118, 250, 1.1], ['peak', 1270, 250, 1.3], ['peak', 1316, 300, 1], ['wood', 1230, 390, 1.1],
           ['castle', 1290, 500, 1.3], ['wood', 1250, 640, 1], ['ship', 1080, 640, 1.1]])
    SIGHTS[sight](p, {x, y, scale}, cloth);
}
/** Between the two halves, and quiet, so that cards are the brightest. */
function compass(p) {
  const [cx, cy] = [W / 2, H / 2], point = (r, inner, turn) => star(cx, cy, r, inner, 4, turn);
  p.fill(ring(cx, cy, 214, 210) + ring(cx, cy, 178, 176.5), '#ffdf9a', {alpha: 0.24});
  const marks = Array.from({length: 32}, (_, i) => {
    const a = i * Math.PI / 16, [r, inner] = i % 8 ? [i % 2 ? 4 : 8, 2] : [17, 5];
    return star(cx + Math.cos(a) * 194, cy + Math.sin(a) * 194, r, inner, 4);
  });
  p.fill(marks.join(''), '#ffdf9a', {alpha: 0.3});
  p.fill(point(120, 22, Math.PI / 4), '#ffdf9a', {alpha: 0.08}).fill(point(170, 26, 0), '#ffdf9a', {alpha: 0.14});
}
/** Where it was folded, and gold around it. */
function frame(p) {
  for (const [x, y] of [[W / 4, 0], [W / 2, 0], [W * 3 / 4, 0], [0, H / 2]]) {
    const [dx, dy] = y ? [W - 130, 1.6] : [1.6, H - 130], left = x || 65, top = y || 65;
    p.fill(rect(left, top, dx, dy), CREAM, {alpha: 0.1});
    p.fill(rect(left + (x && 1.6), top + (y && 1.6), x ? 7 : dx, y ? 7 : dy), '#050816', {alpha: 0.14});
  }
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

function mat(cloth) {
  const p = new Picture(W, H);
  for (const layer of [ground, coasts, journey, compass, frame]) layer(p, cloth);
  return coarse(p);
}

export const PICTURES = Object.fromEntries(
    Object.entries(CLOTHS).map(([id, cloth]) => [`Bg/3DField${number(Number(id))}/mat.png`, () => mat(cloth)]));
