// Spectators of battles, and replays.
import assert from 'node:assert/strict';
import {test} from 'node:test';

import {beginBattle} from './battles.mjs';
import {newPlayer} from './device.mjs';
import {Line} from './line.mjs';
import {server} from './one_server.mjs';

const SELECT_SKILL = 2; // of the hand channel

/** Asks for the messages after number wSeq. */
const watch = async (by, wSeq = 0) => {
  const answer = by.next('Watch');
  by.say('Watch', {wSeq});
  return answer;
};
/** Asks until there are so many messages. */
const watchUntil = async (by, wSeq, count) => {
  for (;;) {
    const {playlist} = await watch(by, wSeq);
    if (playlist.length >= count) return playlist;
  }
};
/** The line of a player who only watches the latest battle. */
const onlookerAt = async (device) => {
  const {battle_id: id} = (await server.admin('GET', 'battles')).at(-1);
  return new Line(server, device, id).open();
};

test('spectators get what one device sends and receives, and nobody else does', async () => {
  const {lines} = await beginBattle();
  const [watched, other] = lines;
  const told = other.next('TurnStart');
  const forged = {seq: 1000, vid: 1};
  other.send('Echo', forged);
  watched.send('TurnStart', forged);
  await told;
  const line = await onlookerAt(await newPlayer(server));
  assert.deepEqual(await watch(line), {uri: 'Watch', isOver: 1});
  await server.admin('POST', 'watching', {});
  assert.equal((await watch(other)).isOver, 1, 'players can not watch');
  const {playlist, ...battle} = await watch(line);
  const at = battle.vid1 === watched.viewerId ? watched : other;
  assert.deepEqual(battle.deck1, at.heard[0].selfDeck);
  assert.equal(battle.deck2, undefined);
  assert.deepEqual(
    playlist.filter(({vid}) => vid !== at.viewerId).map(({uri}) => uri),
    at.heard
      .slice(1)
      .map(({uri}) => uri)
      .filter((uri) => uri !== 'Watch'),
  );
  assert.ok(
    playlist.every(({seq}, i) => seq === i + 1),
    'numbers have no gaps',
  );
  const {playlist: rest} = await watch(line, playlist.length - 1);
  assert.deepEqual(rest, playlist.slice(-1));
  await server.admin('POST', 'watching', {isOpen: false});
});

test('spectators see what a player points at, get no long answers, and can watch to the end', async () => {
  await server.admin('POST', 'watching', {});
  const {lines} = await beginBattle();
  const line = await onlookerAt(await newPlayer(server));
  const {playlist, vid1} = await watch(line);
  const at = lines.find(({viewerId}) => viewerId === vid1);
  lines[0].point('constructor', 7); // forged: all objects have such a member
  for (const by of lines) by.point(SELECT_SKILL, 0, false, 7);
  const chosen = await watchUntil(line, playlist.length, 2);
  for (const {uri, vid, value} of chosen) {
    assert.equal(uri, 'SelectSkill');
    assert.deepEqual(value, vid === vid1 ? ['0', 'false', '7'] : ['0'], 'of the opponent, only that a card is chosen');
  }
  const known = playlist.length + chosen.length;
  for (let i = 0; i < 2; i++) at.send('Echo', {junk: 'x'.repeat(30000)});
  await watchUntil(line, known + 1, 1);
  assert.equal((await watch(line, known)).playlist.length, 1, 'devices take no long answers');

  const won = lines[1].next('JudgeResult');
  lines[0].send('Retire');
  await won;
  await server.admin('POST', 'clock', {seconds: 200});
  const {playlist: late} = await watch(line, known + 2);
  assert.equal(late.at(-1).uri, 'JudgeResult', 'a late spectator sees the end all the same');
  for (const wSeq of [0, known + 2 + late.length]) assert.equal((await watch(line, wSeq)).isOver, 1);
  await server.admin('POST', 'watching', {isOpen: false});
});

test('both players can replay a battle until new cards come, and nobody else can', async () => {
  const {lines, devices} = await beginBattle();
  const replays = async () => (await devices[1].ask('replay/info')).data.replay_list;
  assert.deepEqual(await replays(), []);
  const won = lines[1].next('JudgeResult');
  lines[0].send('Retire');
  await won;
  const [{battle_id, is_win: isWon}] = await replays();
  assert.equal(isWon, 1);
  const ask = async (by, id = battle_id) => {
    const {code, data} = await by.ask('replay/detail', {viewer_id: devices[1].viewerId, battle_id: id});
    assert.equal(code, 1);
    return data;
  };
  const seen = await ask(devices[1]);
  assert.deepEqual(seen.deck1, lines[1].heard[0].selfDeck);
  assert.equal(seen.playlist.at(-1).uri, 'JudgeResult');
  const onlooker = await newPlayer(server);
  for (const id of [battle_id, [1, 2], null]) assert.deepEqual(await ask(onlooker, id), {});
  await server.admin('POST', 'new_cards');
  assert.deepEqual(await ask(devices[1]), {}, 'with new cards it would be another battle');
});
