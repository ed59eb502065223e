import assert from 'node:assert/strict';
import test from 'node:test';

import calendar from '../../server/api/calendar.mjs';
import {isOpenTo} from '../../server/base/events.mjs';
import {DAY} from '../../server/base/time.mjs';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';

const DAYS = 30;
const SETTLING_DAYS = 3;

/** firstSeen: {event: the player's day}, where 0 is the first day. */
function check(firstSeen, count) {
  const about = JSON.stringify(firstSeen);
  const days = Object.values(firstSeen);
  assert.equal(days.length, count, about);
  assert.ok(Math.min(...days) >= SETTLING_DAYS && Math.max(...days) < DAYS, about);
  assert.equal(new Set(days).size, days.length, `two events are new on one day: ${about}`);
}

/** What a client shows when it starts and reaches home: the events, and the news that open by themselves. */
async function comeHome(device) {
  const {data: load} = await device.ask('load/index', {card_master_hash: '', time: Math.random()});
  const {data: home} = await device.ask('mypage/index', {time: Math.random()});
  const news = [...(home.last_announce_update_time ? ['news'] : []), ...home.home_dialog_list.map(({image}) => image)];
  const events = [
    ...(load.daily_login_bonus?.campaign.length ? ['festival'] : []),
    ...(home.treasure_info ? ['boxes for wins'] : []),
    ...(home.colosseum_info.is_colosseum_period ? ['Grand Prix'] : []),
    ...(home.competition_info.is_competition_period ? ['championship'] : []),
    ...home.sub_banner_list.map(({click}) => click),
  ];
  return {events, news};
}

test('a new player meets all events one by one, on a new server and on an old one', async (t) => {
  const server = await start();
  t.after(() => server.stop());
  for (const age of [0, 200]) {
    await server.admin('POST', 'clock', {days: age});
    const device = await newPlayer(server);
    const firstSeen = {};
    const newsByDay = [];
    for (let day = 0; day < DAYS; day++) {
      const {events, news} = await comeHome(device);
      for (const event of events) firstSeen[event] ??= day;
      newsByDay.push([...news, ...(await comeHome(device)).news].join());
      await server.admin('POST', 'clock', {days: 1});
    }
    t.diagnostic(`${age} days after the server: ${JSON.stringify(firstSeen)}`);
    check(firstSeen, 10);
    assert.deepEqual(newsByDay.slice(0, 4), ['', 'news,news', 'announcement', '']);
  }
});

test('it makes no difference on which day a player joins', () => {
  const begun = [];
  const today = 20000;
  const {dayEnds} = calendar({
    clock: {},
    rows: () => new Proxy({}, {get: (_, name) => (turn) => begun.push({name, ...turn})}),
    store: {get: (_, name) => (name === 'calendar' ? {day: today} : undefined)},
  });
  for (let day = today; day < today + 120; day++) dayEnds(day);
  const names = new Set(begun.map(({name}) => name));
  for (let joins = today; joins < today + 84; joins++) {
    const player = {newcomers: {begin: joins * DAY}};
    const firstSeen = {};
    for (const {name, day, onlyBefore} of begun)
      if (isOpenTo(player, {onlyBefore}) && day >= joins) firstSeen[name] ??= day - joins;
    check(firstSeen, names.size);
  }
});
