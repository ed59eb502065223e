// Decks for rotations that players choose, and decks that the game introduces.
import assert from 'node:assert/strict';
import {join} from 'node:path';
import {after, before, test} from 'node:test';

import {buildCards, readCards} from '../../content/cards/build.mjs';
import {readTable} from '../../content/lib/csv.mjs';
import {Cards} from '../../server/base/cards.mjs';
import {isAllowed, ROTATIONS} from '../../server/base/rotations.mjs';

import {newPlayer} from './device.mjs';
import {root, start} from './harness.mjs';

const CLASSES = [1, 2, 3, 4, 5, 6, 7, 8];
const LATE_CLASS = 8;
const LATE_PACK = 10007;
const cards = new Cards(join(root, 'build/content'));
let server;
before(async () => {
  server = await start();
});
after(() => server.stop());
/** As many copies of each card of a class as the rotation allows: three, or fewer if the card is limited. */
const poolOf = (rotation, clan) =>
  cards.ordinary
    .filter((card) => [0, clan].includes(card.clan))
    .flatMap(({id}) => [1, 2, 3].map((count) => Array(count).fill(id)))
    .filter((copies) => isAllowed(cards, rotation, copies))
    .reduce((all, copies) => all.set(cards.about.get(copies[0]).base, copies), new Map());

test('each rotation has decks for each of its classes', () => {
  for (const rotation of ROTATIONS) {
    for (const clan of CLASSES.filter((one) => one !== LATE_CLASS || rotation.sets.at(-1) >= LATE_PACK)) {
      assert.ok([...poolOf(rotation, clan).values()].flat().length >= 40, `rotation ${rotation.id}, class ${clan}`);
    }
  }
  for (const {class_id: clan, cards: deck} of cards.decks)
    assert.ok(isAllowed(cards, ROTATIONS[1], deck), `the sample's deck of class ${clan}`);
});

const CARD = 5;
const give = async ({viewerId: id}, list) => {
  for (const card of new Set(list))
    await server.admin('POST', 'give', {viewer_id: id, type: CARD, id: card, number: 3});
};

test('the AI only uses cards of the rotation that it shows, whichever the player has chosen', async () => {
  const shown = [];
  const mine = {deck_no: 1, class_id: 2, leader_skin_id: 0, sleeve_id: 3000011, deck_name: 'Mine'};
  await server.admin('POST', 'matching', {questions: 1});
  for (const rotation of ROTATIONS) {
    const device = await newPlayer(server);
    const list = [...poolOf(rotation, 2).values()].flat().slice(0, 40);
    await give(device, list);
    await device.ask('deck/update', {...mine, card_id_array: list, deck_format: 5, rotation_id: rotation.id});
    await device.ask('my_rotation_free_battle/do_matching', {deck_no: 1, need_init: 1, excluded_field_id_list: []});
    const {
      ai_id: clan,
      oppo_info: {rotationId: id},
    } = (await device.ask('ai_rotation_rank_battle/start')).data;
    const {cards: played} = cards.decks.find((deck) => deck.class_id === clan);
    assert.ok(
      isAllowed(
        cards,
        ROTATIONS.find((one) => one.id === id),
        played,
      ),
      `against rotation ${rotation.id}`,
    );
    shown.push(id);
  }
  await server.admin('POST', 'matching', {questions: 3});
  assert.deepEqual(shown.slice(0, 2), ['1', '2'], "the AI must use the player's rotation if its deck is allowed there");
});

test('in crossover battles, the AI has a deck of two classes for each leader', () => {
  const all = [...new Set(cards.ordinary.map(({set}) => set))];
  assert.deepEqual(
    cards.pairs.map(({class_id: clan}) => clan),
    CLASSES,
  );
  for (const {class_id: main, sub_class_id: sub, cards: deck} of cards.pairs) {
    const of = (clan) => deck.filter((id) => cards.about.get(id).clan === clan).length;
    assert.ok(of(main) >= 24 && of(sub) >= 9 && of(main) + of(sub) + of(0) === 40, `class ${main}`);
    assert.ok(isAllowed(cards, {sets: all, reprints: []}, deck), `copies in the deck of class ${main}`);
  }
});

test('the AI never has more copies of a card than players may have', () => {
  const decks = buildCards(readCards(), []).objects.filter(
    ({path}) => path.startsWith('Master/ai/ai_deck_') && !path.endsWith('list'),
  );
  assert.ok(decks.length >= 5 * CLASSES.length);
  for (const {path, data} of decks)
    for (const {name, count} of readTable(String(data))) assert.ok(Number(count) <= 3, `${path}: ${count} of ${name}`);
});

test("a deck with cards that its rotation forbids or that the player lacks can't be played", async () => {
  const device = await newPlayer(server);
  const [first] = ROTATIONS;
  const whole = [...poolOf(first, 2).values()].flat().slice(0, 40);
  const other = cards.ordinary.find(({set, clan}) => set === LATE_PACK && clan === 2).id;
  const save = async (deck_no, list, rotation_id = first.id) => {
    const deck = {
      deck_no,
      class_id: 2,
      leader_skin_id: 0,
      sleeve_id: 3000011,
      deck_name: 'Mine',
      card_id_array: list,
      deck_format: 5,
      rotation_id,
    };
    return (await device.ask('deck/update', deck)).data.user_deck_list.find((one) => one.deck_no === deck_no);
  };
  const search = async (deck_no) =>
    (await device.ask('my_rotation_free_battle/do_matching', {deck_no, need_init: 1, excluded_field_id_list: []})).data
      .matching_state;
  await save(4, whole);
  assert.equal(await search(4), 3001);
  await give(device, [...whole, other]);
  const kept = await save(1, whole);
  assert.deepEqual([kept.rotation_id, kept.restricted_card_exists, kept.card_id_array], [first.id, false, whole]);
  assert.equal((await save(2, [...whole.slice(1), other])).restricted_card_exists, true);
  assert.equal((await save(3, whole, 'nobody knows it')).restricted_card_exists, true);
  assert.deepEqual([await search(1), await search(2), await search(3)], [3003, 3001, 3001]);

  const built = (
    await device.ask('auto_deck/create', {
      deck_format: 5,
      class_id: 2,
      rotation_id: first.id,
      chosen_card_ids: [],
      tournament_id: 0,
    })
  ).data;
  assert.ok(built.length === 40 && isAllowed(cards, first, built));
});

const FORMATS = {rotation: 1, unlimited: 2, pre_rotation: 3, crossover: 4};
const OLD_CARD = 102011010;
const LATEST_CARD = 107011010;
/** A deck with so many cards of two classes, and neutral ones. */
const mixed = (main, sub) => {
  const ofClass = (clan, number) => {
    const pool = cards.ordinary.filter(({id, ...one}) => one.clan === clan && one.set <= 10001 && id < 2e8);
    return pool.flatMap(({id}) => [id, id, id]).slice(0, number);
  };
  return [...ofClass(1, main), ...ofClass(3, sub), ...ofClass(0, 40 - main - sub)];
};
const deckOf = (deck_no, format, cards) => ({
  deck_no,
  class_id: 1,
  sub_class_id: format === 'crossover' ? 3 : 0,
  leader_skin_id: 0,
  sleeve_id: 3000011,
  deck_name: 'x'.repeat(99),
  card_id_array: cards,
  deck_format: FORMATS[format],
});

test('only decks that follow the rules of their format can be played', async () => {
  const device = await newPlayer(server);
  const cases = [
    // format, cards, whether the deck is complete, whether it has cards that the format doesn't allow
    ['rotation', mixed(37, 0), true, false],
    ['rotation', [OLD_CARD, OLD_CARD, ...mixed(37, 0).slice(2)], true, true],
    ['rotation', [LATEST_CARD, ...mixed(37, 0).slice(1)], true, true],
    ['rotation', Array(40).fill(OLD_CARD - 1000000), true, true],
    ['unlimited', [OLD_CARD, OLD_CARD, ...mixed(37, 0).slice(2)], true, false],
    ['pre_rotation', [LATEST_CARD, ...mixed(37, 0).slice(1)], true, false],
    ['pre_rotation', [OLD_CARD, ...mixed(37, 0).slice(1)], true, true],
    ['crossover', mixed(24, 9), true, false],
    ['crossover', mixed(23, 10), false, false],
    ['crossover', mixed(30, 8), false, false],
  ];
  await give(
    device,
    cases.flatMap(([, list]) => list),
  );
  await server.admin('POST', 'crossover', {days: 1});
  await server.admin('POST', 'release', {days: 3});
  for (const [i, [name, list, isWhole, isRestricted]] of cases.entries()) {
    const about = `${name} ${i}`;
    const deck_no = (name === 'pre_rotation' ? 40 : 20) + i;
    const kept = (await device.ask('deck/update', deckOf(deck_no, name, list))).data.user_deck_list.find(
      (one) => one.deck_no === deck_no,
    );
    assert.equal(list.length, 40, about);
    assert.deepEqual([kept.is_complete_deck, kept.restricted_card_exists], [isWhole, isRestricted], about);
    assert.equal(kept.deck_name.length, 24);
    const search = {deck_no, need_init: 1, excluded_field_id_list: []};
    const {matching_state: state} = (await device.ask(`${name}_free_battle/do_matching`, search)).data;
    assert.equal(state, isWhole && !isRestricted ? 3003 : 3001, about);
  }
  await server.admin('POST', 'release');
  await server.admin('POST', 'crossover', {days: 0});
});

test('decks for the next rotation become normal ones when it begins', async () => {
  const device = await newPlayer(server);
  const soon = [LATEST_CARD, ...mixed(37, 0).slice(1)];
  await give(device, soon);
  await server.admin('POST', 'release', {days: 3});
  for (const deck_no of [40, 41]) await device.ask('deck/update', deckOf(deck_no, 'pre_rotation', soon));
  const listed = async (path, format) =>
    // as the client asks without a restart
    (await device.ask(path, {deck_format: 0})).data[`user_deck_${format}`].filter((deck) => deck.card_id_array.length);
  const decksOf = (format) => listed('deck/my_list', format);
  const early = await decksOf('pre_rotation');
  const before = await decksOf('rotation');
  assert.equal(early.length, 2);
  await server.admin('POST', 'release');
  const cardsIn = (decks) => decks.map((deck) => deck.card_id_array);
  const saved = (await device.ask('deck/update', {...early[0], deck_format: FORMATS.pre_rotation})).data.user_deck_list;
  assert.equal(saved.filter(({class_id: clan}) => clan).length, 2, 'an open editor must still list the early decks');
  await device.ask('mypage/index'); // the client learns about the release here
  assert.deepEqual(
    cardsIn(await decksOf('rotation')),
    cardsIn([...before, ...early]),
    'early decks are for Rotation now',
  );
  const filler = {...before[0], deck_format: FORMATS.rotation};
  const free = (await device.ask('deck/my_list', {deck_format: FORMATS.rotation})).data.user_deck_list.slice(
    before.length + 2,
  );
  for (const {deck_no} of free) await device.ask('deck/update', {...filler, deck_no});
  await device.ask('load/index', {carrier: ''}); // with this start, early decks get numbers like the others
  const numbers = (await decksOf('rotation')).map((deck) => deck.deck_no);
  assert.deepEqual([numbers.length, new Set(numbers).size, Math.max(...numbers)], [36, 36, 36]);
});

test('a deck that is being built when a set is released finds its place, however many the preview has brought', async () => {
  const device = await newPlayer(server);
  await server.admin('POST', 'release', {days: 3});
  const places = async (format) =>
    (await device.ask('deck/my_list', {deck_format: FORMATS[format]})).data.user_deck_list
      .filter(({class_id: clan}) => !clan)
      .map(({deck_no: number}) => number);
  const free = await places('rotation');
  const open = free.pop();
  for (const number of free) await device.ask('deck/update', deckOf(number, 'rotation', []));
  const [first] = await places('pre_rotation');
  await device.ask('deck/update', deckOf(first, 'pre_rotation', []));
  await server.admin('POST', 'release');
  const {data} = await device.ask('deck/update', deckOf(open, 'rotation', []));
  assert.ok(data.user_deck_list.some(({deck_no: number, class_id: clan}) => number === open && clan));
});

test('a deck lent for a story can be played, even during a pre-release', async () => {
  const device = await newPlayer(server);
  await server.admin('POST', 'release', {days: 3});
  const {trial_deck_list: lent} = (await device.ask('main_story/get_deck_list')).data;
  await server.admin('POST', 'release');
  assert.deepEqual(
    lent.map((deck) => [deck.class_id, deck.is_complete_deck, deck.restricted_card_exists]),
    CLASSES.map((id) => [id, true, false]),
  );
});

test('a temporary format ends, and returns later with its decks', async () => {
  const device = await newPlayer(server);
  const load = async () => (await device.ask('load/index', {carrier: ''})).data;
  assert.ok((await load()).user_deck_my_rotation);
  await server.admin('POST', 'rotations', {hours: -1});
  const {
    my_rotation_info: {
      schedules: {
        free_battle: {end_time: end},
      },
    },
    user_deck_my_rotation: decks,
  } = await load();
  assert.equal(decks, undefined);
  assert.ok(end < new Date().toISOString().replace('T', ' '));
  await server.admin('POST', 'rotations', {days: 28});
  assert.ok((await load()).user_deck_my_rotation);
});

test('introduced decks are complete and name their best card', async () => {
  const device = await newPlayer(server);
  const ask = async (parameters) => (await device.ask('introduce_deck/info', parameters)).data;
  await server.admin('POST', 'crossover', {days: 1});
  const latest = await ask({});
  await server.admin('POST', 'crossover', {days: 0});
  const series = await Promise.all(latest.series_list.map(({series_id: id}) => ask({series_id: id})));
  assert.equal(series.length, 2);
  const allSets = cards.ordinary.map(({set}) => set);
  for (const deck of [...latest.display_deck_list, ...series.flatMap((one) => one.display_deck_list)]) {
    assert.equal(deck.card_id_array.length, 40, deck.deck_name);
    const taken = {sets: deck.format === 2 ? allSets : cards.sets, reprints: cards.reprinted};
    assert.ok(isAllowed(cards, taken, deck.card_id_array), deck.deck_name);
    assert.ok(
      deck.card_id_array.includes(deck.thumbnail_card_id) && deck.introduction && deck.player_name,
      deck.deck_name,
    );
    assert.ok(
      deck.card_id_array.every((id) => [0, deck.class_id, deck.sub_class_id].includes(cards.about.get(id).clan)),
      deck.deck_name,
    );
  }
  assert.deepEqual([...new Set(latest.display_deck_list.map(({format}) => format))], [1, 2, 4]);

  await server.admin('POST', 'release', {days: 1});
  const soon = (await ask({})).display_deck_list;
  const sets = new Set(allSets.filter((set) => set !== cards.sets.at(-1)));
  await server.admin('POST', 'release', {days: 0});
  assert.deepEqual([...new Set(soon.map(({format}) => format))], [1, 2]);
  for (const {deck_name: name, card_id_array: list} of soon)
    assert.ok(isAllowed(cards, {sets: [...sets], reprints: []}, list), `${name} can be played before the set is out`);
});
