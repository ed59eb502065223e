// The Counting Fox's head, turned half to the right. counting_fox.mjs has the one that looks at the viewer.
import {circle, stroke, xy} from '../lib/draw.mjs';
import {line} from './brushes.mjs';
import {flat, GOLD, INK} from './card_scenes/kit.mjs';
import {CREAM, ear, FUR, openEye, rims, SOCK} from './counting_fox.mjs';
import {onto} from './leader_heads/faces.mjs';

const HEAD =
  'M-6 -128C66 -132 112 -104 124 -58C132 -34 140 -22 152 -12C186 -8 212 6 218 26C222 44 210 58 194 62C188 100 160 130 116 148C78 164 30 172 -10 172C-70 168 -122 146 -144 94C-158 98 -174 98 -194 94C-186 82 -178 70 -170 58C-186 56 -198 48 -210 34C-178 26 -152 0 -144 -34C-130 -92 -78 -126 -6 -128Z';
const CHEEKS =
  'M-210 34C-152 34 -112 10 -70 8C-30 8 20 22 72 10L218 26C222 44 210 58 194 62C188 100 160 130 116 148C78 164 30 172 -10 172C-70 168 -122 146 -144 94C-158 98 -174 98 -194 94C-186 82 -178 70 -170 58C-186 56 -198 48 -210 34Z';
/** The fur on its snout, which hides a part of the far eye. */
const BRIDGE =
  'M40 18C46 0 62 -14 84 -17C110 -20 140 -22 166 -14C192 -8 212 4 218 26C190 14 160 18 128 16C98 14 70 22 40 18Z';

/** The eye that is near, and the other one. */
const EYES = [
  [-6, -44, 44, 48],
  [99, -56, 30, 40],
];
/** An open mouth. opening: its shape; tongue: its place and size */
function open(own, opening, [x, y, wide, high]) {
  own(opening, '#5c1030', {shadow: 3});
  onto(own, opening)(circle(x, y, wide, high), '#f4707c', 1);
  own('M58 84L70 110L84 88ZM140 84L150 102L160 76Z', '#fffdf4', {shadow: 3});
}
const MOUTHS = {
  grits(own) {
    const opening = 'M40 82C80 88 130 82 174 70C178 100 150 132 104 136C66 136 42 114 40 82Z';
    own(opening, '#5c1030', {shadow: 3});
    const inside = onto(own, opening);
    inside('M48 84C84 94 134 88 170 76C170 102 146 124 104 128C74 128 52 110 48 84Z', '#fffdf4');
    inside(stroke(xy([40, 94, 62, 118, 82, 100, 102, 120, 122, 101, 142, 115, 154, 92, 176, 102]), 5), '#5c1030');
  },
  smiles: (own) =>
    open(own, 'M46 82C80 92 134 86 172 70C170 104 144 128 108 130C74 130 50 110 46 82Z', [108, 132, 40, 24]),
  laughs: (own) =>
    open(own, 'M36 80C80 90 134 86 178 70C182 106 146 142 98 146C60 146 36 118 36 80Z', [98, 146, 50, 32]),
};
const CALM_BROWS = line([-50, -122, -10, -132, 34, -118], 6, 15, 8) + line([78, -122, 104, -128, 126, -116], 6, 12, 6);
const FIERCE_BROWS =
  line([-76, -118, -30, -120, 40, -84], 10, 24, 18) + line([72, -82, 104, -104, 128, -104], 14, 18, 8);
const LOOKS = {
  strikes: {mouth: MOUTHS.grits, gaze: [0.36, 0.24], isFierce: true, slipped: {at: [4, 12], turn: 0.04}},
  smiles: {mouth: MOUTHS.smiles, gaze: [0.3, 0.1]},
  laughs: {mouth: MOUTHS.laughs, gaze: [0.3, 0.1]},
};

/** look: strikes, smiles or laughs */
export function foxHeadAside(own, look) {
  const {mouth, gaze, isFierce, slipped = {}} = LOOKS[look];
  ear(own, {at: [70, -88], turn: 0.3, size: 0.9});
  ear(own, {at: [-92, -84], turn: -0.46, flip: -1, size: 1.08});
  own(HEAD, FUR, {shadow: 12});
  own(CHEEKS, CREAM, {shadow: 4});
  for (const eye of EYES) openEye(own, eye, gaze, isFierce);
  mouth(own);
  own(line([28, 74, 44, 84, 84, 90, 132, 84, 176, 70, 188, 58], 4, 9, 8, 7, 7, 4), SOCK, flat);
  own(BRIDGE, FUR, flat);
  own(line([96, -12, 128, -16, 166, -9, 190, 0], 2, 6, 6, 2), '#ffc060', {...flat, alpha: 0.7});
  own('M184 -6C196 -18 224 -8 228 12C228 30 210 38 196 32C182 26 176 6 184 -6Z', INK, {shadow: 5});
  own(circle(202, 1, 10, 5.4), '#ffffff', {...flat, alpha: 0.85});
  const glasses = own.in(slipped);
  glasses(line([-62, -48, -110, -58, -140, -62], 10, 9, 7) + line([46, -44, 58, -52, 70, -48], 8, 9, 8), GOLD, {
    shadow: 4,
  });
  rims(glasses, [
    [-6, -42, 56, 58],
    [102, -54, 37, 48],
  ]);
  own(isFierce ? FIERCE_BROWS : CALM_BROWS, SOCK, {shadow: 4});
}
