// How battles end: by the game's own numbers, and what that is for a player.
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
export const OUTCOME = {lost: 0, won: 1, noContest: 2};
/** Each victory has an odd number, and its defeat the next one. */
export const outcomeOf = (result) =>
  result <= RESULT.invalid ? OUTCOME.noContest : result % 2 && result !== 999 ? OUTCOME.won : OUTCOME.lost;
/** Away, or late. */
export const isLostByAbsence = (result) => result > RESULT.disconnectWin && outcomeOf(result) === OUTCOME.lost;
