// The audience at the end of a battle, from behind: dark against the light of the stage, which falls on its upper edges.
import {edge} from '../art/paper.mjs';
import {many, ribbon} from '../art/ribbons.mjs';
import {blend, circle, down, rect, star, xy} from '../lib/draw.mjs';

const both = (draw) => draw(-1) + draw(1);
const HEAD = circle(0, 0, 29, 27);
/** What is on each head, which is at 0, 0, with its colour. */
const HEADS = {
  bear: ['#b07050', both((s) => circle(s * 23, -22, 11))],
  fox: ['#e07a3c', both((s) => `M${s * 28} -4L${s * 29} -45L${s * 4} -24Z`)],
  cat: ['#8a5cc8', both((s) => `M${s * 29} -6L${s * 27} -40L${s * 5} -24Z`)],
  hare: ['#c8a8b8', both((s) => ribbon(xy([s * 10, -18, s * 17, -42, s * 15, -62]), 12, 17, 9))],
  curls: ['#7a3c44', many(9, (i) => circle(Math.cos(i * 0.5 - 3.6) * 25, Math.sin(i * 0.5 - 3.6) * 23 - 2, 12))],
  bun: ['#a8502c', circle(0, -33, 13)],
  braids: ['#d89a3c', both((s) => ribbon(xy([s * 20, 6, s * 32, 20, s * 29, 42]), 14, 13, 7))],
  wizard: ['#4c62c8', 'M-45 -10C-18 -25 18 -25 45 -10C18 1 -18 1 -45 -10ZM-25 -14C-18 -40 -8 -58 18 -68C11 -50 18 -30 25 -14Z'],
  cap: ['#c23c4a', `M-31 -2C-33 -38 33 -38 31 -2C12 -9 -12 -9 -31 -2Z${circle(0, -31, 6)}`],
  top: ['#5a3c88', rect(-21, -56, 42, 46, 4) + rect(-35, -17, 70, 9, 4)],
  sprout: ['#7ab84a', 'M-2 -24C-3 -34 -2 -38 0 -42C-12 -38 -26 -44 -30 -58C-14 -61 -3 -54 1 -44C4 -57 17 -65 31 -60C29 -47 16 -39 4 -39L3 -24Z'],
}; // prettier-ignore
const COATS = ['#3f6ac0', '#b8404c', '#3c9088', '#c88a3c', '#7a4cb0'];
const SKINS = ['#e8a888', '#b07050', '#f0bc98', '#8a5444'];
const FURRY = ['bear', 'fox', 'cat', 'hare', 'sprout'];

/** Raised arms: the side, and the elbow and the wrist for the right one. */
const GESTURES = {
  both: [
    [-1, 52, 22, 47, -24],
    [1, 52, 22, 47, -24],
  ],
  wide: [
    [-1, 57, 27, 64, -13],
    [1, 54, 18, 56, -27],
  ],
  one: [[1, 50, 14, 43, -35]],
  fist: [[1, 54, 19, 50, -27]],
  flag: [[1, 54, 19, 50, -22]],
  rest: [],
};
/** An open hand with its wrist at 0, 0, or a fist. */
const hand = (isFist) =>
  isFist
    ? circle(0, -10, 12.5, 11.5)
    : circle(0, -9, 10.5, 10) +
      ribbon(xy([-5, -5, -13, -11, -16, -17]), 9, 7.6, 6) +
      xy([-8, -25, -1.4, -29, 5.4, -28, 11.4, -22]).map(([x, y]) => ribbon([[x * 0.7, -9], [x, y]], 7.6, 6.4)).join(''); // prettier-ignore

/** A golden pennant with a star, held at 0, 0. */
function flag(p, place, far) {
  const dark = (tone) => blend(tone, '#5a1c50', far * 0.5);
  p.fill(ribbon(xy([0, 16, 0, -56]), 4.6, 4.6), dark('#e8b070'), {place});
  const cloth = 'M0 -55C14 -61 28 -49 46 -54L37 -41L46 -27C28 -23 14 -35 0 -29Z';
  const sheet = p.cover(cloth, place);
  p.paint(sheet, down(place.y - 58 * place.scale, place.y - 24 * place.scale, dark('#ffd878'), dark('#e07a3c')));
  edge(p, sheet, '#fff2c8', 1.6, [0, -0.9], 0.9);
  p.fill(star(18, -42, 8.5, 3, 4), dark('#b02c48'), {place});
}

/** All parts of a path as one sheet, whichever way round each of them goes. */
function sheetOf(p, path, place) {
  const {width, height} = p;
  const data = new Float32Array(width * height);
  for (const part of path.match(/M[^M]+/g)) {
    const one = p.cover(part, place);
    for (let i = 0; i < one.data.length; i++) {
      const k = (one.y + Math.floor(i / one.width)) * width + one.x + (i % one.width);
      data[k] = Math.max(data[k], one.data[i]);
    }
  }
  return {x: 0, y: 0, width, height, data};
}

/** Makes a sheet round: its upper side is in warm light, and its lower side in the dark. */
function round(p, sheet, wide, aside, alpha) {
  const {width, height, data} = sheet;
  const soft = p.blur(sheet, wide).data;
  const by = Math.round(wide * 0.6);
  const dx = Math.round(by * aside);
  const at = (x, y) => soft[Math.max(0, Math.min(height - 1, y)) * width + Math.max(0, Math.min(width - 1, x))];
  const slope = (way) =>
    data.map((part, i) => {
      const [x, y] = [i % width, Math.floor(i / width)];
      return part && part * Math.max(0, Math.min(1, way * (at(x - dx, y + by) - at(x + dx, y - by))));
    });
  p.paint({...sheet, data: slope(1)}, '#ffae68', {alpha});
  p.paint({...sheet, data: slope(-1)}, '#180a38', {alpha: 0.8});
}

/**
 * A spectator. place: the middle of the head and a size; far: how much of the colours the dark takes; aside: the side of
 * the light
 */
function spectator(p, place, {who, does, coat, skin, far, aside}) {
  const {y, sy} = place;
  const [own, shape] = HEADS[who];
  const hands = FURRY.includes(who) ? own : skin;
  const lay = (path, tone, [top, low] = [-40, 50], at = place) => {
    const sheet = sheetOf(p, path, at);
    const dark = (by) => blend(tone, '#241048', by);
    p.paint(sheet, {
      from: [0, y + top * sy],
      to: [0, y + low * sy],
      stops: [
        [0, dark(far - 0.16)],
        [0.5, dark(far + 0.08)],
        [1, dark(Math.min(1, far + 0.3))],
      ],
    });
    round(p, sheet, 12 * sy, aside, 0.85 - far * 0.7);
    edge(p, sheet, '#ff9a50', 4, [aside, -0.9], 0.95 - far * 0.6);
    edge(p, sheet, '#ffe2a8', 1.6, [aside, -0.9], 1.2 - far * 0.9);
  };
  for (const [side, ex, ey, wx, wy] of GESTURES[does]) {
    const turn = Math.atan2(wx - ex, ey - wy) * 0.8;
    const [dx, dy] = [side * wx * place.sx, wy * sy];
    if (does === 'flag') flag(p, {x: place.x + dx, y: y + dy - 10 * sy, scale: sy, turn: 0.12 * Math.sign(dx)}, far);
    lay(hand(does === 'fist' || does === 'flag'), hands, [-60, 10], {x: place.x + dx, y: y + dy, sx: place.sx * -side, sy, turn: turn * side * Math.sign(place.sx)}); // prettier-ignore
    lay(ribbon(xy([side * 25, 48, side * ex, ey, side * wx, wy]), 26, 20, 13.5), coat, [-30, 60]);
  }
  lay('M-46 150C-48 70 -44 36 -12 27H12C44 36 48 70 46 150Z', coat, [20, 110]);
  const isBehind = FURRY.includes(who) || who === 'braids' || who === 'bun' || who === 'curls';
  if (isBehind) lay(shape + HEAD, own);
  else {
    lay(HEAD, blend('#6a3a3c', skin, 0.2));
    lay(shape, own, [-60, 20]);
  }
}
/** How much wider than its row a picture is at each side, so that those at both ends are whole. */
export const MARGIN = 60;
/** who: from left to right, a head and what the arms do. Those at both ends also end the neighbouring picture. */
export function row(p, who, {low, size, far, seed = 0}) {
  who.forEach(([head, does], i) => {
    const isEnd = i % (who.length - 1) === 0;
    const vary = (by) => (isEnd ? 0 : Math.sin(i * 2.4 + seed) * by);
    const k = size * (1 + vary(0.07));
    const flip = !isEnd && i % 2 ? -1 : 1;
    const place = {
      x: MARGIN + ((i + vary(0.1)) * (p.width - 2 * MARGIN)) / (who.length - 1),
      y: low - vary(8),
      sx: k * flip,
      sy: k,
    };
    const more = {coat: COATS[(i + seed) % COATS.length], skin: SKINS[(i + seed) % SKINS.length]};
    // The light must not fall on the middle of those at both ends.
    const end = isEnd && {coat: COATS[0], skin: SKINS[0], aside: 0};
    spectator(p, place, {who: head, does, far, aside: 0.3, ...more, ...end});
  });
}
