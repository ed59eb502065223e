// Referees of battles: what happens if one dies or is missing.
import assert from 'node:assert/strict';
import {join} from 'node:path';
import {after, test} from 'node:test';

import {Referees} from '../../server/battle/referees.mjs';

import {rules, send, withoutLines} from './battles.mjs';
import {newPlayer} from './device.mjs';
import {root, start} from './harness.mjs';
import {Line} from './line.mjs';

const awake = setInterval(() => {}, 1000); // referees alone don't keep this process running
after(() => clearInterval(awake));
/** Begins a battle whose cards and players don't matter. */
const beginWith = (referees, id) => {
  const side = {class: 1, deck: Array(40).fill(100011010), seed: 1, dealt: [1, 2, 3], givenBack: [], taken: []};
  return referees.begin(id, {first: 0, seed: 1, sides: [side, side]});
};

test('a decided battle has its winner even if the referee dies before the last message', async () => {
  for (const results of [
    [0, 0],
    [101, 102],
  ]) {
    const gone = {refused: 'gone', isFailed: true};
    const answers = [{results, next: 0, tell: {}}, gone];
    const battle = await withoutLines({end() {}, ask: async () => answers.shift()});
    for (const uri of ['PlayActions', 'TurnEndFinal']) battle.take(battle.seats[0], uri, {});
    await new Promise(setImmediate);
    assert.deepEqual(battle.results, results[0] ? results : [2, 2]);
  }
});

test("no player is to blame if the referee can't begin a battle", async () => {
  const referee = rules.begin('unknown cards', {first: 0, seed: 1, sides: []});
  assert.ok((await referee.ask({by: 0, message: {uri: 'TurnStart'}})).isFailed);
});

test('a battle survives a referee that dies while answering, and special characters in messages', async () => {
  const programs = ['printf']; // prints the path of the content, which is no whole answer, and ends
  const referees = new Referees(rules.content, () => programs.pop() ?? rules.find());
  const referee = beginWith(referees, '1');
  assert.equal((await referee.ask({by: 0, message: {uri: 'TurnStart'}})).refused, undefined);
  const moved = {idxList: [0], isSelf: 1, from: 10, to: 20, skill: '0|\u2028'}; // some readers split lines there
  const {tell} = await referee.ask({by: 0, message: {uri: 'TurnEndActions', uList: [moved]}});
  assert.equal(tell?.uList[0].skill, moved.skill);
});

test('a running battle keeps its cards when new ones come', async () => {
  const programs = [];
  const referees = new Referees(rules.content, () => programs[programs.push(rules.find()) - 1]);
  const earlier = beginWith(referees, 'earlier');
  referees.renew();
  const later = beginWith(referees, 'later');
  for (const referee of [earlier, later])
    assert.equal((await referee.ask({by: 0, message: {uri: 'TurnStart'}})).refused, undefined);
  assert.equal(programs.length, 2);
  referees.kill();
  referees.renew(); // before the end of the process is known
  const {isFailed} = await later.ask({by: 0, message: {uri: 'TurnEnd'}});
  assert.deepEqual([isFailed, programs.length], [true, 2], 'no other referee continues with other cards');
});

test('without a referee, both players hear that no battle begins', async () => {
  const bare = await start({subject: join(root, 'tests/server/no_referee.mjs')});
  const devices = await Promise.all([newPlayer(bare), newPlayer(bare)]);
  const {battle_id: id} = await bare.admin('POST', 'battle', {
    players: devices.map(({viewerId}) => ({viewer_id: viewerId})),
  });
  const lines = await Promise.all(devices.map((device) => new Line(bare, device, id).open()));
  for (const {resultCode} of await send(lines, 'InitBattle')) assert.equal(resultCode, 30211);
  assert.equal(await bare.stop(), 0, 'the server goes on');
});
