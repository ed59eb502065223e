// The sea below the Whale of the Night Sky when packs are opened, and a boat that is swept along. Places are on a
// screen of 480 x 270.
import {circle, random, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {folk} from '../things.mjs';

const FOAM = '#f4fbff';

/** crest: where its foam is; lights: lines on its side; foam: how thick it is */
function wave(cut, {shape, tone, crest, lights, foam, seed}) {
  const next = random(seed);
  const points = xy(crest);
  cut(shape, tone, {shadow: 8});
  cut(lights.map((line) => ribbon(xy(line), 0.3, 2.2, 2.8, 1.8, 0.3)).join(''), '#8fd4ff', {alpha: 0.5, ...flat});
  const bubbles = (down, size) =>
    points
      .slice(1)
      .flatMap(([toX, toY], i) =>
        Array.from({length: 8}, (_, k) => {
          const [x, y] = points[i];
          const t = (k + next()) / 8;
          const end = Math.min(1, 0.2 + Math.min(i + t, points.length - 1 - i - t) * 0.5); // foam is thin at both ends
          const radius = foam * size * end * (0.35 + 0.75 * next() ** 2);
          return circle(x + (toX - x) * t, y + (toY - y) * t + foam * (down + 0.8 * (next() - 0.5)), radius);
        }),
      )
      .join('');
  const band = ribbon(points, 0.6, ...points.slice(2).map(() => foam * 1.4), 0.6);
  cut(bubbles(1.3, 0.9), '#7cc4f2', {alpha: 1, shadow: 2});
  cut(band, FOAM, {alpha: 1, shadow: 3});
  cut(bubbles(0, 1), FOAM, {alpha: 1, ...flat});
}

/** Stars swim in it. */
function swimmingStars(cut, places) {
  cut(
    xy(places)
      .map(([x, y], i) => star(x, y, 3 + (i % 3), 1.3 + (i % 3) * 0.4, 5, i))
      .join(''),
    '#fff6c8',
    {glow: 4, glowColor: '#ffb04a', ...flat},
  );
}

export function farWaves(cut) {
  wave(cut, {
    shape:
      'M314 240C308 214 290 200 262 201C216 204 186 186 140 196C106 203 92 222 66 222C44 222 32 208 34 190C16 206 12 238 26 262L30 300H314Z',
    tone: '#1a379c',
    crest: [313, 236, 300, 213, 262, 201, 216, 201, 178, 194, 140, 196, 104, 211, 66, 222, 44, 215, 34, 194],
    lights: [
      [296, 222, 262, 212, 216, 213, 178, 206, 140, 210, 96, 230],
      [40, 226, 54, 238, 80, 238],
    ],
    foam: 4,
    seed: 5,
  });
}

/** Two fishermen: one holds on to the mast, and one has lost his hat. */
export function sweptBoat(cut, place) {
  const own = cut.in(place);
  own(...shine([2, -74], 46, '#ffc860', 'b0'), {add: true, ...flat});
  own(stroke(xy([2, 8, 2, -82]), 4), '#5a3028', {shadow: 3});
  own('M6 -62C30 -66 50 -52 54 -24C38 -30 22 -30 6 -24Z', '#f0584a', {shadow: 5});
  own('M6 -50C26 -52 44 -44 52 -34L54 -24C38 -30 22 -30 6 -24Z', '#ffd27a', {shadow: 2});
  own(stroke(xy([-26, -12, -44, -44]), 8) + stroke(xy([-12, -12, -2, -34]), 8), '#2f9a86', {shadow: 3});
  folk(own, {at: [-20, -8], size: 0.82, coat: '#2f9a86', hat: '#6a3a2c', skin: '#c88a5c', isSurprised: true});
  folk(own, {
    at: [30, -4],
    size: 0.82,
    turn: 0.16,
    coat: '#7a4ac0',
    hat: '#f0c860',
    skin: '#e8b48c',
    isSurprised: true,
  });
  own(circle(2, -84, 7, 8), '#fff2b0', {glow: 12, glowColor: '#ff9a2a', ...flat});
  own('M-66 4C-30 18 40 18 78 -6C72 34 44 46 2 46C-36 46 -60 34 -66 4Z', '#9a5030', {shadow: 8});
  own('M-66 4C-30 18 40 18 78 -6L76 6C40 28 -32 28 -64 14Z', GOLD, flat);
  own(ribbon(xy([-54, 28, -10, 38, 40, 34, 66, 18]), 1, 3, 3, 1), '#5a2a24', {alpha: 0.7, ...flat});
  own('M-84 -66C-78 -74 -58 -74 -54 -62C-60 -60 -78 -60 -84 -66ZM-78 -70C-78 -84 -60 -84 -59 -69Z', '#f0c860', {
    turn: -0.3,
    shadow: 3,
  });
}

export function nearWaves(cut) {
  wave(cut, {
    shape:
      'M300 250C280 236 246 236 216 234C186 230 170 238 146 246C116 253 88 244 62 243C40 243 24 238 18 226C8 244 10 262 22 276L30 300H300Z',
    tone: '#2552c4',
    crest: [300, 248, 270, 238, 216, 234, 180, 236, 146, 246, 104, 248, 62, 243, 36, 240, 18, 228],
    lights: [
      [270, 246, 216, 248, 180, 250, 146, 260],
      [120, 264, 80, 262, 44, 262],
    ],
    foam: 4.6,
    seed: 9,
  });
  swimmingStars(cut, [66, 266, 104, 270, 168, 262, 206, 256, 226, 268]);
  const next = random(3);
  const spray = many(60, () => circle(14 + next() * 280, 236 - next() ** 2 * 70, 0.4 + next() ** 3 * 1.8));
  cut(spray, FOAM, {alpha: 0.9, ...flat});
}
