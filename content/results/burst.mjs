// After a victory, the champion comes out of its card: bright paper in place of the picture, a hole in it, and the torn
// paper in front of the champion's feet.
import {Picture, polygon, random} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';
import {BLANK, curl} from '../opening/card_hole.mjs';

// In units of the card, which is 200 x 268.
export const SIZE = [236, 216];
export const HALF = [82, 74]; // of the hole
const SHARP = 4.4; // pixels for each unit, before the picture is halved

/** A place around the hole, which is nearly a rectangle. far: 1 is its edge; out: how far outside that */
const at = (angle, far, out = 0) => {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  const round = (Math.abs(c) ** 4 + Math.abs(s) ** 4) ** (-1 / 4);
  return [SIZE[0] / 2 + c * (HALF[0] * far * round + out), SIZE[1] / 2 + s * (HALF[1] * far * round + out)].map(
    (v) => v * SHARP,
  );
};
const sheet = () => new Picture(...SIZE.map((side) => Math.round(side * SHARP)));
const halved = (p) => ({png: cutOut(p.half())});

/** Strips of paper from one angle to another. */
function strips(p, next, from, to, count) {
  // mixed, so that neighbours overlap in both directions
  const order = [...Array(count).keys()].sort((a, b) => ((a * 5) % count) - ((b * 5) % count));
  for (const i of order) {
    const angle = from + ((i + 0.5 + 0.3 * (next() - 0.5)) * (to - from)) / count;
    const isLarge = i % 3 !== 1;
    const wide = SHARP * (isLarge ? 19 : 11);
    curl(p, {
      root: at(angle, 0.95),
      tip: at(angle + 0.12 * (next() - 0.5), 1, 5 + (isLarge ? 22 : 11) * (0.45 + 0.75 * next())),
      way: [-Math.sin(angle), Math.cos(angle)],
      wide,
      hook: (next() < 0.5 ? -1 : 1) * wide * (0.15 + 0.3 * next()),
      paper: BLANK,
    });
  }
}
const rim = () => polygon(Array.from({length: 52}, (_, i) => at((i * Math.PI) / 26, 1 + 0.03 * (i % 2))));
function hole() {
  const p = sheet();
  p.fill(rim(), '#fff0d4', {shadow: 4 * SHARP});
  p.fill(rim(), {
    center: at(0, 0),
    radius: HALF[0] * SHARP,
    stops: [
      [0, '#b04cc8'],
      [0.5, '#6a2ca8'],
      [1, '#2c1264'],
    ],
  });
  strips(p, random(31), -1.25 * Math.PI, 0.25 * Math.PI, 19);
  return halved(p);
}
/** The lower edge of the hole, in front of the champion. It hides where its figure is cut off. */
function front() {
  const p = sheet();
  const [, bottom] = at(Math.PI / 2, 1);
  p.fill(rim(), {
    from: [0, bottom - 30 * SHARP],
    to: [0, bottom - 7 * SHARP],
    stops: [
      [0, '#1c0c4800'],
      [1, '#1c0c4870'],
    ],
  });
  strips(p, random(12), 0.2 * Math.PI, 0.8 * Math.PI, 8);
  return halved(p);
}
const card = () =>
  new Picture(200, 250, {
    center: [100, 110],
    radius: 170,
    stops: [
      [0, '#f4c4ff'],
      [0.45, '#b868ec'],
      [1, '#6c34c0'],
    ],
  });
export const PICTURES = {
  'app/Images/Results/burst_card.png': card,
  'app/Images/Results/burst_hole.png': hole,
  'app/Images/Results/burst_front.png': front,
};
