// Spectators of battles, and replays.
import assert from 'node:assert/strict';
import {test} from 'node:test';

import {beginBattle} from './battles.mjs';
import {newPlayer} from './device.mjs';
import {Line} from './line.mjs';
import {server} from './one_server.mjs';

const SELECT_SKILL = 2; // of the hand channel

test('spectators get what one device sends and receives, and nobody else does', async () => {
  const {lines, devices} = await beginBattle();
  const [watched, other] = lines;
  const onlooker = await newPlayer(server);
  const {battle_id: id} = (await server.admin('GET', 'battles')).at(-1);
  const told = other.next('TurnStart');
  const forged = {seq: 1000, vid: 1};
  other.send('Echo', forged);
  watched.send('TurnStart', forged);
  await told;
  const line = await new Line(server, onlooker, id).open();
  const ask = async (by, wSeq = 0) => {
    const answer = by.next('Watch');
    by.say('Watch', {wSeq});
    return answer;
  };
  assert.deepEqual(await ask(line), {uri: 'Watch', isOver: 1});
  await server.admin('POST', 'watching', {});
  assert.equal((await ask(other)).isOver, 1, 'players can not watch');
  const {playlist, ...battle} = await ask(line);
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
  const {playlist: rest} = await ask(line, playlist.length - 1);
  assert.deepEqual(rest, playlist.slice(-1));
  watched.point('constructor', 7); // forged: all objects have such a member
  for (const by of lines) by.point(SELECT_SKILL, 0, false, 7);
  let chosen;
  do ({playlist: chosen} = await ask(line, playlist.length));
  while (chosen.length < 2);
  for (const {uri, vid, value} of chosen) {
    assert.equal(uri, 'SelectSkill');
    assert.deepEqual(
      value,
      vid === at.viewerId ? ['0', 'false', '7'] : ['0'],
      'of the opponent, only that a card is chosen',
    );
  }
  const known = playlist.length + chosen.length;
  for (let i = 0; i < 2; i++) at.send('Echo', {junk: 'x'.repeat(30000)});
  let second;
  do ({playlist: second} = await ask(line, known + 1));
  while (!second.length);
  assert.equal((await ask(line, known)).playlist.length, 1, 'devices take no long answers');

  const {
    data: {replay_list: none},
  } = await devices[0].ask('replay/info');
  assert.deepEqual(none, []);
  const won = other.next('JudgeResult');
  watched.send('Retire');
  await won;
  await server.admin('POST', 'clock', {seconds: 200});
  const {playlist: late} = await ask(line, known + 2);
  assert.equal(late.at(-1).uri, 'JudgeResult', 'a late spectator sees the end all the same');
  for (const wSeq of [0, known + 2 + late.length]) assert.equal((await ask(line, wSeq)).isOver, 1);

  const {
    data: {
      replay_list: [replay],
    },
  } = await devices[1].ask('replay/info');
  assert.equal(replay.is_win, 1);
  const {data: seen} = await devices[1].ask('replay/detail', {viewer_id: other.viewerId, battle_id: replay.battle_id});
  assert.deepEqual(seen.deck1, other.heard[0].selfDeck);
  assert.equal(seen.playlist.at(-1).uri, 'JudgeResult');
  for (const battle_id of [replay.battle_id, [1, 2], undefined]) {
    const {code, data} = await onlooker.ask('replay/detail', {viewer_id: other.viewerId, battle_id});
    assert.deepEqual([code, data], [1, {}]);
  }
  await server.admin('POST', 'new_cards');
  const {data: another} = await devices[1].ask('replay/detail', {battle_id: replay.battle_id});
  assert.deepEqual(another, {}, 'with new cards it would be another battle');
  await server.admin('POST', 'watching', {isOpen: false});
});
