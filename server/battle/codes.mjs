// Numbers that the game knows, about the way into a battle.

/** `matching_state` in answers to a search. */
export const MATCHING = {illegal: 3001, waiting: 3003, found: 3004, foundAsOwner: 3007, inBattle: 3009, computer: 3011};
/** `resultCode` of the message `InitBattle`: why a battle doesn't begin. */
export const CALLED_OFF = {timeOut: 30201, unmatched: 30211};
/** `card_master_id`. There is only one set of cards. */
export const CARD_MASTER = 1;
