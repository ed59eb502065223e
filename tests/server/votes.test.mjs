// Votes for leaders and cards, and small ones behind a banner.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {start} from './harness.mjs';
import {countOnce} from './once.mjs';

let server;
before(async () => {
  server = await start();
  await server.admin('POST', 'votes');
});
after(() => server.stop());
const first = (list) => list.map(({card_id: id}) => id)[0];

test('players vote once while a vote is open, and can see their choice for a while', async () => {
  const device = await newPlayer(server);
  const late = await newPlayer(server);
  const {data: leaders} = await device.ask('leader_skin_vote/info', {});
  const {data: neutral} = await device.ask('card_vote/info', {});
  const classes = Object.values(leaders.candidate_leader_skin_list).map(first);
  const best = neutral.candidate_card_list.slice(0, 3).map(({card_id: id}) => id);
  const ranked = (ids) => ({card_vote_list: ids.map((id, i) => ({rank: i + 1, card_id: id}))});
  const codeOf = async (one, path, parameters) => (await one.ask(path, parameters)).code;
  for (const [path, wrong] of [
    ['leader_skin_vote/vote', {leader_skin_vote_list: classes.slice(1)}],
    ['leader_skin_vote/vote', {leader_skin_vote_list: [...classes].reverse()}],
    ['card_vote/vote', ranked([best[0], best[0], best[1]])],
    ['card_vote/vote', ranked(best.slice(1))],
    ['card_vote/vote', {}],
  ]) {
    assert.notEqual(await codeOf(device, path, wrong), 1, JSON.stringify(wrong));
  }
  assert.equal(await codeOf(device, 'leader_skin_vote/vote', {leader_skin_vote_list: classes}), 1);
  assert.equal(await codeOf(device, 'card_vote/vote', ranked(best.reverse())), 1);
  assert.notEqual(await codeOf(device, 'card_vote/vote', ranked(best)), 1, 'a player can vote only once');
  const page = async (id) => (await server.get(`vantrel/webview2/index/info_detail?id=${id}`)).text();
  assert.match(await page(neutral.announce_id), /votes are counted when/);
  await server.admin('POST', 'clock', {days: 10});
  for (const [{announce_id: id}, groups] of [
    [leaders, classes.length],
    [neutral, 1],
  ]) {
    const votes = (await page(id))
      .split('<table>')
      .slice(1)
      .map((table) => [...table.matchAll(/<td>(\d+)/g)].map(([, points]) => Number(points)));
    assert.equal(votes.length, groups);
    assert.ok(votes.every(([first, second, third]) => first >= second && second >= third && third >= 0 && first > 1));
  }
  assert.deepEqual(
    (await device.ask('card_vote/info', {})).data.voted_card_list.map(({card_id: id}) => id),
    best,
  );
  assert.equal(await codeOf(late, 'card_vote/info', {}), 5515, 'the vote is over');
  assert.equal(await codeOf(late, 'leader_skin_vote/vote', {leader_skin_vote_list: classes}), 5515);
  await server.admin('POST', 'clock', {days: 9});
  assert.deepEqual((await device.ask('card_vote/info', {})).data.voted_card_list, [], 'the next vote has begun');
});

test("a vote behind a banner remembers the player's choice", async () => {
  const device = await newPlayer(server);
  const vote = async (target, id = 1) => (await device.ask('vote/execute', {vote_id: id, target_id: target})).code;
  const {data} = await device.ask('vote/info', {vote_id: 1});
  assert.equal(data.is_vote, false);
  for (const [target, id] of [[0], [4], ['constructor'], [1, 2]])
    assert.notEqual(await vote(target, id), 1, `${id} ${target}`);
  assert.equal(await vote(data.vote_list[1].target_id), 1);
  assert.equal(await vote(1), 1, 'players can choose again if the picture for their post failed to load');
  assert.equal((await device.ask('vote/info', {vote_id: 1})).data.vote_name, data.vote_list[0].vote_name);
});

test('a vote counts once', async () => {
  const {data} = await (await newPlayer(server)).ask('leader_skin_vote/info', {});
  const leaders = Object.values(data.candidate_leader_skin_list).map(first);
  await countOnce(
    {'leader_skin_vote/vote': {leader_skin_vote_list: leaders}, 'vote/execute': {vote_id: 1, target_id: 2}},
    async (device) => {
      const {code} = await device.ask('leader_skin_vote/info', {});
      if (code !== 1) await device.server.admin('POST', 'votes');
    },
  );
});
