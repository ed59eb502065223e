// Nobody waits alone in a room to which others could come: somebody without a device does, whom its owner has invited,
// or who has a match there, or who has heard of it. Every room is looked at again and again, so it doesn't matter how
// it has become empty, when somebody is free, or whether the server was started anew meanwhile.
import {isFull, peopleIn} from './presence.mjs';

const LOOKS = 5, INVITED = 6, SOUGHT = 4, POSTED = 20;  // seconds; players may be faster

export function company(server, {find, guest, isGone, ofGatherings}) {
  const {clock, players, store} = server;
  /** Who has heard of it, and comes as soon as he is free. */
  const hearersOf = (room, own) => {
    const {peopleIn: matesOf, roomOf: chatOf} = server.rows('chats').guild;
    if (room.gathering) return ofGatherings.mayCome(room, own);
    if (room.event) return players.people().map(({viewer_id: id}) => id);
    return room.isPosted && chatOf(own) ? matesOf(own) : [];
  };
  /** A friend whom its owner has asked, if nobody else has come since. */
  const isAwaited = ({gathering, invited}) => !gathering && invited && guest.isFree(invited);
  const bring = (room) => {
    const now = clock.now(), there = peopleIn(room, now), waiting = there.find((id) => players.hasDevice(id));
    if (!waiting || isGone(room, waiting)) return;
    if (now < room.invitedAt + INVITED) return;  // nobody else comes before him
    if (!isFull(room, now) && isAwaited(room)) return void guest.accept(room.invited, room.owner);
    const seconds = room.gathering && !room.isPosted ? SOUGHT : POSTED;
    if (there.length > 1 || now < (room.aloneSince ?? 0) + seconds) return;
    const person = guest.anyFree(hearersOf(room, players.get(waiting)).filter((id) => id !== room.unwanted));
    if (person) guest.visit(person, room.id);
  };
  const watch = (id) => clock.after(LOOKS, () => store.change(() => {
    const room = find(id);
    if (!room) return;
    watch(id);
    for (const one of Object.keys(room.people).map(Number))
      if (!isGone(room, one)) ofGatherings.check(room, one);
    ofGatherings.updateClocks(room);
    bring(room);
  }));
  return watch;
}
