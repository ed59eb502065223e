// What drafts and sealed decks have in common: the wins of a month bring rewards, and players can choose sleeves.
import {GOODS} from '../base/goods.mjs';
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {item, missionRewardRow, packTickets, rupies} from '../base/rewards.mjs';
import {monthOf, spanOfMonth} from '../base/time.mjs';

import {DEFAULT_SLEEVE} from './classes.mjs';

const NAME = {Eng: 'Challenge of the Month', Jpn: '今月のチャレンジ'};
const MODES = ['two_pick', 'sealed'];
/** Rewards by number of wins. */
const STEPS = {5: rupies(100), 10: packTickets(2), 20: item(1), 30: rupies(500)};

/** The sleeve of all decks that the player drafts. */
export const draftSleeve = (player) => player.challenge.config.challenge_two_pick_sleeve_id;

export default ({clock, goods, store}) => {
  /** The player's wins of this month. Those of earlier months are in `past`. */
  const winsNow = ({challenge: mine}) => {
    const month = monthOf(clock.now());
    const {two_pick, sealed} = mine;
    if (mine.month === month) return mine;
    if (two_pick + sealed) mine.past[mine.month] = {two_pick, sealed};
    return Object.assign(mine, {month, two_pick: 0, sealed: 0});
  };
  /**
   * The player's past seasons with their ranks, latest first. The list for sealed decks counts complete runs. Players
   * who aren't in a list are ranked right after it.
   */
  const history = (player, mode) =>
    store
      .get('server', 'seasons')
      .list.slice(0, -1)
      .reverse()
      .flatMap(({id, month}) => {
        const score = winsNow(player).past[month]?.[mode];
        const list = store.get('season', id)?.[mode] ?? [];
        const [, points] = list.find(([viewerId]) => viewerId === player.viewer_id) ?? [0, 0];
        const better = list.filter(([, more]) => more > points);
        return score ? [{ranking_period_id: id, ...spanOfMonth(month), score, rank: 1 + better.length}] : [];
      });
  return {
    newcomer: () => ({
      month: '',
      two_pick: 0,
      sealed: 0,
      past: {},
      config: {
        use_challenge_two_pick_premium_card: 0,
        challenge_two_pick_sleeve_id: DEFAULT_SLEEVE,
        challenge_sealed_sleeve_id: DEFAULT_SLEEVE,
      },
    }),
    requests: {
      'arena/get_challenge_info': (player, _, {language}) => {
        const {month, two_pick: drafts, sealed} = winsNow(player);
        const steps = Object.keys(STEPS).map(Number);
        return {
          challenge_name: textIn(NAME, language),
          ...spanOfMonth(month),
          two_pick_all_win_count: drafts,
          sealed_all_win_count: sealed,
          reward_step_info: {max_reward_step: steps.at(-1), reward_step_list: steps},
        };
      },
      'arena/get_challenge_ranking_history': (player) =>
        Object.fromEntries(MODES.map((mode) => [mode, history(player, mode)])),
      'config/update_challenge_config': (player, sent) => {
        const sleeves = MODES.map((mode) => Number(sent[`challenge_${mode}_sleeve_id`]));
        for (const id of sleeves) if (!goods.count(player, {type: GOODS.sleeve, id})) throw new Refused();
        player.challenge.config = {
          use_challenge_two_pick_premium_card: Number(Boolean(Number(sent.use_challenge_two_pick_premium_card))),
          challenge_two_pick_sleeve_id: sleeves[0],
          challenge_sealed_sleeve_id: sleeves[1],
        };
      },
    },
    load: ({challenge}) => ({challenge_config: {...challenge.config}}),
    home: () => ({is_arena_challenge_period: true}),
    battleEnds: (player, {kind, isWon}) => {
      if (!isWon || !MODES.includes(kind)) return {};
      const mine = winsNow(player);
      mine[kind]++;
      const reward = STEPS[mine.two_pick + mine.sealed];
      if (!reward) return {};
      goods.give(player, reward);
      return {achieved_info: {achieved_mission_reward_list: [missionRewardRow(reward)]}};
    },
  };
};
