// The format with two classes: its ranks on the left, and the player's rank on the right.
import {button, gauge, picture, sprite, text} from '../lib/parts.mjs';
import {list, row} from '../missions/row.mjs';

const WIDTH = 738;
const STEP = 82;
const X = 384;
const lantern = (name, x, turn, seconds) => ({
  name,
  position: [x, 264],
  RotationTween: {style: 'PingPong', ease: 'InOutSine', from: [0, 0, -turn], to: [0, 0, turn], duration: seconds},
  children: [
    sprite(`${name}Cord`, 'white', 0, -12, 2, 44, 3, {type: 'Simple', color: '#E8C47A'}),
    picture(`${name}Light`, 'Rooms/ready', 0, -62, 92, 100, 4),
  ],
});
const small = (name, id, x, y, width = 168) => button(name, id, x, y, width, 42, 18, '01');

const portal = () => ({
  Panel: {},
  children: [
    {
      name: 'ground',
      Picture: {mainTexture: 'Missions/night', depth: 0},
      Stretch: {style: 'FillKeepingRatio', initialSize: [1280, 720]},
    },
    {
      name: 'track',
      children: [
        text('period', -552, 228, 19, 470, {pivot: 'Left', color: '#FFE3A0'}),
        text('trackPoints', 183, 228, 19, 240, {pivot: 'Right'}),
        gauge('trackGauge', -186, 200, 732),
      ],
    },
    list('list', {x: -186, y: -26, width: WIDTH + 16, height: 416, step: STEP, row: row(WIDTH, STEP - 5)}),
    {
      name: 'side',
      Panel: {depth: 5},
      children: [
        sprite('rankGround', 'panel', X, 124, 350, 236, 2),
        lantern('west', 236, 3, 2.4),
        lantern('east', 532, -3, 2.9),
        sprite('formatIcon', 'icon_crossover_s', X - 96, 186, 46, 46, 5, {type: 'Simple'}),
        picture('rankTexture', '', X, 186, 104, 104, 5),
        text('rankName', X, 120, 23, 320, {color: '#FFE3A0'}),
        text('pointName', X - 156, 84, 18, 190, {pivot: 'Left', color: '#C8C2E0'}),
        text('pointValue', X + 156, 84, 23, 110, {pivot: 'Right'}),
        gauge('pointGauge', X, 54, 312),
        text('nextRank', X, 26, 17, 312, {color: '#C8C2E0'}),
        small('rankListButton', 'Crossover_Ranks', X - 90, -22),
        small('masterButton', 'Crossover_Master', X + 90, -22),
        small('restrictedButton', 'Crossover_Restricted', X - 90, -70),
        small('detailButton', 'Crossover_Detail', X + 90, -70),
        small('tipsButton', 'Crossover_Tips', X, -118, 348),
        button('receiveAllButton', 'Crossover_ReceiveAll', X, -196, 260, 62, 25),
      ],
    },
  ],
});

export const LAYOUTS = {'Ui/CrossoverPortal.template': portal};
