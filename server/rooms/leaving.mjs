// How players leave a room, and how they are sent out.
import {Refused} from '../base/refused.mjs';

import {isComing} from './presence.mjs';
import {needRoom, removeVisitor, ROOM, roomOf, waitingPlayer} from './room.mjs';

/** leaveMatchRoom(room, id): for rooms of matches. */
export function roomExit(server, {leaveMatchRoom, presence}) {
  const {battles, clock, players, store} = server;
  const {flush, seat, tell} = presence;

  /** Only a battle of this room. The player may have gone home long ago, and play elsewhere. */
  const leaveBattle = (room, player) => {
    const last = battles.last(player);
    if (last.isAt(room.id)) last.forfeit();
  };
  /** If the owner leaves, the room is closed. */
  const leave = (player) => {
    const room = roomOf(server, player);
    const id = player.viewer_id;
    player.rooms.id = '';
    if (!room) return;
    leaveBattle(room, player);
    if (room.match) return void leaveMatchRoom(room, id);
    if (room.visitor === id) {
      const isKnown = !isComing(room.people[id]);
      if (isKnown && !room.battles && waitingPlayer(room)?.id !== room.owner) player.rooms.left = room.id;
      removeVisitor(room, clock.now());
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
    const room = needRoom(server, player);
    if (room.owner !== player.viewer_id || room.match) throw new Refused(); // a match belongs to both players
    leaveBattle(room, player);
    const {sentOut = room.visitor} = room;
    delete room.sentOut;
    if (room.visitor && room.visitor !== sentOut) return {room_result: 0}; // another visitor has come meanwhile
    if (room.visitor) {
      flush(room, room.visitor);
      players.get(room.visitor).rooms.id = '';
      removeVisitor(room, clock.now());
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
    const room = roomOf(server, player);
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

  return {closeIfEmpty, forceClose, kick, leave, sendOut};
}
