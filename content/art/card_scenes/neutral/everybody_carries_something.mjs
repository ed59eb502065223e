// Everybody Carries Something: a bear carries a house, a fox a clock, a cat a sock, and a mouse a pea.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {FLAME, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir} from '../things.mjs';

const eyes = (own, apart, y, size) => {
  for (const s of [-1, 1]) {
    own(circle(s * apart, y, size, size * 1.3), INK, flat);
    own(circle(s * apart - size * 0.3, y - size * 0.5, size * 0.38), '#ffffff', flat);
  }
};

function house(cut) {
  const home = cut.in({at: [192, 112], turn: 0.05});
  home(rect(-74, -34, 148, 76), '#fff0d0', {shadow: 13});
  home('M-96 -30L0 -98L96 -30L80 -18L0 -76L-80 -18Z', '#d8503c', {shadow: 9});
  home('M-80 -24L0 -82L80 -24Z', '#e8705a', {shadow: 2});
  home(rect(40, -92, 18, 40), '#8a4a3c', {shadow: 5});
  home(rect(-54, -12, 34, 32, 4) + rect(20, -12, 34, 32, 4), '#ffd870', {glow: 14, glowColor: FLAME, ...flat});
  home(stroke(xy([-37, -12, -37, 20]), 3) + stroke(xy([37, -12, 37, 20]), 3), '#8a5a3c', flat);
  home(
    many(3, (i) => circle(60 + i * 9, -112 - i * 17, 10 + i * 4)),
    '#ffffff',
    {alpha: 0.8, shadow: 4},
  );
}

function carryingBear(cut) {
  const bear = cut.in({at: [192, 244]});
  bear('M-110 260C-120 130 -84 60 0 56C84 60 120 130 110 260Z', '#9a5c3c', {shadow: 13});
  for (const s of [-1, 1]) {
    bear(
      ribbon(
        [
          [s * 76, 104],
          [s * 126, 30],
          [s * 88, -76],
        ],
        58,
        50,
        44,
      ),
      '#a8683f',
      {shadow: 9},
    );
    bear(circle(s * 84, -84, 25, 22), '#b87a4c', {shadow: 6});
    bear(circle(s * 56, -58, 23), '#a8683f', {shadow: 6});
    bear(circle(s * 56, -56, 12), '#e8b08a', {shadow: 2});
  }
  bear(circle(0, 0, 78, 72), '#a8683f', {shadow: 12});
  bear(circle(0, 26, 36, 29), '#f0d0a4', {shadow: 4});
  bear('M-14 10C-8 2 8 2 14 10C10 24 -10 24 -14 10Z', INK, {shadow: 3});
  bear(ribbon(xy([-12, 38, 0, 32, 12, 38]), 3, 5, 3), INK, flat);
  eyes(bear, 31, -8, 7);
  bear(stroke(xy([-46, -32, -20, -26]), 6) + stroke(xy([46, -32, 20, -26]), 6), '#6a3a28', flat);
  for (const s of [-1, 1]) bear(circle(s * 52, 18, 13, 9), '#f0705e', {alpha: 0.5, ...flat});
}

function foxWithClock(cut) {
  const fox = cut.in({at: [70, 356], turn: -0.06, size: 1.05});
  fox('M-44 140C-50 70 -30 44 0 42C30 44 50 70 44 140Z', '#e8783a', {shadow: 10});
  fox('M-52 0L-56 -60L-22 -36H22L56 -60L52 0C44 36 16 44 0 54C-16 44 -44 36 -52 0Z', '#f08a44', {shadow: 9});
  fox('M-52 4C-30 0 -12 14 0 34C12 14 30 0 52 4C44 36 16 44 0 54C-16 44 -44 36 -52 4Z', '#fff4e0', {shadow: 3});
  fox(circle(0, 44, 7, 6), INK, flat);
  eyes(fox, 21, -4, 5.4);
  fox(circle(6, 102, 37), GOLD, {shadow: 9});
  fox(circle(6, 102, 28), '#fffaf0', {shadow: 3});
  fox(stroke(xy([6, 102, 6, 84]), 4) + stroke(xy([6, 102, 18, 108]), 4), INK, flat);
  fox(circle(-30, 100, 12) + circle(42, 100, 12), '#c85a2c', {shadow: 5});
}

function catWithSock(cut) {
  const cat = cut.in({at: [308, 372], turn: 0.06, size: 1.05});
  cat(ribbon(xy([36, 120, 84, 96, 70, 30]), 18, 17, 12), '#5a5a84', {shadow: 6});
  cat('M-42 130C-46 66 -28 42 0 40C28 42 46 66 42 130Z', '#5a5a84', {shadow: 10});
  cat('M-46 4L-50 -52L-20 -32H20L50 -52L46 4C46 34 22 46 0 46C-22 46 -46 34 -46 4Z', '#6a6a98', {shadow: 9});
  cat('M-20 30C-20 12 20 12 20 30C16 44 -16 44 -20 30Z', '#fffaf4', {shadow: 3});
  for (const s of [-1, 1]) {
    cat(circle(s * 20, -2, 11, 11), '#ffe070', {shadow: 2});
    cat(circle(s * 20 - 3, -2, 3.4, 8), INK, flat);
  }
  cat('M-5 18H5L0 25Z', '#f07a8a', flat);
  cat('M-14 32H14V84C14 96 0 104 -18 102C-40 102 -44 84 -30 78L-14 76Z', '#e8404c', {shadow: 8});
  cat('M-14 44H14V54H-14ZM-14 64H14V74H-14Z', '#fffaf0', flat);
}

function mouseWithPea(cut) {
  const mouse = cut.in({at: [190, 426], size: 1.1});
  mouse('M-22 60C-24 20 -14 6 0 6C14 6 24 20 22 60Z', '#a8a0b8', {shadow: 6});
  mouse(circle(-17, -24, 13) + circle(17, -24, 13), '#b8b0c8', {shadow: 4});
  mouse(circle(0, -8, 20, 18), '#b8b0c8', {shadow: 5});
  eyes(mouse, 7, -9, 2.8);
  mouse(circle(0, -1, 3), '#f0708a', flat);
  mouse(circle(0, 28, 13), '#6ac04a', {shadow: 5});
}

export default cardScene({
  face: {x: 192, y: 226, radius: 90},
  isFlat: true,
  light: {tint: '#ffe8a8', way: [-0.7, -0.65], strong: 0.95, wide: 3.4, shade: '#1c1450'},
  sky: ['#4a4aa0', '#c87aa0', '#ffd090'],
  behind(cut) {
    cut(...shine([40, 180], 270, '#ffe0a0', 'e0'), {add: true, ...flat});
    cut('M-10 320L70 200L130 270L210 150L300 260L350 210L394 260V420H-10Z', '#7a6ab0', {shadow: 7});
    cut('M-10 360C100 320 260 330 394 350V560H-10Z', '#5a9a6c', {shadow: 8});
    cut(
      [
        [22, 360, 24],
        [54, 350, 17],
        [366, 350, 26],
      ]
        .map((f) => fir(...f))
        .join(''),
      '#2c6a5c',
      {shadow: 5},
    );
  },
  hero(cut) {
    house(cut);
    carryingBear(cut);
  },
  before(cut) {
    foxWithClock(cut);
    catWithSock(cut);
    mouseWithPea(cut);
  },
});
