// End of the Road: a knight has walked on where the road ends, and looks down.
import {circle, polygon, rect, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

function cloudsFarBelow(cut) {
  for (const [x, y, size, tone] of [
    [300, 400, 1.2, '#f0c0d0'],
    [150, 440, 1.4, '#d89ac0'],
    [290, 486, 1.6, '#fff0f0'],
    [60, 490, 1.3, '#f0c0d0'],
  ])
    cut(
      many(5, (i) => circle(x - 44 * size + i * 22 * size, y - (i % 2) * 14 * size, 24 * size)),
      tone,
      {shadow: 8},
    );
}

/** The road breaks off behind a signpost that points down. */
function endOfRoad(cut) {
  cut('M-10 190L150 178L162 214L138 260L150 330L110 400L120 560H-10Z', '#8a5a6c', {shadow: 15});
  cut('M-10 190L150 178L162 214L-10 236Z', '#f0d09a', {shadow: 5});
  cut(
    many(3, (i) => `M${4 + i * 48} 206L${30 + i * 48} 203L${32 + i * 48} 211L${6 + i * 48} 214Z`),
    '#fff8e0',
    flat,
  );
  cut(stroke(xy([104, 190, 100, 50]), 15), '#7a4a34', {shadow: 9});
  const sign = cut.in({at: [100, 82], turn: -0.05});
  sign(polygon(xy([-34, -52, 34, -52, 34, 12, 60, 12, 0, 72, -60, 12, -34, 12])), '#ffe0a0', {shadow: 11});
  sign(polygon(xy([-22, -40, 22, -40, 22, 24, 30, 24, 0, 54, -30, 24, -22, 24])), '#d8404a', {shadow: 2});
}

/** He hangs in the air, as if he still walked. */
function knight(cut) {
  const own = cut.in({at: [240, 246], turn: 0.06, size: 1.12});
  own(
    ribbon(xy([-20, 140, -58, 158, -46, 204]), 28, 24, 22) + ribbon(xy([24, 140, 66, 150, 92, 122]), 28, 24, 22),
    '#3a3a7c',
    {shadow: 7},
  );
  own('M-64 196C-62 182 -34 182 -30 198L-28 214H-72ZM82 96C98 100 108 124 100 140L84 142L76 112Z', '#7a3a34', {
    shadow: 6,
  });
  own('M-56 150C-62 80 -40 48 0 46C40 48 62 80 56 150Z', '#5a74c8', {shadow: 12});
  own('M-62 128C-30 146 30 146 62 128L60 150C30 164 -30 164 -60 150Z', '#c83048', {shadow: 5});
  own(
    ribbon(xy([-46, 70, -90, 60, -108, 14]), 27, 22, 18) + ribbon(xy([46, 70, 88, 44, 84, -8]), 27, 22, 18),
    '#7a92dc',
    {shadow: 8},
  );
  own(circle(-110, 6, 14) + circle(83, -18, 14), '#f0b890', {shadow: 5});
  own('M-54 -4C-56 -66 56 -66 54 -4C56 38 30 56 0 56C-30 56 -56 38 -54 -4Z', '#f0b890', {shadow: 10});
  own('M-60 -8C-68 -88 68 -88 60 -8C28 -28 -28 -28 -60 -8Z', '#98a8dc', {shadow: 7});
  own('M-34 -52C-50 -104 -10 -138 6 -146C4 -120 12 -84 4 -66Z', '#e8405a', {shadow: 7});
  for (const s of [-1, 1]) {
    own(circle(s * 21, 4, 17, 19), '#ffffff', {shadow: 3});
    own(circle(s * 21 - 1, 14, 6, 7), INK, flat);
    own(stroke(xy([s * 8, -30, s * 36, -20]), 6), '#5a3024', flat);
    own(circle(s * 40, 26, 9, 6), '#f0605e', {alpha: 0.5, ...flat});
  }
  own(ribbon(xy([-13, 38, -5, 33, 3, 39, 12, 34]), 3, 5, 3), '#7a1f34', flat);
}

export default cardScene({
  face: {x: 232, y: 250, radius: 80},
  isFlat: true,
  light: {tint: '#fff0c0', way: [-0.6, -0.8], strong: 0.95, wide: 3.6, shade: '#1c1450'},
  sky: ['#f0a070', '#c86a94', '#4a3a94'],
  behind(cut, next) {
    cut(...shine([70, 60], 260, '#fff0c0', 'd0'), {add: true, ...flat});
    cut('M394 180L340 210L352 290L322 360L344 440L320 560H394Z', '#7a4a8c', {shadow: 8});
    cloudsFarBelow(cut);
    cut(
      many(9, () => {
        const [x, y] = [150 + next() * 220, 90 + next() * 240];
        return stroke(xy([x, y, x, y + 30 + next() * 40]), 3);
      }),
      '#ffffff',
      {alpha: 0.5, ...flat},
    );
  },
  hero(cut) {
    endOfRoad(cut);
    knight(cut);
  },
  before(cut) {
    for (const [x, y, turn, size] of [
      [150, 300, 0.4, 1],
      [176, 368, 1.2, 0.7],
      [136, 420, 2, 0.9],
    ])
      cut(polygon(xy([-16, 9, -8, -14, 13, -10, 12, 11])), '#a8788c', {at: [x, y], turn, size, shadow: 7});
    const bag = cut.in({at: [330, 366], turn: 0.5});
    bag(rect(-26, -20, 52, 42, 8), '#a8683c', {shadow: 9});
    bag(rect(-8, -28, 16, 12, 4), GOLD, {shadow: 4});
  },
});
