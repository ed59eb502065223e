import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer, owned} from './device.mjs';
import {start} from './harness.mjs';
import {Line} from './line.mjs';
import {countOnce} from './once.mjs';

let server;
before(async () => {
  server = await start();
  await server.admin('POST', 'bingo', {day: -99}); // ended, because its missions would be listed, too
});
after(() => server.stop());

const battle = (mission = {}, more = {}) => ({
  class_id: 1,
  is_win: 1,
  total_turn: 8,
  recovery_data: null,
  mission,
  ...more,
});
const missionsOf = async (device) => (await device.ask('mission/info')).data;

test('battles count for missions, which reward automatically, and achievements, whose rewards are collected', async () => {
  const device = await newPlayer(server);
  const {mission_parameter: wanted} = (await device.ask('practice/start')).data;
  assert.equal(wanted.followers, '{me.inplay.class.rally_count}');
  const rupies = async () => (await device.ask('load/index', {carrier: 'x'})).data.user_crystal_count.rupy;
  const old = await rupies();
  const {achieved_info: achieved} = (
    await device.ask('practice/finish', battle({followers: 12, evolutions: 'many', play_points: -5}))
  ).data;
  assert.deepEqual(achieved.achieved_mission_list, [{achieved_message: 'Done: Finish a battle'}]);
  assert.deepEqual(achieved.achieved_achievement_list, [
    {achieved_message: 'Battles finished: 1', achievement_android: null},
  ]);
  assert.equal(await rupies(), old + 20);
  assert.equal((await device.ask('mypage/index', {carrier: 'x'})).data.unreceived_mission_reward_count, 1);

  const {
    user_mission_list: missions,
    user_achievement_list: [first],
  } = await missionsOf(device);
  assert.deepEqual(
    missions.map((one) => [one.mission_status, one.total_count]),
    [
      [0, 0],
      [1, 1],
      [1, 12],
      [1, 1],
      [1, 1],
    ],
  );
  const receive = {achievement_type: first.achievement_type, level: first.level};
  assert.equal((await device.ask('achievement/receive_reward', receive)).data.total_receive_count_list.length, 1);
  assert.equal(
    (await device.ask('achievement/receive_reward', receive)).data.total_receive_count_list.length,
    0,
    'a restarted client may ask again, but the reward comes once',
  );

  // Receives all rewards at once, including those of later steps.
  await server.admin('POST', 'missions', {counts: {1: 50}, viewer_id: device.viewerId});
  const all = (await device.ask('achievement/receive_reward', {achievement_type: 0, level: 0})).data;
  assert.equal(all.total_receive_count_list[0].reward_count, 150);

  await server.admin('POST', 'clock', {days: 1});
  assert.equal(
    (await missionsOf(device)).user_mission_list[0].mission_status,
    1,
    'the next day must bring a new mission',
  );
});

// To test a new mission, add a row: its key in slots.mjs, how a battle ends, and how much that counts.
for (const [key, end, count] of [
  ['win', battle(), 1],
  ['win', battle({}, {is_win: 0}), 0],
  ['followers', battle({followers: 12}), 12],
  ['rank', battle(), 0],
  ['week_evolutions', battle({evolutions: 3}), 3],
])
  test(`the mission "${key}" counts ${count}`, async () => {
    const device = await newPlayer(server);
    const {id: wanted} = await server.admin('POST', 'missions', {viewer_id: device.viewerId, mission: key});
    await device.ask('practice/finish', end);
    const {user_mission_list: missions} = await missionsOf(device);
    assert.equal(missions.find(({id}) => id === wanted).total_count, count);
  });

test('a match counts for missions as its client has reported', async () => {
  for (const [path, kind] of [
    ['rotation_free', 'free'],
    ['arena_two_pick', 'two_pick'],
    ['arena_sealed', 'sealed'],
  ]) {
    const devices = [await newPlayer(server), await newPlayer(server)];
    const {battle_id: id} = await server.admin('POST', 'battle', {
      kind,
      players: devices.map((one) => ({viewer_id: one.viewerId})),
    });
    const lines = await Promise.all(devices.map((device) => new Line(server, device, id).open()));
    for (const [said, answer] of [
      ['InitBattle', 'Matched'],
      ['Loaded', 'BattleStart'],
      ['Retire', 'JudgeResult'],
    ]) {
      const answers = lines.map((line) => line.next(answer));
      for (const line of said === 'Retire' ? [lines[1]] : lines) line.send(said);
      await Promise.all(answers);
    }
    const {code} = await devices[0].ask(`${path}_battle/finish`, battle({followers: 12}));
    const counts = (await missionsOf(devices[0])).user_mission_list.map((one) => one.total_count);
    assert.deepEqual([code, counts], [1, [0, 1, 12, 1, 1]], kind);
    lines.forEach((line) => line.close());
  }
});

/** The rewards of all open missions and levels, keyed by unique names. ask(path): returns the data. */
const openRewards = async (ask) => {
  const {
    user_mission_list: daily,
    battle_pass_monthly_mission: {mission_list: monthly},
  } = await ask('mission/info');
  const {
    beginner_mission_info: {
      mission_list: [, ...first],
    },
  } = await ask('beginner_mission/info');
  const {
    reward_info: {
      normal: {reward: levels},
    },
  } = await ask('battle_pass/info');
  return new Map([
    ...daily.filter((one) => one.mission_status).map((one) => [`mission ${one.id}`, [one]]),
    ...monthly
      .filter((one) => !one.is_cleared)
      .map((one) => [one.name, [one.reward_info ?? [], {points: one.battle_pass_point}].flat()]),
    ...first
      .filter((one) => one.total_count < one.require_number)
      .map((one) => [`first ${one.mission_name}`, one.reward_list]),
    ...levels.filter((one) => !one.is_received).map((one) => [`level ${one.reward_level}`, [one]]),
  ]);
};

test('a week of missions gives exactly the promised rewards', async () => {
  const {time} = await server.admin('GET', 'clock');
  // moves to the start of a month, so that no month ends during the test
  await server.admin('POST', 'clock', {days: 32 - Number(time.slice(8, 10))});
  const device = await newPlayer(server);
  const ask = async (path, parameters) => (await device.ask(path, parameters)).data;
  await ask('mypage/index', {carrier: 'x'});
  const wanted = await owned(device);
  let points = 0;
  const promise = ({reward_type: type, reward_detail_id: id, reward_number: number}) => {
    wanted[`${type} ${id}`] = (wanted[`${type} ${id}`] ?? 0) + number;
  };
  for (let day = 0; day < 7; day++) {
    for (let i = 0; i < 9; i++) {
      const before = await openRewards(ask);
      const counted = {followers: 9, evolutions: 2, play_points: 40};
      const {battle_pass_gauge_info: gauge} = await ask(
        'practice/finish',
        battle(counted, {class_id: (i % 8) + 1, is_win: Number(i % 3 > 0)}),
      );
      points += gauge?.battle_result_point ?? 0;
      const after = await openRewards(ask);
      for (const [name, rewards] of before)
        if (!after.has(name)) for (const one of rewards) one.points ? (points += one.points) : promise(one);
    }
    for (let one; (one = (await missionsOf(device)).user_achievement_list[0]).achievement_status === 1;) {
      promise(one);
      await ask('achievement/receive_reward', one);
    }
    assert.deepEqual(await owned(device), wanted, `day ${day}`);
    assert.equal((await ask('battle_pass/info')).gauge_info.current_point, points);
    await server.admin('POST', 'clock', {days: 1});
    const stamp = (await ask('load/index', {carrier: 'x'})).daily_login_bonus;
    for (const {reward, now_count: count} of [stamp.normal, ...stamp.campaign]) promise(reward[count - 1]);
    (stamp.total?.reward ?? []).forEach(promise);
    await ask('mypage/index', {carrier: 'x'});
  }
});

test('one mission per day can be replaced, and players can avoid missions that need others', async () => {
  const device = await newPlayer(server);
  const {
    user_mission_list: [fixed, , second],
  } = await missionsOf(device);
  assert.equal(
    (await device.ask('mission/change_receive_setting', {mission_receive_type: 1})).data.mission_receive_type,
    1,
  );
  assert.notEqual((await device.ask('mission/change_receive_setting', {mission_receive_type: 0})).code, 1);
  assert.notEqual((await device.ask('mission/retire', {id: fixed.id})).code, 1);
  for (let day = 0; day < 12; day++) {
    const {
      user_mission_list: [, , now],
    } = await missionsOf(device);
    const {data} = await device.ask('mission/retire', {id: now.id});
    assert.notEqual(data.user_mission_list[2].mission_name, now.mission_name);
    assert.doesNotMatch(data.user_mission_list[2].mission_name, /match|arena/);
    assert.notEqual(
      (await device.ask('mission/retire', {id: data.user_mission_list[2].id})).code,
      1,
      'only one mission a day can be replaced',
    );
    await server.admin('POST', 'clock', {days: 1});
  }
  assert.ok(second);
  for (let battles = 1; battles < 5; battles++) {
    // completing today's missions draws those of tomorrow
    const other = await newPlayer(server);
    for (let i = 0; i < battles; i++) await other.ask('practice/finish', battle({followers: 20, evolutions: 4}));
    const {data} = await other.ask('mission/change_receive_setting', {mission_receive_type: 1});
    for (const {mission_name: name} of data.user_mission_list) assert.doesNotMatch(name, /match|arena/);
  }
});

test('rewards of missions are given once', () =>
  countOnce(
    {
      'practice/finish': battle({followers: 30}),
      'achievement/receive_reward': {achievement_type: 0, level: 0},
      'mission/retire': {id: 2},
      'mission/change_receive_setting': {mission_receive_type: 1},
    },
    (device) => device.ask('practice/finish', battle()),
  ));

test('each day gives one login bonus, which is announced until the player has seen it', async () => {
  const device = await newPlayer(server);
  const load = async () => (await device.ask('load/index', {carrier: 'x'})).data;
  assert.equal((await load()).daily_login_bonus, undefined, 'the first day has no login bonus');
  const home = async () => (await device.ask('mypage/index', {carrier: 'x'})).data.can_give_daily_login_bonus;
  const old = (await load()).user_crystal_count.rupy;
  assert.equal(await home(), false);
  await server.admin('POST', 'login_campaign', {days: 2});
  await server.admin('POST', 'clock', {days: 1});
  assert.equal(await home(), true, 'home must announce the bonus of the new day');
  for (let i = 0; i < 2; i++) {
    // the program is killed before home has appeared
    const {
      daily_login_bonus: {normal, campaign},
      user_crystal_count: {rupy},
    } = await load();
    assert.deepEqual([normal.now_count, campaign.length, rupy], [1, 1, old + 70]);
    assert.equal(campaign[0].reward.length, 2, 'the campaign must list only what its days can still give');
  }
  assert.equal(await home(), false);
  assert.equal((await load()).daily_login_bonus, undefined);
});

test('playing on seven days in a row is rewarded on the seventh, also for new players', async () => {
  const device = await newPlayer(server);
  const rewarded = [];
  for (const day of [1, 2, 3, 4, 5, 6, 7, 8, 10, 11, 12, 13, 14, 15, 16]) {
    if (day > 1) await server.admin('POST', 'clock', {days: day === 10 ? 2 : 1});
    if ((await device.ask('load/index', {carrier: 'x'})).data.daily_login_bonus?.total) rewarded.push(day);
    await device.ask('mypage/index', {carrier: 'x'});
  }
  assert.deepEqual(rewarded, [7, 16]);
});

/** How many gifts for new friends wait. */
const giftsForFriends = async (device) =>
  (await device.ask('gift/top', {page: 1})).data.present_list.filter(({message}) => message === 'For a new friend')
    .length;

test('new players have their own missions, some of them with friends', async () => {
  const device = await newPlayer(server);
  const other = await newPlayer(server);
  const info = async () => (await device.ask('beginner_mission/info')).data;
  for (const one of [device, other]) await one.ask('load/index', {carrier: 'x'});
  assert.match(
    (await info()).schedule.end_time,
    / 23:59:59$/,
    'the missions must last until the end of the day that the client shows',
  );
  const friendOf = async () => (await info()).beginner_mission_info.mission_list[0];
  assert.equal((await friendOf()).user_info, null);
  assert.equal(
    (await device.ask('friend/search_user', {search_viewer_id: other.viewerId})).data.user_info.viewer_id,
    other.viewerId,
  );
  assert.deepEqual((await device.ask('friend/search_user', {search_viewer_id: 1})).data.user_info, {});
  assert.equal((await device.ask('beginner_mission/send_apply', {friend_id: other.viewerId})).code, 1);
  const {apply_id: id} = (await friendOf()).user_info;
  assert.equal((await device.ask('friend/cancel_apply', {apply_id: id})).code, 1);
  assert.equal((await device.ask('friend/cancel_apply', {apply_id: id})).code, 1559);
  await device.ask('beginner_mission/send_apply', {friend_id: other.viewerId});
  await other.ask('beginner_mission/send_apply', {friend_id: device.viewerId});
  const old = (await device.ask('load/index', {carrier: 'x'})).data.user_item_list.find(
    (one) => one.item_id === 10007,
  ).number;
  const {total_count: count, user_info: friend} = await friendOf();
  assert.deepEqual([count, friend.apply_id], [1, undefined]);
  await info();
  assert.equal(
    (await device.ask('load/index', {carrier: 'x'})).data.user_item_list.find((one) => one.item_id === 10007).number,
    old + 1,
  );
  await server.admin('POST', 'clock', {seconds: 86400});
  assert.deepEqual(
    [await giftsForFriends(device), await giftsForFriends(other)],
    [0, 1],
    'players who never open the page get the reward as a gift',
  );
});

test('friends count until the end of the last day, even if they leave, but only once', async () => {
  const pair = [await newPlayer(server), await newPlayer(server)];
  const load = () => Promise.all(pair.map((one) => one.ask('load/index', {carrier: 'x'})));
  await load();
  await server.admin('POST', 'clock', {seconds: 30 * 86400 - 60});
  await load();
  await server.admin('POST', 'friends', {viewer_ids: pair.map((one) => one.viewerId)});
  await server.admin('POST', 'clock', {days: 1});
  assert.deepEqual(await Promise.all(pair.map(giftsForFriends)), [1, 1], 'friends must count on the last day, too');
  const [left, leaving] = [await newPlayer(server), await newPlayer(server)];
  await left.ask('load/index', {carrier: 'x'});
  await server.admin('POST', 'friends', {viewer_ids: [left, leaving].map((one) => one.viewerId)});
  assert.equal((await leaving.ask('friend/reject_friend', {friend_id: left.viewerId})).code, 1);
  assert.equal(await giftsForFriends(left), 1, 'a friend who leaves at once must count, too');
  const done = async () => {
    const {data} = await left.ask('beginner_mission/info');
    const list = [data.beginner_mission_info, data.friend_mission_info].flatMap(({mission_list: rows}) => rows);
    assert.equal(new Set(list.map(({mission_name: name}) => name)).size, list.length, 'no mission may be listed twice');
    return list.filter((one) => one.total_count === one.require_number).length;
  };
  assert.equal(await done(), 1, 'the mission must stay done');
  for (const [friend, count] of [
    [leaving, 1],
    [await newPlayer(server), 2],
  ]) {
    await server.admin('POST', 'friends', {viewer_ids: [left, friend].map((one) => one.viewerId)});
    assert.equal(await done(), count, 'only a different friend counts as the second one');
    await left.ask('friend/reject_friend', {friend_id: friend.viewerId});
  }
});

test('solving all puzzles gives their title, even if they were solved before the title existed', async () => {
  const device = await newPlayer(server);
  const title = {reward_type: 8, reward_detail_id: 400001, reward_number: 1};
  const hasTitle = async () =>
    (await device.ask('load/index')).data.user_degree_list.some(({degree_id: id}) => id === title.reward_detail_id);
  for (const id of [1, 2, 3]) {
    assert.equal(await hasTitle(), false);
    await device.ask('basic_puzzle/finish', {puzzle_id: id, is_win: 1});
  }
  assert.equal(await hasTitle(), true);
  assert.deepEqual(
    (await device.ask('basic_puzzle/mission')).data.at(-1).reward_list[0],
    title,
    'the page must announce the title',
  );
  const {mission_list: first} = (await device.ask('beginner_mission/info')).data.beginner_mission_info;
  assert.ok(
    first.every(({total_count: count}) => count === 0),
    'puzzles must not count as battles',
  );
  await server.admin('POST', 'give', {viewer_id: device.viewerId, type: 8, id: title.reward_detail_id, number: -1});
  assert.equal(await hasTitle(), true);
});
