// What an evolved figure leaves behind: the hole in its card, with the light of its class in it.
import {blend, Picture, polygon, random} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';
import {RAYS} from './halos.mjs';

/** In the card's units. The torn paper bends over the card's frame. */
export const SIZE = [236, 304];
const SHARPNESS = 2;
const HALF = [74, 106]; // of the hole
const TEETH = 34;

/** clan: 0 for neutral cards */
export function tornCard(clan) {
  const [, , [dark, tone, light]] = RAYS[clan];
  const p = new Picture(...SIZE.map((side) => side * SHARPNESS));
  const [x, y] = [p.width / 2, p.height / 2];
  const next = random(11);
  // nearly a rectangle, as the card is
  const at = (angle, far) => {
    const [c, s] = [Math.cos(angle), Math.sin(angle)];
    const round = far * SHARPNESS * (Math.abs(c) ** 3 + Math.abs(s) ** 3) ** (-1 / 3);
    return [x + c * HALF[0] * round, y + s * HALF[1] * round];
  };
  const step = (2 * Math.PI) / TEETH;
  const rim = Array.from({length: TEETH}, (_, i) => [(i + 0.5 * next()) * step, 0.93 + 0.1 * next()]);
  const paper = rim.map(([angle, far], i) => at(angle, far + (i % 2 ? 0.14 : 0.06)));
  p.fill(polygon(paper), '#fff4dc', {shadow: 10});
  const sun = {center: [x, y + 0.2 * HALF[1] * SHARPNESS], radius: 0.95 * HALF[1] * SHARPNESS}; // below the figure
  const depth = [
    [0, '#fffbe8'],
    [0.24, light],
    [0.52, tone],
    [0.8, blend(dark, '#14082a', 0.5)],
    [1, '#14082a'],
  ];
  const hole = polygon(rim.map(([angle, far]) => at(angle, far)));
  p.fill(hole, {...sun, stops: depth});
  const ray = [
    [0.2, `${light}90`],
    [1, `${light}00`],
  ];
  for (let i = 0; i < 12; i++) {
    const angle = (i + 0.3 * next()) * (Math.PI / 6);
    const ends = [angle - 0.1, angle + 0.1].map((end) => at(end, 0.92));
    p.fill(polygon([sun.center, ...ends]), {...sun, stops: ray});
  }
  for (let i = 0; i < TEETH; i += 2) {
    const [angle, far] = rim[i];
    const [left, right] = [at(angle - step * 0.95, far), at(angle + step * 0.95, far)];
    const tip = at(angle + (next() - 0.5) * step, far + 0.17 + 0.16 * next());
    const bent = {
      from: at(angle, far),
      to: tip,
      stops: [
        [0, '#d9b48e'],
        [0.4, '#fff0d2'],
        [1, '#fffaf0'],
      ],
    };
    p.fill(polygon([left, tip, right]), bent, {shadow: 7});
  }
  return {png: cutOut(p)};
}
