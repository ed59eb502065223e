// Sends bots to players who wait alone in a room: bots that the owner has invited, that have a match there, or that have
// heard of the room. Every room is checked every few seconds, so no event has to trigger this.
//
// A bot that came by itself leaves for a player, see makesRoom() in presence.mjs.
import {isFull, peopleIn} from './presence.mjs';
import {findRoom} from './room.mjs';

// Seconds.
const BETWEEN_CHECKS = 5;
const INVITED_BOT = 6; // for which an invited bot lets the owner wait
const MEMBER = 4; // the same for a bot that is a member of the gathering
const OTHER_BOT = 20; // the same for others, so that players may be faster

export function botVisits(server, {bots, ofGatherings, presence}) {
  const {clock, players, store} = server;
  /** Bots that have heard of the room. */
  const botsThatKnow = (room, player) => {
    const {peopleIn: matesOf, roomOf: chatOf} = server.rows('chats').guild;
    if (room.gathering) return ofGatherings.mayCome(room, player);
    if (room.event) return players.bots().map(({viewer_id: id}) => id);
    return room.isPosted && chatOf(player) ? matesOf(player) : [];
  };
  /** Has the owner invited a bot that is free? */
  const isAwaited = ({gathering, invited}) => !gathering && invited && bots.isFree(invited);
  /** Sends a bot to the room if a player waits there alone. */
  const bring = (room) => {
    const now = clock.now();
    const there = peopleIn(room, now);
    const waiting = there.find((id) => players.hasDevice(id));
    if (!waiting || presence.isGone(room, waiting)) return;
    if (now < room.invitedAt + INVITED_BOT) return; // the invited friend comes first
    if (!isFull(room, now) && isAwaited(room)) return void bots.accept(room.invited, room.owner);
    const seconds = room.gathering && !room.isPosted ? MEMBER : OTHER_BOT;
    if (there.length > 1 || now < (room.aloneSince ?? 0) + seconds) return;
    const bot = bots.anyFree(botsThatKnow(room, players.get(waiting)).filter((id) => id !== room.unwanted));
    if (bot) bots.visit(bot, room.id);
  };
  /** Checks the room from now on. */
  const watch = (id) =>
    clock.after(BETWEEN_CHECKS, () =>
      store.change(() => {
        const room = findRoom(server, id);
        if (!room) return;
        watch(id);
        for (const player of Object.keys(room.people).map(Number))
          if (!presence.isGone(room, player)) ofGatherings.check(room, player);
        ofGatherings.updateClocks(room);
        bring(room);
      }),
    );
  return watch;
}
