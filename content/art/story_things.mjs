// The things in stories. Each has one or more pieces of paper, and all move in the same few ways.
import {blend, circle, Picture, polygon, rect, ring, star, stroke, xy} from '../lib/draw.mjs';
import {HAPPENINGS, HIGH, THINGS} from '../story/things.mjs';

import {paintOn} from './card_paint.mjs';
import {cutter, ribbon} from './card_scenes/kit.mjs';
import {HELD, layers} from './held.mjs';
import {jointedFigure} from './jointed_figure.mjs';
import {lantern, PALETTES} from './scenery.mjs';

const DENSITY = 1.5;
const LIGHT = 0.6;
const FIRE = '#ff9b3d';
const PAPER = '#fff3d8';
const GOLD = '#e6bd62';
const WOOD = '#8a5a3a';
const DARK = '#3a2430';
const TONES = {dark: '#3b1e26', middle: '#a9743c', light: '#fff1c4', accent: '#d8503e'};
const flat = {shadow: 0};
const held = (name, size) => (p, place) => layers(p, {...place, scale: place.scale * size}, TONES, HELD[name]);
const cut =
  (...list) =>
  (p, place) =>
    layers(p, place, TONES, list);

function wheel(r, teeth, tone) {
  const dark = blend(tone, '#1a1030', 0.4);
  const spoke = (turn) => {
    const x = Math.cos(turn) * r * 0.64;
    const y = Math.sin(turn) * r * 0.64;
    return stroke(xy([x, y, -x, -y]), r * 0.1);
  };
  return cut(
    [star(0, 0, r, r * 0.84, teeth), tone, {shadow: 8}],
    [circle(0, 0, r * 0.84), blend(tone, '#ffffff', 0.12), flat],
    [ring(0, 0, r * 0.7, r * 0.6) + spoke(0) + spoke(Math.PI / 3) + spoke((Math.PI * 2) / 3), dark, flat],
    [circle(0, 0, r * 0.2), DARK, {shadow: 3}],
    [circle(0, 0, r * 0.1), GOLD, flat],
  );
}
function card(isWritten) {
  const sign = [
    [star(0, -4, 17, 6, 4), FIRE, {glow: 14, shadow: 0}],
    [rect(-15, 20, 30, 4, 2), WOOD, flat],
  ];
  return cut(
    [rect(-30, -42, 60, 84, 7), PAPER, {shadow: 7}],
    [rect(-25, -37, 50, 74, 4), '#f4e2c2', flat],
    ...(isWritten ? sign : []),
  );
}
const small = (p, {x, y, scale}) => lantern(p, x, y, 62 * scale, PALETTES.neutral);

// ---- the player's lamp hangs on a post beside the road
const LAMP = 0.72; // its size, smaller than that of other things, because its light must not outshine people
const HOOK = 62 * LAMP; // how far above the lamp's middle it hangs
const HOOK_AT = -146; // the hook's height, just above the texts
/** Its light is soft, because faces beside it are brighter. 0, 0 is the hook. */
const hangingLamp =
  (isLit) =>
  (p, {x, y, scale}) => {
    const place = {x, y: y + HOOK * scale, scale: scale * LAMP};
    const panes = {
      center: [x, place.y + 10 * place.scale],
      radius: 58 * place.scale,
      stops: xy(isLit ? [0, '#ffe9a8', 0.45, '#f8b860', 1, '#b85c38'] : [0, '#a86c5c', 0.4, '#6c4a70', 1, '#443460']),
    };
    const glowing = isLit && {glow: 10 * place.scale, glowColor: '#d8783a'};
    p.fill('M-26 -40H26L34 0L26 42H-26L-34 0Z', panes, {place, ...glowing});
    const bars = 'M-12 -40H-9L-13 0L-9 42H-12L-17 0ZM12 -40H9L13 0L9 42H12L17 0Z';
    p.fill(`${bars}${rect(-27, 42, 54, 8, 3)}${ring(0, -60, 7, 3.4)}`, '#4a2838', {place});
    p.fill('M-31 -37C-24 -46 -12 -50 -8 -56H8C12 -50 24 -46 31 -37Z', '#5c3448', {place});
  };
const POST_AT = 240; // how far below the hook the post's joint is
const GROUND = 92; // how far below the hook the ground is
const SHORT_POST = {way: xy([-36, GROUND, -37, 70, -33, 40, -35, -24]), widths: [14, 13, 12, 10]};
/** For a lamp that hangs above choices. It is so long that its foot isn't seen. */
const LONG_POST = {way: xy([-36, 500, -34, 260, -37, 120, -33, 40, -35, -24]), widths: [15, 14, 13, 12, 10]};
/** Stones and grass around the post's foot */
function postFoot(own) {
  for (const [x, r] of xy([-50, 9, -22, 10, -37, 12])) own(circle(x, GROUND + 2, r, r * 0.7), '#8074a8', {shadow: 4});
  const blades = [-66, -60, -8, -2].map((x) => ribbon(xy([x, GROUND + 7, x * 1.06, GROUND - 12]), 5, 1));
  own(blades.join(''), '#5c5c98', {shadow: 2});
}
const lampPost = (post) => (p, place) => {
  const light = {tint: '#ffdca0', way: [0.8, -0.4], strong: 0.5, wide: 2, shade: '#1c1048'};
  paintOn(p, {light, size: place.scale, grain: 0.35}, (sheet) => {
    sheet.depth *= 0.5;
    const own = cutter(sheet, place, light).in({at: [0, -POST_AT]});
    own(ribbon(xy([-30, 36, -18, 12, -10, -8]), 6, 5, 5), '#7a4c44', {shadow: 3});
    own(ribbon(post.way, ...post.widths), '#8c5a48', {shadow: 6});
    if (post === SHORT_POST) postFoot(own);
    own(ribbon(xy([-46, -8, -20, -12, 8, -9]), 9, 8, 6), '#a06c50', {shadow: 4});
    own(ribbon(xy([-42, -3, -34, -13, -27, -18]), 4, 4, 4) + ribbon(xy([-42, -16, -34, -8, -27, -2]), 4, 4, 4), '#e0b888', {shadow: 2}); // prettier-ignore
    own(ribbon(xy([0, -9, 3, -2, 0, 3]), 2.4, 2.6, 2), '#4a2838', flat);
  });
};
/** A bush with eyes in it: [x, y, size of the eyes]. */
function bush(wide, tone, watchers) {
  const tops = [
    [-1, 18, 26],
    [-0.6, -6, 36],
    [-0.1, -18, 42],
    [0.45, -8, 36],
    [0.9, 16, 26],
  ];
  const leaves = tops.map(([x, y, r]) => circle(x * wide, y, r)).join('');
  const eyes = watchers.flatMap(([x, y, r]) => [
    [circle(x - r * 1.3, y, r) + circle(x + r * 1.3, y, r), '#fff6c8', {glow: 5, shadow: 0}],
    [circle(x - r, y + r * 0.2, r * 0.5) + circle(x + r * 1.6, y + r * 0.2, r * 0.5), DARK, flat],
  ]);
  return cut([leaves + rect(-wide - 10, 24, wide * 2 + 20, 34, 14), tone, {shadow: 9}], ...eyes);
}
const post = cut(['M-7 -118H7V96H-7Z', WOOD, {shadow: 8}]);
const toTheLeft = cut(
  ['M-74 -24L44 -24C38 -16 48 -12 42 -4C52 2 40 10 46 20L-74 20L-96 -2Z', '#c9935c'],
  ['M-60 -6H-20V2H-60ZM-74 -2L-56 -14V10Z', DARK, flat],
);
const toTheRight = cut(
  ['M74 -22L-44 -22C-34 -14 -46 -8 -38 0C-50 6 -38 14 -44 22L74 22L96 0Z', '#d9a86c'],
  ['M60 -4H20V4H60ZM74 0L56 -12V12Z', DARK, flat],
);
const thread = [-22, -4, 14, 32, 50].map((y) => `M-17 ${y}L17 ${y - 8}V${y - 1}L-17 ${y + 7}Z`).join('');
const screw = cut(
  [ring(0, -48, 40, 30), FIRE, {glow: 16, shadow: 0, alpha: 0.35}],
  ['M-13 -34H13L9 62L0 84L-9 62Z', '#cdd4e4', {shadow: 8}],
  [thread, '#8d97b4', flat],
  ['M-34 -58C-30 -74 30 -74 34 -58V-40H-34Z', '#e4e8f4', {shadow: 6}],
  [rect(-22, -62, 44, 7), DARK, flat],
);
const hours = Array.from({length: 12}, (_, i) => {
  const turn = (i * Math.PI) / 6;
  return circle(Math.sin(turn) * 30, -18 - Math.cos(turn) * 30, 2.6);
});
const house = cut(
  ['M-62 100V-52L0 -112L62 -52V100Z', '#7a4a3a', {shadow: 10}],
  ['M-74 -46L0 -120L74 -46L66 -38L0 -102L-66 -38Z', DARK],
  [circle(0, -18, 44), GOLD, {shadow: 6}],
  [circle(0, -18, 37), PAPER, flat],
  [hours.join('') + rect(-24, 44, 48, 46, 5), DARK, flat],
);
const hands = cut([stroke(xy([0, 0, 0, -26]), 4.6) + stroke(xy([0, 0, 17, 8]), 5.6) + circle(0, 0, 5), DARK, flat]);
const pendulum = cut([stroke(xy([0, -34, 0, 8]), 3.4) + circle(0, 16, 11), GOLD, {shadow: 4}]);
const horns =
  stroke(xy([70, -10, 60, -40]), 4) + stroke(xy([78, -10, 86, -40]), 4) + circle(60, -42, 6) + circle(87, -42, 6);
const snail = cut(
  ['M-74 52C-60 30 -40 34 -20 38H58C74 36 70 12 66 -14L82 -14C92 20 90 54 64 58H-66Z', '#e8b88a', {shadow: 8}],
  [horns, '#e8b88a'],
  [circle(0, 4, 48), '#d8683a', {shadow: 8}],
  [ring(0, 4, 38, 30) + ring(2, 6, 20, 13), '#ffd9a0', flat],
  [circle(72, 4, 3.4) + stroke(xy([68, 20, 76, 24, 84, 19]), 3), DARK, flat],
);

/** The pieces of a thing, from back to front: how they are drawn, and their position. */
const PIECES = {
  lamp: [
    [hangingLamp(false), 0, -HOOK_AT],
    [hangingLamp(true), 0, -HOOK_AT],
  ],
  lamps: [
    [small, -120, 30],
    [small, -60, -26],
    [small, 0, 14],
    [small, 62, -34],
    [small, 122, 22],
  ],
  bell: [[held('bell', 2.6), 0, 0]],
  drum: [[held('drum', 2.3), 0, 30]],
  book: [[held('book', 2.6), 0, 0]],
  letter: [[held('letter', 2.2), 0, 0]],
  cards: [
    [card(), -96, 34],
    [card(), 92, 46],
    [card(), -46, -40],
    [card(), 58, -44],
    [card(true), 4, 12],
  ],
  sign: [
    [post, 0, 0],
    [toTheLeft, -2, -76],
    [toTheRight, 2, -22],
  ],
  wheels: [
    [wheel(96, 16, '#7a6a9c'), -52, 0],
    [wheel(62, 11, GOLD), 78, -62],
    [wheel(44, 9, '#c87848'), 70, 50],
  ],
  screw: [[screw, 0, 0]],
  clock: [
    [house, 0, 0],
    [hands, 0, -18],
    [pendulum, 0, 68],
  ],
  pot: [[held('pot', 2.3), 0, 40]],
  bush: [
    [
      bush(120, '#1f4a3c', [
        [-70, -2, 7],
        [58, -20, 8],
      ]),
      0,
      20,
    ],
    [bush(70, '#2f6a4c', [[-22, 2, 10]]), -66, 56],
    [bush(64, '#3f7f52', [[18, 6, 8]]), 74, 60],
  ],
  snail: [[snail, 0, 30]],
};

// ---- movements: times in seconds, positions in units of a still picture, angles in degrees
const large = (keys) => ({scaleX: keys, scaleY: keys});
const glowing = (length, low, high) => ({
  glow: {alpha: xy([0, low, length / 2, high, length, low]), ...large(xy([0, 1, length / 2, 1.08, length, 1]))},
});
/** Makes the same for each piece. side: alternates between -1 and 1. */
const each = (count, make) =>
  Object.fromEntries(Array.from({length: count}, (_, i) => [`piece_${i}`, make(i, i % 2 ? 1 : -1)]));
const HIDDEN = {streak: {alpha: [[0, 0]]}, waves: {alpha: [[0, 0]]}, rays: {alpha: [[0, 0]]}};
const loop = (length, light, ...parts) => ({
  length,
  loop: true,
  parts: Object.assign({...HIDDEN, ...glowing(length, ...light)}, ...parts),
});

function comes(count, next) {
  // one piece after the other
  const pieces = each(count, (i) => {
    const at = i * 0.22;
    return large(xy([0, 0, at, 0, at + 0.26, 1.16, at + 0.42, 1]));
  });
  const length = 0.5 + count * 0.22;
  return {length, next, parts: {...HIDDEN, glow: {alpha: xy([0, 0, length, 0.5])}, ...pieces}};
}
/** Falls from the upper right and bounces once. Its trail stays visible for a while. */
function falls(count) {
  const pieces = each(count, (i, side) => {
    const at = i * 0.2;
    const down = at + 1.3;
    return {
      x: xy([0, 460, at, 460, down, 0]),
      y: xy([0, 560, at, 560, down, -40, down + 0.25, 18, down + 0.55, -40]),
      turn: xy([0, 300 * side, at, 300 * side, down, 0, down + 0.55, -16 * side]),
    };
  });
  const waves = {
    alpha: xy([0, 0, 1.28, 0, 1.3, 1, 2.4, 0]),
    scaleX: xy([0, 0.3, 1.28, 0.3, 2.4, 1.7]),
    scaleY: xy([0, 0.1, 1.28, 0.1, 2.4, 0.6]),
  };
  const streak = {alpha: xy([0, 0, 0.3, 1, 1.5, 1, 4.5, 0.55])};
  const glow = {alpha: xy([0, 0, 1.2, 0, 1.35, 1, 4.5, 0.6])};
  return {length: 4.5 + count * 0.2, next: 'lies', parts: {...HIDDEN, waves, streak, glow, ...pieces}};
}
const lies = (count) =>
  loop(
    2.4,
    [0.4, 0.8],
    {streak: {alpha: xy([0, 0.55, 1.2, 0.4, 2.4, 0.55])}},
    each(count, (_, side) => ({y: [[0, -40]], turn: xy([0, -16 * side, 1.2, -13 * side, 2.4, -16 * side])})),
  );
const rests = () => loop(3, [0.35, 0.5]);
const floats = (count) =>
  loop(
    3.6,
    [0.5, 0.75],
    each(count, (_, side) => ({
      y: xy([0, 0, 1.8, 9 + 3 * side, 3.6, 0]),
      turn: xy([0, -2 * side, 1.8, 3 * side, 3.6, -2 * side]),
    })),
  );
function rings(count) {
  const waves = {alpha: xy([0, 0, 0.1, 0.9, 1.5, 0]), ...large(xy([0, 0.5, 1.5, 1.5]))};
  const swing = xy([0, 0, 0.25, 22, 0.75, -22, 1.25, 12, 1.5, 0]);
  return loop(
    1.5,
    [0.5, 0.8],
    {waves},
    each(count, () => ({turn: swing})),
  );
}
function shakes(count) {
  const turn = xy([0, 0, 0.1, 6, 0.25, -6, 0.4, 5, 0.55, 0, 1.2, 0]);
  const pieces = each(count, (i, side) => ({
    x: xy([0, 0, 0.1, 7 * side, 0.2, -7 * side, 0.3, 6 * side, 0.5, 0, 1.2, 0]),
    y: xy([0, 0, 0.2, 12 + i * 3, 0.4, 0, 0.6, 6, 0.8, 0, 1.2, 0]),
    turn,
  }));
  return loop(1.2, [0.3, 0.6], pieces);
}
function shines(count) {
  const rays = {alpha: xy([0, 0.8, 2, 1, 4, 0.8]), turn: xy([0, 0, 4, 30])};
  const pieces = each(count, (_, side) => ({y: xy([0, 4, 2, 14 + 3 * side, 4, 4]), ...large([[0, 1.1]])}));
  return loop(4, [0.9, 1], {rays}, pieces);
}
const turns = (count) =>
  loop(
    6,
    [0.3, 0.5],
    each(count, (_, side) => ({turn: xy([0, 0, 3, 180 * side, 6, 360 * side])})),
  );
function fades(count) {
  const flicker = xy([0, 0.75, 0.2, 0.45, 0.5, 0.75, 1.1, 0.4, 2.2, 0.75]);
  return loop(
    2.2,
    [0.05, 0.3],
    each(count, () => ({alpha: flicker, y: [[0, -14]], turn: [[0, 8]]})),
  );
}
/** Leans to one side, to the viewer, and to the other side. */
function leans(count) {
  const way = (far) => xy([0, 0, 0.5, -far, 1, -far, 1.4, 0, 1.9, 0, 2.4, far, 2.9, far, 3.4, 0, 4.2, 0]);
  const piece = {
    turn: way(-24),
    x: way(34),
    y: xy([0, 0, 1.4, 0, 1.65, 26, 1.9, 0, 4.2, 0]),
    ...large(xy([0, 1, 1.4, 1, 1.65, 1.16, 1.9, 1, 4.2, 1])),
  };
  return loop(
    4.2,
    [0.5, 0.8],
    each(count, () => piece),
  );
}
const MOVES = {rests, floats, comes, falls, lies, rings, shakes, shines, turns, fades, leans};

/**
 * The lamp swings on its post, which comes with it, and isn't there while the lamp falls and lies on the ground. Below
 * the lamp is one without light, which is seen when it fades.
 */
function withPost([name, {parts, ...motion}]) {
  const {x, y, ...swinging} = parts.piece_0;
  const rising = {y: xy([0, -420, 0.5, 8, motion.length, 0])};
  // from above the picture, and as far down as its size allows
  const from = (keys, more) => keys?.map(([t, v]) => [t, v > 100 ? v + more : v * LAMP]);
  const fallen = {...(x && {x: from(x, 120)}), y: from(y, -HOOK_AT), ...swinging};
  const hidden = {alpha: [[0, 0]]};
  const moves = {comes: [rising, rising], falls: [hidden, fallen], lies: [hidden, fallen]};
  const [post, lamp] = moves[name] ?? [{}, swinging];
  const {alpha, ...unlit} = lamp;
  const dim = ({alpha, ...light}) => ({...light, alpha: alpha.map(([t, v]) => [t, v * 0.5])});
  const {glow: around, rays: beams} = parts;
  return [
    name,
    {...motion, parts: {...parts, glow: dim(around), rays: dim(beams), post, piece_0: unlit, piece_1: lamp}},
  ];
}

// ---- the light around them
const fading = (center, radius, ...stops) => ({center, radius, stops});
function glow(p, {x, y, scale}) {
  const r = 150 * scale;
  p.fill(circle(x, y, r), fading([x, y], r, [0, '#ffd98ca0'], [0.5, '#ff9b3d40'], [1, '#ff9b3d00']));
}
function waveLines(p, place) {
  for (const [r, alpha] of xy([150, 0.5, 126, 0.9]))
    p.fill(ring(0, 0, r, r - 7), '#fff0c0', {place, alpha, glow: 5, glowColor: FIRE});
}
function rays(p, place) {
  const at = (turn, r) => [Math.cos(turn) * r, Math.sin(turn) * r];
  const tone = fading([place.x, place.y], 190 * place.scale, [0, '#fff0b8c0'], [1, '#ffb86a00']);
  for (let i = 0; i < 12; i++) {
    const turn = (i * Math.PI) / 6;
    p.fill(polygon([at(turn - 0.13, 40), at(turn, i % 2 ? 150 : 196), at(turn + 0.13, 40)]), tone, {place});
  }
}
/** The trail of something that fell from the sky, towards the lower left. */
function streak(p, {x, y, scale}) {
  const at = (px, py) => [x + px * scale, y + py * scale];
  const far = at(300, -380);
  for (const [wide, near, end] of [
    [26, '#ff9b3d70', '#ff9b3d00'],
    [9, '#fff6d8e0', '#ffd98c00'],
  ])
    p.fill(polygon([at(-wide * 0.8, -wide * 0.6), far, at(wide * 0.8, wide * 0.6)]), {
      from: at(0, 0),
      to: far,
      stops: xy([0, near, 1, end]),
    });
}

function drawn(draw, reach, density) {
  const size = Math.round(reach * 2 * density);
  const p = new Picture(size, size);
  draw(p, {x: size / 2, y: size / 2, scale: density});
  const {picture, left, top} = p.drawn();
  return {picture, left: left - size / 2, top: top - size / 2, density};
}
const path = (id) => `Story/Character/Figure/pf_st_${id}`;
function figure(id) {
  const pieces = PIECES[id];
  const rest = THINGS[id];
  const n = pieces.length;
  const isLamp = id === 'lamp';
  const middle = [0, isLamp ? HOOK_AT - HOOK : 0];
  const around = (draw) => (isLamp ? (p, place) => draw(p, {...place, scale: place.scale * LAMP}) : draw);
  const motions = [
    ['idle', MOVES[rest](n, rest)],
    ...[rest, 'lies', ...Object.keys(HAPPENINGS)].map((name) => [name, MOVES[name](n, rest)]),
  ];
  const post = (name, shape) => ({
    name,
    joint: 'post',
    at: [0, HOOK_AT - POST_AT],
    isOfFace: true,
    ...drawn(lampPost(shape), 270, DENSITY),
  });
  const parts = [
    {name: 'streak', at: middle, ...drawn(streak, 390, LIGHT)},
    {name: 'rays', at: middle, ...drawn(around(rays), 200, LIGHT)},
    {name: 'glow', at: middle, ...drawn(around(glow), 152, LIGHT)},
    {name: 'waves', at: middle, ...drawn(around(waveLines), 170, LIGHT)},
    ...(isLamp ? [post('post', SHORT_POST), post('high_post', LONG_POST)] : []),
    ...pieces.map(([draw, x, y], i) => ({name: `piece_${i}`, at: [x, -y], ...drawn(draw, 190, DENSITY)})),
  ].map((part) => ({joint: part.name, ...part}));
  return jointedFigure(path(id), parts, {
    joints: parts.filter(({name, joint}) => name === joint).map(({name, at}) => ({name, at})),
    faces: isLamp ? {skin_01: ['post'], [HIGH]: ['high_post']} : {},
    motions: Object.fromEntries(isLamp ? motions.map(withPost) : motions),
  });
}
/** How large a thing is. */
const sizeOf = (id) => (id === 'lamp' ? 0.92 : 1.3);
export const FIGURES = Object.fromEntries(Object.keys(THINGS).map((id) => [path(id), () => figure(id)]));
export const BUNDLED = Object.fromEntries(
  Object.keys(THINGS).map((id) => [
    `Story/Character/pf_st_${id}`,
    () => ({
      children: [
        {
          name: 'Thing',
          position: [0, id === 'lamp' ? 112 : 135, 0],
          scale: [sizeOf(id), sizeOf(id), 1],
          Skeleton: {figure: path(id), depth: 2},
          Animator: {},
        },
      ],
    }),
  ]),
);
