// Monthly rankings: who is in them, and what a month's end does.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Device } from './device.mjs';
import { start } from './harness.mjs';

test('the rankings tell where somebody stands, keep what has been, and begin anew each month', async (t) => {
  const server = await start(), device = await new Device(server).signUp();
  t.after(() => server.stop());
  await device.signIn();
  const ask = async (path, parameters) => {
    const { code, data } = await device.ask(path, parameters);
    assert.equal(code, 1, path);
    return data;
  };
  const own = ({ ranking }) => ranking.find(({ viewer_id: id }) => id === device.viewerId);
  const periods = async () => (await ask('ranking/get_viewable_ranking_period_list')).master_point;
  const [{ id }] = await periods();
  const master = (period_id) => ask('ranking/master_point_rotation_info', { period_id }), wins = (period_id) => ask('ranking/rank_match_class_win_rotation_info', { period_id, class_id: 3 });

  assert.equal(own(await master(id)), undefined);  // no master yet
  assert.equal((await ask('ranking/two_pick_win_info', { period_id: id })).ranking.length, 120);
  assert.equal((await device.ask('ranking/two_pick_win_info', { period_id: 99 })).code, 2);

  await server.admin('POST', 'standing', { rank: 26, master_point: 9000, wins: { 3: 500 } });
  const first = await master(id);
  assert.deepEqual([own(first).ranking_rank, own(first).score, own(first).rank], [1, 9000, 26]);
  assert.ok(first.ranking.every(({ ranking_rank: place, score }, i) => place === 1 + first.ranking.filter((one) => one.score > score).length && score <= (first.ranking[i - 1]?.score ?? Infinity)));
  assert.equal(own(await wins(id)).score, 500);

  await server.admin('POST', 'clock', { days: 31 });
  const [now, before] = await periods();
  assert.deepEqual([now.id, before.id], [id + 1, id]);
  assert.equal(own(await master(now.id)), undefined);
  assert.equal(own(await wins(now.id)), undefined);
  assert.equal(own(await master(before.id)).score, 9000);
  assert.equal(own(await wins(before.id)).score, 500);
  const { histories } = await ask('ranking/my_master_point_histories');
  assert.deepEqual(histories[1], { [id]: { rank: 1, score: 9000, rank_id: 26 }, [now.id]: { rank: 0, score: 0, rank_id: 25 } });
  const { user_period_master_point: grand } = await ask('profile/get_grand_master_data');
  assert.deepEqual(grand[1].map(({ master_point: points, rank }) => [points, rank]), [[0, 25], [9000, 26]]);
  assert.equal((await ask('rank_battle/get_latest_master_point'))[1].master_point, 0);
});
