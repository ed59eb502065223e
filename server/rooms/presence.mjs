// Where the players of a room are, how messages reach them, and whether a place is free.
//
// `presence.is` of a player:
// - coming: let in. The opponent hears of it once the player is here.
// - expected: has yet to open a line, but the opponent knows the player. This is the owner of a new room, or a player
//   whose program was restarted.
// - here: the device shows the room, and gets each message at once.
// - playing: in a battle of this room, or looking at its result.
// - cutOff: was here when the server was restarted. The next sign of the old line leads back.
//
// The device's first message on a new line (RoomCreate, RoomEntry, GatheringEntry, Reenter) leads from each state to
// "here".
//
// Another visitor may take the place of a player who is "coming" for more than 125 s. Others may be sent out by the
// opponent: after 125 s without a sign, or 600 s after a battle (realtime/seat.mjs).
//
// `queue` of a player holds all messages that the device hasn't confirmed. Those with a number were sent. The others
// wait until the player is here.
import {isOver, opponentOf} from './room.mjs';

const PLACE_KEPT = 125; // seconds for which a place is kept for a player who was let in

export const isHere = ({presence}) => presence.is === 'here';
/** Let in, but the opponent hasn't heard of it yet. */
export const isComing = ({presence}) => presence.is === 'coming';
/** Let in and too late, as when the line has failed. The opponent can't send such a player out, so others may come. */
export const isMissing = (person, now) => isComing(person) && now - person.presence.since > PLACE_KEPT;

export const peopleIn = ({people}, now) =>
  Object.keys(people)
    .map(Number)
    .filter((id) => !isMissing(people[id], now));
/** Does a bot that came uninvited leave for a player? Not during a battle, its result, a series or a draft. */
function makesRoom(room) {
  const {battle, battle_rule: rule, people} = room;
  const owner = people[room.owner];
  const visitor = people[room.visitor];
  if (!visitor?.isPassing || (battle && !Object.values(people).every(isHere))) return false;
  const isAmidSeries = rule > 1 && visitor.results.length > 0 && !isOver(room);
  return !isAmidSeries && !(owner?.draft && !owner.isUsed);
}
/** Is there no place for another visitor? */
export const isFull = (room, now) =>
  Boolean(room.visitor) && !isMissing(room.people[room.visitor], now) && !makesRoom(room);

const isNew = ({playSeq}) => !playSeq;

/** Earlier versions stored other members for this, and counted `letters`. */
export function adoptPerson(room, person, now) {
  const {comesSince, isCutOff, isAway, waiting, unheard = [], said = 1, letters = 0, ...more} = person;
  const isInRoom = isCutOff ? !isAway : !waiting;
  const is = comesSince ? 'coming' : isInRoom ? 'here' : room.battle ? 'playing' : 'expected';
  return {
    ...more,
    presence: {is, since: comesSince ?? now},
    received: said,
    queue: [...unheard, ...(waiting ?? [])],
    characters: letters,
  };
}

export function presences({clock, lines}) {
  const seat = (room, id) => lines.seat(room.id, {viewerId: id});
  const move = (room, id, is) => {
    room.people[id].presence = {is, since: clock.now()};
  };
  /** What the next server needs to go on with this line. */
  const saveLine = (room, id) => {
    const person = room.people[id];
    const {received, unconfirmed} = seat(room, id);
    Object.assign(person, {received, queue: [...unconfirmed, ...person.queue.filter(isNew)]});
  };
  /** Sends what waits, even if the player isn't here. Only call it for a player who is sent out. */
  const flush = (room, id) => {
    const person = room.people[id];
    const waiting = person.queue.filter(isNew);
    const line = seat(room, id);
    for (const message of waiting) line.send(message);
    person.queue = [];
    saveLine(room, id);
  };
  return {
    flush,
    saveLine,
    move,
    seat,
    tell(room, id, message) {
      const person = room.people[id];
      person?.queue.push(message);
      if (person && isHere(person)) flush(room, id);
    },
    /** greeting: the answer to the device's first message, which comes before all that has waited. */
    arrive(room, id, ...greeting) {
      const line = seat(room, id);
      const opponentId = opponentOf(room, id);
      const person = room.people[id];
      Object.assign(line, {place: 'room', isLost: false}); // however long the player was away
      line.opponent = opponentId ? seat(room, opponentId) : undefined;
      if (line.opponent) line.opponent.opponent = line;
      move(room, id, 'here');
      person.queue.unshift(...greeting);
      flush(room, id);
    },
    /** The player's program was restarted, and doesn't need what its former run has missed. */
    expect(room, id) {
      const person = room.people[id];
      seat(room, id).begin(true);
      person.queue = [];
      saveLine(room, id);
      if (!isComing(person)) move(room, id, 'expected');
    },
    /** The server was restarted, and has forgotten the battle. */
    cutOff(room, id) {
      const {is} = room.people[id].presence;
      if (is === 'here') move(room, id, 'cutOff');
      if (is === 'playing') seat(room, id).moveToResult();
    },
    /** The device goes on with a line from before the restart. */
    resumeAfterRestart(room, id) {
      const {queue, received} = room.people[id];
      seat(room, id).resumeAfterRestart(
        received,
        queue.filter((message) => !isNew(message)),
      );
      saveLine(room, id);
    },
    /** The line is broken for so long that nobody has to wait for the player. */
    isGone(room, id) {
      const {socket, status} = seat(room, id);
      return !socket && status === 'OFFLINE';
    },
  };
}
