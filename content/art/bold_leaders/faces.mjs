// The faces of leaders in battles: few large shapes, which are read from afar. A face is about 230 units high, its middle
// is at 0, 0, and it looks to the right.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {flat} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {line} from '../brushes.mjs';
import {moved, within, without} from '../paper.mjs';

const WHITE = '#fff8ec';
const TEETH = '#fbeedd';
const THROAT = '#5c1030';
const TONGUE = '#ec6a70';

/** Paints a soft round stroke on what is there. at: its middle; size: half its width and height */
export const soft = ({picture, place: {x, y, turn, sx, sy}}, [u, v], size, tone, alpha) =>
  picture.dab({x, y, turn, scale: Math.abs(sy)}, [u * Math.sign(sx * sy), v], size, tone, alpha);

/** Returns paint(shape, tone), which only paints inside `outer`. */
const inside = ({picture, place}, outer) => {
  const sheet = picture.cover(outer, place);
  return (shape, tone) => picture.paint(within(picture.cover(shape, place), sheet), tone, {isFlat: true});
};

// ---- eyes
/**
 * Open eyes. size: of the eye; iris: its size; lid: how much of the eye the upper lid covers; tilt: how far the lid's inner
 * end is down; gaze: where the eye looks, as parts of its radius
 */
const OPEN = {
  open: {},
  wide: {size: 1.16, iris: 0.66, lid: 0},
  worried: {size: 1.08, iris: 0.76, lid: 0.1, tilt: -0.34, gaze: [0.44, 0.2]},
  sad: {lid: 0.34, tilt: -0.4, gaze: [0.2, 0.36]},
  wild: {size: 1.12, iris: 0.7, lid: 0.26, tilt: 0.42},
  starry: {size: 1.18, iris: 1.1, lid: 0, hasStars: true},
  aside: {lid: 0.2, gaze: [-0.16, -0.44]},
};
/** Eyes that are shut, for a radius of 40: they laugh, or are squeezed. The nose is at the right. */
const SHUT = {
  smile: line([-38, 16, -26, -12, 0, -24, 26, -12, 38, 16], 6, 13, 16, 13, 6),
  hurt: line([-34, -26, 0, -10, 32, 2], 6, 15, 10) + line([32, 2, 0, 12, -32, 28], 10, 14, 5),
};
const EACH = {smile: ['smile', 'smile'], hurt: ['hurt', 'hurt'], wink: ['open', 'smile']};

/** Above an eye, with its outer end on the left. */
const LASHES =
  'M-34 -25C-18 -44 14 -46 36 -20C18 -34 -8 -34 -26 -16C-32 -8 -36 -2 -40 2C-48 2 -56 -2 -62 -10C-54 -8 -48 -8 -43 -11C-50 -16 -56 -24 -58 -34C-50 -28 -42 -25 -34 -25Z';

/** side: 1 for the near eye, -1 for the other one; kind: one of OPEN */
function openEye(own, side, {skin, eye: irisTone, lid: usualLid = 0.14, tilt: usualTilt = 0, hasLashes}, kind) {
  const {size = 1, iris = 1, lid = usualLid, tilt = usualTilt, gaze = [0.4, 0.04], hasStars} = kind;
  const r = 40 * size;
  own(circle(0, 0, r), blend(WHITE, skin, 0.14), {shadow: 6});
  const paint = inside(own, circle(0, 0, r));
  const [x, y] = gaze.map((by) => by * r);
  const ring = 24 * iris;
  paint(circle(x, y, ring), blend(irisTone, '#10082c', 0.3));
  paint(circle(x, y + 2, ring * 0.84), irisTone);
  paint(circle(x, y, ring * 0.6), INK);
  if (hasStars) paint(star(x, y, ring * 0.62, ring * 0.28, 5), '#ffe88a');
  else paint(circle(x + ring * 0.3, y - ring * 0.36, ring * 0.3), '#ffffff');
  const isHeavy = lid > 0.3;
  if (hasLashes && !isHeavy) own(LASHES, INK, {...flat, size, flip: side});
  if (!lid) return;
  const low = -r + 2 * r * lid;
  const [left, right] = [low - side * tilt * r, low + side * tilt * r];
  const fold = inside(own, circle(0, 0, r + 1.5));
  fold(
    `M${-r * 1.2} ${-r * 1.4}H${r * 1.2}L${r * 1.2} ${right}L0 ${low - 5}L${-r * 1.2} ${left}Z`,
    blend(skin, '#a03858', 0.3),
  );
  fold(line([-r * 1.2, left, 0, low - 4, r * 1.2, right], 9, 9, 9), INK);
  if (!hasLashes || !isHeavy) return;
  const outer = low - tilt * r;
  own(line([-r * 0.8, outer, -r * 1.1, outer - 2, -r * 1.5, outer - 16], 7, 11, 2), INK, {...flat, flip: side});
}
/** Places of the eye that is near, and of the other one. */
const EYES = [{at: [-34, -20]}, {at: [56, -24], size: 0.88}];
export function eyes(own, look, name) {
  EYES.forEach((usual, i) => {
    const eye = own.in({...usual, ...look.eyes?.[i]});
    const kind = EACH[name]?.[i] ?? name;
    if (SHUT[kind]) eye(SHUT[kind], INK, {...flat, flip: i ? -1 : 1});
    else openEye(eye, i ? -1 : 1, look, OPEN[kind]);
  });
}

// ---- brows
/** How much brows are raised, and how far their inner ends are down. Two more numbers are for the far brow. */
const BROWS = {level: [0, 0.05], up: [16, -0.14], angry: [-14, 0.5], sad: [6, -0.5], doubt: [18, -0.2, -8, 0.3]};
export function brows(own, {brow: [thick, up = 0, tilt = 0], hair, browTone = blend(hair, '#1c0818', 0.45)}, name) {
  const [near, turn, far = near, farTurn = turn] = BROWS[name];
  const shape = line([-36, 8, -4, -8, 36, 4], thick * 0.5, thick, thick * 0.7);
  own(shape, browTone, {at: [-40, -76 - up - near], turn: turn + tilt, shadow: 4});
  own(shape, browTone, {at: [60, -78 - up - far], turn: -farTurn - tilt, size: 0.88, flip: -1, shadow: 4});
}

// ---- mouths
const OPENINGS = {
  talk: 'M-34 -16C-12 -24 18 -26 38 -22C44 14 24 36 2 36C-22 36 -40 16 -34 -16Z',
  laugh: 'M-56 -16C-20 -4 26 -8 60 -28C70 18 40 52 4 52C-32 52 -62 24 -56 -16Z',
  roar: 'M-50 -18C-30 -34 34 -40 58 -28C70 4 62 40 46 52C18 60 -24 60 -42 50C-58 34 -60 4 -50 -18Z',
  cry: 'M-50 40C-58 -8 -26 -30 4 -30C38 -30 60 -10 54 34C34 14 -26 20 -50 40Z',
  oh: circle(8, 6, 24, 32),
  grin: 'M-56 -16C-20 -6 26 -10 60 -30C68 4 40 26 4 28C-32 28 -60 10 -56 -16Z',
  hurt: 'M-50 4C-50 -18 -20 -12 2 -20C24 -28 52 -24 54 -2C56 24 32 20 4 28C-22 36 -50 28 -50 4Z',
};
const CLOSED = {
  wobble: line([-46, 8, -34, -8, -18, 4, -4, -10, 12, 2, 26, -12, 44, 0], 6, 10, 10, 10, 10, 10, 6),
  pout: line([-12, 10, 8, -4, 32, 6], 6, 13, 7),
  smile: line([-50, -14, -26, 8, 8, 12, 38, -2, 54, -26], 5, 10, 12, 10, 5),
  smirk: line([-34, 2, -4, 8, 28, 0, 50, -24], 5, 9, 11, 5),
  firm: line([-38, 2, 0, 0, 44, -6], 7, 11, 7),
};
const ALL_TEETH = {
  grin: line([-60, 6, 0, 12, 64, -8], 3, 4, 3),
  hurt: line([-54, 4, -34, 10, -14, 0, 8, 8, 28, -4, 56, 4], 4, 4, 4, 4, 4, 4),
};
/** What makes somebody's teeth special. They hang from the upper lip of an opening. */
const SPECIAL = {
  gap: (paint) => paint('M6 -40H22V-2H6Z', THROAT),
  buck: (paint) => paint('M-10 -30H34V10C30 16 16 16 13 10C8 16 -8 16 -10 10Z', TEETH),
  fangs: (paint) => paint('M-40 -22L-28 20L-14 -20ZM24 -26L38 16L52 -28Z', TEETH),
};
export function mouth(own, {skin, rests, lips, teeth}, name) {
  const kind = name === 'calm' ? rests : name;
  const on = own.in({at: [20, 66], ...lips});
  if (CLOSED[kind]) {
    on(CLOSED[kind], THROAT, flat);
    if (teeth === 'fangs' && kind === 'smirk') on('M-4 6L6 30L16 6ZM30 -2L38 20L46 -14Z', TEETH, {shadow: 3});
    return;
  }
  const opening = OPENINGS[kind];
  on(opening, THROAT, flat);
  const paint = inside(on, moved(opening, 0, 0, 0, 0.96));
  if (ALL_TEETH[kind]) {
    paint(circle(0, 0, 90), blend(TEETH, skin, 0.14));
    paint(ALL_TEETH[kind], '#c08a98');
    return;
  }
  paint(circle(8, 52, 34, 26), TONGUE);
  if (kind === 'oh') return;
  const {picture, place} = on;
  const sheet = picture.cover(opening, place);
  // the opening's upper edge, this wide, or its lower edge if the number is negative
  const edge = (by) => without(sheet, picture.cover(moved(opening, 0, by), place));
  picture.paint(edge(kind === 'cry' ? 9 : 15), TEETH, {isFlat: true});
  if (kind === 'roar') picture.paint(edge(-13), TEETH, {isFlat: true});
  SPECIAL[teeth]?.(paint);
}

// ---- heads
const CHEEKS = xy([-62, 42, 88, 40]);
/** The form of skin: bright where the stage lights it, and with round cheeks. */
function formSkin(own, {cheeks: [near, far] = CHEEKS, blush = '#ff4a3c'}) {
  soft(own, [-70, 20], [64, 130], '#9a2a5c', 0.36);
  soft(own, [10, 112], [80, 34], '#9a2a5c', 0.3);
  soft(own, [50, -78], [76, 44], '#fff0d0', 0.5);
  for (const [at, size] of [
    [near, [36, 26]],
    [far, [30, 24]],
  ]) {
    soft(own, at, size, blush, 0.8);
    soft(own, [at[0] + 4, at[1] - 13], [17, 9], '#fff0d0', 0.8);
  }
}
export function skin(own, look) {
  look.ear?.(own, look);
  own(look.face, look.skin, {shadow: 10});
  formSkin(own, look);
  look.mark?.(own, look);
}
/** A nose, redder than the face. shine: the place of the light on it */
export const nose = (own, look) => {
  const {shape, shine, red = 0.36} = look.nose;
  own(shape, blend(look.skin, '#f0503c', red), {shadow: 7});
  soft(own, shine, [17, 11], '#fff6e8', 1);
};
