// Cousin with a Flag: the wind lifts him, and one recruit has come. Evolved, more have come.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {recruit} from '../bannerguard/things.mjs';
import {flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {sleevedArm} from '../sleeves.mjs';
import {house, neck} from '../things.mjs';

const SKIN = '#f4c8a4';
const COAT = '#f0b03c';

function flag(cut) {
  cut(stroke(xy([86, 74, 138, 400]), 11), '#8a5a3c', {shadow: 8});
  cut(circle(85, 68, 13), GOLD, {shadow: 6});
  cut(
    'M92 84C150 50 200 120 262 92C310 70 350 84 420 60L410 214C360 236 320 204 270 226C214 250 170 190 114 222Z',
    '#d8343c',
    {shadow: 16},
  );
  cut(
    'M150 76C176 84 186 100 206 102C196 140 200 190 214 222C190 216 176 204 156 206C146 160 144 120 150 76Z',
    '#7a1434',
    {alpha: 0.4, ...flat},
  );
  cut(star(278, 152, 46, 19, 5, -1.4), GOLD, {shadow: 6});
  const patch = cut.in({at: [142, 178], turn: 0.2});
  patch(rect(-17, -17, 34, 34, 3), '#4a8ad8', {shadow: 4});
  patch(
    stroke(xy([-19, -10, -11, -10]), 3) + stroke(xy([-19, 8, -11, 8]), 3) + stroke(xy([11, 0, 20, 0]), 3),
    '#ffffff',
    flat,
  );
}

/** His village, far below. */
function village(cut) {
  cut('M-10 540V420C60 390 160 420 240 404C310 392 350 400 394 386V540Z', '#7ab868', {shadow: 8});
  cut('M-10 540V470C100 440 260 480 394 440V540Z', '#4a9a70', {shadow: 8});
  for (const [x, y, size] of [
    [34, 448, 0.8],
    [78, 436, 0.66],
    [24, 486, 1],
  ])
    house(cut, [x, y], size, '#fff0d8');
}

export default cardScene({
  face: {x: 206, y: 286, radius: 70},
  isFlat: true,
  moves: true,
  light: {tint: '#fff4b8', way: [-0.7, -0.6], strong: 0.95, wide: 3.8, shade: '#2c1c60'},
  sky: ['#2f7ad8', '#8ad0f4', '#fff0c0'],
  behind(cut, next) {
    cut(...shine([40, 240], 240, '#fff8c8', 'e0'), {add: true, ...flat});
    for (const [x, y] of xy([40, 330, 330, 300]))
      cut(circle(x, y, 30, 20) + circle(x + 30, y + 6, 26, 16) + circle(x - 28, y + 8, 22, 13), '#ffffff', {shadow: 6});
    cut(
      many(9, () => rect(next() * 340, 90 + next() * 320, 40 + next() * 60, 2.6)),
      '#ffffff',
      {alpha: 0.7, ...flat},
    );
    village(cut);
  },
  hero(cut, {isBare, isLater}) {
    const face = head(cut, {
      at: [204, 290],
      size: 0.64,
      tilt: 0.16,
      turned: [-4, -2],
      gaze: [-0.6, -0.7],
      face: isLater ? ['glad', 'up', 'laugh'] : ['wide', 'up', 'laugh'],
      skin: SKIN,
      hair: '#c8703c',
      eye: '#3a9a70',
      jaw: 'round',
      cut: 'tousled',
      nose: 'button',
      mark: 'freckles',
      wears: () => {},
    });
    if (!isBare) flag(cut);
    face.behind();
    neck(cut, [208, 316], [218, 346], 32, SKIN);
    if (!isBare) {
      cut(ribbon(xy([276, 384, 322, 384, 362, 350]), 34, 28, 22), '#3c5aa8', {shadow: 7});
      cut(ribbon(xy([270, 396, 312, 416, 346, 404]), 36, 30, 22), '#4a6cc0', {shadow: 8});
      cut(
        'M182 340C206 324 236 326 256 342C286 360 304 376 300 404C270 424 220 414 196 388C182 372 178 356 182 340Z',
        COAT,
        {shadow: 11},
      );
    }
    face.front();
    if (isBare) return;
    const sleeve = {wide: 16, sleeve: COAT, cuff: '#ffffff', skin: SKIN, size: 0.86};
    sleevedArm(cut, xy([206, 360, 170, 384, 146, 368]), sleeve);
    sleevedArm(cut, xy([196, 346, 158, 342, 138, 318]), sleeve);
  },
  before(cut, next, isLater) {
    recruit(cut, [346, 446], 0.84, {spear: false, turn: -0.5, mood: isLater ? 'glad' : 'oh', look: [-0.6, -0.8]});
    cut(ribbon(xy([326, 462, 318, 430, 344, 408]), 13, 12, 11), '#d8a848', {shadow: 5});
    if (!isLater) return;
    recruit(cut, [252, 440], 0.72, {spear: false, turn: 0.12, skin: '#8a5638', look: [0.6, -0.8]});
    recruit(cut, [176, 446], 0.66, {spear: false, turn: 0.16, skin: '#f0c8a4', look: [0.6, -0.8]});
    recruit(cut, [108, 442], 0.58, {spear: false, turn: 0.12, look: [0.6, -0.8]});
  },
});
