// What all clothes of people in stories are made of.
import {mirror} from './paper.mjs';

export const NIGHT = '#0a0424';
/** A path on both sides. They must not overlap. */
export const both = (path) => path + mirror(path);

/** A fold that gets wider towards the ground. */
const fold = ([x, y], low, wide) =>
  `M${x} ${y}C${x} ${y + 110} ${low - wide} 210 ${low - wide} 312L${low + wide} 312C${low + wide} 210 ${x + 4} ${y + 110} ${x} ${y}Z`;
/** numbers: for each fold the place where it starts, where it ends on the ground, and half its width there. */
export const folds = (numbers, tone, alpha) =>
  Array.from({length: numbers.length / 4}, (_, i) => numbers.slice(i * 4, i * 4 + 4)).map(([x, y, low, wide]) => [
    fold([x, y], low, wide),
    tone,
    alpha,
  ]);
/** A belt around the middle, `wide` to each side. */
export const belt = (cut, y, wide, high, tone) =>
  cut(
    `M${-wide} ${y}C-20 ${y + 16} 20 ${y + 16} ${wide} ${y}L${wide + 1} ${y + high}C20 ${y + high + 17} -20 ${y + high + 17} ${-wide - 1} ${y + high}Z`,
    tone,
    {shadow: 5},
  );
