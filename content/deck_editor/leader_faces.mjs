// The faces of the leaders who march ahead of their decks. The middle of a face is at 0, 0. It reaches from x -46 to 46 and
// from y -66 to 44, and looks back to the parade, a little to the left.
import {JAWS, LINE, NOSES, shadeOf} from '../art/faces.mjs';
import {flat, INK, ribbon} from '../art/card_scenes/kit.mjs';
import {moved, within} from '../art/paper.mjs';
import {blend, circle, xy} from '../lib/draw.mjs';

const ASIDE = -6; // how far eyes, nose and mouth are turned
const TEETH = '#fff8e8';
const TONGUE = '#f0746c';

/** Returns paint(shape, tone), which only paints inside `outer`. */
function inside({picture, place}, outer) {
  const sheet = picture.cover(outer, place);
  return (shape, tone) => picture.paint(within(picture.cover(shape, place), sheet), tone, {isFlat: true});
}

const WHITE = 'M-12 1C-12 -11 -7 -16 1 -16C10 -16 14 -9 14 1C13 11 7 15 0 15C-7 15 -12 11 -12 1Z';
const LASHES =
  'M-13 -7C-10 -16 -4 -20 2 -19.5C10 -19 15 -13 16.5 -7L23 -10C21 -3 18 0 14 1.5C14 -9 9 -15.4 1 -15.4C-5 -15.4 -10 -13 -13 -7Z';
const LINE_ABOVE =
  'M-13 -7C-10 -16 -4 -20 2 -19.5C10 -19 16 -13 17 -4C17 -1 16 1 14 1.5C14 -9 9 -15.4 1 -15.4C-5 -15.4 -10 -13 -13 -7Z';
const SHUT = ribbon(xy([-13, 4, -6, -6, 3, -8, 11, -3, 16, 5]), 3, 5, 5, 3);
/** side: -1 or 1. lid: how far the upper lid is down, or "shut" */
function eye(own, side, {gaze: [x, y], lid, size = 1}, {iris, skin, isMan}) {
  const narrow = side < 0 ? 0.9 : 1;
  const at = own.in({at: [side * 20 + ASIDE, -10], flip: side, size: size * narrow});
  if (lid === 'shut') return at(SHUT, INK, flat);
  at(WHITE, '#fffdf4', flat);
  const paint = inside(at, WHITE);
  const [px, py] = [x * side, y];
  paint(circle(px, py, 10, 11), blend(iris, '#0c1430', 0.35));
  paint(circle(px, py + 2.6, 8, 7.6), blend(iris, '#f4ffb0', 0.35));
  paint(circle(px, py, 6, 7.2), INK);
  paint(circle(px + 3 * side, py - 4.4, 3.3), '#ffffff');
  if (lid) paint(moved('M-24 -40L26 -40L26 -17C10 -20 -12 -17 -24 -13Z', 0, lid), blend(skin, '#8a3a4a', 0.25));
  at(moved(isMan ? LINE_ABOVE : LASHES, 0, lid * 0.6), INK, flat);
}

/** Mouths, open unless there is only a line: the opening, and what is inside. */
const MOUTHS = {
  shout: [
    'M-20 -8C-8 -14 10 -14 20 -9C23 12 12 25 1 25C-12 25 -23 10 -20 -8Z',
    ['M-26 -20H26V-4C10 -7 -10 -7 -26 -3Z', TEETH],
    [circle(2, 25, 13, 10), TONGUE],
  ],
  roar: [
    'M-25 -8C-10 -13 12 -13 25 -8C27 12 13 25 0 25C-14 25 -27 12 -25 -8Z',
    ['M-26 -20H-4V-2H-26ZM3 -20H28V-2H3Z', TEETH], // a tooth is missing
    [circle(0, 26, 15, 10), TONGUE],
  ],
  grin: [
    'M-24 -8C-9 -3 10 -4 24 -11C25 8 14 16 0 16C-14 16 -25 8 -24 -8Z',
    [circle(0, 0, 40), TEETH],
    [ribbon(xy([-28, 3, 0, 6, 28, 1]), 1.8, 1.8) + ribbon(xy([0, -14, 0, 20]), 1.4, 1.4), '#c9a0a0'],
  ],
  fangs: [
    'M-22 -4C-9 0 8 -3 25 -14C25 3 12 12 0 12C-12 12 -21 6 -22 -4Z',
    ['M-26 -20H30V0C12 3 -8 4 -26 2Z', TEETH],
    ['M-13 0H-5L-9 10ZM8 0H16L12 9Z', TEETH],
  ],
  oh: ['M-9 -5C-7 -11 7 -11 9 -5C12 6 7 14 0 14C-7 14 -12 6 -9 -5Z', [circle(0, 13, 8, 6), TONGUE]],
  song: ['M-14 -7C-6 -10 8 -10 15 -7C17 8 9 18 1 18C-8 18 -16 8 -14 -7Z', [circle(1, 18, 10, 8), TONGUE]],
  smirk: [ribbon(xy([-20, 1, -8, 5, 8, 3, 20, -7]), 3, 4.6, 4.4, 3)],
};

/**
 * looks: skin, iris, hair, jaw and nose as in faces.mjs. face: eyes {gaze, lid, size}, of which `wink` changes the one on
 * the right; brows [[height, turn], [height, turn], thickness]; mouth: one of MOUTHS; marks(own): painted on the skin
 */
export function drawFace(own, look, {eyes, wink, brows, mouth, marks}) {
  const {skin, hair, jaw, nose, beard} = look;
  own(JAWS[jaw], skin, {shadow: 7});
  const cheeks = circle(-31 + ASIDE / 2, 12, 10, 7) + circle(33 + ASIDE, 12, 10, 7);
  own(cheeks, '#f0485c', {alpha: 0.32, ...flat});
  marks?.(own);
  beard?.(own);
  eye(own, -1, eyes, look);
  eye(own, 1, {...eyes, ...wink}, look);
  const [left, right, thick = 1] = brows;
  const tone = blend(hair, '#20140c', 0.55);
  [left, right].forEach(([up, turn], i) => {
    const side = i ? 1 : -1;
    const place = {at: [side * 21 + ASIDE, -33 - up], turn: side * turn, flip: side};
    own(ribbon(xy([-14, 3, -2, -3, 15, 3]), 4.6 * thick, 7 * thick, 3), tone, {...flat, ...place});
  });
  own(moved(NOSES[nose], 0, 0, 0, 1.25), shadeOf(skin), {at: [ASIDE * 1.5, 2], alpha: 0.5, ...flat});
  const [opening, ...more] = MOUTHS[mouth];
  const lips = own.in({at: [ASIDE * 1.1, 22], size: 0.95});
  lips(opening, LINE, flat);
  const paint = inside(lips, moved(opening, 0, 0.6, 0, 0.88));
  for (const [shape, tone] of more) paint(shape, tone);
}
