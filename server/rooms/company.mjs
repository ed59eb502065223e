// Sends bots to players who wait alone in a room. A bot comes if the owner has invited it, if it has a match there, or
// if it has heard of the room. Every room is checked every few seconds, so no event has to trigger this.
import {isFull, peopleIn} from './presence.mjs';

// Seconds.
const LOOKS = 5; // between two checks
const INVITED = 6;
const SOUGHT = 4;
const POSTED = 20; // that bots leave to players, who may be faster

export function company(server, {find, guest, isGone, ofGatherings}) {
  const {clock, players, store} = server;
  /** Bots that have heard of the room. */
  const hearersOf = (room, own) => {
    const {peopleIn: matesOf, roomOf: chatOf} = server.rows('chats').guild;
    if (room.gathering) return ofGatherings.mayCome(room, own);
    if (room.event) return players.people().map(({viewer_id: id}) => id);
    return room.isPosted && chatOf(own) ? matesOf(own) : [];
  };
  /** Has the owner invited a bot that is free? */
  const isAwaited = ({gathering, invited}) => !gathering && invited && guest.isFree(invited);
  const bring = (room) => {
    const now = clock.now();
    const there = peopleIn(room, now);
    const waiting = there.find((id) => players.hasDevice(id));
    if (!waiting || isGone(room, waiting)) return;
    if (now < room.invitedAt + INVITED) return; // whoever is invited comes first
    if (!isFull(room, now) && isAwaited(room)) return void guest.accept(room.invited, room.owner);
    const seconds = room.gathering && !room.isPosted ? SOUGHT : POSTED;
    if (there.length > 1 || now < (room.aloneSince ?? 0) + seconds) return;
    const person = guest.anyFree(hearersOf(room, players.get(waiting)).filter((id) => id !== room.unwanted));
    if (person) guest.visit(person, room.id);
  };
  const watch = (id) =>
    clock.after(LOOKS, () =>
      store.change(() => {
        const room = find(id);
        if (!room) return;
        watch(id);
        for (const one of Object.keys(room.people).map(Number)) if (!isGone(room, one)) ofGatherings.check(room, one);
        ofGatherings.updateClocks(room);
        bring(room);
      }),
    );
  return watch;
}
