// The record of a gathering. Requests and the passing of time (timeline.mjs) change it.
import {createHash} from 'node:crypto';

import {SERIES} from '../rooms/room.mjs';

// Members of a gathering, besides the rules that its owner has chosen:
// - members: [{viewer_id, wins, decks, match, isTold, isInvited}]
//   decks: copies of the entered decks; without them, the member plays with any deck
//   match: the member's latest match; isTold: the member knows that it is ready
//   isInvited: a bot that was invited
// - comings: [[time, viewer id]], bots that will join by themselves
// - barred: viewer ids that may not join again
// - bracket: the matches of a tournament that has begun, see bracket.mjs
// - hasBegun, isOver
export const KIND = 'gathering';
export const INVITATION = 'gathering invitation'; // the kind of invitations in the store
/** Result codes. */
export const CODE = {
  noPlayer: 1557,
  alreadyInvited: 4468,
  inviteGone: 4475,
  wrongDecks: 5304,
  notActive: 5311,
  wrongTime: 5317, // it would begin too soon or too late
  full: 5318,
  gone: 5319, // there is no such gathering, or it has begun
  notInOne: 5320,
  noMember: 5321,
  alreadyMember: 5322,
};
export const TYPES = {free: 1, tournament: 2};
export const STATES = {before: 1, active: 2, after: 3};
/** `battle_type` of all battles in gatherings. */
export const GATHERING_BATTLE = 34;

export const stateOf = ({hasBegun, isOver}) => (isOver ? STATES.after : hasBegun ? STATES.active : STATES.before);
export const isTournament = ({type}) => type === TYPES.tournament;
export const memberOf = ({members}, id) => members.find((member) => member.viewer_id === id);
/** Do both players of a match still belong to the gathering? */
export const hasBothPlayers = (gathering, {players}) => players.every((id) => memberOf(gathering, id));
/** The name of its chat. */
export const chatOf = ({id}) => `gathering ${id}`;
/** The number of decks that each player enters. */
export const decksFor = ({battle_rule: rule}) => SERIES[rule]?.decks ?? 1;

/** A random number from 0 to 1 that is always the same for the same subject, so that time can be worked out later. */
export const chance = (...about) => createHash('md5').update(about.join(' ')).digest().readUInt32LE() / 2 ** 32;
export const shuffled = (list, about) => [...list].sort((a, b) => chance(about, a) - chance(about, b));
