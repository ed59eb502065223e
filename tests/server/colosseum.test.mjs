// The Grand Prix, which requests call the colosseum.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';
import {countOnce} from './once.mjs';

const CRYSTAL = 1;
const TICKET = 3;
const RUPY = 4;
const FREE = 5;
const OVER = 5515;
let server;
before(async () => {
  server = await start();
  await server.admin('POST', 'missions', {rest: true}); // they would give rewards, too
});
after(() => server.stop());
const ask = async (device, path, parameters) => (await device.ask(`arena_colosseum/${path}`, parameters)).data;
const purse = async (device) =>
  (await server.admin('GET', 'players')).find(({viewer_id: id}) => id === device.viewerId).purse;
const enter = (device, round, way = RUPY) =>
  device.ask('arena_colosseum/entry', {now_round_id: round, consume_item_type: way});
const run = (device, results) => server.admin('POST', 'run', {mode: 'colosseum', viewer_id: device.viewerId, results});
const event = (device, more) => server.admin('POST', 'colosseum', {viewer_id: device.viewerId, ...more});
/** After so many days, the next event begins. */
const nextEvent = async (days) => {
  await server.admin('POST', 'clock', {days});
  await server.admin('POST', 'event', {name: 'colosseum'});
};
/** Enters a round, registers a deck, and plays matches with these results. */
const play = async (device, round, results, way) => {
  assert.equal((await enter(device, round, way)).code, 1);
  assert.equal((await device.ask('arena_colosseum/register_deck', {deck_no_list: '[1]', is_published: false})).code, 1);
  for (const result of results) {
    await device.ask('colosseum_battle/do_matching', {need_init: 1, log: 1});
    await device.ask('colosseum_rank_battle/do_matching', {need_init: 0, log: 2});
    assert.equal(
      (await device.ask('colosseum_rank_battle/do_matching', {need_init: 0, log: 2})).data.matching_state,
      3011,
    );
    await device.ask('colosseum_rank_battle/finish', {class_id: 1, total_turn: 3, battle_result: result});
  }
};

test('a player who wins all rounds gets the title', async () => {
  const device = await newPlayer(server);
  const old = await purse(device);
  await event(device, {rule: 1});
  assert.equal(
    (await device.ask('colosseum_battle/do_matching', {need_init: 1})).data.matching_state,
    3001,
    'the player has no deck for the event',
  );
  await play(device, 1, [0, 1, 1, 1]);
  assert.equal((await purse(device)).rupy, old.rupy - 150);
  assert.notEqual((await device.ask('arena_colosseum/finish')).code, 1, 'the run has one battle left');
  let top = await ask(device, 'top');
  assert.match(top.end_time, / 23:59:59$/, 'the round must last until the end of the day that the client shows');
  assert.deepEqual(
    [top.battle_results, top.colosseum_status.next_round_id, top.is_finish],
    [{win_count: 3, result_list: [0, 1, 1, 1]}, 3, false],
  );
  const {rewards, colosseum_status: after} = await ask(device, 'retire');
  assert.deepEqual([rewards[0].reward_count, after.rest_entry_num, after.next_round_id], [150, 1, 3]);

  await server.admin('POST', 'clock', {days: 5});
  let fee = await ask(device, 'get_fee_info');
  assert.deepEqual(
    [fee.colosseum_info.is_round_period, fee.colosseum_info.next_round, fee.colosseum_status.rest_entry_num],
    [false, 2, 0],
  );
  assert.notEqual((await enter(device, 3)).code, 1, 'the second round has not begun');
  await server.admin('POST', 'clock', {days: 1});
  await play(device, 3, [1, 1, 1, 1, 0]);
  assert.equal((await ask(device, 'finish')).colosseum_status.next_round_id, 5);

  await server.admin('POST', 'clock', {days: 4});
  fee = await ask(device, 'get_fee_info');
  assert.deepEqual([fee.is_allowed_free_entry, fee.colosseum_status.now_round_id], [true, 5]);
  assert.deepEqual(
    [fee.colosseum_status.rest_entry_num, fee.colosseum_status.is_last_day],
    [1, true],
    'the final has one try in all, not one per day',
  );
  const before = await purse(device);
  await play(device, 5, [1, 1, 1], FREE);
  assert.deepEqual(await purse(device), before);
  top = await ask(device, 'top');
  assert.deepEqual([top.is_finish, top.colosseum_status.is_champion], [true, true]);
  await ask(device, 'finish');
  fee = await ask(device, 'get_fee_info');
  assert.deepEqual([fee.is_already_entry_final_round, fee.colosseum_status.rest_entry_num], [true, 0]);
  assert.notEqual((await enter(device, 5, FREE)).code, 1, 'the final is played once');
});

test('defeats end the event for a player, but rewards are kept', async () => {
  const device = await newPlayer(server);
  const home = await newPlayer(server);
  await event(device, {day: 6, rule: 1});
  for (const one of [device, home]) await play(one, 2, [0, 0, 0]);
  await server.admin('POST', 'clock', {days: 5}); // the round has ended, so the run has ended, too
  const top = await ask(device, 'top');
  assert.equal(top.is_finish, true);
  assert.equal((await device.ask('colosseum_battle/do_matching', {need_init: 1})).code, OVER);
  await server.admin('POST', 'clock', {days: 2});
  assert.equal((await ask(device, 'finish')).rewards.length, 1, 'a player in the lobby can still collect the rewards');
  for (const [one, left] of [
    [device, 0],
    [home, 1],
  ]) {
    for (let i = 0; i < 2; i++)
      assert.deepEqual((await one.ask('mypage/index')).data.colosseum_info, {is_colosseum_period: false});
    const {
      data: {present_list: gifts},
    } = await one.ask('gift/top', {page: 1});
    assert.equal(
      gifts.filter(({message}) => message === 'From the last Grand Prix').length,
      left,
      'home no longer leads to the event, so rewards become gifts',
    );
  }
  await event(device, {day: 10});
  assert.equal((await ask(device, 'get_fee_info')).is_able_to_join_round_3, false);
  await event(device, {rule: 1});
  await play(device, 1, []);
  await server.admin('POST', 'clock', {days: 5});
  assert.equal((await ask(device, 'top')).is_finish, false);
  assert.equal((await device.ask('colosseum_battle/do_matching', {need_init: 1})).code, OVER);
  await server.admin('POST', 'clock', {days: 1});
  assert.equal((await ask(device, 'top')).now_round_id, 2, 'an entry without a battle counts for the next round');
  await nextEvent(8);
  const next = await ask(device, 'get_fee_info');
  assert.deepEqual([next.is_unfinished_entry_exists, next.deck_format], [true, next.colosseum_info.deck_format]);
  await run(device, [1]);
  await nextEvent(14);
  const {rewards, colosseum_status: now} = await ask(device, 'finish');
  assert.deepEqual(
    [rewards.length, now.rest_entry_num, now.next_round_id],
    [1, 2, 0],
    'the player can enter the current round',
  );
});

test('an unused entry for the second round pays for the next entry, in the final or not', async () => {
  for (const [results, round] of [
    [[1, 1, 1, 0, 0], 4],
    [[0, 0, 0, 0, 0], 3],
  ]) {
    const device = await newPlayer(server);
    await event(device, {day: 8, rule: 1, round: 3});
    await play(device, 3, results);
    await ask(device, 'finish');
    await play(device, 3, []);
    await server.admin('POST', 'clock', {days: 2});
    assert.equal((await ask(device, 'top')).now_round_id, round);
    await ask(device, 'retire');
    await nextEvent(4);
    const before = await purse(device);
    for (const [isFree, price] of [
      [true, 0],
      [false, 150],
    ]) {
      assert.equal((await ask(device, 'get_fee_info')).is_allowed_free_entry, isFree);
      await enter(device, 1, isFree ? FREE : RUPY);
      assert.equal((await purse(device)).rupy, before.rupy - price);
      await run(device);
    }
  }
});

test("home shows a free entry while it's available", async () => {
  const device = await newPlayer(server);
  const isFree = async () => (await device.ask('mypage/index')).data.is_available_colosseum_free_entry;
  await event(device, {rule: 1, is_free: true});
  for (const isLeft of [true, false]) {
    // two tries per day are allowed
    assert.equal(await isFree(), true);
    await play(device, 1, [1], FREE);
    assert.equal(await isFree(), false, 'nobody can enter again during a run');
    await ask(device, 'retire');
    assert.equal(await isFree(), isLeft);
  }
});

test('the box of a finished round mentions neither more tries nor a next round that has also finished', async () => {
  const device = await newPlayer(server);
  for (const [results, days, next, left] of [
    [[1, 0, 0], 2, 2, 2],
    [[1, 1, 1, 1], 2, 3, 2],
    [[1, 0, 0], 6, 0, 0],
  ]) {
    await event(device, {day: 4, rule: 1});
    await play(device, 1, results);
    await server.admin('POST', 'clock', {days});
    if (next)
      assert.equal(
        (await ask(device, 'top')).colosseum_status.next_round_id,
        next,
        'the lobby must name the next round before the box is opened',
      );
    const {colosseum_status: told} = await ask(device, 'finish');
    assert.deepEqual(
      [told.now_round_id, told.next_round_id, told.rest_entry_num, told.is_last_day],
      [1, next, 0, true],
    );
    assert.equal(
      (await ask(device, 'get_fee_info')).colosseum_status.rest_entry_num,
      left,
      'only tries of the current round count',
    );
  }
});

test('two players are matched, whichever request they use', async () => {
  const two = [await newPlayer(server), await newPlayer(server)];
  await event(two[0], {rule: 1});
  for (const device of two) await play(device, 1, []);
  const look = async (device, path, isNew) =>
    (await device.ask(`${path}/do_matching`, {need_init: isNew, log: 1})).data;
  assert.equal((await look(two[0], 'colosseum_battle', 1)).matching_state, 3008);
  const found = await look(two[1], 'colosseum_battle', 1);
  const told = await look(two[0], 'colosseum_rank_battle', 0);
  assert.deepEqual([found.matching_state, told.matching_state, told.battle_id], [3004, 3007, found.battle_id]);
});

test('each rule has decks of its own', async () => {
  const device = await newPlayer(server);
  for (const [rule, list, register, cards] of [
    [31, 'get_hof_deck_list', 'register_hof_deck', 40],
    [33, 'get_windfall_deck_list', 'register_windfall_deck', 30],
  ]) {
    await event(device, {rule});
    await enter(device, 1, TICKET);
    const decks = await ask(device, list);
    assert.equal(decks[2].card_id_array.length, cards);
    assert.notEqual(
      (await device.ask('arena_colosseum/register_deck', {deck_no_list: '[1]'})).code,
      1,
      "the player's own decks are not allowed",
    );
    for (const bad of ['[99]', '99', '{}', undefined])
      assert.notEqual((await device.ask(`arena_colosseum/${register}`, {deck_no_list: bad})).code, 1);
    await ask(device, register, {deck_no_list: `[${decks[2].deck_no}]`});
    await ask(device, register, {deck_no_list: `[${decks[0].deck_no}]`});
    assert.deepEqual(
      (await ask(device, 'top')).user_deck[0].card_id_array,
      decks[2].card_id_array,
      'the first choice must stay',
    );
  }
  const sleeves = {challenge_two_pick_sleeve_id: 3000104, challenge_sealed_sleeve_id: 3000011};
  await device.ask('config/update_challenge_config', sleeves);
  for (const rule of [3, 4]) {
    await event(device, {rule});
    await enter(device, 1, CRYSTAL);
    assert.deepEqual((await ask(device, 'get_fee_info')).two_pick_status, 1);
    const offer = await ask(device, 'get_candidate_classes');
    let draft = await ask(
      device,
      'class_choose',
      rule === 4 ? {chaos_id: offer.chaos_id_2} : {class_id: offer.class_id_2},
    );
    while (!draft.deck_info.is_select_completed)
      draft = await ask(device, 'card_choose', {selected_id: draft.candidate_card_list[1].id});
    const [deck] = (await ask(device, 'top')).user_deck;
    assert.equal(deck.sleeve_id, 3000104, 'all drafted decks have this sleeve');
    assert.deepEqual(deck.card_id_array, draft.deck_info.selected_card_ids);
    assert.equal(deck.class_id, rule === 4 ? offer.chaos_info[offer.chaos_id_2].main_class_id : offer.class_id_2);
  }
  await run(device);
});

test('opponents see the rank of the current format, or the best one', async () => {
  const device = await newPlayer(server);
  const {viewerId: viewer_id} = device;
  for (const [format, rank] of [
    [1, 12],
    [2, 20],
  ])
    await server.admin('POST', 'rank', {viewer_id, format, rank});
  for (const [rule, register, rank] of [
    [1, 'register_deck', 12],
    [2, 'register_deck', 20],
    [3, '', 20],
    [31, 'register_hof_deck', 20],
  ]) {
    await event(device, {rule});
    await enter(device, 1, CRYSTAL);
    if (register) await ask(device, register, {deck_no_list: '[1]'});
    else await server.admin('POST', 'draft', {mode: 'colosseum', viewer_id});
    for (const need_init of [1, 0, 0]) await device.ask('colosseum_battle/do_matching', {need_init, log: 1});
    assert.equal((await device.ask('ai_rotation_rank_battle/start')).data.self_info.rank, rank, `rule ${rule}`);
    await device.ask('colosseum_battle/finish', {class_id: 1, total_turn: 3, battle_result: 0});
  }
});

test('each change of a run counts once', async () => {
  await countOnce({'arena_colosseum/entry': {now_round_id: 1, consume_item_type: RUPY}}, (device) =>
    device.server.admin('POST', 'event', {name: 'colosseum'}),
  );
  const begin = async (device) => {
    await device.server.admin('POST', 'event', {name: 'colosseum'});
    await enter(device, 1, RUPY);
  };
  await countOnce(
    {'arena_colosseum/retire': {}, 'arena_colosseum/register_deck': {deck_no_list: '[2]', is_published: true}},
    begin,
  );
  await countOnce({'arena_colosseum/finish': {}}, async (device) => {
    await begin(device);
    const results = Array(5).fill(1);
    await device.server.admin('POST', 'run', {mode: 'colosseum', viewer_id: device.viewerId, results});
  });
});
