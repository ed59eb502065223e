// The title: the game's name in front of a dragon, a fox and the traveller, at the bay by night.
import {sway} from '../lib/parts.mjs';

import {movingParts} from './bay.mjs';
import {BEACON, GROUP} from './title_group.mjs';
import {NAME} from './title_name.mjs';

export const titleSprites = () => {
  const {lantern, beam, shine} = movingParts();
  const group = Object.entries(GROUP).map(([name, part]) => [name, part.draw()]);
  return {...Object.fromEntries(group), lantern, beam, shine};
};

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
/** A part of the group, which moves with the others. */
const member = (name, depth, more) => {
  const {at, size} = GROUP[name];
  return {name, position: [at[0] - 640, 360 - at[1], 0], ...sprite(name, size, depth), ...more};
};
const words = (name, text, y, fontSize, width, more) => ({
  name,
  position: [0, y, 0],
  Label: {text, fontSize, width, height: Math.round(fontSize * 1.4), depth: 2, effect: 'Outline8', ...more},
});

/** The bay slowly comes nearer. */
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
/** Flickering light on the letters. */
const light = (name, at, size, alpha) => ({
  name,
  position: [...at, 0],
  ...sprite('shine', [size, size], 7, {shader: 'Additive'}),
  AlphaTween: sway(alpha, alpha * 0.6, 0.9),
});
const SMALLER = 640 / 720; // its units are those of a screen 720 high
/** The dragon breathes, and its fire flickers on the letters. */
const group = () => ({
  name: 'group',
  scale: [SMALLER, SMALLER, 1],
  PositionTween: sway([0, -6, 0], [0, 1, 0], 3.4),
  children: [
    member('card', 1),
    member('leader', 2, {RotationTween: sway([0, 0, -0.7], [0, 0, 0.9], 2.3)}),
    member('traveller', 3),
    member('flames', 4, {RotationTween: sway([0, 0, -1.2], [0, 0, 1.2], 0.5)}),
    member('burning', 5, {ScaleTween: sway([1, 0.96, 1], [1.03, 1.08, 1], 0.4)}),
    {
      name: 'logo',
      position: [0, -146, 0],
      Picture: {mainTexture: 'Ui/Title/logo', width: NAME[0], height: NAME[1], depth: 6},
    },
    light('lamp', [-56, -130], 210, 0.4),
    light('firelight', [-190, -100], 400, 0.5),
    member('fox', 8),
    member('hands', 8),
  ],
});
const foot = () => ({
  name: 'foot',
  ScreenAnchor: {side: 'Bottom', runOnlyOnce: false},
  children: [
    {
      name: 'calm',
      position: [0, 58, 0],
      Picture: {mainTexture: 'Images/Loading/shade', color: '#0E1240', width: 420, height: 130, depth: 1},
    },
    {
      ...words('labelTapToStart', 'Tap to Start', 58, 35, 360, {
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
          children: [...beams('Atlas/Title', (long) => onBay(BEACON, [long, long * 0.32]))],
        },
      ],
    },
    floatingLights(),
    {
      name: 'front',
      Panel: {sortingOrder: 2},
      children: [
        ...lanterns('Atlas/Title', [
          [-520, 196, 34],
          [-404, 290, 22],
        ]),
        group(),
        foot(),
      ],
    },
  ],
});
export const LAYOUTS = {'Title/NormalTitle/NormalTitle.template': title};
