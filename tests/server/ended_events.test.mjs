// If an event ends while a player has it open, the player is told so and isn't sent back to the title.
import assert from 'node:assert/strict';
import {test} from 'node:test';
import {fileURLToPath} from 'node:url';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';

const REGULAR_EVENTS = fileURLToPath(new URL('at_rest.mjs', import.meta.url));
const TO_TITLE = 2;
const RUPIES = 4;
const WRONG_DECK = 3001;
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

/** open: begins the event; begin: a player takes part; days: until the event has ended or the next one has begun */
const EVENTS = {
  quests: {
    requests: /^(quest|bossrush)\//,
    begin: ({viewerId: viewer_id}, admin) => admin('quests', {viewer_id, wins: {1: 1, 2: 1}, points: 60, rush}),
    days: 14,
  },
  'a draft of the Grand Prix': {
    requests: /^arena_colosseum\/(?!.*deck|finish)/,
    open: (admin) => admin('colosseum', {day: 8, rule: 3}),
    begin: asks('arena_colosseum/entry'),
    days: 14, // until then, the draft can go on
  },
  'a deck for the Grand Prix': {
    requests: /^(arena_colosseum\/(.*deck|top)|colosseum_battle\/do_matching)/,
    open: (admin) => admin('colosseum', {day: 8, rule: 1}),
    begin: asks('arena_colosseum/entry'),
    days: 7,
  },
  'a championship': {
    requests: /^(arena_competition\/|competition_battle\/do_matching)/,
    open: (admin) => admin('competition', {}),
    begin: asks('arena_competition/permanent_entry', 'arena_competition/join'),
    days: 2,
  },
  'a lottery': {
    requests: /^lottery\//,
    open: (admin) => admin('lottery', {day: 5}),
    begin: ({viewerId: viewer_id}, admin) => admin('lottery_days', {viewer_id}),
    days: 9,
  },
  'a bingo': {requests: /^bingo\//, open: (admin) => admin('bingo', {}), begin: asks('bingo/info'), days: 14},
  votes: {requests: /_vote\//, open: (admin) => admin('votes', {}), begin: asks('card_vote/info'), days: 17},
  'ranks of two classes': {
    requests: /^crossover\//,
    open: (admin) => admin('crossover', {days: 1}),
    begin: asks('crossover/info'),
    days: 1,
  },
  'a special box': {
    requests: /^treasure\//,
    open: (admin) => admin('win_campaign', {days: 1, boxes: 15}),
    begin: asks('mypage/index'),
    days: 1,
  },
  'decks of an official event': {requests: /^offline_event\//, begin: asks('offline_event/info'), days: 7},
  'the oldest season': {requests: /^ranking\/.*_info$/, begin: asks('ranking/two_pick_win_info'), days: 300},
};

for (const [name, {requests, open = () => {}, begin, days}] of Object.entries(EVENTS))
  test(`${name}: nobody is sent to the title because it has ended`, async () => {
    const server = await start({subject: REGULAR_EVENTS});
    try {
      const admin = (request, body) => server.admin('POST', request, body);
      await open(admin);
      const device = await newPlayer(server);
      await begin(device, admin);
      await admin('clock', {days});
      const paths = Object.keys(await server.admin('GET', 'requests')).filter((path) => requests.test(path));
      assert.ok(paths.length);
      const sent = [];
      for (const path of paths) {
        const {code, data} = await device.ask(path, {...ASKED, isLate: true});
        if (code === TO_TITLE || data?.matching_state === WRONG_DECK) sent.push(path);
      }
      assert.deepEqual(sent, []);
    } finally {
      await server.stop();
    }
  });
