// The sprites of the home screen: the keys of its footer, each with a sign, and small marks.
import {blend, circle, Picture, polygon, rect, star, stroke} from '../lib/draw.mjs';

const down = (h, ...colors) => ({from: [0, 0], to: [0, h], stops: colors.map((c, i) => [i / (colors.length - 1), c])});

// Signs around (0, 0), some 56 wide.
const card = (x, turn) => polygon([[-15, -21], [15, -21], [15, 21], [-15, 21]].map(([a, b]) => {
  const r = (turn * Math.PI) / 180;
  return [x + a * Math.cos(r) - b * Math.sin(r), a * Math.sin(r) + b * Math.cos(r)];
}));
const SIGNS = {
  home: polygon(
      [[0, -25], [29, 0], [21, 0], [21, 23], [7, 23], [7, 6], [-7, 6], [-7, 23], [-21, 23], [-21, 0], [-29, 0]]),
  story: 'M-2 -14C-12 -22 -24 -21 -31 -18V17C-24 14 -12 14 -2 21ZM2 -14C12 -22 24 -21 31 -18V17C24 14 12 14 2 21Z',
  battle: stroke([[-22, -22], [16, 16]], 7) + stroke([[22, -22], [-16, 16]], 7) + stroke([[6, 21], [21, 6]], 6) +
      stroke([[-6, 21], [-21, 6]], 6),
  arena: 'M-17 -24H17C17 -4 12 6 4 9V16H14V23H-14V16H-4V9C-12 6 -17 -4 -17 -24Z' +
      stroke([[-17, -18], [-28, -16], [-24, -4], [-13, 0]], 5) + stroke([[17, -18], [28, -16], [24, -4], [13, 0]], 5),
  card: card(0, 0),
  shop: 'M-22 -8H22L26 24H-26Z' + stroke([[-11, -8], [-11, -18], [-5, -25], [5, -25], [11, -18], [11, -8]], 5),
  other: [[-17, -12], [0, -12], [17, -12], [-17, 9], [0, 9], [17, 9]]
             .map(([x, y]) => rect(x - 6, y - 6, 12, 12, 3))
             .join(''),
};

function key(sign, isLit) {
  const w = 296, h = 148, p = new Picture(w, h), m = 6, at = {x: w / 2, y: 50};
  const [top, bottom] = isLit ? ['#5b8be6', '#3350a8'] : ['#45457c', '#2b2b58'];
  const shape = (by) => rect(m + by, m + by, w - 2 * (m + by), h - 2 * (m + by) - 2, 22 - by);
  p.fill(shape(0), isLit ? '#f2d28e' : '#0f1030', {shadow: 6});
  p.fill(shape(3), down(h, blend(top, '#fff6e0', 0.4), blend(bottom, '#fff6e0', 0.1)));
  p.fill(shape(5), down(h, top, bottom));
  const color = isLit ? '#fff3cf' : '#b7b3dc', glow = isLit ? {glow: 12, glowColor: '#ffd98a'} : {shadow: 5};
  if (sign === 'card') {
    p.fill(card(-9, -14), blend(color, bottom, 0.45), {place: at, ...glow});
    p.fill(card(9, 8), color, {place: at, shadow: 5});
    p.fill(star(9, 0, 11, 4, 4), blend(bottom, '#000000', 0.2), {place: at});
  } else {
    p.fill(SIGNS[sign], color, {place: at, ...glow});
  }
  return {picture: p};
}

export function homeSprites() {
  const list = {};
  for (const sign of Object.keys(SIGNS))
    for (const state of ['off', 'on']) list[`btn_main_${sign}_${state}`] = key(sign, state === 'on');
  const badge = new Picture(56, 56);  // the ground of a number, or the mark of something new
  badge.fill(circle(28, 27, 22), '#fff0d0', {shadow: 5});
  badge.fill(circle(28, 27, 19), down(56, '#ef7a63', '#b8343c'));
  list.badge_number = {picture: badge};
  return list;
}
