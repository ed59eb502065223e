// A player's decks: cards that are missing or lent, decks that the server builds, and codes.
import assert from 'node:assert/strict';
import {createRequire} from 'node:module';
import {join} from 'node:path';
import {after, before, test} from 'node:test';

import {Device, newPlayer} from './device.mjs';
import {root, start} from './harness.mjs';

const {decode, encode} = createRequire(join(root, 'server/'))('@msgpack/msgpack');
let server;
before(async () => {
  server = await start();
});
after(() => server.stop());

test("decks are found by their codes, even after a restart of the server, and so are the shop's decks", async () => {
  const first = await start({keep: true});
  const cardID = [101021020, 101021020];
  const ask = async ({url}, path, body) => {
    const sent = {method: 'POST', body: Buffer.from(encode(body))};
    const text = await (await fetch(`${url}api/v1/game_api/${path}`, sent)).text();
    const {
      data_headers: {servertime: now},
      data,
    } = decode(Buffer.from(text, 'base64'));
    assert.ok(now > Date.now() / 1000 + 86000, "the answer must have the time of the server's clock");
    return data;
  };
  await first.admin('POST', 'clock', {days: 1});
  const {deck_code: code} = await ask(first, 'deck_code', {clan: 2, deck_format: 1, cardID});
  await first.stop();
  const second = await start({data: first.data});
  assert.deepEqual((await ask(second, 'deck', {deck_code: code.toUpperCase()})).deck.cardID, cardID);
  assert.equal((await ask(second, 'deck', {deck_code: 'pearl'})).deck.cardID.length, 40);
  const drawn = async (list) => {
    const sent = {method: 'POST', body: Buffer.from(encode({clan: 2, deck_format: 1, cardID: list}))};
    return Buffer.from(await (await fetch(`${second.url}api/v1/game_api/deck_image?lang=eng`, sent)).arrayBuffer());
  };
  const picture = await drawn([101021020]);
  assert.equal(picture.toString('latin1', 1, 4), 'PNG');
  assert.ok(picture.equals(await drawn([701021020])), 'both IDs mean the same card');
  await second.stop();
});

test("lent cards and cards that were made premium don't count as missing in decks", async () => {
  const device = await newPlayer(server);
  const lent = 107041010;
  const base = 101021020;
  await server.admin('POST', 'give', {type: 11, id: lent, number: 1, viewer_id: device.viewerId});
  const deck = {deck_no: 9, class_id: 4, sleeve_id: 3000011, leader_skin_id: 4, deck_name: 'Mine'};
  // the rotation of the last one doesn't allow these cards
  const formats = [{deck_format: 1}, {deck_format: 5, rotation_id: '3'}];
  for (const one of formats)
    await device.ask('deck/update', {...deck, ...one, card_id_array: [lent, base, base, base]});
  await device.ask('card/create_foil_card', {base_card_id: base, base_card_number: 3, create_number: 1});
  for (const {deck_format} of formats) {
    const {card_id_array: cards, is_include_un_possession_card: isLacking} = (
      await device.ask('deck/info', {deck_format})
    ).data.user_deck_list.find(({deck_no: number}) => number === 9);
    assert.deepEqual([cards, isLacking], [[lent, base + 1, base, base], false]);
  }
});

test('a changed starter deck is complete if the player has the normal or premium version of each card', async () => {
  const device = await newPlayer(server);
  const base = 101231010;
  const breakUp = (id, copies) => ['card/destruct', {card_id_number_array: JSON.stringify({[id]: copies})}];
  const cases = [
    ['card/create_foil_card', {base_card_id: base, base_card_number: 3, create_number: 1}, [2, 1]],
    [...breakUp(base, '2,3'), [1, 2]],
    [...breakUp(base + 1, '1,2'), [2, 1]],
  ];
  const first = (answer) => answer.data.user_deck_list.find(({deck_no: number}) => number === 1);
  for (const [path, parameters, wanted] of cases) {
    assert.equal((await device.ask(path, parameters)).code, 1);
    const deck = first(await device.ask('deck/info', {deck_format: 1}));
    const saved = first(await device.ask('deck/update', {...deck, deck_format: 1}));
    const copies = [base, base + 1].map((id) => saved.card_id_array.filter((one) => one === id).length);
    assert.deepEqual([copies, saved.is_include_un_possession_card], [wanted, false]);
    await server.admin('POST', 'give', {type: 5, id: base, number: 1, viewer_id: device.viewerId});
  }
});

test('a missing premium card becomes a normal one in decks, and returns when the player gets it', async () => {
  const device = await newPlayer(server);
  const base = 101231010; // the player has three normal copies and a premium one
  const deck = {deck_format: 1, deck_no: 9, class_id: 2, sleeve_id: 3000011, leader_skin_id: 2, deck_name: 'Mine'};
  const expectCards = async (cards, isLacking) => {
    const {user_deck_list: decks} = (await device.ask('deck/info', {deck_format: 1})).data;
    const now = decks.find(({deck_no: number}) => number === 9);
    assert.deepEqual([now.card_id_array, now.is_include_un_possession_card], [cards, isLacking]);
  };
  await device.ask('deck/update', {...deck, card_id_array: [base + 1, base]});
  for (const [id, copies] of [
    [base, '2,3'],
    [base + 1, '1,1'],
  ])
    await device.ask('card/destruct', {card_id_number_array: JSON.stringify({[id]: copies})});
  await expectCards([base, base], true);
  await server.admin('POST', 'give', {type: 5, id: base + 1, number: 1, viewer_id: device.viewerId});
  await expectCards([base + 1, base], false);
});

test("a destroyed card is replaced by its reprint if the deck's format allows that", async () => {
  const device = await newPlayer(server);
  const moth = 101011010;
  const later = 107011020;
  await server.admin('POST', 'give', {type: 5, id: later, number: 3, viewer_id: device.viewerId});
  const deck = {deck_no: 9, class_id: 1, sleeve_id: 3000011, leader_skin_id: 1, deck_name: 'Mine', rotation_id: '1'};
  const formats = {1: [moth, later, later], 5: [moth, moth, moth]};
  for (const format of Object.keys(formats).map(Number))
    await device.ask('deck/update', {...deck, deck_format: format, card_id_array: [moth, moth, moth]});
  await device.ask('card/destruct', {card_id_number_array: JSON.stringify({[moth]: '2,3'})});
  for (const [format, wanted] of Object.entries(formats)) {
    const {user_deck_list: decks} = (await device.ask('deck/info', {deck_format: Number(format)})).data;
    const {card_id_array: cards} = decks.find(({deck_no: number}) => number === 9);
    assert.deepEqual(cards.sort(), wanted, `format ${format}`);
  }
});

test('a deck of an unknown class is never complete', async () => {
  const device = await newPlayer(server);
  const card_id_array = Array(40).fill(100011010); // a card that all classes may use
  const rows = [
    [1, true],
    [99, false],
    [0, false],
    ['x', false],
  ];
  for (const [class_id, isComplete] of rows) {
    const {data} = await device.ask('deck/update', {
      deck_format: 1,
      deck_no: 1,
      class_id,
      sleeve_id: 0,
      leader_skin_id: 0,
      card_id_array,
    });
    assert.equal(data.user_deck_list[0].is_complete_deck, isComplete, class_id);
  }
});

test('a random leader changes from time to time', async () => {
  const device = await newPlayer(server);
  const skins = {leader_skin_id_list: [2, 3]};
  const expectBoth = async (path, asked, leaderIn) => {
    const seen = new Set();
    for (let i = 0; i < 50 && seen.size < 2; i++) seen.add(leaderIn((await device.ask(path, asked)).data));
    assert.deepEqual([...seen].sort(), [2, 3], path);
  };
  await device.ask('leader_skin/set', {class_id: 2, is_random_leader_skin: true, ...skins});
  await expectBoth(
    'deck/info',
    {deck_format: 1},
    ({user_leader_skin_setting_list: classes}) => classes[1].leader_skin_id,
  );
  const {tournament_list: events} = (await device.ask('offline_event/info')).data;
  const event = {tournament_id: events.find(({status}) => status === 1).tournament_id};
  await device.ask('offline_event/update_random_leader_skin', {...event, deck_no: 1, ...skins});
  await expectBoth('offline_event/deck_info', event, ({user_deck_list: decks}) => decks[0].leader_skin_id);
});

test('crossover decks can be built while their format is open', async () => {
  const device = await new Device(server).signUp();
  await device.signIn();
  const load = async () => (await device.ask('load/index', {carrier: ''})).data;
  assert.equal((await load()).user_deck_crossover, undefined);
  await server.admin('POST', 'crossover', {days: 1});
  const {
    user_deck_crossover: {user_deck_list: places},
    crossover_info: {schedules},
  } = await load();
  assert.ok(schedules.rank_battle.begin_time < schedules.rank_battle.end_time);
  assert.ok(
    places.every((deck) => !deck.class_id),
    'players begin without crossover decks',
  );
  const premium = [107131011, 107141011, 101111061];
  const [first] = premium;
  for (const id of premium) await server.admin('POST', 'give', {type: 5, id, number: 3, viewer_id: device.viewerId});
  // the player has no normal copy of the first one
  const begun = [first - 1, ...premium.slice(1)].flatMap((id) => [id, id, id]);
  for (const chosen_card_ids of [[], begun]) {
    const {data: built} = await device.ask('auto_deck/create', {class_id: 1, sub_class_id: 3, chosen_card_ids});
    const ofClass = (clan) => built.filter((id) => String(id)[3] === String(clan)).length;
    assert.deepEqual([1, 3, 0].map(ofClass), [24, 9, 7]);
    if (chosen_card_ids.length) assert.equal(built.filter((id) => id === first).length, 3);
  }
  await server.admin('POST', 'crossover', {days: 0});
});

test('auto-build can prefer premium and prize cards', async () => {
  const device = await new Device(server).signUp();
  await device.signIn();
  const fox = 101021020;
  const premium = fox + 1;
  const prize = 701021020;
  await server.admin('POST', 'give', {type: 5, id: prize, number: 1, viewer_id: device.viewerId});
  for (const [is_foil_preferred, is_prize_preferred, wanted, event] of [
    [0, 0, [fox, fox, fox]],
    [1, 0, [premium, fox, fox]],
    [1, 1, [prize, premium, fox]],
    [0, 1, [prize, fox, fox]],
    [0, 1, [fox, fox, fox], 2],
  ]) {
    await device.ask('config/update_foil_preferred', {is_foil_preferred});
    await device.ask('config/update_prize_preferred', {is_prize_preferred});
    const {data: built} = await device.ask('auto_deck/create', {
      class_id: 1,
      chosen_card_ids: [],
      tournament_id: event,
    });
    assert.deepEqual(
      built.filter((id) => [fox, premium, prize].includes(id)),
      wanted,
    );
  }
});
