// The glow on pictures of spells and amulets: light in the colours of the class behind the thing, and a magic ribbon
// around it.
import {blend, circle, polygon, random, star, xy} from '../lib/draw.mjs';

const clear = (tone) => `${tone}00`;

/** A point on a turned ellipse, or `aside` of it. */
const on = ({x, y, wide, high, turn}, angle, aside = 0) => {
  const dx = Math.cos(angle) * (wide + aside);
  const dy = Math.sin(angle) * (high + aside);
  return [x + dx * Math.cos(turn) - dy * Math.sin(turn), y + dx * Math.sin(turn) + dy * Math.cos(turn)];
};
/** A ribbon along an ellipse, from one angle to another. It begins thin. */
function ribbon(way, from, to, thick) {
  const steps = 40;
  const sides = [[], []];
  for (let i = 0; i <= steps; i++) {
    const part = i / steps;
    const a = from + (to - from) * part;
    const half = (thick * Math.sin(Math.PI * part ** 2.2)) / 2;
    for (const side of [0, 1]) sides[side].push(on(way, a, side ? -half : half));
  }
  return polygon([...sides[0], ...sides[1].reverse()]);
}

/** before: draws the parts behind the thing; after: draws the parts in front of it. */
export function magic(picture, [x, y], {figure: [, , light, accent], magic = accent}, id, isCalm) {
  const next = random(id);
  const bright = blend(magic, light, 0.6);
  const way = {x, y: y + 10, wide: 170, high: 60, turn: (id % 40 < 20 ? -0.5 : 0.3) + next() * 0.2};
  return {
    before: () => {
      const far = isCalm ? 210 : 290;
      picture.fill(circle(x, y, far), {
        center: [x, y],
        radius: far,
        stops: [
          [0, `${blend(light, magic, 0.35)}e0`],
          [0.26, `${magic}a8`],
          [0.6, `${magic}48`],
          [1, clear(magic)],
        ],
      });
      const rays = Array.from({length: 11}, (_, i) => {
        const a = ((i + next() * 0.7) * Math.PI) / 5.5;
        const wide = 0.03 + next() * 0.07;
        const long = 200 + next() * 140;
        return polygon(
          xy([
            x,
            y,
            x + Math.cos(a - wide) * long,
            y + Math.sin(a - wide) * long,
            x + Math.cos(a + wide) * long,
            y + Math.sin(a + wide) * long,
          ]),
        );
      });
      picture.fill(
        rays.join(''),
        {
          center: [x, y],
          radius: 300,
          stops: [
            [0, `${light}48`],
            [1, clear(light)],
          ],
        },
        {add: true},
      );
      if (!isCalm)
        picture.fill(ribbon(way, Math.PI * 1.05, Math.PI * 1.8, 9), bright, {alpha: 0.8, glow: 10, glowColor: magic});
    },
    after: () => {
      if (isCalm) return;
      picture.fill(ribbon(way, Math.PI * 1.08, 0.12, 26), bright, {shadow: 8, glow: 16, glowColor: magic});
      picture.fill(ribbon(way, Math.PI * 0.9, 0.12, 8), '#ffffff', {alpha: 0.85});
      picture.fill(star(...on(way, 0.12), 34, 9, 4), '#ffffff', {glow: 22, glowColor: magic});
      const sparks = Array.from({length: 14}, () => {
        const a = next() * 6.3;
        const far = 110 + next() * 90;
        return star(x + Math.cos(a) * far, y + Math.sin(a) * far * 1.1, 5 + next() * 11, 1.8, 4);
      });
      picture.fill(sparks.join(''), '#ffffff', {glow: 10, glowColor: magic});
    },
  };
}
