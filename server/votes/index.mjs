// Two votes: which card of each class should become a leader, and which neutral cards are the best. Each player votes
// once. For a week after the end, those who have voted still see their vote, and a page with the result.
import {isOpenTo} from '../base/events.mjs';
import {textIn} from '../base/languages.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {missionRewardRow, rupies} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';
import {enterLottery} from '../lottery/progress.mjs';

import {choiceOf, POINTS, resultPage} from './result.mjs';

const DAYS = 10;
const DAYS_WITH_RESULT = 7;
/** Ids of the pages with the results. */
const RESULT = {leader: 221, neutral: 222};
const REWARD = rupies(100);
const cardRow = (id) => ({card_id: id});

export default (server) => {
  const {cards, clock, goods, store} = server;
  /** Before the first vote, it is as if one had ended long ago. */
  const latest = (kind) => store.get('vote', kind) ?? {id: 0, day: 0};
  const begin = (kind, turn) => store.put('vote', kind, {id: latest(kind).id + 1, ...turn});
  const beginNext = (kind) => (turn) => {
    if (turn.day >= latest(kind).day + DAYS) begin(kind, turn);
  };
  const isOver = ({day}) => clock.today() >= day + DAYS;
  /** The latest vote, the player's choice, and whether the player can vote, or at least see it. */
  const stateFor = (player, kind) => {
    const event = latest(kind);
    const choice = choiceOf(player, kind, event);
    const isOpen = isOpenTo(player, event) && !isOver(event);
    const isResultShown = choice.length > 0 && clock.today() < event.day + DAYS + DAYS_WITH_RESULT;
    return {event, choice, isOpen, isShown: isOpen || isResultShown};
  };

  const info =
    (kind, candidates) =>
    (player, _, {language}) => {
      const {event, choice, isShown} = stateFor(player, kind);
      if (!isShown) throw new Refused(EVENT_OVER);
      return {
        campaign_id: event.id,
        begin_time: clock.text(event.day * DAY),
        end_time: clock.until((event.day + DAYS) * DAY),
        announce_id: RESULT[kind],
        ...candidates(choice.map(cardRow), language),
      };
    };
  /** cardsOf(parameters): the chosen cards in order. isValid(cards): whether players can choose these together. */
  const vote = (kind, cardsOf, isValid) => (player, parameters) => {
    const {event, choice, isOpen} = stateFor(player, kind);
    const chosen = cardsOf(parameters);
    if (!isOpen) throw new Refused(EVENT_OVER);
    if (choice.length || !isValid(chosen)) throw new Refused();
    player.votes[kind] = {id: event.id, cards: chosen};
    goods.give(player, REWARD);
    return {
      mission_result: {achieved_mission_reward_list: [missionRewardRow(REWARD)], ...enterLottery(server, player)},
      reward_list: [],
    };
  };
  const banner = (player, kind, click) => {
    const {event, choice, isShown} = stateFor(player, kind);
    return isShown ? [{image_name: click, click, status: String(event.id), has_reward: Number(!choice.length)}] : [];
  };
  const result = (kind) => resultPage(server, kind, {event: () => latest(kind), isOver});

  return {
    newcomer: () => ({}), // by kind of vote: its id and the chosen cards
    events: {leader_skin_vote: beginNext('leader'), card_vote: beginNext('neutral')},
    notices: Object.fromEntries(Object.entries(RESULT).map(([kind, id]) => [id, result(kind)])),
    requests: {
      'leader_skin_vote/info': info('leader', (choice) => ({
        is_premium_card_vote: 0,
        is_premium_card_tweet: 0,
        voted_leader_skin_list: choice,
        candidate_leader_skin_list: Object.fromEntries(
          Object.entries(cards().votes.leader).map(([clan, ids]) => [clan, ids.map(cardRow)]),
        ),
      })),
      'leader_skin_vote/vote': vote(
        'leader',
        ({leader_skin_vote_list: list}) => [list].flat().map(Number),
        (chosen) => {
          const classes = Object.values(cards().votes.leader);
          return chosen.length === classes.length && classes.every((ids, i) => ids.includes(chosen[i]));
        },
      ),
      'card_vote/info': info('neutral', (choice, language) => ({
        vote_pt_list: POINTS,
        voted_card_list: choice,
        candidate_card_list: cards().votes.neutral.map(({id, name, voice}) => ({
          card_id: id,
          name: textIn(name, language),
          voice_id: voice,
        })),
      })),
      'card_vote/vote': vote(
        'neutral',
        ({card_vote_list: list}) =>
          [...(Array.isArray(list) ? list : [])].sort((a, b) => a.rank - b.rank).map(({card_id: id}) => Number(id)),
        (chosen) =>
          chosen.length === POINTS.length &&
          new Set(chosen).size === chosen.length &&
          chosen.every((id) => cards().votes.neutral.some((card) => card.id === id)),
      ),
    },
    home: (player) => ({
      sub_banner_list: [...banner(player, 'leader', 'leader_skin_vote'), ...banner(player, 'neutral', 'card_vote')],
    }),
    admin: {
      // Restarts both votes as if they had begun `day` days ago. After 10 days, nobody can vote any more.
      'POST votes': ({day = 0}) => {
        for (const kind of ['leader', 'neutral']) begin(kind, {day: clock.today() - day});
      },
    },
  };
};
