// One sample server for all tests of a file.
import {after, before} from 'node:test';

import {start} from './harness.mjs';

/** Imports of this follow each restart. */
export let server;
let options;

/** Starts the server before the first test, and stops it after the last one. how: see start(); prepare(): requests. */
export function serveTests(how = {}, prepare = () => {}) {
  options = how;
  before(async () => {
    server = await start(options);
    await prepare();
  });
  after(() => server.stop());
}
/** Kills the server, and starts it again with the same data. */
export async function restart() {
  await server.kill();
  server = await start({...options, data: server.data});
}
