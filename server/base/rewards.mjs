// Rewards: {type, id, number}. Answers name these members differently, so each kind of row has its function.
import {GOODS} from './goods.mjs';

export const rupies = (number) => ({type: GOODS.rupy, number});
export const crystals = (number) => ({type: GOODS.crystal, number});
export const ether = (number) => ({type: GOODS.ether, number});
export const spotPoints = (number) => ({type: GOODS.spotPoint, number});
export const item = (id, number = 1) => ({type: GOODS.item, id, number});
/** Tickets for packs of the latest card set. */
export const packTickets = (number = 1) => item(10007, number);

/** For lists of what can be earned. */
export const rewardRow = ({type, id = 0, number}) => ({reward_type: type, reward_detail_id: id, reward_number: number});
/** The same for quests, gifts and the history, which call the number "reward_count". */
export const countRow = ({type, id = 0, number}) => ({reward_type: type, reward_detail_id: id, reward_count: number});
/** The contents of a box that the player can still win. */
export const contentRow = ({type, id = 0, number}) => ({reward_type: type, reward_detail_id: id, reward_num: number});
/** The contents of a box that the player has opened. */
export const boxRow = ({type, id = 0, number}) => ({reward_type: type, reward_id: id, reward_num: number});
/** For missions that a battle has completed. */
export const missionRewardRow = ({type, id = 0, number}) => ({
  mission_reward_type: type,
  mission_reward_detail_id: id,
  mission_reward_number: number,
});
/** What the player has just received, for the dialog that lists it. */
export const receivedRow = (reward) => ({...countRow(reward), item_type: 0, is_usable: true});
/** The same for several rewards. Those of the same kind are added up. */
export const receivedRows = (rewards) => {
  const sums = new Map();
  for (const {type, id = 0, number} of rewards) {
    const key = `${type} ${id}`;
    sums.set(key, {type, id, number: number + (sums.get(key)?.number ?? 0)});
  }
  return [...sums.values()].map(receivedRow);
};
