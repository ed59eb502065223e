// What attacks and evolutions show on the table: the discs of a beaten and an evolving follower.
import {blend, circle, Picture, polygon, xy} from '../../lib/draw.mjs';

import {LIFE, seat} from './frames.mjs';

/** One half of a disc under a number. side: -1 is the left half. */
function half(side) {
  const [size, c] = [112, 56];
  const p = new Picture(size, size);
  const crack = xy([0, -1, 0.13, -0.7, -0.1, -0.42, 0.1, -0.14, -0.1, 0.16, 0.1, 0.46, -0.06, 0.74, 0, 1]);
  const part = (r) => {
    const rim = Array.from({length: 25}, (_, i) => (Math.PI * i) / 24).map((turn) => [
      side * Math.sin(turn),
      Math.cos(turn),
    ]);
    return polygon([...crack, ...rim.slice(1, -1)].map(([x, y]) => [c + x * r, c + y * r]));
  };
  p.fill(part(52), '#0d0c22', {shadow: 8});
  p.fill(part(50), {from: [0, 0], to: [0, size], stops: xy([0, '#ffc04a', 0.5, '#ff8c1e', 1, '#e8600c'])});
  p.fill(part(42), '#0d0c22');
  p.fill(part(40), {
    from: [0, 10],
    to: [0, 100],
    stops: xy([0, blend(LIFE, '#ff4a4a', 0.6), 1, blend(LIFE, '#ff3a3a', 0.25)]),
  });
  return {picture: p};
}

/** The disc below a number of an evolving card. */
function evolving(color) {
  const gold = {from: [0, 0], to: [80, 160], stops: xy([0, '#fff0c4', 0.35, '#ffcc44', 0.7, '#a0580a', 1, '#ffcc44'])};
  const p = new Picture(160, 160);
  seat(p, 80, 80, 66, color, gold);
  return {picture: p};
}

export const fightSprites = () => ({
  evolving_attack: evolving('#2f62b8'),
  evolving_defense: evolving(LIFE),
  life_hole: {picture: new Picture(112, 112).fill(circle(56, 56, 52), '#1a0714')},
  life_broken_left: half(-1),
  life_broken_right: half(1),
});
