// Halvard and his captain hug. His arm lies around her back, and her hand holds on to his shoulder. Other arms are hidden.
import {xy} from '../../lib/draw.mjs';
import {flat, GOLD, many, ribbon} from '../card_scenes/kit.mjs';
import {hand} from '../hands.mjs';
import {drum} from '../story_looks.mjs';

import {brush, halvardsHead, line, talvasHead} from './embrace_faces.mjs';

const HIS_HEAD = {at: [470, 262], turn: 0.12, size: 1.12};
const HER_HEAD = {at: [706, 300], turn: -0.16, size: 1.08};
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
const COAT = 'M150 780C140 620 160 470 262 420C340 380 560 380 660 400C760 440 800 560 800 780Z';
/** Her body, with the cloak that the wind lifts. */
const cloak = (own) => {
  own(
    'M800 372C880 380 930 440 944 520C980 560 1060 556 1200 440C1190 560 1200 660 1180 780H620C620 660 560 520 610 380Z',
    RED,
    {shadow: 16},
  );
  own('M600 380H860C880 440 870 500 820 550H640Z', '#961c3e', flat); // in the shade of her arm
  own(line([1200, 440, 1146, 492, 1080, 530, 1020, 548, 950, 534], 15, 15, 15, 13, 6), GOLD, {shadow: 5});
  folds(own, [840, 420], [700, 780, 780, 780, 870, 780, 980, 770, 1080, 720, 1170, 620]);
};
/** Her hand holds on to his shoulder from behind. */
const herFingers = (own) => {
  for (const [x, y] of xy([196, 424, 224, 412, 253, 408, 282, 412]))
    own(line([x + 5, y - 24, x, y, x - 5, y + 26], 27, 29, 24), '#e2a078', {shadow: 5});
};
/** His arm: down to the elbow, and up to the hand on her back. */
const hisArm = (own) => {
  const put = brush(own);
  own(line([246, 446, 268, 520, 322, 604], 128, 134, 116), SLEEVE, {shadow: 12});
  const end = own.in({at: [800, 500], turn: -Math.PI / 2 - 0.2});
  hand(end, 'palm', {skin: GLOVE, glove: 'cloth', at: [0, 54], size: 2.9, turn: 0.12, flip: 1});
  own(line([322, 604, 420, 590, 600, 548, 790, 504], 124, 126, 112, 88), SLEEVE, {shadow: 12});
  put(
    line([316, 540, 352, 552, 378, 536], 2, 12, 2) + line([330, 512, 360, 520, 380, 508], 2, 9, 2),
    '#1c2a78',
    5,
    0.66,
  );
  put(
    line([420, 620, 500, 604, 560, 572], 2, 12, 2) + line([640, 560, 690, 552, 724, 530], 2, 9, 2),
    '#1c2a78',
    6,
    0.5,
  );
  end('M-54 -8C-20 4 20 4 54 -8L52 26C18 38 -18 38 -52 26Z', GOLD, {shadow: 4});
};

/** Draws both, from back to front. The parameter is what `people` of a moment receives. */
export function embrace({thing}) {
  const face = {shade: [0.92, 0.78, 0.82], rim: 1.6};
  thing([100, 480], (paper) => drum(paper.in({at: [104, 412], turn: -0.12, size: 1.05}), {accent: '#d9483f'}));
  thing([500, 560], (paper) => paper(COAT, BLUE, {shadow: 14}), {wide: 30});
  thing([800, 560], cloak, {wide: 30});
  thing(HIS_HEAD.at, (paper) => halvardsHead(paper.in(HIS_HEAD)), face);
  thing(HER_HEAD.at, (paper) => talvasHead(paper.in(HER_HEAD)), face);
  thing([600, 560], hisArm);
  thing([244, 432], (paper) => epaulette(paper.in({at: [250, 440], turn: -0.5})));
  thing([240, 410], herFingers);
}
