// Official events at a venue. Players register decks during the week before an event, and then play in its rooms for a
// week.
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';

import {eventDecks, playableDeck} from './decks.mjs';
import {eventsNow, findEvent, STATUS, weeksNow} from './event.mjs';

const OPEN_ROOM = 6; // "battle_type"

const rules = ({deck_format, battle_rule}) => ({
  battle_type: OPEN_ROOM,
  deck_format,
  battle_rule,
  two_pick_type: 0,
  is_deck_confirmable: 0,
});

export default (server) => {
  const {clock, players} = server;
  const describe = (event, language) => ({
    tournament_id: event.id,
    name: textIn(event.name, language),
    status: event.status,
    tournament_start_date: clock.until(event.begins), // clients show it as the deadline for decks
    is_selectable_turn: 1,
    ...rules(event),
  });
  return {
    newcomer: () => ({decks: {}, isWatcher: false}), // decks: by event
    /** For rooms: the rules and decks of an event. */
    officialEvents: {
      describe: (id, {language}) => describe(findEvent(server, id), language),
      isOver: (id) => Number(id) <= weeksNow(server).week,
      rulesOf: (id) => {
        const event = findEvent(server, id);
        if (event.status !== STATUS.playing) throw new Refused();
        return rules(event);
      },
      deckOf: (player, id, number) => playableDeck(server, player, findEvent(server, id), number),
    },
    home: ({official_events: registered}) => ({
      convention: {
        is_join_tournament: true,
        is_admin_watch_user: registered.isWatcher,
        recent_start_date: clock.text(eventsNow(server)[1].begins),
      },
    }),
    requests: {
      'offline_event/info': (player, _, {language}) => ({
        tournament_list: eventsNow(server).map((event) => describe(event, language)),
      }),
      ...eventDecks(server),
    },
    admin: {
      'POST watcher': ({viewer_id: id, isWatcher = true}) => {
        players.get(id).official_events.isWatcher = isWatcher;
      },
    },
  };
};
