// The faces of leaders. They are drawn like the toys that stand on the stage (people.mjs of the fighters): round, with
// large clean eyes, a small nose and one line as a mouth. Lids, cheeks and nose are shades of their own skin. A face is
// about 230 units high, its middle is at 0, 0, and it looks to the right.
import {blend, circle, color, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {moved, within, without} from '../paper.mjs';

const WHITE = '#fff6ea';
const TEETH = '#fff4e6';

/** Paints a soft round stroke on what is there. at: its middle; size: half its width and height */
export const soft = ({picture, place: {x, y, turn, sx, sy}}, [u, v], size, tone, alpha) =>
  picture.dab({x, y, turn, scale: Math.abs(sy)}, [u * Math.sign(sx * sy), v], size, tone, alpha);

/** Returns paint(shape, tone, alpha, blur), which only paints inside `outer`, with soft edges if there is a blur. */
export const onto = ({picture, place}, outer) => {
  const sheet = picture.cover(outer, place);
  const scale = Math.abs(place.sy);
  return (shape, tone, alpha, blur = 0) => {
    const radius = blur * scale;
    const mask = picture.cover(shape, place, 2 * radius);
    picture.paint(within(radius >= 1 ? picture.blur(mask, radius) : mask, sheet), tone, {isFlat: true, alpha});
  };
};

/** The colours of a face's lines and of a mouth. */
const tonesOf = ({skin, ink = '#34101c'}) => ({
  line: blend(skin, ink, 0.86),
  mouth: blend(skin, '#5a0c28', 0.8),
  lips: blend(skin, '#8a3430', 0.4), // they are only seen in a beard
  throat: blend(skin, '#4a0824', 0.88),
  tongue: blend(skin, '#f0585c', 0.76),
});

/**
 * Paints the edges of a sheet as if it were a round toy: shade at the side that looks away from the light, and a thin
 * bright edge at the other one. The light is where the face looks.
 */
function bend({picture, place}, shape, {shade, light}) {
  const scale = Math.abs(place.sy);
  const sheet = picture.cover(shape, place);
  const edge = (x, y, blur, tone) => {
    const radius = Math.max(1, blur * scale);
    const beside = picture.blur(picture.cover(moved(shape, x, y), place, 2 * radius), radius);
    picture.paint(without(sheet, beside), tone, {isFlat: true, alpha: 0.5});
  };
  edge(10, -10, 16, shade);
  edge(-4, 3, 4, light);
}

// ---- eyes, 54 wide, with the nose at the right
/** high, low: how far an eye reaches above and below its middle */
const eyeShape = (high, low) =>
  `M-27 3C-28 ${-high * 0.6} -15 ${-high} 1 ${-high}C17 ${-high} 27 ${-high * 0.6} 26 3C26 ${low * 0.7} 14 ${low} 0 ${low}C-15 ${low} -26 ${low * 0.7} -27 3Z`;
/**
 * Open eyes. high, low: how far they are open; lid: how far the upper lid is down; iris: its size; tilt: how far the inner
 * end is down; gaze: where the eye looks, as parts of its radius
 */
const OPEN = {
  open: {},
  wide: {high: 31, low: 28, iris: 0.84},
  worried: {high: 28, iris: 0.94, tilt: -0.14, gaze: [0.3, 0.1]},
  sad: {lid: 9, tilt: -0.16, gaze: [0.12, 0.3]},
  wild: {lid: 10, tilt: 0.2, gaze: [0.3, 0.06]},
  starry: {high: 30, low: 27, iris: 1.1, hasStars: true},
  aside: {lid: 6, gaze: [-0.6, 0]},
  glad: {low: 15},
  low: {lid: 17, gaze: [0.16, 0.5]},
  keen: {lid: 8, low: 19, tilt: 0.13, gaze: [0.5, 0.04]},
  narrow: {lid: 15, low: 13, tilt: 0.16, gaze: [0.5, 0.1]},
  lofty: {lid: 15, low: 20, tilt: 0.03, gaze: [0.5, 0.3]},
};
/** Eyes that are shut: they laugh, are squeezed, or rest. */
const SHUT = {
  smile: line([-29, 12, -19, -5, 0, -12, 19, -5, 28, 12], 4, 8, 8.4, 8, 4),
  hurt: line([-27, -16, 0, -5, 23, 4, 0, 12, -25, 21], 3.6, 7.6, 8, 7.6, 3.6),
  shut: line([-30, -1, -17, 11, 0, 15, 17, 11, 28, 0], 4, 8, 9, 8, 4),
};
/** The lashes of eyes that are shut, at their outer end, and the fold of the lid above. */
const SHUT_LASHES = {
  smile: [
    line([-27, 10, -35, 9, -42, 3], 5, 5, 1.4) + line([-22, 1, -28, -2, -33, -7], 4, 4, 1.2),
    [-19, -17, 0, -25, 18, -18],
  ],
  shut: [
    line([-28, 0, -37, 4, -45, 3], 5, 5, 1.4) + line([-21, 8, -29, 14, -36, 15], 4, 4, 1.2),
    [-20, -9, 0, -15, 19, -9],
  ],
};
const EACH = {sly: ['narrow', 'keen'], wink: ['glad', 'smile'], 'open smile': ['glad', 'smile']};

/** A large iris with its pupil, without highlights. paint: as `onto` returns it; r: half its width */
export function iris(paint, [x, y], r, tone) {
  paint(circle(x, y, r, r * 1.1), blend(tone, '#1c0c24', 0.7));
  paint(circle(x, y + r * 0.1, r * 0.84, r * 0.92), tone);
  paint(circle(x, y + r * 0.5, r * 0.6, r * 0.46), blend(tone, '#fff0b0', 0.4));
  paint(circle(x, y, r * 0.54, r * 0.62), INK);
}

/** side: where the light is, 1 for the nose */
function openEye(
  own,
  look,
  {high = 25, low = 23, lid = 0, iris: wide = 1, tilt = 0, gaze: [aside, down], hasStars, side},
) {
  const {skin, eye, lid: usualLid = 0, hasLashes, isTearful} = look;
  const top = -high + Math.max(lid, usualLid * 40); // of what is seen
  const put = own.in({turn: tilt});
  const shape = eyeShape(high, low);
  put(shape, WHITE, flat);
  const paint = onto(put, shape);
  const [x, y] = [aside * 14, down * 10 + (top + high) * 0.3];
  const r = 20.4 * wide;
  iris(paint, [x, y], r, eye);
  if (hasStars) paint(star(x - side * 6, y + 8, 7, 2.6, 4), '#ffffff');
  paint(circle(x + side * 6.6, y - 7.4, hasStars ? 7.4 : 6), '#ffffff');
  if (isTearful) paint(line([-24, low - 8, 0, low - 1, 22, low - 8], 3, 8, 3), '#d8f0ff');
  const arch = (by) => [-28, 2 + by, -19, top * 0.66 + by, 0, top + by, 18, top * 0.72 + by, 28, 2 + by];
  if (top > -high)
    paint(`M-40 -60H40V4L28 2C22 ${top * 0.8} 14 ${top} 0 ${top}C-14 ${top} -22 ${top * 0.7} -28 2L-40 4Z`, blend(skin, '#8a2444', 0.18)); // prettier-ignore
  const {line: inked} = tonesOf(look);
  put(line(arch(-1), 4, 7, 7.6, 6, 2.4), inked, flat);
  if (hasLashes) put(`M-18 ${top * 0.76 - 3}C-26 ${top * 0.5 - 2} -31 ${top * 0.4} -39 ${top * 0.5}C-38 ${top * 0.16} -34 3 -27 6Z`, inked, flat); // prettier-ignore
}

/** Places of the eye that is near, and of the other one. The face is turned a little. */
const EYES = [
  {at: [-31, -2], size: 1.06},
  {at: [55, -2], size: 1.04, flip: -0.9},
];
/** gaze: where they look, -1 to 1, instead of the usual place */
export function eyes(own, look, name, gaze) {
  const {eyeSize = 1, opened} = look;
  EYES.forEach((usual, i) => {
    const eye = own.in(usual).in({size: eyeSize});
    const kind = EACH[name]?.[i] ?? name;
    if (SHUT[kind]) {
      const [lashes, fold] = (look.hasLashes && SHUT_LASHES[kind]) || [''];
      if (fold) eye(line(fold, 1.6, 4, 1.6), blend(look.skin, '#a03a34', 0.4), flat);
      eye(SHUT[kind] + lashes, tonesOf(look).line, flat);
      return;
    }
    const [x, y] = OPEN[kind].gaze ?? gaze?.map((by) => by * 0.5) ?? [0.2, 0.04];
    openEye(eye, look, {...OPEN[kind], ...opened?.[kind], gaze: [i ? -x : x, y], side: i ? -1 : 1});
  });
}

// ---- brows
/** How much brows are raised, and how far their inner ends are down. Two more numbers are for the far brow. */
const BROWS = {
  level: [0, 0],
  up: [8, -0.1],
  angry: [-8, 0.34],
  sad: [5, -0.36],
  doubt: [10, -0.12, -3, 0.18],
  keen: [-7, 0.24],
  sly: [-9, 0.33, 14, -0.14],
  dare: [-8, 0.3, 3, 0.16],
  lofty: [9, -0.04, 2, 0.2],
};
export function brows(own, look, name) {
  const {hair, browTone = blend(hair, '#1c0818', 0.5)} = look;
  const [thick, up = 0, tilt = 0] = look.brow;
  const [near, turn, far = near, farTurn = turn] = BROWS[name];
  const wide = 5 + thick * 0.42;
  const shape = line([-25, 7, -9, -3, 8, -4, 25, 3], wide * 0.5, wide, wide, wide * 0.5);
  own(shape, browTone, {at: [-34, -49 - up - near], turn: turn + tilt, ...flat});
  own(shape, browTone, {at: [57, -50 - up - far], turn: -farTurn - tilt, size: 0.94, flip: -1, ...flat});
}

// ---- mouths, about 60 wide
/** The opening, where its upper teeth end if they are seen, and where the tongue is. */
const OPENINGS = {
  talk: ['M-21 -6C-8 -10 12 -11 25 -9C25 10 16 20 2 20C-12 20 -22 10 -21 -6Z', undefined, 22],
  laugh: ['M-34 -13C-14 -5 18 -6 38 -17C41 14 24 33 3 33C-19 33 -36 15 -34 -13Z', 1, 32],
  giggle: ['M-27 -10C-11 -3 14 -5 31 -14C34 10 20 25 3 25C-14 25 -28 12 -27 -10Z', 0, 25],
  roar: ['M-26 -14C-12 -21 18 -22 31 -16C40 4 31 31 4 33C-25 32 -37 8 -26 -14Z', -8, 32],
  cry: ['M-26 17C-30 -6 -14 -16 3 -16C21 -16 33 -6 30 15C18 9 -13 10 -26 17Z', undefined, 22],
  dare: ['M-25 -4C-8 3 18 -2 39 -20C43 6 25 25 6 24C-10 23 -22 12 -25 -4Z', 9, 30],
  oh: [circle(5, 4, 12, 15), undefined, 20],
  hurt: ['M-20 10C-22 -6 -9 -13 6 -13C20 -14 31 -8 30 4C28 14 16 12 4 12C-7 12 -18 18 -20 10Z', undefined, 20],
};
/** The line of a closed mouth. */
const CLOSED = {
  wobble: [-24, 7, -12, -2, 3, 3, 15, -3, 27, 3],
  pout: [-17, 7, -4, -1, 10, -1, 22, 6],
  smile: [-28, -8, -15, 4, 3, 8, 20, 3, 32, -11],
  calm: [-21, -3, -7, 4, 9, 4, 25, -5],
  smirk: [-23, 1, -4, 7, 16, 2, 32, -14],
  firm: [-21, 1, 2, 3, 26, -2],
  sly: [-22, 5, -6, 9, 13, 5, 28, -7, 36, -21],
  proud: [-22, 1, -8, 6, 11, 4, 25, -5, 33, -16],
};
/** Names that only people who aren't leaders have shapes for (faces.mjs beside this folder). */
const ALIKE = {merry: 'laugh', grin: 'giggle', frown: 'pout', small: 'firm'};
export function mouth(own, look, name) {
  const {rests, lips, hasFangs, isBearded} = look;
  const kind = name === 'calm' ? rests : (ALIKE[name] ?? name);
  const on = own.in(lips ?? (isBearded ? {at: [14, 70]} : {at: [13, 67], size: 0.9}));
  const tones = tonesOf(look);
  if (CLOSED[kind]) {
    if (isBearded) on(line(CLOSED[kind], 13, 18, 19, 18, 13), tones.lips, flat);
    on(line(CLOSED[kind], 4, 6.6, 6.6, 6.6, 4), tones.mouth, flat);
    if (kind === 'sly') on(line([28, -27, 38, -22, 44, -13], 2, 5, 2), tones.mouth, flat); // the cheek's fold
    if (hasFangs && /smi|sly/.test(kind)) on('M12 6L18 18L25 1Z', TEETH, flat);
    return;
  }
  const [opening, teeth, tongue] = OPENINGS[kind];
  if (isBearded) on(moved(opening, 0, 0.6, 0, 1.16), tones.lips, flat);
  on(opening, tones.throat, flat);
  const paint = onto(on, opening);
  paint(circle(4, tongue, 20, 14), tones.tongue);
  if (teeth === undefined) return;
  paint(`M-50 -40H50L38 -16C20 ${teeth} -16 ${teeth + 1} -37 -11Z`, TEETH); // they are thin at both ends
  if (hasFangs) paint(`M-22 ${teeth - 6}L-16 ${teeth + 10}L-10 ${teeth - 3}ZM16 ${teeth - 3}L22 ${teeth + 9}L28 ${teeth - 8}Z`, TEETH); // prettier-ignore
}

// ---- heads
/**
 * The outline of a face that looks to the right. All are round like those of toys. cheek, jaw, chin: how much wider than
 * usual; long: where the chin ends
 */
export const outline = ({cheek = 0, jaw = 0, chin = 0, long = 118}) => {
  const end = 108 + (long - 118) * 0.4;
  const [c, j, k] = [cheek * 0.4, jaw * 0.4, chin * 0.8];
  return (
    `M-86 -24C-92 -98 -44 -118 8 -118C62 -118 92 -92 89 -34C90 -16 ${92 + c} 0 ${91 + c} 22` +
    `C${88 + c + j} ${end - 44} ${56 + j + k} ${end} 14 ${end}` +
    `C${-30 - j - k} ${end} ${-76 - j} ${end - 38} ${-84 - j} 26C-87 8 -85 -8 -86 -24Z`
  );
};
export function skin(own, look) {
  look.ear?.(own, look);
  const {picture} = own;
  const {depth} = picture;
  const {face, skin: tone, isBearded} = look;
  picture.depth = depth * 0.24; // its edges are bent below
  own(face, tone, {shadow: 10});
  picture.depth = depth;
  bend(own, face, {shade: blend(tone, '#a03048', 0.6), light: blend(tone, '#fff4d8', 0.7)});
  const paint = onto(own, face);
  if (!isBearded) for (const [x, r] of [[-50, 19], [78, 15]]) paint(circle(x, 42, r, 14), blend(tone, '#f4504c', 0.6), 0.44, 6); // prettier-ignore
  look.mark?.(own, look);
}
/** Light from behind, along the upper and near edge of a sheet. */
function rim({picture, place}, shape, tone, alpha, wide = 4) {
  const beside = picture.cover(moved(shape, wide, wide * 0.6), place);
  picture.paint(without(picture.cover(shape, place), beside), tone, {isFlat: true, alpha});
}
/** Ways of strands that spread from x, y to each of `ends`. They bend around the head. */
export const fan = ([x, y], ends) => xy(ends).map(([u, v]) => [x, y, (x + u) * 0.58, (y + v) * 0.58, u, v]);
/**
 * Parts a sheet of hair into a few bold locks. ways: of strands, from the roots to the tips; every third one is a line
 * between two locks
 */
function strands(own, shape, hair, ways, hasGloss) {
  const paint = onto(own, shape);
  const [red, green] = color(hair);
  const pale = 0.12 + 0.5 * Math.max(red, green) ** 2; // dark hair shines less
  const [deep, bright] = [blend(hair, '#4a1034', 0.42), blend(hair, '#fffbe0', pale)];
  for (const way of ways.filter((_, i) => i % 3 === 1)) paint(line(way, 0.6, 3, 7, 6), deep, 0.6);
  if (hasGloss) for (const way of ways.filter((_, i) => i % 3 !== 1)) paint(line(way, 1, 9, 7, 1), bright, 0.62, 2);
  rim(own, shape, bright, 0.5);
}
/** Hair behind the face: its colour, the strands, and how deep its shadow is */
export function locks(own, shape, hair, ways, shadow = 10, hasGloss = false) {
  own(shape, hair, {shadow});
  strands(own, shape, hair, ways, hasGloss);
}
/**
 * Hair in front of the forehead, with its clear shade on the skin. ways: those of `strands`; more: other sheets of this
 * hair with their ways
 */
export function comb(own, {skin: tone, face, hair, hasGloss}, shape, ways, ...more) {
  const sheets = [[shape, ways], ...more];
  const onSkin = onto(own, face);
  for (const [sheet] of sheets) onSkin(moved(sheet, -3, 11), blend(tone, '#98284c', 0.56), 0.56, 3);
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.4; // locks are thin, so they would get dark on one side
  for (const [sheet, its] of sheets) locks(own, sheet, hair, its, 4, hasGloss);
  picture.depth = depth;
}
/** Sizes of noses, which are small and round. */
const NOSES = {small: 0.78, straight: 0.94, pointed: 0.88, button: 0.86};
export function nose(own, {skin: tone, nose: kind, isBearded}) {
  const on = own.in(isBearded ? {at: [20, 31], size: 1.8} : {at: [27, 31], size: NOSES[kind]});
  on(circle(0, 0, 14, 11), blend(tone, '#e8583c', 0.22), {shadow: 4});
  on(circle(4, -4.4, 4.6, 3), blend(tone, '#fff0d8', 0.6), flat);
}
