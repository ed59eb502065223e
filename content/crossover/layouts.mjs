// The format with two classes: on the left what its ranks are worth, on the right the player's own.
import { list, row } from '../missions/row.mjs';
import { gauge } from '../results/layouts.mjs';
import { button, picture, sprite, text } from '../rooms/layouts.mjs';

const WIDTH = 752, STEP = 86, X = 384;
const lantern = (name, x, turn, seconds) => ({ name, position: [x, 250], RotationTween: { style: 'PingPong', ease: 'InOutSine', from: [0, 0, -turn], to: [0, 0, turn], duration: seconds }, children: [
  sprite(`${name}Cord`, 'white', 0, -12, 2, 44, 3, { type: 'Simple', color: '#E8C47A' }), picture(`${name}Light`, 'Rooms/ready', 0, -62, 92, 100, 4)] });
const small = (name, id, x, y, width = 168) => button(name, id, x, y, width, 44, 18, '01');

const portal = () => ({ Panel: {}, children: [
  { name: 'track', children: [
    text('period', -552, 222, 19, 470, { pivot: 'Left', color: '#FFE3A0' }),
    text('trackPoints', 194, 222, 19, 240, { pivot: 'Right' }), gauge('trackGauge', -179, 192, 746)] },
  list('list', { x: -179, y: -42, width: WIDTH + 16, height: 420, step: STEP, row: row(WIDTH, STEP - 6) }),
  { name: 'side', Panel: { depth: 5 }, children: [
    lantern('west', 238, 3, 2.4), lantern('east', 530, -3, 2.9),
    sprite('rankGround', 'panel', X, 86, 350, 272, 2),
    picture('rankTexture', '', X, 154, 118, 118, 5), text('rankName', X, 80, 23, 320, { color: '#FFE3A0' }),
    text('pointName', X - 156, 42, 18, 190, { pivot: 'Left', color: '#C8C2E0' }), text('pointValue', X + 156, 42, 23, 110, { pivot: 'Right' }),
    gauge('pointGauge', X, 10, 312), text('nextRank', X, -22, 17, 312, { color: '#C8C2E0' }),
    small('rankListButton', 'Crossover_Ranks', X - 90, -82), small('masterButton', 'Crossover_Master', X + 90, -82),
    small('restrictedButton', 'Crossover_Restricted', X - 90, -132), small('detailButton', 'Crossover_Detail', X + 90, -132),
    small('tipsButton', 'Crossover_Tips', X, -182, 348), button('receiveAllButton', 'Crossover_ReceiveAll', X, -236, 260, 56, 24)] }] });

export const LAYOUTS = { 'Ui/CrossoverPortal.template': portal };
