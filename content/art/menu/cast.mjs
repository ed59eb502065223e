// Who acts on home's large cards: puppets whose hands are put where the scene needs them.
import {blend, circle, star, stroke} from '../../lib/draw.mjs';
import {beast} from '../beasts.mjs';
import {JOINTS, puppet} from '../puppets.mjs';

const GOLD = '#e6bd62';

/**
 * How far an arm's joints turn so that its hand comes to a place of the picture; bow: 1 or -1, to which side its elbow
 * goes.
 */
function bent({x, y, scale}, lean, [upper, lower, hand], [toX, toY, turn = 0, bow = -Math.sign(JOINTS[upper][1])]) {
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

/** The lamp's light lies along whatever looks towards it. */
function litBy({at: [lampX, lampY], tint = '#ffc27a'}, {x, y}) {
  const dx = lampX - x, dy = lampY - y, far = Math.hypot(dx, dy);
  return {tint, way: [dx / far, dy / far], strong: 0.85, wide: 5};
}
const posed = ({lamp}, {at, who, face, lean = 0, tilt = 0, hold, free, ...look}) => ({
  ...lamp && {lit: litBy(lamp, at)},
  ...look,
  body: {turn: lean},
  head: {turn: tilt},
  ...hold && bent(at, lean, ['arm', 'elbow', 'hand'], hold),
  ...free && bent(at, lean, ['free', 'bend', 'palm'], free)
});
/**
 * Draws an actor: {who, at: his face's place, face, lean, tilt: of his body and of his head; hold, free: where the hand
 * that holds something and the other one are, [x, y, turn, bow]; turned, gaze: as a puppet's pose has them}. held:
 * draws what lies in his hand, from its place.
 */
export function act(p, actor, held) {
  puppet(p, actor.who, actor.at, posed(p, actor), actor.face);
  if (!held) return;
  held(p, actor.hold);
  grip(p, actor, 'hand');
}
/** Draws parts of him once more, over what he reaches for. */
export const grip = (p, actor, ...parts) =>
    parts.forEach((part) => puppet(p, actor.who, actor.at, posed(p, actor), actor.face, part));
/** Both arms from the shoulder, over what he takes into them. */
export const embrace = (p, actor) => grip(p, actor, 'free', 'lower', 'palm', 'arm', 'fore', 'hand', 'mantle');

const ROBE = 'M-38 -66C-92 -58 -98 40 -112 130L-156 420H156L112 130C98 40 92 -58 38 -66C18 -48 -18 -48 -38 -66Z';
const studs = (count, at) => Array.from({length: count}, (_, i) => star(...at(i), 6, 3, 4)).join('');
const GARMENTS = {
  // a long coat, open over a lighter one, with a belt
  coat: (cut, c) => {
    cut(ROBE, c.middle, {shadow: 12});
    cut('M-26 -58L-30 60L-62 420H62L30 60L26 -58L0 -40Z', c.light, {shadow: 6});
    for (const s of [-1, 1]) {
      cut(`M${s * 24} -58L${s * 28} 60L${s * 58} 420H${s * 76}L${s * 43} 60L${s * 38} -60Z`, GOLD, {shadow: 4});
      cut(studs(11, (i) => [s * (32 + Math.max(0, i - 3) * 3.4), i * 34 - 30]), c.dark, {shadow: 0});
    }
    cut('M-100 62C-40 80 40 80 100 62L104 84C40 102 -40 102 -104 84Z', c.dark, {shadow: 5});
    cut(circle(0, 84, 15), GOLD, {shadow: 4});
    cut(star(0, 84, 9, 4, 4), c.dark, {shadow: 0});
  },
  // one side laid over the other, with stars
  robe: (cut, c) => {
    cut(ROBE, c.middle, {shadow: 12});
    cut('M38 -66C18 -48 -6 -48 -24 -56L-30 60L-70 420H156L112 130C98 40 92 -58 38 -66Z', blend(c.middle, c.dark, 0.45),
        {shadow: 7});
    cut('M-24 -58C10 -20 10 30 -34 76L-44 68C-8 26 -10 -16 -38 -58Z', GOLD, {shadow: 4});
    cut([[56, 10, 10], [30, 130, 13], [88, 150, 9], [58, 200, 10], [10, 240, 9], [-82, 130, 10], [-100, 210, 12]]
            .map(([x, y, r]) => star(x, y, r, r * 0.36, 4))
            .join(''),
        '#ffe7a8', {shadow: 0, alpha: 0.85});
    cut('M-100 58C-40 76 40 76 100 58L106 90C40 108 -40 108 -106 90Z', c.accent, {shadow: 5});
    cut('M-60 78L-34 82L-42 190L-62 176L-78 184Z', c.accent, {shadow: 6});
  },
  // laced above a wide skirt
  gown: (cut, c) => {
    cut('M-38 -66C-88 -56 -62 20 -62 44C-112 130 -144 240 -164 420H164C144 240 112 130 62 44C62 20 88 -56 38 -66C18 -48 -18 -48 -38 -66Z',
        c.middle, {shadow: 12});
    cut('M-12 40C-46 140 -66 260 -74 420H74C66 260 46 140 12 40Z', c.light, {shadow: 6});
    for (const s of [-1, 1])
      cut(`M${s * 12} 40C${s * 46} 140 ${s * 66} 260 ${s * 74} 420H${s * 88}C${s * 80} 260 ${s * 60} 140 ${s * 24} 40Z`,
          GOLD, {shadow: 4});
    cut('M-60 -40C-30 -18 30 -18 60 -40L62 36C24 54 -24 54 -62 36Z', c.dark, {shadow: 6});
    cut([-14, 4, 22].map((y) => stroke([[-14, y], [14, y + 12]], 3) + stroke([[14, y], [-14, y + 12]], 3)).join(''),
        GOLD, {shadow: 2});
    cut('M-64 34C-24 52 24 52 64 34L68 52C24 70 -24 70 -68 52Z', GOLD, {shadow: 4});
  },
  fur: (cut, c) =>
      cut('M-44 -72C-106 -62 -108 40 -116 130L-128 420H128L116 130C108 40 106 -62 44 -72Z', c.middle, {shadow: 12}),
  scarf: (cut, c) => {
    cut('M-54 -76C-20 -46 20 -46 54 -76L62 -46C24 -14 -24 -14 -62 -46Z', c.accent, {shadow: 7});
    cut('M-52 -62C-20 -32 20 -32 54 -64L56 -56C22 -24 -22 -24 -56 -54Z', blend(c.accent, '#2a1030', 0.35), {shadow: 0});
  },
  ruff: (cut, c) =>
      cut('M-46 -60L-58 -24L-38 -20L-44 12L-22 8L0 40L22 8L44 12L38 -20L58 -24L46 -60Z', c.light, {shadow: 5}),
  // what a traveller carries on a strap
  bag: (cut, c) => {
    cut('M-62 -50L-48 -58L84 96L72 108Z', '#5a3428', {shadow: 5});
    cut('M48 92H116C118 130 112 160 104 166H58C50 160 46 130 48 92Z', '#a8683c', {shadow: 8});
    cut('M46 88H118L112 128C94 140 70 140 52 128Z', '#c8854c', {shadow: 5});
    cut(circle(82, 132, 8), GOLD, {shadow: 3});
  },
  plate: (cut, c) => {
    const steel = blend(c.light, '#8a9ac8', 0.4);
    cut('M-40 -66C-96 -58 -98 0 -82 44C-50 74 -20 84 0 96C20 84 50 74 82 44C98 0 96 -58 40 -66C18 -46 -18 -46 -40 -66Z',
        steel, {shadow: 10});
    cut('M0 -52L40 -66C96 -58 98 0 82 44C50 74 20 84 0 96Z', c.dark, {shadow: 0, alpha: 0.3});
    cut('M-84 38C-50 66 -20 76 0 88C20 76 50 66 84 38L80 50C50 78 20 88 0 100C-20 88 -50 78 -80 50Z', GOLD,
        {shadow: 3});
    cut(star(0, 14, 28, 11, 5), GOLD, {shadow: 4});
  },
};
/** Clothes from the inside to the outside, as a puppet's dress. */
export const dressed = (names) => (cut, c) => names.split(' ').forEach((name) => GARMENTS[name](cut, c));

const HATS = {
  cap: (cut, c) => {
    cut('M-34 -62C-34 -96 -54 -132 -92 -138L-84 -126L-98 -120L-84 -110L-96 -100L-78 -94L-86 -82L-66 -78L-50 -50Z',
        '#fff0d0', {shadow: 7});
    cut('M-40 -58C-46 -86 -62 -118 -92 -138C-70 -110 -58 -88 -47 -54Z', c.accent, {shadow: 0});
    cut('M-52 -34C-66 -108 50 -124 54 -44C22 -64 -20 -60 -52 -34Z', c.accent, {shadow: 8});
    cut('M-58 -26C-22 -56 22 -60 60 -36L55 -56C22 -78 -22 -74 -56 -48Z', c.dark, {shadow: 5});
    cut('M-57 -42C-22 -68 22 -72 56 -50L55 -56C22 -78 -22 -74 -56 -48Z', GOLD, {shadow: 0});
  },
  band: (cut, c) => {
    cut('M-50 -40L-84 -66L-80 -42L-86 -16L-56 -30Z', c.accent, {shadow: 5});
    cut('M-66 -38C-30 -60 30 -60 66 -38L64 -24C30 -44 -30 -44 -64 -24Z', c.accent, {shadow: 6});
    cut(circle(0, -46, 10), GOLD, {shadow: 3});
  },
  helm: (cut, c) => {
    const steel = blend(c.light, c.middle, 0.25);
    cut('M4 -92C-8 -140 -66 -150 -104 -112L-86 -108L-98 -94L-74 -92L-80 -76C-52 -92 -30 -90 -12 -80Z', c.accent,
        {shadow: 7});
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
    ...looks.dress && {dress: dressed(looks.dress), ...!looks.dress.includes('fur') && { shoulder: undefined }},
    ...looks.wears && { wears: HATS[looks.wears] ?? looks.wears }
  };
};
