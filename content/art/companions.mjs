// Animals in dialogs, lit by a lantern. Each stands or sits on (0, 0), looks to the right and is about 200 high.
import {circle, stroke, xy} from '../lib/draw.mjs';

import {lantern, PALETTES} from './scenery.mjs';
import {cutter, flat} from './wanderers.mjs';

const INK = '#241430';
const CREAM = '#fff0d8';
const ROSE = '#e88a80';

/** The parts for drawing a head, at [x, y] of an animal and turned. */
function headOf(picture, place, [x, y], turn, lamp) {
  const {scale} = place;
  const at = {x: place.x + x * scale, y: place.y + y * scale, scale, turn};
  return {at, cut: cutter(picture, at, {lamp, from: place, reach: 280})};
}

/** A large, open eye that looks towards [dx, dy], each from -1 to 1. */
function eye(picture, {at, cut}, [x, y], r, iris, [dx, dy]) {
  const px = x + dx * r * 0.26;
  const py = y + dy * r * 0.24;
  cut(circle(x, y, r, r * 1.18), CREAM, flat);
  picture.fill(circle(px, py, r * 0.8, r * 0.96), iris, {place: at});
  picture.fill(circle(px, py, r * 0.55, r * 0.72), INK, {place: at});
  picture.fill(
    circle(px + r * 0.24, py - r * 0.36, r * 0.27) + circle(px - r * 0.26, py + r * 0.3, r * 0.13),
    '#ffffff',
    {place: at},
  );
  picture.fill(
    `M${x - r * 1.16} ${y - r * 0.3}C${x - r * 0.8} ${y - r * 1.5} ${x + r * 0.8} ${y - r * 1.5} ${x + r * 1.16} ${
      y - r * 0.3
    }C${x + r * 0.7} ${y - r * 1.16} ${x - r * 0.7} ${y - r * 1.16} ${x - r * 1.16} ${y - r * 0.3}Z`,
    INK,
    {place: at},
  );
}

function catHead(picture, place, neck, turn, lamp, look) {
  const head = headOf(picture, place, neck, turn, lamp);
  const {at, cut} = head;
  const white = '#f4e6dc';
  const patch = '#e0843f';
  (cut('M12 -36L40 -76L46 -18Z', white, {shadow: 4}), cut('M22 -38L38 -62L41 -26Z', ROSE, flat));
  cut(
    'M-46 -2C-48 -34 -22 -48 4 -46C30 -46 48 -30 48 -4C48 4 54 10 60 13C48 26 28 33 6 33C-20 33 -38 26 -56 14C-50 10 -46 4 -46 -2Z',
    white,
  );
  cut('M-45 -8C-44 -34 -22 -48 2 -46C6 -36 2 -20 -10 -14C-22 -8 -34 -12 -45 -8Z', patch, {shadow: 0, rim: 0});
  (cut('M-42 -18L-36 -80L-2 -42Z', patch, {shadow: 4}), cut('M-34 -30L-31 -62L-12 -41Z', ROSE, flat));
  (eye(picture, head, [-8, -7], 13, '#58b088', look), eye(picture, head, [31, -8], 11.5, '#58b088', look));
  cut(circle(-24, 13, 9, 5.5) + circle(43, 12, 7, 5), '#f0706a', {...flat, alpha: 0.4});
  cut(circle(9, 15, 11, 8.5) + circle(24, 15, 9.5, 8), CREAM, {shadow: 2, rim: 0});
  cut('M10 5H25C24 11 20 14 18 14C15 14 11 11 10 5Z', '#d8606a', flat);
  picture.fill('M6 20C12 26 17 24 18 18C20 24 25 26 30 19C26 32 10 33 6 20Z', '#8a2f44', {place: at});
  picture.fill(
    stroke(xy([-22, 10, -56, 2]), 1.6) +
      stroke(xy([-22, 16, -56, 18]), 1.6) +
      stroke(xy([40, 10, 68, 0]), 1.6) +
      stroke(xy([40, 16, 69, 16]), 1.6),
    CREAM,
    {place: at, alpha: 0.8},
  );
}
const collar = (cut, path, [x, y]) => {
  cut(path, '#2f8f94', {shadow: 3, rim: 1.5});
  cut(circle(x, y, 8), '#f6c453', {shadow: 3, rim: 1.5});
};

/** A sitting cat, which points with its paw in the direction of its eyes. */
export function cat(picture, place, lamp = [110, -60]) {
  const cut = cutter(picture, place, {lamp, reach: 280});
  const white = '#f4e6dc';
  const patch = '#e0843f';
  cut(
    'M-30 -4C-84 6 -118 -30 -104 -76C-98 -104 -62 -108 -60 -84C-60 -70 -76 -74 -80 -62C-84 -40 -62 -26 -34 -34Z',
    patch,
  );
  cut('M-104 -76C-98 -104 -62 -108 -60 -84C-60 -70 -76 -74 -80 -62L-88 -70L-94 -58Z', white, {shadow: 2, rim: 0});
  cut('M14 -56C20 -30 16 -14 18 0H46C49 -9 41 -14 38 -15C38 -32 42 -46 36 -66Z', '#dccbd0');
  cut('M-44 0C-62 -38 -44 -96 -8 -118C22 -120 38 -92 36 -58C35 -30 30 -12 32 0Z', white);
  cut('M-45 -2C-60 -38 -46 -80 -24 -106C-8 -92 -10 -70 -24 -56C-34 -44 -30 -20 -45 -2Z', patch, {shadow: 0, rim: 0});
  cut('M-46 0C-60 -30 -36 -60 -10 -48C10 -38 10 -13 3 0Z', white, {shadow: 5});
  cut('M4 -12C-8 -12 -14 -6 -14 0H12C14 -8 10 -12 4 -12Z', white, {shadow: 3});
  // the paw that points
  cut('M4 -100C22 -108 44 -112 62 -128C72 -138 90 -130 87 -114C82 -96 48 -74 14 -70C0 -76 -4 -92 4 -100Z', white);
  cut(circle(78, -120, 4.4, 5) + circle(70, -124, 3, 3.4) + circle(80, -129, 2.8, 3.2), ROSE, flat);
  collar(cut, 'M-22 -122C-6 -106 22 -106 36 -122L36 -110C22 -94 -8 -94 -24 -110Z', [12, -97]);
  catHead(picture, place, [10, -152], -0.12, lamp, [0.9, -0.7]);
}

/** A cat on its toes, which reaches for something above on its right. */
export function reachingCat(picture, place, lamp = [150, -90]) {
  const cut = cutter(picture, place, {lamp, reach: 330});
  const white = '#f4e6dc';
  const patch = '#e0843f';
  cut(
    'M-30 -34C-78 -22 -116 -50 -110 -96C-106 -126 -74 -124 -76 -102C-78 -90 -90 -90 -88 -74C-84 -52 -58 -52 -32 -62Z',
    patch,
  );
  cut('M-110 -96C-106 -126 -74 -124 -76 -102C-78 -90 -90 -90 -88 -74L-98 -84L-104 -70Z', white, {shadow: 2, rim: 0});
  cut('M34 -140C46 -158 58 -182 66 -206C74 -220 94 -212 90 -196C84 -166 66 -132 42 -110Z', '#e6d6d6');
  cut('M-4 -52C8 -34 10 -18 12 0H44C47 -10 38 -14 32 -15C32 -34 30 -50 20 -64Z', '#dccbd0');
  cut('M-46 -36C-48 -84 -28 -122 -4 -144C20 -152 42 -136 42 -112C40 -80 32 -52 20 -28C4 -10 -36 -12 -46 -36Z', white);
  cut('M-46 -36C-48 -84 -28 -122 -6 -142C4 -118 -12 -104 -14 -84C-16 -66 -32 -58 -46 -36Z', patch, {shadow: 0, rim: 0});
  cut('M-46 -50C-54 -26 -46 -10 -40 0H0C3 -10 -6 -15 -13 -15C-10 -32 4 -42 2 -58C-8 -74 -38 -72 -46 -50Z', white, {
    shadow: 5,
  });
  cut('M2 -130C22 -142 50 -156 76 -172C90 -180 102 -164 92 -152C70 -128 40 -108 14 -102C0 -106 -4 -122 2 -130Z', white);
  cut(circle(88, -163, 4.4) + circle(80, -168, 2.8) + circle(90, -172, 2.6), ROSE, flat);
  collar(cut, 'M-20 -142C-2 -128 24 -130 40 -146L42 -134C28 -116 -2 -114 -20 -130Z', [16, -118]);
  catHead(picture, place, [4, -170], -0.34, lamp, [1.3, -1.5]);
}

/** A sitting bear, who holds up a lantern. */
export function bear(picture, place, lamp = [112, -104], isWorried = false) {
  const cut = cutter(picture, place, {lamp, reach: 280});
  const brown = '#9a5c38';
  const dark = '#7a4530';
  cut(circle(-66, -26, 14), brown);
  cut('M-62 0C-88 -40 -72 -106 -26 -122C30 -128 62 -92 66 -48C68 -24 64 -10 58 0Z', brown, {shadow: 9});
  cut(circle(6, -46, 38, 40), '#d8a06a', {shadow: 0, rim: 0});
  // one arm rests, the other holds the lantern's stick
  cut('M-46 -100C-74 -92 -86 -62 -74 -36C-64 -18 -42 -24 -44 -42C-48 -58 -40 -70 -28 -80Z', dark, {shadow: 5});
  cut(stroke(xy([88, 2, 88, -140, 92, -156, 104, -162, 114, -154]), 6), '#7a4a30', {rim: 2});
  cut('M24 -106C50 -108 74 -100 94 -92C108 -86 104 -62 90 -62C66 -62 44 -66 26 -76Z', brown, {shadow: 6});
  for (const [x, turned] of xy([-34, -3, 40, 3])) {
    cut(circle(x, -14, 25, 22), dark, {shadow: 6});
    cut(
      circle(x + turned, -11, 12, 10) + circle(x - 12, -26, 4.4) + circle(x, -29, 4.4) + circle(x + 12, -26, 4.4),
      '#e8b98a',
      flat,
    );
  }
  cut('M-34 -122C-12 -100 26 -102 46 -118L48 -100C28 -82 -16 -82 -38 -102Z', '#d8453f', {shadow: 5});
  cut('M-24 -98L-46 -52L-30 -46L-22 -54L-12 -48L-4 -92Z', '#c23a3c', {shadow: 4});
  const head = headOf(picture, place, [6, -150], 0.06, lamp);
  const face = head.cut;
  for (const x of [-34, 38]) {
    face(circle(x, -36, 17), brown, {shadow: 4});
    face(circle(x + 1, -34, 9), '#e0a078', flat);
  }
  face('M-52 2C-54 -34 -26 -48 4 -48C34 -48 56 -32 54 2C52 28 28 38 4 38C-22 38 -50 28 -52 2Z', brown);
  face(circle(16, 14, 25, 19), '#eec79a', {shadow: 3, rim: 0});
  face(circle(-34, 14, 10, 6) + circle(46, 12, 6, 5), '#f0605e', {...flat, alpha: 0.4});
  (eye(picture, head, [-14, -8], 11.5, '#8a5a24', [0.9, -0.6]),
    eye(picture, head, [34, -9], 10.5, '#8a5a24', [0.9, -0.6]));
  face(
    isWorried
      ? 'M-28 -24C-20 -30 -10 -36 -3 -38C-8 -32 -18 -25 -28 -24ZM24 -39C31 -37 40 -32 47 -26C39 -27 29 -33 24 -39Z'
      : 'M-27 -27C-20 -35 -8 -35 -2 -29C-10 -31 -19 -30 -27 -27ZM24 -30C30 -36 40 -36 46 -29C39 -32 31 -32 24 -30Z',
    INK,
    flat,
  );
  face('M8 2C12 -2 28 -2 31 2C32 9 24 13 20 13C15 13 8 9 8 2Z', INK, {shadow: 0, rim: 0});
  face(
    isWorried
      ? 'M8 26C13 17 28 17 34 26C28 22 14 22 8 26Z'
      : 'M4 19C12 26 18 24 20 16C22 24 30 25 36 18C32 33 10 34 4 19Z',
    '#7a2a34',
    flat,
  );
  lantern(picture, place.x + 114 * place.scale, place.y - 112 * place.scale, 62 * place.scale, PALETTES.ember);
}
export const worriedBear = (picture, place) => bear(picture, place, undefined, true);
