// The title: the game's name with a dragon, a fox and a bear, at the bay by night.
import {sway} from '../lib/parts.mjs';

import {movingParts} from './bay.mjs';
import {GROUP, TITLE_BEACON} from './title_group.mjs';
import {NAME_SIZE} from './title_name.mjs';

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
// The two beams of the lighthouse: the angles between which they turn, and their length as a part of the screen's width.
const BEAMS = [
  [150, 162, 0.62],
  [8, 14, 0.4],
];
/** placeOf: returns components that place a beam of that length */
export const beams = (atlas, placeOf) =>
  BEAMS.map(([from, to, length], i) => ({
    name: `beam${i}`,
    Sprite: {
      atlas,
      spriteName: 'beam',
      shader: 'Additive',
      pivot: 'Left',
      width: Math.round(1280 * length),
      height: Math.round(230 * length),
      depth: -19,
    },
    RotationTween: sway([0, 0, from], [0, 0, to], 11),
    ...placeOf?.(length),
  }));
/** A part of the group. Its position is relative to the screen's middle. */
const member = (name, depth, more) => {
  const {at, size} = GROUP[name];
  return {name, position: [at[0] - 640, 360 - at[1], 0], ...sprite(name, size, depth), ...more};
};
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
const GROUP_SCALE = 640 / 720; // the group is drawn for a screen 720 units high, but layouts have 640
/** The dragon breathes, and its fire flickers on the letters. */
const group = () => ({
  name: 'group',
  scale: [GROUP_SCALE, GROUP_SCALE, 1],
  PositionTween: sway([0, -6, 0], [0, 1, 0], 3.4),
  children: [
    member('card', 1),
    member('dragon', 2, {RotationTween: sway([0, 0, -0.7], [0, 0, 0.9], 2.3)}),
    member('flames', 4, {RotationTween: sway([0, 0, -1.2], [0, 0, 1.2], 0.5)}),
    member('burning', 5, {ScaleTween: sway([1, 0.96, 1], [1.03, 1.08, 1], 0.4)}),
    {
      name: 'logo',
      position: [0, -146, 0],
      Picture: {mainTexture: 'Ui/Title/logo', width: NAME_SIZE[0], height: NAME_SIZE[1], depth: 6},
    },
    light('lamp', [-56, -130], 210, 0.4),
    light('firelight', [-190, -100], 400, 0.5),
    member('fox', 8),
    member('bear', 8),
  ],
});
const foot = () => ({
  name: 'foot',
  ScreenAnchor: {side: 'Bottom', runOnlyOnce: false},
  children: [
    {
      name: 'calm', // a shade behind the words
      position: [0, 58, 0],
      Picture: {mainTexture: 'Images/Loading/shade', color: '#0E1240', width: 420, height: 130, depth: 1},
    },
    {
      name: 'labelTapToStart',
      position: [0, 58, 0],
      Label: {
        text: 'Tap to Start',
        fontSize: 35,
        width: 360,
        height: 49,
        depth: 2,
        effect: 'Outline8',
        color: '#FFFBE2',
        effectColor: '#4A1C44E8',
        effectDistance: 2.4,
        spacingX: 2,
      },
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
          ScaleTween: sway([1, 1, 1], [1.05, 1.05, 1], 16), // the bay slowly comes nearer
          Stretch: {style: 'FillKeepingRatio', initialSize: [1920, 1080]},
          children: beams('Atlas/Title', (length) => onBay(TITLE_BEACON, [length, length * 0.32])),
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
