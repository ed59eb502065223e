// Metal in relief: raised shapes catch the light from above on the left, and have a crisp shadow side.
import {color, mix, star} from '../lib/draw.mjs';

const LIGHT = [-0.56, -0.83];
export const GOLD = ['#4c1c10', '#a85420', '#eca83c', '#ffdc80', '#fffbe2'];
const toneOf = (ramp, light) => {
  const at = Math.max(0, Math.min(0.999, light)) * (ramp.length - 1);
  const k = Math.floor(at);
  return mix(ramp[k], ramp[k + 1], at - k);
};

/**
 * shapes: [path, height, width of its round edge, place], in pixels, from below to above. A negative height engraves
 * what lies below.
 */
export function emboss(p, shapes, {ramp = GOLD, shadow = 0, strong = 0.5, place} = {}) {
  const {width, height} = p;
  const high = new Float32Array(width * height);
  const raised = [];
  for (const [path, rise, soft] of shapes) {
    const mask = p.cover(path, place, 2 * soft);
    const round = p.blur(mask, soft).data;
    if (rise > 0) raised.push(mask);
    mask.data.forEach((part, i) => {
      const k = (mask.y + Math.floor(i / mask.width)) * width + mask.x + (i % mask.width);
      high[k] += rise * part * round[i];
    });
  }
  const all = p.union(raised);
  if (shadow) p.paint(p.blur(all, shadow), '#14041c', {alpha: 0.75, down: Math.round(shadow * 0.6)});
  const tones = ramp.map(color);
  p.paint(all, (x, y) => {
    const k = y * width + x;
    const [dx, dy] = [(high[k + 1] ?? 0) - (high[k - 1] ?? 0), (high[k + width] ?? 0) - (high[k - width] ?? 0)];
    return toneOf(tones, 0.62 + strong * (dx * -LIGHT[0] + dy * -LIGHT[1]));
  });
  return p;
}

/** A star with sharp ridges. Each of its faces has the light that its direction gets. */
export function facets(p, [x, y], r, inner, points, {ramp = GOLD, shadow = 0, turn = 0} = {}) {
  const at = (i) => {
    const a = (i * Math.PI) / points + turn;
    const from = i % 2 ? inner : r;
    return [x + Math.sin(a) * from, y - Math.cos(a) * from];
  };
  const tones = ramp.map(color);
  p.fill(star(x, y, r, inner, points, turn - Math.PI / 2), ramp[1], {shadow});
  for (let i = 0; i < 2 * points; i++) {
    const [[ax, ay], [bx, by]] = [at(i), at(i + 1)];
    const [nx, ny] = [by - ay, ax - bx]; // away from the middle
    const light = (nx * LIGHT[0] + ny * LIGHT[1]) / Math.hypot(nx, ny);
    const tone = toneOf(tones, 0.56 + 0.42 * light);
    const mask = p.cover(`M${x} ${y}L${ax} ${ay}L${bx} ${by}Z`);
    p.paint(mask, () => tone);
  }
  return p;
}
