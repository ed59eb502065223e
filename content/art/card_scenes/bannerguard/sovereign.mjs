// The face and armour of the queen in sovereign_of_the_red_banner.mjs.
import {blend, circle, star, xy} from '../../../lib/draw.mjs';
import {drawEye, face as faceOf} from '../../host_faces.mjs';
import {flat, GOLD, INK, ribbon} from '../kit.mjs';

export const SKIN = '#d9a077';
export const HAIR = '#35182a';
export const LIGHT_HAIR = '#5a2a3c';
const STEEL = '#e4e9f4';
const SHADE = '#66709a';
const LID = blend(SKIN, '#8a3444', 0.15);

/** Armour on a shoulder: three plates with golden edges, the uppermost on top. */
export function shoulder(cut) {
  for (const [x, y, size] of [
    [-9, 24, 0.74],
    [-5, 12, 0.88],
    [0, 0, 1],
  ]) {
    const plate = cut.in({at: [x, y], size});
    plate('M-39 16C-44 -16 -16 -36 12 -31C30 -27 38 -10 36 8C14 -3 -14 2 -39 16Z', GOLD, {shadow: 6});
    plate('M-35 9C-38 -14 -14 -31 11 -27C26 -23 33 -10 32 3C12 -6 -13 -3 -35 9Z', STEEL, {shadow: 3});
  }
}

/** A steel hand around the pole, which runs upwards through 0, 0. wrist: where the arm comes from. */
export function gauntlet(cut, wrist) {
  const back = 'M-17 -12C-20 0 -18 13 -10 18C0 22 11 21 16 15C21 8 21 -8 16 -14C9 -19 -10 -19 -17 -12Z';
  cut(back + ribbon([wrist, [0, 3]], 17, 25), STEEL, {shadow: 5});
  for (const [y, x, wide] of xy3([13, -8, 9.6, 4.6, -12, 10.4, -4.2, -12, 10.6, -12.6, -9, 9.8])) {
    cut(ribbon(xy([14, y - 1, x, y + 1]), wide * 0.9, wide), STEEL, {shadow: 3});
  }
  cut(ribbon(xy([-12, 13, -16, -2, -8, -15, 5, -18]), 11, 12, 10, 7), STEEL, {shadow: 4});
}
const xy3 = (list) => Array.from({length: list.length / 3}, (_, i) => list.slice(3 * i, 3 * i + 3));

/** An arm in armour: overlapping plates, narrow at the elbow and at the wrist. */
export function armoured(cut, from, elbow, wrist) {
  const along = ([ax, ay], [bx, by]) => {
    const long = Math.hypot(bx - ax, by - ay);
    return {long, place: cut.in({at: [ax, ay], turn: Math.atan2(by - ay, bx - ax) - Math.PI / 2})};
  };
  const upper = along(from, elbow);
  for (const [start, wide] of xy([0.62, 17, 0.36, 20, 0.1, 22])) {
    const y = upper.long * start;
    upper.place(
      `M${-wide} ${y}C${-wide * 0.5} ${y - 9} ${wide * 0.5} ${y - 9} ${wide} ${y}L${wide * 0.86} ${y + 30}` +
        `C${wide * 0.4} ${y + 38} ${-wide * 0.4} ${y + 38} ${-wide * 0.86} ${y + 30}Z`,
      STEEL,
      {shadow: 6},
    );
  }
  const fore = along(elbow, wrist);
  const end = fore.long - 16;
  fore.place(
    `M-15 -4C-24 ${end * 0.22} -21 ${end * 0.5} -11 ${end}H11C17 ${end * 0.56} 21 ${end * 0.26} 15 -4Z`,
    STEEL,
    {shadow: 7},
  );
  fore.place(`M-2 2C-8 ${end * 0.3} -7 ${end * 0.6} -3 ${end - 8}C1 ${end * 0.6} 3 ${end * 0.3} -2 2Z`, '#ffffff', {
    alpha: 0.5,
    ...flat,
  });
  // the cuff opens towards the arm
  fore.place(
    `M-20 ${end - 24}C-8 ${end - 17} 8 ${end - 17} 20 ${end - 24}L12 ${end + 4}C4 ${end + 8} -4 ${end + 8} -12 ${end + 4}Z`,
    GOLD,
    {shadow: 6},
  );
  // and a shell covers the elbow
  fore.place('M-21 6C-26 -14 -12 -25 2 -24C18 -24 27 -11 21 7C8 1 -8 1 -21 6Z', GOLD, {shadow: 6});
  fore.place('M-15 0C-17 -13 -8 -19 2 -18C13 -18 19 -9 15 1C5 -4 -5 -4 -15 0Z', STEEL, {shadow: 3});
}

export function crown(cut) {
  cut('M-47 -50C-26 -62 26 -62 48 -51L58 -94L35 -77L22 -108L3 -80L-15 -109L-29 -78L-53 -93Z', GOLD, {shadow: 6});
  cut('M-47 -50C-26 -62 26 -62 48 -51L50 -60C28 -71 -26 -71 -49 -59Z', '#fff0b8', {shadow: 2});
  cut('M1 -88L9 -75L1 -62L-7 -75Z', '#e0343a', {shadow: 2, glow: 5});
  cut(circle(22, -107, 4) + circle(-15, -108, 4) + circle(58, -93, 3.6) + circle(-53, -92, 3.6), '#fff0b8', {
    shadow: 2,
  });
}

/** An eye with a heavy lid. If she calls, it is wide open. */
function eye(cut, place, look, isCalling) {
  drawEye(cut.picture, place, '#3f9a5c', look, isCalling);
  if (isCalling) return;
  const put = (shape, tone) => cut.picture.fill(shape, tone, {place});
  put('M-18 4C-16 -14 -2 -20.500 10 -17C15 -15 18 -10 19 -3C8 -8 -6 -8 -18 4Z', LID);
  put(
    'M-18 4.600C-8 -9.500 8 -10.500 18 -5C21 -6 23 -8 25 -11C25 -5.500 21.500 -1 18 0.500C9 -6.500 -6 -6.500 -18 4.600Z',
    INK,
  );
  put(circle(look[0] - 3.4, -2, 2.8), '#ffffff');
}

function closedSmile(lips) {
  lips('M-16 -4C-11 -6.500 -6 -8 -2 -6.500C2 -8.500 9 -8 17 -8C10 1 -8 2 -16 -4Z', '#a8323f', flat);
  lips('M-13 -2C-6 1.500 8 1 14 -5C12 4 6 8 -1 8C-8 8 -11 3 -13 -2Z', '#cf5058', flat);
  lips('M-19 -6C-11 -1 8 0 20 -10C14 -0.500 5 2 -2 1.600C-10 1.400 -15 -1.500 -19 -6Z', '#5a1428', flat);
  lips('M-6 5C-2 6.500 4 6 7 3C4 4 -2 4.500 -6 5Z', '#ffd0c4', {alpha: 0.6, ...flat});
  lips('M-7 12.500C-3 14.500 4 14 8 11C5 15.500 -4 16.500 -7 12.500Z', '#8a3a3c', {alpha: 0.4, ...flat});
}

function battleCry(lips) {
  lips('M-19 -8C-12 -12 -6 -12 -2 -10C4 -13 12 -13 21 -13C22 4 14 19 1 20C-12 20 -19 6 -19 -8Z', '#b8363f', flat);
  lips('M-16 -7C-6 -9 8 -10 18 -11C18 2 11 14 1 15C-9 15 -16 4 -16 -7Z', '#5a1024', flat);
  lips('M-15 -7C-6 -9 8 -10 17 -11L16 -5C8 -2 -6 -1 -14 -2Z', '#fffaf0', flat);
  lips('M-10 9C-5 3 8 3 13 6C10 13 5 15 1 15C-4 15 -8 13 -10 9Z', '#ee7478', flat);
}

/** Proud eyes and a smile. isCalling: with open eyes and a battle cry. */
export function features(cut, {isCalling = false} = {}) {
  const at = (position, {turn = 0, wide = 1, tall = 1} = {}) => {
    const {x, y, turn: all, sx, sy} = cut.in({at: position}).place;
    return {x, y, turn: all + turn * Math.sign(sx * sy), sx: sx * wide, sy: sy * tall};
  };
  faceOf(cut, {skin: SKIN}, {});
  eye(cut, at([12, -10], {turn: -0.03}), [-2, 0], isCalling);
  eye(cut, at([-27, -9], {wide: -0.78, turn: 0.03}), [2, 0], isCalling);
  const brow = 'M-18 1.500C-8 -6 8 -7.500 23 3C9 -2.500 -4 -1 -15 4.500C-18 5 -19.500 3 -18 1.500Z';
  const tone = blend(HAIR, '#140810', 0.4);
  const [down, frown] = isCalling ? [2, -0.22] : [0, 0];
  cut.picture.fill(brow, tone, {place: at([13, -35 + down], {turn: 0.05 + frown})});
  cut.picture.fill(brow, tone, {place: at([-27, -34 + down], {wide: -0.74, turn: -0.05 - frown})});
  const lips = cut.in({at: [-9, 25], size: 0.88});
  if (isCalling) battleCry(lips);
  else closedSmile(lips);
}

/** Breastplate, belt and skirt. Her neck is at 0, 0. */
export function armour(cut) {
  cut('M-26 -58C-24 -30 -26 -14 -34 4H34C24 -12 22 -32 24 -58Z', blend(SKIN, '#7a2a44', 0.3), {shadow: 3});
  for (const [y, wide] of [
    [214, 82],
    [180, 72],
    [148, 60],
  ])
    cut(
      `M${-wide} ${y - 30}C-20 ${y - 20} 20 ${y - 20} ${wide} ${y - 30}L${wide + 14} ${y + 14}C24 ${y + 28} -24 ${y + 28} ${-wide - 14} ${y + 14}Z`,
      STEEL,
      {shadow: 7},
    );
  cut('M-72 6C-40 -14 40 -14 70 4C86 44 70 92 54 132C20 146 -24 146 -56 132C-74 92 -88 46 -72 6Z', STEEL, {shadow: 10});
  cut('M-72 6C-40 -14 -20 -14 -4 -10C-30 30 -28 96 -8 141C-26 141 -44 138 -56 132C-74 92 -88 46 -72 6Z', SHADE, {
    alpha: 0.5,
    ...flat,
  });
  cut('M-78 58C-50 84 -20 82 0 66C20 82 48 82 76 54L74 66C50 94 20 94 0 78C-20 94 -50 96 -77 70Z', GOLD, {shadow: 3});
  cut(star(0, 40, 20, 8, 5), GOLD, {shadow: 4});
  cut('M-58 122C-24 138 24 138 56 122L60 142C24 158 -24 158 -62 142Z', GOLD, {shadow: 6});
}

/** A collar of ermine. way: from one shoulder to the other; spots: their places. */
export function ermine(cut, way, spots) {
  cut(ribbon(way, 22, 42, 44, 42, 20), '#fff6ea', {shadow: 8});
  cut(spots.map(([x, y]) => `M${x} ${y}l5 13l-8 1Z`).join(''), '#3a1c30', flat);
}

/** Her hair over the brow. */
export function fringe(head) {
  head('M-46 -22C-56 -80 -22 -92 4 -90C30 -92 58 -80 52 -20C44 -46 30 -60 6 -62C-18 -62 -38 -48 -46 -22Z', HAIR, {
    shadow: 5,
  });
  head(ribbon(xy([42, -56, 56, -20, 52, 20, 70, 50]), 14, 18, 14, 2), LIGHT_HAIR, {shadow: 3});
  head(ribbon(xy([-38, -56, -50, -30, -47, -6]), 12, 11, 2), LIGHT_HAIR, {shadow: 3});
}
