// What several lumenary fighters carry or wear.
import {circle, line, of} from '../parts.mjs';

const flat = {shadow: 0};

/** A flame, 100 units high. Its foot is at 0, 0. */
export function flame(own) {
  of(own, 'paper');
  own('M4 -100C14 -70 46 -50 40 -16C34 12 -34 12 -40 -16C-44 -46 -6 -60 4 -100Z', '#ff9a1c', {shadow: 6});
  own('M2 -56C8 -40 24 -28 20 -10C16 4 -16 4 -20 -10C-22 -26 -4 -36 2 -56Z', '#fff2a0', flat);
}
/** A burning candle that is `high`. Its foot is at 0, 0. */
export function candle(own, high = 60) {
  flame(own.in({at: [0, -high], size: 0.62}));
  of(own, 'paper');
  own(line([0, -high + 8, 0, 0], 30, 32), '#fff8ea', {shadow: 6});
}
/** An angel's wing, which points to the upper left. Its root is at 0, 0. */
export function wing(own, tone = '#f8f4ff') {
  of(own, 'paper');
  own('M10 30C-40 60 -100 60 -150 30C-130 24 -120 20 -110 12C-160 10 -200 -20 -220 -60C-190 -50 -170 -50 -156 -54C-200 -80 -220 -120 -220 -170C-130 -150 -30 -110 20 -20Z', tone, {shadow: 9}); // prettier-ignore
  own(line([-10, 10, -60, 14, -106, 8], 5, 9, 4) + line([-10, -10, -90, -26, -152, -54], 5, 9, 4), '#b8a8ec', flat);
}
/** A lamp with a handle, about 150 units high. The handle's top is at 0, 0. */
export function lamp(own) {
  of(own, 'paper');
  own(circle(0, 16, 24) + circle(0, 16, -12), '#b8642e', {shadow: 5, holes: true});
  own('M-46 54L-56 136H56L46 54Z', '#ffd23c', {shadow: 8});
  flame(own.in({at: [0, 126], size: 0.66}));
  of(own, 'paper');
  own('M-60 60C-50 30 -20 26 0 26C20 26 50 30 60 60Z', '#d8803c', {shadow: 6});
  own(line([-52, 140, 52, 140], 24, 24), '#d8803c', {shadow: 6});
}
