// Cliff Bear: the pass was wide enough for everybody else. Evolved, it is wide enough for him.
import {circle, polygon, stroke, xy} from '../../../lib/draw.mjs';
import {flat, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {both, folk} from './things.mjs';

const FUR = '#6a7cb0';

export default cardScene({
  face: {x: 192, y: 176, radius: 84},
  moves: true,
  light: {tint: '#fff2c8', way: [0.1, -0.98], strong: 0.95, wide: 3.6, shade: '#1c1848'},
  sky: ['#6ab0e0', '#c0e0ec', '#ffe8c0'],
  behind(cut) {
    cut(...shine([192, 70], 280, '#fffbe0', 'e0'), {add: true, ...flat});
    cut('M60 300L150 60L190 130L230 40L330 300Z', '#a8b8dc', {shadow: 5});
    cut('M150 60L190 130L230 40L262 118L236 104L216 132L190 150L168 118L134 102Z', '#ffffff', {shadow: 3});
  },
  hero(cut, {isBare, isLater}) {
    const own = cut.in({at: [192, 186], size: isLater ? 1.05 : 1});
    if (!isBare) {
      own('M-110 90C-130 180 -124 260 -90 330H90C124 260 130 180 110 90Z', FUR, {shadow: 14});
      own(circle(0, 196, 72, 92), '#c8d0ec', {shadow: 6});
      own(ribbon(xy([-8, 226, 0, 232, 8, 226]), 3, 5, 3), '#4a5488', flat);
    }
    own(circle(-62, -66, 27) + circle(62, -66, 27), FUR, {shadow: 8});
    own(circle(-62, -64, 14) + circle(62, -64, 14), '#f0b0b0', {shadow: 3});
    // squeezed: higher than wide
    own(
      isLater
        ? circle(0, 0, 96, 86)
        : 'M-76 0C-80 -76 -54 -96 0 -96C54 -96 80 -76 76 0C84 70 50 100 0 100C-50 100 -84 70 -76 0Z',
      FUR,
      {shadow: 11},
    );
    own(circle(0, 36, 45, 37), '#e0e6f8', {shadow: 5});
    own('M-16 12C-8 4 8 4 16 12C14 26 -14 26 -16 12Z', INK, {shadow: 3});
    for (const s of both) {
      own(circle(s * 38, -18, 16, 19), '#fffaf0', {shadow: 3});
      own(circle(s * 38 + (isLater ? 0 : 5), -12, 8, 10), INK, flat);
      own(circle(s * 38 + (isLater ? -3 : 2), -17, 3.4), '#ffffff', flat);
      own(
        isLater ? stroke(xy([s * 20, -38, s * 56, -52]), 10) : stroke(xy([s * 22, -52, s * 54, -42]), 10),
        '#3a4478',
        {shadow: 3},
      );
      own(circle(s * 58, 26, 18, 12), '#f0708a', {alpha: 0.55, ...flat});
    }
    own(
      isLater
        ? 'M-26 42C-10 50 10 50 26 42C24 68 -24 68 -26 42Z'
        : ribbon(xy([-18, 52, -8, 46, 0, 53, 8, 46, 18, 52]), 3, 5, 5, 3),
      '#7a1f34',
      flat,
    );
    if (isLater) own('M-20 46L-14 58L-8 48ZM20 46L14 58L8 48Z', '#ffffff', flat);
  },
  before(cut, next, isLater) {
    const by = isLater ? 40 : 0;
    for (const s of both) {
      const own = cut.in({at: [192 + s * by, 0], flip: s});
      // the rock, and a paw on it
      own('M210 -20H96L122 40L92 96L104 170L82 230L104 300L80 372L110 440L96 560H210Z', '#8a6a84', {shadow: 15});
      own(
        'M122 40L160 60L146 120L104 170ZM82 230L136 210L160 262L104 300ZM80 372L140 340L170 400L110 440Z',
        '#a8849c',
        {shadow: 5},
      );
      own('M92 96L104 170L146 120L130 80ZM104 300L80 372L140 340Z', '#6a4c70', {alpha: 0.7, ...flat});
      own(ribbon(xy([60, 330, 100, 300, 118, 264]), 58, 52, 56), FUR, {shadow: 10});
      own(circle(120, 256, 31, 29), '#7a8cc0', {shadow: 6});
      own(
        many(4, (i) => `M${100 + i * 13} 236L${104 + i * 13} 214L${110 + i * 13} 238Z`),
        '#fffaf0',
        {shadow: 3},
      );
    }
    if (isLater) {
      for (let i = 0; i < 13; i++)
        cut(polygon(xy([-15, 8, -6, -14, 13, -8, 10, 12])), i % 2 ? '#a8849c' : '#7a5a78', {
          at: [(i % 2 ? 300 : 20) + next() * 70, 60 + next() * 340],
          turn: next() * 6,
          size: 0.7 + next(),
          shadow: 7,
        });
      cut(
        ribbon(xy([330, 120, 312, 170, 340, 214, 322, 262]), 5, 8, 6, 3) +
          ribbon(xy([48, 150, 70, 196, 44, 240]), 4, 8, 4),
        '#3a2450',
        flat,
      );
    }
    folk(cut, {at: [150, 414], size: 0.94, coat: '#d8503c', hat: '#f0c04a', isSurprised: true});
    folk(cut, {at: [204, 424], size: 1.02, coat: '#3a8a7a', hat: '#e8e8f8', skin: '#8a5638', isSurprised: isLater});
    folk(cut, {at: [256, 418], size: 0.88, coat: '#7a5ab0', hat: '#d8405a', isSurprised: true});
  },
});
