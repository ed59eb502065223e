// Official events: players register decks for one, and play in its rooms.
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';

import {Cards} from '../../server/base/cards.mjs';

import {newPlayer} from './device.mjs';
import {root, start} from './harness.mjs';
import {Line} from './line.mjs';
import {countOnce} from './once.mjs';

const DECK = {
  class_id: 1,
  sleeve_id: 3000011,
  leader_skin_id: 0,
  is_random_leader_skin: 0,
  leader_skin_id_list: [],
  deck_name: 'Moths',
  is_delete: 0,
};
let server;
before(async () => {
  server = await start();
});
after(() => server.stop());

/** The event that is being played, and the next one. */
const eventsOf = async (device) => (await device.ask('offline_event/info')).data.tournament_list;
const at = (event) => ({tournament_id: event.tournament_id});

test('decks can be registered until the event begins', async () => {
  const owner = await newPlayer(server);
  const [now, next] = await eventsOf(owner);
  assert.deepEqual([now.status, next.status], [2, 1]);
  assert.match(
    next.tournament_start_date,
    / 23:59:59$/,
    'decks can be registered until the end of the day that the client shows',
  );
  const {
    data: {tournament_card_list: pool, user_deck_list: decks},
  } = await owner.ask('offline_event/deck_info', {...at(next), deck_no: 0});
  const cards = decks[0].card_id_array;
  assert.ok(cards.length === 40 && cards.every((id) => pool.includes(id)));
  const held = (await owner.ask('load/index')).data.user_card_list.map(({card_id: id}) => id);
  const chosen = Array(3).fill(pool.find((id) => String(id)[3] === '0' && !held.includes(id)));
  const fill = {deck_format: next.deck_format, class_id: 1, chosen_card_ids: chosen, tournament_id: next.tournament_id};
  const {data: filled} = await owner.ask('auto_deck/create', fill);
  assert.deepEqual([filled.length, filled.slice(0, 3)], [40, chosen], 'all players can use all cards in the event');

  assert.equal(
    (await owner.ask('offline_event/deck_update', {...at(next), ...DECK, deck_no: 4, card_id_array: cards})).data
      .user_deck_list[2].deck_name,
    'Moths',
  );
  for (const [event, card_id_array, code] of [
    [now, cards, 5517],
    [next, [1], 2],
    [next, Array(4).fill(cards[0]), 2],
  ]) {
    assert.equal(
      (await owner.ask('offline_event/deck_update', {...at(event), ...DECK, deck_no: 4, card_id_array})).code,
      code,
    );
  }
  assert.equal(
    (await owner.ask('offline_event/delete_deck_list', {...at(next), deck_no_list: [1, 2]})).data.user_deck_list[0]
      .deck_no,
    4,
  );
});

test('an event has rooms of its own as long as it lasts', async () => {
  const [owner, visitor] = [await newPlayer(server), await newPlayer(server)];
  const [now, next] = await eventsOf(owner);
  assert.notEqual(
    (await owner.ask('open_room_offline_event/create_room', at(next))).code,
    1,
    'the event has not begun',
  );
  const {
    data: {room_id: id},
  } = await owner.ask('open_room_offline_event/create_room', at(now));
  assert.notEqual((await visitor.ask('open_room/enter_room', {room_id: id})).code, 1);
  assert.equal(
    (await visitor.ask('open_room_offline_event/enter_room', {room_id: id, ...at(now)})).data.result_reason,
    0,
  );
  assert.equal((await visitor.ask('open_room_offline_event_battle/set_deck', {deck_no: 1})).code, 1);
  assert.notEqual(
    (await visitor.ask('open_room_offline_event_battle/set_deck', {deck_no: 4})).code,
    1,
    'the visitor has registered only two decks',
  );
  const line = await new Line(server, owner, id).open();
  line.send('RoomCreate'); // otherwise, the room would end at midnight
  for (let day = 0; day < 7; day++) {
    await line.next('Ridizur');
    await server.admin('POST', 'clock', {days: 1});
  }
  assert.equal((await owner.ask('load/index')).data.room_recovery_status, 0, "the client can't return to such a room");
  line.close();
  assert.equal((await eventsOf(owner))[0].tournament_id, next.tournament_id);
  assert.equal((await owner.ask('open_room_offline_event/create_room', at(next))).code, 1);
});

test("a player waiting in an event's room gets a guest, who leaves when another player comes", async () => {
  const [owner, friend] = [await newPlayer(server), await newPlayer(server)];
  const {
    data: {
      tournament_list: [{tournament_id}],
    },
  } = await owner.ask('offline_event/info');
  const {
    data: {room_id},
  } = await owner.ask('open_room_offline_event/create_room', {tournament_id});
  const visitor = async () => (await server.admin('GET', 'rooms')).find(({id}) => id === room_id).visitor;
  await server.admin('POST', 'clock', {seconds: 31});
  const people = (await server.admin('GET', 'people')).map(({viewer_id: id}) => id);
  assert.ok(people.includes(await visitor()));
  const enter = async (device) =>
    (await device.ask('open_room_offline_event/enter_room', {room_id, tournament_id})).data.result_reason;
  assert.deepEqual([await enter(friend), await visitor()], [0, friend.viewerId]);
  assert.notEqual(await enter(await newPlayer(server)), 0);
  await friend.ask('open_room_offline_event/leave_room');
  await server.admin('POST', 'clock', {seconds: 31});
  assert.ok(people.includes(await visitor())); // and again after the friend has left
});

test('registered decks stay valid if a card set leaves the format meanwhile', async () => {
  const device = await newPlayer(server);
  const week = () => server.admin('POST', 'clock', {days: 7});
  const next = async () => (await device.ask('offline_event/info')).data.tournament_list[1];
  if ((await next()).deck_format !== 1) await week();
  const all = new Cards(`${root}build/content`);
  const {tournament_id} = await next();
  const event = {tournament_id, deck_no: 1};
  const {id} = all.ordinary.find(({set, clan}) => set === Math.max(...all.sets) && clan === 2);
  const card_id_array = [id, id, id, ...all.decks.find((deck) => deck.class_id === 2).cards.slice(3)];
  await device.ask('offline_event/deck_update', {...DECK, ...event, class_id: 2, card_id_array});
  const isRestricted = async () =>
    (await device.ask('offline_event/deck_info', event)).data.user_deck_list[0].restricted_card_exists;
  await server.admin('POST', 'release', {days: 30}); // as if the card set had left the format
  assert.equal(await isRestricted(), true, 'the player may still change the deck');
  await week();
  assert.equal(await isRestricted(), false);
  await device.ask('open_room_offline_event/create_room', event);
  assert.equal((await device.ask('open_room_offline_event_battle/set_deck', event)).code, 1);
  await server.admin('POST', 'release');
});

test('players without a valid registered deck get two sample decks', async () => {
  const device = await newPlayer(server);
  const {
    data: {
      tournament_list: [, {tournament_id}],
    },
  } = await device.ask('offline_event/info');
  const event = {tournament_id, deck_no: 3};
  const decks = async () =>
    (await device.ask('offline_event/deck_info', event)).data.user_deck_list
      .filter(({class_id: id}) => id)
      .map(({deck_no: number}) => number);
  await device.ask('offline_event/deck_update', {...DECK, ...event, card_id_array: []});
  await device.ask('offline_event/delete_deck_list', {tournament_id, deck_no_list: [1, 2]});
  assert.deepEqual(await decks(), [3]);
  await server.admin('POST', 'clock', {days: 7});
  assert.deepEqual(await decks(), [1, 2]);
  await device.ask('open_room_offline_event/create_room', event);
  assert.equal((await device.ask('open_room_offline_event_battle/set_deck', {deck_no: 1})).code, 1);
});

test('each change of a deck counts once', () =>
  countOnce({
    'offline_event/deck_update': {tournament_id: '2', ...DECK, deck_no: 3, card_id_array: []},
    'offline_event/delete_deck_list': {tournament_id: '2', deck_no_list: [1]},
    'offline_event/update_order': {tournament_id: '2', deck_order: [2, 1]},
    'offline_event/update_deck_name': {tournament_id: '2', deck_no: 1, deck_name: 'Moths'},
  }));
