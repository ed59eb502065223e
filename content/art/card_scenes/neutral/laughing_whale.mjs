// The Whale of the Night Sky when packs are opened: it rises from the sea beside its card, and laughs.
import {cheeks} from '../../fighters/faces.mjs';
import {blend, brush, circle, flat, line, many, star} from '../../fighters/kit.mjs';
import {eyes} from '../../fighters/eyes.mjs';
import {onto} from '../../leader_heads/faces.mjs';

const NIGHT = '#4a5cf4';
const DARK = blend(NIGHT, '#1c0c60', 0.4);
const PALE = '#dcdcf8';
const GOLD = '#ffe04a';
const WATER = '#8ae4ff';
const GLOW = '#ffd08a'; // of the card, which is at the right
const BODY = 'M226 520C206 330 290 106 506 102C676 100 752 206 744 330C740 410 706 470 680 520Z';
const LIP = [330, 236, 408, 274, 506, 284, 604, 270, 682, 222]; // the upper one, from corner to corner
const MOUTH = 'M330 236C420 300 600 296 682 222C676 320 600 380 510 380C416 380 340 326 330 236Z';
const JAW =
  'M322 228C336 312 418 358 510 358C600 358 672 304 688 214C724 236 746 300 734 360C722 430 700 480 680 520H270' +
  'C246 420 262 290 322 228Z';

function tail(cut) {
  cut(line([290, 430, 268, 300, 290, 190, 330, 130], 130, 100, 70, 44), NIGHT, {shadow: 10});
  const flukes = 'M326 150C270 150 222 112 214 50C262 52 306 78 330 116C346 72 386 40 440 42C440 106 388 152 326 150Z';
  cut(flukes, DARK, {shadow: 10});
  onto(cut, flukes)(line([236, 66, 290, 100, 328, 142, 370, 96, 424, 56], 3, 12, 16, 12, 3), '#7c8cff', 0.5, 6);
}

function spout(cut) {
  const own = cut.in({at: [530, 112], size: 0.9});
  own(line([0, 10, -6, -50, -56, -82, -84, -46], 34, 38, 38, 18), WATER, {shadow: 7});
  own(line([0, 10, 10, -54, 62, -84, 88, -44], 34, 38, 38, 18), WATER, {shadow: 7});
}

/** Its back, round in the light of the card. */
function back(cut) {
  cut(BODY, NIGHT, {shadow: 14});
  const paint = onto(cut, BODY);
  paint(circle(250, 380, 90, 190), '#24107c', 0.55, 44);
  paint(circle(420, 150, 130, 34), '#9cb4ff', 0.5, 26);
  paint(line([610, 112, 700, 170, 742, 260, 744, 350], 10, 34, 40, 20), GLOW, 0.75, 14);
  for (const [x, y, r] of [
    [284, 268, 30],
    [352, 190, 20],
    [508, 140, 17],
  ])
    cut(star(x, y, r, r * 0.46, 5), GOLD, {shadow: 5});
}

function mouth(cut) {
  cut(MOUTH, '#7c1440', flat);
  const paint = onto(cut, MOUTH);
  paint(circle(508, 280, 150, 34), '#3c0a34', 0.7, 14);
  paint(circle(512, 372, 104, 52), '#f0707c', 1, 2);
  paint(circle(530, 346, 60, 16), '#ffb0ac', 0.8, 8);
  paint(line([512, 336, 510, 380], 3, 6), '#b83c5c', 0.6, 3);
  // its baleen: soft bristles, close to each other
  const bristle = (i) => {
    const u = i / 10 - 1;
    const [x, y] = [506 + 170 * u, 284 - 42 * u * u - 12 * u];
    return [x, y - 14, x - 4 * u, y + 26 - 14 * u * u];
  };
  for (let i = 0; i <= 20; i++) {
    paint(line(bristle(i), 18, 18, 16), '#ffeecb');
    paint(circle(...bristle(i).slice(2), 8), '#ffeecb');
  }
  paint(
    many(20, (i) => line(bristle(i + 0.5), 2, 2)),
    '#c89a7c',
    0.8,
  );
}

/** The lower jaw, which is one with the belly. */
function jaw(cut) {
  cut(JAW, PALE, {shadow: 8});
  const paint = onto(cut, JAW);
  paint(circle(300, 430, 70, 150), '#8078dc', 0.6, 30);
  paint(line([724, 240, 738, 320, 716, 440], 16, 26, 20), GLOW, 0.8, 12);
  for (const by of [0, 1, 2, 3])
    paint(line([306 - by * 8, 290 + by * 26, 390, 372 + by * 24, 510, 394 + by * 24, 630, 368 + by * 24, 716, 280 + by * 28], 1, 4, 5, 4, 1), '#8c88d8', 0.75, 1); // prettier-ignore
  cut(line(LIP, 3, 9, 10, 9, 3), '#24145c', flat);
  for (const way of [
    [318, 244, 326, 232, 340, 226],
    [672, 212, 686, 216, 696, 228],
  ])
    cut(line(way, 3, 8, 3), '#24145c', flat);
}

function face(cut) {
  mouth(cut);
  jaw(cut);
  cheeks(cut, [352, 214, 668, 192], 34);
  const at = [436, 194, 586, 184];
  eyes(cut, {at, r: [50, 47], anger: null, iris: '#f4b020', look: [0.5, 0.1], lids: 0}, {});
  cut(line([376, 136, 420, 112, 478, 124], 8, 17, 9), GOLD, {shadow: 4});
  cut(line([546, 124, 600, 118, 646, 146], 9, 17, 8), GOLD, {shadow: 4});
  brush(cut)(circle(512, 226, 40, 12), '#a8bcff', 9, 0.6); // its snout
}

/** It waves. */
function fin(cut) {
  const shape = 'M262 470C216 440 176 380 178 306C226 312 284 356 322 440Z';
  cut(shape, DARK, {shadow: 12});
  onto(cut, shape)(line([190, 318, 236, 360, 290, 440], 3, 12, 10), '#7c8cff', 0.6, 7);
}

/** As `opening` in scene.mjs. */
export const laughingWhale = {
  face: {x: 174, y: 110, radius: 88},
  light: {tint: '#ffe6b4', way: [0.7, -0.6], strong: 0.7, wide: 4, shade: '#1c0c50'},
  hero(screen) {
    const cut = screen.in({at: [-83, 14], size: 0.504});
    for (const draw of [tail, spout, back, face, fin]) draw(cut);
  },
};
