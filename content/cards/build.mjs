// Turns the tables of cards and decks into the card master, its texts and pictures, the sample's decks and the decks of
// the computer opponent. Each class has a file for its cards (cards_2.csv; neutral ones: cards_0.csv) and one for its
// deck (deck_2.csv). Cards that look among hidden ones stand in cards_9.csv, the decks more_1.csv and so on are made of
// them: for trials, whether two devices agree on what neither of them sees whole. Give no card such a skill that acts in
// the other player's turn, and none whose condition counts the followers in a hand.
//
// Columns that need a word:
//   id       set (100 basic, 101 first set, 102 an old one, 104 in nobody's collection, 107 the latest, 900 tokens), class, rarity,
//            kind (1 follower, 2 amulet, 3 countdown, 4 spell),
//            number, 0; the foil twin of a card with "yes" under foil gets the next id
//   art      the figure's words, see art/motifs.mjs
//   tribe    one of TRIBES below
//   skills   one skill after another, parted by " ; ", each as
//            keyword | timing | target | option | condition | preprocess
//            where what is left out reads: the card itself, none, character=me, none. At the start and end of turns
//            cards in the hand are asked as well, so the condition for those reads: while it is in play. Skills that
//            work when the card is played belong to the plain form, those of "when_evolve" to the evolved form, all
//            others to both.
//   tags     what the computer opponent knows of the card, one tag after another, parted by " && ", each as
//            type | argument | condition
//            Spells take play... tags, their fanfare... tags never run. Printed keywords add their own (KEYWORD_TAGS).
import { readFileSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { skillEffects } from '../effects/skills.mjs';
import { readTable, writeCsv } from '../lib/csv.mjs';

const read = (name) => readFileSync(fileURLToPath(new URL(name, import.meta.url)), 'utf8');
/** All rows of the files of a kind, by class. */
const tables = (kind) => readdirSync(fileURLToPath(new URL('.', import.meta.url))).filter((name) => new RegExp(`^${kind}_\\d\\.csv$`).test(name))
  .sort().flatMap((name) => readTable(read(name)));
const KINDS = { follower: 'NORMAL', spell: 'SPELL', amulet: 'FIELD', countdown: 'CHANT_FIELD' };
const RARITIES = { bronze: 1, silver: 2, gold: 3, legend: 4 };
const SETS = { 100: 10000, 101: 10001, 701: 10001, 102: 10002, 107: 10007, 104: 90000, 900: 90000 };
const PACKED = [10001, 10002, 10007], OLD = [10002];  // cards that packs hold cost ether; old ones may only be used without limits
const TO_FIND = [10002, 10007];  // of which newcomers have none
const ETHER = { 1: [10, 50], 2: [50, 200], 3: [250, 800], 4: [1000, 3500] };  // gained and spent, by rarity
const TRIBES = { '': 'TN_なし', LORD: 'TN_指揮官', LEGION: 'TN_兵士', WHITE_RITUAL: 'TN_土の印' };
const SLEEVES = [3000013, 3000011, 3000012];  // of the decks, by class
const COLUMNS = 77;
const KEYWORD_TAGS = { guard: 'GUARD', rush: 'RUSH', quick: 'QUICK', killer: 'KILLER', drain: 'DRAIN', sneak: 'SNEAK', untouchable: 'UNTOUCHABLE' };

function parseSkills(text) {
  return text.split(' ; ').filter(Boolean).map((skill) => {
    const [keyword, timing, target = 'character=me', option = 'none', ...rest] = skill.split(' | ').map((s) => s.trim());
    if (!timing) throw new Error(`a skill without timing: ${skill}`);
    const usual = /_turn_(start|end)$/.test(timing) ? 'character=me&target=inplay_self' : 'character=me';
    const [condition = usual, preprocess = 'none'] = rest;
    return { keyword, timing, target, option, condition, preprocess };
  });
}

/** The six declaration fields: "," between skills, "//" before the evolved form's. */
const ADDS_UP = ['damage_cut', 'powerup'];  // what holds goes on after evolving: these must not begin a second time
const again = (s) => s.timing !== 'when_play' && !(s.timing === 'when_change_inplay' && ADDS_UP.includes(s.keyword));
const forms = (skills, follower) => [skills.filter((s) => s.timing !== 'when_evolve'), follower ? skills.filter(again) : []];
function declare(skills, follower) {
  const [plain, evolved] = forms(skills, follower);
  return ['keyword', 'timing', 'condition', 'target', 'option', 'preprocess'].map((field) => {
    const half = (list) => (list.length ? list.map((s) => s[field]).join(',') : 'none');
    if (!skills.length) return '';
    return evolved.length ? `${half(plain)}//${half(evolved)}` : half(plain);
  });
}

/** People speak a few notes on an instrument: when played, evolved, attacking and destroyed, and as their skills act. */
const INSTRUMENTS = { helm: 'strings', veil: 'flute', hood: 'flute' };
function voices(card) {
  const [kind, head] = card.art.split(' ');
  if (kind !== 'person') return Array(5).fill('');
  const line = (i) => `${INSTRUMENTS[head] ?? 'harp'}_${i}`;
  return [line(1), line(2), line(3), line(5), card.skills.map(() => line(4)).join(',')];
}

function masterRow(card, { id, foil, twin }) {
  const [set, clan] = [Math.floor(id / 1000000), card.clan];
  const rarity = RARITIES[card.rarity];
  const [gained, price] = PACKED.includes(SETS[set]) ? ETHER[rarity] : [0, 0];
  const spent = foil ? 0 : price;  // premium ones are only made of ordinary ones
  const base = Number(card.reprint_of || card.id);
  const skills = declare(card.skills, card.type === 'follower');
  const row = [
    id, twin ? Number(card.id) + 1 : id, SETS[set], `CN_${base}`, foil ? 1 : 0, '', KINDS[card.type], clan, card.tribe || 'ALL', TRIBES[card.tribe],
    card.cost, card.attack, card.defense, card.evo_attack, card.evo_defense, card.countdown || 0, rarity, ...skills,
    '', '', `SD_${base}`, `ESD_${base}`,
    ...Array(5).fill(''),          // how it comes into play
    '', '', '', '', '0.3',         // attack: the time must be a number
    ...skillEffects(...forms(card.skills, card.type === 'follower')),
    gained, spent, ...Array(5).fill(''), ...voices(card),
    `FT_${base}`, `EFT_${base}`, '', base, Number(card.id), card.reprint_of,
    1, 1, 0, 0, 1, 1, 0, 0, '', 0, id.toString(36),
  ];
  if (row.length !== COLUMNS) throw new Error(`card ${id} has ${row.length} columns`);
  row.ether = [gained, spent];
  return row;
}

/** Texts as {Jpn, Eng}; the names of keywords stand bold in them, in Japanese underlined. */
function textTable(name, rows) {
  const of = (i) => Object.fromEntries(rows.map(([key, ...texts]) => [key, texts[i].replaceAll('\\n', '\n')]));
  return { path: `Master/text/${name}`, kind: 'text', data: Buffer.from(JSON.stringify({ [name]: { Jpn: of(1), Eng: of(0) } }, null, 1)) };
}

const keywords = JSON.parse(read('../bundles/Master/text/battlekeyword.json')).battlekeyword;
const titles = (language) => Object.entries(keywords[language]).filter(([key]) => key.includes('_Title_')).map(([, text]) => text)
  .sort((a, b) => b.length - a.length);
const bold = (text, language) => text.replaceAll('\\n', '\n')
  .replace(new RegExp(titles(language).map((t) => (language === 'Eng' ? `\\b${t}(?:ed)?\\b` : t)).join('|'), 'g'), language === 'Eng' ? '[b]$&[/b]' : '[u][ffcd45]$&[-][/u]');

export function readCards() {
  return tables('cards').map((row) => ({ ...row, clan: Number(row.id[3]), skills: parseSkills(row.skills) }));
}

/** pictures: the jobs of drawing that the build needs done before. */
export function cardPictures(cards) {
  return cards.filter((card) => !card.reprint_of).flatMap((card) => [false, ...(card.foil ? [true] : [])].flatMap((foil) =>
    [false, ...(card.type === 'follower' ? [true] : [])].map((evolved) => ({
      name: `${Number(card.id) + foil}${evolved ? 1 : 0}`,
      folder: card.type === 'follower' ? 'Field' : 'Spell',
      card: { id: Number(card.id), clan: card.clan, art: card.art },
      look: { foil, evolved },
    }))));
}

function decksOf(kind) {
  const decks = new Map();
  for (const row of tables(kind)) {
    const deck = decks.get(row.class) ?? { class_id: Number(row.class), name: { Jpn: row.name_ja, Eng: row.name_en }, sleeve_id: SLEEVES[row.class % SLEEVES.length], cards: [] };
    decks.set(row.class, deck);
    for (let i = 0; i < Number(row.count); i++) deck.cards.push(Number(row.card));
  }
  return [...decks.values()];
}

export function buildCards(cards, drawn) {
  const rows = [];
  for (const card of cards) {
    const twin = card.foil !== '';
    rows.push(masterRow(card, { id: Number(card.id), foil: false, twin }));
    if (twin) rows.push(masterRow(card, { id: Number(card.id) + 1, foil: true, twin }));
  }
  const originals = cards.filter((card) => !card.reprint_of);
  const skillText = (card, en, ja) => [bold(card[en], 'Eng'), bold(card[ja], 'Jpn')];
  const objects = [
    textTable('cardnametext', originals.map((c) => [`CN_${c.id}`, c.name_en, c.name_ja])),
    textTable('skilldesctext', originals.flatMap((c) => [[`SD_${c.id}`, ...skillText(c, 'text_en', 'text_ja')], [`ESD_${c.id}`, ...skillText(c, 'evo_text_en', 'evo_text_ja')]])),
    textTable('flavourtext', originals.flatMap((c) => [[`FT_${c.id}`, c.flavour_en, c.flavour_ja], [`EFT_${c.id}`, c.flavour_en, c.flavour_ja]])),
  ];
  for (const { name, folder, art, small, header } of drawn) {
    const texture = `Card/${folder}/Textures/${name}`;
    objects.push({ path: texture, kind: 'texture', data: art, small }, { path: `Card/${folder}/Header/log_${name}`, kind: 'texture', data: header },
      { path: `Card/${folder}/Materials/${name}_M`, kind: 'material', data: Buffer.from(JSON.stringify({ shader: 'Card/Common', textures: { _MainTex: texture }, colors: {}, floats: {} })) });
  }

  const [decks, moreDecks] = ['deck', 'more'].map(decksOf);
  objects.push(...opponents(decks, cards, readTable(read('ai.csv')), readTable(read('ai_emotes.csv'))));

  const sets = [...new Set(rows.map((row) => row[2]))].filter((set) => set !== SETS[900] && !OLD.includes(set));  // in rotation
  const owned = rows.filter((row) => row[2] !== SETS[900] && !TO_FIND.includes(row[2]));
  const collection = owned.map((row) => [row[0], row[4] ? 1 : 3]);
  // Newcomers have to find the rarer ones that no deck of the sample needs; of simple ones they have too many.
  const needed = (id) => Math.max(...decks.map((deck) => deck.cards.filter((card) => card === id).length));
  const starter = owned.map(({ 0: id, 4: foil, 16: rarity, ether }) => {
    if (!ether[0]) return [id, 3];
    if (foil) return [id, rarity < 4 ? 1 : 0];
    const copies = needed(id);
    return [id, rarity > 1 ? copies : copies ? 3 : 5];
  });
  return {
    objects,
    decks: [...decks.values()],
    api: {
      'card_master.csv': writeCsv(rows),
      'cards.json': JSON.stringify({ sets, reprinted: cards.filter((c) => c.reprint_of).map((c) => Number(c.reprint_of)), collection, starter,
        ether: Object.fromEntries(rows.filter((row) => row.ether[0]).map((row) => [row[0], row.ether])), decks, more_decks: moreDecks }, null, 1),
    },
  };
}

/** The opponent's tags of a card, as triples of cells. */
function tagsOf(card) {
  const printed = card.skills
    .filter((s) => KEYWORD_TAGS[s.keyword] && s.timing === 'when_change_inplay' && [s.target, s.condition].every((text) => text === 'character=me'))
    .map((s) => ['giveSkill', KEYWORD_TAGS[s.keyword], '']);
  const written = card.tags.split(' && ').filter(Boolean).map((tag) => {
    const [type, argument = '', ...condition] = tag.trim().split(' | ');
    return [type, argument, condition.join(' | ')];
  });
  return [...printed, ...written];
}

// Whom the player meets in the lesson about whole battles: nothing but plain followers. Class and difficulty 0.
const FIRST_OPPONENT = { class_id: 0, cards: [100011010, 100011020, 100011030, 100011040, 100011050, 101011010, 101011020, 101021010, 101011030, 101031010].flatMap((id) => [id, id, id]) };

/** What might have been drafted of these cards: 30 of them, each twice. Such a deck's number is that of the class and 100. */
const draftOf = ({ class_id: clan, cards }) => ({ class_id: clan + 100, clan, cards: [...new Set([...cards, ...FIRST_OPPONENT.cards])].flatMap((id) => [id, id]).slice(0, 30) });

/** The computer opponent plays the sample's decks, on three levels. What it thinks of cards is in ai.csv; of others it thinks what they cost. */
function opponents(decks, cards, opinions, emotes) {
  const names = new Map(cards.map((c) => [Number(c.id), c.name_en]));
  const worth = new Map(opinions.map((row) => [row.card, [row.battle_bonus, row.play_bonus]]));
  const table = (name, rows) => ({ path: `Master/ai/${name}`, kind: 'text', data: Buffer.from(writeCsv(rows)) });
  const title = ['card', 'use_common', 'name', 'count', 'battle_bonus', 'play_bonus', 'priority', 'end'];
  const counted = (deck) => [...new Set(deck.cards)].map((id) => [id, '〇', names.get(id), deck.cards.filter((c) => c === id).length, '', '', '', '']);
  const all = (of) => cards.filter((c) => !c.reprint_of).map((c) => [c.id, '', c.name_en, 0, ...of(c), '', '']);
  const usual = (c) => ({ follower: ['', ''], spell: ['', Number(c.cost) + 0.5] })[c.type] ?? [Number(c.cost) + 0.5, ''];
  const known = all((c) => worth.get(c.id) ?? usual(c));
  const tags = cards.filter((c) => !c.reprint_of).map((c) => [c.id, '', c.name_en, 0, '', '', '', ...tagsOf(c).flat()]);
  const width = Math.max(...tags.map((row) => row.length));
  const tagTitle = [...title.slice(0, -1), ...Array.from({ length: width - title.length + 1 }, (_, i) => ['type', 'argument', 'condition'][i % 3]), 'end'];
  const drafted = decks.map(draftOf), played = [FIRST_OPPONENT, ...decks, ...drafted];
  return [
    table('ai_basic', [tagTitle, ...tags.map((row) => [...row, ...Array(width + 1 - row.length).fill('')])]),
    table('ai_common_cards', [title, ...known]),
    table('ai_ally_common_cards', [title, ...known]),
    table('ai_deck_filelist', [['id', 'file'], ...played.map((deck) => [deck.class_id, `ai_deck_${deck.class_id}`])]),
    ...played.map((deck) => table(`ai_deck_${deck.class_id}`, [title, ...counted(deck)])),
    table('ai_emote_filelist', [['id', 'file'], ...decks.map((deck) => [deck.class_id, `ai_emote_${deck.class_id}`])]),
    ...decks.map((deck) => table(`ai_emote_${deck.class_id}`, [['id', 'category', 'face', 'motion', 'voice', 'text'],
      ...emotes.map((row, i) => [i + 1, row.category, row.face, row.motion, `${deck.class_id}_${row.voice}`, row.text])])),
    table('practice_ai_setting', [['class', 'difficulty', 'deck', 'style', 'emote', 'logic', 'life'],
      [0, 0, 0, 1, 0, 0, 10], ...decks.flatMap((deck) => [0, 1, 2].map((level) => [deck.class_id, level + 1, deck.class_id, 1, deck.class_id, level, 20]))]),
    // Who takes the place of a person that nobody has found, with a deck like his.
    table('rm_ai_setting', [['enemy_ai', 'class', 'deck', 'style'], ...[...decks, ...drafted].map(({ class_id: id, clan = id }) => [id, clan, id, 1])]),
  ];
}
