// Requests about decks: their lists, and changes to them.
import {CLASSES, classList, sleeveOf} from '../api/classes.mjs';
import {FORMATS} from '../base/formats.mjs';
import {textIn} from '../base/languages.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {bonusOf} from '../quests/opponents.mjs';

import {completeDeck} from './complete.mjs';
import {describeDeck, describeOwn, emptyDeck} from './describe.mjs';
import {formatNow, isFormat, isPlayed, PREVIEW, ROTATION, TEMPORARY, UNLIMITED} from './formats.mjs';
import {
  adoptPreview,
  currentNumber,
  decksOf,
  defaultsOf,
  endPreview,
  freeNumbers,
  storedDecks,
  unusedNumbers,
} from './own.mjs';
import {isPlayable} from './rules.mjs';
import {anyOf, DECK_CHANGES, drawLeader, idsIn, sentDeck, sortDecks} from './sent.mjs';

/** Decks that a story lends have this number plus their class. */
const STORY_DECK = 100;

const describe = (server, deck, format, language, player) =>
  player ? describeOwn(server, player, deck, format, language) : describeDeck(server, deck, format, language);
/** The player's decks, followed by the free places. */
const list = (server, player, format, language) => [
  ...decksOf(server, player, format).map((deck) => describe(server, deck, format, language, player)),
  ...freeNumbers(server, player, format).map((number) => emptyDeck(number, format)),
];
const listAll = (server, player, language) => ({
  user_deck_rotation: list(server, player, ROTATION, language),
  user_deck_unlimited: list(server, player, UNLIMITED, language),
  ...Object.fromEntries(
    TEMPORARY.filter((name) => isPlayed(server, FORMATS[name], player)).map((name) => [
      `user_deck_${name}`,
      list(server, player, FORMATS[name], language),
    ]),
  ),
});
const drawLeaders = ({classes, decks}) => {
  for (const leader of Object.values(classes.leaders)) leader.skin = anyOf(leader.list) ?? leader.skin;
  Object.values(decks).flat().forEach(drawLeader);
};
/** Decks that a story lends to players who can't win: for each class the first playable one in the shop. */
const storyDecks = (server, language) => {
  const sold = server.cards().shop.decks.flatMap(({products}) => products);
  return CLASSES.flatMap((clan) => {
    const deck = sold
      .filter((product) => product.clan === clan)
      .map(({title, cards: copies}) => ({
        deck_no: STORY_DECK + clan,
        class_id: clan,
        sleeve_id: sleeveOf(clan),
        leader_skin_id: 0,
        name: textIn(title, language),
        cards: copies.flatMap(([id, number]) => Array(number).fill(id)),
      }))
      .find((lent) => isPlayable(server, lent, UNLIMITED));
    return deck ? [describe(server, deck, UNLIMITED, language)] : [];
  });
};

export default (server) => {
  const {players} = server;
  /** deck_format 0: the decks of all formats. */
  const info = (player, {deck_format: format}, {language}) => {
    drawLeaders(player);
    return {
      user_leader_skin_setting_list: classList(player),
      maintenance_card_list: [],
      ...(format === 0
        ? listAll(server, player, language)
        : {user_deck_list: isFormat(format) ? list(server, player, format, language) : []}),
      default_deck_list: defaultsOf(server.cards(), format).map((deck) => describe(server, deck, format, language)),
    };
  };
  const infoForStories = (player, _, client) => ({
    ...info(player, {deck_format: 0}, client),
    trial_deck_list: storyDecks(server, client.language),
  });

  const update = (player, parameters, client) => {
    const {deck_format: format, is_delete: isDeleted} = parameters;
    const number = currentNumber(format, parameters.deck_no);
    if (isFormat(format)) {
      const decks = storedDecks(server, player, format);
      const place = decks.findIndex((deck) => deck.deck_no === number);
      const isNew = place < 0 && unusedNumbers(server, player, format).includes(number);
      if (isDeleted && place >= 0) decks.splice(place, 1);
      if (!isDeleted && (isNew || place >= 0)) {
        const deck = {...sentDeck(player, parameters), deck_no: number, ...(format === PREVIEW && {isPreview: true})};
        decks.splice(isNew ? decks.length : place, Number(!isNew), deck);
      }
    }
    return {achieved_info: {}, ...info(player, parameters, client)};
  };
  /** Changes one deck, if the player has it. */
  const change = (apply) => (player, parameters, client) => {
    const {deck_format: format} = parameters;
    const number = currentNumber(format, parameters.deck_no);
    const decks = isFormat(format) ? storedDecks(server, player, format) : [];
    const deck = decks.find(({deck_no: other}) => other === number);
    if (!deck) return {user_deck: {}};
    apply(player, deck, parameters);
    return {user_deck: describe(server, deck, format, client.language, player)};
  };
  const changeOrder = (player, parameters, client) => {
    const {deck_format: format} = parameters;
    const order = idsIn(parameters.deck_order).map((number) => currentNumber(format, number));
    if (isFormat(format)) sortDecks(storedDecks(server, player, format), order);
    return info(player, parameters, client);
  };
  const remove = (player, parameters, client) => {
    const {deck_format: format} = parameters;
    const numbers = idsIn(parameters.deck_no_list).map((number) => currentNumber(format, number));
    if (isFormat(format)) {
      const decks = storedDecks(server, player, format);
      decks.splice(0, decks.length, ...decks.filter((deck) => !numbers.includes(deck.deck_no)));
    }
    return info(player, parameters, client);
  };
  const emptyNumber = (player, {deck_format: format}) => {
    // Chats still show decks of closed formats. Refuse those, so that nobody creates cards for a deck that can't be
    // used.
    if (!isPlayed(server, formatNow(server, format), player)) throw new Refused(EVENT_OVER);
    return {empty_deck_num: freeNumbers(server, player, format)[0] ?? 0};
  };

  return {
    newcomer: () => ({}), // by format
    load: (player, _, {language}) =>
      Object.fromEntries(
        Object.entries(listAll(server, player, language)).map(([name, decks]) => [name, {user_deck_list: decks}]),
      ),
    begins: () => {
      for (const player of players.all()) adoptPreview(server, player);
    },
    meanwhile: (player, path) => {
      if (path !== 'load/index' && path !== 'mypage/index') return;
      endPreview(server, player, path === 'load/index');
    },
    requests: {
      'deck/image': () => ({}),
      'practice/deck_list': (player, _, client) => info(player, {deck_format: 0}, client),
      'main_story/get_deck_list': infoForStories,
      'event_story/get_deck_list': infoForStories,
      'auto_deck/create': (player, sent) => completeDeck(server, player, sent),
      'deck/info': info,
      'deck/my_list': info,
      'open_room/deck_list': info,
      'quest/get_deck_list': (player, {quest_stage_id: stage}, client) => ({
        ...info(player, {deck_format: 0}, client),
        ...bonusOf(stage),
      }),
      'deck/get_empty_deck_number': emptyNumber,
      'deck/update': update,
      ...Object.fromEntries(
        Object.entries(DECK_CHANGES).map(([what, apply]) => [`deck/update_${what}`, change(apply)]),
      ),
      'deck/update_order': changeOrder,
      'deck/delete_deck_list': remove,
    },
  };
};
