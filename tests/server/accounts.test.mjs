// Accounts: how players move them to another device, and delete them.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {Device, newPlayer, secondDevice} from './device.mjs';
import {start} from './harness.mjs';
import {Line} from './line.mjs';

let server;
before(async () => {
  server = await start();
});
after(() => server.stop());

test("sessions and accounts can't be guessed, and wrong guesses lock nobody out", async () => {
  const [victim, forger] = [await newPlayer(server), new Device(server)];
  const password = 'a'.repeat(32);
  const move = (device, digest, how = 'chain') => {
    const asked = {input_viewer_id: String(victim.viewerId), password: digest, connect_type: 1};
    return device.ask(`account/${how}_by_transition_code`, asked);
  };
  forger.shortUdid = victim.shortUdid;
  assert.deepEqual([(await forger.ask('check/special_title')).code, forger.session], [1, '']);
  await victim.ask('account/publish_transition_code', {password});
  const askers = await Promise.all(Array.from({length: 15}, () => newPlayer(server)));
  for (const asker of askers) {
    for (let i = 0; i < 20; i++) {
      assert.equal((await move(asker, 'b'.repeat(32), i % 2 ? 'get' : 'chain')).data.chained_viewer_id, undefined);
    }
    assert.equal((await move(asker, password)).code, 516, 'a player who guesses too often is told so');
  }
  assert.equal((await victim.ask('load/index')).code, 1);
  assert.equal((await move(await newPlayer(server), password)).data.chained_viewer_id, victim.viewerId);
});

test('after a move to another device, the old one can no longer play', async () => {
  const old = await newPlayer(server);
  const device = await secondDevice(old);
  await new Line(server, device, '1').open();
  assert.equal((await old.ask('load/index')).code, 201);
  assert.equal(
    (await old.ask('npc_battle/client_cache_clear')).code,
    1,
    'the old device can still delete its own files',
  );
  await assert.rejects(new Line(server, old, '1').open(), /unknown player/);
  const codes = [];
  for (const path of ['load/index', 'npc_battle/client_cache_clear', 'account/delete_user_data']) {
    old.session = ''; // as after a restart of the program
    codes.push((await old.ask(path)).code);
  }
  assert.deepEqual(codes, [201, 1, 1], 'the menu of the title screen must still work');
  assert.equal(
    (await device.ask('load/index')).code,
    1,
    'deleting the data on the old device must not delete the player',
  );
});

test('only the device that was last at home can delete an account, and not after a move', async () => {
  const password = 'a'.repeat(32);
  for (const [isThere, ...steps] of [
    [true, 'moves'],
    [true, 'moves', 'plays', 'looks'], // the old device signs in at the title, where data can be moved
    [false, 'moves', 'plays', 'returns'],
  ]) {
    const old = await newPlayer(server);
    const other = await newPlayer(server);
    const does = {
      moves: async () => {
        await old.ask('mypage/index');
        await old.ask('account/publish_transition_code', {password});
        await other.ask('account/chain_by_transition_code', {input_viewer_id: String(old.viewerId), password});
        Object.assign(other, {viewerId: old.viewerId, session: ''});
      },
      plays: async (at = other) => {
        await at.signIn();
        await at.ask('mypage/index');
      },
      looks: () => old.signIn(),
      returns: () => does.plays(old),
    };
    for (const step of steps) await does[step]();
    assert.equal((await old.ask('account/delete_user_data')).code, 1);
    const {code} = await other.ask('check/game_start', {app_type: 0, campaign_data: ''});
    assert.equal(code, isThere ? 1 : 5607, steps.join());
  }
});

test('a deletion can be undone for a month', async () => {
  const own = await start();
  const device = await newPlayer(own);
  const status = async () => (await device.ask('load/index')).data.account_delete_reservation_status;
  await device.ask('account_delete_reservation/reserve');
  assert.equal(await status(), 1);
  await device.ask('account_delete_reservation/cancel');
  assert.equal(await status(), undefined);
  await device.ask('account_delete_reservation/reserve');
  await own.admin('POST', 'clock', {days: 29});
  assert.equal(await status(), 1);
  await own.admin('POST', 'clock', {days: 1});
  assert.equal(await status(), 2);
  assert.deepEqual([(await device.ask('check/game_start')).code, await own.admin('GET', 'players')], [5607, []]);
  const away = await newPlayer(own);
  await away.ask('account_delete_reservation/reserve');
  await own.admin('POST', 'clock', {days: 31});
  assert.deepEqual(await own.admin('GET', 'players'), [], 'the deletion must not wait until the player returns');
  assert.equal((await away.ask('check/game_start')).code, 5607);
  const [old, moved] = [await newPlayer(own), await newPlayer(own)];
  const password = 'a'.repeat(32);
  await old.ask('account/publish_transition_code', {password});
  await moved.ask('account_delete_reservation/reserve');
  await moved.ask('account/chain_by_transition_code', {input_viewer_id: String(old.viewerId), password});
  Object.assign(moved, {viewerId: old.viewerId, session: ''});
  await moved.signIn();
  await own.admin('POST', 'clock', {days: 31});
  assert.deepEqual(
    (await own.admin('GET', 'players')).map(({viewer_id: id}) => id),
    [old.viewerId],
  );
  assert.equal((await moved.ask('load/index')).code, 1, 'the device keeps the account that it has taken over');
  await own.stop();
});
