// Large beings and things of paper for home's cards.
import {blend, circle, random, star, stroke} from '../../lib/draw.mjs';
import {edge} from '../paper.mjs';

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
export function dragon(p, x, y, scale, {skin, belly, wing}) {
  const place = {x, y, scale}, cut = paper(p, place, '#ffe6b0');
  const left = paper(p, {...place, sx: -scale * 0.86, sy: scale * 0.9, turn: 0.1}, '#ffe6b0');
  const right = paper(p, {...place, sx: scale * 0.9, sy: scale}, '#ffe6b0');
  for (const [draw, tone] of [[left, blend(wing, '#1a0a2a', 0.3)], [right, wing]]) {
    draw(WING, tone, {shadow: 14});
    draw(
        [[214, -200], [236, -116], [208, -56], [168, -8]]
            .map((end) => stroke([[42, 24], [end[0] * 0.6, end[1] * 0.72 - 10], end], 5))
            .join(''),
        skin, {shadow: 4});
  }
  cut('M-44 240C-56 180 -66 150 -50 110C-30 70 36 50 22 0C10 -40 -30 -50 -46 -84L6 -122C56 -104 96 -54 88 4C82 60 44 80 50 130C52 170 46 200 46 240Z',
      skin, {shadow: 14});
  cut('M-44 240C-56 180 -66 150 -50 110C-30 70 36 50 22 0C14 -30 -10 -44 -30 -62L-10 -70C20 -50 48 -30 46 6C44 56 -8 80 -6 130C-4 170 -2 200 0 240Z',
      belly, {shadow: 3});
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
/** What a dragon breathes, from its mouth at x, y to the left: paper upon paper, each brighter than the one below. */
export function fire(p, x, y, scale) {
  const curl =
      'M6 -12C-44 -34 -92 -20 -110 20C-124 56 -96 92 -62 78C-40 68 -44 38 -66 44C-56 22 -24 36 -26 68C-28 112 -100 126 -134 82' +
      'C-150 110 -176 108 -186 92C-168 92 -158 78 -156 58C-174 60 -188 48 -190 28C-176 36 -162 30 -152 12C-166 2 -168 -20 -156 -38' +
      'C-150 -22 -138 -20 -122 -30C-122 -48 -108 -60 -90 -62C-94 -50 -84 -44 -70 -44C-40 -44 -14 -24 6 4Z';
  [['#c8302a', 1], ['#ff7a2a', 0.84], ['#ffc04a', 0.66], ['#fff4c0', 0.46]].forEach(
      ([tone, size], i) => p.fill(curl, tone, {
        place: {x: x - (1 - size) * 12 * scale, y: y + (1 - size) * 6 * scale, scale: scale * size},
        shadow: i ? 4 : 0,
        glow: i ? 0 : 22,
        glowColor: '#ff8a3a'
      }));
}
/** A whale in the air, its head to the right. */
export function whale(p, place) {
  const cut = paper(p, place, '#e8f4ff');
  cut('M-176 2C-210 -12 -236 -46 -262 -54C-264 -24 -250 -4 -232 6C-252 20 -260 44 -252 66C-228 48 -204 22 -176 12Z',
      '#2a58b0');
  cut('M-190 -8C-150 -30 -110 -74 -20 -90C76 -102 158 -74 180 -20C190 6 178 24 150 32C90 58 10 64 -60 38C-110 20 -150 16 -190 12Z',
      '#3a74d0', {shadow: 14});
  cut('M182 -10C154 6 112 6 72 8C20 14 -20 30 -64 36C8 64 90 58 150 32C174 24 186 8 182 -10Z', '#f2f6ff', {shadow: 5});
  p.fill(
      [[10, 30, -24, 44], [46, 22, 20, 50], [82, 18, 62, 48], [116, 16, 102, 42]]
          .map(([a, b, c, d]) => stroke([[a, b], [c, d]], 3))
          .join(''),
      '#8aa4dc', {place});
  cut('M44 26C36 66 4 104 -46 112C-42 80 -16 46 4 24Z', '#2a58b0', {shadow: 9});
  p.fill(circle(126, -10, 11), '#ffffff', {place, shadow: 3});
  p.fill(circle(129, -9, 7.5), '#1a1430', {place});
  p.fill(circle(131, -13, 2.8), '#ffffff', {place});
  const stars = [[-120, -28], [-70, -54], [-30, -34], [20, -62], [70, -50], [50, -22]];
  p.fill(stroke(stars, 1.8), '#ffe9a8', {place, alpha: 0.7});
  p.fill(stars.map(([x, y]) => star(x, y, 12, 4, 4)).join(''), '#fff6d0', {place, glow: 8, glowColor: '#ffd27a'});
}
/** Water that has been broken through, as a crown around x, y. */
export function splash(p, x, y) {
  const
      next = random(4),
      crown =
          'M-118 -8C-70 32 70 32 118 -8C128 -30 150 -44 160 -76C132 -72 108 -56 92 -28C88 -54 92 -76 80 -100C62 -82 52 -58 48 -22C36 -40 26 -48 14 -70' +
      'C2 -52 -6 -40 -16 -18C-24 -50 -38 -78 -58 -94C-66 -68 -64 -48 -66 -24C-86 -52 -116 -66 -150 -72C-138 -44 -124 -30 -118 -8Z';
  [['#2a58b0', 1.06], ['#6aa8f0', 0.92], ['#f0f8ff', 0.74]].forEach(
      ([tone, size]) => p.fill(crown, tone, {place: {x, y: y + (1 - size) * 20, scale: size}, shadow: 8}));
  const drops = Array.from({length: 16}, (_, i) => {
    const angle = -2.7 + i * 0.15 + next() * 0.1, r = 110 + next() * 80;
    return circle(x + Math.cos(angle) * r, y + Math.sin(angle) * r, 3 + next() * 6);
  });
  p.fill(drops.join(''), '#d8ecff', {shadow: 4});
}
export function feather(p, place, tone) {
  const cut = paper(p, place, '#fff6e0');
  cut('M0 40L-4 0C-46 -50 -48 -130 6 -206C22 -186 34 -160 36 -130L22 -126L36 -112C36 -86 30 -70 24 -56L12 -58L18 -42C12 -26 6 -12 4 0Z',
      '#fff6f0');
  cut('M2 -10C-24 -60 -24 -130 6 -206C14 -130 14 -60 4 -10Z', tone, {shadow: 0, alpha: 0.7});
  cut(stroke([[0, 44], [0, -30], [4, -150]], 3), '#c8903a', {shadow: 2});
}
