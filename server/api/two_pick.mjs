// The arena's draft: three leaders are offered, then fifteen times two pairs of cards, and five battles follow.
import {randomInt} from 'node:crypto';

import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {releaseOf} from '../base/release.mjs';

import {runsOf} from './arena.mjs';
import {CLASSES} from './classes.mjs';

const CRYSTALS = 150;
const CARDS = 30;
const KIND = 'two_pick';
const NEUTRAL = 30;
const RATES = [
  [1, 52],
  [2, 32],
  [3, 12],
  [4, 4],
]; // of a hundred cards
const rupies = (number) => ({type: GOODS.rupy, number});
const ticket = (id, number = 1) => ({type: GOODS.item, id, number});
const BOXES = [
  [rupies(30)],
  [rupies(60)],
  [rupies(60), ticket(10007)],
  [rupies(120), ticket(10007)],
  [rupies(200), ticket(10007), {type: GOODS.ether, number: 200}],
  [rupies(300), ticket(10007, 2), ticket(1)],
];

const take = (list) => list.splice(randomInt(list.length), 1)[0];
export const threeOf = (list) => {
  const all = [...list];
  return [take(all), take(all), take(all)];
};
const rarity = () => {
  let at = randomInt(100);
  return RATES.find(([, rate]) => (at -= rate) < 0)[0];
};

/**
 * What drafts offer, whatever they are for. run: {class_id, cards: those chosen so far, sources: whose cards there
 * are, if not only his class's, isShining: premium ones}.
 */
export const draftsOf = (server) => {
  /** Two pairs as rare as each other, of four different cards. */
  const offer = (run) => {
    const {sets} = releaseOf(server);
    const out = server.cards().ordinary.filter(({set}) => sets.includes(set));
    const used = [];
    const sources = run.sources ?? [run.class_id];
    const draw = (wanted) => {
      const clans = randomInt(100) < NEUTRAL ? [0] : sources;
      const free = out.filter((card) => !used.includes(card.id));
      const found = [
        free.filter((card) => clans.includes(card.clan) && card.rarity === wanted),
        free.filter((card) => sources.includes(card.clan)),
      ].find((list) => list.length);
      const {id, premium} = found[randomInt(found.length)];
      used.push(id);
      return (run.isShining && premium) || id;
    };
    const turn = run.cards.length / 2 + 1;
    const kinds = [rarity(), rarity()];
    run.offer = [0, 1].map((side) => ({
      id: turn * 10 + side,
      turn,
      set_num: side + 1,
      card_id_1: draw(kinds[0]),
      card_id_2: draw(kinds[1]),
      is_selected: 0,
    }));
  };
  const isWhole = (run) => run.cards.length >= CARDS;
  return {
    offer,
    isWhole,
    /** A pair that was offered before counts no more. */
    choose(run, id) {
      const pair = run.offer?.find((one) => one.id === Number(id));
      if (!run.class_id) throw new Refused();
      if (!pair || isWhole(run)) return;
      run.cards.push(pair.card_id_1, pair.card_id_2);
      if (!isWhole(run)) offer(run);
    },
    /** Drafted to its end. */
    complete(run) {
      for (; !isWhole(run); run.cards.push(run.offer[0].card_id_1, run.offer[0].card_id_2)) offer(run);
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
  const {offer, isWhole, choose, complete, told: deck} = draftsOf(server);
  const runs = runsOf(server, {
    part: KIND,
    prices: {crystal: CRYSTALS, rupy: 150, ticket: 1, ticketId: 1},
    boxes: BOXES,
  });
  const arenaInfo = (player) => ({arena_info: [{...runs.terms(player), cost: CRYSTALS}]});

  const classes = ({classes: [one, two, three], class_id: chosen}) => ({
    class_info: {class_id_1: one, class_id_2: two, class_id_3: three, selected_class_id: chosen},
  });
  const told = (run) => ({
    entry_info: runs.entryInfo(run),
    ...classes(run),
    ...(run.class_id && deck(run)),
    battle_results: runs.results(run),
  });

  const end = (player, isRetired) => {
    if (!runs.isOver(runs.of(player)) && !isRetired) throw new Refused();
    battles.last(player).leaveOtherDevice(); // it may be a match of this run, and counts for it
    return runs.finish(player, {isRetired});
  };

  return {
    newcomer: () => ({run: null}),
    requests: {
      'arena_two_pick/top': ({two_pick: {run}}) => (run ? told(run) : {entry_info: null}),
      'arena_two_pick/entry': (player, parameters) => {
        const run = runs.enter(player, parameters, () => ({
          classes: threeOf(CLASSES),
          class_id: 0,
          cards: [],
          isShining: Boolean(player.challenge.config.use_challenge_two_pick_premium_card),
        }));
        return {candidate_class_ids: run.classes, ...told(run)};
      },
      // What has been chosen stays: whoever chooses again only hears where he stands.
      'arena_two_pick/class_choose': (player, {class_id: id}) => {
        const run = runs.of(player);
        if (!run.classes.includes(Number(id))) throw new Refused();
        if (!run.class_id) {
          run.class_id = Number(id);
          offer(run);
        }
        return {...classes(run), ...deck(run)};
      },
      'arena_two_pick/card_choose': (player, {selected_id: id}) => {
        const run = runs.of(player);
        choose(run, id);
        return deck(run);
      },
      'arena_two_pick/retire': (player) => end(player, true),
      'arena_two_pick/finish': (player) => end(player, false),
      'arena_two_pick_battle/do_matching': battles.matching({kind: KIND, format: 10, deckOf: runs.deckOf(isWhole)}),
      'arena_two_pick_battle/finish': battles.finish({kind: KIND}),
    },
    load: arenaInfo,
    home: arenaInfo,
    battleEnds: (player, battle) => {
      if (battle.kind === KIND) runs.count(player, battle);
      return {};
    },
    admin: {
      // {"mode": "colosseum"}: a player's deck is drafted to its end.
      'POST draft': ({mode = KIND, viewer_id: id = players.withDevice()[0]?.viewer_id}) => {
        const run = players.get(id)[mode]?.run;
        if (!run?.classes) throw new Refused();
        run.class_id ||= run.classes[0];
        complete(run);
      },
    },
  };
};
