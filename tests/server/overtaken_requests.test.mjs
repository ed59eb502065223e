// If a request in a room or gathering comes too late, because another player has just changed something, the player is
// told so and isn't sent back to the title.
import assert from 'node:assert/strict';
import {readFileSync} from 'node:fs';
import {after, before, test} from 'node:test';

import {newPlayer} from './device.mjs';
import {root, start} from './harness.mjs';

const SUCCESS = 1;
const TO_TITLE = '3';
const SERIES_WITH_BANS = 4;
const DRAFTS = 13;
const HOUR = 3600;
let server;
let own;
let other;
before(async () => {
  server = await start();
  own = await newPlayer(server);
  other = await newPlayer(server);
});
after(() => server.stop());

const ask = async (device, path, about) => {
  const {code, data} = await device.ask(path, about);
  assert.equal(code, 1, path);
  return data;
};
/** Puts two players into a new room. */
const meet = async (owner, visitor, rules) => {
  const {room_id} = await ask(owner, 'open_room/create_room', {battle_type: 6, deck_format: 1, ...rules});
  await ask(visitor, 'open_room/enter_room', {room_id});
  return {room_id};
};
const play = async (owner, visitor) => {
  const room = await meet(owner, visitor, {battle_rule: SERIES_WITH_BANS});
  for (const device of [own, other]) await ask(device, 'deck/deck_entry', {deck_no_list: [1, 2, 3]});
  return room;
};
const DECKS = {deck_list: {0: {deck_no: 1, deck_name: 'One'}}};
/** Puts players into a new gathering, which begins in an hour. */
const gather = async (owner, ...members) => {
  for (const device of [own, other]) {
    await device.ask('gathering/leave');
    await device.ask('gathering/interrupt');
  }
  const {
    headers: {servertime: now},
  } = await owner.ask('gathering/info');
  await ask(owner, 'gathering/create', {
    gathering_type: 2,
    tournament_format: 1,
    join_member_limit: 8,
    is_master_joined: 1,
    deck_format: 1,
    battle_type: 1,
    watch_type: 2,
    battle_begin_timestamp: now + HOUR,
    ...DECKS,
  });
  const {
    gathering: {id: gathering_id},
  } = await ask(owner, 'gathering/info');
  for (const member of members) await ask(member, 'gathering/join', {gathering_id, ...DECKS});
  return {gathering_id};
};
const inviteTo = async (owner, guest) => {
  await gather(owner);
  await ask(owner, 'gathering/send_invite', {target_viewer_id: guest.viewerId});
  const {
    invite_list: [{id: invite_id}],
  } = await ask(guest, 'gathering/receive_invite_list');
  return {invite_id};
};

const IN_ROOMS = /^(open_room(_battle)?|friend_battle)\/|^deck\/deck_entry/;
const INVITES = /^gathering\/.*(invite|kick)/;
const GUILDS = /^guild(_chat)?\/(?!create|.*(info|list|search|messages|log|replay))/;
const FRIENDS = /^(friend|beginner_mission)\/(?!.*info)/;
const ANYBODY = 1;
const BY_REQUEST = 2;
const REGULAR = 0;
const SUB_LEADER = 2;
/** Founds a guild after both players have left theirs. */
const found = async (leader, join_condition) => {
  for (const device of [own, other]) {
    await device.ask('guild/leave');
    await device.ask('guild/breakup');
  }
  await ask(leader, 'guild/create', {guild_name: 'Lamps', activity: 1, join_condition});
  const {
    guild: {
      detail: {guild_id},
    },
  } = await ask(leader, 'guild/info');
  return {guild_id};
};
/** Puts both players into a guild, where the other player posts a deck. */
const join = async (leader, member) => {
  const {guild_id} = await found(leader, ANYBODY);
  await ask(member, 'guild/join', {guild_id});
  await ask(other, 'guild_chat/add_deck', {deck_no: 1, deck_format: 1});
  const {chat_message: all} = await ask(own, 'guild_chat/messages', {start_message_id: 0, direction: 1});
  return {guild_id, message_id: all.find(({deck}) => deck).message_id};
};
const apart = async () => {
  for (const [one, two] of [
    [own, other],
    [other, own],
  ]) {
    await one.ask('friend/reject_friend', {friend_id: two.viewerId});
    await one.ask('friend/cancel_apply', {apply_id: two.viewerId});
  }
};
const ASKED = {deck_no: 1, deck_no_list: [1, 2, 3], entry_num: 1};
/** begin: creates a state and then changes it. Returns the request's parameters according to the old state. */
const CASES = {
  'the visitor leaves': {
    requests: IN_ROOMS,
    begin: async () => {
      await play(own, other);
      await ask(other, 'open_room/leave_room');
    },
  },
  'the owner closes the room': {
    requests: IN_ROOMS,
    begin: async () => {
      const room = await play(other, own);
      await ask(other, 'open_room/close_room');
      return room;
    },
  },
  'the visitor leaves during a draft': {
    requests: /^open_room_two_pick_battle\//,
    begin: async () => {
      await meet(own, other, {battle_type: DRAFTS, deck_format: 10, two_pick_type: 1});
      const {
        candidate_class_ids: [class_id],
      } = await ask(own, 'open_room_two_pick_battle/begin_create_deck');
      await ask(other, 'open_room/leave_room');
      return {class_id};
    },
  },
  'the gathering is called off': {
    requests: /^gathering(?!_chat\/add_replay)/, // the player has no replay to add
    begin: async () => {
      const gathering = await gather(other, own);
      await ask(other, 'gathering/interrupt');
      return gathering;
    },
  },
  'the other player is invited already': {requests: INVITES, begin: () => inviteTo(own, other)},
  'the invited player comes': {
    requests: INVITES,
    begin: async () => {
      const invitation = await inviteTo(own, other);
      const {
        gathering: {id: gathering_id},
      } = await ask(own, 'gathering/info');
      await ask(other, 'gathering/join', {gathering_id, ...DECKS});
      return invitation;
    },
  },
  'a member leaves': {
    requests: INVITES,
    begin: async () => {
      await gather(own, other);
      await ask(other, 'gathering/leave');
    },
  },
  'the gathering begins': {
    requests: INVITES,
    begin: async () => {
      const invitation = await inviteTo(own, other);
      await server.admin('POST', 'clock', {seconds: HOUR});
      return invitation;
    },
  },
  'the player is removed from the guild': {
    requests: GUILDS,
    begin: async () => {
      const posted = await join(other, own);
      await ask(other, 'guild/remove', {remove_viewer_id: own.viewerId});
      return posted;
    },
  },
  'the player no longer leads the guild': {
    requests: GUILDS,
    begin: async () => {
      const posted = await join(other, own);
      for (const role_id of [SUB_LEADER, REGULAR])
        await ask(other, 'guild/change_role', {target_viewer_id: own.viewerId, role_id});
      return posted;
    },
  },
  'a member leaves the guild': {
    requests: GUILDS,
    begin: async () => {
      const posted = await join(own, other);
      await ask(other, 'guild/leave');
      return posted;
    },
  },
  'an applicant cancels the request': {
    requests: GUILDS,
    begin: async () => {
      const {guild_id} = await found(own, BY_REQUEST);
      await ask(other, 'guild/join', {guild_id});
      await ask(other, 'guild/cancel_join_request');
      return {guild_id, request_viewer_id: other.viewerId};
    },
  },
  'the other player cancels a friend request': {
    requests: FRIENDS,
    begin: async () => {
      await apart();
      await ask(other, 'friend/send_apply', {friend_id: own.viewerId});
      await ask(other, 'friend/cancel_apply', {apply_id: own.viewerId});
      return {apply_id: other.viewerId};
    },
  },
  'the other player accepts a friend request': {
    requests: FRIENDS,
    begin: async () => {
      await apart();
      await ask(own, 'friend/send_apply', {friend_id: other.viewerId});
      await ask(other, 'friend/approve_apply', {apply_id: own.viewerId});
      return {apply_id: other.viewerId};
    },
  },
  'the invitation is cancelled': {
    requests: /^gathering\/(join|reject_invite)/,
    begin: async () => {
      const invitation = await inviteTo(other, own);
      await ask(other, 'gathering/cancel_invite', invitation);
      return invitation;
    },
  },
};

test('no request is sent to the title because another player was faster', async () => {
  const paths = Object.keys(await server.admin('GET', 'requests'));
  const sent = [];
  const dialogs = readFileSync(`${root}content/app/CSV/error_dialog.csv`, 'utf8')
    .split('\n')
    .map((row) => row.split(','));
  const isTold = (code) => dialogs.some(([id, , , , button]) => id === String(code) && button !== TO_TITLE);
  for (const [name, {requests, begin}] of Object.entries(CASES)) {
    const asked = paths.filter((path) => requests.test(path));
    assert.ok(asked.length, name);
    for (const path of asked) {
      const known = await begin();
      const about = {
        ...ASKED,
        friend_viewer_id: other.viewerId,
        target_viewer_id: other.viewerId,
        receive_viewer_id: own.viewerId,
        friend_id: other.viewerId,
        search_viewer_id: other.viewerId,
        invited_viewer_id: other.viewerId,
        remove_viewer_id: other.viewerId,
        request_viewer_id: other.viewerId,
        role_id: SUB_LEADER,
        invite_id: 1,
        emblem_id: 100000101,
        guild_name: 'Lamps',
        activity: 1,
        join_condition: 1,
        type: 0,
        message: 'Hello',
        deck_format: 1,
        ...known,
      };
      const {code} = await own.ask(path, about);
      if (code !== SUCCESS && !isTold(code)) sent.push(`${name}: ${path}, ${code}`);
    }
  }
  assert.deepEqual(sent, []);
});
