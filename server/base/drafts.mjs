// Drafts for the arena, the Grand Prix and rooms: the player chooses a class, and then fifteen times one of two pairs of
// cards.
import {randomInt} from 'node:crypto';

import {Refused} from './refused.mjs';
import {releaseOf} from './release.mjs';

const CARDS = 30;
const NEUTRAL_PERCENT = 30;
/** Percent of the offered cards, by rarity. */
const RARITIES = {1: 52, 2: 32, 3: 12, 4: 4};
/**
 * Leaders of the chaos draft, and the classes whose cards they use. Their counters in battles are in
 * class_info_list.csv.
 */
export const CHAOS = [
  [1, 1, [1, 5]],
  [2, 4, [4, 6]],
  [3, 7, [7, 8]],
].map(([id, leader, classes]) => ({
  chaos_id: id,
  main_class_id: leader,
  leader_skin_id: leader,
  usable_class_ids: classes,
}));
/** "chaos_info" */
export const CHAOS_INFO = Object.fromEntries(CHAOS.map((leader) => [leader.chaos_id, leader]));

/** Takes a random one out of the list. */
const take = (list) => list.splice(randomInt(list.length), 1)[0];
export const threeOf = (list) => {
  const all = [...list];
  return [take(all), take(all), take(all)];
};
const randomRarity = () => {
  let at = randomInt(100);
  return Number(Object.entries(RARITIES).find(([, percent]) => (at -= percent) < 0)[0]);
};

/**
 * run: {class_id, cards: the chosen ones so far, sources: the classes whose cards are offered, if there are others than
 * class_id, isShining: whether to offer premium cards}.
 */
export const draftsOf = (server) => {
  /** Offers two pairs of the same rarities, with four different cards. */
  const offer = (run) => {
    const {sets} = releaseOf(server);
    const released = server.cards().ordinary.filter(({set}) => sets.includes(set));
    const drawn = [];
    const sources = run.sources ?? [run.class_id];
    const draw = (rarity) => {
      const clans = randomInt(100) < NEUTRAL_PERCENT ? [0] : sources;
      const left = released.filter((card) => !drawn.includes(card.id));
      const fitting = left.filter((card) => clans.includes(card.clan) && card.rarity === rarity);
      const pool = fitting.length ? fitting : left.filter((card) => sources.includes(card.clan));
      const {id, premium} = pool[randomInt(pool.length)];
      drawn.push(id);
      return (run.isShining && premium) || id;
    };
    const turn = run.cards.length / 2 + 1;
    const rarities = [randomRarity(), randomRarity()];
    run.offer = [0, 1].map((side) => ({
      id: turn * 10 + side,
      turn,
      set_num: side + 1,
      card_id_1: draw(rarities[0]),
      card_id_2: draw(rarities[1]),
      is_selected: 0,
    }));
  };
  const isComplete = (run) => run.cards.length >= CARDS;
  return {
    isComplete,
    /**
     * Chooses the class of the deck, or in a chaos draft its leader. Refused if that isn't offered. A choice is final,
     * so choosing again changes nothing.
     */
    chooseClass(run, {class_id: classId, chaos_id: chaosId}, isChaos = false) {
      const leader = isChaos ? CHAOS.find(({chaos_id: id}) => id === Number(chaosId)) : undefined;
      if (isChaos ? !leader : !run.classes.includes(Number(classId))) throw new Refused();
      if (run.class_id) return;
      Object.assign(
        run,
        leader
          ? {
              chaos_id: leader.chaos_id,
              class_id: leader.main_class_id,
              leader_skin_id: leader.leader_skin_id,
              sources: leader.usable_class_ids,
            }
          : {class_id: Number(classId)},
      );
      offer(run);
    },
    /** Adds the pair with this id to the deck. Does nothing if it isn't offered now, as after a repeated request. */
    choosePair(run, id) {
      const offered = run.offer?.find((pair) => pair.id === Number(id));
      if (!run.class_id) throw new Refused();
      if (!offered || isComplete(run)) return;
      run.cards.push(offered.card_id_1, offered.card_id_2);
      if (!isComplete(run)) offer(run);
    },
    /** Completes the deck with random pairs. */
    complete(run) {
      while (!isComplete(run)) {
        offer(run);
        run.cards.push(run.offer[0].card_id_1, run.offer[0].card_id_2);
      }
    },
    /** Members of answers. */
    describe: (run) => ({
      deck_info: {
        two_pick_entry_id: run.id,
        class_id: run.class_id,
        selected_card_ids: run.cards,
        is_select_completed: Number(isComplete(run)),
        select_turn: run.cards.length / 2,
      },
      ...(!isComplete(run) && {candidate_card_list: run.offer}),
    }),
  };
};
