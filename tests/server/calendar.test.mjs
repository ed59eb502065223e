import assert from 'node:assert/strict';
import test from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';

const DAYS = 30;
const SETTLING_DAYS = 3;
const EVENTS = [
  'bingo',
  'card_vote',
  'championship',
  'crossover',
  'festival',
  'grand prix',
  'leader_skin_vote',
  'lottery',
  'upgrade_treasure_box_cp_dialog',
  'win boxes',
];

/** The events that a client shows when it starts and reaches home. */
async function eventsAtHome(device) {
  const {data: load} = await device.ask('load/index', {card_master_hash: '', time: Math.random()});
  const {data: home} = await device.ask('mypage/index', {time: Math.random()});
  return [
    ...(load.daily_login_bonus?.campaign.length ? ['festival'] : []),
    ...(home.treasure_info ? ['win boxes'] : []),
    ...(home.colosseum_info.is_colosseum_period ? ['grand prix'] : []),
    ...(home.competition_info.is_competition_period ? ['championship'] : []),
    ...home.sub_banner_list.map(({click}) => click),
  ];
}

/** Adds a player who comes every day. firstSeen: {event: the player's day}, where 0 is the first day. */
const join = async (server) => ({device: await newPlayer(server), day: 0, firstSeen: {}});
async function playToday(player) {
  for (const event of await eventsAtHome(player.device)) player.firstSeen[event] ??= player.day;
  player.day++;
}

test('each new player meets all events within 30 days, at most one a day, and none at first', async (t) => {
  const server = await start();
  t.after(() => server.stop());
  const calendars = new Map();
  const playDays = async (joinsOn) => {
    let playing = [];
    for (let day = 0; day === 0 || playing.length; day++) {
      if (joinsOn(day)) playing.push(await join(server));
      for (const player of playing) await playToday(player);
      for (const player of playing.filter((one) => one.day === DAYS)) calendars.set(player.device, player.firstSeen);
      playing = playing.filter((one) => one.day < DAYS);
      await server.admin('POST', 'clock', {days: 1});
    }
  };
  await playDays((day) => day < 42 && day % 6 === 0); // the calendar repeats after 42 days
  await server.admin('POST', 'clock', {days: 200});
  await playDays((day) => day === 0);
  assert.equal(calendars.size, 8);
  for (const firstSeen of calendars.values()) {
    const about = JSON.stringify(firstSeen);
    const days = Object.values(firstSeen);
    assert.deepEqual(Object.keys(firstSeen).sort(), EVENTS, about);
    assert.ok(Math.min(...days) >= SETTLING_DAYS, about);
    assert.equal(new Set(days).size, days.length, about);
  }
});
