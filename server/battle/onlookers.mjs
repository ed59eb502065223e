// Those who look on at a battle that is played. Each sees it from the side of one of the two players: what that one's
// device says and hears.
import {atOnce} from '../realtime/wire.mjs';

import {seenBy} from './history.mjs';

export class Onlookers {
  #admitted = new Map(); // viewer id: {id, at, seesBoth}
  isOpen = false; // everybody may look on, by the number of the battle; for tests
  mostAtOnce = 100; // messages
  rooms; // {answer(seat, asked), say(seat, message)}: who keeps the rooms tells what happens there between battles

  constructor(battles) {
    this.battles = battles;
  }
  /** Whoever keeps the room says who may look on. at: over whose shoulder, 0 or 1. */
  admit(viewerId, id, at = 0, seesBoth = false) {
    this.#admitted.set(viewerId, {id: String(id), at, seesBoth});
  }
  dismiss(viewerId) {
    this.#admitted.delete(viewerId);
  }
  /** wSeq: what he has already. The first answer also says who plays. */
  answer(seat, asked) {
    if (asked.users) return this.rooms?.answer(seat, asked);
    const {wSeq = 0} = asked;
    const seen = this.#admitted.get(seat.viewerId) ?? (this.isOpen ? {id: seat.battleId, at: 0} : undefined);
    const live = seen && this.battles.live(seen.id);
    // Whoever is late sees its end all the same; nobody comes when it is over, nor with other cards than it is played
    // with.
    const mayCome = live?.hasBegun && (wSeq > 0 || !live.hasOldCards);
    const history = live ? mayCome && live.history : wSeq > 0 && seen && this.battles.history(seen.id);
    const isPlayer = history && history.sides.some(({viewerId}) => viewerId === seat.viewerId);
    const {playlist, ...battle} = history && !isPlayer ? seenBy(history, seen.at, true, seen.seesBoth) : {};
    const next = playlist && atOnce(playlist.slice(wSeq, wSeq + this.mostAtOnce));
    if (!next || (!live && !next.length)) return seat.say({uri: 'Watch', isOver: 1});
    seat.say({
      uri: 'Watch',
      ...(wSeq === 0 && battle),
      playlist: next,
      ...(live && !live.results && live.seats.some(({status}) => status !== 'ONLINE') && {isAway: 1}),
    });
  }
}
