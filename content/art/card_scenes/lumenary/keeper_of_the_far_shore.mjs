// Keeper of the Far Shore: the last boat sees her lamp. Evolved, it has arrived, and she opens her arms.
import {circle, ring, stroke, xy} from '../../../lib/draw.mjs';
import {arm, beams, FLAME, flat, GOLD, head, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {house, neck, wing} from '../things.mjs';

const SKIN = '#9a6440';

/** A traveller in the boat, seen from behind. */
const traveller = (cut, {coat, hair, hat, hand, ...place}) => {
  const own = cut.in(place);
  if (hand) own(ribbon(xy([-36, 52, -62, 16, -50, -34]), 20, 16, 15), coat, {shadow: 6});
  if (hand) own(circle(-50, -40, 11), SKIN, {shadow: 3});
  own('M-54 110C-50 44 -32 28 0 26C32 28 50 44 54 110Z', coat, {shadow: 9});
  own(circle(0, 0, 29, 32), hair, {shadow: 7});
  own(hat, '#e0b45a', {shadow: 5});
};

export default cardScene({
  face: {x: 196, y: 166, radius: 56},
  moves: true,
  light: {tint: '#ffe4b0', way: [0.6, -0.75], strong: 0.95, wide: 3.2, shade: '#2a1a58'},
  sky: ['#4a3a90', '#d88aa0', '#ffd8a0'],
  behind(cut, next) {
    cut(...shine([196, 200], 290, '#ffe8b8', 'd0'), {add: true, ...flat});
    cut(beams(next, [196, 200], 640, 15, 2.9, 6.5, 0.045), '#fff4d0', {alpha: 0.35, ...flat});
    // it looks like home did
    cut('M-10 330C20 262 90 250 130 290C200 270 300 262 330 280C350 262 380 262 394 276V400H-10Z', '#8a6aa0', {
      shadow: 8,
    });
    for (const [x, y, k] of [
      [34, 288, 1],
      [72, 280, 0.8],
      [340, 284, 1.05],
      [376, 290, 0.8],
    ])
      house(cut, [x, y], k, '#6a4a7c');
    cut('M-10 350H394V560H-10Z', '#5a5aa8', {shadow: 5});
  },
  hero(cut, {isBare, isLater}) {
    const feathers = ['#d8a8c0', '#ffe4dc', '#fffdf6'];
    if (!isBare)
      for (const s of [-1, 1])
        wing(cut, {at: [196 + s * 26, 250], flip: s, size: 0.94, tones: feathers, lift: isLater ? -0.1 : 0.5});
    const face = head(cut, {
      at: [196, 166],
      size: 0.68,
      tilt: isLater ? 0.1 : -0.08,
      turned: [2, 6],
      gaze: [0, 0.8],
      face: isLater ? ['smile', 'up', 'laugh'] : ['glad', 'up', 'smile'],
      skin: SKIN,
      hair: '#4a2420',
      eye: '#4a6fc0',
      jaw: 'round',
      cut: 'curls',
      wears: 'halo',
    });
    face.behind();
    neck(cut, [196, 204], [196, 234], 26, SKIN);
    cut('M146 246C166 226 226 226 246 246C262 310 280 370 312 430H80C112 370 130 310 146 246Z', '#fff6e0', {
      shadow: 11,
    });
    cut('M176 240C186 254 206 254 216 240L236 430H156Z', '#6a9ad0', {shadow: 5});
    cut(ribbon(xy([152, 240, 196, 268, 240, 240]), 12, 18, 12), GOLD, {shadow: 5});
    face.front();
    const look = {wide: 20, sleeve: '#fff6e0', cuff: GOLD, skin: SKIN, bell: 1.7, size: 1};
    arm(cut, isLater ? xy([154, 260, 88, 290, 60, 340]) : xy([154, 260, 104, 306, 70, 262]), {
      ...look,
      hand: 'open',
      side: isLater ? 1 : -1,
    });
    if (isLater) {
      arm(cut, xy([238, 260, 304, 290, 332, 340]), {...look, hand: 'open', side: -1});
      return;
    }
    if (!isBare) {
      const lamp = cut.in({at: [316, 190], size: 1.1});
      lamp(stroke(xy([0, -58, 0, -40]), 4) + ring(0, -64, 11, 7), '#5a3424', {shadow: 4});
      lamp('M-22 -38H22L28 2L22 38H-22L-28 2Z', '#ffdf94', {glow: 50, glowColor: FLAME, ...flat});
      lamp('M0 -18C12 -2 12 14 0 24C-12 14 -12 -2 0 -18Z', '#fffbe6', flat);
      lamp(
        'M-27 -44H27V-35H-27ZM-24 36H24V45H-24ZM-12 -38H-9L-13 2L-9 38H-12L-17 2ZM12 -38H9L13 2L9 38H12L17 2Z',
        '#5a3424',
        {shadow: 3},
      );
    }
    arm(cut, xy([238, 260, 272, 226, 316, 122]), {...look, hand: 'fist', side: -1});
  },
  before(cut, next, isLater) {
    const up = isLater ? -34 : 0;
    cut('M-10 392C70 376 130 396 196 388C262 380 330 394 394 382V430H-10Z', '#ffe0b0', {shadow: 7}); // the shore
    cut(ribbon(xy([-10, 420, 70, 408, 196, 424, 320, 410, 394, 420]), 8, 12, 14, 12, 8), '#fffaf0', {shadow: 4});
    const boat = cut.in({at: [0, up]});
    boat('M-20 580C40 460 140 428 192 414C244 428 344 460 404 580Z', '#4a2438', {shadow: 14});
    boat('M20 580C70 480 150 452 192 440C234 452 314 480 364 580Z', '#9a5a44', {shadow: 6});
    boat(ribbon(xy([192, 446, 192, 416, 188, 392, 174, 384]), 16, 14, 12, 9), '#4a2438', {shadow: 7});
    traveller(boat, {
      at: [134, 444],
      size: 0.96,
      coat: '#c8483c',
      hair: '#3a2430',
      hand: isLater,
      hat: 'M-44 -2C-26 -20 26 -20 44 -2C26 4 -26 4 -44 -2ZM-24 -8C-22 -40 22 -40 24 -8Z',
    });
    traveller(boat, {
      at: [246, 452],
      size: 0.8,
      flip: -1,
      coat: '#2f8a8a',
      hair: '#e8a04a',
      hand: true,
      hat: 'M-30 0C-34 -42 34 -42 30 0C10 -8 -10 -8 -30 0Z',
    });
  },
});
