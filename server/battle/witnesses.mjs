// Finds out which player is wrong when the checksums of both devices and of the referee differ.
//
// A witness is a simulation of an honest device. It gets all messages that a player's device has sent and received. If
// the device has the same checksums as its witness, its player did nothing wrong, but may have been misled.
//
// Who loses, by the checksums of the player on turn and of the opponent:
// - wrong, but misled - any: nobody
// - any other - right, or misled: the player on turn
// - right - wrong: the opponent
// - wrong - wrong: nobody
//
// If only one device has reported something that no honest device would report, its player loses in any case.

/** Each device counts its own player first, so keys 1 to 3 of one device are keys 4 to 6 of the other. */
const isAlike = (right, sums, isMirrored) =>
  [1, 2, 3, 4, 5, 6].every((key) => {
    const wanted = right?.[`key${key}`];
    const value = sums?.[`key${isMirrored ? ((key + 2) % 6) + 1 : key}`];
    return wanted !== undefined && typeof value !== 'object' && String(wanted) === String(value);
  });
/** Does the player's device (by: 0 or 1) have the referee's checksums? */
export const isRight = (refereeSums, by, sums) => isAlike(refereeSums, sums, by === 1);

export class Witnesses {
  #messages = []; // of both devices, in the order in which the server handled them: {at, isOwn, message}

  /** at: whose device (0 or 1); isOwn: it has sent the message, else it has received it. */
  note(at, isOwn, message) {
    this.#messages.push({at, isOwn, message});
  }
  /** The last message was a repetition, and changed nothing. */
  dropLast() {
    this.#messages.pop();
  }

  #ask(referee, by) {
    const heard = this.#messages.filter(({at}) => at === by).map(({isOwn, message}) => ({isOwn, message}));
    return referee.ask({by, heard});
  }
  /**
   * Has only one device reported something about skills that no honest device would report? Neither the referee nor the
   * opponent could notice that. Returns {wrong, isFailed}. wrong: that player, 0 or 1; isFailed: no witness can be
   * asked.
   */
  async findForger(referee) {
    const both = [await this.#ask(referee, 0), await this.#ask(referee, 1)];
    const liars = [0, 1].filter((i) => both[i].hasLied);
    return {both, wrong: liars.length === 1 ? liars[0] : undefined, isFailed: both.some(({isFailed}) => isFailed)};
  }
  /**
   * Which player is wrong after a turn? right: the referee's checksums; sums: those of both devices; ender: the player
   * whose turn has ended. Returns the same as findForger().
   */
  async findWrong(referee, {right, sums, ender}) {
    const {both, wrong, isFailed} = await this.findForger(referee);
    const waiter = 1 - ender;
    if (isFailed || wrong !== undefined) return {wrong, isFailed};
    const [isEnderRight, isWaiterRight] = [ender, waiter].map((by) => isRight(right, by, sums[by]));
    const [isEnderMisled, isWaiterMisled] = [ender, waiter].map((by) => isAlike(both[by].battleCode, sums[by], false));
    if (!isEnderRight && isEnderMisled) return {};
    if (isWaiterRight || isWaiterMisled) return {wrong: ender}; // the ender's reports have misled the waiter
    return {wrong: isEnderRight ? waiter : undefined};
  }
}
