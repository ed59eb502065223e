// The evolved Sovereign of the Red Banner: the storm is in her teacup.
import {circle, polygon, xy} from '../../../lib/draw.mjs';
import {flat, ribbon} from '../kit.mjs';
import {clinging, cloth, fur, pole, poleHand, queenHead, robe, sleeve, teaCup} from './sovereign.mjs';
import {recruit} from './things.mjs';

const BOLT = polygon(xy([6, -44, -18, 6, -3, 6, -10, 46, 20, -10, 4, -10, 18, -44]));
/** The rings of the whirlwind from its top: where each is, and half its width. */
const RINGS = [
  [-4, -148, 66],
  [7, -112, 55],
  [-6, -79, 44],
  [6, -51, 33],
  [-3, -28, 23],
  [2, -10, 14],
];

/** It rises from 0, 0, and a soldier enjoys the ride. */
function whirlwind(cut) {
  const [x, y, wide] = RINGS[0];
  cut(`M${x - wide} ${y}L-12 0C-6 6 6 6 12 0L${x + wide} ${y}Z`, '#1c5a94', {shadow: 8});
  cut(circle(x, y, wide, wide * 0.3), '#1c5a94', flat);
  recruit(cut, [x, y - 46], 0.74, {skin: '#dfa872', mood: 'glad', look: [0.8, 0.4], spear: false, turn: -0.14});
  RINGS.forEach(([x, y, wide], i) => {
    const deep = wide * 0.42;
    cut(
      `M${x - wide} ${y}C${x - wide * 0.7} ${y + deep} ${x + wide * 0.7} ${y + deep} ${x + wide} ${y}` +
        `C${x + wide} ${y + deep * 1.5} ${x + wide * 0.5} ${y + deep * 2} ${x} ${y + deep * 2}` +
        `C${x - wide * 0.5} ${y + deep * 2} ${x - wide} ${y + deep * 1.5} ${x - wide} ${y}Z`,
      i % 2 ? '#9adcf6' : '#4aa4dc',
      {shadow: 5},
    );
  });
  for (const [bx, by, turn, size] of [
    [-66, -70, 0.3, 0.8],
    [62, -56, -0.2, 0.66],
  ])
    cut(BOLT, '#ffe25a', {at: [bx, by], turn, size, shadow: 5});
}

/** cupAt: the middle of her cup; poleAt: the tip of the pole */
function satisfied(cut, {isBare, cupAt: [cx, cy], poleAt: [px, py], at: [x, y]}) {
  const look = {aside: [-4, 3], gaze: [-0.7, 0.2], closed: [0.36, 0.46], brows: xy([-45, -0.04, -34, 0.14]), mouth: 'smile'};
  const face = queenHead(cut, {at: [x, y], size: 1.16, look});
  const body = cut.in({at: [x - 4, y + 66]});
  if (!isBare) {
    const still = cut.in({at: [px, py]});
    cloth(still, {
      shape: 'M0 8C-30 20 -60 8 -96 22C-112 70 -92 120 -104 176C-70 190 -40 172 4 184Z',
      folds: ['M-30 12C-44 60 -26 120 -40 178L-18 180C-8 120 -24 60 -10 10Z'],
      hem: xy([-104, 176, -70, 186, -40, 174, 2, 184]),
    });
    pole(still);
    clinging(cut.in({at: [px + 6, py + 222], turn: -0.05, size: 0.7}), {skin: '#ecc394', mood: 'oh', look: [-1, 0.3]});
  }
  face.behind();
  robe(body);
  fur(body);
  face.front();
  if (isBare) return;
  sleeve(cut, [[x + 78, y + 130], [px - 16, y + 206], [px, y + 172]]);
  poleHand(cut, {at: [px, y + 150], flip: -1});
  sleeve(cut, [[x - 76, y + 130], [x - 106, y + 206], [cx + 84, cy + 66]]);
  const held = cut.in({at: [cx, cy], flip: -1});
  teaCup(held);
  whirlwind(held.in({at: [0, 2], flip: -1}));
}

export const stormInHerCup = (cut, {isBare}) => satisfied(cut, {isBare, at: [228, 222], cupAt: [72, 330], poleAt: [342, 30]});

/** There is more room beside the card. */
export const besideTheCard = (cut) => satisfied(cut, {at: [192, 222], cupAt: [-10, 286], poleAt: [340, 50]});
