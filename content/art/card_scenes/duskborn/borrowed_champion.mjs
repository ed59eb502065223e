// Borrowed Champion: a wrestler from behind, with a medal on his cape. Evolved, he has won a cup, and a
// label says that it must be returned.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, beams, flat, GOLD, head, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {confetti} from './things.mjs';

const SKIN = '#b8744c';
const CAPE = '#3c4cb8';

function arena(cut, next) {
  cut(beams(next, [60, -30], 640, 4, 0.7, 1.5, 0.07) + beams(next, [324, -30], 640, 4, 1.6, 2.4, 0.07), '#fff0c8', {
    alpha: 0.3,
    ...flat,
  });
  cut(...shine([192, 210], 260, '#ffb060', 'c0'), {add: true, ...flat});
  // the crowd
  for (let row = 0; row < 4; row++) {
    const y = 178 + row * 40;
    cut(
      many(
        11,
        (i) =>
          circle(-8 + i * 40 + (row % 2) * 20, y - 8 * Math.sin(i * 0.6), 13) +
          rect(-24 + i * 40 + (row % 2) * 20, y + 6 - 8 * Math.sin(i * 0.6), 32, 40, 12),
      ),
      ['#8a2c5c', '#a83a5c', '#742450', '#9a3460'][row],
      {shadow: 5},
    );
  }
  cut('M-10 330C90 306 290 306 394 330V560H-10Z', '#e8a060', {shadow: 10});
  cut(
    many(12, (i) => `M${i * 36 - 20} 326l18 -4v34l-9 -8l-9 8Z`),
    '#c83050',
    {shadow: 4},
  );
}

function fromBehind(cut, {isBare}) {
  const arms = {wide: 34, sleeve: SKIN, cuff: '#7a3a2c', skin: SKIN, size: 1.4, hand: 'fist'};
  if (!isBare)
    for (const s of [-1, 1])
      arm(cut, xy([192 + s * 72, 246, 192 + s * 148, 226, 192 + s * 132, 136]), {...arms, side: -s});
  cut('M92 560C96 420 84 340 96 260C120 216 164 212 192 212C220 212 264 216 288 260C300 340 288 420 292 560Z', SKIN, {
    shadow: 13,
  });
  cut(
    ribbon(xy([192, 232, 188, 330, 192, 460]), 3, 8, 4) +
      ribbon(xy([120, 270, 146, 306, 178, 300]), 2, 6, 2) +
      ribbon(xy([264, 270, 238, 306, 206, 300]), 2, 6, 2),
    '#7a3a34',
    {alpha: 0.6, ...flat},
  );
  cut('M112 238C150 256 234 256 272 238C300 300 298 400 306 470C230 492 154 492 78 470C86 400 84 300 112 238Z', CAPE, {
    shadow: 9,
  });
  cut('M98 456C130 470 254 470 286 456L294 520H90Z', '#c8203c', {shadow: 8});
  cut(ribbon(xy([96, 456, 192, 474, 288, 456]), 17, 20, 17), GOLD, {shadow: 5});
  cut(ribbon(xy([196, 186, 194, 222]), 56, 70), SKIN, {shadow: 5});
  const face = profile(cut, {
    at: [196, 146],
    size: 0.96,
    tilt: 0.04,
    skin: SKIN,
    hair: '#2a1420',
    eye: '#4ab08a',
    lid: 'open',
    lips: 'smile',
  });
  face('M-46 16C-34 28 -18 22 -4 10C8 -2 14 -6 16 -12C24 0 26 24 8 40C-16 56 -46 48 -48 34Z', '#2a1420', {shadow: 4});
  face('M-34 -56C-38 -98 50 -106 56 -34C60 0 48 22 32 30C34 6 30 -10 20 -20C0 -24 -22 -36 -34 -56Z', '#2a1420', {
    shadow: 6,
  });
  face(circle(22, 8, 6), GOLD, {shadow: 3});
}

/** His medal is so large that he wears it on his back. */
function medal(cut, next) {
  const own = cut.in({at: [194, 350], turn: -0.05});
  own('M-86 -112L-54 -116L16 -30H-20ZM86 -112L54 -116L-16 -30H20Z', '#e8304c', {shadow: 8});
  own(star(0, 26, 74, 62, 16), GOLD, {shadow: 12});
  own(circle(0, 26, 52), '#ffe27a', {shadow: 5});
  own(star(0, 26, 38, 17, 5), '#fff8e4', {shadow: 6});
  cut(
    many(24, () => rect(next() * 384, next() * 420, 5, 9, 1)),
    '#ffe070',
    {alpha: 0.9, ...flat},
  );
}

function fireworks(cut) {
  for (const [x, y, size, tone] of [
    [70, 90, 74, '#ffd060'],
    [324, 70, 66, '#6af0d0'],
    [360, 220, 50, '#ff7ac0'],
    [24, 230, 46, '#7ab0ff'],
  ]) {
    cut(...shine([x, y], size * 1.5, tone, '70'), {add: true, ...flat});
    cut(
      many(14, (i) => {
        const [u, v] = [Math.cos(i * 0.4488), Math.sin(i * 0.4488)];
        return ribbon(xy([x + u * size * 0.3, y + v * size * 0.3, x + u * size, y + v * size + 5]), 1, 5, 2);
      }),
      tone,
      {glow: 8, ...flat},
    );
  }
}

function arenaAtNight(cut, next) {
  fireworks(cut);
  for (let row = 0; row < 3; row++)
    cut(
      many(
        11,
        (i) =>
          circle(-8 + i * 40 + (row % 2) * 20, 290 + row * 38, 14) +
          rect(-24 + i * 40 + (row % 2) * 20, 305 + row * 38, 32, 40, 12),
      ),
      ['#2c3c94', '#24307c', '#1c2464'][row],
      {shadow: 5},
    );
  cut('M-10 420C90 400 290 400 394 420V560H-10Z', '#d8944c', {shadow: 10});
  confetti(cut, next, ['#ffe070', '#ff8a9a', '#ffffff'], {count: 16, low: 420, long: 9});
}

function cup(cut) {
  for (const s of [-1, 1])
    cut(ribbon(xy([s * 50, -60, s * 92, -64, s * 84, -14, s * 38, 4]), 12, 14, 14, 10), GOLD, {shadow: 6});
  cut('M-14 30H14L20 72H-20ZM-44 70H44L50 92H-50Z', GOLD, {shadow: 8});
  cut('M-60 -80H60C64 -20 44 34 0 38C-44 34 -64 -20 -60 -80Z', '#ffd25a', {shadow: 12});
  cut(circle(0, -80, 61, 14), '#fff0b0', {shadow: 4});
  cut(circle(0, -79, 50, 9), '#b8782c', flat);
  cut(star(0, -24, 24, 10, 5), '#fff6d0', {shadow: 4});
  cut(ribbon(xy([-44, -62, -44, -24, -28, 8]), 4, 10, 3), '#ffffff', {alpha: 0.7, ...flat});
}

function winning(cut, {isBare}) {
  const face = head(cut, {
    at: [176, 196],
    size: 0.86,
    tilt: -0.12,
    turned: [4, 0],
    gaze: [0.6, -0.1],
    face: ['glad', 'angry', 'grin'],
    skin: SKIN,
    hair: '#2a1420',
    eye: '#4ab08a',
    jaw: 'square',
    cut: 'short',
    nose: 'broad',
    beard: 'full',
    brow: [2, 0, 0.05],
    wears: () => {},
  });
  face.behind();
  cut('M62 560C64 420 40 350 66 290C96 250 140 244 176 244C212 244 256 250 286 290C312 350 288 420 290 560Z', SKIN, {
    shadow: 13,
  });
  cut(
    ribbon(xy([176, 300, 172, 350, 176, 400]), 3, 7, 4) +
      ribbon(xy([84, 346, 130, 372, 168, 350]), 2, 6, 2) +
      ribbon(xy([268, 346, 222, 372, 184, 350]), 2, 6, 2),
    '#7a3a34',
    {alpha: 0.6, ...flat},
  );
  if (!isBare)
    cut(
      'M100 262C112 310 136 338 176 340C216 338 240 310 252 262L276 278C270 330 272 390 282 450H70C80 390 82 330 76 278Z',
      CAPE,
      {shadow: 7},
    );
  face.front();
  cut(circle(128, 214, 6), GOLD, {shadow: 3});
}

/** A golden belt, and the cup, whose label has an arrow that points back. */
function prizes(cut) {
  const arms = {wide: 33, sleeve: SKIN, cuff: '#7a3a2c', skin: SKIN, size: 1.4};
  cut('M64 438C110 456 242 456 288 438L296 560H56Z', '#c8203c', {shadow: 8});
  cut(circle(176, 456, 46, 34), GOLD, {shadow: 8});
  cut(star(176, 456, 24, 10, 5), '#fff6d0', {shadow: 3});
  cup(cut.in({at: [316, 208], turn: 0.16, size: 0.86}));
  arm(cut, xy([274, 310, 344, 390, 310, 292]), {...arms, side: -1, hand: 'fist'});
  arm(cut, xy([78, 310, 20, 400, 104, 410]), {...arms, hand: 'fist', grip: 0.5});
  const label = cut.in({at: [246, 250], turn: 0.12, size: 0.9});
  label(stroke(xy([16, -66, 0, -22]), 3), '#fff4dc', {shadow: 2});
  label('M-22 -14L0 -32L22 -14V42H-22Z', '#fff4dc', {shadow: 8});
  label(circle(0, -16, 5), '#a87858', flat);
  label(ribbon(xy([12, 22, 12, 4, -8, 4]), 5, 5, 5) + 'M-6 -6L-18 4L-6 14Z', '#d8303c', flat);
}

export default cardScene({
  face: {x: 196, y: 146, radius: 56},
  light: {tint: '#ffd8a0', way: [0, -0.95], strong: 1, wide: 3.6, shade: '#1c0838'},
  sky: ['#2a1040', '#7a2050', '#f07050'],
  behind: arena,
  hero: fromBehind,
  before: medal,
  later: {
    face: {x: 176, y: 194, radius: 74},
    light: {tint: '#ffecb0', way: [0.6, -0.75], strong: 1, wide: 3.6, shade: '#10124c'},
    sky: ['#080c3c', '#1c2c80', '#4a6ac8'],
    behind: arenaAtNight,
    hero: winning,
    before: prizes,
  },
});
