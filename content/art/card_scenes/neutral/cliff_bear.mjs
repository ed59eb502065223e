// Cliff Bear: a bear is stuck in a narrow pass, and three travellers have to wait. Evolved, it lifts the mountain's top
// out of their way.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir, folk} from '../things.mjs';

const FUR = '#6a7cb0';

const ROCK = '#a8849c';

function body(own) {
  own('M-110 90C-130 180 -124 260 -90 330H90C124 260 130 180 110 90Z', FUR, {shadow: 14});
  own(circle(0, 196, 72, 92), '#c8d0ec', {shadow: 6});
  own(ribbon(xy([-8, 226, 0, 232, 8, 226]), 3, 5, 3), '#4a5488', flat);
}

/** isFree: it laughs. Otherwise the cliffs squeeze its cheeks, and its head is higher than wide. */
function headOf(own, isFree) {
  own(circle(-62, -66, 27) + circle(62, -66, 27), FUR, {shadow: 8});
  own(circle(-62, -64, 14) + circle(62, -64, 14), '#f0b0b0', {shadow: 3});
  const squeezed = 'M-76 0C-80 -76 -54 -96 0 -96C54 -96 80 -76 76 0C84 70 50 100 0 100C-50 100 -84 70 -76 0Z';
  own(isFree ? circle(0, 0, 98, 86) : squeezed, FUR, {shadow: 11});
  own(circle(0, 36, 45, 37), '#e0e6f8', {shadow: 5});
  own('M-16 12C-8 4 8 4 16 12C14 26 -14 26 -16 12Z', INK, {shadow: 3});
  for (const s of [-1, 1]) {
    own(circle(s * 38, -18, 16, 19), '#fffaf0', {shadow: 3});
    own(circle(s * 38 + (isFree ? 0 : 5), -12, 8, 10), INK, flat);
    own(circle(s * 38 + (isFree ? -3 : 2), -17, 3.4), '#ffffff', flat);
    own(stroke(xy([s * 22, -52, s * 54, isFree ? -50 : -42]), 10), '#3a4478', {shadow: 3});
    own(circle(s * 58, 26, 18, 12), '#f0708a', {alpha: 0.55, ...flat});
  }
  if (!isFree) return own(ribbon(xy([-18, 52, -8, 46, 0, 53, 8, 46, 18, 52]), 3, 5, 5, 3), '#7a1f34', flat);
  own('M-28 38C-10 46 10 46 28 38C26 72 -26 72 -28 38Z', '#7a1f34', flat);
  own('M-22 42L-15 55L-9 45ZM22 42L15 55L9 45Z', '#ffffff', flat);
}

/** One side of the pass, and a paw on it. */
function cliff(own) {
  own('M210 -20H96L122 40L92 96L104 170L82 230L104 300L80 372L110 440L96 560H210Z', '#8a6a84', {shadow: 15});
  own('M122 40L160 60L146 120L104 170ZM82 230L136 210L160 262L104 300ZM80 372L140 340L170 400L110 440Z', ROCK, {
    shadow: 5,
  });
  own('M92 96L104 170L146 120L130 80ZM104 300L80 372L140 340Z', '#6a4c70', {alpha: 0.7, ...flat});
  own(ribbon(xy([60, 330, 100, 300, 118, 264]), 58, 52, 56), FUR, {shadow: 10});
  paw(own.in({at: [120, 256]}));
}

function paw(own) {
  own(circle(0, 0, 31, 29), '#7a8cc0', {shadow: 6});
  own(
    many(4, (i) => `M${-20 + i * 13} -20L${-16 + i * 13} -42L${-10 + i * 13} -18Z`),
    '#fffaf0',
    {shadow: 3},
  );
}

function summit(own) {
  own(
    'M-168 66L-150 8L-96 -36L-58 -76L-4 -112L40 -82L84 -56L112 -16L164 20L172 70L96 96L30 82L-44 100L-120 84Z',
    ROCK,
    {shadow: 16},
  );
  own('M-4 -112L40 -82L84 -56L112 -16L164 20L172 70L96 96L70 10L20 -36Z', '#7a5a84', {alpha: 0.7, ...flat});
  own('M-44 100L-120 84L-168 66L-150 8L-80 40Z', '#8a6a84', flat);
  own('M-96 -36L-58 -76L-4 -112L40 -82L84 -56L98 -36L72 -8L46 -30L18 16L-8 -20L-38 14L-62 -22L-82 -6Z', '#ffffff', {
    shadow: 4,
  });
  own(
    [
      [-122, 16, 20],
      [-98, 6, 15],
      [128, 16, 19],
    ]
      .map((f) => fir(...f))
      .join(''),
    '#2a8a6c',
    {shadow: 4},
  );
}

export default cardScene({
  face: {x: 192, y: 176, radius: 84},
  light: {tint: '#fff2c8', way: [0.1, -0.98], strong: 0.95, wide: 3.6, shade: '#1c1848'},
  sky: ['#6ab0e0', '#c0e0ec', '#ffe8c0'],
  behind(cut) {
    cut(...shine([192, 70], 280, '#fffbe0', 'e0'), {add: true, ...flat});
    cut('M60 300L150 60L190 130L230 40L330 300Z', '#a8b8dc', {shadow: 5});
    cut('M150 60L190 130L230 40L262 118L236 104L216 132L190 150L168 118L134 102Z', '#ffffff', {shadow: 3});
  },
  hero(cut, {isBare}) {
    const own = cut.in({at: [192, 186]});
    if (!isBare) body(own);
    headOf(own, false);
  },
  before(cut) {
    for (const flip of [-1, 1]) cliff(cut.in({at: [192, 0], flip}));
    folk(cut, {at: [150, 414], size: 0.94, coat: '#d8503c', hat: '#f0c04a', isSurprised: true});
    folk(cut, {at: [204, 424], size: 1.02, coat: '#3a8a7a', hat: '#e8e8f8', skin: '#b87c50'});
    folk(cut, {at: [256, 418], size: 0.88, coat: '#7a5ab0', hat: '#d8405a', isSurprised: true});
  },
  later: {
    face: {x: 192, y: 254, radius: 76},
    light: {tint: '#fff0a8', way: [-0.7, -0.7], strong: 0.95, wide: 3.6, shade: '#2a1458'},
    sky: ['#e86a5a', '#ffb060', '#fff0a0'],
    behind(cut, next) {
      cut(beams(next, [192, 260], 600, 16, 3.1, 6.3, 0.06), '#fffbd0', {alpha: 0.5, ...flat});
      cut('M-10 540V370C80 340 300 340 394 366V540Z', '#8ac85c', {shadow: 8});
      cut('M-10 470C80 440 300 440 394 464V560H-10Z', '#ffe4b0', {shadow: 5}); // a wide road
    },
    hero(cut, {isBare}) {
      if (!isBare) {
        for (const s of [-1, 1])
          cut(ribbon(xy([192 + s * 56, 318, 192 + s * 128, 296, 192 + s * 112, 176]), 62, 54, 48), FUR);
        cut('M126 300C96 370 104 446 192 448C280 446 288 370 258 300Z', FUR, {shadow: 12});
        cut(circle(192, 384, 52, 54), '#c8d0ec', {shadow: 6});
        for (const s of [-1, 1]) cut(circle(192 + s * 62, 442, 42, 24), '#7a8cc0', {shadow: 7});
        summit(cut.in({at: [192, 106], size: 0.74}));
      }
      headOf(cut.in({at: [192, 254], size: 0.84}), true);
      if (isBare) return;
      for (const s of [-1, 1]) paw(cut.in({at: [192 + s * 112, 176], size: 0.94}));
    },
    before(cut) {
      folk(cut, {at: [58, 418], size: 1, coat: '#d8503c', hat: '#f0c04a'});
      folk(cut, {at: [326, 418], size: 1, coat: '#7a5ab0', hat: '#d8405a'});
      folk(cut, {at: [108, 432], size: 1.1, coat: '#3a8a7a', hat: '#e8e8f8', skin: '#b87c50'});
    },
  },
});
