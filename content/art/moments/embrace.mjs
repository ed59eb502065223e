// Halvard and his captain hug, and squeeze the drum between them. The arms that hug lie behind the other's back: a sleeve
// on the other's shoulder would look like the wrong arm of that body. Only a hand comes round the other's far arm.
import {circle, star, xy} from '../../lib/draw.mjs';
import {brush, line} from '../brushes.mjs';
import {GOLD} from '../card_scenes/kit.mjs';
import {drumstick} from '../story_looks.mjs';

import {halvardsHead, talvasHead} from './embrace_faces.mjs';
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
    'M262 780C250 640 226 470 256 400C296 326 400 282 560 276L574 390C530 396 500 410 502 430C520 444 520 480 502 500C496 580 440 640 440 780Z',
    cloth,
    {shadow: 14},
  );
  put(circle(420, 450, 56, 44), bright, 24, 0.6);
  const creases = line([508, 462, 474, 454, 440, 436], 16, 13, 1) + line([508, 462, 476, 486, 444, 500], 16, 13, 1);
  put(creases, dark, 5, 0.45);
  own(line([336, 336, 300, 380, 252, 470, 232, 600, 262, 780], 20, 78, 94, 86, 76), sleeve, {shadow: 16});
  put(line([296, 350, 238, 410, 212, 500], 6, 20, 6), bright, 8, 0.6);
};
const hisBody = (own) => {
  body(own, HIS);
  own(line([366, 312, 350, 440, 340, 560, 350, 780], 9, 11, 11, 11), GOLD, {shadow: 4});
  for (const y of [440, 496, 552]) own(circle(378, y, 13), GOLD, {shadow: 5});
};
const herBody = (own) => {
  body(own, HERS);
  own(star(362, 450, 40, 17, 5, -1.4), GOLD, {shadow: 5});
};
/** The cuff of an arm that lies behind the body on the left. */
const cuffBehind = (own) => own(line([196, 436, 174, 476, 184, 522], 26, 30, 26), GOLD, {shadow: 6});
/** Fingers that come round the left edge of an arm, and press into its cloth. */
const fingers = (own, {hand}, {dark}) => {
  const put = brush(own);
  own(circle(-4, 0, 24, 46), hand, {shadow: 6});
  for (const [x, y] of xy([62, -42, 78, -14, 76, 14, 56, 40])) {
    put(line([x - 8, y + 5, x + 14, y + 4, x + 34, y - 2], 20, 18, 4), dark, 6, 0.5);
    own(line([0, y * 0.75, x * 0.5, y - 5, x, y + 3], 25, 29, 23), hand, {shadow: 7});
  }
};

/** Draws both, from back to front. The parameter is what `people` of a moment receives. */
export function embrace({thing}) {
  const face = {shade: [0.92, 0.78, 0.82], rim: 1.6};
  const cloth = {wide: 24, rim: 2};
  const mirrored = (paper) => paper.in({at: [1170, 0], flip: -1});
  const grip = {at: [204, 478], turn: 0.12};
  thing([190, 478], cuffBehind);
  thing([980, 478], (paper) => cuffBehind(mirrored(paper)));
  thing([800, 560], (paper) => herBody(mirrored(paper)), cloth);
  thing([400, 560], hisBody, cloth);
  thing([250, 478], (paper) => fingers(paper.in(grip), HERS, HIS));
  thing([920, 478], (paper) => {
    drumstick(paper.in({at: [944, 470], turn: 0.4, size: 1.44}));
    fingers(mirrored(paper).in(grip), HIS, HERS);
  });
  thing(HIS_HEAD.at, (paper) => halvardsHead(paper.in(HIS_HEAD)), face);
  thing(HER_HEAD.at, (paper) => talvasHead(paper.in(HER_HEAD)), face);
  thing(DRUM.at, (paper) => squeezedDrum(paper.in(DRUM)), {shade: [1, 0.92, 0.92], rim: 2});
}
