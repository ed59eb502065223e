// The faces of leaders. All of a face is made of shades of its own skin: lids, lips, cheeks and nose. So every skin gets
// a friendly face, which is read from afar and stays likeable when it is large. A face is about 230 units high, its middle
// is at 0, 0, and it looks to the right.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {moved, within} from '../paper.mjs';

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
const tonesOf = ({skin, isBearded, ink = '#2a0c22'}) => ({
  line: blend(skin, ink, 0.86),
  lips: isBearded ? blend(skin, '#f08878', 0.3) : blend(skin, '#a81c3c', 0.3),
  mouth: blend(skin, '#5a0c28', 0.8),
  throat: blend(skin, '#4a0a26', 0.84),
  tongue: blend(skin, '#e0505c', 0.7),
});

// ---- eyes, 64 wide, with the nose at the right
const EYE = 'M-31 6C-28 -12 -13 -22 4 -22C19 -22 29 -13 31 2C26 17 14 24 -1 24C-15 24 -26 18 -31 6Z';
/** A smile lifts the lower lid. */
const GLAD_EYE = 'M-31 6C-28 -12 -13 -22 4 -22C19 -22 29 -13 31 2C22 11 12 15 -1 15C-14 15 -24 12 -31 6Z';
const LOWER_LID = line([-30, 7, -16, 14, 0, 16, 16, 13, 30, 3], 1, 3, 3, 3, 1);
const LID = 'M-37 5C-32 -15 -15 -28 5 -28C21 -28 32 -18 34 0C34 4 31 5 30 1C26 -11 17 -20 3 -20C-12 -20 -25 -10 -30 7C-32 10 -38 9 -37 5Z'; // prettier-ignore
const LASHES = 'M-26 -17C-33 -17 -40 -20 -45 -25C-43 -17 -39 -11 -35 -7C-40 -6 -44 -7 -47 -9C-45 -3 -40 2 -34 4Z';
const FOLD = 'M-34 -2C-31 -25 -14 -37 6 -37C23 -36 34 -24 36 -6C27 -20 16 -27 3 -27C-13 -27 -26 -19 -34 -2Z';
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
  smile: line([-34, 12, -23, -7, 0, -15, 22, -8, 33, 9], 4, 9, 10, 9, 4),
  hurt: line([-30, -19, 0, -8, 27, 3, 0, 9, -28, 18], 4, 9, 9, 9, 4),
  shut: line([-36, -2, -22, 10, 0, 15, 20, 10, 32, 0], 4, 8, 9, 8, 3),
};
const EACH = {wink: ['open', 'smile'], 'open smile': ['open', 'smile']};

function openEye(own, {skin, eye, lid: usualLid = 0.06, ink: usualInk, hasLashes, isTearful}, kind) {
  const {
    size = 1,
    iris = 1,
    lid = usualLid,
    tilt = 0,
    gaze: [aside, down],
    hasStars,
    isGlad,
  } = kind;
  const put = own.in({size, turn: tilt});
  const ink = tonesOf({skin, ink: usualInk}).line;
  put(FOLD, blend(skin, '#7a1c44', 0.2), flat);
  const shape = isGlad ? GLAD_EYE : EYE;
  put(shape, WHITE, flat);
  const paint = inside(put, shape);
  paint(moved(LID, 0, 7), blend(WHITE, '#8a6a9c', 0.3)); // the lid's shadow
  const [x, y] = [aside * 26, down * 20 - 3];
  const ring = 22.5 * iris;
  paint(circle(x, y, ring, ring * 1.1), blend(eye, '#14082c', 0.6));
  paint(circle(x, y + 2.4, ring * 0.84, ring * 0.92), eye);
  paint(circle(x, y + ring * 0.62, ring * 0.56, ring * 0.34), blend(eye, '#fffbd0', 0.4));
  paint(circle(x, y, ring * 0.5, ring * 0.56), INK);
  if (hasStars) paint(star(x - 7, y + 8, 7, 2.4, 4), '#ffffff');
  paint(circle(x + 7, y - 7, hasStars ? 8 : 6.4), '#ffffff');
  if (isTearful) paint(line([-26, 15, 0, 23, 24, 14], 4, 8, 4), '#e8f8ff');
  if (isGlad) put(LOWER_LID, blend(skin, '#7a1c44', 0.4), flat);
  const closed = lid * 46;
  if (lid > 0.1) paint(`M-44 -40H44V${closed - 4}C30 ${closed - 24} -20 ${closed - 28} -44 ${closed + 4}Z`, blend(skin, '#7a1c44', 0.16)); // prettier-ignore
  put(LID, ink, {at: [0, closed], ...flat});
  if (hasLashes) put(LASHES, ink, {at: [0, closed], ...flat});
}

// ---- large round eyes, whose parts are those above
const ROUND = 'M-30 3C-31 -20 -17 -36 2 -36C20 -36 31 -20 30 2C28 21 16 30 0 30C-16 30 -28 21 -30 3Z';
const GLAD_ROUND =
  'M-30 3C-31 -20 -17 -36 2 -36C20 -36 31 -20 30 2C29 11 27 15 25 18C12 12 -12 12 -24 19C-28 14 -29 9 -30 3Z';
const ROUND_LOWER_LID = line([-26, 20, -10, 14.5, 10, 14, 26, 19], 1, 3.4, 3.4, 1);
const ROUND_LID = 'M-45 -13C-40 -10 -36 -10 -32 -14C-26 -33 -14 -42 3 -42C21 -42 32 -28 33 -10C28 -24 18 -35 2 -35C-13 -35 -24 -23 -29 -6C-36 -3 -42 -6 -45 -13Z'; // prettier-ignore
const ROUND_LASH = 'M-30 -17C-37 -17 -42 -21 -44 -28C-38 -24 -33 -24 -26 -27Z';
function openRoundEye(own, {skin, eye, lid: usualLid = 0.07, ink: usualInk, hasLashes, isTearful}, kind) {
  const {size = 1, iris = 1, lid = usualLid, tilt = 0, hasStars, isGlad} = kind;
  const [aside, down] = kind.gaze;
  const put = own.in({size: 1 + (size - 1) * 0.5, turn: tilt * 0.6});
  const ink = tonesOf({skin, ink: usualInk}).line;
  const shape = isGlad ? GLAD_ROUND : ROUND;
  put(moved(shape, 0, 0, 0, 1.07), blend(skin, '#7a1c44', 0.14), flat);
  put(shape, '#fffaf2', flat);
  const paint = inside(put, shape);
  paint(moved(ROUND_LID, 0, 7), blend(WHITE, '#8a6a9c', 0.34)); // the lid's shadow
  const [x, y] = [aside * 22, down * 20 - 3];
  const [wide, high] = [24, 29].map((v) => v * iris);
  paint(circle(x, y, wide, high), blend(eye, '#2a0c1c', 0.62));
  paint(circle(x, y + 1.4, wide * 0.87, high * 0.89), eye);
  paint(circle(x, y + high * 0.5, wide * 0.64, high * 0.42), blend(eye, '#ffe98a', 0.62));
  paint(circle(x, y - 1, wide * 0.6, high * 0.62), INK);
  if (hasStars) paint(star(x - 6, y + 10, 8, 2.6, 4), '#ffffff');
  paint(circle(x + 7, y - 10, hasStars ? 9 : 7.6, hasStars ? 9.6 : 8.2), '#ffffff');
  paint(circle(x - 7, y + 9, 3.4), '#ffffff');
  if (isTearful) paint(line([-26, 24, 0, 31, 24, 23], 4, 8, 4), '#e8f8ff');
  if (isGlad) put(ROUND_LOWER_LID, blend(skin, '#7a1c44', 0.34), flat);
  const closed = lid * 56;
  if (closed) paint(`M-44 -50H44V${closed - 12}C30 ${closed - 38} -20 ${closed - 42} -44 ${closed - 4}Z`, blend(skin, '#7a1c44', 0.16)); // prettier-ignore
  put(ROUND_LID, ink, {at: [0, closed], ...flat});
  if (hasLashes) put(ROUND_LASH, ink, {at: [0, closed], ...flat});
}

/** Places of the eye that is near, and of the other one. */
const EYES = [
  {at: [-33, -5], size: 1.04},
  {at: [48, -7], size: 0.97, flip: -1},
];
const ROUND_EYES = [{at: [-28, -2]}, {at: [45, -4], size: 0.92, flip: -1}];
/** gaze: where they look, -1 to 1, instead of the usual place */
export function eyes(own, look, name, gaze) {
  (look.hasRoundEyes ? ROUND_EYES : EYES).forEach((usual, i) => {
    const eye = own.in(usual);
    const kind = EACH[name]?.[i] ?? name;
    if (SHUT[kind]) eye(SHUT[kind], tonesOf(look).line, flat);
    else {
      const [x, y] = OPEN[kind].gaze ?? gaze?.map((by) => by * 0.42) ?? [0.26, 0.04];
      const draw = look.hasRoundEyes ? openRoundEye : openEye;
      draw(eye, look, {...OPEN[kind], gaze: [i ? -x : x, y]});
    }
  });
}

// ---- brows
/** How much brows are raised, and how far their inner ends are down. Two more numbers are for the far brow. */
const BROWS = {level: [0, 0], up: [11, -0.1], angry: [-9, 0.34], sad: [6, -0.36], doubt: [12, -0.12, -4, 0.2]};
export function brows(own, look, name) {
  const {hair, browTone = blend(hair, '#1c0818', 0.5), hasRoundEyes} = look;
  const [thick, up = 0, tilt = 0] = look.brow;
  const closer = hasRoundEyes ? 7 : 0;
  const [near, turn, far = near, farTurn = turn] = BROWS[name];
  const lies = {shadow: 1.5}; // a sheet of its own, which has the same colour on skin and on hair
  const shape = line([-33, 8, -12, -4, 12, -4, 32, 3], thick * 0.3, thick * 0.9, thick, thick * 0.6);
  own(shape, browTone, {at: [closer - 38, -56 - up - near], turn: turn + tilt, ...lies});
  own(shape, browTone, {at: [53 - closer, -58 - up - far], turn: -farTurn - tilt, size: 0.92, flip: -1, ...lies});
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
};
const CLOSED = {
  wobble: line([-30, 7, -20, -2, -9, 4, 3, -3, 14, 4, 25, -3, 34, 4], 4, 7, 7, 7, 7, 7, 4),
  hurt: line([-34, 8, -24, -4, -10, 5, 3, -5, 16, 5, 27, -5, 38, 3], 5, 8, 9, 9, 9, 8, 5),
  pout: line([-17, 8, -4, -1, 12, -1, 24, 7], 3, 8, 8, 3),
  smile: line([-36, -8, -18, 6, 6, 9, 27, 2, 40, -13], 3, 7, 8, 7, 3),
  calm: line([-27, -3, -9, 4, 10, 4, 30, -6], 3, 7, 7, 3),
  smirk: line([-28, 3, -6, 7, 18, 2, 38, -15], 3, 7, 8, 4),
  firm: line([-28, 1, 0, 2, 31, -3], 4, 8, 4),
};
/** Names that only people who aren't leaders have shapes for (faces.mjs beside this folder). */
const ALIKE = {merry: 'laugh', grin: 'giggle', frown: 'pout', small: 'firm'};
export function mouth(own, look, name) {
  const {rests, lips, hasFangs, isBearded} = look;
  const kind = name === 'calm' ? rests : (ALIKE[name] ?? name);
  const on = own.in(lips ?? (isBearded ? {at: [14, 70]} : {at: [13, 67], size: 0.84}));
  const tones = tonesOf(look);
  if (CLOSED[kind]) {
    if (isBearded) on(moved(CLOSED[kind], 0, 6, 0, 1.04), tones.lips, flat);
    else on(line([-13, 14, 3, 16, 19, 12], 3, 8, 3), tones.lips, {alpha: 0.5, ...flat});
    on(CLOSED[kind], tones.mouth, flat);
    if (hasFangs && /smi/.test(kind)) on('M15 4L20 16L26 0Z', TEETH, flat);
    return;
  }
  const [opening, teeth, tongue = 36] = OPENINGS[kind];
  on(moved(opening, 0, 1, 0, 1.13), tones.lips, flat);
  on(opening, tones.throat, flat);
  const paint = inside(on, opening);
  paint(circle(4, tongue, 22, 17), tones.tongue);
  if (teeth === undefined) return;
  paint(`M-50 -40H50V${teeth - 8}C20 ${teeth + 3} -14 ${teeth + 3} -50 ${teeth - 4}Z`, TEETH);
  if (hasFangs) paint(`M-22 ${teeth - 6}L-16 ${teeth + 12}L-10 ${teeth - 3}ZM16 ${teeth - 3}L22 ${teeth + 11}L28 ${teeth - 8}Z`, TEETH); // prettier-ignore
}

// ---- heads
/** The form of skin: bright where the light is, and with round cheeks. */
function formSkin(own, {skin}) {
  const shade = blend(skin, '#7a1c4c', 0.6);
  soft(own, [-88, 20], [46, 130], shade, 0.3);
  soft(own, [10, 122], [80, 30], shade, 0.34);
  soft(own, [30, -70], [80, 46], blend(skin, '#fff0d0', 0.5), 0.5);
  for (const at of xy([-54, 42, 76, 40])) soft(own, at, [30, 22], blend(skin, '#f0484c', 0.42), 0.44);
}
export function skin(own, look) {
  look.ear?.(own, look);
  own(look.face, look.skin, {shadow: 10});
  formSkin(own, look);
  look.mark?.(own, look);
}
/** Paints strands inside a sheet of hair. ways: the points of each; every second one is bright */
export function strands(own, shape, hair, ways) {
  const paint = inside(own, shape);
  const tones = [blend(hair, '#5a1c1c', 0.36), blend(hair, '#fffbe0', 0.6)];
  ways.forEach((way, i) => paint(line(way, 1, 4, 5, 1), tones[i % 2], 0.6));
}
/**
 * Hair in front of the forehead, with its clear shade on the skin. ways: those of `strands`; more: other sheets of this
 * hair with their ways
 */
export function comb(own, {skin: tone, face, hair}, shape, ways, ...more) {
  const sheets = [[shape, ways], ...more];
  const onSkin = inside(own, face);
  for (const [sheet] of sheets) onSkin(moved(sheet, 3, 9), blend(tone, '#a8324c', 0.42), 0.6);
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.4; // locks are thin, so they would get dark on one side
  for (const [sheet, its] of sheets) {
    own(sheet, hair, {shadow: 4});
    strands(own, sheet, hair, its);
  }
  picture.depth = depth;
}
/** Noses that point to the right: the tip with its wings, and the ends of the bridge. */
const NOSES = {
  tiny: ['M7 31C9 25 17 23 23 26C29 28 30 34 25 36C19 39 12 39 8 36C6 34 6 33 7 31Z', [14, 14, 17, 22]],
  small: ['M6 27C10 17 24 14 32 22C40 24 41 33 34 36C25 40 13 40 7 36C3 33 3 30 6 27Z', [14, -2, 20, 16]],
  straight: ['M4 28C8 18 24 12 34 23C43 26 43 37 35 40C25 44 12 43 5 39C1 36 1 31 4 28Z', [14, -20, 22, 16]],
  pointed: ['M5 28C12 16 30 14 44 30C50 37 44 43 36 42C26 45 12 44 5 39C1 36 1 32 5 28Z', [14, -18, 28, 14]],
  broad: ['M-4 29C0 17 30 10 41 22C52 25 51 41 41 43C29 49 8 48 -2 43C-9 39 -9 33 -4 29Z', [11, -14, 18, 12]],
  button: ['M2 28C4 14 33 10 38 26C40 39 30 42 20 42C9 42 1 38 2 28Z', [14, 0, 18, 12]],
};
export function nose(own, {skin: tone, nose: kind, isBearded}) {
  const [tip, [x0, y0, x1, y1]] = NOSES[kind];
  const shade = blend(tone, '#7a1838', 0.5);
  soft(own, [(x0 + x1) / 2 - 10, (y0 + y1) / 2 + 6], [12, 30], shade, 0.4);
  own(moved(tip, -1, 3.4), shade, {alpha: 0.5, ...flat});
  own(tip, blend(tone, '#e8603c', isBearded ? 0.16 : 0.05), isBearded ? {shadow: 5} : flat);
  soft(own, [x1 + 4, y1 + 10], [11, 8], '#fff4e4', 0.6);
  soft(own, [x1 - 3, (y0 + y1) / 2], [6, 20], '#fff0dc', 0.4);
}
