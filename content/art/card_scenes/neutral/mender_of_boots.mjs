// Mender of Boots: whoever gets his boot is twice as brave. Evolved, it has wings.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, FLAME, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck, wing} from '../things.mjs';
import {both} from './things.mjs';

const SKIN = '#e8b490';
const BOOT =
  'M-46 -92C-20 -102 20 -102 46 -92C40 -40 40 -10 52 8C80 22 112 30 114 66C112 82 100 84 90 84H-44C-56 84 -58 70 -54 54C-44 10 -44 -40 -46 -92Z';

export default cardScene({
  face: {x: 176, y: 150, radius: 62},
  moves: true,
  light: {tint: '#ffdca0', way: [-0.75, -0.6], strong: 0.95, wide: 3.4, shade: '#1a1040'},
  sky: ['#3a2448', '#7a4450', '#c87a54'],
  behind(cut) {
    cut(...shine([40, 120], 260, '#ffc87a', 'd0'), {add: true, ...flat});
    // one of each pair
    for (const [row, y] of [96, 208].entries()) {
      cut(rect(-10, y, 404, 11), '#5a3038', {shadow: 7});
      for (let i = 0; i < 5; i++)
        cut(BOOT, ['#3a8a94', '#a83a4c', '#d8a03a', '#5a6ab0', '#4a9a5c'][(i + row * 2) % 5], {
          at: [28 + i * 82, y - 26],
          size: 0.3,
          flip: (i + row) % 2 ? 1 : -1,
          shadow: 6,
        });
    }
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare)
      cut('M60 560C56 400 70 290 112 256C140 234 212 234 240 256C282 290 296 400 292 560Z', '#3f7a6c', {shadow: 13});
    cut('M112 262C140 236 212 236 240 262L248 330H104Z', '#4a8a78', {shadow: 8});
    neck(cut, [176, 200], [176, 240], 34, SKIN);
    const face = head(cut, {
      at: [176, 150],
      size: 0.82,
      tilt: 0.12,
      turned: [5, 8],
      gaze: [0.5, 0.9],
      face: isLater ? ['smile', 'up', 'merry'] : ['low', 'up', 'small'],
      skin: SKIN,
      hair: '#f4f0f8',
      eye: '#3a8ab0',
      jaw: 'round',
      cut: 'tousled',
      nose: 'bulb',
      beard: 'moustache',
      mark: 'lines',
      hasGlasses: true,
      wears: (put) => {
        put(
          'M-50 -36C-54 -84 -30 -104 6 -98C50 -96 96 -74 112 -20C100 -14 88 -16 84 -28C74 -46 60 -52 48 -48L50 -36C20 -54 -20 -54 -50 -36Z',
          '#7a4aa8',
          {shadow: 7},
        );
        put(circle(100, -16, 13), '#ffe0a0', {shadow: 4});
        put('M-53 -32C-20 -54 20 -54 53 -32L50 -20C20 -40 -20 -40 -50 -20Z', '#a878d0', {shadow: 4});
      },
    });
    face.behind();
    face.front();
    if (!isLater)
      cut(
        many(3, (i) => stroke(xy([172 + i * 7, 186, 166 + i * 10, 204]), 3.4)),
        '#e8ecfa',
        {shadow: 2},
      ); // nails between his lips
  },
  before(cut, next, isLater) {
    const up = isLater ? -26 : 0;
    cut(...shine([220, 330], 170, '#ffe08a', 'b0'), {add: true, ...flat});
    cut('M-10 430H394V560H-10Z', '#7a4434', {shadow: 12});
    cut('M-10 426H394V442H-10Z', '#c8845a', {shadow: 5});
    const own = cut.in({at: [192, 366 + up], turn: isLater ? -0.14 : 0, size: 0.86});
    // the customer
    own(
      ribbon(xy([-22, -98, -66, -116, -66, -164]), 17, 17, 19) + ribbon(xy([22, -98, 66, -116, 66, -164]), 17, 17, 19),
      '#d89a74',
      {shadow: 6},
    );
    own(circle(0, -122, 33, 34), '#d89a74', {shadow: 7});
    own('M-35 -124C-38 -174 38 -174 35 -124C14 -138 -14 -138 -35 -124Z', '#8a9ad0', {shadow: 5});
    own(circle(-12, -118, 5, 7) + circle(12, -118, 5, 7), '#1a1430', flat);
    own('M-13 -104C-5 -100 5 -100 13 -104C11 -88 -11 -88 -13 -104Z', '#7a1f34', flat);
    if (isLater) wing(own, {at: [-48, 6], flip: -1, size: 0.5, lift: 0.5, tones: ['#e8ecfa', '#ffffff']});
    own(BOOT, '#d8483c', {shadow: 13});
    own('M-54 60H113C116 82 100 88 90 88H-44C-58 88 -60 74 -54 60Z', '#6a3028', {shadow: 4});
    own('M-50 -96C-20 -108 20 -108 50 -96L48 -72C20 -84 -20 -84 -48 -72Z', GOLD, {shadow: 5});
    own(
      many(4, (i) => stroke(xy([18, -52 + i * 19, 44, -48 + i * 19]), 5)),
      '#ffe8b8',
      {shadow: 2},
    );
    own(star(-12, -12, 27, 12, 5), '#ffe070', {glow: 14, glowColor: FLAME, shadow: 4});
    const look = {wide: 25, sleeve: '#5aa08a', cuff: '#f4e4c0', skin: SKIN, size: 1.15};
    arm(cut, xy([110, 284, 50, 350, 116, 400 + up]), {...look, hand: 'open', side: 1});
    arm(cut, isLater ? xy([242, 284, 330, 270, 336, 190]) : xy([242, 284, 344, 310, 338, 244]), {
      ...look,
      hand: isLater ? 'open' : 'fist',
      side: -1,
    });
    if (isLater) return;
    const hammer = cut.in({at: [338, 244], turn: -0.4});
    hammer(stroke(xy([0, 30, 0, -56]), 10), '#8a5a3a', {shadow: 6});
    hammer(rect(-32, -76, 58, 26, 6), '#b8c4e0', {shadow: 7});
    for (const s of both) cut(star(300 + s * 12, 300, 9, 3, 4), '#ffe8a0', flat);
  },
});
