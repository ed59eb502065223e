// Texts that the code uses by their keys must exist in both languages of the sample.
import assert from 'node:assert/strict';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {test} from 'node:test';
import {fileURLToPath} from 'node:url';

import {readCards} from '../../content/cards/build.mjs';
import {readTable} from '../../content/lib/csv.mjs';
import {LEADERS, SLEEVES} from '../../content/shop/series.mjs';
import {buildStory} from '../../content/story/build.mjs';
import {ROTATIONS} from '../../server/base/rotations.mjs';
import {CHAOS} from '../../server/base/drafts.mjs';
import {BOSSES} from '../../server/quests/bosses.mjs';
import {AI, OPPONENTS} from '../../server/quests/opponents.mjs';

const root = fileURLToPath(new URL('../../', import.meta.url));
const walk = (folder) =>
  readdirSync(join(root, folder), {withFileTypes: true}).flatMap((f) =>
    f.isDirectory() ? walk(`${folder}/${f.name}`) : [`${folder}/${f.name}`],
  );

test('each text that the code uses exists once', () => {
  const texts = {Jpn: new Set(), Eng: new Set()};
  for (const file of [...walk('content/app/Json/Text'), ...walk('content/bundles/Master/text')]) {
    for (const table of Object.values(JSON.parse(readFileSync(join(root, file))))) {
      for (const [language, keys] of Object.entries(texts)) {
        for (const key of Object.keys(table[language])) {
          assert.ok(!keys.has(key), `${key} stands twice, the second time in ${file}`);
          keys.add(key);
        }
      }
    }
  }
  assert.deepEqual(
    [...texts.Jpn].filter((key) => !texts.Eng.has(key)),
    [],
  );
  for (const file of walk('src')) {
    for (const [, key] of readFileSync(join(root, file), 'utf8').matchAll(/"([A-Z]\w*_\d{4}(?:_[A-Z][a-z]+)?)"/g)) {
      assert.ok(texts.Eng.has(key), `${key}, which ${file} shows, has no text`);
    }
  }
});

/** The texts of a file, keyed by language. */
const read = (file) => Object.values(JSON.parse(readFileSync(join(root, file))))[0];

test('a text uses the same values in both languages', () => {
  const places = (text) => [...new Set(text.match(/(?<={\+?)\d/g))].sort().join();
  for (const file of [...walk('content/app/Json/Text'), ...walk('content/bundles/Master/text')]) {
    // its sentences are ordered differently in each language, and so are their values
    if (file.endsWith('battlelogtext.json')) continue;
    const {Eng, Jpn} = read(file);
    for (const [key, text] of Object.entries(Jpn)) assert.equal(places(Eng[key]), places(text), key);
  }
});

test('a leader or a single sleeve is sold under the name that it has', () => {
  const sleeves = read('content/bundles/Master/text/sleevenametext.json');
  const leaders = read('content/bundles/Master/text/classcharanametext.json');
  const single = SLEEVES.flatMap(({products}) => products).filter(
    ({goods, price}) => goods.length === 1 && price.rupy !== 0,
  ); // a gift names its owner
  for (const language of ['Eng', 'Jpn']) {
    for (const {
      name,
      goods: [[, id]],
    } of single)
      assert.equal(name[language], sleeves[language][`SLV_${id}`]);
    for (const {name, skin} of LEADERS.flatMap((series) => series.leaders))
      assert.equal(name[language], leaders[language][`CHR_${skin}`]);
  }
});

test('a chaos draft names the classes whose cards it offers', () => {
  const chaos = read('content/bundles/Master/text/chaostext.json');
  const common = read('content/app/Json/Text/commontext.json');
  for (const language of ['Eng', 'Jpn'])
    for (const {chaos_id: id, usable_class_ids: classes} of CHAOS)
      for (const text of [`DeckDesc_000${id}`, `RoomDeckDesc_000${id}`])
        for (const clan of classes)
          assert.ok(chaos[language][`Chaos_${text}`].includes(common[language][`Common_0${104 + clan}`]), text);
});

test('names of decks for rotations leave room for a number', () => {
  const mostLetters = 24;
  const sets = read('content/bundles/Master/text/cardsetnametext.json');
  const common = read('content/app/Json/Text/commontext.json');
  const names = read('content/app/Json/Text/myrotationtext.json');
  for (const language of ['Eng', 'Jpn'])
    for (const {sets: packs} of ROTATIONS)
      for (let clan = 1; clan <= 8; clan++) {
        const values = [common[language][`Common_0${178 + clan}`], sets[language][`${packs.at(-1)}_short`]];
        const name = names[language].MyRotation_ID_02.replace(/{(\d)}/g, (_, i) => values[i]);
        assert.ok(`${name} (2)`.length <= mostLetters, name);
      }
});

test('opponents have the class, name and voice of their leader', () => {
  const table = (name) => readTable(readFileSync(join(root, `content/bundles/Master/${name}.csv`), 'utf8'));
  const classes = new Map(table('chara/class_chara_master').map((row) => [Number(row.chara_id), Number(row.class)]));
  const names = read('content/bundles/Master/text/classcharanametext.json');
  const voiceOf = (rows, ai) => Number(rows.find((row) => Number(row.enemy_ai) === ai)?.emote);
  const quests = table('ai/quest_ai_setting');
  for (const {stage, chara, clan, name} of [...OPPONENTS, ...BOSSES]) {
    assert.equal(clan, classes.get(chara), name.Eng);
    assert.equal(voiceOf(quests, AI + stage), chara, name.Eng);
    for (const language of ['Eng', 'Jpn'])
      assert.ok(name[language].includes(names[language][`CHR_${chara}`]), name.Eng);
  }
  const {api, objects} = buildStory((leader) => classes.get(leader));
  const settings = readTable(String(objects.find(({path}) => path === 'Master/ai/story_ai_setting').data));
  for (const {leaders, chapters} of api)
    for (const {id, battle} of leaders?.flatMap((one) => one.chapters) ?? chapters)
      if (battle) assert.equal(voiceOf(settings, battle.ai), battle.enemy, `chapter ${id}`);
});

test('cards on the loading screen show their real texts and values', () => {
  const shown = read('content/app/Json/Text/loadtext.json');
  const plain = (text) => text.replace(/\\n|\s/g, '');
  for (let i = 1; i <= Number(shown.Eng.LoadCard_Number_1); i++) {
    const card = readCards().find((one) => one.name_en === shown.Eng[`LoadCard_000${i}_1`]);
    for (const [language, suffix] of [
      ['Eng', 'en'],
      ['Jpn', 'ja'],
    ]) {
      const says = (what) => plain(shown[language][`${what}_000${i}_1`]);
      assert.deepEqual(
        ['LoadCard', 'CardDescN', 'CardDescE', 'CardAtkN', 'CardLifeN', 'CardAtkE', 'CardLifeE'].map(says),
        [
          card[`name_${suffix}`],
          card[`text_${suffix}`],
          card[`evo_text_${suffix}`],
          card.attack,
          card.defense,
          card.evo_attack,
          card.evo_defense,
        ].map(plain),
      );
    }
  }
});

test("a card's text names its related cards", () => {
  // the numbers in its skills lead to related cards
  const cards = readCards();
  for (const card of cards) {
    const numbers = JSON.stringify(card.skills);
    for (const [, name] of (card.text_ja + card.evo_text_ja).matchAll(/「([^「」]+)」/g)) {
      const named = cards.find((other) => other.name_ja === name);
      assert.ok(!named || named === card || numbers.includes(named.id), `${card.name_en}: ${named?.name_en}`);
    }
  }
});
