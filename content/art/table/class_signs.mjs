// The signs of the classes on the fronts of the leaders' boxes (battle/view/classinfo): what a class counts, or a title. The
// player presses one to see more. Two classes have smaller signs, one above the other.
import {sway} from '../../lib/parts.mjs';

import {countOf} from './status_layouts.mjs';

const sprite = (name, spriteName, [x, y], [width, height], depth, more) => ({
  name,
  position: [x, y],
  Sprite: {spriteName, width, height, depth, ...more},
});
const text = (name, [x, y], fontSize, width, more) => ({
  name,
  position: [x, y],
  Label: {
    pivot: 'Left',
    text: '',
    fontSize,
    width,
    height: Math.round(fontSize * 1.5),
    depth: 5,
    color: '#F2DCE0',
    effect: 'Outline8',
    effectColor: '#2A0A1CE0',
    effectDistance: 1.5,
    overflow: 'ShrinkContent',
    ...more,
  },
});
const WIDTH = 92;
const SIZE = 16; // of all words
const ICON = [-38, 0];
const TITLE = [-25, 0];
const icon = (classId, depth = 4) => sprite('ClassIcon', `icon_class_color_0${classId}`, ICON, [21, 21], depth);
const title = (name, more) => text(name, TITLE, SIZE, 66, more);

/** A title that marks cards while it is pressed. */
const marking = (classId) => [
  icon(classId),
  title('Label'),
  sprite('look', 'battle_info_look', [ICON[0] + 7, ICON[1] - 9], [15, 15], 6),
];
/** A title with a lock, which tells how much is missing. */
const locked = (classId) => [
  {
    ...sprite('Lit', 'battle_strip_lit', [0, 0], [WIDTH + 8, 40], 3, {type: 'Sliced'}),
    active: false,
    AlphaTween: sway(1, 0.6, 1),
  },
  icon(classId),
  text('Label_1', TITLE, SIZE, 45),
  sprite('ChainSprite', 'battle_info_chain', [33, 2], [26, 26], 6),
  text('Label_2', [33, -2], 18, 21, {pivot: 'Center', depth: 7}),
];
/** A title that is lit while its ability is active. */
const lit = (classId) => [
  {name: 'Off', Widget: {alpha: 0.5}, children: [icon(classId), title('Label_1')]},
  {
    name: 'On',
    children: [
      sprite('light', 'battle_strip_class', [0, 0], [WIDTH + 8, 40], 7, {type: 'Sliced'}),
      icon(classId, 8),
      title('Label_1', {color: '#9FF2FF', depth: 9}),
    ],
  },
];
/** Takes the place of the usual number of the cemetery. */
const GRAVE = countOf('grave', 'ClassIcon', 'Label_1');
const SIGNS = [
  [
    icon(1),
    text('Label', [-12, 0], 22, 24, {pivot: 'Center'}),
    {...text('What', [1, -1], SIZE, WIDTH / 2 - 3), StaticTextForUILabel: {m_textID: 'Battle_Count_Played'}},
  ],
  marking(2),
  marking(3),
  locked(4),
  GRAVE,
  locked(6),
  marking(7),
  lit(8),
];

export const LAYOUTS = Object.fromEntries(
  SIGNS.map((children, i) => [
    `Ui/Battle/ClassInfomation_${i + 1}.template`,
    () => ({
      tag: 'BattleUI',
      Widget: {width: children === GRAVE ? 52 : WIDTH, height: 32},
      BoxCollider: {},
      QuivelUIButton: {pressedScale: 0.96},
      children,
    }),
  ]),
);
