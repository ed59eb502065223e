// What a blow leaves on the card that it hits.
import {Picture, polygon, stroke, xy} from '../lib/draw.mjs';

/** A rip from the lower edge of a card, with folds around it. */
export function tear() {
  const [w, h] = [200, 220];
  const p = new Picture(w, h);
  const left = xy([62, 222, 72, 186, 60, 164, 84, 134, 74, 108, 96, 78, 92, 46, 104, 14]);
  const right = xy([112, 50, 108, 76, 126, 104, 112, 130, 134, 160, 120, 184, 140, 222]);
  const rip = (by) =>
    polygon([
      ...left.map(([x, y], i) => [x - by * (i < 7 ? 1 : 0), y - (i < 7 ? 0 : by)]),
      ...right.map(([x, y]) => [x + by, y]),
    ]);
  for (const [points, ink] of [
    [[72, 130, 40, 108, 12, 112], '#ffffff'],
    [[72, 133, 40, 111, 12, 115], '#1c1030'],
    [[122, 104, 152, 78, 186, 74], '#ffffff'],
    [[122, 107, 152, 81, 186, 77], '#1c1030'],
    [[128, 160, 158, 150, 182, 160], '#ffffff'],
    [[128, 163, 158, 153, 182, 163], '#1c1030'],
  ])
    p.fill(stroke(xy(points), 3), ink, {alpha: 0.75});
  p.fill(rip(9), '#fff4dc', {shadow: 8});
  p.fill(rip(4), '#d8b890');
  return p.fill(rip(0), {
    from: [0, 20],
    to: [0, h],
    stops: [
      [0, '#3a1430'],
      [1, '#0c0618'],
    ],
  });
}
