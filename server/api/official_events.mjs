// Official events at a venue. Players register decks during the week before an event, and then play in its rooms for a
// week.
import {MOST_COPIES} from '../base/cards.mjs';
import {textIn} from '../base/languages.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {isAllowed, takenBy} from '../base/rotations.mjs';
import {DAY, WEEK} from '../base/time.mjs';

import {DECK_CHANGES, describeDeck, drawLeader, emptyDeck, isWhole, samplesOf, sentDeck, sortDecks} from './decks.mjs';

const PLACES = 4; // for decks
const SAMPLES = 2; // decks of a player who has registered none
const OPEN_ROOM = 6; // "battle_type"
const HAS_BEGUN = 5517; // result code
const STATUS = {entry: 1, playing: 2};
const EVENTS = [
  {name: {Eng: 'Harbor Lantern Cup', Jpn: '港灯杯'}, deck_format: 1, battle_rule: 1},
  {name: {Eng: 'Masters of Midnight', Jpn: '真夜中マスターズ'}, deck_format: 2, battle_rule: 1},
];

export default (server) => {
  const {cards, clock, players, store} = server;
  const weeks = () => {
    const begun =
      store.get('server', 'official_events') ?? store.put('server', 'official_events', {day: clock.today()});
    return {...begun, week: Math.floor((clock.today() - begun.day) / WEEK)};
  };
  /** Only the event that is being played and the next one can be found. */
  const find = (id) => {
    const {day, week} = weeks();
    const number = Number(id);
    if (number !== week + 1 && number !== week + 2) throw new Refused(EVENT_OVER);
    return {
      id: String(number),
      ...EVENTS[(number - 1) % EVENTS.length],
      status: number === week + 1 ? STATUS.playing : STATUS.entry,
      begins: (day + (number - 1) * WEEK) * DAY,
    };
  };
  const events = () => [0, 1].map((i) => find(weeks().week + 1 + i));
  const rules = ({deck_format, battle_rule}) => ({
    battle_type: OPEN_ROOM,
    deck_format,
    battle_rule,
    two_pick_type: 0,
    is_deck_confirmable: 0,
  });
  const describe = (event, language) => ({
    tournament_id: event.id,
    name: textIn(event.name, language),
    status: event.status,
    tournament_start_date: clock.until(event.begins), // clients show it as the deadline for decks
    is_selectable_turn: 1,
    ...rules(event),
  });

  // ---- decks
  /** The registered decks. Without any, or if none of them can be played when the event begins, two sample decks. */
  const decksOf = (player, event) => {
    const registered = player.official_events.decks[event.id];
    const isEnough = event.status === STATUS.entry ? registered : registered?.some(canPlay(event));
    return isEnough ? registered : samplesOf(cards()).slice(0, SAMPLES);
  };
  /**
   * Registered decks may only have cards that the format allows. After the event has begun, only the number of copies
   * is checked, because the format may have changed.
   */
  const keepsRules = ({deck_format: format, status}, {cards: list}) => {
    const ofAnyTime = {sets: list.map((id) => cards().about.get(id)?.set), reprints: []};
    return isAllowed(cards(), status === STATUS.playing ? ofAnyTime : takenBy(server, format), list);
  };
  const canPlay = (event) => (deck) => isWhole(server, deck, event.deck_format) && keepsRules(event, deck);
  const list = (player, event, {language}) => {
    const decks = decksOf(player, event);
    const free = Array.from({length: PLACES}, (_, i) => i + 1).filter(
      (number) => !decks.some((deck) => deck.deck_no === number),
    );
    const {deck_format: format} = event;
    const describeOne = (deck) =>
      describeDeck(server, deck, format, language, {restricted_card_exists: !keepsRules(event, deck)});
    return {user_deck_list: [...decks.map(describeOne), ...free.map((number) => emptyDeck(number, format))]};
  };
  /** Decks can't be changed after the event has begun. */
  const changes = (apply) => (player, parameters, client) => {
    const event = find(parameters.tournament_id);
    if (event.status !== STATUS.entry) throw new Refused(HAS_BEGUN);
    const decks = (player.official_events.decks[event.id] ??= decksOf(player, event));
    return apply({parameters, client, decks, event, player}) ?? list(player, event, client);
  };
  const changeOne = (apply) =>
    changes(({parameters, client, decks, event, player}) => {
      const deck = decks.find(({deck_no: number}) => number === Number(parameters.deck_no));
      if (!deck) throw new Refused();
      apply(player, deck, parameters);
      return {user_deck: describeDeck(server, deck, event.deck_format, client.language)};
    });
  const remove = (decks, numbers) =>
    decks.splice(0, decks.length, ...decks.filter(({deck_no: number}) => !numbers.includes(number)));
  /** Players don't need to own cards: they can use all that the format allows. */
  const pool = ({deck_format: format}) => {
    const taken = takenBy(server, format);
    return new Set(
      cards()
        .ordinary.map(({id}) => id)
        .filter((id) => isAllowed(cards(), taken, [id])),
    );
  };
  const mayEnter = (event, {deck_no: number, cards: all}) => {
    const known = pool(event);
    return (
      Number.isInteger(number) &&
      number >= 1 &&
      number <= PLACES &&
      all.every((id) => known.has(id) && all.filter((other) => other === id).length <= MOST_COPIES)
    );
  };

  return {
    newcomer: () => ({decks: {}, isWatcher: false}), // decks: by event
    /** For rooms: the rules and decks of an event. */
    officialEvents: {
      describe: (id, {language}) => describe(find(id), language),
      isOver: (id) => Number(id) <= weeks().week,
      rulesOf: (id) => {
        const event = find(id);
        if (event.status !== STATUS.playing) throw new Refused();
        return rules(event);
      },
      deckOf: (player, id, number) => {
        const event = find(id);
        const deck = decksOf(player, event).find(({deck_no: place}) => place === Number(number));
        return deck && canPlay(event)(deck) ? deck : undefined;
      },
    },
    home: ({official_events: registered}) => ({
      convention: {
        is_join_tournament: true,
        is_admin_watch_user: registered.isWatcher,
        recent_start_date: clock.text(events()[1].begins),
      },
    }),
    requests: {
      'offline_event/info': (player, _, {language}) => ({
        tournament_list: events().map((event) => describe(event, language)),
      }),
      'offline_event/deck_info': (player, {tournament_id: id}, client) => {
        const event = find(id);
        player.official_events.decks[event.id]?.forEach(drawLeader);
        return {tournament_card_list: [...pool(event)], ...list(player, event, client)};
      },
      'offline_event/deck_update': changes(({parameters, decks, event, player}) => {
        const deck = sentDeck(player, parameters);
        if (!parameters.is_delete && !mayEnter(event, deck)) throw new Refused();
        const at = decks.findIndex(({deck_no: number}) => number === deck.deck_no);
        decks.splice(at < 0 ? decks.length : at, Number(at >= 0), ...(parameters.is_delete ? [] : [deck]));
      }),
      'offline_event/delete_deck_list': changes(({parameters, decks}) => {
        remove(decks, [parameters.deck_no_list ?? []].flat().map(Number));
      }),
      'offline_event/update_order': changes(({parameters, decks}) => {
        sortDecks(decks, parameters.deck_order);
      }),
      'offline_event/update_deck_name': changeOne(DECK_CHANGES.name),
      ...Object.fromEntries(
        ['sleeve', 'leader_skin', 'random_leader_skin'].map((what) => [
          `offline_event/update_${what}`,
          changeOne(DECK_CHANGES[what]),
        ]),
      ),
    },
    admin: {
      'POST watcher': ({viewer_id: id, isWatcher = true}) => {
        players.get(id).official_events.isWatcher = isWatcher;
      },
    },
  };
};
