// Requests for chats. A subject that has one provides `chats: {guild: {…}}`, and its requests are "guild_chat/…":
//   roomOf(player)          the chat's name; if there is none, the request fails with the result code notInOne
//   peopleIn(player)        viewer ids of all members; bots among them answer the others
//   stampsOf(player)        ids of the stamps that may be posted
//   mayDelete(player, id)   whether the player may delete posts of this member; otherwise the result code is notAllowed
//   tell(player, isOpening) more members for the answer with messages, such as matched_room_id
//   describe(player, one)   more members for a message, by its current state
import {replayOf} from '../api/replays.mjs';
import {chats, KINDS} from '../base/chats.mjs';
import {FORMATS} from '../base/formats.mjs';
import {signOf} from '../base/person.mjs';
import {Refused} from '../base/refused.mjs';
import {formatNow, isFormat} from '../decks/formats.mjs';
import {listedDeck} from '../decks/own.mjs';
import {answerTo, lastOf} from '../people/talk.mjs';

import {attachmentsOf} from './attachments.mjs';

const DIRECTION = {older: 1, newer: 2};
/** Seconds until the client asks for messages again. */
const INTERVAL = {usual: 3, whileBehind: 1};
const LONGEST_MESSAGE = 120;
const LEAST_SECONDS = 3; // until a bot answers
const SEARCHED = 5; // latest messages among which a bot looks for one to answer

/** The requests of one chat, [[path, answer]]. name: "guild" or "gathering". */
function requestsOf(server, name) {
  const {battles, players, store} = server;
  const talk = chats(server);
  const chat = () => server.rows('chats')[name];
  const roomOf = (player) => {
    const room = chat().roomOf(player);
    if (!room) throw new Refused(chat().notInOne);
    return room;
  };
  const mayDelete = (player, {viewer_id: id}) => id === player.viewer_id || Boolean(chat().mayDelete?.(player, id));
  const attachments = attachmentsOf(server, name, mayDelete);
  const requests = {
    ...messageRequests({attachments, chat, players, roomOf, talk}),
    ...deckRequests({attachments, chat, mayDelete, roomOf, server, talk}),
    add_replay: (player, {battle_id: battle}) => {
      if (!store.get('replay', battle)?.sides.some(({viewerId}) => viewerId === player.viewer_id)) throw new Refused();
      talk.say(roomOf(player), player, KINDS.replay, {battle: Number(battle)});
    },
    replay_detail: (player, {message_id: id}) => {
      const message = talk.get(roomOf(player), id);
      return message?.battle ? replayOf(battles, message.battle, message.viewer_id) : {};
    },
  };
  return Object.entries(requests).map(([path, answer]) => [`${name}_chat/${path}`, answer]);
}

function messageRequests({attachments, chat, players, roomOf, talk}) {
  const describe =
    (player, language) =>
    ([id, message]) => ({
      message_id: id,
      viewer_id: message.viewer_id,
      message_type: message.type,
      create_time: message.time,
      message: message.message ?? '',
      ...attachments.of(player, id, message, language),
      ...message.told,
      ...chat().describe?.(player, message),
    });
  const peopleIn = (list) => new Set(list.flatMap(([, {viewer_id: id, people = []}]) => [id, ...people]));
  return {
    // start_message_id: older messages than this one, newer ones, or both and the message itself. 0: the latest ones.
    messages: (player, {start_message_id: start, direction}, {language}) => {
      const room = roomOf(player);
      const from = Number(start);
      const isOlder = Number(direction) === DIRECTION.older;
      const isNewer = Number(direction) === DIRECTION.newer;
      const older = isNewer ? [] : talk.older(room, from && (isOlder ? from : from + 1));
      const newer = isOlder ? [] : talk.newer(room, from);
      const list = [...older, ...newer];
      return {
        users: [...peopleIn(list)].map((id) => signOf(players, id, language)),
        chat_message: list.map(describe(player, language)),
        wait_interval: talk.isMore(newer) ? INTERVAL.whileBehind : INTERVAL.usual,
        maintenance_card_list: [],
        ...chat().tell?.(player, !isNewer),
      };
    },
    post: (player, {type, message}) => {
      const room = roomOf(player);
      const text = [...String(message ?? '').replaceAll('\n', '')].slice(0, LONGEST_MESSAGE).join('');
      const isStamp = Number(type) === KINDS.stamp;
      if (isStamp ? !chat().stampsOf(player).includes(Number(text)) : !text) throw new Refused();
      talk.say(room, player, isStamp ? KINDS.stamp : KINDS.text, {message: text});
      return {};
    },
  };
}

/** Posted decks. The row "decks ROOM" of the store lists the messages that have one. */
function deckRequests({attachments, chat, mayDelete, roomOf, server, talk}) {
  const {store} = server;
  /** Lists all formats, because the client keeps the old list of a format that is left out. */
  const deckLog = (player, _, {language}) => {
    const lists = Object.fromEntries(Object.values(FORMATS).map((format) => [format, []]));
    const room = roomOf(player);
    for (const [id] of store.list(`decks ${room}`)) {
      const message = talk.get(room, id);
      lists[formatNow(server, message.format)].push(attachments.deck(player, id, message, language));
    }
    return {deck_log: lists, maintenance_card_list: []};
  };
  return {
    deck_log: deckLog,
    /** Also accepts incomplete decks, so that others can give advice. */
    add_deck: (player, {deck_format, deck_no: number}) => {
      const format = Number(deck_format);
      const room = roomOf(player);
      const deck = isFormat(format) ? listedDeck(server, player, format, number) : undefined;
      if (!deck?.cards.length) throw new Refused();
      store.put(`decks ${room}`, talk.say(room, player, KINDS.deck, {format, deck: structuredClone(deck)}), 1);
    },
    delete_deck: (player, {message_id: id}, client) => {
      const room = roomOf(player);
      const message = talk.get(room, id);
      if (message?.deck) {
        if (!mayDelete(player, message)) throw new Refused(chat().notAllowed);
        delete message.deck;
        store.remove(`decks ${room}`, Number(id));
      }
      return deckLog(player, {}, client);
    },
  };
}

export default (server) => {
  const {clock, players} = server;
  const talk = chats(server);
  /** A bot answers the last message of a real player after a while. */
  const answer = (player, [name, chat]) => {
    const room = chat.roomOf(player);
    const [id, last] = (room && lastOf(talk.latest(room, SEARCHED), (viewerId) => players.hasDevice(viewerId))) ?? [];
    if (!last || clock.now() - last.time < LEAST_SECONDS + (id % 4) || !players.hasDevice(last.viewer_id)) return;
    const bots = chat
      .peopleIn(player)
      .filter((viewerId) => !players.hasDevice(viewerId))
      .map((viewerId) => players.get(viewerId));
    const reply = answerTo([id, last], bots, chat.stampsOf(player), players.get(last.viewer_id).account.language);
    if (reply) server.act(reply.bot, `${name}_chat/post`, reply.parameters);
  };
  return {
    requests: Object.fromEntries(['guild', 'gathering'].flatMap((name) => requestsOf(server, name))),
    meanwhile: (player) => {
      for (const chat of Object.entries(server.rows('chats'))) answer(player, chat);
    },
  };
};
