// After a victory, the champion bursts out of the picture on its card: a hole, with torn paper around it.
import {Picture, polygon, random} from '../lib/draw.mjs';
import {BLANK, curl} from '../opening/card_hole.mjs';

/** In units of the card, which is 200 x 268. */
export const SIZE = [244, 220];
const HALF = [80, 70]; // of the hole
const SHARP = 2; // pixels for each unit
const STRIPS = 23;

/** A place around the hole, which is nearly a rectangle. far: 1 is its edge; out: how far outside that */
const at = (angle, far, out = 0) => {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  const round = (Math.abs(c) ** 4 + Math.abs(s) ** 4) ** (-1 / 4);
  return [SIZE[0] / 2 + c * (HALF[0] * far * round + out), SIZE[1] / 2 + s * (HALF[1] * far * round + out)].map(
    (v) => v * SHARP,
  );
};

export function hole() {
  const p = new Picture(...SIZE.map((side) => side * SHARP));
  const next = random(31);
  const rim = polygon(Array.from({length: 52}, (_, i) => at((i * Math.PI) / 26, 1 + 0.03 * (i % 2))));
  p.fill(rim, '#fff0d4', {shadow: 4 * SHARP});
  p.fill(rim, {
    center: at(0, 0),
    radius: HALF[0] * SHARP * 1.1,
    stops: [
      [0, '#8a4ae0'],
      [0.5, '#4a2aa8'],
      [1, '#1a0f4c'],
    ],
  });
  // mixed, so that neighbours overlap in both directions
  const order = [...Array(STRIPS).keys()].sort((a, b) => ((a * 5) % STRIPS) - ((b * 5) % STRIPS));
  for (const i of order) {
    const angle = ((i + 0.3 * (next() - 0.5)) * 2 * Math.PI) / STRIPS;
    const isUp = Math.sin(angle) < -0.6; // there is the card's name
    const wide = SHARP * (i % 3 === 1 ? 11 : 18);
    const long = (isUp ? 0.6 : 1.1) * (i % 3 === 1 ? 16 : 30) * (0.5 + 0.6 * next());
    curl(p, {
      root: at(angle, 0.95),
      tip: at(angle + 0.12 * (next() - 0.5), 1, long),
      way: [-Math.sin(angle), Math.cos(angle)],
      wide,
      hook: (next() < 0.5 ? -1 : 1) * wide * (0.15 + 0.3 * next()),
      paper: BLANK,
    });
  }
  return {picture: p};
}
