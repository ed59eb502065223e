// English titles of great moments: thick letters cut by hand, which lean on each other. Other languages have plain text.
import {edge} from '../art/paper.mjs';
import {blend, circle, Picture, xy} from '../lib/draw.mjs';

/** Sizes of the pictures, in units of the screen. */
export const VICTORY_SIZE = [500, 110];
export const RANK_UP_SIZE = [430, 100];
const SHARP = 1.6; // pixels for each unit
const DEPTH = 8; // how far the letters' sides reach below them
const DARK = '#3a0a2c';
const LIGHT = [-0.5, -0.85];
const SERIF = 'L25 39L25 53L-25 53L-25 39L-16 35';

const R = ['M-46 -54L4 -56C31 -56 45 -43 45 -22C45 -8 38 3 26 8L39 35L48 39L48 53L16 54L-4 14L-12 14L-12 36L-4 40L-4 54L-46 54L-46 40L-38 35L-38 -36L-46 -40ZM-12 -30L-12 -9L1 -9C9 -9 14 -13 14 -20C14 -27 9 -30 1 -30Z', 46]; // prettier-ignore
const MARK = [`M-18 -58L20 -59L12 15L-10 15Z${circle(1, 38, 17)}`, 22];
/**
 * The letters of each title: their shape, which is 108 high around 0, 0, half their width, their turn, how much lower they
 * are than the others, and the gap before them.
 */
const RANK_UP = [
  [...R, -0.07, 1],
  ['M-14 -56L16 -56L44 35L51 39L51 53L10 53L10 39L16 36L12 20L-14 20L-18 36L-11 39L-11 53L-51 53L-51 39L-44 35ZM-8 -2L7 -2L0 -28Z', 46, 0.05, -3], // prettier-ignore
  ['M-50 -54L-16 -55L16 4L16 -36L8 -41L8 -55L50 -54L50 -41L42 -36L42 54L18 54L-17 -8L-17 35L-9 39L-9 53L-50 53L-50 39L-42 35L-42 -36L-50 -40Z', 49, -0.04, 2], // prettier-ignore
  ['M-50 -54L-8 -55L-8 -41L-15 -36L-15 -12L12 -37L6 -41L6 -55L49 -54L49 -40L40 -36L14 -10L40 35L50 39L50 53L10 53L-9 14L-15 20L-15 35L-7 39L-7 53L-50 53L-50 39L-42 35L-42 -36L-50 -40Z', 50, 0.04, -2], // prettier-ignore
  ['M-50 -54L-8 -55L-8 -41L-15 -36L-15 10C-15 22 -9 28 1 28C11 28 17 22 17 10L17 -36L9 -41L9 -55L50 -54L50 -40L43 -36L43 12C43 40 27 56 0 56C-27 56 -42 40 -42 12L-42 -36L-50 -40Z', 49, -0.05, 2, 34], // prettier-ignore
  ['M-46 -54L6 -56C34 -56 47 -42 47 -18C47 6 33 20 8 20L-12 20L-12 36L-3 40L-3 54L-46 54L-46 40L-38 35L-38 -36L-46 -40ZM-12 -30L-12 -6L3 -6C13 -6 18 -10 18 -18C18 -26 13 -30 3 -30Z', 45, 0.05, -2], // prettier-ignore
  [...MARK, 0.12, -1],
];
const VICTORY = [
  ['M-52 -52L-11 -55L-11 -41L-18 -36L2 10L18 -36L12 -41L12 -55L52 -51L50 -38L43 -34L16 53L-14 54L-43 -34L-51 -38Z', 50, -0.08, 1], // prettier-ignore
  [`M-24 -54L25 -55L25 -41L16 -36L17 35${SERIF}L-16 -36L-24 -40Z`, 25, 0.05, -4],
  ['M40 -55L43 -17L29 -15C24 -25 17 -29 8 -29C-7 -29 -14 -18 -14 0C-14 18 -6 28 8 28C18 28 26 22 30 12L44 18C39 41 24 55 4 55C-28 55 -47 32 -47 0C-47 -33 -28 -56 1 -56C12 -56 20 -53 27 -47L29 -54Z', 45, -0.06, 2], // prettier-ignore
  [`M-44 -54L44 -56L48 -17L33 -15L28 -28L16 -28L17 35${SERIF}L-15 -28L-28 -27L-33 -14L-47 -17Z`, 45, 0.04, -3],
  ['M0 -56C30 -56 48 -32 48 0C48 32 30 56 0 56C-30 56 -48 32 -48 0C-48 -32 -30 -56 0 -56ZM0 -27C-10 -27 -15 -16 -15 0C-15 16 -10 27 0 27C10 27 15 16 15 0C15 -16 10 -27 0 -27Z', 47, -0.05, 2], // prettier-ignore
  [...R, 0.05, -3],
  [`M-51 -54L-10 -55L-10 -41L-16 -37L1 -11L17 -37L11 -41L11 -55L52 -53L50 -39L42 -35L17 11L17 35${SERIF}L-15 11L-42 -35L-50 -39Z`, 46, -0.05, 2], // prettier-ignore
  [...MARK, 0.12, -2],
];

/** size: of the letters */
function write(title, [width, height], size) {
  const p = new Picture(Math.round(width * SHARP), Math.round(height * SHARP));
  const long = title.reduce((sum, [, half, , , gap = 0]) => sum + 2 * half + gap, 0);
  let x = width / 2 - (long / 2) * size;
  // Each letter is a function that returns its cover. down: how far it is moved down
  const letters = title.map(([shape, half, turn, lower, gap = 0]) => {
    x += (2 * half + gap) * size;
    const place = {x: (x - half * size) * SHARP, turn, scale: size * SHARP, holes: true};
    const y = height / 2 - DEPTH / 2 + lower;
    return (down) => p.cover(shape, {...place, y: (y + down) * SHARP}, 2);
  });
  /** A letter with its sides, and an edge around both: it is blurred, and made hard again. */
  const grown = (letter, wide) => {
    const mask = p.blur(p.union([0, DEPTH / 2, DEPTH].map(letter)), wide * SHARP);
    return {...mask, data: mask.data.map((v) => Math.max(0, Math.min(1, v * 8 - 0.5)))};
  };
  for (const letter of letters) p.paint(grown(letter, 5), DARK);
  for (const letter of letters) {
    p.paint(grown(letter, 2.5), DARK);
    for (let down = DEPTH; down > 0; down -= 0.5) p.paint(letter(down), blend('#f07a2c', '#a8322c', down / DEPTH));
    const face = letter(0);
    const stops = xy([0, '#fffbe0', 0.42, '#ffe68a', 0.6, '#ffc93c', 1, '#ff9a24']);
    p.paint(face, {from: [0, 10 * SHARP], to: [0, (height - 16) * SHARP], stops});
    edge(p, face, '#ffffff', 3 * SHARP, LIGHT, 0.95);
    edge(p, face, '#d8581c', 2.4 * SHARP, LIGHT.map((way) => -way), 0.6); // prettier-ignore
  }
  return {picture: p};
}
export const victory = () => write(VICTORY, VICTORY_SIZE, 0.73);
export const rankUp = () => write(RANK_UP, RANK_UP_SIZE, 0.62);
