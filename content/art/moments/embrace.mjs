// Halvard and his captain hug, and squeeze the drum between them. An arm across the picture would look like a tube, so
// arms lie behind backs, and only hands come round the shoulders.
import {circle, star, xy} from '../../lib/draw.mjs';
import {flat, GOLD, many} from '../card_scenes/kit.mjs';
import {drumstick} from '../story_looks.mjs';

import {brush, halvardsHead, line, talvasHead} from './embrace_faces.mjs';
import {drumFace, drumShell} from './squeezed_drum.mjs';

const HIS_HEAD = {at: [478, 200], turn: 0.15, size: 0.98};
const HER_HEAD = {at: [668, 210], turn: -0.18, size: 0.98};
const DRUM = {at: [578, 415], turn: 0.01, size: 0.9};
const BLUE = '#3f6cb8';
const SLEEVE = '#4c80d2';
const RED = '#d42c3c';
const STEEL = '#e4dcf2';
const GLOVE = '#fffaf2';
const TAN = '#e2a078';

/** Broad folds that spread from where cloth is pressed. to: where each ends */
const folds = (own, [x, y], to, [dark, bright]) => {
  const put = brush(own);
  for (const [tx, ty] of xy(to)) {
    const way = (aside) => [0.12, 0.55, 1].flatMap((t) => [x + (tx - x) * t, y + (ty - y) * t + aside * t]);
    put(line(way(0), 4, 24, 1), dark, 7, 0.55);
    put(line(way(26), 3, 18, 1), bright, 7, 0.5);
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
const hisBody = (own) => {
  const put = brush(own);
  own(
    'M216 780C170 640 190 460 262 398C330 350 450 346 500 380C462 396 454 414 464 426C522 434 530 496 464 508C510 516 566 500 586 530C610 620 590 700 596 780Z',
    BLUE,
    {shadow: 14},
  );
  put(circle(430, 462, 56, 40), '#8abcff', 26, 0.7);
  folds(own, [520, 464], [412, 464, 424, 530], ['#1c2a78', '#7aaaf0']);
  own(circle(392, 494, 14) + circle(394, 554, 14), GOLD, {shadow: 5});
  own(line([280, 430, 262, 540, 258, 660, 290, 800], 92, 108, 112, 104), SLEEVE, {shadow: 14});
};
const herBody = (own) => {
  const put = brush(own);
  own(
    'M940 780C980 640 950 460 890 402C820 356 700 350 656 380C694 396 702 414 692 426C634 434 626 496 692 508C640 514 596 506 560 520V780Z',
    STEEL,
    {shadow: 14},
  );
  put(circle(720, 462, 56, 40), '#ffffff', 26, 0.8);
  folds(own, [636, 464], [730, 540, 716, 600], ['#6a4a9c', '#ffffff']);
  own(star(762, 478, 38, 16, 5, -1.4), '#d8344a', {shadow: 5});
  own(
    'M720 380C760 364 840 366 900 394C970 440 1040 480 1160 420C1120 500 1196 560 1160 640C1140 700 1160 740 1140 780H830C850 560 800 420 720 380Z',
    RED,
    {shadow: 12},
  );
  folds(own, [896, 480], [860, 640, 930, 700, 1010, 660, 1080, 560], ['#5c0a38', '#ff7a5c']);
  own(line([1160, 420, 1138, 480, 1160, 550, 1166, 620, 1148, 690, 1142, 780], 4, 13, 15, 15, 15, 15), GOLD, {
    shadow: 5,
  });
  own(line([720, 380, 790, 430, 832, 540, 836, 660, 830, 780], 10, 14, 14, 14, 14), GOLD, {shadow: 5});
};
/** Her arm lies behind his neck, and his arm behind hers. */
const armsBehind = (own) => {
  own(line([560, 320, 420, 330, 330, 342, 262, 384], 90, 92, 90, 84), RED, {shadow: 8});
  own(line([580, 330, 760, 340, 830, 350, 896, 394], 100, 100, 96, 86), BLUE, {shadow: 8});
};
/** A hand that comes over a shoulder from behind. Its fingers press into the cloth, and its thumb points to the neck. */
const grip = (own, tone) => {
  const put = brush(own);
  put(line([-54, 48, -18, 76, 20, 76, 56, 50], 24, 30, 30, 24), '#2a0838', 9, 0.75);
  own(line([20, -30, 66, -30, 100, -10], 40, 36, 29), tone, {shadow: 7});
  put(line([-60, 66, -20, 98, 24, 98, 66, 66], 6, 12, 12, 6), '#ffffff', 7, 0.4); // the cloth swells around them
  own('M-50 -60C-20 -70 20 -70 46 -60L58 10H-58Z', tone, {shadow: 5});
  for (const [x, y] of xy([-46, 36, -15, 58, 17, 58, 47, 38]))
    own(line([x * 0.84, -26, x * 1.1, y * 0.3, x, y], 32, 39, 32), tone, {shadow: 7});
  put(
    line([-28, -14, -33, 34], 2, 5, 3) + line([0, -18, 0, 48], 2, 5, 3) + line([28, -14, 34, 36], 2, 5, 3),
    '#6a2458',
    2,
    0.6,
  );
  put(line([-40, -34, -14, -42, 16, -42, 40, -34], 3, 8, 8, 3), '#ffffff', 5, 0.4);
  own.in({at: [0, -62]})('M-50 -14C-20 -26 20 -26 50 -14L48 14C20 4 -20 4 -48 14Z', GOLD, {shadow: 6});
};
/** A drumstick that whirls through the air. */
const flyingStick = (own) => {
  const trails = line([-31, -99, -63, -83, -88, -56], 6, 5, 1) + line([-30, -80, -49, -70, -65, -56], 6, 5, 1);
  for (const turn of [0, Math.PI]) own(trails, '#fff2d0', {at: [0, 0], turn, alpha: 0.75, ...flat});
  drumstick(own.in({at: [0, 36], size: 1.36}));
};

/** Draws both, from back to front. The parameter is what `people` of a moment receives. */
export function embrace({thing}) {
  const face = {shade: [0.92, 0.78, 0.82], rim: 1.6};
  thing([270, 180], (paper) => flyingStick(paper.in({at: [262, 196], turn: -0.6})));
  thing([980, 180], (paper) => flyingStick(paper.in({at: [968, 220], turn: 0.9, flip: -1})));
  thing([585, 350], armsBehind);
  thing(DRUM.at, (paper) => drumShell(paper.in(DRUM)));
  thing([800, 560], herBody, {wide: 30});
  thing([400, 560], hisBody, {wide: 30});
  thing([244, 432], (paper) => epaulette(paper.in({at: [292, 432], turn: -0.42, size: 1.14})));
  thing([230, 430], (paper) => grip(paper.in({at: [248, 424], turn: 0.62, size: 0.94}), TAN));
  thing([930, 430], (paper) => grip(paper.in({at: [906, 430], turn: -0.62, size: 0.94, flip: -1}), GLOVE));
  thing(HIS_HEAD.at, (paper) => halvardsHead(paper.in(HIS_HEAD)), face);
  thing(HER_HEAD.at, (paper) => talvasHead(paper.in(HER_HEAD)), face);
  thing(DRUM.at, (paper) => drumFace(paper.in(DRUM)), {shade: [0.94, 0.82, 0.84]});
}
