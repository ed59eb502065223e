// Home's tab "Battle".
import {circle, polygon, rect, star} from '../../lib/draw.mjs';
import {figure} from '../motifs.mjs';
import {stamp} from '../paper.mjs';
import {person} from '../people.mjs';
import {setting} from '../places.mjs';
import {puppet} from '../puppets.mjs';
import {PALETTES} from '../scenery.mjs';

import {beams, clash, friend, H, shine, W} from './stage.mjs';

const GOLD = '#e6bd62';
const QUEEN = {
  palette: 'ember',
  colors: ['#4a1230', '#c2304a', '#fff0cc', '#ffc23a'],
  skin: '#8a5838',
  hair: '#f4f0ff',
  eye: '#3aa0d8',
  cut: 'bob',
  wears: 'crown',
  lit: {tint: '#ffe2a0', way: [0.8, -0.6], strong: 0.95},
  // her cloak and her hair stay behind where she has been
  behind: (cut) => {
    cut('M30 -60C-50 -84 -110 -60 -150 -104C-150 -50 -176 -30 -206 -16C-170 6 -176 50 -190 84C-150 84 -140 110 -140 150H70Z',
        '#7c1838', {shadow: 12});
    cut('M10 -50C-50 -60 -90 -40 -128 -66C-124 -26 -140 -4 -160 10C-132 26 -134 60 -142 92C-112 92 -100 116 -96 150H60Z',
        '#b02a48', {shadow: 8});
    cut('M20 -214C-40 -226 -76 -196 -128 -214C-116 -180 -140 -160 -170 -152C-136 -136 -146 -104 -166 -84C-120 -76 -90 -76 -40 -60Z',
        '#f4f0ff', {shadow: 9});
    cut('M-30 -190C-70 -186 -90 -170 -130 -176C-104 -156 -112 -132 -142 -112C-104 -110 -80 -104 -50 -96Z', '#c4b8ea',
        {shadow: 0, alpha: 0.8});
  },
  dress: (cut, c) => {
    cut('M-38 -66C-88 -56 -84 30 -112 130H112C84 40 88 -56 38 -66C18 -48 -18 -48 -38 -66Z', c.middle, {shadow: 12});
    cut('M-60 -20L0 -44L60 -20L46 48L0 70L-46 48Z', GOLD, {shadow: 8});
    cut('M0 -44L60 -20L46 48L0 70Z', '#b07a30', {shadow: 0, alpha: 0.55});
    cut(star(0, 8, 26, 10, 5), c.light, {shadow: 4});
    cut('M-34 56L0 78L34 56L60 130H-60Z', c.light, {shadow: 6});
    cut('M-48 -72C-20 -44 20 -44 48 -72L58 -50C24 -20 -24 -20 -58 -50Z', c.accent, {shadow: 5});
  },
  holds: (cut) => {
    cut('M-9 0L-12 -122L0 -158L12 -122L9 0Z', '#fffaf0', {glow: 9, glowColor: '#ffe2a0'});
    cut('M0 -4V-158L12 -122L9 0Z', '#b8c4e8', {shadow: 0});
    cut('M-40 -6C-18 8 18 8 40 -6L34 12C16 20 -16 20 -34 12ZM-5 12H5V48H-5Z', GOLD);
    cut(circle(0, 54, 9), '#ff5a4a', {glow: 8});
  }
};
const RIVAL = {
  palette: 'dusk',
  colors: ['#160f34', '#3c3474', '#8f88c8', '#7a4fd0'],
  skin: '#2a2456',
  hair: '#221a48',
  cut: '',
  lit: {tint: '#ffcf8a', way: [0.7, -0.5], strong: 0.9},
  wears: () => {},
  head: (cut) => {
    cut('M-40 -50C-80 -60 -96 -100 -84 -138C-72 -108 -52 -92 -20 -84ZM40 -50C80 -60 96 -100 84 -138C72 -108 52 -92 20 -84Z',
        '#d8cfe8', {shadow: 7});
    cut('M-48 24C-62 -106 62 -106 48 24L24 46H-24Z', '#3c3474', {shadow: 9});
    cut('M0 -84V46H24L48 24C62 -106 10 -84 0 -84Z', '#1c1644', {shadow: 0, alpha: 0.55});
    cut('M-40 -22L-6 -8V6L-34 0ZM40 -22L6 -8V6L34 0Z', '#ffd27a', {glow: 16, glowColor: '#ff7a3a'});
    cut('M-4 -20H4V40L0 46L-4 40Z', '#5a529a', {shadow: 3});
  },
  dress: (cut, c) => {
    cut('M-44 -66C-110 -60 -104 40 -116 130H116C104 40 110 -60 44 -66Z', c.middle, {shadow: 12});
    cut('M-50 -40L0 -54L50 -40L40 60L0 84L-40 60Z', c.dark, {shadow: 6});
    cut('M0 -30L20 10L0 50L-20 10Z', c.accent, {glow: 10});
  },
  holds: () => {}
};
const rival = (p) => puppet(p, RIVAL, {x: W - 402, y: 308, scale: 0.94}, {
  body: {turn: -0.1},
  head: {turn: 0.02},
  arm: {turn: 1.1},
  elbow: {turn: 0.3},
  hand: {turn: -0.95},
  free: {turn: 0.5}
});
function rivalsBlade(p) {
  const place = {x: 398, y: 444, turn: -0.44, scale: 0.96};
  const cold = {from: [320, 240], to: [400, 440], stops: [[0, '#fff0d0'], [0.4, '#a8a0dc'], [1, '#4a4288']]};
  p.fill('M-13 0L-16 -190L0 -226L16 -190L13 0Z', cold, {place, shadow: 8});
  p.fill('M0 0V-226L16 -190L13 0Z', '#1c1644', {place, alpha: 0.5});
  p.fill('M-44 -8H44V6H-44ZM-6 6H6V44H-6Z', '#b0a8dc', {place, shadow: 5});
  p.fill(circle(0, 22, 16, 15), '#3c3474', {place, shadow: 5});
}
const LUNGE = {
  turned: [8, 0],
  gaze: [0.9, 0.3],
  body: {turn: 0.26},
  head: {turn: -0.2},
  arm: {turn: -0.85},
  elbow: {turn: -0.3},
  hand: {turn: 2.2},
  free: {turn: 1},
  bend: {turn: -1}
};
export const rank = {
  back: (p) => {
    setting(p, 'gate dusk', PALETTES.ember, 27);
    shine(p, 386, 352, 360, '#ffb45a', 0.8);
    beams(p, 386, 352, {count: 22, far: 640, alpha: 0.45, seed: 12});
  },
  layers: [
    {draw: rival, isTurned: true}, {draw: rivalsBlade}, {
      draw: (p) => puppet(p, QUEEN, {x: 144, y: 236, scale: 1.2}, LUNGE, ['open', 'angry', 'smile']),
      out: polygon([[90, 0], [W, 0], [W, 480], [250, 480], [250, 120], [90, 120]])
    },
    {draw: (p) => clash(p, 362, 374, 84)}
  ]
};

const lit = (palette, way, tint = '#ffe2a0') => ({...PALETTES[palette], lit: {tint, way, strong: 0.95}});
const someone = (words, x, y, scale, palette, id = 11) => (p) =>
    person(p, words.split(' '), {x, y, scale}, palette, id);

export const free = {
  back: (p) => {
    setting(p, 'meadow dawn', PALETTES.thorn, 31);
    shine(p, 260, 330, 300, '#fff0b8', 0.4);
  },
  layers: [
    {
      draw: (p) => [[4, 104, 150, -0.5], [0, 420, 150, 0.42], [3, 262, 104, 0.1]].forEach(
          ([i, x, y, turn]) => stamp(p, friend(i), {x, y, scale: 0.56, turn})),
      out: rect(0, 0, W, 230)
    },
    {draw: someone('cap glad hails sword', 164, 286, 0.86, lit('thorn', [0.7, -0.6]), 40), out: rect(0, 120, 60, 250)},
    {
      draw: someone('beast fox red hood glad aside', 366, 300, 0.86, lit('thorn', [-0.7, -0.6]), 23),
      out: rect(460, 120, 60, 250)
    },
  ]
};
export const room = {
  back: (p) => {
    setting(p, 'hearth lamp', PALETTES.rune, 3);
    p.fill(
        rect(0, 0, W, H),
        {center: [260, 360], radius: 430, stops: [[0, '#1c0c2c00'], [0.55, '#1c0c2c66'], [1, '#0c0822d8']]});
    shine(p, 260, 350, 330, '#ffb45a', 0.7);
  },
  layers: [
    {draw: someone('hood glad ahead', 152, 232, 0.74, lit('rune', [0.6, 0.6]), 40), out: rect(0, 0, W, 90)},
    {
      draw: someone('beast bear brown hat glad aside', 372, 240, 0.74, lit('rune', [-0.6, 0.6]), 22),
      out: rect(0, 0, W, 110)
    },
    {
      draw: (p) => {
        const top = {x: 260, y: 440, scale: 1};
        p.fill(
            'M-214 -34H214L250 50H-250Z',
            {center: [260, 410], radius: 260, stops: [[0, '#e8a868'], [0.5, '#94583a'], [1, '#4a2a30']]},
            {place: top, shadow: 16});
        p.fill('M-250 50H250V86H-250Z', '#3a2028', {place: top});
        [[1, 150, 436, -0.5], [2, 196, 452, -0.15], [4, 330, 452, 0.15], [5, 378, 436, 0.5]].forEach(
            ([i, x, y, turn]) => stamp(p, friend(i), {x, y, scale: 0.34, turn, shadow: 6}));
        figure(p, 'candle', {x: 262, y: 366, scale: 0.62}, PALETTES.rune);
        shine(p, 262, 330, 120, '#fff0b8', 0.7);
      }
    },
  ]
};
