// A server goes on with the data of an earlier version: a busy month of some 40 players, who had battles, rooms,
// tournaments and much else under way when the server stopped. busy_month.json.br was written by the code of December
// 2026. Its members: now: the time when it stopped; rows: [kind, id, value] of the store; wealth: what each player owned.
import assert from 'node:assert/strict';
import {mkdtempSync, readFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {after, before, test} from 'node:test';
import {brotliDecompressSync} from 'node:zlib';

import {Store} from '../../server/base/store.mjs';

import {Device, newPlayer, owned} from './device.mjs';
import {start} from './harness.mjs';
import {Line} from './line.mjs';

const {now, rows, wealth} = JSON.parse(
  brotliDecompressSync(readFileSync(new URL('busy_month.json.br', import.meta.url))),
);
const rowsOf = (wanted) => rows.filter(([kind]) => kind === wanted).map(([, , value]) => value);
const READS = /(info|list|index|top|refresh|ranking|history|messages)$/;

let server;
before(async () => {
  const data = mkdtempSync(join(tmpdir(), 'server-'));
  const store = new Store(data);
  store.change(() => {
    for (const [kind, id, value] of rows) store.put(kind, id, value);
    store.put('server', 'clock', {ahead: now - Date.now() / 1000});
  });
  store.close();
  server = await start({data});
});
after(() => server.stop());

const deviceOf = (viewerId) => {
  const {udid, short_udid: shortUdid, sid} = rowsOf('device').find((device) => device.viewer_id === viewerId);
  return Object.assign(new Device(server, udid), {viewerId, shortUdid, session: sid});
};

test('a room with a series stays open', async () => {
  const room = rowsOf('room').find((row) => row.battle_rule === 3 && row.people[row.visitor]?.list);
  const owner = deviceOf(room.owner);
  const line = await new Line(server, owner, room.id).open();
  assert.equal((await line.next('RoomEntry')).oppoId, room.visitor, 'the owner still had to hear this');
  for (const device of [owner, deviceOf(room.visitor)]) {
    await device.signIn();
    assert.equal((await device.ask('load/index', {card_master_hash: ''})).data.room_recovery_status, 1);
    const {data} = await device.ask('open_room/get_recovery_params');
    assert.equal(Object.keys(data.selfDeck).length, 3);
  }
});

test('all players get answers, and own what they owned', async () => {
  const players = Object.keys(wealth).map((id) => deviceOf(Number(id)));
  const reads = Object.keys(await server.admin('GET', 'requests')).filter((path) => READS.test(path));
  const answers = async (player, path) => {
    const {status, code} = await player.ask(path, {card_master_hash: ''});
    assert.equal(status, 200, `${path} of ${player.viewerId}`);
    return code;
  };
  for (const [i, player] of players.entries()) {
    await player.signIn();
    const goods = Object.entries(await owned(player)).filter(([, number]) => number);
    assert.deepEqual(Object.fromEntries(goods), wealth[player.viewerId]);
    assert.equal(await answers(player, 'mypage/index'), 1);
    for (const path of reads.filter((_, j) => j % 20 === i % 20)) await answers(player, path);
  }
  await server.admin('POST', 'clock', {days: 30});
  for (const player of players) {
    await player.signIn();
    for (const path of ['load/index', 'mypage/index', 'gathering/info']) assert.equal(await answers(player, path), 1);
  }
});

test('decks for the next rotation stay apart from others, also for a device that was on when the server stopped', async () => {
  const first = await start({keep: true});
  const player = await newPlayer(first);
  await first.admin('POST', 'release', {days: 3});
  const deckWith = (number, name) => ({deck_no: number, name, class_id: 1, sleeve_id: 0, leader_skin_id: 0, cards: []});
  await first.kill();
  const store = new Store(first.data);
  // Earlier versions counted them from 1, and stored them under a key of their own.
  const decks = {1: [deckWith(9, 'First'), deckWith(7, 'For now')], 3: [deckWith(7, 'For later'), deckWith(8, 'Old')]};
  store.change(() => store.put('player decks', player.viewerId, decks));
  store.close();

  player.server = await start({data: first.data});
  const changed = {deck_format: 3, deck_no: 7, class_id: 1, sleeve_id: 0, leader_skin_id: 0, deck_name: 'Changed'};
  assert.equal((await player.ask('deck/update', changed)).code, 1);
  await player.ask('deck/delete_deck_list', {deck_format: 3, deck_no_list: [8]});
  await player.ask('deck/update_order', {deck_format: 3, deck_order: [7]});
  const {data} = await player.ask('deck/info', {deck_format: 0});
  const namesIn = (list) => list.filter(({class_id: id}) => id).map(({deck_name: name}) => name);
  assert.deepEqual(namesIn(data.user_deck_rotation), ['First', 'For now']);
  assert.deepEqual(namesIn(data.user_deck_pre_rotation), ['Changed']);
  await player.server.stop();
});
