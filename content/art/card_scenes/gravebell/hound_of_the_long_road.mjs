// Hound of the Long Road: told to fetch, it runs through five of them. Evolved, it has fetched the tree, too.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const LEGS = [
  xy([-66, 6, -118, 40, -172, 30]),
  xy([-46, 10, -88, 60, -142, 72]),
  xy([82, -6, 124, 34, 178, 24]),
  xy([62, -2, 102, 52, 152, 66]),
];

/** The dog at full speed, in one tone. */
function outline(own, tone, shadow) {
  for (const way of LEGS) own(ribbon(way, 40, 19, 13), tone, {shadow});
  own(ribbon(xy([92, -26, 138, -64, 184, -52]), 18, 15, 4), tone, {shadow});
  own(
    'M-96 -30C-60 -52 -10 -40 40 -46C82 -50 110 -30 104 -4C100 20 70 18 40 8C10 20 -30 38 -66 28C-96 18 -108 -6 -96 -30Z',
    tone,
    {shadow},
  );
  own(ribbon(xy([-62, -12, -90, -36, -108, -58]), 62, 50, 42), tone, {shadow});
  own(
    'M-100 -94C-76 -94 -70 -66 -86 -46C-100 -30 -130 -26 -158 -30C-178 -34 -178 -54 -162 -58C-138 -66 -124 -88 -100 -94Z',
    tone,
    {shadow},
  );
  own('M-98 -90C-72 -112 -40 -108 -24 -88C-48 -74 -78 -66 -94 -72Z', tone, {shadow});
}

function face(own) {
  own('M-106 -90C-122 -78 -140 -64 -164 -57L-150 -46C-132 -56 -114 -70 -98 -88Z', '#f4f6ff', {shadow: 2});
  own('M-64 26C-92 16 -104 -6 -94 -28C-76 -14 -60 10 -40 30Z', '#f4f6ff', {shadow: 2});
  own(circle(-170, -50, 11, 9), INK, {shadow: 3});
  own(circle(-112, -64, 10), '#a8ffe0', {glow: 14, glowColor: '#3ad0a0', ...flat});
  own(circle(-115, -63, 5), INK, flat);
  own(ribbon(xy([-76, -84, -62, -62, -70, -34]), 13, 13, 13), '#3ad0a0', {shadow: 5});
  own(circle(-72, -24, 11), GOLD, {shadow: 4});
}

function helmet(cut, at, turn) {
  const own = cut.in({at, turn, size: 0.86});
  own(star(-30, 10, 26, 9, 7), '#fff4b0', {glow: 10, glowColor: '#ff9a3a', ...flat});
  own('M-26 14C-32 -36 32 -36 26 14L12 18V0H-12V18Z', '#b8c4e4', {shadow: 7});
  own('M-2 -24C-4 -50 24 -54 34 -40C22 -38 10 -32 6 -22Z', '#e0483c', {shadow: 4});
}

/** What it fetches. */
function stick(own, isLater) {
  own(ribbon(xy([-222, -6, -170, -26, -124, -34]), 12, 14, 12), '#a8683c', {shadow: 5});
  if (!isLater) return;
  own(ribbon(xy([-190, -18, -204, -40, -200, -64]), 9, 7, 3), '#a8683c', {shadow: 5});
  own(circle(-200, -74, 22) + circle(-222, -50, 17) + circle(-226, 0, 24) + circle(-206, 18, 17), '#5ab488', {
    shadow: 8,
  });
}

export default cardScene({
  face: {x: 128, y: 254, radius: 66},
  isFlat: true,
  moves: true,
  light: {tint: '#d8fff0', way: [-0.6, -0.8], strong: 0.95, wide: 3.8, shade: '#0c0c38'},
  sky: ['#0c1040', '#3a3c8c', '#8a88c8'],
  behind(cut) {
    cut(circle(92, 140, 50), '#fff8dc', {glow: 44, glowColor: '#8ab0ff', ...flat});
    cut('M-10 540V340C90 300 240 330 394 230V540Z', '#2a2c68', {shadow: 8});
    cut('M394 250C330 300 250 330 190 360C120 400 60 450 30 540H394Z', '#6a68a8', {shadow: 6});
    cut(
      many(5, (i) => stroke(xy([384 - i * 62, 290 + i * 46, 350 - i * 62, 314 + i * 46]), 6)),
      '#d8d4f0',
      {alpha: 0.7, ...flat},
    );
    // where it was a moment ago, four times
    ['#3c4c98', '#3c68a8', '#3c8ab0', '#48b4b0'].forEach((tone, i) =>
      outline(cut.in({at: [366 - i * 20, 96 + i * 44 + i * i * 2], turn: -0.16, size: 0.3 + i * 0.11}), tone, 4),
    );
  },
  hero(cut, {isLater}) {
    const own = cut.in({at: [254, 306], turn: -0.14, size: 1.06});
    outline(own, '#5c6290', 8);
    face(own);
    stick(own, isLater);
  },
  before(cut) {
    for (const [x, y, turn] of [
      [352, 400, 0.7],
      [286, 430, -0.5],
      [212, 440, 0.4],
      [138, 446, -0.8],
      [56, 410, -0.3],
    ])
      helmet(cut, [x, y], turn);
    cut(rect(-10, 488, 404, 40), '#1a1a4c', {shadow: 9});
  },
});
