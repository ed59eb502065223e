// What is seen of a blow: the burst behind the card that it hits, the damage, and the dust that the attacker leaves.
import {circle, Picture, polygon, random, xy} from '../lib/draw.mjs';

/** The size of the speed lines. */
export const LINES = [900, 640];
const GOLD = '#ffcb52';
const POINTS = 15; // of each star in the burst
const DISC = 0.62; // the radius of its disc, as a part of its own

/**
 * Points of folded paper around a large disc of light, which reaches beyond the figure in front of it. Figures have all
 * colours, so the disc is as good as white, and only the points around it are gold and violet.
 */
export function burst() {
  const size = 800;
  const middle = size / 2;
  const p = new Picture(size, size);
  const next = random(5);
  const at = (angle, far) => [middle + Math.cos(angle) * far * middle, middle + Math.sin(angle) * far * middle];
  const shine = (x, y) => Math.max(0, 1 - Math.hypot(x - middle, y - middle) / middle);
  p.each((x, y) => [1, 0.62, 0.3, Math.min(0.85, 2.4 * shine(x, y) ** 1.2)]); // the burst shines on the stage
  const half = Math.PI / POINTS;
  for (const [far, near, turn, tip, root, edge] of [
    [0.95, 0.64, 0.1, '#7a3cc8', '#3c1878', GOLD],
    [0.86, 0.64, 0.3, '#ffb02c', '#f0602c', '#fff2b8'],
    [0.77, DISC, 0.05, '#fff4b0', '#ffd04a', '#ffffff'],
  ]) {
    const tips = Array.from({length: POINTS}, (_, i) => [turn + i * 2 * half, far * (0.84 + 0.2 * next())]);
    const outline = (by) =>
      polygon(tips.flatMap(([angle, end]) => [at(angle - half, near + by), at(angle, end + 2.4 * by)]));
    p.fill(outline(0.009), edge, {shadow: 16}).fill(outline(0), root);
    for (const [angle, end] of tips) {
      const lit = {from: at(angle, near), to: at(angle, end), stops: [[0, root], [1, tip]]}; // prettier-ignore
      p.fill(polygon([at(angle, end), at(angle - half, near), at(angle, near * 0.8)]), lit);
    }
  }
  // scraps that were torn off, between the points
  for (let i = 0; i < POINTS; i++) {
    const angle = 0.1 + ((i + 0.5) * 2 * Math.PI) / POINTS + 0.1 * (next() - 0.5);
    const [far, long, wide] = [0.8 + 0.12 * next(), 0.03 + 0.03 * next(), 0.03 + 0.02 * next()];
    const [tone, fold] = [[GOLD, '#e08a2c'], ['#ffffff', '#f0d8b8'], ['#ff7a5a', '#d03a4a']][i % 3]; // prettier-ignore
    const corners = [at(angle, far + long), at(angle + wide, far), at(angle, far - long), at(angle - wide, far)];
    p.fill(polygon(corners), tone, {shadow: 5}).fill(polygon(corners.slice(0, 3)), fold);
  }
  const radius = DISC * middle;
  p.fill(circle(middle, middle, radius + 10), '#ffffff');
  p.fill(circle(middle, middle, radius), {center: [middle, middle], radius, stops: xy([0, '#fffef8', 0.6, '#fff3c4', 1, '#ffda70'])}); // prettier-ignore
  for (let i = 0; i < POINTS; i++) {
    const angle = 0.05 + (2 * Math.PI * i) / POINTS;
    p.fill(polygon([[middle, middle], at(angle, DISC), at(angle + half, DISC)]), '#fffdf0', {alpha: 0.45});
  }
  return p;
}

/** Strips of paper that race from the lower left to the middle of the burst, which is at the upper right corner. */
export function speedLines() {
  const [width, height] = LINES;
  const p = new Picture(width, height);
  const to = [width - 8, 8];
  for (const [angle, far, wide, tone] of [
    [0.2, 800, 20, '#7a3cc8'],
    [0.31, 900, 30, '#ff9a3c'],
    [0.42, 820, 18, '#ffffff'],
    [0.53, 980, 34, '#fff0b4'],
    [0.64, 900, 20, GOLD],
    [0.76, 840, 30, '#ff9a3c'],
    [0.9, 700, 18, '#7a3cc8'],
  ]) {
    const [c, s] = [Math.cos(angle), Math.sin(angle)];
    const at = (along, aside) => [to[0] - c * along - s * aside, to[1] + s * along - c * aside];
    p.fill(polygon([at(far, 0), at(far * 0.45, wide), at(60, 0), at(far * 0.45, -wide)]), tone, {shadow: 8});
    p.fill(polygon([at(far, 0), at(far * 0.45, -wide), at(60, 0)]), '#6a2010', {alpha: 0.25});
  }
  return p;
}

/** A crisp star with short rays, where the weapon touches the body. The weapon hides almost half of it. */
export function impact() {
  const size = 512;
  const middle = size / 2;
  const p = new Picture(size, size);
  const points = 11;
  const star = (tip, notch) => {
    const next = random(4);
    const far = (i) => (i % 2 ? notch : tip * (0.7 + 0.3 * next()));
    return polygon(
      Array.from({length: 2 * points}, (_, i) => [far(i), (i * Math.PI) / points + 0.2]).map(([away, angle]) => [
        middle + Math.cos(angle) * away,
        middle + Math.sin(angle) * away,
      ]),
    );
  };
  p.fill(star(250, 118), '#8a2020', {shadow: 8}).fill(star(234, 108), '#ffb81c');
  return p.fill(star(198, 94), '#fff04a').fill(star(150, 76), '#ffffff');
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
