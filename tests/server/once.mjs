// Sends requests repeatedly while the server is killed and restarted. Each change must count exactly once.
import assert from 'node:assert/strict';
import {mkdtempSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

import {Device} from './device.mjs';
import {start} from './harness.mjs';

const TIME = /\d{4}-\d\d-\d\d \d\d:\d\d:\d\d/g;
const DEVICE = /"device":\d+/g;
const timeless = (value) =>
  JSON.parse(
    JSON.stringify(value ?? null)
      .replace(TIME, 'then')
      .replace(DEVICE, '"device":0'),
  );
/** A player's data without the id, times, and requests from the sample server's people. */
const without = ({viewer_id: _, people: __, ...player} = {}) => timeless(player);

/**
 * cases: {path: parameters}; each gets its own player. before(device): prepares that player. Parameters may be a
 * function of the device.
 * isDrawn: the server draws something at random. Then only the purse must be as after another player's request, and
 * everything else must be as after the first repetition.
 */
export async function countOnce(cases, before = () => {}, isDrawn = false) {
  const data = mkdtempSync(join(tmpdir(), 'server-'));
  let server = await start({data, keep: true});
  const playerOf = async (device) =>
    without((await server.admin('GET', 'players')).find(({viewer_id: id}) => id === device.viewerId));
  try {
    const all = [];
    for (const [path, parameters] of Object.entries(cases)) {
      const [device, twin] = await Promise.all([new Device(server).signUp(), new Device(server).signUp()]);
      for (const one of [device, twin]) {
        await one.signIn();
        await before(one);
      }
      const parametersOf = (one) => (typeof parameters === 'function' ? parameters(one) : parameters);
      const old = await playerOf(twin);
      const {data: answer} = await twin.ask(path, parametersOf(twin));
      const wanted = await playerOf(twin);
      assert.notDeepEqual(wanted, old, `${path} changes nothing`);
      all.push({path, device, sent: device.prepare(path, parametersOf(device)), answer, wanted});
    }
    const lost = all.map(({path, device, sent}) => device.send(path, sent).catch(() => 'lost'));
    await Promise.race(lost); // some of the requests are done, others aren't
    for (let i = 0; i < 3; i++) {
      await server.kill();
      server = await start({data, keep: i < 2});
      for (const one of all) {
        const {path, device, sent} = one;
        device.server = server;
        const {data: answer} = await device.send(path, sent);
        const player = await playerOf(device);
        if (isDrawn && i === 0) {
          assert.deepEqual(player.purse, one.wanted.purse, path);
          Object.assign(one, {answer, wanted: player});
        }
        assert.deepEqual(timeless(answer), timeless(one.answer), path);
        assert.deepEqual(player, one.wanted, path);
      }
    }
  } finally {
    await server.stop();
  }
}
