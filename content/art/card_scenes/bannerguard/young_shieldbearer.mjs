// Young Shieldbearer: a boy hides from a stream of fire behind a shield, which sleeps. Evolved, he stands on the shield
// and grills a corn cob, and the shield looks at it.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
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

const boy = (cut, pose) =>
  head(cut, {
    skin: SKIN,
    hair: '#20142c',
    eye: '#7a5a3a',
    jaw: 'round',
    cut: 'curls',
    nose: 'button',
    wears: (put) => {
      put('M-64 -86C-52 -112 -32 -121 0 -121C32 -121 52 -112 64 -86L44 -62H-44Z', '#e8404a', {shadow: 7}); // its crest
      put(
        many(5, (i) => stroke(xy([(i - 2) * 17, -80, (i - 2) * 23, -111 + (i - 2) ** 2 * 2.4]), 2.4)),
        '#a02038',
        {alpha: 0.7, ...flat},
      );
      put('M-58 -30C-66 -108 66 -108 58 -30C20 -48 -20 -48 -58 -30Z', '#a8b4d8', {shadow: 8});
      put(ribbon(xy([0, -90, 4, -66, 4, -42]), 13, 16, 16), GOLD, {shadow: 4});
      put('M-68 -26C-40 -52 40 -52 68 -26C74 -16 68 -12 60 -16C20 -36 -20 -36 -60 -16C-68 -12 -74 -16 -68 -26Z', GOLD, {
        shadow: 5,
      });
    },
    ...pose,
  });

function hiding(cut, {isBare}) {
  const face = boy(cut, {at: [122, 250], size: 0.78, tilt: -0.14, turned: [-4, 6], face: ['hurt', 'sad', 'hurt']});
  if (!isBare) shield(cut);
  face.behind();
  neck(cut, [122, 276], [124, 312], 40, SKIN);
  if (!isBare) sitting(cut);
  face.front();
  if (isBare) return;
  sleevedArm(cut, xy([156, 356, 128, 430, 76, 412]), {wide: 20, sleeve: COAT, cuff: GOLD, skin: SKIN, size: 0.9});
}

/** The shield from the front. It looks at the corn. */
function wokenShield(cut) {
  const own = cut.in({at: [170, 400], turn: -0.05});
  own('M-142 -70C-90 -128 90 -128 142 -70C150 40 90 130 0 176C-90 130 -150 40 -142 -70Z', '#dfe6f8', {shadow: 15});
  own('M-124 -60C-80 -108 80 -108 124 -60C130 34 80 112 0 152C-80 112 -130 34 -124 -60Z', '#b06a3c', {shadow: 4});
  own(
    many(3, (i) => stroke(xy([(i - 1) * 62, -106, (i - 1) * 62, 110]), 4)),
    '#6a3428',
    {alpha: 0.7, ...flat},
  );
  own(
    many(7, (i) => circle((i - 3) * 40, -98 + (i - 3) ** 2 * 3.6, 5)),
    GOLD,
    {shadow: 2},
  );
  for (const s of [-1, 1]) {
    own(circle(s * 46, -26, 25, 23), '#fffaf0', {shadow: 4});
    own(circle(s * 46 + 11, -35, 11, 12), INK, flat);
    own(circle(s * 46 + 8, -40, 4), '#ffffff', flat);
    own(ribbon(xy([s * 14, -62, s * 48, -76, s * 86, -56]), 9, 19, 7), '#fffaf0', {shadow: 5});
    own(ribbon(xy([0, 28, s * 40, 24, s * 74, 44, s * 104, 26]), 20, 30, 20, 2), '#fffaf0', {shadow: 6});
  }
  own('M-18 -16C-24 8 -28 24 0 26C28 24 24 8 18 -16Z', '#d08a54', {shadow: 7});
}

/** A corn cob with its leaves at the left. Its middle is at 0, 0. */
function corn(cut) {
  cut('M-20 2C-34 -24 -54 -28 -68 -20C-58 -14 -54 -8 -52 0C-60 4 -64 12 -64 20C-46 24 -28 18 -20 2Z', '#48a850', {
    shadow: 6,
  });
  cut('M-36 0C-36 -22 -4 -21 16 -17C34 -13 44 -8 44 0C44 8 34 13 16 17C-4 21 -36 22 -36 0Z', '#ffc42e', {shadow: 7});
  for (const row of [-1, 0, 1])
    cut(
      many(6, (i) => circle(-24 + i * 11 + (row ? 0 : 5), row * (10 - i * 0.5), 3.8, 3.4)),
      '#e88a1c',
      flat,
    );
}

/** He stands on the shield's edge. */
function grilling(cut, {isBare}) {
  const face = boy(cut, {
    at: [164, 150],
    size: 0.72,
    tilt: 0.08,
    turned: [7, 2],
    gaze: [0.9, 0.2],
    face: ['glad', 'up', 'grin'],
  });
  if (!isBare) {
    wokenShield(cut);
    for (const x of [142, 194]) {
      cut(ribbon(xy([x, 246, x - 2, 292]), 30, 25), '#a8683c', {shadow: 6});
      cut(`M${x - 18} 306C${x - 18} 284 ${x + 10} 284 ${x + 24} 306Z`, '#4a2434', {shadow: 5});
    }
  }
  face.behind();
  neck(cut, [166, 176], [166, 206], 34, SKIN);
  if (!isBare)
    cut('M126 212C140 194 194 194 208 212C216 236 214 250 212 268H120C118 250 116 236 126 212Z', COAT, {shadow: 11});
  if (!isBare) cut('M119 248H213V262H119Z', GOLD, {shadow: 4});
  face.front();
  if (isBare) return;
  const look = {wide: 17, sleeve: COAT, cuff: GOLD, skin: SKIN, size: 0.85};
  sleevedArm(cut, xy([134, 220, 92, 254, 124, 266]), look);
  cut(ribbon(xy([222, 262, 280, 206, 348, 166]), 8, 7, 4), '#f0d49a', {shadow: 6});
  corn(cut.in({at: [322, 178], turn: -0.6, size: 1.1}));
  sleevedArm(cut, xy([198, 222, 216, 274, 250, 240]), {...look, side: -1, grip: 0.6});
}

function streamOfFire(cut, next) {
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
}

function campFire(cut) {
  cut(...shine([40, 250], 200, '#ffd890', '70'), {add: true, ...flat});
  cut('M-10 540V330L60 250L120 310L210 230L300 320L394 270V540Z', '#7ab0b8', {shadow: 5});
  cut('M-10 540V400C100 360 260 380 394 360V540Z', '#3a7a70', {shadow: 6});
  for (const [size, tone, glow] of [
    [1, '#f0502c', 22],
    [0.72, '#ff9a34', 0],
    [0.42, '#ffe070', 0],
  ])
    cut.in({at: [316, 486], size})(
      'M-74 40C-100 -40 -50 -80 -54 -140C-20 -130 -14 -90 -10 -70C6 -130 2 -190 34 -240C40 -170 66 -150 62 -100C74 -110 80 -130 80 -150C104 -90 96 -10 80 40Z',
      tone,
      {glow, glowColor: '#ff5a2a', ...flat},
    );
}

export default cardScene({
  face: {x: 122, y: 246, radius: 84},
  light: {tint: '#ffc070', way: [0.85, -0.35], strong: 1, wide: 4, shade: '#0e1248'},
  sky: ['#0e1444', '#28306c', '#6a4a84'],
  behind: streamOfFire,
  hero: hiding,
  before(cut) {
    cut('M-10 540V484C100 462 260 486 394 462V540Z', '#141640', {shadow: 12});
  },
  later: {
    face: {x: 166, y: 146, radius: 74},
    down: 6,
    light: {tint: '#fff0c0', way: [0.8, 0.3], strong: 1, wide: 3.6, shade: '#1c2a5c'},
    sky: ['#2a7aa8', '#8ad0c8', '#fff0c0'],
    behind: campFire,
    hero: grilling,
    before() {},
  },
});
