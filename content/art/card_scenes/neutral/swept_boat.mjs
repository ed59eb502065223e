// The boat that the Whale of the Night Sky sweeps along when packs are opened.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, ribbon, shine} from '../kit.mjs';
import {folk} from '../things.mjs';

/** Two fishermen: one holds on to the mast, and one has lost his hat. */
export function sweptBoat(cut, place) {
  const own = cut.in(place);
  own(...shine([2, -74], 46, '#ffc860', 'b0'), {add: true, ...flat});
  own(stroke(xy([2, 8, 2, -82]), 4), '#5a3028', {shadow: 3});
  own('M6 -62C30 -66 50 -52 54 -24C38 -30 22 -30 6 -24Z', '#f0584a', {shadow: 5});
  own('M6 -50C26 -52 44 -44 52 -34L54 -24C38 -30 22 -30 6 -24Z', '#ffd27a', {shadow: 2});
  own(stroke(xy([-26, -12, -44, -44]), 8) + stroke(xy([-12, -12, -2, -34]), 8), '#2f9a86', {shadow: 3});
  folk(own, {at: [-20, -8], size: 0.82, coat: '#2f9a86', hat: '#6a3a2c', skin: '#c88a5c', isSurprised: true});
  folk(own, {
    at: [30, -4],
    size: 0.82,
    turn: 0.16,
    coat: '#7a4ac0',
    hat: '#f0c860',
    skin: '#e8b48c',
    isSurprised: true,
  });
  own(circle(2, -84, 7, 8), '#fff2b0', {glow: 12, glowColor: '#ff9a2a', ...flat});
  own('M-66 4C-30 18 40 18 78 -6C72 34 44 46 2 46C-36 46 -60 34 -66 4Z', '#9a5030', {shadow: 8});
  own('M-66 4C-30 18 40 18 78 -6L76 6C40 28 -32 28 -64 14Z', GOLD, flat);
  own(ribbon(xy([-54, 28, -10, 38, 40, 34, 66, 18]), 1, 3, 3, 1), '#5a2a24', {alpha: 0.7, ...flat});
  own('M-84 -66C-78 -74 -58 -74 -54 -62C-60 -60 -78 -60 -84 -66ZM-78 -70C-78 -84 -60 -84 -59 -69Z', '#f0c860', {
    turn: -0.3,
    shadow: 3,
  });
}
