// Losaria as the keeper of the Lantern Road, from head to foot. She is drawn like followers in battles, because the fox and
// the bear beside her on the road are, too.
import {blend, circle, Picture, star, xy} from '../lib/draw.mjs';
import {FACES} from '../story/people.mjs';

import {line} from './brushes.mjs';
import {cutter, flat} from './card_scenes/kit.mjs';
import {leg} from './fighters/limbs.mjs';
import {faceOf} from './fighters/people.mjs';
import {FigurePicture} from './fighters/sheets.mjs';
import {stageLight} from './fighters/stage_light.mjs';
import {jointedFigure} from './jointed_figure.mjs';
import {onto} from './leader_heads/faces.mjs';
import {halo} from './leader_heads/losaria.mjs';
import {blink} from './leader_motions.mjs';

// The same evening light as on the fox and the bear, from the side of her lantern
const LIGHT = {tint: '#ffd8b0', way: [0.62, -0.78], strong: 0.36, wide: 2.4, shade: '#1c1048'};
const SKIN = '#f4b48c';
const HAIR = '#f4a83c';
const DARK_HAIR = blend(HAIR, '#a03c38', 0.4);
const CAPE = '#5a76b8';
const LINING = '#4c3a84';
const DRESS = '#e4cccc';
const HEM = '#d89c50';
const WOOL = '#cc4c50';
const BOOT = '#74405c';
const WOOD = '#a86c4c';
const IRON = '#5c3454';
const person = faceOf(SKIN, {hasLashes: false});
// Places, from her neck
const HEAD = [8, -84]; // the face's middle
const LANTERN = [186, -150];
const GROUND = 240; // how far below it she stands

/** A sheet of cloth or hair. folds: the lines along which it has soft folds; wide: how wide these get */
function soft(own, shape, tone, folds, {wide = 16, shade = '#1c0c50'} = {}) {
  own(shape, tone, {shadow: 8});
  const paint = onto(own, shape);
  for (const way of folds) {
    const beside = way.map((v, i) => (i % 2 ? v - wide * 0.7 : v + wide * 0.5));
    paint(line(way, 2, wide, wide * 1.3), blend(tone, shade, 0.5), 0.45, wide / 3);
    paint(line(beside, 2, wide * 0.6, wide * 0.7), blend(tone, '#fff4d0', 0.5), 0.35, wide / 3);
  }
}

// ---- her head
const STRANDS = {wide: 9, shade: '#b02c04'};
/** Hair, from back to front: [tone, way, ...widths] */
const locks = (own, all) => {
  for (const [tone, way, ...wide] of all) soft(own, line(way, ...wide), tone, [way], STRANDS);
};
const flyingHair = (own) =>
  locks(own, [
    [DARK_HAIR, [-10, 20, -80, 52, -130, 44, -176, 76], 90, 76, 50, 2],
    [DARK_HAIR, [-20, -50, -100, -34, -150, -50, -204, -30], 80, 74, 46, 2],
    [HAIR, [-20, -20, -96, 10, -152, 2, -210, 30], 84, 78, 50, 2],
  ]);
const hangingHair = (own) =>
  locks(own, [
    [DARK_HAIR, [70, -20, 96, 30, 92, 70, 112, 104], 50, 50, 40, 2],
    [DARK_HAIR, [-50, -20, -84, 40, -80, 90, -112, 126], 70, 66, 50, 2],
    [HAIR, [-56, -40, -98, 10, -98, 60, -136, 92], 60, 58, 44, 2],
  ]);
const FACE = 'M-76 -30C-60 -74 72 -78 90 -34C106 12 92 64 32 90C-30 94 -80 52 -82 10C-82 -10 -80 -24 -76 -30Z';
function head(own) {
  own(circle(0, -26, 98, 88), DARK_HAIR, {shadow: 8});
  own(FACE, SKIN, {shadow: 8});
  person.cheeks(own, [-42, 40, 76, 34], 17);
  const fringe =
    'M-96 62C-126 -30 -92 -124 10 -126C92 -126 122 -76 106 16C98 -14 82 -38 54 -58C10 -30 -36 -28 -68 -10C-80 14 -80 42 -96 62Z';
  const parted = [
    [44, -120, -30, -96, -84, -40, -92, 40],
    [48, -116, -10, -80, -50, -50],
    [60, -112, 92, -70, 104, -10],
  ];
  soft(own, fringe, HAIR, parted, STRANDS);
  person.nose(own, [24, 24], [13, 11]);
}

/** up: how much her brows are raised; tilt: how far their inner ends are down */
const EYES = {
  open: {},
  wide: {up: 6, tilt: -0.14},
  glad: {up: 4, tilt: -0.06},
  sad: {up: 3, tilt: -0.42, look: [-0.2, 0.9], lids: 0.16},
  stern: {up: -4, tilt: 0.26, lids: 0.12},
};
const BROW = line([-20, 4, -6, -3, 8, -3, 21, 4], 3, 8, 8, 3);
/** She looks at the viewer. */
function eyes(own, {up = 0, tilt = 0, ...how}) {
  person.eyes(own, {at: [-20, -2, 58, -6], r: [24, 22], anger: null, iris: '#8c5424', look: [-0.3, 0.2], ...how});
  own(BROW, '#a85c2c', {at: [-22, -42 - up], turn: tilt, ...flat});
  own(BROW, '#a85c2c', {at: [60, -45 - up], turn: -tilt, size: 0.94, flip: -1, ...flat});
}
/** open: how large her laugh is; kind: a mouth that followers have, too */
const MOUTHS = {
  laughs: {open: 0.9},
  talks: {open: 0.7},
  smiles: {kind: 'smirks', size: 0.6},
  oh: {kind: 'oh', size: 0.6},
  frowns: {},
};
const LIP = blend(SKIN, '#4a0c26', 0.7);
/** A soft laugh, which hardly shows her teeth */
function laugh(own) {
  const shape = 'M-28 -7C-14 1 16 1 30 -9C37 8 26 27 3 27C-21 27 -34 9 -28 -7Z';
  own(shape, blend(SKIN, '#7a1434', 0.76), flat);
  const paint = onto(own, shape);
  paint(circle(3, 26, 21, 13), '#e8787c', 1, 1);
  paint(line([-25, -3, 2, 2, 27, -5], 4, 6, 4), '#f4dcd0');
  own(line([-32, -10, -16, -3, 2, -1, 18, -4, 34, -13], 3, 4, 4, 4, 3), LIP, flat);
}
function mouth(own, {open, ...how}) {
  if (open) return laugh(own.in({at: [25, 52], size: open}));
  if (how.kind) return person.mouth(own, {at: [25, 53], ...how});
  own(line([4, 62, 16, 54, 32, 52, 48, 60], 3, 6, 6, 3), LIP, flat);
}

// ---- her lantern, and the arm that holds it
function lantern(own) {
  own('M-34 -46H34L46 0L30 50H-30L-46 0Z', '#ffb048', {glow: 30, glowColor: '#d8703a', ...flat});
  own('M0 -34C24 -6 28 26 0 38C-28 26 -24 -6 0 -34Z', '#fff0bc', {glow: 12, glowColor: '#ffd080', ...flat});
  own(line([-17, -46, -22, 0, -15, 50], 7, 7, 7) + line([17, -46, 22, 0, 15, 50], 7, 7, 7), IRON, flat);
  own('M0 -102C8 -76 34 -56 56 -40H-56C-34 -56 -8 -76 0 -102Z', IRON, {shadow: 7});
  own('M-40 46H40L29 67H-29Z', IRON, {shadow: 5});
}
function arm(own) {
  own(line([152, 176, 166, 40, 182, -86], 14, 14, 13), WOOD, {shadow: 6});
  lantern(own.in({at: LANTERN, turn: 0.06}));
  own(line([62, 52, 102, 84, 142, 66], 50, 46, 40), DRESS, {shadow: 8});
  own(line([134, 52, 146, 84], 20, 20), WOOL, {shadow: 4});
  own(circle(164, 58, 25, 27), WOOL, {shadow: 6}); // a mitten
  own(line([150, 44, 162, 32, 176, 38], 17, 18, 15), WOOL, {shadow: 4});
}

// ---- her body
const starsOn = (own, shape, places) => {
  const paint = onto(own, shape);
  for (const [x, y, r] of places) paint(star(x, y, r, r * 0.46, 5), '#f4d890');
};
const dress = (own) => {
  const shape = 'M-44 10C-20 0 40 0 62 12C70 60 88 110 96 152C50 172 -40 172 -86 152C-76 110 -56 60 -44 10Z';
  own(shape, DRESS, {shadow: 10});
  const paint = onto(own, shape);
  for (const [x, to] of xy([-10, -36, 22, 22, 44, 66])) paint(line([x, 50, to, 160], 1, 9), '#7c5490', 0.4, 3); // folds
  own(line([-86, 148, -40, 162, 50, 162, 96, 148], 12, 13, 13, 12), HEM, {shadow: 4});
};
/** The arm with the lantern, and her scarf. Her cape hides the upper half of the arm. */
function front(own) {
  arm(own);
  const flap = 'M10 20C50 0 82 12 94 38C110 62 118 84 112 112C88 124 62 118 44 104C32 76 20 50 10 20Z';
  soft(own, flap, CAPE, []);
  starsOn(own, flap, [[78, 80, 13]]);
  own(line([6, -40, 8, 20], 50, 56), blend(SKIN, '#a83c2c', 0.3), {shadow: 4}); // her neck
  soft(own, line([-54, 4, -12, 24, 40, 24, 72, 2], 32, 38, 38, 30), WOOL, []);
}
const LEGS = {tone: '#b4506c', shoe: BOOT, wide: 42, size: 0.9};
const FAR_LEG = {...LEGS, tone: blend(LEGS.tone, '#1c0c40', 0.3), shoe: blend(BOOT, '#1c0c40', 0.3)};
function running(own) {
  flyingHair(own.in({at: HEAD}));
  const cape =
    'M40 10C-10 -10 -50 20 -100 50C-140 74 -180 64 -222 84C-206 108 -214 132 -232 156C-190 154 -170 176 -136 186C-90 180 -40 180 10 160Z';
  const folds = [
    [-30, 60, -120, 90, -220, 100],
    [-20, 110, -110, 130, -200, 150],
  ];
  soft(own, cape, CAPE, folds);
  starsOn(own, cape, [[-110, 104, 16], [-174, 118, 13], [-110, 154, 10], [-150, 84, 9]]); // prettier-ignore
  for (const [x, r] of xy([-150, 11, -172, 15, -198, 10, -220, 6]))
    own(circle(x, GROUND - 4 - r, r, r * 0.8), '#e4c4d0', {alpha: 0.6, ...flat}); // dust
  leg(own, [-14, 136, -62, 176, -122, 164], {...FAR_LEG, turn: 0.95});
  leg(own, [34, 136, 98, 148, 100, 193], {...LEGS, turn: -0.08});
  dress(own);
  const shoulder = 'M50 16C10 -6 -40 0 -58 26C-84 60 -112 104 -122 140C-90 160 -52 160 -26 144C-20 100 4 60 50 40Z';
  soft(own, shoulder, CAPE, [[-6, 40, -50, 90, -70, 160]]);
  starsOn(own, shoulder, [[-62, 96, 15], [-88, 130, 9]]); // prettier-ignore
}
function standing(own) {
  hangingHair(own.in({at: HEAD}));
  const lining = 'M-50 20C-20 0 50 0 70 20C96 90 112 140 116 196C50 214 -70 214 -124 200C-110 130 -80 70 -50 20Z';
  soft(own, lining, LINING, []);
  leg(own, [-36, 150, -48, 195], FAR_LEG);
  leg(own, [34, 150, 46, 195], LEGS);
  dress(own);
  const side = 'M50 16C10 -6 -40 0 -58 26C-90 80 -120 150 -130 202C-100 216 -60 214 -34 204C-34 130 -10 70 50 40Z';
  soft(own, side, CAPE, [[-14, 50, -60, 130, -80, 220]]);
  starsOn(own, side, [[-66, 110, 15], [-92, 168, 12], [-56, 176, 9]]); // prettier-ignore
}

const onHead = (draw) => (cut) => draw(cut.in({at: HEAD, size: 0.92}));
const shiningHalo = onHead((own) => halo(own.in({at: [14, -166]}), {wide: 10, large: 1.7}));
/** She runs to the right, and laughs. 0, 0 is her neck. */
export function runningKeeper(own) {
  running(own);
  front(own);
  onHead(head)(own);
  onHead((face) => mouth(face, MOUTHS.laughs))(own);
  onHead((face) => eyes(face, EYES.wide))(own);
  shiningHalo(own);
}
/** The evening is violet, and only what is near her lantern is warm. */
function inEvening(picture, {x, y, scale}) {
  const {data, width, height} = picture;
  for (let row = 0, k = 0; row < height; row++)
    for (let column = 0; column < width; column++, k += 4) {
      if (!data[k + 3]) continue;
      const far = Math.hypot((column - x) / scale - LANTERN[0], (row - y) / scale - LANTERN[1]);
      const warm = Math.max(0, Math.min(1, 1.25 - far / 330));
      data[k] *= 0.74 + 0.3 * warm;
      data[k + 1] *= 0.66 + 0.34 * warm;
      data[k + 2] *= 0.94 + 0.02 * warm;
    }
}
// ---- the light of her lantern
const fading = (center, radius, ...stops) => ({center, radius, stops});
/** The glow around the lantern, and the pool of light on the road, with her shadow in it */
const SHINE = {
  glow: (picture, {x, y, scale}) => {
    const [u, v] = [x + LANTERN[0] * scale, y + LANTERN[1] * scale];
    const r = 300 * scale;
    picture.fill(circle(u, v, r), fading([u, v], r, [0, '#ffc070a0'], [0.3, '#ff984c48'], [0.65, '#ff8c3c18'], [1, '#ff8c3c00'])); // prettier-ignore
  },
  pool: (picture, {x, y, scale}) => {
    const spot = (at, wide, high, tone, alpha) =>
      picture.fill(circle(x + at * scale, y + GROUND * scale, wide * scale, high * scale), tone, {alpha});
    for (let i = 20; i > 0; i--) spot(110, 13 * i, 2.7 * i, '#ffb060', 0.06);
    for (let i = 12; i > 0; i--) spot(-20, 30 + 10 * i, 4 + 1.7 * i, '#1c0c48', 0.1);
  },
};

// ---- the figure
const DENSITY = 1.2; // pixels per unit
/** Parent and place */
const JOINTS = {
  body: [undefined, [0, GROUND]],
  pool: ['body', [0, GROUND]],
  stands: ['body', [0, GROUND]],
  chest: ['body', [0, 140]],
  glow: ['chest', LANTERN],
  head: ['chest', [8, 0]],
  eyes: ['head', [26, -88]],
  hat: ['head', [14, -200]],
  arm: ['chest', [70, 60]],
};
/** The parts, from back to front */
const PARTS = [
  {name: 'body', joint: 'stands', draw: standing},
  {name: 'front', joint: 'arm', draw: front},
  {name: 'head', joint: 'head', draw: onHead(head)},
  ...Object.entries(MOUTHS).map(([name, how]) => ({
    name: `mouth_${name}`,
    joint: 'head',
    draw: onHead((own) => mouth(own, how)),
    isOfFace: true,
  })),
  ...Object.entries(EYES).map(([name, how]) => ({
    name: `eyes_${name}`,
    joint: 'eyes',
    draw: onHead((own) => eyes(own, how)),
    isOfFace: true,
  })),
  {name: 'hat', joint: 'hat', draw: shiningHalo},
];
const SIZE = [1240, 1060]; // of the sheet for each part, in units
const NECK = [620, 620]; // its place on the sheet
const sizeAt = (density) => SIZE.map((side) => Math.round(side * density));
const placeAt = (density) => ({x: NECK[0] * density, y: NECK[1] * density, scale: density});
/** Returns the drawn part of a sheet, and its place from the joint. */
function cutOut(picture, joint, density) {
  const {picture: part, left, top} = picture.drawn();
  const place = placeAt(density);
  const [x, y] = JOINTS[joint][1];
  return {picture: part, left: left - place.x - x * density, top: top - place.y - y * density, density};
}
function shining(draw, joint, density) {
  const picture = new Picture(...sizeAt(density));
  draw(picture, placeAt(density));
  return cutOut(picture, joint, density);
}
function painted(draw) {
  const sheet = new FigurePicture(...sizeAt(DENSITY), LIGHT, undefined, DENSITY);
  sheet.depth = 0.55;
  draw(cutter(sheet, placeAt(DENSITY), LIGHT));
  return sheet.finish(0);
}
/** Returns a function that lights parts of the figure as one body. */
function lightOn() {
  const whole = painted((own) => {
    for (const {draw, isOfFace} of PARTS) if (!isOfFace) draw(own);
  });
  for (let i = 3; i < whole.data.length; i += 4) whole.data[i] = whole.data[i] > 0.8 ? 1 : 0; // without soft shadows
  return stageLight(whole, DENSITY, {glow: 0.5, shade: 0.65, edge: 0.25});
}
function body() {
  const light = lightOn();
  return PARTS.map(({draw, ...part}) => {
    const picture = painted(draw);
    // her halo shines by itself
    if (draw !== shiningHalo) {
      light(picture);
      inEvening(picture, placeAt(DENSITY));
    }
    return {...part, ...cutOut(picture, part.joint, DENSITY)};
  });
}

/** For each mood: the eyes, the mouth, and the mouth while she speaks */
const MOODS = {
  plain: ['open', 'smiles', 'talks'],
  hurt: ['stern', 'frowns', 'oh'],
  smile: ['glad', 'smiles', 'talks'],
  surprised: ['wide', 'oh', 'talks'],
  sad: ['sad', 'frowns', 'frowns'],
  stern: ['stern', 'frowns', 'talks'],
  happy: ['wide', 'laughs', 'laughs'],
  doubt: ['open', 'frowns', 'talks'],
  thinking: ['open', 'smiles', 'talks'],
  crying: ['sad', 'frowns', 'frowns'],
};
const faces = Object.fromEntries(
  Object.entries(MOODS).flatMap(([mood, [look, silent, speaking]]) => [
    [FACES[mood], [`eyes_${look}`, `mouth_${silent}`]],
    [`${FACES[mood]}_02`, [`eyes_${look}`, `mouth_${speaking}`]],
  ]),
);

const BREATH = 3.6; // seconds
const sway = (from, to) => xy([0, from, BREATH / 2, to, BREATH, from]);
const stands = (nod = 0) => ({
  length: BREATH,
  loop: true,
  parts: {
    glow: {alpha: sway(0.85, 1)},
    stands: {scaleY: sway(1, 1.008)},
    head: {turn: sway(nod - 1, nod + 1.4), y: sway(0, 2)},
    eyes: {scaleY: blink(1.4, 3)},
  },
});
const NODS = {sad: 7, crying: 8, happy: -4, smile: -2, thinking: 4};
const motions = {idle: stands(), ...Object.fromEntries(Object.keys(MOODS).map((mood) => [mood, stands(NODS[mood])]))};

const path = 'Story/Character/Figure/chara_keeper';
function figure() {
  const shine = Object.entries(SHINE).map(([name, draw]) => ({name, joint: name, ...shining(draw, name, 0.4)}));
  const joints = Object.entries(JOINTS).map(([name, [parent, [x, y]]]) => {
    const [fromX, fromY] = parent ? JOINTS[parent][1] : [0, GROUND];
    return {name, ...(parent && {parent}), at: [x - fromX, fromY - y]};
  });
  return jointedFigure(path, [...shine, ...body()], {joints, faces, motions});
}
export const FIGURES = {[path]: figure};
export const BUNDLED = {
  'Story/Character/chara_keeper': () => ({
    children: [
      {name: 'Figure', position: [0, -76], scale: [0.36, 0.36, 1], Skeleton: {figure: path, depth: 3}, Animator: {}},
    ],
  }),
};
