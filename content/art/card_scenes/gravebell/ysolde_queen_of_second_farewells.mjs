// Ysolde, Queen of Second Farewells: she says goodbye to somebody who came back for it. Evolved, he lets go.
import {blend, circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, hand, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {GHOST, lantern} from './things.mjs';

/** The dead man. He has no end: below his chest there is only light. */
const ghost = (cut, isLater) => {
  const own = cut.in({at: isLater ? [-26, -34] : [0, 0], turn: isLater ? -0.1 : 0});
  const skin = '#c4f8e8';
  const fades = {
    from: [0, 250],
    to: [0, 440],
    stops: [
      [0, '#58d0b4'],
      [0.5, '#3ab09ac0'],
      [1, '#3ab09a00'],
    ],
  };
  own(...shine([112, 210], 190, '#5af0c8', 'a0'), {add: true, ...flat});
  own(ribbon(xy([112, 200, 104, 244]), 36, 40), '#7ad8c0', {shadow: 4});
  own(
    'M44 250C60 218 92 232 112 236C132 232 148 226 156 250C176 310 168 390 190 460C120 440 60 470 -10 440C30 400 24 310 44 250Z',
    fades,
    flat,
  );
  own(ribbon(xy([76, 232, 112, 254, 144, 234]), 8, 14, 8), '#e8fff6', {alpha: 0.8, ...flat});
  const face = profile(own, {
    at: [116, 172],
    size: 0.86,
    flip: -1,
    tilt: 0.12,
    skin,
    hair: '#7fdcc4',
    lid: 'shut',
    lips: 'smile',
  });
  face('M-36 -54C-42 -106 60 -108 57 -30C57 4 44 26 28 30C32 6 30 -12 18 -22C-4 -22 -24 -32 -36 -54Z', '#7fdcc4', {
    shadow: 5,
  });
  face('M-44 22C-34 30 -16 22 -4 8C8 0 16 6 14 18C6 44 -22 54 -42 42C-48 36 -48 28 -44 22Z', '#7fdcc4', {shadow: 4});
  if (isLater) {
    own(ribbon(xy([74, 262, 96, 332, 160, 340]), 42, 32, 24), '#58d0b4', {shadow: 4});
    hand(own, 'open', {skin, fold: GHOST, at: [176, 340], turn: -1.5, size: 0.9});
  } else own(ribbon(xy([74, 262, 92, 336, 170, 334]), 42, 32, 24), '#58d0b4', {shadow: 4});
};

export default cardScene({
  face: {x: 254, y: 170, radius: 56},
  moves: true,
  light: {tint: '#c8ffe8', way: [-0.9, -0.2], strong: 0.9, wide: 3.2, shade: '#0a0a34'},
  sky: ['#10143c', '#3c3a7c', '#c888a0'],
  behind(cut, next) {
    cut(circle(196, 92, 58), '#fff0d8', {glow: 40, glowColor: '#e8a0b0', ...flat});
    cut('M-10 330V280C60 250 120 282 190 268C270 250 330 276 394 256V330Z', '#2c2a60', {shadow: 6});
    cut(rect(-10, 318, 404, 220), '#1a2458', {shadow: 4});
    cut(
      many(16, () => rect(next() * 360 - 10, 326 + next() * 170, 26 + next() * 60, 1.6)),
      '#c8f0ff',
      {alpha: 0.4, ...flat},
    );
    for (const [x, y, k] of [
      [24, 312, 0.34],
      [196, 314, 0.3],
      [356, 312, 0.36],
    ])
      lantern(cut, [x, y], k);
  },
  hero(cut, {isBare, isLater}) {
    const skin = '#edd8cc';
    const hair = '#f2ecfa';
    const gown = '#333a7c';
    if (!isBare) ghost(cut, isLater);
    if (!isBare)
      for (const [way, tone] of [
        [xy([284, 120, 346, 190, 330, 310, 396, 420]), blend(hair, '#4a4a9a', 0.4)],
        [xy([276, 140, 322, 210, 300, 310, 348, 400]), hair],
      ])
        cut(ribbon(way, 50, 66, 56, 20), tone, {shadow: 8});
    neck(cut, [258, 200], [266, 240], 34, skin);
    cut(
      'M212 250C224 226 246 232 264 238C286 230 312 226 324 252C346 330 352 440 400 560H176C214 460 198 330 212 250Z',
      gown,
      {shadow: 12},
    );
    cut('M222 244C210 320 226 420 190 560H236C252 430 240 320 246 240Z', '#5ab8a8', {shadow: 5});
    cut(ribbon(xy([226, 232, 262, 252, 306, 232]), 10, 15, 10), GOLD, {shadow: 5});
    const face = profile(cut, {
      at: [250, 170],
      size: 0.86,
      tilt: isLater ? 0.12 : -0.12,
      skin,
      hair: '#9a8ab8',
      eye: '#3aa884',
      lid: isLater ? 'up' : 'shut',
      lips: isLater ? 'smile' : 'calm',
    });
    face(
      'M-30 -62C-20 -96 54 -100 56 -30C60 6 46 40 34 56C36 20 32 -4 24 -16C2 -18 -12 -36 -12 -56C-18 -54 -24 -56 -30 -62Z',
      hair,
      {shadow: 6},
    );
    face('M-34 -56L-42 -104L-20 -82L0 -122L18 -82L42 -102L40 -56C20 -74 -14 -74 -34 -56Z', GOLD, {shadow: 6});
    face(circle(0, -86, 6), '#7fe0b0', {glow: 12});
    face('M-33 3C-29 10 -29 14 -33 15C-37 14 -37 10 -33 3Z', '#a8e8ff', {glow: 5, ...flat}); // a tear
    const hands = isLater ? [218, 326] : [188, 334];
    arm(cut, [[290, 266], [290, 356], hands], {
      wide: 25,
      sleeve: '#434c98',
      cuff: '#7fe0b0',
      skin,
      bell: 1.6,
      hand: isLater ? 'open' : 'fist',
      grip: isLater ? 0 : -0.2,
      size: 1,
    });
  },
  before(cut, next, isLater) {
    cut(...shine([188, 334], 70, '#a8ffe0', '50'), {add: true, ...flat});
    if (isLater)
      // he becomes light
      cut(
        many(34, () => circle(next() * 190, 40 + next() * 400, 1.5 + next() * 4)),
        '#c8fff0',
        {glow: 10, glowColor: GHOST, ...flat},
      );
    lantern(cut, [60, 440], 1.3);
    cut('M4 478C30 470 90 470 116 478L100 496H20Z', '#5a3a4a', {shadow: 7});
    cut(
      many(5, (i) => stroke(xy([330 + i * 14, 540, 326 + i * 17, 420 + (i % 3) * 22]), 4)),
      '#14183c',
      {shadow: 4},
    );
  },
});
