// The room of a match. Either player may enter first, and both may leave and come back until the match is decided. The
// clocks of the match depend on who is there (gatherings/match_clocks.mjs).
import {Refused} from '../base/refused.mjs';

import {friendship, profile, roomAddress, roomRules} from './describe.mjs';
import {isComing, isMissing} from './presence.mjs';
import {addVisitor, findRoom, needRoom, newPerson, opponentOf, ROOM, seriesOf, waitingPlayer} from './room.mjs';

const NO_MATCH = 5315;
const ROOM_OF_MATCH = 'match room';

/** Both players choose again. The score stays. */
const forgetDecks = (room) => {
  for (const person of Object.values(room.people))
    Object.assign(person, {isReady: false, list: undefined, ban: undefined, ...(seriesOf(room) && {deck: undefined})});
};

export function matchRooms(server, {leave, open, presence, rulesOf, sendOut}) {
  const {battles, clock, lines, players, store} = server;
  const gatherings = () => server.rows('gatherings');
  const keyOf = (gathering, match) => `${gathering} ${match}`;
  const roomOfMatch = (gathering, match) => findRoom(server, store.get(ROOM_OF_MATCH, keyOf(gathering, match))?.room);
  const remove = (room) => {
    store.remove(ROOM, room.id);
    store.remove(ROOM_OF_MATCH, keyOf(room.gathering, room.match));
  };

  /**
   * Since when the match waits for a player who isn't in its room, or has done less there than the opponent. Nothing if
   * it doesn't wait. Bots come as soon as a player is there.
   */
  const awaitedSince = (room, id) => {
    const {[id]: person, ...rest} = room.people;
    const now = clock.now();
    if (!person) return players.hasDevice(id) || Object.keys(rest).length ? now : undefined;
    if (isComing(person)) return isMissing(person, now) ? person.presence.since : undefined;
    const {lastSignAt, socket} = lines.seat(room.id, {viewerId: id});
    if (!socket) return lastSignAt; // for example, the player looks at the result of the last game
    const waits = waitingPlayer(room);
    return waits && waits.id !== id ? waits.since : undefined;
  };
  const updateClocks = (room) => {
    if (!room?.match) return;
    const battle = battles.live(room.battle);
    const isPlayed = battle && !battle.results;
    gatherings().updateClocks(room.gathering, room.match, isPlayed ? undefined : (id) => awaitedSince(room, id));
  };

  const restoreScore = (room, match) => {
    for (const [id, person] of Object.entries(room.people)) person.results = match.results?.[id] ?? [];
  };
  /** The player is the first one, and owns the room. */
  const makeRoom = (player, gathering, match, client) => {
    const answer = open(player, gathering, client, {match: match.id});
    const room = findRoom(server, answer.room_id);
    store.put(ROOM_OF_MATCH, keyOf(gathering.id, match.id), {room: room.id});
    restoreScore(room, match);
    updateClocks(room);
    return {...answer, is_owner: 1, result_reason: 0};
  };
  /** The opponent is there. The player may have owned the room before. */
  const joinRoom = (player, gathering, match, client) => {
    const id = player.viewer_id;
    const room = roomOfMatch(gathering.id, match.id);
    const isOwner = room.owner === id;
    forgetDecks(room);
    Object.assign(room, rulesOf(gathering));
    if (isOwner) room.people[id] = newPerson(clock.now(), 'coming');
    else addVisitor(room, id, clock.now());
    restoreScore(room, match);
    updateClocks(room);
    player.rooms.id = room.id;
    const opponent = players.get(opponentOf(room, id));
    return {
      is_owner: Number(isOwner),
      result_reason: 0,
      ...friendship(player, opponent),
      oppo_info: profile(opponent, room),
      ...roomRules(server, room, player),
      ...roomAddress(server, player, room, client),
    };
  };
  const enter = (player, _, client) => {
    const {gathering, match: before} = gatherings().placeOf(player);
    if (!before) throw new Refused(NO_MATCH);
    battles.last(player).leaveOtherDevice();
    leave(player); // the device begins again
    // A game that is lost by this counts, even if it decides the match. So this returns a code instead of throwing it.
    const {match} = gatherings().isDecided(gathering.id) ? {} : gatherings().placeOf(player);
    if (!match) return {code: NO_MATCH, data: {}};
    gatherings().hasVisited(gathering.id, match.id, player.viewer_id);
    const room = roomOfMatch(gathering.id, match.id);
    const opponent = match.players.find((id) => id !== player.viewer_id);
    if (room?.people[opponent]) return joinRoom(player, gathering, match, client);
    if (room) remove(room);
    return makeRoom(player, gathering, match, client);
  };
  /** A player leaves the room, but not the match. The score stays with the match. */
  const leaveRoom = (room, id) => {
    gatherings().hasVisited(room.gathering, room.match, id);
    forgetDecks(room);
    delete room.people[id];
    if (room.visitor === id) Object.assign(room, {visitor: 0, leaves: room.leaves + 1});
    else room.ownerLeaves = (room.ownerLeaves ?? 0) + 1;
    Object.assign(room, {battle: '', said: [], aloneSince: clock.now()});
    updateClocks(room);
    const [opponent] = Object.keys(room.people).map(Number);
    if (opponent && players.hasDevice(opponent)) return presence.tell(room, opponent, {uri: 'Leave'});
    if (opponent) players.get(opponent).rooms.id = ''; // a bot comes again once a player is there
    return remove(room);
  };

  return {
    leaveRoom,
    roomOfMatch,
    updateClocks,
    requests: {
      'gathering_room/enter_room_for_tournament': enter,
      'gathering_room/leave_room_for_tournament': (player) => {
        leave(player);
        return {result_reason: 9, room_result: 1};
      },
      'gathering_room/force_kick_room_for_tournament': (player) => {
        const room = needRoom(server, player);
        const opponent = opponentOf(room, player.viewer_id);
        return {room_result: Number(!room.people[opponent] || sendOut(room, opponent))};
      },
    },
  };
}
