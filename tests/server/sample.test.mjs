// The sample content: everything that a table refers to must exist in the other tables, in each language, with its
// picture.
import assert from 'node:assert/strict';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {test} from 'node:test';

import {readContainer} from '../../content/lib/container.mjs';
import {readCsv} from '../../content/lib/csv.mjs';
import {CHAOS} from '../../server/base/drafts.mjs';

import {root} from './harness.mjs';

const packed = join(root, 'build/content');
const json = (path) => JSON.parse(readFileSync(path, 'utf8'));
const index = json(join(packed, 'index.json'));
const objects = new Map();
const bundleOf = new Map();
for (const file of index.files.filter((f) => f.name.endsWith('.pakrel'))) {
  for (const entry of readContainer(readFileSync(join(packed, 'files', file.hash)))) {
    assert.ok(!objects.has(entry.path), `${entry.path} lies in two bundles`);
    objects.set(entry.path, entry);
    bundleOf.set(entry.path, file.name);
  }
}
const table = (name) => readCsv(objects.get(`Master/${name}`).data.toString());
const texts = (name) => Object.values(JSON.parse(objects.get(`Master/text/${name}`).data))[0];
const rows = readCsv(readFileSync(join(packed, 'api/card_master.csv'), 'utf8'));
const cards = new Map(rows.map((row) => [row[0], row]));

// Number of cells per row. 0: texts, or a table with another format.
const TABLES = {
  'sleeve/sleeve_master': 14,
  'emblem/emblem_data': 14,
  'degree/degree_data': 16,
  'sleeve/sleeve_category_master': 2,
  'emblem/emblem_category_master': 2,
  'degree/degree_category_master': 2,
  'sleeve/sleeve_series_master': 5,
  'builddeck/build_deck_series_master': 5,
  'skin/leader_skin_series_master': 7,
  'builddeck/build_deck_package_master': 4,
  'chara/class_chara_master': 20,
  'battle/battle_info_rotation': 6,
  'battle/battle_info_unlimited': 6,
  'battle/battle_info_chaos': 6,
  'battle/fusion_info': 6,
  'battle/class_info_list': 2,
  'battle/crossover_class_info_list': 2,
  'battle/puzzle_data': 11,
  'battle/puzzle_battle_data': 22,
  'item/item_master': 3,
  'rank/rank_data': 3,
  'etc/country_data': 2,
  'tutorial/tutorial_master': 9,
  'tutorial/story_tutorial_master': 9,
  'tutorial/tutorial_areaselect_master': 6,
  'etc/mypage_custom_bg_master': 13,
  'pack/gacha_mask_dark': 9,
  'ai/practice_ai_setting': 7,
  'ai/story_ai_setting': 6,
  'ai/quest_ai_setting': 6,
  'ai/rm_ai_setting': 4,
  'ai/ai_deck_filelist': 2,
  'ai/ai_emote_filelist': 2,
  'ai/ai_style_filelist': 2,
  'ai/ai_common_list': 1,
  'ai/ai_ally_common_list': 1,
  'ai/ai_style_common': 6,
  'item/gift_transition': 6,
  'card/card_detail_voice_ignore_master': 1,
  'card/relationcardsort': 2,
  'pack/pack_rarity_effect_override': 2,
  'card/card_filter_keyword_master': 2,
  'battle/when_play_effect_keyword_master': 1,
  'battle/gleaming_gem_list': 2,
  'battle/radiant_crystal_list': 2,
};
const TEXTS = [
  'tutorialtext',
  'cardnametext',
  'tribenametext',
  'skilldesctext',
  'flavourtext',
  'sleevenametext',
  'sleeveseriestext',
  'sleevecategorytext',
  'builddeckproducttext',
  'builddeckseriestext',
  'sleeveproducttext',
  'leaderskinproducttext',
  'leaderskinseriestext',
  'classcharanametext',
  'emblemtext',
  'emblemcategorytext',
  'degreetext',
  'degreecategorytext',
  'degreeachievementtext',
  'masterrankingseasontext',
  'battlekeyword',
  'battlekeywordreplace',
  'cardfilterkeywordreplace',
  'emotetext',
  'itemtext',
  'arenatext',
  'cardsetnametext',
  'cardvoicetext',
  'practicetext',
  'countrytext',
  'storysectiontitletext',
  'mypagebgtext',
];
const MERGED = [
  'battlelogtext',
  'battlekeywordcategory',
  'battleinfotext',
  'fusioninfotext',
  'arenatext',
  'firsttipstext',
  'chaostext',
  'puzzletext',
  'questtext',
  'bingotext',
  'popularityvotetext',
  'storyroottext',
  'bossrushtext',
  'treasureboxcptext',
];

test('each start-up table exists in its own bundle, with complete rows', () => {
  const names = [
    ...Object.keys(TABLES),
    ...[...new Set([...TEXTS, ...MERGED])].map((t) => `text/${t}`),
    'chara/high_rank_effect',
    'etc/color_code',
  ];
  assert.equal(names.length, 92);
  for (const name of names) assert.equal(bundleOf.get(`Master/${name}`), `master_${name.split('/').pop()}.pakrel`);
  for (const [name, width] of Object.entries(TABLES)) {
    for (const row of table(name)) assert.equal(row.length, width, `${name}: ${row}`);
  }
});

test('each leader of the chaos draft has counters for all classes of their cards', () => {
  const counters = new Map(table('battle/class_info_list'));
  for (const {chaos_id: id, usable_class_ids: classes} of CHAOS)
    assert.equal(counters.get(String(id)), classes.join('|'));
});

test('text keys are unique, and both languages have the same ones', () => {
  const system = new Set();
  const folder = join(packed, 'app/Json/Text');
  const files = [
    ...readdirSync(folder).map((f) => [f, Object.values(json(join(folder, f)))[0]]),
    ...MERGED.map((f) => [f, texts(f)]),
  ];
  for (const [file, {Jpn, Eng}] of [...files, ...TEXTS.map((f) => [f, texts(f)])]) {
    assert.deepEqual(Object.keys(Jpn), Object.keys(Eng), file);
    for (const [key, text] of Object.entries({...Jpn})) assert.equal(typeof text, 'string', `${file} ${key}`);
  }
  assert.equal(files.length, 33 + 14);
  for (const [file, {Jpn}] of files) {
    for (const key of Object.keys(Jpn)) {
      assert.ok(!system.has(key), `${file}: ${key}`);
      system.add(key);
    }
  }
  for (const [, title, body] of readCsv(readFileSync(join(packed, 'app/CSV/error_dialog.csv'), 'utf8')).slice(2)) {
    for (const key of [title, body]) assert.ok(key === '-' || system.has(key), key);
  }
});

const emotes = (leader) => `Master/chara/emote_chara_${leader}`;

test('texts that the tables name exist', () => {
  const named = (file, column, name) => {
    for (const row of table(file).slice(1))
      assert.ok(row[column] === '' || row[column] in texts(name).Jpn, `${file}: ${row[column]}`);
  };
  for (const check of [
    ['sleeve/sleeve_master', 1, 'sleevenametext'],
    ['emblem/emblem_data', 2, 'emblemtext'],
    ['degree/degree_data', 2, 'degreetext'],
    ['degree/degree_data', 4, 'degreeachievementtext'],
    ['chara/class_chara_master', 1, 'classcharanametext'],
    ['etc/country_data', 1, 'countrytext'],
    ['etc/mypage_custom_bg_master', 1, 'mypagebgtext'],
    ['tutorial/tutorial_master', 2, 'tutorialtext'],
    ['sleeve/sleeve_category_master', 1, 'sleevecategorytext'],
    ['emblem/emblem_category_master', 1, 'emblemcategorytext'],
    ['degree/degree_category_master', 1, 'degreecategorytext'],
    ['sleeve/sleeve_series_master', 1, 'sleeveseriestext'],
    ['skin/leader_skin_series_master', 1, 'leaderskinseriestext'],
    ['builddeck/build_deck_series_master', 1, 'builddeckseriestext'],
    ['battle/puzzle_data', 1, 'puzzletext'],
  ])
    named(...check);
  for (const row of table('item/item_master').slice(1)) assert.ok(`IT_${row[0]}` in texts('itemtext').Jpn);
});

test('pictures that the tables name exist', () => {
  const ranks = json(join(packed, 'app/Json/Text/ranknametext.json')).ranknametext.Eng;
  const pictures = {
    'sleeve/sleeve_master': (row) => [`Sleeve/Textures/${row[2]}`],
    'emblem/emblem_data': (row) => [`Ui/Emblem/S/${row[3]}_s`, `Ui/Emblem/M/${row[3]}_m`],
    'degree/degree_data': (row) => [`Uilang/Degree/S/${row[3]}_s`, `Uilang/Degree/M/${row[3]}_m`],
    'item/item_master': (row) => [`Ui/Item/${row[2]}`],
    'etc/country_data': (row) => [`Ui/Country/S/country_${row[0]}_s`, `Ui/Country/M/country_${row[0]}_m`],
    'chara/class_chara_master': (row) => [`Ui/ClassChar/Textures/Base/${row[3]}_base`],
    'rank/rank_data': (row) => {
      assert.ok(row[1] in ranks);
      return [`Uilang/RankIcon/S/${row[2]}_s`, `Uilang/RankIcon/L/${row[2]}_l`];
    },
  };
  for (const [file, paths] of Object.entries(pictures)) {
    for (const row of table(file).slice(1))
      for (const path of paths(row)) assert.equal(objects.get(path)?.kind, 'texture', path);
  }
});

test('leaders have their emotes, with texts and voices', () => {
  for (const row of table('chara/class_chara_master').slice(1)) assert.ok(objects.has(emotes(row[7])));
  const sheets = new Set(index.files.map(({name}) => name));
  for (const path of [...objects.keys()].filter((one) => one.startsWith(emotes('')))) {
    for (const [, , , voice, text] of table(path.slice('Master/'.length)).slice(1)) {
      assert.ok(!text || text in texts('emotetext').Jpn, text);
      assert.ok(!voice || sheets.has(`v/vo_${voice}.acb`), voice);
    }
  }
  for (const {battle} of json(join(packed, 'api/story.json'))
    .flatMap(({leaders}) => leaders ?? [])
    .flatMap(({chapters}) => chapters)) {
    const {player_emotion_override: talk} = battle.leaders[0];
    assert.ok(!talk || objects.has(emotes(`${battle.enemy}_${talk}`)), `a talk with ${battle.enemy}`);
  }
});

test('decks and puzzles only have cards that exist', () => {
  for (const row of table('ai/ai_deck_filelist').slice(1)) assert.ok(objects.has(`Master/ai/${row[1]}`));
  const boards = table('battle/puzzle_battle_data').slice(1);
  for (const row of table('battle/puzzle_data').slice(1)) assert.ok(boards.some((board) => board[0] === row[10]));
  const listed = [
    ...boards.flatMap((b) => [6, 7, 8, 15, 16, 17].flatMap((i) => b[i].split(',').filter(Boolean))),
    ...table('builddeck/build_deck_package_master')
      .slice(1)
      .map((r) => r[1]),
  ];
  for (const id of listed) assert.ok(cards.has(id.split(/[_|]/)[0]), id);
});

test('new players are only told of cards that they own, so that all others are new when they come', () => {
  const {starter} = json(join(packed, 'api/cards.json'));
  assert.ok(starter.length && starter.every(([, copies]) => copies > 0));
});

test('cards have names, texts, pictures and the cards that their skills name', () => {
  const KINDS = new Set();
  const hashes = new Set();
  const [names, skills, flavours] = ['cardnametext', 'skilldesctext', 'flavourtext'].map(texts);
  const explained = new Set(
    ['battlekeyword', 'battlekeywordreplace']
      .flatMap((name) => Object.values(texts(name)).flatMap((words) => Object.values(words)))
      .map((word) => word.split(',')[0]),
  );
  for (const row of rows) {
    const id = row[0];
    assert.equal(row.length, 77, id);
    KINDS.add(row[6]);
    hashes.add(row[76]);
    for (const language of ['Jpn', 'Eng']) {
      assert.ok(names[language][row[3]], id);
      assert.ok(row[9] in texts('tribenametext')[language], row[9]);
      for (const [key, map] of [
        [row[25], skills],
        [row[26], skills],
        [row[60], flavours],
        [row[61], flavours],
      ])
        assert.ok(key in map[language], key);
      assert.equal(
        row[17] !== '',
        skills[language][row[25]] + skills[language][row[26]] !== '',
        `${id}: a skill and its text go together`,
      );
      const plain = (skills[language][row[25]] + skills[language][row[26]]).replaceAll(/\[([bu])\].*?\[\/\1\]/g, '');
      for (const [key, word] of Object.entries(texts('battlekeyword')[language]))
        assert.ok(!key.includes('_Title_') || !plain.includes(word), `${id}: ${word} stands out`);
      for (const [, word] of (skills[language][row[25]] + skills[language][row[26]]).matchAll(
        /\[(?:b|ffcd45)\](.*?)\[/g,
      ))
        assert.ok(explained.has(word), `${id}: what is ${word}?`);
    }
    for (const other of [row[1], row[63], row[64], row[65]].filter(Boolean))
      assert.ok(cards.has(other), `${id} names ${other}`);
    for (const [, ids] of row[21].matchAll(/(?:summon_token|token_draw|card_id)=([\d:]+)/g))
      for (const other of ids.split(':')) assert.ok(cards.has(other), `${id} names ${other}`);
    const halves = row.slice(17, 23).map((field) => field.split('//').map((half) => half.split(',').length));
    for (const half of halves) assert.deepEqual(half, halves[0], `${id}: as many parts in every field`);
    const folder = row[6] === 'NORMAL' ? 'Field' : 'Spell';
    const art = row[65] || id;
    for (const form of row[6] === 'NORMAL' ? [0, 1] : [0]) {
      assert.equal(objects.get(`Card/${folder}/Textures/${art}${form}`)?.kind, 'texture', id);
      assert.equal(
        JSON.parse(objects.get(`Card/${folder}/Materials/${art}${form}_M`).data).textures._MainTex,
        `Card/${folder}/Textures/${art}${form}`,
      );
      assert.ok(objects.has(`Card/${folder}/Header/log_${art}${form}`));
      assert.equal(bundleOf.get(`Card/${folder}/Materials/${art}${form}_M`), `card_${art}0.pakrel`);
    }
  }
  assert.equal(hashes.size, rows.length);
  assert.deepEqual([...KINDS].sort(), ['CHANT_FIELD', 'FIELD', 'NORMAL', 'SPELL']);
});

test("the numbers in a card's skills appear in its text", () => {
  const NUMBERS = [
    [19, />=([3-9]|\d\d)/g], // conditions; the texts say "another" for 2
    [20, /_count=(\d+)/g], // number of targets
    [21, /(?<!random_\w+)=(\d\d?)(?!\d)/g], // damage, defense and so on; longer numbers are cards
    [22, /(?<!random_\w+)[=:](\d\d?)(?!\d)/g], // costs, and how often the skill may run
  ];
  let count = 0;
  for (const row of rows) {
    for (const [language, all] of Object.entries(texts('skilldesctext'))) {
      const text = `${all[row[25]]}\n${all[row[26]]}`;
      const told = text.replace('twice', '2').match(/\d+/g) ?? [];
      const used = NUMBERS.flatMap(([column, number]) => [...row[column].matchAll(number)].map((found) => found[1]));
      for (const number of used.filter((n) => n > 1)) {
        assert.ok(told.includes(number), `${row[0]} ${language}: ${number} is missing in "${text}"`);
        count++;
      }
    }
  }
  assert.ok(count > 200, `${count} numbers`);
});

test('each deck can be played: forty cards of its class, at most three copies, all owned by its player', () => {
  const {decks, more_decks: more, collection} = json(join(packed, 'api/cards.json'));
  const owned = new Map(collection);
  assert.ok(decks.length >= 3);
  for (const deck of [...decks, ...more]) {
    assert.equal(deck.cards.length, 40, deck.name.Eng);
    const count = new Map();
    for (const id of deck.cards) {
      const base = cards.get(String(id))[63];
      count.set(base, (count.get(base) ?? 0) + 1);
      assert.ok(
        count.get(base) <= 3 && (more.includes(deck) || owned.get(id) >= count.get(base)),
        `${deck.name.Eng}: ${id}`,
      );
      assert.ok([0, deck.class_id].includes(Number(cards.get(String(id))[7])), `${deck.name.Eng}: ${id}`);
    }
  }
});
