// Guilds and their chat, tested with the requests of clients.
import assert from 'node:assert/strict';
import {test} from 'node:test';

import {KINDS} from '../../server/base/chats.mjs';

import {Device, newPlayer} from './device.mjs';
import {start} from './harness.mjs';

const OLD = 1;
const NEW = 2;
const BOTH = 3;
const log = async (device, start = 0, direction = OLD) =>
  (await device.ask('guild_chat/messages', {start_message_id: start, direction, wait_interval: 3})).data;
const write = (device, message, type = KINDS.text) => device.ask('guild_chat/post', {type, message});
const texts = ({chat_message: list}) => list.map(({message}) => message);
async function founder(server, name = 'Lamps') {
  const device = await newPlayer(server);
  await device.ask('guild/create', {guild_name: name, activity: 1, join_condition: 1});
  return device;
}

test('members of a guild can chat', async () => {
  const server = await start();
  try {
    const [one, other, stranger] = [
      await founder(server),
      await new Device(server).signUp(),
      await founder(server, 'Others'),
    ];
    await other.signIn();
    assert.equal((await other.ask('guild_chat/post', {type: 0, message: 'I am in none'})).code, 4467);
    await server.admin('POST', 'guild', {viewer_id: other.viewerId, of: one.viewerId});
    assert.deepEqual(
      (await other.ask('guild/info')).data.guild.members.map(({role}) => role),
      [1, 0],
    );

    await write(one, 'a line\nand another');
    await write(other, '100003', KINDS.stamp);
    assert.notEqual((await write(other, '5', KINDS.stamp)).code, 1, 'there is no such stamp');
    const unfinished = {
      deck_no: 20,
      deck_format: 1,
      class_id: 1,
      leader_skin_id: 0,
      sleeve_id: 3000011,
      deck_name: 'Help',
      card_id_array: [101111010],
    };
    await other.ask('deck/update', unfinished);
    assert.equal((await other.ask('guild_chat/add_deck', {deck_format: 999, deck_no: 2})).code, 2);
    assert.equal((await other.ask('guild_chat/add_deck', {deck_format: 1, deck_no: 20})).code, 1);
    const all = await log(one);
    assert.deepEqual(
      all.chat_message.map(({message_type: type}) => type),
      [KINDS.createGuild, KINDS.join, KINDS.text, KINDS.stamp, KINDS.deck],
    );
    assert.equal(all.chat_message[2].message, 'a lineand another');
    assert.deepEqual(new Set(all.users.map(({viewer_id: id}) => id)), new Set([one.viewerId, other.viewerId]));
    assert.equal((await log(stranger)).chat_message.length, 1, 'other guilds must not see the messages');

    const post = all.chat_message[4].message_id;
    const deleteDeck = (device) => device.ask('guild_chat/delete_deck', {deck_format: 1, message_id: post});
    assert.equal((await log(other)).chat_message[4].deck.delete_permission_exists, true);
    // Clients keep their old list for a format that the response doesn't name. So it must name all formats, even those
    // without a deck.
    assert.deepEqual(
      (await deleteDeck(one)).data.deck_log,
      {1: [], 2: [], 3: [], 4: [], 5: []},
      'a leader may delete the decks of others',
    );
    assert.equal((await log(other)).chat_message[4].deck, null);

    const news = async (device) =>
      (await device.ask('mypage/index', {carrier: 'x'})).data.guild_notification.guild_room_message_id;
    await other.ask('open_room/create_room', {battle_type: 6, deck_format: 1, battle_rule: 1, is_guild_chat: 1});
    assert.deepEqual([await news(other), await news(one)], [post, post + 1], "a player's own room is no news");
  } finally {
    await server.stop();
  }
});

test('a posted pre-release deck becomes a Rotation deck when its set is released', async () => {
  const server = await start();
  try {
    const device = await founder(server);
    const deck = {deck_format: 3, deck_no: 40};
    const posted = async () => {
      const {
        deck_log: {1: now, 3: next},
      } = (await device.ask('guild_chat/deck_log')).data;
      return [now, next].map((list) => list.map(({deck_format: format}) => format));
    };
    await server.admin('POST', 'release', {days: 3});
    await device.ask('deck/update', {...deck, class_id: 1, leader_skin_id: 0, card_id_array: [101111010]});
    await device.ask('guild_chat/add_deck', deck);
    assert.deepEqual(await posted(), [[], [3]]);
    await server.admin('POST', 'release');
    assert.deepEqual(await posted(), [[1], []]);
    // this client doesn't know about the release yet, so it still offers pre-release decks
    await device.ask('deck/my_list', {deck_format: 0});
    assert.equal((await device.ask('guild_chat/add_deck', deck)).code, 1);
    assert.deepEqual(await posted(), [[1, 1], []]);
  } finally {
    await server.stop();
  }
});

test('scrolling through a long chat shows each message once, even after the server was killed', async () => {
  let server = await start({keep: true});
  const {data} = server;
  try {
    const device = await founder(server);
    const wanted = Array.from({length: 128}, (_, i) => `${i}`);
    for (const text of wanted) await write(device, text);
    const other = await newPlayer(server);
    await server.admin('POST', 'replay', {viewer_id: device.viewerId, battle_id: 7});
    await device.ask('guild_chat/add_deck', {deck_format: 1, deck_no: 2});
    wanted.push('');
    const {message_id: post} = (await log(device)).chat_message.at(-1);
    const sent = [
      [device, 'guild_chat/post', {type: 0, message: 'once'}],
      [device, 'guild_chat/add_deck', {deck_format: 1, deck_no: 1}],
      [device, 'guild_chat/add_replay', {battle_id: 7}],
      [device, 'guild_chat/delete_deck', {deck_format: 1, message_id: post}],
      [other, 'guild/create', {guild_name: 'One', activity: 1, join_condition: 1}],
    ].map(([who, path, about]) => [who, path, who.prepare(path, about)]);
    for (const [who, path, prepared] of sent) await who.send(path, prepared); // the responses are lost
    await server.kill();
    server = await start({data});
    for (const [who, path, prepared] of sent) {
      who.server = server;
      assert.equal((await who.send(path, prepared)).code, 1, path);
    }
    wanted.push('once', '', '');
    assert.equal((await device.ask('guild_chat/deck_log')).data.deck_log[1].length, 1);
    assert.equal((await log(other)).chat_message.length, 1, 'the guild must be founded only once');

    let page = await log(device);
    let all = page.chat_message;
    while (page.chat_message.length) all = [...(page = await log(device, all[0].message_id)).chat_message, ...all];
    assert.deepEqual(texts({chat_message: all.slice(1)}), wanted);
    const middle = await log(device, all[31].message_id, BOTH);
    assert.deepEqual(middle.chat_message, all.slice(2, 132));
    assert.equal(middle.wait_interval, 1, 'the client must ask again soon, as more messages are waiting');
    assert.deepEqual((await log(device, all[131].message_id, NEW)).chat_message, all.slice(132));
  } finally {
    await server.stop();
  }
});

test("only a player's latest replays are kept and can be posted", async () => {
  const server = await start();
  try {
    const [device, other] = [await founder(server), await founder(server)];
    for (let id = 1; id <= 32; id++) await server.admin('POST', 'replay', {viewer_id: device.viewerId, battle_id: id});
    await server.admin('POST', 'replay', {viewer_id: other.viewerId, battle_id: 33});
    const {
      data: {replay_list: list},
    } = await device.ask('replay/info');
    assert.deepEqual(
      list.map(({battle_id: id}) => id),
      Array.from({length: 30}, (_, i) => 32 - i),
    );
    const post = async (id) => (await device.ask('guild_chat/add_replay', {battle_id: id})).code === 1;
    assert.deepEqual([await post(2), await post(3)], [false, true]);
  } finally {
    await server.stop();
  }
});

test('bots reply', async () => {
  const server = await start();
  try {
    const device = await founder(server);
    const people = await server.admin('GET', 'people');
    await server.admin('POST', 'guild', {viewer_id: people[0].viewer_id, of: device.viewerId});
    await write(device, 'Is anybody here?');
    assert.equal((await log(device)).chat_message.length, 3, 'nobody must reply at once');
    await server.admin('POST', 'clock', {seconds: 10});
    assert.equal((await log(device)).chat_message.at(-1).viewer_id, people[0].viewer_id);
    await server.admin('POST', 'clock', {seconds: 100});
    assert.equal((await log(device)).chat_message.length, 4, "the server's people must not reply to each other");
    await write(device, 'Hello');
    await server.admin('POST', 'guild', {viewer_id: people[1].viewer_id, of: device.viewerId});
    const other = await new Device(server).signUp();
    const newest = async () => (await log(device)).chat_message.at(-1);
    other.language = 'Jpn';
    await other.signIn();
    for (const comes of [false, true]) {
      if (comes) await server.admin('POST', 'guild', {viewer_id: other.viewerId, of: device.viewerId});
      await server.admin('POST', 'clock', {seconds: 10});
      const {message_type: type, viewer_id: who} = await newest();
      assert.ok(
        [KINDS.text, KINDS.stamp].includes(type) && people.some(({viewer_id: id}) => id === who),
        comes ? 'a newcomer is welcomed' : 'though somebody has joined since',
      );
      if (comes)
        assert.equal(
          (await other.ask('friend/search_user', {search_viewer_id: who})).data.user_info.country_code,
          'JPN',
          'the reply must come from somebody with the same language',
        );
    }
  } finally {
    await server.stop();
  }
});
