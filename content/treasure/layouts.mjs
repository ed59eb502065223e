// The growing treasure box of a campaign: its present grade, the next one, and the progress.
import {button, fixed, sprite, text} from '../lib/parts.mjs';

const GAUGE = 560;
const arena = (name, x, y, size, depth) => ({
  name,
  position: [x, y],
  Sprite: {atlas: 'Atlas/Arena', spriteName: 'box_2pick_00_close', width: size, height: size, depth},
});
const floating = (y) => ({
  PositionTween: {style: 'PingPong', ease: 'InOutSine', from: [150, y - 4, 0], to: [150, y + 6, 0], duration: 1.4},
});

const dialog = () => ({
  TreasureBoxCpDialog: {},
  children: [
    {
      name: 'notOpenedBoxParts',
      children: [
        sprite('boxGlow', 'glow', 150, 66, 240, 240, 2, {type: 'Simple', color: '#FFB85A80'}),
        arena('currentBox', -150, 56, 124, 4),
        {...arena('nextBox', 150, 66, 150, 5), ...floating(66)},
        {...sprite('arrowNext', 'arrow', 0, 58, 56, 56, 4, {type: 'Simple'}), scale: [-1, 1, 1]},
        text('nextGradeLabel', -40, -116, 21, 360, {color: '#C8C2E0'}),
        text('nextGradeNumLabel', 196, -115, 26, 90, {color: '#FFE3A0'}),
      ],
    },
    {
      name: 'openedBoxParts',
      children: [
        arena('openedBox', 0, 66, 160, 4),
        fixed('openedLabel', 'TreasureBoxCp_Opened', 0, -116, 21, 520, {color: '#FFE3A0'}),
      ],
    },
    ...[0, 1, 2, 3].map((i) => sprite(`gradeStep${i}`, 'star', -66 + i * 44, -36, 36, 36, 5, {type: 'Simple'})),
    {
      name: 'gradeGauge',
      position: [0, -78],
      Slider: {background: 'gradeTrack', foreground: 'gradeFill'},
      children: [
        sprite('gradeTrack', 'gauge_gray_bottom', 0, 0, GAUGE, 24, 4),
        sprite('gradeFill', 'gauge_blue_bottom', -GAUGE / 2, 0, GAUGE, 24, 5, {pivot: 'Left'}),
        {...sprite('gradeMark', 'white', -GAUGE / 2, 0, 2, 16, 7, {type: 'Simple', color: '#FFF3CF90'}), active: false},
      ],
    },
  ],
});

/** Beside a room's number, and on the tabs of home. */
const sign = () => ({
  TreasureBoxCpButton: {},
  children: [
    {
      ...button('treasureCpButton', '', 0, 0, 64, 50, 18, '03'),
      active: false,
      children: [
        {
          name: 'treasureSign',
          position: [0, 2],
          Sprite: {atlas: 'Atlas/Arena', spriteName: 'box_2pick_02_close', width: 42, height: 42, depth: 10},
        },
      ],
    },
  ],
});

export const LAYOUTS = {
  'Ui/layoutParts/TreasureBoxCpButton.template': sign,
  'Ui/layoutParts/TreasureBoxCpDialog.template': dialog,
};
