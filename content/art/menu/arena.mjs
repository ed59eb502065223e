// The tab "Arena" at home. The upper third of a contest's card is empty, for its dates.
import {circle, polygon, random, rect, star, stroke, xy} from '../../lib/draw.mjs';
import {stadium} from '../arena.mjs';
import {lay, stamp} from '../paper.mjs';
import {sky} from '../scenery.mjs';
import {cardOf} from '../shown_cards.mjs';

import {act, clasp, furred, grip, reach, someone} from './cast.mjs';

import {beams, H, shine, sparks, sunburst, W} from './stage.mjs';

/** A confident smile, for somebody who has already decided. */
const smirk = (cut) => {
  const flat = {shadow: 0};
  cut('M-19 22C-20 8 -2 6 6 13C14 6 32 8 31 22C32 35 18 42 6 42C-6 42 -19 35 -19 22Z', '#8d88b8', {shadow: 3});
  cut('M-2 8H14L6 17Z', '#f08a80', flat);
  cut('M16 31L24 27L23 38Z', '#fffaf0', flat);
  cut(
    stroke(xy([6, 16, 6, 24]), 3) + stroke(xy([-8, 30, -2, 31, 6, 31, 16, 30, 24, 25, 29, 15]), 3.2),
    '#1f1428',
    flat,
  );
};
const CAT = furred(
  'cat black cross',
  {colors: ['#2a2458', '#7a4ab0', '#d8c8ff', '#ffc23a'], dress: 'coat ruff scarf', number: 0, wears: smirk},
  {turned: [8, 4], gaze: [0.9, 0.5]},
);
const CHOOSES = {who: CAT, at: {x: 260, y: 226, scale: 1.12}, hold: [396, 430, 0.2, -1], free: [124, 430, -0.2, 1]};
/** Drafts: a choice between two pairs. */
export const challenge = {
  lamp: {at: [330, 320], reach: 300, dark: '#6c5cb0', rim: '#e6d8ff'},
  back: (p) => {
    sky(
      p,
      {sky: ['#241a5c', '#6a4aa0', '#e0a0c0'], light: '#f0e0ff'},
      {seed: 27, moon: [250, 190, 130], stars: 120, clouds: 0.8, horizon: 0.9},
    );
    beams(p, 260, 330, {count: 20, far: 560, color: '#ffd08a', alpha: 0.5, seed: 8});
    shine(p, 400, 260, 280, '#ff9a4a', 0.8);
    shine(p, 110, 260, 240, '#6ab0ff', 0.7);
  },
  layers: [
    {
      draw: (p) => {
        act(p, CHOOSES);
        for (const s of [-1, 1])
          reach(
            p,
            xy([74, 342, 84, 420, 116, 462, 146, 434]).map(([x, y]) => [260 + s * x, y]),
            '#8a54c4',
          );
      },
      out: rect(0, 0, W, 120),
    },
    {
      draw: (p) => {
        stamp(p, cardOf('colossus'), {x: 98, y: 308, scale: 0.82, turn: -0.16});
        stamp(p, cardOf('dancer'), {x: 422, y: 308, scale: 0.82, turn: 0.16});
      },
      out: rect(0, 0, W, 480),
      isLight: true,
    },
    {
      draw: (p) => {
        for (const s of [-1, 1]) clasp(p, [260 + s * 144, 424], '#5a5484', {turn: s * 0.5, scale: 1.2, isPaw: true});
      },
    },
    {draw: (p) => sparks(p, 428, 300, 120, {count: 24, color: '#fff0d0', seed: 6, size: 9}), isLight: true},
  ],
};

function cup(p, x, y, scale) {
  const place = {x, y, scale};
  const gold = {
    from: [x - 60 * scale, 0],
    to: [x + 60 * scale, 0],
    stops: [
      [0, '#fff6d0'],
      [0.35, '#ffcf5a'],
      [0.7, '#c8822a'],
      [1, '#ffe6a0'],
    ],
  };
  p.fill(
    [-1, 1]
      .map(
        (s) =>
          `M${s * 48} -50C${s * 78} -84 ${s * 112} -56 ${s * 100} -20C${s * 90} 10 ${s * 60} 28 ${s * 30} 30L${
            s * 32
          } 16C${s * 58} 12 ${s * 78} -2 ${s * 84} -26C${s * 90} -50 ${s * 72} -60 ${s * 50} -34Z`,
      )
      .join(''),
    gold,
    {place, shadow: 8},
  );
  p.fill('M-54 -60H54C54 10 30 36 10 42V64H34V80H-34V64H-10V42C-30 36 -54 10 -54 -60Z', gold, {place, shadow: 12});
  p.fill('M-54 -60H54V-50H-54Z', '#fff6d8', {place});
  p.fill('M-28 64H28L36 84H-36Z', '#7a3a3c', {place, shadow: 6});
  p.fill('M-44 -50H-30C-30 0 -22 24 -8 36C-30 26 -44 0 -44 -50Z', '#ffffff', {place, alpha: 0.55});
  p.fill(star(0, -10, 27, 11, 5), '#fffbe8', {place, glow: 8, glowColor: '#ffb347'});
}
/** Coloured paper in the air. */
function confetti(p, seed) {
  const next = random(seed);
  for (let i = 0; i < 70; i++) {
    const place = {x: next() * W, y: 90 + next() * 420, scale: 0.6 + next(), turn: next() * 3};
    p.fill('M-7 -4L6 -5L7 4L-6 5Z', ['#ffc24a', '#f0606a', '#6ab0f0', '#8ad08a', '#fff0d0'][i % 5], {place, shadow: 3});
  }
}
/** A contest: a leader holds up the cup. The upper edge of this card is empty, for a cloth with the dates. */
const contest = (sky, who) => {
  const champion = {
    who,
    at: {x: 196, y: 330, scale: 1.12},
    face: ['open', 'up', 'laugh'],
    tilt: 0.04,
    isBusy: true,
    hold: [372, 338],
    free: [46, 336],
  };
  return {
    lamp: {at: [350, 260], reach: 270, dark: '#5c4890', warmth: 0},
    back: (p) => {
      lay(p, stadium(W, H, {palette: {sky, light: '#fff0d0'}, moon: [0.5, 0.3, 0.1], seed: 31}));
      p.fill(rect(0, 0, W, H), {
        center: [300, 330],
        radius: 460,
        stops: [
          [0, `${sky[0]}00`],
          [1, `${sky[0]}d8`],
        ],
      });
      shine(p, 350, 260, 300, '#ffb45a', 0.8);
      beams(p, 350, 260, {count: 22, far: 620, color: '#ffd88a', alpha: 0.45, seed: 17});
    },
    layers: [
      {draw: (p) => confetti(p, 5), isLight: true},
      {draw: (p) => act(p, champion), out: rect(0, 300, 60, 84)},
      {draw: (p) => cup(p, 372, 270, 1.36), out: rect(460, 120, 60, 200), isLight: true},
      {draw: (p) => grip(p, champion, 'hand')},
      {draw: (p) => sparks(p, 350, 250, 200, {count: 40, color: '#ffe9a8', seed: 14, size: 9}), isLight: true},
    ],
  };
};
export const colosseum = contest(['#2a1240', '#a8486a', '#ffc07a'], 2);
export const colosseumSpecial = contest(['#06202e', '#1c6a7a', '#a8e0c0'], 500021);
export const competition = contest(['#14183c', '#4a5a98', '#f0c88a'], 500022);

const HERALD = someone({
  colors: ['#16343c', '#2f8f8a', '#fff0cc', '#ffc23a'],
  jaw: 'round',
  nose: 'small',
  skin: '#b87a52',
  hair: '#3a1a24',
  eye: '#8a5a2c',
  cut: 'short',
  dress: 'tabard scarf',
  shoulder: 'puff',
  wears: 'jester',
});
const CALLS = {
  who: HERALD,
  at: {x: 182, y: 318, scale: 1.12},
  face: ['smile', 'up', 'oh'],
  turned: [9, -4],
  tilt: -0.1,
  hold: [292, 306, -0.5],
  free: [26, 338, -2.6],
};
/** A trumpet from a mouth to a point, with a cloth and a star. */
function trumpet(p, [x, y], [toX, toY]) {
  const long = Math.hypot(toX - x, toY - y);
  const place = {x, y, turn: Math.atan2(toY - y, toX - x)};
  const at = (t) => [x + (toX - x) * t, y + (toY - y) * t];
  const [[ax, ay], [bx, by]] = [at(0.34), at(0.74)];
  const cloth = (by1) =>
    polygon(
      xy([
        ax + by1,
        ay,
        bx - by1,
        by,
        bx - by1,
        by + 170 - by1,
        (ax + bx) / 2,
        (ay + by) / 2 + 136 - by1,
        ax + by1,
        ay + 170 - by1,
      ]),
    );
  p.fill(cloth(0), '#f0c070', {shadow: 12});
  p.fill(cloth(6), {
    from: [ax, 0],
    to: [bx, 0],
    stops: [
      [0, '#d8434a'],
      [0.5, '#b02c44'],
      [1, '#7a1f3c'],
    ],
  });
  p.fill(star((ax + bx) / 2, (ay + by) / 2 + 66, 32, 12, 4), '#ffe0a0', {glow: 8, glowColor: '#ff9b3d'});
  const gold = (light) => ({
    from: [x - 20, y - 34],
    to: [x + 20, y + 34],
    stops: [
      [0, '#fff6d0'],
      [0.4, light],
      [0.8, '#b8702a'],
      [1, '#ffe6a0'],
    ],
  });
  p.fill(
    `M0 -6H${long * 0.6}C${long * 0.82} -9 ${long * 0.92} -24 ${long} -54V54C${long * 0.92} 24 ${long * 0.82} 9 ${
      long * 0.6
    } 6H0Z`,
    gold('#ffcf5a'),
    {place, shadow: 12},
  );
  p.fill(circle(long, 0, 13, 55), '#fff0c0', {place, shadow: 4});
  p.fill(circle(long + 1, 0, 9, 48), '#8a4a24', {place});
  p.fill([0.34, 0.56, 0.74].map((t) => rect(long * t - 5, -10, 10, 20, 4)).join(''), gold('#ffe08a'), {
    place,
    shadow: 3,
  });
  p.fill(circle(0, 0, 9, 13), gold('#ffe08a'), {place, shadow: 5});
}
/** The sound: gold that flies out of the trumpet. */
function blast(p) {
  const next = random(5);
  const [x, y] = [386, 257];
  for (let i = 0; i < 14; i++) {
    const angle = -0.5 + (next() - 0.5) * 1.7;
    const far = 40 + i * 6;
    const size = 7 + next() ** 2 * 17;
    p.fill(
      star(x + Math.cos(angle) * far, y + Math.sin(angle) * far, size, size * 0.44, 5, angle + next()),
      i % 3 ? '#ffb92e' : '#fff6d0',
      {shadow: 6},
    );
  }
}
/** Gatherings: somebody calls everybody together. */
export const gatherings = {
  lamp: {at: [330, 280], reach: 340, dark: '#6a62a8', warmth: 0.6},
  back: (p) =>
    sunburst(p, [386, 257], ['#fff6c0', '#ffc83a', '#c8603a', '#3a1f5c'], ['#fff6c0', '#f0942a', '#8a3a5c', '#3a1f5c']),
  layers: [
    {draw: (p) => act(p, CALLS), out: rect(0, 120, 60, 300)},
    {draw: (p) => trumpet(p, [199, 357], [382, 262]), isLight: true},
    {draw: (p) => grip(p, CALLS, 'arm', 'fore', 'hand', 'mantle')},
    {draw: blast, out: rect(440, 90, 80, 260), isLight: true},
  ],
};
