// The large cards on the tabs of home. They are 440 x 600, with room around them, because figures can reach out of the
// frame.
import {circle, color, Picture, polygon, random, rect, star, xy} from '../../lib/draw.mjs';
import {lay, without} from '../paper.mjs';

export const W = 520;
export const H = 680;
export const EDGE = 40;
const GOLD = '#e8c47a';
const R = 26;
const CARD = [W - 2 * EDGE, H - 2 * EDGE];
const inset = (by) => rect(EDGE + by, EDGE + by, CARD[0] - 2 * by, CARD[1] - 2 * by, R - by * 0.85);

/** Light with a soft edge. */
export const shine = (p, x, y, r, color, alpha = 1) =>
  p.fill(
    circle(x, y, r),
    {
      center: [x, y],
      radius: r,
      stops: [
        [0, color],
        [0.35, `${color}88`],
        [1, `${color}00`],
      ],
    },
    {add: true, alpha},
  );
/** The opaque parts of a layer, without shadows. */
export const solid = ({width, height, data}) => ({
  x: 0,
  y: 0,
  width,
  height,
  data: data.filter((_, i) => i % 4 === 3).map((a) => Math.max(0, a * 5 - 4)),
});
/** Light from a point on everything that was already drawn. */
export const glow = (p, x, y, radius, color, alpha) =>
  p.paint(
    solid(p),
    {
      center: [x, y],
      radius,
      stops: [
        [0, color],
        [1, `${color}00`],
      ],
    },
    {add: true, alpha},
  );
/** Beams from a point, with different widths. */
export function beams(
  p,
  x,
  y,
  {count = 16, near = 0, far = 500, color = '#fff0c0', alpha = 0.35, from = 0, to = Math.PI * 2, seed = 5},
) {
  const next = random(seed);
  const at = (angle, r) => [x + Math.cos(angle) * r, y + Math.sin(angle) * r];
  const path = Array.from({length: count}, (_, i) => {
    const angle = from + ((to - from) * (i + 0.2 + next() * 0.6)) / count;
    const half = ((to - from) / count) * (0.12 + next() * 0.22);
    return polygon([
      at(angle, near),
      at(angle - half, far * (0.6 + next() * 0.4)),
      at(angle + half, far * (0.6 + next() * 0.4)),
    ]);
  }).join('');
  p.fill(
    path,
    {
      center: [x, y],
      radius: far,
      stops: [
        [0, color],
        [1, `${color}00`],
      ],
    },
    {add: true, alpha},
  );
}
/** Paper strips around a point in alternating colours, from there to the edges. */
export function sunburst(p, [x, y], ...pair) {
  const at = (i) => [x + Math.cos(i * 0.2618) * 900, y + Math.sin(i * 0.2618) * 900].join(' ');
  const strips = Array.from({length: 12}, (_, i) => `M${x} ${y}L${at(2 * i)}L${at(2 * i + 1)}Z`).join('');
  [rect(0, 0, W, H), strips].forEach((path, i) =>
    p.fill(path, {center: [x, y], radius: 430, stops: pair[i].map((tone, k) => [[0, 0.22, 0.6, 1][k], tone])}),
  );
}
export function sparks(p, x, y, reach, {count = 26, color = '#fff0c0', seed = 3, size = 7} = {}) {
  const next = random(seed);
  p.fill(
    Array.from({length: count}, () => {
      const angle = next() * 6.283;
      const r = reach * (0.2 + next() * 0.8);
      return star(x + Math.cos(angle) * r, y + Math.sin(angle) * r, 1.5 + next() ** 2 * size, 1.1, 4);
    }).join(''),
    color,
    {glow: 5, glowColor: color},
  );
}
/** Sparks where two blades meet. */
export function clash(p, x, y, size, color = '#ffdf8a') {
  shine(p, x, y, Math.min(size * 2.6, 170), color, 0.7);
  p.fill(star(x, y, size, size * 0.1, 4, -1.2) + star(x, y, size * 0.6, size * 0.1, 6, -0.4), '#fffbe8', {
    glow: size * 0.2,
    glowColor: color,
  });
  sparks(p, x, y, size * 2.6, {count: 34, color: '#fff2c4', seed: 8});
}

/** A sword in a hand, which points to a position. */
export function blade(p, [x, y], [toX, toY], {steel = '#eef2ff', shade = '#7f8fc8', guard = GOLD, wide = 15} = {}) {
  const long = Math.hypot(toX - x, toY - y);
  const place = {x, y, turn: Math.atan2(toX - x, y - toY)};
  const sheet = (w, tip) => `M${-w} -16L${-w} ${46 - tip}L0 ${-tip}L${w} ${46 - tip}L${w} -16Z`;
  p.fill(sheet(wide + 4, long + 6), '#20123c', {place, shadow: 10});
  p.fill(sheet(wide, long), steel, {place});
  p.fill(`M0 -16V${-long}L${wide} ${46 - long}L${wide} -16Z`, shade, {place});
  p.fill(`M-2.5 -30V${86 - long}H2.5V-30Z`, '#20123c', {place, alpha: 0.35});
  p.fill('M-6 -14H6V38H-6Z', '#5a2f3a', {place, shadow: 4});
  p.fill('M-44 -28C-20 -14 20 -14 44 -28L39 -6C17 0 -17 0 -39 -6Z' + circle(0, 46, 11), guard, {place, shadow: 5});
}

/**
 * Applies the light of a scene's lamp to a layer. Near parts take its colour, far ones get dark, and the outline is lit
 * by the lamp on one side and by the moon on the other.
 */
function light(
  {data, width, height},
  {at: [lx, ly], reach, tint = '#ffc27a', dark = '#5a5296', rim = '#cbbcff', warmth = 0.45},
) {
  const [warm, cold, moon] = [tint, dark, rim].map(color);
  const alpha = (x, y) => (x < 0 || y < 0 || x >= width || y >= height ? 0 : data[(y * width + x) * 4 + 3]);
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const a = data[k + 3];
      if (a <= 0.002) continue;
      const dx = lx - x;
      const dy = ly - y;
      const far = Math.hypot(dx, dy) || 1;
      const near = Math.exp(-((far / reach) ** 2));
      const edge = (by) => a - alpha(Math.round(x + (dx / far) * by), Math.round(y + (dy / far) * by));
      const lit = (Math.max(0, edge(3) + edge(6)) / 2) * (0.25 + near);
      const shone = Math.max(0, edge(-2) + edge(-4)) / 2;
      for (let c = 0; c < 3; c++) {
        const tone = data[k + c] * (cold[c] + (1 - cold[c]) * near ** 0.7) * (1 + warm[c] * near * warmth);
        data[k + c] = Math.min(a, tone + warm[c] * lit * 0.9 + moon[c] * shone * 0.55);
      }
    }
}
/** The shadow of a layer on the layers behind it, away from the lamp. lift: the distance between them. */
function cast(p, {data}, {at: [lx, ly]}, lift = 0) {
  const cover = new Float32Array(W * H);
  const dx = Math.round((W / 2 - lx) * 0.04);
  const dy = 8 + lift + Math.round((H / 2 - ly) * 0.02);
  for (let y = Math.max(0, dy); y < H; y++)
    for (let x = Math.max(0, dx); x < W + Math.min(0, dx); x++)
      cover[y * W + x] = data[((y - dy) * W + x - dx) * 4 + 3];
  p.paint(p.blur({x: 0, y: 0, width: W, height: H, data: cover}, 18), '#0a0622', {alpha: lift ? 0.75 : 0.5});
}

const turned = ({at: [x, y], ...lamp}, isTurned) => ({...lamp, at: [isTurned ? W - x : x, y]});
/**
 * back: draws the scene behind all figures; lamp: its light, {at, reach, tint, dark, rim, warmth}; layers: the figures
 * from back to front, as {draw, out, isTurned, isLight, lift}. out: the part of the picture where a figure covers the
 * frame and reaches beyond it; isTurned: the layer is mirrored after it was drawn, but `out` isn't; isLight: the layer
 * shines itself; lift: distance from the layer behind it. The lower end is dark, for texts.
 */
export function menuCard({back, lamp, layers = []}) {
  const p = new Picture(W, H);
  const clip = p.cover(inset(0));
  const inside = new Picture(W, H);
  back(inside);
  const drawn = layers.map(({draw, out, isTurned, isLight, lift}) => {
    // Figures read the lamp's position from their layer.
    const layer = Object.assign(new Picture(W, H), {lamp: lamp && turned(lamp, isTurned)});
    draw(layer);
    if (isTurned) mirror(layer);
    if (lamp && !isLight) light(layer, lamp);
    return {layer, out, isLight, lift};
  });
  for (const {layer, isLight, lift} of drawn) {
    if (lamp && !isLight) cast(inside, layer, lamp, lift);
    lay(inside, layer);
  }
  inside.fill(rect(0, 0, W, H), {
    from: [0, H - 168],
    to: [0, H - 98],
    stops: [
      [0, '#120a2e00'],
      [0.5, '#120a2e90'],
      [1, '#120a2ee8'],
    ],
  });
  p.fill(inset(2), '#0a0b22', {shadow: 10});
  lay(p, inside, clip);
  const place = {holes: true};
  p.fill(
    inset(0) + inset(6),
    {
      from: [0, EDGE],
      to: [W, H],
      stops: [
        [0, '#fff0c0'],
        [0.3, GOLD],
        [0.5, '#b98645'],
        [0.7, GOLD],
        [1, '#fff0c0'],
      ],
    },
    {place},
  );
  p.fill(inset(12) + inset(14), `${GOLD}90`, {place});
  p.fill(
    xy([0, 11, -20, 6, 20, 6])
      .map(([x, r]) => star(W / 2 + x, H - EDGE - 13, r, r * 0.4, 4))
      .join(''),
    '#fff0c0',
  );
  const inner = p.cover(inset(15));
  for (const {layer, out} of drawn) if (out) lay(p, layer, without(p.cover(out), inner));
  return p;
}
function mirror({width, height, data}) {
  for (let y = 0; y < height; y++)
    for (let left = y * width * 4, right = left + (width - 1) * 4; left < right; left += 4, right -= 4)
      for (let c = 0; c < 4; c++) [data[left + c], data[right + c]] = [data[right + c], data[left + c]];
}
