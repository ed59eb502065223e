// Copies the packed content to FOLDER/build/content and adds generated cards, which show the sample's pictures:
//     node tests/bench/large_collection.mjs KINDS FOLDER
// New players own five copies of each, and half of the cards have a premium version. Benchmarks then run in FOLDER, and
// the program takes it with --content.
import {createHash} from 'node:crypto';
import {cpSync, mkdirSync, readFileSync, symlinkSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {fileURLToPath} from 'node:url';

import {COLUMN} from '../../content/cards/columns.mjs';
import {readContainer, writeContainer} from '../../content/lib/container.mjs';
import {readCsv, writeCsv} from '../../content/lib/csv.mjs';

const [, , kinds, target] = process.argv;
if (!(Number(kinds) > 0) || !target) throw new Error('usage: large_collection.mjs KINDS FOLDER');
const project = fileURLToPath(new URL('../../', import.meta.url));
const folder = join(target, 'build/content');
mkdirSync(join(target, 'build'), {recursive: true});
cpSync(join(project, 'build/content'), folder, {recursive: true, filter: (path) => !path.endsWith('/drawn')});
for (const name of ['server', 'tests']) symlinkSync(join(project, name), join(target, name));
const at = (name) => join(folder, 'api', name);

const {CardId: ID, FoilCardId: PREMIUM_ID, IsFoil: IS_PREMIUM, Clan: CLASS, Cost: COST} = COLUMN;
const {BaseCardId: BASE_ID, NormalCardId: NORMAL_ID, ResourceCardId: PICTURE_ID, CardHashId: HASH} = COLUMN;
const TEXT_KEYS = ['CardNameId', 'SkillDescriptionId', 'EvoSkillDescriptionId', 'DescriptionId', 'EvoDescriptionId'];
const TEXTS = TEXT_KEYS.map((name) => COLUMN[name]);
const FIRST_PREFIX = 200; // the real sets' ids begin with lower numbers
const SPACING = 10;
const COPIES = 5; // two of them are surplus
const IDS = 100000; // for each prefix

const master = readCsv(readFileSync(at('card_master.csv'), 'utf8'));
const isCollected = (row) => row[ID] < 200000000 && row[IS_PREMIUM] === '0' && row[COLUMN.GetRedEther] > 0;
const models = master.filter(isCollected);
const keys = new Map(); // new text key: [key of the model, number of the card]
const generated = Array.from({length: Number(kinds)}, (_, i) => {
  const model = models[i % models.length];
  const id = (FIRST_PREFIX + Math.floor((i * SPACING) / IDS)) * 1000000 + ((i * SPACING) % IDS);
  const row = [...model];
  for (const column of TEXTS) {
    row[column] = `${model[column].split('_')[0]}_${id}`;
    keys.set(row[column], [model[column], i + 1]);
  }
  for (const column of [ID, PREMIUM_ID, BASE_ID, NORMAL_ID]) row[column] = id;
  Object.assign(row, {[PICTURE_ID]: model[PICTURE_ID] || model[BASE_ID], [HASH]: id.toString(36)});
  if (i % 2) return [row];
  const premium = [...row];
  Object.assign(premium, {[ID]: id + 1, [IS_PREMIUM]: 1, [HASH]: (id + 1).toString(36)});
  row[PREMIUM_ID] = premium[PREMIUM_ID] = id + 1;
  return [row, premium];
}).flat();
const inOrder = (a, b) => a[COST] - b[COST] || a[CLASS] - b[CLASS] || a[ID] - b[ID];
writeFileSync(at('card_master.csv'), writeCsv([...master, ...generated].sort(inOrder)));

const cards = JSON.parse(readFileSync(at('cards.json')));
for (const row of generated) {
  for (const list of [cards.collection, cards.starter]) list.push([row[ID], COPIES]);
  cards.ether[row[ID]] = [10, 50];
}
writeFileSync(at('cards.json'), JSON.stringify(cards));

// The texts, and what the AI knows about each card.
const index = JSON.parse(readFileSync(join(folder, 'index.json')));
const change = (name, edit) => {
  const file = index.files.find((one) => one.name === `master_${name}.pakrel`);
  const entries = readContainer(readFileSync(join(folder, 'files', file.hash)));
  for (const entry of entries) entry.data = Buffer.from(edit(entry.data.toString()));
  const data = writeContainer(entries.map(({offset: _, size: __, packed: ___, ...entry}) => entry));
  Object.assign(file, {hash: createHash('md5').update(data).digest('hex'), size: data.length});
  writeFileSync(join(folder, 'files', file.hash), data);
};
for (const name of ['cardnametext', 'skilldesctext', 'flavourtext'])
  change(name, (text) => {
    const all = JSON.parse(text);
    for (const texts of Object.values(all[name]))
      for (const [key, [model, number]] of keys)
        if (model in texts) texts[key] = name === 'cardnametext' ? `${texts[model]} ${number}` : texts[model];
    return JSON.stringify(all);
  });
for (const name of ['ai_basic', 'ai_common_cards', 'ai_ally_common_cards'])
  change(name, (text) => {
    const rows = readCsv(text);
    const known = new Map(rows.map((row) => [row[0], row]));
    const added = generated
      .filter((row) => row[ID] === row[BASE_ID])
      .map((row) => [row[ID], ...known.get(`${row[PICTURE_ID]}`).slice(1)]);
    return writeCsv([...rows, ...added]);
  });
writeFileSync(join(folder, 'index.json'), JSON.stringify(index));
console.log(`${folder}: ${generated.length} more cards`);
