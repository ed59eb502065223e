// Sovereign of the Red Banner: in a storm that blows her soldiers off their feet, an old queen holds the banner, to which
// they cling, and drinks her tea. Evolved, she has caught the storm in her cup: see sovereign_calms_the_storm.mjs.
import {circle, xy} from '../../../lib/draw.mjs';
import {beams, flat, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {clinging, cloth, fur, pole, poleHand, queenHead, robe, sleeve, teaCup} from './sovereign.mjs';
import {afterTheStorm, stormInHerCup, withHerCard} from './sovereign_calms_the_storm.mjs';

const CLOUD = circle(-70, 14, 44, 30) + circle(-24, -8, 46, 42) + circle(34, -2, 52, 40) + circle(84, 16, 40, 28);

/** Three flags on one pole: the banner and two soldiers. */
function flags(cut) {
  const flying = cut.in({at: [243, 40], turn: 0.03});
  cloth(flying, {
    shape: 'M0 10C50 -14 90 40 160 2L150 136C90 168 50 118 -4 146Z',
    folds: ['M94 18C84 60 84 100 96 148C108 148 116 148 126 144C112 100 112 56 126 14C114 18 104 20 94 18Z'],
    hem: xy([0, 142, 50, 128, 90, 146, 156, 132]),
    at: [52, 86],
  });
  pole(flying);
  clinging(cut.in({at: [242, 224], turn: -1.5, size: 0.7}), {skin: '#ecc394', mood: 'oh', look: [0, -1]});
  clinging(cut.in({at: [239, 302], turn: -1.66, size: 0.7}), {skin: '#dfa872', mood: 'glad', look: [0.4, 0]});
}

function drinkingTea(cut, {isBare}) {
  const look = {
    aside: [3, 3],
    gaze: [0.95, 0.15],
    closed: [0.48, 0.3],
    brows: xy([-33, 0.14, -46, -0.04]),
    mouth: 'sip',
  };
  const face = queenHead(cut, {at: [126, 226], size: 1.16, look});
  const body = cut.in({at: [130, 300]});
  if (!isBare) flags(cut);
  face.behind();
  robe(body);
  if (!isBare) {
    sleeve(cut, xy([204, 354, 230, 434, 236, 400]));
    poleHand(cut, {at: [235, 378], flip: -1});
  }
  fur(body);
  face.front();
  if (isBare) return;
  sleeve(cut, xy([52, 356, 14, 434, 40, 376]));
  teaCup(cut.in({at: [132, 300], turn: -0.06}));
}

/** A curl of wind that ends in a spiral. */
const gust = (x, y, long, r) => {
  const curl = Array.from({length: 12}, (_, i) => {
    const [a, far] = [Math.PI / 2 - i * 0.5, r * (1 - i * 0.055)];
    return [x + long + Math.cos(a) * far, y - r + Math.sin(a) * far];
  });
  return ribbon([[x, y + 6], [x + long * 0.5, y - 5], ...curl], 1, 7, 8, 7, 2);
};

/** The wind has turned it inside out. */
function umbrella(cut) {
  cut(ribbon(xy([0, -6, 0, 40, 2, 66, 14, 70, 18, 58]), 5, 5, 5, 5), '#8a5432', {shadow: 4});
  cut(
    'M0 6C-22 4 -40 -16 -50 -44C-38 -36 -30 -34 -22 -38C-14 -30 -6 -28 0 -32C6 -28 14 -30 22 -38C30 -34 38 -36 50 -44C40 -16 22 4 0 6Z',
    '#ffc23c',
    {shadow: 7},
  );
  cut('M0 6C-10 -4 -18 -20 -22 -38C-14 -30 -6 -28 0 -32C6 -28 14 -30 22 -38C18 -20 10 -4 0 6Z', '#f08a30', {shadow: 2});
}

/** The sun is still there, behind the wind. */
function storm(cut, next) {
  cut(...shine([0, 96], 250, '#ffe08a', 'd0'), {add: true, ...flat});
  cut(beams(next, [0, 96], 620, 9, -0.3, 1.5, 0.05), '#ffe8b0', {alpha: 0.16, ...flat});
  for (const [x, y, size, tone] of [
    [330, 190, 1.5, '#2f8aa8'],
    [20, 330, 1.4, '#2a7c9c'],
    [300, 330, 1.6, '#236888'],
    [180, 430, 1.7, '#1c5474'],
  ])
    cut(CLOUD, tone, {at: [x, y], size, shadow: 10});
  cut(gust(-20, 176, 50, 16) + gust(250, 356, 100, 16) + gust(210, 452, 60, 16), '#e8fbff', {alpha: 0.85, ...flat});
  for (const way of [
    xy([262, 196, 330, 191, 396, 198]),
    xy([300, 264, 348, 259, 396, 266]),
    xy([268, 338, 320, 333, 372, 340]),
  ])
    cut(ribbon(way, 1, 5, 4, 1), '#e8fbff', {alpha: 0.7, ...flat});
  umbrella(cut.in({at: [322, 396], turn: 0.9, size: 0.8}));
}

export default cardScene({
  face: {x: 126, y: 226, radius: 72},
  light: {tint: '#ffe2a0', way: [-0.8, -0.5], strong: 1, wide: 3.4, shade: '#12205c'},
  sky: ['#123a64', '#2f8cae', '#7cc8c4'],
  behind: storm,
  hero: drinkingTea,
  before() {},
  opening: {face: {x: 176, y: 139, radius: 52}, hero: withHerCard},
  later: {
    face: {x: 234, y: 226, radius: 72},
    light: {tint: '#fff0b8', way: [-0.8, -0.5], strong: 1, wide: 3.4, shade: '#4a1048'},
    sky: ['#3a1c6c', '#b83252', '#f08040'],
    behind: afterTheStorm,
    hero: stormInHerCup,
    before() {},
  },
});
