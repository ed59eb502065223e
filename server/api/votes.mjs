// Two votes: which card of each class should become a leader, and which neutral cards are the best. Each player votes
// once, and can see their vote for a week after the end. A page shows the result.
import {GOODS} from '../base/goods.mjs';
import {textIn} from '../base/languages.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';

import {lotteryEntry} from './lottery.mjs';

const DAY = 86400;
const LENGTH = 10;
const SEEN = 7;
const REST = 11;
const POINTS = [3, 2, 1];
// pages with the results
const RESULT = {leader: 221, neutral: 222};
const TITLE = {Eng: 'Result of the Vote', Jpn: '投票の結果'};
const NOT_YET = {
  Eng: '<p>The votes are counted when all are in. If you voted, you can then see the result here for a week.</p>',
  Jpn: '<p>投票が終わると集計されます。投票した人は、それから1週間、ここで結果を見られます。</p>',
};
const REWARD = {type: GOODS.rupy, number: 100};

export default (server) => {
  const {cards, clock, goods, players, store} = server;
  const enter = lotteryEntry(server);
  const latest = (kind) => {
    const one = store.get('vote', kind) ?? store.put('vote', kind, {id: 1, day: clock.today()});
    const whole = LENGTH + SEEN + REST;
    for (; clock.today() >= one.day + whole; one.id++) Object.assign(one, {day: one.day + whole, result: undefined});
    return {one, day: clock.today() - one.day};
  };
  const voteOf = ({votes}, kind, {id}) => (votes[kind]?.id === id ? votes[kind].cards : []);
  const now = (player, kind) => {
    const {one, day} = latest(kind);
    const mine = voteOf(player, kind, one);
    return {one, mine, isOn: day < LENGTH, isSeen: day < LENGTH + (mine.length ? SEEN : 0)};
  };

  // ---- the result
  /** The vote of a simulated player, which is always the same. */
  const voteOfPerson = ({viewer_id: id}, kind, {id: vote}) => {
    const {leader, neutral} = cards().votes;
    const pick = (list, n) => list[(id + vote * 7 + n * n) % list.length];
    if (kind === 'leader') return Object.values(leader).map(pick);
    const first = id + vote * 7;
    return POINTS.map((_, i) => neutral[(first + i * (1 + (id % 3))) % neutral.length].id);
  };
  /** The best cards with their points. groups: lists of cards that compete with each other. */
  const count = (kind, one, groups) => {
    const points = new Map();
    const votes = [
      ...players.withDevice().map((player) => voteOf(player, kind, one)),
      ...players.people().map((person) => voteOfPerson(person, kind, one)),
    ];
    for (const chosen of votes)
      chosen.forEach((id, i) => points.set(id, (points.get(id) ?? 0) + (kind === 'leader' ? 1 : POINTS[i])));
    const of = (id) => points.get(id) ?? 0;
    return groups.map((ids) =>
      [...ids]
        .sort((a, b) => of(b) - of(a))
        .slice(0, POINTS.length)
        .map((id) => [id, of(id)]),
    );
  };
  const resultPage = (kind) => ({
    title: TITLE,
    get text() {
      return store.change(() => {
        const {one, day} = latest(kind);
        const {leader, neutral} = cards().votes;
        const {names} = cards().shop;
        if (day < LENGTH) return NOT_YET;
        one.result ??= count(kind, one, kind === 'leader' ? Object.values(leader) : [neutral.map(({id}) => id)]);
        const text = (language) =>
          one.result
            .map((best) => {
              const row = ([id, points]) => `<tr><td>${names[id][language]}<td>${points}`;
              return `<table>${best.map(row).join('')}</table><br>`;
            })
            .join('');
        return {Eng: text('Eng'), Jpn: text('Jpn')};
      });
    },
  });
  const row = (id) => ({card_id: id});
  const info =
    (kind, candidates) =>
    (player, _, {language}) => {
      const {one, mine, isSeen} = now(player, kind);
      if (!isSeen) throw new Refused(EVENT_OVER);
      return {
        campaign_id: one.id,
        begin_time: clock.text(one.day * DAY),
        end_time: clock.until((one.day + LENGTH) * DAY),
        announce_id: RESULT[kind],
        ...candidates(mine.map(row), language),
      };
    };
  /** wanted(parameters): the chosen cards in order. isRight(cards): true if this vote is valid. */
  const vote = (kind, wanted, isRight) => (player, parameters) => {
    const {one, mine, isOn} = now(player, kind);
    const chosen = wanted(parameters);
    if (!isOn) throw new Refused(EVENT_OVER);
    if (mine.length || !isRight(chosen)) throw new Refused();
    player.votes[kind] = {id: one.id, cards: chosen};
    goods.give(player, REWARD);
    return {
      mission_result: {
        achieved_mission_reward_list: [
          {mission_reward_type: REWARD.type, mission_reward_detail_id: 0, mission_reward_number: REWARD.number},
        ],
        ...enter(player),
      },
      reward_list: [],
    };
  };
  const banner = (player, kind, click) => {
    const {one, mine, isSeen} = now(player, kind);
    return isSeen ? [{image_name: click, click, status: String(one.id), has_reward: Number(!mine.length)}] : [];
  };
  return {
    newcomer: () => ({}),
    notices: Object.fromEntries(Object.entries(RESULT).map(([kind, id]) => [id, resultPage(kind)])),
    requests: {
      'leader_skin_vote/info': info('leader', (voted) => ({
        is_premium_card_vote: 0,
        is_premium_card_tweet: 0,
        voted_leader_skin_list: voted,
        candidate_leader_skin_list: Object.fromEntries(
          Object.entries(cards().votes.leader).map(([clan, ids]) => [clan, ids.map(row)]),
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
      'card_vote/info': info('neutral', (voted, language) => ({
        vote_pt_list: POINTS,
        voted_card_list: voted,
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
          chosen.every((id) => cards().votes.neutral.some((one) => one.id === id)),
      ),
    },
    home: (player) => ({
      sub_banner_list: [...banner(player, 'leader', 'leader_skin_vote'), ...banner(player, 'neutral', 'card_vote')],
    }),
    admin: {
      // Restarts both votes as if they had begun `day` days ago. After 10 days, nobody can vote any more.
      'POST votes': ({day = 0}) => {
        for (const kind of ['leader', 'neutral'])
          store.put('vote', kind, {id: (store.get('vote', kind)?.id ?? 0) + 1, day: clock.today() - day});
      },
    },
  };
};
