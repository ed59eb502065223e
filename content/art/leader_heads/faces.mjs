// The faces of leaders. All of a face is made of shades of its own skin: lids, lips, cheeks and nose. So every skin gets
// a friendly face, which is read from afar and stays likeable when it is large. A face is about 230 units high, its middle
// is at 0, 0, and it looks to the right.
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

/** The colours of a face's lines and lips. */
const tonesOf = ({skin, isBearded, hasLashes, ink = '#34101c'}) => ({
  line: blend(skin, ink, 0.86),
  lips: isBearded ? blend(skin, '#f08878', 0.3) : blend(skin, '#b8203c', hasLashes ? 0.5 : 0.16),
  mouth: blend(skin, '#5a0c28', 0.8),
  light: blend(skin, '#fff0e4', 0.6),
  throat: blend(skin, '#400822', 0.92),
  tongue: blend(skin, '#e0505c', 0.7),
});

// ---- eyes, 54 wide, with the nose at the right
const EYE = 'M-28 4C-21 -10 -9 -18 4 -17C16 -16 23 -6 26 6C18 13 7 16 -4 15C-14 14 -22 10 -28 4Z';
/** Cheeks that smile lift the lower lid. */
const GLAD_EYE = 'M-28 4C-21 -10 -9 -17 4 -16C16 -15 23 -6 26 5C16 4 6 4 -4 5C-14 6 -22 7 -28 4Z';
const WIDE_EYE = 'M-27 4C-23 -14 -9 -24 4 -23C16 -22 24 -10 26 5C18 17 6 21 -4 20C-14 19 -23 14 -27 4Z';
/** The upper lid of an eye that is `high` above its middle. outer: where its lashes end */
const lidOf = (high, [x, y]) =>
  `M${x} ${y}C-34 2 -31 3 -28 5C-21 ${-4 - high * 0.4} -9 ${5 - high} 4 ${5 - high}C15 ${5 - high} 22 -4 27 8C28 -8 18 ${-high - 2} 4 ${-high - 3}C-10 ${-high - 3.4} -21 ${-high * 0.8} -29 -5C${x * 0.9} ${y + 2} ${x} ${y} ${x} ${y}Z`;
/**
 * Open eyes. iris: its size; lid: how far the upper lid is down; tilt: how far its inner end is down; gaze: where the
 * eye looks, as parts of its radius
 */
const OPEN = {
  open: {},
  wide: {isWide: true, iris: 0.9},
  worried: {isWide: true, iris: 0.94, tilt: -0.14, gaze: [0.36, 0.12]},
  sad: {lid: 5, tilt: -0.18, gaze: [0.14, 0.4]},
  wild: {lid: 4, tilt: 0.16, gaze: [0.34, 0]},
  starry: {isWide: true, iris: 1.12, hasStars: true},
  aside: {lid: 4, gaze: [-0.46, 0]},
  glad: {isGlad: true},
  low: {lid: 10, gaze: [0.2, 0.5]},
};
/** Eyes that are shut: they laugh, are squeezed, or rest. */
const SHUT = {
  smile: line([-31, 10, -20, -4, 0, -11, 19, -6, 29, 8], 3, 7, 7.6, 6.6, 2),
  hurt: line([-28, -16, 0, -6, 25, 3, 0, 8, -26, 15], 3, 7.6, 8, 7.6, 3),
  shut: line([-33, -1, -20, 9, 0, 13, 18, 9, 29, 0], 3, 6.4, 7.4, 6, 2),
};
const EACH = {wink: ['glad', 'smile'], 'open smile': ['glad', 'smile']};

function openEye(own, look, {lid = 0, iris = 1, tilt = 0, gaze: [aside, down], hasStars, isWide, isGlad}) {
  const {skin, eye, lid: usualLid = 0, hasLashes, isTearful} = look;
  const closed = Math.max(lid, usualLid * 38);
  const put = own.in({turn: tilt});
  const deep = blend(skin, '#8a2444', 0.5);
  const high = isWide ? 23 : 17;
  const shape = isWide ? WIDE_EYE : isGlad ? GLAD_EYE : EYE;
  put(line([-27, -high * 0.86, -9, -high - 8, 9, -high - 8, 26, -high * 0.5], 1, 2.6, 2.6, 1), deep, {
    alpha: hasLashes ? 0.6 : 0.4,
    ...flat,
  });
  put(shape, WHITE, flat);
  const paint = onto(put, shape);
  const [x, y] = [aside * 20 - 1, down * 12 - 2 + closed * 0.4];
  const r = 16 * iris;
  paint(circle(x, y, r, r * 1.06), blend(eye, '#1c0c24', 0.66));
  paint(circle(x, y + 1.4, r * 0.84, r * 0.9), blend(eye, '#3c2030', 0.1));
  paint(circle(x, y + r * 0.56, r * 0.58, r * 0.38), blend(eye, '#fff0b0', 0.44), 0.8, 2);
  paint(circle(x, y, r * 0.46, r * 0.5), INK);
  paint(`M-40 -50H40V${closed - high + 13}C20 ${closed - high + 7} -14 ${closed - high + 5} -40 ${closed + 8}Z`, '#54305c', 0.42, 2); // prettier-ignore
  if (hasStars) paint(star(x - 5, y + 6, 6, 2.2, 4), '#ffffff');
  paint(circle(x + 5.4, y - 5.6, hasStars ? 5.4 : 4), '#ffffff');
  if (isTearful) paint(line([-24, 11, 0, 17, 20, 11], 3, 6, 3), '#e8f8ff');
  if (closed) paint(`M-44 -50H44V${closed - high + 6}C24 ${closed - high} -14 ${closed - high} -44 ${closed + 4}Z`, blend(skin, '#8a2444', 0.2)); // prettier-ignore
  const lower = isWide ? 21 : isGlad ? 6 : 16;
  put(line([-22, isGlad ? 7 : 11, -6, lower, 10, lower - 2, 25, 7], 0.8, 2.4, 2.4, 0.8), deep, {alpha: 0.8, ...flat});
  put(lidOf(high - closed, hasLashes ? [-38, -5] : [-30, 4]), tonesOf(look).line, flat);
}

/** Places of the eye that is near, and of the other one. The face is seen from the side. */
const EYES = [
  {at: [-30, -4], size: 1.12},
  {at: [52, -5], size: 1.08, flip: -0.82},
];
/** gaze: where they look, -1 to 1, instead of the usual place */
export function eyes(own, look, name, gaze) {
  const {skin, hasLashes, eyeSize = 1} = look;
  EYES.forEach((usual, i) => {
    const eye = own.in(usual).in({size: eyeSize});
    const kind = EACH[name]?.[i] ?? name;
    const isMerry = kind === 'smile' || kind === 'glad';
    if (isMerry) soft(eye, [-2, 26], [27, 13], blend(skin, '#f4504c', 0.6), 0.5); // the cheek rises
    if (SHUT[kind]) {
      if (hasLashes && kind === 'smile')
        eye('M-24 -1C-30 1 -35 1 -40 -2C-38 5 -35 9 -29 11Z', tonesOf(look).line, flat);
      eye(SHUT[kind], tonesOf(look).line, flat);
    } else {
      const [x, y] = OPEN[kind].gaze ?? gaze?.map((by) => by * 0.42) ?? [0.22, 0.04];
      openEye(eye, look, {...OPEN[kind], gaze: [i ? -x : x, y]});
    }
  });
}

// ---- brows
/** How much brows are raised, and how far their inner ends are down. Two more numbers are for the far brow. */
const BROWS = {level: [0, 0], up: [9, -0.1, 5, -0.02], angry: [-9, 0.34], sad: [6, -0.36], doubt: [12, -0.12, -4, 0.2]};
export function brows(own, look, name) {
  const {hair, browTone = blend(hair, '#1c0818', 0.5)} = look;
  const [thick, up = 0, tilt = 0] = look.brow;
  const [near, turn, far = near, farTurn = turn] = BROWS[name];
  const lies = {shadow: 1.5}; // a sheet of its own, which has the same colour on skin and on hair
  const shape = line([-32, 8, -15, -4, 8, -5, 30, 2], thick * 0.2, thick * 0.66, thick * 0.84, thick * 0.5);
  own(shape, browTone, {at: [-34, -48 - up - near], turn: turn + tilt, ...lies});
  own(shape, browTone, {at: [55, -50 - up - far], turn: -farTurn - tilt, size: 0.92, flip: -1, ...lies});
}

// ---- mouths, about 80 wide
/** The opening, where its upper teeth end if they are seen, and where the tongue is. */
const OPENINGS = {
  talk: ['M-24 -6C-8 -10 12 -11 27 -9C26 8 17 19 2 19C-13 19 -25 9 -24 -6Z', 1, 28],
  laugh: ['M-38 -12C-16 -4 18 -5 40 -17C43 10 25 31 2 31C-20 31 -39 13 -38 -12Z', 8, 35],
  giggle: ['M-30 -9C-12 -2 14 -4 32 -14C35 8 20 23 2 23C-15 23 -31 10 -30 -9Z', 7, 29],
  roar: ['M-28 -14C-12 -21 18 -22 32 -16C41 4 32 30 4 32C-26 31 -39 8 -28 -14Z', -6, 34],
  cry: ['M-26 17C-30 -6 -14 -16 3 -16C21 -16 33 -6 30 15C18 9 -13 10 -26 17Z', undefined, 26],
  oh: [circle(5, 4, 12, 15), undefined, 22],
  hurt: ['M-20 8C-22 -6 -9 -13 6 -13C20 -14 31 -8 30 2C28 13 16 14 4 13C-7 12 -18 16 -20 8Z', undefined, 23],
};
/** The line between closed lips, and its widths. */
const CLOSED = {
  wobble: [[-26, 7, -12, -2, 4, 0, 17, -3, 29, 2], 2, 5, 5, 5, 2],
  pout: [[-17, 7, -4, -1, 12, -1, 24, 6], 2, 6, 6, 2],
  smile: [[-34, -8, -17, 2, 3, 5, 20, 1, 35, -12], 2, 5, 5, 4, 2],
  calm: [[-25, -3, -9, 2, 9, 2, 27, -6], 2, 5, 4, 2],
  smirk: [[-26, 1, -6, 5, 16, 1, 34, -13], 2, 5, 5, 2],
  firm: [[-26, 1, 0, 2, 29, -3], 2, 5, 2],
};
/** Lips along that line. */
function closedLips(on, way, tones) {
  const mid = (way[0] + way.at(-2)) / 2;
  const along = (size, down) => way.map((v, i) => (i % 2 ? v + down : mid + (v - mid) * size));
  on(line(along(0.84, -2.6), 1, 8, 6, 8, 1), tones.lips, {alpha: 0.8, ...flat});
  on(line(along(0.72, 5), 1, 10, 12, 9, 1), blend(tones.lips, tones.light, 0.2), {alpha: 0.8, ...flat});
  soft(on, [mid + 3, way[5] + 7], [9, 3], tones.light, 0.7);
}
/** Names that only people who aren't leaders have shapes for (faces.mjs beside this folder). */
const ALIKE = {merry: 'laugh', grin: 'giggle', frown: 'pout', small: 'firm'};
export function mouth(own, look, name) {
  const {rests, lips, hasFangs, isBearded} = look;
  const kind = name === 'calm' ? rests : (ALIKE[name] ?? name);
  const on = own.in(lips ?? (isBearded ? {at: [14, 70]} : {at: [13, 67], size: 0.84}));
  const tones = tonesOf(look);
  if (CLOSED[kind]) {
    const shape = line(...CLOSED[kind]);
    if (isBearded) on(moved(shape, 0, 6, 0, 1.04), tones.lips, flat);
    else closedLips(on, CLOSED[kind][0], tones);
    on(shape, tones.mouth, flat);
    if (hasFangs && /smi/.test(kind)) on('M15 4L20 16L26 0Z', TEETH, flat);
    return;
  }
  const [opening, teeth, tongue] = OPENINGS[kind];
  if (/laugh|giggle/.test(kind) && !isBearded && !look.eyeSize) {
    // cheeks fold beside a mouth that laughs, but not those of children
    const by = kind === 'laugh' ? 0 : -8;
    const folds = line([-43 - by, -26, -50 - by, -15, -48 - by, -3], 1, 4, 1) + line([45 + by, -30, 52 + by, -20, 51 + by, -9], 1, 4, 1); // prettier-ignore
    on(folds, blend(look.skin, '#c03c50', 0.5), {alpha: 0.36, ...flat});
  }
  on(moved(opening, 0, 0.6, 0, 1.12), tones.lips, flat);
  on(opening, tones.throat, flat);
  const paint = onto(on, opening);
  paint(circle(4, tongue, 21, 16), tones.tongue);
  paint(circle(5, tongue - 7, 11, 5), tones.light, 0.3, 3);
  if (teeth === undefined) return;
  // they are thin at both ends, and the lip shades them
  const edge = (by) => `M-50 -40H50L38 -16C20 ${teeth + by} -16 ${teeth + by + 1} -37 -11Z`;
  paint(edge(0), TEETH);
  paint(edge(-8), blend(TEETH, '#a05a70', 0.4), 0.6, 2);
  if (hasFangs) paint(`M-22 ${teeth - 6}L-16 ${teeth + 9}L-10 ${teeth - 3}ZM16 ${teeth - 3}L22 ${teeth + 8}L28 ${teeth - 8}Z`, TEETH); // prettier-ignore
}

// ---- heads
/**
 * The outline of a face that looks to the right: forehead, brow, cheekbone and chin, then the jaw and temple that are
 * near. cheek, jaw, chin: how much wider than usual; long: where the chin ends
 */
export const outline = ({cheek = 0, jaw = 0, chin = 0, long = 118}) =>
  `M-84 -30C-92 -102 -40 -118 12 -118C62 -118 88 -92 86 -48C86 -34 80 -22 ${81 + cheek / 2} -8` +
  `C${83 + cheek} 4 ${87 + cheek} 14 ${85 + cheek} 26C${80 + cheek} 50 ${68 + jaw} ${long - 44} ${52 + jaw} ${long - 22}` +
  `C${42 + jaw / 2 + chin} ${long - 8} ${32 + chin} ${long} 20 ${long}` +
  `C${-4 - chin} ${long - 2} ${-36 - jaw / 2 - chin} ${long - 22} ${-56 - jaw} ${long - 50}` +
  `C${-74 - jaw / 2} ${long - 76} ${-80 - jaw / 3} 8 -84 -30Z`;
/** The side that looks away from the light, from the temple over the cheek to the jaw. */
const SIDE = 'M-110 -130H-48C-62 -90 -68 -50 -66 -16C-64 14 -52 34 -30 58C-16 76 -2 96 24 122L-60 150H-110Z';
const JAW = 'M-130 10C-84 20 -70 50 -54 72C-34 98 -6 110 20 110C40 110 58 98 76 70L110 150H-130Z';
/** The form of skin: brow, cheekbones, jaw and chin. The light is where the face looks. */
function formSkin(own, {skin, face, isBearded}) {
  const paint = onto(own, face);
  const shade = blend(skin, '#8a2040', 0.66);
  const light = blend(skin, '#ffecc0', 0.7);
  const red = blend(skin, '#f0504c', 0.7);
  paint(SIDE, shade, 0.4, 14);
  paint(JAW, shade, 0.3, 9);
  paint('M-100 -130H100V-66C60 -50 -40 -46 -100 -30Z', shade, 0.36, 14); // below the hair
  // eyes lie deeper than brow and cheeks
  for (const [at, size] of [[[-32, -10], [38, 26]], [[54, -11], [27, 24]]]) soft(own, at, size, shade, 0.3); // prettier-ignore
  soft(own, [84, -36], [16, 34], shade, 0.4);
  soft(own, [28, -52], [26, 18], light, 0.4);
  if (isBearded) return;
  soft(own, [-20, 30], [30, 18], light, 0.4); // cheekbones
  soft(own, [66, 22], [14, 20], light, 0.4);
  for (const [at, size] of [[[-34, 40], [36, 19]], [[62, 40], [23, 18]]]) soft(own, at, size, red, 0.38); // prettier-ignore
  soft(own, [21, 98], [18, 10], light, 0.5); // the chin
  soft(own, [20, 86], [18, 5], shade, 0.3);
}
export function skin(own, look) {
  look.ear?.(own, look);
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.5; // its forms are painted below
  own(look.face, look.skin, {shadow: 10});
  picture.depth = depth;
  formSkin(own, look);
  look.mark?.(own, look);
}
/** Light from behind, along the upper and near edge of a sheet. */
function rim({picture, place}, shape, tone, alpha, wide = 4) {
  const beside = picture.cover(moved(shape, wide, wide * 0.6), place);
  picture.paint(without(picture.cover(shape, place), beside), tone, {isFlat: true, alpha});
}
/** Ways of strands that spread from x, y to each of `ends`. They bend around the head. */
export const fan = ([x, y], ends) => xy(ends).map(([u, v]) => [x, y, (x + u) * 0.58, (y + v) * 0.58, u, v]);
/** Paints strands inside a sheet of hair. ways: the points of each; every second one is bright */
function strands(own, shape, hair, ways) {
  const paint = onto(own, shape);
  const [red, green] = color(hair);
  const pale = 0.12 + 0.5 * Math.max(red, green) ** 2; // dark hair shines less
  const [deep, bright] = [blend(hair, '#4a1034', 0.4), blend(hair, '#fffbe0', pale)];
  ways.forEach((way, i) =>
    i % 2 ? paint(line(way, 1, 4, 6, 1), bright, 0.6) : paint(line(way, 2, 8, 10, 1), deep, 0.42),
  );
  rim(own, shape, blend(hair, '#fff4ff', pale + 0.1), 0.6);
}
/** Hair behind the face: its colour, the strands, and how deep its shadow is */
export function locks(own, shape, hair, ways, shadow = 10) {
  own(shape, hair, {shadow});
  strands(own, shape, hair, ways);
}
/**
 * Hair in front of the forehead, with its clear shade on the skin. ways: those of `strands`; more: other sheets of this
 * hair with their ways
 */
export function comb(own, {skin: tone, face, hair}, shape, ways, ...more) {
  const sheets = [[shape, ways], ...more];
  const onSkin = onto(own, face);
  for (const [sheet] of sheets) {
    onSkin(moved(sheet, -4, 22), blend(tone, '#a8344c', 0.5), 0.36, 9);
    onSkin(moved(sheet, -3, 12), blend(tone, '#98284c', 0.56), 0.6, 4);
  }
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.4; // locks are thin, so they would get dark on one side
  for (const [sheet, its] of sheets) locks(own, sheet, hair, its, 4);
  picture.depth = depth;
}
/** Noses that point to the right: the place of the tip, the size, and how long the bridge is. */
const NOSES = {
  small: [29, 27, 0.86, 40],
  straight: [31, 30, 0.96, 56],
  pointed: [34, 31, 0.98, 52],
  button: [29, 28, 0.94, 30],
};
/** What is seen of a nose above a moustache. */
const BULB = 'M-4 29C0 17 30 10 41 22C52 25 51 41 41 43C29 49 8 48 -2 43C-9 39 -9 33 -4 29Z';
export function nose(own, {skin: tone, nose: kind, isBearded}) {
  const shade = blend(tone, '#8a2040', 0.62);
  const light = blend(tone, '#fff2d4', 0.8);
  if (isBearded) {
    own(BULB, blend(tone, '#e8603c', 0.16), {shadow: 5});
    soft(own, [26, 30], [16, 14], blend(tone, '#ff6a50', 0.3), 0.9);
    soft(own, [30, 25], [9, 7], light, 0.9);
    return;
  }
  const [x, y, size, long] = NOSES[kind];
  const on = own.in({at: [x, y], size});
  const paint = onto(on, circle(0, 0, 120));
  paint(`M-14 ${-long}C-16 -28 -24 -10 -26 2C-24 12 -14 14 -4 12C-8 2 -10 -22 -8 ${-long + 4}Z`, shade, 0.5, 4); // the side in the shade
  paint('M-24 8C-16 16 0 16 8 8C6 20 -18 22 -24 8Z', shade, 0.6, 3);
  soft(on, [-4, -long / 2], [6, long / 2], light, 0.55);
  soft(on, [-2, 1], [13, 12], blend(tone, '#ff6a50', 0.34), 0.5);
  soft(on, [0, -2], [8, 8], light, 0.8);
  const dark = blend(tone, '#7a1838', 0.66);
  on(line([-25, 3, -22, 10, -15, 10], 1, 3.6, 1), dark, flat);
  on(line([-6, 12, 2, 11, 7, 5], 1, 3, 1), dark, {alpha: 0.8, ...flat});
}
