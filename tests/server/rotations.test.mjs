// Decks for rotations that players pick, and decks that the game introduces.
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { Cards } from '../../server/base/cards.mjs';
import { ROTATIONS, isAllowed } from '../../server/base/rotations.mjs';
import { newPlayer } from './device.mjs';
import { root, start } from './harness.mjs';

const CLASSES = [1, 2, 3, 4, 5, 6, 7, 8], LATE_CLASS = 8, LATE_PACK = 10007;
const cards = new Cards(join(root, 'build/content'));
let server;
before(async () => { server = await start(); });
after(() => server.stop());
/** Three copies of each card of a class that the rotation has, one of them alone where it is limited. */
const poolOf = (rotation, clan) => cards.ordinary.filter((card) => [0, clan].includes(card.clan)).flatMap(({ id }) => [1, 2, 3].map((count) => Array(count).fill(id)))
  .filter((copies) => isAllowed(cards, rotation, copies))
  .reduce((all, copies) => all.set(cards.about.get(copies[0]).base, copies), new Map());

test('each rotation has decks for every class that knows it', () => {
  for (const rotation of ROTATIONS) {
    for (const clan of CLASSES.filter((one) => one !== LATE_CLASS || rotation.sets.at(-1) >= LATE_PACK)) {
      assert.ok([...poolOf(rotation, clan).values()].flat().length >= 40, `rotation ${rotation.id}, class ${clan}`);
    }
  }
  for (const { class_id: clan, cards: deck } of cards.decks) assert.ok(isAllowed(cards, ROTATIONS[1], deck), `the sample's deck of class ${clan}`);
});

test('a deck for a rotation takes no cards of other packs into a battle', async () => {
  const device = await newPlayer(server), [first] = ROTATIONS;
  const whole = [...poolOf(first, 2).values()].flat().slice(0, 40), other = cards.ordinary.find(({ set, clan }) => set === LATE_PACK && clan === 2).id;
  const save = async (deck_no, list, rotation_id = first.id) => {
    const deck = { deck_no, class_id: 2, leader_skin_id: 0, sleeve_id: 3000011, deck_name: 'Mine', card_id_array: list, deck_format: 5, rotation_id };
    return (await device.ask('deck/update', deck)).data.user_deck_list.find((one) => one.deck_no === deck_no);
  };
  const search = async (deck_no) => (await device.ask('my_rotation_free_battle/do_matching', { deck_no, need_init: 1, excluded_field_id_list: [] })).data.matching_state;
  const kept = await save(1, whole);
  assert.deepEqual([kept.rotation_id, kept.restricted_card_exists, kept.card_id_array], [first.id, false, whole]);
  assert.equal((await save(2, [...whole.slice(1), other])).restricted_card_exists, true);
  assert.equal((await save(3, whole, 'nobody knows it')).restricted_card_exists, true);
  assert.deepEqual([await search(1), await search(2), await search(3)], [3003, 3001, 3001]);

  const built = (await device.ask('auto_deck/create', { deck_format: 5, class_id: 2, rotation_id: first.id, chosen_card_ids: [], tournament_id: 0 })).data;
  assert.ok(built.length === 40 && isAllowed(cards, first, built));
});

test('after its time the format is gone, and comes back with the decks', async () => {
  const device = await newPlayer(server), load = async () => (await device.ask('load/index', { carrier: '' })).data;
  assert.ok((await load()).user_deck_my_rotation);
  await server.admin('POST', 'rotations', { hours: -1 });
  const { my_rotation_info: { schedules: { free_battle: { end_time: end } } }, user_deck_my_rotation: decks } = await load();
  assert.equal(decks, undefined);
  assert.ok(end < new Date().toISOString().replace('T', ' '));
  await server.admin('POST', 'rotations', { days: 28 });
  assert.ok((await load()).user_deck_my_rotation);
});

test('introduced decks are whole, and name their best card', async () => {
  const device = await newPlayer(server), ask = async (parameters) => (await device.ask('introduce_deck/info', parameters)).data;
  await server.admin('POST', 'crossover', { days: 1 });
  const latest = await ask({});
  await server.admin('POST', 'crossover', { days: 0 });
  const series = await Promise.all(latest.series_list.map(({ series_id: id }) => ask({ series_id: id })));
  assert.equal(series.length, 2);
  for (const deck of [...latest.display_deck_list, ...series.flatMap((one) => one.display_deck_list)]) {
    assert.equal(deck.card_id_array.length, 40, deck.deck_name);
    assert.ok(deck.card_id_array.includes(deck.thumbnail_card_id) && deck.introduction && deck.player_name, deck.deck_name);
    assert.ok(deck.card_id_array.every((id) => [0, deck.class_id, deck.sub_class_id].includes(cards.about.get(id).clan)), deck.deck_name);
  }
  assert.deepEqual([...new Set(latest.display_deck_list.map(({ format }) => format))], [1, 2, 4]);
});
