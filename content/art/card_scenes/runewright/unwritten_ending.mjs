// Unwritten Ending: a hand rubs out a knight who is drawn on a page.
import {circle, polygon, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, hand, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {rune} from './things.mjs';

/** isProud: he smiles, and his legs are missing. */
function drawnKnight(cut, {isProud, ...place}) {
  const own = cut.in(place);
  own('M-80 46C-130 90 -120 190 -90 226L-40 200L-30 70Z', '#c83050', {shadow: 10});
  const torn = isProud ? 'L30 166L10 178L-16 164L-40 178L-65 166' : 'L40 190L52 204L20 212L6 196L-20 216L-34 202';
  own(`M-64 ${isProud ? 166 : 214}C-70 120 -52 62 0 58C52 62 70 120 66 176${torn}Z`, '#5a74c8', {shadow: 12});
  own(star(0, 120, 26, 10, 4), GOLD, {shadow: 4});
  own(ribbon(xy([-54, 84, -96, 60, -92, 0]), 30, 24, 20), '#7a92dc', {shadow: 8});
  own(ribbon(xy(isProud ? [54, 84, 130, 104, 222, 166] : [54, 84, 96, 64, 96, 4]), 30, 24, 20), '#7a92dc', {shadow: 8});
  own(circle(-92, -8, 15) + (isProud ? '' : circle(96, -4, 15)), '#f0b890', {shadow: 5});
  own('M-54 0C-56 -66 56 -66 54 0C56 42 30 60 0 60C-30 60 -56 42 -54 0Z', '#f0b890', {shadow: 9});
  own('M-60 -2C-68 -86 68 -86 60 -2C28 -24 -28 -24 -60 -2Z', '#8a9cd8', {shadow: 7});
  own('M-4 -64C-26 -104 26 -126 56 -92C34 -92 18 -80 12 -62Z', '#e8405a', {shadow: 6});
  for (const x of [-19, 21]) {
    own(circle(x, 10, 15, 17), '#ffffff', {shadow: 3});
    own(circle(x + 4, isProud ? 8 : 17, 7, 9), INK, flat);
    own(stroke(xy([x - 14, x < 0 ? -12 : -16, x + 14, x < 0 ? -17 : -11]), 6), '#5a3024', flat);
  }
  own(isProud ? 'M-20 32C-8 37 12 37 24 32C20 54 -16 54 -20 32Z' : circle(2, 41, 9, 10), '#7a1f34', flat);
}

export default cardScene({
  face: {x: 170, y: 170, radius: 80},
  isFlat: true,
  light: {tint: '#fff4d8', way: [-0.7, -0.65], strong: 0.9, wide: 3.4, shade: '#2a1450'},
  sky: ['#2a1450', '#5a2c74', '#a8588c'],
  behind(cut, next) {
    const page = cut.in({at: [192, 250], turn: 0.03});
    page('M-176 -270H190V300H-176Z', '#c8b0d8', {shadow: 12});
    page('M-184 -270H178V296H-184Z', '#fff8e8', {shadow: 6});
    page(...shine([-60, -80], 280, '#ffe8b0', 'a0'), flat);
    for (let row = 0; row < 7; row++) {
      const long = row < 5 ? 15 : 9 - row;
      for (let i = 0; i < long; i++)
        page(rune(i * 3 + row * 5, 5), '#a898c0', {
          at: [-152 + i * 21, -206 + row * 38],
          size: 0.42,
          alpha: 0.75,
          ...flat,
        });
    }
    cut(
      many(8, () => circle(next() * 384, 440 + next() * 60, 1 + next() * 2)),
      '#a898c0',
      flat,
    );
  },
  hero(cut) {
    drawnKnight(cut, {at: [164, 172], turn: -0.06, size: 1.12});
  },
  before(cut, next) {
    // his legs are rubbed out
    cut(
      many(6, (i) => stroke(xy([96 + i * 24, 424 - (i % 2) * 20, 116 + i * 24, 404 - (i % 2) * 20]), 15)),
      '#fffdf6',
      {alpha: 0.95, ...flat},
    );
    cut(polygon(xy([110, 470, 124, 430, 168, 440, 214, 428, 222, 470])), '#8a7ab0', {alpha: 0.16, ...flat});
    const rubber = cut.in({at: [232, 392], turn: -0.62, size: 1.2});
    rubber(rect(-58, -30, 116, 60, 12), '#f07a94', {shadow: 12});
    rubber(rect(-6, -32, 72, 64, 8), '#4a6ac8', {shadow: 4});
    rubber(rect(4, -32, 10, 64), '#fff6e0', flat);
    for (let i = 0; i < 22; i++)
      cut(
        ribbon(
          [
            [0, 0],
            [6, 4],
            [14, 0],
          ],
          4,
          6,
          3,
        ),
        i % 3 ? '#f0a0b4' : '#7a92dc',
        {at: [90 + next() * 180, 380 + next() * 90], turn: next() * 6, shadow: 3},
      );
    hand(cut, 'curl', {skin: '#c88a64', at: [318, 380], turn: 1.1, size: 2.7, flip: 1});
    cut(ribbon(xy([350, 372, 400, 356]), 74, 90), '#7a3ab0', {shadow: 10});
    cut(ribbon(xy([348, 334, 358, 372, 362, 410]), 15, 19, 15), GOLD, {shadow: 5});
  },
});
