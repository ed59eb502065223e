// Things in front of the title's bay: the game's name, a dragon that breathes fire at it, the traveller and her fox,
// and the lighthouse's beam.
import {blend, circle, Picture, polygon, random, rect, star, xy} from '../lib/draw.mjs';
import {sway} from '../lib/parts.mjs';

import {BEACON, movingParts} from './bay.mjs';
import {cutter} from './card_scenes/kit.mjs';
import {dragon, jet, tear} from './host_dragon.mjs';
import {FIRELIGHT} from './hosts.mjs';
import {through} from './menu/beings.mjs';
import {glow} from './menu/stage.mjs';
import {edge, lay, moved} from './paper.mjs';
import {PALETTES} from './scenery.mjs';
import {LAMP, traveller} from './traveller.mjs';
import {fox} from './wanderers.mjs';

// The letters, drawn by hand in a box 100 high.
const LETTERS = {
  Q: [
    92,
    'M46 0C14 0 0 24 0 50C0 76 14 100 46 100C50 100 54 99.6 58 98.6C64 108 76 116 96 114C86 110 78 104 74 93C86 83 92 68 92 50C92 24 78 0 46 0ZM46 8C26 8 16 26 16 50C16 74 26 92 46 92C48 92 50 91.8 52 91.4C48 84 42 78 32 76C44 70 58 76 65 85C72 77 76 65 76 50C76 26 66 8 46 8Z',
  ],
  U: [
    84,
    'M0 0H32V5L23 8V62C23 80 30 89 45 89C60 89 68 80 68 62V8L58 5V0H86V5L77 8V62C77 86 64 100 43 100C20 100 8 86 8 62V8L0 5Z',
  ],
  I: [34, 'M0 0H34V5L25 8V92L34 95V100H0V95L9 92V8L0 5Z'],
  V: [90, 'M0 0H34V5L25 8L50 78L73 8L63 5V0H92V5L83 8L50 102H44L8 8L0 5Z'],
  E: [70, 'M0 0H66V24H60L56 9H25V44H46L49 35H53V62H49L46 53H25V91H58L64 74H70V100H0V95L9 92V8L0 5Z'],
  L: [68, 'M0 0H36V5L25 8V91H56L63 70H69V100H0V95L9 92V8L0 5Z'],
};
const PLUM = '#5c2450';
const DEPTH = 9;

/** The name on a picture, `total` wide. at(n): the area of its letters, moved to the lower right by n. */
function nameOn(picture) {
  const {width: w, height: h} = picture;
  const gap = 16;
  const scale = (h * 0.56) / 100;
  const y = h * 0.15;
  const text = [...'QUIVEL'];
  const total = text.reduce((sum, c) => sum + LETTERS[c][0] + gap, -gap) * scale;
  let x = (w - total) / 2;
  const places = text.map((c) => {
    const place = {x, y, scale, holes: true};
    x += (LETTERS[c][0] + gap) * scale;
    return [LETTERS[c][1], place];
  });
  const at = (by) =>
    picture.union(places.map(([shape, place]) => picture.cover(shape, {...place, x: place.x + by, y: y + by})));
  return {at, total, scale, y};
}
/** Letters of thick paper, whose sides are visible below and on the right. */
export function logo(w = 1024, h = 320) {
  const picture = new Picture(w, h);
  const {at, total, scale, y} = nameOn(picture);
  const sides = Array.from({length: DEPTH}, (_, i) => at(DEPTH - i));
  const face = at(0);
  const rim = picture.blur(sides[DEPTH >> 1], 14);
  rim.data = rim.data.map((v) => Math.max(0, Math.min(1, v * 9 - 0.7)));
  // dark enough for a moon behind it, as on wide screens
  for (const [far, alpha] of xy([56, 0.6, 26, 0.85])) picture.paint(picture.blur(rim, far), '#12082c', {alpha});
  picture.paint(rim, '#2c1044');
  sides.forEach((side, i) => picture.paint(side, blend(PLUM, '#c8647a', (i / DEPTH) * 0.6)));
  picture.paint(face, {
    from: [0, y],
    to: [0, y + 100 * scale],
    stops: [
      [0, '#fffef6'],
      [0.42, '#fff0c0'],
      [0.52, '#f2b04c'],
      [0.62, '#ffd888'],
      [1, '#fff6da'],
    ],
  });
  edge(picture, face, '#ffffff', 2.4, [-0.7, -0.7], 0.9);
  const line = h * 0.9;
  const middle = w / 2;
  picture.fill(
    `M${middle - total * 0.46} ${line}L${middle - 24} ${line - 2}V${line + 2}ZM${middle + total * 0.46} ${line}L${
      middle + 24
    } ${line - 2}V${line + 2}Z`,
    '#ffe3a0',
    {shadow: 6},
  );
  return picture.fill(star(middle, line, 16, 5, 4), '#ffe9b8', {glow: 10, glowColor: '#ff9b3d'});
}

/** Flames that rise from behind a round letter. */
function flames(picture, [x, y], [rx, ry]) {
  const next = random(5);
  const tongue = 'M-22 18C-34 -6 -12 -18 -14 -34C-4 -30 2 -38 -2 -52C18 -38 30 -8 20 18Z';
  const roots = Array.from({length: 12}, (_, i) => {
    const angle = Math.PI * (0.86 + (i / 11) * 1.16);
    const high = -Math.sin(angle);
    return [x + rx * Math.cos(angle), y - ry * high, 0.3 + next() * 0.25, 0.8 + 0.2 * high + (i % 2) * 0.24];
  });
  ['#ff6a2a', '#ffb03c', '#fff0b0'].forEach((tone, i) => {
    const part = 0.72 - i * 0.2;
    const sheet = picture.union(
      roots.map(([u, v, turn, size]) => picture.cover(moved(tongue, u, v, turn, size * part))),
    );
    if (!i) picture.paint(picture.blur(sheet, 12), '#ff8a3a', {add: true, alpha: 0.9});
    picture.paint(sheet, tone);
  });
}
/** The dragon's fire on the first letters: it burns behind one and lights both. */
function firelight() {
  const picture = new Picture(1280, 400);
  const {at} = nameOn(picture);
  const face = at(0);
  const light = (r, ...stops) => ({center: [110, 40], radius: r, stops});
  flames(picture, [163, 172], [98, 106]);
  face.data.forEach((part, i) => {
    const k = ((face.y + Math.floor(i / face.width)) * picture.width + face.x + (i % face.width)) * 4;
    for (let c = 0; c < 4; c++) picture.data[k + c] *= 1 - part;
  });
  picture.paint(face, light(400, [0, '#fff2b0c0'], [0.4, '#fff0b060'], [1, '#fff0b000']));
  edge(picture, face, light(430, [0, '#ff6a10ff'], [0.8, '#ff7a20ff'], [1, '#ff8a3000']), 6, [-0.9, -0.4], 1);
  return {picture: picture.part(0, 0, 500, 400)};
}

/** The window's icon: the first letter on a card with a night sky. */
export function icon(size = 128) {
  const picture = new Picture(size, size);
  const scale = size * 0.0062;
  const x = size * 0.5 - 48 * scale;
  const y = size * 0.5 - 52 * scale;
  const night = {
    from: [0, 0],
    to: [0, size],
    stops: [
      [0, '#3a3f9a'],
      [0.6, '#1c1d5c'],
      [1, '#5a2f6e'],
    ],
  };
  picture.fill(rect(4, 4, size - 8, size - 8, size * 0.2), '#f2c878');
  picture.fill(rect(9, 9, size - 18, size - 18, size * 0.17), night);
  const gold = {
    from: [0, y],
    to: [0, y + 100 * scale],
    stops: [
      [0, '#fffdf0'],
      [0.5, '#ffe3a0'],
      [1, '#e9a94a'],
    ],
  };
  picture.paint(picture.cover(LETTERS.Q[1], {x, y, scale, holes: true}), gold);
  return picture;
}

/**
 * The leader of the cards: the dragon from home has torn its card, too, and breathes fire at the name. from, to: what
 * home shows of it, in units of home's screen; size: here, for each of these units
 */
const LEADER = {at: [-402, 166], turn: -3, from: [380, 16], to: [920, 640], size: 0.45};
const LEADER_SIZE = [0, 1].map((k) => Math.round((LEADER.to[k] - LEADER.from[k]) * LEADER.size));
function leader() {
  const density = 1.5 * LEADER.size;
  const [left, top, right, foot] = [...LEADER.from, ...LEADER.to].map((v) => Math.round(v * density));
  const p = new Picture(right, foot);
  frame(p, [744 * density, 412 * density], 1.98 * density, PALETTES.ember);
  const place = {x: 0, y: 0, scale: density};
  tear(cutter(p, place, FIRELIGHT));
  const being = new Picture(right, foot);
  dragon(being, density, FIRELIGHT);
  glow(being, 560 * density, 300 * density, 260 * density, '#ff8a20', 0.6);
  lay(p, being);
  jet(cutter(p, place, FIRELIGHT));
  return {picture: p.part(left, top, right - left, foot - top)};
}
/** A card with light around it, 196 high if k is 1. */
function frame(p, [x, y], k, palette) {
  const sheet = (by, r) => rect(x - (72.5 - by) * k, y - (98 - by) * k, (145 - 2 * by) * k, (196 - 2 * by) * k, r * k);
  p.fill(sheet(0, 12), '#f6cf7c', {glow: 24 * k, glowColor: '#ff9d3ccc'});
  p.fill(sheet(2.5, 10), '#7a3f2c').fill(sheet(4.5, 9), '#ffe9b0');
  const inside = sheet(9, 6);
  const picture = new Picture(p.width, p.height);
  picture.fill(inside, {
    center: [x, y - 16 * k],
    radius: 122 * k,
    stops: [
      [0, palette.light],
      [0.4, palette.sky[2]],
      [1, palette.sky[1]],
    ],
  });
  picture.fill(circle(x, y - 18 * k, 46 * k), '#fffbe8', {glow: 20 * k, alpha: 0.8});
  lay(p, picture, picture.cover(inside));
}

// The traveller, her fox and what rises from her lantern. The screen's lower edge cuts their feet. Positions are measured from
// its middle, upwards.
const HER = {at: [-347, -66], scale: 1.3};
const FOX = {at: [-197, -44], scale: 0.92};
const LIGHT = [HER.at[0] + LAMP[0] * HER.scale, HER.at[1] - LAMP[1] * HER.scale];
const VISITORS = {at: [-290, 188], size: [510, 400]};
function visitors() {
  const density = 2;
  const [w, h] = VISITORS.size.map((v) => v * density);
  const p = new Picture(w, h);
  const place = ({at: [x, y], scale}) => ({
    x: w / 2 + (x - VISITORS.at[0]) * density,
    y: h / 2 - (y - VISITORS.at[1]) * density,
    scale: scale * density,
  });
  fox(p, place(FOX), [-70, -190], -0.24);
  traveller(p, place(HER));
  return {picture: p};
}
/** The ribbon of light from the lantern to the dragon's card, behind which it ends, on all screens. */
const WAY = xy([-174, 232, -172, 280, -194, 308, -242, 326, -304, 340, -364, 370, -390, 430, -400, 510]);
const TRAIL = {at: [-285, 370], size: [310, 330]};
function trail() {
  const density = 1.5;
  const [w, h] = TRAIL.size.map((v) => v * density);
  const p = new Picture(w, h);
  const next = random(8);
  const way = through(WAY.map(([x, y]) => [w / 2 + (x - TRAIL.at[0]) * density, h / 2 - (y - TRAIL.at[1]) * density]));
  const beside = (t, off) => {
    const [x, y] = way(t);
    const [[ax, ay], [bx, by]] = [Math.max(0, t - 0.01), Math.min(1, t + 0.01)].map(way);
    const k = (off * density) / Math.hypot(bx - ax, by - ay);
    return [x - (by - ay) * k, y + (bx - ax) * k];
  };
  const band = (wide) => {
    const side = (s) => Array.from({length: 121}, (_, i) => beside(i / 120, s * wide * (0.25 + (1.5 * i) / 120)));
    return polygon([...side(1), ...side(-1).reverse()]);
  };
  p.fill(band(17), '#ffa03c', {alpha: 0.6, glow: 22, glowColor: '#ff9d3cb0'});
  p.fill(band(13), '#ffc658').fill(band(8), '#fff0b4', {glow: 5, glowColor: '#ffe49a'}).fill(band(3), '#ffffff');
  const sparks = Array.from({length: 70}, () => {
    const t = next();
    const r = (1 + next() ** 3 * 4) * density;
    return star(...beside(t, (next() + next() - 1) * 24), r, r * 0.26, 4);
  });
  return {picture: p.fill(sparks.join(''), '#fff0c0', {glow: 4, glowColor: '#ffab4a'})};
}

export const titleSprites = () => ({
  leader: leader(),
  trail: trail(),
  visitors: visitors(),
  firelight: firelight(),
  ...movingParts(),
});

const sprite = (spriteName, [width, height], depth, more) => ({
  Sprite: {atlas: 'Atlas/Title', spriteName, width, height, depth, ...more},
});
/** Lanterns that slowly rise and sink. places: x, y, size. */
export const lanterns = (atlas, places) =>
  places.map(([x, y, size], i) => ({
    name: `lantern${i}`,
    position: [x, y, 0],
    Sprite: {atlas, spriteName: 'lantern', width: size * 2, height: size * 2, depth: 0},
    PositionTween: sway([x, y, 0], [x + 5 - i * 3, y + 10 + i * 3, 0], 4 + i * 0.7),
    RotationTween: sway([0, 0, -4], [0, 0, 5], 3 + i * 0.6),
  }));
/** The flickering light of a lantern. */
export const shine = (atlas, more) => ({
  name: 'shine',
  Sprite: {atlas, spriteName: 'shine', shader: 'Additive', width: 440, height: 440, depth: -19},
  AlphaTween: sway(0.46, 0.34, 0.9),
  ...more,
});
/** Lights on the water, which take turns. */
export const glints = (atlas, more) =>
  [
    [0.9, 0, 'None'],
    [0, 0.9, 'Horizontally'],
  ].map(([from, to, flip], i) => ({
    name: `glints${i}`,
    Sprite: {atlas, spriteName: 'glints', shader: 'Additive', flip, width: 200, height: 84, depth: -19},
    AlphaTween: sway(from, to, 1.7),
    ...more,
  }));
/** The rotating light of the lighthouse, with two beams: [from, to, length]. */
const BEAMS = [
  [150, 162, 0.62],
  [8, 14, 0.4],
];
export const beams = (atlas, more) =>
  BEAMS.map(([from, to, long], i) => ({
    name: `beam${i}`,
    Sprite: {
      atlas,
      spriteName: 'beam',
      shader: 'Additive',
      pivot: 'Left',
      width: Math.round(1280 * long),
      height: Math.round(230 * long),
      depth: -19,
    },
    RotationTween: sway([0, 0, from], [0, 0, to], 11),
    ...more?.(long),
  }));
/** The visitors, with the light of their lantern on the bay behind them, and what rises from it. */
const people = () => ({
  name: 'visitors',
  ScaleTween: zoom(),
  children: [
    shine('Atlas/Title', {position: [...LIGHT, 0]}),
    {name: 'trail', position: [...TRAIL.at, 0], ...sprite('trail', TRAIL.size, -18), AlphaTween: sway(1, 0.75, 1.9)},
    {name: 'people', position: [...VISITORS.at, 0], ...sprite('visitors', VISITORS.size, -17)},
    {
      name: 'flame',
      position: [...LIGHT, 0],
      ...sprite('shine', [150, 150], -15, {shader: 'Additive'}),
      AlphaTween: sway(0.8, 0.6, 0.9),
    },
  ],
});
const leading = () => {
  const {
    at: [x, y],
    turn,
  } = LEADER;
  return {
    name: 'leader',
    position: [x, y, 0],
    ...sprite('leader', LEADER_SIZE, 3, {flip: 'Horizontally'}),
    PositionTween: sway([x, y, 0], [x + 8, y + 5, 0], 2.9),
    RotationTween: sway([0, 0, turn - 1.5], [0, 0, turn + 1.5], 3.7),
  };
};
const words = (name, text, y, fontSize, width, more) => ({
  name,
  position: [0, y, 0],
  Label: {text, fontSize, width, height: Math.round(fontSize * 1.4), depth: 2, effect: 'Outline8', ...more},
});

/** The bay slowly comes nearer, with its visitors. */
const zoom = () => sway([1, 1, 1], [1.05, 1.05, 1], 16);
/** At a position of the background and relative to its size, because it is larger on some screens. */
const onBay = ([x, y], relativeSize) => ({
  ScreenAnchor: {container: 'background', side: 'BottomLeft', relativeOffset: [x, 1 - y], runOnlyOnce: false},
  Stretch: {container: 'background', relativeSize},
});

const floatingLights = () => ({
  name: 'lights',
  position: [0, -60, 0],
  ParticleSystem: {
    sortingOrder: 1,
    loop: true,
    duration: 10,
    burst: 10,
    emissionRate: 2.2,
    radius: 620,
    startLifetime: 9,
    startSpeed: 14,
    startSize: 26,
    endSize: 0.3,
    endAlpha: 0,
    gravityModifier: -0.004,
    startColor: '#FFDFA0B0',
  },
});
const logoWithFire = () => ({
  name: 'logo',
  position: [0, 92, 0],
  Picture: {mainTexture: 'Ui/Title/logo', width: 640, height: 200, depth: 1},
  PositionTween: sway([0, 88, 0], [0, 98, 0], 3.2),
  children: [
    {name: 'firelight', position: [-195, 0, 0], ...sprite('firelight', [250, 200], 2), AlphaTween: sway(1, 0.6, 0.7)},
  ],
});
const foot = () => ({
  name: 'foot',
  ScreenAnchor: {side: 'Bottom', runOnlyOnce: false},
  children: [
    {
      name: 'calm',
      position: [0, 104, 0],
      Picture: {mainTexture: 'Images/Loading/shade', color: '#0E1240', width: 420, height: 130, depth: 1},
    },
    {
      ...words('labelTapToStart', 'Tap to Start', 104, 33, 344, {
        color: '#FFFBE2',
        effectColor: '#4A1C44E8',
        effectDistance: 2.4,
        spacingX: 2,
      }),
      AlphaTween: sway(1, 0.9, 1.2),
    },
  ],
});
const title = () => ({
  name: 'NormalTitle',
  ChangeableTitleUIParts: {},
  children: [
    {
      name: 'sky',
      ScreenAnchor: {side: 'Bottom', runOnlyOnce: false},
      children: [
        {
          name: 'background',
          Picture: {mainTexture: 'Ui/Title/bg_title', depth: -20, pivot: 'Bottom'},
          ScaleTween: zoom(),
          Stretch: {style: 'FillKeepingRatio', initialSize: [1920, 1080]},
          children: [
            ...glints('Atlas/Title', onBay([0.5, 0.83], [0.24, 0.2])),
            ...beams('Atlas/Title', (long) => onBay(BEACON, [long, long * 0.32])),
          ],
        },
        people(),
      ],
    },
    floatingLights(),
    {
      name: 'front',
      Panel: {sortingOrder: 2},
      children: [
        ...lanterns('Atlas/Title', [
          [508, 44, 28],
          [516, 178, 34],
        ]),
        leading(),
        logoWithFire(),
        foot(),
      ],
    },
  ],
});
export const LAYOUTS = {'Title/NormalTitle/NormalTitle.template': title};
