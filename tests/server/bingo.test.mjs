import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';
import {countOnce} from './once.mjs';

let server;
before(async () => {
  server = await start();
});
after(() => server.stop());
const TICKET = 2001;
const info = async (device, isUpdate = true) => (await device.ask('bingo/info', {is_display_update: isUpdate})).data;
const playerOf = async (device) =>
  (await server.admin('GET', 'players')).find(({viewer_id: id}) => id === device.viewerId);
const ticketsOf = async (device) => (await playerOf(device)).purse.items[TICKET];
const openIn = ({square_list: [, ...squares]}) =>
  squares.filter(({is_open: isOpen}) => isOpen).map(({square_id: id}) => id);
const draw = (device, count) => device.ask('bingo/draw', {draw_count: count});

test('tickets open squares, lines and boxes give rewards, and a full sheet is followed by the next', async () => {
  await server.admin('POST', 'bingo', {squares: 9});
  const device = await newPlayer(server);
  await server.admin('POST', 'bingo_player', {viewer_id: device.viewerId, next: [1, 2, 3, 5, 9, 4]});
  const first = await info(device, false);
  assert.deepEqual(
    [first.login_bonus.hit_square_id_list, openIn(first), openIn(await info(device))],
    [[1], [], [1]],
    'the first answer shows the free square still closed, so that the client can open it',
  );
  assert.equal((await info(device, false)).login_bonus, undefined, 'there is one free square a day');
  assert.equal(await ticketsOf(device), 5);

  const {
    purse: {rupy},
  } = await playerOf(device);
  const {data: answer} = await draw(device, 4);
  assert.deepEqual(answer.completed_line_condition_list, [
    [1, 2, 3],
    [1, 5, 9],
  ]);
  assert.deepEqual(
    answer.line_reward_list.slice(1).map(({line_num: lines}) => lines),
    [1],
  );
  const paid = [...answer.line_reward_list, ...answer.treasure_box_reward_list]
    .filter(({reward_type: type}) => type === 9)
    .reduce((sum, {reward_number: number}) => sum + number, 0);
  assert.deepEqual(
    [(await playerOf(device)).purse.rupy, await ticketsOf(device)],
    [rupy + paid, 1],
    'the answer must list what the player got',
  );
  assert.ok(answer.is_display_tweet_dialog);
  for (const _ of [1, 2]) await device.ask('bingo/receive_tweet_reward');
  assert.equal((await playerOf(device)).purse.rupy, rupy + paid + 50, 'sharing the result gives its reward once');

  assert.notEqual((await draw(device, 2)).code, 1, 'two squares cost two tickets');
  for (const wrong of [0, -1, 11, 0.5, 'all']) assert.notEqual((await draw(device, wrong)).code, 1, `${wrong} squares`);
  assert.deepEqual(
    [openIn(await info(device)).length, await ticketsOf(device)],
    [5, 1],
    'refused requests must change nothing',
  );

  await server.admin('POST', 'give', {type: 4, id: TICKET, number: 10, viewer_id: device.viewerId});
  assert.notEqual((await draw(device, 5)).code, 1, 'only four squares are left');
  const {data: last} = await draw(device, 4);
  const next = await info(device);
  assert.deepEqual([last.is_sheet_completed, last.is_switch_next_sheet, next.sheet_num, openIn(next)], [1, 1, 2, []]);

  await server.admin('POST', 'bingo_player', {viewer_id: device.viewerId, sheet: 5, open: [1, 2, 3, 4, 5, 6, 7, 8]});
  assert.equal((await draw(device, 1)).data.is_switch_next_sheet, 0);
  assert.notEqual((await draw(device, 1)).code, 1, 'all sheets are full');
  assert.equal((await info(device)).sheet_num, 5);
});

test('battles bring tickets as long as the missions last, and it ends', async () => {
  await server.admin('POST', 'bingo', {day: 9});
  const device = await newPlayer(server);
  const finish = () => device.ask('practice/finish', {class_id: 1, is_win: 1, total_turn: 9, recovery_data: null});
  const {data} = await finish();
  assert.ok(
    data.achieved_info.achieved_mission_list.some(({achieved_message: message}) => message === 'Done: Finish a battle'),
  );
  assert.equal(await ticketsOf(device), 12, 'missions count even before the player opens the bingo page');
  await server.admin('POST', 'bingo', {day: 12});
  assert.equal((await info(device)).is_mission_active_period, false);
  const now = await ticketsOf(device);
  await finish();
  assert.equal(await ticketsOf(device), now);
  await server.admin('POST', 'bingo', {day: 14});
  assert.notEqual((await device.ask('bingo/info', {is_display_update: false})).code, 1);
  assert.notEqual((await draw(device, 1)).code, 1);
  await server.admin('POST', 'clock', {days: 16});
  assert.deepEqual((await info(device)).square_list.length, 10, 'the next bingo has smaller sheets');
});

test('opening squares and sharing the bingo count once', () =>
  countOnce({'bingo/draw': {draw_count: 2}, 'bingo/receive_tweet_reward': {}}, async (device) => {
    if (!(await info(device)).campaign_id) await device.server.admin('POST', 'bingo');
    await device.ask('bingo/info', {is_display_update: true});
    const numbers = Array.from({length: 25}, (_, i) => i + 1);
    await device.server.admin('POST', 'bingo_player', {
      viewer_id: device.viewerId,
      numbers,
      boxes: {7: 3},
      next: [7, 8],
    });
  }));
