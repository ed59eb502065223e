// What a gathering is: one record, which requests and the passing of time change.
export const KIND = 'gathering';
export const TYPES = {free: 1, tournament: 2};
export const STATES = {before: 1, active: 2, after: 3};
/** How the game calls battles of a gathering. */
export const FREE_BATTLE = 34;
const DECKS = {1: 1, 2: 2, 3: 3, 4: 3, 5: 4};

/**
 * members: [{viewer_id, wins, decks, match, isTold, isInvited}]; decks: those that he has entered, else he fights with
 * any; isInvited: he has no device, and came because he was asked.
 * comings: [[when, who]], of those who will come by themselves. barred: who may not come again. bracket: of a
 * tournament, once it has begun.
 */
export const stateOf = ({hasBegun, isOver}) => (isOver ? STATES.after : hasBegun ? STATES.active : STATES.before);
export const isTournament = ({type}) => type === TYPES.tournament;
export const memberOf = ({members}, id) => members.find(({viewer_id: one}) => one === id);
/** Where its chat is kept. */
export const room = ({id}) => `gathering ${id}`;
/** How many decks each player enters. */
export const decksFor = ({battle_rule: rule}) => DECKS[rule];
