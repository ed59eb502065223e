// Field Standard: where it stands, recruits grow.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {recruit, RED, WINE} from './things.mjs';

export default cardScene({
  face: {x: 210, y: 150, radius: 100},
  isFlat: true,
  light: {tint: '#fff0b0', way: [-0.75, -0.6], strong: 0.95, wide: 3.6, shade: '#3a0c34'},
  sky: ['#4a7ac8', '#f0a080', '#ffe0a0'],
  behind(cut, next) {
    cut(...shine([40, 270], 300, '#fff0b8', 'e0'), {add: true, ...flat});
    cut(beams(next, [40, 280], 640, 12, -1.6, 0.3, 0.05), '#fff6d0', {alpha: 0.4, ...flat});
    cut(circle(40, 282, 44), '#fffbe0', {glow: 30, glowColor: '#ff9a4a', ...flat});
    cut('M-10 320C70 280 160 300 240 286C300 276 350 290 394 276V560H-10Z', '#6a9a68', {shadow: 7});
  },
  hero(cut) {
    cut(stroke(xy([84, 430, 78, 10]), 14), '#8a5238', {shadow: 9});
    cut('M78 -24L92 4L78 24L64 4Z', GOLD, {shadow: 7});
    cut(
      'M84 40C150 10 200 70 270 44C320 26 350 44 378 36C360 90 372 150 384 206C340 222 310 196 262 216C200 240 150 190 88 214Z',
      RED,
      {shadow: 15},
    );
    cut('M200 52C222 60 246 54 270 44C284 100 278 160 262 216C240 224 222 222 204 216C218 160 216 106 200 52Z', WINE, {
      alpha: 0.55,
      ...flat,
    });
    cut('M84 40C150 10 200 70 270 44C320 26 350 44 378 36L376 50C346 58 322 42 272 60C202 84 150 28 85 56Z', GOLD, {
      shadow: 3,
    });
    cut(star(216, 132, 56, 23, 5), '#fff0c0', {shadow: 6});
  },
  before(cut, next) {
    cut('M-10 384C80 350 300 350 394 384V560H-10Z', '#8a5a44', {shadow: 11});
    cut('M-10 378C80 344 300 344 394 378V398C300 366 80 366 -10 398Z', '#5aa854', {shadow: 4});
    /** Earth in front of somebody who comes out of it. */
    const earth = (x, y, wide) => {
      cut(
        `M${x - wide} ${y + 24}C${x - wide * 0.7} ${y - 14} ${x + wide * 0.7} ${y - 14} ${x + wide} ${y + 24}L${x + wide} 560H${x - wide}Z`,
        '#7a4a3c',
        {shadow: 7},
      );
      cut(
        many(5, (i) => circle(x - wide * 0.7 + i * wide * 0.35, y + 8 - (i % 2) * 9, 6)),
        '#a8745a',
        {shadow: 3},
      );
    };
    recruit(cut, [136, 440], 0.98, {spear: false, mood: 'calm', look: [0, -1]});
    earth(136, 436, 62);
    recruit(cut, [226, 394], 1.08, {spear: false, mood: 'oh', look: [-0.4, -1], skin: '#8a5638'});
    earth(226, 440, 66);
    recruit(cut, [326, 330], 1.18, {mood: 'glad', look: [-0.7, -0.6], skin: '#f0c8a0'});
    // somebody waters them
    const can = cut.in({at: [42, 374], turn: -0.1});
    can(stroke(xy([30, 10, 70, -26]), 11), '#5a90b8', {shadow: 6});
    can('M-36 -22H30L34 40H-40Z', '#6aa4cc', {shadow: 9});
    can(ribbon(xy([-36, -14, -64, 0, -42, 32]), 8, 8, 8), '#5a90b8', {shadow: 5});
    can('M60 -40L84 -30L78 -14L58 -22Z', '#4a7aa0', {shadow: 4});
    cut(
      many(9, (i) =>
        ribbon(
          [
            [118 + (i % 3) * 8, 350 + Math.floor(i / 3) * 20],
            [122 + (i % 3) * 9, 360 + Math.floor(i / 3) * 20],
          ],
          4,
          6,
        ),
      ),
      '#c8f4ff',
      {shadow: 2},
    );
    cut(
      many(
        16,
        (i) => `M${i * 26 - 4} 520L${i * 26 + 6 + (next() - 0.5) * 12} ${474 + next() * 18}L${i * 26 + 14} 520Z`,
      ),
      '#3a7a44',
      {shadow: 5},
    );
  },
});
