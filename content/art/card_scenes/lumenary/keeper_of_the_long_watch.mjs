// Keeper of the Long Watch: at night, she looks at us through a spyglass. Evolved, she blows a horn at sunrise.
import {blend, circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {BLUE, head, RED, SKIN} from '../../fighters/lumenary/keeper_of_the_long_watch.mjs';
import {arm, beams, FLAME, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {fire} from './things.mjs';

const ARM = {wide: 27, sleeve: blend(BLUE, '#ffffff', 0.14), cuff: '#ffc428', skin: SKIN, size: 1.15};

const herHead = (cut, place, isEvolved) => head(cut.in({size: 0.74, ...place}), {isEvolved});

function shawl(cut) {
  cut('M84 276C112 240 240 240 268 276C256 322 226 306 176 310C126 306 96 322 84 276Z', RED, {shadow: 8});
  cut(
    many(9, (i) => stroke(xy([98 + i * 19, 306, 96 + i * 19.5, 326]), 5)),
    '#f09a6a',
    {shadow: 3},
  );
}

/** A large lantern with shoulders, and a flame as its face. */
function lanternGuard(own, mood) {
  own('M-60 140C-64 60 -44 30 0 28C44 30 64 60 60 140Z', '#8a6044', {shadow: 9});
  own('M-34 -44H34L42 32H-42Z', '#ffd070', {glow: 30, glowColor: FLAME, ...flat});
  fire(own, {at: [0, 6], size: 0.52, mood});
  own('M-42 -42L0 -72L42 -42ZM-46 30H46V42H-46Z', '#7a5040', {shadow: 5});
}

function horn(own) {
  own(ribbon(xy([0, 0, 40, 22, 92, 10, 128, -50]), 10, 20, 36, 62), GOLD, {shadow: 10});
  own(ribbon(xy([6, 2, 44, 14, 88, 0, 112, -44]), 2, 5, 7, 9), '#fff6d0', {alpha: 0.8, ...flat});
  own(circle(136, -66, 50, 20), GOLD, {shadow: 8});
  own(circle(136, -68, 41, 14), '#7a3a34', {shadow: 3});
}

function eyeInSpyglass(cut) {
  const glass = cut.in({at: [222, 152], size: 0.86});
  glass('M-46 -20L20 -64L72 64L-30 52Z', '#7a4a34', {shadow: 9});
  glass(circle(36, 12, 76), GOLD, {shadow: 15});
  glass(circle(36, 12, 64), '#4a2c44', {shadow: 4});
  glass(circle(36, 12, 58), '#fffaf0', flat);
  glass(
    many(7, (i) =>
      ribbon(
        [
          [36 + Math.cos(i * 0.9) * 57, 12 + Math.sin(i * 0.9) * 57],
          [36 + Math.cos(i * 0.9 + 0.1) * 44, 12 + Math.sin(i * 0.9 + 0.1) * 44],
        ],
        3,
        1,
      ),
    ),
    '#f0606a',
    flat,
  );
  glass(circle(40, 16, 32, 33), '#3a7ac8', {shadow: 3});
  glass(circle(40, 16, 17, 19), INK, flat);
  glass(circle(28, 2, 9) + circle(52, 30, 4), '#ffffff', flat);
  glass('M-10 -22C10 -48 60 -48 82 -22C60 -32 12 -32 -10 -22Z', '#ffffff', {alpha: 0.6, ...flat});
}

export default cardScene({
  face: {x: 176, y: 160, radius: 66},
  light: {tint: '#ffe0a8', way: [0.8, -0.4], strong: 0.95, wide: 3.4, shade: '#140c40'},
  sky: ['#1c1a5c', '#6a4a98', '#f09a8a'],
  behind(cut, next) {
    cut(...shine([340, 330], 240, '#ffb080', 'c0'), {add: true, ...flat});
    cut(
      many(40, () => circle(next() * 384, next() * 230, 0.8 + next() * 1.6)),
      '#ffffff',
      flat,
    );
    cut('M-10 340L50 290L110 326L190 276L270 320L340 286L394 316V560H-10Z', '#3a2c74', {shadow: 7});
    lanternGuard(cut.in({at: [330, 322], size: 0.8}), 'stern');
  },
  hero(cut, {isBare}) {
    if (!isBare)
      cut('M30 560C30 400 50 320 92 272C116 248 236 248 260 272C302 320 322 400 322 560Z', BLUE, {shadow: 13});
    else cut('M92 274C116 248 236 248 260 274L268 350H84Z', BLUE, {shadow: 7});
    neck(cut, [176, 206], [176, 252], 32, SKIN);
    shawl(cut);
    herHead(cut, {at: [170, 170], turn: 0.04}, false);
  },
  before(cut) {
    cut('M-10 426H394V560H-10Z', '#5a4a8c', {shadow: 13});
    cut(
      many(5, (i) => rect(-20 + i * 88, 430, 82, 46, 7)),
      '#7a6ab0',
      {shadow: 4},
    );
    // empty cups on the wall
    for (const [x, y, tone] of [
      [60, 406, '#e8604a'],
      [98, 406, '#3ab0a0'],
      [78, 372, '#f0b43a'],
      [300, 406, '#8a6ad0'],
    ]) {
      const cup = cut.in({at: [x, y]});
      cup('M-18 -14H18L13 20H-13Z', tone, {shadow: 6});
      cup(circle(0, -14, 18, 5), '#4a2430', {shadow: 2});
    }
    eyeInSpyglass(cut);
    arm(cut, xy([92, 292, 46, 340, 142, 244]), {...ARM, hand: 'fist', side: 1, grip: 0.4});
    arm(cut, xy([260, 292, 334, 330, 300, 238]), {...ARM, hand: 'fist', side: -1, grip: 0.2});
  },
  later: {
    face: {x: 150, y: 206, radius: 68},
    light: {tint: '#fff4c0', way: [0.6, -0.7], strong: 0.95, wide: 3.4, shade: '#7a2c5c'},
    sky: ['#4a9ae0', '#ffc8a0', '#ffe8a8'],
    behind(cut, next) {
      cut(beams(next, [310, 330], 640, 18, 3, 6.4, 0.06), '#fff4c8', {alpha: 0.6, ...flat});
      cut(circle(310, 330, 84), '#ffe070', {glow: 50, glowColor: FLAME, ...flat});
      cut('M-10 380L50 330L110 366L190 326L270 360L340 336L394 356V540H-10Z', '#c87a98', {shadow: 7});
      lanternGuard(cut.in({at: [330, 372], size: 0.62}), 'glad');
      lanternGuard(cut.in({at: [254, 386], size: 0.46}), 'glad');
    },
    hero(cut, {isBare}) {
      if (!isBare)
        cut('M4 560C4 430 24 360 66 316C90 292 210 292 234 316C276 360 296 430 296 560Z', BLUE, {shadow: 13});
      neck(cut, [150, 250], [150, 296], 32, SKIN);
      shawl(cut.in({at: [-26, 42]}));
      herHead(cut, {at: [146, 210], turn: -0.12}, true);
    },
    before(cut) {
      for (const r of [60, 86, 112])
        cut(
          ribbon(
            [-0.5, -0.2, 0.1, 0.4].map((a) => [306 + Math.sin(a) * r, 158 - Math.cos(a) * r]),
            2,
            8,
            8,
            2,
          ),
          '#ffffff',
          flat,
        );
      horn(cut.in({at: [182, 246]}));
      arm(cut, xy([222, 332, 296, 356, 262, 264]), {...ARM, hand: 'fist', side: -1, grip: 0.5});
      arm(cut, xy([74, 332, 96, 420, 208, 272]), {...ARM, hand: 'fist', side: 1, grip: 0.8});
    },
  },
});
