// Lighthouse Sister: step 399, twice a night. Evolved, she is there.
import {circle, polygon, rect, ring, stroke, xy} from '../../../lib/draw.mjs';
import {arm, beams, FLAME, flat, GOLD, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {bright} from './things.mjs';

const SKIN = '#8f5a3c';

/** The window on the stairs, with the storm outside. */
const porthole = (cut) => {
  cut(circle(82, 118, 62), '#8a90b8', {shadow: 8});
  cut(circle(82, 118, 48), '#0e2050', {shadow: 4});
  cut(
    'M34 124C50 108 66 116 82 124C98 132 114 122 130 124C128 150 108 166 82 166C56 166 36 150 34 124Z',
    '#2a6a9a',
    flat,
  );
  cut('M60 122H98L90 134H68ZM76 120V92L96 116Z', '#ffe8c0', {shadow: 2});
  cut(
    many(6, (i) => stroke(xy([48 + i * 13, 84 + (i % 2) * 12, 42 + i * 13, 98 + (i % 2) * 12]), 2)),
    '#a8d0ff',
    flat,
  );
};

export default cardScene({
  face: {x: 204, y: 172, radius: 60},
  moves: true,
  light: {tint: '#ffe0a0', way: [0.85, -0.4], strong: 1, wide: 3.4, shade: '#0a1448'},
  sky: ['#141c54', '#2a3a78', '#4a5a98'],
  behind(cut, next, isLater) {
    if (isLater) {
      // the great lamp
      cut(...shine([330, 170], 420, '#ffd070', 'e0'), {add: true, ...flat});
      cut(beams(next, [330, 170], 640, 16, 1.6, 4.7, 0.06), '#fff0b0', {alpha: 0.4, ...flat});
      cut(
        many(5, (i) => ring(336, 170, 132 - i * 24, 124 - i * 24)),
        '#fff2c8',
        {glow: 14, glowColor: FLAME, ...flat},
      );
      cut(circle(336, 170, 24), '#fffdf0', {glow: 40, glowColor: FLAME, ...flat});
    } else {
      cut(
        many(9, (row) => many(5, (i) => rect(-30 + i * 96 + (row % 2) * 48, row * 58 - 20, 92, 54, 7))),
        '#39488a',
        {shadow: 3},
      );
      porthole(cut);
      cut(...shine([318, 200], 250, '#ffc060', 'e0'), {add: true, ...flat});
    }
    // the stairs
    for (let i = 7; i >= 0; i--) {
      const [x, y] = [-40 + i * 62, 500 - i * 44];
      cut(polygon(xy([x, y, 420, y, 420, 560, x, 560])), i % 2 ? '#6a74ac' : '#7a84bc', {shadow: 8});
      cut(rect(x - 6, y - 3, 76, 10, 4), '#c8c4e0', {shadow: 3});
    }
  },
  hero(cut, {isBare, isLater}) {
    const veil = '#3468a8';
    if (!isBare) {
      cut(ribbon(xy([150, 150, 84, 210, 70, 300, 8, 350]), 60, 100, 90, 30), '#2a5694', {shadow: 11});
      cut('M150 246C110 330 90 420 40 480C110 500 210 496 270 470C286 400 262 300 236 246Z', veil, {shadow: 13});
      cut('M196 250C186 340 190 410 180 490C220 488 250 480 270 470C286 400 262 300 236 246Z', '#4a86c4', {shadow: 5});
      cut('M214 468C226 452 254 452 262 460L290 462C298 470 296 482 286 484H216Z', '#5a3430', {shadow: 6}); // a boot
    }
    if (!isBare)
      cut(
        ribbon(xy([130, 200, 84, 260, 60, 330]), 3, 9, 2) + ribbon(xy([150, 300, 126, 390, 92, 486]), 3, 10, 3),
        '#1c3c7c',
        {alpha: 0.55, ...flat},
      );
    neck(cut, [196, 206], [192, 246], 38, SKIN);
    const face = profile(cut, {
      at: [206, 172],
      size: 0.94,
      flip: -1,
      tilt: isLater ? -0.18 : -0.08,
      skin: SKIN,
      hair: '#2a1a2c',
      eye: '#2a9a8a',
      lid: isLater ? 'shut' : 'up',
      lips: isLater ? 'smile' : 'open',
      ear: false,
    });
    face(
      'M-34 -66C-30 -96 30 -104 50 -62C66 -20 58 30 40 66C20 72 -8 66 -30 44C-6 44 14 26 14 0C14 -30 -4 -50 -34 -66Z',
      '#fffaf0',
      {shadow: 6},
    );
    face(
      'M-30 -72C-26 -112 40 -116 60 -66C82 -10 76 50 66 92C54 84 40 78 34 70C52 30 56 -20 40 -52C24 -74 -6 -76 -30 -72Z',
      veil,
      {shadow: 9},
    );
    cut('M140 244C160 226 224 226 244 246C240 276 160 280 140 244Z', '#fffaf0', {shadow: 7});
    if (!isBare)
      arm(cut, xy([170, 268, 150, 350, 206, 366]), {
        wide: 25,
        sleeve: '#3f78b8',
        cuff: '#fffaf0',
        skin: SKIN,
        hand: 'fist',
        grip: 0.6,
        side: -1,
      });
  },
  before(cut, next, isLater) {
    const at = isLater ? [322, 172] : [322, 214];
    cut(...shine([at[0], at[1] + 40], 120, '#ffc860', 'c0'), {add: true, ...flat});
    const lamp = cut.in({at: [at[0], at[1] + 60], turn: -0.1, size: 0.96});
    lamp(ring(0, -48, 18, 12), '#5a3c3c', {shadow: 5});
    lamp('M-26 -28H26L33 36H-33Z', '#ffb844', {glow: 36, glowColor: FLAME, ...flat});
    bright(lamp, 'M0 -18C18 2 16 24 0 32C-16 24 -18 2 0 -18Z', '#fff4c0');
    lamp('M-34 -30H34L24 -44H-24ZM-38 36H38L34 50H-34ZM-3 -30H3V38H-3Z', '#6a4440', {shadow: 5});
    arm(cut, [[222, 266], [250, 330], at], {
      wide: 25,
      sleeve: '#4a86c4',
      cuff: '#fffaf0',
      skin: SKIN,
      hand: 'fist',
      side: -1,
      size: 1.1,
    });
    // beads for the steps
    cut(
      many(9, (i) => circle(206 + 26 * Math.sin(i * 0.7), 392 + i * 7 - 20 * Math.cos(i * 0.7), 6)),
      GOLD,
      {shadow: 4},
    );
  },
});
