// Friends. A player sends a request, and its receiver accepts or rejects it. If both players send one, they become
// friends.
import {describe} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';
import {BATTLE_TYPES} from '../battle/history.mjs';

import {payFriends, sendForFriends} from './newcomers.mjs';

export const MOST_FRIENDS = 100;
const MOST_ASKED = 50;
const MOST_ASKING = 100;
const LATEST = 30;
const FULL = 1551;
const OTHER_FULL = 1552;
const FRIENDS_ALREADY = 1553;
const ASKED_TOO_MANY = 1554;
const ASKED_ALREADY = 1555;
const NOBODY = 1557;
const HE_IS_ASKED_TOO_MUCH = 1558;
const GONE = 1559;
const NONE_LEFT = 1561;
const STATES = {none: 0, friend: 1, asked: 2, asking: 3};

export default (server) => {
  const {clock, players, store} = server;
  const isOther =
    (id) =>
    ({id: one}) =>
      one !== id;
  const is =
    (id) =>
    ({id: one}) =>
      one === id;
  const forget = (player, other) => {
    // deletes the request from `player` to `other`
    player.friends.asked = player.friends.asked.filter((id) => id !== other.viewer_id);
    other.friends.asking = other.friends.asking.filter(isOther(player.viewer_id));
  };
  const befriend = (one, other) => {
    for (const [player, friend] of [
      [one, other],
      [other, one],
    ]) {
      if (!player.friends.ids.includes(friend.viewer_id)) player.friends.ids.push(friend.viewer_id);
      forget(player, friend);
    }
  };
  /** Ends a friendship. Both still get the rewards that they have earned for it. */
  const part = (...both) =>
    both.forEach((one, i) => {
      sendForFriends(server, one);
      one.friends.ids = one.friends.ids.filter((id) => id !== both[1 - i].viewer_id);
    });
  const find = (id) => {
    if (!store.get('viewer', Number(id))) throw new Refused(NOBODY);
    return players.get(Number(id));
  };
  const accept = (player, other) => {
    if (player.friends.ids.length >= MOST_FRIENDS) throw new Refused(FULL);
    if (other.friends.ids.length >= MOST_FRIENDS) throw new Refused(OTHER_FULL);
    befriend(player, other);
  };
  const ask = (player, {friend_id: id}) => {
    const other = find(id);
    const {friends} = player;
    const {viewer_id: own} = player;
    if (other.viewer_id === own) throw new Refused(NOBODY);
    if (friends.ids.includes(other.viewer_id)) throw new Refused(FRIENDS_ALREADY);
    if (friends.asking.some(is(other.viewer_id))) return void accept(player, other);
    if (friends.asked.includes(other.viewer_id)) throw new Refused(ASKED_ALREADY);
    if (friends.ids.length >= MOST_FRIENDS) throw new Refused(FULL);
    if (friends.asked.length >= MOST_ASKED) throw new Refused(ASKED_TOO_MANY);
    if (!other.options.receive_friend_apply || other.friends.asking.length >= MOST_ASKING)
      throw new Refused(HE_IS_ASKED_TOO_MUCH);
    friends.asked.push(other.viewer_id);
    other.friends.asking.push({id: own, time: Math.floor(clock.now())});
  };

  // ---- answers; the id of a request is the viewer id of the player who sent or received it
  const rowOf = (id, {time, isMission} = {}) =>
    describe(players.get(id), {
      id,
      last_play_time: clock.text(),
      create_time: clock.text(time),
      ...(isMission && {mission_type: 1}),
    });
  const schedule = ({newcomers: {begin, end}}) =>
    begin ? {mission_schedule: {begin_time: clock.text(begin), end_time: clock.text(end)}} : {};
  const askedBy = (player) => (id) => players.get(id).friends.asking.find(is(player.viewer_id));
  const stateOf = ({friends}, id) =>
    friends.asking.some(is(id))
      ? STATES.asking
      : friends.ids.includes(id)
        ? STATES.friend
        : friends.asked.includes(id)
          ? STATES.asked
          : STATES.none;
  /** The player who sent this request. */
  const asking = (player, id) => {
    if (!player.friends.asking.some(is(Number(id)))) throw new Refused(GONE);
    return players.get(Number(id));
  };

  return {
    // asked: players to whom a request was sent; asking: {id, time} of received requests
    newcomer: () => ({ids: [], asked: [], asking: [], played: []}),
    requests: {
      'friend/info': (player) => ({
        friends: player.friends.ids.map((id) =>
          describe(players.get(id), {
            is_friend: true,
            is_guild_member: Boolean(player.guild.id) && players.get(id).guild.id === player.guild.id,
          }),
        ),
        friend_count: player.friends.ids.length,
        friend_max_count: MOST_FRIENDS,
      }),
      'friend/send_apply_info': (player) => ({
        send_applies: player.friends.asked.map((id) => rowOf(id, askedBy(player)(id))).reverse(),
        remaining_apply_count: MOST_ASKED - player.friends.asked.length,
        send_apply_max_count: MOST_ASKED,
        ...schedule(player),
      }),
      'friend/receive_apply_info': (player) => ({
        receive_applies: player.friends.asking.map((one) => rowOf(one.id, one)).reverse(),
        approve_apply_count: player.friends.ids.length,
        ...schedule(player),
      }),
      'friend/played_together_info': (player) => ({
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
      }),
      'friend/search_user': (player, {search_viewer_id: id}) => ({
        user_info: store.get('viewer', Number(id))
          ? describe(players.get(Number(id)), {is_friend: player.friends.ids.includes(Number(id))})
          : {},
      }),
      'friend/send_apply': ask,
      'friend/cancel_apply': (player, {apply_id: id}) => {
        if (!player.friends.asked.includes(Number(id))) throw new Refused(GONE);
        forget(player, players.get(Number(id)));
      },
      'friend/cancel_apply_all': (player) => {
        if (!player.friends.asked.length) throw new Refused(NONE_LEFT); // all requests may have been accepted by now
        for (const id of player.friends.asked) forget(player, players.get(id));
      },
      'friend/approve_apply': (player, {apply_id: id}) => {
        accept(player, asking(player, id));
        const rewards = payFriends(server, player);
        return rewards.length ? {rewards} : {};
      },
      'friend/reject_apply': (player, {apply_id: id}) => forget(asking(player, id), player),
      'friend/reject_apply_all': (player) => {
        if (!player.friends.asking.length) throw new Refused(GONE);
        for (const {id} of player.friends.asking) forget(players.get(id), player);
      },
      'friend/reject_friend': (player, {friend_id: id}) => {
        if (!player.friends.ids.includes(Number(id))) throw new Refused(NOBODY);
        part(player, players.get(Number(id)));
      },
    },
    forgets: {
      friends: (player) => {
        const {ids, asked, asking} = player.friends;
        for (const id of ids) part(player, players.get(id));
        for (const id of [...asked]) forget(player, players.get(id));
        for (const {id} of [...asking]) forget(players.get(id), player);
      },
    },
    home: ({friends}) => ({receive_friend_apply_count: friends.asking.length}),
    /**
     * Keeps the latest opponents, each of them once. In matches against the AI, this is the simulated player whose name
     * it uses.
     */
    battleEnds: (player, {kind, format}) => {
      const {battle, friends} = player;
      const kept = battle.kind === kind && BATTLE_TYPES[kind] ? store.get('battle', battle.id) : undefined;
      const id = kept?.isOnDevice
        ? battle.start?.self_info.oppoId
        : kept?.players.find((one) => one !== player.viewer_id);
      if (id)
        friends.played = [
          {id, time: Math.floor(clock.now()), battle_type: BATTLE_TYPES[kind], deck_format: format},
          ...friends.played.filter(isOther(id)),
        ].slice(0, LATEST);
      return {};
    },
    admin: {'POST friends': ({viewer_ids: [one, other]}) => befriend(find(one), find(other))},
  };
};
