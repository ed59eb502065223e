// A fox that wants to know whether the medal of a new rank is gold. After a first bite, its teeth are stuck in the rim,
// and it dangles from them.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat, GOLD, INK, ribbon} from '../art/card_scenes/kit.mjs';
import {COAT, CREAM, ear, FUR, openEye, rims, SOCK} from '../art/counting_fox.mjs';
import {blend, circle, Picture, stroke, xy} from '../lib/draw.mjs';
import {WARM} from './busts.mjs';

const DARK = blend(FUR, SOCK, 0.34);

/** The size of the picture, and where on it the teeth are in the rim. The body hangs below. */
export const FOX = [486, 536];
export const BITE = [72, 115];
const SCALE = 1.34;
const NOSE_UP = 0.34; // how far the weight of the body turns the head

/** A hind leg from the hip to its limp foot, whose toes point down. */
function leg(cut, way, widths, tone, turn) {
  const foot = cut.in({at: way.at(-1), turn});
  foot('M-13 -10C-14 -20 14 -20 14 -8C16 6 21 24 17 38C12 52 -12 52 -17 38C-20 24 -14 6 -13 -10Z', SOCK, {shadow: 6});
  foot(stroke(xy([-6, 34, -6, 47]), 2.6) + stroke(xy([6, 34, 6, 47]), 2.6), '#c8707c', {...flat, alpha: 0.7});
  cut(ribbon(way, ...widths), tone, {shadow: 6});
}
/** An arm hangs, and so does its paw. */
function arm(cut, way, tone) {
  cut(circle(...way.at(-1), 12, 15), SOCK, {shadow: 5});
  cut(ribbon(way, 28, 24, 18), tone, {shadow: 6});
}
function body(cut) {
  cut(ribbon(xy([166, 196, 210, 218, 246, 202, 254, 160, 240, 122]), 22, 48, 70, 62, 8), FUR, {shadow: 8});
  cut('M214 158L229 168L241 155L256 168L281 157C287 124 264 98 232 86C217 106 208 132 214 158Z', CREAM, {shadow: 2});
  leg(cut, xy([146, 208, 132, 234, 126, 258]), [58, 42, 25], DARK, 0.24);
  arm(cut, xy([78, 92, 52, 118, 46, 150]), DARK);
  cut('M64 62C58 100 74 134 88 166C100 196 106 230 142 236C178 238 194 208 180 176C164 140 144 112 126 62Z', FUR, {shadow: 9}); // prettier-ignore
  cut('M70 74C66 104 82 136 94 164C104 190 108 216 128 224C142 200 134 168 118 138C106 114 98 96 94 74Z', CREAM, flat);
  // its waistcoat
  cut('M66 60C58 96 70 130 84 162L96 158C86 128 80 100 82 62Z', blend(COAT, '#063c50', 0.3), {shadow: 4});
  cut('M94 60C98 104 110 140 124 178C144 178 160 172 176 162C162 134 144 108 128 58Z', COAT, {shadow: 6});
  cut(ribbon(xy([96, 66, 101, 108, 112, 144, 125, 178, 150, 176, 176, 163]), 5, 7, 7, 7, 6), GOLD, {shadow: 3});
  leg(cut, xy([154, 200, 168, 238, 186, 268]), [68, 50, 27], FUR, -0.5);
  arm(cut, xy([116, 92, 128, 126, 120, 158]), FUR);
  cut('M56 58L62 88L74 82L82 104L94 88L108 104L114 84L132 92L134 70L150 68C140 54 70 44 56 58Z', CREAM, {shadow: 5});
}
/** Teeth along a jaw, which point to `side`: each has a place and a size. */
const teeth = (cut, side, all) => {
  for (const [x, y, size] of all) {
    const tooth = (by) =>
      `M${x - size * 0.36 - by} ${y}L${x} ${y + side * (size + 2 * by)}L${x + size * 0.36 + by} ${y}Z`;
    cut(tooth(2.2), '#5c2008', flat);
    cut(tooth(0), '#ffffff', flat);
  }
};
/** The lower jaw is behind the rim. */
function jaw(cut) {
  cut('M70 12L24 14C12 26 12 40 26 50L76 52Z', '#7a1a34', {shadow: 3});
  teeth(cut, -1, [[31, 50, 14]]);
  cut('M78 26C62 42 36 46 8 45C-12 44 -28 46 -31 55C-32 68 -12 74 10 74C46 76 82 68 98 44Z', CREAM, {shadow: 6});
}
function head(cut) {
  ear(cut, {at: [58, -30], turn: -0.02, size: 0.66});
  cut('M66 -52C100 -56 126 -36 132 -6L158 10L138 18L146 36L120 38C110 50 96 56 82 54C62 50 58 34 56 14C30 4 36 -48 66 -52Z', FUR, {shadow: 9}); // prettier-ignore
  cut('M60 12C82 0 112 8 152 12L138 18L146 36L120 38C110 50 96 56 82 54C66 50 60 34 60 12Z', CREAM, flat);
  ear(cut, {at: [110, -34], turn: 0.62, size: 0.64});
  teeth(cut, 1, [
    [-24, 9, 36],
    [-4, 13, 29],
    [16, 15, 26],
    [34, 15, 20],
  ]);
  cut('M50 -20C20 -24 -10 -18 -33 -8C-45 2 -42 14 -28 15C-4 17 28 21 56 22C80 20 80 -16 50 -20Z', CREAM, {shadow: 6});
  cut('M50 -20C20 -24 -10 -18 -32 -8C-12 -3 14 -4 32 3C46 8 58 6 70 2C68 -8 62 -16 50 -20Z', FUR, flat);
  for (const x of [-10, 4, 18]) cut(ribbon(xy([x, -14, x + 3, -9, x + 2, -3]), 1, 3, 1), SOCK, {...flat, alpha: 0.6}); // a wrinkled nose
  cut(circle(-37, -7, 14, 12), INK, {shadow: 2});
  cut(circle(-40, -11, 4.4, 2.6), '#ffffff', {...flat, alpha: 0.8});
  for (const eye of [[25, -30, 17, 23], [68, -30, 24, 30]]) openEye(cut, eye, [0.06, 0.4]); // prettier-ignore
  rims(cut, [[24, -29, 21, 27], [69, -29, 29, 35]], 6); // prettier-ignore
  cut(ribbon(xy([98, -24, 110, -20, 124, -10]), 6, 5, 4), GOLD, {shadow: 3});
  // it has seen how far down it is
  cut(
    ribbon(xy([10, -50, 22, -61, 40, -63]), 4, 10, 5) + ribbon(xy([60, -72, 82, -74, 102, -60]), 5, 11, 4),
    SOCK,
    flat,
  );
  cut(circle(90, 16, 14, 10), '#ff6a4a', {...flat, alpha: 0.5});
}

/** Crumbs of gold that fall out of its mouth. */
function crumbs(cut) {
  for (const [x, y, size, turn] of [
    [-34, 62, 12, 0.4],
    [-8, 88, 9, 1.2],
    [-40, 104, 7, 2.2],
    [16, 112, 12, 2.8],
    [-18, 138, 8, 0.9],
    [6, 168, 6, 1.7],
  ]) {
    const crumb = cut.in({at: [x, y], turn, size: size / 10});
    crumb('M-11 -6L-2 -11L10 -7L12 4L2 11L-9 7Z', '#f0a838', {shadow: 5});
    crumb('M-11 -6L-2 -11L10 -7L2 0L-8 1Z', '#fff0a0', flat);
  }
}

/** medal: its middle on the picture, and its radius */
export function fox(...medal) {
  const draw = (picture, paint) =>
    paintOn(picture, {light: WARM, size: 1.4}, (sheet) =>
      paint(cutter(sheet, {x: BITE[0], y: BITE[1], scale: SCALE}, WARM)),
    );
  const p = draw(new Picture(...FOX), (cut) => {
    body(cut.in({at: [-9, 14], turn: -0.14}));
    jaw(cut.in({turn: NOSE_UP}));
  });
  const rim = p.union([p.cover(circle(...medal))]);
  const shadow = p.blur(rim, 16).data.map((part, i) => part * p.data[4 * i + 3]);
  p.paint({...rim, data: shadow}, '#3c0c20');
  for (let i = 0; i < p.data.length; i++) p.data[i] *= 1 - rim.data[i >> 2];
  return draw(p, (cut) => {
    crumbs(cut);
    head(cut.in({turn: NOSE_UP}));
  });
}
