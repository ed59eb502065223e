// Monthly rankings: who is listed, and what happens at the end of a month.
import assert from 'node:assert/strict';
import {afterEach, beforeEach, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';

let server;
let device;
beforeEach(async () => {
  server = await start();
  device = await newPlayer(server);
});
afterEach(() => server.stop());
const ask = async (path, parameters) => {
  const {code, data} = await device.ask(path, parameters);
  assert.equal(code, 1, path);
  return data;
};
const own = ({ranking}) => ranking.find(({viewer_id: id}) => id === device.viewerId);
const periods = async () => (await ask('ranking/get_viewable_ranking_period_list')).master_point;

test("rankings show a player's place, keep past months, and begin again each month", async () => {
  const [{id}] = await periods();
  const master = (period_id) => ask('ranking/master_point_rotation_info', {period_id});
  const wins = (period_id) => ask('ranking/rank_match_class_win_rotation_info', {period_id, class_id: 3});

  assert.equal(own(await master(id)), undefined); // the player isn't a master yet
  assert.equal((await ask('ranking/two_pick_win_info', {period_id: id})).ranking.length, 120);
  assert.equal((await device.ask('ranking/two_pick_win_info', {period_id: 99})).code, 2);

  await server.admin('POST', 'standing', {rank: 26, master_point: 9000, wins: {3: 500}});
  const first = await master(id);
  assert.deepEqual([own(first).ranking_rank, own(first).score, own(first).rank], [1, 9000, 26]);
  assert.ok(
    first.ranking.every(
      ({ranking_rank: place, score}, i) =>
        place === 1 + first.ranking.filter((one) => one.score > score).length &&
        score <= (first.ranking[i - 1]?.score ?? Infinity),
    ),
  );
  assert.equal(own(await wins(id)).score, 500);

  const {time} = await server.admin('GET', 'clock');
  await server.admin('POST', 'clock', {days: 32 - Number(time.slice(8, 10))}); // moves to the next month
  const [now, past] = await periods();
  assert.deepEqual([now.id, past.id], [id + 1, id]);
  assert.equal(own(await master(now.id)), undefined);
  assert.equal(own(await wins(now.id)), undefined);
  assert.equal(own(await master(past.id)).score, 9000);
  assert.equal(own(await wins(past.id)).score, 500);
  const {histories} = await ask('ranking/my_master_point_histories');
  assert.deepEqual(histories[1], {
    [id]: {rank: 1, score: 9000, rank_id: 26},
    [now.id]: {rank: 0, score: 0, rank_id: 25},
  });
  const {user_period_master_point: grand} = await ask('profile/get_grand_master_data');
  assert.deepEqual(
    grand[1].map(({master_point: points, rank}) => [points, rank]),
    [
      [0, 25],
      [9000, 26],
    ],
  );
  assert.equal((await ask('rank_battle/get_latest_master_point'))[1].master_point, 0);
});

test('a ranked victory counts for the ranking, the profile and the campaign with boxes', async () => {
  const [{id}] = await periods();
  await server.admin('POST', 'matching', {questions: 1});
  await server.admin('POST', 'win_campaign', {boxes: 14});
  const {ranking: before} = await ask('ranking/rank_match_class_win_unlimited_info', {period_id: id, class_id: 1});
  assert.equal((await ask('unlimited_rank_battle/do_matching', {deck_no: 1, need_init: 1})).matching_state, 3011);
  const {classId} = (await ask('ai_unlimited_rank_battle/start')).self_info;
  const end = await ask('ai_unlimited_rank_battle/finish', {battle_result: 1, total_turn: 7, is_retire: 0});
  assert.deepEqual(
    before.filter(({viewer_id: one}) => one === device.viewerId),
    [],
  );
  assert.equal(
    own(await ask('ranking/rank_match_class_win_unlimited_info', {period_id: id, class_id: classId})).score,
    1,
  );
  const {user_rank_match_total_win: all, user_rank_match_list: byClass} = await ask('profile/index');
  assert.deepEqual([all, byClass.find(({class_id: one}) => one === classId).win], [1, 1]);
  // The victory has given one of the campaign's boxes, and with it the special box.
  assert.equal(end.achieved_info.win_reward_list[0].reward_number, 30);
  const {treasure_info: campaign} = await ask('mypage/index', {carrier: ''});
  assert.deepEqual([campaign.daily_box_got_num, campaign.special_treasure_info.received_box_numbers], [1, 15]);
  assert.equal((await ask('treasure/open_special_treasure')).treasure_reward_list.length, 2);
  assert.equal((await device.ask('treasure/open_special_treasure')).code, 2);
  // a new campaign begins while the player still looks at the old one
  await server.admin('POST', 'win_campaign', {boxes: 3});
  assert.equal((await device.ask('treasure/open_special_treasure')).code, 5515);
});

test("a match without a winner doesn't use up its box", async () => {
  const other = await newPlayer(server);
  const search = async (one) =>
    (await one.ask('rotation_rank_battle/do_matching', {deck_no: 1, need_init: 1})).data.discovered_reward?.grade_id;
  const finish = async (one) =>
    (await one.ask('rotation_rank_battle/finish', {battle_result: 1, total_turn: 7, is_retire: 0})).data.battle_result;
  await server.admin('POST', 'matching', {questions: 1});
  for (const _ of [1, 2]) assert.deepEqual([await search(device), await finish(device)], [undefined, 1]);
  await server.admin('POST', 'matching', {questions: 3});
  await search(other);
  assert.deepEqual([await search(device), await finish(device)], [1, 2], 'the opponent never came, so nobody wins');
  await server.admin('POST', 'matching', {questions: 1});
  assert.deepEqual([await search(device), await finish(device), await search(device)], [1, 1, undefined]);
});
