// Who is wrong when the devices of a battle and its referee don't agree. A witness is a device that has said and heard
// the same as one of the two, and is honest.

/** Key 4 to 6 of one device are 1 to 3 of the other. */
const isAlike = (referee, device, isOtherSide) =>
  [1, 2, 3, 4, 5, 6].every((key) => {
    const right = referee?.[`key${key}`];
    const told = device?.[`key${isOtherSide ? ((key + 2) % 6) + 1 : key}`];
    return right !== undefined && typeof told !== 'object' && String(right) === String(told);
  });
/** Are the sums of that player's device those of the referee? */
export const isRight = (referee, by, sums) => isAlike(referee, sums, by === 1);

export class Witnesses {
  #said = []; // what both have said and heard, in the order in which it was dealt with: {at, isOwn, message}

  note(at, isOwn, message) {
    this.#said.push({at, isOwn, message});
  }
  /** It was said twice and has changed nothing. */
  dropLast() {
    this.#said.pop();
  }

  #ask(referee, by) {
    const heard = this.#said.filter(({at}) => at === by).map(({isOwn, message}) => ({isOwn, message}));
    return referee.ask({by, heard});
  }
  /**
   * Who alone has told something else of his skills than an honest device would: neither the referee nor the other one
   * could know. Answers {wrong: 0 or 1}, none if nobody has; isFailed: no witness can be asked.
   */
  async findForger(referee) {
    const both = [await this.#ask(referee, 0), await this.#ask(referee, 1)];
    const liars = [0, 1].filter((i) => both[i].hasLied);
    return {both, wrong: liars.length === 1 ? liars[0] : undefined, isFailed: both.some(({isFailed}) => isFailed)};
  }
  /**
   * The sums at a turn's end differ. sums: of both players; ender: who has ended the turn. Whoever has other sums than
   * the referee is wrong, unless he was misled: then a witness comes to the same as he. If the other one was misled
   * while he waited, the records of the ender were wrong. Where that isn't sure, nobody is.
   */
  async findWrong(referee, {right, sums, ender}) {
    const {both, wrong, isFailed} = await this.findForger(referee);
    const waiter = 1 - ender;
    if (isFailed || wrong !== undefined) return {wrong, isFailed};
    const [isEnderRight, isWaiterRight] = [ender, waiter].map((by) => isRight(right, by, sums[by]));
    const [isEnderMisled, isWaiterMisled] = [ender, waiter].map((by) => isAlike(both[by].battleCode, sums[by], false));
    if (!isEnderRight && isEnderMisled) return {};
    if (isWaiterRight || isWaiterMisled) return {wrong: ender};
    return {wrong: isEnderRight ? waiter : undefined};
  }
}
