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

/** Returns paint(shape, tone, alpha), which only paints inside `outer`. */
const inside = ({picture, place}, outer) => {
  const sheet = picture.cover(outer, place);
  return (shape, tone, alpha) => picture.paint(within(picture.cover(shape, place), sheet), tone, {isFlat: true, alpha});
};

/** The colours of a face's lines and lips. */
const tonesOf = ({skin, isBearded, hasLashes, ink = '#2a0c22'}) => ({
  line: blend(skin, ink, 0.86),
  lips: isBearded ? blend(skin, '#f08878', 0.3) : blend(skin, '#b8203c', hasLashes ? 0.42 : 0.24),
  mouth: blend(skin, '#5a0c28', 0.8),
  light: blend(skin, '#fff0e4', 0.6),
  throat: blend(skin, '#4a0a26', 0.84),
  tongue: blend(skin, '#e0505c', 0.7),
});

// ---- eyes, 64 wide, with the nose at the right
const EYE = 'M-32 2C-25 -15 -11 -23 5 -23C20 -23 29 -11 33 6C25 16 14 20 0 20C-15 20 -25 13 -32 2Z';
/** A smile lifts the lower lid. */
const GLAD_EYE = 'M-32 2C-25 -15 -11 -23 5 -23C20 -23 29 -11 33 6C22 8 12 10 0 10C-13 10 -24 7 -32 1Z';
const LOWER_LID = line([-32, 3, -18, 15, 0, 20.4, 17, 17, 33, 6], 3, 4, 4, 3.4, 1);
const GLAD_LOWER_LID = line([-32, 2, -18, 7.6, 0, 10.4, 16, 9, 33, 6], 3, 4.4, 4.4, 3.4, 1);
const LID = 'M-40 1C-31 -20 -15 -31 6 -31C22 -31 31 -15 36 7C35 8.500 33 8.500 32 6C28 -12 19 -23 4 -23C-12 -23 -24 -12 -31 4C-35 7 -42 5 -40 1Z'; // prettier-ignore
const LASHES = 'M-22 -21C-30 -20 -38 -22 -44 -27C-43 -20 -40 -14 -36 -9C-41 -9 -45 -10 -48 -12C-46 -5 -41 0 -34 3Z';
const FOLD = 'M-40 -9C-32 -31 -14 -41 7 -41C25 -40 36 -28 40 -7C30 -24 18 -32 4 -32C-13 -32 -28 -23 -40 -9Z';
/**
 * Open eyes. size: of the eye; iris: its size; lid: how much of the eye the upper lid covers; tilt: how far its inner end
 * is down; gaze: where the eye looks, as parts of its radius
 */
const OPEN = {
  open: {},
  wide: {size: 1.13, iris: 0.82, lid: 0},
  worried: {size: 1.04, iris: 0.9, tilt: -0.16, gaze: [0.36, 0.12]},
  sad: {lid: 0.2, tilt: -0.2, gaze: [0.14, 0.36]},
  wild: {lid: 0.14, tilt: 0.18, gaze: [0.34, 0]},
  starry: {size: 1.1, iris: 1.12, lid: 0, hasStars: true},
  aside: {lid: 0.14, gaze: [-0.42, -0.06]},
  glad: {iris: 1.08, lid: 0, isGlad: true},
  low: {lid: 0.4, gaze: [0.2, 0.4]},
};
/** Eyes that are shut: they laugh, are squeezed, or rest. */
const SHUT = {
  smile: line([-34, 11, -23, -5, 0, -13, 22, -7, 33, 9], 4, 8, 9, 8, 3),
  hurt: line([-30, -19, 0, -8, 27, 3, 0, 9, -28, 18], 4, 9, 9, 9, 4),
  shut: line([-36, -2, -22, 10, 0, 15, 20, 10, 32, 0], 4, 8, 9, 8, 3),
};
const EACH = {wink: ['open', 'smile'], 'open smile': ['open', 'smile']};

function openEye(own, {skin, eye, lid: usualLid = 0, ink: usualInk, hasLashes, isTearful, eyeSize = 1}, kind) {
  const {
    size = 1,
    iris = 1,
    lid = usualLid,
    tilt = 0,
    gaze: [aside, down],
    hasStars,
    isGlad,
  } = kind;
  const put = own.in({size: size * eyeSize, turn: tilt});
  const ink = tonesOf({skin, ink: usualInk}).line;
  put(FOLD, blend(skin, '#7a1c44', hasLashes ? 0.26 : 0.2), flat);
  const shape = isGlad ? GLAD_EYE : EYE;
  put(shape, WHITE, flat);
  const paint = inside(put, shape);
  paint('M-40 -30H-16C-22 -8 -22 4 -14 24H-40Z', blend(WHITE, '#8a6a9c', 0.24)); // the white is round
  paint(moved(LID, 0, 8), blend(WHITE, '#5a3a7c', 0.4)); // the lid's shadow
  const [x, y] = [aside * 24, down * 14 - 2];
  const ring = 20.6 * iris;
  paint(circle(x, y, ring, ring * 1.04), blend(eye, '#14082c', 0.66));
  paint(circle(x, y + 1.6, ring * 0.84, ring * 0.88), eye);
  paint(circle(x, y + ring * 0.56, ring * 0.6, ring * 0.36), blend(eye, '#fffbd0', 0.46));
  paint(circle(x, y, ring * 0.48, ring * 0.52), INK);
  paint(moved(LID, 0, 5), INK, 0.2);
  if (hasStars) paint(star(x - 7, y + 8, 7, 2.4, 4), '#ffffff');
  paint(circle(x + 6.4, y - 6.4, hasStars ? 8 : 5.6), '#ffffff');
  if (isTearful) paint(line([-26, 15, 0, 23, 24, 14], 4, 8, 4), '#e8f8ff');
  put(isGlad ? GLAD_LOWER_LID : LOWER_LID, blend(skin, '#7a1c44', 0.5), flat);
  const closed = lid * 38;
  if (lid > 0.1) paint(`M-44 -40H44V${closed - 4}C30 ${closed - 24} -20 ${closed - 28} -44 ${closed + 4}Z`, blend(skin, '#7a1c44', 0.16)); // prettier-ignore
  put(LID, ink, {at: [0, closed], ...flat});
  if (hasLashes) put(LASHES, ink, {at: [0, closed], ...flat});
}

/** Places of the eye that is near, and of the other one. */
const EYES = [
  {at: [-32, -4]},
  {at: [50, -5], size: 0.98, flip: -0.84}, // the face is seen from the side
];
/** gaze: where they look, -1 to 1, instead of the usual place */
export function eyes(own, look, name, gaze) {
  EYES.forEach((usual, i) => {
    const eye = own.in(usual);
    const kind = EACH[name]?.[i] ?? name;
    if (SHUT[kind]) {
      if (kind !== 'hurt') eye(moved(FOLD, 0, kind === 'shut' ? 12 : 5), blend(look.skin, '#7a1c44', 0.2), flat);
      if (look.hasLashes && kind === 'smile')
        eye('M-26 -6C-32 -4 -40 -4 -48 -8C-46 2 -40 8 -32 11Z', tonesOf(look).line, flat);
      eye(SHUT[kind], tonesOf(look).line, flat);
    } else {
      const [x, y] = OPEN[kind].gaze ?? gaze?.map((by) => by * 0.42) ?? [0.2, 0.06];
      openEye(eye, look, {...OPEN[kind], gaze: [i ? -x : x, y]});
    }
  });
}

// ---- brows
/** How much brows are raised, and how far their inner ends are down. Two more numbers are for the far brow. */
const BROWS = {level: [0, 0], up: [11, -0.1], angry: [-9, 0.34], sad: [6, -0.36], doubt: [12, -0.12, -4, 0.2]};
export function brows(own, look, name) {
  const {hair, browTone = blend(hair, '#1c0818', 0.5)} = look;
  const [thick, up = 0, tilt = 0] = look.brow;
  const [near, turn, far = near, farTurn = turn] = BROWS[name];
  const lies = {shadow: 1.5}; // a sheet of its own, which has the same colour on skin and on hair
  const shape = line([-33, 8, -12, -4, 12, -4, 32, 3], thick * 0.3, thick * 0.9, thick, thick * 0.6);
  own(shape, browTone, {at: [-38, -56 - up - near], turn: turn + tilt, ...lies});
  own(shape, browTone, {at: [53, -58 - up - far], turn: -farTurn - tilt, size: 0.92, flip: -1, ...lies});
}

// ---- mouths, about 80 wide
/** The opening, where its upper teeth end, and where the tongue is. */
const OPENINGS = {
  talk: ['M-24 -8C-8 -12 14 -13 28 -10C28 8 18 22 2 22C-14 22 -26 10 -24 -8Z', -2, 30],
  laugh: ['M-40 -12C-16 -3 20 -4 42 -17C46 14 26 33 2 33C-21 33 -42 16 -40 -12Z', 1],
  giggle: ['M-28 -8C-10 -2 14 -3 30 -11C32 12 18 23 2 23C-14 23 -29 12 -28 -8Z', -2, 30],
  roar: ['M-30 -16C-14 -24 20 -25 34 -18C43 4 34 34 4 36C-28 35 -42 8 -30 -16Z', -11],
  cry: ['M-31 22C-35 -8 -17 -20 3 -20C24 -20 38 -8 34 20C22 10 -17 11 -31 22Z', -14],
  oh: [circle(5, 4, 13, 17)],
  hurt: ['M-28 -10C-10 -17 16 -18 36 -14C44 -4 42 12 34 17C14 11 -8 12 -26 19C-38 14 -38 -3 -28 -10Z', 40],
};
/** The line between closed lips, and its widths. */
const CLOSED = {
  wobble: [[-30, 7, -20, -2, -9, 4, 3, -3, 14, 4, 25, -3, 34, 4], 4, 7, 7, 7, 7, 7, 4],
  pout: [[-17, 8, -4, -1, 12, -1, 24, 7], 3, 7, 7, 3],
  smile: [[-36, -9, -18, 4, 5, 7, 26, 1, 39, -13], 5, 5, 6, 5, 4],
  calm: [[-27, -3, -9, 3, 10, 3, 29, -6], 4, 5, 5, 3],
  smirk: [[-28, 2, -6, 6, 18, 1, 38, -14], 3, 6, 6, 4],
  firm: [[-28, 1, 0, 2, 31, -3], 4, 6, 4],
};
/** Lips along that line, which a wavy one doesn't have. */
function closedLips(on, way, tones) {
  const mid = (way[0] + way.at(-2)) / 2;
  const along = (size, down) => way.map((v, i) => (i % 2 ? v + down : mid + (v - mid) * size));
  on(line(along(0.84, -3), 1, 9, 8, 9, 1), tones.lips, flat);
  on(line(along(0.74, 5.6), 1, 11, 13, 10, 1), blend(tones.lips, tones.light, 0.2), flat);
}
/** Names that only people who aren't leaders have shapes for (faces.mjs beside this folder). */
const ALIKE = {merry: 'laugh', grin: 'giggle', frown: 'pout', small: 'firm'};
export function mouth(own, look, name) {
  const {rests, lips, hasFangs, isBearded} = look;
  const kind = name === 'calm' ? rests : (ALIKE[name] ?? name);
  const on = own.in(lips ?? (isBearded ? {at: [14, 70]} : {at: [13, 67], size: 0.84}));
  const tones = tonesOf(look);
  if (CLOSED[kind]) {
    const [way] = CLOSED[kind];
    const shape = line(...CLOSED[kind]);
    if (isBearded) on(moved(shape, 0, 6, 0, 1.04), tones.lips, flat);
    else if (way.length < 12) closedLips(on, way, tones);
    else on(line([-13, 16, 3, 18, 19, 14], 3, 8, 3), tones.lips, {alpha: 0.5, ...flat});
    on(shape, tones.mouth, flat);
    if (hasFangs && /smi/.test(kind)) on('M15 4L20 16L26 0Z', TEETH, flat);
    return;
  }
  const [opening, teeth, tongue = 36] = OPENINGS[kind];
  on(moved(opening, 0, 1, 0, 1.15), tones.lips, flat);
  on(opening, tones.throat, flat);
  const paint = inside(on, opening);
  paint(circle(4, tongue, 22, 17), tones.tongue);
  if (teeth === undefined) return;
  paint(`M-50 -40H50V${teeth - 8}C20 ${teeth + 3} -14 ${teeth + 3} -50 ${teeth - 4}Z`, TEETH);
  if (kind === 'hurt') {
    const gaps = [-22, -9, 5, 19, 31].map((x) => line([x, -20, x + 1, 24], 1.6, 1.6)).join('');
    paint(gaps, blend(TEETH, tones.mouth, 0.15));
    paint(line([-40, 4, -12, -1, 14, -3, 44, 0], 3, 4, 4, 3), blend(TEETH, tones.mouth, 0.6));
  }
  if (hasFangs && kind !== 'hurt') paint(`M-22 ${teeth - 6}L-16 ${teeth + 12}L-10 ${teeth - 3}ZM16 ${teeth - 3}L22 ${teeth + 11}L28 ${teeth - 8}Z`, TEETH); // prettier-ignore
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
/** Returns plane(shape, tone, alpha, blur), which paints inside `outer` with a soft edge. */
const planes = ({picture, place}, outer) => {
  const sheet = picture.cover(outer, place);
  const scale = Math.abs(place.sy);
  return (shape, tone, alpha, blur) => {
    const edge = Math.max(1, blur * scale);
    const mask = picture.blur(picture.cover(shape, place, 2 * edge), edge);
    picture.paint(within(mask, sheet), tone, {isFlat: true, alpha});
  };
};
/** The side of the head behind temple, cheekbone and jaw, which looks away from the light. */
const SIDE =
  'M-130 -130H-50C-62 -96 -72 -70 -74 -40C-75 -20 -76 -4 -70 10C-60 28 -44 46 -34 66C-26 84 -12 102 14 112L10 150H-130Z';
const JAW = 'M-130 10C-84 20 -70 50 -54 72C-34 98 -6 110 20 110C40 110 58 98 76 70L110 150H-130Z';
/** The form of skin: planes of brow, cheekbones, jaw and chin. The light is where the face looks. */
function formSkin(own, {skin, face, isBearded}) {
  const plane = planes(own, face);
  const warm = blend(skin, '#c43c34', 0.5);
  const shade = blend(skin, '#7a1c4c', 0.6);
  const light = blend(skin, '#fff2d4', 0.6);
  plane(moved(SIDE, 20, 4), warm, 0.34, 14);
  plane(moved(SIDE, 9, 2), shade, 0.5, 6);
  plane(moved(SIDE, -14, 0), shade, 0.34, 12);
  plane(JAW, shade, 0.36, 10);
  rim(own, face, blend(skin, '#ffe8ff', 0.6), 0.5, 3);
  // eyes lie deeper than brow and cheeks
  plane('M-70 -26C-58 -44 -26 -46 4 -30C8 -16 8 -4 2 8C-16 20 -58 20 -70 2Z', warm, 0.4, 10);
  plane('M22 -30C42 -46 66 -42 82 -26L82 4C66 18 36 18 26 6Z', warm, 0.34, 9);
  soft(own, [14, -60], [56, 30], light, 0.5);
  if (isBearded) return;
  for (const [at, size] of [[[-42, 40], [32, 22]], [[62, 38], [24, 22]]]) soft(own, at, size, blend(skin, '#f03c48', 0.46), 0.5); // prettier-ignore
  soft(own, [-44, 26], [24, 10], light, 0.6);
  soft(own, [64, 24], [16, 10], light, 0.75);
  soft(own, [22, 99], [17, 10], light, 0.6);
}
export function skin(own, look) {
  look.ear?.(own, look);
  own(look.face, look.skin, {shadow: 10});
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
  const paint = inside(own, shape);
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
  const onSkin = inside(own, face);
  for (const [sheet] of sheets) onSkin(moved(sheet, 3, 10), blend(tone, '#8a2450', 0.5), 0.56);
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.4; // locks are thin, so they would get dark on one side
  for (const [sheet, its] of sheets) locks(own, sheet, hair, its, 4);
  picture.depth = depth;
}
/**
 * Noses that point to the right: how far down the tip is and how far it stands out, how wide it is, and where its bridge
 * begins
 */
const NOSES = {
  small: [31, 29, 0.84, -16],
  straight: [36, 31, 0.92, -26],
  pointed: [37, 37, 0.9, -22],
  broad: [36, 32, 1.24, -16],
  button: [33, 29, 0.98, 0],
};
/** What is seen of a nose above a moustache. */
const BULB = 'M-4 29C0 17 30 10 41 22C52 25 51 41 41 43C29 49 8 48 -2 43C-9 39 -9 33 -4 29Z';
export function nose(own, {skin: tone, nose: kind, isBearded, face}) {
  const [down, out, wide, up] = NOSES[kind];
  const plane = planes(own, face);
  const shade = blend(tone, '#7a1838', 0.6);
  const [x, y] = [out - 12 * wide, down - 7 * wide]; // the middle of the tip
  if (isBearded) own(BULB, blend(tone, '#e8603c', 0.16), {shadow: 5});
  const wing = x - 15 * wide;
  // the shaded side, from the brow along the ridge to the wing
  plane(`M12 ${up - 14}C20 ${up} ${x} ${y - 24} ${x + 2} ${y + 8}L${wing - 3} ${y + 8}C${wing - 2} ${y - 8} 4 ${y - 20} 4 ${up}Z`, shade, 0.5, 3.6); // prettier-ignore
  // below the tip
  own(`M${wing - 4} ${y + 3}C${wing - 6} ${y + 13} ${wing + 8} ${y + 13} ${x - 3} ${y + 14}C${x + 6} ${y + 15} ${out + 1} ${y + 11} ${out + 1} ${y + 2}C${x + 8} ${y + 9} ${x - 6} ${y + 8} ${wing + 7} ${y + 8}C${wing + 1} ${y + 9} ${wing - 2} ${y + 7} ${wing - 4} ${y + 3}Z`, shade, {alpha: 0.85, ...flat}); // prettier-ignore
  soft(own, [x + 3, y + 1], [13 * wide, 12 * wide], blend(tone, '#ff6a50', 0.3), isBearded ? 0.9 : 0.6);
  soft(own, [x + 3, (up + y) / 2 - 4], [5, (y - up) / 2 + 6], '#fff2dc', 0.6);
  soft(own, [x + 5, y - 2], [7 * wide, 6 * wide], '#fffaf0', 0.9);
}
