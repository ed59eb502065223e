// The draft of the arena. The player chooses one of three classes, and then fifteen times one of two pairs of cards.
// Five battles follow.
import {randomInt} from 'node:crypto';

import {Refused} from '../base/refused.mjs';
import {releaseOf} from '../base/release.mjs';
import {ether, item, packTickets, rupies} from '../base/rewards.mjs';

import {runsOf} from './arena.mjs';
import {CLASSES} from './classes.mjs';

const KIND = 'two_pick';
const FORMAT = 10;
const PRICES = {crystal: 150, rupy: 150, ticket: 1, ticketId: 1};
const CARDS = 30;
const NEUTRAL_PERCENT = 30;
/** Percent of the offered cards, by rarity. */
const RARITIES = {1: 52, 2: 32, 3: 12, 4: 4};
/** Contents of the box by number of wins. */
const BOXES = [
  [rupies(30)],
  [rupies(60)],
  [rupies(60), packTickets()],
  [rupies(120), packTickets()],
  [rupies(200), packTickets(), ether(200)],
  [rupies(300), packTickets(2), item(1)],
];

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
 * Drafts for the arena, the Grand Prix and rooms. run: {class_id, cards: the chosen ones so far, sources: the classes
 * whose cards are offered, if there are others than class_id, isShining: whether to offer premium cards}.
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
  const isWhole = (run) => run.cards.length >= CARDS;
  return {
    offer,
    isWhole,
    /** Adds the pair with this id to the deck. Does nothing if it isn't offered now, as after a repeated request. */
    choose(run, id) {
      const pair = run.offer?.find((one) => one.id === Number(id));
      if (!run.class_id) throw new Refused();
      if (!pair || isWhole(run)) return;
      run.cards.push(pair.card_id_1, pair.card_id_2);
      if (!isWhole(run)) offer(run);
    },
    /** Completes the deck with random pairs. */
    complete(run) {
      while (!isWhole(run)) {
        offer(run);
        run.cards.push(run.offer[0].card_id_1, run.offer[0].card_id_2);
      }
    },
    told: (run) => ({
      deck_info: {
        two_pick_entry_id: run.id,
        class_id: run.class_id,
        selected_card_ids: run.cards,
        is_select_completed: Number(isWhole(run)),
        select_turn: run.cards.length / 2,
      },
      ...(!isWhole(run) && {candidate_card_list: run.offer}),
    }),
  };
};

export default (server) => {
  const {battles, players} = server;
  const {offer, isWhole, choose, complete, told: describeDeck} = draftsOf(server);
  const runs = runsOf(server, {part: KIND, prices: PRICES, boxes: BOXES});
  const arenaInfo = (player) => ({arena_info: [{...runs.terms(player), cost: PRICES.crystal}]});

  const classInfo = ({classes: [first, second, third], class_id: chosen}) => ({
    class_info: {class_id_1: first, class_id_2: second, class_id_3: third, selected_class_id: chosen},
  });
  const describe = (run) => ({
    entry_info: runs.entryInfo(run),
    ...classInfo(run),
    ...(run.class_id && describeDeck(run)),
    battle_results: runs.results(run),
  });

  const end = (player, isRetired) => {
    if (!runs.isOver(runs.of(player)) && !isRetired) throw new Refused();
    battles.last(player).leaveOtherDevice(); // it may be a battle of this run, and then counts for it
    return runs.finish(player, {isRetired});
  };

  return {
    newcomer: () => ({run: null}),
    requests: {
      'arena_two_pick/top': ({two_pick: {run}}) => (run ? describe(run) : {entry_info: null}),
      'arena_two_pick/entry': (player, parameters) => {
        const run = runs.enter(player, parameters, () => ({
          classes: threeOf(CLASSES),
          class_id: 0,
          cards: [],
          isShining: Boolean(player.challenge.config.use_challenge_two_pick_premium_card),
        }));
        return {candidate_class_ids: run.classes, ...describe(run)};
      },
      // A choice is final. Choosing again only returns the current state.
      'arena_two_pick/class_choose': (player, {class_id: id}) => {
        const run = runs.of(player);
        if (!run.classes.includes(Number(id))) throw new Refused();
        if (!run.class_id) {
          run.class_id = Number(id);
          offer(run);
        }
        return {...classInfo(run), ...describeDeck(run)};
      },
      'arena_two_pick/card_choose': (player, {selected_id: id}) => {
        const run = runs.of(player);
        choose(run, id);
        return describeDeck(run);
      },
      'arena_two_pick/retire': (player) => end(player, true),
      'arena_two_pick/finish': (player) => end(player, false),
      'arena_two_pick_battle/do_matching': battles.matching({kind: KIND, format: FORMAT, deckOf: runs.deckOf(isWhole)}),
      'arena_two_pick_battle/finish': battles.finish({kind: KIND}),
    },
    load: arenaInfo,
    home: arenaInfo,
    battleEnds: (player, battle) => {
      if (battle.kind === KIND) runs.count(player, battle);
      return {};
    },
    admin: {
      // {"mode": "colosseum"}: completes a player's draft.
      'POST draft': ({mode = KIND, viewer_id: id}) => {
        const run = players.named(id)[mode]?.run;
        if (!run?.classes) throw new Refused();
        run.class_id ||= run.classes[0];
        complete(run);
      },
    },
  };
};
