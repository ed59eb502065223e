// Gull with a Letter: a gull carries a letter over the sea, seen from above. Evolved, the letter was a map, and the
// gull has found a treasure.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {wing} from '../things.mjs';

const GULL = {at: [204, 284], turn: -0.42};

function wings(own, tones) {
  wing(own, {at: [12, -24], tones, lift: 0.5, size: 0.92});
  wing(own, {at: [-12, -24], tones, lift: 0.5, turn: 0.5, size: 0.92, flip: -1});
}

/** An island with a lighthouse, far below. */
function island(cut) {
  const own = cut.in({at: [322, 426], size: 1.1});
  own('M-54 4C-50 -34 -14 -46 14 -40C50 -34 62 0 44 26C20 46 -44 44 -54 4Z', '#b8f0e0', {shadow: 3});
  own('M-42 4C-40 -26 -10 -36 12 -30C40 -26 50 0 34 20C16 34 -36 34 -42 4Z', '#ffe0a0', {shadow: 5});
  own('M-26 4C-24 -16 -4 -22 12 -18C30 -12 32 6 20 14C6 22 -24 22 -26 4Z', '#6ab868', {shadow: 4});
  own(circle(2, -2, 15), '#e8483c', {shadow: 7});
  own(circle(2, -2, 9), '#fff4c0', {glow: 12, glowColor: '#ffb84a', ...flat});
}

function ship(cut, at, turn) {
  const own = cut.in({at, turn, size: 1.1});
  own(ribbon(xy([0, 20, -6, 56, 0, 96]), 18, 30, 4), '#d8f8ff', {alpha: 0.5, ...flat});
  own('M0 -34C16 -18 16 14 10 26H-10C-16 14 -16 -18 0 -34Z', '#a8643c', {shadow: 6});
  own('M-22 -4C-8 -16 8 -16 22 -4C8 4 -8 4 -22 -4Z', '#fffaf0', {shadow: 5});
}

function letter(page) {
  page(rect(-36, -24, 72, 48, 4), '#fff8e4', {shadow: 10});
  page(stroke(xy([-34, -21, 0, 6, 34, -21]), 3), '#d8b890', flat);
  page('M0 16C-16 4 -12 -8 0 -1C12 -8 16 4 0 16Z', '#e0383c', {shadow: 2});
}

function map(own) {
  own('M-66 -34L-24 -46L22 -32L66 -46V30L22 44L-24 30L-66 42Z', '#fff2c8', {shadow: 12});
  own('M-24 -46L22 -32V44L-24 30Z', '#e0ac62', {alpha: 0.4, ...flat});
  own(
    many(7, (i) => circle(-50 + i * 13, 14 - Math.sin(i * 0.9) * 18, 4.4)),
    '#d8403a',
    flat,
  );
  own(stroke(xy([38, -20, 54, -4]), 7) + stroke(xy([54, -20, 38, -4]), 7), '#d8403a', flat);
}

function palm(own, turns) {
  own(ribbon(xy([0, 0, 14, 120, -6, 260]), 20, 24, 34), '#8a5a4c', {shadow: 8});
  for (const turn of turns)
    own('M0 0C40 -34 100 -30 132 22C96 8 50 10 0 8Z', turn > 1.6 && turn < 4.4 ? '#2a8a6c' : '#3aa870', {
      turn,
      shadow: 7,
    });
}

/** Open, and full of gold. */
function chest(own) {
  own('M-130 -20C-130 -84 130 -84 130 -20Z', '#6a3434', {shadow: 10});
  const gold = many(15, (i) => circle(-112 + i * 16, -24 - Math.sin(i * 0.45) * 16 + (i % 3) * 5, 17, 14));
  own(gold, '#ffd24a', {glow: 26, glowColor: '#ff9a2a', shadow: 3});
  own(
    many(8, (i) => circle(-98 + i * 28, -24 - Math.sin(i * 0.9) * 12, 9, 7)),
    '#fff4a8',
    {shadow: 2},
  );
  own('M-140 -14H140L128 84H-128Z', '#a85c3c', {shadow: 13});
  own('M-140 -14H140L137 6H-137ZM-112 -14H-88L-84 84H-104ZM88 -14H112L104 84H84Z', GOLD, {shadow: 4});
  own(rect(-18, -2, 36, 38, 6), GOLD, {shadow: 6});
  own(circle(0, 12, 6) + 'M-4 14H4L6 28H-6Z', '#5a2430', flat);
}

function gullAsPirate(own) {
  own('M-62 200C-92 100 -74 10 -50 -30H50C74 10 92 100 62 200Z', '#ffffff', {shadow: 14});
  for (const flip of [-1, 1]) own('M52 60C96 70 112 130 92 200C70 190 44 130 52 60Z', '#c8d8f4', {flip, shadow: 9});
  own(
    many(11, (i) => circle(Math.cos(i * 0.314) * 62, 66 + Math.sin(i * 0.314) * 42, 9)),
    '#ffe08a',
    {shadow: 5},
  );
  own(circle(0, 0, 72, 70), '#ffffff', {shadow: 9});
  for (const s of [-1, 1]) {
    own(circle(s * 34, -4, 17, 20), INK, flat);
    own(circle(s * 34 - 6, -13, 6) + circle(s * 34 + 5, 6, 3), '#ffffff', flat);
    own(circle(s * 52, 24, 14, 9), '#ff8a8a', {alpha: 0.6, ...flat});
  }
  own('M-22 12C-14 -2 14 -2 22 12C14 34 6 46 0 50C-6 46 -14 34 -22 12Z', '#ffa83a', {shadow: 6});
  own(ribbon(xy([-20, 16, 0, 22, 20, 16]), 2, 4, 2), '#a8502c', flat);
  own('M-112 -34C-104 -78 -60 -110 0 -112C60 -110 104 -78 112 -34C70 -58 -70 -58 -112 -34Z', '#2c2450', {shadow: 11});
  own(ribbon(xy([-110, -38, -56, -56, 0, -60, 56, -56, 110, -38]), 7, 8, 8, 8, 7), GOLD, {shadow: 3});
  own('M0 -66C-24 -84 -18 -102 0 -91C18 -102 24 -84 0 -66Z', '#e0383c', {shadow: 3}); // a heart, like the letter's seal
}

export default cardScene({
  face: {x: 172, y: 214, radius: 66},
  isFlat: true,
  light: {tint: '#fffbe0', way: [-0.7, -0.7], strong: 0.95, wide: 3.4, shade: '#1c3c90'},
  sky: ['#1c6ac0', '#1c6ac0', '#1c6ac0'],
  behind(cut, next) {
    const sea = {
      from: [0, 0],
      to: [384, 512],
      stops: [
        [0, '#48c0dc'],
        [0.5, '#1c78c4'],
        [1, '#143c90'],
      ],
    };
    cut('M-10 -10H394V540H-10Z', sea, flat);
    const wave = (x, y, s) =>
      ribbon(xy([x - 26 * s, y + 5, x - 10 * s, y - 4, x + 8 * s, y + 4, x + 26 * s, y - 3]), 1, 4, 4, 1);
    cut(
      many(46, () => wave(next() * 384, next() * 512, 0.6 + next() * 0.9)),
      '#d8faff',
      {alpha: 0.55, ...flat},
    );
    island(cut);
    ship(cut, [62, 396], 0.5);
    ship(cut, [336, 128], -0.6);
    const shadow = cut.in({at: [GULL.at[0] + 50, GULL.at[1] + 110], turn: GULL.turn, size: 0.7});
    const span = xy([-210, -40, -120, -96, -40, -30, 40, -30, 120, -96, 210, -40]);
    shadow(ribbon(span, 6, 70, 60, 70, 6) + ribbon(xy([0, 70, 0, -90]), 40, 44), '#0c2c70', {alpha: 0.5, ...flat});
  },
  hero(cut) {
    const own = cut.in(GULL);
    for (const turn of [-0.36, 0.36, 0])
      own('M-16 0L-22 62C-8 72 8 72 22 62L16 0Z', '#e4ecfa', {at: [0, 34], turn, shadow: 6});
    wings(own, ['#5a78b8', '#c8d8f4', '#ffffff']);
    own('M0 -78C34 -60 36 30 0 66C-36 30 -34 -60 0 -78Z', '#ffffff', {shadow: 10});
    own('M-11 -92L0 -132L11 -92Z', '#ffa83a', {shadow: 6});
    own(circle(0, -74, 30, 31), '#ffffff', {shadow: 8});
    for (const s of [-1, 1]) {
      own(circle(s * 15, -80, 9, 10), INK, flat);
      own(circle(s * 15 - 3, -84, 3.4), '#ffffff', flat);
      own(circle(s * 21, -64, 6, 4), '#ff8a8a', {alpha: 0.6, ...flat});
    }
    letter(own.in({at: [0, -140], turn: 0.1, size: 1.1}));
  },
  before(cut, next) {
    for (let i = 0; i < 5; i++)
      cut('M0 -20C9 -8 8 10 0 22C-8 10 -9 -8 0 -20Z', '#ffffff', {
        at: [40 + i * 78, 100 + next() * 330],
        turn: next() * 6,
        size: 0.5 + next() * 0.6,
        shadow: 8,
      });
  },
  later: {
    isFlat: false,
    face: {x: 186, y: 200, radius: 80},
    light: {tint: '#fff2b0', way: [0.6, 0.8], strong: 0.95, wide: 3.6, shade: '#5a2c78'},
    sky: ['#f0708a', '#ffa878', '#ffe8a8'],
    behind(cut) {
      cut(circle(84, 232, 66), '#fffbd8', {glow: 60, glowColor: '#ff9a5a', ...flat});
      cut('M-10 540V300H394V540Z', '#2a8ab0', {shadow: 3});
      palm(cut.in({at: [330, 150], size: 1.1}), [0.3, 5.6, 2.7, 3.6, 1.6]);
      cut('M-10 540V384C90 350 300 350 394 376V540Z', '#ffd890', {shadow: 8});
    },
    hero(cut) {
      const own = cut.in({at: [186, 204], turn: -0.05, size: 0.96});
      gullAsPirate(own);
    },
    before(cut) {
      chest(cut.in({at: [190, 392]}));
      map(cut.in({at: [66, 344], turn: -0.24, size: 0.94}));
      cut('M-10 540V470C80 452 300 452 394 466V540Z', '#e8a86a', {shadow: 7});
    },
  },
});
