// How players make a room, enter it and leave it, and how they are sent out.
import {randomInt} from 'node:crypto';

import {chats, KINDS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';

import {isComing, isFull} from './presence.mjs';
import {letGo, newPerson, newRoom, takeIn, waitsFor} from './room.mjs';

const ROOM = 'room';
const NO_SUCH_ROOM = 1751;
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

/** leaveMatchRoom(room, id): for rooms of matches; watch(id): called for each new room. */
export function entrance(
  server,
  {address, find, friendship, leaveMatchRoom, needRoom, presence, profile, roomOf, rules, watch},
) {
  const {battles, clock, players, store} = server;
  const {flush, seat, tell} = presence;
  const talk = chats(server);
  let planned = {}; // by `admin/room`, for the next room: {number, is_deck_confirmable, are_hands_open}

  // ---- entering
  const freeNumber = () => {
    for (let tries = 0; tries < TRIES; tries++) {
      const number = String(planned.number ?? randomInt(FIRST, LAST + 1));
      delete planned.number;
      if (!find(number)) return number;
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
    const before = roomOf(player);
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
    return address(player, find(id), client);
  };
  const enter = (player, {room_id: roomId}, client, event, gathering) => {
    const room = find(roomId);
    const id = player.viewer_id;
    if (!room || room.owner === id || room.match || room.event !== event || room.gathering !== gathering)
      throw new Refused(NO_SUCH_ROOM);
    if (room.visitor !== id && isFull(room, clock.now())) return {result_reason: FULL};
    battles.last(player).leaveOtherDevice();
    if (room.visitor && room.visitor !== id) leave(players.get(room.visitor)); // has never come, or makes room
    leave(player); // perhaps this very room, because the device begins again
    if (room.sentOut) room.sentOut = 0;
    takeIn(room, id, clock.now());
    player.rooms.id = room.id;
    return {
      result_reason: 0,
      ...friendship(player, players.get(room.owner)),
      oppo_info: profile(players.get(room.owner), room),
      ...rules(room, player),
      ...address(player, room, client),
    };
  };

  // ---- leaving
  /** Only a battle of this room. The player may have gone home long ago, and play elsewhere. */
  const leaveBattle = (room, player) => {
    const last = battles.last(player);
    if (last.isAt(room.id)) last.forfeit();
  };
  /** If the owner leaves, the room is closed. */
  const leave = (player) => {
    const room = roomOf(player);
    const id = player.viewer_id;
    player.rooms.id = '';
    if (!room) return;
    leaveBattle(room, player);
    if (room.match) return void leaveMatchRoom(room, id);
    if (room.visitor === id) {
      const isKnown = !isComing(room.people[id]);
      if (isKnown && !room.battles && waitsFor(room)?.id !== room.owner) player.rooms.left = room.id;
      letGo(room, clock.now());
      return void (isKnown && tell(room, room.owner, {uri: 'Leave'}));
    }
    if (room.visitor) {
      tell(room, room.visitor, {uri: 'Release'});
      flush(room, room.visitor);
      players.get(room.visitor).rooms.id = '';
    }
    store.remove(ROOM, room.id);
  };

  // ---- sending out
  /** The owner sends the visitor out. */
  const kick = (player) => {
    const room = needRoom(player);
    if (room.owner !== player.viewer_id || room.match) throw new Refused(); // a match belongs to both players
    leaveBattle(room, player);
    const {sentOut = room.visitor} = room;
    delete room.sentOut;
    if (room.visitor && room.visitor !== sentOut) return {room_result: 0}; // another visitor has come meanwhile
    if (room.visitor) {
      flush(room, room.visitor);
      players.get(room.visitor).rooms.id = '';
      letGo(room, clock.now());
      room.unwanted = sentOut;
    }
    return {room_result: 1};
  };
  /** The player is offline, and finds out on coming back. visitorMessage: what a visitor gets. */
  const tellOut = (room, id, visitorMessage = {uri: 'Kick', resultCode: 1}) => {
    tell(room, id, id === room.owner ? {uri: 'ForceRelease'} : visitorMessage);
    flush(room, id);
  };
  /** Asked by the opponent. It only happens if the player is offline. Returns whether it has. */
  const sendOut = (room, id) => {
    if (seat(room, id).status !== 'OFFLINE') return false;
    tellOut(room, id);
    leave(players.get(id));
    return true;
  };
  /** The visitor closes the room because the owner is offline. */
  const forceClose = (player) => {
    const room = roomOf(player);
    return {room_result: Number(!room || sendOut(room, room.owner))};
  };
  /** At midnight. Removes a room whose players are away. Others go on. */
  const closeIfEmpty = (room) => {
    const ids = Object.keys(room.people).map(Number);
    const seats = ids.filter((id) => players.hasDevice(id)).map((id) => seat(room, id));
    const isEmpty = seats.every(({socket}) => !socket);
    // After a restart of the server, or once a seat was removed, an absent player seems to be on the way. So the room
    // stays until the second midnight.
    const isOver = seats.length && isEmpty && (room.wasEmpty || seats.every(({status}) => status === 'OFFLINE'));
    room.wasEmpty = isEmpty;
    if (!isOver) return;
    const leaving = room.match ? ids : [room.owner];
    for (const id of leaving) tellOut(room, id, {uri: 'Release'}); // a device that is alone ignores "Kick"
    for (const id of leaving) leave(players.get(id));
  };

  return {
    closeIfEmpty,
    create,
    enter,
    forceClose,
    kick,
    leave,
    plan: (next) => {
      planned = next;
    },
    sendOut,
  };
}
