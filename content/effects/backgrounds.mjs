// What drifts through the backgrounds of home, in units of the screen. 1: in front of the leader, 2: behind the leader.
import {HOME_BEACON, LONE_LANTERN} from '../art/bay.mjs';
import {beams, lanterns} from '../art/title.mjs';
import {sway} from '../lib/parts.mjs';

import {flow, glow} from './parts.mjs';

const GOLD = '#ffd27a';
const WHITE = '#fff4dc';
const TEAL = '#7fd8ff';
const VIOLET = '#a884ff';
const order =
  (first) =>
  (...parts) => [
    parts.map((one, i) => ({...one, ParticleSystem: {...one.ParticleSystem, sortingOrder: first + i}})),
    'loops',
  ];
const before = order(15);
const behind = order(5); // the leader's panel has 10
/** A few slow particles all over the picture. */
const drifting = (look, color, rate, size, speed, fields) =>
  flow(look, color, rate, size, speed, 7, {
    radius: 620,
    drag: 0,
    duration: 7,
    direction: [0.2, 1, 0],
    fadeIn: 0.3,
    variety: 0.7,
    ...fields,
  });

const placeOf = ([x, y]) => [(x - 0.5) * 1280, (0.5 - y) * 720]; // from parts of the picture to units of the screen
/** With sprites among the particles. They need a panel of their own. */
const withSprites = (sortingOrder, children, [parts, ...more]) => [
  [...parts, {name: 'sprites', Panel: {sortingOrder}, children}],
  ...more,
];

/** Flickering light. flicker: the brightest, the darkest, and the seconds between them */
const glimmer = (position, ...flicker) => ({
  name: 'shine',
  position,
  Sprite: {atlas: 'Atlas/Home', spriteName: 'shine', shader: 'Additive', width: 352, height: 352, depth: -19},
  AlphaTween: sway(...flicker),
});
/** Lights on the water, which take turns. */
const glints = [
  [0.9, 0, 'None'],
  [0, 0.9, 'Horizontally'],
].map(([from, to, flip], i) => ({
  name: `glints${i}`,
  position: [-8, -208],
  Sprite: {atlas: 'Atlas/Home', spriteName: 'glints', shader: 'Additive', flip, width: 200, height: 84, depth: -19},
  AlphaTween: sway(from, to, 1.7),
}));
/** The light of the dragon's fire, and the grass around her. */
const near = [
  glimmer([-208, -10], 0.34, 0.24, 0.5),
  {
    name: 'tussock',
    position: [166, -292],
    Sprite: {atlas: 'Atlas/Home', spriteName: 'tussock', width: 620, height: 176, depth: 0},
  },
];
/** Lanterns, and the lighthouse's beams. */
const far = [
  {name: 'beacon', position: placeOf(HOME_BEACON), children: beams('Atlas/Home')},
  glimmer(placeOf(LONE_LANTERN), 0.2, 0.13, 0.9),
  ...glints,
  ...lanterns('Atlas/Home', [
    [-256, 92, 32],
    [92, 292, 24],
    [40, 252, 18],
  ]),
];

export const BACKGROUND_EFFECTS = {
  scn_bg_mypage_1_1: withSprites(14, near, before(drifting('star', `${GOLD}cc`, 5, 22, 26))),
  scn_bg_mypage_1_2: withSprites(4, far, behind(drifting('glow', `${TEAL}44`, 4, 60, 14, {direction: [1, 0.1, 0]}))),
  // dust in candlelight, and a magic circle
  scn_bg_mypage_2_1: before(drifting('glow', `${WHITE}77`, 6, 16, 12)),
  scn_bg_mypage_2_2: behind(glow('rune', `${VIOLET}66`, 330, 5, {spin: 9}), glow('glow', `${VIOLET}33`, 420, 4)),
  // scraps in the wind between the banners
  scn_bg_mypage_3_1: before(
    drifting('shard', '#c8545ccc', 5, 24, 90, {direction: [1, 0.12, 0], randomRotation: true, spin: 90}),
  ),
  scn_bg_mypage_3_2: behind(drifting('smoke', '#e8c8a022', 3, 210, 46, {direction: [1, 0, 0], endSize: 1.5})),
};
