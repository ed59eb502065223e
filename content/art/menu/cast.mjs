// Who acts on home's large cards: puppets whose hands are put where the scene needs them.
import {blend, circle, star} from '../../lib/draw.mjs';
import {beast} from '../beasts.mjs';
import {JOINTS, puppet} from '../puppets.mjs';

const GOLD = '#e6bd62';

/** How far an arm's joints turn so that its hand comes to a place of the picture; bow: to which side the elbow goes. */
function bent({x, y, scale}, lean, [upper, lower, hand], [toX, toY, turn = 0, bow = 1]) {
  const cos = Math.cos(lean), sin = Math.sin(lean), dx = (toX - x) / scale, dy = (toY - y) / scale - JOINTS.body[2];
  const [, shoulderX, shoulderY] = JOINTS[upper], u = dx * cos + dy * sin - shoulderX,
                      v = dy * cos - dx * sin - shoulderY;
  const [[long, way], [short, on]] =
      [JOINTS[lower], JOINTS[hand]].map(([, a, b]) => [Math.hypot(a, b), Math.atan2(b, a)]);
  const far = Math.min(Math.max(Math.hypot(u, v), Math.abs(long - short) + 1), long + short - 1);
  const corner = (a, b, c) => Math.acos((a * a + b * b - c * c) / (2 * a * b));
  const first = Math.atan2(v, u) - bow * corner(long, far, short),
        second = first + bow * (Math.PI - corner(long, short, far));
  return {
    [upper]: {turn: first - way},
    [lower]: {turn: second - on - first + way},
    [hand]: {turn: turn - second + on - lean}
  };
}

/**
 * Draws somebody with the face at a place. lean, tilt: of the body and of the head; hold, free: where the hand that
 * holds something and the other one are, [x, y, turn, bow]; held: draws what lies in the hand.
 */
export function act(p, who, at, {face = 'skin_01', lean = 0, tilt = 0, hold, free, ...look} = {}, held) {
  const pose = {
    ...look,
    body: {turn: lean},
    head: {turn: tilt},
    ...hold && bent(at, lean, ['arm', 'elbow', 'hand'], hold),
    ...free && bent(at, lean, ['free', 'bend', 'palm'], free)
  };
  puppet(p, who, at, pose, face);
  if (!held) return;
  held(p);
  puppet(p, who, at, pose, face, 'hand');
}

const GARMENTS = {
  // a long coat, open over a lighter one, with a belt
  coat: (cut, c) => {
    cut('M-38 -66C-92 -58 -98 40 -112 130L-156 420H156L112 130C98 40 92 -58 38 -66C18 -48 -18 -48 -38 -66Z', c.middle,
        {shadow: 12});
    cut('M-26 -58L-30 60L-62 420H62L30 60L26 -58L0 -40Z', c.light, {shadow: 6});
    cut('M-26 -58L-30 60L-62 420H-70L-40 60L-36 -60ZM26 -58L30 60L62 420H70L40 60L36 -60Z', GOLD, {shadow: 3});
    cut('M-100 62C-40 80 40 80 100 62L104 84C40 102 -40 102 -104 84Z', c.dark, {shadow: 5});
    cut(circle(0, 84, 15), GOLD, {shadow: 4});
    cut(star(0, 84, 9, 4, 4), c.dark, {shadow: 0});
  },
  fur: (cut, c) =>
      cut('M-44 -72C-106 -62 -108 40 -116 130L-128 400H128L116 130C108 40 106 -62 44 -72Z', c.middle, {shadow: 12}),
  scarf: (cut, c) => {
    cut('M-54 -76C-20 -46 20 -46 54 -76L62 -46C24 -14 -24 -14 -62 -46Z', c.accent, {shadow: 7});
    cut('M-52 -62C-20 -32 20 -32 54 -64L56 -56C22 -24 -22 -24 -56 -54Z', blend(c.accent, '#2a1030', 0.35), {shadow: 0});
  },
  ruff: (cut, c) =>
      cut('M-46 -60L-58 -24L-38 -20L-44 12L-22 8L0 40L22 8L44 12L38 -20L58 -24L46 -60Z', c.light, {shadow: 5}),
  plate: (cut, c) => {
    cut('M-40 -66C-98 -60 -96 20 -86 66H86C96 20 98 -60 40 -66C18 -46 -18 -46 -40 -66Z', blend(c.light, c.middle, 0.3),
        {shadow: 10});
    cut('M0 -50L40 -66C98 -60 96 20 86 66H0Z', c.dark, {shadow: 0, alpha: 0.3});
    cut(star(0, 6, 28, 11, 5), GOLD, {shadow: 4});
  },
};
/** Clothes from the inside to the outside, as a puppet's dress. */
export const dressed = (names) => (cut, c) => names.split(' ').forEach((name) => GARMENTS[name](cut, c));

const HATS = {
  cap: (cut, c) => {
    cut('M-34 -62C-40 -100 -78 -138 -130 -136L-114 -124L-128 -114L-108 -108L-118 -96L-94 -92L-100 -80L-76 -78L-52 -50Z',
        '#fff0d0', {shadow: 7});
    cut('M-40 -58C-54 -86 -84 -118 -130 -136C-90 -112 -66 -88 -48 -54Z', c.accent, {shadow: 0});
    cut('M-52 -34C-66 -108 50 -124 54 -44C22 -64 -20 -60 -52 -34Z', c.accent, {shadow: 8});
    cut('M-55 -28C-22 -56 22 -60 57 -38L54 -54C22 -76 -22 -72 -55 -46Z', c.light, {shadow: 5});
  },
  band: (cut, c) => {
    cut('M50 -40L104 -62L96 -36L112 -20L56 -30Z', c.accent, {shadow: 5});
    cut('M-66 -38C-30 -60 30 -60 66 -38L64 -24C30 -44 -30 -44 -64 -24Z', c.accent, {shadow: 6});
    cut(circle(0, -46, 10), GOLD, {shadow: 3});
  },
  helm: (cut, c) => {
    const steel = blend(c.light, c.middle, 0.25);
    cut('M-2 -96C10 -146 72 -142 92 -92C64 -110 34 -100 12 -84Z', c.accent, {shadow: 7});
    cut('M-52 14C-66 -108 66 -108 52 14L40 18C44 -14 36 -38 12 -42L0 -28L-12 -42C-36 -38 -44 -14 -40 18Z', steel,
        {shadow: 8});
    cut('M-5 -92H5V-38L0 -26L-5 -38Z', GOLD, {shadow: 3});
  },
  none: () => {},
};
/** Somebody with a face of his own; what is not said stays as it is. */
export const someone = (looks) => ({
  palette: 'neutral',
  skin: '#e6b990',
  hair: '#5d3626',
  eye: '#3f78c0',
  cut: 'bob',
  holds: () => {},
  sleeve: looks.colors[1],
  ...looks,
  dress: dressed(looks.dress),
  wears: HATS[looks.wears] ?? looks.wears
});
/** A beast that wears clothes; words: its kind, its fur's colour and its mood. */
export const furred = (words, looks, bearing) => {
  const {sleeve, ...like} = beast(words.split(' '), looks.number ?? 0, looks.colors[3], bearing);
  return {
    palette: 'neutral',
    hair: '#2a1a2c',
    holds: () => {},
    sleeve: looks.colors[1],
    ...like,
    ...looks,
    ...looks.dress && {dress: dressed(looks.dress)},
    ...looks.wears && { wears: HATS[looks.wears] ?? looks.wears }
  };
};
