// How ./play and ./test build, and what they do when they can't.
import assert from 'node:assert/strict';
import {execFileSync, spawn} from 'node:child_process';
import {once} from 'node:events';
import {
  chmodSync,
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import {tmpdir, totalmem} from 'node:os';
import {dirname, join} from 'node:path';
import {test} from 'node:test';
import {setTimeout} from 'node:timers/promises';

const now = Date.now() / 1000;
const write = (folder, files) => {
  for (const [file, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, file)), {recursive: true});
    writeFileSync(join(folder, file), text, {mode: 0o755});
  }
};

/** A project whose compilers do nothing. */
function project() {
  const home = mkdtempSync(join(tmpdir(), 'built'));
  const files = {'CMakeLists.txt': '', 'cmake/x.cmake': '', 'tests/x.cpp': '', 'src/old.cpp': ''};
  write(join(home, 'game'), files);
  cpSync('tools/build', join(home, 'game/tools/build'));
  write(home, {'bin/cmake': '#!/bin/sh\necho cmake 1', 'bin/c++': '#!/bin/sh\necho c++ 1'});
  const env = {...process.env, PATH: `${home}/bin:${process.env.PATH}`};
  return {home, build: (folder = 'game') => execFileSync(join(home, folder, 'tools/build'), ['release'], {env})};
}

test("everything is built again when the built files can't be trusted", () => {
  const {home, build} = project();
  const release = join(home, 'game/build/release');
  const state = join(release, 'state');
  const killed = () => {
    write(home, {'bin/cmake': '#!/bin/sh\n[ "$1" = --version ] && echo cmake 1 || kill -9 $PPID'});
    assert.throws(build);
    write(home, {'bin/cmake': '#!/bin/sh\necho cmake 1'});
  };
  const cases = [
    ['nothing has happened', () => {}, true],
    ['a build failed', () => write(home, {'bin/cmake': '#!/bin/sh\necho cmake 1; [ "$1" = --version ]'}), true],
    ['a build was killed', killed, true],
    [
      'a power cut ended a build',
      () => {
        killed();
        writeFileSync(state, readFileSync(state, 'utf8').replace(/^[0-9a-f-]{36}$/m, 'an earlier boot'));
      },
      false,
    ],
    ['the compiler was upgraded', () => write(home, {'bin/c++': '#!/bin/sh\necho c++ 2'}), false],
    ['the clock was fast', () => utimesSync(state, now, now + 3600), false],
  ];
  build();
  for (const [what, happens, isKept] of cases) {
    writeFileSync(join(release, 'game.o'), '');
    happens();
    try {
      build();
    } catch {
      write(home, {'bin/cmake': '#!/bin/sh\necho cmake 1'});
      build();
    }
    assert.equal(existsSync(join(release, 'game.o')), isKept, what);
  }
  writeFileSync(join(release, 'game.o'), '');
  renameSync(join(home, 'game'), join(home, 'moved'));
  build('moved');
  assert.ok(!existsSync(join(home, 'moved/build/release/game.o')), 'the folder was moved');
  rmSync(home, {recursive: true});
});

test('sources count as changed even if their times are wrong', async () => {
  const {home, build} = project();
  const time = (name) => statSync(join(home, 'game/src', name)).mtimeMs / 1000;
  const bring = (name, seconds) => {
    write(home, {[`game/src/${name}`]: 'new'});
    utimesSync(join(home, 'game/src', name), now, now + seconds);
  };
  bring('old.cpp', -7200);
  build();
  await setTimeout(50); // file systems round times
  bring('unpacked.cpp', -3600); // archives keep the times of their files
  bring('ahead.cpp', 3600); // written while the clock was fast
  build();
  assert.ok(time('unpacked.cpp') > now - 60);
  assert.ok(time('ahead.cpp') < now + 60);
  assert.ok(time('old.cpp') < now - 7000, 'unchanged sources must not be built again');
  rmSync(home, {recursive: true});
});

test('a build works in a folder with any name', () => {
  const home = mkdtempSync(join(tmpdir(), 'c++'));
  const folder = join(home, 'games (copy) [2]');
  write(folder, {
    'CMakeLists.txt': `cmake_minimum_required(VERSION 3.25)
project(games CXX)
set(QUIVEL_BATCHES ON)
include(cmake/quivel.cmake)
add_subdirectory(src)`,
    'src/CMakeLists.txt': 'quivel_library(game EXCEPT apart)',
    'src/one/one.cpp': '',
    'src/apart/two.cpp': '',
  });
  cpSync('cmake/quivel.cmake', join(folder, 'cmake/quivel.cmake'));
  execFileSync('cmake', ['-S.', '-Bbuild', '-GNinja'], {cwd: folder, stdio: ['ignore', 'ignore', 'inherit']});
  const batches = join(folder, 'build/src/game_batches');
  assert.deepEqual(
    readdirSync(batches).map((file) => readFileSync(join(batches, file), 'utf8')),
    ['#include "one/one.cpp"\n'],
  );
  const rules = readFileSync(join(folder, 'build/CMakeFiles/rules.ninja'), 'utf8');
  const [, compilers] = /^pool compilers\n +depth = (\d+)$/m.exec(rules);
  assert.ok(compilers * 0.8e9 < totalmem() + 0.8e9, 'the compilers must fit into the memory together');
  rmSync(home, {recursive: true});
});

test('a build begins in a folder whose name has a "#"', () => {
  const folder = mkdtempSync(join(tmpdir(), 'C#'));
  // There, cmake packs the content at once. Here that would take minutes, if the content has changed since the last
  // build.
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
  for (const tool of ['tools/setup', 'tools/build'])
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
