// Those who look on at a battle that is played. Each sees it from the side of one of the two players: what that one's device says and hears.
import { seenBy } from './history.mjs';

const MOST_AT_ONCE = 100;

export class Onlookers {
  #admitted = new Map();  // viewer id: {id, at}
  isOpen = false;         // everybody may look on, by the number of the battle; for tests

  constructor(battles) {
    this.battles = battles;
  }
  /** Whoever keeps the room says who may look on. at: over whose shoulder, 0 or 1. */
  admit(viewerId, id, at = 0) {
    this.#admitted.set(viewerId, { id: String(id), at });
  }
  dismiss(viewerId) {
    this.#admitted.delete(viewerId);
  }
  /** wSeq: what he has already. The first answer also says who plays. */
  answer(seat, { wSeq = 0 }) {
    const seen = this.#admitted.get(seat.viewerId) ?? (this.isOpen ? { id: seat.battleId, at: 0 } : undefined);
    const live = seen ? this.battles.live(seen.id) : undefined, isPlayer = live?.sides.some(({ viewerId }) => viewerId === seat.viewerId);
    if (!live?.hasBegun || isPlayer) return seat.say({ uri: 'Watch', isOver: 1 });
    const { playlist, ...battle } = seenBy(live.history, seen.at, true);
    seat.say({
      uri: 'Watch', ...(wSeq === 0 && battle), playlist: playlist.slice(wSeq, wSeq + MOST_AT_ONCE),
      ...(!live.results && live.seats.some(({ status }) => status !== 'ONLINE') && { isAway: 1 }),
    });
  }
}
