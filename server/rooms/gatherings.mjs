// Rooms of gatherings. A member who wants a free battle gets a room in which another member waits, or else a new one, to
// which a bot comes. Rooms of matches are in matches.mjs.
import {chats, KINDS} from '../base/chats.mjs';
import {Refused} from '../base/refused.mjs';
import {chatOf} from '../gatherings/gathering.mjs';

import {matchRooms} from './matches.mjs';
import {isFull, isHere} from './presence.mjs';
import {isOver, opponentOf, roomOf, seriesOf, wins} from './room.mjs';

const OPEN_ROOM = 6;
const NO_MATCH = 5315;
const ABSENT_OWNER = 30; // seconds without a sign, after which others only go to the owner if nobody else waits

const rulesOf = ({deck_format, battle_rule}) => ({battle_type: OPEN_ROOM, deck_format, battle_rule});
const idsOf = ({members}) => members.map(({viewer_id: id}) => id);

export function gatheringRooms(server, rooms) {
  const {bots, create, enter, presence} = rooms;
  const {battles, clock, lines, players, store} = server;
  const talk = chats(server);
  const gatherings = () => server.rows('gatherings');
  const open = (player, gathering, client, {match, isPosted = false} = {}) =>
    create(player, rulesOf(gathering), client, '', {gathering: gathering.id, isPosted, match});
  const matches = matchRooms(server, {...rooms, open, rulesOf});

  /** Tells the player why it is no use to wait here, if that is so. The device then leaves. Returns whether it is so. */
  const check = (room, id) => {
    const battle = battles.live(room.battle);
    const isPlaying = battle && !battle.results;
    if (!room.gathering || isPlaying || !isHere(room.people[id]) || !players.hasDevice(id)) return false;
    const resultCode = gatherings().reasonToLeave(room.gathering, room.match, id);
    if (resultCode) presence.tell(room, id, {uri: 'CheckGatheringRoom', resultCode});
    return Boolean(resultCode);
  };
  /** Members that could come to this player. */
  const mayCome = ({gathering: id, match: number}, player) => {
    if (gatherings().isDecided(id, number) || gatherings().reasonToLeave(id, number, player.viewer_id)) return [];
    const {gathering, match} = gatherings().placeOf(player);
    return match ? match.players : idsOf(gathering);
  };

  const makePostedRoom = (player, _, client) => {
    const {gathering} = gatherings().placeOf(player);
    if (gathering.bracket) throw new Refused(NO_MATCH);
    const {id: formerId, gathering: formerGathering} = roomOf(server, player) ?? {};
    const answer = open(player, gathering, client, {isPosted: true});
    const isRepeated = answer.room_id === formerId && formerGathering === gathering.id;
    if (!isRepeated) talk.say(chatOf(gathering), player, KINDS.room, {room: answer.room_id});
    return answer;
  };
  /** Finds a room in which another member waits, or makes one. */
  const enterAny = (player, _, client) => {
    const {gathering} = gatherings().placeOf(player);
    const isOpen = (room) =>
      room.gathering === gathering.id &&
      !room.match &&
      room.owner !== player.viewer_id &&
      !isFull(room, clock.now()) &&
      !presence.isGone(room, room.owner);
    const awayOf = ({id, owner}) => lines.seat(id, {viewerId: owner}).away;
    const candidates = store
      .list('room')
      .map(([, room]) => room)
      .filter(isOpen);
    // An owner who may be away is still better than a new room to which nobody could come.
    const room =
      candidates.find((candidate) => candidate.id !== player.rooms.left && awayOf(candidate) < ABSENT_OWNER) ??
      (bots.anyFree(idsOf(gathering)) ? undefined : candidates.sort((a, b) => awayOf(a) - awayOf(b))[0]);
    if (room) return {...enter(player, {room_id: room.id}, client, '', gathering.id), is_owner: 0};
    return {...open(player, gathering, client), is_owner: 1, result_reason: 0};
  };

  return {
    check,
    mayCome,
    updateClocks: matches.updateClocks,
    leaveMatchRoom: matches.leaveRoom,
    /** A game has ended with a winner. ids: of both players; outcomes: see OUTCOME in battle/results.mjs. */
    countGame(room, ids, outcomes) {
      const {gathering, match} = room;
      if (!gathering) return;
      if (match)
        gatherings().endGame(gathering, match, Object.fromEntries(ids.map((id) => [id, room.people[id].results])));
      const winner = seriesOf(room)
        ? isOver(room) && ids.find((id) => wins(room, id) > wins(room, opponentOf(room, id)))
        : ids[outcomes.indexOf(1)];
      if (winner) gatherings().won(gathering, match, winner, battles.live(room.battle).history.begun);
    },
    /** A game has ended without a winner. */
    endGame: ({gathering, match}) => {
      if (match) gatherings().endGame(gathering, match);
    },
    /** A game hasn't begun because of this player. */
    penalize: ({gathering, match}, id) => {
      if (match) gatherings().penalize(gathering, match, id);
    },
    settled: (room) => (room.gathering ? {is_settled: Number(gatherings().isDecided(room.gathering, room.match))} : {}),
    /** What the device is told of the gathering, unless that was called off. */
    tell: (room, player) => {
      const gathering = room.gathering && gatherings().describe(room.gathering, player);
      return gathering ? {gathering} : {};
    },
    requests: {
      'gathering_room/create_room': makePostedRoom,
      'gathering_room/enter_room': (player, request, client) =>
        enter(player, request, client, '', gatherings().placeOf(player).gathering.id),
      'gathering_room/enter_vacancy_room': enterAny,
      ...matches.requests,
    },
    /** For gatherings. */
    rooms: {ofMatch: (gathering, match) => matches.roomOfMatch(gathering, match)?.id},
  };
}
