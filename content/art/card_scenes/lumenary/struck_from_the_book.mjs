// Struck from the Book: a quill crosses out the picture of a monster, and half of the monster disappears.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {FLAME, flat, GOLD, hand, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

function halfAMonster(cut) {
  const own = cut.in({at: [180, 228], turn: -0.05, size: 1.18});
  const dark = '#6a4ab0';
  own('M-74 150C-80 80 -50 50 0 48C50 50 80 80 74 150Z', dark, {shadow: 11});
  own(
    'M-50 -30C-84 -36 -98 -66 -88 -96C-74 -72 -56 -62 -36 -60ZM50 -30C84 -36 98 -66 88 -96C74 -72 56 -62 36 -60Z',
    '#f4e4c8',
    {shadow: 7},
  );
  own('M-66 0C-70 -70 70 -70 66 0C68 48 36 66 0 66C-36 66 -68 48 -66 0Z', '#8a6ad0', {shadow: 10});
  for (const s of [-1, 1]) {
    own(circle(s * 26, -8, 20, 22), '#fff6c8', {shadow: 4});
    own(circle(s * 26 + 6, -12, 8, 10), INK, flat);
    own(ribbon(xy([s * 8, -30, s * 28, -44, s * 50, -34]), 4, 9, 4), '#4a2c84', flat);
    own(circle(s * 46, 20, 10, 7), '#f07a9a', {alpha: 0.6, ...flat});
  }
  own(circle(0, 34, 14, 15), '#3a1448', flat);
  own('M-9 24L-5 34L-1 24ZM2 24L6 34L10 24Z', '#ffffff', flat);
  // the lower half, of which only a dotted outline is left
  own('M-110 180L-110 96L-60 68L0 40L110 -22V180Z', '#fffaf0', {alpha: 0.94, ...flat});
  const dots = [...Array(9)]
    .map((_, i) => [-72 + i * 0.6, 96 + i * 7])
    .concat([...Array(11)].map((_, i) => [72 + i * 0.3, 30 + i * 11]));
  own(dots.map(([x, y]) => circle(x, y, 2.6)).join(''), '#a890c8', flat);
}

function quill(cut) {
  const own = cut.in({at: [268, 220], turn: 0.62});
  own('M-5 -18L0 8L5 -18L7 -60H-7Z', GOLD, {shadow: 6});
  own('M0 -50C46 -96 50 -190 6 -246C-44 -190 -42 -96 0 -50Z', '#fffaf4', {shadow: 12});
  own('M0 -50C46 -96 50 -190 6 -246L3 -140Z', '#d8c0d8', flat);
  own(
    many(5, (i) => stroke(xy([2, -80 - i * 28, 24, -106 - i * 27]), 2)),
    '#a890b8',
    flat,
  );
}

export default cardScene({
  face: {x: 170, y: 220, radius: 90},
  isFlat: true,
  light: {tint: '#ffe4a8', way: [0.7, -0.65], strong: 0.95, wide: 3.4, shade: '#2a1238'},
  sky: ['#3a1c3c', '#7a3c40', '#c87a4c'],
  behind(cut) {
    cut(...shine([340, 70], 270, '#ffc870', 'd0'), {add: true, ...flat});
    const book = cut.in({at: [176, 270], turn: -0.05});
    book('M-184 -250H190V300H-184Z', '#8a3434', {shadow: 14});
    book('M-170 -238H176V290H-170Z', '#fff4dc', {shadow: 5});
    book('M-170 -238H-140V290H-170Z', '#d8b890', {alpha: 0.5, ...flat});
    // lines of text
    book(
      many(3, (i) => stroke(xy([-110, -206 + i * 22, 90 - i * 40, -208 + i * 22]), 7)),
      '#b8a0a0',
      {alpha: 0.7, ...flat},
    );
    book(
      many(3, (i) => stroke(xy([-110, 216 + i * 22, 120 - i * 50, 214 + i * 22]), 7)),
      '#b8a0a0',
      {alpha: 0.7, ...flat},
    );
    book(rect(-118, -130, 250, 320, 14), '#f0d8b0', {shadow: 2});
    book(rect(-108, -120, 230, 300, 10), '#fffaf0', flat);
  },
  hero: halfAMonster,
  before(cut, next) {
    // the line of ink
    cut(ribbon(xy([40, 352, 120, 306, 196, 262, 268, 222]), 10, 25, 22, 14), '#1c1848', {shadow: 4});
    cut(circle(52, 366, 7) + circle(66, 384, 5) + circle(34, 376, 4) + circle(140, 330, 5), '#1c1848', flat);
    quill(cut);
    hand(cut, 'pinch', {skin: '#e8b890', at: [344, 214], turn: 1.3, size: 1.9});
    cut(ribbon(xy([362, 222, 410, 240]), 60, 80), '#f4ecff', {shadow: 9});
    cut(ribbon(xy([360, 188, 364, 222, 356, 256]), 14, 18, 14), GOLD, {shadow: 5});
    cut(
      many(16, () => circle(100 + next() * 220, 320 + next() * 140, 2 + next() * 4)),
      '#8a6ad0',
      {glow: 6, glowColor: FLAME, alpha: 0.8, ...flat},
    );
  },
});
