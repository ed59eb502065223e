// Halvard and his captain lay their cheeks together and hug the drum between them until it nearly bursts. Players can
// follow each outer arm from its shoulder to the hand that presses into the drum.
import {blend, circle, ring, star, xy} from '../../lib/draw.mjs';
import {brush, line, of} from '../brushes.mjs';
import {GOLD, many} from '../card_scenes/kit.mjs';
import {limb} from '../fighters/limbs.mjs';
import {onHead, paintHead} from '../leader_heads/index.mjs';
import {dressed} from '../story_looks.mjs';

import {squeezedDrum} from './squeezed_drum.mjs';

// Between the two. Bodies and arms are drawn as if on the left, and hers are mirrored at this x.
const MIDDLE = 585;
const HIS_HEAD = {at: [486, 190], turn: 0.15, size: 0.86};
const HER_HEAD = {at: [676, 196], turn: -0.16, size: 0.86, flip: -1};
const DRUM = {at: [MIDDLE, 466]};
const HIS = {cloth: '#2f6ad0', sleeve: '#4a8cf0', dark: '#101c6a', bright: '#9cc8ff', skin: '#fffaf2', belt: '#8a4838'};
const HERS = {
  cloth: '#b4142e',
  sleeve: '#e8303c',
  dark: '#5c0430',
  bright: '#ff9a84',
  skin: '#cf9268',
  belt: '#4a3a8c',
};

/** A body on the left, from the collar to below the belt. */
const body = (own, {cloth, dark, bright, belt}) => {
  const put = brush(own);
  of(own, 'paper');
  own('M300 780C286 660 300 560 306 500C296 440 292 380 324 344C370 308 480 290 584 300V540C560 560 552 640 556 780Z', cloth, {shadow: 14}); // prettier-ignore
  put(circle(366, 420, 30, 50), bright, 16, 0.5);
  put(line([470, 390, 440, 440, 436, 520], 8, 26, 8), dark, 12, 0.5);
  own(line([296, 532, 420, 548, 566, 532], 34, 36, 34), belt, {shadow: 8});
  own(ring(388, 546, 25, 14), GOLD, {shadow: 5});
};
const hisBody = (own) => {
  body(own, HIS);
  for (const y of [364, 402]) own(circle(402, y, 11), GOLD, {shadow: 5});
};
const herBody = (own) => {
  body(own, HERS);
  own(line([410, 318, 460, 334, 540, 330], 22, 26, 22), GOLD, {shadow: 6});
  own(star(394, 388, 25, 11, 5, -1.4), GOLD, {shadow: 5});
};
const epaulette = (own) => {
  of(own, 'paper');
  own(many(7, (i) => line([296 + i * 13, 350 - i * 3, 286 + i * 14, 388 - i * 4], 12, 13)), blend(GOLD, '#a04820', 0.3), {shadow: 6}); // prettier-ignore
  own('M284 356C282 326 340 304 388 318C396 326 394 338 386 342C350 340 316 350 296 366C288 368 284 364 284 356Z', GOLD, {shadow: 6}); // prettier-ignore
};
/** A hand that comes from the left. Its four fingers press into what is at 40, 0. */
const pressingHand = (own, {skin}) => {
  const put = brush(own);
  of(own, 'skin');
  own(line([-14, -24, 10, -58, 40, -74], 30, 30, 25), skin, {shadow: 7});
  own(circle(-4, 0, 44, 50), skin, {shadow: 7});
  for (const [x, y] of xy([84, 42, 98, 15, 100, -13, 86, -40])) {
    put(line([x - 10, y + 4, x + 18, y + 4, x + 36, y], 22, 22, 4), '#7a1038', 6, 0.6);
    own(line([6, y * 0.8, x * 0.55, y - 4, x, y + 2], 28, 31, 27), skin, {shadow: 7});
  }
};
/** The outer arm of a body on the left, from its shoulder to the drum. */
const pressingArm = (own, look) => {
  const {sleeve, dark, bright} = look;
  const put = brush(own);
  limb(own, [336, 370, 280, 424, 240, 490], [96, 94, 82], sleeve);
  put(line([304, 356, 246, 414, 212, 476], 6, 18, 6), bright, 8, 0.6);
  limb(own, [242, 488, 330, 486, 416, 466], [84, 86, 74], sleeve);
  put(line([222, 470, 300, 464, 380, 446], 4, 14, 4), bright, 7, 0.5);
  put(line([280, 454, 266, 474, 270, 496], 2, 7, 2) + line([302, 454, 292, 470, 296, 484], 2, 6, 2), dark, 2, 0.6);
  epaulette(own.in({at: [-14, 2]}));
  pressingHand(own.in({at: [446, 466], turn: -0.04, size: 0.92}), look);
  of(own, 'paper');
  own(line([394, 424, 410, 466, 408, 510], 28, 30, 28), GOLD, {shadow: 7});
};

/** Draws both, from back to front. The parameter is what `people` of a moment receives. */
export function embrace({thing}) {
  const face = {shade: [0.92, 0.78, 0.82], rim: 1.6};
  const cloth = {wide: 24, rim: 2};
  const mirrored = (paper) => paper.in({at: [2 * MIDDLE, 0], flip: -1});
  thing([800, 560], (paper) => herBody(mirrored(paper)), cloth);
  thing([400, 560], hisBody, cloth);
  const parts = ['hair', ...onHead(['smile', 'up', 'laugh']), 'mark_tears'];
  thing(HIS_HEAD.at, (paper) => paintHead(paper.in(HIS_HEAD), dressed(500022).features, parts), face);
  thing(HER_HEAD.at, (paper) => paintHead(paper.in(HER_HEAD), dressed(2).features, parts), face);
  thing(DRUM.at, (paper) => squeezedDrum(paper.in(DRUM)), {shade: [1, 0.92, 0.92], rim: 2});
  thing([900, 460], (paper) => pressingArm(mirrored(paper), HERS), cloth);
  thing([270, 460], (paper) => pressingArm(paper, HIS), cloth);
}
