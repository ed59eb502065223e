// What is seen of a blow: the burst behind the card that it hits, the damage, and the dust that the attacker leaves.
import {circle, Picture, polygon, random} from '../lib/draw.mjs';

/** Long points of folded paper around a large pale star, against which the hit figure stands out. */
export function burst() {
  const size = 640;
  const middle = size / 2;
  const p = new Picture(size, size);
  const next = random(5);
  const at = (angle, far) => [middle + Math.cos(angle) * far * middle, middle + Math.sin(angle) * far * middle];
  for (const [points, far, near, turn, light, fold] of [
    [17, 0.9, 0.66, 0.1, '#d8304c', '#8c1844'],
    [16, 0.82, 0.62, 0.3, '#ffb43c', '#f07a2c'],
    [15, 0.72, 0.56, 0.05, '#eef2ff', '#b4bcf0'],
  ]) {
    const half = Math.PI / points;
    const tips = Array.from({length: points}, (_, i) => [turn + i * 2 * half, far * (0.8 + 0.28 * next())]);
    const outline = tips.flatMap(([angle, tip]) => [at(angle - half, near), at(angle, tip)]);
    p.fill(polygon(outline), light, {shadow: 14});
    for (const [angle, tip] of tips)
      p.fill(polygon([at(angle, tip), at(angle + half, near), at(angle, near * 0.8)]), fold, {alpha: 0.75});
  }
  p.fill(circle(middle, middle, 0.56 * middle), '#eef2ff');
  const rays = 15; // as many as the pale star has points
  for (let i = 0; i < rays; i++) {
    const angle = 0.05 + (2 * Math.PI * i) / rays;
    p.fill(polygon([[middle, middle], at(angle, 0.6), at(angle + Math.PI / rays, 0.56)]), '#b4bcf0', {alpha: 0.4});
  }
  return p;
}

/** A red star of paper, on which the damage is written. */
export function wound() {
  const size = 256;
  const middle = size / 2;
  const p = new Picture(size, size);
  const points = 13;
  const star = (tip, notch) => {
    const next = random(9);
    const far = (i) => (i % 2 ? notch : tip * (0.86 + 0.2 * next()));
    return polygon(
      Array.from({length: 2 * points}, (_, i) => [far(i), (i * Math.PI) / points - 1.4]).map(([away, angle]) => [
        middle + Math.cos(angle) * away,
        middle + Math.sin(angle) * away,
      ]),
    );
  };
  p.fill(star(116, 84), '#3a0c2c', {shadow: 10}).fill(star(110, 79), '#fff6dc');
  return p.fill(star(99, 70), {
    from: [0, 20],
    to: [0, 236],
    stops: [
      [0, '#ff6a4a'],
      [0.5, '#e03048'],
      [1, '#a01848'],
    ],
  });
}

/** Puffs of paper below a figure that leaps off its stand. */
export function dust() {
  const p = new Picture(320, 130);
  const puffs = (by) =>
    [
      [44, 82, 32],
      [92, 62, 44],
      [152, 74, 42],
      [212, 58, 46],
      [266, 80, 36],
    ]
      .map(([x, y, r]) => circle(x, y, r - by))
      .join('');
  return p.fill(puffs(0), '#b88a86', {shadow: 8}).fill(puffs(4), {
    from: [0, 20],
    to: [0, 120],
    stops: [
      [0, '#fffaf0'],
      [0.5, '#ffe6cc'],
      [1, '#dca290'],
    ],
  });
}
