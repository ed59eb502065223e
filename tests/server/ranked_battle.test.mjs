// Ranked battles, which players without an opponent play against the computer.
import assert from 'node:assert/strict';
import {test} from 'node:test';

import './battles.mjs'; // starts the server
import {newPlayer, secondDevice} from './device.mjs';
import {Line} from './line.mjs';
import {server} from './one_server.mjs';

const searchForRank = async (device) => {
  let found;
  for (const need_init of [1, 0, 0])
    ({data: found} = await device.ask('rotation_rank_battle/do_matching', {deck_no: 1, need_init, log: 1}));
  return found;
};
/** Begins a ranked battle against the computer. Without "Loaded", it only loads. */
const beginRanked = async (device, messages = ['InitBattle', 'Loaded']) => {
  const found = await searchForRank(device);
  assert.equal(found.matching_state, 3011);
  const {data: begun} = await device.ask('ai_rotation_rank_battle/start');
  assert.ok(begun.oppo_info.userName && begun.ai_id <= 8);
  const line = await new Line(server, device, found.battle_id).open();
  for (const uri of messages) line.send(uri);
  await line.next('Ridizur');
  line.close();
};
/** Plays such a battle: [rank, points, bonus, battles of the series, whether one is on]. */
const playRanked = async (device, isWon) => {
  await beginRanked(device);
  const finish = (turns) =>
    device.ask('ai_rotation_rank_battle/finish', {class_id: 1, total_turn: turns, battle_result: isWon, is_retire: 0});
  const {data} = await finish(3);
  assert.deepEqual((await finish(4)).data, data, 'it counts once');
  const {match_count: played, is_promotion: isSeries} = data.user_promotion_match;
  return [data.rank, data.after_battle_point, data.successive_win_bonus, played, isSeries];
};
const goHome = async (device) => (await device.ask('mypage/finish_battle', {SDTRB: 0})).data;

test('victories bring points, and the end of a tier brings a series', async () => {
  const device = await newPlayer(server);
  const rounds = [
    [1, [2, 100, 0, 0, 0]],
    [1, [3, 200, 0, 0, 0]],
    [0, [2, 150, 0, 0, 0]],
    [1, [3, 250, 0, 0, 0]],
    [1, [4, 350, 0, 0, 0]],
    [1, [4, 400, 20, 0, 1]], // the tier ends here
    [0, [4, 400, 0, 1, 1]],
    [0, [4, 400, 0, 2, 1]],
    [0, [4, 300, 0, 3, 0]], // and that series is lost
    [1, [4, 400, 0, 0, 1]],
    [1, [4, 400, 0, 1, 1]],
    [0, [4, 400, 0, 2, 1]],
    [1, [4, 400, 0, 3, 1]],
    [1, [5, 400, 0, 4, 0]],
  ];
  for (const [i, [isWon, wanted]] of rounds.entries())
    assert.deepEqual(await playRanked(device, isWon), wanted, `battle ${i + 1}`);
  const {user_degree_list: titles} = (await device.ask('load/index', {carrier: 'x'})).data;
  assert.ok(
    titles.some(({degree_id: id}) => id === 300004),
    'the first victory has brought its title',
  );
  await server.admin('POST', 'matching', {results: [1]});
  assert.deepEqual(await playRanked(device, 0), [5, 520, 20, 0, 0], 'as admin has said');
  const place = {rank: 3, battle_point: 290, successive_win_number: 2};
  await server.admin('POST', 'rank', {viewer_id: device.viewerId, ...place});
  assert.deepEqual(await playRanked(device, 1), [4, 400, 20, 0, 1], 'no row of victories leads past a series');
});

test('a player who leaves a ranked battle loses it, unless it had not begun or new cards have come', async () => {
  const device = await newPlayer(server);
  const points = ({user_rank: all}) => all.find(({deck_format: format}) => format === 1).battle_point;
  await playRanked(device, 1);
  await beginRanked(device);
  const left = await goHome(device);
  assert.deepEqual([left.is_win, points(left)], [0, 50]);
  const nothing = {check_unfinished_battle: 0};
  assert.deepEqual(await goHome(device), nothing);
  await beginRanked(device, ['InitBattle']);
  assert.deepEqual(await goHome(device), nothing, 'it has never begun');
  await beginRanked(device);
  await server.admin('POST', 'new_cards');
  await device.signIn();
  const brokenOff = await goHome(device);
  assert.deepEqual([brokenOff.is_win, points(brokenOff)], [2, 50], 'new cards have ended it, not the player');
});

test('a ranked battle against the computer can only be resumed where it was begun', async () => {
  const device = await newPlayer(server);
  await beginRanked(device);
  const mayGoOn = async (at) => (await at.ask('load/index', {carrier: 'y'})).data.battle_recovery_status;
  assert.equal(await mayGoOn(await secondDevice(device)), 0);
  await device.signIn();
  assert.equal(await mayGoOn(device), 1);
});

test('a battle may announce a box, which its winner gets once', async () => {
  const device = await newPlayer(server);
  const play = async (isWon) => {
    await server.admin('POST', 'winners_box', {viewer_id: device.viewerId, grade: 2});
    const found = await searchForRank(device);
    assert.deepEqual(found.discovered_reward, {grade_id: 2, reward_message: 'A copper box for the winner'});
    const line = await new Line(server, device, found.battle_id).open();
    line.send('InitBattle');
    await line.next('Ridizur');
    line.close();
    const told = {class_id: 1, total_turn: 3, battle_result: Number(isWon), is_retire: 0};
    const answers = [
      await device.ask('ai_rotation_rank_battle/finish', told),
      await device.ask('ai_rotation_rank_battle/finish', {...told, total_turn: 4}),
    ];
    const {rupy} = (await server.admin('GET', 'players')).find(({viewer_id: id}) => id === device.viewerId).purse;
    return [
      rupy,
      answers[0].data.achieved_info.win_reward_list?.map(({reward_type: type, reward_number: number}) => [
        type,
        number,
      ]),
    ];
  };
  assert.deepEqual(await play(0), [3000, undefined]);
  assert.deepEqual(await play(1), [3060, [[9, 60]]]);
});
