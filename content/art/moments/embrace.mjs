// Halvard and his captain hug. One of his arms lies around her shoulders, the other one on her arm, and she holds on to his
// beard.
import {xy} from '../../lib/draw.mjs';
import {GOLD, many, ribbon} from '../card_scenes/kit.mjs';
import {hand} from '../hands.mjs';
import {drum} from '../story_looks.mjs';

import {brush, halvardsHead, line, talvasHead} from './embrace_faces.mjs';

const HIS_HEAD = {at: [456, 276], turn: 0.14, size: 1.28};
const HER_HEAD = {at: [705, 302], turn: -0.24, size: 1.18};
const BLUE = '#36599e';
const SLEEVE = '#4878c6';
const RED = '#d42c3c';
const GLOVE = '#fffaf2';

/** Folds that spread from where the cloak is held. to: where each ends */
const folds = (own, [x, y], to) => {
  const put = brush(own);
  for (const [i, [tx, ty]] of xy(to).entries()) {
    const wide = 24 + (i % 3) * 7;
    const way = (aside) =>
      [0.08, 0.35, 0.7, 1].map((t) => [x + (tx - x) * t + aside * t, y + (ty - y) * t + Math.sin(t * Math.PI) * 30]);
    put(ribbon(way(0), 3, wide * 0.5, wide * 0.8, wide), '#5c0a38', wide * 0.2, 0.62);
    put(ribbon(way(wide * 0.9), 2, wide * 0.3, wide * 0.5, wide * 0.6), '#ff7a5c', wide * 0.16, 0.5);
  }
};
const epaulette = (own) => {
  own(
    many(13, (i) => line([-74 + i * 12, 6, -82 + i * 13.6, 44 + Math.sin(i * 2) * 4], 13, 11)),
    '#d8993c',
    {shadow: 6},
  );
  own('M-84 18C-92 -20 -54 -42 0 -42C54 -42 92 -20 84 18C50 30 -50 30 -84 18Z', '#f0c456', {shadow: 6});
  brush(own)(line([-62, -8, 0, -26, 62, -8], 3, 8, 3), '#fff4c0', 3, 0.7);
};
const COAT = 'M120 780C110 620 130 470 250 420C340 384 560 380 700 380C800 390 850 440 860 780Z';
/** His hand, which lies flat on her and points down, with the cuff. */
const glove = (own) => {
  hand(own, 'open', {skin: GLOVE, glove: 'cloth', at: [0, 72], size: 2.5, flip: 1});
  own('M-47 12C-20 22 20 22 47 12L42 52C16 60 -16 60 -42 52Z', GLOVE, {shadow: 6});
  own('M-49 4C-20 14 20 14 49 4L47 22C18 32 -18 32 -47 22Z', GOLD, {shadow: 4});
};
const cloak = (own) => {
  own(
    'M716 400C770 340 880 350 896 450C902 520 920 564 980 562C1060 560 1130 500 1200 410C1190 520 1200 640 1180 780H620C690 690 740 540 716 400Z',
    RED,
    {shadow: 16},
  );
  own(line([716, 400, 730, 480, 716, 580, 680, 690, 620, 780], 10, 14, 15, 15, 15), GOLD, {shadow: 5});
  own(line([1200, 410, 1146, 474, 1080, 528, 1020, 554, 960, 560], 15, 15, 15, 13, 6), GOLD, {shadow: 5});
  folds(own, [760, 400], [690, 770, 760, 780, 850, 780, 960, 770, 1070, 720, 1170, 600]);
};

/** Her arm, with a hand in his beard. */
const herArm = (own) => {
  const end = own.in({at: [646, 478], turn: Math.PI / 2 + 0.16});
  hand(end, 'back', {skin: '#d08c64', wrist: 0, at: [0, 50], size: 2.1, flip: -1});
  own(
    'M820 388C884 380 950 414 964 494C974 574 900 606 820 594C750 584 690 556 620 500L642 443C710 480 770 502 836 500C846 470 838 430 820 388Z',
    '#ee4c48',
    {shadow: 12},
  );
  end('M-37 -4C-14 6 14 6 37 -4L35 14C14 24 -14 24 -35 14Z', GOLD, {shadow: 4});
};

/** Draws both, from back to front. The parameter is what `people` of a moment receives. */
export function embrace({thing}) {
  const face = {shade: [0.92, 0.78, 0.82], rim: 1.6};
  thing([100, 480], (paper) => drum(paper.in({at: [104, 412], turn: -0.12, size: 1.05}), {accent: '#d9483f'}));
  thing([500, 560], (paper) => paper(COAT, BLUE, {shadow: 14}), {wide: 30});
  thing([700, 500], (paper) => {
    paper('M610 500C680 420 780 400 860 440V780H570C590 680 600 580 610 500Z', '#a81c38', {shadow: 10});
  });
  thing([800, 560], cloak, {wide: 30});
  thing(HIS_HEAD.at, (paper) => halvardsHead(paper.in(HIS_HEAD)), face);
  thing([680, 480], herArm);
  thing(HER_HEAD.at, (paper) => talvasHead(paper.in(HER_HEAD)), face);
  thing([600, 560], (paper) => {
    const way = [206, 480, 216, 570, 250, 650, 320, 670, 420, 642, 500, 616, 586, 586];
    paper(line(way, 130, 132, 134, 128, 116, 102, 84), SLEEVE, {shadow: 12});
    glove(paper.in({at: [586, 586], turn: -1.9}));
  });
  thing([244, 432], (paper) => epaulette(paper.in({at: [226, 446], turn: -0.5})));
}
