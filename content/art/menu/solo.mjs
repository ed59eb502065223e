// Home's tab "Story".
import {circle, rect, stroke} from '../../lib/draw.mjs';
import {figure} from '../motifs.mjs';
import {person} from '../people.mjs';
import {setting} from '../places.mjs';
import {PALETTES} from '../scenery.mjs';

import {beams, clash, H, shine, sparks, W} from './stage.mjs';

const LIT = '#ffd08a';
const by = (palette, way, tint = LIT) => ({...PALETTES[palette], lit: {tint, way, strong: 1}});

/** What rises from the pages: a castle on its rock, a ship on its wave and a dragon around the moon, all of paper. */
function tale(p, x, y, scale) {
  const at = {x, y, scale}, paper = {from: [x, y - 200], to: [x, y], stops: [[0, '#fffaf0'], [1, '#ffd79a']]};
  const fold = {place: at, shadow: 5, glow: 5, glowColor: '#ffc46a'};
  p.fill(
      'M-64 0L-50 -34L-30 -40V-86H-34L-18 -112L-2 -86H-6V-58H10V-98H6L24 -130L42 -98H38V-50L56 -30L70 0Z', paper, fold);
  p.fill('M24 -130L42 -98H38V-50L56 -30L70 0H24ZM-18 -112L-2 -86H-6V-40H-18Z', '#d8935a', {place: at, alpha: 0.42});
  p.fill(rect(-24, -76, 8, 13, 4) + rect(18, -86, 9, 14, 4) + rect(-2, -24, 14, 24, 7), '#a3502e', {place: at});
  p.fill('M24 -130V-152L44 -144L24 -137ZM-18 -112V-130L-34 -123L-18 -117Z', '#e0503e', {place: at, shadow: 3});
  const ship = {x: x - 84 * scale, y: y - 74 * scale, scale, turn: -0.1};
  p.fill('M-32 0H34L22 20H-20ZM0 -4V-46L28 -8ZM-4 -4V-38L-24 -8Z', paper, {...fold, place: ship});
  p.fill('M0 -4V-46L28 -8Z', '#e0503e', {place: ship, alpha: 0.75});
  p.fill('M-44 22C-34 8 -24 8 -16 18C-8 26 2 26 10 16C18 8 28 10 40 24Z', '#7fc4d8', {place: ship, shadow: 4});
  const worm = {x: x + 84 * scale, y: y - 96 * scale, scale};
  p.fill(
      'M-30 60C-60 30 -40 0 -14 4C14 8 20 -8 6 -22L-18 -30L-40 -24L-34 -40L-10 -52L-2 -66L6 -50C40 -34 44 14 8 26C-14 32 -16 46 10 62Z',
      '#e8643e', {...fold, place: worm});
  p.fill('M12 -8C30 -50 60 -58 84 -52C66 -40 70 -28 56 -20C56 -8 40 0 22 8Z', '#ffb45a', {...fold, place: worm});
  p.fill(circle(-16, -40, 3.4), '#3a1424', {place: worm});
}
function book(p) {
  tale(p, 254, 414, 1.12);
  const place = {x: 260, y: 440, scale: 1.5};
  p.fill('M-92 -22L0 4L92 -22V8L0 36L-92 8Z', '#a83a34', {place, shadow: 12});
  p.fill(
      'M-86 -30C-54 -42 -22 -32 0 -10C22 -32 54 -42 86 -30V2C54 -8 22 4 0 24C-22 4 -54 -8 -86 2Z',
      {center: [260, 420], radius: 150, stops: [[0, '#fffdf0'], [0.5, '#ffe9b8'], [1, '#e8a868']]}, {place, shadow: 6});
  p.fill(
      [-1, 1].flatMap((s) => [0, 1, 2].map((i) => stroke([[s * 20, i * 8 - 12], [s * 74, i * 8 - 18]], 1.6))).join(''),
      '#b0643c', {place, alpha: 0.55});
  sparks(p, 262, 330, 190, {count: 46, color: '#fff0b8', seed: 15, size: 8});
}
const listener = (words, x, palette, way) => (p) =>
    person(p, ['beast', ...words], {x, y: 400, scale: 0.64}, by(palette, [way, -0.5]), 21);
export const story = {
  back: (p) => {
    setting(p, 'library night', PALETTES.dusk, 21);
    p.fill(
        rect(0, 0, W, H),
        {center: [260, 380], radius: 420, stops: [[0, '#2a0f2a00'], [0.5, '#1c0c2c66'], [1, '#0c0822d8']]});
    shine(p, 260, 400, 330, '#ff9b4a', 0.75);
    beams(p, 260, 410, {count: 15, far: 430, from: -2.9, to: -0.25, alpha: 0.34, seed: 4});
  },
  layers: [
    {
      draw: (p) =>
          person(p, ['hood', 'old', 'glad', 'ahead'], {x: 258, y: 144, scale: 0.86}, by('lumen', [0, 0.8]), 40),
      out: rect(150, 0, 220, 90)
    },
    {draw: book}, {draw: listener(['cat', 'black', 'wide', 'upward'], 100, 'lumen', 0.8), out: rect(0, 200, 64, 236)},
    {draw: listener(['fox', 'red', 'glad', 'aside'], 424, 'thorn', -0.8), out: rect(456, 200, 64, 236)}
  ]
};

const someone = (words, x, y, scale, palette, id = 11) => (p) =>
    person(p, words.split(' '), {x, y, scale}, palette, id);
export const quest = {
  back: (p) => {
    setting(p, 'road dawn', PALETTES.dusk, 9);
    shine(p, 180, 300, 300, '#ffd9a0', 0.5);
  },
  layers: [
    {draw: (p) => figure(p, 'signpost', {x: 366, y: 214, scale: 1.5}, PALETTES.dusk), out: rect(0, 0, W, 260)}, {
      draw: someone('cap staff glad hails', 180, 268, 0.98, by('dusk', [-0.7, -0.6], '#fff0c8'), 12),
      out: rect(0, 60, 60, 340)
    },
    {draw: someone('beast dog brown hood lantern wide upward', 384, 404, 0.62, by('dusk', [-0.7, -0.6], '#fff0c8'), 32)}
  ]
};
export const practice = {
  back: (p) => {
    setting(p, 'field dusk', PALETTES.ember, 17);
    shine(p, 262, 300, 330, '#ffb45a', 0.6);
  },
  layers: [
    {draw: someone('beast bear brown armour sword cross strikes', 352, 246, 0.98, by('ember', [-0.8, -0.4]), 22)},
    {draw: someone('helm sword shield cross lifts', 142, 344, 0.8, by('ember', [0.8, -0.5]), 12)},
    {draw: (p) => clash(p, 230, 226, 66)}
  ]
};
