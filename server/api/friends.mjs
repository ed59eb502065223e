// Friends. A player sends a request, and its receiver accepts or rejects it. If both players send one, they become
// friends.
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';
import {BATTLE_TYPES} from '../battle/history.mjs';

import {payFriends, sendForFriends} from './newcomers.mjs';

export const MOST_FRIENDS = 100;
const MOST_SENT = 50; // open requests
const MOST_RECEIVED = 100;
const MOST_OPPONENTS = 30; // in the list of latest opponents
/** Result codes. */
const CODE = {
  full: 1551,
  otherFull: 1552,
  alreadyFriends: 1553,
  tooManySent: 1554,
  alreadySent: 1555,
  noPlayer: 1557,
  notAccepting: 1558, // the other player accepts no requests, or has received too many
  requestGone: 1559,
  noRequests: 1561,
};
/** "friend_status" */
const STATUS = {none: 0, friend: 1, sent: 2, received: 3};

const isFrom = (id) => (request) => request.id === id;
const isNotFrom = (id) => (request) => request.id !== id;
/** Deletes the request from `player` to `other`. */
const forget = (player, other) => {
  player.friends.asked = player.friends.asked.filter((id) => id !== other.viewer_id);
  other.friends.asking = other.friends.asking.filter(isNotFrom(player.viewer_id));
};
const befriend = (first, second) => {
  for (const [player, friend] of [
    [first, second],
    [second, first],
  ]) {
    if (!player.friends.ids.includes(friend.viewer_id)) player.friends.ids.push(friend.viewer_id);
    forget(player, friend);
  }
};
/** Ends a friendship. Both still get the rewards that they have earned for it. */
const part = (server, ...both) =>
  both.forEach((player, i) => {
    sendForFriends(server, player);
    player.friends.ids = player.friends.ids.filter((id) => id !== both[1 - i].viewer_id);
  });
const accept = (player, other) => {
  if (player.friends.ids.length >= MOST_FRIENDS) throw new Refused(CODE.full);
  if (other.friends.ids.length >= MOST_FRIENDS) throw new Refused(CODE.otherFull);
  befriend(player, other);
};
const stateOf = ({friends}, id) => {
  if (friends.asking.some(isFrom(id))) return STATUS.received;
  if (friends.ids.includes(id)) return STATUS.friend;
  return friends.asked.includes(id) ? STATUS.sent : STATUS.none;
};

/** Requests that only show something. The id of a request is the viewer id of the player who sent or received it. */
function friendLists({clock, players, store}) {
  const rowOf = (id, {time, isMission} = {}) =>
    describe(players.get(id), {
      id,
      last_play_time: clock.text(),
      create_time: clock.text(time),
      ...(isMission && {mission_type: 1}),
    });
  const schedule = ({newcomers: {begin, end}}) =>
    begin ? {mission_schedule: {begin_time: clock.text(begin), end_time: clock.text(end)}} : {};
  const requestOf = (player) => (id) => players.get(id).friends.asking.find(isFrom(player.viewer_id));
  const friendList = (player) => ({
    friends: player.friends.ids
      .map((id) => players.get(id))
      .map((friend) =>
        describe(friend, {
          is_friend: true,
          is_guild_member: Boolean(player.guild.id) && friend.guild.id === player.guild.id,
        }),
      ),
    friend_count: player.friends.ids.length,
    friend_max_count: MOST_FRIENDS,
  });
  const opponentList = (player) => ({
    histories: player.friends.played
      .filter(({id}) => players.isThere(id))
      .map(({id, time, battle_type, deck_format}) =>
        describe(players.get(id), {
          last_play_time: clock.text(),
          played_time: clock.text(time),
          battle_type,
          deck_format,
          friend_status: stateOf(player, id),
          friend_apply_id: id,
        }),
      ),
  });
  return {
    'friend/info': friendList,
    'friend/send_apply_info': (player) => ({
      send_applies: player.friends.asked.map((id) => rowOf(id, requestOf(player)(id))).reverse(),
      remaining_apply_count: MOST_SENT - player.friends.asked.length,
      send_apply_max_count: MOST_SENT,
      ...schedule(player),
    }),
    'friend/receive_apply_info': (player) => ({
      receive_applies: player.friends.asking.map((request) => rowOf(request.id, request)).reverse(),
      approve_apply_count: player.friends.ids.length,
      ...schedule(player),
    }),
    'friend/played_together_info': opponentList,
    'friend/search_user': (player, {search_viewer_id: id}) => ({
      user_info: store.get('viewer', Number(id))
        ? describe(players.get(Number(id)), {is_friend: player.friends.ids.includes(Number(id))})
        : {},
    }),
  };
}

export default (server) => {
  const {clock, players, store} = server;
  const find = (id) => {
    if (!store.get('viewer', Number(id))) throw new Refused(CODE.noPlayer);
    return players.get(Number(id));
  };
  const sendRequest = (player, {friend_id: id}) => {
    const other = find(id);
    const {friends} = player;
    if (other.viewer_id === player.viewer_id) throw new Refused(CODE.noPlayer);
    if (friends.ids.includes(other.viewer_id)) throw new Refused(CODE.alreadyFriends);
    if (friends.asking.some(isFrom(other.viewer_id))) return void accept(player, other);
    if (friends.asked.includes(other.viewer_id)) throw new Refused(CODE.alreadySent);
    if (friends.ids.length >= MOST_FRIENDS) throw new Refused(CODE.full);
    if (friends.asked.length >= MOST_SENT) throw new Refused(CODE.tooManySent);
    if (!other.options.receive_friend_apply || other.friends.asking.length >= MOST_RECEIVED)
      throw new Refused(CODE.notAccepting);
    friends.asked.push(other.viewer_id);
    other.friends.asking.push({id: player.viewer_id, time: Math.floor(clock.now())});
  };

  /** The player who sent this request. */
  const senderOf = (player, id) => {
    if (!player.friends.asking.some(isFrom(Number(id)))) throw new Refused(CODE.requestGone);
    return players.get(Number(id));
  };

  /** The player's opponent in the last battle. Against the AI, this is the bot whose name it uses. */
  const lastOpponent = ({battle, viewer_id: playerId}) => {
    const last = store.get('battle', battle.id);
    return last?.isOnDevice ? battle.start?.self_info.oppoId : last?.players.find((id) => id !== playerId);
  };

  return {
    // asked: players to whom a request was sent; asking: {id, time} of received requests
    newcomer: () => ({ids: [], asked: [], asking: [], played: []}),
    requests: {
      ...friendLists(server),
      'friend/send_apply': sendRequest,
      'friend/cancel_apply': (player, {apply_id: id}) => {
        if (!player.friends.asked.includes(Number(id))) throw new Refused(CODE.requestGone);
        forget(player, players.get(Number(id)));
      },
      'friend/cancel_apply_all': (player) => {
        if (!player.friends.asked.length) throw new Refused(CODE.noRequests); // all requests may have been accepted by now
        for (const id of player.friends.asked) forget(player, players.get(id));
      },
      'friend/approve_apply': (player, {apply_id: id}) => {
        accept(player, senderOf(player, id));
        const rewards = payFriends(server, player);
        return rewards.length ? {rewards} : {};
      },
      'friend/reject_apply': (player, {apply_id: id}) => forget(senderOf(player, id), player),
      'friend/reject_apply_all': (player) => {
        if (!player.friends.asking.length) throw new Refused(CODE.requestGone);
        for (const {id} of player.friends.asking) forget(players.get(id), player);
      },
      'friend/reject_friend': (player, {friend_id: id}) => {
        if (!player.friends.ids.includes(Number(id))) throw new Refused(CODE.noPlayer);
        part(server, player, players.get(Number(id)));
      },
    },
    forgets: {
      friends: (player) => {
        const {ids, asked, asking} = player.friends;
        for (const id of ids) part(server, player, players.get(id));
        for (const id of [...asked]) forget(player, players.get(id));
        for (const {id} of [...asking]) forget(players.get(id), player);
      },
    },
    home: ({friends}) => ({receive_friend_apply_count: friends.asking.length}),
    /** Keeps the latest opponents, each of them once. */
    battleEnds: (player, {kind, format}) => {
      const {battle, friends} = player;
      const id = battle.kind === kind && BATTLE_TYPES[kind] ? lastOpponent(player) : undefined;
      if (id)
        friends.played = [
          {id, time: Math.floor(clock.now()), battle_type: BATTLE_TYPES[kind], deck_format: format},
          ...friends.played.filter(isNotFrom(id)),
        ].slice(0, MOST_OPPONENTS);
      return {};
    },
    admin: {'POST friends': ({viewer_ids: both}) => befriend(...both.map(find))},
  };
};
