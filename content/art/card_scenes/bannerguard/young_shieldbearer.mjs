// Young Shieldbearer: fire breaks on the old shield, and he sits behind it. Evolved, he has supper.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {sleevedArm} from '../sleeves.mjs';
import {neck} from '../things.mjs';

const SKIN = '#8a5238';
const COAT = '#3f66b8';

/** Fire that comes from the right and parts at the shield. grow: how far it reaches. */
function fire(cut, tone, grow, glow) {
  const way = (points, ...widths) =>
    cut(ribbon(points, ...widths.map((w) => w * grow)), tone, {glow, glowColor: '#ff5a2a', ...flat});
  way(xy([440, 250, 350, 230, 288, 132, 190, 92, 66, 104]), 210, 170, 92, 52, 4);
  way(xy([440, 250, 340, 190, 262, 108, 130, 128]), 160, 110, 60, 3);
  way(xy([440, 300, 360, 340, 300, 440, 200, 486, 40, 478]), 210, 160, 90, 50, 4);
}

/** The shield from its side. It has a face, which is asleep. */
function shield(cut) {
  const own = cut.in({at: [226, 292], turn: 0.1});
  const wood = '#b06a3c';
  own('M-44 -186C30 -176 74 -96 74 4C74 104 30 176 -44 196C-16 110 -14 -100 -44 -186Z', '#dfe6f8', {shadow: 15});
  own('M-30 -170C28 -156 60 -90 60 4C60 94 28 158 -30 178C-8 100 -6 -92 -30 -170Z', wood, {shadow: 4});
  own(ribbon(xy([-6, -152, 16, 0, -6, 160]), 2, 4, 2) + ribbon(xy([20, -126, 38, 0, 20, 134]), 2, 4, 2), '#6a3428', {
    alpha: 0.8,
    ...flat,
  });
  own('M48 -40C70 -30 104 2 96 24C88 42 58 40 46 26Z', '#d08a54', {shadow: 8});
  own(ribbon(xy([8, -36, 28, -26, 46, -36]), 3, 8, 3), '#4a2028', flat);
  own(ribbon(xy([0, -66, 36, -80, 84, -58]), 10, 19, 5), '#fffaf0', {shadow: 5});
  own(ribbon(xy([34, 44, 70, 42, 92, 62, 116, 52]), 16, 24, 14, 2), '#fffaf0', {shadow: 6});
  own(ribbon(xy([38, 46, 10, 56, -4, 80]), 18, 18, 3), '#fffaf0', {shadow: 6});
  own(ribbon(xy([26, 82, 42, 88, 54, 78]), 2, 6, 2), '#4a2028', flat);
  own(ribbon(xy([-44, -184, -15, 0, -44, 194]), 9, 17, 9), '#8a94b8', {shadow: 6});
  own(
    many(5, (i) => circle(-24 - (i - 2) ** 2 * 4 + 8, -140 + i * 72, 5)),
    GOLD,
    {shadow: 2},
  );
}

/** He sits with his back to the shield and holds his knees. */
function sitting(cut) {
  cut('M56 500C40 400 66 300 126 284C184 288 206 350 204 500Z', COAT, {shadow: 13});
  cut(ribbon(xy([160, 462, 96, 372, 52, 396, 50, 500]), 60, 54, 46, 38), '#a8683c', {shadow: 10});
  cut(ribbon(xy([176, 476, 128, 392, 92, 410, 92, 510]), 60, 54, 46, 38), '#c88448', {shadow: 10});
}

export default cardScene({
  face: {x: 122, y: 246, radius: 84},
  moves: true,
  light: {tint: '#ffc070', way: [0.85, -0.35], strong: 1, wide: 4, shade: '#0e1248'},
  sky: ['#0e1444', '#28306c', '#6a4a84'],
  behind(cut, next) {
    cut('M-10 540V380C80 350 260 370 394 350V540Z', '#1c2050', {shadow: 6});
    cut(...shine([330, 270], 330, '#ff7a3a', 'f0'), {add: true, ...flat});
    fire(cut, '#f0502c', 1, 26);
    fire(cut, '#ff9a34', 0.7, 0);
    fire(cut, '#ffe070', 0.38, 0);
    cut(
      many(26, () => circle(next() * 300, 90 + next() * 120, 1 + next() * 3.4)),
      '#ffc050',
      flat,
    );
  },
  hero(cut, {isBare, isLater}) {
    const face = head(cut, {
      at: [122, 250],
      size: 0.78,
      tilt: isLater ? -0.06 : -0.14,
      turned: isLater ? [5, -3] : [-4, 6],
      gaze: isLater ? [0.9, -0.9] : [0, 0],
      face: isLater ? ['glad', 'up', 'laugh'] : ['hurt', 'sad', 'hurt'],
      skin: SKIN,
      hair: '#20142c',
      eye: '#7a5a3a',
      jaw: 'round',
      cut: 'curls',
      nose: 'button',
      wears: (put) => {
        put('M-58 -30C-66 -108 66 -108 58 -30C20 -48 -20 -48 -58 -30Z', '#a8b4d8', {shadow: 8});
        put(
          'M-68 -26C-40 -52 40 -52 68 -26C74 -16 68 -12 60 -16C20 -36 -20 -36 -60 -16C-68 -12 -74 -16 -68 -26Z',
          GOLD,
          {shadow: 5},
        );
      },
    });
    if (!isBare) shield(cut);
    if (isLater && !isBare)
      cut(ribbon(xy([38, 372, 14, 230, 70, 104, 180, 86, 262, 104]), 9, 8, 7, 5, 3), '#f0d49a', {shadow: 6});
    face.behind();
    neck(cut, [122, 276], [124, 312], 40, SKIN);
    if (!isBare) sitting(cut);
    face.front();
    if (isBare) return;
    const sleeve = {wide: 20, sleeve: COAT, cuff: GOLD, skin: SKIN};
    sleevedArm(cut, xy([156, 356, 128, 430, 76, 412]), {...sleeve, size: 0.9});
    if (isLater) sleevedArm(cut, xy([84, 352, 44, 392, 36, 344]), {...sleeve, side: -1, size: 0.9});
  },
  before(cut, next, isLater) {
    if (isLater) {
      const own = cut.in({at: [270, 126], turn: 0.3, size: 1.15});
      own(ribbon(xy([-40, 6, 0, -6, 40, 6]), 22, 26, 22), '#c84a34', {shadow: 7});
      own(
        many(3, (i) => stroke(xy([-22 + i * 20, -8, -14 + i * 20, 8]), 4)),
        '#6a1c24',
        flat,
      );
    }
    cut('M-10 540V484C100 462 260 486 394 462V540Z', '#141640', {shadow: 12});
  },
});
