// Cousin with a Flag: the wind lifts a boy who holds on to a large flag. Evolved, the flag is a glider, and carries two
// recruits as well.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {recruit} from '../bannerguard/things.mjs';
import {arm, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {sleevedArm} from '../sleeves.mjs';
import {house, neck} from '../things.mjs';

const SKIN = '#f4c8a4';
const COAT = '#f0b03c';

function patch(own) {
  own(rect(-17, -17, 34, 34, 3), '#4a8ad8', {shadow: 4});
  own(
    stroke(xy([-19, -10, -11, -10]), 3) + stroke(xy([-19, 8, -11, 8]), 3) + stroke(xy([11, 0, 20, 0]), 3),
    '#ffffff',
    flat,
  );
}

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
  cut(star(278, 152, 51, 18.5, 4, -1.4), GOLD, {shadow: 6});
  patch(cut.in({at: [142, 178], turn: 0.2}));
}

/** The boy's village, far below. */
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

const hisHead = (cut, pose) =>
  head(cut, {
    ...pose,
    skin: SKIN,
    hair: '#c8703c',
    eye: '#3a9a70',
    jaw: 'round',
    cut: 'tousled',
    nose: 'button',
    mark: 'freckles',
    wears: () => {},
  });

const pinkCloud = (cut, at, size) =>
  cut(circle(-50, 8, 34, 24) + circle(-14, -8, 38, 34) + circle(26, -2, 34, 30) + circle(56, 10, 28, 20), '#ffd8d0', {
    at,
    size,
    shadow: 9,
  });

/** The flag as a glider, with its pole along the lower edge. */
function glider(cut) {
  const own = cut.in({at: [192, 196], turn: -0.06});
  own(
    'M-186 4C-190 -90 -110 -150 0 -150C110 -150 190 -90 186 4C150 -26 110 -24 90 2C60 -26 30 -26 0 2C-30 -26 -60 -26 -90 2C-110 -24 -150 -26 -186 4Z',
    '#d8343c',
    {shadow: 16},
  );
  own(
    'M-90 2C-92 -70 -50 -130 0 -150C-24 -100 -30 -50 0 2C-30 -26 -60 -26 -90 2ZM90 2C92 -70 130 -110 110 -128C170 -100 190 -60 186 4C150 -26 110 -24 90 2Z',
    '#7a1434',
    {alpha: 0.3, ...flat},
  );
  own(star(0, -82, 44, 16, 4), GOLD, {shadow: 6});
  patch(own.in({at: [-116, -60], turn: 0.3}));
  own(stroke(xy([-190, 4, 190, 4]), 11), '#8a5a3c', {shadow: 8});
  own(circle(-192, 4, 13), GOLD, {shadow: 6});
}

/** A recruit who hangs from the pole. */
const passenger = (cut, [x, y], turn, look) => {
  for (const s of [-1, 1])
    cut(ribbon(xy([x + s * 20, y + 44, x + s * 34, y + 4, x + s * 22, y - 62]), 15, 13, 13), '#d8a848', {shadow: 5});
  recruit(cut, [x, y], 0.86, {spear: false, turn, ...look});
};

export default cardScene({
  face: {x: 206, y: 286, radius: 70},
  isFlat: true,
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
  hero(cut, {isBare}) {
    const face = hisHead(cut, {
      at: [204, 290],
      size: 0.64,
      tilt: 0.16,
      turned: [-4, -2],
      gaze: [-0.6, -0.7],
      face: ['wide', 'up', 'laugh'],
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
  before(cut) {
    recruit(cut, [346, 446], 0.84, {spear: false, turn: -0.5, mood: 'oh', look: [-0.6, -0.8]});
    cut(ribbon(xy([326, 462, 318, 430, 344, 408]), 13, 12, 11), '#d8a848', {shadow: 5});
  },
  later: {
    face: {x: 192, y: 266, radius: 60},
    light: {tint: '#ffe8a0', way: [0.5, -0.85], strong: 1, wide: 3.8, shade: '#2a0c58'},
    sky: ['#3a1c8c', '#e0608a', '#ffc070'],
    behind(cut) {
      cut(...shine([300, 200], 300, '#ffe8a0', 'ff'), {add: true, ...flat});
      cut(circle(306, 190, 60), '#fff8d0', {glow: 30, glowColor: '#ffa050', ...flat});
      pinkCloud(cut, [60, 300], 0.9);
      pinkCloud(cut, [340, 330], 0.8);
    },
    hero(cut, {isBare}) {
      if (!isBare) {
        glider(cut);
        passenger(cut, [52, 268], 0.14, {skin: '#dfa872', look: [0.6, 0.6]});
        passenger(cut, [334, 252], 0.2, {skin: '#f0c8a4', mood: 'oh', look: [-0.4, 1]});
        cut(ribbon(xy([170, 410, 160, 460, 184, 520]), 36, 32, 26), '#3c5aa8', {shadow: 7});
        cut(ribbon(xy([214, 410, 226, 460, 254, 506]), 36, 32, 26), '#4a6cc0', {shadow: 8});
      }
      const face = hisHead(cut, {
        at: [192, 266],
        size: 0.76,
        tilt: -0.08,
        turned: [2, 4],
        gaze: [0.3, 0.4],
        face: ['open', 'up', 'grin'],
      });
      face.behind();
      neck(cut, [192, 300], [192, 340], 34, SKIN);
      cut('M140 430C132 370 140 340 164 332H220C244 340 252 370 246 430C220 442 166 442 140 430Z', COAT, {shadow: 12});
      face.front();
    },
    before(cut) {
      const sleeve = {wide: 19, sleeve: COAT, cuff: '#ffffff', skin: SKIN, hand: 'fist', size: 1.05};
      arm(cut, xy([146, 346, 84, 310, 116, 206]), {...sleeve, grip: Math.PI / 2});
      arm(cut, xy([238, 346, 302, 300, 266, 196]), {...sleeve, grip: Math.PI / 2, side: -1});
      pinkCloud(cut, [40, 510], 1.1);
      pinkCloud(cut, [350, 520], 1.2);
    },
  },
});
