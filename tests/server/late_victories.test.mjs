// One player's program is killed in a battle, the opponent gives up, and the player only returns after days. The
// victory must count exactly once everywhere, even if an event has ended meanwhile.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';
import {Line} from './line.mjs';

const RUPY = 4;
let server;
before(async () => {
  server = await start();
});
after(() => server.stop());

const send = async (lines, uri, answer = uri, said = () => ({})) => {
  const answers = lines.map((line) => line.next(answer));
  lines.forEach((line, i) => line.send(uri, said(i)));
  return Promise.all(answers);
};
/** Two clients begin a battle. The first one disconnects, and the second one gives up. */
async function leave(devices, battle) {
  const {battle_id: id} = await server.admin('POST', 'battle', {
    players: devices.map(({viewerId}) => ({viewer_id: viewerId, class_id: 1})),
    ...battle,
  });
  const lines = await Promise.all(devices.map((device) => new Line(server, device, id).open()));
  await send(lines, 'InitBattle', 'Matched');
  await send(lines, 'Loaded', 'BattleStart');
  const hands = await send(lines, 'Deal');
  await send(lines, 'Swap', 'Ready', (i) => ({idxList: [hands[i].self[0].idx]}));
  lines[0].close();
  const isOver = lines[1].next('JudgeResult');
  lines[1].send('Retire');
  await isOver;
  lines[1].close();
}

/** The number of gifts with rewards that the player never collected. */
const left = async (device, from) =>
  (await device.ask('gift/top', {page: 1})).data.present_list.filter(({message}) => message === from).length;
const results = (path) => async (device) => (await device.ask(`${path}/top`, {})).data.battle_results?.win_count;
const register = async (device, path) => device.ask(`${path}/register_deck`, {deck_no_list: '[1]'});
const pay = {consume_item_type: RUPY};
/** enter: how a player enters; wins: the number of wins */
const KINDS = {
  two_pick: {enter: (device) => device.ask('arena_two_pick/entry', pay), wins: results('arena_two_pick')},
  sealed: {enter: (device) => device.ask('arena_sealed/entry', pay), wins: results('arena_sealed')},
  colosseum: {
    enter: async (device) => {
      await device.ask('arena_colosseum/entry', {now_round_id: 1, ...pay});
      await register(device, 'arena_colosseum');
    },
    wins: async (device) => {
      const {
        data: {now_round_id: round},
      } = await device.ask('arena_colosseum/top', {});
      assert.equal(round, 1, 'the player has fought in this round');
      return results('arena_colosseum')(device);
    },
  },
  competition: {
    enter: async (device) => {
      await device.ask('arena_competition/permanent_entry', pay);
      await device.ask('arena_competition/join', {});
      await register(device, 'arena_competition');
    },
    wins: async (device) => (await results('arena_competition')(device)) ?? left(device, 'From the last championship'),
  },
  rank: {
    format: 4,
    enter: () => {},
    wins: async (device) => {
      const {code, data} = await device.ask('crossover/info');
      return code === 1 ? data.user.battle_point / 100 : (await left(device, 'For your rank with two classes')) / 2;
    },
  },
};
const DAYS = [1, 3, 7, 10, 20]; // the events end one after the other

test('a won battle counts once, however late the player returns', async () => {
  await server.admin('POST', 'missions', {rest: true});
  await server.admin('POST', 'colosseum', {rule: 1, viewer_id: (await newPlayer(server)).viewerId});
  await server.admin('POST', 'competition', {});
  await server.admin('POST', 'crossover', {days: 2});
  const away = [];
  for (const days of DAYS) {
    for (const [kind, {enter, format = 1}] of Object.entries(KINDS)) {
      const devices = [await newPlayer(server), await newPlayer(server)];
      await devices[0].ask('mypage/index');
      await enter(devices[0]);
      await leave(devices, {kind, format});
      away.push({days, kind, device: devices[0]});
    }
  }
  let today = 0;
  for (const {days, kind, device} of away) {
    if (days > today) await server.admin('POST', 'clock', {days: days - today});
    await server.admin('POST', 'event', {name: 'colosseum'}); // the next one begins if the last one has ended
    today = days;
    const about = `${kind} after ${days} days`;
    device.session = '';
    await device.signIn();
    assert.equal((await device.ask('mypage/index')).data.unfinished_battle_exists, true, about);
    assert.equal((await device.ask('mypage/finish_battle', {SDTRB: 0})).data.is_win, 1, about);
    assert.equal((await device.ask('mypage/finish_battle', {SDTRB: 1})).data.is_win, undefined, about);
    await device.ask('mypage/index', {carrier: ''});
    assert.equal(await KINDS[kind].wins(device), 1, about);
  }
});
