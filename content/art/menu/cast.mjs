// The figures on the large cards at home: puppets whose hands can be placed where the scene needs them.
import {blend, circle, polygon, star, stroke, xy} from '../../lib/draw.mjs';
import {beast} from '../beasts.mjs';
import {cutter} from '../card_scenes/kit.mjs';
import {onHead, paintHead} from '../leader_heads/index.mjs';
import {palm} from '../limbs.mjs';
import {edge, moved} from '../paper.mjs';
import {JOINTS, puppet} from '../puppets.mjs';
import {dressed as dressedLeader} from '../story_looks.mjs';

import {beside} from './beings.mjs';
import {glow} from './stage.mjs';

const GOLD = '#e6bd62';

/**
 * How far the joints of an arm must turn so that its hand reaches a point of the picture. bow: 1 or -1, the side to
 * which the elbow bends.
 */
function bent({x, y, scale}, lean, [upper, lower, hand], [toX, toY, turn = 0, bow = -Math.sign(JOINTS[upper][1])]) {
  const cos = Math.cos(lean);
  const sin = Math.sin(lean);
  const dx = (toX - x) / scale;
  const dy = (toY - y) / scale - JOINTS.body[2];
  const [, shoulderX, shoulderY] = JOINTS[upper];
  const u = dx * cos + dy * sin - shoulderX;
  const v = dy * cos - dx * sin - shoulderY;
  const [[long, way], [short, on]] = [JOINTS[lower], JOINTS[hand]].map(([, a, b]) => [
    Math.hypot(a, b),
    Math.atan2(b, a),
  ]);
  const far = Math.min(Math.max(Math.hypot(u, v), Math.abs(long - short) + 1), long + short - 1);
  const corner = (a, b, c) => Math.acos((a * a + b * b - c * c) / (2 * a * b));
  const first = Math.atan2(v, u) - bow * corner(long, far, short);
  const second = first + bow * (Math.PI - corner(long, short, far));
  return {
    [upper]: {turn: first - way},
    [lower]: {turn: second - on - first + way},
    [hand]: {turn: turn - second + on - lean},
  };
}

/** The lamp lights the edges that face it. */
function litBy({at: [lampX, lampY], tint = '#ffc27a'}, {x, y}) {
  const dx = lampX - x;
  const dy = lampY - y;
  const far = Math.hypot(dx, dy);
  return {tint, way: [dx / far, dy / far], strong: 0.85, wide: 5};
}
const posed = ({lamp}, {at, who, face, lean = 0, tilt = 0, hold, free, ...look}) => ({
  ...(lamp && {lit: litBy(lamp, at)}),
  ...look,
  body: {turn: lean},
  head: {turn: tilt},
  ...(hold && bent(at, lean, ['arm', 'elbow', 'hand'], hold)),
  ...(free && bent(at, lean, ['free', 'bend', 'palm'], free)),
});
/** The lamp lights the near side of a face. */
function warm(p, {x, y, scale}) {
  if (!p.lamp) return;
  const [dx, dy] = litBy(p.lamp, {x, y}).way;
  glow(p, x + dx * 52 * scale, y + dy * 52 * scale, 104 * scale, '#ff7058', 0.17);
}
const nothing = () => {};
/** A leader's body, whose hands can be placed like those of all puppets. */
const bodyOf = ({who, isBusy}) => {
  const {cut, ...look} = dressedLeader(who);
  return {
    ...look,
    isBusy,
    build: undefined,
    behind: undefined,
    locks: '',
    head: nothing,
    wears: nothing,
    holds: nothing,
  };
};
const isLeader = ({who}) => typeof who === 'number';
const body = (p, actor, part) =>
  puppet(p, isLeader(actor) ? bodyOf(actor) : actor.who, actor.at, posed(p, actor), actor.face, part);
/** Paints parts of a leader's head. The lamp is added later, so the light is dim. */
function leaderHead(p, {who, at: {x, y, scale}, tilt}, parts) {
  const place = {x, y: y - 27 * scale, scale: 0.75 * scale, turn: tilt};
  const light = {tint: '#b89070', way: [0.3, -0.9], shade: '#5a2050'};
  paintHead(cutter(p, place, light), dressedLeader(who).features, parts);
}
/**
 * Draws an actor: {who: looks, or a leader's id, at: position of the face, face, lean, tilt: angles of body and head; hold, free: positions of
 * the hand that holds something and of the free one, [x, y, turn, bow]; turned, gaze: as in a puppet's pose}. held:
 * draws the thing in the hand, from the hand's position.
 */
export function act(p, actor, held) {
  if (isLeader(actor)) leaderHead(p, actor, ['hair']);
  body(p, actor);
  if (isLeader(actor)) leaderHead(p, actor, onHead(actor.face));
  else warm(p, actor.at);
  if (!held) return;
  held(p, actor.hold);
  grip(p, actor, 'hand');
}
/** Draws parts of an actor again, in front of the thing that the actor holds. */
export function grip(p, actor, ...parts) {
  parts.forEach((part) => body(p, actor, part));
  if (parts.includes('head')) warm(p, actor.at);
}
/** A hand around an edge at x, y: its fingers, or a paw, are on the viewer's side and point up, unless it is turned. */
export function clasp(p, [x, y], skin, {turn = 0, scale = 1, isPaw} = {}) {
  const place = {x, y, scale, turn};
  const fold = blend(skin, '#3a1438', 0.5);
  const shape = isPaw
    ? 'M-25 10C-33 -12 -22 -27 0 -27C22 -27 33 -12 25 10C16 21 -16 21 -25 10Z'
    : xy([-20, 12, -7, 17, 7, 17, 20, 11])
        .map(([u, long]) => stroke(xy([u, 6, u, 4 - long]), 15))
        .join('') + stroke(xy([-19, 8, 19, 8]), 16);
  p.fill(
    shape,
    {
      from: [x - 20 * scale, y - 26 * scale],
      to: [x + 16 * scale, y + 22 * scale],
      stops: [
        [0, blend(skin, '#fff2d8', 0.3)],
        [0.5, skin],
        [1, blend(skin, '#2a1040', 0.3)],
      ],
    },
    {place, shadow: 7},
  );
  p.fill(
    (isPaw ? [-8.5, 8.5] : [-13.5, 0, 13.5])
      .map((u) => stroke(xy([u, isPaw ? -24 : -10, u, isPaw ? -13 : 6]), 2.6))
      .join(''),
    fold,
    {place, alpha: 0.7},
  );
}
/** An arm of any length: a sleeve along points from a shoulder to a wrist, with a hem. */
export function reach(p, line, tone, {hem = GOLD, wide = 25, end = 20} = {}) {
  const aside = beside(line, (t) => wide + (end - wide) * t);
  const part = (from, to, more = 1) => {
    const side = (s) => Array.from({length: 25}, (_, i) => aside(from + ((to - from) * i) / 24, s * more));
    return polygon([...side(-1), ...side(1).reverse()]);
  };
  const whole = part(0, 1) + circle(...line[0], wide);
  p.fill(
    whole,
    {
      from: line[0],
      to: line.at(-1),
      stops: [
        [0, blend(tone, '#1a0c38', 0.3)],
        [0.6, tone],
        [1, blend(tone, '#fff2d0', 0.2)],
      ],
    },
    {shadow: 10},
  );
  edge(p, p.cover(whole), '#ffe0b0', 3, [-0.5, -0.8], 0.6);
  p.fill(part(0.87, 1, 1.12), hem, {shadow: 4});
  p.fill(part(0.87, 0.9, 1.12), blend(hem, '#fff6d8', 0.6));
}
/** An open hand at the end of a sleeve. It points down, unless it is turned. side: -1 for the actor's right hand. */
export const open = (p, [x, y], skin, {turn = 0, scale = 1, side = 1} = {}) =>
  palm((shape, tone, more) => p.fill(shape, tone, {place: {x, y, scale, turn}, ...more}), {skin}, side);

const ROBE = 'M-38 -66C-92 -58 -98 40 -112 130L-156 420H156L112 130C98 40 92 -58 38 -66C18 -48 -18 -48 -38 -66Z';
const TRUNK = 'M-36 -66C-84 -60 -80 20 -86 130L-98 420H98L86 130C80 20 84 -60 36 -66C18 -50 -18 -50 -36 -66Z';
const studs = (count, at) => Array.from({length: count}, (_, i) => star(...at(i), 6, 3, 4)).join('');
const GARMENTS = {
  // a long coat, open over a lighter layer, with a belt
  coat: (cut, c) => {
    cut(ROBE, c.middle, {shadow: 12});
    cut('M-26 -58L-30 60L-62 420H62L30 60L26 -58L0 -40Z', c.light, {shadow: 6});
    for (const s of [-1, 1]) {
      cut(`M${s * 24} -58L${s * 28} 60L${s * 58} 420H${s * 76}L${s * 43} 60L${s * 38} -60Z`, GOLD, {shadow: 4});
      cut(
        studs(11, (i) => [s * (32 + Math.max(0, i - 3) * 3.4), i * 34 - 30]),
        c.dark,
        {shadow: 0},
      );
    }
    cut('M-100 62C-40 80 40 80 100 62L104 84C40 102 -40 102 -104 84Z', c.dark, {shadow: 5});
    cut(circle(0, 84, 15), GOLD, {shadow: 4});
    cut(star(0, 84, 9, 4, 4), c.dark, {shadow: 0});
  },
  // a wrapped robe with stars
  robe: (cut, c) => {
    cut(ROBE, c.middle, {shadow: 12});
    cut(
      'M38 -66C18 -48 -6 -48 -24 -56L-30 60L-70 420H156L112 130C98 40 92 -58 38 -66Z',
      blend(c.middle, c.dark, 0.45),
      {shadow: 7},
    );
    cut('M-24 -58C10 -20 10 30 -34 76L-44 68C-8 26 -10 -16 -38 -58Z', GOLD, {shadow: 4});
    cut(
      [
        [56, 10, 10],
        [30, 130, 13],
        [88, 150, 9],
        [58, 200, 10],
        [10, 240, 9],
        [-82, 130, 10],
        [-100, 210, 12],
      ]
        .map(([x, y, r]) => star(x, y, r, r * 0.36, 4))
        .join(''),
      '#ffe7a8',
      {shadow: 0, alpha: 0.85},
    );
    cut('M-100 58C-40 76 40 76 100 58L106 90C40 108 -40 108 -106 90Z', c.accent, {shadow: 5});
    cut('M-60 78L-34 82L-42 190L-62 176L-78 184Z', c.accent, {shadow: 6});
  },
  // a laced bodice above a wide skirt
  gown: (cut, c) => {
    cut(
      'M-38 -66C-88 -56 -62 20 -62 44C-112 130 -144 240 -164 420H164C144 240 112 130 62 44C62 20 88 -56 38 -66C18 -48 -18 -48 -38 -66Z',
      c.middle,
      {shadow: 12},
    );
    cut('M-12 40C-46 140 -66 260 -74 420H74C66 260 46 140 12 40Z', c.light, {shadow: 6});
    for (const s of [-1, 1])
      cut(
        `M${s * 12} 40C${s * 46} 140 ${s * 66} 260 ${s * 74} 420H${s * 88}C${s * 80} 260 ${s * 60} 140 ${s * 24} 40Z`,
        GOLD,
        {shadow: 4},
      );
    cut('M-60 -40C-30 -18 30 -18 60 -40L62 36C24 54 -24 54 -62 36Z', c.dark, {shadow: 6});
    cut(
      [-14, 4, 22].map((y) => stroke(xy([-14, y, 14, y + 12]), 3) + stroke(xy([14, y, -14, y + 12]), 3)).join(''),
      GOLD,
      {shadow: 2},
    );
    cut('M-64 34C-24 52 24 52 64 34L68 52C24 70 -24 70 -68 52Z', GOLD, {shadow: 4});
  },
  // a shirt below an open waistcoat
  vest: (cut, c) => {
    cut(TRUNK, c.light, {shadow: 12});
    cut(circle(0, -8, 5) + circle(0, 18, 5) + circle(0, 44, 5), c.dark, {shadow: 2});
    for (const s of [-1, 1]) {
      cut(
        `M${s * 30} -64C${s * 70} -66 ${s * 78} -30 ${s * 80} 20L${s * 88} 120L${s * 34} 104C${s * 20} 60 ${
          s * 14
        } 0 ${s * 30} -64Z`,
        c.middle,
        {shadow: 7},
      );
      cut(
        `M${s * 30} -64C${s * 14} 0 ${s * 20} 60 ${s * 34} 104L${s * 43} 107C${s * 29} 60 ${s * 24} 0 ${s * 40} -64Z`,
        c.accent,
        {shadow: 0},
      );
    }
    cut('M-88 118C-40 132 40 132 88 118L94 146C40 160 -40 160 -94 146Z', c.dark, {shadow: 5});
    cut('M-16 124H16V154H-16ZM-8 132V146H8V132Z', GOLD, {shadow: 3});
  },
  // a striped, knitted jersey
  jersey: (cut, c) => {
    cut(TRUNK, c.middle, {shadow: 12});
    cut(
      [-24, 16, 56, 96, 136]
        .map(
          (y) => `M-90 ${y}C-40 ${y + 14} 40 ${y + 14} 90 ${y}L91 ${y + 17}C40 ${y + 31} -40 ${y + 31} -91 ${y + 17}Z`,
        )
        .join(''),
      c.light,
      {shadow: 0},
    );
  },
  // a tabard in four fields, with a star
  tabard: (cut, c) => {
    cut(TRUNK, c.dark, {shadow: 12});
    cut('M-72 -54C-30 -40 30 -40 72 -54L92 300H-92Z', c.accent, {shadow: 8});
    cut('M0 -44C30 -42 50 -46 72 -54L76 30H0ZM0 30V300H-92L-76 30Z', c.middle, {shadow: 0});
    cut('M-3 -44H3V300H-3ZM-76 27H76V33H-76Z', GOLD, {shadow: 0});
    cut(star(0, 30, 40, 15, 4), c.light, {shadow: 5});
  },
  fur: (cut, c) =>
    cut('M-44 -72C-106 -62 -108 40 -116 130L-128 420H128L116 130C108 40 106 -62 44 -72Z', c.middle, {shadow: 12}),
  scarf: (cut, c) => {
    cut('M-54 -76C-20 -46 20 -46 54 -76L62 -46C24 -14 -24 -14 -62 -46Z', c.accent, {shadow: 7});
    cut('M-52 -62C-20 -32 20 -32 54 -64L56 -56C22 -24 -22 -24 -56 -54Z', blend(c.accent, '#2a1030', 0.35), {shadow: 0});
  },
  ruff: (cut, c) =>
    cut('M-46 -60L-58 -24L-38 -20L-44 12L-22 8L0 40L22 8L44 12L38 -20L58 -24L46 -60Z', c.light, {shadow: 5}),
  // a traveller's bag on a strap
  bag: (cut, c) => {
    cut('M-62 -50L-48 -58L84 96L72 108Z', '#5a3428', {shadow: 5});
    cut('M48 92H116C118 130 112 160 104 166H58C50 160 46 130 48 92Z', '#a8683c', {shadow: 8});
    cut('M46 88H118L112 128C94 140 70 140 52 128Z', '#c8854c', {shadow: 5});
    cut(circle(82, 132, 8), GOLD, {shadow: 3});
  },
  plate: (cut, c) => {
    const steel = blend(c.light, '#8a9ac8', 0.4);
    cut(
      'M-40 -66C-96 -58 -98 0 -82 44C-50 74 -20 84 0 96C20 84 50 74 82 44C98 0 96 -58 40 -66C18 -46 -18 -46 -40 -66Z',
      steel,
      {shadow: 10},
    );
    cut('M0 -52L40 -66C96 -58 98 0 82 44C50 74 20 84 0 96Z', c.dark, {shadow: 0, alpha: 0.3});
    cut('M-84 38C-50 66 -20 76 0 88C20 76 50 66 84 38L80 50C50 78 20 88 0 100C-20 88 -50 78 -80 50Z', GOLD, {
      shadow: 3,
    });
    cut(star(0, 14, 28, 11, 5), GOLD, {shadow: 4});
  },
};
/** Clothes from the inside to the outside, for a puppet's `dress`. */
export const dressed = (names) => (cut, c) => names.split(' ').forEach((name) => GARMENTS[name](cut, c));

/** Covers the upper ends of both arms. If it is left out, this is a short cape. */
const SHOULDERS = {
  none: () => {},
  puff: (cut, c) => {
    cut('M30 -64C50 -88 104 -78 114 -40C120 -10 98 8 70 6C48 2 38 -26 30 -64Z', c.middle, {shadow: 7});
    cut(
      'M44 -66C62 -50 70 -26 68 4L78 6C82 -26 74 -54 56 -74ZM74 -76C92 -58 98 -32 92 0L102 -8C110 -34 104 -60 86 -74Z',
      c.accent,
      {shadow: 0},
    );
  },
  steel: (cut) => {
    for (const [y, tone] of [
      [18, '#8a94b4'],
      [0, '#c4cce0'],
    ])
      cut(`M30 -72C66 -82 108 -58 114 ${y - 24}C96 ${y - 10} 70 ${y - 8} 48 ${y - 18}C48 -40 42 -58 30 -72Z`, tone, {
        shadow: 7,
      });
    cut('M114 -24C96 -10 70 -8 48 -18L48 -26C70 -17 94 -18 111 -33Z', GOLD, {shadow: 0});
    cut(circle(78, -46, 9), GOLD, {shadow: 3});
  },
  pelt: (cut) => {
    const fur = 'M20 -78C62 -88 108 -62 120 -14L104 -18L100 4L84 -10L72 8L60 -10L46 2L42 -18C40 -44 32 -62 20 -78Z';
    cut(fur, '#6a4030', {shadow: 8});
    cut(moved(fur, 6, -14, 0, 0.82), '#b98358', {shadow: 4});
  },
};

export const HATS = {
  cap: (cut, c) => {
    cut(
      'M-34 -62C-34 -96 -54 -132 -92 -138L-84 -126L-98 -120L-84 -110L-96 -100L-78 -94L-86 -82L-66 -78L-50 -50Z',
      '#fff0d0',
      {shadow: 7},
    );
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
    cut('M4 -92C-8 -140 -66 -150 -104 -112L-86 -108L-98 -94L-74 -92L-80 -76C-52 -92 -30 -90 -12 -80Z', c.accent, {
      shadow: 7,
    });
    cut('M-52 14C-66 -108 66 -108 52 14L40 18C44 -14 36 -38 12 -42L0 -28L-12 -42C-36 -38 -44 -14 -40 18Z', steel, {
      shadow: 8,
    });
    cut('M-5 -92H5V-38L0 -26L-5 -38Z', GOLD, {shadow: 3});
  },
  // a folded paper hat
  boat: (cut, c) => {
    cut('M-68 -44L0 -130L68 -44Z', '#fff6e0', {shadow: 8});
    cut('M0 -130L68 -44H0Z', '#e0c8a4', {shadow: 0});
    cut('M-78 -50C-30 -68 30 -68 78 -50L72 -20C30 -38 -30 -38 -72 -20Z', '#fffaf0', {shadow: 6});
    cut('M0 -63C30 -62 56 -58 78 -50L72 -20C50 -29 26 -33 0 -33Z', '#e8d4b4', {shadow: 0});
    cut(star(0, -88, 16, 7, 5), c.accent, {shadow: 2});
  },
  // a cooking pot as a helmet
  pot: (cut) => {
    cut('M46 -66L104 -84L108 -72L50 -50Z', '#6a3c30', {shadow: 6});
    cut('M-58 -40C-64 -112 64 -112 58 -40C30 -50 -30 -50 -58 -40Z', '#8f9cc0', {shadow: 8});
    cut('M-44 -60C-42 -88 -20 -94 -6 -94C-22 -84 -30 -74 -32 -58Z', '#e4ecff', {shadow: 0});
    cut('M-66 -44C-30 -60 30 -60 66 -44L64 -32C30 -46 -30 -46 -64 -32Z', '#b8c4e0', {shadow: 5});
  },
  // a jester's cap: two horns of cloth, each with a bell
  jester: (cut, c) => {
    for (const [s, tone] of [
      [-1, c.middle],
      [1, '#d8434a'],
    ]) {
      cut(
        `M0 -44C0 -84 ${s * 6} -108 ${s * 34} -118C${s * 66} -128 ${s * 92} -104 ${s * 90} -66C${s * 80} -82 ${
          s * 70
        } -84 ${s * 62} -72C${s * 56} -60 ${s * 56} -46 ${s * 54} -28C${s * 34} -44 ${s * 16} -48 0 -44Z`,
        tone,
        {shadow: 8},
      );
      cut(circle(s * 90, -58, 11), '#f0b840', {shadow: 5});
      cut(`M${s * 83} -55H${s * 97}V-52H${s * 83}Z`, '#7a4a24', {shadow: 0});
    }
    cut('M-56 -22L-44 -54L-24 -38L0 -62L24 -38L44 -54L56 -22C24 -44 -24 -44 -56 -22Z', c.light, {shadow: 5});
  },
  // a captain's hat, with moustache and brows
  captain: (cut, c) => {
    cut('M-60 -62C-80 -104 -40 -122 0 -122C40 -122 80 -104 60 -62C30 -78 -30 -78 -60 -62Z', c.light, {shadow: 8});
    cut('M-54 -40C-58 -62 -56 -70 -52 -74C-20 -88 20 -88 52 -74C56 -70 58 -62 54 -40C24 -58 -24 -58 -54 -40Z', c.dark, {
      shadow: 5,
    });
    cut('M-56 -36C-30 -60 30 -60 56 -36C30 -44 -30 -44 -56 -36Z', '#1a1230', {shadow: 5});
    cut(star(0, -74, 15, 6, 5), GOLD, {shadow: 3});
  },
  // a crown above stern brows
  king: (cut, c) => {
    cut('M-46 -50L-58 -104L-28 -80L0 -122L28 -80L58 -104L46 -50C20 -62 -20 -62 -46 -50Z', GOLD, {shadow: 7});
    cut('M-46 -50C-20 -62 20 -62 46 -50L48 -62C20 -74 -20 -74 -48 -62Z', '#fff0c0', {shadow: 0});
    cut(circle(0, -84, 8) + circle(-28, -73, 5) + circle(28, -73, 5), c.middle, {shadow: 2});
    cut(
      'M-38 -36C-24 -40 -8 -28 1 -13L0 -4C-14 -14 -28 -20 -38 -22ZM46 -34C34 -40 18 -30 11 -13L12 -4C24 -14 36 -18 45 -20Z',
      '#f4f0ff',
      {shadow: 5},
    );
  },
  // a helmet with dark horns
  horned: (cut, c) => {
    for (const s of [-1, 1]) {
      cut(
        `M${s * 40} -46C${s * 78} -50 ${s * 96} -84 ${s * 84} -134C${s * 70} -104 ${s * 52} -88 ${s * 26} -80Z`,
        '#7a4a3c',
        {shadow: 7},
      );
      cut(
        `M${s * 84} -134C${s * 92} -100 ${s * 86} -78 ${s * 74} -64L${s * 64} -96C${s * 74} -106 ${s * 80} -118 ${
          s * 84
        } -134Z`,
        '#d8a878',
        {shadow: 0},
      );
    }
    cut(
      'M-52 -34C-54 -100 54 -100 52 -34C30 -56 12 -58 0 -36C-12 -58 -30 -56 -52 -34Z',
      blend(c.light, '#7a88b8', 0.55),
      {shadow: 8},
    );
    cut('M-7 -84H7V-40L0 -24L-7 -40Z', GOLD, {shadow: 3});
  },
  none: () => {},
};
/** A person with a face of their own. `looks` changes the defaults. */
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
  shoulder: SHOULDERS[looks.shoulder],
  wears: HATS[looks.wears] ?? looks.wears,
});
/** An animal in clothes. words: its kind, the colour of its fur, and its mood. */
export const furred = (words, looks, bearing) => {
  const {sleeve, ...like} = beast(words.split(' '), looks.number ?? 0, looks.colors[3], bearing);
  return {
    palette: 'neutral',
    hair: '#2a1a2c',
    holds: () => {},
    sleeve: looks.colors[1],
    ...like,
    ...looks,
    ...(looks.dress && {dress: dressed(looks.dress)}),
    shoulder: SHOULDERS[looks.shoulder] ?? (!looks.dress || looks.dress.includes('fur') ? like.shoulder : undefined),
    ...(looks.wears && {wears: HATS[looks.wears] ?? looks.wears}),
  };
};
