import assert from 'node:assert/strict';
import {execFileSync} from 'node:child_process';
import {createHash} from 'node:crypto';
import fs, {linkSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {syncBuiltinESMExports} from 'node:module';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {after, before, test} from 'node:test';

import {readContainer} from '../../content/lib/container.mjs';
import {readCsv} from '../../content/lib/csv.mjs';
import {Picture} from '../../content/lib/draw.mjs';
import {jpeg} from '../../content/lib/jpeg.mjs';
import {Drawings} from '../../content/lib/drawn.mjs';
import {processOf, waitForLock} from '../../content/lib/lock.mjs';
import {readPicture} from '../../server/base/deck_picture.mjs';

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

/** The game skips parts that aren't there, so a face would have no mouth. */
function checkFaces({path, kind, data}) {
  if (kind !== 'figure') return;
  const {parts, faces} = JSON.parse(data);
  const names = new Set(parts.map(({name}) => name));
  const missing = Object.values(faces)
    .flat()
    .filter((part) => !names.has(part));
  assert.deepEqual(missing, [], path);
}

test('every listed file has the bytes that its manifest names, and faces are whole', async () => {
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
          const all = readContainer(data);
          all.forEach(checkFaces);
          return all.map((object) => object.path);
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

test('pictures are read as they were drawn, with small errors in a JPEG', () => {
  const [width, height] = [21, 13]; // the last blocks of a JPEG aren't full
  const picture = new Picture(width, height).each((x, y) => [x / width, y / height, x > 9 ? 0.9 : 0.1, 1]);
  const [exact, near] = [picture.png(), jpeg(picture)].map(readPicture);
  assert.deepEqual([near.width, near.height, near.size], [width, height, exact.size]);
  const errors = [...exact.pixels].map((tone, i) => Math.abs(tone - near.pixels[i]));
  assert.ok(Math.max(...errors) < 16, `${Math.max(...errors)}`);
});

test('pictures with equal rows or columns are read correctly', () => {
  for (const toneOf of [(x) => x * 60, (_, y) => y * 60]) {
    const picture = new Picture(4, 4);
    const tones = Array.from({length: 16}, (_, i) => toneOf(i % 4, i >> 2));
    tones.forEach((tone, i) => picture.data.set([tone / 255, tone / 255, 0, 1], i * 4));
    assert.deepEqual(
      [...readPicture(picture.png()).pixels],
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

test('a picture is drawn again only if its code or a card that it shows has changed', async () => {
  const root = mkdtempSync(join(tmpdir(), 'drawn'));
  const folder = join(root, 'drawn');
  mkdirSync(join(root, 'art/card_scenes'), {recursive: true});
  const write = (name, text) => writeFileSync(join(root, name), text);
  const shown = 'art/card_scenes/shown.mjs';
  const other = 'art/card_scenes/other.mjs';
  const picture =
    "import {tone} from './tone.mjs';\nexport const PICTURES = {one: () => ({png: Buffer.from(tone)})};\n";
  write(shown, 'export default 1;');
  write(other, 'export default 1;');
  write('tone.mjs', "export const tone = 'red';");
  for (const [name, text, isDrawn] of [
    ['pictures.mjs', picture, true],
    ['pictures.mjs', `// why\n${picture}/** More. */\n`, false],
    [other, 'export default 2;', false],
    [shown, 'export default 2;', true],
    ['tone.mjs', "export const tone = 'blue';", true],
  ]) {
    write(name, text);
    const drawings = new Drawings(root, folder);
    const before = readdirSync(folder).length;
    const job = {file: 'pictures.mjs', make: 'PICTURES', name: 'one', cards: [{id: 1, scene: 'shown'}]};
    const drawing = drawings.want(job);
    await drawings.draw();
    assert.equal(readdirSync(folder).length > before, isDrawn, `${name}: ${text}`);
    assert.equal(`${drawing.read()}`, name === 'tone.mjs' ? 'blue' : 'red');
  }
  rmSync(root, {recursive: true});
});

test('only a running process keeps others from packing', {timeout: 10000}, async () => {
  const folder = mkdtempSync(join(tmpdir(), 'lock'));
  const lock = join(folder, 'packing');
  // Left by a power cut, by a process that has ended, and by one whose id another process has now.
  for (const left of ['', '999999999 1', `${process.ppid} 1`]) {
    writeFileSync(lock, left);
    await waitForLock(lock);
  }
  writeFileSync(lock, '999999999 1');
  // left by a process with this process's id that was killed as its turn began
  linkSync(lock, `${lock}.${process.pid}`);
  await waitForLock(lock);
  writeFileSync(lock, processOf(process.ppid));
  const begun = Date.now();
  setTimeout(() => rmSync(lock), 300);
  await waitForLock(lock);
  assert.ok(Date.now() - begun >= 290);
  const link = fs.linkSync;
  fs.linkSync = () => {
    // some file systems, such as those of USB sticks, don't support hard links
    throw Object.assign(new Error('EPERM: operation not permitted, link'), {code: 'EPERM'});
  };
  syncBuiltinESMExports();
  writeFileSync(lock, '999999999 1');
  await waitForLock(lock).finally(() => {
    fs.linkSync = link;
    syncBuiltinESMExports();
  });
  assert.equal(readFileSync(lock, 'utf8'), processOf(process.pid));
  rmSync(folder, {recursive: true});
});
