// Widow's Walk: from her roof, a widow shows a light to a ghost at sea. Evolved, the ghost stands beside her.
import {circle, rect, ring, stroke, xy} from '../../../lib/draw.mjs';
import {disc, stars} from '../backdrops.mjs';
import {arm, beams, FLAME, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';
import {GHOST_LIGHT, lantern} from './things.mjs';

const SKIN = '#9a6244';

const ARM = {wide: 23, sleeve: '#4a4488', cuff: '#f0b44a', skin: SKIN, size: 1.1};

const widowsHead = (cut, pose) =>
  head(cut, {
    ...pose,
    skin: SKIN,
    hair: '#c8c4d8',
    eye: '#3ab08c',
    jaw: 'oval',
    cut: 'curls',
    mark: 'lines',
    wears: (put) => {
      put('M-58 -44C-64 -118 64 -118 58 -44C24 -66 -24 -66 -58 -44Z', '#f0b44a', {shadow: 8});
      put(
        many(9, (i) => circle(-50 + i * 12.5, -66 - 18 * Math.sin((i * Math.PI) / 8), 4)),
        '#d8403c',
        {shadow: 2},
      );
    },
  });

function roofRail(cut) {
  cut(rect(-10, 410, 404, 17, 5), '#e8e4f4', {shadow: 10});
  for (let i = 0; i < 9; i++)
    cut(
      `M${i * 46 + 2} 427H${i * 46 + 18}L${i * 46 + 14} 452L${i * 46 + 20} 480L${i * 46 + 16} 560H${i * 46 + 4}L${i * 46} 480L${i * 46 + 6} 452Z`,
      '#d0cce8',
      {shadow: 6},
    );
}

/** The ghost. */
function sailor(cut) {
  cut(...shine([110, 250], 210, '#5affc8', '90'), {add: true, ...flat});
  const face = head(cut, {
    at: [118, 216],
    size: 0.8,
    tilt: 0.2,
    turned: [9, 2],
    gaze: [1, 0.2],
    face: ['open', 'sad', 'merry'],
    skin: '#b8ffe4',
    hair: '#3aa88c',
    eye: '#2a8a8a',
    jaw: 'square',
    cut: 'short',
    nose: 'broad',
    wears: (put) => {
      put('M-50 -36C-62 -96 62 -96 50 -36C20 -54 -20 -54 -50 -36Z', '#4ac0a0', {shadow: 7});
      put('M-54 -34C-24 -54 24 -54 54 -34L50 -20C20 -38 -20 -38 -50 -20Z', '#2a8a7c', {shadow: 5});
    },
  });
  face.behind();
  cut('M-20 560C-20 410 10 324 66 298H150C196 324 210 410 212 560Z', '#5ad0b0', {shadow: 12});
  neck(cut, [112, 262], [108, 296], 40, '#b8ffe4');
  cut('M60 296L106 364L152 296L140 290L106 328L74 290Z', '#e8fff6', {shadow: 5});
  face.front();
}

function ghostShip(cut) {
  const own = cut.in({at: [70, 292], size: 0.72, turn: -0.05});
  own(...shine([0, -20], 130, '#5affc8', 'b0'), {add: true, ...flat});
  own('M-4 -10V-120H4V-10Z', '#3a7a74', {shadow: 3});
  own('M8 -114C54 -96 62 -50 58 -22H8ZM-8 -104C-40 -84 -50 -50 -48 -22H-8Z', '#b8ffe4', {
    glow: 14,
    glowColor: GHOST_LIGHT,
    alpha: 0.92,
    ...flat,
  });
  own('M-78 -10H80C72 30 50 44 36 46H-40C-60 40 -74 20 -78 -10Z', '#6ad8b4', {
    glow: 18,
    glowColor: GHOST_LIGHT,
    ...flat,
  });
  own(circle(-16, -42, 15, 16), '#d8fff0', {glow: 6, glowColor: GHOST_LIGHT, ...flat});
  own('M-32 -46C-34 -70 2 -70 0 -46C-10 -52 -22 -52 -32 -46Z', '#3aa88c', flat);
  own('M-36 -8C-38 -24 -30 -30 -16 -30C-2 -30 6 -24 4 -8Z', '#a8f4d8', flat);
  own(circle(-20, -41, 2, 3) + circle(-11, -41, 2, 3), INK, flat);
  own('M-20 -35C-17 -30 -13 -30 -10 -35Z', INK, flat);
  own(stroke(xy([4, -22, 24, -44]), 6), '#a8f4d8', flat);
  own(circle(26, -52, 8, 10), '#fff0a0', {glow: 16, glowColor: FLAME, ...flat});
}

export default cardScene({
  face: {x: 250, y: 166, radius: 58},
  light: {tint: '#ffe0a0', way: [-0.85, 0.2], strong: 1, wide: 3.4, shade: '#0a0c3c'},
  sky: ['#101640', '#2a3a78', '#5a6aa0'],
  behind(cut, next) {
    cut(
      many(26, () => {
        const [x, y] = [next() * 400, next() * 330];
        return stroke(xy([x, y, x - 12, y + 28]), 2);
      }),
      '#a8c8f0',
      {alpha: 0.4, ...flat},
    );
    cut('M-10 300C60 280 120 320 200 300C270 284 330 310 394 296V560H-10Z', '#1c3468', {shadow: 6});
    ghostShip(cut);
    cut('M-10 340C70 316 140 356 220 334C290 318 340 346 394 330V560H-10Z', '#16285a', {shadow: 7});
    cut(ribbon(xy([-10, 342, 70, 320, 140, 358, 220, 338]), 3, 6, 6, 3), '#8ac8e8', {alpha: 0.7, ...flat});
  },
  hero(cut, {isBare}) {
    if (!isBare) {
      // her shawl in the wind
      cut(ribbon(xy([278, 200, 350, 190, 380, 240, 420, 220]), 40, 60, 56, 70), '#d8403c', {shadow: 10});
      cut('M142 560C146 420 158 320 190 268C212 246 292 246 314 268C356 320 372 420 378 560Z', '#3a3470', {shadow: 13});
    }
    cut('M186 272C210 240 292 240 318 272C312 330 290 340 252 342C214 340 192 330 186 272Z', '#d8403c', {shadow: 9});
    cut(
      many(7, (i) =>
        stroke(xy([200 + i * 17, 332 + 8 * Math.sin(i * 0.5), 200 + i * 17, 352 + 8 * Math.sin(i * 0.5)]), 4),
      ),
      '#f0a04a',
      {shadow: 3},
    );
    neck(cut, [250, 208], [250, 250], 30, SKIN);
    const face = widowsHead(cut, {
      at: [250, 166],
      size: 0.76,
      tilt: -0.08,
      turned: [-8, 1],
      gaze: [-1, 0.3],
      face: ['open', 'sad', 'smile'],
    });
    face.behind();
    face.front();
    cut('M218 220C232 236 270 236 282 220C296 236 280 254 250 246C222 254 204 236 218 220Z', '#f0b44a', {shadow: 6});
  },
  before(cut, next) {
    cut(...shine([122, 226], 150, '#ffc060', '90'), {add: true, ...flat});
    cut(beams(next, [122, 226], 260, 5, 2.5, 3.4, 0.07), '#ffe8a8', {alpha: 0.35, ...flat});
    lantern(cut, [122, 234], 1.3);
    arm(cut, xy([196, 290, 210, 256, 130, 178]), {...ARM, hand: 'fist', side: 1});
    arm(cut, xy([308, 290, 344, 380, 280, 392]), {...ARM, hand: 'open', side: -1});
    roofRail(cut);
    cut(ring(20, 400, 16, 8), GOLD, {shadow: 5});
  },
  later: {
    face: {x: 254, y: 216, radius: 64},
    light: {tint: '#ffe8b0', way: [0, 0.98], strong: 1, wide: 3.6, shade: '#2c1458'},
    sky: ['#4a348c', '#d86a98', '#ffd0a0'],
    behind(cut, next) {
      stars(cut, next, 30, 160);
      disc(cut, [192, 190], 96, '#fff4d0', '#ffa07a');
      cut('M-10 540V330C90 316 290 316 394 330V540Z', '#8a5aa0', {shadow: 6});
      cut(
        many(16, () => rect(next() * 384, 338 + next() * 60, 20 + next() * 50, 3)),
        '#ffe0c0',
        {alpha: 0.7, ...flat},
      );
    },
    hero(cut, {isBare}) {
      if (!isBare) sailor(cut);
      const face = widowsHead(cut, {
        at: [254, 220],
        size: 0.8,
        tilt: -0.16,
        turned: [-9, 2],
        gaze: [-1, -0.1],
        face: ['open', 'up', 'laugh'],
      });
      face.behind();
      cut('M166 560C170 420 186 340 222 314H306C366 340 400 420 404 560Z', '#3a3470', {shadow: 13});
      cut('M196 336C220 300 306 300 344 340C350 390 320 404 270 404C224 402 196 386 196 336Z', '#d8403c', {shadow: 9});
      neck(cut, [258, 264], [262, 306], 32, SKIN);
      face.front();
      cut('M226 280C240 296 284 296 296 280C308 296 294 314 262 308C232 314 214 298 226 280Z', '#f0b44a', {shadow: 6});
    },
    before(cut) {
      // her shawl, around both
      cut(ribbon(xy([330, 330, 230, 400, 110, 372, 30, 400]), 50, 40, 44, 30), '#d8403c', {shadow: 11});
      roofRail(cut);
      lantern(cut, [164, 380], 1.16);
      lantern(cut, [216, 380], 1.16, '#d8ffe8', GHOST_LIGHT);
    },
  },
});
