// Where the players of a room are, as `presence.is` says, and how messages reach them.
//
// - coming: let in. The opponent hears of it once the player is here.
// - expected: the opponent knows the player, who has yet to open a line. So begin the owner of a new room, and a player
//   whose program was restarted.
// - here: the device shows the room and gets each message at once.
// - playing: in a battle of this room, or looking at its result.
// - cutOff: was here when the server was restarted. The next sign of the old line leads back.
//
// The device's first message on a new line (RoomCreate, RoomEntry, GatheringEntry, Reenter) leads from each state to
// "here". While a player is elsewhere, messages wait.

const LATEST = 125;  // seconds that a free place waits for a player who was let in

export const isHere = ({presence}) => presence.is === 'here';
/** Let in, but the opponent hasn't heard of it yet. */
export const isComing = ({presence}) => presence.is === 'coming';
/** Let in and too late, as when the line has failed. The opponent can't send such a player out, so others may come. */
export const isMissing = (person, now) => isComing(person) && now - person.presence.since > LATEST;

export function presences({clock, lines}) {
  const seat = (room, id) => lines.seat(room.id, {viewerId: id});
  const move = (room, id, is) => {
    room.people[id].presence = {is, since: clock.now()};
  };
  const send = (room, id, message) => {
    const own = seat(room, id);
    own.send(message);
    room.people[id].unheard = own.unheard;  // outlives this server
  };
  const tell = (room, id, message) => {
    const person = room.people[id];
    if (!person) return;
    if (isHere(person))
      send(room, id, message);
    else
      person.waiting.push(message);
  };
  /** Sends what waits, also if the player isn't here: for one who is sent out, it is now or never. */
  const tellRest = (room, id) => {
    for (const message of room.people[id].waiting.splice(0)) send(room, id, message);
  };
  return {
    move,
    seat,
    send,
    tell,
    tellRest,
    /** The server was restarted, and with that the room's battle is gone. */
    cutOff(room, id) {
      const {is} = room.people[id].presence;
      if (is === 'here') move(room, id, 'cutOff');
      if (is === 'playing') seat(room, id).seesEnd();
    },
    /** The line is broken for so long that nobody has to wait for the player. */
    isGone(room, id) {
      const {socket, status} = seat(room, id);
      return !socket && status === 'OFFLINE';
    },
  };
}
