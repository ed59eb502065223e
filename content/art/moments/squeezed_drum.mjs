// Halvard's drum between two bellies. They press its middle together like an hourglass, and it holds its breath. The
// middle of its skin is at 0, 0.
import {circle} from '../../lib/draw.mjs';
import {brush, line} from '../brushes.mjs';
import {flat, GOLD, many} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';

const RED = '#ff5238';
const SKIN = '#fff4de';
const HALF = 150; // of its width
const WAIST = 86; // half the width where it is pressed
const LOW = 158; // where the lower hoop is
const SLANT = 48; // how high the round skin looks from slightly above

/** Half the width of the shell, from the upper hoop (0) to the lower one (1). */
const halfAt = (t) => WAIST + (HALF - 8 - WAIST) * Math.abs(2 * t - 1) ** 1.4;
/** A place on the shell. across: -1 to 1 */
const onShell = (across, t) => [across * halfAt(t), LOW * t + SLANT * Math.sqrt(1 - across ** 2)];
const CORDS = 6;
const STEPS = Array.from({length: 13}, (_, i) => i / 12);

const shell = (own) => {
  const put = brush(own);
  const side = STEPS.map((t) => [halfAt(t), LOW * t]);
  const left = side.map(([x, y]) => [-x, y]).reverse();
  const bottom = STEPS.map((t) => onShell(1 - 2 * t, 1));
  own(`M${[...side, ...bottom, ...left].map((at) => at.join(' ')).join('L')}Z`, RED, {shadow: 16});
  put(line([-30, 60, -20, 130, -30, 200], 30, 22, 30), '#ffb078', 14, 0.7);
  for (const s of [-1, 1]) put(line([s * 136, 30, s * 80, 84, s * 136, 150], 24, 40, 24), '#a01038', 10, 0.45);
  const hook = (i) => (i / CORDS - 0.5) * 1.84;
  const cord = (from, to) =>
    line(
      STEPS.flatMap((t) => onShell(hook(from) + (hook(to) - hook(from)) * t, t)),
      9,
      9,
    );
  own(
    many(CORDS, (i) => (i % 2 ? cord(i + 1, i) : cord(i, i + 1))),
    '#fffaf0',
    {shadow: 5},
  );
};
/** The front of a hoop. */
const hoop = (own, y, shadow) => {
  const heightAt = (x) => y + SLANT * Math.sqrt(1 - x * x);
  const bow = (up) =>
    [-1, -0.92, -0.7, -0.36, 0, 0.36, 0.7, 0.92, 1].flatMap((x) => [x * (HALF + 2), heightAt(x) - up]);
  own(line(bow(0), 22, 24, 24, 24, 22), GOLD, {shadow});
  brush(own)(line(bow(5).slice(2, 12), 3, 7, 3), '#fffbe0', 2, 0.9);
};
const eye = (own, x, y, r, aside) => {
  own(circle(x, y, r, r * 1.06), '#ffffff', {shadow: 7});
  own(circle(x + aside, y + 3, r * 0.36), INK, flat);
  own(circle(x + aside - r * 0.1, y - r * 0.08, r * 0.13), '#ffffff', flat);
};
const face = (own) => {
  brush(own)(circle(0, 18, 120, 22), '#fff8ea', 8, 0.8);
  brush(own)(circle(-92, 6, 26, 17) + circle(92, 6, 26, 17), '#ff4a3c', 8, 0.75);
  eye(own, -33, -18, 28, 8);
  eye(own, 33, -20, 31, -8);
  own(line([-36, 26, -18, 17, 0, 26, 18, 17, 36, 26], 6, 10, 10, 10, 6), '#7a1038', flat);
};

export const squeezedDrum = (own) => {
  shell(own);
  hoop(own, LOW, 9);
  own(circle(0, 0, HALF + 12, SLANT + 11), GOLD, {shadow: 10});
  own(circle(0, 0, HALF - 8, SLANT - 5), SKIN, {shadow: 3});
  hoop(own, 4, 3);
  face(own);
};
