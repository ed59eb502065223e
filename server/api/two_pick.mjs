// The draft of the arena. Five battles follow it.
import {draftsOf, threeOf} from '../base/drafts.mjs';
import {Refused} from '../base/refused.mjs';
import {ether, item, packTickets, rupies} from '../base/rewards.mjs';

import {runsOf} from './arena.mjs';
import {CLASSES} from './classes.mjs';

const KIND = 'two_pick';
const FORMAT = 10;
const PRICES = {crystal: 150, rupy: 150, ticket: 1, ticketId: 1};
/** Contents of the box by number of wins. */
const BOXES = [
  [rupies(30)],
  [rupies(60)],
  [rupies(60), packTickets()],
  [rupies(120), packTickets()],
  [rupies(200), packTickets(), ether(200)],
  [rupies(300), packTickets(2), item(1)],
];

export default (server) => {
  const {battles, players} = server;
  const drafts = draftsOf(server);
  const runs = runsOf(server, {part: KIND, prices: PRICES, boxes: BOXES});
  const arenaInfo = (player) => ({arena_info: [{...runs.terms(player), cost: PRICES.crystal}]});

  const classInfo = ({classes: [first, second, third], class_id: chosen}) => ({
    class_info: {class_id_1: first, class_id_2: second, class_id_3: third, selected_class_id: chosen},
  });
  const describe = (run) => ({
    entry_info: runs.entryInfo(run),
    ...classInfo(run),
    ...(run.class_id && drafts.describe(run)),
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
      'arena_two_pick/class_choose': (player, parameters) => {
        const run = runs.of(player);
        drafts.chooseClass(run, parameters);
        return {...classInfo(run), ...drafts.describe(run)};
      },
      'arena_two_pick/card_choose': (player, {selected_id: id}) => {
        const run = runs.of(player);
        drafts.choosePair(run, id);
        return drafts.describe(run);
      },
      'arena_two_pick/retire': (player) => end(player, true),
      'arena_two_pick/finish': (player) => end(player, false),
      'arena_two_pick_battle/do_matching': battles.matching({
        kind: KIND,
        format: FORMAT,
        deckOf: runs.deckOf(drafts.isComplete),
      }),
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
        drafts.complete(run);
      },
    },
  };
};
