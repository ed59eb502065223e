// Wrong Instructions: a mechanic wanted to build a warrior. The plan has led to a small cogwheel with a face, and the
// warrior lies in pieces.
import {circle, polygon, rect, stroke, xy} from '../../../lib/draw.mjs';
import {FLAME, flat, GOLD, hand, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {BRICK, cogling, TEAL, wheel} from './things.mjs';

/** A warrior, his parts, and a cogwheel. */
function instructions(cut) {
  const plan = cut.in({at: [190, 104], turn: -0.04});
  plan(rect(-170, -92, 340, 170, 6), '#fff4d8', {shadow: 13});
  const page = (x, no) => {
    plan(rect(x - 48, -76, 96, 138, 8), '#f0dcb4', {shadow: 2});
    plan(
      many(no, (i) => stroke(xy([x - 38 + i * 9, -68, x - 38 + i * 9, -54]), 4)),
      BRICK,
      flat,
    );
  };
  page(-110, 1);
  plan('M-134 40C-134 10 -126 0 -110 0C-94 0 -86 10 -86 40Z', '#5a74b8', flat);
  plan(circle(-110, -18, 19), '#5a74b8', flat);
  plan('M-130 -18C-130 -44 -90 -44 -90 -18Z', '#2a3a7c', flat);
  page(0, 2);
  plan(circle(0, -28, 15) + 'M-22 -2H-4V30H-22ZM4 -2H22V14H4ZM4 22H22V40H4ZM-22 34H-4V46H-22Z', '#5a74b8', flat);
  page(110, 3);
  wheel(plan, [110, 0], 38, 10, TEAL);
  plan(
    ribbon(xy([-56, 2, -50, -2]), 5, 5) +
      polygon(xy([-60, -10, -46, 0, -60, 10])) +
      polygon(xy([50, -10, 64, 0, 50, 10])),
    BRICK,
    flat,
  );
}

function warriorInPieces(cut) {
  const head = cut.in({at: [130, 258], turn: -0.16, size: 1.28});
  head(
    'M-44 -20C-78 -26 -92 -54 -84 -84C-70 -62 -52 -52 -32 -50ZM44 -20C78 -26 92 -54 84 -84C70 -62 52 -52 32 -50Z',
    '#fff0d4',
    {shadow: 7},
  );
  head(circle(0, 0, 50, 48), '#e8b08c', {shadow: 10});
  head('M-56 -4C-62 -76 62 -76 56 -4C26 -22 -26 -22 -56 -4Z', '#7a8ac8', {shadow: 7});
  for (const s of [-1, 1]) {
    head(circle(s * 19, 2, 15, 17), '#ffffff', {shadow: 3});
    head(circle(s * 19 + 5, 8, 6, 8), INK, flat);
    head(stroke(xy([s * 8, -22, s * 34, -16]), 5.4), '#5a3024', flat);
  }
  head(ribbon(xy([-14, 30, -6, 25, 2, 31, 12, 26]), 3, 5, 3), '#7a1f34', flat);
  head('M-12 44H12L8 62H-8Z', '#b8c4e4', {shadow: 4}); // it unscrews
  head(
    many(3, (i) => stroke(xy([-10, 49 + i * 5, 10, 47 + i * 5]), 2)),
    '#5a6a9c',
    flat,
  );
  const rest = cut.in({at: [120, 394], turn: 0.06});
  rest('M-54 4C-58 -50 -36 -64 0 -64C36 -64 58 -50 54 4Z', '#5a74b8', {shadow: 9});
  rest(circle(0, -64, 13, 6), '#1c2454', {shadow: 2});
  cut(ribbon(xy([212, 396, 244, 378, 274, 392]), 24, 20, 17), '#7a92d0', {shadow: 8});
  cut(circle(284, 396, 14), '#e8b08c', {shadow: 5});
}

function handWithWrench(cut) {
  cut(ribbon(xy([-20, 470, 14, 430, 30, 392]), 74, 66, 58), TEAL, {shadow: 12});
  cut(ribbon(xy([2, 386, 30, 376, 62, 386]), 15, 19, 15), GOLD, {shadow: 6});
  hand(cut, 'curl', {skin: '#c88a60', at: [40, 346], turn: 3.1, size: 1.9, flip: -1});
  const wrench = cut.in({at: [72, 330], turn: 0.4});
  wrench('M-9 80L-8 -40C-30 -50 -34 -80 -18 -96L-12 -70L0 -62L12 -70L18 -96C34 -80 30 -50 8 -40L9 80Z', '#c8d4f0', {
    shadow: 8,
  });
}

export default cardScene({
  face: {x: 192, y: 250, radius: 100},
  isFlat: true,
  light: {tint: '#ffe4a8', way: [0.6, -0.8], strong: 0.95, wide: 3.4, shade: '#1c1248'},
  sky: ['#2a3a7c', '#5a5a94', '#c88a84'],
  behind(cut) {
    cut(...shine([310, 90], 260, '#ffdca0', 'd0'), {add: true, ...flat});
    instructions(cut);
  },
  hero(cut) {
    cut('M-10 404H394V560H-10Z', '#7a4a3c', {shadow: 10});
    cut('M-10 400H394V416H-10Z', '#d89a60', {shadow: 4});
    warriorInPieces(cut);
  },
  before(cut) {
    cogling(cut, {
      at: [288, 286],
      size: 1.16,
      turn: 0.14,
      mood: 'awed',
      gaze: [-5, 2],
      legs: stroke(xy([-20, 50, -26, 84]), 9) + stroke(xy([20, 50, 28, 84]), 9),
    });
    for (const s of [-1, 1])
      cut(
        ribbon(
          [
            [288 + s * 58, 290],
            [288 + s * 82, 306],
            [288 + s * 84, 268],
          ],
          10,
          9,
          11,
        ),
        '#8a5430',
        {shadow: 5},
      );
    const helmet = cut.in({at: [296, 222], turn: 0.2, size: 0.62});
    helmet('M-56 -4C-62 -76 62 -76 56 -4C26 -22 -26 -22 -56 -4Z', '#7a8ac8', {shadow: 7});
    handWithWrench(cut);
    for (const [x, y, r] of xy([196, 440, 240, 456, 170, 462]).map(([a, b], i) => [a, b, 11 + i * 2]))
      wheel(cut, [x, y], r, 7, [GOLD, BRICK, TEAL][r % 3]);
    cut(...shine([290, 290], 110, '#ffe0a0', '60'), {add: true, ...flat});
    cut(
      many(5, (i) =>
        ribbon(
          [
            [288 + Math.cos(i * 1.1 - 2.6) * 92, 280 + Math.sin(i * 1.1 - 2.6) * 92],
            [288 + Math.cos(i * 1.1 - 2.6) * 108, 280 + Math.sin(i * 1.1 - 2.6) * 108],
          ],
          6,
          3,
        ),
      ),
      '#fff0b0',
      {glow: 8, glowColor: FLAME, ...flat},
    );
  },
});
