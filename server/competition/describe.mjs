// The championship as home and its lobby show it.
import {prizeRow} from '../api/arena.mjs';
import {Refused} from '../base/refused.mjs';
import {ether, item, packTickets} from '../base/rewards.mjs';
import {deckRow} from '../colosseum/decks.mjs';

import {formatOf, isOn, latestFor, nameOf, scheduleOf} from './event.mjs';
import {FREE_BATTLES, FREEBIE, freebieOf, LOSSES, PRICES, RUNS, STATUS, statusOf, winsOf} from './progress.mjs';

export const WELCOME = [packTickets(3), item(2), ether(300)]; // for players who pay
const FREEBIE_RESULT = {none: 0, won: 1, lost: 2}; // "freebie_finish_dialog_type"

const competitionInfo = (server, player, mine, language) => {
  const event = latestFor(server, player);
  const status = statusOf(mine);
  if (!isOn(server, event) && !status) return {is_competition_period: false};
  return {
    is_competition_period: true,
    competition_id: event.id,
    competition_name: nameOf(event, language),
    announce_id: null,
    deck_format: formatOf(event),
    is_special_mode: 0,
    is_display_tips: 0,
    ...scheduleOf(server, event),
    max_entry_count: 1,
    max_challenge_count: RUNS,
    max_win_count: event.wins,
    max_lose_count: LOSSES,
    max_battle_count: event.wins + LOSSES - 1,
    max_freebie_challenge_count: FREE_BATTLES,
    featured_entry_reward_list: WELCOME.map(prizeRow),
    crystal_cost: PRICES.crystal,
    rupy_cost: PRICES.rupy,
    entry_status: status,
    freebie_status: freebieOf(mine),
    is_entry: status !== STATUS.notEntered,
    is_in_battle: status === STATUS.inBattle,
    is_received_featured_entry_reward: mine.isPaid,
    is_champion: Number(mine.isChampion),
    max_win_count_in_entry: winsOf(mine.best),
    rest_challenge_num: mine.rest,
    rest_entry_num: Number(!mine.isEntered),
    current_win_count: winsOf(mine.run?.results ?? []),
    freebie_challenge_count: Math.max(0, FREE_BATTLES - (mine.run?.results.length ?? 0)),
  };
};

export const describeEvent = (server, player, mine, language) => ({
  competition_info: competitionInfo(server, player, mine, language),
});
export const describeLobby = (server, player, mine, language) => {
  const {run} = mine;
  const event = latestFor(server, player);
  if (!run?.cards.length) throw new Refused();
  const wins = winsOf(run.results);
  const freebieResult = wins ? FREEBIE_RESULT.won : FREEBIE_RESULT.lost;
  return {
    ...describeEvent(server, player, mine, language),
    entry_info: {id: run.id},
    max_win_count: event.wins,
    max_lose_count: LOSSES,
    battle_results: {win_count: wins, lose_count: isOn(server, event) ? run.results.length - wins : LOSSES},
    user_deck: [deckRow(server.cards(), {...run, deck_no: run.id}, {language})],
    freebie_finish_dialog_type: freebieOf(mine) === FREEBIE.over ? freebieResult : FREEBIE_RESULT.none,
    has_win_reward: winsOf(mine.best) > 0,
  };
};
