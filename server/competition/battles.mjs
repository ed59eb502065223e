// The search for opponents in the championship.
import {EVENT_OVER, Refused} from '../base/refused.mjs';

import {EVENT_FORMATS, formatOf, isOn, KIND, latestFor} from './event.mjs';
import {FREEBIE, freebieOf, hasLost} from './progress.mjs';

const NOBODY_YET = 3012; // the client then continues with the second request

export function competitionSearch(server, {isChampionship, progressOf}) {
  const {battles} = server;
  const isOnFor = (player) => isOn(server, latestFor(server, player));
  const canPlay = (player, mine) =>
    Boolean(mine.run?.cards.length) &&
    isOnFor(player) &&
    !hasLost(mine.run) &&
    !isChampionship(player, mine.run) &&
    freebieOf(mine) !== FREEBIE.over;
  const battleDeck = (player) => {
    const mine = progressOf(player);
    const {class_id, cards: list, sleeve_id, leader_skin_id} = mine.run ?? {};
    if (!mine.isEntered || !isOnFor(player)) throw new Refused(EVENT_OVER);
    return canPlay(player, mine) && {class_id, cards: list, sleeve_id, leader_skin_id};
  };
  const battleRule = ({competition: {isBySecondPath}}) => (isBySecondPath ? {is_competition_rank_battle: 1} : {});
  const matchingByFormat = Object.fromEntries(
    EVENT_FORMATS.map((format) => [
      format,
      battles.matching({kind: KIND, format, deckOf: battleDeck, firstState: NOBODY_YET, ruleOf: battleRule}),
    ]),
  );
  /** If the client finds nobody at first, it continues the same search with another request: the second path. */
  return (isBySecondPath) =>
    (player, ...request) => {
      player.competition.isBySecondPath = isBySecondPath;
      return matchingByFormat[formatOf(latestFor(server, player))](player, ...request);
    };
}
