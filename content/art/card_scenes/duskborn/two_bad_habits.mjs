// Two Bad Habits: a playing card shows greed and wrath as devils, and a third habit leaves with its suitcase.
import {blend, circle, polygon, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const GREED = '#8a58d8';
const WRATH = '#e0403c';

/** A devil's head, shoulders and horns, for the upper half of the card. The card's middle is at 0, 0. */
function bust(own, tone) {
  const dark = blend(tone, INK, 0.5);
  own('M-104 17C-98 -30 -60 -46 0 -46C60 -46 98 -40 104 -17Z', dark, {shadow: 8});
  own('M-30 -46L0 -8L30 -46Z', '#fff4e0', {shadow: 3});
  own(
    'M-36 -118C-62 -126 -70 -148 -60 -166C-52 -148 -38 -142 -20 -140ZM36 -118C62 -126 70 -148 60 -166C52 -148 38 -142 20 -140Z',
    '#ffe8c0',
    {shadow: 6},
  );
  own('M-46 -98L-82 -114L-52 -70ZM46 -98L82 -114L52 -70Z', tone, {shadow: 5});
  own('M-52 -90C-54 -146 54 -146 52 -90C54 -50 26 -38 0 -38C-26 -38 -54 -50 -52 -90Z', tone, {shadow: 9});
}

/** With a crown, fat cheeks and two cards in its hand. */
function greed(own) {
  bust(own, GREED);
  own(polygon(xy([-26, -126, -32, -152, -14, -140, 0, -158, 14, -140, 32, -152, 26, -126])), GOLD, {shadow: 5});
  for (const s of [-1, 1]) {
    own(circle(s * 20, -96, 15, 16), '#fffaf0', flat);
    own(circle(s * 20 + 5, -90, 8, 9), INK, flat);
    own(circle(s * 20 + 2, -94, 3), '#ffffff', flat);
    own(circle(s * 39, -62, 14, 12), blend(GREED, '#ffffff', 0.25), {shadow: 2});
  }
  own('M-28 -68C-12 -60 12 -60 28 -68C22 -42 -22 -42 -28 -68Z', '#3a0c34', flat);
  own('M-24 -65L-14 -62L-20 -54ZM24 -65L14 -62L20 -54Z', '#ffffff', flat);
  for (const [x, turn] of xy([56, -0.2, 82, 0.2])) {
    const card = own.in({at: [x, -36], turn});
    card(rect(-17, -24, 34, 48, 4), '#fff8e4', {shadow: 6});
    card(star(0, 0, 12, 5, 4), GREED, flat);
  }
  own(ribbon(xy([-8, -16, 30, -2, 60, -12]), 22, 22, 18), blend(GREED, INK, 0.3), {shadow: 6});
  own(circle(66, -14, 13, 11), GREED, {shadow: 5});
}

/** With burning hair, gritted teeth and seven plasters. */
function wrath(own) {
  own(
    polygon(
      xy([
        -54, -90, -70, -150, -40, -132, -30, -176, -8, -140, 8, -182, 24, -138, 46, -170, 50, -128, 74, -146, 54, -90,
      ]),
    ),
    '#ff9a34',
    {glow: 14, glowColor: '#ff5a2a', ...flat},
  );
  bust(own, WRATH);
  for (const s of [-1, 1]) {
    own(circle(s * 20, -90, 14, 13), '#fffaf0', flat);
    own(circle(s * 18, -88, 5, 6), INK, flat);
    own(stroke(xy([s * 42, -116, s * 8, -100]), 10), '#5a1024', flat);
  }
  own(rect(-26, -68, 52, 20, 8), '#fffaf0', {shadow: 2});
  own(
    many(4, (i) => stroke(xy([-15 + i * 10, -67, -15 + i * 10, -49]), 2.6)) + stroke(xy([-25, -58, 25, -58]), 2.6),
    '#5a1024',
    flat,
  );
  for (const [x, y, turn] of [
    [-34, -116, 0.5],
    [4, -124, -0.3],
    [42, -72, 1],
    [-42, -64, -0.8],
    [-72, -20, 0.3],
    [52, -30, -0.4],
    [78, -22, 0.5],
  ])
    own(rect(-12, -4.5, 24, 9, 4.5) + rect(-4.5, -12, 9, 24, 4.5), '#ffe0b8', {at: [x, y], turn, size: 0.9, shadow: 3});
}

function leavingHabit(cut) {
  const own = cut.in({at: [52, 424], size: 0.94, turn: -0.05});
  const green = '#4ab088';
  own(ribbon(xy([10, 44, 44, 50, 40, 20]), 8, 6, 3), green, {shadow: 4});
  own(stroke(xy([-10, 56, -18, 84]), 12) + stroke(xy([10, 56, 20, 80]), 12), '#2c7a68', {shadow: 3});
  own('M-26 60C-32 14 -14 2 0 2C14 2 32 14 26 60Z', green, {shadow: 7});
  own('M-24 -34L-34 -62L-8 -48ZM24 -34L34 -62L8 -48Z', '#ffe8c0', {shadow: 3});
  own(circle(0, -20, 33, 30), green, {shadow: 7});
  own(stroke(xy([24, 18, 46, 38]), 11), green, {shadow: 4});
  own(rect(26, 44, 52, 36, 6) + rect(43, 34, 18, 14, 4), '#c8743c', {shadow: 7});
}

function handOnTheCard(cut) {
  const skin = '#f0d8e8';
  cut(ribbon(xy([440, 500, 384, 448, 340, 408]), 110, 92, 62), '#5a2c7c', {shadow: 12});
  cut(ribbon(xy([330, 432, 372, 392]), 20, 20), '#fff4e8', {shadow: 5});
  cut(circle(332, 392, 32, 34), skin, {shadow: 8});
  for (let i = 0; i < 4; i++) {
    const [x, y] = [318 - i * 3, 366 + i * 17];
    cut(ribbon(xy([x + 14, y + 4, x - 14, y - 4, x - 36, y]), 18, 17, 13), skin, {shadow: 6});
    cut(circle(x - 36, y, 7, 5), '#c8203c', flat);
  }
}

export default cardScene({
  face: {x: 196, y: 172, radius: 84},
  isFlat: true,
  light: {tint: '#ffe8c0', way: [-0.75, -0.6], strong: 0.95, wide: 3.6, shade: '#1c0a3c'},
  sky: ['#1c1048', '#5c2464', '#c84a6c'],
  behind(cut, next) {
    cut(...shine([192, 250], 300, '#ff8a7a', 'd0'), {add: true, ...flat});
    cut(beams(next, [192, 250], 520, 16, 0, 6.28, 0.07), '#ffb090', {alpha: 0.24, ...flat});
    for (const [turn, tone] of [
      [-0.3, '#6a4aa8'],
      [-0.12, '#7c58b8'],
    ])
      cut(rect(-118, -172, 236, 344, 16), tone, {at: [184, 274], turn, shadow: 12});
  },
  hero(cut) {
    const card = cut.in({at: [198, 262], turn: 0.09});
    card(rect(-122, -184, 244, 368, 18), '#fff4dc', {shadow: 18});
    card('M-108 -170H108V-18L-108 18Z', '#ffc94e', {shadow: 3});
    card('M108 170H-108V18L108 -18Z', '#3c2a6c', {shadow: 3});
    greed(card);
    wrath(card.in({turn: Math.PI}));
    card(ribbon(xy([-112, 19, 112, -19]), 13, 13), GOLD, {shadow: 7});
    for (const [turn, sign, tone] of [
      [0, circle(-92, -150, 11), GREED],
      [Math.PI, 'M-92 -138L-104 -152C-104 -164 -93 -164 -92 -156C-91 -164 -80 -164 -80 -152Z', WRATH],
    ])
      card(sign, tone, {turn, shadow: 3});
  },
  before(cut) {
    leavingHabit(cut);
    handOnTheCard(cut);
  },
});
