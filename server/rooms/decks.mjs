// Decks in a room: which ones a player may use, the lists for a series, and bans. Once both players have seen each
// other's list or ban, it stays for the series, unless one of the decks no longer exists.
import {leaderOf} from '../api/classes.mjs';
import {Refused} from '../base/refused.mjs';
import {deckRow, HALL_OF_FAME, lentDecks, WINDFALL} from '../colosseum/decks.mjs';
import {formatFor} from '../decks/own.mjs';
import {deckOf} from '../decks/rules.mjs';

import {isLent} from './formats.mjs';
import {canPlay, DECKS_CHANGED, needRoom, opponentOf, seriesOf} from './room.mjs';

const WRONG_DECKS = 4002;

export function roomDecks(server, {events}) {
  const deckWith = (room, player, number) => {
    const {gathering, event, deck_format: format} = room;
    if (gathering) return server.rows('gatherings').deckOf(player, number, room);
    if (event) return events().deckOf(player, event, number);
    if (isLent(format)) return lentDecks(server.cards(), format).find((deck) => deck.deck_no === Number(number));
    return deckOf(server, player, formatFor(server, player, format), number);
  };
  /** A player's deck for this room, with the leader that the opponent will see. */
  const deckIn = (room, player, number) => {
    const deck = deckWith(room, player, number);
    return deck && {...deck, leader_skin_id: leaderOf(player, deck)};
  };
  const lentList = (format) => (player, _, client) =>
    lentDecks(server.cards(), format).map((deck) => deckRow(server.cards(), deck, client));
  const setDeck = (player, {deck_no: number}) => {
    const room = needRoom(server, player);
    const person = room.people[player.viewer_id];
    const isWanted = (deck) => deck.deck_no === Number(number) && canPlay(room, player.viewer_id, deck);
    const deck = seriesOf(room) ? person.list?.decks.find(isWanted) : deckIn(room, player, number);
    if (!deck) throw new Refused(DECKS_CHANGED);
    person.deck = deck;
    if (room.is_deck_confirmable && !seriesOf(room)) person.list = {decks: [deck]};
  };
  const enterDecks = (player, {deck_no_list: numbers}) => {
    const room = needRoom(server, player);
    const wanted = seriesOf(room)?.decks;
    const decks = [numbers ?? []].flat().map((number) => deckIn(room, player, number));
    const isComplete =
      decks.length === wanted &&
      !decks.includes(undefined) &&
      new Set(decks.map((deck) => deck.deck_no)).size === wanted;
    if (!isComplete) throw new Refused(WRONG_DECKS);
    const person = room.people[player.viewer_id];
    const isThere = ({deck_no: number}) => deckIn(room, player, number);
    if (!(person.list?.isTold && person.list.decks.every(isThere))) person.list = {decks};
  };
  const ban = (player, {entry_num: place}) => {
    const room = needRoom(server, player);
    const {[player.viewer_id]: person, [opponentOf(room, player.viewer_id)]: opponent} = room.people;
    if (!seriesOf(room)?.hasBans || !opponent?.list?.decks[Number(place) - 1]) throw new Refused(DECKS_CHANGED);
    if (!person.ban?.isTold) person.ban = {place: Number(place)};
  };

  return {
    setDeck,
    requests: {
      'open_room_hof_battle/get_hof_deck_list': lentList(HALL_OF_FAME),
      'open_room_windfall_battle/get_windfall_deck_list': lentList(WINDFALL),
      'gathering_room/deck_entry': enterDecks,
      'deck/deck_entry': enterDecks,
      'offline_event/deck_entry': (player, {deck_no_list: places}) => {
        // {"12": "1", "7": "2"}: places in the list, by the decks' numbers
        const order = Object.entries(JSON.parse(places)).sort(([, a], [, b]) => a - b);
        return enterDecks(player, {deck_no_list: order.map(([number]) => number)});
      },
      'open_room/ban_deck': ban,
    },
  };
}
