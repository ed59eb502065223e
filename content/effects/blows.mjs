// What is seen of a blow: the burst behind the card that it hits, the damage, and the dust that the attacker leaves.
import {circle, Picture, polygon, random, xy} from '../lib/draw.mjs';

/**
 * A large disc of pale paper light, which reaches beyond the figure in front of it. Figures have all colours, so it is as
 * good as white. It is calm, because the blow is in front of it.
 */
export function burst() {
  const size = 800;
  const middle = size / 2;
  const radius = 0.76 * middle;
  const p = new Picture(size, size);
  p.each((x, y) => {
    const inside = Math.max(0, 1 - Math.hypot(x - middle, y - middle) / middle);
    return [1, 0.66, 0.34, 0.8 * Math.min(1, inside * 4.2) ** 1.5]; // it shines on the stage
  });
  p.fill(circle(middle, middle, radius + 9), '#ffe9b0', {shadow: 10});
  p.fill(circle(middle, middle, radius), {center: [middle, middle], radius, stops: xy([0, '#fffef8', 0.55, '#fff3cc', 1, '#ffd983'])}); // prettier-ignore
  const RAYS = 12;
  const at = (angle) => [middle + Math.cos(angle) * radius, middle + Math.sin(angle) * radius];
  for (let i = 0; i < RAYS; i++) {
    const angle = 0.05 + (2 * Math.PI * i) / RAYS;
    p.fill(polygon([[middle, middle], at(angle), at(angle + Math.PI / RAYS)]), '#fffdf0', {alpha: 0.3});
  }
  return p;
}

/**
 * Returns a function for a star's outline: star(tip, notch), how far its rays and the notches between them are from the
 * middle. The rays differ in length, but in the same way for each outline, so that one fits into the other.
 *   rays      their number
 *   turn      where the first one is, in radians
 *   shortest  the least length of a ray, as a part of `tip`; varying: by how much others may be longer
 */
const starAround =
  (middle, {rays, turn, shortest, varying, seed}) =>
  (tip, notch) => {
    const next = random(seed);
    return polygon(
      Array.from({length: 2 * rays}, (_, i) => {
        const far = i % 2 ? notch : tip * (shortest + varying * next());
        const angle = (i * Math.PI) / rays + turn;
        return [middle + Math.cos(angle) * far, middle + Math.sin(angle) * far];
      }),
    );
  };

/** A crisp star with short rays, where the weapon touches the body. The weapon hides almost half of it. */
export function impact() {
  const size = 512;
  const star = starAround(size / 2, {rays: 11, turn: 0.2, shortest: 0.7, varying: 0.3, seed: 4});
  const p = new Picture(size, size);
  p.fill(star(250, 118), '#8a2020', {shadow: 8}).fill(star(234, 108), '#ffb81c');
  return p.fill(star(198, 94), '#fff04a').fill(star(150, 76), '#ffffff');
}

/** A red star of paper, on which the damage is written. */
export function wound() {
  const size = 256;
  const star = starAround(size / 2, {rays: 13, turn: -1.4, shortest: 0.86, varying: 0.2, seed: 9});
  const p = new Picture(size, size);
  p.fill(star(116, 84), '#3a0c2c', {shadow: 10}).fill(star(110, 79), '#fff6dc');
  return p.fill(star(99, 70), {from: [0, 20], to: [0, 236], stops: xy([0, '#ff6a4a', 0.5, '#e03048', 1, '#a01848'])});
}

/** Puffs of paper below a figure that leaps off its stand. */
export function dust() {
  const p = new Picture(320, 130);
  const places = [[44, 82, 32], [92, 62, 44], [152, 74, 42], [212, 58, 46], [266, 80, 36]]; // prettier-ignore
  const puffs = (by) => places.map(([x, y, r]) => circle(x, y, r - by)).join('');
  const light = {from: [0, 20], to: [0, 120], stops: xy([0, '#fffaf0', 0.5, '#ffe6cc', 1, '#dca290'])};
  return p.fill(puffs(0), '#b88a86', {shadow: 8}).fill(puffs(4), light);
}
