// Missions that bring tickets for the bingo.
import {say, textIn} from '../base/languages.mjs';
import {item, rewardRow} from '../base/rewards.mjs';
import {battles, inKinds, wins} from '../missions/mission.mjs';

const TICKET = 2001;
export const tickets = (number) => item(TICKET, number);

export const MISSIONS = [
  {number: 1, counts: battles, reward: tickets(3), name: say('Finish a battle', 'バトルを1回する')},
  {number: 3, counts: wins, reward: tickets(4), name: say('Win 3 battles', 'バトルに3回勝つ')},
  {
    number: 1,
    counts: inKinds(battles, 'story'),
    reward: tickets(3),
    name: say('Fight a story battle', 'ストーリーのバトルを1回する'),
  },
  {
    number: 2,
    counts: inKinds(battles, 'free', 'rank'),
    reward: tickets(4),
    name: say('Play 2 free or ranked matches', 'フリーマッチかランクマッチで2回バトルする'),
  },
  {number: 10, counts: battles, reward: tickets(6), name: say('Finish 10 battles', 'バトルを10回する')},
  {number: 10, counts: wins, reward: tickets(8), name: say('Win 10 battles', 'バトルに10回勝つ')},
];
/**
 * Factor for mission tickets, by sheet size: with all missions and a visit each day, a player can fill the last sheet.
 */
const TICKET_FACTOR = {3: 1, 5: 4};
export const missionReward = ({size}, {reward}) => ({...reward, number: reward.number * TICKET_FACTOR[size]});
export const missionRow = (language, size, counts) => (mission, i) => ({
  mission_name: textIn(mission.name, language),
  total_count: Math.min(counts[i], mission.number),
  require_number: mission.number,
  is_achieved: Number(counts[i] >= mission.number),
  reward_list: [rewardRow(missionReward({size}, mission))],
});
