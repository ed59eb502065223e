// How players make a room and enter it.
import {randomInt} from 'node:crypto';

import {chats, KINDS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';

import {friendship, profile, roomAddress, roomRules} from './describe.mjs';
import {isFull} from './presence.mjs';
import {addVisitor, findRoom, newPerson, newRoom, NO_SUCH_ROOM, ROOM, roomOf} from './room.mjs';

const FULL = 3;
const FIRST = 10000;
const LAST = 99999;
const TRIES = 100;

/** The rules that a device asks for, and what `admin/room` has planned for this room. */
const wishOf = (request, planned, {event, gathering, match, isPosted}, now) => {
  const number = (name, otherwise = 0) => Number(request[name]) || otherwise;
  return {
    battle_type: number('battle_type'),
    deck_format: number('deck_format'),
    battle_rule: number('battle_rule', 1),
    two_pick_type: number('two_pick_type'),
    can_friend_watch: number('can_friend_watch'),
    can_guild_watch: number('can_guild_watch'),
    is_deck_confirmable: Number(planned.is_deck_confirmable ?? 0),
    areHandsOpen: Boolean(planned.are_hands_open),
    event,
    gathering,
    match,
    isPosted: isPosted ?? Boolean(number('is_guild_chat')),
    aloneSince: now,
  };
};

/** watch(id): called for each new room. */
export function entrance(server, {leave, watch}) {
  const {battles, clock, players, store} = server;
  const talk = chats(server);
  let planned = {}; // by `admin/room`, for the next room: {number, is_deck_confirmable, are_hands_open}

  const freeNumber = () => {
    for (let tries = 0; tries < TRIES; tries++) {
      const number = String(planned.number ?? randomInt(FIRST, LAST + 1));
      delete planned.number;
      if (!findRoom(server, number)) return number;
    }
    throw new Refused();
  };
  const postInGuild = (player, id) => {
    const chat = server.rows('chats').guild.roomOf(player);
    if (chat) talk.say(chat, player, KINDS.room, {room: id});
  };
  /** more: {gathering, isPosted, match}. A player who makes a room again, after a broken line, gets the same one. */
  const create = (player, request, client, event, more = {}) => {
    const wish = wishOf(request, planned, {...more, event}, clock.now());
    const before = roomOf(server, player);
    const isSame = before?.owner === player.viewer_id && !before.visitor && !before.match;
    const id = isSame ? before.id : freeNumber();
    battles.last(player).leaveOtherDevice();
    if (!isSame) leave(player);
    if (wish.isPosted && !more.gathering) postInGuild(player, id);
    if (isSame) {
      Object.assign(before, wish, {turn: 1, people: {[player.viewer_id]: newPerson(clock.now())}});
    } else {
      store.put(ROOM, id, {id, ...newRoom(player.viewer_id, wish)});
      planned = {};
      watch(id);
    }
    player.rooms.id = id;
    return roomAddress(server, player, findRoom(server, id), client);
  };
  const enter = (player, {room_id: roomId}, client, event, gathering) => {
    const room = findRoom(server, roomId);
    const id = player.viewer_id;
    if (!room || room.owner === id || room.match || room.event !== event || room.gathering !== gathering)
      throw new Refused(NO_SUCH_ROOM);
    if (room.visitor !== id && isFull(room, clock.now())) return {result_reason: FULL};
    battles.last(player).leaveOtherDevice();
    if (room.visitor && room.visitor !== id) leave(players.get(room.visitor)); // has never come, or makes room
    leave(player); // perhaps this very room, because the device begins again
    if (room.sentOut) room.sentOut = 0;
    addVisitor(room, id, clock.now());
    player.rooms.id = room.id;
    return {
      result_reason: 0,
      ...friendship(player, players.get(room.owner)),
      oppo_info: profile(players.get(room.owner), room),
      ...roomRules(server, room, player),
      ...roomAddress(server, player, room, client),
    };
  };

  return {
    create,
    enter,
    plan: (next) => {
      planned = next;
    },
  };
}
