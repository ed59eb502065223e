// Spectators of running battles. Each of them sees the battle from the side of one player: what that player's device
// has sent and received.
import {atOnce} from '../realtime/wire.mjs';

import {seenBy} from './history.mjs';

export class Spectators {
  #admitted = new Map(); // viewer id: {id, at, seesBoth}, see admit()
  isOpen = false; // everybody may watch every battle, by its number; for tests
  mostAtOnce = 100; // messages in one answer
  rooms; // {answer(seat, message), say(seat, message)}, set by rooms: what spectators get between two battles

  constructor(battles) {
    this.battles = battles;
  }
  /** The caller has checked that this player may watch. at: whose side is shown, 0 or 1; seesBoth: both hands. */
  admit(viewerId, id, at = 0, seesBoth = false) {
    this.#admitted.set(viewerId, {id: String(id), at, seesBoth});
  }
  dismiss(viewerId) {
    this.#admitted.delete(viewerId);
  }
  /** wSeq: number of the last message that the spectator has. Only the first answer says who plays. */
  answer(seat, request) {
    if (request.users) return this.rooms?.answer(seat, request);
    const {wSeq = 0} = request;
    const admission = this.#admitted.get(seat.viewerId) ?? (this.isOpen ? {id: seat.battleId, at: 0} : undefined);
    const live = admission && this.battles.live(admission.id);
    // A spectator who has begun to watch sees the end, however late. Nobody can begin with a battle that has been over
    // for some time, or that is played with old cards.
    const hasBegunToWatch = wSeq > 0;
    const mayWatch = live?.hasBegun && (hasBegunToWatch || !live.hasOldCards);
    const history = live
      ? mayWatch && live.history
      : hasBegunToWatch && admission && this.battles.history(admission.id);
    const isPlayer = history && history.sides.some(({viewerId}) => viewerId === seat.viewerId);
    const {playlist, ...battle} = history && !isPlayer ? seenBy(history, admission.at, true, admission.seesBoth) : {};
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
