// What stands and flies before the title's bay: the game's name, cards on their way to the moon, the lighthouse's beam.
import {blend, circle, Picture, random, rect, star, stroke} from '../lib/draw.mjs';
import {sway} from '../lib/parts.mjs';

import {BEACON, HER_LANTERN, movingParts} from './bay.mjs';
import {DRAGON, dragon, fire, torn, whale} from './menu/beings.mjs';
import {figure} from './motifs.mjs';
import {edge, lay} from './paper.mjs';
import {PALETTES} from './scenery.mjs';

// The letters, drawn by hand in a box 100 high.
const LETTERS = {
  Q: [
    92,
    'M46 0C14 0 0 24 0 50C0 76 14 100 46 100C50 100 54 99.6 58 98.6C64 108 76 116 96 114C86 110 78 104 74 93C86 83 92 68 92 50C92 24 78 0 46 0ZM46 8C26 8 16 26 16 50C16 74 26 92 46 92C48 92 50 91.8 52 91.4C48 84 42 78 32 76C44 70 58 76 65 85C72 77 76 65 76 50C76 26 66 8 46 8Z'
  ],
  U: [
    84,
    'M0 0H32V5L23 8V62C23 80 30 89 45 89C60 89 68 80 68 62V8L58 5V0H86V5L77 8V62C77 86 64 100 43 100C20 100 8 86 8 62V8L0 5Z'
  ],
  I: [34, 'M0 0H34V5L25 8V92L34 95V100H0V95L9 92V8L0 5Z'],
  V: [90, 'M0 0H34V5L25 8L50 78L73 8L63 5V0H92V5L83 8L50 102H44L8 8L0 5Z'],
  E: [70, 'M0 0H66V24H60L56 9H25V44H46L49 35H53V62H49L46 53H25V91H58L64 74H70V100H0V95L9 92V8L0 5Z'],
  L: [68, 'M0 0H36V5L25 8V91H56L63 70H69V100H0V95L9 92V8L0 5Z'],
};
const PLUM = '#5c2450', DEPTH = 9;

/** Letters of thick paper: their sides show below and to the right. */
export function logo(text = 'QUIVEL', w = 1024, h = 320) {
  const picture = new Picture(w, h), gap = 16, scale = (h * 0.56) / 100, y = h * 0.15;
  const total = [...text].reduce((sum, c) => sum + LETTERS[c][0] + gap, -gap) * scale;
  let x = (w - total) / 2;
  const places = [...text].map((c) => {
    const place = {x, y, scale, holes: true};
    x += (LETTERS[c][0] + gap) * scale;
    return [LETTERS[c][1], place];
  });
  const at = (by) =>
      picture.union(places.map(([shape, place]) => picture.cover(shape, {...place, x: place.x + by, y: y + by})));
  const sides = Array.from({length: DEPTH}, (_, i) => at(DEPTH - i)), face = at(0),
        rim = picture.blur(sides[DEPTH >> 1], 11);
  rim.data = rim.data.map((v) => Math.min(1, v * 3));
  picture.paint(picture.blur(rim, 26), '#12082c', {alpha: 0.7}).paint(rim, '#1d1145', {alpha: 0.96});
  sides.forEach((side, i) => picture.paint(side, blend(PLUM, '#c8647a', i / DEPTH * 0.6)));
  picture.paint(face, {
    from: [0, y],
    to: [0, y + 100 * scale],
    stops: [[0, '#fffef6'], [0.42, '#fff0c0'], [0.52, '#f2b04c'], [0.62, '#ffd888'], [1, '#fff6da']]
  });
  edge(picture, face, '#ffffff', 2.4, [-0.7, -0.7], 0.9);
  const line = h * 0.9, middle = w / 2;
  picture.fill(
      `M${middle - total * 0.46} ${line}L${middle - 24} ${line - 2}V${line + 2}ZM${middle + total * 0.46} ${line}L${
          middle + 24} ${line - 2}V${line + 2}Z`,
      '#ffe3a0', {shadow: 6});
  return picture.fill(star(middle, line, 16, 5, 4), '#ffe9b8', {glow: 10, glowColor: '#ff9b3d'});
}

/** The window's: the first letter on a card of the night. */
export function icon(size = 128) {
  const picture = new Picture(size, size), scale = size * 0.0062, x = size * 0.5 - 48 * scale,
        y = size * 0.5 - 52 * scale;
  const night = {from: [0, 0], to: [0, size], stops: [[0, '#3a3f9a'], [0.6, '#1c1d5c'], [1, '#5a2f6e']]};
  picture.fill(rect(4, 4, size - 8, size - 8, size * 0.2), '#f2c878');
  picture.fill(rect(9, 9, size - 18, size - 18, size * 0.17), night);
  const gold = {from: [0, y], to: [0, y + 100 * scale], stops: [[0, '#fffdf0'], [0.5, '#ffe3a0'], [1, '#e9a94a']]};
  picture.paint(picture.cover(LETTERS.Q[1], {x, y, scale, holes: true}), gold);
  return picture;
}

// Who is on the cards, from the lantern on, which they leave small; at: of their middle on the screen, on an arc over
// the name to the moon; turn: in degrees; leaps: draws who comes out of the frame, at a place and a size.
const CARDS = [
  {words: 'moth', palette: 'dusk', size: 0.66, down: 0, high: 54, at: [-350, 6], turn: 20},
  {words: 'person crown sword glad aside', palette: 'banner', size: 1.05, down: 16, high: 76, at: [-438, 50], turn: 17},
  {
    leaps: (p, [x, y], k) => whale(p, {x: x + 14 * k, y: y + 6 * k, scale: 0.46 * k, turn: -0.32}),
    palette: 'rune',
    high: 92,
    at: [-504, 134],
    turn: 12
  },
  {words: 'beast cat black wide ahead', palette: 'thorn', size: 1.1, down: 22, high: 102, at: [-496, 246], turn: 8},
  {leaps: rising, palette: 'ember', high: 122, at: [-366, 224], turn: 2},
  {words: 'person hat staff wide upward', palette: 'cog', size: 1, down: 16, high: 98, at: [-246, 244], turn: -7}
];
/** A dragon that has torn its card. */
function rising(p, [x, y], k) {
  const neck = [x + 6 * k, y - 34 * k], size = 0.42 * k, {front} = torn(p, neck[0], neck[1] + 92 * k, 38 * k, 17 * k);
  dragon(p, ...neck, size, DRAGON);
  front(p);
  const [mx, my] = [neck[0] - 122 * size, neck[1] - 62 * size];
  fire(p, [[0, 0], [-12, 3], [-23, -2], [-32, -10]].map(([u, v]) => [mx + u * k, my + v * k]), 9 * k);
}
const ROOM = 0.2;  // around a card, for its light, as a part of its height
/** A card with light around it. */
function card({words, leaps, palette: name, size, down, high: units}) {
  const high = units * 2, k = high / 196, w = Math.round(high * 0.74), m = Math.round(high * ROOM),
        p = new Picture(w + 2 * m, high + 2 * m);
  const palette = PALETTES[name], middle = [m + w / 2, m + high / 2];
  p.fill(rect(m, m, w, high, 12 * k), '#f6cf7c', {glow: high * 0.12, glowColor: '#ff9d3ccc'});
  p.fill(rect(m + 2.5 * k, m + 2.5 * k, w - 5 * k, high - 5 * k, 10 * k), '#7a3f2c');
  p.fill(rect(m + 4.5 * k, m + 4.5 * k, w - 9 * k, high - 9 * k, 9 * k), '#ffe9b0');
  const inside = rect(m + 9 * k, m + 9 * k, w - 18 * k, high - 18 * k, 6 * k);
  const art = new Picture(p.width, p.height);
  art.fill(inside, {
    center: [middle[0], middle[1] - 16 * k],
    radius: high * 0.62,
    stops: [[0, palette.light], [0.4, palette.sky[2]], [1, palette.sky[1]]]
  });
  art.fill(circle(middle[0], middle[1] - 18 * k, 46 * k), '#fffbe8', {glow: 20 * k, alpha: 0.8});
  if (words) figure(art, words, {x: middle[0], y: middle[1] + down * k, scale: size * k}, palette, 31);
  lay(p, art, art.cover(inside));
  leaps?.(p, middle, k);
  return {picture: p};
}
/** What the cards leave behind on their way from the lantern to the moon, a pixel a unit of the screen. */
const TRAIL = {
  at: [-320, 90],
  size: [520, 460]
};
function trail() {
  const [w, h] = TRAIL.size, p = new Picture(w, h), next = random(8);
  const way = [[-224, -116], ...CARDS.map(({at}) => at), [-72, 196]].map(
      ([x, y]) => [x - TRAIL.at[0] + w / 2, TRAIL.at[1] - y + h / 2]);
  const sparks = Array.from({length: 150}, () => {
    const t = next() * (way.length - 1), i = Math.floor(t), f = t - i, off = 15 * (1 - i / 9);
    const [x, y] = [0, 1].map((k) => way[i][k] + (way[i + 1][k] - way[i][k]) * f + (next() + next() - 1) * off);
    const r = 1.2 + next() ** 3 * 5;
    return star(x, y, r, r * 0.26, 4);
  });
  const line = way.map(([x, y], i) => [x, y, 5 - i * 0.55]);
  for (let i = 1; i < line.length; i++)
    p.fill(stroke([line[i - 1], line[i]], line[i][2]), '#ffc46a30', {glow: 7, glowColor: '#ff9d3c50'});
  return {picture: p.fill(sparks.join(''), '#fff0c0', {glow: 4, glowColor: '#ffab4a'})};
}

export const titleSprites = () =>
    ({...Object.fromEntries(CARDS.map((one, i) => [`card_${i}`, card(one)])), trail: trail(), ...movingParts()});

const sprite = (spriteName, [width, height], depth, more) =>
    ({Sprite: {atlas: 'Atlas/Title', spriteName, width, height, depth, ...more}});
/** Lanterns that rise and sink a little. places: x, y, size. */
export const lanterns = (atlas, places) =>
    places.map(([x, y, size], i) => ({
                 name: `lantern${i}`,
                 position: [x, y, 0],
                 Sprite: {atlas, spriteName: 'lantern', width: size * 2, height: size * 2, depth: 0},
                 PositionTween: sway([x, y, 0], [x + 5 - i * 3, y + 10 + i * 3, 0], 4 + i * 0.7),
                 RotationTween: sway([0, 0, -4], [0, 0, 5], 3 + i * 0.6)
               }));
/** A lantern's light, which flickers. */
export const shine = (atlas, more) => ({
  name: 'shine',
  Sprite: {atlas, spriteName: 'shine', shader: 'Additive', width: 440, height: 440, depth: -19},
  AlphaTween: sway(0.46, 0.34, 0.9),
  ...more
});
/** Lights on the water, which take turns. */
export const glints = (atlas, more) => [[0.9, 0, 'None'], [0, 0.9, 'Horizontally']].map(
    ([from, to, flip], i) => ({
      name: `glints${i}`,
      Sprite: {atlas, spriteName: 'glints', shader: 'Additive', flip, width: 200, height: 84, depth: -19},
      AlphaTween: sway(from, to, 1.7),
      ...more
    }));
/** What turns the lighthouse's light, with its two beams: [from, to, length]. */
const BEAMS = [[150, 162, 0.62], [8, 14, 0.4]];
export const beams = (atlas, more) => BEAMS.map(([from, to, long], i) => ({
                                                  name: `beam${i}`,
                                                  Sprite: {
                                                    atlas,
                                                    spriteName: 'beam',
                                                    shader: 'Additive',
                                                    pivot: 'Left',
                                                    width: Math.round(1280 * long),
                                                    height: Math.round(230 * long),
                                                    depth: -19
                                                  },
                                                  RotationTween: sway([0, 0, from], [0, 0, to], 11),
                                                  ...more?.(long)
                                                }));
const flying = ({high, at: [x, y], turn}, i) => ({
  name: `card${i}`,
  position: [x, y, 0],
  ...sprite(`card_${i}`, [high * (0.74 + 2 * ROOM), high * (1 + 2 * ROOM)].map(Math.round), 0),
  PositionTween: sway([x, y, 0], [x + 3, y + 9 - i, 0], 2.6 + i * 0.37),
  RotationTween: sway([0, 0, turn - 2.5], [0, 0, turn + 2.5], 3.4 + i * 0.29)
});
const words = (name, text, y, fontSize, width, more) => ({
  name,
  position: [0, y, 0],
  Label: {text, fontSize, width, height: Math.round(fontSize * 1.4), depth: 2, effect: 'Outline8', ...more}
});

/** At a place of the background's, as large as a part of it: both are larger on other screens. */
const onBay = ([x, y], relativeSize) => ({
  ScreenAnchor: {container: 'background', side: 'BottomLeft', relativeOffset: [x, 1 - y], runOnlyOnce: false},
  Stretch: {container: 'background', relativeSize}
});

const title = () => ({
  name: 'NormalTitle',
  ChangeableTitleUIParts: {},
  children: [
    {
      name: 'sky',
      ScreenAnchor: {side: 'Bottom', runOnlyOnce: false},
      children: [{
        name: 'background',
        Picture: {mainTexture: 'Ui/Title/bg_title', depth: -20, pivot: 'Bottom'},
        ScaleTween: sway([1, 1, 1], [1.05, 1.05, 1], 16),
        Stretch: {style: 'FillKeepingRatio', initialSize: [1920, 1080]},
        children: [
          ...glints('Atlas/Title', onBay([0.5, 0.83], [0.24, 0.2])),
          shine('Atlas/Title', onBay(HER_LANTERN, [0.34, 0.6])),
          ...beams('Atlas/Title', (long) => onBay(BEACON, [long, long * 0.32]))
        ]
      }]
    },
    {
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
        startColor: '#FFDFA0B0'
      }
    },
    {
      name: 'front',
      Panel: {sortingOrder: 2},
      children: [
        {name: 'trail', position: [...TRAIL.at, 0], ...sprite('trail', TRAIL.size, -1), AlphaTween: sway(1, 0.6, 1.9)},
        ...lanterns('Atlas/Title', [[508, 44, 28], [516, 178, 34]]), ...CARDS.map(flying), {
          name: 'logo',
          position: [0, 92, 0],
          Picture: {mainTexture: 'Ui/Title/logo', width: 640, height: 200, depth: 1},
          PositionTween: sway([0, 88, 0], [0, 98, 0], 3.2)
        },
        words(
            'motto', '灯台で会おう  ·  Meet at the lighthouse  ·  등대에서 만나요  ·  灯塔相会', -30, 18, 760,
            {color: '#FFF1D0', effectColor: '#140F30B0', effectDistance: 1.5}),
        {
          ...words(
              'labelTapToStart', 'Tap to Start', -216, 28, 620,
              {color: '#FFE3A0', effectColor: '#4A1C44E8', effectDistance: 2.4, spacingX: 2}),
          AlphaTween: sway(1, 0.55, 1.2)
        }
      ]
    }
  ]
});
export const LAYOUTS = {
  'Title/NormalTitle/NormalTitle.template': title
};
