import assert from 'node:assert/strict';
import {execFileSync, spawn} from 'node:child_process';
import {createHash} from 'node:crypto';
import {once} from 'node:events';
import fs, {
  chmodSync,
  cpSync,
  existsSync,
  linkSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import {syncBuiltinESMExports} from 'node:module';
import {tmpdir, totalmem} from 'node:os';
import {dirname, join} from 'node:path';
import {after, before, test} from 'node:test';

import {readContainer} from '../../content/lib/container.mjs';
import {readCsv} from '../../content/lib/csv.mjs';
import {Picture} from '../../content/lib/draw.mjs';
import {processOf, takeTurn} from '../../content/lib/turn.mjs';
import {readPng} from '../../server/base/deck_picture.mjs';

import {start} from './harness.mjs';

const md5 = (data) => createHash('md5').update(data).digest('hex');
const MANIFESTS = 'dl/Manifest/7/Eng/Windows/';
let server;
before(async () => {
  server = await start();
});
after(async () => assert.equal(await server.stop(), 0, 'the server must stop when its standard input ends'));

const text = async (path) => (await server.get(path)).text();
const bytes = async (path) => Buffer.from(await (await server.get(path)).arrayBuffer());

test('every listed file has the bytes that its manifest names', async () => {
  let count = 0;
  for (const [name, hash] of readCsv(await text(`${MANIFESTS}manifest_assetmanifest`))) {
    const manifest = await text(MANIFESTS + name);
    assert.equal(md5(manifest), hash, name);
    for (const [file, full, , , light] of readCsv(manifest)) {
      const [objects, coarser] = await Promise.all(
        [full, light].map(async (wanted) => {
          const data = await bytes(
            name === 'soundmanifest' ? `dl/Sound/Eng/${wanted}` : `dl/Resource/Eng/Windows/${wanted}`,
          );
          assert.equal(md5(data), wanted, file);
          return readContainer(data).map((object) => object.path);
        }),
      );
      assert.ok(objects.length > 0, file);
      assert.deepEqual(coarser, objects, `the light ${file}`);
      count++;
    }
  }
  assert.ok(count > 100);
});

test('a changed file changes its own row and its manifest, nothing else', async () => {
  const rows = async (name) => new Map(readCsv(await text(MANIFESTS + name)).map((row) => [row[0], row[1]]));
  const differing = (a, b) => [...a].filter(([key, hash]) => b.get(key) !== hash).map(([key]) => key);
  const [manifests, files] = [await rows('manifest_assetmanifest'), await rows('master_assetmanifest')];
  const {hash} = await server.admin('POST', 'change', {name: 'master_rank_data.pakrel'});
  const [manifestsNow, filesNow] = [await rows('manifest_assetmanifest'), await rows('master_assetmanifest')];
  assert.deepEqual(differing(manifests, manifestsNow), ['master_assetmanifest']);
  assert.deepEqual(differing(files, filesNow), ['master_rank_data.pakrel']);
  const data = await bytes(`dl/Resource/Jpn/Windows/${hash}`);
  assert.equal(md5(data), hash);
  assert.equal(readContainer(data)[0].path, 'Master/rank/rank_data');
});

test('faults happen as ordered, and as often', async () => {
  const path = `${MANIFESTS}soundmanifest`;
  const good = await bytes(path);
  const cases = [
    [{kind: 'status', status: 503}, async () => assert.equal((await server.get(path)).status, 503)],
    [
      {kind: 'wrong'},
      async () => {
        const data = await bytes(path);
        assert.equal(data.length, good.length);
        assert.notDeepEqual(data, good);
      },
    ],
    [{kind: 'cut'}, () => assert.rejects(bytes(path))],
    [{kind: 'drop'}, () => assert.rejects(server.get(path))],
    [{kind: 'stall'}, () => assert.rejects(fetch(server.url + path, {signal: AbortSignal.timeout(100)}))],
    [
      {kind: 'slow', seconds: 0.2},
      async () => {
        const begun = Date.now();
        await bytes(path);
        assert.ok(Date.now() - begun > 150);
      },
    ],
  ];
  for (const [fault, expect] of cases) {
    await server.admin('POST', 'faults', {match: 'soundmanifest', ...fault});
    assert.equal((await server.get(`${MANIFESTS}fontmanifest`)).status, 200, 'other paths must work');
    await expect();
    assert.deepEqual(await bytes(path), good, `${fault.kind} is over`);
  }
  await server.admin('POST', 'faults', {match: 'soundmanifest', kind: 'status', status: 404, times: 'always'});
  for (let i = 0; i < 3; i++) assert.equal((await server.get(path)).status, 404);
  await server.admin('DELETE', 'faults');
  assert.equal((await server.get(path)).status, 200);
});

test('unknown files and paths out of the folder are not found', async () => {
  for (const path of [
    '',
    'dl/Resource/Jpn/Windows/00000000000000000000000000000000',
    'dl/Resource/Jpn/Windows/..%2f..%2findex.json',
    'dl/Manifest/1/Xyz/Windows/soundmanifest',
    'dl/Manifest/1/Jpn/Windows/constructor',
  ]) {
    assert.equal((await server.get(path)).status, 404, path);
  }
  assert.equal((await server.get('%ff')).status, 400);
});

test('pictures with equal rows or columns are read correctly', () => {
  for (const toneOf of [(x) => x * 60, (_, y) => y * 60]) {
    const picture = new Picture(4, 4);
    const tones = Array.from({length: 16}, (_, i) => toneOf(i % 4, i >> 2));
    tones.forEach((tone, i) => picture.data.set([tone / 255, tone / 255, 0, 1], i * 4));
    assert.deepEqual(
      [...readPng(picture.png()).pixels],
      tones.flatMap((tone) => [tone, tone, 0]),
    );
  }
});

test('cards can be packed with the Node of Debian 12', () => {
  const newer = JSON.stringify(['toReversed', 'toSorted', 'toSpliced', 'with']);
  const lines = [
    `for (const name of ${newer}) delete Array.prototype[name];`,
    'const {buildCards, readCards} = await import("./content/cards/build.mjs");',
    'buildCards(readCards(), []);',
  ];
  execFileSync(process.execPath, ['--input-type=module', '-e', lines.join('\n')]);
});

test('only a running process keeps others from packing', {timeout: 10000}, async () => {
  const folder = mkdtempSync(join(tmpdir(), 'turn'));
  const turn = join(folder, 'packing');
  // Left by a power cut, by a process that has ended, and by one whose id another process has now.
  for (const left of ['', '999999999 1', `${process.ppid} 1`]) {
    writeFileSync(turn, left);
    await takeTurn(turn);
  }
  writeFileSync(turn, '999999999 1');
  // left by a process with this process's id that was killed as its turn began
  linkSync(turn, `${turn}.${process.pid}`);
  await takeTurn(turn);
  writeFileSync(turn, processOf(process.ppid));
  const begun = Date.now();
  setTimeout(() => rmSync(turn), 300);
  await takeTurn(turn);
  assert.ok(Date.now() - begun >= 290);
  const link = fs.linkSync;
  fs.linkSync = () => {
    // some file systems, such as those of USB sticks, don't support hard links
    throw Object.assign(new Error('EPERM: operation not permitted, link'), {code: 'EPERM'});
  };
  syncBuiltinESMExports();
  writeFileSync(turn, '999999999 1');
  await takeTurn(turn).finally(() => {
    fs.linkSync = link;
    syncBuiltinESMExports();
  });
  assert.equal(readFileSync(turn, 'utf8'), processOf(process.pid));
  rmSync(folder, {recursive: true});
});

test('a build works after a power cut or with a wrong clock, and notices new sources with old times', () => {
  const folder = mkdtempSync(join(tmpdir(), 'built'));
  const built = join(folder, 'build/release');
  const now = Date.now() / 1000;
  const disk = mkdtempSync(join(tmpdir(), 'disk')); // another disk, for players whose own disk is small
  cpSync('tools/mend', join(folder, 'tools/mend'));
  symlinkSync(disk, join(folder, 'build'));
  mkdirSync(built, {recursive: true});
  const files = [
    // [name, content, how many seconds in the future it was written]
    ['whole.o', 'code', 9 * 3600],
    ['changed.cpp', 'since then', 9 * 3600 + 5],
    ['emptied.o', '', -60],
    ['emptied_ahead.o', '', 3600],
    ['begun.o', '', 0], // written by another build
    ['pch.cpp', '', -60],
  ];
  for (const [file, text, ahead] of files) {
    writeFileSync(join(built, file), text);
    utimesSync(join(built, file), now, now + ahead);
  }
  const bring = (name, text) => {
    const file = join(folder, 'src', name);
    writeFileSync(file, text);
    utimesSync(file, now, now - 3600);
  };
  mkdirSync(join(folder, 'src'));
  for (const name of ['same.cpp', 'other.cpp']) bring(name, 'old');
  const mend = () => execFileSync(join(folder, 'tools/mend'), ['build/release']);
  mend();
  assert.deepEqual(readdirSync(built), ['.sources', 'begun.o', 'changed.cpp', 'pch.cpp', 'whole.o']);
  const time = (file) => statSync(join(built, file), {bigint: true}).mtimeNs;
  assert.ok(time('changed.cpp') > time('whole.o'), 'changed files must be built again');
  assert.ok(Number(time('changed.cpp')) / 1e9 < now + 60);
  // If a player unpacks a newer version over the old one, the new sources are older than the built files.
  bring('other.cpp', 'newer');
  mend();
  assert.ok(time('../../src/other.cpp') > time('whole.o'), 'new sources must be built');
  assert.ok(Number(time('../../src/same.cpp')) / 1e9 < now - 3000, 'unchanged sources must not be built again');
  for (const one of [folder, disk]) rmSync(one, {recursive: true});
});

test('a build works in a moved folder with any name, and without programs that it had found', () => {
  const home = mkdtempSync(join(tmpdir(), 'c++'));
  const old = join(home, 'games');
  const moved = join(home, 'games (copy) [2]');
  const files = {
    'CMakeLists.txt': `cmake_minimum_required(VERSION 3.25)
project(games CXX)
set(QUIVEL_BATCHES ON)
include(cmake/quivel.cmake)
find_program(TOOL tool PATHS first second)
add_subdirectory(src)`,
    'src/CMakeLists.txt': 'quivel_library(game EXCEPT apart)',
    'src/one/one.cpp': '',
    'src/apart/two.cpp': '',
    'first/tool': '',
    'second/tool': '',
  };
  for (const [file, text] of Object.entries(files)) {
    mkdirSync(dirname(join(old, file)), {recursive: true});
    writeFileSync(join(old, file), text, {mode: 0o755});
  }
  for (const file of ['tools/mend', 'cmake/quivel.cmake']) cpSync(file, join(old, file));
  const build = (folder) => {
    execFileSync('tools/mend', ['build/release'], {cwd: folder});
    execFileSync('cmake', ['-S.', '-Bbuild/release', '-GNinja'], {cwd: folder, stdio: ['ignore', 'ignore', 'inherit']});
    return /^TOOL:.*games.*\/(\w+)\/tool$/m.exec(readFileSync(join(folder, 'build/release/CMakeCache.txt'), 'utf8'))[1];
  };
  assert.equal(build(old), 'first');
  const [, compilers] = /^pool compilers\n +depth = (\d+)$/m.exec(
    readFileSync(join(old, 'build/release/CMakeFiles/rules.ninja'), 'utf8'),
  );
  assert.ok(compilers * 0.8e9 < totalmem() + 0.8e9, 'the compilers must fit into the memory together');
  rmSync(join(old, 'first'), {recursive: true});
  assert.equal(build(old), 'second');
  renameSync(old, moved);
  const batches = join(moved, 'build/release/src/game_batches');
  rmSync(batches, {recursive: true});
  assert.equal(build(moved), 'second');
  assert.deepEqual(
    readdirSync(batches).map((file) => readFileSync(join(batches, file), 'utf8')),
    ['#include "one/one.cpp"\n'],
  );
  renameSync(join(moved, 'build'), join(home, 'disk'));
  symlinkSync(join(home, 'disk'), join(moved, 'build'));
  cpSync(moved, old, {recursive: true}); // both folders now build on the same disk
  for (const folder of [old, moved]) assert.equal(build(folder), 'second');
  // After an upgrade of the system, the objects need libraries that no longer exist. The upgrade also replaces cmake.
  const built = join(moved, 'build/release');
  const object = join(built, 'one.o');
  writeFileSync(object, 'code');
  assert.equal(build(moved), 'second');
  assert.ok(existsSync(object));
  for (const version of readdirSync(join(built, 'CMakeFiles')).filter((name) => /^\d/.test(name)))
    renameSync(join(built, 'CMakeFiles', version), join(built, 'CMakeFiles/3.0.0'));
  assert.equal(build(moved), 'second');
  assert.ok(!existsSync(object));
  rmSync(home, {recursive: true});
});

test('a build begins in a folder whose name has a "#"', () => {
  const folder = mkdtempSync(join(tmpdir(), 'C#'));
  // There, cmake packs the content at once. Here that would take minutes, if the content has changed since the last build.
  const options = ['-S.', `-B${folder}`, '-GNinja', '-DNODE=true'];
  execFileSync('cmake', options, {stdio: ['ignore', 'ignore', 'inherit']});
  rmSync(folder, {recursive: true});
});

test('the old packages are kept until all new ones are installed', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'copied'));
  const lock = join(folder, 'server/package-lock.json');
  const list = 'server/node_modules/.package-lock.json';
  const old = new Date(0);
  for (const file of ['tools/setup', 'server/.npmrc', 'server/package-lock.json', list])
    cpSync(file, join(folder, file));
  utimesSync(join(folder, list), old, old);
  const become = (name, script) =>
    writeFileSync(join(folder, name), `#!/bin/sh\necho asked >"$0.said"; ${script}`, {mode: 0o755});
  for (const name of ['npm', 'apt-get', 'sudo']) become(name, 'exit 1');
  const options = {env: {...process.env, PATH: `${folder}:${process.env.PATH}`}, stdio: 'ignore'};
  const setUp = () => execFileSync(join(folder, 'tools/setup'), options);
  setUp();
  assert.ok(!existsSync(join(folder, 'npm.said')));
  writeFileSync(lock, readFileSync(lock, 'utf8').replaceAll('"version": "', '"version": "9'));
  utimesSync(lock, old, old);
  // Without a network or disk space, npm may still report success.
  for (const ending of ['exit 1', 'mkdir node_modules']) {
    become('npm', `rm -rf node_modules; ${ending}`);
    assert.throws(setUp);
    assert.ok(existsSync(join(folder, 'npm.said')));
    assert.ok(existsSync(join(folder, list)), 'the old packages must stay, so that the server starts');
  }
  become('npm', 'mkdir node_modules && sleep 0.5 && cp package-lock.json node_modules/.package-lock.json');
  const both = [0, 1].map(() => once(spawn(join(folder, 'tools/setup'), options), 'exit'));
  assert.deepEqual(
    await Promise.all(both),
    [
      [0, null],
      [0, null],
    ],
    'both must succeed, as ./test and ./play may run at the same time',
  );
  rmSync(folder, {recursive: true});
});

test("a finished build can be played by a user who can't build", () => {
  const folder = mkdtempSync(join(tmpdir(), 'played'));
  const bin = join(folder, 'build/release/bin');
  mkdirSync(bin, {recursive: true});
  cpSync('play', join(folder, 'play'));
  writeFileSync(join(bin, 'quivel'), '#!/bin/sh\necho "plays $1"', {mode: 0o755});
  const play = (how = {}, most = 1000) =>
    String(
      execFileSync('sh', ['-c', `ulimit -f ${most}; exec "$0" on`, join(folder, 'play')], {
        stdio: ['ignore', 'pipe', 'ignore'],
        ...how,
      }),
    );
  mkdirSync(join(folder, 'tools'));
  for (const tool of ['tools/setup', 'tools/mend', 'cmake'])
    writeFileSync(join(folder, tool), '#!/bin/sh\necho begun', {mode: 0o755});
  const env = {...process.env, PATH: `${folder}:${process.env.PATH}`};
  assert.equal(play({env}), 'plays on\n', 'on a full disk, the game must start without a build');
  // The disk may be too full for a build. Some disks don't report their size.
  for (const [megabytes, isBuilt] of [
    ['9000 499', false],
    ['0 0', true],
  ]) {
    writeFileSync(join(folder, 'df'), `#!/bin/sh\nprintf "1M-blocks Avail\\n ${megabytes}\\n"`, {mode: 0o755});
    assert.equal(play({env}, 100000).startsWith('begun'), isBuilt, megabytes);
  }
  // The folders belong to another user.
  for (const path of ['.', 'build/release']) chmodSync(join(folder, path), 0o555);
  assert.equal(play(process.getuid() ? {} : {uid: 65534, gid: 65534}), 'plays on\n'); // root could write everywhere
  for (const path of ['.', 'build/release']) chmodSync(join(folder, path), 0o755);
  rmSync(folder, {recursive: true});
});
