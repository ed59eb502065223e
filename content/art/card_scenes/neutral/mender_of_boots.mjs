// Mender of Boots: an old cobbler mends a large boot, and its small owner stands in it. Evolved, he runs over the roofs
// in two winged boots.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, FLAME, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {house, neck, wing} from '../things.mjs';

const SKIN = '#e8b490';
const BOOT =
  'M-46 -92C-20 -102 20 -102 46 -92C40 -40 40 -10 52 8C80 22 112 30 114 66C112 82 100 84 90 84H-44C-56 84 -58 70 -54 54C-44 10 -44 -40 -46 -92Z';

function boot(own) {
  own(BOOT, '#d8483c', {shadow: 13});
  own('M-54 60H113C116 82 100 88 90 88H-44C-58 88 -60 74 -54 60Z', '#6a3028', {shadow: 4});
  own('M-50 -96C-20 -108 20 -108 50 -96L48 -72C20 -84 -20 -84 -48 -72Z', GOLD, {shadow: 5});
  own(
    many(4, (i) => stroke(xy([18, -52 + i * 19, 44, -48 + i * 19]), 5)),
    '#ffe8b8',
    {shadow: 2},
  );
  own(star(-12, -12, 27, 12, 5), '#ffe070', {glow: 14, glowColor: FLAME, shadow: 4});
}

function hammer(own) {
  own(stroke(xy([0, 30, 0, -56]), 10), '#8a5a3a', {shadow: 6});
  own(rect(-32, -76, 58, 26, 6), '#b8c4e0', {shadow: 7});
}

const hisHead = (cut, pose) =>
  head(cut, {
    ...pose,
    skin: SKIN,
    hair: '#f4f0f8',
    eye: '#3a8ab0',
    jaw: 'round',
    cut: 'tousled',
    nose: 'bulb',
    beard: 'moustache',
    mark: 'lines',
    hasGlasses: true,
  });

const hem = (put) => put('M-53 -32C-20 -54 20 -54 53 -32L50 -20C20 -40 -20 -40 -50 -20Z', '#a878d0', {shadow: 4});

function nightcap(put) {
  put(
    'M-50 -36C-54 -84 -30 -104 6 -98C50 -96 96 -74 112 -20C100 -14 88 -16 84 -28C74 -46 60 -52 48 -48L50 -36C20 -54 -20 -54 -50 -36Z',
    '#7a4aa8',
    {shadow: 7},
  );
  put(circle(100, -16, 13), '#ffe0a0', {shadow: 4});
  hem(put);
}

function flyingCap(put) {
  put(
    'M50 -36C54 -84 30 -106 -6 -98C-50 -92 -80 -110 -136 -96C-128 -76 -104 -66 -84 -64C-64 -58 -50 -54 -50 -36C-20 -54 20 -54 50 -36Z',
    '#7a4aa8',
    {shadow: 7},
  );
  put(circle(-138, -92, 14), '#ffe0a0', {shadow: 4});
  hem(put);
}

/** A leg with a winged boot. */
const leg = (cut, way, place) => {
  const own = cut.in(place);
  wing(own, {at: [-36, 20], flip: -1, size: 0.7, lift: 0.7, turn: 0.2, tones: ['#b8c8f0', '#e8ecfa', '#ffffff']});
  cut(ribbon(way, 50, 46, 38), '#5a5aa0', {shadow: 8});
  boot(own);
};

export default cardScene({
  face: {x: 176, y: 150, radius: 62},
  light: {tint: '#ffdca0', way: [-0.75, -0.6], strong: 0.95, wide: 3.4, shade: '#1a1040'},
  sky: ['#3a2448', '#7a4450', '#c87a54'],
  behind(cut) {
    cut(...shine([40, 120], 260, '#ffc87a', 'd0'), {add: true, ...flat});
    // shelves with boots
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
  hero(cut, {isBare}) {
    if (!isBare)
      cut('M60 560C56 400 70 290 112 256C140 234 212 234 240 256C282 290 296 400 292 560Z', '#3f7a6c', {shadow: 13});
    cut('M112 262C140 236 212 236 240 262L248 330H104Z', '#4a8a78', {shadow: 8});
    neck(cut, [176, 200], [176, 240], 34, SKIN);
    const face = hisHead(cut, {
      at: [176, 150],
      size: 0.82,
      tilt: 0.12,
      turned: [5, 8],
      gaze: [0.5, 0.9],
      face: ['low', 'up', 'small'],
      wears: nightcap,
    });
    face.behind();
    face.front();
    // nails between his lips
    cut(
      many(3, (i) => stroke(xy([172 + i * 7, 186, 166 + i * 10, 204]), 3.4)),
      '#e8ecfa',
      {shadow: 2},
    );
  },
  before(cut) {
    cut(...shine([220, 330], 170, '#ffe08a', 'b0'), {add: true, ...flat});
    cut('M-10 430H394V560H-10Z', '#7a4434', {shadow: 12});
    cut('M-10 426H394V442H-10Z', '#c8845a', {shadow: 5});
    const own = cut.in({at: [192, 366], size: 0.86});
    // the boot's owner
    own(
      ribbon(xy([-22, -98, -66, -116, -66, -164]), 17, 17, 19) + ribbon(xy([22, -98, 66, -116, 66, -164]), 17, 17, 19),
      '#d89a74',
      {shadow: 6},
    );
    own(circle(0, -122, 33, 34), '#d89a74', {shadow: 7});
    own('M-35 -124C-38 -174 38 -174 35 -124C14 -138 -14 -138 -35 -124Z', '#8a9ad0', {shadow: 5});
    own(circle(-12, -118, 5, 7) + circle(12, -118, 5, 7), '#1a1430', flat);
    own('M-13 -104C-5 -100 5 -100 13 -104C11 -88 -11 -88 -13 -104Z', '#7a1f34', flat);
    boot(own);
    const look = {wide: 25, sleeve: '#5aa08a', cuff: '#f4e4c0', skin: SKIN, size: 1.15};
    arm(cut, xy([110, 284, 50, 350, 116, 400]), {...look, hand: 'open', side: 1});
    arm(cut, xy([242, 284, 344, 310, 338, 244]), {...look, hand: 'fist', side: -1});
    hammer(cut.in({at: [338, 244], turn: -0.4}));
    for (const s of [-1, 1]) cut(star(300 + s * 12, 300, 9, 3, 4), '#ffe8a0', flat);
  },
  later: {
    face: {x: 186, y: 190, radius: 60},
    down: -18,
    light: {tint: '#fff4c0', way: [0.8, -0.5], strong: 0.95, wide: 3.4, shade: '#1c2c7c'},
    sky: ['#3a90e0', '#a0dcf0', '#ffe0b8'],
    behind(cut) {
      cut(...shine([330, 150], 280, '#fffbd0', 'ff'), {add: true, ...flat});
      for (const [x, y, size] of [
        [50, 250, 0.9],
        [330, 250, 1],
      ])
        cut(circle(-40, 8, 28, 20) + circle(-8, -6, 34, 28) + circle(30, 4, 32, 22), '#ffffff', {
          at: [x, y],
          size,
          shadow: 7,
        });
      for (const [x, y, size] of [
        [40, 530, 2],
        [130, 540, 1.7],
        [230, 536, 1.9],
        [336, 532, 2.1],
      ])
        house(cut, [x, y], size, '#f4dcc0');
    },
    hero(cut, {isBare}) {
      if (!isBare) {
        leg(cut, xy([164, 330, 166, 384, 122, 376]), {at: [78, 408], size: 0.62, turn: 0.9});
        leg(cut, xy([206, 322, 282, 318, 300, 368]), {at: [304, 428], size: 0.68, turn: -0.1});
      }
      cut('M128 336C122 296 130 262 158 246H216C244 262 252 296 244 336C220 352 152 352 128 336Z', '#3f7a6c', {
        shadow: 12,
      });
      cut('M154 268H218L230 336C210 348 160 348 142 336Z', '#a8683c', {shadow: 6});
      neck(cut, [186, 226], [186, 262], 34, SKIN);
      const face = hisHead(cut, {
        at: [186, 190],
        size: 0.8,
        tilt: 0.06,
        turned: [8, 0],
        gaze: [0.8, 0.2],
        face: ['open', 'up', 'merry'],
        wears: flyingCap,
      });
      face.behind();
      face.front();
    },
    before(cut) {
      const look = {wide: 22, sleeve: '#5aa08a', cuff: '#f4e4c0', skin: SKIN, hand: 'fist', size: 1.1};
      hammer(cut.in({at: [322, 216], turn: 0.4, size: 1.1}));
      arm(cut, xy([236, 280, 296, 310, 322, 222]), {...look, side: -1});
      arm(cut, xy([138, 280, 78, 300, 92, 240]), {...look});
    },
  },
});
