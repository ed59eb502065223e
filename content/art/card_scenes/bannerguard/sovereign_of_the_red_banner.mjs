// Sovereign of the Red Banner: in a storm that blows her soldiers off their feet, an old queen holds the banner, to which
// they cling, and drinks her tea. Evolved, she has caught the storm in her cup: see sovereign_calms_the_storm.mjs.
import {circle, xy} from '../../../lib/draw.mjs';
import {beams, flat, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {clinging, cloth, fur, pole, poleHand, queenHead, robe, sleeve, teaCup} from './sovereign.mjs';
import {besideTheCard, stormInHerCup} from './sovereign_calms_the_storm.mjs';

/** Three flags on one pole: the banner and two soldiers. */
function flags(cut) {
  const flying = cut.in({at: [250, 26], turn: 0.03});
  cloth(flying, {
    shape: 'M0 10C50 -14 90 40 160 2L150 128C90 160 50 110 -4 138Z',
    folds: ['M44 4C30 50 30 90 42 126C54 128 64 132 74 136C58 96 60 50 76 16C64 8 54 4 44 4Z'],
    hem: xy([0, 134, 50, 120, 90, 138, 156, 124]),
    at: [58, 76],
  });
  pole(flying);
  clinging(cut.in({at: [250, 206], turn: -1.5, size: 0.7}), {skin: '#ecc394', mood: 'oh', look: [0, -1]});
  clinging(cut.in({at: [247, 294], turn: -1.66, size: 0.7}), {skin: '#dfa872', mood: 'glad', look: [0.4, 0]});
}

function drinkingTea(cut, {isBare}) {
  const look = {aside: [3, 3], gaze: [0.95, 0.15], closed: [0.48, 0.3], brows: xy([-33, 0.14, -45, -0.04]), mouth: 'sip'};
  const face = queenHead(cut, {at: [132, 222], size: 1.16, look});
  const body = cut.in({at: [136, 296]});
  if (!isBare) flags(cut);
  face.behind();
  robe(body);
  if (!isBare) {
    sleeve(cut, xy([212, 350, 238, 430, 244, 396]));
    poleHand(cut, {at: [242, 372], flip: -1});
  }
  fur(body);
  face.front();
  if (isBare) return;
  sleeve(cut, xy([56, 352, 16, 430, 44, 372]));
  teaCup(cut.in({at: [138, 296], turn: -0.06}));
}

/** A curl of wind that ends in a spiral. */
const gust = (x, y, long, r) => {
  const curl = Array.from({length: 12}, (_, i) => {
    const [a, far] = [Math.PI / 2 - i * 0.5, r * (1 - i * 0.055)];
    return [x + long + Math.cos(a) * far, y - r + Math.sin(a) * far];
  });
  return ribbon([[x, y + 6], [x + long * 0.5, y - 5], ...curl], 1, 7, 8, 7, 2);
};

/** The sun is still there, behind the wind. */
function storm(cut, next) {
  cut(...shine([0, 96], 250, '#ffe08a', 'd0'), {add: true, ...flat});
  cut(beams(next, [0, 96], 620, 9, -0.3, 1.5, 0.05), '#ffe8b0', {alpha: 0.16, ...flat});
  for (const [x, y, size, tone] of [
    [330, 190, 1.5, '#2f7f9c'],
    [20, 330, 1.4, '#2a7492'],
    [300, 330, 1.6, '#235f80'],
    [180, 420, 1.7, '#1c4c6c'],
  ])
    cut(cloud, tone, {at: [x, y], size, shadow: 10});
  cut(gust(-20, 176, 60, 16) + gust(196, 268, 130, 18) + gust(180, 392, 110, 20) + gust(-30, 420, 60, 18), '#e8fbff', {alpha: 0.85, ...flat});
}
const cloud = circle(-70, 14, 44, 30) + circle(-24, -8, 46, 42) + circle(34, -2, 52, 40) + circle(84, 16, 40, 28);

export default cardScene({
  face: {x: 132, y: 222, radius: 72},
  light: {tint: '#ffe2a0', way: [-0.8, -0.5], strong: 1, wide: 3.4, shade: '#12205c'},
  sky: ['#123a64', '#2f8cae', '#7cc8c4'],
  behind: storm,
  hero: drinkingTea,
  before() {},
  later: {
    face: {x: 236, y: 222, radius: 72},
    light: {tint: '#fff0b8', way: [-0.8, -0.5], strong: 1, wide: 3.4, shade: '#4a1048'},
    sky: ['#3a5ab0', '#f08a5a', '#ffe090'],
    behind() {},
    hero: stormInHerCup,
    before() {},
    aftermath: {face: {x: 192, y: 222, radius: 72}, draw: besideTheCard},
  },
});
