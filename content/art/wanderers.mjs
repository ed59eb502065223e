// The visitors of the bay: a traveller with a lantern on a staff, and her fox, both made of paper and lit by the
// lantern. They stand on (0, 0) and look to the right. She is 300 high, the fox 180.
import {blend, circle, star, stroke, xy} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {edge, moved} from './paper.mjs';
import {lantern, PALETTES} from './scenery.mjs';

const LIGHT = '#ffc07a';
const NIGHT = '#15123c';
const INK = '#241430';
const CREAM = '#fff0d8';

/** Cuts layers of paper that are warmer near the light at `lamp`, with a bright edge towards it. */
export const cutter = (picture, place, {lamp: [lx, ly], from = place, reach = 300}) => {
  const {scale} = place;
  const center = [from.x + lx * scale, from.y + ly * scale];
  const away = Math.sign(lx) || 1;
  return (path, tone, {shadow = 7, rim = 3, alpha, way = [0.9 * away, -0.35]} = {}) => {
    const lit = {
      center,
      radius: reach * scale,
      stops: [
        [0, blend(tone, LIGHT, 0.7)],
        [0.36, blend(tone, LIGHT, 0.34)],
        [0.7, tone],
        [1, blend(tone, NIGHT, 0.5)],
      ],
    };
    picture.fill(path, lit, {place, shadow: shadow * scale, alpha});
    if (rim) edge(picture, picture.cover(path, place, 2), '#ffc880', rim * scale, way, 0.9);
  };
};
/** The same place, turned around one of its points, and `size` times as large. */
const turned = ({x, y, scale}, [px, py], turn, size = 1) => ({
  x: x + (px - (px * Math.cos(turn) - py * Math.sin(turn)) * size) * scale,
  y: y + (py - (px * Math.sin(turn) + py * Math.cos(turn)) * size) * scale,
  scale: scale * size,
  turn,
});
export const flat = {shadow: 0, rim: 0};

/** Draws a figure with painted sheets. up: the height of its face */
function painted(picture, place, {lamp: [lampX, lampY], up}, draw) {
  const light = {tint: LIGHT, way: [lampX, lampY * 0.6], shade: NIGHT};
  const face = {x: place.x, y: place.y - up * place.scale, radius: 60 * place.scale};
  paintOn(picture, {light, face, size: Math.max(0.5, place.scale)}, draw);
}

export const LAMP = [132, -212]; // the traveller's lamp
const HOOD =
  'M26 -319C-21 -325 -57 -293 -55 -246C-53 -216 -42 -195 -23 -184C1 -172 41 -174 54 -189C71 -208 75 -251 63 -283C56 -304 43 -317 26 -319Z';
const OPENING =
  'M28 -300C54 -300 66 -274 64 -242C62 -212 48 -190 26 -190C2 -190 -14 -210 -14 -242C-14 -276 2 -300 28 -300Z';
/** The traveller's face, turned to the light on the right. */
function hooded(picture, head, cut, shine) {
  const face = 'M-12 -248C-12 -308 66 -308 66 -248C66 -218 50 -197 32 -196C8 -197 -11 -218 -12 -248Z';
  cut(face, '#f6cda6', {shadow: 4, rim: 4});
  shine(face, head, '#ff9c74');
  cut(circle(8, -219, 8, 5.6) + circle(56, -220, 5, 4.8), '#f0505a', {...flat, alpha: 0.5});
  // large eyes that look up at the cards
  for (const [x, wide, left, right] of [
    [15.5, 1, 18, 12],
    [45, 0.86, 10, 15],
  ]) {
    const eye = (dx, dy, rx, ry) => circle(x + dx * wide, -243 + dy, rx * wide, ry);
    cut(eye(0, 0, 14, 16.5), '#fffaf0', {shadow: 2, rim: 0});
    picture.fill(eye(2.2, -3, 10.4, 12.2), '#3f9a6c', {place: head});
    picture.fill(eye(2.6, -3.6, 7.4, 9), INK, {place: head});
    picture.fill(eye(5.8, -8, 3.6, 3.8) + eye(-1, 2, 1.9, 2), '#ffffff', {place: head});
    const lashes =
      `M${x - left} -250C${x - left * 0.7} -265 ${x + right * 0.7} -265 ${x + right} -250` +
      `C${x + right * 0.6} -260 ${x - left * 0.6} -260 ${x - left} -250Z`;
    picture.fill(lashes, INK, {place: head});
  }
  cut(circle(32, -226, 4.4, 3.4), '#ee9474', flat);
  cut('M19 -217C26 -214 36 -214 44 -218C43 -209 38 -203 32 -203C25 -203 20 -209 19 -217Z', '#8a2438', flat);
  cut(circle(32, -206, 5.6, 2.6), '#f07a72', flat);
  // hair, parted to one side
  cut(
    'M36 -294C8 -298 -14 -276 -14 -242C-14 -222 -8 -210 -2 -204C-2 -222 -4 -238 4 -252C12 -266 28 -272 36 -294Z',
    '#b4582e',
    {shadow: 4, rim: 2},
  );
  cut(
    'M30 -294C48 -296 64 -276 64 -248C64 -240 62 -232 60 -226C60 -242 58 -254 50 -264C42 -272 34 -280 30 -294Z',
    '#c86a38',
    {shadow: 4, rim: 2},
  );
  const brows =
    'M4 -267Q11 -278 23 -274L22 -270.5Q13 -273 6 -265ZM37 -275Q46 -280 55 -271L53 -269Q45 -275 37 -271.500Z';
  picture.fill(brows, '#7a3220', {place: head});
}
/** Its far side and the scarf are both in the wind. */
function cloak(cut) {
  cut('M-30 -168C-74 -132 -88 -86 -108 -52C-118 -30 -130 -22 -146 -18C-130 2 -104 8 -70 4L-10 0Z', '#2d2a6a');
  cut('M-30 -190C-66 -214 -98 -180 -126 -204C-136 -196 -142 -186 -148 -178C-120 -160 -84 -182 -34 -168Z', '#b4323c');
  cut('M-30 -184C-60 -190 -84 -156 -120 -160C-126 -150 -128 -142 -134 -132C-98 -128 -66 -152 -30 -160Z', '#d8453f');
  cut('M-26 -10H2V6C2 12 -26 12 -34 6ZM10 -10H38C52 -4 54 4 50 10H10Z', '#4a2a34', {rim: 2});
  cut(
    'M-30 -184C-58 -150 -62 -96 -78 -48C-84 -28 -92 -14 -102 -4C-60 4 -20 4 52 0C46 -44 50 -104 38 -150C36 -170 34 -178 28 -186Z',
    '#3f4a9a',
    {shadow: 10, rim: 4.5},
  );
  cut(
    'M-24 -172C-42 -118 -48 -60 -72 -2L-50 0C-32 -56 -28 -116 -14 -168ZM0 -150C-6 -96 -8 -48 -22 1L-2 2C6 -46 8 -100 10 -148Z',
    '#242560',
    {...flat, alpha: 0.55},
  );
  cut('M-98 -10C-56 -2 -14 -2 51 -8L52 0C-20 6 -64 4 -102 -4Z', '#e8b45a', {shadow: 0, rim: 0});
  cut(
    xy([-62, -26, -30, -22, 4, -22, 34, -25])
      .map(([x, y]) => star(x, y, 7, 2.4, 4))
      .join(''),
    '#f2c66a',
    flat,
  );
}

export const traveller = (picture, place) =>
  painted(picture, place, {lamp: LAMP, up: 245}, (sheet) => drawTraveller(sheet, place));
function drawTraveller(picture, place) {
  const {x, y, scale} = place;
  const light = {lamp: LAMP, from: place};
  let cut = cutter(picture, place, light);
  const center = [x + LAMP[0] * scale, y + LAMP[1] * scale];
  const shine = (path, at, tone) =>
    picture.fill(
      path,
      {
        center,
        radius: 160 * scale,
        stops: [
          [0, tone],
          [0.45, `${tone}a0`],
          [1, `${tone}00`],
        ],
      },
      {place: at},
    );
  cloak(cut);
  // the staff, and the arm that holds it
  cut(stroke(xy([78, 6, 88, -150, 92, -236, 99, -258, 114, -268, 128, -262, 132, -250]), 6.4), '#8a5230', {rim: 2});
  const sleeve = 'M4 -172C26 -184 52 -178 84 -170L84 -146C68 -141 52 -130 36 -121C14 -114 -4 -146 4 -172Z';
  const coat = {
    center,
    radius: 190 * scale,
    stops: [
      [0, '#6f7cd8'],
      [0.5, '#4a58b4'],
      [1, '#343c8c'],
    ],
  };
  picture.fill(sleeve, coat, {place, shadow: 7 * scale});
  edge(picture, picture.cover(sleeve, place, 2), '#ffb45c', 4 * scale, [0.5, -0.85], 0.9);
  picture.fill('M70 -176L87 -174L90 -143L72 -138Z', '#f2b23e', {place, shadow: 4 * scale});
  picture.fill('M73 -176L75.500 -176L78 -141L75 -140Z', '#ffe9a0', {place, alpha: 0.7});
  cut('M82 -168C92 -174 104 -168 104 -158C104 -148 92 -144 83 -148Z', '#f2c49a', {shadow: 4, rim: 2});
  // the hood with its tip in the wind, and the lit face, which looks up
  const head = turned(place, [6, -192], -0.3, 1.08);
  const inHood = {...head, holes: true};
  cut = cutter(picture, head, light);
  cut('M-34 -296C-64 -316 -88 -296 -122 -308C-112 -278 -86 -256 -52 -246Z', '#333a86');
  cut(OPENING, '#1c1a48', flat);
  hooded(picture, head, cut, shine);
  cutter(picture, inHood, light)(HOOD + OPENING, '#4a58ac', {shadow: 9, rim: 6});
  cutter(picture, inHood, light)(OPENING + moved(OPENING, 24 * 0.1, -242 * 0.1, 0, 0.9), '#f0bc62', {
    shadow: 3,
    rim: 2,
  });
  cut = cutter(picture, place, light);
  cut('M-40 -196C-22 -176 20 -172 40 -192L44 -172C24 -150 -26 -152 -44 -172Z', '#e4524a', {shadow: 6});
  lantern(picture, ...center, 74 * scale, PALETTES.ember);
}

/** lamp: position of the light; tilt: of the head. */
export const fox = (picture, place, lamp = [-40, -200], tilt = 0) =>
  painted(picture, place, {lamp, up: 130}, (sheet) => drawFox(sheet, place, lamp, tilt));
function drawFox(picture, place, lamp, tilt) {
  const light = {lamp, from: place, reach: 280};
  const red = '#e0683a';
  let cut = cutter(picture, place, light);
  cut('M-26 -4C-84 8 -122 -22 -112 -70C-108 -94 -88 -104 -84 -126C-58 -104 -54 -66 -36 -44Z', red);
  cut('M-112 -70C-108 -94 -88 -104 -84 -126C-70 -114 -63 -98 -58 -84L-72 -88L-78 -70L-92 -80L-98 -60Z', CREAM, {
    rim: 0,
    shadow: 3,
  });
  cut('M-40 0C-58 -34 -36 -92 0 -112C26 -112 38 -84 36 -56C36 -30 36 -14 40 0Z', red);
  cut('M-40 0C-54 -26 -34 -56 -10 -44C6 -36 8 -14 2 0Z', '#c9542e', {shadow: 4});
  cut('M6 -112C34 -108 42 -78 32 -40L24 -52L18 -36L12 -56L2 -50C0 -74 -2 -94 6 -112Z', CREAM, {shadow: 3});
  cut('M10 -46C12 -26 10 -12 10 0H40C42 -8 34 -12 32 -14C33 -28 34 -40 32 -50Z', '#d8603a', {shadow: 4});
  cut('M9 -14H33C34 -12 42 -8 40 0H10Z', '#4a2430', {shadow: 0, rim: 0});
  const head = turned(place, [2, -112], tilt);
  cut = cutter(picture, head, light);
  cut('M12 -146L24 -192L40 -144Z', '#a8422c', {shadow: 4});
  cut(
    'M-24 -124C-24 -158 16 -168 36 -154C48 -146 62 -150 78 -154C82 -150 82 -146 79 -142C66 -124 44 -106 18 -104C-8 -102 -24 -110 -24 -124Z',
    red,
  );
  cut(
    'M79 -142C66 -124 44 -106 18 -104C2 -102 -10 -106 -18 -112L-8 -116L-12 -124L4 -122C24 -122 50 -132 79 -146Z',
    CREAM,
    {shadow: 2, rim: 0},
  );
  cut('M-22 -134L-30 -190L12 -154Z', red);
  cut('M-16 -144L-22 -176L2 -154Z', '#4a2430', flat);
  cut(circle(78, -150, 6.4, 5.6), INK, {shadow: 2, rim: 0});
  cut(circle(30, -138, 9.4, 11.4), CREAM, flat);
  cut(circle(32.4, -139.6, 7.4, 9.6), '#e89a34', flat);
  cut(circle(33.2, -140.4, 5.2, 7.6), INK, flat);
  picture.fill(circle(35.4, -144, 2.8) + circle(31, -136, 1.5), '#ffffff', {place: head});
  cut(
    'M18 -143C21 -153 36 -155 42 -145C35 -150 26 -150 18 -143ZM20 -156C25 -161 33 -161 38 -157C32 -158 26 -158 20 -156Z',
    INK,
    flat,
  );
  cut('M74 -137C66 -130 56 -127 47 -129C52 -122 66 -124 75 -132Z', INK, {...flat, alpha: 0.8});
  cut = cutter(picture, place, light);
  cut('M-18 -108C4 -94 24 -96 38 -108L40 -96C26 -82 0 -80 -18 -94Z', '#3f8a8a', {shadow: 4});
}
