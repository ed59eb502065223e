// Home's tab "Arena". The upper third of a contest's card is kept free for its dates.
import {rect, star} from '../../lib/draw.mjs';
import {stadium} from '../arena.mjs';
import {lay, stamp} from '../paper.mjs';
import {person} from '../people.mjs';
import {setting} from '../places.mjs';
import {lantern, PALETTES} from '../scenery.mjs';

import {beams, friend, H, shine, sparks, standing, W} from './stage.mjs';

const lit = (palette, way, tint = '#ffe2a0') => ({...PALETTES[palette], lit: {tint, way, strong: 0.95}});

/** Which of the two? */
export const challenge = {
  back: (p) => {
    setting(p, 'clouds moonless', PALETTES.rune, 27);
    for (const [x, color] of [[140, '#7fd0ff'], [384, '#ffb45a']]) {
      shine(p, x, 240, 240, color, 0.75);
      beams(p, x, 240, {count: 14, far: 300, color, alpha: 0.35, seed: x});
    }
  },
  layers: [
    {
      draw: (p) => {
        stamp(p, friend(4), {x: 142, y: 214, scale: 1.14, turn: -0.14});
        stamp(p, friend(2), {x: 380, y: 214, scale: 1.14, turn: 0.14});
        sparks(p, 260, 210, 230, {count: 44, color: '#fff0d0', seed: 6, size: 9});
      },
      out: rect(0, 0, W, 400)
    },
    {
      draw: (p) => person(
          p, ['beast', 'cat', 'black', 'hood', 'wide', 'thinks'], {x: 262, y: 396, scale: 0.74},
          lit('rune', [0, -0.9], '#ffe8c8'), 31)
    },
  ]
};

function cup(p, x, y, scale) {
  const place = {x, y, scale}, gold = {
    from: [x - 60 * scale, 0],
    to: [x + 60 * scale, 0],
    stops: [[0, '#fff6d0'], [0.35, '#ffcf5a'], [0.7, '#c8822a'], [1, '#ffe6a0']]
  };
  shine(p, x, y - 20 * scale, 190 * scale, '#ffe08a', 0.9);
  p.fill(
      'M-50 -40C-92 -46 -96 10 -34 20L-30 8C-70 0 -68 -26 -48 -24ZM50 -40C92 -46 96 10 34 20L30 8C70 0 68 -26 48 -24Z',
      gold, {place, shadow: 8});
  p.fill('M-54 -60H54C54 10 30 36 10 42V64H34V80H-34V64H-10V42C-30 36 -54 10 -54 -60Z', gold, {place, shadow: 12});
  p.fill('M-54 -60H54V-50H-54Z', '#fff6d8', {place});
  p.fill(star(0, -10, 24, 10, 5), '#fffbe8', {place, glow: 8, glowColor: '#ffb347'});
}
const PROUD = ['open', 'angry', 'smile'], RAISED = {
  turned: [8, 0],
  gaze: [0.7, 0],
  body: {turn: 0.08},
  arm: {turn: -0.9},
  elbow: {turn: -0.7},
  hand: {turn: 1.4},
  free: {turn: 0.6},
  bend: {turn: -0.8}
};
/** Two leaders and the cup that both want. */
const contest = (palette, sky, heroes) => ({
  back: (p) => {
    lay(p, stadium(W, H, {palette: {sky, light: '#fff0d0'}, moon: [0.5, 0.3, 0.2], seed: 31}));
    shine(p, 260, 390, 260, '#ffd08a', 0.5);
    beams(p, 260, 330, {count: 20, far: 560, alpha: 0.35, seed: 17});
  },
  layers: [
    ...heroes.map(
        (id, i) => ({draw: (p) => standing(p, id, {x: 142, y: 330, scale: 0.84}, RAISED, PROUD), isTurned: i === 1})),
    {draw: (p) => cup(p, 260, 404, 0.92)}
  ]
});
const SIDES = [rect(0, 200, 60, 250), rect(460, 200, 60, 250)];
export const colosseum = contest('banner', ['#2a1240', '#a8486a', '#ffc07a'], [2, 7]);
export const colosseumSpecial = contest('bell', ['#06202e', '#1c6a7a', '#a8e0c0'], [500021, 500025]);

export const competition = {
  back: (p) => {
    setting(p, 'hall dawn', PALETTES.lumen, 33);
    shine(p, 260, 250, 300, '#ffe6a0', 0.4);
    beams(p, 260, 250, {count: 22, far: 600, alpha: 0.4, seed: 4});
  },
  layers: [
    {
      draw: (p) => standing(
          p, 500022, {x: 258, y: 254, scale: 1.08},
          {arm: {turn: -1.5}, elbow: {turn: -0.8}, hand: {turn: 2.1}, free: {turn: 1.4}, bend: {turn: 1.1}}, 'skin_07'),
      out: rect(0, 0, W, 200)
    },
    {draw: (p) => cup(p, 260, 440, 0.8)}
  ]
};

export const gatherings = {
  back: (p) => {
    setting(p, 'camp night', PALETTES.thorn, 35);
    for (const [x, y, size] of [[120, 190, 34], [410, 180, 44], [330, 150, 24], [190, 140, 20]])
      lantern(p, x, y, size, PALETTES.thorn);
    shine(p, 260, 400, 330, '#ffb45a', 0.8);
  },
  layers: [
    {draw: (p) => person(p, ['hood', 'glad', 'ahead'], {x: 262, y: 264, scale: 0.66}, lit('thorn', [0, 0.9]), 42)},
    {
      draw: (p) => person(
          p, ['beast', 'dog', 'brown', 'cap', 'glad', 'hails'], {x: 128, y: 340, scale: 0.68}, lit('thorn', [0.8, 0.5]),
          22),
      out: SIDES[0]
    },
    {
      draw: (p) => person(p, ['crown', 'glad', 'hails'], {x: 394, y: 338, scale: 0.68}, lit('thorn', [-0.8, 0.5]), 51),
      out: SIDES[1]
    },
    {
      draw: (p) => {
        lantern(p, 262, 440, 118, PALETTES.ember);
        sparks(p, 262, 360, 170, {count: 30, color: '#ffe0a0', seed: 18, size: 6});
      }
    },
  ]
};
