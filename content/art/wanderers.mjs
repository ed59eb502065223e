// Those who have come to see the bay: a traveller with a lantern on a staff and the fox who goes with her, both of
// paper that the lantern lights. They stand on (0, 0), look to the right, and are 300 and 180 high.
import {blend, circle, star, stroke} from '../lib/draw.mjs';

import {edge} from './paper.mjs';
import {lantern, PALETTES} from './scenery.mjs';

const LIGHT = '#ffc07a', NIGHT = '#15123c', INK = '#241430', CREAM = '#fff0d8';

/** Cuts sheets that are the warmer the nearer they are to the light at `lamp`, with a bright edge towards it. */
export const cutter = (picture, place, {lamp: [lx, ly], from = place, reach = 300}) => {
  const {scale} = place, center = [from.x + lx * scale, from.y + ly * scale], away = Math.sign(lx) || 1;
  return (path, tone, {shadow = 7, rim = 3, alpha, way = [0.9 * away, -0.35]} = {}) => {
    const lit = {
      center,
      radius: reach * scale,
      stops: [[0, blend(tone, LIGHT, 0.7)], [0.36, blend(tone, LIGHT, 0.34)], [0.7, tone], [1, blend(tone, NIGHT, 0.5)]]
    };
    picture.fill(path, lit, {place, shadow: shadow * scale, alpha});
    if (rim) edge(picture, picture.cover(path, place, 2), '#ffc880', rim * scale, way, 0.9);
  };
};
/** The same place, turned around one of its points. */
const turned = ({x, y, scale}, [px, py], turn) => ({
  x: x + (px - px * Math.cos(turn) + py * Math.sin(turn)) * scale,
  y: y + (py - px * Math.sin(turn) - py * Math.cos(turn)) * scale,
  scale,
  turn
});
export const flat = {
  shadow: 0,
  rim: 0
};

export const LAMP = [132, -212];  // the traveller's
export function traveller(picture, place) {
  const {x, y, scale} = place, light = {lamp: LAMP, from: place};
  let cut = cutter(picture, place, light);
  const center = [x + LAMP[0] * scale, y + LAMP[1] * scale];
  const shine = (path, at, tone) => picture.fill(
      path, {center, radius: 160 * scale, stops: [[0, tone], [0.45, `${tone}a0`], [1, `${tone}00`]]}, {place: at});
  // the cloak's far side and the scarf blow behind her
  cut('M-30 -168C-74 -132 -88 -86 -112 -52C-128 -30 -146 -22 -164 -20C-140 2 -104 8 -70 4L-10 0Z', '#2d2a6a');
  cut('M-30 -190C-66 -214 -98 -180 -138 -204C-150 -196 -156 -186 -166 -178C-130 -160 -84 -182 -34 -168Z', '#b4323c');
  cut('M-30 -184C-60 -190 -84 -156 -120 -160C-126 -150 -128 -142 -134 -132C-98 -128 -66 -152 -30 -160Z', '#d8453f');
  cut('M-26 -10H2V6C2 12 -26 12 -34 6ZM10 -10H38C52 -4 54 4 50 10H10Z', '#4a2a34', {rim: 2});
  cut('M-30 -184C-58 -150 -62 -96 -78 -48C-84 -28 -92 -14 -102 -4C-60 4 -20 4 52 0C46 -44 50 -104 38 -150C36 -170 34 -178 28 -186Z',
      '#3f4a9a', {shadow: 10});
  cut('M-24 -172C-42 -118 -48 -60 -72 -2L-50 0C-32 -56 -28 -116 -14 -168ZM0 -150C-6 -96 -8 -48 -22 1L-2 2C6 -46 8 -100 10 -148Z',
      '#242560', {...flat, alpha: 0.55});
  cut('M-98 -10C-56 -2 -14 -2 51 -8L52 0C-20 6 -64 4 -102 -4Z', '#e8b45a', {shadow: 0, rim: 0});
  cut([[-62, -26], [-30, -22], [4, -22], [34, -25]].map(([x, y]) => star(x, y, 7, 2.4, 4)).join(''), '#f2c66a', flat);
  // her staff, and the arm that holds it
  cut(stroke([[78, 6], [88, -150], [92, -236], [99, -258], [114, -268], [128, -262], [132, -250]], 6.4), '#8a5230',
      {rim: 2});
  const sleeve = 'M4 -172C26 -184 52 -178 84 -170L84 -146C62 -138 48 -122 28 -108C10 -118 -4 -146 4 -172Z';
  cut(sleeve, '#4a58ac');
  shine(sleeve, place, '#ffa860');
  cut('M74 -172L86 -171L88 -146L76 -143Z', '#e8b45a', {shadow: 2, rim: 0});
  cut('M82 -168C92 -174 104 -168 104 -158C104 -148 92 -144 83 -148Z', '#f2c49a', {shadow: 4, rim: 2});
  // her face, with the light on it: she looks up
  const head = turned(place, [6, -192], -0.16);
  cut = cutter(picture, head, light);
  const face =
      'M-14 -262C-4 -290 40 -290 48 -262C50 -254 48 -250 50 -246C53 -241 58 -238 57 -234C56 -230 51 -231 51 -227C53 -222 50 -218 47 -216C50 -210 47 -201 39 -199C22 -196 -10 -206 -16 -230Z';
  cut(face, '#f4c8a0');
  shine(face, head, '#ff9c74');
  cut(circle(24, -228, 8.5, 6), '#f0605e', {...flat, alpha: 0.45});
  cut(circle(34, -246, 5.8, 7.4), CREAM, flat);
  cut(circle(36, -247, 4.4, 6), '#3a6a58', flat);
  cut(circle(36.8, -247.4, 2.8, 4.2), INK, flat);
  picture.fill(circle(38, -250, 1.8) + circle(34.6, -244.4, 1), '#ffffff', {place: head});
  cut('M26 -250C29 -258 38 -259 41.500 -252C36 -255.500 31 -255 26 -250ZM22 -267C28 -274 38 -274 43 -268C36 -270 29 -270 22 -267Z',
      INK, flat);
  cut('M50 -221C45 -221 40 -223 37 -227C38 -218 43 -213 48 -215Z', '#a83a44', flat);
  // hair, and the hood with its tip in the wind
  cut('M-16 -232C-22 -276 10 -298 46 -276C50 -272 50 -264 48 -258C42 -268 32 -274 22 -272C26 -262 14 -258 8 -246C4 -236 2 -222 4 -212C-6 -214 -14 -222 -16 -232Z',
      '#a8522c', {shadow: 4, rim: 2});
  cut('M-30 -292C-62 -312 -88 -292 -122 -306C-112 -276 -84 -256 -50 -246Z', '#333a86');
  cut('M44 -292C20 -318 -42 -316 -56 -266C-66 -228 -54 -194 -32 -182C-10 -172 16 -178 26 -190C4 -194 -10 -212 -10 -238C-10 -264 10 -282 44 -282C50 -284 49 -289 44 -292Z',
      '#4a58ac', {shadow: 9});
  cut('M44 -282C10 -282 -10 -264 -10 -238C-10 -212 4 -194 26 -190L20 -184C-6 -190 -20 -212 -20 -238C-20 -270 6 -290 44 -288Z',
      '#e8b45a', {shadow: 2, rim: 0});
  cut('M12 -262C0 -246 -2 -222 8 -206C16 -194 28 -192 36 -180C38 -194 28 -202 22 -212C14 -226 14 -244 22 -262Z',
      '#c2683a', {shadow: 5, rim: 2});
  cut = cutter(picture, place, light);
  cut('M-40 -196C-22 -176 20 -172 40 -192L44 -172C24 -150 -26 -152 -44 -172Z', '#e4524a', {shadow: 6});
  lantern(picture, ...center, 74 * scale, PALETTES.ember);
}

/** lamp: where the light is that falls on him; tilt: of his head. */
export function fox(picture, place, lamp = [-40, -200], tilt = 0) {
  const light = {lamp, from: place, reach: 280}, red = '#e0683a';
  let cut = cutter(picture, place, light);
  cut('M-26 -4C-84 8 -122 -22 -112 -70C-108 -94 -88 -104 -84 -126C-58 -104 -54 -66 -36 -44Z', red);
  cut('M-112 -70C-108 -94 -88 -104 -84 -126C-70 -114 -63 -98 -58 -84L-72 -88L-78 -70L-92 -80L-98 -60Z', CREAM,
      {rim: 0, shadow: 3});
  cut('M-40 0C-58 -34 -36 -92 0 -112C26 -112 38 -84 36 -56C36 -30 36 -14 40 0Z', red);
  cut('M-40 0C-54 -26 -34 -56 -10 -44C6 -36 8 -14 2 0Z', '#c9542e', {shadow: 4});
  cut('M6 -112C34 -108 42 -78 32 -40L24 -52L18 -36L12 -56L2 -50C0 -74 -2 -94 6 -112Z', CREAM, {shadow: 3});
  cut('M10 -46C12 -26 10 -12 10 0H40C42 -8 34 -12 32 -14C33 -28 34 -40 32 -50Z', '#d8603a', {shadow: 4});
  cut('M9 -14H33C34 -12 42 -8 40 0H10Z', '#4a2430', {shadow: 0, rim: 0});
  const head = turned(place, [2, -112], tilt);
  cut = cutter(picture, head, light);
  cut('M12 -146L24 -192L40 -144Z', '#a8422c', {shadow: 4});
  cut('M-24 -124C-24 -158 16 -168 36 -154C48 -146 62 -150 78 -154C82 -150 82 -146 79 -142C66 -124 44 -106 18 -104C-8 -102 -24 -110 -24 -124Z',
      red);
  cut('M79 -142C66 -124 44 -106 18 -104C2 -102 -10 -106 -18 -112L-8 -116L-12 -124L4 -122C24 -122 50 -132 79 -146Z',
      CREAM, {shadow: 2, rim: 0});
  cut('M-22 -134L-30 -190L12 -154Z', red);
  cut('M-16 -144L-22 -176L2 -154Z', '#4a2430', flat);
  cut(circle(78, -150, 6.4, 5.6), INK, {shadow: 2, rim: 0});
  cut(circle(30, -138, 9.4, 11.4), CREAM, flat);
  cut(circle(32.4, -139.6, 7.4, 9.6), '#e89a34', flat);
  cut(circle(33.2, -140.4, 5.2, 7.6), INK, flat);
  picture.fill(circle(35.4, -144, 2.8) + circle(31, -136, 1.5), '#ffffff', {place: head});
  cut('M18 -143C21 -153 36 -155 42 -145C35 -150 26 -150 18 -143ZM20 -156C25 -161 33 -161 38 -157C32 -158 26 -158 20 -156Z',
      INK, flat);
  cut('M74 -137C66 -130 56 -127 47 -129C52 -122 66 -124 75 -132Z', INK, {...flat, alpha: 0.8});
  cut = cutter(picture, place, light);
  cut('M-18 -108C4 -94 24 -96 38 -108L40 -96C26 -82 0 -80 -18 -94Z', '#3f8a8a', {shadow: 4});
}

/** A shepherd's crook in the ground, as high as `top`, with a lantern at x, y that hangs to its left. */
export function lamppost(picture, {x, y, scale}, ground) {
  const foot = (ground - y) / scale, place = {x, y, scale};
  cutter(picture, place, {lamp: [0, 0], reach: 240})(
      stroke([[44, foot], [38, foot * 0.4], [36, -40], [32, -62], [18, -74], [4, -68], [0, -54]], 6.4), '#8a5230',
      {rim: 2});
  lantern(picture, x, y, 74 * scale, PALETTES.ember);
}
