// The Counting Fox turned half to the right: its head, and how it sits. counting_fox.mjs has the fox that looks at the
// viewer.
import {circle, stroke, xy} from '../lib/draw.mjs';
import {line} from './brushes.mjs';
import {flat, GOLD, INK} from './card_scenes/kit.mjs';
import {COAT, CREAM, ear, FUR, openEye, rims, SOCK} from './counting_fox.mjs';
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
  laughs: (own) =>
    open(own, 'M36 80C80 90 134 86 178 70C182 106 146 142 98 146C60 146 36 118 36 80Z', [98, 146, 50, 32]),
  screams(own) {
    own('M22 78C10 150 40 226 104 232C176 236 208 150 192 66Z', CREAM, {shadow: 6}); // its jaw
    open(own, 'M36 80C80 90 134 86 178 70C192 140 162 210 106 212C52 208 28 140 36 80Z', [106, 204, 50, 42]);
  },
};
const CALM_BROWS = line([-50, -122, -10, -132, 34, -118], 6, 15, 8) + line([78, -122, 104, -128, 126, -116], 6, 12, 6);
const FIERCE_BROWS =
  line([-76, -118, -30, -120, 40, -84], 10, 24, 18) + line([72, -82, 104, -104, 128, -104], 14, 18, 8);
const SCARED_BROWS =
  line([-70, -104, -30, -132, 30, -146], 6, 15, 9) + line([82, -142, 108, -136, 130, -118], 7, 12, 6);
const LOOKS = {
  strikes: {
    mouth: MOUTHS.grits,
    gaze: [0.4, 0.08],
    isFierce: true,
    brows: FIERCE_BROWS,
    slipped: {at: [4, 12], turn: 0.04},
  },
  grins: {gaze: [0.3, 0.16]},
  laughs: {mouth: MOUTHS.laughs, gaze: [0.3, 0.1]},
  examines: {mouth: MOUTHS.laughs, gaze: [0.46, 0]},
  screams: {mouth: MOUTHS.screams, gaze: [-0.34, -0.16], brows: SCARED_BROWS, slipped: {at: [2, -10], turn: -0.07}},
};

/** look: strikes, grins, laughs, examines, or screams and looks back */
export function foxHeadAside(own, look) {
  const {mouth, gaze, isFierce, brows = CALM_BROWS, slipped = {}} = LOOKS[look];
  ear(own, {at: [70, -88], turn: 0.3, size: 0.9});
  ear(own, {at: [-92, -84], turn: -0.46, flip: -1, size: 1.08});
  own(HEAD, FUR, {shadow: 12});
  own(CHEEKS, CREAM, {shadow: 4});
  for (const eye of EYES) openEye(own, eye, gaze, isFierce);
  mouth?.(own);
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
  own(brows, SOCK, {shadow: 4});
}

/**
 * The fox sits on 0, 0, and its neck is at 2, -112. tilt: how far its head is turned; large: the size of its head;
 * hasTail: false if the tail is somewhere else
 */
export function sittingFox(own, look, {tilt = 0, large = 0.28, hasTail = true} = {}) {
  if (hasTail) {
    own('M-26 -4C-84 8 -134 -26 -122 -76C-116 -102 -96 -112 -94 -136C-64 -110 -56 -70 -34 -48Z', FUR, {shadow: 8});
    own('M-122 -76C-116 -102 -96 -112 -94 -136C-78 -122 -70 -106 -64 -92L-78 -96L-84 -76L-100 -90L-108 -64Z', CREAM, {shadow: 3}); // prettier-ignore
  }
  own('M-40 0C-62 -36 -38 -96 2 -114C32 -110 44 -76 40 -48C40 -28 40 -12 42 0Z', FUR, {shadow: 9});
  own('M4 -112C32 -106 42 -74 36 -42L-2 -40C-8 -70 -6 -96 4 -112Z', CREAM, flat);
  // its waistcoat
  own('M36 -98C46 -80 46 -54 42 -30L30 -32C36 -54 36 -78 28 -104Z', COAT, {shadow: 4});
  own('M2 -114C-36 -98 -58 -48 -44 -12C-26 -14 -4 -22 10 -36C14 -60 14 -88 10 -112Z', COAT, {shadow: 6});
  own(line([8, -108, 13, -70, 9, -38, -14, -22, -44, -12], 5, 6, 6, 6, 5), GOLD, {shadow: 3});
  own(circle(13, -60, 4) + circle(12, -46, 4), GOLD, {shadow: 3});
  own('M-44 0C-58 -30 -34 -58 -8 -46C10 -36 12 -14 4 0Z', FUR, {shadow: 6});
  own('M-20 2C-22 -10 -8 -16 6 -14C18 -12 20 -2 16 2Z', SOCK, {shadow: 4});
  own('M12 -48C10 -28 12 -12 12 0H43C45 -10 36 -14 36 -18C38 -30 40 -42 38 -52Z', FUR, {shadow: 5});
  own('M11 -20H36C38 -12 48 -8 44 2H12Z', SOCK, {shadow: 3});
  const neck = own.in({at: [2, -112], turn: tilt});
  neck('M-24 -10C-30 8 -28 20 -34 32L-14 26L-8 42L8 30L20 44L26 26L40 28C36 10 38 0 32 -10Z', CREAM, {shadow: 5});
  foxHeadAside(neck.in({at: [8, 28 - 172 * large], size: large}), look);
}
