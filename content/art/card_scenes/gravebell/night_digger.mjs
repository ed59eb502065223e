// Night Digger: in a graveyard, his shovel has dug up two wisps. Evolved, he has dug his way into the daylight.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {burst, cloud} from '../backdrops.mjs';
import {arm, flat, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {lantern, wisp} from './things.mjs';

const SKIN = '#e8b48c';

const ARM = {wide: 24, sleeve: '#8a5ab0', cuff: '#f0dcb8', skin: SKIN, size: 1.15, hand: 'fist'};

function digger(cut, {isBare, ...pose}) {
  cut('M54 480C52 380 70 320 96 300C116 286 170 286 190 300C216 320 232 380 230 480Z', '#7a4a9a', {shadow: 12});
  cut('M112 296L142 350L172 296Z', '#f0dcb8', {shadow: 5});
  neck(cut, [142, 252], [142, 296], 32, SKIN);
  const face = head(cut, {
    ...pose,
    at: [142, 210],
    size: 0.8,
    skin: SKIN,
    hair: '#c8542c',
    eye: '#3a9a7a',
    jaw: 'long',
    cut: 'tousled',
    nose: 'hook',
    beard: 'goatee',
    wears: (put) => {
      put('M-86 -34C-50 -52 50 -52 86 -34C50 -22 -50 -22 -86 -34Z', '#5a4434', {shadow: 7});
      put('M-44 -40C-48 -92 48 -92 44 -40C20 -52 -20 -52 -44 -40Z', '#7a6048', {shadow: 5});
      put('M-45 -44C-20 -56 20 -56 45 -44L45 -56C20 -70 -20 -70 -45 -56Z', '#3a9a7a', {shadow: 3});
    },
  });
  face.behind();
  face.front();
  if (!isBare)
    cut(
      ribbon(xy([96, 300, 110, 350, 100, 420]), 11, 11, 11) + ribbon(xy([188, 300, 174, 350, 186, 420]), 11, 11, 11),
      '#4a3464',
      {shadow: 4},
    );
}

function shovel(own) {
  own(stroke(xy([0, 150, 0, -110]), 11), '#a8703c', {shadow: 7});
  own('M-36 -112H36C40 -160 24 -196 0 -206C-24 -196 -40 -160 -36 -112Z', '#a8b8dc', {shadow: 9});
}

function sheep(own) {
  own(
    many(9, (i) => circle(-56 + (i % 5) * 28, i < 5 ? 6 : -24, 27)),
    '#ffffff',
    {shadow: 9},
  );
  own(ribbon(xy([-30, 28, -30, 66]), 12, 10) + ribbon(xy([34, 28, 34, 66]), 12, 10), '#3a2a44', {shadow: 4});
  own(circle(-66, -40, 27, 33), '#4a3454', {shadow: 7});
  own(circle(-94, -52, 14, 8) + circle(-40, -54, 14, 8), '#4a3454', {shadow: 4});
  own(
    many(3, (i) => circle(-80 + i * 14, -70, 13)),
    '#ffffff',
    {shadow: 4},
  );
  own(circle(-76, -42, 8, 9) + circle(-56, -42, 8, 9), '#ffffff', flat);
  own(circle(-78, -40, 4) + circle(-58, -40, 4) + circle(-68, -18, 4, 5), '#1a1430', flat);
}

export default cardScene({
  face: {x: 142, y: 210, radius: 60},
  light: {tint: '#b8e4ff', way: [0.75, -0.6], strong: 1, wide: 3.4, shade: '#0c0830'},
  sky: ['#0c1238', '#2a2c6c', '#5a4a8a'],
  behind(cut) {
    cut(circle(66, 76, 40), '#f4f4ff', {glow: 26, glowColor: '#6a8af0', ...flat});
    cut(...shine([286, 140], 240, '#5ab0ff', 'c0'), {add: true, ...flat});
    cut('M-10 320C80 270 180 300 260 286C320 276 360 290 394 280V560H-10Z', '#2c2a5c', {shadow: 8});
    for (const [x, y, size, turn] of [
      [38, 300, 1, -0.1],
      [340, 292, 1.1, 0.08],
      [292, 286, 0.7, -0.05],
    ])
      cut('M-26 20V-26C-26 -58 26 -58 26 -26V20Z', '#6a70a8', {at: [x, y], size, turn, shadow: 7});
    // a bare tree
    cut(
      ribbon(xy([388, 300, 372, 180, 392, 60]), 40, 26, 12) +
        ribbon(xy([376, 170, 330, 110, 300, 112]), 14, 9, 2) +
        ribbon(xy([380, 120, 340, 50, 344, 20]), 12, 7, 2),
      '#141238',
      {shadow: 7},
    );
  },
  hero(cut, {isBare}) {
    digger(cut, {isBare, tilt: -0.1, turned: [8, -3], gaze: [1, -0.8], face: ['wide', 'up', 'oh']});
  },
  before(cut, next) {
    const own = cut.in({at: [218, 296], turn: 0.78});
    shovel(own);
    // earth on the shovel
    own('M-42 -120C-30 -150 -14 -136 0 -152C16 -138 30 -150 42 -120Z', '#5a3a44', {shadow: 5});
    wisp(cut, [268, 150], 0.82, {turn: -0.12, mouth: 'oh', look: -4});
    wisp(cut, [334, 188], 0.7, {turn: 0.2, look: -4});
    cut(
      many(12, () => circle(250 + next() * 120, 210 + next() * 110, 3 + next() * 5)),
      '#7a5260',
      {shadow: 4},
    );
    arm(cut, xy([92, 322, 84, 430, 150, 366]), {...ARM, side: 1, grip: 0.8});
    arm(cut, xy([192, 322, 276, 350, 240, 276]), {...ARM, side: -1, grip: 0.7});
    // the hole
    cut('M-10 410C60 380 110 420 150 408C200 394 250 420 300 402C340 390 370 402 394 396V560H-10Z', '#4a3050', {
      shadow: 13,
    });
    cut(
      'M-10 404C60 374 110 414 150 402C200 388 250 414 300 396C340 384 370 396 394 390V404C340 402 300 416 250 426C200 410 150 424 110 428C60 404 20 414 -10 424Z',
      '#4a9a6a',
      {shadow: 4},
    );
    lantern(cut, [30, 396], 0.9);
  },
  later: {
    face: {x: 146, y: 214, radius: 64},
    light: {tint: '#fffbd0', way: [0.5, -0.85], strong: 1, wide: 3.6, shade: '#1c3a50'},
    sky: ['#2a9ae0', '#8ae0f0', '#fffbd0'],
    behind(cut, next) {
      burst(cut, next, [330, 70], '#fffbd0', {count: 14, alpha: 0.5});
      cloud(cut, [60, 140], 0.8);
      cut('M-10 540V300C90 250 280 270 394 300V540Z', '#7ad06a', {shadow: 8});
      sheep(cut.in({at: [306, 276], size: 0.86, flip: -1}));
    },
    hero(cut, {isBare}) {
      const own = cut.in({at: [4, 4]});
      digger(own, {isBare, tilt: 0.08, turned: [6, 2], gaze: [1, 0], face: ['open shut', 'doubt', 'grin']});
    },
    before(cut, next) {
      shovel(cut.in({at: [54, 290], turn: -0.12}));
      arm(cut, xy([96, 326, 24, 390, 58, 322]), {...ARM, side: 1});
      arm(cut, xy([196, 326, 262, 300, 206, 172]), {...ARM, hand: 'back', side: -1, grip: -1.1}); // it shades his eyes
      cut('M-10 540V430C40 384 90 420 150 410C210 400 250 420 300 404C340 394 370 408 394 400V540Z', '#8a5a44', {
        shadow: 13,
      });
      cut(
        many(30, (i) => `M${i * 13 - 6} 424L${i * 13 + (next() - 0.5) * 10} ${394 - next() * 12}L${i * 13 + 8} 424Z`),
        '#4aa850',
        {shadow: 4},
      );
      for (const [x, y, size] of [
        [268, 372, 0.78],
        [340, 380, 0.68],
      ]) {
        const own = wisp(cut, [x, y], size);
        own('M-32 -8H-2C-2 14 -30 14 -32 -8ZM2 -8H32C30 14 2 14 2 -8Z', '#1a1430', {shadow: 3}); // sunglasses
        own(stroke(xy([-34, -7, 34, -7]), 4), '#1a1430', flat);
      }
    },
  },
});
