// The arena's draft, and the five battles that follow it.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {gunzipSync} from 'node:zlib';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';
import {countOnce} from './once.mjs';

let server;
before(async () => {
  server = await start();
});
after(() => server.stop());
const purse = async (device) => {
  const {
    user_crystal_count: {total_crystal: crystal, rupy},
    user_item_list: items,
  } = (await device.ask('load/index', {card_master_hash: ''})).data;
  return {crystal, rupy, ticket: items.find(({item_id: id}) => id === 1)?.number ?? 0};
};
const enter = (device, way) => device.ask('arena_two_pick/entry', {consume_item_type: way});

test('an entry costs what home says, in each way, and only once', async () => {
  for (const [way, money, price] of [
    [1, 'crystal', 'cost'],
    [3, 'ticket', 'ticket_cost'],
    [4, 'rupy', 'rupy_cost'],
  ]) {
    const device = await newPlayer(server);
    const old = await purse(device);
    const {
      arena_info: [terms],
    } = (await device.ask('mypage/index')).data;
    assert.equal(terms.is_join, false);
    const sent = device.prepare('arena_two_pick/entry', {consume_item_type: way});
    const {data: run} = await device.send('arena_two_pick/entry', sent);
    assert.deepEqual(
      (await device.send('arena_two_pick/entry', sent)).data,
      run,
      'a repeated request must get the same answer',
    );
    assert.equal((await device.ask('mypage/index')).data.arena_info[0].is_join, true);
    assert.deepEqual(
      (await enter(device, way)).data.candidate_class_ids,
      run.candidate_class_ids,
      'entering again must not begin a new run',
    );
    assert.deepEqual(await purse(device), {...old, [money]: old[money] - terms[price]});
  }
  for (const way of [0, 2, 5, 'x'])
    assert.notEqual((await enter(await newPlayer(server), way)).code, 1, `paid with ${way}`);
});

test('a run is drafted, played and paid out', async () => {
  const device = await newPlayer(server);
  const top = async () => (await device.ask('arena_two_pick/top')).data;
  assert.equal((await top()).entry_info, null);
  const {candidate_class_ids: classes} = (await enter(device, 3)).data;
  assert.equal(new Set(classes).size, 3);
  assert.notEqual(
    (
      await device.ask('arena_two_pick/class_choose', {
        class_id: [1, 2, 3, 4, 5, 6, 7, 8].find((id) => !classes.includes(id)),
      })
    ).code,
    1,
  );
  let {data: offer} = await device.ask('arena_two_pick/class_choose', {class_id: classes[1]});
  for (let turn = 0; turn < 15; turn++) {
    const pairs = offer.candidate_card_list;
    const ids = pairs.flatMap((pair) => [pair.card_id_1, pair.card_id_2]);
    assert.deepEqual([pairs.length, new Set(ids).size], [2, 4]);
    offer = (await device.ask('arena_two_pick/card_choose', {selected_id: pairs[turn % 2].id})).data;
    assert.deepEqual(offer.deck_info.selected_card_ids.slice(-2), ids.slice(2 * (turn % 2), 2 * (turn % 2) + 2));
    assert.deepEqual(
      (await device.ask('arena_two_pick/card_choose', {selected_id: pairs[turn % 2].id})).data.deck_info,
      offer.deck_info,
      'a repeated pick must count once',
    );
  }
  assert.deepEqual([offer.deck_info.is_select_completed, offer.candidate_card_list], [1, undefined]);
  assert.notEqual((await device.ask('arena_two_pick/finish')).code, 1, "a run can't end before its battles");
  await server.admin('POST', 'rank', {viewer_id: device.viewerId, format: 2, rank: 20});
  for (let battle = 0; battle < 2; battle++) {
    let found;
    for (const need_init of [1, 0, 0])
      ({data: found} = await device.ask('arena_two_pick_battle/do_matching', {need_init, log: 1}));
    assert.equal(found.matching_state, 3011, 'nobody else is searching, so the AI plays');
    const {deckCount, rank} = (await device.ask('ai_rotation_rank_battle/start')).data.self_info;
    assert.deepEqual([deckCount, rank], [30, 20], "drafts have no rank, so the player's best one is used");
    await device.ask('arena_two_pick_battle/finish', {class_id: classes[1], total_turn: 3, battle_result: battle});
  }
  assert.deepEqual((await top()).battle_results, {win_count: 1, result_list: [0, 1]});
  await server.admin('POST', 'run', {mode: 'two_pick', viewer_id: device.viewerId, results: [1, 1, 0, 1, 1]});
  assert.deepEqual((await top()).battle_results, {win_count: 4, result_list: [1, 1, 0, 1, 1]});
  const old = await purse(device);
  const {rewards} = (await device.ask('arena_two_pick/finish')).data;
  assert.equal((await purse(device)).rupy - old.rupy, rewards.find(({reward_type: type}) => type === 9).reward_count);
  assert.equal((await top()).entry_info, null);
  assert.notEqual((await device.ask('arena_two_pick/finish')).code, 1);
});

test('a run gives its box once, played to its end or given up', () =>
  countOnce({'arena_two_pick/retire': {}, 'arena_two_pick/finish': {}}, async (device) => {
    await enter(device, 4);
    await device.server.admin('POST', 'run', {mode: 'two_pick', viewer_id: device.viewerId, results: Array(5).fill(1)});
  }));

test('drafts offer cards from packs, and premium ones if the player wants them', async () => {
  const TOKENS = '90000';
  const device = await newPlayer(server);
  const {card_master: packed} = (await device.ask('immutable_data/card_master', {card_master_hash: ''})).data;
  const master = JSON.parse(gunzipSync(Buffer.from(packed, 'base64')))[1]
    .trim()
    .split('\n')
    .map((line) => line.split(','));
  for (const wish of [0, 1]) {
    await device.ask('config/update_challenge_config', {
      use_challenge_two_pick_premium_card: wish,
      challenge_two_pick_sleeve_id: 3000011,
      challenge_sealed_sleeve_id: 3000011,
    });
    const {
      candidate_class_ids: [classId],
    } = (await enter(device, 4)).data;
    await device.ask('arena_two_pick/class_choose', {class_id: classId});
    await server.admin('POST', 'draft', {viewer_id: device.viewerId});
    const {selected_card_ids: ids} = (await device.ask('arena_two_pick/top')).data.deck_info;
    const cards = ids.map((id) => master.find(([one]) => one === String(id)));
    assert.equal(cards.length, 30);
    for (const [id, twin, set, , isPremium] of cards)
      assert.ok(set !== TOKENS && (isPremium === String(wish) || twin === id), `${id}, premium: ${wish}`);
    await device.ask('arena_two_pick/retire');
  }
});
