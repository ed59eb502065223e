// Sculpted metal for the frames of cards: each form has rounded or cut edges and is lit from above left.
import {color, mix, noise2} from '../lib/draw.mjs';

/** How far each pixel of a mask is from the mask's edge, up to `reach`. */
function depth({width, height, data}, reach) {
  const up = new Float32Array(data.length); // to the next empty pixel in the same column
  for (let x = 0; x < width; x++) {
    for (let y = 0, d = 0; y < height; y++) {
      const i = y * width + x;
      d = data[i] < 0.99 ? data[i] : Math.min(reach, d + 1);
      up[i] = d;
    }
    for (let y = height - 1, d = 0; y >= 0; y--) {
      const i = y * width + x;
      d = data[i] < 0.99 ? data[i] : Math.min(reach, d + 1);
      if (d < up[i]) up[i] = d;
    }
  }
  const out = new Float32Array(data.length);
  const far = Math.ceil(reach);
  for (let y = 0, i = 0; y < height; y++)
    for (let x = 0; x < width; x++, i++) {
      let best = up[i] * up[i];
      for (let dx = 1; dx <= far && dx * dx < best; dx++) {
        const left = x < dx ? 0 : up[i - dx];
        const right = x + dx >= width ? 0 : up[i + dx];
        const near = Math.min(left, right);
        best = Math.min(best, near < 1 ? (dx + near) ** 2 : dx * dx + near * near);
      }
      out[i] = Math.sqrt(best);
    }
  return out;
}

const LIGHT = [-0.5, -0.66, 0.56];
const tones = new Map();
/** 256 tones from the side in the shade to the side in the light. */
function ramp(stops) {
  const key = stops.join();
  if (!tones.has(key)) {
    const colors = stops.map(color);
    tones.set(
      key,
      Array.from({length: 256}, (_, i) => {
        const at = (i / 255) * (colors.length - 1);
        const k = Math.min(colors.length - 2, Math.floor(at));
        return mix(colors[k], colors[k + 1], at - k);
      }),
    );
  }
  return tones.get(key);
}

// From the shade to the light. gloss: how strongly the metal mirrors the sky, as slanted stripes; dents: by a hammer.
export const METALS = {
  bronze: {tones: ['#3a1612', '#75341f', '#a95a36', '#cd8354', '#f4bf94', '#fff4e4'], gloss: 0.2, dents: 0.05},
  silver: {tones: ['#1c2a48', '#4d648c', '#8ba3c2', '#c3d3e4', '#eef5fc', '#ffffff'], gloss: 0.2, dents: 0},
  gold: {tones: ['#6e3206', '#b36a10', '#e69c1e', '#ffc83a', '#ffe98e', '#fffbe0'], gloss: 0.15, dents: 0},
};
const noise = noise2(77);

/**
 * Paints a form of metal. round: width of its edges; isCut: they are flat as on a cut stone, otherwise round; unit: size of the metal's structure, in pixels.
 */
export function forge(p, path, metal, {place, round = 8, isCut = false, shadow = 6, unit = 1} = {}) {
  const mask = p.cover(path, place, 2 * shadow + 2);
  if (shadow) p.paint(p.blur(mask, shadow), '#0a0414', {alpha: 0.62, down: Math.round(shadow / 2.5)});
  const {width} = mask;
  let heights = depth(mask, round + 1);
  for (let i = 0; i < heights.length; i++) {
    const t = Math.min(1, heights[i] / round);
    if (t) heights[i] = round * (isCut ? t : 0.8 * Math.sqrt(t * (2 - t)));
  }
  heights = p.blur({...mask, data: heights}, isCut ? 4 : 2).data;
  const {gloss, dents} = metal;
  const lut = ramp(metal.tones);
  const dent = (x, y) => noise(x / (9 * unit), y / (9 * unit), 1) * 7 * unit * dents;
  return p.paint(mask, (x, y) => {
    const i = (y - mask.y) * width + x - mask.x;
    let dx = ((heights[i + 1] ?? 0) - (heights[i - 1] ?? 0)) / 2;
    let dy = ((heights[i + width] ?? 0) - (heights[i - width] ?? 0)) / 2;
    if (dents) {
      const here = dent(x, y);
      dx += dent(x + 1, y) - here;
      dy += dent(x, y + 1) - here;
    }
    const light = (-dx * LIGHT[0] - dy * LIGHT[1] + LIGHT[2]) / Math.sqrt(1 + dx * dx + dy * dy);
    const stripe =
      Math.sin((x * 0.8 + y * 0.62) / (34 * unit)) + Math.sin((x * 0.8 + y * 0.62) / (13 * unit) + 1) * 0.4;
    const t = 0.04 + 0.94 * Math.max(0, light) + gloss * stripe * 0.8;
    return lut[Math.max(0, Math.min(255, Math.round(t * 255)))];
  });
}

const PEARL = [
  '#7a3cf0',
  '#b07cff',
  '#d9b8ff',
  '#a0f2ff',
  '#46b4ff',
  '#7448f0',
  '#c85cf4',
  '#ff9ad6',
  '#ffe6b8',
  '#b48cff',
];
/** Mother-of-pearl: violet that changes to sea blue, rose and pale gold. */
export function pearl(unit = 1) {
  const lut = ramp([...PEARL, PEARL[0]]);
  return (x, y) => {
    const t = (x * 0.55 + y) / (300 * unit) + noise(x / (46 * unit), y / (46 * unit), 2) * 1.1;
    const [r, g, b] = lut[Math.floor((t % 1) * 255.9)];
    const shine = 0.35 * (0.5 + 0.5 * Math.sin((x * 0.8 + y * 0.62) / (14 * unit))) ** 5;
    return [r + (1 - r) * shine, g + (1 - g) * shine, b + (1 - b) * shine, 1];
  };
}
