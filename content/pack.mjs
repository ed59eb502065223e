// Packs the sample content (docs/formats.md):  node content/pack.mjs [--out DIR]
// Does nothing when the sources are those of the last run.
import { createHash } from 'node:crypto';
import { existsSync, linkSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Worker } from 'node:worker_threads';
import { writeContainer } from './lib/container.mjs';
import { readCsv } from './lib/csv.mjs';
import { bundleOf, objectOf } from './lib/naming.mjs';

const here = fileURLToPath(new URL('.', import.meta.url));
const at = process.argv.indexOf('--out');
const out = at > 0 ? process.argv[at + 1] : join(here, '../build/content');
const md5 = (data) => createHash('md5').update(data).digest('hex');

function walk(folder, base = '') {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true }).sort((a, b) => (a.name < b.name ? -1 : 1))
    .flatMap((f) => (f.isDirectory() ? walk(join(folder, f.name), `${base}${f.name}/`) : [`${base}${f.name}`]));
}

const written = new Set();
function write(name, data) {
  const path = join(out, name);
  written.add(name);
  if (existsSync(path) && readFileSync(path).equals(Buffer.from(data))) return;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(`${path}.${process.pid}`, data);
  renameSync(`${path}.${process.pid}`, path);
}

const sources = walk(here);
const stamp = md5(sources.map((f) => `${f} ${md5(readFileSync(join(here, f)))}`).join('\n'));
const index = join(out, 'index.json');
const isPacked = () => existsSync(index) && JSON.parse(readFileSync(index)).stamp === stamp;
if (isPacked()) process.exit(0);

// One at a time: others would take its new files for old ones. Whoever has waited mostly finds nothing left to do.
const turn = join(out, 'packing'), mine = `${turn}.${process.pid}`;
const isHeld = () => {  // by somebody who lives
  try { return process.kill(Number(readFileSync(turn, 'latin1')), 0); } catch (fault) { return fault.code !== 'ESRCH'; }
};
mkdirSync(out, { recursive: true });
writeFileSync(mine, `${process.pid}`);
for (let isOurs = false; !isOurs;) {
  try { linkSync(mine, turn); isOurs = true; } catch (fault) { if (fault.code !== 'EEXIST') throw fault; }
  if (!isOurs && !isHeld()) rmSync(turn, { force: true });
  else if (!isOurs) await new Promise((go) => { setTimeout(go, 200); });
}
rmSync(mine);
process.on('exit', () => rmSync(turn, { force: true }));
if (isPacked()) process.exit(0);

// Drawing takes the most time: a picture is kept until the code that draws it changes.
const { ATLASES, PICTURES } = await import('./art/index.mjs');
const { BATTLE_PASS } = await import('./battle_pass/seasons.mjs');
const boxes = await import('./opening/boxes.mjs');
const opening = await import('./opening/index.mjs');
const rooms = { ...await import('./rooms/pictures.mjs'), LAYOUTS: { ...(await import('./rooms/layouts.mjs')).LAYOUTS, ...(await import('./rooms/series.mjs')).LAYOUTS } };
/** Other subjects: a folder with layouts.mjs, and pictures.mjs where it draws any. */
const subjects = await Promise.all(sources.filter((f) => /^(?!rooms|opening)\w+\/(layouts|pictures)\.mjs$/.test(f)).map(async (file) => ({ file, ...await import(`./${file}`) })));
const storyArt = await import('./art/story.mjs'), mapArt = await import('./art/story_map.mjs'), peopleArt = await import('./art/story_people.mjs');
const table = await import('./art/table/index.mjs');
const stages = await import('./art/table/stages.mjs');
const leaders = await import('./art/leaders.mjs');
const models = await import('./art/models.mjs');
const { buildVotes } = await import('./campaigns/votes.mjs');
const { buildCards, cardPictures, readCards } = await import('./cards/build.mjs');
const { buildEffects } = await import('./effects/build.mjs');
const { buildFilms } = await import('./films/build.mjs');
const { buildLessons } = await import('./lessons/build.mjs');
const { buildShop } = await import('./shop/build.mjs');
const { buildStory } = await import('./story/build.mjs');
const { cueSheets } = await import('./lib/sounds.mjs');
const codeOf = (files) => md5(sources.filter((f) => files.test(f)).map((f) => readFileSync(join(here, f), 'latin1')).join());
/** A file's code with all that it imports. */
function codeWith(file, seen = new Set()) {
  if (seen.has(file)) return '';
  seen.add(file);
  const code = readFileSync(join(here, file), 'latin1');
  return md5(code + [...code.matchAll(/from '(\.[^']+)'/g)].map(([, other]) => codeWith(join(dirname(file), other), seen)).join());
}
const drawing = codeOf(/^art\/[^/]+$|^lib\/draw/), cardDrawing = codeWith('art/worker.mjs'), figureDrawing = codeWith('art/models.mjs'), tableDrawing = codeOf(/^art\/|^lib\/draw/);
const kept = new Set();
const drawnAs = (name, code) => `drawn/${md5(`${code} ${name}`)}`;
function draw(name, make, code = drawing) {
  const path = drawnAs(name, code);
  kept.add(path);
  if (!existsSync(join(out, path))) write(path, make());
  return readFileSync(join(out, path));
}

/** Card pictures, four drawn at a time. */
async function drawCards(jobs) {
  for (const job of jobs) {
    const key = `drawn/${md5(`${cardDrawing} ${JSON.stringify([job.card, job.look])}`)}`;
    kept.add(key).add(`${key}.header`).add(`${key}.small`);
    job.path = join(out, key);
  }
  const missing = jobs.filter((job) => !existsSync(job.path));
  mkdirSync(join(out, 'drawn'), { recursive: true });
  await Promise.all([0, 1, 2, 3].map((n) => missing.filter((_, i) => i % 4 === n)).filter((part) => part.length).map((workerData) => new Promise((done, fail) => {
    new Worker(new URL('art/worker.mjs', import.meta.url), { workerData }).once('message', done).once('error', fail);
  })));
  return jobs.map((job) => ({ ...job, art: readFileSync(job.path), small: readFileSync(`${job.path}.small`), header: readFileSync(`${job.path}.header`) }));
}

// Each scene of stages is drawn beside the others, and again only when its own code changes.
const SHARED_BY_SCENES = 'art/table/field.mjs|art/table/scenes/kit.mjs|art/scenery.mjs|lib/draw.mjs';
const sceneCode = (id) => codeOf(new RegExp(`^(${SHARED_BY_SCENES}|art/table/scenes/${stages.SCENES[id]}.mjs)$`));
async function drawScenes() {
  const jobs = Object.entries(stages.SCENERY).map(([id, { pictures, atlases }]) => {
    const names = [...Object.keys(pictures), ...Object.keys(atlases).flatMap((name) => [`${name}.png`, name])];
    return { id, paths: Object.fromEntries(names.map((name) => [name, join(out, drawnAs(name, sceneCode(id)))])) };
  }).filter(({ paths }) => Object.values(paths).some((path) => !existsSync(path)));
  mkdirSync(join(out, 'drawn'), { recursive: true });
  await Promise.all([0, 1, 2, 3].map((n) => jobs.filter((_, i) => i % 4 === n)).filter((part) => part.length).map((workerData) => new Promise((done, fail) => {
    new Worker(new URL('art/table/worker.mjs', import.meta.url), { workerData }).once('message', done).once('error', fail);
  })));
}

const LANGUAGES = ['Jpn', 'Eng'];
const objects = [];  // {path, kind, data, small, languages}: what goes into bundles; small: its data in the light set, languages: in each of them, where that differs
const app = (name, data) => write(`app/${name}`, data);

for (const file of walk(join(here, 'app'))) app(file, readFileSync(join(here, 'app', file)));
for (const file of walk(join(here, 'package'))) write(`package/${file}`, readFileSync(join(here, 'package', file)));
for (const file of walk(join(here, 'bundles'))) {
  const object = objectOf(file);
  if (object) objects.push({ ...object, data: readFileSync(join(here, 'bundles', file)) });
}
const place = (name, kind, data) => {
  if (name.startsWith('app/')) app(name.slice(4) + (kind === 'atlas' ? '.atlas.json' : ''), data);
  else objects.push({ path: name.replace(/\.png$/, ''), kind, data });
};
await drawScenes();
const scenes = Object.entries(stages.SCENERY).map(([id, { pictures, atlases }]) => [{ PICTURES: pictures, ATLASES: atlases }, sceneCode(id)]);
for (const [art, code] of [[{ ATLASES, PICTURES }, drawing], [table, tableDrawing], ...scenes, [{ PICTURES: { ...stages.PREVIEWS, ...stages.SIGNS } }, codeOf(/^art\/table\/(field|stages|scenes)|^art\/scenery|^lib\/draw/)], [{ FIGURES: { ...leaders.FIGURES, ...models.FIGURES } }, figureDrawing],
  [{ PICTURES: { ...opening.PICTURES, ...boxes.PICTURES } }, codeWith('opening/boxes.mjs')], [{ PICTURES: rooms.PICTURES }, codeWith('rooms/pictures.mjs')], [storyArt, codeWith('art/story.mjs')], [mapArt, codeWith('art/story_map.mjs')], [peopleArt, codeWith('art/story_people.mjs')],
  ...subjects.map((subject) => [subject, codeWith(subject.file)])]) {
  for (const [name, make] of Object.entries(art.PICTURES ?? {})) place(name, 'texture', draw(name, () => make().png(), code));
  for (const [kind, list] of [['atlas', art.ATLASES], ['figure', art.FIGURES]]) {
    for (const [name, make] of Object.entries(list ?? {})) {
      let made;
      const part = (which) => () => (made ??= make())[which];
      place(`${name}_image.png`, 'texture', draw(`${name}.png`, part('png'), code));
      place(name, kind, draw(name, () => JSON.stringify(part('index')()), code));
    }
  }
}
// In battles a sleeve is a material.
for (const { path } of objects.filter(({ path }) => /^Sleeve\/Textures\/sleeve_\d+$/.test(path))) {
  const material = { shader: 'Card/Common', textures: { _MainTex: path }, colors: {}, floats: {} };
  objects.push({ path: `${path.replace('Textures', 'Materials')}_M`, kind: 'material', data: Buffer.from(JSON.stringify(material)) });
}
for (const [path, layout] of Object.entries({ ...stages.LAYOUTS, ...leaders.LAYOUTS, ...models.LAYOUTS, ...boxes.LAYOUTS, ...peopleArt.LAYOUTS, ...mapArt.LAYOUTS, ...Object.assign({}, ...subjects.map(({ BUNDLED }) => BUNDLED)) })) objects.push({ path, kind: 'template', data: Buffer.from(JSON.stringify(layout())) });
for (const [path, material] of Object.entries(stages.MATERIALS)) objects.push({ path, kind: 'material', data: Buffer.from(JSON.stringify(material)) });
for (const [path, layout] of Object.entries(Object.assign({}, opening.LAYOUTS, rooms.LAYOUTS, ...subjects.map(({ LAYOUTS }) => LAYOUTS)))) app(`${path}.json`, JSON.stringify(layout()));
const effects = buildEffects(draw);
objects.push(...effects.objects);
for (const [name, data] of Object.entries(effects.app)) app(name, data);
write('api/stages.json', JSON.stringify(stages.ROWS.map(({ id }) => String(id))));
for (const [name, list] of Object.entries(stages.EFFECT_LISTS)) app(`${name}.json`, JSON.stringify(list));
const rows = readCards();
const drawn = await drawCards(cardPictures(rows)), cards = buildCards(rows, drawn), votes = buildVotes(rows, drawn);
objects.push(...cards.objects, ...buildLessons(rows, (name, make) => draw(name, make, codeOf(/^art\/[^/]+$|^lib\/draw|^lessons\/build/))));
for (const [name, data] of Object.entries(cards.api)) write(`api/${name}`, data);
objects.push(...votes.objects);
write('api/votes.json', JSON.stringify(votes.api, null, 1));
const shop = buildShop(rows, cards.decks);
objects.push(...shop.objects);
write('api/shop.json', JSON.stringify(shop.api, null, 1));
const leaderRows = readCsv(readFileSync(join(here, 'bundles/Master/chara/class_chara_master.csv'), 'utf8')).slice(1);
const story = buildStory((leader) => Number(leaderRows.find(([id]) => Number(id) === leader)[4]));
objects.push(...story.objects);
write('api/battle_pass.json', JSON.stringify(BATTLE_PASS, null, 1));
write('api/story.json', JSON.stringify(story.api, null, 1));
const films = buildFilms(here);
objects.push(...films.objects);

const bundles = new Map();
for (const object of objects) {
  const { bundle, category } = bundleOf(object.path);
  if (!bundles.has(bundle)) bundles.set(bundle, { category, entries: [] });
  bundles.get(bundle).entries.push(object);
}
const pack = (entries, { isLight, language = LANGUAGES[0] } = {}) => writeContainer(
  entries.map(({ data, small, languages, ...entry }) => ({ ...entry, data: languages?.[language] ?? ((isLight && small) || data) })));
const inEach = (make) => Object.fromEntries(LANGUAGES.map((language) => [language, make(language)]));
const files = [...bundles].map(([name, { category, entries }]) => ({
  name, manifest: `${category}_assetmanifest`, data: pack(entries), small: entries.some((e) => e.small) ? pack(entries, { isLight: true }) : undefined,
  languages: entries.some((e) => e.languages) ? inEach((language) => pack(entries, { language })) : undefined,
}));
for (const { name, data } of cueSheets(join(here, 'sounds'), stages.CUES)) {
  if (name.includes('/')) files.push({ name, manifest: 'soundmanifest', data });
  else write(`package/${name}`, data);
}
files.push(...films.files);

// Who is still in the tutorial does without films, most of the music, and the pictures of all cards but those that he
// meets in the first lessons. Some voices are fetched for their chapter only.
const isForLater = (name) => /^card_(?!1000|1001|1010|1011|9000|9001)\d|^m\/|^b\/(?!bgm_(mpg_main|scn_|btl_jingle|field_01\.))/.test(name);
const keep = (data) => {
  const hash = md5(data);
  write(`files/${hash}`, data);
  return { hash, size: data.length };
};
const list = files.map(({ name, manifest, data, small, languages }) => ({
  name, manifest, category: name.startsWith('v/t/') ? 'chapter' : isForLater(name) ? 'common' : 'tutorial', ...keep(data), small: small && keep(small), languages: languages && inEach((language) => keep(languages[language])),
}));
// What no source makes any more goes; a running server may still need the files of an hour ago.
for (const folder of ['app', 'package', 'api', 'drawn', 'files']) {
  for (const file of walk(join(out, folder), `${folder}/`)) {
    if (written.has(file) || kept.has(file)) continue;
    if (folder !== 'files' || Date.now() - statSync(join(out, file)).mtimeMs > 3600e3) rmSync(join(out, file), { force: true });
  }
}
write('index.json', JSON.stringify({ stamp, languages: LANGUAGES, files: list }, null, 1));
console.log(`content: ${list.length} files, ${(list.reduce((sum, f) => sum + f.size, 0) / 1048576).toFixed(1)} MB`);
