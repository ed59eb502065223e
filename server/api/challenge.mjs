// Drafts and sealed decks together: the wins of a month bring rewards, and players set options for both modes.
import {GOODS} from '../base/goods.mjs';
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';

const NAME = {Eng: 'Challenge of the Month', Jpn: '今月のチャレンジ'};
const SLEEVE = 3000011;
const MODES = ['two_pick', 'sealed'];
/** Rewards by number of wins. */
const STEPS = {
  5: {type: GOODS.rupy, number: 100},
  10: {type: GOODS.item, id: 10007, number: 2},
  20: {type: GOODS.item, id: 1, number: 1},
  30: {type: GOODS.rupy, number: 500},
};

/** The sleeve of all decks that the player drafts. */
export const draftSleeve = (player) => player.challenge.config.challenge_two_pick_sleeve_id;

const monthOf = (seconds) => new Date(seconds * 1000).toISOString().slice(0, 7);

export default ({clock, goods, store}) => {
  const period = (month) => {
    const [year, number] = month.split('-').map(Number);
    return {begin_time: `${month}-01 00:00:00`, end_time: clock.text(Date.UTC(year, number, 1) / 1000 - 1)};
  };
  const standing = ({challenge: mine}) => {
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
        const score = standing(player).past[month]?.[mode];
        const list = store.get('season', id)?.[mode] ?? [];
        const [, own] = list.find(([one]) => one === player.viewer_id) ?? [0, 0];
        const better = list.filter(([, points]) => points > own);
        return score ? [{ranking_period_id: id, ...period(month), score, rank: 1 + better.length}] : [];
      });
  return {
    newcomer: () => ({
      month: '',
      two_pick: 0,
      sealed: 0,
      past: {},
      config: {
        use_challenge_two_pick_premium_card: 0,
        challenge_two_pick_sleeve_id: SLEEVE,
        challenge_sealed_sleeve_id: SLEEVE,
      },
    }),
    requests: {
      'arena/get_challenge_info': (player, _, {language}) => {
        const {month, two_pick: drafts, sealed} = standing(player);
        const steps = Object.keys(STEPS).map(Number);
        return {
          challenge_name: textIn(NAME, language),
          ...period(month),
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
      const mine = standing(player);
      mine[kind]++;
      const reward = STEPS[mine.two_pick + mine.sealed];
      if (!reward) return {};
      goods.give(player, reward);
      return {
        achieved_info: {
          achieved_mission_reward_list: [
            {
              mission_reward_type: reward.type,
              mission_reward_detail_id: reward.id ?? 0,
              mission_reward_number: reward.number,
            },
          ],
        },
      };
    },
  };
};
