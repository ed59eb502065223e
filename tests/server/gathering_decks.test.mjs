// The decks with which members of a gathering play.
import assert from 'node:assert/strict';
import {test} from 'node:test';

import {Cards} from '../../server/base/cards.mjs';

import {newPlayer} from './device.mjs';
import {
  chatLog,
  createGathering,
  CROSSOVER,
  FREE_BATTLES,
  makeGathering,
  QUARTER,
  tournamentRules,
  wait,
} from './gatherings.mjs';
import {root} from './harness.mjs';
import {server} from './one_server.mjs';

test('bots bring decks that the format allows', async () => {
  const {about} = new Cards(`${root}build/content`);
  const owner = await newPlayer(server);
  for (const format of [1, 2, 3, 4, 5]) {
    assert.equal(
      (await createGathering(owner, {...FREE_BATTLES, deck_format: format, join_member_limit: 5, battle_type: 5})).code,
      1,
    );
    await server.admin('POST', 'gathering', {of: owner.viewerId, come: 4});
    const {members} = (await server.admin('GET', 'gatherings')).find((one) => one.owner === owner.viewerId);
    const decks = members.slice(1).map((one) => one.decks);
    assert.deepEqual(
      decks.map((list) => new Set(list.map((deck) => deck.class_id)).size),
      [4, 4, 4, 4],
      `format ${format}`,
    );
    for (const {class_id: main, sub_class_id: sub, cards} of decks.flat()) {
      const count = (clan) => cards.filter((card) => about.get(card).clan === clan).length;
      assert.equal(cards.length, 40);
      if (format === CROSSOVER) assert.ok(main !== sub && count(main) >= 24 && count(sub) >= 9, `${main} with ${sub}`);
    }
    await owner.ask('gathering/interrupt');
  }
});

test('entered decks stay playable if a card set leaves the format', async () => {
  const device = await newPlayer(server);
  const {viewerId: viewer_id} = device;
  const all = new Cards(`${root}build/content`);
  const {id} = all.ordinary.find(({set, clan}) => set === Math.max(...all.sets) && clan === 2);
  await server.admin('POST', 'give', {viewer_id, type: 5, id, number: 3});
  const card_id_array = [id, id, id, ...all.decks.find((deck) => deck.class_id === 2).cards.slice(3)];
  const shape = {class_id: 2, sleeve_id: 3000011, leader_skin_id: 0, deck_name: 'New'};
  await device.ask('deck/update', {deck_format: 1, deck_no: 1, ...shape, card_id_array});
  assert.equal((await createGathering(device, tournamentRules())).code, 1);
  await server.admin('POST', 'release', {days: 3}); // as if it had gone
  const isRestricted = async (path, list) =>
    (await device.ask(path, {deck_format: 1})).data[list][0].restricted_card_exists;
  assert.deepEqual(
    [await isRestricted('deck/my_list', 'user_deck_list'), await isRestricted('gathering/deck_list', 'deck_list')],
    [true, false],
  );
  await server.admin('POST', 'release');
});

test('members without entered decks choose among their own, or else among the default ones', async () => {
  const {device} = await makeGathering(FREE_BATTLES);
  const all = new Cards(`${root}build/content`);
  const shape = {deck_format: 1, class_id: 2};
  const list = async () => {
    const {deck_list: own, default_deck_list: usual} = (await device.ask('gathering/deck_list')).data;
    return [own, usual].map((decks) => decks.map((deck) => deck.deck_no));
  };
  const {id} = all.ordinary.find(({rarity, clan}) => rarity === 4 && clan === 2);
  const card_id_array = [id, ...all.decks.find((deck) => deck.class_id === 2).cards.slice(1)];
  await device.ask('deck/update', {...shape, deck_no: 1, sleeve_id: 3000011, leader_skin_id: 0, card_id_array});
  const {
    data: {deck_list: own},
  } = await device.ask('gathering/deck_list');
  assert.ok(own.find((deck) => deck.deck_no === 1).is_include_un_possession_card);
  const [mine, usual] = await list();
  assert.equal(usual.length, 8);
  await device.ask('deck/delete_deck_list', {...shape, deck_no_list: mine});
  assert.deepEqual(await list(), [usual, []]);
});

test('a member in a room keeps the decks for the next rotation when that begins', async () => {
  await server.admin('POST', 'release', {days: 1});
  const {device} = await makeGathering({...FREE_BATTLES, deck_format: 3});
  const card_id_array = new Cards(`${root}build/content`).decks[0].cards;
  await device.ask('deck/update', {deck_format: 3, deck_no: 40, class_id: 1, leader_skin_id: 0, card_id_array});
  await wait(QUARTER + 61);
  await device.ask('gathering_room/create_room');
  await server.admin('POST', 'release');
  const list = async () => {
    const {deck_format: format, deck_list: decks} = (await device.ask('gathering/deck_list')).data;
    const last = decks.at(-1).deck_no;
    return [format, last, (await device.ask('gathering_room_battle/set_deck', {deck_no: last})).code];
  };
  assert.deepEqual(await list(), [3, 40, 1]);
  await device.ask('load/index', {carrier: ''}); // after a restart of the program, they are among the decks for Rotation
  assert.deepEqual(await list(), [1, 9, 1]);
});

test('a deck for the next rotation can be entered even after that has begun', async () => {
  await server.admin('POST', 'release', {days: 1});
  const {id} = await makeGathering(tournamentRules({deck_format: 3, is_master_joined: 0}));
  const device = await newPlayer(server);
  const {cards: card_id_array} = new Cards(`${root}build/content`).decks.find((deck) => deck.class_id === 5);
  const chosen = {deck_no: 40, deck_name: 'Early'};
  await device.ask('deck/update', {deck_format: 3, ...chosen, class_id: 5, leader_skin_id: 0, card_id_array});
  await server.admin('POST', 'release');
  assert.equal((await device.ask('gathering/join', {gathering_id: id, deck_list: {0: chosen}})).code, 1);
  assert.equal((await device.ask('gathering/deck_list')).data.deck_list[0].class_id, 5);
});

test('a deck for the next rotation can be posted in the chat', async () => {
  await server.admin('POST', 'release', {days: 1});
  const {device} = await makeGathering(FREE_BATTLES);
  const deck = {deck_format: 3, deck_no: 40};
  await device.ask('deck/update', {...deck, class_id: 1, leader_skin_id: 0, card_id_array: [101111010]});
  await server.admin('POST', 'release');
  await device.ask('gathering/deck_list');
  assert.equal((await device.ask('gathering_chat/add_deck', deck)).code, 1);
  assert.deepEqual((await chatLog(device)).chat_message.at(-1).deck.card_id_array, [101111010]);
});
