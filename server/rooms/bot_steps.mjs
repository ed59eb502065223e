// What bots do by themselves in a room: the steps of players, in the same order, with the same requests and messages.
import {decksOf} from '../decks/own.mjs';

import {canPlay, isDrafted, isOver} from './room.mjs';

const DRAFTED_CARDS = 30;
const GIVES_UP_AFTER = 10; // seconds of the battle
/** By `two_pick_type`: parts of the requests' names. */
const DRAFT_PATHS = {2: '_backdraft', 3: '_cube', 4: '_chaos'};

export const oneOf = (list) => list[Math.floor(Math.random() * list.length)];

/**
 * What a bot can do in a room. The first step that is due comes next. Both functions of a step get
 * {server, player, room, id, person, opponent, line, order, series, ask}. person, opponent: members of room.people;
 * ask(path, parameters): sends a request.
 */
export const STEPS = {
  rematch: {
    isDue: (situation) =>
      isOver(situation.room) &&
      !situation.order.hasAsked &&
      (situation.room.owner === situation.id || situation.room.isRematchAsked),
    do: ({ask, line, order, room, id}) => {
      order.hasAsked = true;
      if (room.owner !== id) ask('open_room/initialize_room_battle_history', {is_deck_reset: 1});
      line.act('Rematch');
    },
  },
  decks: {
    isDue: (situation) => situation.series && !situation.person.list && !isOver(situation.room),
    do: ({ask, line, order, series}) => {
      order.hasAsked = false;
      ask('deck/deck_entry', {deck_no_list: Array.from({length: series.decks}, (_, i) => i + 1)});
      line.act('DeckEntry');
    },
  },
  ban: {
    isDue: ({person, opponent, series}) => series?.hasBans && person.list && opponent.list && !person.ban,
    do: ({ask, line, opponent}) => {
      ask('open_room/ban_deck', {entry_num: 1 + Math.floor(Math.random() * opponent.list.decks.length)});
      line.act('DeckBan');
    },
  },
  draft: {
    isDue: ({person, room}) => isDrafted(room) && !isOver(room) && !(person.draft?.cards.length >= DRAFTED_CARDS),
    do: ({ask, line, order, person, room}) => {
      order.hasAsked = false;
      const path = DRAFT_PATHS[room.two_pick_type] ?? (room.battle_rule > 1 ? '_multiple' : '');
      const step = (name, parameters) => ask(`open_room_two_pick${path}_battle/${name}`, parameters);
      if (!person.draft) {
        step('begin_create_deck');
        const leaders = person.draft.classes.flatMap((classId, i) => [
          [`class_id_${i + 1}`, classId],
          [`chara_id_${i + 1}`, classId],
        ]);
        return line.act('BeginCreateDeck', {candidate_class_ids: Object.fromEntries(leaders)});
      }
      const offered = () => ({
        candidate_card_list: person.draft.offer.map(({id, turn, card_id_1: cardId1, card_id_2: cardId2}) => ({
          id,
          turn,
          cardId1,
          cardId2,
        })),
      });
      if (!person.draft.class_id) {
        step('select_class', {class_id: person.draft.classes[0], chaos_id: 1});
        return line.act('SelectClass', {
          class_info: {selected_class_id: person.draft.class_id, selected_chara_id: person.draft.class_id},
          ...offered(),
        });
      }
      const {
        data: {deck_info: deck},
      } = step('select_card_set', {card_set_id: oneOf(person.draft.offer).id});
      return line.act('SelectCardSet', {
        deckNumber: deck.selected_card_ids.length,
        ...(deck.is_select_completed && {isFinish: 1}),
        ...offered(),
        deck_info: {
          classId: person.draft.class_id,
          cardIds: [...deck.selected_card_ids],
          isSelectCompleted: Boolean(deck.is_select_completed),
        },
      });
    },
  },
  deck: {
    isDue: ({person, opponent, series, room}) =>
      !person.deck &&
      !isDrafted(room) &&
      !isOver(room) &&
      (!series || (person.list && opponent.list && (!series.hasBans || (person.ban && opponent.ban)))),
    do: ({ask, id, line, person, player, room, series, server}) => {
      const listed = () => person.list.decks.filter((deck) => canPlay(room, id, deck));
      const ofRoom = () => (room.event || room.gathering ? [{deck_no: 1}] : decksOf(server, player, room.deck_format));
      ask('open_room_battle/set_deck', {deck_no: oneOf(series ? listed() : ofRoom()).deck_no});
      if (!series) line.act('DeckEntry'); // for rules that show the deck
    },
  },
  ready: {
    isDue: (situation) => situation.person.deck && !situation.person.isReady && !isOver(situation.room),
    do: ({line}) => line.act('SetupComplete'),
  },
  giveUp: {isDue: ({battle}) => battle?.referee && battle.waited > GIVES_UP_AFTER, do: ({line}) => line.act('Retire')},
};
