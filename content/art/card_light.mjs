// Light that streams out from behind a card, in beams of different lengths.
import {random} from '../lib/draw.mjs';

/**
 * half: half the card's width and height; corner: the radius of its corners; count: of beams.
 *
 * Returns a function that gets a point, relative to the card's middle, and returns
 *   away  its distance from the card's edge, below 0 inside the card
 *   beam  the strength of the beam there, from 0 to 1
 */
export function beamsBehind({half, corner, count, seed}) {
  const next = random(seed);
  const beams = Array.from({length: count}, () => next() ** 2);
  return (dx, dy) => {
    const [x, y] = [Math.abs(dx) - half[0] + corner, Math.abs(dy) - half[1] + corner];
    const away = Math.hypot(Math.max(0, x), Math.max(0, y)) + Math.min(0, Math.max(x, y)) - corner;
    const at = (Math.atan2(dy, dx) / (2 * Math.PI) + 0.5) * count;
    const i = Math.floor(at);
    const t = (at - i) ** 2 * (3 - 2 * (at - i));
    return {away, beam: beams[i % count] * (1 - t) + beams[(i + 1) % count] * t};
  };
}
