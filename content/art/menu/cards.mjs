// Home's tabs "Cards" and "Shop".
import {blend, circle, Picture, polygon, random, rect, stroke} from '../../lib/draw.mjs';
import {sleeve} from '../goods.mjs';
import {edge, lay, stamp} from '../paper.mjs';
import {setting} from '../places.mjs';
import {puppet} from '../puppets.mjs';
import {land, PALETTES, sky} from '../scenery.mjs';
import {pack} from '../shop.mjs';

import {beams, friend, H, realCard, shine, sparks, standing, W} from './stage.mjs';

const night = (palette, seed, moon) => (p) => {
  sky(p, palette, {seed, moon, stars: 120, clouds: 0.7, shine: 0.7});
  land(p, palette, {seed, low: 0.66, trees: 7, rough: 0.6});
};
const paper = (p, place, light) => (shape, tone, {shadow = 9, ...more} = {}) => {
  const ends = {from: [place.x - 90, place.y - 190], to: [place.x + 90, place.y + 150]};
  p.fill(
      shape, {...ends, stops: [[0, blend(tone, '#fff0c8', 0.3)], [0.5, tone], [1, blend(tone, '#1a0a2a', 0.4)]]},
      {place, shadow, ...more});
  if (shadow > 4) edge(p, p.cover(shape, place, 2), light, 3, [-0.7, -0.7], 0.9);
};
const WING =
    'M30 10C60 -90 120 -176 214 -200C206 -164 224 -140 236 -116C206 -112 204 -84 208 -56C180 -56 172 -34 168 -8C140 -14 122 4 110 34C90 20 60 30 40 50Z';
/** It looks to the left and comes out of (x, y), where its neck begins. */
function dragon(p, x, y, scale, {skin, belly, wing}) {
  const place = {x, y, scale}, cut = paper(p, place, '#ffe6b0');
  const left = paper(p, {...place, sx: -scale * 0.86, sy: scale * 0.9, turn: 0.1}, '#ffe6b0');
  for (const [draw, tone] of [[left, blend(wing, '#1a0a2a', 0.3)], [cut, wing]]) {
    draw(WING, tone, {shadow: 14});
    draw(
        [[214, -200], [236, -116], [208, -56], [168, -8]]
            .map((end) => stroke([[42, 24], [end[0] * 0.6, end[1] * 0.72 - 10], end], 5))
            .join(''),
        skin, {shadow: 4});
  }
  cut('M-34 130C-70 70 36 50 22 0C10 -40 -30 -50 -46 -84L6 -122C56 -104 96 -54 88 4C82 60 30 70 62 130Z', skin,
      {shadow: 14});
  cut('M-34 130C-70 70 36 50 22 0C14 -30 -10 -44 -30 -62L-10 -70C20 -50 48 -30 46 6C44 56 -20 80 8 130Z', belly,
      {shadow: 3});
  cut([[58, -96], [84, -60], [94, -18], [84, 24], [62, 60]]
          .map(([u, v], i) => `M${u - 12} ${v - 12}L${u + 24 - i * 2} ${v - 12}L${u - 4} ${v + 16}Z`)
          .join(''),
      belly, {shadow: 4});
  cut('M-74 -70L-112 -54L-108 -40L-62 -38C-36 -36 -10 -48 -4 -70Z', blend(skin, '#3a0a1a', 0.3), {shadow: 6});
  cut('M-96 -62L-100 -52L-90 -56L-86 -46L-78 -56L-72 -46L-64 -58Z', '#fffaf0', {shadow: 0});
  cut('M22 -92C20 -134 -20 -150 -58 -138C-86 -128 -100 -112 -134 -104C-142 -94 -138 -82 -128 -78L-60 -74C-30 -60 10 -64 22 -92Z',
      skin, {shadow: 10});
  cut('M-126 -79L-120 -68L-112 -79ZM-104 -78L-98 -66L-90 -77Z', '#fffaf0', {shadow: 0});
  cut('M-12 -136C0 -176 40 -200 84 -196C54 -180 40 -156 26 -118ZM-36 -142C-34 -172 -10 -200 26 -208C4 -186 -4 -164 -8 -138Z',
      '#fff0d0', {shadow: 6});
  cut('M-60 -118C-46 -128 -30 -124 -26 -110C-40 -104 -54 -106 -60 -118Z', '#ffe05a',
      {shadow: 0, glow: 10, glowColor: '#ffb030'});
  cut('M-44 -122L-39 -113L-44 -105L-48 -113Z', '#2a0a1a', {shadow: 0});
  cut('M-66 -124C-50 -140 -28 -138 -18 -116C-34 -128 -48 -128 -66 -124Z', blend(skin, '#3a0a1a', 0.45), {shadow: 3});
  cut(circle(-122, -92, 3.4), '#3a0a1a', {shadow: 0});
}
/** Nothing is left of it from `end` on. */
function fadeOut(picture, from, end) {
  const {width, data} = picture;
  for (let i = from * width * 4; i < data.length; i++)
    data[i] *= Math.max(0, 1 - (Math.floor(i / width / 4) - from) / (end - from));
  return picture;
}
const HOARD = {
  id: 940,
  clan: 4,
  art: 'tower / pass fire near'
};

export const deck = {
  back: (p) => {
    night(PALETTES.rune, 5, [330, 190, 92])(p);
    shine(p, 262, 330, 300, '#ff9a5a', 0.5);
    beams(p, 262, 360, {count: 16, far: 520, alpha: 0.3, seed: 7});
  },
  layers: [
    {
      draw: (p) => {
        stamp(p, friend(1), {x: 132, y: 350, scale: 1, turn: -0.34});
        stamp(p, friend(0), {x: 400, y: 346, scale: 1, turn: 0.32});
        stamp(p, realCard(HOARD, 3, [7, 7, 7]), {x: 264, y: 372, scale: 1.36, turn: -0.03});
      }
    },
    {
      draw: (p) => {
        const beast = new Picture(W, H);
        dragon(beast, 274, 322, 1.05, {skin: '#e2542e', belly: '#ffd28a', wing: '#a02a4c'});
        lay(p, fadeOut(beast, 390, 452));  // into the card that it comes from
        sparks(p, 150, 210, 130, {count: 30, color: '#ffd27a', seed: 12, size: 9});
      },
      out: rect(0, 0, W, 330)
    },
  ]
};
export const cards = {
  back: (p) => {
    setting(p, 'library night', PALETTES.thorn, 12);
    p.fill(rect(0, 0, W, H), {center: [260, 300], radius: 420, stops: [[0, '#0a1c2a00'], [1, '#06101ce0']]});
    shine(p, 260, 300, 300, '#7fe0b0', 0.45);
  },
  layers: [
    {
      draw: (p) => {
        [5, 3, 0, 1, 4].forEach((i, n) => stamp(p, friend(i), {
                                  x: [112, 408, 150, 372, 262][n],
                                  y: [392, 392, 236, 236, 178][n],
                                  scale: 0.78,
                                  turn: [-0.2, 0.2, -0.12, 0.12, 0][n]
                                }));
        shine(p, 262, 350, 220, '#fff0b8', 0.6);
        stamp(p, friend(2), {x: 262, y: 364, scale: 1.12});
        sparks(p, 262, 350, 210, {count: 40, color: '#fff4c8', seed: 9, size: 9});
      }
    },
  ]
};

const PACK = {
  x: 260,
  y: 424,
  scale: 1.18
};
const tear = (way) => {
  const next = random(9),
        teeth = Array.from({length: 25}, (_, i) => [i * 24 - 30, 296 + (i % 2 ? -7 : 7) + next() * 8]);
  return polygon([...teeth, [W + 40, way], [-40, way]]);
};
export const packs = {
  back: (p) => {
    night(PALETTES.ember, 14, [260, 250, 110])(p);
    shine(p, 260, 300, 400, '#ffc46a', 0.85);
    beams(p, 260, 300, {count: 24, far: 620, alpha: 0.5, seed: 21});
  },
  layers: [
    {
      draw: (
          p) => [[1, 140, 234, -0.42], [3, 380, 234, 0.42], [0, 182, 164, -0.22], [4, 338, 164, 0.22], [2, 260, 138, 0]]
                    .forEach(([i, x, y, turn]) => stamp(p, friend(i), {x, y, scale: 0.78, turn})),
      out: rect(0, 0, W, 120)
    },
    {
      draw: (p) => {
        shine(p, 260, 296, 170, '#fff4c8', 1);
        const whole = new Picture(W, H), top = new Picture(W, H);
        pack(whole, {...PACK, palette: 'rune', art: 'lantern', zoom: 0});
        lay(p, whole, p.cover(tear(H)));
        lay(top, whole, p.cover(tear(0)));
        const hero = new Picture(W, H), {x, y, scale} = PACK;
        puppet(
            hero, 3, {x: x - 2, y: y + 6, scale: 0.62}, {
              turned: [-5, 0],
              arm: {turn: -0.7},
              elbow: {turn: -0.5},
              hand: {turn: 1.3},
              free: {turn: 1.3},
              bend: {turn: 1}
            },
            'skin_07');
        lay(p, hero, p.cover(`M-200 -400H200V0H76V80H-76V0H-200Z`, {x, y, scale}));
        stamp(p, top.part(120, 230, 280, 82), {x: 412, y: 326, scale: 0.62, turn: 0.62, shadow: 0});
        sparks(p, 260, 220, 230, {count: 60, color: '#fff4c8', seed: 31, size: 10});
      }
    },
  ]
};

export const crystal = {
  back: (p) => {
    night(PALETTES.rune, 19, [260, 300, 130])(p);
    shine(p, 260, 320, 360, '#8fd4ff', 0.7);
    beams(p, 260, 330, {count: 20, far: 560, color: '#bfe6ff', alpha: 0.4, seed: 3});
  },
  layers: [
    {
      draw: (p) => {
        for (const [x, y, size, turn] of [
                 [128, 372, 84, -0.3], [398, 364, 92, 0.28], [200, 300, 96, -0.12], [330, 286, 104, 0.14],
                 [262, 300, 176, 0]])
          stone(p, x, y, size, turn);
        sparks(p, 260, 280, 230, {count: 60, color: '#e8f8ff', seed: 5, size: 11});
      },
      out: rect(0, 0, W, 200)
    },
  ]
};
/** A cut stone; each face takes the light in its own way. */
function stone(p, x, y, size, turn) {
  const place = {x, y, scale: size / 100, turn},
        face = (points, tone, alpha) => p.fill(polygon(points), tone, {place, alpha});
  p.fill(
      polygon([[-36, -100], [36, -100], [74, -44], [0, 100], [-74, -44]]),
      {from: [x, y - size], to: [x, y + size], stops: [[0, '#eafaff'], [0.45, '#74bff4'], [1, '#274fb0']]},
      {place, shadow: 14, glow: size * 0.2, glowColor: '#8fd4ff'});
  face([[-36, -100], [0, -44], [-74, -44]], '#ffffff', 0.5);
  face([[-36, -100], [36, -100], [0, -44]], '#ffffff', 0.75);
  face([[36, -100], [74, -44], [0, -44]], '#5aa4ec', 0.35);
  face([[-74, -44], [0, -44], [0, 100]], '#ffffff', 0.16);
  face([[-74, -44], [-34, -44], [0, 100]], '#ffffff', 0.22);
  face([[38, -44], [74, -44], [0, 100]], '#12266c', 0.32);
}

const edged = (sheet) => new Picture(sheet.width + 4, sheet.height + 4).put(sheet, 2, 2);
const shopOf = (palette, leader, looks, light) => ({
  back: (p) => {
    night(PALETTES[palette], 8, [330, 170, 80])(p);
    shine(p, 260, 300, 340, light, 0.6);
  },
  layers: [
    {
      draw: (p) => looks.forEach(
          (look, i) => stamp(
              p, edged(sleeve(look).half()),
              {x: [134, 390, 190, 332][i], y: [330, 330, 226, 226][i], scale: 0.92, turn: [-0.3, 0.3, -0.12, 0.12][i]}))
    },
    {
      draw:
          (p) =>
              standing(
                  p, leader, {x: 258, y: 268, scale: 1.04}, {
                    turned: [-6, 0],
                    gaze: [-0.4, 0],
                    head: {turn: -0.05},
                    arm: {turn: -0.75},
                    elbow: {turn: -0.7},
                    hand: {turn: 1.35},
                    free: {turn: 0.9},
                    bend: {turn: 1.2}
                  },
                  'skin_03'),
      out: rect(0, 0, W, 140)
    },
  ]
});
export const supply = shopOf('dusk', 500011, [0, 7, 5, 9], '#ffb0c8');
export const supplySpecial = shopOf('ember', 500024, [4, 8, 6, 10], '#ffd27a');
