// Cart That Pulls Itself: the horse reads the map. Evolved, they are there, and it was his idea.
import {circle, rect, ring, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir} from '../things.mjs';
import {BRICK, cogling, TEAL, wheel} from './things.mjs';

const BROWN = '#a8643c';

export default cardScene({
  face: {x: 216, y: 150, radius: 76},
  moves: true,
  light: {tint: '#fff0b8', way: [-0.7, -0.65], strong: 0.95, wide: 3.4, shade: '#1c1c54'},
  sky: ['#4a9ad0', '#a8dcd8', '#ffe8b8'],
  behind(cut, next) {
    cut(...shine([50, 80], 250, '#fffbe0', 'e0'), {add: true, ...flat});
    cut('M-10 330C70 280 150 310 220 290C290 270 350 290 394 276V560H-10Z', '#7ab878', {shadow: 7});
    cut('M-10 400C100 370 280 380 394 360V560H-10Z', '#d8b884', {shadow: 7});
    cut(
      [
        [24, 328, 22],
        [366, 290, 24],
        [338, 296, 17],
      ]
        .map((f) => fir(...f))
        .join(''),
      '#2f7a64',
      {shadow: 4},
    );
    cut(
      many(6, () => {
        const [x, y] = [200 + next() * 150, 120 + next() * 220];
        return ribbon(xy([x, y, x + 50, y + 4, x + 110, y]), 1, 4, 1);
      }),
      '#ffffff',
      {alpha: 0.6, ...flat},
    );
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare) cut('M140 440C132 330 160 250 216 240C276 250 306 330 300 440Z', BROWN, {shadow: 12});
    if (!isBare) cut('M166 300C180 268 254 268 268 300L276 440H158Z', '#3a6ab0', {shadow: 7}); // his waistcoat
    // he faces his reader
    const own = cut.in({at: [216, 160], turn: isLater ? 0.08 : -0.07});
    for (const s of [-1, 1]) {
      own(
        `M${s * 30} -60C${s * 34} -96 ${s * 52} -116 ${s * 70} -118C${s * 74} -90 ${s * 66} -66 ${s * 52} -48Z`,
        BROWN,
        {shadow: 7},
      );
      own(
        `M${s * 44} -66C${s * 46} -86 ${s * 56} -100 ${s * 63} -102C${s * 64} -86 ${s * 60} -72 ${s * 53} -60Z`,
        '#f0b0a0',
        flat,
      );
    }
    own(
      'M-56 -48C-46 -74 46 -74 56 -48C72 -10 50 34 52 72C54 104 32 118 0 118C-32 118 -54 104 -52 72C-50 34 -72 -10 -56 -48Z',
      '#b87448',
      {shadow: 13},
    );
    own('M-12 -60C-4 -66 4 -66 12 -60L18 30C8 46 -8 46 -18 30Z', '#fff0dc', {shadow: 2});
    own('M-50 70C-52 52 52 52 50 70C56 102 34 118 0 118C-34 118 -56 102 -50 70Z', '#f4c8a8', {shadow: 4});
    own(circle(-20, 80, 7, 9) + circle(20, 80, 7, 9), '#7a3a34', flat);
    own(
      isLater ? 'M-24 98C-8 104 8 104 24 98C18 118 -18 118 -24 98Z' : ribbon(xy([-18, 102, 0, 108, 20, 98]), 3, 6, 3),
      '#7a2434',
      flat,
    );
    for (const s of [-1, 1]) {
      own(circle(s * 34, -4, 22, 23), '#fffaf0', {shadow: 4});
      if (isLater)
        own(
          ribbon(
            [
              [s * 22, 0],
              [s * 34, -11],
              [s * 47, 0],
            ],
            3,
            7,
            3,
          ),
          INK,
          flat,
        );
      else (own(circle(s * 34 - 3, 6, 9, 11), INK, flat), own(circle(s * 34 - 6, 2, 3.4), '#ffffff', flat));
      own(ring(s * 34, -4, 28, 23), GOLD, {shadow: 4});
    }
    own(stroke(xy([-8, -8, 8, -8]), 5), GOLD, {shadow: 2});
    const hat = own.in(isLater ? {at: [18, -34], turn: 0.2} : {});
    hat('M-84 -58C-40 -82 40 -82 84 -58C50 -42 -50 -42 -84 -58Z', '#f4d880', {shadow: 8});
    hat('M-46 -64C-50 -112 50 -112 46 -64C20 -78 -20 -78 -46 -64Z', '#ffe8a0', {shadow: 5});
    hat('M-47 -68C-20 -82 20 -82 47 -68L47 -80C20 -96 -20 -96 -47 -80Z', BRICK, {shadow: 3});
  },
  before(cut, next, isLater) {
    // his map
    const map = cut.in({at: [226, 312], turn: 0.04});
    map('M-104 -34L-36 -46L34 -34L104 -46V34L34 46L-36 34L-104 46Z', '#fff4d4', {shadow: 11});
    map('M-36 -46L34 -34V46L-36 34Z', '#e8d0a4', {alpha: 0.7, ...flat});
    map(
      many(8, (i) => circle(-80 + i * 20, 18 - 20 * Math.sin(i * 0.8), 4)),
      BRICK,
      flat,
    );
    map(stroke(xy([74, -20, 92, -4]), 6) + stroke(xy([92, -20, 74, -4]), 6), BRICK, flat);
    for (const x of [-108, 108])
      map('M-17 -22C-20 -34 20 -34 17 -22L15 22C14 30 -14 30 -15 22Z', '#4a3450', {at: [x, 2], shadow: 6});
    // the one that does the work
    cut('M60 352L372 344V440C300 456 130 460 60 444Z', TEAL, {shadow: 14});
    cut('M54 344L378 334V352L54 364Z', GOLD, {shadow: 6});
    cut(stroke(xy([170, 362, 172, 446]), 3) + stroke(xy([262, 358, 264, 448]), 3), '#1c5a68', flat);
    for (const x of [92, 138]) {
      cut(circle(x, 396, 19, 20), '#ffffff', {shadow: 4});
      cut(circle(x - 6, isLater ? 394 : 390, 9, 11), INK, flat);
      if (!isLater) cut(ribbon(xy([x - 20, 372, x, 366, x + 18, 374]), 4, 7, 4), '#1c5a68', {shadow: 2});
    }
    cut(
      isLater
        ? 'M96 420C106 434 124 434 134 420C122 426 108 426 96 420Z'
        : ribbon(xy([98, 430, 114, 422, 132, 430]), 3, 6, 3),
      INK,
      flat,
    );
    if (!isLater)
      for (const [x, y] of xy([64, 360, 40, 390]))
        cut('M0 -16C8 -4 10 2 8 8C4 14 -4 14 -8 8C-10 2 -8 -4 0 -16Z', '#a8f0ff', {at: [x, y], shadow: 3});
    wheel(cut, [130, 470], 46, 10, '#c88a4a', isLater ? 0.6 : 0.2);
    wheel(cut, [314, 464], 46, 10, '#c88a4a', isLater ? 0.9 : 0.4);
    cogling(cut, {
      at: [40, isLater ? 296 : 320],
      size: 0.62,
      turn: -0.2,
      mood: isLater ? 'glad' : 'awed',
      gaze: [-6, 0],
    });
    cut(rect(30, 352, 20, 12, 4), '#8a5430', {shadow: 3});
  },
});
