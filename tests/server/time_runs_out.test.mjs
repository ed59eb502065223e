// If an event ends while a player has it open, the player is told so and isn't sent back to the title.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';

const TO_TITLE = 2;
const RUPIES = 4;
const WRONG_DECK = 3001;
let server;
before(async () => {
  server = await start();
});
after(() => server.stop());

const admin = (name, body) => server.admin('POST', name, body);
/** Parameters that fit all requests. */
const ASKED = {
  quest_stage_id: 7,
  reward_id: 1,
  deck_no_list: '[1]',
  deck_format: 1,
  deck_no: 1,
  consume_item_type: RUPIES,
  now_round_id: 2,
  class_id: 1,
  draw_count: 1,
  tournament_id: '2',
  period_id: 1,
  need_init: 1,
};
const asks =
  (...paths) =>
  async (device) => {
    for (const path of paths) assert.equal((await device.ask(path, ASKED)).code, 1, path);
  };
const rush = {deck: {class_id: 1, cards: []}, format: 1, life: 20, maxLife: 20, wins: 5, abilities: [], offered: []};

/**
 * open: begins the event; begin: a player takes part; days: until the event has ended or the next one has begun; choose:
 * parameters that depend on what the player is offered then
 */
const EVENTS = {
  quests: {
    requests: /^(quest|bossrush)\//,
    begin: ({viewerId: viewer_id}) => admin('quests', {viewer_id, wins: {1: 1, 2: 1}, points: 60, rush}),
    days: 14,
  },
  'a draft of the Grand Prix': {
    requests: /^arena_colosseum\/(?!.*deck|finish)/,
    open: () => admin('colosseum', {day: 8, rule: 3}),
    begin: asks('arena_colosseum/entry'),
    days: 7,
    // The entry also counts for the next Grand Prix, which may be a draft, too.
    choose: async (device) => ({
      class_id: (await device.ask('arena_colosseum/get_candidate_classes')).data.class_id_1 ?? 1,
    }),
  },
  'a deck for the Grand Prix': {
    requests: /^(arena_colosseum\/(.*deck|top)|colosseum_battle\/do_matching)/,
    open: () => admin('colosseum', {day: 8, rule: 1}),
    begin: asks('arena_colosseum/entry'),
    days: 7,
  },
  'a championship': {
    requests: /^(arena_competition\/|competition_battle\/do_matching)/,
    open: () => admin('competition', {}),
    begin: asks('arena_competition/permanent_entry', 'arena_competition/join'),
    days: 2,
  },
  'a lottery': {
    requests: /^lottery\//,
    open: () => admin('lottery', {day: 5}),
    begin: ({viewerId: viewer_id}) => admin('lottery_days', {viewer_id}),
    days: 9,
  },
  'a bingo': {requests: /^bingo\//, open: () => admin('bingo', {}), begin: asks('bingo/info'), days: 14},
  votes: {requests: /_vote\//, open: () => admin('votes', {}), begin: asks('card_vote/info'), days: 17},
  'ranks of two classes': {
    requests: /^crossover\//,
    open: () => admin('crossover', {days: 1}),
    begin: asks('crossover/info'),
    days: 1,
  },
  'a special box': {
    requests: /^treasure\//,
    open: () => admin('win_campaign', {days: 1, boxes: 15}),
    begin: asks('mypage/index'),
    days: 1,
  },
  'decks of an official event': {requests: /^offline_event\//, begin: asks('offline_event/info'), days: 7},
  'the oldest season': {requests: /^ranking\/.*_info$/, begin: asks('ranking/two_pick_win_info'), days: 300},
};

test('nobody is sent to the title because an event has ended', async () => {
  const paths = Object.keys(await server.admin('GET', 'requests'));
  const sent = [];
  for (const [name, {requests, open = () => {}, begin, days, choose = () => {}}] of Object.entries(EVENTS)) {
    await open();
    const device = await newPlayer(server);
    await begin(device);
    await admin('clock', {days});
    const own = paths.filter((path) => requests.test(path));
    assert.ok(own.length, name);
    const chosen = await choose(device);
    for (const path of own) {
      const {code, data} = await device.ask(path, {...ASKED, ...chosen, isLate: true});
      if (code === TO_TITLE || data?.matching_state === WRONG_DECK) sent.push(`${name}: ${path}`);
    }
  }
  assert.deepEqual(sent, []);
});
