// Who joins and leaves a gathering. Bots join by themselves, and make room for players.
import {chats, KINDS} from '../base/chats.mjs';
import {decksOfBot} from '../rooms/formats.mjs';

import {matchOf} from './bracket.mjs';
import {chatOf, decksFor, INVITATION, KIND, memberOf, shuffled} from './gathering.mjs';

// Seconds.
const FIRST_ARRIVAL = 12; // of a bot, after the gathering was made
const INVITED_ARRIVAL = 20; // of an invited bot
const LAST_MINUTES = 180; // before the beginning, in which the last quarter of the bots comes; friends may take the places
const EARLY = 0.75; // the share of bots that comes before

export class Arrivals {
  constructor(server) {
    this.server = server;
    this.talk = chats(server);
  }

  /** Is this bot in no gathering, or in one that is over? */
  isFree = ({gatherings: {id}}) => {
    const {clock, store} = this.server;
    const {isOver, ends} = (id && store.get(KIND, id)) || {isOver: true};
    return isOver || ends <= clock.now();
  };
  #freeBots(about) {
    const free = this.server.players.bots().filter(this.isFree);
    return shuffled(
      free.map((bot) => bot.viewer_id),
      about,
    );
  }

  // ---- who will come
  /** Plans the bots that join by themselves: most of them soon, the last ones shortly before the beginning. */
  expectGuests(gathering) {
    const {id, limit, made, begins, members} = gathering;
    const guests = this.#freeBots(id).slice(0, limit - members.length);
    const early = Math.floor(guests.length * EARLY);
    const first = made + FIRST_ARRIVAL;
    const last = begins - LAST_MINUTES;
    const timeOf = (i) =>
      i < early
        ? first + (last - first) * (i / early) ** 1.5
        : last + (LAST_MINUTES - 10) * ((i - early) / (guests.length - early));
    gathering.comings = guests.map((guest, i) => [timeOf(i), guest]);
  }
  /** An invited bot comes soon. */
  expect(gathering, id) {
    const time = Math.min(this.server.clock.now() + INVITED_ARRIVAL, gathering.begins);
    this.expectNoMore(gathering, id);
    gathering.comings = [[time, id], ...gathering.comings].sort(([a], [b]) => a - b);
  }
  expectNoMore(gathering, id) {
    gathering.comings = gathering.comings?.filter(([, guest]) => guest !== id);
  }

  // ---- joining and leaving
  enter(gathering, player, decks, at = this.server.clock.now()) {
    gathering.members.push({viewer_id: player.viewer_id, wins: 0, ...(decks && {decks})});
    player.gatherings.id = gathering.id;
    this.talk.say(chatOf(gathering), player, KINDS.joinGathering, {time: Math.floor(at)});
  }
  /** The player also gives up a match that is due. A battle that is on goes on. */
  leave(gathering, player, kind = KINDS.leaveGathering, at = this.server.clock.now()) {
    const {viewer_id: id} = player;
    const match = gathering.bracket && matchOf(gathering.bracket, id);
    gathering.members = gathering.members.filter((member) => member.viewer_id !== id);
    if (player.gatherings.id === gathering.id) player.gatherings.id = '';
    this.talk.say(chatOf(gathering), player, kind, {time: Math.floor(at)});
    if (match?.due) match.due = at;
  }
  /**
   * If the gathering is full, a bot that came by itself leaves. Friends of the owner are the last ones to leave. Returns
   * whether there is a place now.
   */
  makeRoom(gathering, at) {
    const {players} = this.server;
    const {limit, members, owner} = gathering;
    if (members.length < limit) return true;
    const {ids: friends} = players.get(owner).friends;
    const bots = members.filter(({viewer_id: id, isInvited}) => id !== owner && !isInvited && !players.hasDevice(id));
    const leaving = bots.findLast(({viewer_id: id}) => !friends.includes(id)) ?? bots.at(-1);
    if (leaving) this.leave(gathering, players.get(leaving.viewer_id), undefined, at);
    return Boolean(leaving);
  }

  /** A planned bot arrives, or another one if that one has joined another gathering meanwhile. */
  come(gathering, expected, at) {
    const {players, store} = this.server;
    const invitationsTo = (id) =>
      store.list(INVITATION).filter(([, {to, gathering: of}]) => to === id && of === gathering.id);
    if (invitationsTo(expected).length) this.#comeAway(players.get(expected), at);
    const id = this.#substitute(gathering, expected);
    const invitations = invitationsTo(id);
    const isInvited = invitations.length > 0;
    const hasPlace = isInvited ? this.makeRoom(gathering, at) : gathering.members.length < gathering.limit;
    if (!id || !hasPlace) return;
    const bot = players.get(id);
    const decks = decksOfBot(this.server, bot, gathering.deck_format).slice(0, decksFor(gathering));
    this.enter(gathering, bot, decks, at);
    memberOf(gathering, id).isInvited = isInvited;
    for (const [invitation] of invitations) store.remove(INVITATION, invitation);
  }
  /** An invited bot leaves its gathering for the new one, if no player is in the old one. */
  #comeAway(bot, at) {
    const {players, store} = this.server;
    const former = this.isFree(bot) ? undefined : store.get(KIND, bot.gatherings.id);
    const hasPlayers =
      former && [former.owner, ...former.members.map(({viewer_id: id}) => id)].some((id) => players.hasDevice(id));
    if (former && !hasPlayers) this.leave(former, bot, undefined, at);
  }
  #substitute({barred, comings}, id) {
    if (this.isFree(this.server.players.get(id))) return id;
    return this.#freeBots(id).find((bot) => !barred.includes(bot) && !comings.some(([, guest]) => guest === bot));
  }
}
