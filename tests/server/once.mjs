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

/** cases: {path: parameters}; each gets its own player. before(device): prepares that player. */
export async function countOnce(cases, before = () => {}) {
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
      const old = await playerOf(twin);
      const {data: answer} = await twin.ask(path, parameters);
      const wanted = await playerOf(twin);
      assert.notDeepEqual(wanted, old, `${path} changes nothing`);
      all.push({path, device, sent: device.prepare(path, parameters), answer, wanted});
    }
    const lost = all.map(({path, device, sent}) => device.send(path, sent).catch(() => 'lost'));
    await Promise.race(lost); // some of the requests are done, others aren't
    for (let i = 0; i < 3; i++) {
      await server.kill();
      server = await start({data, keep: i < 2});
      for (const {path, device, sent, answer, wanted} of all) {
        device.server = server;
        assert.deepEqual(timeless((await device.send(path, sent)).data), timeless(answer), path);
        assert.deepEqual(await playerOf(device), wanted, path);
      }
    }
  } finally {
    await server.stop();
  }
}
