// What rooms and the bracket's page need to know about the matches of a gathering.
import {textIn} from '../base/languages.mjs';
import {signOf} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';

import {describeBracket, matchOf} from './bracket.mjs';
import {CODE, KIND, memberOf, stateOf, STATES} from './gathering.mjs';

const WATCH = {owner: 1, all: 2, none: 3};
/** `resultCode` of `CheckGatheringRoom`: why a player has to leave the room. */
const LEAVE = {removed: 32101, noTime: 32104, late: 32106, opponentIsLate: 32107, over: 32108};
const READY = {
  Eng: (minutes) => `Tournament: come to your match within ${minutes} min.`,
  Jpn: (minutes) => `トーナメントの対戦、あと${minutes}分で不戦敗です。`,
};

/** Players can't watch their own match, even while they are outside its room. match: its number in a tournament. */
const mayWatch = ({viewer_id: id}, gathering, match) => {
  if (!gathering || (match && gathering.bracket.matches[match - 1].players.includes(id))) return false;
  const {watch, owner} = gathering;
  return (watch !== WATCH.none && owner === id) || (watch === WATCH.all && Boolean(memberOf(gathering, id)));
};

export function gatheringMatches({clock, players, rows, store}, timeline) {
  const bracket = (player) => {
    const gathering = timeline.need(player);
    if (!gathering.bracket) return {code: 1, data: null};
    const user = (id) => signOf(players, id, player.language);
    const canWatch = ({id, winner}) => winner === null && mayWatch(player, gathering, id);
    const roomOf = ({id}) => rows('gatheringRooms').ofMatch(gathering.id, id);
    return describeBracket(gathering.bracket, user, (match) => (canWatch(match) ? roomOf(match) : 0));
  };
  const ownMatch = (player) => {
    const gathering = timeline.gatheringOf(player);
    return gathering?.bracket && !gathering.isOver ? matchOf(gathering.bracket, player.viewer_id) : undefined;
  };
  /** That a match is ready. The player gets this until the player has seen the match. */
  const notice = (player) => {
    const match = ownMatch(player);
    const gathering = timeline.gatheringOf(player);
    const member = match && memberOf(gathering, player.viewer_id);
    if (!member || member.isTold) return {};
    const minutes = Math.max(1, Math.floor(((match.due ?? Infinity) - clock.now()) / 60));
    return {matching_established_message: textIn(READY, player.language)(minutes)};
  };

  return {
    bracket,
    notice,
    ownMatch,
    forRooms: {
      /** The player's gathering, and the match that the player can play now. */
      placeOf: (player) => {
        const gathering = timeline.need(player);
        if (stateOf(gathering) !== STATES.active || !memberOf(gathering, player.viewer_id))
          throw new Refused(CODE.notActive);
        return {gathering, match: gathering.bracket && matchOf(gathering.bracket, player.viewer_id)};
      },
      mayWatch: (player, id, match) => mayWatch(player, timeline.find(id), match),
      // These two use the record as it is, without catching up. Otherwise a match could be decided because of the time
      // for which a game has lasted.
      endGame: (id, match, results) => {
        const gathering = store.get(KIND, id);
        if (gathering) timeline.endGame(gathering, match, results);
      },
      updateClocks: (id, match, awaitedSince) => timeline.updateClocks(store.get(KIND, id), match, awaitedSince),
      penalize: (id, match, player) => timeline.penalize(timeline.find(id), match, player),
      /** The player has been in the match's room, and so knows that it is ready. */
      hasVisited: (id, match, player) => {
        const gathering = timeline.find(id);
        const member = gathering && memberOf(gathering, player);
        if (member?.match === match) member.isTold = true;
      },
      /** The player has won a free battle, or a match. begun: when the last battle has begun. */
      won: (id, match, winner, begun) => timeline.won(timeline.find(id), match, winner, begun),
      /** Why the player has to leave a room, unless a battle is on; 0 if the player may stay. */
      reasonToLeave: (id, match, player) => {
        const gathering = timeline.find(id);
        if (!gathering) return LEAVE.noTime;
        if (!memberOf(gathering, player)) return LEAVE.removed;
        if (!match) return gathering.isOver ? LEAVE.noTime : 0;
        const {isPlayed, missed, players: both, winner} = gathering.bracket.matches[match - 1];
        if (winner === null) return gathering.isOver ? LEAVE.over : 0;
        if (isPlayed) return 0; // the room shows the result
        return winner === player && missed[1 - both.indexOf(player)] ? LEAVE.opponentIsLate : LEAVE.late;
      },
      isDecided: (id, match) => {
        const gathering = timeline.find(id);
        return !gathering || gathering.isOver || (match ? gathering.bracket.matches[match - 1].winner !== null : false);
      },
    },
  };
}
