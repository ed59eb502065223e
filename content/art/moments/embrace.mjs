// Halvard and his captain hug, and squeeze the drum between them. An arm across the picture would look like a tube, so
// arms lie behind heads, and come over the shoulders. Everything of his is blue, and everything of hers is red.
import {circle, star, xy} from '../../lib/draw.mjs';
import {GOLD} from '../card_scenes/kit.mjs';
import {drumstick} from '../story_looks.mjs';

import {brush, halvardsHead, line, talvasHead} from './embrace_faces.mjs';
import {squeezedDrum} from './squeezed_drum.mjs';

const HIS_HEAD = {at: [490, 190], turn: 0.15, size: 0.9};
const HER_HEAD = {at: [664, 198], turn: -0.18, size: 0.9};
const DRUM = {at: [585, 366], size: 0.98};
const HIS = {cloth: '#2f6ad0', sleeve: '#4a8cf0', dark: '#101c6a', bright: '#9cc8ff', hand: '#fffaf2'};
const HERS = {cloth: '#b4142e', sleeve: '#e8303c', dark: '#5c0430', bright: '#ff9a84', hand: '#e2a078'};

/**
 * A body on the left, whose belly presses into the drum's middle at 506, 455. Below, both bellies curve away from each
 * other, so that players see two bodies.
 */
const body = (own, {cloth, sleeve, dark, bright}) => {
  const put = brush(own);
  own(
    'M262 780C250 640 226 470 256 400C300 346 420 320 560 330L574 390C530 396 500 410 502 430C520 444 520 480 502 500C496 580 440 640 440 780Z',
    cloth,
    {shadow: 14},
  );
  put(circle(420, 450, 56, 44), bright, 24, 0.6);
  const creases = line([508, 462, 474, 454, 440, 436], 16, 13, 1) + line([508, 462, 476, 486, 444, 500], 16, 13, 1);
  put(creases, dark, 5, 0.45);
  own(line([274, 404, 238, 500, 232, 600, 262, 780], 80, 88, 82, 76), sleeve, {shadow: 16});
  put(line([250, 420, 212, 520, 208, 600], 4, 14, 4), bright, 6, 0.6);
};
const hisBody = (own) => {
  body(own, HIS);
  own(line([340, 340, 348, 440, 340, 560, 350, 780], 9, 11, 11, 11), GOLD, {shadow: 4});
  for (const y of [440, 496, 552]) own(circle(378, y, 13), GOLD, {shadow: 5});
};
const herBody = (own) => {
  body(own, HERS);
  own(star(362, 450, 40, 17, 5, -1.4), GOLD, {shadow: 5});
};
/** An arm comes from behind a head over the shoulder on the left. */
const armOver = (own, {sleeve, dark, bright}) => {
  const put = brush(own);
  own(line([500, 300, 430, 304, 340, 322, 266, 384], 74, 76, 72, 58), sleeve, {shadow: 14});
  put(line([430, 290, 344, 306, 276, 356], 20, 34, 20), bright, 10, 0.45);
  put(line([420, 338, 350, 354, 300, 396], 4, 10, 4), dark, 6, 0.4);
  own(line([238, 360, 264, 382, 284, 412], 24, 26, 24), GOLD, {shadow: 7});
};
/** A hand that rests on a shoulder. Its thumb points to the neck. */
const restingHand = (own) => {
  const put = brush(own);
  own(line([20, -24, 56, -18, 76, 8], 36, 32, 25), HERS.hand, {shadow: 6});
  own('M-44 -50C-20 -60 20 -60 42 -50L54 10H-54Z', HERS.hand, {shadow: 5});
  for (const [x, y] of xy([-44, 40, -15, 60, 16, 60, 45, 42]))
    own(line([x * 0.84, -22, x * 1.06, y * 0.3, x, y], 30, 36, 29), HERS.hand, {shadow: 7});
  put(line([-28, -10, -32, 36], 2, 6, 4) + line([0, -14, 0, 50], 2, 6, 4) + line([28, -10, 32, 38], 2, 6, 4), '#6a2458', 2, 0.7); // prettier-ignore
};
/** A fist around a drumstick, seen from the fingers. */
const fistWithStick = (own) => {
  own(circle(-10, 0, 42, 44), HIS.hand, {shadow: 7});
  drumstick(own.in({at: [10, -10], size: 2}));
  for (const y of [36, 13, -10]) own(line([-24, y, 12, y - 3, 32, y + 2], 25, 28, 24), HIS.hand, {shadow: 6});
  own(line([-34, -22, -8, -38, 26, -32], 26, 28, 23), HIS.hand, {shadow: 7});
};

/** Draws both, from back to front. The parameter is what `people` of a moment receives. */
export function embrace({thing}) {
  const face = {shade: [0.92, 0.78, 0.82], rim: 1.6};
  const cloth = {wide: 24, rim: 2};
  const sleeve = {wide: 10, rim: 2};
  const mirrored = (paper) => paper.in({at: [1170, 0], flip: -1});
  thing([800, 560], (paper) => herBody(mirrored(paper)), cloth);
  thing([400, 560], hisBody, cloth);
  thing([900, 350], (paper) => armOver(mirrored(paper), HIS), sleeve);
  thing([270, 350], (paper) => armOver(paper, HERS), sleeve);
  thing([250, 420], (paper) => restingHand(paper.in({at: [246, 424], turn: 0.5, size: 0.66})));
  thing([920, 420], (paper) => fistWithStick(paper.in({at: [926, 410], turn: 0.4, size: 0.72})));
  thing(HIS_HEAD.at, (paper) => halvardsHead(paper.in(HIS_HEAD)), face);
  thing(HER_HEAD.at, (paper) => talvasHead(paper.in(HER_HEAD)), face);
  thing(DRUM.at, (paper) => squeezedDrum(paper.in(DRUM)), {shade: [1, 0.92, 0.92], rim: 2});
}
