// How battles end. RESULT has the game's numbers, RESULT_CODE in src/net/realtime/network_battle_define.h.
export const RESULT = {
  notFinish: 0,
  noContest: 1,
  invalid: 2,
  retireWin: 105,
  disconnectWin: 201,
  firstcardWin: 203,
  turnendWin: 205,
  turnstartWin: 207,
};
const ERROR = 999; // odd, but no victory

/** What a result means for its player. */
export const OUTCOME = {lost: 0, won: 1, noContest: 2};
/** Victories are odd. The number after a victory is the opponent's defeat. */
export const outcomeOf = (result) =>
  result <= RESULT.invalid ? OUTCOME.noContest : result % 2 && result !== ERROR ? OUTCOME.won : OUTCOME.lost;
/** Has the player lost by being offline or late? */
export const isLostByAbsence = (result) => result > RESULT.disconnectWin && outcomeOf(result) === OUTCOME.lost;
