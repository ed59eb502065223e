// What the land of each class looks like behind its decks: its light, its colours and its landmark.
import {flat} from '../art/card_scenes/kit.mjs';
import {blend, down, rect, stroke, xy} from '../lib/draw.mjs';

// ---- landmarks: their foot is at 0, 0, and they are seen from y -230 on
const fir = (own, tone) => own('M0 -42L14 0H-14Z', tone, {shadow: 4});

const PENNANT = 'M1 -34C16 -42 22 -26 44 -34L36 -23L42 -12C24 -6 16 -20 1 -12Z';
function castle(cut, {stone, shade}) {
  const own = cut.in({at: [0, 0], size: 0.5});
  const tower = (x, wide, high, roof) => {
    const top = -high - wide * 1.25;
    own(
      rect(x - wide / 2, -high, wide, high + 90),
      {from: [x - wide / 2, 0], to: [x + wide / 2, 0], stops: xy([0, stone, 1, shade])},
      {shadow: 8},
    );
    own(
      `M${x - wide * 0.7} ${-high + 2}L${x} ${top}L${x + wide * 0.7} ${-high + 2}Z`,
      {
        from: [x - wide * 0.7, 0],
        to: [x + wide * 0.7, 0],
        stops: xy([0, blend(roof, '#ffe0a0', 0.35), 0.5, roof, 1, blend(roof, '#3a1450', 0.5)]),
      },
      {shadow: 6},
    );
    own(stroke(xy([x, top + 4, x, top - 34]), 4), '#7a4a34', {shadow: 2});
    own.in({at: [x, top]})(PENNANT, '#e02838', {shadow: 4});
    own(rect(x - 5, -high + 22, 10, 20, 5), '#ffe9a0', {glow: 8, glowColor: '#ffb050', ...flat});
  };
  tower(-96, 44, 120, '#3a70b8');
  tower(88, 50, 160, '#3a70b8');
  tower(0, 62, 216, '#d8503c');
  own(rect(-130, -70, 262, 160), down(-70, 90, stone, shade), {shadow: 8});
  for (let i = 0; i < 7; i++) own(rect(-130 + i * 40, -86, 22, 22), stone, {shadow: 3});
}

const BANNERGUARD = {
  sky: ['#1a1450', '#4a2a86', '#a8447e', '#f07a58', '#ffd078'],
  rays: '#ffc080',
  glow: '#ffb040',
  sun: '#fff0b4',
  clouds: xy(['#ffb890', '#a8508c', '#d880a0', '#6a3a8c', '#ffcf9c', '#c8608a']),
  far: ['#a85a94', '#6a4090'],
  near: ['#5a3a88', '#2c2866'],
  trees: ['#3a2c70', '#4a3680'],
  tree: fir,
  landmark: castle,
  stone: '#e0a8b0',
  shade: '#5a3a80',
  grass: ['#2c5c58', '#30665c'],
  road: '#a87048',
  front: '#1c3a4c',
  flowers: ['#ffffff', '#ffd75a', '#ff7a70'],
};

export const LANDS = Array(8).fill(BANNERGUARD);
