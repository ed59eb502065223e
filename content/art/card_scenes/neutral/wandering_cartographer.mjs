// Wandering Cartographer: a woman draws a road on a roll of paper, and it becomes the real one. Evolved, she flies on
// her map.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {cloudSea, flatCloud} from '../backdrops.mjs';
import {flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {sleevedArm} from '../sleeves.mjs';
import {fir, folk, house, neck} from '../things.mjs';

const SKIN = '#a8683c';
const COAT = '#1c8a8c';
const ROAD = xy([236, 176, 150, 198, 76, 232, 150, 276, 200, 316, 96, 352, 60, 420, 190, 446]);
const HEART = 'M0 12C-15 0 -11 -11 0 -4C11 -11 15 0 0 12Z';

/** The road is a strip of her map. */
function road(cut) {
  cut(ribbon(ROAD, 8, 20, 34, 48, 62, 78, 96, 112), '#fff4d4', {shadow: 13});
  const dashes = many(ROAD.length - 1, (i) => {
    const [[x, y], [toX, toY]] = [ROAD[i], ROAD[i + 1]];
    const at = (t) => [x + (toX - x) * t, y + (toY - y) * t];
    return stroke([at(0.2), at(0.42)], 2 + i) + stroke([at(0.65), at(0.87)], 2 + i);
  });
  cut(dashes, '#e0503c', flat);
  for (const [x, y, size] of [
    [92, 250, 1],
    [166, 326, 1.4],
    [52, 388, 1.9],
  ])
    cut(HEART, '#ff4a6a', {at: [x, y], size, shadow: 4});
}

function hills(cut) {
  cut('M-10 540V220C60 180 130 170 230 180C300 170 350 190 394 180V540Z', '#7ac8a0', {shadow: 7});
  cut('M-10 540V290C80 250 220 250 394 286V540Z', '#5ab07c', {shadow: 8});
  cut('M-10 540V376C100 330 240 340 394 366V540Z', '#3c9470', {shadow: 9});
}

/** Trees and houses along the road. */
function places(cut) {
  for (const [x, y, size] of [
    [28, 216, 17],
    [46, 222, 14],
    [24, 316, 26],
    [210, 268, 20],
  ])
    cut(fir(x, y, size), '#1c7a6c', {shadow: 6});
  house(cut, [136, 186], 0.56, '#fff4e0');
  house(cut, [226, 246], 0.7, '#fff4e0');
}

/** Her paper, under her arm. */
function roll(cut) {
  const own = cut.in({at: [252, 432], turn: -0.1});
  own(rect(-98, -33, 206, 66, 30), '#fff8e4', {shadow: 13});
  own(rect(-98, 8, 206, 25, 12), '#e0b888', {alpha: 0.5, ...flat});
  own(circle(-80, 0, 22, 33), '#f0d8a8', {shadow: 5});
  own(circle(-80, 0, 13, 21), '#c89868', {shadow: 2});
  own(circle(-80, 0, 6, 10), '#7a4a3c', flat);
  own(rect(22, -35, 16, 70, 4), '#e0503c', {shadow: 4});
}

/** Its tip is at 132, 432. */
function pen(cut) {
  cut(stroke(xy([140, 420, 204, 330]), 8), '#5a3478', {shadow: 7});
  cut('M132 432L138 408L150 416Z', GOLD, {shadow: 3});
}

const headOf = (cut, pose) =>
  head(cut, {
    skin: SKIN,
    hair: '#f07a34',
    eye: '#3a9a70',
    jaw: 'heart',
    cut: 'curls',
    nose: 'button',
    mark: 'freckles',
    wears: (put) => {
      put('M-84 -34C-44 -66 44 -66 84 -34C44 -20 -44 -20 -84 -34Z', '#ffd470', {shadow: 8});
      put('M-42 -42C-42 -92 42 -92 42 -42C20 -32 -20 -32 -42 -42Z', '#ffe49c', {shadow: 5});
      put('M-43 -42C-20 -32 20 -32 43 -42L42 -56C20 -46 -20 -46 -42 -56Z', COAT, {shadow: 2});
      put('M36 -48C60 -84 78 -86 84 -76C78 -60 60 -48 42 -44Z', '#ff6a5a', {shadow: 5});
    },
    ...pose,
  });

/** Her map, as a flying carpet. */
function carpet(cut) {
  cut(
    'M6 386C70 350 130 410 200 384C270 358 320 380 384 344L404 410C340 446 280 424 214 448C140 472 80 416 24 452Z',
    '#e8c490',
    {at: [0, 8], shadow: 16},
  );
  cut(
    'M6 386C70 350 130 410 200 384C270 358 320 380 384 344L404 410C340 446 280 424 214 448C140 472 80 416 24 452Z',
    '#fff4d4',
    {shadow: 3},
  );
  const way = xy([34, 420, 70, 402, 118, 420, 170, 432, 222, 418, 276, 404, 330, 402, 372, 384]);
  cut(
    many(way.length - 1, (i) => stroke([way[i], way[i + 1].map((v, k) => v * 0.6 + way[i][k] * 0.4)], 6)),
    '#e0503c',
    flat,
  );
  cut(HEART, '#ff4a6a', {at: [352, 414], size: 1.5, shadow: 4});
}

export default cardScene({
  face: {x: 268, y: 208, radius: 84},
  light: {tint: '#fff4b8', way: [-0.8, -0.5], strong: 0.95, wide: 3.8, shade: '#241c54'},
  sky: ['#3a7ad0', '#f8b8a0', '#fff0b0'],
  behind(cut) {
    cut(circle(112, 150, 44), '#fffbd8', {glow: 44, glowColor: '#ffb05a', ...flat});
    cut(...shine([112, 150], 200, '#fff0a0', '80'), {add: true, ...flat});
    hills(cut);
    road(cut);
    places(cut);
  },
  hero(cut, {isBare}) {
    const face = headOf(cut, {
      at: [270, 214],
      size: 0.74,
      tilt: -0.08,
      turned: [-7, 2],
      gaze: [-0.9, 0.4],
      face: ['open', 'up', 'smile'],
    });
    face.behind();
    neck(cut, [270, 244], [272, 276], 38, SKIN);
    if (!isBare) {
      const own = cut.in({at: [0, -24]});
      own('M186 564C184 400 200 316 240 290H312C358 310 380 400 396 564Z', COAT, {shadow: 14});
      own('M236 288C254 312 298 312 316 288L326 308C300 336 250 336 226 308Z', GOLD, {shadow: 6});
    }
    face.front();
  },
  before(cut) {
    roll(cut);
    sleevedArm(cut, xy([338, 312, 366, 400, 316, 426]), {
      wide: 23,
      sleeve: COAT,
      cuff: GOLD,
      skin: SKIN,
      side: -1,
      size: 1,
    });
    pen(cut);
    sleevedArm(cut, xy([224, 312, 210, 388, 176, 374]), {wide: 21, sleeve: COAT, cuff: GOLD, skin: SKIN, size: 0.95});
  },
  later: {
    face: {x: 190, y: 208, radius: 82},
    light: {tint: '#fff0b8', way: [0.75, -0.6], strong: 0.95, wide: 3.8, shade: '#30145c'},
    sky: ['#3a3aa8', '#f0708c', '#ffd48a'],
    behind(cut, next) {
      cut(circle(300, 270, 62), '#fff8d0', {glow: 60, glowColor: '#ff9a4a', ...flat});
      flatCloud(cut, [70, 130], 0.7, '#ffb0a8');
      flatCloud(cut, [330, 96], 0.5, '#ffc8a8');
      cloudSea(cut, next, 352, '#f08a9a', {size: 0.9});
    },
    hero(cut, {isBare}) {
      const face = headOf(cut, {
        at: [190, 212],
        size: 0.76,
        tilt: 0.06,
        turned: [6, 1],
        gaze: [0.8, 0],
        face: ['glad', 'up', 'grin'],
      });
      face.behind();
      neck(cut, [190, 244], [190, 276], 38, SKIN);
      if (!isBare) {
        carpet(cut);
        cut('M138 384C134 330 136 300 158 286H224C246 300 250 330 246 384Z', COAT, {shadow: 12});
        cut('M154 286C172 312 212 312 230 286L240 304C214 332 168 332 144 304Z', GOLD, {shadow: 6});
        cut(
          'M144 346C170 356 214 356 240 346C284 356 306 378 308 396C250 424 140 430 80 408C88 380 112 356 144 346Z',
          '#6a3c88',
          {shadow: 9},
        );
      }
      face.front();
    },
    before(cut, next) {
      pen(cut.in({at: [490, 637], turn: Math.PI}));
      const sleeve = {sleeve: COAT, cuff: GOLD, skin: SKIN, wide: 20, size: 0.95};
      sleevedArm(cut, xy([232, 306, 290, 332, 318, 262]), {...sleeve, side: -1});
      sleevedArm(cut, xy([150, 306, 90, 290, 108, 196]), sleeve);
      folk(cut, {at: [40, 368], size: 0.72, coat: '#8a5ac8', hat: '#f0b43c', skin: '#b87c50'});
      folk(cut, {at: [340, 344], size: 0.72, coat: '#e0503c', hat: '#4a6ac0', isSurprised: true});
      cloudSea(cut, next, 474, '#a84a84', {size: 0.9});
    },
  },
});
