// What a blow leaves in the air and on the card that it hits.
import {Picture, polygon, stroke, xy} from '../lib/draw.mjs';

/** The edge of the blow: a blade of hot paper that bulges in the direction of the blow, up. */
export function arc() {
  const size = 512;
  const p = new Picture(size, size);
  const place = {x: size / 2, y: size / 2 + 50};
  // thickest on its right
  const blade = (left, right, top, thick) =>
    `M${-left} 26C${-left * 0.6} ${-top * 0.7} ${right * 0.3} ${-top * 1.5} ${right} -6` +
    `C${right * 0.5} ${thick - top * 1.3} ${-left * 0.3} ${thick * 0.6 - top * 0.9} ${-left} 26Z`;
  p.fill(blade(240, 226, 120, 84), '#e8481e', {place, shadow: 8});
  p.fill(blade(232, 216, 120, 62), '#ffb638', {place});
  return p.fill(blade(214, 204, 119, 40), '#ffffff', {place, glow: 9, glowColor: '#ffe6a0'});
}

/** Blades of paper that an attacker leaves behind. They fly up, and are narrow where they began. */
export function rush() {
  const size = 512;
  const p = new Picture(size, size);
  for (const [x, low, high, wide, lean, ink] of [
    [60, 430, 150, 23, 30, '#ff8a3c'],
    [452, 450, 130, 23, -30, '#ff8a3c'],
    [132, 505, 60, 28, 20, '#ffc45a'],
    [380, 490, 70, 28, -20, '#ffc45a'],
    [214, 470, 30, 25, 8, '#fff2c8'],
    [298, 505, 20, 25, -8, '#fff2c8'],
  ]) {
    const blade = polygon(
      xy([x, low, x + lean - wide / 2, high + 150, x + lean, high, x + lean + wide / 2, high + 150]),
    );
    const fade = {from: [0, high], to: [0, low], stops: xy([0, ink, 1, `${ink}10`])};
    p.fill(blade, fade, {glow: 8, glowColor: `${ink}60`});
  }
  return p;
}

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
