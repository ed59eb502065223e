// Particles for the draws of a bingo, in units of the screen. They are above the balls.
import {burst, flash, flow} from './parts.mjs';

const GOLD = '#ffd27a';
const CREAM = '#fff4dc';
const DUST = '#c8b8a0';
const above = (order, ...parts) => [
  parts.map((one, i) => ({...one, ParticleSystem: {...one.ParticleSystem, sortingOrder: order + i}})),
];

export const BINGO_EFFECTS = {
  cmn_bingo_ball_1: above(11, burst('smoke', `${DUST}99`, 8, 26, 90, 0.4, {endSize: 1.7, radius: 14})),
  cmn_bingo_ball_2: above(
    11,
    flash('glow', CREAM, 230, 0.5),
    flash('ring', GOLD, 120, 0.5, {endSize: 2}),
    burst('star', GOLD, 10, 17, 190, 0.7, {radius: 40}),
  ),
  cmn_bingo_cmp_1: above(
    16,
    flash('glow', CREAM, 760, 0.5),
    flash('ring', GOLD, 260, 0.8, {endSize: 4}),
    burst('star', GOLD, 40, 30, 560, 1.5, {radius: 120}),
    burst('streak', CREAM, 24, 40, 620, 0.9, {radius: 90, alongWay: true}),
    flow('star', GOLD, 16, 22, 60, 1.6, {loop: true, radius: 420}),
  ),
};
