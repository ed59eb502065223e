// Starts the real server on a free port, with its own folder of players, and stops it.
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../../', import.meta.url));

export async function start({ data = mkdtempSync(join(tmpdir(), 'server-')), keep = false } = {}) {
  const child = spawn(process.execPath, [join(root, 'server/main.mjs'), '--data', data], { stdio: ['pipe', 'pipe', 'inherit'] });
  const ended = new Promise((done) => child.once('exit', done));
  const first = await Promise.race([new Promise((done) => createInterface(child.stdout).once('line', done)), ended]);
  const port = /^listening (\d+)$/.exec(first)?.[1];
  if (!port) throw new Error(`the server did not start: ${first}`);
  const url = `http://127.0.0.1:${port}/`;
  return {
    url,
    data,
    get: (path) => fetch(url + path),
    admin: async (method, path, body) => (await fetch(`${url}admin/${path}`, { method, body: body && JSON.stringify(body) })).json(),
    async stop() {
      child.stdin.end();
      const code = await ended;
      if (!keep) rmSync(data, { recursive: true, force: true });
      return code;
    },
  };
}
