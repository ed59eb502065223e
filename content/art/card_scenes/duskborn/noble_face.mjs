// The face of the Duchess of the Red Tide. Its forms are planes of light and shade. Units are those of leaders' faces.
import {blend, circle} from '../../../lib/draw.mjs';
import {line} from '../../brushes.mjs';
import {onto, soft} from '../../leader_heads/faces.mjs';
import {flat} from '../kit.mjs';

const SKIN = '#f9cba0';
const EYES = '#c01c3c';
const SHADE = '#a8405c'; // of skin
const INK = '#5a2a22';
const FACE =
  'M-84 -40C-84 -104 -40 -122 10 -122C58 -122 84 -94 83 -50C83 -38 77 -28 77 -14C79 -2 86 8 83 24C80 46 68 68 52 88C42 101 32 110 20 110C0 109 -34 90 -56 62C-76 38 -84 4 -84 -40Z';

// ---- the face
export const skin = (own) => {
  own('M-96 -8C-108 -22 -112 4 -104 20C-98 34 -84 36 -78 26Z', blend(SKIN, SHADE, 0.2), {shadow: 4}); // an ear
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.5; // its forms are painted below
  own(FACE, SKIN, {shadow: 8});
  picture.depth = depth;
  const paint = onto(own, FACE);
  const light = '#fff0cc';
  // the side that looks away from the light, from the temple over the cheek to the jaw
  paint(
    'M-100 -130L-50 -130C-62 -90 -66 -50 -62 -16C-60 14 -48 34 -26 56C-12 74 0 92 26 116L-60 130L-110 60Z',
    SHADE,
    0.26,
    14,
  );
  paint('M-40 60C-16 88 4 98 24 99C40 97 50 86 60 72L62 124H-50Z', SHADE, 0.15, 9); // below the jaw
  for (const [at, size] of [[[-30, -8], [36, 26]], [[54, -10], [26, 24]]]) soft(own, at, size, SHADE, 0.3); // prettier-ignore
  soft(own, [34, -70], [50, 40], light, 0.55);
  soft(own, [-18, 30], [32, 20], light, 0.5); // cheekbones
  soft(own, [66, 20], [15, 22], light, 0.4);
  soft(own, [-30, 42], [32, 19], '#f0605c', 0.38);
  soft(own, [66, 42], [18, 18], '#f0605c', 0.36);
  soft(own, [24, 97], [20, 10], light, 0.6); // the chin
  soft(own, [26, 84], [20, 6], SHADE, 0.3);
};
export const nose = (own) => {
  const paint = onto(own, FACE);
  paint('M24 -22C22 0 16 18 14 30C16 40 26 42 36 40C32 30 30 6 32 -18Z', SHADE, 0.42, 4); // the side in the shade
  paint('M16 36C24 44 40 44 48 36C46 48 22 50 16 36Z', SHADE, 0.5, 3);
  soft(own, [36, 4], [6, 30], '#fff4d8', 0.6);
  soft(own, [40, 28], [9, 9], '#fff4d8', 0.8);
  own(line([15, 31, 18, 38, 25, 38], 1, 3.4, 1), blend(SKIN, '#7a2038', 0.6), flat);
  own(line([34, 40, 42, 39, 47, 33], 1, 2.6, 1), blend(SKIN, '#7a2038', 0.5), flat);
};

// ---- eyes. The near one is 50 wide, with the nose at its right
const EYE = 'M-27 4C-20 -8 -8 -15 4 -14C15 -13 22 -5 25 6C17 12 6 14 -4 13C-14 12 -22 9 -27 4Z';
const lidOf = (lid) => {
  const high = 14 - lid;
  return `M-38 -3C-33 2 -30 2 -26 4C-20 ${-4 - high * 0.4} -9 ${-high + 5} 4 ${-high + 5}C14 ${-high + 5} 21 -4 26 7C26 -8 17 ${-high - 1.6} 4 ${-high - 2.6}C-9 ${-high - 3} -20 ${-high * 0.8} -28 -6C-32 -3 -35 -3 -38 -3Z`;
};
/** lid: how far the upper lid is down; aside, down: where the eye looks */
function eye(put, lid, aside, down) {
  put(line([-25, -12.6, -8, -23, 8, -23, 24, -8.4], 1, 3, 3, 1), blend(SKIN, SHADE, 0.6), {alpha: 0.7, ...flat});
  put(EYE, '#fdf1e8', flat);
  const paint = onto(put, EYE);
  const [x, y] = [aside * 20 - 1, down * 12 - 2 + lid * 0.4];
  const r = 15.4;
  paint(circle(x, y, r, r * 1.08), blend(EYES, '#34100c', 0.72));
  paint(circle(x, y + 1.4, r * 0.84, r * 0.9), EYES);
  paint(circle(x, y + r * 0.56, r * 0.6, r * 0.4), '#ffd878', 0.8, 2);
  paint(circle(x, y, r * 0.46, r * 0.5), '#2a1018');
  paint(`M-40 -40H40V${lid - 2}C20 ${lid - 8} -14 ${lid - 10} -40 ${8 + lid}Z`, '#5a3060', 0.42, 2);
  paint(circle(x + 5.4, y - 5.4, 4.2), '#ffffff');
  paint(circle(x - 5, y + 6, 2), '#fff4d0');
  if (lid) paint(`M-44 -40H44V${lid - 8}C24 ${lid - 14} -14 ${lid - 14} -44 ${lid + 4}Z`, blend(SKIN, SHADE, 0.16));
  put(line([-20, 14, -4, 16, 10, 13.6, 23, 8], 0.6, 2, 2, 0.6), blend(SKIN, SHADE, 0.6), {alpha: 0.8, ...flat});
  put(lidOf(lid), INK, flat);
}
/** isAside: she looks back, away from where her face is turned */
export const eyes = (own, isAside) => {
  const [lid, x, y] = isAside ? [3, -0.5, 0] : [0, 0.26, 0.04];
  eye(own.in({at: [-27, -4], size: 1.08}), lid, x, y);
  eye(own.in({at: [54, -5], size: 1.04, flip: -0.76}), lid, -x, y);
};
