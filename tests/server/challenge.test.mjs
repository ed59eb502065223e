// A month's wins with drafts and sealed decks, and the settings of both.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';
import {countOnce} from './once.mjs';

let server;
before(async () => {
  server = await start();
  await server.admin('POST', 'missions', {rest: true}); // they would give rewards, too
});
after(() => server.stop());

test("a month's wins give rewards, and past months are listed", async () => {
  const device = await newPlayer(server);
  const ask = async (path) => (await device.ask(`arena/${path}`)).data;
  await device.ask('arena_two_pick/entry', {consume_item_type: 4});
  await server.admin('POST', 'draft', {viewer_id: device.viewerId});
  await server.admin('POST', 'matching', {questions: 1});
  const results = [];
  for (let i = 0; i < 5; i++) {
    await device.ask('arena_two_pick_battle/do_matching', {need_init: 1, log: 1});
    results.push(
      (await device.ask('arena_two_pick_battle/finish', {class_id: 1, total_turn: 3, battle_result: 1})).data,
    );
  }
  assert.deepEqual(
    results.map(({achieved_info: info}) => info?.achieved_mission_reward_list?.length ?? 0),
    [0, 0, 0, 0, 1],
  );
  assert.deepEqual((await ask('get_challenge_info')).two_pick_all_win_count, 5);
  assert.deepEqual(await ask('get_challenge_ranking_history'), {two_pick: [], sealed: []});
  await server.admin('POST', 'clock', {days: 32});
  assert.equal((await ask('get_challenge_info')).two_pick_all_win_count, 0);
  const {
    two_pick: [season],
    sealed,
  } = await ask('get_challenge_ranking_history');
  assert.deepEqual([season?.score, sealed], [5, []]);
  const people = await server.admin('GET', 'people'); // all of them have won every day
  assert.equal(season.rank, people.length + 1, 'the real rank counts, though the list shows fewer players');
});

test('the rank for sealed decks is the one in the ranking, which counts complete runs', async () => {
  const device = await newPlayer(server);
  const ask = async (path, parameters) => (await device.ask(path, parameters)).data;
  const [{id: period_id}] = (await ask('ranking/get_viewable_ranking_period_list')).sealed;
  await ask('arena_sealed/entry', {consume_item_type: 4});
  await server.admin('POST', 'sealed', {viewer_id: device.viewerId});
  await server.admin('POST', 'matching', {questions: 1});
  for (let i = 0; i < 3; i++) {
    await ask('arena_sealed_battle/do_matching', {need_init: 1, log: 1});
    await ask('arena_sealed_battle/finish', {class_id: 1, total_turn: 3, battle_result: 1});
  }
  await server.admin('POST', 'clock', {days: 32});
  const {ranking} = await ask('ranking/sealed_all_win_info', {period_id});
  const {
    sealed: [season],
  } = await ask('arena/get_challenge_ranking_history');
  assert.deepEqual([season.score, season.rank], [3, ranking.length + 1]);
});

test('the settings are kept, but only with sleeves that the player owns', async () => {
  const wanted = {
    use_challenge_two_pick_premium_card: 1,
    challenge_two_pick_sleeve_id: 3000011,
    challenge_sealed_sleeve_id: 3000011,
  };
  const device = await newPlayer(server);
  assert.notEqual(
    (await device.ask('config/update_challenge_config', {...wanted, challenge_sealed_sleeve_id: 1})).code,
    1,
  );
  await countOnce({'config/update_challenge_config': wanted});
});
