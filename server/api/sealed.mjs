// Sealed decks. The player chooses one of three classes, and opens packs whose cards are only for this run. With these
// and some lent cards, the player builds a deck for five battles. In the end the player keeps one of the lent cards.
import {randomInt} from 'node:crypto';

import {RARITY} from '../base/cards.mjs';
import {GOODS} from '../base/goods.mjs';
import {languageOf, textIn} from '../base/languages.mjs';
import {chances, draw, PREMIUM} from '../base/odds.mjs';
import {classesPage, classIn, page, ratesOf} from '../base/pages.mjs';
import {Refused} from '../base/refused.mjs';
import {releaseOf} from '../base/release.mjs';
import {ether, item, packTickets, rupies} from '../base/rewards.mjs';

import {prizeRow, runsOf} from './arena.mjs';
import {CLASSES} from './classes.mjs';
import {threeOf} from './two_pick.mjs';

const KIND = 'sealed';
const FORMAT = 20;
const PRICES = {crystal: 300, rupy: 300, ticket: 2, ticketId: 1};
const PACKS = 5;
const LEAST_CARDS = 30; // in a deck
const LENT_CARDS = 4; // two of them are shown when the player chooses a class
const SETS_WITHOUT_PACKS = [10000, 10002]; // the basic cards, and reprints
/** Without this limit, entering and giving up would be the cheapest way to legendary cards. */
const WINS_FOR_LEGENDARY = 2;
/** Contents of the box by number of wins. */
const BOXES = [
  [rupies(100)],
  [rupies(150)],
  [rupies(200), packTickets()],
  [rupies(300), packTickets(2)],
  [rupies(400), packTickets(2), ether(400)],
  [rupies(600), packTickets(3), item(1, 2)],
];

const WORDS = {
  Eng: {title: 'Drop Rates', pack: (from, to) => (from < to ? `Packs ${from} to ${to}` : `Pack ${to}`)},
  Jpn: {title: '提供割合', pack: (from, to) => (from < to ? `${from}～${to}パック目` : `${to}パック目`)},
};

export default (server) => {
  const {battles, cards, players} = server;
  const runs = runsOf(server, {part: KIND, prices: PRICES, boxes: BOXES});
  /** The sets of the packs: one of each set that is out, and the rest of the first set. */
  const packs = () => {
    const [first, ...others] = releaseOf(server)
      .sets.filter((set) => !SETS_WITHOUT_PACKS.includes(set))
      .sort((a, b) => a - b);
    return [...Array(PACKS - others.length).fill(first), ...others];
  };
  const cardsOf = (classId, sets) =>
    cards().ordinary.filter(({set, clan}) => sets.includes(set) && [0, classId].includes(clan));
  /** Different rare cards of a class. At least one is golden, so that the player can keep it without a win. */
  const drawLent = (classId) => {
    const all = cardsOf(classId, packs())
      .filter(({clan, rarity}) => clan === classId && rarity >= RARITY.gold)
      .sort((a, b) => b.rarity - a.rarity || randomInt(3) - 1);
    const golds = all.filter(({rarity}) => rarity === RARITY.gold);
    return [...all.filter(({rarity}) => rarity === RARITY.legendary).slice(0, LENT_CARDS - 1), ...golds]
      .slice(0, LENT_CARDS)
      .map(({id, rarity}) => ({card_id: id, is_phantom: 1, rarity}));
  };
  const isWhole = ({cards: deck}) => deck.length >= LEAST_CARDS;
  const isSame = (card) => (other) => card.card_id === other.card_id && card.is_phantom === other.is_phantom;
  const cardList = ({opened, deck}) =>
    opened
      .filter((card, i) => opened.findIndex(isSame(card)) === i)
      .map((card) => ({
        card_id: card.card_id,
        is_phantom: card.is_phantom,
        num: opened.filter(isSame(card)).length,
        deck_using_num: deck[card.is_phantom].filter((id) => id === card.card_id).length,
      }));
  const describeDeck = (run) => ({card_list: cardList(run), deck_info: {is_completed: isWhole(run)}});
  const describe = ({classes}, run) => {
    const {class_id: chosen} = run;
    const offers = run.classes.map(({class_id: id, lent: [first, second]}) => ({
      class: id,
      card_id_1: first.card_id,
      card_id_2: second.card_id,
    }));
    return {
      entry_info: {
        ...runs.entryInfo(run),
        is_retire: Number(run.isRetired ?? 0),
        selected_class: chosen || null,
        ...(chosen && {leader_skin_id: classes.leaders[chosen]?.skin ?? chosen}),
      },
      ...(chosen ? describeDeck(run) : {candidate_class: offers}),
      battle_results: runs.results(run),
    };
  };
  /** The player's run, after a class was chosen. */
  const runWithClass = (player) => {
    const run = runs.of(player);
    if (!run.class_id) throw new Refused();
    return run;
  };
  /** A run without a loss counts for the ranking of the month in which its last battle was played. */
  const countPerfect = ({rankings}, run) => {
    if (run.isCounted || !runs.isOver(run) || !run.results.every(Boolean)) return;
    run.isCounted = true;
    rankings.sealed++;
  };
  const hasEnded = (run) => run.isRetired || runs.isOver(run);
  /** The lent cards of which the player can keep one, and the other rewards. The run lasts until the player chooses. */
  const finalChoice = (run) => {
    const rarest = runs.results(run).win_count < WINS_FOR_LEGENDARY ? RARITY.gold : RARITY.legendary;
    return {
      acquire_phantom_cards: run.opened
        .filter((card) => card.is_phantom && card.rarity <= rarest)
        .map((card) => card.card_id),
      rewards: runs.boxOf(run).map(prizeRow),
    };
  };
  const end = (player, isRetired) => {
    const run = runWithClass(player);
    run.isRetired ||= isRetired;
    if (!hasEnded(run)) throw new Refused();
    battles.last(player).leaveOtherDevice(); // it may be a battle of this run, and then counts for it
    return finalChoice(run);
  };

  /** A page with the drop rates. They depend on the class, so each class has its page. */
  const ratesPage = ({url}) => {
    const language = languageOf(url);
    const {title, pack} = textIn(WORDS, language);
    const ofClass = classIn(url, language);
    if (!ofClass) return classesPage(language);
    const {id, name} = ofClass;
    const all = server.store.change(packs);
    const tables = [...new Set(all)].map((set) => {
      const places = chances(cardsOf(id, [set]));
      const heading = pack(all.indexOf(set) + 1, all.lastIndexOf(set) + 1);
      return `<h2>${heading}</h2>` + ratesOf({places, shining: PREMIUM, names: cards().shop.names, language});
    });
    return page(`${title}: ${name}`, `<h1>${name}</h1>${tables.join('')}`, language);
  };

  const terms = (player) => {
    const {rupy, ticket: tickets, crystal} = PRICES;
    return {
      sealed_info: {
        is_join: Boolean(player.sealed.run),
        crystal_cost: crystal,
        rupy_cost: rupy,
        ticket_cost: tickets,
        schedule_id: 1,
        deck_using_num_min: LEAST_CARDS,
        pack_info: player.sealed.run?.packs ?? packs(), // the client refuses cards of other sets
      },
    };
  };

  return {
    routes: [['GET', /^vantrel\/(?:pages\/sealed|webview2\/index\/open6rate)$/, ratesPage]],
    newcomer: () => ({run: null}),
    requests: {
      'arena_sealed/top': (player) => (player.sealed.run ? describe(player, player.sealed.run) : {entry_info: null}),
      'arena_sealed/entry': (player, parameters) =>
        describe(
          player,
          runs.enter(player, parameters, () => ({
            classes: threeOf(CLASSES).map((id) => ({class_id: id, lent: drawLent(id)})),
            class_id: 0,
            opened: [],
            deck: [[], []],
            cards: [],
          })),
        ),
      // If the player has chosen already, this returns the opened cards again.
      'arena_sealed/select_class': (player, {class_id: id}) => {
        const run = runs.of(player);
        const offer = run.classes.find((one) => one.class_id === Number(id));
        if (!offer || (run.class_id && run.class_id !== offer.class_id)) throw new Refused();
        if (!run.class_id) {
          Object.assign(run, {class_id: offer.class_id, packs: packs()});
          run.opened = [
            ...run.packs.flatMap((set) =>
              draw(cardsOf(offer.class_id, [set])).map((card) => ({...card, is_phantom: 0})),
            ),
            ...offer.lent,
          ];
        }
        return {
          cards: run.opened,
          rewards: [],
          is_special_effect: run.opened.some((card) => !card.is_phantom && card.rarity === RARITY.legendary),
          ...describeDeck(run),
        };
      },
      'arena_sealed/pack_info': (...request) => server.rows('requests')['pack/info'](...request),
      'arena_sealed/get_card_list': (player) => describeDeck(runWithClass(player)),
      'arena_sealed/get_card_maintenance_list': () => ({maintenance_card_list: []}),
      // {"card_id_array": [[opened cards], [lent cards]]}
      'arena_sealed/update_deck': (player, {card_id_array: wanted}) => {
        const run = runWithClass(player);
        const deck = [0, 1].map((lent) => (wanted?.[lent] ?? []).map(Number));
        const copiesOf = (lent, id) => run.opened.filter(isSame({card_id: id, is_phantom: lent})).length;
        const isThere = (ids, lent) =>
          ids.every((id) => copiesOf(lent, id) && ids.filter((other) => other === id).length <= copiesOf(lent, id));
        if (hasEnded(run) || !deck.every(isThere)) throw new Refused();
        Object.assign(run, {deck, cards: deck.flat()});
        return describeDeck(run);
      },
      'arena_sealed/retire': (player) => end(player, true),
      'arena_sealed/finish': (player) => end(player, false),
      'arena_sealed/select_phantom_card': (player, {select_card_id: id}) => {
        const run = runWithClass(player);
        const card = {type: GOODS.card, id: Number(id), number: 1};
        if (!hasEnded(run) || !finalChoice(run).acquire_phantom_cards.includes(card.id)) throw new Refused();
        countPerfect(player, run);
        return runs.finish(player, {isRetired: run.isRetired, more: [card]});
      },
      'arena_sealed_battle/do_matching': battles.matching({
        kind: KIND,
        format: FORMAT,
        deckOf: runs.deckOf((run) => !run.isRetired && isWhole(run)),
      }),
      'arena_sealed_battle/finish': battles.finish({kind: KIND}),
    },
    load: terms,
    home: terms,
    battleEnds: (player, battle) => {
      const {run} = player.sealed;
      if (battle.kind !== KIND || !run) return {};
      runs.count(player, battle);
      countPerfect(player, run);
      return {};
    },
    admin: {
      // Chooses the first class for a player, unless there is one, and puts all opened and lent cards into the deck.
      'POST sealed': ({viewer_id: id}) => {
        const player = players.named(id);
        const run = runs.of(player);
        const requests = server.rows('requests');
        requests['arena_sealed/select_class'](player, {class_id: run.class_id || run.classes[0].class_id});
        requests['arena_sealed/update_deck'](player, {
          card_id_array: [0, 1].map((lent) =>
            run.opened.filter((card) => card.is_phantom === lent).map((card) => card.card_id),
          ),
        });
      },
    },
  };
};
